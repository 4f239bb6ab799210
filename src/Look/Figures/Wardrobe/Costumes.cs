using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.People;

/// <summary>Something of cardboard that is worn over the clothes on a stage.</summary>
/// <param name="Layer">With which it moves.</param>
/// <param name="IsBehind">Hangs behind what is worn there instead of before it.</param>
/// <param name="Replaces">Takes the place of what is worn there.</param>
public sealed record Costume(string Name, string Layer, Action<SKCanvas> Paint, bool IsBehind = false, bool Replaces = false);

/// <summary>What neighbours have cut out, glued and painted with great zeal.</summary>
public static class Costumes
{
    private const string Back = "Cloth_c_back", Front = "Cloth_c_bib", Hat = "Cloth_hat_c_front", BehindHead = "Cloth_hat_c_back", Face = "FaceDeco_c_front";

    private static readonly SKColor cardboard = new(0xD2, 0xA3, 0x6C);

    public static readonly Costume[] All =
    [
        new("Shell", Back, PaintShell, IsBehind: true),
        new("Bus", Front, PaintBus),
        new("Lamp", Hat, PaintLamp, Replaces: true),
        new("Moon", BehindHead, PaintMoon, IsBehind: true),
        new("Sock", Front, static canvas => PaintSock(canvas, Palette.Teal, Palette.Sunny, isFeast: false)),
        new("Stocking", Front, static canvas => PaintSock(canvas, Palette.Coral.Rich(0.2f), Palette.Ivory, isFeast: true)),
        new("Washer", Front, PaintWasher),
        new("Sunglasses", Face, PaintSunglasses),
    ];

    public static Costume? Find(string name) => Array.Find(All, each => each.Name == name);

    private static void PaintShell(SKCanvas canvas)
    {
        const float x = -44, y = -32;
        Card(canvas, Disc(x, y, 78));
        canvas.Puff(Disc(x, y, 70), Palette.Orange.Pale(0.1f), 1.4f);
        canvas.Line(Svg(Invariant($"M{x + 6} {y + 58} C{x - 66} {y + 52} {x - 62} {y - 50} {x + 4} {y - 48} C{x + 60} {y - 44} {x + 54} {y + 38} {x + 2} {y + 34} C{x - 36} {y + 30} {x - 32} {y - 22} {x + 2} {y - 22} C{x + 28} {y - 20} {x + 24} {y + 10} {x + 2} {y + 8}")), Palette.Ivory, 9);
    }

    private static void PaintBus(SKCanvas canvas)
    {
        foreach (var (from, to) in new[] { (-62f, -30f), (64, 34) })
            canvas.Line(Svg(Invariant($"M{from} -22 L{to} -84")), cardboard.Deep(0.15f), 7);
        Card(canvas, Box(-116, -28, 232, 98, 20));
        canvas.Puff(Box(-108, -21, 216, 84, 15), Palette.Teal, 1.4f);
        for (var window = 0; window < 4; window++)
            canvas.Puff(Box(-90 + window * 48, -8, 37, 34, 7), Palette.Cream, 1);
        canvas.Puff(Disc(96, 46, 7), Palette.Butter, 0.8f);
        canvas.Puff(Disc(-104, 46, 6), Palette.Coral, 0.8f);
        foreach (var x in new[] { -64f, 64 })
        {
            canvas.Puff(Disc(x, 70, 21), Palette.Plum, 1.2f);
            canvas.Puff(Disc(x, 70, 9), Palette.Butter, 0.8f);
        }
    }

    /// <summary>The origin is the neck; eyes lie about 50 above it.</summary>
    private static void PaintLamp(SKCanvas canvas)
    {
        canvas.Line(Svg("M72 -90 L80 -30"), cardboard.Deep(0.2f), 3.5f);
        canvas.Puff(Disc(80, -26, 8), Palette.Coral, 0.8f);
        var shade = Svg("M-36 -162 L44 -162 C48 -162 50 -160 52 -156 L90 -96 C92 -90 90 -86 84 -86 C34 -76 -26 -76 -76 -86 C-82 -86 -84 -90 -82 -96 L-44 -156 C-42 -160 -40 -162 -36 -162 Z");
        Card(canvas, shade);
        canvas.Puff(shade.Changed(SKMatrix.CreateScale(0.92f, 0.88f, 4, -120)), Palette.Sunny, 1.4f);
        using var inside = canvas.Inside(shade);
        foreach (var (x, colour) in new[] { (-50f, Palette.Coral), (-14, Palette.Ivory), (22, Palette.Coral), (58, Palette.Ivory) })
            canvas.Puff(Disc(x, -104, 9), colour, 0.7f);
    }

    private static void PaintMoon(SKCanvas canvas)
    {
        const float x = 2, y = -66;
        Card(canvas, Disc(x, y, 98));
        canvas.Puff(Disc(x, y, 90), Palette.Butter, 1.4f);
        foreach (var (across, up, radius) in new[] { (-72f, -22f, 10f), (68, -38, 12), (76, 10, 7), (-72, 26, 7), (20, -78, 7) })
            canvas.Fill(Disc(x + across, y + up, radius), Palette.Sunny.Fade(0.75f));
        canvas.Puff(Star(x - 70, y - 62, 36, round: 3), Palette.Ivory, 1);
        canvas.Puff(Star(x + 80, y + 54, 28, round: 3), Palette.Ivory, 1);
    }

    private static void PaintSock(SKCanvas canvas, SKColor wool, SKColor stripes, bool isFeast)
    {
        var sock = Svg("M-40 -70 L40 -70 L40 12 C42 30 62 34 86 42 C112 52 112 92 84 94 L-6 94 C-36 94 -46 70 -44 44 Z");
        Card(canvas, Stroke(14, sock).Join(sock));
        canvas.Puff(sock, wool, 1.4f);
        using (canvas.Inside(sock))
        {
            for (var y = -30; y < 40; y += 27)
                canvas.Fill(SKRect.Create(-60, y, 130, 11), 0, stripes.Fade(0.9f));
            canvas.Puff(Disc(98, 78, 34), stripes, 1.2f);
            canvas.Puff(Disc(-34, 82, 28), stripes, 1.2f);
        }
        if (!isFeast)
        {
            canvas.Puff(Box(-46, -80, 92, 26, 9), stripes, 1.2f);
            return;
        }
        canvas.Puff(Join([.. Enumerable.Range(0, 5).Select(static i => Disc(-40 + i * 20, -66, 16))]), Palette.Ivory, 1.2f);
        canvas.Puff(Blade(0, -34, 30, 11, -70).Join(Blade(0, -34, 30, 11, 70)), Palette.Leaf, 1);
        canvas.Puff(Disc(0, -34, 7), Palette.Coral, 0.8f);
    }

    private static void PaintWasher(SKCanvas canvas)
    {
        Card(canvas, Box(-70, -80, 140, 158, 14));
        canvas.Puff(Box(-62, -72, 124, 142, 10), Palette.Ivory, 1.4f);
        canvas.Fill(SKRect.Create(-62, -44, 124, 4), 0, Palette.Silver);
        canvas.Puff(Box(-52, -64, 46, 13, 5), Palette.Azure, 0.8f);
        canvas.Puff(Disc(20, -58, 8), Palette.Coral, 0.8f);
        canvas.Puff(Disc(43, -58, 8), Palette.Sunny, 0.8f);
        canvas.Puff(Disc(0, 14, 46), Palette.Silver, 1.4f);
        var glass = Disc(0, 14, 35);
        canvas.Puff(glass, Palette.Sky, 1);
        using var inside = canvas.Inside(glass);
        canvas.Fill(Disc(0, 48, 36), Palette.Azure);
        foreach (var (x, y, radius) in new[] { (-16f, 12f, 8f), (4, 4, 6), (17, 14, 9), (-4, 20, 5) })
            canvas.Puff(Disc(x, y, radius), Palette.Ivory, 0.7f);
    }

    private static void PaintSunglasses(SKCanvas canvas)
    {
        canvas.Line(Svg("M2 -63 L22 -63"), Palette.Plum, 6);
        foreach (var glass in new[] { Svg("M-38 -72 L10 -72 C10 -52 0 -38 -14 -38 C-30 -38 -38 -52 -38 -72 Z"), Svg("M16 -72 L60 -72 C60 -52 52 -38 38 -38 C24 -38 16 -52 16 -72 Z") })
        {
            canvas.Puff(glass, Palette.Plum.Rich(0.2f), 1.6f);
            using var inside = canvas.Inside(glass);
            canvas.Line(Poly(0, new(glass.Bounds.Left + 8, -44), new(glass.Bounds.Left + 24, -74)), Palette.Lilac.Fade(0.6f), 6);
        }
    }

    /// <summary>The cut edge of a box from the furniture shop.</summary>
    private static void Card(SKCanvas canvas, SKPath shape) => canvas.Puff(shape, cardboard, 1.2f);
}
