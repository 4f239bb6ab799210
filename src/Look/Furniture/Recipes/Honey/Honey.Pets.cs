using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Baskets, bowls and something to scratch.</summary>
public static partial class Honey
{
    /// <summary>A basket with ears, dreaming of its cat.</summary>
    public static Model CatBed() => new Model("honey-cat-basket", 1, 1)
        .Tube(0.35f, 0.82f, 0.3f, 0.12f, 0.24f, Wicker, 0.03f, 0.03f).Tube(0.82f, 0.35f, 0.3f, 0.12f, 0.24f, Wicker, 0.03f, 0.03f)
        .Bowl(Outline.Ellipse(0.98f, 0.92f), 0.5f, 0.5f, 0, 0.36f, 0.14f, 0.2f, Wicker, Cloth(Coral, Patterns.Dots(new(0xFF, 0x9C, 0x8C), Milk, 0.2f)), puff: 0.1f)
        .Print(0.5f, 0.04f, 0.18f, Asleep, 0.3f).WithoutBack().Bend(ToCorner)
        .Ball(0.76f, 0.76f, 0.34f, 0.1f, Cloth(Teal, Patterns.Knit(Teal, 0.05f)))
        .Spot(0.5f, 0.5f, 0.3f);

    /// <summary>Winds a face round the basket, to where it is seen from both front sides.</summary>
    private static Vector3 ToCorner(Vector3 point)
    {
        var (sin, cos) = MathF.SinCos(point.X / 0.47f - MathF.PI / 4);
        return new(0.49f * sin, point.Y, point.Z + 0.46f * (cos - 1));
    }

    private static readonly Pattern Asleep = Pictures.Once(0.62f, 0.26f, canvas =>
    {
        using var line = Patterns.Stroke(Cocoa, 0.026f);
        foreach (var x in new[] { -0.16f, 0.16f })
        {
            canvas.DrawArc(SKRect.Create(x - 0.06f, -0.09f, 0.12f, 0.09f), 10, 160, false, line);
            Pictures.Draw(canvas, new(0xFF, 0xA0, 0x90, 190), Shapes.Build(p => p.AddOval(new(x * 1.5f - 0.04f, 0.02f, x * 1.5f + 0.04f, 0.07f))));
        }
        Pictures.Draw(canvas, Coral, Shapes.Heart(0, 0.035f, 0.07f));
    });

    /// <summary>A sofa of one's own, with a bone in the back.</summary>
    public static Model DogBed() => new Model("honey-dog-basket", 2, 1)
        .Legs(0.2f, 0.2f, 1.6f, 0.6f, 0.12f, 0.08f, Walnut)
        .Box(0.04f, 0.08f, 0.08f, 1.92f, 0.84f, 0.2f, Oak, 0.05f, 0.16f)
        .Board(Outline.Arch(1.9f, 0.68f, 0.26f), 1, 0.8f, 0.5f, 0.14f, Cloth(Teal), 0.065f)
        .Bone(1, 0.77f, 0.58f).Bone(1, 0.93f, 0.52f)
        .Soft(0.2f, 0.08f, 0.24f, 1.6f, 0.74f, 0.2f, Cloth(Gold, Patterns.Gingham(new(0xFF, 0xF8, 0xEC), Sunny, 0.24f)), 0.04f, 0.2f)
        .Soft(0.02f, 0.08f, 0.22f, 0.26f, 0.8f, 0.28f, Cloth(Teal), 0.03f, 0.13f).Soft(1.72f, 0.08f, 0.22f, 0.26f, 0.8f, 0.28f, Cloth(Teal), 0.03f, 0.13f)
        .Ball(0.5f, 0.24f, 0.44f, 0.1f, Cloth(Coral, Patterns.Stripes(Coral, Milk, 0.12f)))
        .Spot(1.06f, 0.36f, 0.44f);

    private static Model Bone(this Model piece, float x, float y, float z)
    {
        foreach (var (u, v) in new[] { (-0.2f, 0.06f), (-0.2f, -0.06f), (0.2f, 0.06f), (0.2f, -0.06f) })
        {
            piece.Board(Outline.Ellipse(0.17f, 0.17f), x + u, y, z + v, 0.05f, Ivory, 0.022f);
        }
        return piece.Board(Outline.Rectangle(0.42f, 0.13f, 0.04f), x, y, z, 0.05f, Ivory, 0.022f);
    }

    public static Model FoodBowl() => new Model("honey-food-bowl", 1, 1)
        .Slab(Outline.Scallop(0.94f, 0.94f, 12, 0.08f), 0.5f, 0.5f, 0, 0.03f, Checked, 0.012f)
        .Bowl(Outline.Ellipse(0.66f, 0.66f), 0.5f, 0.5f, 0.03f, 0.26f, 0.07f, 0.12f, Enamel(Gold), Kibble, widen: -0.08f, puff: 0.16f)
        .Paw(0.5f, 0.2f, 0.15f)
        .Ball(0.14f, 0.3f, 0.03f, 0.035f, Kibble).Ball(0.2f, 0.2f, 0.03f, 0.035f, Kibble).Ball(0.86f, 0.36f, 0.03f, 0.035f, Kibble);

    private static Model Paw(this Model piece, float x, float y, float z) => piece
        .Ball(x, y, z - 0.06f, 0.05f, Ivory).Ball(x - 0.07f, y + 0.01f, z + 0.02f, 0.024f, Ivory).Ball(x, y + 0.005f, z + 0.045f, 0.024f, Ivory).Ball(x + 0.07f, y + 0.01f, z + 0.02f, 0.024f, Ivory);

    public static Model PetBowls() => new Model("honey-pet-bowls", 1, 1)
        .Box(0.03f, 0.24f, 0, 0.08f, 0.5f, 0.24f, Walnut, 0.03f, 0.03f).Box(0.89f, 0.24f, 0, 0.08f, 0.5f, 0.24f, Walnut, 0.03f, 0.03f)
        .Box(0, 0.22f, 0.2f, 1, 0.54f, 0.08f, Oak, 0.035f, 0.12f)
        .Bowl(Outline.Ellipse(0.42f, 0.42f), 0.26f, 0.49f, 0.27f, 0.13f, 0.045f, 0.07f, Enamel(Coral), Kibble, widen: 0.04f, puff: 0.06f)
        .Bowl(Outline.Ellipse(0.42f, 0.42f), 0.74f, 0.49f, 0.27f, 0.13f, 0.045f, 0.05f, Enamel(Teal), Enamel(new(0xA6, 0xE2, 0xF6)), widen: 0.04f);

    /// <summary>A honey dipper as tall as a child, wound with rope for claws.</summary>
    public static Model ScratchingPost()
    {
        var piece = new Model("honey-scratching-post", 1, 1)
            .Slab(Outline.Curve(t => 0.47f * (0.94f + 0.06f * MathF.Sin(3 * t) + 0.05f * MathF.Cos(5 * t)) * new Vector2(MathF.Cos(t), MathF.Sin(t)), 60, corner: 9), 0.5f, 0.5f, 0, 0.09f, Cloth(Amber), 0.04f)
            .Tube(0.5f, 0.5f, 0.08f, 0.11f, 0.94f, Sisal);
        foreach (var (i, radius) in new[] { 0.22f, 0.3f, 0.34f, 0.34f, 0.3f, 0.22f }.Index())
        {
            piece.Tube(0.5f, 0.5f, 0.98f + i * 0.15f, radius, 0.13f, Oak, radius, 0.05f);
            if (i < 5)
            {
                piece.Tube(0.5f, 0.5f, 1.1f + i * 0.15f, 0.17f, 0.05f, Walnut, round: 0.01f);
            }
        }
        return piece
            .Strand(t => new(0.14f, 0.2f, 1.38f - 0.52f * t), 0.008f, Linen)
            .Bee(0.14f, 0.2f, 0.8f, 230);
    }
}
