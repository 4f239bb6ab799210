namespace Marivel.Game.House;

/// <summary>The four views of a piece: 0 faces the lower left, and each turn goes on to the next.</summary>
public static class PieceView
{
    public const int OnRightWall = 0;
    public const int OnLeftWall = 3;

    /// <summary>Whether the footprint lies across.</summary>
    public static bool IsRotated(int view) => view is 1 or 3;

    public static int Next(int view) => (view + 1) % 4;

    /// <param name="size">The footprint in view 0.</param>
    public static Cell SizeIn(int view, Cell size) => IsRotated(view) ? size.Turned : size;

    /// <summary>How far the front corner moves when a piece turns into a view. It stays under the pointer, and the next turn takes it back.</summary>
    /// <param name="size">The footprint in view 0.</param>
    public static Cell TurnOffset(int view, Cell size)
    {
        var (x, y) = ((size.X - size.Y + 1) >> 1, (size.Y - size.X) / 2);
        return IsRotated(view) ? new Cell(x, y) : new Cell(-x, -y);
    }
}
