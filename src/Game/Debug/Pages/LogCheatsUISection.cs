namespace Marivel.Game.Debug;

/// <summary>Shows what the game logged and which events it counted, the newest first. A tap copies a line.</summary>
public sealed class LogCheatsUISection() : GroupsCheatsUISection("Log")
{
    private static readonly IReadOnlyList<(string Name, Func<IEnumerable<string>> Lines)> books =
    [
        ("Everything", static () => Device.Current.Log.Lines.Select(static line => $"{line.Level}: {line.Text}")),
        ("Errors", static () => Device.Current.Log.Lines.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text)),
        ("Counted events", AnalyticsLog.Read),
    ];

    protected override string NameOf(int group) => books[group].Name;

    protected override void ShowGroups() => Content.Show([.. Enumerable.Range(0, books.Count)], index => Tool.Entry(NameOf(index), () => OpenGroup(index), isMarked: false));

    protected override void ShowGroup(int group) => ShowMatches("");

    protected override void ShowMatches(string filter) => Content.Show(
        [.. books[Math.Max(0, OnGroup)].Lines().Where(line => line.Contains(filter, StringComparison.OrdinalIgnoreCase)).Reverse()],
        line => Tool.Entry(line.Split('\n')[0], () => Copy(line), isMarked: false));

    private void Copy(string line)
    {
        Device.Current.Desktop.Clipboard = line;
        NotifyResult("Copied");
    }
}
