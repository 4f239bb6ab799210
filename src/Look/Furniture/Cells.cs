using Marivel.Look.Drawing;

namespace Marivel.Look;

/// <summary>
/// How pieces stand in the cells of the game: x runs to the upper right, y to the upper left, and the first view faces lower left.
/// </summary>
public static class Cells
{
    public const int Views = 4;

    /// <summary>How far a piece may stand out over its cells.</summary>
    private const float Overhang = 0.25f;

    private static readonly View[] views = [View.FrontMirrored, View.Back, View.BackMirrored, View.Front];

    public static View ViewOf(int view) => views[view];

    /// <summary>On walls only the first and the last view are seen: on the right one and on the left one.</summary>
    public static bool IsSeen(Model piece, int view) => piece.Stand != Stand.Wall || view is 0 or 3;

    public static (int X, int Y) Of(Model piece, int view = 0)
    {
        var (width, depth) = (Columns(piece), Math.Max(1, (int)MathF.Ceiling(piece.Depth)));
        return view is 0 or 2 ? (depth, width) : (width, depth);
    }

    /// <summary>Where the picture's own anchor lies from the front corner of its cells: wall pieces hang behind the middle of theirs.</summary>
    public static Vector3 Anchor(Model piece, int view)
    {
        if (piece.Stand != Stand.Wall)
            return default;
        var aside = (Columns(piece) - piece.Width) / 2;
        return view == 3 ? new(aside, 1, 0) : new(1, aside, 0);
    }

    private static int Columns(Model piece) => (int)MathF.Ceiling(piece.Width - Overhang);
}
