namespace Marivel.Game.Dialogue;

/// <summary>Turns the names of flowcharts and boxes into living ones, one of each, and knows which talk began last.</summary>
public static class NarrativeAssets
{
    public const string UsualSayDialog = "Prefabs/SayDialog";
    public const string UsualMenuDialog = "Prefabs/MenuDialog";
    internal const string SayDialogFolder = "SayDialogs/";
    internal const string SayDialogOverWindows = SayDialogFolder + "Small";
    internal const string MenuDialogFolder = "PlotMenuDialog/";
    private static readonly PerRun<Living> living = new(static () => new Living());

    /// <summary>The flowchart whose talk was begun last.</summary>
    public static ZellFlowchart? LastFlowchart { get => living.Value.Last; set => living.Value.Last = value; }

    internal static IEnumerable<ZellSayDialog> SayDialogs => Alive(living.Value.Says);

    internal static IEnumerable<ZellMenuDialog> MenuDialogs => Alive(living.Value.Menus);

    /// <summary>Null where there is no flowchart of this name.</summary>
    public static ZellFlowchart? GetActiveFlowchart(string key)
    {
        if (living.Value.Flowcharts.GetValueOrDefault(key) is { IsAlive: true } known)
            return known;
        if (FlowchartAssetRecord.GetAssetByKey(key) is not { } script)
            return null;
        var flowchart = new ZellFlowchart(script);
        Scenes.Add(new SceneObject(key).With(flowchart));
        return living.Value.Flowcharts[key] = flowchart;
    }

    /// <summary>The box of this name, or one like all others have. Over a window it is small, so as not to cover what is spoken of.</summary>
    public static ZellSayDialog? GetSayDialogue(string key) =>
        Get(living.Value.Says, SayDialogFolder + key, Zell.PopUp.Away is null && Zell.PopUp.IsAnyPopupOpen() ? SayDialogOverWindows : UsualSayDialog);

    /// <summary>The menu of this name, or one like all others have.</summary>
    public static ZellMenuDialog? GetMenuDialog(string key) => Get(living.Value.Menus, MenuDialogFolder + key, UsualMenuDialog);

    /// <summary>Begins a talk in place of the one under way.</summary>
    public static void StartDialogue(ZellFlowchart flowchart, string block)
    {
        StopAllBlocksInLastFlowcharts();
        ResetAllActiveSayDialogs();
        LastFlowchart = flowchart;
        flowchart.ExecuteBlock(block);
    }

    /// <summary>Breaks a talk off. If another one has taken its place, that one goes on.</summary>
    public static void StopDialogue(ZellFlowchart flowchart)
    {
        if (LastFlowchart != flowchart)
        {
            flowchart.StopAllBlocks();
            return;
        }
        StopAllBlocksInLastFlowcharts();
        ResetAllActiveSayDialogs();
    }

    /// <summary>Nobody waits for an answer any more, either.</summary>
    public static void StopAllBlocksInLastFlowcharts()
    {
        LastFlowchart?.StopAllBlocks();
        LastFlowchart = null;
        foreach (var dialog in MenuDialogs)
            dialog.Close();
    }

    public static void ResetAllActiveSayDialogs()
    {
        foreach (var dialog in SayDialogs)
            dialog.ResetWriter();
    }

    /// <summary>Takes all of them down.</summary>
    public static void CleanSceneNarrativeAssets()
    {
        Component[] all = [.. Alive(living.Value.Flowcharts), .. SayDialogs, .. MenuDialogs];
        foreach (var each in all)
            each.Owner.Destroy();
        living.Value = new Living();
    }

    private static IEnumerable<T> Alive<T>(Dictionary<string, T> all)
        where T : Component => all.Values.Where(static each => each.IsAlive);

    /// <summary>All that have no box of their own share one.</summary>
    private static T? Get<T>(Dictionary<string, T> known, string path, string usual)
        where T : Component
    {
        if (!Templates.Has(path))
            path = usual;
        if (known.GetValueOrDefault(path) is { IsAlive: true } box)
            return box;
        if (Templates.Make(path) is not { } made || made.Get<T>() is not { } component)
            return null;
        made.Name = path[(path.LastIndexOf('/') + 1)..];
        made.Active = false;
        Scenes.Add(made);
        return known[path] = component;
    }

    private sealed class Living
    {
        public Dictionary<string, ZellFlowchart> Flowcharts { get; } = [];

        public Dictionary<string, ZellSayDialog> Says { get; } = [];

        public Dictionary<string, ZellMenuDialog> Menus { get; } = [];

        public ZellFlowchart? Last { get; set; }
    }
}
