namespace Marivel.Core;

/// <summary>Counts down to a moment of the game's clock: the one helper of every screen that shows a remaining time.</summary>
/// <param name="show">Called with the time left, whenever its seconds change.</param>
/// <param name="timeUp">Called once for each moment that was reached, then or as soon as the screen is back.</param>
public sealed class Countdown(Action<TimeSpan> show, Action timeUp) : Component
{
    private int shown = -1;
    private bool isOver = true;

    public DateTime Target { get; private set; }

    /// <summary>Begins, or begins again. A moment that is no later than the one before changes nothing, or time would be up again and again.</summary>
    public void Until(DateTime target)
    {
        if (target <= Target)
            return;
        Target = target;
        isOver = false;
        shown = -1;
    }

    protected override void OnFrame()
    {
        if (isOver)
            return;
        var left = Target - NTimeManager.CurrentTime;
        if (left <= TimeSpan.Zero)
        {
            isOver = true;
            show(TimeSpan.Zero);
            timeUp();
        }
        else if ((int)left.TotalSeconds != shown)
        {
            shown = (int)left.TotalSeconds;
            show(left);
        }
    }
}
