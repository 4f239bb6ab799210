namespace Marivel.Core;

/// <summary>Draws attention to a button: stars burst from it, it bounces, and its own animation rests meanwhile.</summary>
public sealed class PlopButtonEffect : Component
{
    private const float Bounce = 1.2f, RestsLonger = 0.5f;
    private readonly Dictionary<Animator, Delay> resting = [];

    /// <summary>Makes the burst.</summary>
    public Func<SceneObject>? Particles { get; init; }

    public float TimeOfEffect { get; init; } = 2;

    public void SetActiveState(SceneObject button)
    {
        if (button.Get<Animator>() is { } animator)
            Rest(animator);
        button.Active = true;
        if (Particles?.Invoke() is { } burst)
        {
            if (burst is Control control)
                control.Place ??= Place.Middle();
            button.Add(burst);
            burst.Active = true;
            After(TimeOfEffect, burst.Destroy);
        }
        button.Punch(Bounce, TimeOfEffect);
    }

    /// <summary>Each button comes back by itself, however many are highlighted at once.</summary>
    private void Rest(Animator animator)
    {
        if (resting.Remove(animator, out var earlier))
            earlier.Cancel();
        else if (!animator.Enabled)
            return;
        animator.Enabled = false;
        resting[animator] = After(TimeOfEffect + RestsLonger, () =>
        {
            resting.Remove(animator);
            animator.Enabled = true;
        });
    }
}
