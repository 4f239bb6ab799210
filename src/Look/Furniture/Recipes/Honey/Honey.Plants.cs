using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Green things in pots.</summary>
public static partial class Honey
{
    public static Model Plant()
    {
        var leaves = new Mesh();
        for (var i = 0; i < 15; i++)
        {
            var ring = i / 5;
            leaves.Leaf(new(0, 0, 0.12f * ring), i * 2.4f, 0.82f - ring * 0.12f, 0.38f, 0.9f + ring * 0.55f, 0.75f - ring * 0.1f);
        }
        return new Model("honey-plant", 1, 1)
            .Legs(0.28f, 0.28f, 0.44f, 0.44f, 0.3f, 0.045f, Walnut)
            .Bowl(Outline.Ellipse(0.68f, 0.68f), 0.5f, 0.5f, 0.12f, 0.5f, 0.07f, 0.1f, Wicker, Soil, widen: 0.08f)
            .Leaves(leaves, 0.5f, 0.5f, 0.54f, 0.4f, 0.9f, Foliage(Palette.Leaf))
            .Bee(0.34f, 0.1f, 1.42f, 225);
    }

    /// <summary>It has a straw hat against the sun.</summary>
    public static Model Cactus() => new Model("honey-cactus", 1, 1)
        .Bowl(Outline.Ellipse(0.6f, 0.6f), 0.5f, 0.5f, 0, 0.45f, 0.07f, 0.09f, Cloth(Sunny, Patterns.Stripes(new(0xFF, 0xF3, 0xDD), Coral, 0.2f)), Soil, widen: 0.07f)
        .Tube(0.5f, 0.5f, 0.38f, 0.19f, 0.95f, Prickly, round: 0.18f)
        .Tube(0.24f, 0.5f, 0.84f, 0.09f, 0.34f, Prickly, round: 0.085f).Tube(0.78f, 0.5f, 0.7f, 0.09f, 0.42f, Prickly, round: 0.085f)
        .Ball(0.78f, 0.5f, 1.1f, 0.055f, Paint(Rose), 0.7f).Ball(0.24f, 0.5f, 1.16f, 0.055f, Paint(Rose), 0.7f)
        .Slab(Outline.Ellipse(0.62f, 0.6f), 0.5f, 0.5f, 1.24f, 0.035f, Straw, 0.014f).Lean(6, -6).Dome(0.49f, 0.5f, 1.26f, 0.19f, 0.2f, Straw).Lean(6, -6).Tube(0.49f, 0.5f, 1.265f, 0.2f, 0.06f, Velvet, 0.2f, 0.015f).Lean(6, -6)
        .Print(0.5f, 0.3f, 1.0f, Pictures.Once(0.34f, 0.2f, canvas =>
        {
            Pictures.Draw(canvas, Plum, Shapes.Build(p => { p.AddCircle(-0.08f, -0.03f, 0.022f); p.AddCircle(0.08f, -0.03f, 0.022f); }));
            using var smile = Patterns.Stroke(Plum, 0.016f);
            canvas.DrawArc(SKRect.Create(-0.035f, -0.02f, 0.07f, 0.05f), 20, 140, false, smile);
        }));

    /// <summary>A plant whose pot came wrapped, to say: welcome home.</summary>
    public static Model Welcome()
    {
        var piece = new Model("honey-welcome-gift", 1, 1)
            .Bowl(Outline.Ellipse(0.66f, 0.66f), 0.5f, 0.5f, 0, 0.56f, 0.06f, 0.09f, Cloth(Teal, Wrapping), Soil, widen: 0.1f)
            .Leaves(Sprout(8, 0.5f), 0.5f, 0.5f, 0.48f, 0.3f, 0.4f, Foliage(Palette.Leaf));
        foreach (var (x, y, z, size) in new[] { (0.5f, 0.46f, 1.24f, 0.36f), (0.3f, 0.56f, 0.98f, 0.27f), (0.74f, 0.5f, 1.0f, 0.27f) })
        {
            piece.Bow(new(0.5f, 0.5f, 0.5f), new(0.5f, 0.5f, z * 0.8f), new(x, y, z), 0.022f, Paint(Palette.Leaf))
                .Slab(Outline.Scallop(size, size, 9, 0.26f), x, y, z, 0.05f, China with { Glow = 0.3f }, 0.022f).Lean(-10, -10).Ball(x, y, z, size * 0.2f, Cloth(Gold), 0.7f);
        }
        return piece
            .Loop(0.5f, 0.23f, 0.31f, 0.2f, Velvet)
            .Board(Outline.Heart(0.17f), 0.58f, 0.2f, 0.14f, 0.02f, Ivory with { Glow = 0.4f }, 0.008f)
            .Bee(0.84f, 0.3f, 1.3f, 230);
    }

    /// <summary>Dotted paper round a pot, and the ribbon that holds it.</summary>
    private static readonly Pattern Wrapping = new(0.23f, 1.15f, canvas =>
    {
        canvas.Clear(new SKColor(0x6E, 0xD6, 0xCA));
        using var dot = Patterns.Fill(Milk);
        for (var i = 0; i < 10; i++)
        {
            canvas.DrawCircle(i % 2 == 0 ? -0.0575f : 0.0575f, -0.5175f + i * 0.115f, 0.028f, dot);
        }
        using var ribbon = Patterns.Fill(Coral);
        canvas.DrawRect(-0.2f, -0.33f, 0.4f, 0.1f, ribbon);
    });

    /// <summary>A bow with two ears, on a front.</summary>
    private static Model Loop(this Model piece, float x, float y, float z, float size, Stuff ribbon) => piece
        .Board(Outline.Ellipse(size, size * 0.64f), x - size * 0.56f, y - 0.06f, z, 0.09f, ribbon, 0.04f).Lean(0, 0, 18).Board(Outline.Ellipse(size, size * 0.64f), x + size * 0.56f, y - 0.06f, z, 0.09f, ribbon, 0.04f).Lean(0, 0, -18)
        .Ball(x, y - 0.04f, z - size * 0.28f, size * 0.28f, ribbon);
}
