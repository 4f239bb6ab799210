using Marivel.Look.Drawing;
using Marivel.Look.People;
using Marivel.Look.Recipes;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>An ice rink among stalls, with lights in snowy trees. The nearest stall is Rosa's.</summary>
public static class WinterMarket
{
    private static readonly SKColor dusk = new(0xDC, 0xD4, 0xF4), ground = new(0xE8, 0xEC, 0xFA);

    private static readonly (float X, float Y, float Size)[] firs =
    [
        (-5.6f, 11.4f, 1.15f), (-2.6f, 12.2f, 1.3f), (0.6f, 11.6f, 1.1f), (3.4f, 11.8f, 1.25f), (6.4f, 11.2f, 1.1f), (9f, 9f, 1.35f),
        (11.2f, 6.4f, 1.1f), (11.8f, 3.4f, 1.25f), (11.6f, 0.6f, 1.1f), (12.2f, -2.6f, 1.3f), (11.4f, -5.6f, 1.15f),
    ];

    private static readonly SKColor[] bulbs = [new(0xFF, 0xD9, 0x7A), new(0xFF, 0x9C, 0x92), new(0x9A, 0xE6, 0xD8), new(0xC8, 0xB8, 0xFF)];

    public static void Draw(SKCanvas canvas, IReadOnlyList<Person> people)
    {
        DrawSky(canvas);
        DrawIce(canvas);
        using (canvas.In(dusk))
        {
            Outing.Floor.Furnish(canvas, [
                .. firs.Select(static (fir, i) => new Standing(Fir(fir.Size, i), fir.X, fir.Y)),
                new(Stall(Palette.Teal, 1), -3.6f, 9), new(Stall(Palette.Coral, 2), 0, 9), new(Stall(Palette.Violet, 3), 3.6f, 9),
                new(Stall(Palette.Sunny, 4), 9, 3.6f, View.FrontMirrored), new(Stall(Palette.Coral, 5), 9, 0, View.FrontMirrored),
                new(Stall(Palette.Teal, 6), 9, -3.6f, View.FrontMirrored),
                new(Fir(0.8f, 3), 7.6f, 7.6f)]);
            foreach (var (i, (x, y, pose)) in new[]
            {
                (2.4f, 8f, Poses.Wave), (4.6f, 7.7f, Poses.Stand), (7.7f, 4.8f, Poses.Laugh), (7.2f, 6.4f, Poses.HoldHands),
            }.Index())
            {
                var at = Outing.Floor.At(x, y);
                canvas.Stand(people.Neighbour(i * 3), pose, at.X, at.Y, 0.8f, x > y);
            }
            Outing.Floor.Furnish(canvas, new Standing(Stall(Palette.Coral, 0), -3.3f, 5.4f));
        }
    }

    private static void DrawSky(SKCanvas canvas)
    {
        var width = Outing.Size.Width;
        canvas.Blend(SKRect.Create(width, 420), 0, new(0x3E, 0x4A, 0x92), new(0x72, 0x70, 0xBC), new(0xC0, 0x9A, 0xCC), new(0xFF, 0xCF, 0xBC));
        Outing.Stars(canvas, 110, 240, 3);
        canvas.Glow(1830, 100, 200, new(0xFF, 0xF0, 0xD8, 130));
        canvas.Fill(Disc(1830, 100, 46), new(0xFF, 0xF8, 0xE8));
        Sky.DrawHill(canvas, new(0xB8, 0xB4, 0xE0), width, 318, 40, 1.8f);
        Sky.DrawHill(canvas, new(0xD4, 0xD4, 0xF0), width, 356, 26, 4.6f, 800);
    }

    private static void DrawIce(SKCanvas canvas)
    {
        canvas.Blend(new SKRect(0, 392, Outing.Size.Width, Outing.Size.Height), 0, new(0xDA, 0xDC, 0xF4), ground, SKColors.White);
        canvas.Soft(Oval(1280, 716, 640, 236), new(0xB4, 0xBC, 0xE4), 12);
        canvas.Fill(Oval(1280, 700, 640, 236), SKColors.White, new(0xE2, 0xE8, 0xFA));
        var ice = Oval(1280, 704, 606, 216);
        canvas.Fill(ice, new(0xA6, 0xCC, 0xF0), new(0xCE, 0xEC, 0xFA));
        using var inside = canvas.Inside(ice);
        canvas.Line(ice.Move(0, 10), new(0x8C, 0xB4, 0xE2, 150), 20);
        foreach (var (x, colour) in new[] { (860f, bulbs[1]), (1040f, bulbs[0]), (1500f, bulbs[0]), (1690f, bulbs[2]) })
            canvas.Soft(Oval(x, 610, 46, 90), colour.Fade(0.35f), 22);
        foreach (var gleam in new[] { "M820 740 l190 -120", "M850 762 l250 -160", "M1580 800 l170 -108", "M1300 590 l110 -70" })
            canvas.Line(Svg(gleam), SKColors.White.Fade(0.45f), 16);
        foreach (var trace in new[] { "M760 660 Q980 560 1260 640 T1700 620", "M800 780 Q1040 700 1200 760 Q1330 810 1240 720 Q1160 650 1420 690 T1800 740", "M940 860 Q1240 780 1620 850", "M1090 640 q70 -50 150 0 t-10 40" })
            canvas.Line(Svg(trace), SKColors.White.Fade(0.9f), 3.4f);
    }

    /// <summary>A fir under snow, with lights from top to bottom.</summary>
    private static Model Fir(float size, int seed)
    {
        var (needles, snow) = (Palette.Cloth(new(0x6E, 0xAE, 0x9C), Patterns.Foliage(new(0x6E, 0xAE, 0x9C))), new Stuff(Outdoors.Snow, 0.1f, 3, Glow: 0.8f, Rim: 0.2f));
        var tree = new Model("fir", 1, 1).Tube(0.5f, 0.5f, 0, 0.12f * size, 0.5f * size, Palette.Paint(Palette.DarkWood));
        for (var tier = 0; tier < 4; tier++)
        {
            var (radius, z) = ((0.88f - tier * 0.19f) * size, (0.4f + tier * 0.66f) * size);
            tree.Tube(0.5f, 0.5f, z, radius, 0.9f * size, needles, radius * 0.16f, 0.06f)
                .Tube(0.5f, 0.5f, z + 0.3f * size, radius * 0.72f, 0.66f * size, snow, radius * 0.1f, 0.1f);
            for (var i = 0; i < 7 - tier; i++)
            {
                var (s, c) = MathF.SinCos((i + tier * 0.5f) * MathF.Tau / (7 - tier));
                var colour = bulbs[(i + tier + seed) % bulbs.Length];
                tree.Puff(0.5f + c * radius * 0.93f, 0.5f + s * radius * 0.93f, z + 0.02f, 0.075f, new(colour, 0.4f, 10, Glow: 0.8f, Rim: 0.4f));
                if (s + c < 0)
                    tree.Glow(0.5f + c * radius * 0.95f, 0.5f + s * radius * 0.95f, z + 0.08f, 0.2f);
            }
        }
        return tree.Slab(Outline.Scallop(0.4f * size, 0.4f * size, 5, 0.4f), 0.5f, 0.44f, 3.2f * size, 0.06f, Palette.Lit(Palette.Sunny), 0.02f)
            .Lean(60, 0, -45).Glow(0.5f, 0.5f, 3.3f * size, 0.4f);
    }

    /// <summary>A wooden stall with a striped roof. The first sells snow globes.</summary>
    private static Model Stall(SKColor colour, int goods)
    {
        var (wood, snow) = (Palette.Timber(Palette.Wood), new Stuff(Outdoors.Snow, 0.1f, 3, Glow: 0.8f, Rim: 0.2f));
        var awning = Palette.Cloth(colour, Patterns.Stripes(colour, new(0xFF, 0xFA, 0xF2), 0.5f, lengthwise: true));
        var stall = new Model("stall", 3, 1.4f)
            .Box(0.06f, 1.2f, 0, 2.88f, 0.1f, 2.8f, Palette.Timber(Palette.DarkWood), 0.02f)
            .Box(0, 0.1f, 0, 3, 0.6f, 0.9f, wood, 0.03f).Box(-0.06f, 0.02f, 0.9f, 3.12f, 0.8f, 0.08f, wood, 0.03f)
            .Box(0, 0.12f, 0.9f, 0.1f, 0.1f, 1.6f, wood, 0.03f).Box(2.9f, 0.12f, 0.9f, 0.1f, 0.1f, 1.6f, wood, 0.03f);
        for (var i = 0; i < 7; i++)
        {
            var x = 0.3f + i * 0.4f;
            if (goods == 0)
                stall.Tube(x, 0.4f, 0.98f, 0.13f, 0.1f, Palette.Enamel(i % 2 == 0 ? Palette.Coral : Palette.Teal), 0.1f)
                    .Puff(x, 0.4f, 1.06f, 0.13f, new(new(0xDA, 0xF0, 0xFC), 0.8f, 26, Glow: 0.35f))
                    .Tube(x, 0.4f, 1.08f, 0.05f, 0.1f, Palette.Paint(Palette.Sunny), 0.01f);
            else if (goods % 3 == 0)
                stall.Tube(x, 0.4f, 0.98f, 0.12f, 0.2f, Palette.Enamel(bulbs[i % 4]), 0.14f).Puff(x, 0.4f, 1.12f, 0.11f, Palette.Paint(Palette.Cream));
            else if (goods % 3 == 1)
                stall.Board(Outline.Heart(0.34f), x, 0.36f, 1.16f, 0.07f, Palette.Paint(new(0xC8, 0x84, 0x50)), 0.03f);
            else
                stall.Ball(x, 0.4f, 0.98f, 0.15f, Palette.Enamel(bulbs[(i + 1) % 4]));
            stall.Puff(x, -0.1f, 2.06f, 0.06f, new(bulbs[i % 4], 0.4f, 10, Glow: 0.8f, Rim: 0.4f)).Glow(x, -0.1f, 2.1f, 0.2f);
        }
        return stall
            .Box(-0.16f, -0.1f, 2.56f, 3.32f, 1.5f, 0.2f, snow, 0.09f, 0.2f).Lean(-18)
            .Box(-0.12f, -0.04f, 2.14f, 3.24f, 0.05f, 0.24f, awning, 0.02f, 0.02f)
            .Glow(1.5f, 0.2f, 1.3f, 0.9f);
    }
}
