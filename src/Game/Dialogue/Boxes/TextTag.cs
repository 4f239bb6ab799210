namespace Marivel.Game.Dialogue;

/// <summary>A short form that writers use in dialogues for how some words are shown.</summary>
internal sealed record TextTag(string Start, string ReplaceStart, string End = "", string ReplaceEnd = "")
{
    private static readonly PerRun<IReadOnlyList<TextTag>> all = new(static () => Assets.Load<List<TextTag>>("PlotCharacters/TextTags") ?? []);

    public static string ReplaceAll(string text) => all.Value.Aggregate(text, static (words, tag) => tag.Replace(words));

    private string Replace(string text)
    {
        text = text.Replace(Start, ReplaceStart, StringComparison.Ordinal);
        return End == "" || ReplaceEnd == "" ? text : text.Replace(End, ReplaceEnd, StringComparison.Ordinal);
    }
}
