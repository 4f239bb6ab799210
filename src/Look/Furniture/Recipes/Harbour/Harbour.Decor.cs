using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Harbour
{
    public static Model Lighthouse()
    {
        var piece = new Model("harbour-lamp", 1, 1)
            .Slab(Outline.Scallop(0.96f, 0.92f, 7, 0.1f), 0.5f, 0.5f, 0, 0.14f, Paint(new(0xE9, 0xD6, 0xC0)), 0.06f)
            .Tube(0.5f, 0.5f, 0.12f, 0.33f, 1.5f, Red with { Pattern = Patterns.Stripes(Chalk, new(0xFF, 0x93, 0x84), 0.62f) }, 0.22f)
            .Board(Outline.Arch(0.2f, 0.36f, 0.1f, 0.01f), 0.5f, 0.15f, 0.32f, 0.06f, Blue, 0.02f)
            .Flank(Outline.Ellipse(0.13f, 0.13f), 0.2f, 0.5f, 0.72f, 0.05f, Lit(Butter), 0.02f).Board(Outline.Ellipse(0.12f, 0.12f), 0.5f, 0.23f, 1.16f, 0.05f, Lit(Butter), 0.02f)
            .Board(Outline.Ellipse(0.12f, 0.12f), 0.5f, 0.74f, 0.9f, 0.05f, Lit(Butter), 0.02f)
            .Tube(0.5f, 0.5f, 1.6f, 0.33f, 0.07f, White)
            .Tube(0.5f, 0.5f, 1.66f, 0.18f, 0.4f, Lit(Butter));
        for (var i = 0; i < 8; i++)
        {
            var (s, c) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            piece.Tube(0.5f + c * 0.3f, 0.5f + s * 0.3f, 1.66f, 0.014f, 0.15f, White);
        }
        return piece
            .Tube(0.5f, 0.5f, 2.05f, 0.28f, 0.28f, Red, 0.04f)
            .Ball(0.5f, 0.5f, 2.3f, 0.05f, Brass)
            .Glow(0.5f, 0.5f, 1.86f, 0.9f);
    }

    public static Model WhaleTub()
    {
        var skin = Enamel(Marine);
        var hull = Outline.Rectangle(2.5f, 1.6f, 0.81f);
        var water = Enamel(new(0xB8, 0xE8, 0xF7));
        var fluke = Outline.Polygon(0.1f, new(-0.1f, -0.26f), new(0.1f, -0.26f), new(0.3f, 0.02f), new(0.66f, 0.16f), new(0.5f, 0.36f), new(0.2f, 0.36f), new(0, 0.22f), new(-0.2f, 0.36f), new(-0.5f, 0.36f), new(-0.66f, 0.16f), new(-0.3f, 0.02f));
        var piece = new Model("harbour-whale-tub", 3, 2)
            .Bowl(Outline.Rectangle(2.2f, 1.36f, 0.68f), 1.36f, 1, 0, 0.42f, 0.1f, 0.1f, Cloth(Chalk, Patterns.Stripes(Chalk, Mist, 0.16f, lengthwise: true)))
            .Bow(new(2.62f, 1, 0.9f), new(2.8f, 1, 1.1f), new(2.77f, 1, 1.4f), 0.2f, skin with { Rim = 0 }, 0.13f)
            .Flank(fluke, 2.7f, 1, 1.62f, 0.14f, skin, 0.065f)
            .Bowl(hull, 1.36f, 1, 0.24f, 0.8f, 0.16f, 0.24f, skin with { Pattern = WhaleFace(hull.Points[^1].Along) }, water, widen: 0.12f).Bend(Rise)
            .Spot(2.0f, 1, 0.85f);
        for (var i = 0; i < 26; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            var far = MathF.Sqrt((i + 0.5f) / 26);
            piece.Ball(1.48f + c * far * 0.7f, 1 + s * far * 0.4f, 0.84f, 0.22f - 0.09f * far, Bubble, 0.8f).Over();
        }
        return piece
            .Bow(new(0.14f, 1, 1.3f), new(0.14f, 0.94f, 2.2f), new(0.14f, 0.5f, 1.75f), 0.06f, water, 0.03f).Bow(new(0.14f, 1, 1.3f), new(0.14f, 1.06f, 2.2f), new(0.14f, 1.5f, 1.75f), 0.06f, water, 0.03f)
            .Ball(0.14f, 0.44f, 1.58f, 0.05f, water).Ball(0.14f, 1.54f, 1.58f, 0.05f, water);
    }

    /// <summary>Lifts the rim of the tub over the whale's face and towards its tail.</summary>
    private static Vector3 Rise(Vector3 p)
    {
        var brow = 0.32f * MathF.Pow(Math.Clamp(-p.X - 0.3f, 0, 1), 2);
        var tail = 0.5f * MathF.Pow(Math.Clamp(p.X - 0.4f, 0, 1), 2) * MathF.Exp(-5 * p.Y * p.Y);
        return p with { Z = p.Z + (brow + tail) * Math.Clamp((p.Z - 0.5f) * 4, 0, 1) };
    }

    public static Model Gull()
    {
        var feathers = Paint(Chalk);
        var wing = Paint(new(0xB4, 0xCC, 0xDF));
        var beak = Paint(new(0xFF, 0xB3, 0x4D));
        Vector3 Folded(Vector3 p) => new(p.X * 0.24f, p.Y * 1.5f, p.Z * (0.62f - 0.5f * p.Y) + 0.12f * p.Y);
        return new Model("harbour-gull", 1, 1)
            .Tube(0.5f, 0.54f, 0, 0.23f, 0.5f, Drift, 0.215f)
            .Tube(0.5f, 0.54f, 0.48f, 0.235f, 0.1f, Rope, round: 0.045f).Tube(0.5f, 0.54f, 0.57f, 0.235f, 0.1f, Rope, round: 0.045f)
            .Tube(0.5f, 0.54f, 0.66f, 0.215f, 0.2f, Drift, 0.2f).Tube(0.5f, 0.54f, 0.85f, 0.24f, 0.08f, White)
            .Rod(new(0.42f, 0.5f, 0.92f), new(0.42f, 0.5f, 1.1f), 0.022f, beak).Rod(new(0.58f, 0.5f, 0.92f), new(0.58f, 0.5f, 1.1f), 0.022f, beak)
            .Ball(0.72f, 0.62f, 1.1f, 0.26f, wing).Bend(Folded)
            .Ball(0.5f, 0.56f, 1.03f, 0.28f, feathers).Bend(p => new(p.X * 0.88f, p.Y * 1.35f, p.Z * (0.9f - 0.4f * p.Y) + 0.24f * p.Y))
            .Ball(0.28f, 0.62f, 1.1f, 0.26f, wing).Bend(Folded)
            .Ball(0.5f, 0.36f, 1.36f, 0.22f, feathers)
            .Rod(new(0.38f, 0.24f, 1.54f), new(0.2f, 0.06f, 1.49f), 0.06f, beak, 0.02f)
            .Ball(0.28f, 0.3f, 1.59f, 0.038f, Paint(Plum)).Ball(0.44f, 0.14f, 1.59f, 0.038f, Paint(Plum))
            .Tube(0.5f, 0.38f, 1.75f, 0.17f, 0.07f, Blue).Tube(0.5f, 0.38f, 1.81f, 0.17f, 0.1f, White, 0.21f, 0.045f)
            .Bow(new(0.3f, 0.5f, 1.28f), new(0.06f, 0.56f, 1.08f), new(0, 0.24f, 1.12f), 0.1f, wing, 0.06f)
            .Rod(new(0.02f, 0.2f, 1.02f), new(0.03f, 0.19f, 1.3f), 0.015f, Wicker, 0.085f)
            .Ball(0.03f, 0.19f, 1.26f, 0.105f, Paint(Rose)).Ball(0.04f, 0.19f, 1.41f, 0.08f, Paint(Butter));
    }

    public static Model Bottle()
    {
        var piece = new Model("harbour-bottle", 2, 1);
        foreach (var x in new[] { 0.3f, 1.12f })
        {
            piece.Flank(Outline.Polygon(0.04f, new(-0.4f, -0.14f), new(0.4f, -0.14f), new(0.34f, 0.14f), new(-0.34f, 0.14f)), x, 0.5f, 0.14f, 0.12f, Drift);
        }
        return piece
            .Box(0.2f, 0.42f, 0.06f, 1.2f, 0.16f, 0.08f, Drift)
            .Strand(t => new(0.08f + 1.28f * t, 0.5f, 0.68f), 0.43f, Sea with { Glow = 0.25f }).Bend(Blown).Bend(p => p with { Z = p.Z > 0.52f ? 0.52f + 0.03f * (p.Z - 0.52f) : p.Z })
            .SailingBoat(0.72f, 0.5f, 0.5f, 0.6f)
            .Strand(t => new(0.04f + 1.72f * t, 0.5f, 0.68f), 0.46f, Glass).Bend(Blown)
            .Flank(Outline.Ellipse(0.26f, 0.26f), 1.7f, 0.5f, 0.68f, 0.2f, Drift, 0.04f);
    }

    /// <summary>Blows a lying glass tube into a bottle with a round foot and a thin neck.</summary>
    private static Vector3 Blown(Vector3 p)
    {
        var foot = MathF.Sqrt(MathF.Max(0.05f, 1 - MathF.Pow(Math.Clamp((0.3f - p.X) / 0.27f, 0, 1), 2)));
        var neck = 0.34f + 0.66f * MathF.Pow(1 - Math.Clamp((p.X - 1.1f) / 0.36f, 0, 1), 1.5f);
        return new(p.X, 0.5f + (p.Y - 0.5f) * foot * neck, 0.68f + (p.Z - 0.68f) * foot * neck);
    }

    public static Model Chest()
    {
        var gold = Enamel(Sunny);
        var piece = new Model("harbour-chest", 1, 1);
        foreach (var (x, width) in new[] { (0.08f, 0.12f), (0.29f, 0.42f), (0.8f, 0.12f) })
        {
            piece.Flank(Outline.Arch(0.56f, 0.34f, 0.25f, 0.03f), x, 0.34f, 0.7f, width, Oak).Bend(Opened);
        }
        foreach (var x in new[] { 0.2f, 0.71f })
        {
            piece.Flank(Outline.Arch(0.59f, 0.37f, 0.27f, 0.03f), x, 0.34f, 0.7f, 0.09f, Brass, 0.02f).Bend(Opened).Box(x, 0.03f, 0.02f, 0.09f, 0.05f, 0.47f, Brass, 0.02f, 0.02f);
        }
        piece
            .Bowl(Outline.Rectangle(0.84f, 0.56f, 0.05f), 0.5f, 0.34f, 0, 0.5f, 0.06f, 0.12f, Oak, gold, puff: 0.12f)
            .Board(Outline.Ellipse(0.16f, 0.18f), 0.5f, 0.01f, 0.36f, 0.05f, Brass, 0.02f);
        foreach (var (x, y, z, back, side) in new[] { (0.2f, 0.24f, 0.45f, 20f, -20f), (0.3f, 0.48f, 0.5f, -30f, 10f), (0.76f, 0.2f, 0.46f, 20f, 24f), (0.78f, 0.46f, 0.5f, -16f, 30f), (0.62f, 0.16f, 0.45f, 30f, 0f) })
        {
            piece.Tube(x, y, z, 0.075f, 0.025f, gold, round: 0.01f).Lean(back, side);
        }
        return piece.Crab(0.48f, 0.34f, 0.52f);
    }

    /// <summary>Turns the lid about the hinge at its lower back edge.</summary>
    private static Vector3 Opened(Vector3 p)
    {
        var hinge = new Vector3(0.28f, -0.17f, 0);
        return Vector3.Transform(p - hinge, Matrix4x4.CreateRotationZ(-2.05f)) + hinge;
    }

    private static Model Crab(this Model piece, float x, float y, float z)
    {
        piece.Ball(x, y, z, 0.17f, Red, 0.62f);
        foreach (var side in new[] { 1, -1 })
        {
            piece.Bow(new(x + side * 0.12f, y - 0.04f, z + 0.12f), new(x + side * 0.34f, y - 0.06f, z + 0.1f), new(x + side * 0.27f, y - 0.1f, z + 0.3f), 0.028f, Red)
                .Board(Outline.Heart(0.19f), x + side * 0.27f, y - 0.12f, z + 0.37f, 0.07f, Red, 0.03f)
                .Tube(x + side * 0.06f, y - 0.08f, z + 0.16f, 0.014f, 0.12f, Red).Ball(x + side * 0.06f, y - 0.08f, z + 0.26f, 0.045f, Paint(Chalk)).Ball(x + side * 0.055f, y - 0.12f, z + 0.285f, 0.02f, Paint(Plum));
        }
        return piece;
    }

    public static Model Hydrangea()
    {
        var leaves = new Mesh();
        for (var i = 0; i < 9; i++)
        {
            leaves.Leaf(new(0, 0, 0.04f * (i % 3)), i * 2.4f, 0.62f, 0.36f, 0.5f + 0.3f * (i % 3), 0.9f);
        }
        var piece = new Model("harbour-hydrangea", 1, 1)
            .Bowl(Outline.Ellipse(0.7f, 0.7f), 0.5f, 0.5f, 0, 0.54f, 0.05f, 0.1f, Enamel(Mist) with { Pattern = Patterns.Stripes(Chalk, new(0x8C, 0xC6, 0xEA), 0.36f) }, Honey.Soil, widen: 0.1f)
            .Leaves(leaves, 0.5f, 0.5f, 0.5f, 0.3f, 0.4f, Honey.Foliage(Palette.Leaf));
        foreach (var (x, y, z, size, colour) in new[] { (0.76f, 0.72f, 0.92f, 0.2f, Lilac), (0.26f, 0.66f, 0.92f, 0.2f, Sky), (0.54f, 0.52f, 1.16f, 0.22f, Marine.Pale(0.25f)), (0.78f, 0.3f, 0.84f, 0.2f, Sky), (0.34f, 0.26f, 0.86f, 0.21f, Lilac) })
        {
            piece.Mophead(new(x, y, z), size, colour);
        }
        return piece;
    }

    /// <summary>A ball of little four-petalled blossoms.</summary>
    private static Model Mophead(this Model piece, Vector3 middle, float size, SKColor colour)
    {
        for (var i = 0; i < 24; i++)
        {
            var up = 1 - i * 0.075f;
            var (s, c) = MathF.SinCos(i * 2.4f);
            var way = new Vector3(c * MathF.Sqrt(1 - up * up), s * MathF.Sqrt(1 - up * up), up);
            var at = middle + way * size;
            piece.Slab(Outline.Scallop(0.22f, 0.22f, 4, 0.3f), at.X, at.Y, at.Z, 0.03f, Paint(i % 3 == 0 ? colour.Pale(0.6f) : colour.Pale(0.25f)), 0.012f).Face(way);
        }
        return piece;
    }

    public static Model Rug() => new Model("harbour-rug", 3, 3, Stand.Rug)
        .Slab(Outline.Ellipse(2.86f, 2.86f), 1.5f, 1.5f, 0, 0.04f, Cloth(Marine, Compass), 0.015f)
        .Strand(t => new(1.5f + 1.42f * MathF.Cos(t * MathF.Tau + 0.8f), 1.5f + 1.42f * MathF.Sin(t * MathF.Tau + 0.8f), 0.04f), 0.06f, Rope);
}
