using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Diner
{
    public static Model Fridge()
    {
        var piece = new Model("diner-fridge", 1, 1)
            .Box(0.1f, 0.14f, 0, 0.8f, 0.74f, 0.1f, Chrome, 0.03f, 0.1f)
            .Box(0.02f, 0.06f, 0.08f, 0.96f, 0.88f, 0.42f, Red, 0.07f, 0.16f)
            .Box(0.22f, 0.02f, 0.3f, 0.56f, 0.06f, 0.06f, Chrome, 0.025f, 0.028f)
            .Box(0, 0.04f, 0.48f, 1, 0.92f, 0.08f, Chrome, 0.035f, 0.17f)
            .Cake(0.5f, 0.5f, 0.56f)
            .Box(0.06f, 0.1f, 1.08f, 0.88f, 0.8f, 0.035f, Chrome, 0.015f, 0.12f)
            .Pie(0.5f, 0.5f, 1.115f)
            .Box(0.06f, 0.1f, 1.54f, 0.88f, 0.8f, 0.035f, Chrome, 0.015f, 0.12f);
        foreach (var (x, y, colour) in new[] { (0.28f, 0.28f, Strawberry), (0.72f, 0.28f, Vanilla), (0.28f, 0.72f, Vanilla), (0.72f, 0.72f, Strawberry) })
        {
            piece.Cupcake(x, y, 1.575f, colour);
        }
        foreach (var (x, y) in new[] { (0.11f, 0.15f), (0.89f, 0.15f), (0.11f, 0.85f), (0.89f, 0.85f) })
        {
            piece.Tube(x, y, 0.54f, 0.025f, 1.62f, Chrome, round: 0.01f);
        }
        return piece
            .Print(0.5f, 0.13f, 1.34f, Pane(0.74f, 1.6f), 0.6f).Print(0.5f, 0.89f, 1.34f, Pane(0.74f, 1.6f), 0.6f)
            .Print(0.09f, 0.5f, 1.34f, Pane(0.66f, 1.6f), 0.6f).Lean(0, 90).Print(0.91f, 0.5f, 1.34f, Pane(0.66f, 1.6f), 0.6f).Lean(0, 90)
            .Box(0, 0.04f, 2.14f, 1, 0.92f, 0.08f, Chrome, 0.035f, 0.17f)
            .Box(0.03f, 0.07f, 2.2f, 0.94f, 0.86f, 0.24f, Green, 0.15f, 0.16f)
            .Ball(0.5f, 0.5f, 2.41f, 0.12f, Red).Tube(0.5f, 0.5f, 2.63f, 0.012f, 0.16f, Paint(Palette.Leaf)).Lean(0, -18);
    }

    private static Model Cake(this Model piece, float x, float y, float z) => piece
        .Tube(x, y, z, 0.26f, 0.03f, White, 0.34f, 0.01f)
        .Tube(x, y, z + 0.03f, 0.27f, 0.11f, Treat(Cocoa), round: 0.02f)
        .Tube(x, y, z + 0.13f, 0.275f, 0.05f, Treat(Strawberry), round: 0.02f)
        .Tube(x, y, z + 0.17f, 0.27f, 0.09f, Treat(Cocoa), round: 0.02f)
        .Tube(x, y, z + 0.25f, 0.28f, 0.07f, Treat(Strawberry), 0.27f, 0.03f)
        .Ball(x, y, z + 0.29f, 0.07f, Red);

    private static Model Cupcake(this Model piece, float x, float y, float z, SKColor icing) => piece
        .Tube(x, y, z, 0.07f, 0.1f, Treat(Toast), 0.095f, 0.01f)
        .Ball(x, y, z + 0.07f, 0.1f, Treat(icing), 0.8f)
        .Ball(x, y, z + 0.21f, 0.035f, Red);

    public static Model Jukebox()
    {
        var piece = new Model("diner-jukebox", 2, 1)
            .Box(0.2f, 0.16f, 0, 1.6f, 0.72f, 0.2f, Chrome, 0.05f, 0.1f)
            .Board(Outline.Arch(1.5f, 2.34f, 0.74f, 0.06f), 1, 0.28f, 1.32f, 0.54f, Red, 0.09f)
            .Board(Outline.Arch(1.4f, 2.2f, 0.69f), 1, 0.22f, 1.28f, 0.08f, Lit(new(0xFF, 0xC9, 0x4E)), 0.035f)
            .Board(Outline.Arch(1.2f, 2.06f, 0.59f), 1, 0.17f, 1.21f, 0.08f, Lit(new(0xFF, 0x8E, 0x62)), 0.035f)
            .Board(Outline.Arch(1.0f, 1.92f, 0.49f), 1, 0.12f, 1.14f, 0.08f, Lit(new(0x86, 0xE2, 0xCC)), 0.035f)
            .Board(Outline.Arch(0.82f, 1.8f, 0.4f), 1, 0.09f, 1.08f, 0.06f, Chrome, 0.028f)
            .Print(1, 0.09f, 1.54f, Turntable, 0.7f, Outline.Arch(0.72f, 0.78f, 0.35f))
            .Box(0.52f, 0.02f, 0.94f, 0.96f, 0.12f, 0.16f, Red, 0.05f, 0.05f);
        SKColor[] keys = [Sunny, Milk, Minty, Milk, Sunny];
        for (var i = 0; i < keys.Length; i++)
        {
            piece.Ball(0.64f + i * 0.18f, 0.02f, 0.98f, 0.045f, Paint(keys[i]));
        }
        for (var i = 0; i < 4; i++)
        {
            piece.Box(0.665f + i * 0.175f, 0.06f, 0.28f, 0.12f, 0.05f, 0.58f, i % 2 == 0 ? Red : White, 0.02f, 0.03f);
        }
        return piece
            .Bubbles(0.27f).Bubbles(1.73f)
            .Board(Outline.Ellipse(0.3f, 0.3f), 1, 0.14f, 2.36f, 0.1f, Chrome, 0.04f)
            .Board(Outline.Heart(0.2f), 1, 0.11f, 2.36f, 0.05f, Red, 0.02f)
            .Board(Outline.Arch(1.2f, 1.9f, 0.59f), 1, 0.8f, 1.2f, 0.05f, Green, 0.02f)
            .Board(Outline.Ellipse(0.7f, 0.7f), 1, 0.83f, 1.5f, 0.05f, Ribs, 0.02f);
    }

    private static Model Bubbles(this Model piece, float x) => piece
        .Tube(x, 0.24f, 0.16f, 0.12f, 0.12f, Chrome, round: 0.04f)
        .Tube(x, 0.24f, 0.26f, 0.09f, 1.2f, new(new(0x8F, 0xE3, 0xD2), 0.5f, 16, Patterns.Dots(new(0x8F, 0xE8, 0xD4), new(0xE9, 0xFF, 0xF6), 0.16f), Glow: 0.7f))
        .Tube(x, 0.24f, 1.44f, 0.12f, 0.16f, Chrome, 0.08f, 0.06f);

    public static Model Lamp()
    {
        var glow = new Stuff(new(0xFF, 0x9E, 0xB0), 0.5f, 14, Patterns.Stripes(new(0xFF, 0xA8, 0xB8), new(0xFF, 0xCA, 0xD2), 0.16f, lengthwise: true), Glow: 0.6f);
        var piece = new Model("diner-lamp", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.3f, 0.07f, Chrome, 0.26f, 0.03f)
            .Tube(0.5f, 0.5f, 0.06f, 0.14f, 0.16f, Chrome, 0.07f, 0.02f)
            .Ball(0.5f, 0.5f, 0.18f, 0.1f, Chrome)
            .Tube(0.5f, 0.5f, 0.34f, 0.18f, 1.05f, glow, 0.33f, 0.06f)
            .Tube(0.5f, 0.5f, 1.35f, 0.35f, 0.07f, Chrome, round: 0.03f);
        foreach (var (z, radius) in new[] { (1.4f, 0.31f), (1.54f, 0.24f), (1.67f, 0.16f) })
        {
            piece.Slab(Outline.Scallop(radius * 2.1f, radius * 2.1f, 9, 0.12f), 0.5f, 0.5f, z, 0.17f, Cream with { Glow = 0.3f }, 0.08f);
        }
        return piece
            .Tube(0.68f, 0.6f, 1.5f, 0.04f, 0.72f, Cloth(Cherry, Patterns.Stripes(Milk, Cherry, 0.16f))).Lean(6, 16)
            .Ball(0.48f, 0.48f, 1.8f, 0.12f, Red)
            .Tube(0.48f, 0.48f, 2.02f, 0.012f, 0.2f, Paint(Palette.Leaf)).Lean(0, -18)
            .Glow(0.5f, 0.5f, 0.95f, 0.55f);
    }

    public static Model Waiter()
    {
        var coat = Paint(new(0x5E, 0x58, 0x8C));
        return new Model("diner-waiter", 1, 1)
            .Skate(0.26f).Skate(0.54f)
            .Ball(0.4f, 0.5f, 0.26f, 0.33f, coat, 1.45f)
            .Ball(0.38f, 0.41f, 0.32f, 0.27f, Cream, 1.5f)
            .Ball(0.4f, 0.5f, 1.06f, 0.28f, coat)
            .Feature(0, 0.17f, 1.2f, 0.135f, Cream, 1.05f).Feature(46, 0.17f, 1.2f, 0.135f, Cream, 1.05f)
            .Feature(2, 0.29f, 1.32f, 0.035f, Paint(Plum), 1.3f).Feature(44, 0.29f, 1.32f, 0.035f, Paint(Plum), 1.3f)
            .Feature(23, 0.29f, 1.22f, 0.075f, Paint(new(0xFF, 0xA8, 0x45)), 0.6f)
            .Feature(0, 0.3f, 1.0f, 0.075f, Red).Feature(46, 0.3f, 1.0f, 0.075f, Red).Feature(23, 0.34f, 1.03f, 0.045f, Red)
            .Tube(0.1f, 0.5f, 0.5f, 0.08f, 0.5f, coat, round: 0.075f).Lean(0, 14)
            .Box(0.03f, 0.42f, 0.42f, 0.1f, 0.18f, 0.34f, Cloth(Cherry, Patterns.Gingham(Milk, Cherry, 0.1f)), 0.04f, 0.045f)
            .Tube(0.68f, 0.46f, 0.9f, 0.08f, 0.5f, coat, round: 0.075f).Lean(0, 26)
            .Tube(0.82f, 0.44f, 1.36f, 0.2f, 0.035f, Chrome, 0.22f, 0.012f)
            .Shake(0.74f, 0.47f, 1.39f, Strawberry, 0.9f).Shake(0.9f, 0.38f, 1.39f, Minty, 0.9f)
            .Box(0.24f, 0.42f, 1.56f, 0.32f, 0.22f, 0.13f, White, 0.03f, 0.05f)
            .Box(0.22f, 0.4f, 1.54f, 0.36f, 0.26f, 0.07f, Red, 0.025f, 0.06f);
    }

    /// <summary>An eye, beak or bow so many degrees round the waiter's head; 23 looks straight at the guests.</summary>
    private static Model Feature(this Model piece, float turn, float far, float z, float radius, Stuff material, float squash = 1)
    {
        var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
        return piece.Ball(0.4f - s * far, 0.5f - c * far, z, radius, material, squash);
    }

    private static Model Skate(this Model piece, float x) => piece
        .Flank(Outline.Ellipse(0.13f, 0.13f), x - 0.05f, 0.28f, 0.065f, 0.1f, Paint(Sunny), 0.03f)
        .Flank(Outline.Ellipse(0.13f, 0.13f), x - 0.05f, 0.58f, 0.065f, 0.1f, Paint(Sunny), 0.03f)
        .Box(x - 0.09f, 0.18f, 0.11f, 0.18f, 0.5f, 0.04f, Chrome, 0.015f, 0.05f)
        .Box(x - 0.1f, 0.16f, 0.14f, 0.2f, 0.52f, 0.16f, Red, 0.07f, 0.09f);

    public static Model Pump()
    {
        var gold = new Stuff(new(0xFF, 0x8E, 0x3A), 0.4f, 12, Glow: 0.3f);
        var piece = new Model("diner-pump", 1, 1)
            .Box(0.1f, 0.16f, 0, 0.8f, 0.7f, 0.12f, Chrome, 0.04f, 0.14f)
            .Box(0.16f, 0.22f, 0.1f, 0.68f, 0.58f, 0.78f, Red, 0.04f, 0.16f)
            .Box(0.13f, 0.19f, 0.87f, 0.74f, 0.64f, 0.07f, Chrome, 0.03f, 0.18f)
            .Box(0.16f, 0.22f, 0.93f, 0.68f, 0.58f, 0.6f, Red, 0.12f, 0.16f)
            .Board(Outline.Ellipse(0.42f, 0.42f), 0.5f, 0.17f, 1.2f, 0.07f, Chrome, 0.03f)
            .Print(0.5f, 0.17f, 1.2f, Gauge, outline: Outline.Ellipse(0.32f, 0.32f));
        for (var i = 0; i < 4; i++)
        {
            piece.Box(0.28f, 0.19f, 0.24f + i * 0.14f, 0.44f, 0.05f, 0.07f, White, 0.02f, 0.03f);
            piece.Box(0.28f, 0.78f, 0.24f + i * 0.14f, 0.44f, 0.05f, 0.07f, White, 0.02f, 0.03f);
        }
        return piece
            .Print(0.13f, 0.5f, 0.82f, Hose, 0.2f).Lean(0, 90)
            .Box(0.05f, 0.32f, 1.14f, 0.13f, 0.13f, 0.18f, Chrome, 0.04f, 0.05f)
            .Box(0.05f, 0.56f, 0.72f, 0.12f, 0.14f, 0.34f, Chrome, 0.04f, 0.05f)
            .Tube(0.5f, 0.5f, 1.5f, 0.24f, 0.12f, Chrome, 0.27f, 0.03f)
            .Puff(0.5f, 0.5f, 1.57f, 0.42f, new(new(0x9A, 0xE0, 0xEC), 0.3f, 14, Glow: 0.35f))
            .Flank(Outline.Polygon(0.04f, new(0.16f, 0), new(-0.12f, 0.17f), new(-0.05f, 0), new(-0.12f, -0.17f)), 0.56f, 0.34f, 2.0f, 0.05f, gold, 0.02f).Lean(0, 45)
            .Flank(Outline.Ellipse(0.4f, 0.28f), 0.38f, 0.46f, 2.0f, 0.2f, gold, 0.09f).Lean(0, 45)
            .Ball(0.32f, 0.5f, 1.99f, 0.032f, Paint(Plum))
            .Puff(0.42f, 0.57f, 2.16f, 0.035f, Bubble).Puff(0.4f, 0.6f, 2.26f, 0.025f, Bubble)
            .Puff(0.5f, 0.5f, 1.57f, 0.42f, Glass)
            .Tube(0.5f, 0.5f, 2.35f, 0.2f, 0.08f, Chrome, 0.14f, 0.03f)
            .Ball(0.5f, 0.5f, 2.41f, 0.09f, Red);
    }

    public static Model Gumballs()
    {
        SKColor[] flavours = [Cherry, Sunny, Minty.Deep(0.15f), Lilac, new(0xFF, 0x9F, 0x5A), Strawberry, Sky];
        var piece = new Model("diner-gumballs", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.3f, 0.09f, Chrome, 0.26f, 0.035f)
            .Tube(0.5f, 0.5f, 0.08f, 0.1f, 0.44f, Red, 0.08f)
            .Tube(0.5f, 0.5f, 0.5f, 0.3f, 0.5f, Red, 0.2f, 0.05f)
            .Board(Outline.Ellipse(0.2f, 0.2f), 0.5f, 0.2f, 0.76f, 0.07f, Chrome, 0.025f)
            .Box(0.42f, 0.16f, 0.74f, 0.16f, 0.05f, 0.04f, Chrome, 0.015f, 0.015f)
            .Tube(0.5f, 0.5f, 0.98f, 0.24f, 0.07f, Chrome, 0.28f, 0.025f);
        for (var i = 0; i < 70; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.39996f);
            var up = 1 - 2 * (i + 0.5f) / 70;
            var side = MathF.Sqrt(1 - up * up) * 0.29f;
            if (up < 0.45f)
            {
                piece.Puff(0.5f + c * side, 0.5f + s * side, 1.3f + up * 0.29f, 0.075f, Enamel(flavours[i % flavours.Length]));
            }
        }
        return piece
            .Puff(0.5f, 0.5f, 1.0f, 0.39f, Glass)
            .Tube(0.5f, 0.5f, 1.72f, 0.2f, 0.08f, Red, 0.17f, 0.03f)
            .Ball(0.5f, 0.5f, 1.77f, 0.07f, Chrome);
    }

    public static Model Rug() => new Model("diner-rug", 3, 3, Stand.Rug)
        .Slab(Outline.Ellipse(2.94f, 2.94f), 1.5f, 1.5f, 0, 0.045f, Cloth(Ink, Pictures.Once(3, 3, canvas => Record(canvas, 0, 0, 1.5f))), 0.02f);

    public static Model Window() => new Model("diner-window", 2, 0, Stand.Wall)
        .Board(Outline.Rectangle(1.76f, 1.6f, 0.3f), 1, -0.1f, 0.86f, 0.1f, Chrome, 0.045f)
        .Print(1, -0.1f, 0.86f, Pictures.Outside(1.5f, 1.34f), 0.85f, Outline.Rectangle(1.5f, 1.34f, 0.2f))
        .Box(0.06f, -0.42f, 0, 1.88f, 0.42f, 0.1f, Red, 0.04f)
        .Pie(0.62f, -0.24f, 0.1f)
        .Awning();

    private static Model Awning(this Model piece)
    {
        piece.Board(Outline.Rectangle(2, 0.54f, 0.04f), 1, -0.22f, 1.92f, 0.05f, Cloth(Cherry, Patterns.Stripes(Milk, Cherry, 0.4f, lengthwise: true)), 0.02f).Lean(50);
        for (var i = 0; i < 10; i++)
        {
            piece.Board(Outline.Arch(0.2f, 0.2f, 0.03f, 0.095f), 0.1f + i * 0.2f, -0.42f, 1.68f, 0.04f, Cloth(i % 2 == 0 ? Cherry : Milk), 0.015f);
        }
        return piece;
    }

    public static Model Sign() => new Model("diner-sign", 1.2f, 0, Stand.Wall)
        .Board(Outline.Scallop(1.26f, 1.26f, 12, 0.05f), 0.6f, -0.08f, 0.64f, 0.08f, Chrome, 0.035f)
        .Board(Outline.Ellipse(1.08f, 1.08f), 0.6f, -0.11f, 0.64f, 0.05f, Paint(Ink), 0.02f)
        .Print(0.6f, -0.11f, 0.64f, Neon, 0.95f);

    public static Model Clock() => new Model("diner-clock", 1, 0, Stand.Wall)
        .Box(0.41f, -0.08f, 0, 0.18f, 0.08f, 0.46f, Red, 0.035f, 0.035f)
        .Box(0.44f, -0.07f, 0.42f, 0.12f, 0.06f, 0.2f, Chrome, 0.025f, 0.025f)
        .Board(Outline.Ellipse(1.1f, 1.1f), 0.5f, -0.1f, 1.06f, 0.1f, Paint(Ink), 0.045f)
        .Board(Outline.Scallop(0.94f, 0.9f, 7, 0.1f), 0.5f, -0.13f, 1.06f, 0.05f, Cream, 0.02f)
        .Board(Outline.Ellipse(0.4f, 0.4f), 0.5f, -0.18f, 1.06f, 0.07f, Enamel(Sunny), 0.033f)
        .Print(0.5f, -0.19f, 1.06f, Cutlery);
}
