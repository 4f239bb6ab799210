namespace Marivel.Host;

/// <summary>All that lives in one run: its scenes, and the turns of the frame in their order.</summary>
internal sealed class Stage(Run run)
{
    private readonly List<SceneObject> doomed = [];
    private readonly Dictionary<Hooks, Component[]> turns = [];
    private Component[] frameOrder = [];
    private bool treeChanged;
    private bool hasNew;

    public FrameTime Time { get; } = new();

    public SceneList Scenes { get; } = new();

    public RoutineList Routines { get; } = new();

    public DelayList Delays { get; } = new();

    public MainThread MainThread { get; } = new();

    /// <summary>The systems that work between the components' hooks, such as input, motion and sound.</summary>
    public FrameSystems Systems { get; } = new(run.Device);

    /// <summary>Components by their own order, equal ones as they came.</summary>
    public static IEnumerable<Component> InOrder(List<Component> components) =>
        components.TrueForAll(static component => component.Order == 0) ? components : components.OrderBy(static component => component.Order);

    public void TreeChanged()
    {
        treeChanged = true;
        Systems.Renderer.Forget();
    }

    public void DestroyLater(SceneObject each) => doomed.Add(each);

    public void Frame(double seconds, SKCanvas? canvas, Shown shown)
    {
        using var here = MainThread.Enter();
        Time.Advance(seconds);
        MainThread.Pump();
        Guard.Call(static systems => systems.Pointer.Dispatch(), Systems);
        FirstFrames();
        for (var steps = Time.FixedSteps(); steps > 0; steps--)
        {
            Each(Hooks.FixedStep);
            Routines.StepFixed();
        }
        Each(Hooks.Frame);
        Delays.Step();
        Routines.StepFrame();
        Systems.Motion.Step();
        Guard.Call(static systems => systems.Speakers.Step(), Systems);
        Each(Hooks.LateFrame);
        Guard.Call(static scenes => scenes.Step(), Scenes);
        Guard.Call(static systems => systems.Interface.Step(), Systems);
        Systems.Renderer.Draw(canvas, shown);
        Routines.StepEndOfFrame();
        Guard.Call(static stage => stage.DestroyDoomed(), this);
        Guard.Call(static scenes => scenes.Switch(), Scenes);
        run.Settling.Raise();
    }

    public void Pause(bool paused) => Leave(Hooks.Pause, paused);

    public void Focus(bool focused) => Leave(Hooks.Focus, focused);

    public void Rest()
    {
        using var whole = run.Device.Preferences.Hold();
        using var here = MainThread.Enter();
        MainThread.Pump();
        run.Settling.Raise();
    }

    /// <summary>Everybody is told that the game ends, and what they send may still arrive. The desktop, which may be gone, is asked for nothing.</summary>
    public void Abandon()
    {
        using var here = MainThread.Enter();
        // No frame is held up any more, and what is done now, such as a last photo, belongs to what is kept and sent.
        run.Device.Atlas.LoadsAtOnce = true;
        // What is being typed counts, also for those who take the save elsewhere now.
        if (Systems.Interface.Focus is TextField typed)
            typed.Ended.Raise(typed.Text);
        Leave(Hooks.Quit, false);
        run.Device.Preferences.Flush();
        MainThread.Finish(TimeSpan.FromSeconds(3));
    }

    public void Quit()
    {
        Abandon();
        Clear();
    }

    /// <summary>Takes everything down. Disable hooks run first, while all that they may need is still there.</summary>
    public void Clear()
    {
        using var here = MainThread.Enter();
        // Nobody types any more: the desktop is told, and what was typed counts.
        Systems.Interface.Focus = null;
        DestroyDoomed();
        Scenes.Clear();
        Routines.Clear();
        Delays.Clear();
        Systems.Speakers.End();
        Systems.Renderer.End();
    }

    private void FirstFrames()
    {
        // A first frame may bring new objects, which still get theirs before anything moves.
        for (var round = 0; round < 100; round++)
        {
            var order = Ordered();
            if (!hasNew)
                return;
            hasNew = false;
            foreach (var component in order)
            {
                if (!component.HadFirstFrame && component.IsRunning && component.IsAlive)
                    component.Call(Hooks.FirstFrame);
            }
        }
    }

    private void Each(Hooks hook)
    {
        var order = Ordered();
        if (!turns.TryGetValue(hook, out var those))
            turns[hook] = those = With(hook, order);
        foreach (var component in those)
        {
            if (component.IsRunning && component.IsAlive && component.HadFirstFrame)
                component.Call(hook);
        }
    }

    private static Component[] With(Hooks hook, Component[] order) => Array.FindAll(order, component => (component.Hooks & hook) != 0);

    private void Leave(Hooks hook, bool state)
    {
        using var whole = run.Device.Preferences.Hold();
        using var here = MainThread.Enter();
        foreach (var component in Ordered().OrderBy(static component => component.LeaveOrder).ToArray())
        {
            if ((component.Hooks & hook) != 0 && component.IsRunning && component.IsAlive)
                component.Call(hook, state);
        }
        run.Settling.Raise();
    }

    /// <summary>The running components in the order of their turns. Made anew only after the tree changed.</summary>
    private Component[] Ordered()
    {
        if (!treeChanged)
            return frameOrder;
        treeChanged = false;
        hasNew = true;
        turns.Clear();
        var found = new List<Component>(frameOrder.Length);
        foreach (var root in Scenes.Roots)
            Collect(root, found);
        return frameOrder = [.. InOrder(found)];
    }

    private static void Collect(SceneObject each, List<Component> into)
    {
        if (!each.IsActive)
            return;
        foreach (var component in each.Components)
        {
            if (component.IsRunning)
                into.Add(component);
        }
        foreach (var child in each.Line)
            Collect(child, into);
    }

    private void DestroyDoomed()
    {
        for (var i = 0; i < doomed.Count; i++)
            doomed[i].TakeDown();
        doomed.Clear();
    }
}
