namespace Marivel.Core;

/// <summary>A cell of a room, or a number of cells along x and y. (0, 0) is the room's front corner.</summary>
public readonly record struct Cell(int X, int Y)
{
    /// <summary>The same footprint turned by 90 degrees.</summary>
    public Cell Turned => new(Y, X);

    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public override string ToString() => $"({X}, {Y})";
}
