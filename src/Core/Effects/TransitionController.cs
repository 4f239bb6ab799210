namespace Marivel.Core;

/// <summary>Covers the whole screen while something is rebuilt, and uncovers it. Nothing can be touched meanwhile.</summary>
public sealed class TransitionController : Component
{
    private const float SecondsToCover = 0.4f;
    private Routine? fade;

    public FadeMaterial FadeMaterial { get; init; } = new();

    /// <summary>Uncovers what was covered last first, instead of wiping on in the same direction.</summary>
    public bool PingPong { get; init; }

    public float FadeValue => FadeMaterial.Threshold;

    public Signal EndFadeIn { get; } = new();

    public Signal EndFadeOut { get; } = new();

    /// <summary>Covers the screen, always in the same time. A fade under way is dropped with its end.</summary>
    public void FadeIn(float speed, Action? fadeInFinished) => Fade(1, SecondsToCover, EndFadeIn, fadeInFinished);

    /// <param name="speed">In seconds.</param>
    /// <param name="fadeOutFinished">Called once the screen is free.</param>
    public void FadeOut(float speed, Action? fadeOutFinished) => Fade(0, speed, EndFadeOut, fadeOutFinished);

    /// <summary>Covers the screen at once.</summary>
    public void ForceTransition() => FadeMaterial.Threshold = 1;

    private void Fade(float target, float seconds, Signal ended, Action? finished)
    {
        if (!IsRunning)
        {
            FadeMaterial.Threshold = target;
            finished?.Invoke();
            return;
        }
        // The new fade holds the input before the old one lets go of it.
        var before = fade;
        fade = Start(Steps(target, seconds, ended, finished));
        before?.Stop();
    }

    private IEnumerator<Wait> Steps(float target, float seconds, Signal ended, Action? finished)
    {
        using var hold = Pointer.SwitchOff(Owner);
        yield return Wait.EndOfFrame;
        if (!PingPong)
            FadeMaterial.Negative = target == 1;
        for (var progress = 1 - target; FadeValue != target;)
        {
            progress += (target == 1 ? Time.Delta : -Time.Delta) / seconds;
            FadeMaterial.Threshold = Math.Clamp(progress, 0, 1);
            yield return Wait.NextFrame;
        }
        ended.Raise();
        if (finished is not null)
            Guard.Call(finished);
        yield return Wait.NextFrame;
    }
}
