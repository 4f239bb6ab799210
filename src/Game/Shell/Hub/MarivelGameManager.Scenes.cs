using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>Shows and hides parts of the scene, and what else the screens share.</summary>
public sealed partial class MarivelGameManager
{
    /// <summary>Shows or hides rooms and everybody in them, now or after some seconds.</summary>
    public static void ToggleHouse(bool toggle, float delay)
    {
        if (delay > 0 && Instance is { } hub)
            hub.After(delay, Toggle);
        else
            Toggle();

        void Toggle()
        {
            House?.ToggleRooms(toggle);
            WispActivitiesLoader.ActivitiesRoot?.Active = toggle;
        }
    }

    /// <summary>Makes way for a window that takes the place of the house.</summary>
    public static void HideHouse(bool keepCurrenciesVisible)
    {
        ToggleHouse(false, 0);
        TopController.ShowTopBar(false, keepCurrenciesVisible);
        BottomController.ShowBottomBar(false);
    }

    /// <summary>Clears the whole scene for something else, or brings it back.</summary>
    public static void ToggleSceneElements(bool toggle)
    {
        BackgroundController.ShowBackground(false);
        TopController.EnableInteraction(toggle);
        TopController.ShowTopBar(toggle, false);
        BottomController.ShowBottomBar(toggle);
        ToggleHouse(toggle, 0);
        WorldElements?.Active = toggle;
        Background?.Active = toggle;
    }

    public static void TurnOffAllAlerts()
    {
        BottomController.TurnOffAllAlerts();
        TopController.TurnOffAllAlerts();
    }

    /// <summary>Counts a day whose quests are all done.</summary>
    public static void CheckActiveQuestsStatus()
    {
        if (!QuestManager.AreActiveQuestsRedeemed() || !IsTutorialFinished)
            return;
        MVAnalytics.Send("Missions_Cleared_Daily", new Dictionary<string, object>
        {
            ["Player_Level"] = LevelProgression.PlayerLevel,
            ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
        });
    }

    /// <summary>Tells over whatever is open that there is no video to watch.</summary>
    public static void ShowNoAdsPopup()
    {
        if (Zell.PopUp.GetPopup<ModalWithClosePopup>("NoAvailableAdsPopup") is not { } popup)
            return;
        AllowActivityReloadOnTimePassed = true;
        popup.SetOnAccept(Zell.PopUp.PopPresentedNavigationItem);
        popup.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        Zell.PopUp.PresentNavigationItem(popup);
    }

    /// <summary>Lets everybody in the house think of something else.</summary>
    public static void UpdateThoughBalloons(EThoughtBalloon current, EThoughtBalloon next, string? miniGame, bool hide, bool activateInteraction)
    {
        foreach (var character in Host.Scenes.FindAll<WispCharacterInteractionController>(inactiveToo: true))
            character.OverrideMiniGameThoughBalloon(current, next, miniGame, hide, activateInteraction);
    }

    public static void ForceFinishTutorial() => TutorialManager.ForceFinishFirstLaunch();

    /// <summary>Begins as on a new machine, where only the couple is to be chosen. Preferences are wiped when nobody can write them any more.</summary>
    public static void ResetGameAndSkipTutorial()
    {
        Log.Info("<color=lime>CHEAT: Reset Game and Skip Tutorial</color>");
        Run.Restart(between: Device.Current.Preferences.DeleteAll);
    }
}
