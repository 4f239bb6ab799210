using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Tables, chairs and everything for cooking.</summary>
public static partial class Honey
{
    /// <summary>The very first one: a bit wobbly, newly painted, with a heart.</summary>
    public static Model FirstChair() => new Model("honey-first-chair", 1, 1)
        .Legs(0.22f, 0.2f, 0.56f, 0.54f, 0.62f, 0.06f, Ivory)
        .Box(0.2f, 0.44f, 0.24f, 0.6f, 0.06f, 0.06f, Ivory, 0.025f, 0.03f)
        .Box(0.12f, 0.1f, 0.6f, 0.76f, 0.76f, 0.1f, Paint(Teal), 0.045f, 0.1f)
        .Slab(Outline.Rectangle(0.66f, 0.64f, 0.2f), 0.5f, 0.46f, 0.69f, 0.14f, Checked, 0.06f).Spot(0.5f, 0.44f, 0.83f)
        .Tube(0.22f, 0.8f, 0.68f, 0.05f, 0.5f, Ivory).Tube(0.78f, 0.8f, 0.68f, 0.05f, 0.5f, Ivory)
        .Board(Outline.Arch(0.8f, 0.72f, 0.3f, 0.08f), 0.5f, 0.75f, 1.44f, 0.1f, Paint(Teal))
        .Board(Outline.Heart(0.36f), 0.5f, 0.72f, 1.46f, 0.05f, Ivory, 0.02f).Board(Outline.Heart(0.36f), 0.5f, 0.84f, 1.46f, 0.04f, Ivory, 0.018f)
        .Ball(0.2f, 0.72f, 0.76f, 0.06f, Velvet).Ball(0.8f, 0.72f, 0.76f, 0.06f, Velvet);

    public static Model Chair() => new Model("honey-chair", 1, 1)
        .Legs(0.24f, 0.22f, 0.52f, 0.52f, 0.62f, 0.065f, Oak)
        .Box(0.14f, 0.12f, 0.6f, 0.72f, 0.74f, 0.1f, Oak, 0.05f, 0.14f)
        .Soft(0.19f, 0.15f, 0.69f, 0.62f, 0.62f, 0.13f, Check, 0.03f).Spot(0.5f, 0.44f, 0.84f)
        .Tube(0.24f, 0.79f, 0.68f, 0.045f, 0.56f, Oak).Tube(0.76f, 0.79f, 0.68f, 0.045f, 0.56f, Oak)
        .Board(Hexagon(0.44f, 0.05f), 0.28f, 0.75f, 1.38f, 0.1f, Oak).Board(Hexagon(0.44f, 0.05f), 0.72f, 0.75f, 1.38f, 0.1f, Oak).Board(Hexagon(0.44f, 0.05f), 0.5f, 0.75f, 1.76f, 0.1f, Oak)
        .Wax(0.28f, 1.38f, Gold).Wax(0.72f, 1.38f, Amber).Wax(0.5f, 1.76f, Milk);

    private static Model Wax(this Model piece, float x, float z, SKColor colour) => piece
        .Board(Hexagon(0.28f), x, 0.72f, z, 0.06f, Cloth(colour), 0.025f).Board(Hexagon(0.28f), x, 0.83f, z, 0.05f, Cloth(colour), 0.02f);

    /// <summary>Breakfast is ready, and so is the bee.</summary>
    public static Model Table()
    {
        var piece = new Model("honey-table", 2, 2)
            .Legs(0.26f, 0.26f, 1.48f, 1.48f, 0.94f, 0.1f, Walnut)
            .Box(0.2f, 0.2f, 0.9f, 1.6f, 1.6f, 0.17f, Walnut)
            .Box(0.03f, 0.03f, 1.06f, 1.94f, 1.94f, 0.12f, Oak, 0.05f, 0.24f)
            .Slab(Outline.Rectangle(1.3f, 1.3f, 0.06f), 1, 1, 1.17f, 0.02f, Checked, 0.008f).Lean(0, 0, 45)
            .Tube(1.02f, 1.08f, 1.19f, 0.34f, 0.04f, Walnut, 0.36f, 0.015f)
            .HoneyJar(0.9f, 1.06f, 1.23f, 0.13f)
            .Tube(1.2f, 1.2f, 1.23f, 0.09f, 0.2f, Ivory, 0.075f, 0.03f);
        var leaves = new Mesh();
        for (var i = 0; i < 5; i++)
        {
            leaves.Leaf(new(0, 0, 0), i * 2.4f, 0.2f, 0.07f, 1.4f + 0.3f * (i % 2), 0.9f);
        }
        piece.Leaves(leaves, 1.2f, 1.2f, 1.42f, 0.12f, 0.2f, Foliage(Palette.Leaf));
        foreach (var (x, y, z) in new[] { (1.14f, 1.16f, 1.62f), (1.28f, 1.2f, 1.58f), (1.2f, 1.3f, 1.68f) })
        {
            piece.Rod(new(1.2f, 1.2f, 1.42f), new(x, y, z), 0.01f, Paint(Palette.Leaf))
                .Slab(Outline.Scallop(0.16f, 0.16f, 8, 0.26f), x, y, z, 0.025f, China, 0.01f).Lean(20).Ball(x, y - 0.01f, z, 0.028f, Cloth(Gold));
        }
        return piece
            .Tube(0.42f, 0.5f, 1.18f, 0.19f, 0.03f, China, 0.23f, 0.01f).Box(0.32f, 0.42f, 1.21f, 0.2f, 0.18f, 0.05f, Toast, 0.02f, 0.05f).Slab(Outline.Ellipse(0.12f, 0.1f), 0.42f, 0.51f, 1.26f, 0.012f, Nectar, 0.005f)
            .Tube(1.56f, 0.62f, 1.18f, 0.19f, 0.03f, China, 0.23f, 0.01f).Box(1.46f, 0.54f, 1.21f, 0.2f, 0.18f, 0.05f, Toast, 0.02f, 0.05f).Slab(Outline.Ellipse(0.12f, 0.1f), 1.56f, 0.63f, 1.26f, 0.012f, Nectar, 0.005f)
            .Cup(0.34f, 1.0f, 1.18f).Cup(1.1f, 0.34f, 1.18f)
            .Bee(1.42f, 1.44f, 1.78f, 235);
    }

    public static Model Fridge() => Fridge("honey-fridge", Mint);

    /// <summary>Round shoulders, a gallery of magnets in front and a proper coil behind.</summary>
    public static Model Fridge(string name, SKColor colour)
    {
        var enamel = Enamel(colour);
        var piece = new Model(name, 1, 1)
            .Legs(0.18f, 0.2f, 0.64f, 0.62f, 0.12f, 0.07f, Brass)
            .Box(0.03f, 0.13f, 0.1f, 0.94f, 0.78f, 2.66f, enamel, 0.2f, 0.2f)
            .Box(0.05f, 0.04f, 0.18f, 0.9f, 0.13f, 1.6f, enamel, 0.06f, 0.07f).Box(0.05f, 0.04f, 1.82f, 0.9f, 0.13f, 0.82f, enamel, 0.06f, 0.07f)
            .Box(0.12f, -0.03f, 1.26f, 0.07f, 0.07f, 0.42f, Brass, 0.03f, 0.035f).Box(0.12f, -0.03f, 1.92f, 0.07f, 0.07f, 0.34f, Brass, 0.03f, 0.035f)
            .Board(Outline.Rectangle(0.36f, 0.3f, 0.01f), 0.58f, 0.02f, 1.24f, 0.015f, Cloth(Milk, Doodle), 0).Lean(0, 5)
            .Board(Outline.Heart(0.11f), 0.56f, 0, 1.42f, 0.025f, Velvet, 0.01f)
            .Board(Outline.Rectangle(0.2f, 0.2f, 0.01f), 0.74f, 0.02f, 0.84f, 0.015f, Paint(Sunny), 0).Lean(0, -6).Board(Hexagon(0.09f, 0.01f), 0.75f, 0, 0.95f, 0.025f, Paint(Amber), 0.01f)
            .Board(Outline.Scallop(0.2f, 0.2f, 8, 0.26f), 0.66f, 0.02f, 2.3f, 0.02f, China, 0.008f).Ball(0.66f, 0.02f, 2.265f, 0.035f, Cloth(Gold))
            .Board(Outline.Rectangle(0.74f, 2.1f, 0.08f), 0.5f, 0.9f, 1.5f, 0.02f, Paint(colour.Deep(0.25f)), 0.008f);
        for (var i = 0; i < 9; i++)
        {
            piece.Box(0.18f, 0.92f, 0.74f + i * 0.18f, 0.64f, 0.035f, 0.035f, Steel, 0.015f, 0.015f);
        }
        return piece
            .Box(0.22f, 0.93f, 0.24f, 0.56f, 0.06f, 0.3f, Paint(colour.Deep(0.6f)), 0.025f, 0.03f)
            .Bowl(Outline.Rectangle(0.66f, 0.46f, 0.14f), 0.46f, 0.5f, 2.75f, 0.2f, 0.05f, 0.1f, Wicker, Checked)
            .Box(0.24f, 0.4f, 2.85f, 0.44f, 0.2f, 0.18f, Toast, 0.08f, 0.09f);
    }

    /// <summary>A child's picture of home.</summary>
    private static readonly Pattern Doodle = Pictures.Once(0.38f, 0.32f, canvas =>
    {
        canvas.Clear(Milk);
        Pictures.Draw(canvas, Sky, Shapes.Build(p => p.AddRect(new(-0.2f, -0.16f, 0.2f, -0.08f))));
        Pictures.Draw(canvas, Palette.Leaf, Shapes.Build(p => p.AddRect(new(-0.2f, 0.1f, 0.2f, 0.16f))));
        Pictures.Draw(canvas, Sunny, Shapes.Build(p => p.AddCircle(0.13f, -0.09f, 0.045f)));
        Pictures.Draw(canvas, Wood, Shapes.Build(p => p.AddRect(new(-0.12f, -0.02f, 0.06f, 0.11f))));
        Pictures.Draw(canvas, Coral, Shapes.Build(p => p.AddPoly([new(-0.15f, -0.02f), new(0.09f, -0.02f), new(-0.03f, -0.11f)])));
        Pictures.Draw(canvas, Teal, Shapes.Build(p => p.AddRect(new(-0.06f, 0.03f, 0, 0.11f))));
    });

    public static Model Stove()
    {
        var piece = new Model("honey-stove", 1, 1)
            .Legs(0.14f, 0.2f, 0.72f, 0.62f, 0.14f, 0.07f, Brass)
            .Box(0.02f, 0.08f, 0.12f, 0.96f, 0.86f, 1.18f, Enamel(Milk), 0.06f, 0.08f)
            .Box(0.1f, 0.03f, 0.24f, 0.8f, 0.07f, 0.72f, Enamel(Mint), 0.03f)
            .Print(0.5f, 0.03f, 0.55f, Pictures.Oven, 0.7f, Outline.Rectangle(0.56f, 0.38f, 0.1f))
            .Box(0.16f, -0.03f, 0.82f, 0.68f, 0.06f, 0.06f, Brass, 0.025f, 0.03f)
            .Box(0.5f, -0.05f, 0.52f, 0.28f, 0.06f, 0.36f, Checked, 0.02f, 0.02f);
        for (var i = 0; i < 4; i++)
        {
            piece.Board(Outline.Ellipse(0.11f, 0.11f), 0.2f + i * 0.2f, 0.03f, 1.12f, 0.06f, Paint(i % 2 == 0 ? Coral : Sunny), 0.02f);
        }
        foreach (var (x, y) in new[] { (0.28f, 0.28f), (0.72f, 0.28f), (0.28f, 0.7f), (0.7f, 0.68f) })
        {
            piece.Tube(x, y, 1.35f, 0.17f, 0.03f, Iron, round: 0.01f);
        }
        return piece
            .Board(Outline.Rectangle(0.78f, 0.84f, 0.06f), 0.5f, 0.93f, 0.72f, 0.03f, Enamel(Mint), 0.012f).Board(Hexagon(0.4f), 0.5f, 0.95f, 0.74f, 0.03f, Enamel(Milk), 0.012f)
            .Box(0, 0.04f, 1.28f, 1, 0.94f, 0.07f, Steel, 0.03f, 0.08f)
            .Tube(0.7f, 0.68f, 1.38f, 0.21f, 0.26f, Enamel(Coral), round: 0.05f).Tube(0.7f, 0.68f, 1.64f, 0.22f, 0.05f, Enamel(Coral), 0.16f, puff: 0.05f).Ball(0.7f, 0.68f, 1.72f, 0.045f, Brass)
            .Bowl(Outline.Ellipse(0.4f, 0.4f), 0.28f, 0.3f, 1.38f, 0.07f, 0.025f, 0.04f, Iron, Iron, widen: 0.03f)
            .Slab(Outline.Scallop(0.29f, 0.27f, 6, 0.16f), 0.28f, 0.3f, 1.41f, 0.015f, China, 0.006f).Ball(0.29f, 0.3f, 1.41f, 0.065f, Nectar, 0.5f)
            .Rod(new(0.1f, 0.2f, 1.43f), new(-0.14f, 0.02f, 1.46f), 0.028f, Walnut);
    }

    public static Model Counter()
    {
        var piece = new Model("honey-counter", 2, 1)
            .Box(0.06f, 0.16f, 0, 1.88f, 0.76f, 0.16f, Walnut)
            .Box(0.02f, 0.1f, 0.12f, 1.96f, 0.84f, 1.14f, Paint(Mint), 0.03f)
            .Cupboard(0.08f).Cupboard(1.02f)
            .Board(Outline.Rectangle(1.76f, 0.86f, 0.06f), 1, 0.93f, 0.7f, 0.03f, Paint(Mint.Pale(0.25f)) with { Pattern = Painted(1.76f, 0.86f, new(0xC4, 0xEB, 0xDE)) }, 0.012f)
            .Box(0, 0.04f, 1.24f, 2, 0.94f, 0.1f, Oak, 0.04f, 0.06f)
            .Bowl(Outline.Rectangle(0.92f, 0.66f, 0.14f), 1.35f, 0.46f, 1.33f, 0.06f, 0.07f, 0.26f, China, Enamel(new(0xBF, 0xE8, 0xF4)));
        foreach (var (x, y, size) in new[] { (1.14f, 0.36f, 0.1f), (1.26f, 0.3f, 0.075f), (1.2f, 0.48f, 0.085f), (1.06f, 0.46f, 0.07f), (1.33f, 0.4f, 0.06f) })
        {
            piece.Ball(x, y, 1.35f, size, Bubble);
        }
        return piece
            .Tap(1.35f, 0.86f, 1.34f)
            .HoneyJar(0.24f, 0.72f, 1.34f, 0.13f)
            .Tube(0.52f, 0.76f, 1.34f, 0.1f, 0.22f, Enamel(Teal), 0.11f).Tube(0.5f, 0.77f, 1.5f, 0.018f, 0.3f, Oak).Lean(5, -10).Ball(0.44f, 0.75f, 1.76f, 0.05f, Oak).Tube(0.55f, 0.75f, 1.5f, 0.018f, 0.26f, Oak).Lean(-4, 12).Ball(0.62f, 0.77f, 1.72f, 0.045f, Walnut)
            .Box(0.2f, 0.14f, 1.34f, 0.54f, 0.34f, 0.045f, Walnut, 0.018f, 0.07f).Box(0.26f, 0.2f, 1.385f, 0.24f, 0.17f, 0.16f, Toast, 0.07f, 0.08f).Box(0.56f, 0.18f, 1.385f, 0.05f, 0.2f, 0.15f, Toast, 0.02f, 0.02f).Lean(0, 60)
            .Bee(0.74f, 0.6f, 1.46f, 230);
    }

    private static Model Tap(this Model piece, float x, float y, float z, float size = 1) => piece
        .Strand(t => new(x, y - 0.15f * size * (1 - MathF.Cos(t * 2.9f)), z + 0.44f * size * MathF.Sin(MathF.Min(1, t * 1.25f) * 1.9f)), 0.035f * size, Brass)
        .Ball(x - 0.12f * size, y + 0.01f, z, 0.05f * size, Brass).Ball(x + 0.12f * size, y + 0.01f, z, 0.05f * size, Brass);

    private static Model Cupboard(this Model piece, float x) => piece
        .Box(x, 0.05f, 0.2f, 0.9f, 0.06f, 0.92f, Paint(Mint.Pale(0.25f)), 0.025f)
        .Board(Hexagon(0.5f), x + 0.45f, 0.035f, 0.62f, 0.03f, Paint(Mint), 0.012f)
        .Box(x + 0.33f, 0, 1.02f, 0.24f, 0.05f, 0.045f, Brass, 0.02f, 0.022f);
}
