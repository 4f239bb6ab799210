using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Jungle
{
    public static Model Bed()
    {
        var piece = new Model("jungle-bed", 3, 3)
            .Legs(0.24f, 0.24f, 2.52f, 2.4f, 0.4f, 0.1f, Bamboo, 1)
            .Box(0.14f, 0.14f, 0.26f, 2.72f, 2.66f, 0.28f, Rattan, 0.08f)
            .Soft(0.18f, 0.16f, 0.46f, 2.64f, 2.6f, 0.34f, White, 0.04f)
            .Board(Leaf(1.9f), 0.66f, 2.84f, 1.45f, 0.09f, Foliage(Deep, 1.9f)).Bend(Arch).Lean(0, 0, 16)
            .Board(Leaf(1.9f), 2.34f, 2.84f, 1.45f, 0.09f, Foliage(Deep, 1.9f)).Bend(Arch).Lean(0, 0, -16)
            .Board(Leaf(2.5f), 1.5f, 2.74f, 1.62f, 0.09f, Foliage(Fern, 2.5f)).Bend(Arch);
        foreach (var x in new[] { 0.9f, 2.1f })
        {
            piece.Pillow(x, 2.3f, 0.8f, 1.06f, 0.7f, 0.32f, White).Lean(-18).Spot(x, 1.2f, 0.8f);
        }
        return piece
            .Box(0.1f, 0.1f, 0.44f, 2.8f, 1.76f, 0.42f, Cloth(Lime, Canopy(new(0xE3, 0xF2, 0xCE), 1.3f)), 0.12f, 0.16f).Over()
            .Box(0.09f, 1.68f, 0.44f, 2.82f, 0.3f, 0.45f, Pink, 0.12f, 0.13f).Over()
            .Slab(Outline.Scallop(0.62f, 0.62f, 5, 0.26f), 1.5f, 1.98f, 0.92f, 0.16f, Pink, 0.07f).Lean(-34).Ball(1.5f, 1.88f, 1.02f, 0.08f, Cloth(Sunny))
            .Frog(2.52f, 2.02f, 0.86f);
    }

    /// <summary>Lets the tip of a standing leaf nod forwards.</summary>
    private static Vector3 Arch(Vector3 p) => p with { Z = p.Z + 0.18f * p.Y * MathF.Max(0, p.Y) };

    /// <summary>A split leaf with its tip towards +y, grown from just below its middle.</summary>
    private static Outline Leaf(float size) => Outline.Curve(t =>
    {
        var a = MathF.Abs(MathF.IEEERemainder(t - MathF.PI / 2, MathF.Tau));
        var r = 0.84f + 0.16f * Bump(a, 0, 0.3f) - 0.62f * Bump(a, MathF.PI, 0.3f);
        foreach (var slit in new[] { 0.6f, 1.06f, 1.52f, 2f })
        {
            r *= 1 - 0.42f * Bump(a, slit, 0.06f);
        }
        return new(MathF.Cos(t) * r * size * 0.48f, MathF.Sin(t) * r * size / 2);
    }, 220, soften: 1);

    private static float Bump(float at, float middle, float width) => MathF.Exp(-(at - middle) * (at - middle) / (width * width));

    private static Stuff Foliage(SKColor green, float size) => Paint(green) with
    {
        Pattern = Pictures.Once(size, size, canvas =>
        {
            canvas.Clear(green);
            using var half = Patterns.Fill(green.Pale(0.14f));
            canvas.DrawRect(0, -size, size, size * 2, half);
            using var rib = Patterns.Stroke(green.Pale(0.42f), size * 0.018f);
            canvas.DrawLine(0, size * 0.12f, 0, -size * 0.46f, rib);
            foreach (var angle in new[] { 0.34f, 0.84f, 1.3f, 1.76f, 2.3f })
            {
                var (s, c) = MathF.SinCos(angle);
                canvas.DrawLine(0, size * 0.04f, s * size * 0.34f, size * (0.04f - 0.34f * c), rib);
                canvas.DrawLine(0, size * 0.04f, -s * size * 0.34f, size * (0.04f - 0.34f * c), rib);
            }
        }),
    };

    /// <summary>An egg, set by its middle, with its radii towards the viewer, sideways and upwards.</summary>
    private static Model Egg(this Model piece, Vector3 middle, float ahead, float aside, float up, Stuff material)
    {
        var radius = Math.Max(ahead, Math.Max(aside, up));
        return piece.Ball(middle.X, middle.Y, middle.Z, radius, material).Bend(p =>
            Ahead * (Vector3.Dot(p, Ahead) * ahead / radius) + Aside * (Vector3.Dot(p, Aside) * aside / radius) + new Vector3(0, 0, (p.Z - radius) * up / radius));
    }

    /// <summary>A point from a creature's foot: towards the viewer, sideways and up. All creatures look at the player.</summary>
    private static Vector3 Seen(Vector3 foot, float ahead, float aside, float up) => foot + Ahead * ahead + Aside * aside + Vector3.UnitZ * up;

    private static Model Frog(this Model piece, float x, float y, float z, float size = 1, SKColor? colour = null)
    {
        var skin = Paint(colour ?? Lime);
        Vector3 At(float ahead, float aside, float up) => Seen(new(x, y, z), ahead * size, aside * size, up * size);
        piece.Egg(At(-0.02f, 0, 0.09f), 0.13f * size, 0.15f * size, 0.1f * size, skin)
            .Egg(At(0.05f, 0, 0.15f), 0.1f * size, 0.13f * size, 0.08f * size, skin);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Egg(At(0.09f, side * 0.11f, 0.025f), 0.05f * size, 0.04f * size, 0.025f * size, skin)
                .Egg(At(0.05f, side * 0.075f, 0.23f), 0.045f * size, 0.048f * size, 0.048f * size, skin)
                .Egg(At(0.085f, side * 0.078f, 0.235f), 0.02f * size, 0.028f * size, 0.032f * size, Ink);
        }
        return piece.Strand(t => At(0.13f + 0.02f * MathF.Sin(t * MathF.PI), 0.14f * (t - 0.5f), 0.14f - 0.025f * MathF.Sin(t * MathF.PI)), 0.008f * size, Paint((colour ?? Lime).Deep(0.8f)));
    }

    public static Model Hammock()
    {
        static Vector3 Sling(float x, float y) => new(1.5f + 0.88f * x, 1 + y, 0.66f + 0.525f * x * x + 0.5f * MathF.Pow(MathF.Max(0, y + 0.1f), 2));
        var cloth = Cloth(Milk, Patterns.Stripes(new(0xFF, 0xF3, 0xDC), Bloom, 0.44f, lengthwise: true));
        var piece = new Model("jungle-hammock", 3, 2);
        foreach (var (x, lean) in new[] { (0.3f, -1), (2.7f, 1) })
        {
            piece.Slab(Outline.Scallop(0.84f, 0.84f, 7, 0.1f), x, 1, 0, 0.12f, Paint(Fern.Pale(0.2f)), 0.05f).Palm(x, 1, lean);
            for (var i = 0; i < 5; i++)
            {
                var y = (i - 2) * 0.24f;
                piece.Strand(t => Vector3.Lerp(new(x - lean * 0.02f, 1, 1.62f), Sling(lean, y), t), 0.014f, White);
            }
        }
        return piece
            .Box(-1, -0.5f, 0, 2, 1, 0.045f, cloth, 0.02f, 0.04f).Bend(p => Sling(p.X, p.Y) + new Vector3(0, 0, p.Z))
            .Spot(1.5f, 0.9f, 0.72f).Frog(2.46f, 0.78f, 0.11f, 0.9f);
    }

    private static Model Palm(this Model piece, float x, float y, float lean)
    {
        var crown = new Mesh();
        for (var i = 0; i < 9; i++)
        {
            crown.Leaf(default, i * 2.4f, 0.95f, 0.3f, 0.55f + 0.25f * (i % 3), 1.2f);
        }
        return piece
            .Strand(t => new(x + lean * 0.12f * t * t, y, 2.5f * t), 0.12f, Paint(new(0xC9, 0x98, 0x6A)) with { Pattern = Patterns.Stripes(new(0xD2, 0xA4, 0x76), new(0xBC, 0x8A, 0x60), 0.2f) }, 0.08f)
            .Ball(x + lean * 0.12f - 0.12f, y - 0.1f, 2.28f, 0.1f, Nut).Ball(x + lean * 0.12f + 0.1f, y - 0.12f, 2.24f, 0.1f, Nut)
            .Leaves(crown, x + lean * 0.12f, y, 2.46f, 0.5f, 0.3f, Honey.Foliage(Fern));
    }

    public static Model PeacockChair()
    {
        return new Model("jungle-peacock-chair", 1, 1)
            .Tube(0.5f, 0.46f, 0, 0.38f, 0.34f, Rattan, 0.27f).Tube(0.5f, 0.46f, 0.33f, 0.27f, 0.26f, Rattan, 0.43f)
            .Board(Outline.Ellipse(1.24f, 1.56f), 0.5f, 0.76f, 1.42f, 0.07f, Cloth(Reed, Fan), 0.03f).Bend(p => p with { Z = p.Z + 0.5f * p.X * p.X })
            .Strand(Rim, 0.045f, Bamboo)
            .Slab(Outline.Ellipse(0.84f, 0.78f), 0.5f, 0.45f, 0.58f, 0.16f, Pink, 0.075f).Spot(0.5f, 0.44f, 0.72f)
            .Pillow(0.5f, 0.6f, 0.92f, 0.46f, 0.42f, 0.22f, Cloth(Lime, Canopy(new(0xE9, 0xF5, 0xD6), 0.5f))).Lean(-66)
            .Bow(new(-0.04f, 0.58f, 1.24f), new(-0.04f, -0.06f, 1.2f), new(0.16f, 0.18f, 0.6f), 0.045f, Bamboo).Bow(new(1.04f, 0.58f, 1.24f), new(1.04f, -0.06f, 1.2f), new(0.84f, 0.18f, 0.6f), 0.045f, Bamboo)
            .Frog(0.6f, 0.8f, 2.2f, 0.8f);

        static Vector3 Rim(float t)
        {
            var (s, c) = MathF.SinCos(t * MathF.Tau);
            return new(0.5f + 0.61f * c, 0.8f - 0.185f * c * c, 1.42f + 0.77f * s);
        }
    }

    public static Model LilyTable()
    {
        var pad = Outline.Curve(t => new Vector2(MathF.Cos(t), MathF.Sin(t)) * (0.92f * (1 - 0.6f * Bump(MathF.IEEERemainder(t - 3.9f, MathF.Tau), 0, 0.1f))), 150, corner: 9, soften: 1);
        var piece = new Model("jungle-table", 2, 2)
            .Slab(Outline.Scallop(1.16f, 1.16f, 9, 0.1f), 1, 1, 0, 0.07f, Water, 0.03f);
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 5);
            piece.Strand(t => new(1 + c * (0.34f - 0.9f * t * (1 - t)), 1 + s * (0.34f - 0.9f * t * (1 - t)), 0.05f + 1.02f * t), 0.06f, Bamboo);
        }
        return piece
            .Bowl(pad, 1, 1, 1.04f, 0.2f, 0.06f, 0.07f, Paint(Fern), Paint(Fern) with { Pattern = PadVeins })
            .Frog(1.5f, 1.46f, 1.18f, 1.2f)
            .Lotus(1.04f, 1.04f, 1.18f, 0.36f, Bloom)
            .Tube(1.34f, 0.58f, 1.17f, 0.2f, 0.03f, Enamel(Milk), 0.26f, 0.01f).Pineapple(1.34f, 0.6f, 1.2f, 0.13f)
            .Egg(new(0.56f, 1.26f, 1.3f), 0.13f, 0.13f, 0.12f, Nut).Tube(0.56f, 1.26f, 1.36f, 0.1f, 0.03f, White, round: 0.012f)
            .Rod(new(0.58f, 1.24f, 1.38f), new(0.72f, 1.18f, 1.66f), 0.014f, Paint(Coral)).Umbrella(new(0.52f, 1.28f, 1.38f), new(0.4f, 1.38f, 1.68f), 0.17f);
    }

    private static Model Lotus(this Model piece, float x, float y, float z, float size, SKColor colour) => piece
        .Slab(Outline.Scallop(size, size, 8, 0.34f), x, y, z, 0.05f, Paint(colour.Pale(0.35f)), 0.02f).Bend(p => p with { Z = p.Z + 1.6f * p.LengthSquared() / size * 0.5f })
        .Slab(Outline.Scallop(size * 0.66f, size * 0.66f, 6, 0.34f), x, y, z + 0.05f, 0.05f, Paint(colour), 0.02f).Bend(p => p with { Z = p.Z + 2.6f * p.LengthSquared() / size * 0.7f })
        .Ball(x, y, z + 0.06f, size * 0.12f, Paint(Sunny));

    private static Model Pineapple(this Model piece, float x, float y, float z, float size)
    {
        var crown = new Mesh();
        for (var i = 0; i < 9; i++)
        {
            crown.Leaf(default, i * 2.4f, size * 1.5f, size * 0.5f, 1.1f + 0.6f * (i % 3), 0.9f);
        }
        return piece
            .Egg(new(x, y, z + size * 1.25f), size, size, size * 1.3f, Paint(Sunny) with { Pattern = Scales })
            .Leaves(crown, x, y, z + size * 2.4f, size, size, Honey.Foliage(Fern));
    }

    private static Model Umbrella(this Model piece, Vector3 foot, Vector3 top, float radius) => piece
        .Rod(foot, top, 0.012f, Paint(Cane))
        .Tube(top.X, top.Y, top.Z - radius * 0.35f, radius, radius * 0.6f, Cloth(Bloom, Patterns.Stripes(Bloom, new(0xFF, 0xEE, 0xC0), radius * 0.78f, lengthwise: true)), 0.015f, 0.01f).Face(top - foot);

    public static Model DrumStool() => new Model("jungle-drum", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.33f, 0.3f, Teak, 0.22f).Tube(0.5f, 0.5f, 0.29f, 0.22f, 0.34f, Paint(Coral) with { Pattern = Zigzag }, 0.38f)
        .Tube(0.5f, 0.5f, 0.6f, 0.4f, 0.05f, Paint(Sunny), round: 0.02f)
        .Slab(Outline.Ellipse(0.8f, 0.8f), 0.5f, 0.5f, 0.63f, 0.1f, Cloth(new(0xFB, 0xEB, 0xCE)), 0.05f).Spot(0.5f, 0.5f, 0.72f)
        .Frog(0.84f, 0.86f, 0, 0.8f);

    public static Model Cabinet()
    {
        var door = Cloth(Reed, Weave(Reed.Pale(0.3f), 0.13f));
        var piece = new Model("jungle-cabinet", 2, 1)
            .Box(0.1f, 0.16f, 0.2f, 1.8f, 0.76f, 2.36f, Rattan, 0.05f)
            .Board(Outline.Arch(1.8f, 0.6f, 0.56f), 1, 0.16f, 2.74f, 0.76f, Rattan, 0.05f);
        foreach (var x in new[] { 0.14f, 1.86f })
        {
            piece.Tube(x, 0.14f, 0, 0.075f, 2.62f, Bamboo).Tube(x, 0.94f, 0, 0.075f, 2.62f, Bamboo);
        }
        foreach (var x in new[] { 0.2f, 1.02f })
        {
            piece.Box(x, 0.08f, 0.86f, 0.78f, 0.08f, 1.68f, Bamboo with { Lay = Lay.Along }, 0.03f).Box(x + 0.09f, 0.065f, 0.95f, 0.6f, 0.04f, 1.5f, door, 0.012f, 0.02f)
                .Board(Leaf(0.62f), x + 0.39f, 0.045f, 1.76f, 0.035f, Foliage(x < 1 ? Fern : Deep, 0.62f), 0.014f)
                .Box(x, 0.08f, 0.28f, 0.78f, 0.08f, 0.5f, door, 0.03f).Ball(x + 0.39f, 0.04f, 0.5f, 0.045f, Brass);
        }
        return piece
            .Ball(0.93f, 0.035f, 1.24f, 0.045f, Brass).Ball(1.07f, 0.035f, 1.24f, 0.045f, Brass)
            .Leaves(Trailing(), 0, 0.14f, 2.78f, 0, 0, Honey.Foliage(Fern))
            .Board(Leaf(1.3f), 1, 0.93f, 1.5f, 0.04f, Foliage(Fern, 1.3f), 0.016f)
            .Frog(1.4f, 0.6f, 2.98f, 1.1f);
    }

    /// <summary>Leaves that hang over the front of the wardrobe.</summary>
    private static Mesh Trailing()
    {
        var leaves = new Mesh();
        for (var i = 0; i < 13; i++)
        {
            leaves.Leaf(new(0.2f + i * 0.133f, 0, 0.12f * MathF.Sin(i * 0.26f)), -1.57f + 0.5f * MathF.Sin(i * 2.4f), 0.24f + 0.08f * (i % 3), 0.18f, 0.4f, 1.7f);
        }
        return leaves;
    }
}
