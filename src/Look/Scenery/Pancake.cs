using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>How long a side of a pancake was in the pan.</summary>
public enum Crust
{
    Batter,
    Pale,
    Golden,
    Black,
}

/// <summary>A pancake seen from above, around its own middle, and the marks that heat leaves on it.</summary>
public static class Pancake
{
    public const float Width = 280, Depth = 117;

    private static readonly SKColor[] colours = [SKColor.Parse("#FBE6B4"), SKColor.Parse("#F8D591"), SKColor.Parse("#F3B45C"), SKColor.Parse("#5E4348")];

    public static void Draw(SKCanvas canvas, Crust crust)
    {
        var colour = colours[(int)crust];
        canvas.Puff(Join(Oval(0, 0, Width, Depth), Oval(0, 29, Width - 4, Depth - 4)), crust == Crust.Black ? colour.Rich(0.2f) : colour.Pale(0.35f), 3);
        canvas.Puff(Face(), colour.Rich(0.3f), 3);
        canvas.Puff(Oval(0, -2, Width * 0.87f, Depth * 0.81f), colour, 2);
        if (crust == Crust.Batter)
            return;
        var swirl = Join(Stroke(20, "M-168 -18 C-123 -58 -45 -65 11 -52"), Stroke(18, "M-101 38 C-34 65 67 60 132 31"), Stroke(16, "M78 -49 C132 -43 168 -22 177 4"), Oval(-22, -2, 52, 18));
        canvas.Soft(swirl, colour.Rich(0.5f).Fade(crust == Crust.Pale ? 0.18f : 0.35f), 7);
    }

    /// <summary>Little holes where the steam comes out.</summary>
    public static void DrawBubbles(SKCanvas canvas)
    {
        for (var i = 1; i <= 26; i++)
        {
            // A sunflower's pattern: close, but never in rows.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var reach = 0.78f * MathF.Sqrt(i / 26f);
            var size = 6 + i * 7 % 5 * 2;
            var (x, y) = (cos * reach * Width, sin * reach * Depth);
            canvas.Fill(Oval(x, y, size, size * 0.6f), Palette.DarkWood.Fade(0.45f));
            canvas.Fill(Oval(x + 1, y + 2, size * 0.75f, size * 0.4f), Palette.Ivory.Fade(0.7f));
        }
    }

    /// <summary>Heat that comes from the edge.</summary>
    /// <param name="from">How far from the middle it begins, as a part.</param>
    public static void DrawRim(SKCanvas canvas, SKColor colour, float from)
    {
        using var inside = canvas.Inside(Face());
        using var flat = canvas.At(0, 0, 0, 1, Depth / Width);
        using var shader = SKShader.CreateRadialGradient(default, Width, [colour.WithAlpha(0), colour.Fade(0.8f), colour], [from, (1 + from) / 2, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true, IsDither = true };
        canvas.DrawCircle(0, 0, Width, paint);
    }

    private static SKPath Face() => Oval(0, 0, Width, Depth);
}
