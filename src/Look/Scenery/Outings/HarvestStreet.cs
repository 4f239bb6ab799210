using Marivel.Look.People;
using Marivel.Look.Recipes;
using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>The street in autumn, with the long table that everybody has brought a pie to.</summary>
public static class HarvestStreet
{
    /// <summary>Where the table's top ends at the front, and how far above it the far edge lies.</summary>
    private const float TableEdge = 486, TableDepth = 34;

    private const float Horizon = 250;

    private static readonly SKColor stone = new(0xF4, 0xDF, 0xC6);

    private static readonly SKColor[] leaves = [new(0xF0, 0x9A, 0x4C), new(0xE4, 0x74, 0x54), new(0xF2, 0xC4, 0x54), new(0xD2, 0x8A, 0x4A)];

    public static void Draw(SKCanvas canvas, IReadOnlyList<Person> people)
    {
        var (width, height) = (Outing.Size.Width, Outing.Size.Height);
        canvas.Blend(SKRect.Create(width, Horizon + 60), 0, new(0x8E, 0xB8, 0xE4), new(0xF0, 0xD4, 0xC4), new(0xFF, 0xDC, 0xA4));
        canvas.Glow(1280, 240, 760, new(0xFF, 0xE6, 0xAE, 200));
        foreach (var (x, y, size) in new[] { (520f, 66f, 190f), (1130f, 40f, 130f), (1620f, 78f, 210f), (2180f, 50f, 170f), (210f, 90f, 150f) })
            canvas.Fill(Cloud(x, y, size), new(0xFF, 0xF8, 0xEE), new(0xFF, 0xDC, 0xC4));
        Sky.DrawLand(canvas, SeasonLook.Autumn, width, Horizon);
        DrawHouses(canvas);
        canvas.Blend(new SKRect(0, 420, width, height), 0, stone.Deep(0.08f), stone, stone.Pale(0.2f));
        DrawPaving(canvas);
        foreach (var (x, y, size, crown, seed) in new[]
        {
            (360f, 470f, 150f, SeasonLook.Autumn.Crown, 3), (760f, 446f, 118f, SeasonLook.Autumn.Blossom, 5), (1790f, 446f, 118f, SeasonLook.Autumn.OtherCrown, 4),
            (2210f, 470f, 150f, SeasonLook.Autumn.Blossom, 2), (110f, 480f, 160f, SeasonLook.Autumn.OtherCrown, 7), (2460f, 480f, 160f, SeasonLook.Autumn.Crown, 8),
        })
            canvas.Set(Outdoors.Tree(crown, SeasonLook.Autumn.Fruit, 1, seed), x, y, size);
        DrawLights(canvas);
        foreach (var x in new[] { 560f, 1040, 1520, 2000 })
            Post(canvas, x);
        DrawGuests(canvas, people);
        DrawTable(canvas);
        Scatter(canvas, 150);
    }

    private static void DrawHouses(SKCanvas canvas)
    {
        using var place = canvas.At(0, -66, 0, 0.6f, 0.6f);
        foreach (var (x, wide, high, wall, roof) in new[]
        {
            (-60f, 400f, 300f, Palette.Mint.Pale(0.4f), new SKColor(0xD8, 0x84, 0x5C)), (760, 420, 340, Palette.Blush.Pale(0.35f), new(0x9A, 0x7C, 0xB8)),
            (1400, 360, 380, Palette.Cream, Palette.Coral), (1990, 400, 320, Palette.Butter.Pale(0.35f), new(0x5C, 0xAE, 0xA6)),
            (2560, 400, 390, Palette.Lilac.Pale(0.45f), new(0xD8, 0x84, 0x5C)), (3180, 420, 320, Palette.Sky.Pale(0.45f), Palette.Coral),
            (3820, 400, 340, Palette.Cream, new(0x9A, 0x7C, 0xB8)),
        })
            StreetHouses.House(canvas, x, wide, high, wall, roof);
    }

    /// <summary>Rows of stones that grow towards the viewer.</summary>
    private static void DrawPaving(SKCanvas canvas)
    {
        var line = stone.Deep(0.22f).Fade(0.6f);
        var (y, row, step) = (432f, 0, 13f);
        while (y < Outing.Size.Height)
        {
            canvas.Fill(SKRect.Create(0, y, Outing.Size.Width, 2.4f), 0, line);
            for (var x = row % 2 * step * 1.6f - 40; x < Outing.Size.Width; x += step * 3.2f)
                canvas.Fill(SKRect.Create(x, y, 2.4f, step), 0, line);
            y += step;
            step *= 1.13f;
            row++;
        }
    }

    internal static void DrawLights(SKCanvas canvas)
    {
        SKColor[] bulbs = [new(0xFF, 0xD0, 0x72), new(0xFF, 0xA0, 0x6A), new(0xFF, 0xE6, 0xA4)];
        foreach (var (from, to) in new[] { (0f, 560f), (560f, 1040f), (1040f, 1520f), (1520f, 2000f), (2000f, 2560f) })
            Outing.Lights(canvas, new(from, 196), new(to, 196), 34, 8, 8, bulbs);
    }

    private static void Post(SKCanvas canvas, float x)
    {
        canvas.Puff(Box(x - 6, 186, 12, 270, 5), Palette.DarkWood, 2);
        canvas.Glow(x, 176, 70, new(0xFF, 0xE2, 0x9A, 170));
        canvas.Puff(Box(x - 17, 152, 34, 42, 9), new(0xFF, 0xDC, 0x86), 2);
        canvas.Puff(Poly(5, new(x - 24, 156), new(x, 136), new(x + 24, 156)), Palette.DarkWood, 2);
    }

    /// <summary>Everybody the couple knows, and the neighbours of those.</summary>
    private static void DrawGuests(SKCanvas canvas, IReadOnlyList<Person> people)
    {
        PoseSet[] poses = [Poses.Wave, Poses.Laugh, Poses.HandOnHip, Poses.Cheer, Poses.Stand, Poses.Bow];
        for (var i = 0; i < 27; i++)
        {
            var x = 40 + i * 96f;
            canvas.Stand(people.Neighbour(i * 8 % 27), poses[i * 7 % poses.Length], x, TableEdge + 62, 0.66f, x > 1280);
        }
    }

    private static void DrawTable(SKCanvas canvas)
    {
        var width = Outing.Size.Width;
        canvas.Soft(Box(0, TableEdge + 70, width, 36), Palette.Plum.Fade(0.3f), 12);
        for (var x = 90f; x < width; x += 240)
            canvas.Puff(Box(x, TableEdge + 20, 16, 74, 4), Palette.DarkWood, 2);
        var cloth = new SKRect(-20, TableEdge - TableDepth, width + 20, TableEdge);
        canvas.Blend(cloth, 0, new(0xFF, 0xF2, 0xE0), new(0xFF, 0xFA, 0xF2));
        for (var x = -20f; x < width + 20; x += 48)
        {
            var top = x + (1280 - x) * 0.03f;
            canvas.Fill(Poly(0, new(x, cloth.Bottom), new(x + 24, cloth.Bottom), new(top + 24, cloth.Top), new(top, cloth.Top)), new(0xF6, 0xA8, 0x6C, 110));
            canvas.Puff(Svg(Invariant($"M{x} {TableEdge} h48 v34 a24 12 0 0 1 -48 0 Z")), (int)(x / 48) % 2 == 0 ? new SKColor(0xF8, 0xB0, 0x74) : new(0xFF, 0xF6, 0xEA), 1.4f);
        }
        for (var i = 0; i < 31; i++)
            Pie(canvas, 30 + i * 84, TableEdge - 14 - i % 3 * 5, i % 7 == 3 ? new(0xB4, 0x50, 0x70) : new(0xEE, 0x8C, 0x40));
    }

    private static void Pie(SKCanvas canvas, float x, float y, SKColor filling)
    {
        canvas.Soft(Oval(x + 3, y + 8, 34, 8), Palette.Plum.Fade(0.25f), 3);
        canvas.Puff(Poly(5, new(x - 32, y - 3), new(x + 32, y - 3), new(x + 24, y + 10), new(x - 24, y + 10)), new(0xE6, 0xE0, 0xEA), 1);
        canvas.Puff(Oval(x, y - 4, 35, 12), new(0xEA, 0xAC, 0x62), 1.2f);
        canvas.Fill(Oval(x, y - 5, 27, 8), filling);
        canvas.Line(Svg(Invariant($"M{x - 20} {y - 8} L{x + 12} {y + 1} M{x - 6} {y - 11} L{x + 22} {y - 3} M{x + 18} {y - 9} L{x - 12} {y + 1}")), new(0xF4, 0xC4, 0x80), 3);
    }

    /// <summary>Leaves that nobody has swept up.</summary>
    private static void Scatter(SKCanvas canvas, int count)
    {
        var dice = new Random(14);
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (dice.NextSingle() * Outing.Size.Width, 590 + dice.NextSingle() * 480);
            var size = 9 + (y - 560) * 0.026f;
            using var place = canvas.At(x, y, dice.Next(360), 1, 0.62f);
            canvas.Fill(Blade(0, size, size * 2, size * 0.9f, 0), leaves[i % leaves.Length], leaves[i % leaves.Length].Deep(0.2f));
        }
    }
}
