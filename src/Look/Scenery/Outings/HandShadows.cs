using Marivel.Look.Drawing;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>What two hands can show on the left wall of a room, drawn round its middle; a cell is a hundred wide.</summary>
public static class HandShadows
{
    public const int Size = 800;

    public static readonly IReadOnlyDictionary<string, Action<SKCanvas>> All = new Dictionary<string, Action<SKCanvas>>
    {
        ["shadow-light"] = DrawLight,
        ["shadow-rabbit"] = DrawRabbit,
        ["shadow-dragon"] = DrawDragon,
        ["shadow-potato"] = DrawPotato,
        ["shadow-snail"] = DrawSnail,
    };

    private static readonly SKColor shadow = new(0x2C, 0x24, 0x5C, 190);

    /// <summary>Leans a drawing against the wall and turns it round, so that everybody looks to the right, where they go.</summary>
    public static Action<SKCanvas> OnWall(Action<SKCanvas> draw) => canvas =>
    {
        const float cell = Iso.PixelsPerUnit / 100;
        canvas.Concat(new SKMatrix(-cell / 2, 0, 0, cell / 4, cell * Iso.Rise, 0, 0, 0, 1));
        draw(canvas);
    };

    /// <summary>What the projector throws there.</summary>
    private static void DrawLight(SKCanvas canvas) => canvas.Soft(Box(-250, -138, 500, 276, 36), new(0xFF, 0xF3, 0xCC, 215), 9);

    private static void DrawRabbit(SKCanvas canvas) => Cast(canvas, Cut(Join(
        Curve.Closed("-56,8 -50,-26 -20,-40 14,-34 34,-14 40,14 26,40 -6,48 -40,36"),
        Curve.Closed("0,-30 6,-78 24,-116 40,-108 36,-62 24,-26"), Curve.Closed("20,-24 44,-66 74,-92 86,-80 66,-44 38,-8"),
        Curve.Closed("-8,36 40,20 62,70 76,150 -14,150 -6,80")), Disc(-34, -14, 7)));

    /// <summary>It coughs.</summary>
    private static void DrawDragon(SKCanvas canvas) => Cast(canvas, Cut(Join(
        Curve.Closed("-104,-18 -70,-40 -30,-56 10,-70 50,-52 66,-14 58,22 20,30 -20,18 -60,8 -98,4"),
        Curve.Closed("-88,34 -52,22 -10,24 26,20 34,46 0,58 -44,50 -78,46"),
        Poly(5, "4,-62 16,-106 36,-60"), Poly(5, "30,-58 56,-92 62,-38"), Poly(4, "54,-30 92,-44 66,-6"),
        Curve.Closed("8,10 64,-6 86,60 98,150 6,150 12,80")), Disc(-6, -40, 7)));

    /// <summary>With dreams.</summary>
    private static void DrawPotato(SKCanvas canvas) => Cast(canvas, Join(
        Curve.Closed("-78,-8 -66,-52 -22,-66 10,-56 44,-70 80,-40 84,4 60,44 14,50 -22,40 -58,46"),
        Curve.Closed("-22,30 34,30 46,90 50,150 -36,150 -32,90")));

    /// <summary>On its way to a friend.</summary>
    private static void DrawSnail(SKCanvas canvas)
    {
        Cast(canvas, Join(
            Disc(22, -2, 50), Curve.Closed("-96,40 -92,2 -78,-24 -60,-18 -56,10 -30,30 40,34 100,40 96,58 -60,60"),
            Stroke(9, "M-82 -18 L-98 -58"), Stroke(9, "M-68 -18 L-64 -62"), Disc(-99, -60, 8), Disc(-64, -64, 8)));
        canvas.Line(Svg("M22 0 a9 9 0 0 1 16 6 a20 20 0 0 1 -36 4 a29 29 0 0 1 46 -32"), new(0xFF, 0xF3, 0xCC, 170), 6);
    }

    private static void Cast(SKCanvas canvas, SKPath hands) => canvas.Soft(hands, shadow, 2.5f);
}
