namespace Marivel.Host;

/// <summary>How a scene is built. Its objects are made a few a frame, attached together and only then created.</summary>
public sealed record SceneDefinition(string Name, Func<IEnumerable<SceneObject>> Objects);

/// <summary>A scene that is loaded.</summary>
public sealed class Scene
{
    internal Scene(string name, int buildIndex)
    {
        Name = name;
        BuildIndex = buildIndex;
        Root = new SceneObject(name);
    }

    public string Name { get; }

    public int BuildIndex { get; }

    /// <summary>Holds the scene's top-level objects.</summary>
    public SceneObject Root { get; }
}

/// <summary>The scenes of the current run and the searches over all of them.</summary>
public static class Scenes
{
    /// <summary>The scene that new top-level objects belong to.</summary>
    public static Scene Active => List.Active;

    /// <summary>Raised when a scene's objects have been created.</summary>
    public static Signal<Scene> Loaded => List.Loaded;

    private static SceneList List => Run.Current.Stage.Scenes;

    /// <summary>Names the scenes that can be loaded; the place in the list is the build index.</summary>
    public static void Define(params IReadOnlyList<SceneDefinition> scenes) => List.Definitions = scenes;

    /// <summary>Replaces all scenes at the end of this frame or of the one in which loading is done.</summary>
    public static SceneLoad Load(string name, bool hold = false) => List.Begin(name, replace: true, hold);

    public static SceneLoad Load(int buildIndex, bool hold = false) => Load(List.Definitions[buildIndex].Name, hold);

    /// <summary>Adds a scene to those that are there. With <paramref name="hold"/> it waits for <see cref="SceneLoad.Release"/>.</summary>
    public static SceneLoad LoadBeside(string name, bool hold = false) => List.Begin(name, replace: false, hold);

    public static SceneLoad LoadBeside(int buildIndex, bool hold = false) => LoadBeside(List.Definitions[buildIndex].Name, hold);

    public static void Unload(string name) => List.Unload(name);

    public static Scene? Get(string name) => List.All.Find(scene => scene.Name == name);

    /// <summary>Moves all objects of one scene into another.</summary>
    public static void Merge(Scene from, Scene into) => List.Merge(from, into);

    /// <summary>Adds a top-level object to the active scene.</summary>
    public static T Add<T>(T each)
        where T : SceneObject
    {
        Active.Root.Add(each);
        return each;
    }

    /// <summary>Lets a top-level object outlive the scenes.</summary>
    public static void Keep(SceneObject each) => List.Kept.Add(each);

    /// <summary>The first live object or component of this type, subclasses included.</summary>
    public static T? Find<T>(bool inactiveToo = false)
        where T : class
    {
        foreach (var root in List.Roots)
        {
            if (root.Find<T>(inactiveToo) is { } found)
                return found;
        }
        return null;
    }

    public static List<T> FindAll<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in List.Roots)
            found.AddRange(root.FindAll<T>(inactiveToo));
        return found;
    }

    /// <summary>The first active object of exactly this name.</summary>
    public static SceneObject? FindByName(string name) => FindAll<SceneObject>().Find(each => each.Name == name);

    public static SceneObject? FindByTag(string tag) => FindAll<SceneObject>().Find(each => each.Tag == tag);
}
