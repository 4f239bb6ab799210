namespace Marivel.Core;

/// <summary>The game's clock, which testers can shift or set back to a snapshot's moment, and actions that are due at a time of it.</summary>
public sealed class NTimeManager : Component
{
    private const string SnapShotTimeKey = "SnapShotDateTime";
    private const string SnapShotRealTimeKey = "SnapShotRealTime";
    private static readonly TimeSpan century = TimeSpan.FromDays(36525);

    /// <summary>By so much clocks go back in good faith: summer time ends, somebody flies west.</summary>
    private static readonly TimeSpan slack = TimeSpan.FromDays(1);

    private static readonly PerRun<Shift> shift = new(() => new Shift());
    private readonly List<(Action Action, double Due)> tasks = [];

    public static DateTime CurrentTime
    {
        get
        {
            var now = Device.Current.Clock.Now;
            return (SnapShotTime is var moment && moment != default ? moment + (now - SnapShotRealTime) : now) + OverwrittenTime;
        }
    }

    /// <summary>The date that the device or the snapshot shows, moved by the offset's whole days; not always that of <see cref="CurrentTime"/>.</summary>
    public static DateTime Today
    {
        get
        {
            var today = Device.Current.Clock.Now.Date;
            var date = SnapShotTime is var moment && moment != default ? moment.Date + (today - SnapShotRealTime.Date) : today;
            return date.AddDays(OverwrittenTime.Days);
        }
    }

    /// <summary>The moment from which a restored snapshot goes on, or the earliest date when none does.</summary>
    public static DateTime SnapShotTime => DateText.Read(Preferences.GetText(SnapShotTimeKey));

    /// <summary>When that snapshot was restored, by the device's clock.</summary>
    public static DateTime SnapShotRealTime => DateText.Read(Preferences.GetText(SnapShotRealTimeKey), Device.Current.Clock.Now);

    /// <summary>Testers' offset; gone with the run. A century at most, so that no date leaves the calendar.</summary>
    public static TimeSpan OverwrittenTime
    {
        get => shift.Value.Time;
        set => shift.Value.Time = value.Duration() < century ? value : century * Math.Sign(value.Ticks);
    }

    public static TimeConfiguration Config => Assets.Load<TimeConfiguration>("TimeConfig/TimeConfig") ?? new TimeConfiguration();

    public static int DayLenght => Config.DayDuration;

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>Lets the clock go on from a moment as if it were now; from null on it goes with the device again.</summary>
    public static void GoOnFrom(DateTime? snapShot)
    {
        if (snapShot is { } moment)
        {
            Preferences.Set(SnapShotTimeKey, DateText.Of(moment));
            Preferences.Set(SnapShotRealTimeKey, DateText.Of(Device.Current.Clock.Now));
            return;
        }
        Preferences.Delete(SnapShotTimeKey);
        Preferences.Delete(SnapShotRealTimeKey);
    }

    /// <summary>Whether a stored moment has come, or can't be true. For what comes once a day there is <see cref="DayWait"/>.</summary>
    /// <param name="period">The longest that it lay ahead when it was stored.</param>
    public static bool IsDue(DateTime moment, TimeSpan period) => moment <= CurrentTime || !CanBeTrue(moment, period);

    /// <summary>Whether a moment can lie so far ahead. One that can't was stored while the clock was wrong. Short waits have less slack, or they would last a day.</summary>
    /// <param name="period">The longest that it lay ahead when it was stored.</param>
    public static bool CanBeTrue(DateTime moment, TimeSpan period) => moment - CurrentTime <= period + (period < slack ? period : slack);

    /// <summary>Runs an action once the clock reaches a time; before this returns if that is less than a second ahead.</summary>
    public void ScheduleNewTask(Action action, DateTime dateOfExecution)
    {
        var seconds = Math.Truncate((dateOfExecution - CurrentTime).TotalSeconds);
        if (seconds > 0)
            tasks.Add((action, Time.Seconds + seconds));
        else
            action();
    }

    /// <summary>Forgets the task that was scheduled first with this action.</summary>
    public void RemoveActiveTask(Action action)
    {
        var index = tasks.FindIndex(task => task.Action == action);
        if (index >= 0)
            tasks.RemoveAt(index);
    }

    /// <summary>Runs an action in the next frame; may be called from any thread of the run.</summary>
    public void ExecuteInUpdate(Action? action)
    {
        if (action is not null)
            MainThread.Post(action);
    }

    protected override void OnFrame()
    {
        var due = tasks.FindAll(static task => task.Due <= Time.Seconds);
        foreach (var task in due)
        {
            if (tasks.Remove(task))
                Guard.Call(task.Action);
        }
    }

    private sealed class Shift
    {
        public TimeSpan Time { get; set; }
    }
}
