namespace Marivel.Core;

/// <summary>Counts down to a moment of the game's clock: the one helper of every screen that shows a remaining time.</summary>
/// <param name="show">Called with the time left, whenever its seconds change.</param>
/// <param name="timeUp">Called once for each moment that was reached, then or as soon as the screen is back.</param>
public sealed class Countdown(Action<TimeSpan> show, Action timeUp) : Component
{
    /// <summary>A frame that comes a little late doesn't eat a second.</summary>
    private static readonly TimeSpan slack = TimeSpan.FromSeconds(0.1);

    private static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    private int shown = -1;
    private bool isOver = true;

    public DateTime Target { get; private set; }

    /// <summary>What is told of the time until a moment.</summary>
    public static TimeSpan LeftUntil(DateTime target) => target - NTimeManager.CurrentTime + slack;

    /// <summary>Begins, or begins again. A moment that is no later than the one before changes nothing, or time would be up again and again.</summary>
    public void Until(DateTime target)
    {
        if (target <= Target)
            return;
        Target = target;
        isOver = false;
        shown = -1;
    }

    /// <summary>Counts to this moment whatever was counted to before, such as after a skip or with another save.</summary>
    public void Restart(DateTime target)
    {
        Target = default;
        Until(target);
    }

    protected override void OnFrame()
    {
        if (isOver)
            return;
        var left = LeftUntil(Target);
        if (left <= slack)
        {
            isOver = true;
            show(TimeSpan.Zero);
            timeUp();
        }
        else if ((int)left.TotalSeconds != shown)
        {
            shown = (int)left.TotalSeconds;
            // Of less than a second nothing is told, as if the time were up.
            show(left < second ? second : left);
        }
    }
}
