/*
 * Makes calls that fall due on the game clock, once or repeatedly. `Add` puts a `Delay` on the
 * list, and `Step` makes the due calls through `Guard` and then drops the entries that are over.
 * An entry ends through `Cancel`, after its one call if it has no interval, or once its owner is
 * no longer alive.
 */
namespace Marivel.Host;

/// <summary>A call that is due later, once or again and again.</summary>
public sealed class Delay
{
    internal Delay(Component owner, double due, double interval, Action call)
    {
        Owner = owner;
        Due = due;
        Interval = interval;
        Call = call;
    }

    public bool IsOver { get; private set; }

    internal Component Owner { get; }

    internal double Due { get; set; }

    internal double Interval { get; }

    internal Action Call { get; }

    internal int Since { get; } = Time.Frame;

    /// <summary>
    /// Only sets a mark; the entry leaves the list at the end of a `Step`, so a call may cancel its
    /// own delay during the walk.
    /// </summary>
    public void Cancel() => IsOver = true;
}

internal sealed class DelayList
{
    private const int MostCallsAtOnce = 10;
    private readonly List<Delay> all = [];

    public Delay Add(Component owner, double seconds, double interval, Action call)
    {
        var delay = new Delay(owner, Time.Game + seconds, interval, call);
        all.Add(delay);
        return delay;
    }

    public void Step()
    {
        // Calls may add delays. These land behind this count, and removal waits until after the
        // walk, so indexes hold.
        var count = all.Count;
        for (var i = 0; i < count; i++)
        {
            var delay = all[i];
            // Even a delay of zero seconds waits for a later frame.
            if (delay.Since == Time.Frame)
                continue;
            // What repeats faster than frames come is called as often as it should have been.
            for (var calls = 0; IsDue(delay) && calls < MostCallsAtOnce; calls++)
            {
                // Counts from the old due time, so lateness does not add up: due at 1.0 with
                // interval 0.25, a step at 1.6 calls three times and leaves 1.75.
                if (delay.Interval > 0)
                    delay.Due += delay.Interval;
                else
                    delay.Cancel();
                Guard.Call(delay.Call);
            }
            // Still due after ten calls: the rest of the backlog is dropped.
            if (IsDue(delay))
                delay.Due = Time.Game;
        }
        all.RemoveAll(static delay => delay.IsOver);
    }

    public void Clear() => all.Clear();

    /// <summary>
    /// Also cancels when the owner is gone, so a call that destroys its owner stops its own
    /// repeats.
    /// </summary>
    private static bool IsDue(Delay delay)
    {
        if (!delay.Owner.IsAlive)
            delay.Cancel();
        return !delay.IsOver && delay.Due <= Time.Game;
    }
}
