using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>What whoever speaks on a stage does with a line.</summary>
internal sealed record StageDirection
{
    /// <summary>Where they stand from now on; none to stay.</summary>
    public ScreenAlign Place { get; private init; } = ScreenAlign.None;

    /// <summary>That of their part if null.</summary>
    public PoseSet? Pose { get; private init; }

    public bool Enters { get; private init; }

    /// <summary>Once the line was read.</summary>
    public bool Leaves { get; private init; }

    /// <summary>All others leave.</summary>
    public bool IsAlone { get; private init; }

    /// <summary>The camera goes to them.</summary>
    public bool IsClose { get; private init; }

    /// <summary>Shows the others their back.</summary>
    public bool IsAway { get; private init; }

    /// <summary>Null for a word that says nothing about a stage.</summary>
    public StageDirection? With(string word) => word switch
    {
        "left" => this with { Place = ScreenAlign.Left },
        "middle" => this with { Place = ScreenAlign.Center },
        "right" => this with { Place = ScreenAlign.Right },
        "enters" => this with { Enters = true },
        "leaves" => this with { Leaves = true },
        "alone" => this with { IsAlone = true },
        "close" => this with { IsClose = true },
        "away" => this with { IsAway = true },
        _ => PoseSet.Find(word) is { } pose ? this with { Pose = pose } : null,
    };
}
