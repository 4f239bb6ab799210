using Marivel.Look.Recipes;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>A lawn before a pond behind reeds, on a long afternoon.</summary>
public static class DuckPond
{
    private const float FarShore = 330;

    private static readonly SKColor grass = new(0xA8, 0xDC, 0x8A), sand = new(0xFB, 0xE3, 0xB4);

    public static void Draw(SKCanvas canvas)
    {
        var (width, height) = (Outing.Size.Width, Outing.Size.Height);
        DrawSky(canvas, width);
        DrawWater(canvas, width);
        foreach (var (x, y, size) in new[] { (520f, 366f, 0.9f), (760f, 372f, 1.1f), (1860f, 360f, 1f), (2080f, 372f, 1.2f), (2330f, 380f, 1f), (250f, 380f, 1.1f) })
            Reeds(canvas, x, y, size, (int)x);
        var shore = Curve.Closed("-80,1200! -80,596 320,560 760,530 1080,484 1280,476 1500,484 1840,530 2240,560 2640,590 2640,1200!");
        canvas.Fill(shore.Move(0, -14), sand);
        canvas.Fill(shore, grass.Pale(0.16f), grass);
        DrawGrass(canvas, shore);
        foreach (var (x, y, size, leaves, fruit, seed) in new[]
        {
            (372f, 556f, 165f, Palette.Rose.Pale(0.15f), SKColors.White, 4), (300f, 618f, 190f, new SKColor(0x86, 0xCC, 0x70), Palette.Coral, 3),
            (2226f, 560f, 165f, Palette.Rose.Pale(0.15f), SKColors.White, 6), (2300f, 618f, 190f, new SKColor(0x86, 0xCC, 0x70), Palette.Orange, 5),
        })
            canvas.Set(Outdoors.Tree(leaves, fruit, 1, seed), x, y, size);
        Outing.Floor.Furnish(canvas,
            new(Outdoors.Bush(new(0x74, 0xC4, 0x86), SKColors.White, 2), -0.5f, 9.1f),
            new(Outdoors.Flowers(Palette.Coral, 2), 1, 8.9f), new(Outdoors.Flowers(Palette.Orange, 4), -0.6f, 7.9f),
            new(Outdoors.Bush(new(0x86, 0xCC, 0x70), Palette.Rose, 5), 9.4f, 0.2f),
            new(Outdoors.Flowers(Palette.Violet, 3), 8.6f, 1.6f), new(Outdoors.Flowers(Palette.Sunny, 5), 8.2f, -0.8f));
        foreach (var (x, y, size) in new[] { (300f, 690f, 1.3f), (2330f, 700f, 1.4f) })
            Reeds(canvas, x, y, size, (int)x);
    }

    private static void DrawSky(SKCanvas canvas, float width)
    {
        canvas.Blend(SKRect.Create(width, FarShore), 0, new(0x7C, 0xC6, 0xF0), new(0xBF, 0xE4, 0xF2), new(0xFF, 0xEC, 0xC4));
        canvas.Glow(1740, 230, 620, new(0xFF, 0xE9, 0xB0, 210));
        canvas.Fill(Disc(1740, 234, 50), new(0xFF, 0xF6, 0xDC));
        DrawWhale(canvas, 750, 128);
        foreach (var (x, y, size) in new[] { (1010f, 124f, 110f), (1560f, 92f, 130f), (420f, 70f, 170f), (2120f, 110f, 210f), (2420f, 60f, 150f), (120f, 150f, 150f) })
            canvas.Fill(Cloud(x, y, size), SKColors.White, new(0xFF, 0xEC, 0xDE));
        Sky.DrawHill(canvas, new(0xB4, 0xDC, 0xDC), width, 214, 34, 0.6f);
        Sky.DrawHill(canvas, new(0xA8, 0xD8, 0xBC), width, 262, 26, 3.4f);
        var dice = new Random(8);
        for (var x = 0f; x < width; x += 26 + dice.Next(34))
            canvas.Fill(Oval(x, 284 + dice.Next(8), 18 + dice.Next(14), 16 + dice.Next(8)), new(0xA2, 0xD8, 0xAC), new(0x8C, 0xCA, 0x9A));
        canvas.Blend(new SKRect(0, 290, width, FarShore + 4), 0, new(0xB4, 0xE0, 0xA0), new(0x9E, 0xD4, 0x8C));
    }

    /// <summary>A cloud in love. It drifts towards a small one.</summary>
    private static void DrawWhale(SKCanvas canvas, float x, float y)
    {
        using var place = canvas.At(x, y, -3, 0.98f, 0.98f);
        var body = Join(Curve.Closed("-140,30 -130,-24 -70,-56 10,-50 70,-14 112,-18 122,-44 100,-66 128,-72 148,-58 172,-80 192,-72 178,-46 152,-32 150,2 104,44 50,62"),
            Disc(-104, 38, 34), Disc(-52, 56, 36), Disc(4, 60, 36), Disc(56, 48, 34), Disc(96, 26, 28));
        canvas.Fill(body, SKColors.White, new(0xFF, 0xE8, 0xDC));
        canvas.Line(Svg("M-112 2 q10 12 22 2"), new(0xC0, 0xA4, 0xA8), 4);
        canvas.Fill(Oval(-92, 22, 12, 7), Palette.Blush.Fade(0.6f));
        foreach (var (left, top, size) in new[] { (-98f, -92f, 9f), (-76f, -84f, 12f), (-58f, -96f, 8f) })
            canvas.Fill(Disc(left, top, size), SKColors.White);
    }

    private static void DrawWater(SKCanvas canvas, float width)
    {
        canvas.Fill(SKRect.Create(0, FarShore - 6, width, 12), 0, sand);
        canvas.Blend(new SKRect(0, FarShore, width, 620), 0, new(0xE4, 0xEC, 0xD8), new(0x9A, 0xD8, 0xE8), new(0x62, 0xB6, 0xDC));
        canvas.Glow(1740, 400, 300, new(0xFF, 0xF2, 0xC8, 150));
        var dice = new Random(5);
        for (var i = 0; i < 90; i++)
        {
            var (y, near) = (FarShore + 12 + dice.NextSingle() * 220, i < 34);
            var x = near ? 1740 + (dice.NextSingle() - 0.5f) * (120 + (y - FarShore) * 0.7f) : dice.NextSingle() * width;
            var wide = (near ? 26 : 20) + (y - FarShore) * 0.2f;
            canvas.Fill(Oval(x, y, wide, 2 + (y - FarShore) * 0.008f), SKColors.White.Fade(near ? 0.7f : 0.36f));
        }
        foreach (var (x, y, size, blooms) in new[]
        {
            (560f, 472f, 1f, false), (642f, 500f, 1.3f, true), (716f, 520f, 0.9f, false), (1990f, 470f, 1.1f, true), (2068f, 500f, 1.2f, false), (1880f, 502f, 0.8f, false),
        })
            LilyPad(canvas, x, y, size, blooms);
    }

    private static void LilyPad(SKCanvas canvas, float x, float y, float size, bool blooms)
    {
        canvas.Fill(Oval(x, y + 4 * size, 32 * size, 12 * size), new(0x4C, 0x9C, 0xBE, 120));
        canvas.Puff(Cut(Oval(x, y, 32 * size, 12 * size), Poly(0, new(x, y), new(x + 40 * size, y + 2), new(x + 34 * size, y + 14 * size))), new(0x86, 0xCC, 0x82), 0.8f);
        if (!blooms)
            return;
        foreach (var turn in new[] { -62f, 62, -32, 32, 0 })
            canvas.Puff(Blade(x, y - 2, 22 * size, 9 * size, turn), Palette.Rose.Pale(0.2f), 0.6f);
        canvas.Fill(Disc(x, y - 6 * size, 4 * size), Palette.Sunny);
    }

    internal static void Reeds(SKCanvas canvas, float x, float y, float size, int seed)
    {
        var dice = new Random(seed);
        for (var i = 0; i < 15; i++)
        {
            var (at, tall, lean) = (x + (dice.NextSingle() - 0.5f) * 110 * size, (50 + dice.Next(56)) * size, (dice.NextSingle() - 0.5f) * 34);
            canvas.Fill(Blade(at, y + dice.Next(8), tall, 6 * size, lean), new(0x9C, 0xD4, 0x78), new(0x62, 0xB0, 0x6C));
            if (i % 4 != 0)
                continue;
            using var stalk = canvas.At(at, y, lean * 0.3f);
            canvas.Line(Svg(FormattableString.Invariant($"M0 0 L0 {-tall - 26 * size}")), new(0x7C, 0xB8, 0x66), 3 * size);
            canvas.Puff(Box(-5 * size, -tall - 52 * size, 10 * size, 34 * size, 5 * size), new(0xB0, 0x74, 0x4E), 0.8f);
        }
    }

    private static void DrawGrass(SKCanvas canvas, SKPath lawn)
    {
        using var inside = canvas.Inside(lawn);
        var dice = new Random(2);
        for (var i = 0; i < 260; i++)
        {
            var (x, y) = (dice.NextSingle() * Outing.Size.Width, 490 + dice.NextSingle() * 590);
            canvas.Line(Svg(FormattableString.Invariant($"M{x} {y} l-5 -11 M{x} {y} l1 -14 M{x} {y} l7 -10")), grass.Deep(0.28f).Fade(0.5f), 2.4f);
        }
    }
}
