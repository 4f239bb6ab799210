using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Shell;

/// <summary>Tells the player one thing after the other when the game begins: gifts, news and the like.</summary>
public sealed class WispStartFlowManager : Component
{
    /// <summary>Before the next thing is told, and how long nothing may have been in the way of the first.</summary>
    private const float Pause = 1, Quiet = 0.8f;

    private int currentStep;
    private bool waiting;
    private float quiet = Quiet;

    public IReadOnlyList<StartStateInfo> StartSteps { get; init; } =
    [
        new(StartState.Moment, static flow => flow.SetMoment()),
        new(StartState.DailyReward, static flow => flow.SetDailyReward()),
        new(StartState.EventReward, static flow => flow.SetEventReward()),
        new(StartState.WhatsNew, static flow => flow.SetWhatsNew()),
        new(StartState.CrossPromoCheck, static flow => flow.CheckAppForCrossPromo()),
        new(StartState.CloudSavePopup, static flow => flow.SetCloudSavePopup()),
        new(StartState.CloudSaveCompareData, static flow => flow.SetCloudSaveCompareData()),
        new(StartState.Finished, static flow => flow.TriggerAfterStartFlow()),
    ];

    /// <summary>The partner's gift box stays shut until then.</summary>
    public bool StartFlowDone
    {
        get;
        private set => field = Announcements.AreOver = value;
    }

    /// <summary>Only while the walk is not done.</summary>
    public StartState CurrentStep => StartSteps[currentStep].State;

    private static PopupNavigationController Popups => Zell.PopUp;

    /// <summary>Walks on from the step that was reached. Several may walk at once; they share the steps.</summary>
    public IEnumerator<Wait> SetStartFlow()
    {
        if (!StartFlowDone)
            Log.Info("<color=yellow>StartFlow => SetStartFlow</color>");
        while (currentStep < StartSteps.Count)
        {
            if (!waiting)
            {
                var step = StartSteps[currentStep];
                Guard.Call(() => step.OnTriggeredState?.Invoke(this));
                currentStep++;
            }
            yield return Wait.NextFrame;
        }
    }

    public void SetMoment() => Announce(nameof(SetMoment), StartState.Moment, "PictureBFDPopup_Open", static () =>
        LevelProgression.AddExperience(MarivelGameManager.BalanceManager.XPData["NewMemory"].Experience));

    public void SetDailyReward() => Announce(nameof(SetDailyReward), StartState.DailyReward, "DailyRewardPopup");

    /// <summary>Nothing is new to somebody who plays for the first time.</summary>
    public void SetWhatsNew()
    {
        if (MarivelGameManager.TotalSessions > 1)
            Announce(nameof(SetWhatsNew), StartState.WhatsNew, "WhatsNewPopup");
    }

    public void SetEventReward() => Announce(nameof(SetEventReward), StartState.EventReward, "EventRewardPopup");

    public void SetCloudSavePopup() => Announce(nameof(SetCloudSavePopup), StartState.CloudSavePopup, "CloudPopups/CloudAvailablePopup");

    /// <summary>The player lived in two homes, of which one can stay.</summary>
    public void SetCloudSaveCompareData() => Announce(nameof(SetCloudSaveCompareData), StartState.CloudSaveCompareData, "CloudPopups/CloudChoseDataPopup");

    /// <summary>Tells of the clothes that came with a sibling game.</summary>
    public void CheckAppForCrossPromo()
    {
        if (MarivelGameManager.ValidCrossPromoDatas.Count > 0)
            SetBasicPopupLaunch("DetectAppPromoPopup");
    }

    public void TriggerAfterStartFlow()
    {
        Tell(nameof(TriggerAfterStartFlow));
        TellOfMinigames();
        StartFlowDone = true;
        quiet = Announcements.Breath;
        Tell("Ended");
    }

    /// <summary>The player may come far enough for them at any time.</summary>
    public void TellOfMinigames() => LoopToTriggerNextAction(null, static () => Due(StartState.Finished)?.Prepare());

    /// <summary>For steps that only show a window.</summary>
    public void SetBasicPopupLaunch(string popupName)
    {
        Tell($"{nameof(SetBasicPopupLaunch)} {popupName}");
        LoopToTriggerNextAction(popupName, () => ShowPopup(popupName));
    }

    protected override void OnCreate() => StartFlowDone = !TutorialManager.Finished(TutorialKeys.TutorialEnded);

    private static void Tell(string step) => Log.Info($"<color=yellow>StartFlow => {step}</color>");

    private static IAnnouncement? Due(StartState step) =>
        Scenes.FindAll<IAnnouncement>(inactiveToo: true).Find(each => each.Step == step && each.IsDue());

    private void Announce(string name, StartState step, string popupName, Action? shown = null)
    {
        if (Due(step) is not { } announcement)
            return;
        Tell(name);
        announcement.Prepare();
        LoopToTriggerNextAction(popupName, () =>
        {
            if (announcement.CanWait && Announcements.AreEnough)
                return;
            if (step is not (StartState.Moment or StartState.DailyReward))
                Announcements.NoteWindow();
            ShowPopup(popupName, popup =>
            {
                announcement.Fill(popup);
                shown?.Invoke();
            });
        });
    }

    /// <param name="popupName">The window that the action shows, if it does.</param>
    private void LoopToTriggerNextAction(string? popupName, Action action)
    {
        waiting = true;
        After(Pause, () =>
        {
            if (popupName is not null && Popups.IsPopupEnabled(popupName + "(Clone)"))
            {
                waiting = false;
                return;
            }
            Popups.WhenFree(quiet, () =>
            {
                Guard.Call(action);
                waiting = false;
            });
        });
    }

    private void ShowPopup(string popupName, Action<ModalWithClosePopup>? setUp = null)
    {
        if (Popups.Open(popupName, prepare: setUp) is null)
            Log.Error($"Popup {popupName} doesn't exist");
        else
            quiet = Announcements.Breath;
    }
}

/// <param name="OnTriggeredState">What the step does.</param>
public sealed record StartStateInfo(StartState State, Action<WispStartFlowManager>? OnTriggeredState);
