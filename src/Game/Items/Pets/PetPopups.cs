using Marivel.Game.Shell;

namespace Marivel.Game.Items;

/// <summary>Opens the windows in which players meet, name and rename their pets.</summary>
public static class PetPopups
{
    /// <summary>Shows a pet that has just come, and then asks for its name.</summary>
    /// <param name="newPetID">The pet's, if it has already moved in under a usual name.</param>
    public static void ShowNew(PetSelectionData pet, string newPetID = "")
    {
        if (IsThereRoom(newPetID) && Zell.PopUp.GetPopup<NewPetBFD>("NewPetBFD") is { } popup)
        {
            popup.Config(pet, sendToNamePopup: true, newPetID);
            Push(popup);
        }
    }

    /// <summary>Asks for the name of a pet that moves in.</summary>
    /// <inheritdoc cref="ShowNew"/>
    public static void AskName(PetSelectionData pet, string newPetID = "")
    {
        if (IsThereRoom(newPetID) && Zell.PopUp.GetPopup<PetNameSelectionPopup>("PetSelectNamePopup") is { } popup)
        {
            popup.Configure(pet, newPetID);
            Push(popup);
        }
    }

    public static void OpenList()
    {
        if (Zell.PopUp.GetPopup<PetListPopup>("PetListPopup") is { } popup)
            Push(popup);
    }

    /// <summary>A pet that can't move in is not named first: the player is told at once. Nothing else is lost.</summary>
    private static bool IsThereRoom(string newPetID)
    {
        PetStoreHelper.UpdatePetLimit();
        if (!string.IsNullOrWhiteSpace(newPetID) || !PetStoreHelper.PetLimitReached)
            return true;
        if (Zell.PopUp.GetPopup<MVConfirmationPopup>("MVConfirmationPopup") is { } note)
        {
            note.ConfirmationOnlyTexts(L("PetLimit_Title"), L("PetLimit_Text"), L("PetLimit_Button"));
            Push(note);
        }
        return false;
    }

    private static void Push(ModalWithClosePopup popup)
    {
        popup.SetOnAccept(Zell.PopUp.PopNavigationItem);
        popup.SetonClose(Zell.PopUp.PopNavigationItem);
        Zell.PopUp.PushNavigationItem(popup);
    }
}
