using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Cabin
{
    /// <summary>The headboard is the front of a hut, with a light in its window.</summary>
    public static Model Bed()
    {
        var piece = new Model("cabin-bed", 3, 3)
            .Log(0, 2.78f, 0.14f, 3).Log(0, 0.2f, 0.14f, 3)
            .Box(0.22f, 0.22f, 0.2f, 2.56f, 2.5f, 0.3f, Trunk)
            .Log(0.2f, 0, 0.39f, 3, across: false).Log(2.8f, 0, 0.39f, 3, across: false)
            .Log(0, 0.2f, 0.64f, 3);
        for (var i = 0; i < 4; i++)
        {
            piece.Log(0, 2.78f, 0.64f + i * 0.25f, 3);
        }
        return piece
            .Board(Outline.Polygon(0.04f, new(-1.5f, -0.47f), new(1.5f, -0.47f), new(0, 0.45f)), 1.5f, 2.72f, 1.98f, 0.14f, Larch)
            .Board(Outline.Heart(0.44f), 1.5f, 2.69f, 1.88f, 0.05f, Lit(Butter), 0.02f).Board(Outline.Heart(0.44f), 1.5f, 2.84f, 1.88f, 0.05f, Lit(Butter), 0.02f)
            .Glow(1.5f, 2.4f, 1.9f, 0.45f)
            .Box(0, 2.56f, 0, 1.86f, 0.44f, 0.11f, Trunk).Swing(-0.06f, 1.48f, 32)
            .Box(-1.86f, 2.56f, 0, 1.86f, 0.44f, 0.11f, Trunk).Swing(3.06f, 1.48f, -32)
            .Box(0.02f, 2.53f, 0.1f, 1.92f, 0.5f, 0.15f, Snow, 0.07f, 0.1f).Swing(-0.06f, 1.48f, 32)
            .Box(-1.94f, 2.53f, 0.1f, 1.92f, 0.5f, 0.15f, Snow, 0.07f, 0.1f).Swing(3.06f, 1.48f, -32)
            .Soft(0.3f, 0.3f, 0.42f, 2.4f, 2.36f, 0.36f, Wool, 0.04f)
            .Spot(0.92f, 1.2f, 0.8f).Spot(2.08f, 1.2f, 0.8f)
            .Pillow(0.92f, 2.26f, 0.8f, 1.08f, 0.7f, 0.34f, Wool).Lean(-18)
            .Pillow(2.08f, 2.26f, 0.8f, 1.08f, 0.7f, 0.34f, Wool).Lean(-18)
            .Box(0.28f, 0.34f, 0.4f, 2.44f, 1.56f, 0.44f, Plaid, 0.12f, 0.14f).Over()
            .Box(0.25f, 0.4f, 0.56f, 2.5f, 0.6f, 0.33f, Chunky, 0.12f, 0.14f).Over()
            .Board(FirTree(0.62f, 0.72f), 1.5f, 1.9f, 1.1f, 0.18f, Felt, 0.08f).Lean(24);
    }

    public static Model RockingChair() => new Model("cabin-rocking-chair", 1, 1)
        .Flank(Bow(1.2f, 0.16f, 0.12f), 0.1f, 0.5f, 0.07f, 0.1f, Trunk, 0.04f).Flank(Bow(1.2f, 0.16f, 0.12f), 0.8f, 0.5f, 0.07f, 0.1f, Trunk, 0.04f)
        .Tube(0.15f, 0.2f, 0.1f, 0.055f, 0.98f, Larch).Tube(0.85f, 0.2f, 0.1f, 0.055f, 0.98f, Larch)
        .Tube(0.15f, 0.78f, 0.1f, 0.055f, 0.46f, Larch).Tube(0.85f, 0.78f, 0.1f, 0.055f, 0.46f, Larch)
        .Box(0.08f, 0.1f, 0.5f, 0.84f, 0.78f, 0.1f, Larch)
        .Slab(Outline.Scallop(0.92f, 0.86f, 11, 0.1f), 0.5f, 0.42f, 0.58f, 0.16f, Wool, 0.075f).Spot(0.5f, 0.42f, 0.74f)
        .Tube(0.17f, 0.8f, 0.56f, 0.055f, 1.14f, Larch).Lean(8).Tube(0.39f, 0.82f, 0.56f, 0.04f, 1.1f, Larch).Lean(8).Tube(0.61f, 0.82f, 0.56f, 0.04f, 1.1f, Larch).Lean(8).Tube(0.83f, 0.8f, 0.56f, 0.055f, 1.14f, Larch).Lean(8)
        .Board(Outline.Crest(0.94f, 0.46f, 3, 0.12f), 0.5f, 0.91f, 1.82f, 0.12f, Trunk)
        .Box(0.06f, 0.08f, 1.06f, 0.18f, 0.8f, 0.08f, Trunk, 0.035f, 0.08f).Box(0.76f, 0.08f, 1.06f, 0.18f, 0.8f, 0.08f, Trunk, 0.035f, 0.08f)
        .Board(Outline.Heart(0.2f), 0.5f, 0.9f, 1.86f, 0.03f, Rings, 0.01f).Board(Outline.Heart(0.2f), 0.5f, 1.02f, 1.86f, 0.03f, Rings, 0.01f)
        .Box(0.01f, 0.28f, 0.66f, 0.05f, 0.42f, 0.5f, Plaid, 0.02f, 0.02f).Box(0.24f, 0.28f, 0.84f, 0.05f, 0.42f, 0.32f, Plaid, 0.02f, 0.02f).Box(0.01f, 0.28f, 1.13f, 0.28f, 0.42f, 0.06f, Plaid, 0.028f, 0.03f);

    /// <summary>A retired cable car with a bench in it.</summary>
    public static Model CableCar() => new Model("cabin-cable-car", 2, 1)
        .Box(0.06f, 0.06f, 0.06f, 1.88f, 0.88f, 0.4f, Red, 0.14f, 0.2f).Board(Outline.Rectangle(1.44f, 0.09f, 0.04f), 1, 0.045f, 0.27f, 0.03f, Paint(Fleece), 0.01f)
        .Box(0.06f, 0.82f, 0.3f, 1.88f, 0.13f, 2.4f, Red, 0.05f, 0.06f)
        .Print(1, 0.82f, 1.74f, Winter(1.5f, 0.9f), 0.6f, Outline.Rectangle(1.5f, 0.9f, 0.16f))
        .Board(Outline.Rectangle(1.5f, 0.9f, 0.16f), 1, 0.95f, 1.92f, 0.012f, Pane, 0).Board(Outline.Rectangle(1.74f, 0.12f, 0.02f), 1, 0.95f, 1.06f, 0.012f, Paint(Fleece), 0)
        .Side(0.04f).Side(1.84f)
        .Soft(0.18f, 0.08f, 0.42f, 0.82f, 0.7f, 0.3f, Plaid, 0.04f, 0.14f).Soft(1, 0.08f, 0.42f, 0.82f, 0.7f, 0.3f, Plaid, 0.04f, 0.14f)
        .Spot(0.59f, 0.4f, 0.72f).Spot(1.41f, 0.4f, 0.72f)
        .Box(0.2f, 0.68f, 0.74f, 1.6f, 0.15f, 0.46f, Plaid, 0.07f, 0.07f)
        .Box(0, 0, 2.64f, 2, 1, 0.2f, Red, 0.09f, 0.22f)
        .Box(0.08f, 0.08f, 2.82f, 1.84f, 0.84f, 0.14f, Snow, 0.065f, 0.24f)
        .Box(0.92f, 0.44f, 2.94f, 0.16f, 0.12f, 0.34f, Steel, 0.04f, 0.05f)
        .Flank(Outline.Ellipse(0.07f, 0.07f), 0.1f, 0.5f, 3.52f, 1.8f, Iron)
        .Board(Outline.Rectangle(0.8f, 0.2f, 0.09f), 1, 0.4f, 3.32f, 0.14f, Enamel(Sunny))
        .Board(Outline.Ellipse(0.26f, 0.26f), 0.76f, 0.38f, 3.44f, 0.12f, Steel).Board(Outline.Ellipse(0.26f, 0.26f), 1.24f, 0.38f, 3.44f, 0.12f, Steel);

    /// <summary>Posts and sills round a pane that one can look through.</summary>
    private static Model Side(this Model piece, float x) => piece
        .Box(x, 0.05f, 0.3f, 0.12f, 0.9f, 1.06f, Red)
        .Flank(Outline.Rectangle(0.78f, 0.12f, 0.02f), x - 0.012f, 0.5f, 1.06f, 0.012f, Paint(Fleece), 0).Flank(Outline.Rectangle(0.78f, 0.12f, 0.02f), x + 0.12f, 0.5f, 1.06f, 0.012f, Paint(Fleece), 0)
        .Box(x, 0.81f, 1.32f, 0.12f, 0.14f, 1.1f, Red)
        .Flank(Outline.Rectangle(0.66f, 1.08f, 0.02f), x + 0.05f, 0.5f, 1.86f, 0.02f, Clear, 0)
        .Box(x, 0.05f, 1.32f, 0.12f, 0.14f, 1.1f, Red).Box(x, 0.05f, 2.36f, 0.12f, 0.9f, 0.3f, Red);

    public static Model Table() => new Model("cabin-table", 2, 2)
        .Legs(0.5f, 0.5f, 1, 1, 1.04f, 0.12f, Trunk, 1.1f)
        .Slab(Outline.Ellipse(1.94f, 1.94f), 1, 1, 1.02f, 0.16f, Slice, 0.03f)
        .Tube(1, 1.02f, 1.18f, 0.2f, 0.16f, Iron, 0.22f)
        .Bowl(Outline.Ellipse(0.62f, 0.62f), 1, 1.02f, 1.32f, 0.26f, 0.05f, 0.08f, Red, Paint(new(0xFF, 0xDB, 0x7A)), widen: 0.04f)
        .Tube(0.7f, 1.02f, 1.46f, 0.045f, 0.34f, Larch).Lean(0, -84)
        .Tube(1.1f, 1.1f, 1.5f, 0.014f, 0.5f, Steel).Lean(20, 30).Tube(1.06f, 0.94f, 1.5f, 0.014f, 0.5f, Steel).Lean(-24, 22)
        .Slab(Outline.Rectangle(0.56f, 0.36f, 0.1f), 0.62f, 0.48f, 1.18f, 0.045f, Larch, 0.02f).Bread(0.5f, 0.44f).Bread(0.64f, 0.54f).Bread(0.74f, 0.42f)
        .Mug(1.56f, 0.74f, Fir).Mug(0.4f, 1.3f, Sunny);

    private static Model Bread(this Model piece, float x, float y) => piece
        .Box(x - 0.055f, y - 0.055f, 1.225f, 0.11f, 0.11f, 0.1f, Paint(new(0xFB, 0xDF, 0xAE)), 0.025f, 0.03f).Lean(0, 0, x * 90);

    private static Model Mug(this Model piece, float x, float y, SKColor colour) => piece
        .Bowl(Outline.Ellipse(0.2f, 0.2f), x, y, 1.18f, 0.2f, 0.025f, 0.04f, Enamel(colour), Paint(Cocoa))
        .Ball(x - 0.03f, y, 1.33f, 0.035f, Snow).Ball(x + 0.035f, y + 0.02f, 1.33f, 0.03f, Snow);

    public static Model Stool() => new Model("cabin-stool", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.45f, 0.58f, Rough, 0.37f, 0.03f)
        .Slab(Outline.Ellipse(0.74f, 0.74f), 0.5f, 0.5f, 0.56f, 0.17f, Plaid, 0.08f).Spot(0.5f, 0.5f, 0.73f)
        .Toadstool(0.12f, 0.2f, 0.2f).Toadstool(0.28f, 0.06f, 0.13f);

    private static Model Toadstool(this Model piece, float x, float y, float size) => piece
        .Tube(x, y, 0, size * 0.28f, size, Wool)
        .Dome(x, y, size * 0.8f, size * 0.62f, size * 0.6f, Cloth(Berry, Patterns.Dots(Berry, Fleece, 0.1f)));

    public static Model Wardrobe() => new Model("cabin-wardrobe", 2, 1)
        .Tube(0.2f, 0.26f, 0, 0.11f, 0.2f, Trunk, 0.09f).Tube(1.8f, 0.26f, 0, 0.11f, 0.2f, Trunk, 0.09f).Tube(0.2f, 0.8f, 0, 0.11f, 0.2f, Trunk, 0.09f).Tube(1.8f, 0.8f, 0, 0.11f, 0.2f, Trunk, 0.09f)
        .Box(0.06f, 0.14f, 0.16f, 1.88f, 0.8f, 2.5f, Paint(Fir))
        .Box(0, 0.08f, 0.16f, 2, 0.9f, 0.14f, Larch)
        .Box(0, 0.08f, 2.62f, 2, 0.9f, 0.12f, Larch)
        .Board(Outline.Crest(1.9f, 0.52f, 5, 0.1f), 1, 0.1f, 2.98f, 0.12f, Paint(Fir)).Board(Outline.Heart(0.26f), 1, 0.08f, 3.0f, 0.03f, Paint(Berry), 0.012f)
        .Ball(0.72f, 0.1f, 2.92f, 0.04f, Paint(Fleece)).Ball(0.54f, 0.1f, 2.88f, 0.03f, Paint(Fleece)).Ball(1.28f, 0.1f, 2.92f, 0.04f, Paint(Fleece)).Ball(1.46f, 0.1f, 2.88f, 0.03f, Paint(Fleece))
        .Flank(Outline.Rectangle(0.5f, 1.9f, 0.08f), 0.03f, 0.54f, 1.46f, 0.04f, Larch, 0.015f).Flank(Outline.Rectangle(0.5f, 1.9f, 0.08f), 1.93f, 0.54f, 1.46f, 0.04f, Larch, 0.015f)
        .Board(Outline.Rectangle(0.76f, 1.9f, 0.08f), 0.54f, 0.93f, 1.46f, 0.04f, Larch, 0.015f).Board(Outline.Rectangle(0.76f, 1.9f, 0.08f), 1.46f, 0.93f, 1.46f, 0.04f, Larch, 0.015f)
        .Box(0.16f, 0.09f, 0.38f, 0.82f, 0.07f, 2.18f, Larch, 0.03f).Box(1.02f, 0.09f, 0.38f, 0.82f, 0.07f, 2.18f, Larch, 0.03f)
        .Board(Outline.Arch(0.6f, 1.2f, 0.28f), 0.57f, 0.07f, 1.84f, 0.03f, Paint(Fleece), 0.012f).Print(0.57f, 0.07f, 1.8f, Posy(0.56f, 1.06f))
        .Board(Outline.Arch(0.6f, 1.2f, 0.28f), 1.43f, 0.07f, 1.84f, 0.03f, Paint(Fleece), 0.012f).Print(1.43f, 0.07f, 1.8f, Posy(0.56f, 1.06f))
        .Box(0.27f, 0.07f, 0.5f, 0.6f, 0.03f, 0.6f, Paint(Fir), 0.012f, 0.04f).Board(Outline.Heart(0.3f), 0.57f, 0.05f, 0.8f, 0.03f, Paint(Berry), 0.012f)
        .Box(1.13f, 0.07f, 0.5f, 0.6f, 0.03f, 0.6f, Paint(Fir), 0.012f, 0.04f).Board(Outline.Heart(0.3f), 1.43f, 0.05f, 0.8f, 0.03f, Paint(Berry), 0.012f)
        .Ball(0.93f, 0.05f, 1.3f, 0.04f, Brass).Ball(1.07f, 0.05f, 1.3f, 0.04f, Brass);
}
