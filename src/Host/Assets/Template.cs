namespace Marivel.Host;

/// <summary>A screen or object that is loaded by path: a method that builds its tree.</summary>
public sealed class Template(string path, Func<SceneObject> build)
{
    private const string CopyMark = "(Clone)";

    private readonly PerRun<SceneObject> sample = new(() => Build(path, build));

    public string Path { get; } = path;

    /// <summary>The path's last part.</summary>
    public string Name { get; } = path[(path.LastIndexOf('/') + 1)..];

    /// <summary>One shared tree that is never attached, for those who only want to read from it.</summary>
    public SceneObject Sample => sample.Value;

    /// <summary>A new copy, not yet attached to anything; which its name tells.</summary>
    public SceneObject Make()
    {
        var made = Build(Path, build);
        made.Name = CopyOf(made.Name);
        return made;
    }

    /// <summary>What copies of this name are called.</summary>
    public static string CopyOf(string name) => name + CopyMark;

    /// <summary>What a copy was called before it was one.</summary>
    public static string NameOf(string copy) => copy.Replace(CopyMark, "", StringComparison.Ordinal);

    private static SceneObject Build(string path, Func<SceneObject> build)
    {
        var made = build();
        made.Name = path[(path.LastIndexOf('/') + 1)..];
        return made;
    }
}

/// <summary>All templates of this run by path.</summary>
public static class Templates
{
    private static readonly PerRun<Dictionary<string, Template>> all = new(() => []);

    public static void Add(string path, Func<SceneObject> build) => all.Value[path] = new Template(path, build);

    /// <summary>The template of this path, or null and a line in the log.</summary>
    public static Template? Find(string path)
    {
        if (all.Value.TryGetValue(path, out var found))
            return found;
        Log.Warning($"There is no template '{path}'.");
        return null;
    }

    public static bool Has(string path) => all.Value.ContainsKey(path);

    /// <summary>A new copy of the template of this path, or null and a line in the log.</summary>
    public static SceneObject? Make(string path) => Find(path)?.Make();
}
