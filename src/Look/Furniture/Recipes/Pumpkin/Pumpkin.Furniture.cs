using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Pumpkin
{
    /// <summary>Half of the pumpkin is the bed, the other half watches over it with closed eyes.</summary>
    public static Model Bed()
    {
        const float head = 1.36f;
        return new Model("pumpkin-bed", 3, 3)
            .Ball(1.5f, 2.5f, 0.12f, head, new(Orange, 0.4f, 14, Rind(head, Orange, 3, 12, 0.5f, 1.2f), 0.2f, Rim: 0.6f), 0.86f).Bend(p => Ribbed(p, head, 0.86f, 12) * new Vector3(1, 0.32f, 1))
            .Bowl(Outline.Scallop(3, 2.94f, 14, 0.07f), 1.5f, 1.48f, 0, 0.72f, 0.2f, 0.2f, Paint(Orange) with { Glow = 0.1f }, Linen, puff: 0.04f).Bend(p => Belly(p, 0.72f))
            .Spot(1.02f, 1.44f, 0.82f).Spot(1.98f, 1.44f, 0.82f)
            .Slab(Outline.Ellipse(2.5f, 2.44f), 1.5f, 1.48f, 0.5f, 0.32f, Linen, 0.12f)
            .Pillow(0.98f, 2.02f, 0.84f, 0.98f, 0.62f, 0.34f, Mauve).Lean(-16).Pillow(2.02f, 2.02f, 0.84f, 0.98f, 0.62f, 0.34f, Mauve).Lean(-16)
            .Slab(Round(2.58f, 0.34f), 1.5f, 1.44f, 0.66f, 0.26f, Leaves, 0.11f).Over()
            .Bow(new(1.5f, 2.5f, 2.1f), new(1.5f, 2.5f, 2.6f), new(1.84f, 2.5f, 2.62f), 0.13f, Stalk, 0.1f)
            .Strand(t => new(1.62f + 0.62f * t, 2.4f + 0.07f * MathF.Cos(t * 16), 2.24f + 0.1f * MathF.Sin(t * 16) - 0.12f * t), 0.03f, Stalk, 0.015f)
            .Slab(Outline.Heart(0.6f), 1.16f, 2.32f, 2.3f, 0.05f, Stalk, 0.02f).Lean(-40, -16, 160);
    }

    /// <summary>One autumn leaf, tipped back and turned.</summary>
    private static Model Leaf(this Model piece, float x, float y, float z, float size, Stuff colour, float back, float round, float side = 0) => piece
        .Slab(Outline.Polygon(size * 0.03f, Maple.Select(p => p * size).ToArray()), x, y, z, size * 0.08f, colour, size * 0.03f).Lean(back, side, round);

    private static Vector3 Belly(Vector3 p, float height)
    {
        var out_ = 0.92f + 0.08f * MathF.Sin(MathF.PI * Math.Clamp(p.Z / height, 0, 1));
        return new(p.X * out_, p.Y * out_, p.Z);
    }

    /// <summary>A round quilt, cut straight near the pillows.</summary>
    private static Outline Round(float size, float cut) => Outline.Curve(t => new(MathF.Cos(t) * size / 2, MathF.Min(cut, MathF.Sin(t) * size / 2)), 80, corner: 0.4f, soften: 2);

    /// <summary>It sleeps upright for once, so that two can sit in its wings.</summary>
    public static Model BatSofa()
    {
        var side = Outline.Polygon((new(-0.42f, -0.3f), 0.06f), (new(0.3f, -0.3f), 0.04f), (new(0.3f, 0.44f), 0.1f), (new(0.1f, 0.16f), 0.2f), (new(-0.1f, 0.3f), 0.06f), (new(-0.24f, 0.04f), 0.14f), (new(-0.44f, 0.12f), 0.06f));
        return new Model("pumpkin-sofa", 2, 1)
            .Legs(0.24f, 0.2f, 1.52f, 0.6f, 0.2f, 0.07f, Gold)
            .Box(0.16f, 0.08f, 0.16f, 1.68f, 0.66f, 0.32f, Velvet, 0.1f, 0.12f)
            .Wing(-1).Wing(1)
            .Ball(1, 0.8f, 0.94f, 0.46f, Velvet with { Pattern = BatFace(0.46f) }, 0.9f).Bend(p => p with { Y = p.Y * 0.46f })
            .Ear(0.72f, -1).Ear(1.28f, 1)
            .Board(Outline.Heart(0.42f), 1, 0.93f, 0.9f, 0.05f, Ginger, 0.02f)
            .Soft(0.18f, 0.04f, 0.46f, 0.82f, 0.66f, 0.26f, Ginger, 0.05f, 0.18f).Soft(1, 0.04f, 0.46f, 0.82f, 0.66f, 0.26f, Ginger, 0.05f, 0.18f)
            .Spot(0.59f, 0.36f, 0.74f).Spot(1.41f, 0.36f, 0.74f)
            .Flank(side, 0.02f, 0.46f, 0.66f, 0.15f, Mauve, 0.06f).Flank(side, 1.83f, 0.46f, 0.66f, 0.15f, Mauve, 0.06f);
    }

    private static Model Ear(this Model piece, float x, int side) => piece
        .Board(Outline.Polygon(0.07f, new(-0.17f, -0.18f), new(0.17f, -0.18f), new(side * 0.08f, 0.24f)), x, 0.74f, 1.76f, 0.14f, Velvet, 0.06f)
        .Board(Outline.Polygon(0.04f, new(-0.09f, -0.1f), new(0.09f, -0.1f), new(side * 0.04f, 0.14f)), x, 0.72f, 1.74f, 0.04f, Paint(Rose), 0.015f);

    private static Model Wing(this Model piece, int side)
    {
        (Vector2 At, float Radius)[] edge =
        [
            (new(-0.1f, -0.5f), 0.04f), (new(0.92f, -0.5f), 0.04f), (new(0.98f, 0), 0.1f), (new(1.04f, 0.52f), 0.07f), (new(0.8f, 0.36f), 0.2f),
            (new(0.64f, 0.62f), 0.07f), (new(0.42f, 0.34f), 0.2f), (new(-0.1f, 0.3f), 0.05f),
        ];
        var outline = Outline.Polygon(side > 0 ? edge : edge.Reverse().Select(e => (new Vector2(-e.At.X, e.At.Y), e.Radius)).ToArray());
        var skin = Pictures.Once(2.4f, 2.4f, canvas =>
        {
            canvas.Clear(Dusk);
            using var bone = Patterns.Stroke(Night.Pale(0.2f), 0.035f);
            canvas.DrawLine(0, 0.5f, side * 1.02f, -0.5f, bone);
            canvas.DrawLine(0, 0.5f, side * 0.64f, -0.6f, bone);
        });
        return piece.Board(outline, 1 + side * 0.02f, 0.76f, 0.94f, 0.16f, Mauve with { Pattern = skin }, 0.06f);
    }

    /// <summary>Its paws are the armrests, and it purrs.</summary>
    public static Model CatChair()
    {
        var piece = new Model("pumpkin-cat-chair", 1, 1)
            .Strand(t => new(0.78f + 0.12f * MathF.Sin(t * 5), 0.93f, 0.3f + 1.2f * t), 0.07f, Velvet, 0.085f)
            .Box(0.1f, 0.14f, 0.02f, 0.8f, 0.78f, 0.44f, Velvet, 0.14f, 0.24f)
            .Board(Outline.Arch(0.84f, 1.0f, 0.36f), 0.5f, 0.68f, 0.8f, 0.24f, Velvet, 0.11f)
            .Soft(0.17f, 0.04f, 0.46f, 0.66f, 0.68f, 0.26f, Ginger, 0.05f, 0.2f).Spot(0.5f, 0.38f, 0.74f)
            .Box(0.01f, 0.04f, 0.12f, 0.17f, 0.82f, 0.64f, Velvet, 0.08f, 0.084f).Box(0.82f, 0.04f, 0.12f, 0.17f, 0.82f, 0.64f, Velvet, 0.08f, 0.084f)
            .Ball(0.095f, 0.06f, 0.54f, 0.12f, Velvet, 0.9f).Ball(0.905f, 0.06f, 0.54f, 0.12f, Velvet, 0.9f)
            .Ball(0.5f, 0.74f, 1.06f, 0.4f, Velvet with { Pattern = CatFace(0.4f) }, 0.86f);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Board(Outline.Polygon(0.06f, new(-0.16f, -0.16f), new(0.16f, -0.16f), new(side * 0.07f, 0.22f)), 0.5f + side * 0.23f, 0.68f, 1.7f, 0.13f, Velvet, 0.055f)
                .Board(Outline.Polygon(0.03f, new(-0.08f, -0.09f), new(0.08f, -0.09f), new(side * 0.035f, 0.12f)), 0.5f + side * 0.23f, 0.66f, 1.69f, 0.04f, Paint(Rose), 0.015f);
        }
        return piece;
    }

    /// <summary>There is always some soup left in the middle.</summary>
    public static Model Cauldron()
    {
        var brew = new Stuff(new(0xBC, 0xDF, 0x7C), 0.6f, 20, Glow: 0.35f);
        var piece = new Model("pumpkin-table", 2, 2);
        for (var i = 0; i < 3; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 3 + 0.5f);
            piece.Rod(new(1 + c * 0.5f, 1 + s * 0.5f, 0), new(1 + c * 0.36f, 1 + s * 0.36f, 0.3f), 0.07f, Iron, 0.1f);
        }
        piece.Ball(1, 1, 0.12f, 0.62f, Iron, 0.78f)
            .Slab(Outline.Ellipse(1.96f, 1.96f), 1, 1, 1.04f, 0.13f, new(new(0xE2, 0xA8, 0x80), 0.3f, Pattern: Web), 0.05f)
            .Bowl(Outline.Ellipse(0.98f, 0.98f), 1, 1, 1.15f, 0.16f, 0.08f, 0.09f, Iron, brew, puff: 0.03f)
            .Rod(new(1.1f, 1.14f, 1.2f), new(1.36f, 1.5f, 1.74f), 0.028f, Timber(DarkWood)).Ball(1.36f, 1.5f, 1.7f, 0.05f, Timber(DarkWood));
        foreach (var (x, y, size) in new[] { (0.84f, 0.92f, 0.1f), (1.04f, 0.8f, 0.06f), (0.98f, 1.06f, 0.07f), (1.2f, 1.0f, 0.09f), (0.8f, 1.16f, 0.05f) })
        {
            piece.Ball(x, y, 1.24f, size, brew, 0.8f);
        }
        return piece
            .SoupBowl(0.36f, 0.94f, 1.17f, brew).SoupBowl(1.02f, 0.34f, 1.17f, brew)
            .Candle(1.58f, 1.32f, 1.17f, 0.24f).Glow(1.58f, 1.32f, 1.5f, 0.3f)
            .Tube(0.7f, 1.64f, 1.17f, 0.16f, 0.03f, Linen, 0.2f, 0.01f).Ball(0.66f, 1.62f, 1.19f, 0.07f, Ginger, 0.6f).Ball(0.78f, 1.68f, 1.19f, 0.07f, Ginger, 0.6f);
    }

    private static Model SoupBowl(this Model piece, float x, float y, float z, Stuff soup) => piece
        .Bowl(Outline.Scallop(0.36f, 0.36f, 9, 0.08f), x, y, z, 0.17f, 0.035f, 0.06f, Paint(Orange), soup, widen: 0.05f);

    private static Model Candle(this Model piece, float x, float y, float z, float height, float radius = 0.06f) => piece
        .Tube(x, y, z, radius * 1.5f, 0.04f, Wax, radius * 1.1f, 0.02f).Tube(x, y, z, radius, height, Wax)
        .Ball(x - radius * 0.7f, y - radius * 0.7f, z + height * 0.6f, radius * 0.4f, Wax, 1.8f)
        .Ball(x, y, z + height, radius * 0.9f, Fire, 1.5f).Bend(p => p.Z < radius * 1.2f ? p : new(p.X * (1.85f - p.Z / radius / 1.45f), p.Y * (1.85f - p.Z / radius / 1.45f), p.Z * 1.12f));

    /// <summary>The hat keeps the potions dry.</summary>
    public static Model Cupboard()
    {
        var piece = new Model("pumpkin-cupboard", 2, 1)
            .Legs(0.26f, 0.24f, 1.48f, 0.54f, 0.2f, 0.08f, Wood)
            .Box(0.16f, 0.84f, 0.16f, 1.68f, 0.06f, 1.5f, Wood, 0.02f)
            .Box(0.12f, 0.18f, 0.14f, 0.1f, 0.7f, 1.5f, Wood, 0.03f, 0.03f).Box(1.78f, 0.18f, 0.14f, 0.1f, 0.7f, 1.5f, Wood, 0.03f, 0.03f)
            .Box(0.2f, 0.22f, 0.16f, 1.6f, 0.62f, 0.6f, Wood, 0.02f, 0.03f)
            .Door(0.6f).Door(1.4f).Ball(0.94f, 0.12f, 0.48f, 0.04f, Gold).Ball(1.06f, 0.12f, 0.48f, 0.04f, Gold)
            .Bottle(0.38f, 0.42f, 0.76f, 0.13f, 0.32f, new(0xBC, 0xDF, 0x7C)).Bottle(0.7f, 0.42f, 0.76f, 0.1f, 0.44f, Rose)
            .Bottle(1.0f, 0.42f, 0.76f, 0.15f, 0.3f, Orange).Bottle(1.32f, 0.42f, 0.76f, 0.1f, 0.42f, Sky).Bottle(1.6f, 0.42f, 0.76f, 0.13f, 0.3f, Dusk)
            .Board(Outline.Rectangle(1.3f, 0.9f, 0.08f), 1, 0.9f, 0.9f, 0.03f, Mauve, 0.012f).Board(Outline.Ellipse(0.5f, 0.5f), 1, 0.93f, 0.94f, 0.03f, Lit(Candlelight), 0.012f)
            .Slab(Outline.Ellipse(2.14f, 1.14f), 1, 0.52f, 1.62f, 0.12f, Velvet, 0.055f).Bend(p => p with { Z = p.Z + 0.1f * p.X * p.X })
            .Tube(1, 0.52f, 1.7f, 0.46f, 1.42f, Velvet, 0.06f, 0.04f).Bend(p =>
            {
                var t = p.Z / 1.42f;
                return new(p.X * 1.5f * (1 - 0.3f * t) + 0.5f * t * t * t, p.Y, p.Z - 0.34f * MathF.Pow(t, 5));
            })
            .Tube(1, 0.52f, 1.7f, 0.47f, 0.2f, Ginger, 0.42f, 0.03f).Bend(p => p with { X = p.X * 1.49f })
            .Board(Outline.Rectangle(0.3f, 0.26f, 0.04f), 1, 0.02f, 1.82f, 0.06f, Gold, 0.025f).Board(Outline.Rectangle(0.16f, 0.13f, 0.02f), 1, 0, 1.82f, 0.04f, Velvet, 0.01f);
        return piece;
    }

    /// <summary>A door with a moon in it.</summary>
    private static Model Door(this Model piece, float x) => piece
        .Box(x - 0.38f, 0.14f, 0.2f, 0.74f, 0.07f, 0.52f, Paint(Orange), 0.025f)
        .Print(x, 0.14f, 0.46f, Moon, 0.6f);

    private static Model Bottle(this Model piece, float x, float y, float z, float radius, float height, SKColor potion) => piece
        .Ball(x, y, z, radius, Enamel(potion) with { Glow = 0.3f }, 0.9f).Tube(x, y, z + radius * 1.5f, radius * 0.42f, height - radius * 1.5f + 0.06f, Enamel(potion.Pale(0.4f)) with { Glow = 0.3f })
        .Tube(x, y, z + height + 0.04f, radius * 0.4f, 0.07f, Timber(DarkWood));

    /// <summary>It floats in the corner and holds the light while you read.</summary>
    public static Model Ghost()
    {
        const float height = 1.5f;
        return new Model("pumpkin-ghost", 1, 1)
            .Tube(0.5f, 0.5f, 0.3f, 0.4f, height, Sheet with { Pattern = GhostFace(0.4f, 1.12f) }, round: 0.38f).Bend(p =>
            {
                var (low, fold) = (MathF.Pow(1 - Math.Clamp(p.Z / height, 0, 1), 2), MathF.Cos(7 * MathF.Atan2(p.Y, p.X)) * MathF.Min(1, p.Length() * 3));
                var wave = 0.94f + 0.2f * low + 0.1f * low * fold;
                return new(p.X * wave, p.Y * wave, p.Z - 0.08f * low * fold);
            })
            .Ball(0.08f, 0.34f, 0.96f, 0.1f, Sheet, 0.8f).Ball(0.34f, 0.08f, 0.96f, 0.1f, Sheet, 0.8f)
            .Strand(t => new(0.09f + 0.24f * t, 0.33f - 0.24f * t, 1.0f - 0.5f * t * (1 - t)), 0.012f, Wood)
            .Lantern(0.14f, 0.14f, 0.52f, 0.2f, Orange, 0).Glow(0.14f, 0.14f, 0.7f, 0.62f);
    }
}
