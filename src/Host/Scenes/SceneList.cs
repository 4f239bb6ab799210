/*
 * Builds scenes over several frames and keeps track of those that are open. `Begin` queues a
 * `SceneLoad` by name, `Step` lets queued loads make objects under a root that is on no stage yet,
 * and `Switch` opens the loads that are ready and not held, closing the open scenes first if the
 * load replaces them. An open scene stands in `All` and its root in `roots`; the survivors' root
 * stands in `roots` alone, so replacing scenes passes it by.
 */
namespace Marivel.Host;

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad
{
    private readonly SceneDefinition definition;
    private readonly IEnumerator<SceneObject>? objects;

    internal SceneLoad(SceneDefinition definition, Scene scene, bool replaces, bool held)
    {
        this.definition = definition;
        Scene = scene;
        Replaces = replaces;
        IsHeld = held;
        objects = definition.Objects().GetEnumerator();
    }

    public Scene Scene { get; }

    /// <summary>0 to 0.9 while the objects are being made, 1 once they live.</summary>
    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    internal bool Replaces { get; }

    /// <summary>
    /// Holds back only the opening in `Switch`; the objects are built meanwhile.
    /// </summary>
    internal bool IsHeld { get; private set; }

    internal bool IsReady { get; private set; }

    /// <summary>Lets a held scene begin.</summary>
    public void Release() => IsHeld = false;

    /// <summary>Makes objects for as long as a frame can spare.</summary>
    internal void Step()
    {
        const double spare = 0.008;
        // The clock is read between objects, so one slow object can overrun this, and each load
        // has its own allowance.
        var until = Time.Seconds + spare;
        while (!IsReady && Time.Seconds <= until)
        {
            if (Next())
                Scene.Root.Add(objects!.Current);
            else
                IsReady = true;
            // The number of objects is not known ahead, so each one closes a fifth of the gap to
            // 0.9: 0.18, then 0.324, and so on.
            Progress = IsReady ? 0.9f : Progress + (0.9f - Progress) * 0.2f;
        }
    }

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
    }

    /// <summary>
    /// A failure counts as the end of the objects, so the scene still opens with those made before
    /// it.
    /// </summary>
    private bool Next()
    {
        try
        {
            return objects!.MoveNext();
        }
        catch (Exception failure)
        {
            Log.Error($"Scene '{definition.Name}' could not be built whole.");
            Log.Error(failure);
            return false;
        }
    }
}

internal sealed class SceneList
{
    private readonly List<SceneLoad> loads = [];
    private readonly Scene survivors = new("Survivors", -1);
    private readonly List<SceneObject> roots = [];
    private Scene? active;

    public IReadOnlyList<SceneDefinition> Definitions { get; set; } = [];

    public List<Scene> All { get; } = [];

    public Signal<Scene> Loaded { get; } = new();

    public SceneObject Kept
    {
        get
        {
            Begin(Run.Current.Stage);
            return survivors.Root;
        }
    }

    /// <summary>The roots of all scenes; what survives loads comes first.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    public bool IsLoading => loads.Exists(static load => !load.IsHeld);

    /// <summary>
    /// Asking for it while no scene is active opens an empty one, with -1 as it has no place in
    /// `Definitions`.
    /// </summary>
    public Scene Active => active ??= Open(new Scene("Stage", -1));

    public SceneLoad Begin(string name, bool replace, bool hold)
    {
        // The first definition of that name wins, and its index becomes the scene's build index.
        var index = Definitions.ToList().FindIndex(definition => definition.Name == name);
        if (index < 0)
            throw new ArgumentException($"There is no scene '{name}'.", nameof(name));
        var load = new SceneLoad(Definitions[index], new Scene(name, index), replace, hold);
        loads.Add(load);
        return load;
    }

    public void Step()
    {
        foreach (var load in loads)
            load.Step();
    }

    /// <summary>At the end of a frame: scenes that are ready take their place.</summary>
    public void Switch()
    {
        // Walks a copy, as loads are removed here and hooks may begin new ones, which wait for a
        // later `Switch`.
        foreach (var load in loads.ToArray())
        {
            if (!load.IsReady || load.IsHeld)
                continue;
            loads.Remove(load);
            if (load.Replaces)
            {
                // All scenes sleep before the first is closed, so a disable hook can still reach
                // objects in the others.
                Sleep(All.Select(static scene => scene.Root));
                foreach (var scene in All.ToArray())
                    Close(scene);
                active = null;
            }
            // Set before opening, because a hook that asks for `Active` while it is null would
            // open an extra empty scene.
            active ??= load.Scene;
            Open(load.Scene);
            load.Finish();
            Loaded.Raise(load.Scene);
        }
    }

    /// <summary>What the game begins with is there in its first picture.</summary>
    public void OpenFirst()
    {
        // Builds without waiting for further frames; held loads are left out, or this would not
        // end while one is unfinished.
        while (loads.Exists(static load => !load.IsHeld && !load.IsReady))
            Step();
        Switch();
    }

    public void Unload(string name)
    {
        if (All.Find(scene => scene.Name == name) is { } scene)
            Close(scene);
    }

    public void Merge(Scene from, Scene into)
    {
        // Adding a child takes it out of the old root, so the walk needs a copy.
        foreach (var each in from.Root.ToArray())
            into.Root.Add(each);
        All.Remove(from);
        roots.Remove(from.Root);
        if (active == from)
            active = into;
    }

    public void Clear()
    {
        // The sort in `Sleep` is stable, so the reversal only decides between components of equal
        // `LeaveOrder`: later roots go first, the survivors last.
        Sleep(Enumerable.Reverse(roots));
        foreach (var root in roots.ToArray())
            root.DestroyNow();
        All.Clear();
        roots.Clear();
        loads.Clear();
        active = null;
    }

    /// <summary>What survives loads takes part from the first moment, also before there is a scene.</summary>
    private void Begin(Stage stage)
    {
        if (roots.Count > 0)
            return;
        roots.Add(survivors.Root);
        survivors.Root.Join(stage);
    }

    private Scene Open(Scene scene) => Open(scene, Run.Current.Stage);

    private Scene Open(Scene scene, Stage stage)
    {
        Begin(stage);
        All.Add(scene);
        roots.Add(scene.Root);
        // Joining runs the create and enable hooks, so it comes last, when searches already find
        // the scene.
        scene.Root.Join(stage);
        return scene;
    }

    /// <summary>Runs the disable hooks while everything is still there for them to use.</summary>
    private static void Sleep(IEnumerable<SceneObject> roots)
    {
        // The array fixes who sleeps before the first hook can change the tree.
        foreach (var component in roots.SelectMany(static root => root.FindAll<Component>()).OrderBy(static component => component.LeaveOrder).ToArray())
            component.Sleep();
    }

    private void Close(Scene scene)
    {
        Sleep([scene.Root]);
        All.Remove(scene);
        scene.Root.DestroyNow();
        roots.Remove(scene.Root);
        // Falls back to the most recently opened scene that is left, or to null.
        if (active == scene)
            active = All.LastOrDefault();
    }
}
