using Marivel.Look.Recipes;
using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>A windy hilltop. Far below lie the town and one crooked little house.</summary>
public static class KiteHill
{
    private static readonly SKColor grass = new(0xA2, 0xDA, 0x7C);

    public static void Draw(SKCanvas canvas)
    {
        var width = Outing.Size.Width;
        DrawSky(canvas, width);
        DrawValley(canvas, width);
        var hill = Curve.Closed("-80,1200! -80,690 260,612 620,548 960,514 1280,504 1640,516 1980,552 2320,616 2640,700 2640,1200!");
        canvas.Soft(hill.Move(0, -10), new(0x5E, 0xA8, 0x7A, 130), 14);
        canvas.Fill(hill, grass.Pale(0.3f), grass);
        DrawMeadow(canvas, hill);
        canvas.Set(Outdoors.Tree(new(0x86, 0xCC, 0x70), Palette.Coral, 1, 3), 800, 628, 190);
        Outing.Floor.Furnish(canvas,
            new(Outdoors.Flowers(Palette.Sunny, 2), 0.4f, 7.6f), new(Outdoors.Bush(new(0x74, 0xC4, 0x86), SKColors.White, 2), -2.4f, 8.8f),
            new(Outdoors.Flowers(Palette.Coral, 3), -1.4f, 7.4f), new(Outdoors.Bush(new(0x86, 0xCC, 0x70), Palette.Rose, 4), 8, 0.2f),
            new(Outdoors.Flowers(Palette.Violet, 5), 7.4f, 1.6f), new(Outdoors.Flowers(Palette.Sunny, 6), 7.6f, -1.4f));
    }

    private static void DrawSky(SKCanvas canvas, float width)
    {
        canvas.Blend(SKRect.Create(width, 330), 0, new(0x5E, 0xB4, 0xEC), new(0xA6, 0xDC, 0xF6), new(0xF2, 0xF6, 0xE6));
        canvas.Glow(1960, 90, 460, new(0xFF, 0xF6, 0xD0, 220));
        // The wind has combed the clouds.
        foreach (var (x, y, size) in new[] { (470f, 96f, 1f), (1090f, 60f, 0.8f), (1600f, 150f, 1.1f), (2280f, 190f, 1f), (150f, 200f, 0.8f), (1330f, 206f, 0.6f) })
        {
            foreach (var (aside, up, wide, high) in new[] { (0f, 0f, 150f, 26f), (-44, -26, 76, 30), (34, -34, 66, 34), (150, 10, 110, 13), (-150, 12, 70, 12), (230, -6, 60, 7) })
                canvas.Fill(Oval(x + aside * size, y + up * size, wide * size, high * size), SKColors.White, new(0xEE, 0xF7, 0xFC));
        }
        foreach (var (x, y, size) in new[] { (1180f, 150f, 1f), (1236f, 124f, 0.7f), (1290f, 146f, 0.8f), (610f, 206f, 0.7f) })
            canvas.Line(Svg(Invariant($"M{x - 20 * size} {y - 8 * size} Q{x - 8 * size} {y - 16 * size} {x} {y} Q{x + 8 * size} {y - 16 * size} {x + 20 * size} {y - 8 * size}")), new(0x6A, 0x7E, 0xA8), 3.4f * size);
    }

    private static void DrawValley(SKCanvas canvas, float width)
    {
        Sky.DrawHill(canvas, new(0xB2, 0xDA, 0xE6), width, 262, 34, 1.2f);
        Sky.DrawHill(canvas, new(0xA6, 0xD8, 0xC8), width, 300, 22, 4.2f);
        canvas.Blend(new SKRect(0, 316, width, 720), 0, new(0xB2, 0xDE, 0xB0), new(0x8E, 0xCE, 0x94));
        DrawFields(canvas);
        canvas.Line(Curve.Open("2700,330 2300,350 2020,342 1810,366 1640,398 1420,388 1200,410 1010,452 760,446 480,480 -40,520"), new(0x8C, 0xD2, 0xEE), 15);
        canvas.Line(Curve.Open("2700,328 2300,348 2020,340 1810,364 1640,396 1420,386 1200,408 1010,450 760,444 480,478 -40,518"), new(0xD2, 0xF0, 0xFA), 4);
        var dice = new Random(11);
        SKColor[] roofs = [Palette.Coral, Palette.Orange, new(0xD9, 0x8A, 0x78), Palette.Violet.Pale(0.2f), Palette.Teal];
        for (var row = 0; row < 4; row++)
        {
            for (var i = 0; i < 13; i++)
            {
                var (x, y) = (1040 + row * -26 + i * 46 + dice.Next(16), 346 + row * 24 + dice.Next(8));
                if (Math.Abs(x - 1290) > 66 || y < 372)
                    Cottage(canvas, x, y, 15 + row * 2.5f, roofs[dice.Next(roofs.Length)], 0);
            }
        }
        Church(canvas, 1480, 348);
        for (var i = 0; i < 130; i++)
        {
            var (x, y) = (dice.Next((int)width), 330 + dice.Next(190));
            if (x is > 980 and < 1680 && y < 460)
                continue;
            canvas.Fill(Disc(x, y, 5 + (y - 320) * 0.05f), new(0x86, 0xC8, 0x8C), new(0x6C, 0xB6, 0x7C));
        }
        DrawHome(canvas, 1288, 446);
    }

    private static void DrawFields(SKCanvas canvas)
    {
        foreach (var (points, colour) in new (string, SKColor)[]
        {
            ("150,372 420,350 520,400 190,436", new(0xF2, 0xDE, 0x92)), ("452,350 700,342 780,386 556,404", new(0xC6, 0xE4, 0x9A)), ("210,452 540,414 640,470 240,520", new(0xBC, 0xE0, 0x8C)),
            ("1830,400 2060,374 2200,420 1900,456", new(0xF2, 0xDE, 0x92)), ("2100,372 2360,364 2480,402 2240,420", new(0xC8, 0xE6, 0xA0)), ("1920,470 2230,430 2380,480 2040,540", new(0xE6, 0xD0, 0x9A)),
        })
        {
            var field = Poly(14, points);
            canvas.Fill(field, colour);
            using var inside = canvas.Inside(field);
            for (var x = field.Bounds.Left - 200; x < field.Bounds.Right; x += 17)
                canvas.Line(Svg(Invariant($"M{x} {field.Bounds.Bottom} l210 -190")), colour.Deep(0.16f).Fade(0.6f), 3);
        }
    }

    private static void Cottage(SKCanvas canvas, float x, float y, float size, SKColor roof, float lean)
    {
        using var place = canvas.At(x, y, lean);
        canvas.Fill(SKRect.Create(-size, -size * 0.9f, size * 2, size * 1.1f), 2, Palette.Cream);
        canvas.Fill(Poly(2, new(-size * 1.3f, -size * 0.8f), new(0, -size * 1.9f), new(size * 1.3f, -size * 0.8f)), roof.Pale(0.25f), roof);
        foreach (var window in new[] { -0.6f, 0.15f })
            canvas.Fill(SKRect.Create(size * window, -size * 0.55f, size * 0.42f, size * 0.42f), 1, new(0x8C, 0xC0, 0xDC));
    }

    private static void Church(SKCanvas canvas, float x, float y)
    {
        canvas.Fill(SKRect.Create(x - 9, y - 58, 18, 62), 2, Palette.Cream);
        canvas.Fill(Poly(2, new(x - 13, y - 56), new(x, y - 96), new(x + 13, y - 56)), Palette.Teal.Deep(0.1f));
        canvas.Fill(Disc(x, y - 42, 5), Palette.Sunny);
    }

    /// <summary>As small as a thumb, and everything that matters fits inside.</summary>
    private static void DrawHome(SKCanvas canvas, float x, float y)
    {
        canvas.Glow(x, y - 20, 86, new(0xFF, 0xF2, 0xC0, 190));
        canvas.Fill(Oval(x, y + 4, 52, 11), new(0x7C, 0xBE, 0x7A));
        using var place = canvas.At(x, y);
        canvas.Fill(Poly(3, "-24,2 -29,-34 22,-40 25,2"), Palette.Cream.Pale(0.3f), Palette.Butter);
        canvas.Fill(Poly(3, "-27,-33 -20,-56 20,-61 25,-38"), Palette.Blush, Palette.Rose);
        canvas.Fill(Poly(3, "-32,-52 -4,-86 29,-57"), Palette.Coral.Pale(0.1f), Palette.Coral.Deep(0.15f));
        canvas.Fill(Poly(1, "9,-72 10,-92 19,-91 19,-64"), new(0xC8, 0x7C, 0x70));
        foreach (var (left, top) in new[] { (-20f, -25f), (8f, -28f), (-14f, -51f), (6f, -53f) })
            canvas.Fill(SKRect.Create(left, top, 10, 11), 2, new(0x7C, 0xB8, 0xDC));
        canvas.Fill(Poly(2, "-6,2 -6,-19 5,-20 5,2"), Palette.Teal);
        foreach (var (left, top, size) in new[] { (18f, -104f, 11f), (28f, -122f, 15f) })
            canvas.Fill(Heart(left, top, size), Palette.Pink.Fade(0.85f));
    }

    /// <summary>Grass that bows to the wind, and daisies.</summary>
    private static void DrawMeadow(SKCanvas canvas, SKPath hill)
    {
        using var inside = canvas.Inside(hill);
        var dice = new Random(6);
        for (var i = 0; i < 420; i++)
        {
            var (x, y) = (dice.NextSingle() * Outing.Size.Width, 500 + dice.NextSingle() * 580);
            canvas.Line(Svg(Invariant($"M{x} {y} q3 -9 16 -13 M{x + 5} {y} q5 -6 18 -7")), (i % 3 == 0 ? grass.Pale(0.5f) : grass.Deep(0.3f)).Fade(0.6f), 2.6f);
            if (i % 7 == 0)
            {
                canvas.Fill(Flower(x + 30, y, 13, 6), SKColors.White);
                canvas.Fill(Disc(x + 30, y, 2.6f), Palette.Sunny);
            }
        }
    }
}
