using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Online;
using Marivel.Game.Progression;
using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>The windows of the shell by the path under which they are asked for.</summary>
public static class Screens
{
    /// <summary>Windows that other parts of the game will bring; until then they say so.</summary>
    private static readonly string[] toCome =
    [
        "QuestsPopup", "MemoriesPopup", "CalendarPopup",
        "IAP_Container_Popup", "GachaStorePopup", "DailyRewardPopup", "MinigamesPopup", "AlbumPopup", "AdsRewardPopup", "EventRoomPopup",
        "BasicPopup", "StoreUIPopup", "FurnitureTruckPopup", "EventCharacterStore", "WhatsNewPopup",
    ];

    /// <summary>Windows that are made with the scene and keep what was chosen in them.</summary>
    private static readonly string[] kept = ["SettingsPopup", MapPopup.Name, ElevatorPopup.Name, EditModePopup.Name, "AdsRewardPopup"];

    public static void Register()
    {
        foreach (var name in toCome)
            Add(name, PopupScreen.Soon);
        TalkScreens.Register();
        Add("MVConfirmationPopup", PopupScreen.Confirmation);
        Add("TutorialUIPopup", CreationScreen.Make);
        Add("CharacterCustomizationPopup", ClosetScreen.Make);
        Add("NewPetBFD", PetScreens.NewPet);
        Add("PetSelectNamePopup", PetScreens.Name);
        Add("PetListPopup", PetScreens.List);
        Add("PetUnlockBFDPopup", PetScreens.Unlocked);
        Add("StreetPetSelectorPopup", PetScreens.Strays);
        Add("ConfirmPurchasePopup", PurchaseScreens.Confirmation);
        Add("NewRoomBFD", NewRoomScreen.Make);
        Add("LevelInfoPopup", LevelInfoPopup.Make);
        Add("AppExitPopup", PopupScreen.Leaving);
        Add("NoAvailableAdsPopup", static () => PopupScreen.Message("NoAds", "Soon_Button"));
        Add(EditModePopup.Name, EditModeScreen.Make);
        Add(MapPopup.Name, MapScreen.Make);
        Add(ElevatorPopup.Name, ElevatorScreen.Make);
        Add("MainMenuPopup", MainMenuScreen.Make);
        Add("SettingsPopup", SettingsScreen.Make);
        Add("GDPR_OptOut", static () => ConsentScreen.Make("GDPR_OptOut", SetPrivacyPreferences.OptOutOfGDPR));
        Add("CCPA_OptOut", static () => ConsentScreen.Make("CCPA_OptOut", SetPrivacyPreferences.OptOutOfCCPA));
        Add("IOS14PopUp", static () => ConsentScreen.Make("Tracking", static _ => { }));
        if (Device.Current.Debug)
            Add("CheatsPopup", Debug.CheatsPopup.Make);
    }

    public static IEnumerable<SceneObject> Kept() => kept.Select(static name =>
    {
        var screen = Templates.Make(PopupNavigationController.PopupPath + name)!;
        screen.Name = name;
        screen.Active = false;
        return screen;
    });

    private static void Add(string name, Func<SceneObject> build) => Templates.Add(PopupNavigationController.PopupPath + name, build);
}
