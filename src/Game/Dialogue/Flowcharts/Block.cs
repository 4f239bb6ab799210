using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>A named part of a flowchart: some versions of a talk, of which one is drawn, and what follows each of them.</summary>
public sealed class Block(IReadOnlyList<string> names)
{
    private static readonly PerRun<Stamp> stamp = new(static () => new Stamp());

    /// <summary>When any block was begun or ended last, on the device's clock.</summary>
    public static DateTime LastExecution => stamp.Value.Time;

    public string Name => names[0];

    /// <summary>In its file.</summary>
    public int Line { get; init; }

    /// <summary>It answers to each of them.</summary>
    public IReadOnlyList<string> Names => names;

    /// <summary>How often it was run since the game was started.</summary>
    public int ExecutionCount { get; internal set; }

    internal List<BlockVersion> Versions { get; } = [];

    /// <summary>Blocks whose versions take part in the draw.</summary>
    internal List<(string Block, Condition? If, int Line)> Also { get; } = [];

    internal List<Command> Tail { get; } = [];

    internal static void Mark() => stamp.Value.Time = Device.Current.Clock.Now;

    private sealed class Stamp
    {
        public DateTime Time { get; set; }
    }
}

/// <param name="If">Whether it takes part in the draw; always if null.</param>
internal sealed record BlockVersion(Condition? If, List<Command> Commands)
{
    /// <summary>The number of its first text, which never changes; else its place in the file.</summary>
    public int Key => Commands.OfType<ZellSay>().FirstOrDefault() is { Wordings: [var text, ..] } ? ZellSay.NumberOf(text) : -Commands[0].Line;

    /// <summary>Whether the main character says something to whoever speaks.</summary>
    public bool IsAnswered => Commands.OfType<ZellSay>().Select(static line => line.Speaker).Distinct().ToArray() is { Length: > 1 } speakers && speakers.Contains("You");

    /// <summary>Tells of something that has just happened, so that it is drawn before all others, once.</summary>
    public bool ComesFirst { get; init; }

    /// <summary>Is no news another time, though what it asks for stays true: it is never told again.</summary>
    public bool IsOnce { get; init; }

    /// <summary>Is the next part of a story, so that it is drawn before all others whenever it fits.</summary>
    public bool GoesOn { get; init; }
}
