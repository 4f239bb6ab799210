using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Jungle
{
    public static Model FlowerLamp()
    {
        var leaves = new Mesh();
        for (var i = 0; i < 8; i++)
        {
            leaves.Leaf(default, i * 2.4f, 0.62f, 0.3f, 0.7f + 0.4f * (i % 3), 1f);
        }
        return new Model("jungle-lamp", 1, 1)
            .Bowl(Outline.Ellipse(0.5f, 0.5f), 0.5f, 0.56f, 0, 0.34f, 0.05f, 0.08f, Rattan, Honey.Soil, widen: 0.08f)
            .Leaves(leaves, 0.5f, 0.56f, 0.3f, 0.3f, 0.3f, Honey.Foliage(Deep))
            .Bow(new(0.5f, 0.56f, 0.3f), new(0.56f, 0.5f, 3f), new(0.24f, 0.76f, 2.36f), 0.045f, Paint(Fern), 0.03f)
            .Bow(new(0.52f, 0.56f, 0.3f), new(0.5f, 0.56f, 2.2f), new(0.78f, 0.22f, 1.62f), 0.036f, Paint(Fern), 0.025f)
            .Bell(0.24f, 0.76f, 2.4f, 0.78f, Mango).Bell(0.78f, 0.22f, 1.66f, 0.54f, Bloom)
            .Glow(0.24f, 0.76f, 2.2f, 0.9f).Glow(0.78f, 0.22f, 1.52f, 0.5f);
    }

    private static Model Bell(this Model piece, float x, float y, float z, float size, SKColor colour) => piece
        .Ball(x, y, z - size * 0.62f, size * 0.09f, Lit(Sunny))
        .Slab(Outline.Scallop(size, size, 6, 0.2f), x, y, z, 0.03f, new(colour, 0.3f, 8, Glow: 0.45f), 0.012f).Bend(p => p with { Z = p.Z - 1.9f * (p.X * p.X + p.Y * p.Y) / size })
        .Ball(x, y, z - 0.03f, size * 0.1f, Paint(Fern));

    public static Model CoconutTub()
    {
        var piece = new Model("jungle-coconut-tub", 2, 2)
            .Bowl(Outline.Ellipse(1.2f, 1.2f), 1, 1, 0, 0.94f, 0.1f, 0.1f, Cloth(new(0xA9, 0x76, 0x54), Husk)).Bend(p =>
            {
                var round = 1.6f * MathF.Sqrt(1 - 0.82f * MathF.Pow(Math.Clamp(1 - p.Z / 0.8f, 0, 1), 2));
                return new(p.X * round, p.Y * round, p.Z);
            })
            .Bowl(Outline.Ellipse(1.88f, 1.88f), 1, 1, 0.88f, 0.1f, 0.16f, 0.26f, Enamel(Milk), Enamel(new(0xFD, 0xF6, 0xE4)))
            .Spot(1, 1.1f, 0.85f);
        for (var i = 0; i < 40; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            var far = MathF.Sqrt((i + 0.5f) / 40);
            piece.Ball(1 + c * far * 0.72f, 1 + s * far * 0.72f, 0.88f, 0.2f - 0.04f * far, Foam, 0.8f).Over();
        }
        foreach (var (x, y) in new[] { (0.6f, 1.1f), (0.82f, 0.62f), (1.36f, 0.86f) })
        {
            piece.Slab(Outline.Scallop(0.24f, 0.24f, 5, 0.3f), x, y, 1.13f, 0.04f, Paint(Bloom), 0.016f).Over().Ball(x, y, 1.15f, 0.035f, Paint(Sunny)).Over();
        }
        return piece
            .Rod(new(1.66f, 1.3f, 0.9f), new(2.02f, 1.56f, 1.9f), 0.07f, Cloth(Coral, Patterns.Stripes(Milk, Coral, 0.24f)))
            .Umbrella(new(1.16f, 1.74f, 0.9f), new(1.1f, 1.96f, 2.3f), 0.74f);
    }

    public static Model Parrot()
    {
        static Vector3 At(float ahead, float aside, float up) => Seen(new(0.5f, 0.5f, 1.36f), ahead, aside, up);
        var (red, blue, yellow) = (Paint(Coral), Paint(new(0x4F, 0xA8, 0xE0)), Paint(Sunny));
        var piece = new Model("jungle-parrot", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.32f, 0.08f, Teak, 0.28f)
            .Tube(0.5f, 0.5f, 0.07f, 0.05f, 1.2f, Bamboo)
            .Strand(t => new Vector3(0.5f, 0.5f, 1.84f) + Aside * (0.5f * MathF.Cos(t * MathF.Tau)) + new Vector3(0, 0, 0.56f * MathF.Sin(t * MathF.Tau)), 0.036f, Bamboo);
        foreach (var (aside, length, paint) in new[] { (-0.05f, 0.5f, blue), (0.05f, 0.5f, blue), (0, 0.68f, red) })
        {
            piece.Strand(t => At(-0.08f - 0.1f * t, aside, 0.1f - length * t), 0.055f, paint, 0.025f);
        }
        piece.Egg(At(0.02f, 0, 0.27f), 0.16f, 0.17f, 0.25f, red);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Egg(At(-0.04f, side * 0.16f, 0.22f), 0.11f, 0.06f, 0.22f, blue).Egg(At(0, side * 0.165f, 0.33f), 0.11f, 0.06f, 0.11f, yellow)
                .Egg(At(0.08f, side * 0.06f, 0.02f), 0.05f, 0.035f, 0.03f, Ink);
        }
        piece.Egg(At(0.04f, 0, 0.58f), 0.155f, 0.165f, 0.15f, red);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Egg(At(0.13f, side * 0.085f, 0.58f), 0.05f, 0.065f, 0.07f, Paint(Milk)).Egg(At(0.17f, side * 0.085f, 0.59f), 0.018f, 0.028f, 0.03f, Ink);
        }
        return piece
            .Bow(At(0.14f, 0, 0.6f), At(0.3f, 0, 0.62f), At(0.24f, 0, 0.44f), 0.06f, Paint(Mango), 0.015f)
            .Bow(At(-0.02f, 0, 0.7f), At(0, 0, 0.84f), At(-0.12f, 0.02f, 0.86f), 0.035f, yellow, 0.012f).Bow(At(0.02f, 0, 0.7f), At(0.06f, 0, 0.82f), At(-0.02f, -0.03f, 0.88f), 0.03f, red, 0.012f)
            .Frog(0.66f, 0.72f, 0.07f, 0.7f);
    }

    public static Model Monstera()
    {
        var piece = new Model("jungle-monstera", 1, 1)
            .Bowl(Outline.Ellipse(0.66f, 0.66f), 0.5f, 0.5f, 0, 0.52f, 0.07f, 0.1f, Rattan, Honey.Soil, widen: 0.08f);
        for (var i = 0; i < 9; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            var (reach, up, size) = (0.46f - 0.035f * i, 0.8f + 0.15f * i, 0.96f - 0.035f * i);
            var at = new Vector3(0.5f + c * reach, 0.5f + s * reach, up);
            piece.Bow(new(0.5f, 0.5f, 0.44f), new(0.5f + c * 0.06f, 0.5f + s * 0.06f, up), at - new Vector3(c, s, 0) * 0.1f, 0.018f, Paint(Deep))
                .Slab(Leaf(size), at.X, at.Y, at.Z, 0.025f, Foliage(i % 2 == 0 ? Fern : Deep, size), 0.01f).Bend(p => p with { Z = p.Z - 0.5f * p.Y * MathF.Abs(p.Y) - 0.4f * p.X * p.X }).Lean(i < 3 ? 24 : 4, 0, i * 137.5f - 90);
        }
        return piece.Frog(0.36f, 0.34f, 0.42f, 0.9f);
    }

    public static Model Sloth()
    {
        static Vector3 At(float ahead, float aside, float up) => Seen(new(0.5f, 0.5f, 0), ahead, aside, up);
        var (fur, face, mask) = (Cloth(new(0xCB, 0xA6, 0x82)), Cloth(new(0xF8, 0xE6, 0xCC)), Cloth(new(0x92, 0x6C, 0x5A)));
        var piece = new Model("jungle-sloth", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.36f, 0.08f, Teak, 0.3f)
            .Tube(0.5f, 0.5f, 0.07f, 0.055f, 1.0f, Bamboo).Tube(0.5f, 0.5f, 1.06f, 0.055f, 0.9f, Bamboo).Tube(0.5f, 0.5f, 1.95f, 0.055f, 0.8f, Bamboo);
        foreach (var (ahead, aside) in new[] { (0f, -1f), (0, 1), (-0.9f, 0), (0.9f, 0) })
        {
            piece.Bow(At(0, 0, 2.36f), At(ahead * 0.34f, aside * 0.34f, 2.3f), At(ahead * 0.34f, aside * 0.34f, 2.58f), 0.035f, Bamboo, 0.028f);
        }
        piece.Egg(At(0.2f, 0, 1.3f), 0.2f, 0.24f, 0.32f, fur);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Bow(At(0.2f, side * 0.2f, 1.5f), At(0.16f, side * 0.34f, 1.86f), At(0.02f, side * 0.05f, 1.98f), 0.075f, fur, 0.06f)
                .Bow(At(0.22f, side * 0.18f, 1.12f), At(0.2f, side * 0.36f, 0.92f), At(0.02f, side * 0.05f, 0.9f), 0.08f, fur, 0.06f);
        }
        piece.Egg(At(0.26f, 0, 1.72f), 0.18f, 0.22f, 0.18f, fur).Egg(At(0.37f, 0, 1.7f), 0.09f, 0.17f, 0.13f, face);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Egg(At(0.43f, side * 0.095f, 1.71f), 0.03f, 0.055f, 0.035f, mask).Egg(At(0.455f, side * 0.08f, 1.715f), 0.015f, 0.02f, 0.022f, Ink);
        }
        return piece
            .Egg(At(0.46f, 0, 1.675f), 0.02f, 0.03f, 0.02f, Ink)
            .Strand(t => At(0.45f, 0.12f * (t - 0.5f), 1.63f - 0.03f * MathF.Sin(t * MathF.PI)), 0.008f, Ink)
            .StrawHat(At(0, -0.36f, 2.5f))
            .Frog(0.7f, 0.68f, 0.07f, 0.7f);
    }

    private static Model StrawHat(this Model piece, Vector3 at) => piece
        .Tube(at.X, at.Y, at.Z, 0.27f, 0.04f, Cloth(Butter, Weave(Butter, 0.1f)), round: 0.018f)
        .Tube(at.X, at.Y, at.Z + 0.03f, 0.16f, 0.06f, Paint(Coral)).Tube(at.X, at.Y, at.Z + 0.08f, 0.155f, 0.12f, Cloth(Butter, Weave(Butter, 0.1f)), 0.13f, 0.05f);

    public static Model Choir()
    {
        var piece = new Model("jungle-choir", 2, 2).Slab(Outline.Ellipse(1.6f, 1.6f), 1, 1, 0, 0.16f, Water, 0.03f);
        for (var i = 0; i < 13; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 13);
            var big = 0.185f + 0.02f * MathF.Sin(i * 2.4f);
            piece.Egg(new(1 + c * 0.81f, 1 + s * 0.81f, 0.1f), big, big, big * 0.8f, Paint(new SKColor(0xE2, 0xD2, 0xC0).Pale(i % 3 * 0.22f)));
        }
        foreach (var (x, y, size) in new[] { (1.22f, 1.24f, 0.5f), (0.6f, 1.14f, 0.42f), (1.2f, 0.62f, 0.36f) })
        {
            piece.Slab(Outline.Ellipse(size, size), x, y, 0.17f, 0.04f, Paint(Fern), 0.015f);
        }
        return piece
            .Singer(1.22f, 1.24f, 0.22f, 1.7f, Fern.Pale(0.1f)).Singer(0.6f, 1.14f, 0.22f, 1.2f, Lime).Singer(1.2f, 0.62f, 0.22f, 0.9f, Sunny)
            .Lotus(0.62f, 0.6f, 0.17f, 0.36f, Bloom);
    }

    /// <summary>A frog in full voice.</summary>
    private static Model Singer(this Model piece, float x, float y, float z, float size, SKColor colour) => piece
        .Frog(x, y, z, size, colour)
        .Egg(Seen(new(x, y, z), 0.13f * size, 0, 0.13f * size), 0.03f * size, 0.07f * size, 0.06f * size, Paint(new(0xC2, 0x4F, 0x62)))
        .Egg(Seen(new(x, y, z), 0.12f * size, 0, 0.055f * size), 0.06f * size, 0.09f * size, 0.055f * size, Paint(colour.Pale(0.6f)));

    public static Model Rug() => new Model("jungle-rug", 3, 3, Stand.Rug)
        .Slab(Leaf(1.6f), 1.5f, 1.5f, 0, 0.05f, Cloth(Fern, Foliage(Fern, 1.6f).Pattern), 0.02f).Bend(p => new(p.X * 2, p.Y * 2, p.Z)).Lean(0, 0, 135)
        .Slab(Outline.Scallop(0.5f, 0.5f, 5, 0.26f), 1.9f, 2.3f, 0.045f, 0.03f, Pink, 0.012f).Slab(Outline.Ellipse(0.15f, 0.15f), 1.9f, 2.3f, 0.07f, 0.02f, Cloth(Sunny), 0.008f);
}
