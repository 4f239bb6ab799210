namespace Marivel.Game.People;

/// <summary>Opens the windows in which players meet, name and rename their pets.</summary>
public static class PetPopups
{
    private static readonly PerRun<Signal> petSettled = new(static () => new Signal());

    /// <summary>Raised when a pet has moved in and has its name: it can be shown in the rooms.</summary>
    public static Signal PetSettled => petSettled.Value;

    /// <summary>Shows a pet that has just come, and then asks for its name.</summary>
    /// <param name="newPetID">The pet's, if it has already moved in under a usual name.</param>
    public static void ShowNew(PetSelectionData pet, string newPetID = "")
    {
        if (IsThereRoom(newPetID))
            Zell.PopUp.Open<NewPetBFD>("NewPetBFD", prepare: popup => popup.Config(pet, sendToNamePopup: true, newPetID));
    }

    /// <summary>Asks for the name of a pet that moves in.</summary>
    /// <param name="newPetID">The pet's, if it has already moved in under a usual name.</param>
    /// <param name="movedIn">Called as soon as it is the player's.</param>
    public static void AskName(PetSelectionData pet, string newPetID = "", Action? movedIn = null)
    {
        if (IsThereRoom(newPetID))
            Zell.PopUp.Open<PetNameSelectionPopup>("PetSelectNamePopup", prepare: popup => popup.Configure(pet, newPetID, movedIn));
    }

    public static void OpenList() => Zell.PopUp.Open<PetListPopup>("PetListPopup");

    /// <summary>A pet that can't move in is not named first: the player is told at once. Nothing else is lost.</summary>
    private static bool IsThereRoom(string newPetID)
    {
        PetStoreHelper.UpdatePetLimit();
        if (!string.IsNullOrWhiteSpace(newPetID) || !PetStoreHelper.PetLimitReached)
            return true;
        Zell.PopUp.Open<MVConfirmationPopup>(
            "MVConfirmationPopup",
            prepare: static note => note.ConfirmationOnlyTexts(L("PetLimit_Title"), L("PetLimit_Text"), L("PetLimit_Button")));
        return false;
    }
}
