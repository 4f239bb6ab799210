using Marivel.Look.Recipes;
using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>What flies over places outdoors, drawn round its middle.</summary>
public static class InTheAir
{
    public const int FireworkSize = 620, KiteSize = 300;

    /// <summary>Sparks that sink a little, each with a bright head.</summary>
    public static void DrawFirework(SKCanvas canvas, SKColor colour)
    {
        canvas.Glow(0, 0, FireworkSize / 2f, colour.Fade(0.3f));
        foreach (var (sparks, from, to, turn) in new[] { (22, 120f, 262f, 0f), (16, 62f, 176f, 0.2f), (9, 26f, 92f, 0.1f) })
        {
            for (var i = 0; i < sparks; i++)
            {
                var (s, c) = MathF.SinCos(i * MathF.Tau / sparks + turn);
                var far = to * (0.9f + 0.1f * (i * 5 % 3));
                var (x, y) = (c * far, s * far + far * 0.12f);
                canvas.Line(Svg(Invariant($"M{c * from} {s * from} Q{c * far * 0.8f} {s * far * 0.8f - 4} {x} {y}")), colour, 5);
                canvas.Fill(Disc(x, y, 7), colour.Pale(0.8f));
            }
        }
        canvas.Fill(Disc(0, 0, 9), colour.Pale(0.8f));
    }

    /// <summary>The bedsheet in full flight, with all its bows.</summary>
    public static void DrawKite(SKCanvas canvas)
    {
        const float cell = 112;
        canvas.Line(Svg("M-34 56 C-70 70 -46 96 -84 100 S-96 132 -132 136"), Palette.Plum.Pale(0.3f), 4);
        foreach (var (x, y, colour) in new[] { (-57f, 78f, Palette.Coral), (-80f, 100f, Palette.Sunny), (-110f, 130f, Palette.Teal) })
        {
            foreach (var side in new[] { -1, 1 })
                canvas.Puff(Poly(3, new(x, y), new(x + side * 15, y - 9), new(x + side * 15, y + 9)), colour, 1);
        }
        using var place = canvas.At(14, -10, 28, cell, cell);
        var cloth = Poly(0.03f, new(0, -0.66f), new(0.56f, -0.2f), new(0, 0.86f), new(-0.56f, -0.2f));
        using (canvas.Inside(cloth))
            Keepsakes.DrawKite(canvas);
        canvas.Line(Svg("M0 -0.66 L0 0.86 M-0.56 -0.2 L0.56 -0.2"), Palette.DarkWood.Fade(0.35f), 0.025f);
        canvas.Line(cloth, Palette.Coral.Deep(0.4f), 0.03f);
    }
}
