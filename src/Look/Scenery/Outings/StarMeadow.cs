using Marivel.Look.Drawing;
using Marivel.Look.Interface;
using Marivel.Look.People;
using Marivel.Look.Recipes;
using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>A cinema in a meadow: a screen on two posts, and a ceiling of stars.</summary>
public static class StarMeadow
{
    private static readonly SKRect screen = new(978, 62, 1582, 400);

    private static readonly SKColor night = new(0xA6, 0xA4, 0xE0), ink = new(0x6E, 0x5A, 0x5C);

    public static void Draw(SKCanvas canvas, IReadOnlyList<Person> people)
    {
        DrawSky(canvas);
        DrawLand(canvas);
        DrawScreen(canvas);
        Outing.Lights(canvas, new(300, 250), new(952, 96), 34, 9, 7, Palette.Butter, new(0xFF, 0xB8, 0x9A), new(0xA8, 0xE6, 0xDC));
        Outing.Lights(canvas, new(1608, 96), new(2260, 250), 34, 9, 7, Palette.Butter, new(0xFF, 0xB8, 0x9A), new(0xA8, 0xE6, 0xDC));
        using (canvas.In(night))
        {
            foreach (var (x, y, size, seed) in new[] { (300f, 520f, 190f, 3), (190f, 640f, 240f, 5), (2260f, 520f, 190f, 4), (2390f, 640f, 240f, 7) })
                canvas.Set(Outdoors.Tree(new(0x6C, 0xB4, 0x8C), Palette.Butter, 1, seed), x, y, size);
            Watch(canvas, people, View.BackMirrored, (2.2f, 9.2f, Palette.Coral), (-0.4f, 8.6f, Palette.Sunny));
            Watch(canvas, people.Skip(4).ToList(), View.Back, (9.2f, 2.2f, Palette.Teal), (8.6f, -0.4f, Palette.Violet));
        }
        Fireflies(canvas);
    }

    /// <summary>How the film ends if one asks the couple, drawn round its middle.</summary>
    public static void DrawEnding(SKCanvas canvas)
    {
        var frame = Frame(canvas);
        canvas.Fill(Box(frame, 8), new(0xFB, 0xF0, 0xD4), new(0xE8, 0xD2, 0xB0));
        using var inside = canvas.Inside(Box(frame, 8));
        canvas.Glow(0, 10, 190, SKColors.White.Fade(0.8f));
        canvas.Fill(Oval(0, 88, 150, 14), new(0xB4, 0x96, 0x82, 150));
        canvas.Puff(Curve.Closed("-130,60 -140,8 -96,-42 0,-58 96,-42 140,8 130,60 0,80"), new(0xB0, 0x88, 0x70), 4);
        foreach (var x in new[] { -74f, -16, 42 })
            canvas.Line(Svg(Invariant($"M{x} 22 q10 -34 44 -52")), new(0xF0, 0xDC, 0xC0), 11);
        canvas.Line(Box(frame.Grown(4), 20), new(0xA0, 0x80, 0x70, 90), 26);
    }

    /// <summary>The screen while the projector is on holiday, drawn round its middle.</summary>
    public static void DrawHoliday(SKCanvas canvas)
    {
        var frame = Frame(canvas);
        canvas.Fill(Box(frame, 8), new(0x86, 0x80, 0xBA), new(0x62, 0x5E, 0x98));
        using var inside = canvas.Inside(Box(frame, 8));
        foreach (var x in new[] { -232f, -118, 6, 124, 226 })
            canvas.Soft(Oval(x, 0, 15, frame.Height / 2), new(0xB4, 0xAE, 0xE0, 70), 10);
        canvas.Line(Box(frame.Grown(4), 20), new(0x3C, 0x38, 0x70, 110), 26);
    }

    /// <summary>Where a picture lies that covers the film.</summary>
    private static SKRect Frame(SKCanvas canvas)
    {
        const float sharp = Iso.PixelsPerUnit / 150;
        canvas.Scale(sharp);
        return SKRect.Create(-screen.Width / 2, -screen.Height / 2, screen.Width, screen.Height);
    }

    private static void DrawSky(SKCanvas canvas)
    {
        canvas.Blend(SKRect.Create(Outing.Size.Width, 470), 0, new(0x1E, 0x22, 0x58), new(0x3A, 0x3A, 0x86), new(0x6E, 0x58, 0xA8), new(0xB0, 0x80, 0xB8));
        using (canvas.At(1280, 150, -14))
        {
            canvas.Soft(Oval(0, 0, 1500, 90), new(0xB8, 0xB0, 0xF4, 60), 50);
            canvas.Soft(Oval(120, 8, 1100, 36), new(0xFF, 0xE0, 0xF0, 50), 30);
            var dice = new Random(4);
            for (var i = 0; i < 420; i++)
                canvas.Fill(
                    Disc((dice.NextSingle() - 0.5f) * 2900, (dice.NextSingle() + dice.NextSingle() - 1) * 100, 0.8f + dice.NextSingle() * 1.5f),
                    new(0xFF, 0xFA, 0xEC, (byte)(90 + dice.Next(140))));
        }
        Outing.Stars(canvas, 260, 440, 7);
        foreach (var (x, y, size) in new[] { (690f, 92f, 22f), (1790f, 60f, 18f), (2060f, 160f, 24f), (470f, 176f, 16f), (860f, 40f, 14f) })
        {
            canvas.Glow(x, y, size * 1.6f, new(0xFF, 0xF4, 0xD0, 120));
            canvas.Fill(Star(x, y, size, 4, 0.22f), new(0xFF, 0xFA, 0xE8));
        }
    }

    private static void DrawLand(SKCanvas canvas)
    {
        var width = Outing.Size.Width;
        Sky.DrawHill(canvas, new(0x6A, 0x60, 0xA4), width, 392, 30, 2.2f);
        Sky.DrawHill(canvas, new(0x52, 0x5C, 0x94), width, 428, 22, 5f);
        var meadow = Curve.Closed("-80,1200! -80,500 400,462 900,446 1280,442 1700,448 2200,466 2640,502 2640,1200!");
        canvas.Fill(meadow, new(0x5E, 0x86, 0x92), new(0x45, 0x6E, 0x80));
        using var inside = canvas.Inside(meadow);
        canvas.Soft(Oval(1280, 560, 560, 130), new(0xF4, 0xEC, 0xC8, 70), 60);
        var dice = new Random(9);
        for (var i = 0; i < 420; i++)
        {
            var (x, y) = (dice.NextSingle() * width, 450 + dice.NextSingle() * 630);
            canvas.Line(Svg(Invariant($"M{x} {y} l-5 -12 M{x} {y} l1 -15 M{x} {y} l7 -11")), (i % 4 == 0 ? new SKColor(0x9C, 0xC0, 0xB8) : new SKColor(0x38, 0x5E, 0x74)).Fade(0.6f), 2.4f);
        }
    }

    private static void DrawScreen(SKCanvas canvas)
    {
        canvas.Glow(screen.MidX, screen.MidY, 560, new(0xFF, 0xF0, 0xD0, 120));
        foreach (var x in new[] { screen.Left - 26, screen.Right + 6 })
        {
            canvas.Fill(Oval(x + 10, 470, 34, 9), new(0x2E, 0x4C, 0x66, 130));
            canvas.Puff(Box(x, 40, 20, 432, 9), new(0x9C, 0x74, 0x88), 2);
            canvas.Puff(Disc(x + 10, 36, 15), Palette.Butter, 1.5f);
        }
        canvas.Line(Svg(Invariant($"M{screen.Left - 16} 70 L{screen.Left + 8} 72 M{screen.Right + 16} 70 L{screen.Right - 8} 72 M{screen.Left - 16} 392 L{screen.Left + 8} 390 M{screen.Right + 16} 392 L{screen.Right - 8} 390")), new(0xE8, 0xD8, 0xE0), 5);
        canvas.Fill(Box(screen.Grown(12), 14), SKColors.White, new(0xE6, 0xDC, 0xEC));
        var picture = Box(screen, 8);
        canvas.Fill(picture, new(0xFB, 0xF0, 0xD4), new(0xE8, 0xD2, 0xB0));
        using var inside = canvas.Inside(picture);
        DrawFilm(canvas);
    }

    /// <summary>Two people argue on a bridge. There is no sound.</summary>
    private static void DrawFilm(SKCanvas canvas)
    {
        var (pale, middle) = (new SKColor(0xD8, 0xC0, 0xA0), new SKColor(0xB4, 0x96, 0x82));
        canvas.Fill(Cloud(1100, 124, 110), new(0xFF, 0xF9, 0xE8));
        canvas.Fill(Cloud(1466, 106, 90), new(0xFF, 0xF9, 0xE8));
        canvas.Fill(Curve.Closed("960,420! 960,270 1080,226 1200,262 1330,220 1480,258 1600,226 1600,420!"), pale);
        canvas.Fill(SKRect.Create(960, 352, 640, 60), 0, new(0xCC, 0xB4, 0x9C));
        for (var i = 0; i < 12; i++)
            canvas.Fill(Oval(990 + i * 53, 366 + i * 7 % 24, 20, 2), new(0xF4, 0xE6, 0xCC));
        canvas.Fill(Cut(Curve.Closed("960,420! 960,318 1120,296 1280,288 1440,296 1600,318 1600,420!"), Oval(1120, 418, 86, 88), Oval(1440, 418, 86, 88)), middle);
        foreach (var x in new[] { 990f, 1066, 1142, 1218, 1294, 1370, 1446, 1522 })
            canvas.Fill(Box(x, 262 + MathF.Abs(x + 30 - 1280) * 0.06f, 10, 46, 3), ink.Pale(0.25f));
        Gentleman(canvas, 1196, 300, 1, moustache: true);
        Gentleman(canvas, 1316, 300, -1, moustache: false);
        Horse(canvas, 1462, 306);
        canvas.Line(Svg("M1240 154 l14 22 l-12 4 l14 24"), ink, 5);
        foreach (var x in new[] { 1034f, 1388, 1551 })
            canvas.Fill(SKRect.Create(x, 60, 1.6f, 340), 0, SKColors.White.Fade(0.6f));
        canvas.Line(Box(screen.Grown(4), 20), new(0xA0, 0x80, 0x70, 90), 26);
    }

    private static void Gentleman(SKCanvas canvas, float x, float y, int side, bool moustache)
    {
        using var place = canvas.At(x, y, 0, side * 1.08f, 1.08f);
        canvas.Line(Svg("M-8 0 L-6 -34 M10 0 L6 -34"), ink, 10);
        canvas.Fill(Box(-20, -82, 40, 56, 14), ink.Pale(moustache ? 0f : 0.35f));
        canvas.Line(Svg(moustache ? "M14 -70 L44 -92 M-12 -70 L-28 -48" : "M14 -70 L40 -66 M-12 -70 L-34 -96"), ink.Pale(moustache ? 0f : 0.35f), 9);
        canvas.Fill(Disc(2, -100, 20), new(0xD2, 0xAE, 0x92));
        canvas.Fill(Box(-22, -118, 46, 9, 4), ink);
        canvas.Fill(Box(-14, -140, 30, 28, 5), ink);
        canvas.Fill(Disc(9, -103, 2.8f), ink);
        if (moustache)
            canvas.Fill(Curve.Closed("-4,-92 6,-98 16,-94 28,-100 22,-88 12,-89 2,-86"), ink);
        else
            canvas.Fill(Oval(12, -90, 4, 5), ink);
    }

    /// <summary>It never wanted to be in films.</summary>
    private static void Horse(SKCanvas canvas, float x, float y)
    {
        using var place = canvas.At(x, y);
        var coat = new SKColor(0x92, 0x74, 0x6C);
        canvas.Line(Svg("M-28 2 L-26 -34 M-14 2 L-16 -34 M26 2 L24 -34 M40 2 L34 -34"), coat, 8);
        canvas.Fill(Join(Box(-38, -70, 84, 42, 20), Poly(8, "-40,-48 -52,-104 -30,-112 -10,-62"), Curve.Closed("-30,-116 -58,-112 -78,-86 -68,-78 -40,-90")), coat);
        canvas.Line(Svg("M-30 -114 Q-18 -92 -14 -68 M46 -62 Q62 -50 56 -24"), ink, 9);
        canvas.Fill(Poly(2, "-40,-112 -36,-126 -30,-110"), coat);
        canvas.Fill(Disc(-50, -100, 3), ink);
    }

    /// <summary>Two people on a blanket who have come for the film.</summary>
    private static void Watch(SKCanvas canvas, IReadOnlyList<Person> people, View view, params (float X, float Y, SKColor Blanket)[] blankets)
    {
        foreach (var (i, (x, y, colour)) in blankets.Index())
        {
            var pattern = Patterns.Gingham(colour.Pale(0.6f), colour, 0.4f);
            var blanket = new Model("blanket", 2.4f, 2.4f, Stand.Rug).Slab(Outline.Rectangle(2.4f, 2.4f, 0.06f), 1.2f, 1.2f, 0, 0.03f, Palette.Cloth(colour, pattern), 0.01f);
            Outing.Floor.Furnish(canvas, new Standing(blanket, x - 0.7f, y - 0.7f));
            var pouf = new Model("pouf", 1, 1).Tube(0.5f, 0.5f, 0, 0.42f, 0.66f, Palette.Cloth(colour.Pale(0.35f)), 0.42f, 0.16f, 0.05f).Spot(0.5f, 0.5f, 0.72f);
            var (aside, along) = view == View.Back ? (1.05f, 0f) : (0f, 1.05f);
            Outing.Floor.Seat(canvas, new(pouf, x + aside, y + along, view), new Guest(people[i * 2], RestPoses.Sit));
            Outing.Floor.Seat(canvas, new(pouf, x, y, view), new Guest(people[i * 2 + 1], RestPoses.Sit));
        }
    }

    private static void Fireflies(SKCanvas canvas)
    {
        var dice = new Random(12);
        for (var i = 0; i < 46; i++)
        {
            var (x, y) = (dice.NextSingle() * Outing.Size.Width, 440 + dice.NextSingle() * 330);
            if (Math.Abs(x - 1280) < 260)
                continue;
            canvas.Glow(x, y, 15, new(0xFF, 0xF0, 0x9A, 190));
            canvas.Fill(Disc(x, y, 3), new(0xFF, 0xFB, 0xDA));
        }
    }
}
