namespace Marivel.Game.House;

/// <summary>The four views of a piece: 0 faces the lower left, and each turn goes on to the next.</summary>
public static class PieceView
{
    public const int OnRightWall = 0;
    public const int OnLeftWall = 3;

    /// <summary>Whether the piece shows its front and not its back.</summary>
    public static bool ShowsFront(int view) => view is 0 or 3;

    /// <summary>Whether the footprint lies across.</summary>
    public static bool IsRotated(int view) => view is 1 or 3;

    public static int Next(int view) => (view + 1) % 4;

    /// <param name="size">The footprint in view 0.</param>
    public static Cell SizeIn(int view, Cell size) => IsRotated(view) ? size.Turned : size;

    /// <summary>How far the front corner moves when a piece turns into a view, so that it turns on the spot.</summary>
    /// <param name="size">The footprint in view 0.</param>
    public static Cell TurnOffset(int view, Cell size) => view switch
    {
        0 => new Cell(2 - size.X, size.X - 1),
        1 => new Cell(size.X - 1, 0),
        2 => new Cell(0, -1),
        _ => new Cell(-1, 2 - size.X),
    };
}
