/*
 * Runs the hub's life cycle. OnCreate prepares the save and registers the popup event, then
 * OnFirstFrame loads rooms, people and quests and marks the setup as finished. From then on a
 * return of focus may rebuild the house through ReloadScene, at once or when the popups have
 * closed, and checks the quest timer. Pausing and quitting plan the reminders, and coming back
 * from a pause cancels them. Most of this is held back until the tutorial is finished.
 */
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>What the hub does when the scene begins, and when the player leaves the window and returns.</summary>
public sealed partial class MarivelGameManager
{
    /// <summary>
    /// Set on the first frame once the tutorial counts as finished.
    /// </summary>
    private static readonly PersistentVariable<bool> tutorialEnd = new("91e28a3b-9a88-47c6-8d8c-975327751534", "Tutorial", "TutorialEnd");
    private static readonly PersistentVariable<DateTime> nextQuestsReload = PersistentVariable.Of("Dates", "NextQuestsReload", default(DateTime));
    private static readonly PersistentVariable<DateTime> nextPartnerReward = PersistentVariable.Of("Dates", "NextPartnerReward", default(DateTime));
    private static readonly PersistentVariable<bool> specialQuestRewardRedeemed = PersistentVariable.Of("User", "SpecialQuestRewardRedeemed", false);

    /// <summary>
    /// Focus can arrive before the first frame; until this is set, OnFocus neither reloads nor
    /// checks quests.
    /// </summary>
    private bool startSetupFinished;
    /// <summary>
    /// While this is false, a return after the seed's time has passed changes nothing in the house.
    /// </summary>
    private bool allowActivityReload = true;

    /// <summary>Whether everybody may be sent somewhere else when the player comes back.</summary>
    public static bool AllowActivityReloadOnTimePassed
    {
        // Reads as false where there is no hub, and setting it then does nothing.
        get => Instance is { allowActivityReload: true };
        set
        {
            if (Instance is { } hub)
                hub.allowActivityReload = value;
        }
    }

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>Rebuilds rooms and people behind a curtain.</summary>
    public static void ReloadScene()
    {
        Log.Info("<color=yellow>Regenerating Activities...</color>");
        if (Curtain is not { } curtain)
            return;
        curtain.Owner.Active = true;
        // The work is handed to the curtain as a callback, so that the rebuilding is hidden.
        // Without a curtain nothing is reloaded.
        curtain.TransitionCurtain(static () =>
        {
            // Closing popups the usual way would raise the event that ReloadOnPopupsClosed may be
            // waiting for.
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            ToggleHouse(true, 0);
            BackgroundController.ShowBackground(false);
            TopController.EnableInteraction(true);
            TopController.ShowTopBar(true, false);
            BottomController.ShowBottomBar(true);
            House?.LoadFloorRooms(true);
            House?.LoadHouseActivities(-1);
            House?.FocusOnCurrentRoom();
        });
    }

    public static void ReloadOnPopupsClosed()
    {
        // Takes itself off the event first, so one request leads to one reload and not to another
        // each time popups close.
        CancelReload();
        ReloadScene();
    }

    public static void CancelReload() => PopupNavigationController.OnAllPopupsClosed.Remove(ReloadOnPopupsClosed);

    /// <summary>Brings the day's new quests when their time has come.</summary>
    public static void CheckQuestTimer()
    {
        // Before the stored moment only the running quests are checked; a save without one holds
        // the default date, which has long passed, so new quests start at once.
        if (nextQuestsReload.Value > NTimeManager.CurrentTime)
        {
            QuestManager.CheckActiveQuestsStatus();
            return;
        }
        BottomController.ShowAlert(false);
        specialQuestRewardRedeemed.Value = false;
        // Counted from the start of the day and not from now: with 24 wait hours the next change
        // is due at 23:59:59 today, whenever the player came.
        nextQuestsReload.Value = NTimeManager.Today.AddHours(BalanceManager.GeneralTimers["Quests_DailyMissions"].WaitHours).AddSeconds(-1);
        QuestManager.StartNewActiveQuests(3);
    }

    /// <summary>Shows or hides rooms and everybody in them, now or after some seconds.</summary>
    public static void ToggleHouse(bool toggle, float delay)
    {
        // A delay needs the hub to run it; without one the change happens immediately.
        if (delay > 0 && Instance is { } hub)
            hub.After(delay, Toggle);
        else
            Toggle();

        void Toggle()
        {
            House?.ToggleRooms(toggle);
            if (WispActivitiesLoader.ActivitiesRoot is { } everybody)
                everybody.Active = toggle;
        }
    }

    public static void TurnOffAllAlerts()
    {
        BottomController.TurnOffAllAlerts();
        TopController.TurnOffAllAlerts();
    }

    protected override void OnCreate()
    {
        Time.TargetFrameRate = 30;
        // Writes only when the two counts differ.
        if (TotalSessions != Preferences.GetInt("TotalSessions"))
            TotalSessions = Preferences.GetInt("TotalSessions");
        ValidatePetsId();
        Wardrobe.GiveBasics();
        PopupNavigationController.OnAnyPopupOpened.Add(LoadToFromEvent);
    }

    protected override void OnFirstFrame()
    {
        Preferences.Set("Current_Visited_Screen", "Main");
        Preferences.Set("Last_Visited_Screen", "Main");
        Log.Info($"<color=cyan>LVL CAP = {PlayerLevelCap}</color>");
        if (IsTutorialFinished)
            tutorialEnd.Value = true;
        Zell.AudioManager.PlaySoundWithLoopByName(IsTutorialFinished ? "BGM1" : "Tutorial", false);
        if (WorldObjects is { } world)
            world.Active = IsWorldKnown;
        // Rooms are loaded before the people who are put into them.
        House?.LoadFloorRooms(false);
        if (TutorialManager.Finished(TutorialKeys.CharacterSelection))
            House?.LoadHouseActivities(-1);
        if (IsTutorialFinished)
        {
            House?.FocusOnCurrentRoom();
            CheckQuestTimer();
        }
        // Stays last, so that OnFocus acts only on a hub that is fully set up.
        startSetupFinished = true;
    }

    protected override void OnFocus(bool hasFocus)
    {
        // OnCreate, OnFocus and OnPause all add this handler. Removing it first keeps it from
        // being registered twice, which would send the event twice for one popup.
        PopupNavigationController.OnAnyPopupOpened.Remove(LoadToFromEvent);
        if (hasFocus)
            PopupNavigationController.OnAnyPopupOpened.Add(LoadToFromEvent);
        if (!hasFocus || !startSetupFinished)
        {
            CheckFTUE();
            return;
        }
        if (!IsTutorialFinished)
            return;
        if (WispActivitiesLoader.HasTimePassedForNewSeed())
        {
            // Leaves the method altogether, so the quest timer is not checked on this return
            // either.
            if (!allowActivityReload)
                return;
            // Drops a reload still waiting from an earlier return before another is asked for.
            CancelReload();
            if (Zell.PopUp.IsAnyPopupOpen())
                PopupNavigationController.OnAllPopupsClosed.Add(ReloadOnPopupsClosed);
            else
                ReloadScene();
        }
        CheckQuestTimer();
    }

    protected override void OnPause(bool paused)
    {
        Log.Info($"Game Paused {paused}");
        PopupNavigationController.OnAnyPopupOpened.Remove(LoadToFromEvent);
        if (paused)
        {
            Send_notification();
            return;
        }
        NotificationManager.CancelNotifications();
        PopupNavigationController.OnAnyPopupOpened.Add(LoadToFromEvent);
    }

    protected override void OnQuit()
    {
        CheckFTUE();
        Send_notification();
    }

    /// <summary>Pets from early saves have no id yet.</summary>
    private static void ValidatePetsId()
    {
        var pets = PetStoreHelper.GetPets();
        var nameless = pets.FindAll(static pet => string.IsNullOrEmpty(pet.PetId));
        foreach (var pet in nameless)
            pet.PetId = Guid.NewGuid().ToString();
        // The ids were set on the pets in the list, so the list is written back, but only if one
        // was missing.
        if (nameless.Count > 0)
            PetStoreHelper.SetPets(pets);
    }

    /// <summary>Reminds the player of the gift box, and every day of the house.</summary>
    private static void Send_notification()
    {
        if (!IsTutorialFinished)
            return;
        // Clears earlier reminders, as both pausing and quitting come here and would otherwise
        // plan them twice.
        NotificationManager.CancelNotifications();
        var now = NTimeManager.CurrentTime;
        // A gift that is already due is announced 30 seconds from now, since its own moment lies
        // in the past.
        Remind("box_notify", nextPartnerReward.Value > now ? nextPartnerReward.Value : now.AddSeconds(30));
        Remind("daily_notify", now.AddHours(12));

        static void Remind(string channel, DateTime moment) =>
            NotificationManager.CreateNotification(moment, L("Notifications_NewGift_Message"), L("Notifications_NewGift_Title"), channel);
    }

    /// <summary>Tells once how far a new player has come; others leave the number of the step as a negative one.</summary>
    private static void CheckFTUE()
    {
        var step = Preferences.GetInt("FTUE");
        if (step >= 0)
            return;
        // Storing the positive number marks the step as told: -3 is sent as 3 and saved as 3, and
        // the next call stops at the check above.
        Preferences.Set("FTUE", -step);
        MVAnalytics.Send("FTUE", new Dictionary<string, object> { ["tutorialPart"] = -step });
    }

    /// <summary>
    /// Kept as a named method so that the same handler can be added to and removed from the popup
    /// event.
    /// </summary>
    private static void LoadToFromEvent() => MVAnalytics.Send("Loading_Event", new Dictionary<string, object>
    {
        ["Loading_To"] = Preferences.GetText("Current_Visited_Screen"),
        ["Loading_From"] = Preferences.GetText("Last_Visited_Screen"),
    });
}
