using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;

namespace Marivel.Game.Shell;

/// <summary>Sets the main scene going, and looks after it when the hour changes or the player leaves the window and returns.</summary>
public sealed class MainSceneController : Component
{
    private bool startSetupFinished;
    private DateTime hour;

    private static DateTime ThisHour => NTimeManager.CurrentTime.Date.AddHours(NTimeManager.CurrentTime.Hour);

    private static bool IsTutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    protected override void OnCreate()
    {
        if (One.Of<MainSceneController>() != this)
        {
            Destroy();
            return;
        }
        Time.TargetFrameRate = 30;
        GivenClothes.AddDefaultCloth();
        UICurrencyController.KeepPurse(isEarly: IsTutorialFinished && !FirstDay.WasPlayed);
        ValidatePetsId();
        MarivelGameManager.TotalSessions = AdjustSessionTracking.Launch.Value;
        PopupNavigationController.OnAnyPopupOpened.Add(LoadToFromEvent);
    }

    protected override void OnFirstFrame()
    {
        PopupNavigationController.VisitedScreen.Value = "Main";
        PopupNavigationController.LastScreen.Value = "Main";
        Log.Info($"<color=cyan>LVL CAP = {MarivelGameManager.PlayerLevelCap}</color>");
        ChooseMusic();
        TutorialManager.Blocks[TutorialKeys.TutorialEnded].OnFinish.Add(OpenUp);
        if (IsTutorialFinished)
        {
            // Whoever is asked to clean today finds litter in the street.
            QuestRenewal.CheckQuestTimer();
            MarivelGameManager.House?.ShowAnew();
            Start(BeginStartFlow());
        }
        else
        {
            MarivelGameManager.House?.LoadFloorRooms(false);
        }
        GivenClothes.AddDatedCloth();
        startSetupFinished = true;
        GivenClothes.CheckForAccesibilityDay();
        hour = ThisHour;
    }

    protected override void OnFocus(bool hasFocus)
    {
        PopupNavigationController.OnAnyPopupOpened.Remove(LoadToFromEvent);
        if (hasFocus)
            PopupNavigationController.OnAnyPopupOpened.Add(LoadToFromEvent);
        if (hasFocus && startSetupFinished)
            hour = default; // Makes the next frame look after all that time has changed.
        else
            CheckFTUE();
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

    protected override void OnDestroy() => PopupNavigationController.OnAnyPopupOpened.Remove(LoadToFromEvent);

    /// <summary>
    /// A window can keep its focus for hours, so the full hour counts like a return to it. It waits until the house may change, and for the new
    /// year's fireworks: no curtain falls before them.
    /// </summary>
    protected override void OnFrame()
    {
        if (hour == ThisHour || Announcements.IsYearBeginning || MarivelGameManager.House is not { MayChange: true })
            return;
        hour = ThisHour;
        CatchUpWithTime();
    }

    private static void ChooseMusic()
    {
        Zell.PopUp.Home = Zell.PopUp.Home with { Music = IsTutorialFinished ? "BGM1" : "Tutorial" };
        Zell.PopUp.KeepsMusic = !IsTutorialFinished;
    }

    /// <summary>The first day is over: what comes every day begins.</summary>
    private void OpenUp()
    {
        ChooseMusic();
        QuestRenewal.CheckQuestTimer();
        Start(BeginStartFlow());
    }

    private static void CatchUpWithTime()
    {
        if (!IsTutorialFinished)
            return;
        if (Announcements.AreOver)
            MarivelGameManager.StartFlowManager?.TellOfNewDay();
        if (WispActivitiesLoader.HasTimePassedForNewSeed())
            One.Of<Renewal>()?.BeginWhenFree();
        QuestRenewal.CheckQuestTimer();
        WalkThroughNews();
    }

    private static IEnumerator<Wait> BeginStartFlow()
    {
        yield return Wait.EndOfFrame;
        WalkThroughNews();
    }

    private static void WalkThroughNews()
    {
        if (MarivelGameManager.StartFlowManager is { } flow)
            flow.Start(flow.SetStartFlow());
    }

    /// <summary>Pets from early saves have no id yet.</summary>
    private static void ValidatePetsId()
    {
        var pets = PetStoreHelper.GetPets();
        var nameless = pets.FindAll(static pet => string.IsNullOrEmpty(pet.PetId));
        foreach (var pet in nameless)
            pet.PetId = Guid.NewGuid().ToString();
        if (nameless.Count > 0)
            PetStoreHelper.SetPets(pets);
    }

    /// <summary>Reminds the player of the gift box, and every day of the house.</summary>
    private static void Send_notification()
    {
        if (!IsTutorialFinished)
            return;
        NotificationManager.CancelNotifications();
        var (now, box) = (NTimeManager.CurrentTime, MarivelGameManager.IdleLoopManager.NextPartnerReward);
        Remind(NotificationManager.Box, NTimeManager.IsDue(box, PartnerLootbox.LongestWait) ? now.AddSeconds(30) : box);
        Remind(NotificationManager.Daily, now.AddHours(12));

        static void Remind(string channel, DateTime moment) =>
            NotificationManager.CreateNotification(moment, L("Notifications_NewGift_Message"), L("Notifications_NewGift_Title"), channel);
    }

    /// <summary>Tells once how far a new player has come; others leave the number of the step as a negative one.</summary>
    private static void CheckFTUE()
    {
        var step = Funnel.Step.Value;
        if (step >= 0)
            return;
        Funnel.Step.Value = -step;
        MVAnalytics.Send("FTUE", new Dictionary<string, object> { ["tutorialPart"] = -step });
        Attribution.Track(AttributionKeys.FTUE_Android, ("tutorialPart", $"{-step}"));
    }

    /// <summary>Counts which screen the player came to, and from where.</summary>
    public static void LoadToFromEvent() => MVAnalytics.Send("Loading_Event", new Dictionary<string, object>
    {
        ["Loading_To"] = PopupNavigationController.VisitedScreen.Value,
        ["Loading_From"] = PopupNavigationController.LastScreen.Value,
    });
}
