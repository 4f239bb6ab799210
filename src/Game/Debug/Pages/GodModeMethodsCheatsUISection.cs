namespace Marivel.Game.Debug;

/// <summary>Lists all cheats by class, and runs them with typed arguments.</summary>
public sealed class GodModeMethodsCheatsUISection() : GroupsCheatsUISection("Cheat methods")
{
    private readonly List<CheatMethodInfo> methods = CheatMethodInvoker.GetAllCheatMethods();
    private readonly Unfolding panels = new();
    private List<string> classes = [];

    protected override string NameOf(int group) => classes[group];

    protected override Control Build()
    {
        classes = [.. methods.Select(static method => method.ClassName).Distinct()];
        return base.Build();
    }

    protected override void ShowGroups() =>
        Show(classes.Select((name, index) => Tool.Entry(name, () => OpenGroup(index), isMarked: false)));

    protected override void ShowGroup(int group) => Show(Rows(""));

    protected override void ShowMatches(string filter) => Show(Rows(filter).Take(MostMatches));

    private IEnumerable<Control> Rows(string filter) =>
        from method in methods
        where (OnGroup < 0 || method.ClassName == classes[OnGroup]) && method.MethodName.Contains(filter, StringComparison.OrdinalIgnoreCase)
        select new MethodUIElement(method, panels, NotifyResult);

    private void Show(IEnumerable<Control> rows)
    {
        foreach (var row in Content.Children)
            row.Destroy();
        foreach (var row in rows)
            Content.Add(row);
    }
}
