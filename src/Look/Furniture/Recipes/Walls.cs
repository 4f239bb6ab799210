using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Pieces for the wall: the wall is at y = 0, they stand out towards -y.</summary>
public static class Walls
{
    private static readonly Stuff Oak = Timber(Wood);
    private static readonly Stuff Walnut = Timber(DarkWood);
    private static readonly Stuff White = Paint(new(0xFF, 0xFB, 0xFA));
    private static readonly Stuff Wax = Cloth(Gold);

    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window()
    {
        var piece = Hang("honey-window", 2)
            .Print(1, 0, 0.95f, Pictures.Outside(1.5f, 1.7f), 0.85f)
            .Box(0.17f, -0.1f, 0, 0.12f, 0.1f, 1.9f, Oak).Box(1.71f, -0.1f, 0, 0.12f, 0.1f, 1.9f, Oak)
            .Box(0.17f, -0.11f, 1.8f, 1.66f, 0.11f, 0.12f, Oak)
            .Box(0.96f, -0.08f, 0.1f, 0.08f, 0.08f, 1.72f, Oak, 0.03f, 0.03f)
            .Box(0.28f, -0.07f, 1.18f, 1.44f, 0.07f, 0.07f, Oak, 0.03f, 0.03f)
            .Box(0.06f, -0.3f, 0, 1.88f, 0.3f, 0.11f, Oak)
            .Curtains(2, 2.02f, 0.42f, Cloth(Coral, Patterns.Gingham(new(0xFF, 0xF5, 0xEE), new(0xFF, 0x8C, 0x7C), 0.2f)), Walnut)
            .Tube(0.66f, -0.16f, 0.11f, 0.09f, 0.15f, Paint(Teal), 0.115f).Leaves(Tuft(0.15f), 0.66f, -0.16f, 0.24f, 0.1f, 0.2f, Honey.Foliage(Palette.Leaf));
        foreach (var (x, z) in new[] { (0.6f, 0.4f), (0.72f, 0.46f), (0.68f, 0.34f) })
        {
            piece.Ball(x, -0.2f, z, 0.045f, Paint(Coral), 0.8f);
        }
        return piece.HoneyJar(1.0f, -0.16f, 0.11f, 0.1f).Bee(1.36f, -0.2f, 0.2f, 230);
    }

    /// <summary>The way home, with a wreath of daisies.</summary>
    public static Model Door()
    {
        var piece = Hang("honey-door", 2)
            .Board(Outline.Arch(1.8f, 3.2f, 0.5f), 1, -0.1f, 1.6f, 0.1f, White, 0.04f)
            .Board(Outline.Arch(1.46f, 3.0f, 0.4f), 1, -0.14f, 1.5f, 0.05f, Paint(Teal), 0.02f)
            .Box(0.42f, -0.17f, 0.2f, 0.52f, 0.04f, 1.3f, Paint(Teal.Pale(0.12f)), 0.016f, 0.06f).Box(1.06f, -0.17f, 0.2f, 0.52f, 0.04f, 1.3f, Paint(Teal.Pale(0.12f)), 0.016f, 0.06f)
            .Board(Hexagon(0.8f, 0.05f), 1, -0.17f, 2.24f, 0.04f, White, 0.018f)
            .Print(1, -0.17f, 2.24f, Pictures.Outside(0.7f, 0.76f), 0.85f, Hexagon(0.62f, 0.04f));
        for (var i = 0; i < 12; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 12);
            piece.Board(Outline.Ellipse(0.26f, 0.12f), 1 + c * 0.46f, -0.2f, 2.24f + s * 0.46f, 0.03f, Paint(Palette.Leaf), 0.012f).Lean(0, 0, -60 + i * 30f);
            if (i % 2 == 0)
            {
                piece.Daisy(1 + c * 0.46f, -0.23f, 2.24f + s * 0.46f, 0.25f);
            }
        }
        return piece.Ball(1.6f, -0.21f, 1.36f, 0.065f, Brass);
    }

    private static Model Daisy(this Model piece, float x, float y, float z, float size) => piece
        .Board(Outline.Scallop(size, size, 9, 0.26f), x, y, z, 0.04f, White with { Glow = 0.3f }, 0.018f).Ball(x, y, z - size * 0.17f, size * 0.17f, Wax);

    public static Model Landscape() => Hang("honey-picture", 1.4f)
        .Board(Outline.Rectangle(1.4f, 1.1f, 0.05f), 0.7f, -0.09f, 0.55f, 0.09f, Walnut)
        .Print(0.7f, -0.09f, 0.55f, Evening);

    public static Model CatPortrait() => Hang("honey-portrait", 0.8f)
        .Board(Outline.Ellipse(0.86f, 1.06f), 0.4f, -0.09f, 0.53f, 0.09f, Brass)
        .Print(0.4f, -0.09f, 0.53f, Pictures.Cat, outline: Outline.Ellipse(0.68f, 0.88f))
        .Board(Outline.Ellipse(0.3f, 0.18f), 0.28f, -0.12f, 1.08f, 0.06f, Cloth(Coral), 0.025f).Lean(0, 0, 20).Board(Outline.Ellipse(0.3f, 0.18f), 0.52f, -0.12f, 1.08f, 0.06f, Cloth(Coral), 0.025f).Lean(0, 0, -20).Ball(0.4f, -0.12f, 1.0f, 0.07f, Cloth(Coral));

    /// <summary>Every hour a drop of honey.</summary>
    public static Model Clock() => Hang("honey-clock", 0.9f)
        .Rod(new(0.45f, -0.05f, 0.5f), new(0.45f, -0.05f, 0.16f), 0.014f, Brass).Ball(0.45f, -0.05f, 0.0f, 0.1f, Enamel(Amber), 1.2f).Tube(0.45f, -0.05f, 0.17f, 0.05f, 0.09f, Enamel(Amber), 0.01f, 0.01f)
        .Board(Hexagon(0.86f, 0.07f), 0.45f, -0.12f, 0.82f, 0.12f, Oak, 0.05f)
        .Board(Hexagon(0.72f, 0.05f), 0.45f, -0.14f, 0.82f, 0.04f, Wax, 0.015f)
        .Print(0.45f, -0.14f, 0.82f, Pictures.Dial, 0.5f, Outline.Ellipse(0.6f, 0.6f))
        .Bee(0.2f, -0.14f, 1.28f, 220);

    /// <summary>Four cells, each with a treasure.</summary>
    public static Model Shelf() => Hang("honey-shelf", 2)
        .Cell(0.42f, 0.42f, Coral).Cell(1.0f, 0.75f, Gold).Cell(1.58f, 0.42f, Teal).Cell(1.58f, 1.08f, Butter)
        .HoneyJar(0.42f, -0.16f, 0.15f, 0.11f)
        .Tube(1.0f, -0.17f, 0.48f, 0.1f, 0.16f, Paint(Coral), 0.13f).Leaves(Tuft(), 1, -0.17f, 0.62f, 0.16f, 0.3f, Honey.Foliage(Palette.Leaf))
        .Box(1.42f, -0.26f, 0.15f, 0.07f, 0.2f, 0.34f, Paint(Coral), 0.02f, 0.02f).Box(1.5f, -0.26f, 0.15f, 0.08f, 0.2f, 0.38f, Paint(Sunny), 0.02f, 0.02f).Box(1.59f, -0.26f, 0.15f, 0.06f, 0.2f, 0.32f, Paint(Violet), 0.02f, 0.02f).Box(1.66f, -0.26f, 0.15f, 0.07f, 0.2f, 0.36f, Paint(Palette.Leaf), 0.02f, 0.02f)
        .Ball(1.58f, -0.16f, 0.81f, 0.12f, Cloth(Teal, Patterns.Knit(Teal, 0.06f)))
        .Bee(1.0f, -0.16f, 1.2f, 230);

    /// <summary>Six little boards round a painted back.</summary>
    private static Model Cell(this Model piece, float x, float z, SKColor paint)
    {
        const float across = 0.64f;
        piece.Board(Outline.Curve(t => new Vector2(MathF.Cos(t), MathF.Sin(t)) * (across / 2 / MathF.Cos((t + MathF.PI / 6) % (MathF.PI / 3) - MathF.PI / 6)), 60), x, -0.03f, z, 0.03f, Paint(paint.Pale(0.4f)), 0);
        foreach (var i in new[] { 3, 2, 4, 1, 5, 0 })
        {
            piece.Box(-0.2f, -0.32f, across / 2 - 0.02f, 0.4f, 0.32f, 0.055f, Oak, 0.02f, 0.02f).Swing(x, z, i * 60);
        }
        return piece;
    }

    /// <summary>For everything that one looks for before leaving.</summary>
    public static Model Hooks()
    {
        var piece = Hang("honey-hooks", 2)
            .Board(Outline.Rectangle(1.9f, 0.34f, 0.12f), 1, -0.08f, 1.3f, 0.08f, Oak, 0.035f);
        for (var i = 0; i < 4; i++)
        {
            var x = 0.28f + i * 0.48f;
            piece.Board(Hexagon(0.2f), x, -0.11f, 1.32f, 0.04f, i % 2 == 0 ? Wax : Paint(Coral), 0.015f).Bow(new(x, -0.1f, 1.28f), new(x, -0.3f, 1.2f), new(x, -0.24f, 1.38f), 0.025f, Brass).Ball(x, -0.24f, 1.36f, 0.04f, Brass);
        }
        return piece
            .Drape(0.28f, -0.18f, 0.3f, 0.34f, 0.94f, 2, Cloth(Teal, Patterns.Stripes(Teal, Milk, 0.22f)))
            .Strand(t => new(0.76f + 0.16f * MathF.Sin(t * MathF.Tau), -0.2f, 1.24f - 0.5f * (0.5f - 0.5f * MathF.Cos(t * MathF.Tau))), 0.02f, Cloth(Coral))
            .Box(0.52f, -0.28f, 0.4f, 0.48f, 0.16f, 0.4f, Cloth(Coral, Daisies(new(0xFF, 0x94, 0x86), 0.3f)), 0.06f, 0.07f)
            .Rod(new(1.72f, -0.16f, 1.2f), new(1.72f, -0.16f, 0.1f), 0.02f, Oak).Tube(1.72f, -0.16f, 0.26f, 0.035f, 0.74f, Cloth(Sunny), 0.09f)
            .Slab(Outline.Ellipse(0.5f, 0.5f), 1.24f, -0.16f, 1.0f, 0.03f, Cloth(Gold), 0.012f).Lean(82).Dome(1.24f, -0.16f, 1.0f, 0.15f, 0.16f, Cloth(Gold)).Lean(82);
    }

    public static Model Mirror()
    {
        var piece = Hang("honey-mirror", 1.1f)
            .Board(Outline.Ellipse(1.06f, 1.3f), 0.55f, -0.08f, 0.7f, 0.08f, Oak, 0.035f)
            .Print(0.55f, -0.08f, 0.7f, Pictures.Mirror(0.86f, 1.1f), 0.6f, Outline.Ellipse(0.86f, 1.1f));
        foreach (var (x, z, size) in new[] { (0.16f, 0.24f, 0.3f), (0.36f, 0.08f, 0.24f), (0.06f, 0.5f, 0.2f), (0.96f, 1.16f, 0.26f), (0.78f, 1.3f, 0.2f) })
        {
            piece.Daisy(x, -0.13f, z, size);
        }
        return piece;
    }

    public static Model Garland()
    {
        var piece = Hang("honey-garland", 3).Print(1.5f, -0.11f, 0.6f, Pictures.Cord(3, 0.3f));
        SKColor[] colours = [Sunny, Coral, Butter, Teal];
        for (var i = 0; i < 8; i++)
        {
            var x = 0.2f + i * 0.37f;
            var z = 0.5f - 0.3f * (1 - MathF.Pow((x - 1.5f) / 1.5f, 2));
            piece.Tube(x, -0.12f, z + 0.2f, 0.035f, 0.08f, Walnut).Ball(x, -0.12f, z, 0.11f, new(colours[i % 4], 0.3f, 8, Glow: 0.6f)).Glow(x, -0.12f, z + 0.1f, 0.2f);
        }
        return piece;
    }

    public static Model Rainbow() => Hang("honey-rainbow", 1.4f)
        .Board(Outline.Rectangle(1.4f, 1.1f, 0.14f), 0.7f, -0.09f, 0.55f, 0.09f, White)
        .Print(0.7f, -0.09f, 0.55f, Pictures.Rainbow, outline: Outline.Rectangle(1.14f, 0.84f, 0.08f));

    /// <summary>The biggest lolly of the summer, with a view.</summary>
    public static Model ArchWindow() => Hang("sorbet-window", 2)
        .Board(Outline.Rectangle(0.32f, 0.5f, 0.15f), 1, -0.08f, 0.24f, 0.07f, Timber(new(0xF2, 0xD2, 0x9E)), 0.03f)
        .Board(Sorbet.Lolly(1.7f, 1.84f, 0.34f), 1, -0.14f, 1.2f, 0.14f, new(SorbetArt.Strawberry, 0.45f, 14, SorbetArt.Glaze(1.8f, 1.9f, SorbetArt.Strawberry, SorbetArt.Currant)), 0.06f)
        .Board(Outline.Arch(1.26f, 1.3f, 0.6f, 0.1f), 1, -0.16f, 1.1f, 0.03f, White, 0.012f)
        .Print(1, -0.16f, 1.1f, Pictures.Outside(1.1f, 1.14f), 0.85f, Outline.Arch(1.1f, 1.14f, 0.53f, 0.06f))
        .Box(0.97f, -0.2f, 0.54f, 0.06f, 0.04f, 1.12f, White, 0.018f, 0.018f).Box(0.45f, -0.2f, 1.06f, 1.1f, 0.04f, 0.06f, White, 0.018f, 0.018f)
        .Box(0.26f, -0.34f, 0.4f, 1.48f, 0.34f, 0.1f, White, 0.045f)
        .Penguin(1.4f, -0.18f, 0.5f, 0.3f, 10);

    private static Model Curtains(this Model piece, float width, float top, float drape, Stuff cloth, Stuff rod) => piece
        .Drape(drape / 2, -0.22f, 0.04f, drape, top - 0.04f, 4, cloth)
        .Drape(width - drape / 2, -0.22f, 0.04f, drape, top - 0.04f, 4, cloth)
        .Flank(Outline.Ellipse(0.07f, 0.07f), -0.08f, -0.22f, top + 0.03f, width + 0.16f, rod)
        .Ball(-0.1f, -0.22f, top - 0.04f, 0.07f, rod).Ball(width + 0.1f, -0.22f, top - 0.04f, 0.07f, rod);

    private static Mesh Tuft(float size = 0.3f)
    {
        var leaves = new Mesh();
        for (var i = 0; i < 10; i++)
        {
            leaves.Leaf(default, i * 2.4f, size, size * 0.36f, 0.8f + 0.5f * (i % 3), 1.3f);
        }
        return leaves;
    }

    /// <summary>Time for an orange.</summary>
    public static Model FlowerClock() => Hang("sorbet-clock", 1)
        .Board(Outline.Ellipse(1.08f, 1.08f), 0.5f, -0.13f, 0.54f, 0.13f, Cloth(SorbetArt.Peach, SorbetArt.Zest(SorbetArt.Peach)), 0.06f)
        .Print(0.5f, -0.135f, 0.54f, SorbetArt.Slice(0.96f, SorbetArt.Peach, new(0xFF, 0xBE, 0x7C)), 0.5f, Outline.Ellipse(0.94f, 0.94f))
        .Print(0.5f, -0.15f, 0.54f, Pictures.Once(0.8f, 0.8f, canvas =>
        {
            using var hand = Patterns.Stroke(Plum, 0.045f);
            canvas.DrawLine(0, 0, -0.14f, -0.1f, hand);
            canvas.DrawLine(0, 0, 0.1f, -0.24f, hand);
            Pictures.Draw(canvas, SorbetArt.Berry, Shapes.Build(p => p.AddCircle(0, 0, 0.05f)));
        }))
        .Board(Outline.Ellipse(0.3f, 0.15f), 0.66f, -0.1f, 1.08f, 0.05f, Paint(Palette.Leaf), 0.02f).Lean(0, 0, -24).Board(Outline.Ellipse(0.24f, 0.12f), 0.38f, -0.1f, 1.09f, 0.05f, Paint(Palette.Leaf), 0.02f).Lean(0, 0, 20);

    /// <summary>Lollies and slices on a string.</summary>
    public static Model Bunting()
    {
        SKColor[] flavours = [SorbetArt.Strawberry, SorbetArt.Lemon, Mint, SorbetArt.Peach, SorbetArt.Currant];
        var piece = Hang("sorbet-bunting", 3).Print(1.5f, -0.03f, 0.66f, Pictures.Cord(3, 0.32f));
        for (var i = 0; i < 9; i++)
        {
            var (x, flavour) = (0.2f + i * 0.325f, flavours[i * 2 % 5]);
            var z = 0.66f - 0.32f * (1 - MathF.Pow((x - 1.5f) / 1.5f, 2));
            if (i % 2 == 0)
            {
                piece.Board(Outline.Rectangle(0.06f, 0.2f, 0.03f), x, -0.05f, z - 0.28f, 0.03f, Timber(new(0xF2, 0xD2, 0x9E)), 0.01f)
                    .Board(Outline.Arch(0.2f, 0.34f, 0.1f, 0.04f), x, -0.07f, z - 0.06f, 0.06f, Paint(flavour), 0.025f);
            }
            else
            {
                piece.Board(Outline.Ellipse(0.28f, 0.28f), x, -0.07f, z - 0.06f, 0.05f, Paint(flavour), 0.02f)
                    .Print(x, -0.07f, z - 0.06f, SorbetArt.Slice(0.25f, flavour, flavour.Deep(0.12f)), 0.5f, Outline.Ellipse(0.25f, 0.25f));
            }
        }
        return piece;
    }
}
