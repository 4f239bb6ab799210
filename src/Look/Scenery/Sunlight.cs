using Marivel.Look.Drawing;

namespace Marivel.Look.Scenery;

/// <summary>The four bright panes that a window of the left wall throws on to the floor.</summary>
public static class Sunlight
{
    public static bool ComesThrough(string piece) => piece.EndsWith("window", StringComparison.Ordinal);

    /// <summary>In units of the house, from where the window's left edge meets the floor.</summary>
    public static void Draw(SKCanvas canvas)
    {
        for (var pane = 0; pane < 4; pane++)
        {
            var (x, y) = (0.35f + pane % 2 * 0.72f, -1.5f - pane / 2 * 1.12f);
            canvas.Soft(Shapes.Poly(0, Spot(x, y), Spot(x + 0.62f, y), Spot(x + 0.62f, y - 1.02f), Spot(x, y - 1.02f)), new(0xFF, 0xF6, 0xD2, 125), 0.012f);
        }

        static SKPoint Spot(float x, float y) => Iso.Project(new(x - y * 0.45f, y, 0));
    }
}
