using System.Globalization;
using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>Counts how long the game takes to begin, and how far newcomers have come whenever they leave.</summary>
internal sealed class LaunchEvents : Component
{
    private const string LeftKey = "ApplicationQuitPause";

    private static Preferences Preferences => Device.Current.Preferences;

    protected override void OnFirstFrame()
    {
        TutorialManager.Blocks[TutorialKeys.TutorialEnded].OnFinish.Add(static () => TellProgress(isComplete: true));
        if (!Device.Current.IsFirst(nameof(LaunchEvents)))
            return;
        var now = Device.Current.Clock.Now;
        var left = DateTime.TryParse(Preferences.GetText(LeftKey), DateText.Culture, DateTimeStyles.None, out var known) ? known : now;
        FirebaseManager.SendEvents("appStart", ("loadingTime", Time.Seconds), ("time_since_last_session", (now - left).TotalSeconds));
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            Leave();
    }

    protected override void OnQuit() => Leave();

    private static void Leave()
    {
        Preferences.Set(LeftKey, Device.Current.Clock.Now.ToString("G", DateText.Culture));
        if (!TutorialManager.Finished(TutorialKeys.TutorialEnded))
            TellProgress(isComplete: false);
    }

    private static void TellProgress(bool isComplete)
    {
        if (TutorialManager.LastFinishedBlock is not { } last)
            return;
        FirebaseManager.SendEvents("FTUE", ("complete", isComplete ? "true" : "false"), ("stepTutorial", last.Order));
        Attribution.Track(AttributionKeys.FTUE_Android, ("Step", $"{last.Order}"), ("Name", $"{last.Key}"));
    }
}

internal sealed class LaunchEventsPart() : ScenePart(static () => new SceneObject("LaunchEvents").With(new LaunchEvents()));
