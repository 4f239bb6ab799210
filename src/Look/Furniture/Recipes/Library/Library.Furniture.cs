using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Library
{
    public static Model Bed() => new Model("library-bed", 3, 3)
        .Legs(0.24f, 0.24f, 2.52f, 2.4f, 0.14f, 0.1f, Brass)
        .Box(0.02f, 0.02f, 0.12f, 2.96f, 2.8f, 0.11f, Leather, 0.045f, 0.1f)
        .Box(0.1f, 0.08f, 0.22f, 2.8f, 2.64f, 0.36f, Pages, 0.02f, 0.05f)
        .Soft(0.12f, 0.1f, 0.5f, 2.76f, 2.6f, 0.3f, Linen, 0.04f, 0.12f)
        .Spot(0.88f, 1.2f, 0.8f).Spot(2.12f, 1.2f, 0.8f)
        .Spine(0.02f, 0.5f, Leather).Spine(0.52f, 0.08f, Brass).Spine(0.6f, 1.8f, Leather).Spine(2.4f, 0.08f, Brass).Spine(2.48f, 0.5f, Leather)
        .Board(Outline.Rectangle(2.96f, 1.7f, 0.1f), 1.5f, 2.76f, 1.46f, 0.14f, Leather, 0.05f)
        .Print(1.5f, 2.76f, 1.46f, Endpaper, 0.5f)
        .Print(1.5f, 2.91f, 1.46f, Emblem).Lean(0, 180)
        .Pillow(0.88f, 2.3f, 0.8f, 1.12f, 0.74f, 0.34f, Velvet).Lean(-18)
        .Pillow(2.12f, 2.3f, 0.8f, 1.12f, 0.74f, 0.34f, Velvet).Lean(-18)
        .Box(0.08f, 0.05f, 0.46f, 2.84f, 1.78f, 0.42f, Cloth(Parchment, Map), 0.12f, 0.12f).Over()
        .Flank(Outline.Ellipse(0.24f, 0.2f), 0.08f, 1.82f, 0.88f, 2.84f, Linen, 0.04f).Over()
        .Box(2.34f, 0.01f, 0.1f, 0.2f, 0.06f, 0.78f, Cloth(Wine), 0.02f, 0.02f).Over().Box(2.34f, 0.03f, 0.86f, 0.2f, 1.8f, 0.03f, Cloth(Wine), 0.012f, 0.02f).Over();

    private static Model Spine(this Model piece, float x, float length, Stuff stuff) => piece
        .Flank(Outline.Ellipse(0.3f, 0.62f), x, 2.84f, 0.44f, length, stuff, 0.03f);

    public static Model Nook()
    {
        var piece = new Model("library-nook", 3, 1)
            .Box(0.02f, 0.42f, 0, 2.96f, 0.54f, 0.14f, Walnut, 0.04f)
            .Tower(0.02f, 30).Tower(2.52f, 40)
            .Box(0.46f, 0.08f, 0, 2.08f, 0.84f, 0.46f, Walnut, 0.04f)
            .Box(0.54f, 0.04f, 0.1f, 0.92f, 0.06f, 0.28f, Panel, 0.022f).Ball(1, 0.03f, 0.2f, 0.036f, Brass)
            .Box(1.54f, 0.04f, 0.1f, 0.92f, 0.06f, 0.28f, Panel, 0.022f).Ball(2, 0.03f, 0.2f, 0.036f, Brass)
            .Box(0.48f, 0.84f, 0.4f, 2.04f, 0.1f, 2.14f, Velvet, 0.03f, 0.04f);
        for (var i = 0; i < 21; i++)
        {
            piece.Ball(0.66f + i % 7 * 0.26f + i / 7 % 2 * 0.13f, 0.84f, 1.3f + i / 7 * 0.3f, 0.026f, Brass);
        }
        piece.Soft(0.47f, 0.05f, 0.43f, 1.03f, 0.78f, 0.28f, Velvet, 0.05f, 0.1f).Soft(1.5f, 0.05f, 0.43f, 1.03f, 0.78f, 0.28f, Velvet, 0.05f, 0.1f)
            .Spot(1.1f, 0.42f, 0.72f).Spot(1.9f, 0.42f, 0.72f)
            .Pillow(0.86f, 0.62f, 0.9f, 0.5f, 0.48f, 0.24f, Cloth(Wine)).Lean(-62, 0, 10)
            .Pillow(2.14f, 0.62f, 0.9f, 0.5f, 0.48f, 0.24f, Cloth(Ochre, Patterns.Knit(Ochre))).Lean(-62, 0, -8)
            .Box(0.46f, 0.44f, 2.5f, 2.08f, 0.5f, 0.07f, Walnut, 0.025f, 0.03f)
            .Tomes(0.52f, 0.5f, 2.57f, 1.94f, 0.36f, 9, 0.36f).Box(0.46f, 0.88f, 2.55f, 2.08f, 0.06f, 0.46f, Panel, 0.02f)
            .Box(1.44f, 0.92f, 0.4f, 0.12f, 0.05f, 2.14f, Panel, 0.02f, 0.02f)
            .Box(0, 0.36f, 2.98f, 3, 0.62f, 0.13f, Walnut, 0.05f).Over();
        for (var i = 0; i < 7; i++)
        {
            piece.Ball(0.66f + i * 0.28f, 0.52f, 2.4f, 0.055f, Lit(Butter));
        }
        return piece.Glow(1.5f, 0.3f, 2.2f, 0.75f);
    }

    /// <summary>A narrow column of shelves.</summary>
    private static Model Tower(this Model piece, float x, int seed)
    {
        piece.Box(x + 0.03f, 0.88f, 0.12f, 0.4f, 0.06f, 2.86f, Panel, 0.02f)
            .Box(x, 0.44f, 0.12f, 0.06f, 0.5f, 2.88f, Walnut, 0.025f, 0.03f).Box(x + 0.4f, 0.44f, 0.12f, 0.06f, 0.5f, 2.88f, Walnut, 0.025f, 0.03f);
        for (var level = 0; level < 4; level++)
        {
            var z = 0.14f + level * 0.71f;
            piece.Box(x + 0.05f, 0.46f, z, 0.36f, 0.44f, 0.06f, Walnut, 0.02f, 0.03f).Tomes(x + 0.06f, 0.5f, z + 0.06f, 0.34f, 0.56f, seed + level, 0.34f);
        }
        return piece;
    }

    public static Model Armchair()
    {
        var piece = new Model("library-armchair", 1, 1)
            .Legs(0.16f, 0.16f, 0.68f, 0.7f, 0.22f, 0.06f, Walnut)
            .Box(0.06f, 0.08f, 0.18f, 0.88f, 0.86f, 0.3f, Leather, 0.08f, 0.12f)
            .Box(0.08f, 0.74f, 0.3f, 0.84f, 0.24f, 1.5f, Leather, 0.11f, 0.12f)
            .Soft(0.18f, 0.05f, 0.44f, 0.64f, 0.7f, 0.27f, Leather, 0.05f, 0.12f).Spot(0.5f, 0.4f, 0.72f);
        foreach (var (x, z) in new[] { (0.32f, 1.5f), (0.5f, 1.5f), (0.68f, 1.5f), (0.41f, 1.28f), (0.59f, 1.28f), (0.32f, 1.06f), (0.5f, 1.06f), (0.68f, 1.06f) })
        {
            piece.Ball(x, 0.74f, z, 0.026f, Brass);
        }
        return piece.Wing(0.01f).Wing(0.84f)
            .Box(-0.03f, 0.04f, 0.16f, 0.22f, 0.92f, 0.72f, Leather, 0.1f, 0.11f)
            .Box(0.81f, 0.04f, 0.16f, 0.22f, 0.92f, 0.72f, Leather, 0.1f, 0.11f)
            .Pillow(0.5f, 0.54f, 0.88f, 0.46f, 0.42f, 0.22f, Cloth(Wine, Patterns.Gingham(Wine, Gold, 0.16f))).Lean(-62);
    }

    private static Model Wing(this Model piece, float x) => piece
        .Flank(Outline.Polygon((new(-0.16f, -0.5f), 0.1f), (new(0.2f, -0.5f), 0.04f), (new(0.2f, 0.46f), 0.1f), (new(0, 0.46f), 0.14f), (new(-0.2f, 0.1f), 0.16f)), x, 0.72f, 1.3f, 0.15f, Leather, 0.07f);

    public static Model Desk()
    {
        var piece = new Model("library-desk", 2, 1)
            .Box(0.04f, 0.1f, 0, 0.62f, 0.84f, 1.06f, Walnut).Box(1.34f, 0.1f, 0, 0.62f, 0.84f, 1.06f, Walnut)
            .Box(0.6f, 0.16f, 0.82f, 0.8f, 0.74f, 0.24f, Walnut, 0.03f)
            .Ends(0.04f, 1.96f, 0.52f, 0.54f, 0.62f, 0.82f, Panel)
            .Board(Outline.Arch(0.46f, 0.82f, 0.09f), 0.35f, 0.92f, 0.54f, 0.04f, Panel, 0.015f).Board(Outline.Arch(0.46f, 0.82f, 0.09f), 1.65f, 0.92f, 0.54f, 0.04f, Panel, 0.015f);
        for (var i = 0; i < 6; i++)
        {
            var (x, z) = (i % 2 == 0 ? 0.1f : 1.4f, 0.1f + i / 2 * 0.31f);
            piece.Box(x, 0.06f, z, 0.5f, 0.06f, 0.27f, Panel, 0.022f).Ball(x + 0.25f, 0.045f, z + 0.1f, 0.034f, Brass);
        }
        return piece
            .Box(0, 0.02f, 1.05f, 2, 0.96f, 0.12f, Walnut, 0.05f, 0.08f)
            .Box(0.12f, 0.14f, 1.165f, 1.76f, 0.72f, 0.018f, Brass, 0.005f, 0.05f)
            .Box(0.15f, 0.17f, 1.17f, 1.7f, 0.66f, 0.018f, Velvet, 0.005f, 0.04f)
            .OpenBook(0.98f, 0.42f, 1.19f, 0.62f, Wine)
            .Tube(1.52f, 0.62f, 1.19f, 0.085f, 0.12f, Enamel(Navy), 0.06f).Leaves(new Mesh().Leaf(default, 0.6f, 0.5f, 0.16f, 1.4f, 0.7f), 1.52f, 0.62f, 1.28f, 0.1f, 0.4f, Cloth(Cream))
            .Book(1.62f, 0.34f, 1.19f, 0.3f, 0.24f, 0.07f, Ochre, -14)
            .Tube(0.36f, 0.6f, 1.19f, 0.14f, 0.04f, Brass).Tube(0.36f, 0.6f, 1.22f, 0.024f, 0.34f, Brass)
            .Flank(Outline.Arch(0.3f, 0.22f, 0.13f), 0.1f, 0.56f, 1.6f, 0.52f, Shade, 0.05f)
            .Glow(0.36f, 0.5f, 1.5f, 0.4f);
    }

    public static Model ChessTable()
    {
        var piece = new Model("library-chess", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.32f, 0.08f, Walnut, 0.24f, 0.03f)
            .Tube(0.5f, 0.5f, 0.07f, 0.12f, 0.3f, Walnut, 0.07f).Ball(0.5f, 0.5f, 0.34f, 0.11f, Brass).Tube(0.5f, 0.5f, 0.5f, 0.07f, 0.54f, Walnut, 0.13f)
            .Slab(Outline.Rectangle(0.98f, 0.98f, 0.1f), 0.5f, 0.5f, 1.02f, 0.12f, Walnut)
            .Box(0.06f, 0.06f, 1.13f, 0.88f, 0.88f, 0.035f, Cloth(Parchment, Board), 0.01f, 0.02f);
        var random = new Random(4);
        foreach (var (column, row) in new[] { (0, 0), (1, 1), (2, 0), (3, 1), (4, 0), (5, 2), (6, 1), (7, 0), (0, 7), (1, 6), (2, 7), (3, 5), (4, 7), (6, 6), (7, 7) })
        {
            var (x, y, tall) = (0.115f + column * 0.11f, 0.115f + row * 0.11f, row is 0 or 7 ? 0.15f : 0.1f);
            var side = Enamel(row < 4 ? new(0xFF, 0xF4, 0xDC) : Bottle.Deep(0.2f));
            piece.Tube(x, y, 1.165f, 0.04f, tall, side, 0.02f, 0.01f).Ball(x, y, 1.15f + tall, 0.03f, random.Next(4) == 0 ? Brass : side);
        }
        return piece;
    }

    public static Model Bookcase()
    {
        var piece = new Model("library-bookcase", 2, 1)
            .Box(0.02f, 0.34f, 0, 1.96f, 0.62f, 0.2f, Walnut, 0.04f)
            .Box(0.1f, 0.88f, 0.14f, 1.8f, 0.07f, 2.8f, Panel, 0.02f)
            .Box(0.04f, 0.36f, 0.14f, 0.12f, 0.6f, 2.84f, Walnut, 0.04f).Box(1.84f, 0.36f, 0.14f, 0.12f, 0.6f, 2.84f, Walnut, 0.04f)
            .Box(0, 0.28f, 2.94f, 2, 0.7f, 0.14f, Walnut, 0.05f)
            .Board(Outline.Crest(1.2f, 0.36f, 3, 0.2f), 1, 0.4f, 3.22f, 0.12f, Walnut, 0.04f)
            .Ball(1, 0.38f, 3.12f, 0.07f, Brass)
            .Ends(0.04f, 1.96f, 0.66f, 0.9f, 0.4f, 1.16f, Panel).Ends(0.04f, 1.96f, 0.66f, 2.2f, 0.4f, 1.16f, Panel)
            .Board(Outline.Arch(0.7f, 2.3f, 0.14f), 0.55f, 0.93f, 1.55f, 0.04f, Walnut, 0.015f).Board(Outline.Arch(0.7f, 2.3f, 0.14f), 1.45f, 0.93f, 1.55f, 0.04f, Walnut, 0.015f);
        for (var level = 0; level < 4; level++)
        {
            var z = 0.2f + level * 0.69f;
            piece.Box(0.15f, 0.4f, z, 1.7f, 0.5f, 0.07f, Walnut, 0.025f, 0.03f).Tomes(0.18f, 0.46f, z + 0.07f, level == 2 ? 1.1f : 1.64f, 0.54f, 20 + level);
        }
        piece.Tube(1.52f, 0.62f, 1.65f, 0.12f, 0.06f, Brass, 0.06f).Ball(1.52f, 0.62f, 1.7f, 0.15f, Enamel(Navy));
        foreach (var x in new[] { 0.42f, 0.94f })
        {
            piece.Tube(x, 0.05f, 0, 0.035f, 2.7f, Panel).Lean(6);
        }
        for (var i = 1; i < 8; i++)
        {
            piece.Flank(Outline.Ellipse(0.06f, 0.06f), 0.42f, 0.05f + i * 0.034f, i * 0.33f, 0.52f, Panel, 0.02f);
        }
        return piece.Flank(Outline.Ellipse(0.06f, 0.06f), 0.02f, 0.33f, 2.62f, 1.96f, Brass, 0.02f);
    }
}
