namespace Marivel.Game.Dialogue;

/// <summary>All dialogues by the names of their files.</summary>
public static class FlowchartAssetRecord
{
    private const string Folder = "PlotFlowcharts";
    private static readonly PerRun<Dictionary<string, FlowchartScript>> read = new(static () => []);

    public static IReadOnlyList<string> GetKeys() =>
        [.. Directory.EnumerateFiles(Assets.File(Folder), "*.talk").Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)];

    /// <summary>Null where there is none, and where the name is no name.</summary>
    public static FlowchartScript? GetAssetByKey(string key)
    {
        if (read.Value.TryGetValue(key, out var known))
            return known;
        if (!GetKeys().Contains(key))
            return null;
        var script = new FlowchartScript(key, Assets.LoadText($"{Folder}/{key}.talk")!);
        foreach (var fault in script.Faults)
            Log.Error(fault);
        return read.Value[key] = script;
    }
}
