namespace Marivel.Host;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, double seconds = 0, Func<bool>? condition = null, Routine? routine = null)
    {
        Kind = kind;
        Length = seconds;
        Condition = condition;
        Other = routine;
    }

    public static Wait NextFrame => default;

    /// <summary>Until this frame was drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    public static Wait FixedStep => new(WaitKind.FixedStep);

    internal WaitKind Kind { get; }

    internal double Length { get; }

    internal Func<bool>? Condition { get; }

    internal Routine? Other { get; }

    public static implicit operator Wait(Routine routine) => new(WaitKind.Routine, routine: routine);

    /// <summary>Seconds of game time, which <see cref="Time.Scale"/> stretches.</summary>
    public static Wait Seconds(double seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(double seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Asked once a frame, from the next one on.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);
}

internal enum WaitKind
{
    NextFrame,
    Seconds,
    RealSeconds,
    Condition,
    Routine,
    FixedStep,
    EndOfFrame,
}

/// <summary>Work that goes on over several frames.</summary>
public sealed class Routine
{
    internal static readonly Routine Ended = new();
    private readonly IEnumerator<Wait>? steps;
    private bool running;
    private double due;
    private int since;

    internal Routine(IEnumerator<Wait> steps) => this.steps = steps;

    private Routine() => IsOver = true;

    public bool IsOver { get; private set; }

    internal WaitKind Waits { get; private set; }

    /// <summary>Ends it. If it is running right now, the stretch up to its next wait still finishes.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        if (!running)
            Guard.Call(steps!.Dispose);
    }

    internal void Step()
    {
        running = true;
        try
        {
            if (steps!.MoveNext())
                Begin(steps.Current);
            else
                IsOver = true;
        }
        catch (Exception failure)
        {
            IsOver = true;
            Log.Error(failure);
        }
        running = false;
        if (IsOver)
            Guard.Call(steps!.Dispose);
    }

    internal bool IsDue() => Waits switch
    {
        WaitKind.Seconds => Time.Game >= due,
        WaitKind.RealSeconds => Time.Seconds >= due,
        WaitKind.Condition => steps!.Current.Condition!(),
        WaitKind.Routine => steps!.Current.Other!.IsOver,
        _ => true,
    };

    /// <summary>Ordinary waits go on in a later frame at the earliest.</summary>
    internal bool BeganEarlier => since < Time.Frame;

    private void Begin(Wait wait)
    {
        Waits = wait.Kind;
        since = Time.Frame;
        due = wait.Length + (wait.Kind == WaitKind.RealSeconds ? Time.Seconds : Time.Game);
    }
}

/// <summary>Everything that waits on a stage, stepped at its moments of the frame.</summary>
internal sealed class RoutineList
{
    private readonly List<Routine> waiting = [];

    public void Start(Routine routine)
    {
        routine.Step();
        if (!routine.IsOver)
            waiting.Add(routine);
    }

    /// <summary>Steps those that wait for an ordinary frame.</summary>
    public void StepFrame() => Step(static routine => routine.Waits < WaitKind.FixedStep && routine.BeganEarlier);

    public void StepFixed() => Step(static routine => routine.Waits == WaitKind.FixedStep);

    public void StepEndOfFrame() => Step(static routine => routine.Waits == WaitKind.EndOfFrame);

    public void Clear()
    {
        foreach (var routine in waiting.ToArray())
            routine.Stop();
        waiting.Clear();
    }

    private void Step(Func<Routine, bool> belongs)
    {
        // What starts during the walk joins behind the count and waits for the next moment.
        var count = waiting.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = waiting[i];
            if (!routine.IsOver && belongs(routine) && IsDue(routine))
                routine.Step();
        }
        waiting.RemoveAll(static routine => routine.IsOver);
    }

    private static bool IsDue(Routine routine)
    {
        try
        {
            return routine.IsDue();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            routine.Stop();
            return false;
        }
    }
}
