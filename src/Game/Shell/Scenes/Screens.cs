using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Progression;
using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>The windows of the shell by the path under which they are asked for.</summary>
public static class Screens
{
    /// <summary>Windows that other parts of the game will bring; until then they say so.</summary>
    private static readonly string[] toCome =
    [
        "SettingsPopup", "QuestsPopup", "MemoriesPopup", "CalendarPopup", "CharacterCustomizationPopup",
        "IAP_Container_Popup", "GachaStorePopup", "DailyRewardPopup", "MinigamesPopup", "AlbumPopup", "AdsRewardPopup", "EventRoomPopup",
        "MainMenuPopup", "BasicPopup", "NoAvailableAdsPopup", "StoreUIPopup",
        "FurnitureTruckPopup", "EventCharacterStore", "WhatsNewPopup", "NewPetBFD",
    ];

    public static void Register()
    {
        foreach (var name in toCome)
            Templates.Add(PopupNavigationController.PopupPath + name, PopupScreen.Soon);
        TalkScreens.Register();
        Templates.Add(PopupNavigationController.PopupPath + "MVConfirmationPopup", PopupScreen.Confirmation);
        Templates.Add(PopupNavigationController.PopupPath + "TutorialUIPopup", CreationScreen.Make);
        Templates.Add(PopupNavigationController.PopupPath + "ConfirmPurchasePopup", PurchaseScreens.Confirmation);
        Templates.Add(PopupNavigationController.PopupPath + "NewRoomBFD", NewRoomScreen.Make);
        Templates.Add(PopupNavigationController.PopupPath + "LevelInfoPopup", LevelInfoPopup.Make);
        Templates.Add(PopupNavigationController.PopupPath + "AppExitPopup", static () => PopupScreen.Question("Exit", "Exit_Leave", "Exit_Stay"));
        foreach (var question in new[] { "GDPR_OptOut", "CCPA_OptOut" })
            Templates.Add(PopupNavigationController.PopupPath + question, () => PopupScreen.Question(question, "Consent_Yes", "Consent_No"));
        if (Device.Current.Debug)
            Templates.Add(PopupNavigationController.PopupPath + "CheatsPopup", Debug.CheatsPopup.Make);
    }
}
