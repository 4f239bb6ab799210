namespace Marivel.Core;

/// <summary>Calls back after each interval of scaled frame time, a number of times or for ever.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class Timer(float interval, uint loopsCount, Action? callback)
{
    public const uint Infinite = uint.MaxValue;

    /// <summary>What an endless timer says it lasts.</summary>
    private const float Forever = 4294967296;

    /// <summary>In seconds. Of two timers, the one that calls more often is the greater; none compares as either.</summary>
    public float Interval { get; } = interval;

    public uint LoopsCount { get; } = Math.Max(loopsCount, 1);

    /// <summary>Calls made so far.</summary>
    public uint CurrentLoopsCount { get; private set; }

    public uint RemainingLoopsCount => LoopsCount - CurrentLoopsCount;

    /// <summary>In double, so that a timer keeps its pace when the game stays open for weeks.</summary>
    public double ElapsedTime { get; private set; }

    public double CurrentCycleElapsedTime { get; private set; }

    /// <summary>What it calls, and what it is known by.</summary>
    public Action? Delegate { get; } = callback;

    public bool IsPaused { get; set; }

    public float Duration => LoopsCount == Infinite ? Forever : Interval * LoopsCount;

    public float RemainingTime => LoopsCount == Infinite && Interval > 0 ? Forever : (float)Math.Max(End - ElapsedTime, 0);

    public float CurrentCycleRemainingTime => (float)Math.Max(Interval - CurrentCycleElapsedTime, 0);

    /// <summary>A timer that stands exactly at its end still owes its last call.</summary>
    internal bool ShouldClear => Delegate is null || (LoopsCount != Infinite && ElapsedTime > End);

    private double End => (double)Interval * LoopsCount;

    public static bool operator >(Timer? one, Timer? other) => one is null || other is null || one.Interval < other.Interval;

    public static bool operator <(Timer? one, Timer? other) => one is null || other is null || one.Interval > other.Interval;

    public static bool operator >=(Timer? one, Timer? other) => one is null || other is null || one.Interval <= other.Interval;

    public static bool operator <=(Timer? one, Timer? other) => one is null || other is null || one.Interval >= other.Interval;

    /// <summary>Calls at most once, however long the frame was; an endless timer catches up in the next ones.</summary>
    internal void UpdateTimer(float seconds)
    {
        if (IsPaused || Delegate is null)
            return;
        ElapsedTime += seconds;
        CurrentCycleElapsedTime = ElapsedTime - (double)Interval * CurrentLoopsCount;
        if (CurrentCycleElapsedTime <= Interval)
            return;
        CurrentCycleElapsedTime -= Interval;
        CurrentLoopsCount++;
        Guard.Call(Delegate);
    }
}
