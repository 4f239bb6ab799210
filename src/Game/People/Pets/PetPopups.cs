using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.People;

/// <summary>Opens the windows in which players meet, name and rename their pets.</summary>
public static class PetPopups
{
    /// <summary>Shows a pet that has just come, and then asks for its name.</summary>
    /// <param name="newPetID">The pet's, if it has already moved in under a usual name.</param>
    public static void ShowNew(PetSelectionData pet, string newPetID = "")
    {
        if (IsThereRoom(newPetID))
            Zell.PopUp.Open<NewPetBFD>("NewPetBFD", prepare: popup => popup.Config(pet, sendToNamePopup: true, newPetID));
    }

    /// <summary>Asks for the name of a pet that moves in.</summary>
    /// <inheritdoc cref="ShowNew"/>
    public static void AskName(PetSelectionData pet, string newPetID = "")
    {
        if (IsThereRoom(newPetID))
            Zell.PopUp.Open<PetNameSelectionPopup>("PetSelectNamePopup", prepare: popup => popup.Configure(pet, newPetID));
    }

    /// <summary>Brings a pet that has just moved in into the rooms.</summary>
    public static void ShowAtHome()
    {
        MarivelGameManager.AllowActivityReloadOnTimePassed = true;
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        MarivelGameManager.ReloadScene();
    }

    public static void OpenList() => Zell.PopUp.Open<PetListPopup>("PetListPopup");

    /// <summary>A pet that can't move in is not named first: the player is told at once. Nothing else is lost.</summary>
    private static bool IsThereRoom(string newPetID)
    {
        PetStoreHelper.UpdatePetLimit();
        if (!string.IsNullOrWhiteSpace(newPetID) || !PetStoreHelper.PetLimitReached)
            return true;
        Zell.PopUp.Open<MVConfirmationPopup>("MVConfirmationPopup", prepare: static note => note.ConfirmationOnlyTexts(L("PetLimit_Title"), L("PetLimit_Text"), L("PetLimit_Button")));
        return false;
    }
}
