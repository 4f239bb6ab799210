namespace Marivel.Host;

/// <summary>One start of the game, from the splash on. Everything reached statically hangs on the run of the calling thread.</summary>
public sealed class Run
{
    [ThreadStatic]
    private static Run? here;

    // The copy above follows every switch of context, so that reading the current run costs next to nothing.
    private static readonly AsyncLocal<Run?> flowing = new(change => here = change.CurrentValue);

    private readonly Lock gate = new();
    private readonly Action start;
    private object?[] slots = new object?[64];
    private object? carried;
    private readonly List<Action> between = [];
    private Run? next;

    public Run(Device device, Action start)
        : this(device, start, null)
    {
    }

    private Run(Device device, Action start, object? carried)
    {
        Device = device;
        this.start = start;
        this.carried = carried;
        Stage = new Stage(this);
    }

    public static Run Current => here ?? throw new InvalidOperationException("No run of the game on this thread.");

    public Device Device { get; }

    /// <summary>Raised once nothing more happens: the last moment to write what is unsaved.</summary>
    public Signal Ending { get; } = new();

    /// <summary>Raised at the end of each frame, and of whatever else the game did, before anything of it can get to disk.</summary>
    public Signal Settling { get; } = new();

    /// <summary>Raised about once a second while the app is paused and no frames run.</summary>
    public Signal Resting { get; } = new();

    /// <summary>Asked when the player closes the window. Whoever answers false asks them something first, and closes it with <see cref="Desktop.Close"/>.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>True once another run took over: nothing of this one may touch the save any more.</summary>
    public bool HasEnded { get; private set; }

    internal Stage Stage { get; }

    /// <summary>
    /// Ends this run after the frame under way and starts the next, which finds <paramref name="carry"/> with <see cref="Carried{T}"/>.
    /// Asked for twice in a frame, all is done in its order; what must come along belongs to the last who had something to do in between.
    /// </summary>
    /// <param name="carry">What must come along.</param>
    /// <param name="between">Called when nothing of this run can write any more and the next has not begun, such as to wipe a save.</param>
    public static void Restart(object? carry = null, Action? between = null)
    {
        var run = Current;
        if (between is not null)
            run.between.Add(between);
        else
            carry ??= run.next?.carried;
        run.next = new Run(run.Device, run.start, carry);
    }

    /// <summary>What the run before handed over, if it is of that kind.</summary>
    public static T? Carried<T>()
        where T : class => Current.carried as T;

    /// <summary>Drops everything that was read from the save, so that it is read afresh on next use.</summary>
    public static void SaveReplaced()
    {
        var run = Current;
        lock (run.gate)
        {
            foreach (var index in PerSave.Slots)
            {
                if (index < run.slots.Length)
                    run.slots[index] = null;
            }
        }
    }

    /// <summary>Makes this the run of the calling thread until the result is disposed of.</summary>
    public Visit Enter() => new(this);

    public void Start()
    {
        using var visit = Enter();
        using var whole = Device.Preferences.Hold();
        using var here = Stage.MainThread.Enter();
        start();
        Stage.Scenes.OpenFirst();
        Settling.Raise();
    }

    /// <summary>One turn of the loop. Returns the run that goes on: this one, or the next after a restart.</summary>
    /// <param name="shown">What the canvas shows already; nothing unless given.</param>
    public Run Frame(double seconds, SKCanvas? canvas = null, Shown? shown = null)
    {
        using (Enter())
        using (Device.Preferences.Hold())
        {
            Stage.Frame(seconds, canvas, shown ?? new Shown());
            if (next is null)
                return this;
            Stage.Clear();
            End();
            between.ForEach(Guard.Call);
        }
        next.Start();
        return next;
    }

    public void Pause(bool paused)
    {
        using var visit = Enter();
        Device.Mixer.IsPaused = paused;
        Stage.Pause(paused);
        Device.Preferences.Flush();
    }

    /// <summary>Time passes without frames. What finishes elsewhere still comes back.</summary>
    public void Rest()
    {
        using var visit = Enter();
        Stage.Rest();
        Resting.Raise();
    }

    public void Focus(bool focused)
    {
        using var visit = Enter();
        Stage.Focus(focused);
    }

    /// <summary>Whether the window may go, as far as the game is concerned.</summary>
    public bool Close()
    {
        using var visit = Enter();
        var mayClose = true;
        Guard.Call(() => mayClose = MayClose?.Invoke() != false);
        return mayClose;
    }

    /// <summary>How often a second to draw: at the display's rate while something moves or is held, else as often as the game asks for.</summary>
    public float FrameRate(float display) => Stage.Systems.IsMoving ? display : Math.Clamp(Stage.Time.TargetFrameRate, 1, display);

    /// <summary>The last moment to save where the screen has gone, and nothing can be taken down any more. All else is as if the player had quit.</summary>
    public void Abandon()
    {
        using var visit = Enter();
        Stage.Abandon();
        Ending.Raise();
        Device.Preferences.Flush();
    }

    /// <summary>Runs the quit hooks, takes the scene down and ends the run.</summary>
    public void Quit()
    {
        using var visit = Enter();
        Stage.Quit();
        End();
        Device.Preferences.Flush();
    }

    internal T Get<T>(int slot, Func<T> make)
        where T : notnull
    {
        if (slot < slots.Length && slots[slot] is { } found)
            return (T)found;
        lock (gate)
        {
            if (slot >= slots.Length)
                Array.Resize(ref slots, Math.Max(slot + 1, slots.Length * 2));
            if (slots[slot] is { } made)
                return (T)made;
            var value = make(); // It may ask for others and so make the array grow.
            slots[slot] = value;
            return value;
        }
    }

    internal void Set(int slot, object? value)
    {
        lock (gate)
        {
            if (slot >= slots.Length)
                Array.Resize(ref slots, Math.Max(slot + 1, slots.Length * 2));
            slots[slot] = value;
        }
    }

    private void End()
    {
        Ending.Raise();
        HasEnded = true;
    }

    public readonly struct Visit : IDisposable
    {
        private readonly Run? before;

        internal Visit(Run run)
        {
            before = here;
            if (before != run)
                flowing.Value = run;
        }

        public void Dispose()
        {
            if (here != before)
                flowing.Value = before;
        }
    }
}
