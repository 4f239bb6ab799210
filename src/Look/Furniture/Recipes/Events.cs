using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Things of the game's events that no shop sells.</summary>
public static class Events
{
    private static readonly Stuff Rubber = Paint(Plum);

    public static IReadOnlyList<Model> All => [GiftPile(), Cafe(), Cab(), Load(), Anywhere()];

    /// <summary>The stand, as that of a board game's piece, on which people are moved about while a place is furnished by hand.</summary>
    public static Model Anywhere() => new Model("anywhere", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.44f, 0.07f, Enamel(Teal), round: 0.03f)
        .Tube(0.5f, 0.5f, 0.06f, 0.36f, 0.05f, Enamel(Teal.Pale(0.3f)), round: 0.02f)
        .Spot(0.5f, 0.5f, 0.11f);

    public static Model GiftPile() => new Model("gift-pile", 2, 2)
        .Gift(1.02f, 1.02f, Violet, Sunny).Gift(1.02f, -0.02f, Sunny, Teal).Gift(-0.02f, 1.02f, Teal, Coral);

    private static Model Gift(this Model piece, float x, float y, SKColor paper, SKColor ribbon) => piece
        .Box(x + 0.08f, y + 0.08f, 0, 0.84f, 0.84f, 0.66f, Paint(paper), 0.05f)
        .Box(x + 0.03f, y + 0.03f, 0.62f, 0.94f, 0.94f, 0.22f, Paint(paper.Pale(0.12f)), 0.05f)
        .Box(x + 0.4f, y + 0.055f, 0, 0.2f, 0.06f, 0.64f, Cloth(ribbon), 0.02f, 0.02f)
        .Box(x + 0.055f, y + 0.4f, 0, 0.06f, 0.2f, 0.64f, Cloth(ribbon), 0.02f, 0.02f)
        .Box(x + 0.4f, y + 0.005f, 0.61f, 0.2f, 0.99f, 0.25f, Cloth(ribbon), 0.03f, 0.03f)
        .Box(x + 0.005f, y + 0.4f, 0.61f, 0.99f, 0.2f, 0.25f, Cloth(ribbon), 0.03f, 0.03f)
        .Loop(x + 0.42f, y + 0.27f, -0.05f, ribbon).Loop(x + 0.42f, y + 0.73f, 0.05f, ribbon)
        .Ball(x + 0.48f, y + 0.5f, 0.84f, 0.11f, Cloth(ribbon));

    /// <summary>One side of the bow, with a look inside.</summary>
    private static Model Loop(this Model piece, float x, float y, float shift, SKColor ribbon) => piece
        .Flank(Outline.Ellipse(0.44f, 0.3f), x, y, 0.98f, 0.14f, Cloth(ribbon), 0.05f)
        .Flank(Outline.Ellipse(0.22f, 0.12f), x - 0.01f, y + shift, 0.98f, 0.02f, Cloth(ribbon.Deep(0.45f)), 0.008f);

    /// <summary>The driver's half of the lorry that collects what nobody needs any more.</summary>
    public static Model Cab() => new Model("lorry-cab", 7, 3)
        .Wheel(1.15f)
        .Box(0.1f, 0.26f, 0.42f, 1.96f, 2.48f, 0.9f, Enamel(Teal), 0.2f, 0.3f)
        .Box(0.36f, 0.3f, 1.3f, 1.62f, 2.4f, 0.9f, Enamel(new(0xBF, 0xE6, 0xF4)), 0.16f, 0.26f)
        .Box(0.42f, 0.28f, 2.16f, 1.62f, 2.44f, 0.2f, Enamel(Cream), 0.08f, 0.26f)
        .Box(1.06f, 0.24f, 1.32f, 0.12f, 0.06f, 0.86f, Enamel(Cream), 0.02f, 0.02f)
        .Box(0.04f, 0.3f, 0.46f, 0.08f, 2.4f, 0.16f, Steel, 0.03f, 0.03f)
        .Ball(0.14f, 0.62f, 0.78f, 0.16f, Lit(Butter)).Ball(0.14f, 2.38f, 0.78f, 0.16f, Lit(Butter));

    /// <summary>Its open bed, with the floor 0.83 high.</summary>
    public static Model Load() => new Model("lorry-back", 7, 3)
        .Wheel(4.5f).Wheel(5.7f)
        .Box(2.16f, 0.3f, 0.5f, 4.6f, 2.4f, 0.2f, Paint(Plum.Pale(0.3f)), 0.04f)
        .Box(2.14f, 0.2f, 0.71f, 4.72f, 2.6f, 0.12f, Timber(Wood), 0.03f)
        .Box(2.14f, 2.7f, 0.84f, 4.72f, 0.1f, 0.62f, Timber(DarkWood), 0.03f)
        .Box(2.14f, 0.3f, 0.84f, 0.1f, 2.38f, 1, Timber(DarkWood), 0.03f)
        .Box(6.76f, 0.3f, 0.84f, 0.1f, 2.38f, 0.3f, Timber(DarkWood), 0.03f);

    private static Model Wheel(this Model piece, float x) => piece
        .Board(Outline.Ellipse(0.9f, 0.9f), x, 0.04f, 0.45f, 0.22f, Rubber, 0.06f)
        .Board(Outline.Ellipse(0.46f, 0.46f), x, 0.01f, 0.45f, 0.04f, Enamel(Cream), 0.015f);

    /// <summary>A table for two with a candle and two glasses.</summary>
    public static Model Cafe() => new Model("cafe-table", 2, 2)
        .Tube(1, 1, 0, 0.42f, 0.08f, Brass, 0.32f).Tube(1, 1, 0.06f, 0.06f, 1, Brass)
        .Slab(Outline.Scallop(1.5f, 1.5f, 14, 0.05f), 1, 1, 1.04f, 0.08f, Cloth(new(0xFF, 0xF8, 0xF2)), 0.03f)
        .Slab(Outline.Ellipse(1.1f, 1.1f), 1, 1, 1.12f, 0.03f, Cloth(new(0xFF, 0xB4, 0xB0)), 0.01f)
        .Tube(1, 1, 1.14f, 0.07f, 0.22f, Paint(Cream)).Ball(1, 1, 1.35f, 0.06f, Lit(new(0xFF, 0xC0, 0x5A)))
        .Tube(0.66f, 1.2f, 1.14f, 0.05f, 0.22f, Enamel(new(0xF7, 0x9C, 0xB4)), 0.08f)
        .Tube(1.3f, 0.76f, 1.14f, 0.05f, 0.22f, Enamel(new(0xF7, 0x9C, 0xB4)), 0.08f)
        .Slab(Outline.Ellipse(0.4f, 0.4f), 0.72f, 0.78f, 1.14f, 0.03f, Enamel(Cream), 0.01f).Tube(0.72f, 0.78f, 1.17f, 0.12f, 0.12f, Cloth(new(0xFF, 0xD9, 0x9A)), 0.1f).Ball(0.72f, 0.78f, 1.28f, 0.05f, Paint(Coral))
        .Slab(Outline.Ellipse(0.4f, 0.4f), 1.3f, 1.24f, 1.14f, 0.03f, Enamel(Cream), 0.01f).Tube(1.3f, 1.24f, 1.17f, 0.12f, 0.12f, Cloth(new(0xC9, 0x9A, 0x7A)), 0.1f).Ball(1.3f, 1.24f, 1.28f, 0.05f, Paint(Coral))
        .Glow(1, 1, 1.4f, 0.42f);
}
