using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>Behaviour of a scene object. Override the hooks you need; those left alone cost nothing.</summary>
public abstract class Component
{
    private static readonly ConcurrentDictionary<Type, Hooks> known = new();
    private List<Routine>? routines;
    private bool created;
    private bool destroyed;
    private bool enabled = true;

    protected Component() => Hooks = known.GetOrAdd(GetType(), Overridden);

    /// <summary>The object this belongs to. Stays set after destruction.</summary>
    public SceneObject Owner { get; private set; } = null!;

    /// <summary>False from the moment it or its object is destroyed.</summary>
    public bool IsAlive => !destroyed && Owner is not { IsAlive: false };

    /// <summary>Switched on itself; it only works while its object is active too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (Owner is not { IsActive: true })
                return;
            if (value)
                Wake();
            else
                Disable();
            Owner.Stage!.TreeChanged();
        }
    }

    /// <summary>Between its enable and its disable hook.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Place among all components for creation, first frame and frames; equal ones go in the tree's order.</summary>
    protected internal virtual int Order => 0;

    /// <summary>Place among all components when the app is paused, loses focus or quits, or their scenes are taken down.</summary>
    protected internal virtual int LeaveOrder => 0;

    internal Hooks Hooks { get; }

    internal bool HadFirstFrame { get; private set; }

    /// <summary>The object or its first component of this type.</summary>
    public T? Get<T>()
        where T : class => Owner.Get<T>();

    /// <summary>Starts a routine, which runs to its first wait before this returns. It ends with its object.</summary>
    public Routine Start(IEnumerator<Wait> steps)
    {
        if (!Owner.IsActive)
        {
            Log.Error($"'{Owner.Name}' is not active and cannot start a routine.");
            return Routine.Ended;
        }
        var routine = new Routine(steps);
        (routines ??= []).RemoveAll(each => each.IsOver);
        routines.Add(routine);
        Owner.Stage!.Routines.Start(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (routines is null)
            return;
        foreach (var routine in routines.ToArray())
            routine.Stop();
        routines.Clear();
    }

    /// <summary>Calls once after scaled seconds, never at once, whether the object is active by then or not; not once it is destroyed.</summary>
    public Delay After(float seconds, Action call) => Run.Current.Stage.Delays.Add(this, seconds, 0, call);

    /// <summary>Calls again and again, whether the object is active or not, until cancelled or destroyed.</summary>
    public Delay Every(float seconds, Action call) => Run.Current.Stage.Delays.Add(this, seconds, seconds, call);

    /// <summary>Removes this component; its disable and destroy hooks run before this returns.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        destroyed = true;
        Sleep();
        End();
        Owner.Remove(this);
    }

    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnFirstFrame()
    {
    }

    protected virtual void OnFrame()
    {
    }

    protected virtual void OnLateFrame()
    {
    }

    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnDisable()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    protected virtual void OnPause(bool paused)
    {
    }

    protected virtual void OnFocus(bool focused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    internal void Join(SceneObject owner)
    {
        if (Owner is not null)
            throw new InvalidOperationException($"This {GetType().Name} already belongs to '{Owner.Name}'.");
        Owner = owner;
    }

    internal void Wake()
    {
        if (!Owner.IsActive || !IsAlive)
            return;
        if (!created)
        {
            created = true;
            Guard.Call(OnCreate);
        }
        if (enabled && Owner.IsActive && IsAlive && !IsRunning)
        {
            IsRunning = true;
            Guard.Call(OnEnable);
        }
    }

    /// <summary>The object is no longer active.</summary>
    internal void Sleep()
    {
        StopRoutines();
        Disable();
    }

    internal void End()
    {
        destroyed = true;
        if (created)
            Guard.Call(OnDestroy);
        created = false;
    }

    internal void Call(Hooks hook, bool state = false)
    {
        try
        {
            switch (hook)
            {
                case Hooks.FirstFrame:
                    HadFirstFrame = true;
                    OnFirstFrame();
                    break;
                case Hooks.Frame:
                    OnFrame();
                    break;
                case Hooks.LateFrame:
                    OnLateFrame();
                    break;
                case Hooks.FixedStep:
                    OnFixedStep();
                    break;
                case Hooks.Pause:
                    OnPause(state);
                    break;
                case Hooks.Focus:
                    OnFocus(state);
                    break;
                case Hooks.Quit:
                    OnQuit();
                    break;
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }

    private static Hooks Overridden(Type type)
    {
        var hooks = Hooks.None;
        foreach (var hook in Enum.GetValues<Hooks>())
        {
            const System.Reflection.BindingFlags own = System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic;
            if (hook != Hooks.None && type.GetMethod("On" + hook, own)!.DeclaringType != typeof(Component))
                hooks |= hook;
        }
        return hooks;
    }

    private void Disable()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Guard.Call(OnDisable);
    }
}

/// <summary>The hooks that a stage calls on many components in a row; each is named like its method.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    FirstFrame = 1,
    Frame = 2,
    LateFrame = 4,
    FixedStep = 8,
    Pause = 16,
    Focus = 32,
    Quit = 64,
}
