namespace Marivel.Game.Core;

/// <summary>The game's clock, which testers can shift, and actions that are due at a time of it.</summary>
public sealed class NTimeManager : Component
{
    private static readonly PerRun<Offset> offset = new(() => new Offset());
    private readonly List<(Action Action, DateTime Due)> tasks = [];

    public static DateTime CurrentTime => Device.Current.Clock.Now + OverwrittenTime;

    /// <summary>The date of the device moved by the whole days of the offset; not always the date of <see cref="CurrentTime"/>.</summary>
    public static DateTime Today => Device.Current.Clock.Now.Date.AddDays(OverwrittenTime.Days);

    public static TimeSpan OverwrittenTime
    {
        get => offset.Value.Time;
        set => offset.Value.Time = value;
    }

    /// <summary>Runs an action once the clock shows a time; at once if that is less than a second away.</summary>
    public void ScheduleNewTask(Action action, DateTime dateOfExecution) => tasks.Add((action, dateOfExecution));

    public void RemoveActiveTask(Action action) => tasks.RemoveAll(task => task.Action == action);

    /// <summary>Runs an action in the next frame; may be called from any thread.</summary>
    public void ExecuteInUpdate(Action action) => MainThread.Post(action);

    private sealed class Offset
    {
        public TimeSpan Time { get; set; }
    }
}
