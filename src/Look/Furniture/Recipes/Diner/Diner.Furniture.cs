using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Diner
{
    public static Model Bed()
    {
        var piece = new Model("diner-bed", 2, 3)
            .Wheel(-0.02f, 0.58f).Wheel(-0.02f, 2.3f).Wheel(1.84f, 0.58f).Wheel(1.84f, 2.3f)
            .Box(0.1f, 0.1f, 0.2f, 1.8f, 2.8f, 0.3f, Green, 0.08f, 0.2f)
            .Side(0.02f).Side(1.8f)
            .Box(-0.005f, 1.0f, 0.6f, 0.05f, 0.96f, 0.06f, Chrome, 0.02f, 0.02f).Box(1.955f, 1.0f, 0.6f, 0.05f, 0.96f, 0.06f, Chrome, 0.02f, 0.02f)
            .Soft(0.2f, 0.7f, 0.42f, 1.6f, 2.0f, 0.38f, Cloth(Milk), 0.04f, 0.14f).Spot(1, 1.2f, 0.8f);
        for (var i = 0; i < 6; i++)
        {
            piece.Tube(0.33f + i * 0.268f, 2.66f, 0.6f, 0.14f, 0.86f, i % 2 == 0 ? Vinyl : Piping, round: 0.12f);
        }
        return piece
            .Box(0.1f, 2.72f, 0.24f, 1.8f, 0.24f, 0.84f, Green, 0.1f, 0.12f)
            .Box(0.02f, 2.88f, 0.26f, 1.96f, 0.14f, 0.13f, Chrome, 0.06f, 0.065f)
            .TailLight(0.3f).TailLight(1.7f)
            .Board(Outline.Rectangle(0.5f, 0.26f, 0.06f), 1, 2.94f, 0.72f, 0.05f, White, 0.02f)
            .Board(Outline.Heart(0.16f), 1, 2.97f, 0.72f, 0.04f, Red, 0.015f)
            .Pillow(1, 2.26f, 0.8f, 1.2f, 0.64f, 0.34f, Cloth(Milk)).Lean(-18)
            .Box(0.2f, 0.86f, 0.82f, 1.6f, 1.06f, 0.09f, Checker, 0.04f, 0.06f).Over()
            .Box(0.05f, 0.06f, 0.22f, 1.9f, 0.98f, 0.44f, Green, 0.06f, 0.24f)
            .Box(0.03f, 0.04f, 0.6f, 1.94f, 1.02f, 0.42f, Green, 0.2f, 0.26f).Over()
            .Box(0, -0.02f, 0.2f, 2, 0.16f, 0.13f, Chrome, 0.06f, 0.07f)
            .Box(0.56f, 0.01f, 0.38f, 0.88f, 0.08f, 0.2f, Ribs, 0.03f, 0.1f)
            .Headlight(0.3f).Headlight(1.7f)
            .Print(1, 1.02f, 1.12f, Windscreen, 0.5f).Lean(14).Over();
    }

    private static Model Side(this Model piece, float x) => piece
        .Flank(Outline.Polygon((new(-1.3f, -0.3f), 0.1f), (new(1.42f, -0.3f), 0.1f), (new(1.5f, 0.62f), 0.08f), (new(1.2f, 0.58f), 0.2f), (new(0.3f, 0.3f), 0.4f), (new(-1.3f, 0.3f), 0.1f)), x, 1.5f, 0.54f, 0.18f, Green, 0.07f);

    private static Model Wheel(this Model piece, float x, float y) => piece
        .Flank(Outline.Ellipse(0.62f, 0.62f), x, y, 0.31f, 0.18f, Paint(Ink), 0.05f)
        .Flank(Outline.Ellipse(0.42f, 0.42f), x < 1 ? x - 0.02f : x + 0.16f, y, 0.31f, 0.04f, White, 0.018f)
        .Flank(Outline.Ellipse(0.24f, 0.24f), x < 1 ? x - 0.04f : x + 0.18f, y, 0.31f, 0.04f, Chrome, 0.018f);

    private static Model Headlight(this Model piece, float x) => piece
        .Board(Outline.Ellipse(0.34f, 0.34f), x, -0.01f, 0.66f, 0.1f, Chrome, 0.04f).Over()
        .Board(Outline.Ellipse(0.24f, 0.24f), x, -0.04f, 0.66f, 0.05f, Lit(Butter), 0.02f).Over();

    private static Model TailLight(this Model piece, float x) => piece
        .Board(Outline.Ellipse(0.28f, 0.28f), x, 2.93f, 0.8f, 0.07f, Chrome, 0.03f)
        .Board(Outline.Ellipse(0.19f, 0.19f), x, 2.97f, 0.8f, 0.06f, Lit(Cherry), 0.025f);

    public static Model Booth()
    {
        var piece = new Model("diner-booth", 2, 1)
            .Box(0.1f, 0.14f, 0, 1.8f, 0.76f, 0.2f, Ribs, 0.02f)
            .Box(0.06f, 0.08f, 0.17f, 1.88f, 0.8f, 0.3f, Vinyl, 0.06f)
            .Box(0.06f, 0.8f, 0.17f, 1.88f, 0.14f, 1.36f, Green, 0.05f);
        for (var i = 0; i < 8; i++)
        {
            piece.Tube(0.195f + i * 0.23f, 0.76f, 0.55f, 0.12f, 0.92f, i % 2 == 0 ? Vinyl : Piping, round: 0.1f);
        }
        return piece
            .Flank(Outline.Ellipse(0.28f, 0.28f), 0.03f, 0.8f, 1.52f, 1.94f, Vinyl, 0.1f)
            .Soft(0.1f, 0.05f, 0.45f, 0.9f, 0.66f, 0.25f, Vinyl, 0.04f, 0.1f)
            .Soft(1, 0.05f, 0.45f, 0.9f, 0.66f, 0.25f, Vinyl, 0.04f, 0.1f)
            .Spot(0.55f, 0.4f, 0.72f).Spot(1.45f, 0.4f, 0.72f)
            .BoothEnd(-0.02f).BoothEnd(1.9f)
            .Board(Outline.Ellipse(0.8f, 0.8f), 1, 0.93f, 0.92f, 0.04f, Piping, 0.015f)
            .Print(1, 0.98f, 0.92f, Pictures.Once(0.7f, 0.7f, canvas => Pair(canvas, 0.66f, Cherry, Minty.Deep(0.3f)))).Lean(0, 180);
    }

    private static Model BoothEnd(this Model piece, float x)
    {
        piece.Flank(Outline.Polygon((new(-0.56f, -0.5f), 0.04f), (new(0.38f, -0.5f), 0.04f), (new(0.38f, 1.1f), 0.12f), (new(0.08f, 1.1f), 0.12f), (new(-0.06f, 0.38f), 0.2f), (new(-0.56f, 0.3f), 0.16f)), x, 0.58f, 0.5f, 0.12f, Green, 0.03f);
        for (var i = 0; i < 3; i++)
        {
            piece.Box(x < 1 ? x - 0.02f : x + 0.1f, 0.12f, 0.16f + i * 0.1f, 0.04f, 0.74f - i * 0.12f, 0.045f, Chrome, 0.018f, 0.018f);
        }
        return piece;
    }

    public static Model Stool() => new Model("diner-stool", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.34f, 0.07f, Chrome, 0.3f, 0.03f)
        .Tube(0.5f, 0.5f, 0.06f, 0.22f, 0.2f, Green, 0.08f, 0.02f)
        .Tube(0.5f, 0.5f, 0.25f, 0.17f, 0.05f, Chrome, round: 0.022f)
        .Tube(0.5f, 0.5f, 0.295f, 0.07f, 0.22f, Chrome)
        .Tube(0.5f, 0.5f, 0.5f, 0.31f, 0.13f, Ribs, 0.37f, 0.02f)
        .Tube(0.5f, 0.5f, 0.62f, 0.385f, 0.05f, Piping, round: 0.022f)
        .Tube(0.5f, 0.5f, 0.66f, 0.39f, 0.13f, Vinyl, 0.36f, 0.06f, 0.03f)
        .Ball(0.5f, 0.5f, 0.79f, 0.045f, Piping, 0.6f)
        .Spot(0.5f, 0.5f, 0.8f);

    public static Model Burger()
    {
        var bun = Treat(Toast);
        var piece = new Model("diner-burger", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.4f, 0.19f, bun, 0.45f, 0.08f)
            .Slab(Outline.Scallop(1.0f, 1.0f, 13, 0.09f), 0.5f, 0.5f, 0.17f, 0.06f, Treat(Palette.Leaf), 0.025f)
            .Tube(0.5f, 0.5f, 0.22f, 0.45f, 0.13f, Treat(new(0x9A, 0x5F, 0x4C)), round: 0.06f)
            .Slab(Outline.Rectangle(0.74f, 0.74f, 0.04f), 0.5f, 0.5f, 0.34f, 0.04f, Treat(Sunny), 0.018f).Lean(0, 0, 45)
            .Tube(0.5f, 0.5f, 0.375f, 0.44f, 0.06f, Treat(Cherry), round: 0.025f)
            .Dome(0.5f, 0.5f, 0.43f, 0.47f, 0.32f, bun).Spot(0.5f, 0.48f, 0.76f);
        for (var i = 0; i < 16; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            var far = 0.06f + 0.3f * MathF.Sqrt(i / 16f);
            piece.Ball(0.5f + c * far, 0.5f + s * far, 0.755f - far * far * 0.75f, 0.03f, Treat(new(0xFF, 0xF0, 0xCC)) with { Rim = 0.4f }, 0.6f);
        }
        return piece;
    }

    public static Model Table() => new Model("diner-table", 2, 2)
        .Tube(1, 1, 0, 0.52f, 0.07f, Chrome, 0.46f, 0.03f)
        .Tube(1, 1, 0.06f, 0.3f, 0.16f, Chrome, 0.1f, 0.02f)
        .Tube(1, 1, 0.18f, 0.09f, 0.84f, Chrome)
        .Slab(Outline.Rectangle(1.9f, 1.9f, 0.36f), 1, 1, 0.98f, 0.07f, Chrome, 0.03f)
        .Slab(Outline.Rectangle(1.86f, 1.86f, 0.34f), 1, 1, 1.04f, 0.05f, Red, 0.01f)
        .Slab(Outline.Rectangle(1.92f, 1.92f, 0.37f), 1, 1, 1.08f, 0.08f, Chrome, 0.035f)
        .Slab(Outline.Rectangle(1.8f, 1.8f, 0.31f), 1, 1, 1.155f, 0.025f, Green, 0.01f)
        .Pancakes(0.86f, 0.8f, 1.18f)
        .Shake(1.46f, 1.3f, 1.18f, Strawberry)
        .Bottle(0.4f, 1.5f, 1.18f, Cherry).Bottle(0.64f, 1.6f, 1.18f, Sunny);

    private static Model Pancakes(this Model piece, float x, float y, float z)
    {
        piece.Tube(x, y, z, 0.3f, 0.03f, White, 0.4f, 0.012f);
        for (var i = 0; i < 5; i++)
        {
            piece.Tube(x + 0.02f * MathF.Sin(i * 2.1f), y + 0.02f * MathF.Cos(i * 2.1f), z + 0.03f + i * 0.06f, 0.27f, 0.065f, Treat(i % 2 == 0 ? Toast : new(0xF8, 0xC8, 0x86)), round: 0.03f);
        }
        return piece
            .Slab(Outline.Scallop(0.5f, 0.48f, 7, 0.2f), x, y, z + 0.33f, 0.03f, Treat(new(0xC8, 0x76, 0x3E)), 0.014f)
            .Box(x - 0.07f, y - 0.07f, z + 0.355f, 0.14f, 0.14f, 0.06f, Treat(Butter), 0.02f, 0.02f);
    }

    private static Model Bottle(this Model piece, float x, float y, float z, SKColor colour) => piece
        .Tube(x, y, z, 0.085f, 0.26f, Enamel(colour), round: 0.02f)
        .Tube(x, y, z + 0.25f, 0.08f, 0.14f, Enamel(colour), 0.02f, 0.02f);

    /// <summary>A tall glass with cream, a cherry and a straw.</summary>
    private static Model Shake(this Model piece, float x, float y, float z, SKColor colour, float size = 1) => piece
        .Tube(x, y, z, 0.1f * size, 0.03f * size, White, round: 0.012f)
        .Tube(x, y, z + 0.03f * size, 0.07f * size, 0.33f * size, Treat(colour), 0.125f * size, 0.02f)
        .Ball(x, y, z + 0.3f * size, 0.12f * size, Cream, 0.8f)
        .Ball(x, y, z + 0.43f * size, 0.075f * size, Cream, 0.8f)
        .Tube(x + 0.05f * size, y + 0.03f * size, z + 0.36f * size, 0.018f * size, 0.34f * size, Paint(Cherry)).Lean(6, 16)
        .Ball(x - 0.01f * size, y - 0.02f * size, z + 0.53f * size, 0.045f * size, Red);

    public static Model Bar()
    {
        var piece = new Model("diner-bar", 3, 1)
            .Box(0.14f, 0.22f, 0, 2.72f, 0.66f, 0.16f, Paint(Ink.Pale(0.2f)), 0.02f)
            .Box(0.06f, 0.14f, 0.13f, 2.88f, 0.78f, 1.1f, Green, 0.05f, 0.2f)
            .Box(0.04f, 0.12f, 0.18f, 2.92f, 0.82f, 0.07f, Chrome, 0.03f, 0.22f)
            .Box(0.04f, 0.12f, 1.0f, 2.92f, 0.82f, 0.07f, Chrome, 0.03f, 0.22f);
        for (var i = 0; i < 7; i++)
        {
            piece.Box(0.3f + i * 0.37f, 0.1f, 0.3f, 0.18f, 0.06f, 0.66f, i % 2 == 0 ? Red : White, 0.025f, 0.03f);
        }
        for (var i = 0; i < 3; i++)
        {
            piece.Box(0.26f + i * 0.84f, 0.89f, 0.3f, 0.8f, 0.06f, 0.66f, Enamel(Minty.Pale(0.3f)), 0.025f, 0.05f).Box(0.5f + i * 0.84f, 0.93f, 0.82f, 0.32f, 0.06f, 0.05f, Chrome, 0.022f, 0.024f);
        }
        return piece
            .Box(0, 0.02f, 1.2f, 3, 0.96f, 0.07f, Chrome, 0.03f, 0.3f)
            .Box(0.02f, 0.04f, 1.26f, 2.96f, 0.92f, 0.08f, Red, 0.035f, 0.28f)
            .Shake(0.34f, 0.5f, 1.34f, Strawberry).Shake(0.64f, 0.36f, 1.34f, Vanilla).Shake(0.72f, 0.7f, 1.34f, Minty)
            .Mixer(1.42f, 0.62f, 1.34f)
            .Tube(2.34f, 0.5f, 1.34f, 0.12f, 0.04f, Chrome, round: 0.015f).Tube(2.34f, 0.5f, 1.37f, 0.035f, 0.1f, Chrome)
            .Tube(2.34f, 0.5f, 1.46f, 0.3f, 0.04f, White, 0.33f, 0.015f)
            .Pie(2.34f, 0.5f, 1.5f);
    }

    private static Model Pie(this Model piece, float x, float y, float z)
    {
        piece.Tube(x, y, z, 0.2f, 0.1f, Treat(Toast), 0.27f, 0.02f).Tube(x, y, z + 0.09f, 0.23f, 0.04f, Treat(Cherry), 0.2f, 0.015f, 0.03f);
        for (var i = 0; i < 10; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 10);
            piece.Ball(x + c * 0.24f, y + s * 0.24f, z + 0.06f, 0.05f, Treat(Toast.Pale(0.2f)), 0.8f);
        }
        return piece.Ball(x, y, z + 0.12f, 0.09f, Cream, 0.8f);
    }

    private static Model Mixer(this Model piece, float x, float y, float z) => piece
        .Box(x - 0.22f, y - 0.26f, z, 0.44f, 0.5f, 0.07f, Green, 0.03f, 0.1f)
        .Box(x - 0.1f, y + 0.04f, z + 0.06f, 0.2f, 0.16f, 0.56f, Green, 0.05f, 0.07f)
        .Tube(x, y - 0.1f, z + 0.07f, 0.09f, 0.3f, Chrome, 0.12f, 0.015f)
        .Tube(x, y - 0.1f, z + 0.36f, 0.02f, 0.14f, Chrome)
        .Box(x - 0.16f, y - 0.22f, z + 0.48f, 0.32f, 0.44f, 0.2f, Green, 0.09f, 0.14f)
        .Ball(x, y, z + 0.66f, 0.05f, Red);
}
