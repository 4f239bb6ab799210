using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>A hob before a tiled wall, and what belongs on it. All but the room is drawn around its own middle.</summary>
public static class Kitchen
{
    /// <summary>Where the pan stands on the hob, and the plate beside it.</summary>
    public static readonly SKPoint Hob = new(900, 680), Side = new(1560, 700);

    /// <summary>Room and hob; reaches beyond all sides of the usual screen, and of those that are two and a half times as wide as high.</summary>
    public static readonly SKRect Room = new(-416, -180, 2336, 1260);

    public const float Tile = 96;

    private const float Counter = 520;

    /// <summary>Where the uppermost row of tiles begins.</summary>
    public const float HighestRow = Counter + 4 - 8 * Tile;

    private static readonly SKColor wall = SKColor.Parse("#C9EDE8"), wood = SKColor.Parse("#D9A066");

    private static readonly SKColor iron = SKColor.Parse("#6B5680");

    public static void DrawRoom(SKCanvas canvas)
    {
        canvas.Blend(Room, 0, wall, SKColor.Parse("#A9DFD9"));
        for (var y = HighestRow; y < Counter; y += Tile)
            DrawTiles(canvas, y);
        canvas.Blend(new SKRect(Room.Left, Counter, Room.Right, Room.Bottom), 0, SKColor.Parse("#EBC08F"), wood);
        canvas.Fill(new SKRect(Room.Left, Counter - 8, Room.Right, Counter + 20), 0, SKColor.Parse("#F6D6AE"));
        canvas.Puff(Box(336, 600, 1000, 448, 72), iron.Pale(0.25f), 3);
        canvas.Puff(Box(360, 620, 952, 360, 60), iron.Rich(0.25f), 2);
        foreach (var knob in new[] { 720f, 836f, 952f })
        {
            canvas.Puff(Disc(knob, 1000, 26), Palette.Silver, 2);
            canvas.Line(Svg(Invariant($"M{knob} 998 V984")), iron, 7);
        }
        using var hob = canvas.Inside(Box(360, 620, 952, 360, 60));
        canvas.Glow(880, 800, 460, Palette.Coral.Fade(0.85f));
        canvas.Soft(Oval(Hob.X, Hob.Y + 110, 380, 150), Palette.Plum.Rich(0.5f).Fade(0.5f), 16);
    }

    /// <summary>One more row of tiles, for windows that are higher than the room.</summary>
    public static void DrawRow(SKCanvas canvas)
    {
        canvas.Clear(wall);
        DrawTiles(canvas, 0);
    }

    public static void DrawWood(SKCanvas canvas) => canvas.Clear(wood);

    public static void DrawPan(SKCanvas canvas)
    {
        canvas.Puff(Stroke(58, "M330 70 L560 190"), Palette.DarkWood, 3);
        canvas.Puff(Stroke(44, "M310 60 L380 96"), Palette.Silver, 3);
        canvas.Puff(Join(Oval(0, 0, 404, 184), Oval(0, 64, 350, 164)), iron, 4);
        canvas.Puff(Oval(0, 0, 404, 184), iron.Pale(0.28f), 3);
        canvas.Puff(Oval(0, 8, 374, 164), iron.Rich(0.3f), 3);
    }

    public static void DrawPlate(SKCanvas canvas)
    {
        canvas.Puff(Oval(0, 66, 250, 84), Palette.Azure, 3);
        canvas.Puff(Oval(0, 56, 250, 84), Palette.Ivory, 3);
    }

    public static void DrawButter(SKCanvas canvas) =>
        canvas.Puff(Poly(8, new(0, -32), new(46, -10), new(46, 10), new(0, 32), new(-46, 10), new(-46, -10)), Palette.Sunny.Pale(0.3f), 2);

    /// <summary>Upright, its prongs down to its origin.</summary>
    public static void DrawFork(SKCanvas canvas)
    {
        canvas.Puff(Join(Stroke(11, "M-27 0 L-27 -62 C-27 -104 27 -104 27 -62 L27 0"), Stroke(11, "M-9 0 L-9 -84"), Stroke(11, "M9 0 L9 -84"), Stroke(18, "M0 -92 L0 -190")), SKColor.Parse("#CFCADB"), 2);
        canvas.Puff(Stroke(30, "M0 -186 L0 -300"), Palette.Coral, 3);
    }

    /// <summary>A wisp of steam that rises from its origin.</summary>
    public static void DrawSteam(SKCanvas canvas) => canvas.Soft(Stroke(22, "M0 -20 C-44 -70 44 -100 0 -160"), Palette.Ivory, 7);

    private static void DrawTiles(SKCanvas canvas, float y)
    {
        for (var x = Room.Left; x < Room.Right; x += Tile)
            canvas.Blend(SKRect.Create(x + 3, y, Tile - 6, Tile - 6), 12, SKColor.Parse("#E9F9F5"), SKColor.Parse("#D3F0EB"));
    }
}
