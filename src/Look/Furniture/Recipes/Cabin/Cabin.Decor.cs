using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Cabin
{
    public static Model Stove() => new Model("cabin-stove", 2, 2)
        .Box(0, 0.8f, 0, 2, 1.2f, 0.8f, Tiled, 0.03f, 0.04f)
        .Box(-0.02f, 0.78f, 0.78f, 2.04f, 1.24f, 0.1f, Glazed, 0.045f)
        .Box(0.2f, 1.1f, 0.86f, 1.6f, 0.8f, 1.6f, Tiled, 0.03f, 0.04f)
        .Box(0.1f, 1, 2.44f, 1.8f, 1, 0.12f, Glazed, 0.055f)
        .Box(0.28f, 1.18f, 2.54f, 1.44f, 0.64f, 0.14f, Glazed, 0.06f, 0.1f)
        .Box(0.5f, 1.24f, 2.67f, 0.86f, 0.52f, 0.13f, Plaid, 0.05f, 0.08f).Box(0.53f, 1.26f, 2.79f, 0.8f, 0.48f, 0.12f, Chunky, 0.05f, 0.08f)
        .Board(Outline.Arch(0.78f, 0.68f, 0.36f), 0.5f, 0.76f, 0.42f, 0.05f, Brass, 0.02f)
        .Print(0.5f, 0.76f, 0.4f, Pictures.Fire, 0.8f, Outline.Arch(0.62f, 0.54f, 0.28f)).Glow(0.5f, 0.6f, 0.4f, 0.6f)
        .Slab(Outline.Rectangle(0.9f, 0.6f, 0.1f), 0.5f, 0.46f, 0, 0.04f, Brass, 0.015f)
        .Box(1.04f, 0.08f, 0, 0.92f, 0.74f, 0.58f, Larch, 0.03f).Board(Outline.Heart(0.26f), 1.5f, 0.05f, 0.32f, 0.04f, Paint(Berry), 0.015f)
        .Box(0.98f, 0.02f, 0.56f, 1.04f, 0.82f, 0.09f, Larch, 0.04f)
        .Slab(Outline.Scallop(0.94f, 0.76f, 11, 0.1f), 1.5f, 0.42f, 0.62f, 0.12f, Wool, 0.055f).Spot(1.5f, 0.42f, 0.74f)
        .Ball(0.32f, 0.94f, 0.87f, 0.14f, Enamel(Berry), 0.85f).Ball(0.32f, 0.94f, 1.08f, 0.035f, Brass).Tube(0.2f, 0.94f, 0.98f, 0.035f, 0.15f, Enamel(Berry), 0.025f).Lean(0, -40)
        .Flank(Outline.Ellipse(0.07f, 0.07f), 0.3f, 0.94f, 2.1f, 1.4f, Larch)
        .Sock(0.56f, Berry).Sock(0.92f, Berry).Sock(1.36f, Sunny);

    private static Model Sock(this Model piece, float x, SKColor colour) => piece
        .Board(Outline.Polygon(0.06f, new(-0.1f, 0.26f), new(-0.1f, -0.12f), new(-0.06f, -0.24f), new(0.2f, -0.24f), new(0.2f, -0.1f), new(0.08f, -0.06f), new(0.08f, 0.26f)), x, 0.86f, 1.84f, 0.07f, Cloth(colour, Patterns.Stripes(colour, colour.Pale(0.5f), 0.16f)), 0.03f)
        .Box(x - 0.12f, 0.84f, 2.04f, 0.22f, 0.11f, 0.12f, Wool, 0.03f, 0.04f);

    public static Model Lamp() => new Model("cabin-lamp", 1, 1)
        .Slab(Outline.Ellipse(0.6f, 0.6f), 0.5f, 0.5f, 0, 0.1f, Slice, 0.02f)
        .Tube(0.5f, 0.5f, 0.1f, 0.05f, 1.5f, Birch)
        .Tube(0.5f, 0.5f, 1.62f, 0.44f, 0.66f, new(Berry, 0.1f, 5, Knitted(0.049f, Berry.Pale(0.1f), Fleece, Sunny, [.. Star[7..], .. Star[..7]]), Glow: 0.3f), 0.28f, 0.22f)
        .Tube(0.5f, 0.5f, 1.52f, 0.47f, 0.22f, new(Fleece, 0.1f, 5, Patterns.Stripes(new(0xFF, 0xF4, 0xE0), new(0xF4, 0xDC, 0xBA), 0.1f, lengthwise: true), Glow: 0.4f), round: 0.09f)
        .Ball(0.5f, 0.5f, 2.22f, 0.18f, Wool)
        .Glow(0.5f, 0.5f, 1.4f, 0.85f);

    public static Model Skis() => new Model("cabin-skis", 1, 1)
        .Box(0.04f, 0.1f, 0, 0.92f, 0.8f, 0.1f, Larch, 0.04f, 0.08f)
        .Box(0.1f, 0.72f, 0.08f, 0.08f, 0.1f, 1.3f, Trunk, 0.03f).Box(0.82f, 0.72f, 0.08f, 0.08f, 0.1f, 1.3f, Trunk, 0.03f)
        .Box(0.06f, 0.68f, 1.3f, 0.88f, 0.12f, 0.1f, Trunk, 0.03f)
        .Ski(0.36f).Ski(0.6f)
        .Pole(0.18f).Pole(0.8f)
        .Boot(0.34f).Boot(0.64f);

    private static Model Ski(this Model piece, float x) => piece
        .Board(Outline.Arch(0.19f, 2.3f, 0.09f), x, 0.58f, 1.24f, 0.05f, Cloth(Berry, Pictures.Once(0.24f, 2.3f, canvas =>
        {
            canvas.Clear(Berry);
            using var stripe = Patterns.Fill(Fleece);
            canvas.DrawRect(-0.2f, -0.7f, 0.4f, 0.12f, stripe);
            canvas.DrawRect(-0.2f, -0.52f, 0.4f, 0.05f, stripe);
        })), 0.02f)
        .Board(Outline.Arch(0.19f, 0.3f, 0.09f), x, 0.52f, 2.48f, 0.05f, Red, 0.02f).Lean(-32);

    private static Model Pole(this Model piece, float x) => piece
        .Tube(x, 0.5f, 0.1f, 0.02f, 1.9f, Steel).Lean(4)
        .Tube(x, 0.5f, 0.26f, 0.08f, 0.03f, Iron).Tube(x, 0.62f, 1.9f, 0.035f, 0.24f, Iron);

    private static Model Boot(this Model piece, float x) => piece
        .Box(x - 0.1f, 0.12f, 0.1f, 0.2f, 0.38f, 0.16f, Paint(Sunny), 0.06f, 0.08f)
        .Box(x - 0.09f, 0.3f, 0.16f, 0.18f, 0.2f, 0.34f, Paint(Sunny), 0.05f, 0.07f)
        .Box(x - 0.1f, 0.29f, 0.46f, 0.2f, 0.22f, 0.08f, Wool, 0.035f, 0.07f);

    public static Model Firewood()
    {
        var piece = new Model("cabin-firewood", 1, 1)
            .Box(0, 0.14f, 0, 1, 0.12f, 0.09f, Trunk, 0.03f).Box(0, 0.74f, 0, 1, 0.12f, 0.09f, Trunk, 0.03f);
        foreach (var (x, z, radius) in new[] { (0.23f, 0.22f, 0.14f), (0.5f, 0.21f, 0.13f), (0.77f, 0.22f, 0.14f), (0.36f, 0.45f, 0.13f), (0.64f, 0.45f, 0.14f), (0.22f, 0.66f, 0.12f), (0.5f, 0.69f, 0.135f), (0.78f, 0.67f, 0.125f), (0.36f, 0.9f, 0.13f), (0.64f, 0.92f, 0.135f) })
        {
            piece.Log(x, 0.06f, z, 0.88f, radius, across: false);
        }
        return piece
            .Tube(0.05f, 0.2f, 0.08f, 0.045f, 0.96f, Larch).Tube(0.95f, 0.2f, 0.08f, 0.045f, 0.96f, Larch).Tube(0.05f, 0.8f, 0.08f, 0.045f, 0.96f, Larch).Tube(0.95f, 0.8f, 0.08f, 0.045f, 0.96f, Larch)
            .Slab(Outline.Scallop(0.6f, 0.5f, 7, 0.12f), 0.52f, 0.6f, 1.0f, 0.1f, Snow, 0.045f)
            .Robin(0.5f, 0.36f, 1.04f);
    }

    private static Model Robin(this Model piece, float x, float y, float z) => piece
        .Ball(x, y, z, 0.13f, Cloth(Bark), 0.95f)
        .Box(x - 0.05f, y + 0.08f, z + 0.12f, 0.1f, 0.2f, 0.035f, Cloth(Bark), 0.015f, 0.03f).Lean(-24)
        .Ball(x - 0.01f, y - 0.05f, z + 0.03f, 0.1f, Cloth(Berry), 0.95f)
        .Ball(x, y - 0.03f, z + 0.17f, 0.095f, Cloth(Bark))
        .Ball(x - 0.05f, y - 0.105f, z + 0.26f, 0.017f, Iron).Ball(x + 0.05f, y - 0.105f, z + 0.26f, 0.017f, Iron)
        .Tube(x, y - 0.11f, z + 0.25f, 0.018f, 0.05f, Enamel(Sunny), 0.004f, 0.004f).Lean(-90);

    /// <summary>He loves the warmth, so he brought a tub, just in case.</summary>
    public static Model Snowman() => new Model("cabin-snowman", 1, 1)
        .Bowl(Outline.Ellipse(0.96f, 0.96f), 0.5f, 0.5f, 0, 0.4f, 0.06f, 0.12f, Staves, Enamel(new(0xAC, 0xE0, 0xF4)), widen: 0.05f)
        .Ball(0.54f, 0.54f, 0.16f, 0.34f, Snow, 0.95f)
        .Ball(0.54f, 0.54f, 0.7f, 0.28f, Snow, 0.95f)
        .Tube(0.28f, 0.68f, 0.6f, 0.022f, 0.34f, Trunk, 0.016f).Lean(20, -46).Tube(0.78f, 0.34f, 0.6f, 0.022f, 0.34f, Trunk, 0.016f).Lean(-20, 46)
        .Tube(0.54f, 0.54f, 0.7f, 0.27f, 0.13f, Plaid, round: 0.06f).Box(0.5f, 0.17f, 0.42f, 0.14f, 0.08f, 0.34f, Plaid, 0.03f, 0.03f)
        .Ball(0.305f, 0.37f, 1.02f, 0.033f, Iron).Ball(0.49f, 0.27f, 1.02f, 0.033f, Iron)
        .Ball(0.27f, 0.44f, 0.88f, 0.045f, Paint(Rose), 0.6f).Ball(0.61f, 0.28f, 0.88f, 0.045f, Paint(Rose), 0.6f)
        .Smile().Tube(0.4f, 0.3f, 0.99f, 0.045f, 0.2f, Paint(new(0xFF, 0x9A, 0x4A)), 0.012f).Lean(-88, 0, -32)
        .Tube(0.54f, 0.56f, 1.12f, 0.25f, 0.26f, RedKnit, 0.15f, 0.12f)
        .Tube(0.54f, 0.56f, 1.07f, 0.275f, 0.11f, Wool, round: 0.05f)
        .Ball(0.54f, 0.56f, 1.35f, 0.09f, Wool)
        .Ball(0.24f, 0.2f, 0.28f, 0.09f, Enamel(Sunny), 0.75f).Ball(0.22f, 0.17f, 0.37f, 0.06f, Enamel(Sunny)).Ball(0.2f, 0.11f, 0.41f, 0.022f, Enamel(Coral));

    private static Model Smile(this Model piece)
    {
        for (var i = -2; i <= 2; i++)
        {
            var (s, c) = MathF.SinCos((32 + i * 13) * MathF.PI / 180);
            piece.Ball(0.54f - s * 0.262f, 0.54f - c * 0.262f, 0.85f + i * i * 0.012f, 0.014f, Iron);
        }
        return piece;
    }

    public static Model SnowGlobe()
    {
        var piece = new Model("cabin-snow-globe", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.47f, 0.34f, Red, 0.4f, 0.06f).Board(Outline.Heart(0.2f), 0.5f, 0.04f, 0.17f, 0.05f, Brass, 0.02f)
            .Tube(0.5f, 0.5f, 0.32f, 0.42f, 0.07f, Brass)
            .Tube(0.5f, 0.5f, 0.38f, 0.37f, 0.1f, Snow, 0.43f, 0.04f, 0.07f)
            .Tree(0.3f, 0.66f, 0.5f, 0.42f).Tree(0.7f, 0.72f, 0.5f, 0.3f)
            .Box(0.38f, 0.4f, 0.48f, 0.3f, 0.24f, 0.22f, Trunk, 0.02f, 0.02f)
            .Board(Outline.Polygon(0.01f, new(-0.15f, -0.07f), new(0.15f, -0.07f), new(0, 0.1f)), 0.53f, 0.4f, 0.77f, 0.24f, Trunk, 0.01f)
            .Box(0.48f, 0.385f, 0.5f, 0.1f, 0.02f, 0.15f, Lit(Butter), 0.01f, 0.01f)
            .Box(0, 0.36f, 0, 0.27f, 0.32f, 0.05f, Snow, 0.022f, 0.03f).Swing(0.33f, 0.68f, 45).Box(-0.27f, 0.36f, 0, 0.27f, 0.32f, 0.05f, Snow, 0.022f, 0.03f).Swing(0.73f, 0.68f, -45)
            .Tree(0.3f, 0.38f, 0.48f, 0.26f);
        for (var i = 0; i < 9; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            piece.Puff(0.5f + c * 0.26f, 0.5f + s * 0.26f, 0.76f + i * 0.05f, 0.017f, Snow);
        }
        return piece.Puff(0.5f, 0.5f, 0.32f, 0.49f, Glass).Glow(0.5f, 0.4f, 0.6f, 0.2f);
    }

    private static Model Tree(this Model piece, float x, float y, float z, float size) => piece
        .Tube(x, y, z, size * 0.3f, size * 0.5f, Felt, size * 0.08f, 0.02f).Tube(x, y, z + size * 0.42f, size * 0.22f, size * 0.5f, Felt, 0.01f, 0.01f);

    /// <summary>A soft toy, stitched all round and fast asleep.</summary>
    public static Model Rug() => new Model("cabin-rug", 3, 3, Stand.Rug)
        .Soft(0.6f, 0, 0, 1.8f, 0.98f, 0.12f, Plaid, 0.02f, 0.2f)
        .Slab(Outline.Ellipse(0.5f, 0.44f), 1.5f, 2.76f, 0, 0.13f, Bear, 0.06f)
        .Slab(Outline.Ellipse(1.84f, 1.8f), 1.5f, 1.84f, 0, 0.15f, Cloth(Toffee, Pictures.Once(2.4f, 2.4f, canvas =>
        {
            canvas.Clear(Toffee);
            Pictures.Draw(canvas, Berry, Shapes.Heart(0.4f, -0.3f, 0.5f));
            using var stitch = Stitch(0.026f);
            canvas.DrawLine(0, -0.9f, 0, 0.9f, stitch);
            using var heart = Shapes.Heart(0.4f, -0.3f, 0.4f);
            canvas.DrawPath(heart, stitch);
        })), 0.07f)
        .Paw(0.6f, 2.5f, 34).Paw(2.4f, 2.5f, -34).Paw(0.4f, 1.68f, 96).Paw(2.6f, 1.68f, -96)
        .Dome(1.5f, 0.66f, 0.08f, 0.62f, 0.34f, Cloth(Toffee, Pictures.Once(1.8f, 1.8f, canvas =>
        {
            canvas.Clear(Toffee);
            using var lid = Patterns.Stroke(Coal, 0.036f);
            canvas.DrawArc(new(-0.44f, 0, -0.2f, 0.2f), 15, 150, false, lid);
            canvas.DrawArc(new(0.2f, 0, 0.44f, 0.2f), 15, 150, false, lid);
            using var blush = Patterns.Fill(new(0xFB, 0x9C, 0x92, 150));
            canvas.DrawOval(-0.44f, 0.32f, 0.1f, 0.07f, blush);
            canvas.DrawOval(0.44f, 0.32f, 0.1f, 0.07f, blush);
        })))
        .Ear(1.04f).Ear(1.96f)
        .Dome(1.5f, 0.32f, 0.24f, 0.25f, 0.2f, Wool).Ball(1.5f, 0.18f, 0.37f, 0.07f, Paint(Cocoa), 0.8f);

    private static Model Ear(this Model piece, float x) => piece
        .Slab(Outline.Ellipse(0.42f, 0.42f), x, 0.98f, 0.3f, 0.16f, Bear, 0.075f).Slab(Outline.Ellipse(0.24f, 0.24f), x, 0.96f, 0.44f, 0.04f, Wool, 0.018f);

    private static Model Paw(this Model piece, float x, float y, float turn) => piece
        .Slab(Outline.Ellipse(0.56f, 0.96f), x, y, 0, 0.18f, Cloth(Toffee, Pictures.Once(1.4f, 1.4f, canvas =>
        {
            canvas.Clear(Toffee);
            using var pad = Patterns.Fill(Fleece);
            canvas.DrawCircle(0, -0.16f, 0.11f, pad);
            foreach (var at in new[] { -0.13f, 0, 0.13f })
            {
                canvas.DrawCircle(at, -0.32f + MathF.Abs(at) * 0.5f, 0.042f, pad);
            }
        })), 0.085f).Lean(0, 0, turn);

    private static SKPaint Stitch(float width)
    {
        var stitch = Patterns.Stroke(Fleece, width);
        using var dash = SKPathEffect.CreateDash([width * 3, width * 3], 0);
        stitch.PathEffect = dash;
        return stitch;
    }

    private static Outline FirTree(float width, float height)
    {
        var (x, y) = (width / 2, height / 2);
        return Outline.Polygon(0.035f, new(-x, -y * 0.76f), new(-x * 0.2f, -y * 0.76f), new(-x * 0.2f, -y), new(x * 0.2f, -y), new(x * 0.2f, -y * 0.76f), new(x, -y * 0.76f),
            new(x * 0.42f, -y * 0.16f), new(x * 0.72f, -y * 0.16f), new(x * 0.26f, y * 0.42f), new(x * 0.46f, y * 0.42f), new(0, y),
            new(-x * 0.46f, y * 0.42f), new(-x * 0.26f, y * 0.42f), new(-x * 0.72f, -y * 0.16f), new(-x * 0.42f, -y * 0.16f));
    }

    public static Model Window() => new Model("cabin-window", 2, 0, Stand.Wall)
        .Print(1, 0, 0.98f, Winter(1.2f, 1.5f), 0.85f)
        .Box(0.38f, -0.12f, 0.2f, 0.13f, 0.12f, 1.5f, Larch).Box(1.49f, -0.12f, 0.2f, 0.13f, 0.12f, 1.5f, Larch)
        .Box(0.97f, -0.08f, 0.2f, 0.06f, 0.08f, 1.5f, Larch, 0.02f, 0.02f).Box(0.5f, -0.07f, 0.98f, 1.0f, 0.07f, 0.06f, Larch, 0.02f, 0.02f)
        .Shutter(0.18f, 20).Shutter(1.82f, -20)
        .Log(0.1f, -0.13f, 0.14f, 1.8f, 0.13f).Log(0.1f, -0.13f, 1.82f, 1.8f, 0.13f)
        .Box(0.4f, -0.26f, 0.24f, 1.2f, 0.24f, 0.13f, Snow, 0.06f, 0.1f)
        .Box(0.16f, -0.26f, 1.9f, 1.68f, 0.26f, 0.14f, Snow, 0.06f, 0.1f)
        .Icicle(0.5f, 0.26f).Icicle(0.64f, 0.16f).Icicle(1.2f, 0.2f).Icicle(1.38f, 0.3f);

    private static Model Shutter(this Model piece, float x, float turn) => piece
        .Board(Outline.Rectangle(0.4f, 1.46f, 0.03f), x, -0.1f, 0.97f, 0.06f, Paint(Fir), 0.02f)
        .Board(Outline.Heart(0.2f), x, -0.12f, 1.3f, 0.03f, Paint(Fleece), 0.01f)
        .Board(Outline.Rectangle(0.26f, 0.5f, 0.03f), x, -0.12f, 0.66f, 0.03f, Paint(Fir.Pale(0.2f)), 0.01f);

    private static Model Icicle(this Model piece, float x, float length) => piece
        .Tube(x, -0.2f, 1.74f - length, 0.006f, length, new(new(0xD2, 0xEE, 0xFA), 0.8f, 20, Glow: 0.4f), 0.04f, 0.006f);

    public static Model Cuckoo() => new Model("cabin-cuckoo-clock", 1, 0, Stand.Wall)
        .Board(Outline.Polygon(0.03f, new(-0.38f, -0.44f), new(0.38f, -0.44f), new(0.38f, 0.14f), new(0, 0.5f), new(-0.38f, 0.14f)), 0.5f, -0.26f, 1.24f, 0.26f, Larch)
        .Box(0, -0.36f, 0, 0.72f, 0.36f, 0.07f, Trunk, 0.03f, 0.03f).Swing(0.0f, 1.26f, 43).Box(-0.72f, -0.36f, 0, 0.72f, 0.36f, 0.07f, Trunk, 0.03f, 0.03f).Swing(1.0f, 1.26f, -43)
        .Box(0, -0.38f, 0.06f, 0.76f, 0.38f, 0.1f, Snow, 0.045f, 0.06f).Swing(0.0f, 1.26f, 43).Box(-0.76f, -0.38f, 0.06f, 0.76f, 0.38f, 0.1f, Snow, 0.045f, 0.06f).Swing(1.0f, 1.26f, -43)
        .Board(Outline.Ellipse(0.54f, 0.54f), 0.5f, -0.3f, 1.12f, 0.05f, Trunk, 0.02f).Print(0.5f, -0.3f, 1.12f, Pictures.Dial, outline: Outline.Ellipse(0.46f, 0.46f))
        .Board(Outline.Arch(0.2f, 0.2f, 0.1f), 0.5f, -0.27f, 1.5f, 0.02f, Iron, 0.005f).Robin(0.5f, -0.36f, 1.42f)
        .Box(0.08f, -0.32f, 0.74f, 0.84f, 0.32f, 0.08f, Trunk, 0.03f, 0.04f)
        .Tube(0.5f, -0.12f, 0.16f, 0.012f, 0.6f, Brass).Board(Outline.Heart(0.24f), 0.5f, -0.15f, 0.16f, 0.05f, Enamel(Berry), 0.02f)
        .Weight(0.26f, 0.3f).Weight(0.74f, 0.12f);

    private static Model Weight(this Model piece, float x, float z) => piece
        .Tube(x, -0.14f, z + 0.2f, 0.01f, 0.58f - z, Brass).Ball(x, -0.14f, z, 0.07f, Cloth(Bark, Patterns.Knit(Bark, 0.07f)), 1.6f);

    /// <summary>The only trophy in the hut is stuffed with cotton.</summary>
    public static Model Moose() => new Model("cabin-moose", 1.6f, 0, Stand.Wall)
        .Board(Outline.Arch(0.84f, 0.96f, 0.4f, 0.3f), 0.8f, -0.1f, 0.5f, 0.1f, Larch, 0.045f)
        .Board(Outline.Ellipse(0.5f, 0.56f), 0.8f, -0.32f, 0.52f, 0.24f, Nut, 0.05f)
        .Board(Outline.Ellipse(0.68f, 0.7f), 0.8f, -0.38f, 0.5f, 0.14f, Plaid, 0.065f)
        .Antler(0.96f, 1).Antler(0.64f, -1)
        .Ball(0.8f, -0.56f, 0.4f, 0.29f, Nut, 1.05f)
        .Flank(Outline.Ellipse(0.16f, 0.16f), 0.34f, -0.48f, 0.86f, 0.2f, Nut, 0.07f).Flank(Outline.Ellipse(0.16f, 0.16f), 1.06f, -0.48f, 0.86f, 0.2f, Nut, 0.07f)
        .Ball(0.8f, -0.8f, 0.24f, 0.25f, Cloth(new(0xF7, 0xDE, 0xC0)), 0.9f)
        .Ball(0.7f, -1.02f, 0.48f, 0.03f, Iron).Ball(0.9f, -1.02f, 0.48f, 0.03f, Iron)
        .Ball(0.66f, -0.76f, 0.83f, 0.035f, Iron).Ball(0.94f, -0.76f, 0.83f, 0.035f, Iron);

    private static Model Antler(this Model piece, float x, int side)
    {
        Vector2[] hand = [new(0, -0.07f), new(0.3f, -0.1f), new(0.58f, 0), new(0.68f, 0.3f), new(0.56f, 0.34f), new(0.5f, 0.15f), new(0.47f, 0.42f), new(0.34f, 0.42f), new(0.33f, 0.15f), new(0.25f, 0.36f), new(0.13f, 0.32f), new(0.18f, 0.06f), new(0, 0.06f)];
        return piece.Board(Outline.Polygon(0.045f, side > 0 ? hand : hand.Reverse().Select(p => new Vector2(-p.X, p.Y)).ToArray()), x, -0.54f, 1.06f, 0.12f, Wool, 0.055f);
    }

    /// <summary>A rail or runner that bends up at both ends.</summary>
    private static Outline Bow(float length, float rise, float thick) => Outline.Curve(t =>
    {
        var along = (t < MathF.PI ? t : MathF.Tau - t) / MathF.PI * 2 - 1;
        var half = thick / 2 * MathF.Sqrt(1 - along * along * 0.9f);
        return new(along * length / 2, rise * along * along + (t < MathF.PI ? -half : half));
    }, 64);

    /// <summary>A log from left to right or from front to back, with its cut ends.</summary>
    private static Model Log(this Model piece, float x, float y, float z, float length, float radius = 0.135f, bool across = true)
    {
        var (round, cut) = (Outline.Ellipse(radius * 2, radius * 2), Outline.Ellipse(radius * 1.66f, radius * 1.66f));
        return across
            ? piece.Flank(round, x, y, z, length, Trunk).Flank(cut, x - 0.006f, y, z, 0.012f, Rings, 0).Flank(cut, x + length - 0.006f, y, z, 0.012f, Rings, 0)
            : piece.Board(round, x, y, z, length, Trunk).Board(cut, x, y - 0.006f, z, 0.012f, Rings, 0).Board(cut, x, y + length - 0.006f, z, 0.012f, Rings, 0);
    }

    /// <summary>A knitted picture, stitch by stitch: r and g are its two colours.</summary>
    private static Pattern Knitted(float stitch, SKColor wool, SKColor first, SKColor second, IReadOnlyList<string> chart) => new(stitch * chart[0].Length, stitch * 0.84f * chart.Count, canvas =>
    {
        canvas.Clear(wool.Deep(0.16f));
        var (columns, rows, h) = (chart[0].Length, chart.Count, stitch * 0.84f);
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                using var thread = Patterns.Stroke(chart[row][column] switch { 'r' => first, 'g' => second, _ => wool }, stitch * 0.44f);
                var (x, y) = ((column - columns / 2f + 0.5f) * stitch, (row - rows / 2f + 0.5f) * h);
                canvas.DrawLine(x - stitch * 0.27f, y - h * 0.32f, x - stitch * 0.09f, y + h * 0.32f, thread);
                canvas.DrawLine(x + stitch * 0.27f, y - h * 0.32f, x + stitch * 0.09f, y + h * 0.32f, thread);
            }
        }
    });

    /// <summary>As high as a wall: a band of stars under the ceiling, then little dots.</summary>
    private static List<string> Jumper()
    {
        const string blank = "..............", line = "r.r.r.r.r.r.r.";
        List<string> rows = [blank, blank, line, blank, .. Star, line, blank];
        string[] dots = [blank, blank, "...r......r...", blank, blank, blank, blank, "r......r......", blank, blank];
        while (rows.Count < 73)
        {
            rows.Add(dots[(rows.Count - 6) % dots.Length]);
        }
        return rows;
    }
}
