using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>Something that changes at a place when a talk says so: one of a piece, a person, a picture, the light or a sound.</summary>
public sealed record StageChange
{
    /// <summary>A piece of furniture, which comes if there is none yet.</summary>
    public string? Piece { get; init; }

    /// <summary>Which of all such pieces.</summary>
    public int Number { get; init; }

    /// <summary>Somebody who is there.</summary>
    public string? Who { get; init; }

    /// <summary>What they do from now on.</summary>
    public string? Pose { get; init; }

    /// <summary>An icon or a baked picture that flies through the place.</summary>
    public string? Picture { get; init; }

    public float Size { get; init; } = 1;

    public SKColor? Light { get; init; }

    public string? Sound { get; init; }

    /// <summary>Cells, and how high above the floor; null to stay.</summary>
    public float[]? At { get; init; }

    /// <summary>Where a picture sets off.</summary>
    public float[]? From { get; init; }

    public int View { get; init; } = PieceView.OnLeftWall;

    public float Seconds { get; init; } = 0.6f;
}
