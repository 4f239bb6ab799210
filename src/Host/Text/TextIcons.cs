namespace Marivel.Host;

/// <summary>The small pictures that may stand in a text. The game says which there are.</summary>
public static class TextIcons
{
    private static readonly PerRun<Source> source = new(() => new Source());

    public static Func<string, Picture?> Find
    {
        get => source.Value.Find;
        set => source.Value.Find = value;
    }

    private sealed class Source
    {
        public Func<string, Picture?> Find { get; set; } = static _ => null;
    }
}
