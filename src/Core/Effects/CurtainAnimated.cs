namespace Marivel.Core;

/// <summary>A curtain that covers the screen while something is rebuilt behind it. Its <see cref="Animator"/> covers in "open" and uncovers in "close".</summary>
/// <remarks>Callers activate its object first; it switches itself off when it has gone.</remarks>
public sealed class CurtainAnimated : Component, IInTheWay
{
    private const float Covered = 0.75f;
    private const float Patience = 3;
    private const float OpensFully = 0.8f, LeavesView = 0.5f;
    private int uses;

    public void Open()
    {
        uses++;
        if (Get<Animator>() is { State: not "open" } animator)
            animator.Play("open");
    }

    public void Close()
    {
        Get<Animator>()?.Play("close");
        LeaveAfter(OpensFully);
    }

    /// <summary>Covers the screen, acts, and uncovers it as soon as all that is behind can be seen.</summary>
    public void TransitionCurtain(Action? onCurtainClosed, Action? onUncover = null)
    {
        Open();
        var use = uses;
        // Not a routine: what was asked for must happen even if the curtain is switched off meanwhile.
        After(Covered, () =>
        {
            if (onCurtainClosed is not null)
                Guard.Call(onCurtainClosed);
            Uncover(use, onUncover, Patience);
        });
    }

    /// <summary>Uncovers the screen as soon as all that is behind can be seen.</summary>
    public void Uncover(Action? onUncover = null) => Uncover(uses, onUncover, Patience);

    private void Uncover(int use, Action? onUncover, float patience) => After(0, () =>
    {
        if (!Screen.IsComplete && patience > 0)
        {
            Uncover(use, onUncover, patience - Time.Delta);
            return;
        }
        onUncover?.Invoke();
        if (use != uses)
            return;
        Get<Animator>()?.Play("close");
        LeaveAfter(LeavesView);
    });

    /// <summary>Whoever used the curtain last decides when it goes.</summary>
    private void LeaveAfter(float seconds)
    {
        var use = ++uses;
        After(seconds, () =>
        {
            if (use == uses)
                Owner.Active = false;
        });
    }
}
