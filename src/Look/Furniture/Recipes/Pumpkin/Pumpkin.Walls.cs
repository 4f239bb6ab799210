using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Windows, doors and pictures.</summary>
public static partial class Pumpkin
{
    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window() => Hang("pumpkin-window", 2)
        .Board(Outline.Arch(1.62f, 2.06f, 0.8f), 1, -0.12f, 1.04f, 0.12f, Wood, 0.05f)
        .Print(1, -0.12f, 1.04f, Moonrise, 0.85f, Outline.Arch(1.34f, 1.76f, 0.66f))
        .Print(1, -0.125f, 1.04f, Moonlight, 1, Outline.Arch(1.34f, 1.76f, 0.66f))
        .Box(0.97f, -0.16f, 0.18f, 0.06f, 0.05f, 1.72f, Wood, 0.02f, 0.02f).Box(0.34f, -0.16f, 0.94f, 1.32f, 0.05f, 0.06f, Wood, 0.02f, 0.02f)
        .Box(0.06f, -0.34f, 0, 1.88f, 0.34f, 0.12f, Wood, 0.05f)
        .Lantern(0.4f, -0.18f, 0.12f, 0.16f, Orange, 0).Candle(1.5f, -0.18f, 0.12f, 0.2f).Candle(1.68f, -0.18f, 0.12f, 0.12f)
        .Glow(0.4f, -0.3f, 0.26f, 0.3f).Glow(1.56f, -0.2f, 0.36f, 0.3f);

    public static Model Garland()
    {
        var piece = Hang("pumpkin-garland", 3).Print(1.5f, -0.13f, 0.6f, Pictures.Cord(3, 0.3f));
        for (var i = 0; i < 7; i++)
        {
            var x = 0.24f + i * 0.42f;
            var z = 0.36f - 0.3f * (1 - MathF.Pow((x - 1.5f) / 1.5f, 2));
            if (i % 2 == 0)
            {
                piece.Lantern(x, -0.16f, z + 0.04f, 0.15f, i % 4 == 0 ? Orange : new(0xFF, 0xBE, 0x6A), i % 4 == 0 ? 0 : 1);
            }
            else
            {
                piece.Board(Phantom(0.26f, 0.4f), x, -0.18f, z + 0.16f, 0.06f, Sheet with
                {
                    Pattern = Pictures.Once(0.4f, 0.5f, canvas =>
                {
                    canvas.Clear(new SKColor(0xFF, 0xFD, 0xF8));
                    canvas.Translate(0, -0.05f);
                    canvas.Scale(0.6f);
                    DrawGhost(canvas, i == 3);
                })
                }, 0.025f);
            }
        }
        return piece;
    }

    /// <summary>Guests hang up their hat and park their broom.</summary>
    public static Model Broom() => Hang("pumpkin-broom", 1.6f)
        .Rod(new(0.5f, -0.12f, 0.5f), new(1.56f, -0.12f, 1.3f), 0.035f, Wood)
        .Rod(new(0.54f, -0.12f, 0.53f), new(0.06f, -0.12f, 0.16f), 0.09f, Cloth(Candlelight, Patterns.Stripes(new(0xF8, 0xD2, 0x80), new(0xE4, 0xB0, 0x62), 0.05f, lengthwise: true)), 0.2f)
        .Rod(new(0.56f, -0.12f, 0.545f), new(0.46f, -0.12f, 0.47f), 0.1f, Ginger, 0.12f)
        .Box(0.66f, -0.2f, 0.5f, 0.08f, 0.2f, 0.08f, Gold, 0.03f, 0.03f).Box(1.24f, -0.2f, 0.94f, 0.08f, 0.2f, 0.08f, Gold, 0.03f, 0.03f)
        .Slab(Outline.Ellipse(0.76f, 0.4f), 0.5f, -0.21f, 1.0f, 0.05f, Velvet, 0.022f)
        .Tube(0.5f, -0.2f, 1.04f, 0.17f, 0.56f, Velvet, 0.02f, 0.02f).Bend(p => new(p.X * 1.3f + 0.9f * p.Z * p.Z * p.Z, p.Y, p.Z))
        .Tube(0.5f, -0.2f, 1.04f, 0.175f, 0.09f, Ginger, 0.155f, 0.02f).Bend(p => p with { X = p.X * 1.3f });
}
