using Marivel.Game.Dialogue;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>What changes with the hour and the day: where everybody is, and the quests.</summary>
public sealed partial class MarivelGameManager
{
    private static readonly PersistentVariable<DateTime> nextQuestsReload = PersistentVariable.Of("Dates", "NextQuestsReload", default(DateTime));
    private static readonly PersistentVariable<bool> specialQuestRewardRedeemed = PersistentVariable.Of("User", "SpecialQuestRewardRedeemed", false);

    private bool allowActivityReload = true;
    private DateTime hour;
    private Routine? delayedReload;

    /// <summary>Whether everybody may be sent somewhere else when their hour is over.</summary>
    public static bool AllowActivityReloadOnTimePassed
    {
        get => Instance is { allowActivityReload: true };
        set
        {
            if (Instance is { } hub)
                hub.allowActivityReload = value;
        }
    }

    private static DateTime ThisHour => NTimeManager.CurrentTime.Date.AddHours(NTimeManager.CurrentTime.Hour);

    /// <summary>Nobody leaves in the middle of a talk, also while it leads to a window.</summary>
    private static bool IsTalkUnderWay => NarrativeAssets.LastFlowchart is { IsTalking: true } || Scenes.Find<ZellSayDialog>() is not null;

    /// <summary>Rebuilds rooms and people behind a curtain, once nobody talks any more.</summary>
    public static void ReloadScene()
    {
        if (Curtain is not { } curtain)
            return;
        if (IsTalkUnderWay)
        {
            Instance!.delayedReload?.Stop();
            Instance.delayedReload = Instance.Start(ReloadAfterTalk());
            return;
        }
        Log.Info("<color=yellow>Regenerating Activities...</color>");
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(static () =>
        {
            // A last tap may have come just before the curtain.
            if (IsTalkUnderWay)
            {
                ReloadScene();
                return;
            }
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
        CancelReload();
        ReloadScene();
    }

    public static void CancelReload() => PopupNavigationController.OnAllPopupsClosed.Remove(ReloadOnPopupsClosed);

    /// <summary>Brings the day's new quests when their time has come.</summary>
    public static void CheckQuestTimer()
    {
        if (nextQuestsReload.Value > NTimeManager.CurrentTime)
        {
            QuestManager.CheckActiveQuestsStatus();
            return;
        }
        BottomController.ShowAlert(false);
        specialQuestRewardRedeemed.Value = false;
        nextQuestsReload.Value = NTimeManager.Today.AddHours(BalanceManager.GeneralTimers["Quests_DailyMissions"].WaitHours).AddSeconds(-1);
        QuestManager.StartNewActiveQuests(3);
    }

    /// <summary>A window can keep its focus for hours, so the full hour counts like a return to it.</summary>
    protected override void OnFrame()
    {
        if (hour == ThisHour || IsTalkUnderWay)
            return;
        hour = ThisHour;
        CatchUpWithTime();
    }

    private static IEnumerator<Wait> ReloadAfterTalk()
    {
        yield return Wait.Until(static () => !IsTalkUnderWay);
        ReloadScene();
    }

    private void CatchUpWithTime()
    {
        if (!IsTutorialFinished)
            return;
        if (WispActivitiesLoader.HasTimePassedForNewSeed())
        {
            if (MinigamesManager.IsPlaying || !allowActivityReload)
                return;
            CancelReload();
            if (Zell.PopUp.IsAnyPopupOpen())
                PopupNavigationController.OnAllPopupsClosed.Add(ReloadOnPopupsClosed);
            else
                ReloadScene();
        }
        CheckQuestTimer();
        StartFlowManager?.Start(StartFlowManager.SetStartFlow());
    }
}
