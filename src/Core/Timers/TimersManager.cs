/*
 * Keeps one list of timers for the run and advances it once a frame. The static methods add, find
 * and remove timers by callback; registering one also makes the component that ticks them if there
 * is none. Each frame drops the timers whose owner is gone or whose loops are over. Lookups for a
 * callback without a timer give a default and don't throw.
 */
namespace Marivel.Core;

/// <summary>Timers known by their callback: setting one again replaces it. They end with their owner and rest while the app is paused.</summary>
/// <remarks>New code takes <see cref="Component.After"/>, or a <see cref="Countdown"/> to a moment of the clock.</remarks>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class TimersManager : Component
{
    private static readonly PerRun<List<Registration>> timers = new(() => []);
    private bool isPaused;

    /// <summary>Calls once after an interval in seconds.</summary>
    public static void SetTimer(object? owner, float interval, Action? callback) => SetTimer(owner, new Timer(interval, 1, callback));

    public static void SetTimer(object? owner, float interval, uint loopsCount, Action? callback) =>
        SetTimer(owner, new Timer(interval, loopsCount, callback));

    /// <summary>Calls after every interval until it is cleared.</summary>
    public static void SetLoopableTimer(object? owner, float interval, Action? callback) =>
        SetTimer(owner, new Timer(interval, Timer.Infinite, callback));

    public static void SetTimer(object? owner, Timer timer)
    {
        // A refused timer returns before the clearing, so one already set for its callback goes
        // on.
        if (owner is null || timer is not { Delegate: not null, Interval: > 0 })
            return;
        ClearTimer(timer.Delegate);
        Register(owner, timer);
    }

    /// <summary>Adds prepared timers beside those that are there.</summary>
    public static void AddTimers(object? owner, IEnumerable<Timer> prepared)
    {
        if (owner is null)
            return;
        // Nothing is cleared here, so a callback can stand twice in the list; lookups and
        // ClearTimer then reach the first only.
        foreach (var timer in prepared.Where(static timer => timer.Interval > 0))
            Register(owner, timer);
    }

    public static void ClearTimer(Action? callback)
    {
        var index = timers.Value.FindIndex(each => each.Timer.Delegate == callback);
        if (index >= 0)
            timers.Value.RemoveAt(index);
    }

    /// <summary>The timer of this callback, or null.</summary>
    public static Timer? GetTimerByName(Action callback) => timers.Value.Find(each => each.Timer.Delegate == callback)?.Timer;

    public static bool IsTimerActive(Action callback) => GetTimerByName(callback) is not null;

    public static bool IsTimerPaused(Action callback) => GetTimerByName(callback) is { IsPaused: true };

    public static void SetPaused(Action callback, bool paused) => GetTimerByName(callback)?.IsPaused = paused;

    public static float Interval(Action callback) => GetTimerByName(callback)?.Interval ?? 0;

    public static uint LoopsCount(Action callback) => GetTimerByName(callback)?.LoopsCount ?? 0;

    public static uint CurrentLoopsCount(Action callback) => GetTimerByName(callback)?.CurrentLoopsCount ?? 0;

    public static uint RemainingLoopsCount(Action callback) => GetTimerByName(callback)?.RemainingLoopsCount ?? 0;

    public static float Duration(Action callback) => GetTimerByName(callback)?.Duration ?? 0;

    /// <summary>
    /// Here -1 tells a missing timer from one with 0 seconds left.
    /// </summary>
    public static float RemainingTime(Action callback) => GetTimerByName(callback)?.RemainingTime ?? -1;

    public static double ElapsedTime(Action callback) => GetTimerByName(callback)?.ElapsedTime ?? -1;

    public static double CurrentCycleElapsedTime(Action callback) => GetTimerByName(callback)?.CurrentCycleElapsedTime ?? -1;

    public static float CurrentCycleRemainingTime(Action callback) => GetTimerByName(callback)?.CurrentCycleRemainingTime ?? -1;

    protected override void OnCreate()
    {
        // A second one would advance the shared timers twice a frame.
        if (One.Of<TimersManager>() != this)
            Destroy();
    }

    protected override void OnPause(bool paused) => isPaused = paused;

    protected override void OnFrame()
    {
        if (isPaused)
            return;
        // Walks a copy, since callbacks may set or clear timers; one set now first advances in the
        // next frame.
        foreach (var each in timers.Value.ToArray())
        {
            // An earlier callback of this frame may have cleared it.
            if (!timers.Value.Contains(each))
                continue;
            if (each.HasOwner)
                each.Timer.UpdateTimer(Time.Delta);
            // Asks for the owner again, as the callback may have ended it. With interval 1 and 3
            // loops, a frame of 10 seconds brings one call and then removal. A callback that set
            // itself again has a new registration, which stays.
            if (!each.HasOwner || each.Timer.ShouldClear)
                timers.Value.Remove(each);
        }
    }

    private static void Register(object owner, Timer timer)
    {
        if (One.Of<TimersManager>() is null)
            Scenes.Keep(new SceneObject(nameof(TimersManager)).With(new TimersManager()));
        timers.Value.Add(new Registration(new WeakReference(owner), timer));
    }

    private sealed record Registration(WeakReference Owner, Timer Timer)
    {
        /// <summary>
        /// Owners of other types count until they are collected; a component also ends with its
        /// scene object.
        /// </summary>
        public bool HasOwner => Owner.Target is not (null or Component { IsAlive: false } or Component { Owner.IsAlive: false } or SceneObject { IsAlive: false });
    }
}
