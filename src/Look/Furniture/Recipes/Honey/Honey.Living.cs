using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Seats, screens, shelves and music.</summary>
public static partial class Honey
{
    public static Model Sofa() => Seat("honey-sofa", 2)
        .Throw(0.7f, 0.815f, 1.51f, 0.34f, 0.56f, 0.56f, Squares, 0.15f, turned: true)
        .Slab(Hexagon(0.54f, 0.08f), 1.5f, 0.5f, 0.86f, 0.2f, Mustard, 0.09f).Lean(-64, 0, -8)
        .Pillow(0.48f, 0.52f, 0.9f, 0.5f, 0.46f, 0.25f, Check).Lean(-62, 0, 12)
        .Bee(1.62f, 0.82f, 1.54f, 200);

    public static Model Armchair() => Seat("honey-armchair", 1)
        .Slab(Hexagon(0.48f, 0.08f), 0.5f, 0.5f, 0.84f, 0.2f, Mustard, 0.09f).Lean(-64)
        .Throw(0.12f, 0.48f, 0.955f, 0.35f, 0.5f, 0.52f, Squares, 0.17f)
        .Board(Hexagon(0.3f), 0.5f, 0.965f, 0.72f, 0.02f, Mustard, 0.008f).Lean(0, 0, 12);

    private static Model Seat(string name, int seats)
    {
        var width = (seats - 0.44f) / seats;
        var piece = new Model(name, seats, 1)
            .Legs(0.16f, 0.18f, seats - 0.32f, 0.66f, 0.2f, 0.08f, Walnut)
            .Box(0.1f, 0.1f, 0.15f, seats - 0.2f, 0.82f, 0.3f, Velvet, 0.08f, 0.12f)
            .Board(Outline.Arch(seats - 0.12f, 1.28f, 0.34f), seats / 2f, 0.66f, 0.86f, 0.31f, Velvet, 0.14f);
        foreach (var i in seats == 1 ? [0, 1, 2] : new[] { 0, 3, 4, 5 }) // the sofa's throw hides two buttons
        {
            var (x, z) = (0.5f + (i - (seats * 3 - 1) / 2f) * 0.27f + (seats - 1) / 2f, i % 2 == 0 ? 1.2f : 1.02f);
            piece.Ball(x, 0.67f, z, 0.032f, Velvet).Ball(x, 0.965f, z - 0.1f, 0.032f, Velvet);
        }
        for (var i = 0; i < seats; i++)
        {
            piece.Soft(0.22f + i * width, 0.04f, 0.42f, width, 0.7f, 0.27f, Velvet, 0.05f, 0.14f)
                .Spot(0.22f + (i + 0.5f) * width, 0.4f, 0.72f);
        }
        return piece.Arm(0.12f).Arm(seats - 0.12f);
    }

    /// <summary>A rolled arm with a wooden rosette.</summary>
    private static Model Arm(this Model piece, float x) => piece
        .Box(x - 0.1f, 0.06f, 0.14f, 0.2f, 0.86f, 0.6f, Velvet, 0.06f, 0.07f)
        .Board(Outline.Ellipse(0.32f, 0.32f), x, 0.03f, 0.78f, 0.92f, Velvet, 0.06f)
        .Board(Outline.Ellipse(0.2f, 0.2f), x, 0.01f, 0.78f, 0.05f, Oak, 0.02f);

    public static Model CoffeeTable() => new Model("honey-coffee-table", 2, 1)
        .Legs(0.26f, 0.24f, 1.48f, 0.52f, 0.5f, 0.075f, Walnut)
        .Slab(Outline.Rectangle(1.6f, 0.62f, 0.25f), 1, 0.5f, 0.17f, 0.05f, Oak, 0.02f)
        .Box(0.5f, 0.34f, 0.22f, 0.4f, 0.3f, 0.05f, Paint(Teal), 0.02f, 0.03f).Box(0.53f, 0.35f, 0.27f, 0.38f, 0.28f, 0.04f, Paint(Sunny), 0.02f, 0.03f)
        .Tube(1.34f, 0.5f, 0.22f, 0.17f, 0.14f, Wicker, 0.19f).Ball(1.3f, 0.47f, 0.3f, 0.09f, Cloth(Coral, Patterns.Knit(Coral, 0.05f))).Ball(1.42f, 0.54f, 0.3f, 0.08f, Cloth(Teal, Patterns.Knit(Teal, 0.05f)))
        .Slab(Outline.Rectangle(1.94f, 0.96f, 0.42f), 1, 0.5f, 0.48f, 0.11f, Oak)
        .Slab(Hexagon(0.72f, 0.06f), 0.62f, 0.5f, 0.59f, 0.035f, Walnut, 0.015f)
        .Teapot(0.7f, 0.56f, 0.625f)
        .Cup(0.46f, 0.4f, 0.625f).Cup(1.14f, 0.28f, 0.59f)
        .Tube(1.46f, 0.54f, 0.59f, 0.22f, 0.03f, Ivory, 0.25f, 0.01f)
        .Tube(1.4f, 0.56f, 0.62f, 0.08f, 0.05f, Biscuit).Tube(1.54f, 0.54f, 0.62f, 0.08f, 0.05f, Biscuit).Tube(1.46f, 0.46f, 0.63f, 0.08f, 0.05f, Biscuit).Tube(1.48f, 0.55f, 0.67f, 0.08f, 0.05f, Biscuit);

    private static Model Teapot(this Model piece, float x, float y, float z) => piece
        .Strand(t => new(x + 0.13f + 0.1f * MathF.Sin(t * MathF.PI), y, z + 0.07f + 0.13f * t), 0.018f, Enamel(Teal))
        .Ball(x, y, z, 0.15f, Enamel(Teal), 0.84f)
        .Bow(new(x - 0.1f, y, z + 0.08f), new(x - 0.22f, y, z + 0.08f), new(x - 0.23f, y, z + 0.22f), 0.035f, Enamel(Teal), 0.022f)
        .Tube(x, y, z + 0.235f, 0.075f, 0.03f, Enamel(Teal.Pale(0.2f))).Ball(x, y, z + 0.255f, 0.03f, Brass);

    private static Model Cup(this Model piece, float x, float y, float z) => piece
        .Tube(x, y, z, 0.1f, 0.015f, Ivory, 0.13f, 0.006f)
        .Bowl(Outline.Ellipse(0.18f, 0.18f), x, y, z + 0.015f, 0.13f, 0.025f, 0.035f, Ivory, Enamel(Amber), widen: 0.03f);

    public static Model Television()
    {
        var piece = new Model("honey-tv", 2, 1)
            .Legs(0.2f, 0.26f, 1.6f, 0.5f, 0.24f, 0.06f, Walnut)
            .Box(0.04f, 0.16f, 0.2f, 1.92f, 0.76f, 0.6f, Oak, 0.05f, 0.1f)
            .Board(Outline.Rectangle(1.7f, 0.42f, 0.06f), 1, 0.91f, 0.5f, 0.03f, Wheat with { Pattern = Painted(1.7f, 0.42f, new(0xF3, 0xC8, 0x92)), Lay = Lay.Over }, 0.012f);
        foreach (var x in new[] { 0.12f, 1.04f })
        {
            piece.Box(x, 0.12f, 0.27f, 0.84f, 0.06f, 0.46f, Wheat, 0.025f).Board(Outline.Rectangle(0.64f, 0.28f, 0.03f), x + 0.42f, 0.11f, 0.5f, 0.03f, Webbing, 0.01f);
        }
        return piece
            .Ball(0.9f, 0.09f, 0.46f, 0.035f, Brass).Ball(1.1f, 0.09f, 0.46f, 0.035f, Brass)
            .Tube(0.46f, 0.56f, 0.79f, 0.05f, 0.1f, Brass).Tube(1.4f, 0.56f, 0.79f, 0.05f, 0.1f, Brass)
            .Box(0.22f, 0.34f, 0.87f, 1.42f, 0.46f, 1.02f, Walnut, 0.1f, 0.13f)
            .Box(0.28f, 0.29f, 0.93f, 1.3f, 0.1f, 0.9f, Ivory, 0.045f, 0.08f)
            .Board(Outline.Rectangle(1.0f, 0.78f, 0.2f), 0.84f, 0.27f, 1.38f, 0.05f, Walnut, 0.02f)
            .Print(0.84f, 0.27f, 1.38f, Film, 0.75f, Outline.Rectangle(0.92f, 0.7f, 0.18f))
            .Board(Outline.Ellipse(0.13f, 0.13f), 1.46f, 0.25f, 1.62f, 0.06f, Velvet, 0.02f).Board(Outline.Ellipse(0.13f, 0.13f), 1.46f, 0.25f, 1.44f, 0.06f, Enamel(Teal), 0.02f)
            .Board(Outline.Rectangle(0.16f, 0.26f, 0.03f), 1.46f, 0.28f, 1.16f, 0.02f, Webbing, 0)
            .Board(Outline.Rectangle(1.1f, 0.72f, 0.1f), 0.93f, 0.79f, 1.38f, 0.03f, Oak with { Pattern = Vents, Lay = Lay.Over }, 0.01f)
            .Rod(new(0.93f, 0.56f, 1.88f), new(0.56f, 0.56f, 2.4f), 0.016f, Brass).Rod(new(0.93f, 0.56f, 1.88f), new(1.3f, 0.56f, 2.4f), 0.016f, Brass)
            .Ball(0.55f, 0.56f, 2.38f, 0.04f, Velvet).Ball(1.31f, 0.56f, 2.38f, 0.04f, Velvet)
            .Tube(0.93f, 0.56f, 1.87f, 0.1f, 0.05f, Brass, 0.05f)
            .HoneyJar(1.8f, 0.46f, 0.8f, 0.1f);
    }

    /// <summary>Slots in the back of the set, and a sticker.</summary>
    private static readonly Pattern Vents = Pictures.Once(1.2f, 0.8f, canvas =>
    {
        canvas.Clear(Wood);
        using var slot = Patterns.Stroke(Cocoa, 0.035f);
        for (var i = 0; i < 6; i++)
        {
            canvas.DrawLine(-0.42f, -0.24f + i * 0.08f, 0.06f, -0.24f + i * 0.08f, slot);
        }
        Daisy(canvas, 0.3f, 0.02f, 0.3f);
    });

    public static Model Bookcase()
    {
        var piece = new Model("honey-bookcase", 2, 1)
            .Box(0.06f, 0.28f, 0, 1.88f, 0.64f, 0.16f, Walnut)
            .Box(0.1f, 0.86f, 0.1f, 1.8f, 0.06f, 2.5f, Walnut, 0.02f)
            .Board(Outline.Rectangle(1.5f, 2.1f, 0.1f), 1, 0.91f, 1.36f, 0.03f, Wheat with { Pattern = Painted(1.5f, 2.1f, new(0xF3, 0xC8, 0x92)), Lay = Lay.Over }, 0.01f)
            .Box(0.04f, 0.26f, 0.1f, 0.11f, 0.68f, 2.55f, Oak)
            .Box(1.85f, 0.26f, 0.1f, 0.11f, 0.68f, 2.55f, Oak)
            .Box(0, 0.22f, 2.6f, 2, 0.74f, 0.12f, Oak);
        for (var level = 0; level < 3; level++)
        {
            var z = 0.16f + level * 0.82f;
            piece.Box(0.13f, 0.28f, z, 1.74f, 0.6f, 0.08f, Oak, 0.03f, 0.04f);
            piece.Books(0.18f, 0.4f, z + 0.08f, level == 1 ? 0.85f : 1.2f, 0.6f, 5 + level);
        }
        return piece
            .Tube(1.45f, 0.55f, 1.06f, 0.15f, 0.22f, Paint(Blush), 0.18f)
            .Ball(1.45f, 0.55f, 1.22f, 0.2f, Paint(Palette.Leaf))
            .HoneyJar(1.62f, 0.54f, 0.24f, 0.13f)
            .Board(Hexagon(0.36f), 1.62f, 0.6f, 2.08f, 0.05f, Paint(Sunny)).Lean(10)
            .Box(0.3f, 0.4f, 2.72f, 0.62f, 0.4f, 0.26f, Wicker, 0.06f, 0.1f)
            .Board(Outline.Crest(1.7f, 0.44f, 5), 1, 0.24f, 2.9f, 0.08f, Oak)
            .Bee(0.62f, 0.6f, 3.07f, 220);
    }

    public static Model Fireplace()
    {
        var piece = new Model("honey-fireplace", 2, 1)
            .Box(0, 0.02f, 0, 2, 0.96f, 0.1f, Paint(new(0xF0, 0xDC, 0xC8)), 0.04f)
            .Box(0.14f, 0.34f, 0.08f, 1.72f, 0.6f, 1.5f, Brick, 0.03f, 0.04f)
            .Print(1, 0.34f, 0.56f, Pictures.Fire, 0.8f, Outline.Arch(1.0f, 0.92f, 0.42f))
            .Box(0.1f, 0.26f, 0.08f, 0.34f, 0.12f, 1.36f, Brick, 0.03f, 0.03f).Box(1.56f, 0.26f, 0.08f, 0.34f, 0.12f, 1.36f, Brick, 0.03f, 0.03f)
            .Box(0.5f, 0.5f, 1.62f, 1.0f, 0.42f, 1.3f, Brick, 0.03f, 0.04f)
            .Board(Outline.Arch(0.5f, 0.5f, 0.24f), 1, 0.93f, 0.48f, 0.04f, Iron, 0.015f).Board(Outline.Rectangle(0.2f, 0.05f, 0.02f), 1, 0.97f, 0.5f, 0.03f, Brass, 0.01f)
            .Board(Hexagon(0.56f, 0.05f), 1, 0.44f, 2.24f, 0.06f, Oak, 0.025f).Board(Hexagon(0.42f), 1, 0.41f, 2.24f, 0.04f, Ivory with { Pattern = Badge }, 0.015f)
            .Box(0.02f, 0.18f, 1.5f, 1.96f, 0.78f, 0.13f, Oak)
            .Box(0.42f, 0.4f, 2.9f, 1.16f, 0.56f, 0.1f, Paint(new(0xF0, 0xDC, 0xC8)), 0.04f);
        foreach (var (x, tall) in new[] { (0.18f, 0.22f), (0.34f, 0.14f) })
        {
            piece.Tube(x, 0.5f, 1.63f, 0.065f, tall, Linen).Ball(x, 0.5f, 1.63f + tall, 0.032f, Lit(Sunny), 1.4f);
        }
        for (var i = 0; i < 9; i++)
        {
            var t = i / 8f;
            piece.Ball(0.22f + 1.5f * t, 0.15f, 1.48f - 0.3f * MathF.Sin(t * MathF.PI), i % 2 == 0 ? 0.075f : 0.05f, i % 2 == 0 ? Cloth(Amber) : Paint(Palette.Leaf));
        }
        return piece
            .HoneyJar(1.7f, 0.5f, 1.63f, 0.13f)
            .Glow(1, 0.2f, 0.5f, 0.7f);
    }

    private static readonly Pattern Badge = Pictures.Once(0.5f, 0.5f, canvas =>
    {
        canvas.Clear(Milk);
        DrawBee(canvas, 0, 0.04f, 0.32f, -12);
    });

    public static Model Piano() => new Model("honey-piano", 2, 1)
        .Box(0.05f, 0.52f, 0, 1.9f, 0.4f, 1.9f, Walnut, 0.05f)
        .Board(Outline.Rectangle(1.7f, 1.6f, 0.08f), 1, 0.91f, 0.96f, 0.03f, Oak with { Pattern = Painted(1.7f, 1.6f, new(0xE4, 0xA8, 0x6C)), Lay = Lay.Over }, 0.01f)
        .Box(0, 0.46f, 1.88f, 2, 0.52f, 0.09f, Walnut, 0.04f)
        .Board(Hexagon(0.4f), 0.34f, 0.49f, 1.5f, 0.04f, Oak, 0.015f).Board(Hexagon(0.4f), 1.66f, 0.49f, 1.5f, 0.04f, Oak, 0.015f)
        .Board(Outline.Rectangle(1.5f, 0.64f, 0.06f), 1, 0.49f, 0.46f, 0.04f, Oak, 0.015f)
        .Box(0.06f, 0.14f, 0, 0.13f, 0.4f, 0.98f, Walnut, 0.04f).Box(1.81f, 0.14f, 0, 0.13f, 0.4f, 0.98f, Walnut, 0.04f)
        .Box(0.05f, 0.08f, 0.92f, 1.9f, 0.48f, 0.12f, Walnut, 0.04f)
        .Box(0.2f, 0.1f, 1.03f, 1.6f, 0.3f, 0.05f, Cloth(Milk, Pictures.Keys), 0.01f, 0.01f)
        .Box(0.62f, 0.44f, 1.24f, 0.76f, 0.07f, 0.05f, Brass, 0.02f, 0.02f)
        .Board(Outline.Rectangle(0.64f, 0.44f, 0.02f), 1, 0.45f, 1.5f, 0.02f, Cloth(Milk, Tune), 0)
        .Metronome(0.36f, 0.7f, 1.97f)
        .Tube(1.62f, 0.72f, 1.97f, 0.1f, 0.2f, Enamel(Teal), 0.13f).Leaves(Sprout(10, 0.32f), 1.62f, 0.72f, 2.14f, 0.16f, 0.3f, Foliage(Palette.Leaf))
        .Box(0.84f, 0.58f, 1.97f, 0.46f, 0.3f, 0.07f, Paint(Sunny), 0.02f).Box(0.88f, 0.6f, 2.04f, 0.4f, 0.26f, 0.06f, Velvet, 0.02f)
        .Bee(1.1f, 0.7f, 2.2f, 235);

    private static Model Metronome(this Model piece, float x, float y, float z) => piece
        .Box(-0.14f, -0.14f, 0, 0.28f, 0.28f, 0.44f, Oak, 0.02f, 0.03f).Bend(p => new(x + p.X * (1 - 1.2f * p.Z), y + p.Y * (1 - 1.2f * p.Z), z + p.Z)).Rod(new(x, y - 0.13f, z + 0.08f), new(x + 0.1f, y - 0.1f, z + 0.5f), 0.012f, Brass).Ball(x + 0.07f, y - 0.12f, z + 0.32f, 0.035f, Brass);

    /// <summary>The flight of the bee, as a melody.</summary>
    private static readonly Pattern Tune = Pictures.Once(0.68f, 0.48f, canvas =>
    {
        canvas.Clear(Milk);
        using var line = Patterns.Stroke(new(0xD8, 0xC4, 0xC4), 0.008f);
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < 4; i++)
            {
                canvas.DrawLine(-0.28f, -0.17f + row * 0.2f + i * 0.04f, 0.28f, -0.17f + row * 0.2f + i * 0.04f, line);
            }
            for (var i = 0; i < 6; i++)
            {
                var (x, y) = (-0.23f + i * 0.09f, -0.11f + row * 0.2f + 0.045f * MathF.Sin(i * 1.4f + row));
                using var stem = Patterns.Stroke(Cocoa, 0.01f);
                canvas.DrawLine(x + 0.018f, y, x + 0.018f, y - 0.075f, stem);
                Pictures.Draw(canvas, Cocoa, Shapes.Build(p => p.AddOval(new(x - 0.022f, y - 0.015f, x + 0.022f, y + 0.018f))));
            }
        }
    });

    /// <summary>Its shade is an old straw hive, and the bees still think it is theirs.</summary>
    public static Model FloorLamp()
    {
        var glow = Straw with { Glow = 0.6f };
        var piece = new Model("honey-lamp", 1, 1)
            .Slab(Hexagon(0.62f, 0.06f), 0.5f, 0.5f, 0, 0.08f, Walnut, 0.035f)
            .Tube(0.5f, 0.5f, 0.07f, 0.05f, 0.5f, Oak, 0.035f).Ball(0.5f, 0.5f, 0.52f, 0.07f, Oak, 0.7f).Tube(0.5f, 0.5f, 0.6f, 0.035f, 1.1f, Oak);
        foreach (var (z, radius) in new[] { (1.6f, 0.4f), (1.74f, 0.41f), (1.88f, 0.39f), (2.02f, 0.33f), (2.15f, 0.23f) })
        {
            piece.Tube(0.5f, 0.5f, z, radius, 0.16f, glow, radius, 0.078f);
        }
        return piece
            .Ball(0.5f, 0.5f, 2.26f, 0.06f, Oak)
            .Board(Outline.Arch(0.2f, 0.22f, 0.1f, 0.02f), 0.5f, 0.09f, 1.78f, 0.04f, Paint(Cocoa), 0.01f)
            .Bee(-0.04f, 0.3f, 2.1f, 10).Bee(0.94f, 0.2f, 2.28f, 200).Bee(0.9f, 0.9f, 1.7f, 130)
            .Glow(0.5f, 0.5f, 1.9f, 1.0f);
    }
}
