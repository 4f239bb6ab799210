using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>Tells the player one thing after the other when the game begins: gifts, news and the like.</summary>
public sealed class WispStartFlowManager : Component
{
    /// <summary>Before the next thing is told, and how long nothing may have been in the way of the first.</summary>
    private const float Pause = 1, Quiet = 0.8f;

    /// <summary>What waits for its turn. It is told once, however often the player comes back meanwhile.</summary>
    private readonly HashSet<IAnnouncement> promised = [];

    private int currentStep;
    private bool waiting, tellsOfMinigames;
    private float quiet = Quiet;

    /// <summary>Unless given, all that is in the scene has its turn, and then the end.</summary>
    public IReadOnlyList<StartStateInfo> StartSteps
    {
        get => field ??=
        [
            .. All.OrderBy(static each => each.Rank).Select(static each => new StartStateInfo(each.Step, flow => flow.Announce(each))),
            new(StartState.Finished, static flow => flow.TriggerAfterStartFlow()),
        ];
        init;
    }

    /// <summary>The partner's gift box stays shut until then.</summary>
    public bool StartFlowDone
    {
        get;
        private set => field = Announcements.AreOver = value;
    }

    /// <summary>Only while the walk is not done.</summary>
    public StartState CurrentStep => StartSteps[currentStep].State;

    private static PopupNavigationController Popups => Zell.PopUp;

    private static List<IAnnouncement> All => Scenes.FindAll<IAnnouncement>(inactiveToo: true);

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

    public void SetMoment() => Announce(StartState.Moment);

    public void SetDailyReward() => Announce(StartState.DailyReward);

    public void SetWhatsNew() => Announce(StartState.WhatsNew);

    public void SetEventReward() => Announce(StartState.EventReward);

    public void CheckAppForCrossPromo() => Announce(StartState.CrossPromoCheck);

    public void TriggerAfterStartFlow()
    {
        Tell(nameof(TriggerAfterStartFlow));
        // Midnight may have come meanwhile.
        TellOfNewDay();
        StartFlowDone = true;
        quiet = Announcements.Breath;
        Tell("Ended");
    }

    /// <summary>What the new day brings those who stay overnight.</summary>
    public void TellOfNewDay()
    {
        foreach (var announcement in All.Where(static each => each.ComesAtMidnight).OrderBy(static each => each.Rank))
            Announce(announcement);
        TellOfMinigames();
    }

    /// <summary>The player may come far enough for them at any time.</summary>
    public void TellOfMinigames()
    {
        // Behind a window that stays open for days it would wait once for each hour.
        if (tellsOfMinigames)
            return;
        tellsOfMinigames = true;
        LoopToTriggerNextAction(null, () =>
        {
            tellsOfMinigames = false;
            One.Of<MinigamesTutorialBlock>()?.BeginIfDue();
        });
    }

    /// <summary>For steps that only show a window.</summary>
    public void SetBasicPopupLaunch(string popupName)
    {
        Tell($"{nameof(SetBasicPopupLaunch)} {popupName}");
        LoopToTriggerNextAction(popupName, () => ShowPopup(popupName));
    }

    protected override void OnCreate() => StartFlowDone = !TutorialManager.Finished(TutorialKeys.TutorialEnded);

    private static void Tell(string step) => Log.Info($"<color=yellow>StartFlow => {step}</color>");

    private void Announce(StartState step)
    {
        if (All.Find(each => each.Step == step) is { } announcement)
            Announce(announcement);
    }

    private void Announce(IAnnouncement announcement)
    {
        if (!announcement.IsDue() || !promised.Add(announcement))
            return;
        var (step, window) = (announcement.Step, announcement.Window);
        Tell(step switch
        {
            StartState.None => window,
            StartState.CrossPromoCheck => nameof(CheckAppForCrossPromo),
            _ => $"Set{step}",
        });
        announcement.Prepare();
        LoopToTriggerNextAction(null, () =>
        {
            promised.Remove(announcement);
            if (announcement.IsKnown || (announcement.CanWait && Announcements.AreEnough))
                return;
            if (step is not (StartState.Moment or StartState.DailyReward or StartState.CrossPromoCheck))
                Announcements.NoteWindow();
            ShowPopup(window, announcement.Fill);
        });
    }

    /// <param name="popupName">The window that isn't shown a second time if it is open already; null for what knows that by itself.</param>
    private void LoopToTriggerNextAction(string? popupName, Action action)
    {
        waiting = true;
        After(Pause, () =>
        {
            if (popupName is not null && Popups.IsPopupEnabled(Template.CopyOf(popupName)))
            {
                waiting = false;
                return;
            }
            Announcements.WhenFree(quiet, () =>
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
