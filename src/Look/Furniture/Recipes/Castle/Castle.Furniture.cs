using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Castle
{
    /// <summary>Four turrets keep watch over the sleeper.</summary>
    public static Model Bed()
    {
        var piece = new Model("castle-bed", 3, 3)
            .Box(0.57f, 2.64f, 0, 1.86f, 0.2f, 1.86f, Stone, 0.03f, 0.03f).Merlons(0.7f, 2.64f, 1.82f, 1.6f, 4, 0.2f)
            .Board(Outline.Arch(1.7f, 1.3f, 0.62f), 1.5f, 2.52f, 1.16f, 0.12f, Gold, 0.05f)
            .Board(Outline.Arch(1.5f, 1.12f, 0.54f), 1.5f, 2.46f, 1.16f, 0.12f, Velvet, 0.05f)
            .Box(0.22f, 0.2f, 0, 2.56f, 2.44f, 0.5f, Stone, 0.04f, 0.06f)
            .Soft(0.26f, 0.22f, 0.44f, 2.48f, 2.34f, 0.36f, Ermine, 0.04f, 0.14f)
            .Pillow(0.96f, 2.2f, 0.82f, 1.04f, 0.7f, 0.34f, Ermine).Lean(-18).Pillow(2.04f, 2.2f, 0.82f, 1.04f, 0.7f, 0.34f, Ermine).Lean(-18)
            .Spot(0.94f, 1.2f, 0.82f).Spot(2.06f, 1.2f, 0.82f)
            .Turret(0.3f, 2.7f, 0, 0.29f, 2.2f, 0.86f, true).Turret(2.7f, 2.7f, 0, 0.29f, 2.2f, 0.86f, true);
        foreach (var (x, z) in new[] { (1.1f, 1.36f), (1.5f, 1.36f), (1.9f, 1.36f), (1.3f, 1.1f), (1.7f, 1.1f) })
        {
            piece.Ball(x, 2.46f, z, 0.035f, Gold);
        }
        var under = piece.Parts.Count;
        piece.Box(0.17f, 0.2f, 0.36f, 2.66f, 1.74f, 0.5f, Damask, 0.13f, 0.15f).Box(0.16f, 1.66f, 0.36f, 2.68f, 0.28f, 0.54f, Ermine, 0.13f, 0.13f)
            .Box(0.3f, 0.02f, 0, 2.4f, 0.18f, 0.74f, Stone, 0.03f, 0.03f).Merlons(0.84f, 0.02f, 0.7f, 1.32f, 4, 0.18f)
            .Board(Outline.Arch(0.5f, 0.5f, 0.24f, 0.01f), 1.5f, -0.01f, 0.26f, 0.05f, Gold, 0.02f).Board(Outline.Arch(0.38f, 0.42f, 0.18f, 0.01f), 1.5f, -0.03f, 0.22f, 0.05f, Timber(DarkWood), 0.02f)
            .Turret(0.26f, 0.22f, 0, 0.23f, 0.86f, 0.52f).Turret(2.74f, 0.22f, 0, 0.23f, 0.86f, 0.52f);
        foreach (var part in piece.Parts.Skip(under))
        {
            part.Over = true;
        }
        return piece;
    }

    private static Model Merlons(this Model piece, float x, float y, float z, float length, int count, float thick)
    {
        var tooth = length / (count * 2 - 1);
        for (var i = 0; i < count; i++)
        {
            piece.Box(x + i * 2 * tooth, y, z, tooth, thick, 0.2f, Smooth, 0.035f, 0.035f);
        }
        return piece;
    }

    /// <summary>A round tower with a collar and a slender roof.</summary>
    private static Model Turret(this Model piece, float x, float y, float z, float radius, float height, float roof, bool flag = false)
    {
        piece.Tube(x, y, z, radius, height, Masonry, radius * 0.94f)
            .Tube(x, y, z + height - 0.03f, radius * 0.96f, 0.12f, Smooth, radius * 1.14f, 0.03f)
            .Tube(x, y, z + height + 0.08f, radius * 1.26f, roof, Tiles, 0.02f, 0.02f).Bend(p => Flared(p, roof));
        if (flag)
        {
            piece.Tube(x, y, z + height + roof, 0.016f, 0.34f, Gold)
                .Board(Outline.Polygon(0.01f, new(0, -0.1f), new(0.3f, 0), new(0, 0.1f)), x, y - 0.01f, z + height + roof + 0.25f, 0.025f, Velvet, 0.01f);
        }
        return piece.Ball(x, y, z + height + roof + (flag ? 0.32f : 0.03f), 0.04f, Gold);
    }

    private static Vector3 Flared(Vector3 p, float height)
    {
        var waist = 1 - 0.3f * MathF.Sin(MathF.PI * Math.Clamp(p.Z / height, 0, 1));
        return new(p.X * waist, p.Y * waist, p.Z);
    }

    public static Model Throne()
    {
        var piece = new Model("castle-throne", 1, 1)
            .Box(0, 0, 0, 1, 1, 0.12f, Smooth, 0.04f, 0.08f).Box(0.28f, -0.03f, 0.01f, 0.44f, 0.3f, 0.135f, Velvet, 0.03f, 0.03f)
            .Box(0.12f, 0.16f, 0.12f, 0.76f, 0.7f, 0.36f, Gold, 0.06f, 0.08f)
            .Board(Outline.Rectangle(0.56f, 0.2f, 0.05f), 0.5f, 0.13f, 0.3f, 0.05f, Velvet, 0.02f).Board(Outline.Heart(0.14f), 0.5f, 0.11f, 0.3f, 0.04f, Gold, 0.015f)
            .Board(Back(0.84f, 1.9f), 0.5f, 0.74f, 1.38f, 0.16f, Gold, 0.06f)
            .Board(Back(0.6f, 1.46f), 0.5f, 0.68f, 1.4f, 0.1f, Velvet, 0.045f)
            .Board(Back(0.6f, 1.46f), 0.5f, 0.89f, 1.4f, 0.04f, Velvet, 0.015f).Board(Outline.Heart(0.36f), 0.5f, 0.92f, 1.5f, 0.03f, Gold, 0.012f)
            .Soft(0.15f, 0.12f, 0.46f, 0.7f, 0.6f, 0.24f, Velvet, 0.04f, 0.14f).Spot(0.5f, 0.4f, 0.72f);
        foreach (var x in new[] { 0.08f, 0.92f })
        {
            piece.Tube(x, 0.82f, 0.12f, 0.065f, 1.72f, Gold).Tube(x, 0.82f, 1.8f, 0.085f, 0.06f, Gold).Ball(x, 0.82f, 1.85f, 0.1f, Enamel(Ruby))
                .Tube(x, 0.16f, 0.12f, 0.055f, 0.8f, Gold, 0.045f).Soft(x - 0.08f, 0.16f, 0.92f, 0.16f, 0.6f, 0.1f, Velvet, 0.01f, 0.07f).Ball(x, 0.14f, 0.88f, 0.09f, Gold);
        }
        foreach (var (x, z) in new[] { (0.5f, 1.8f), (0.38f, 1.56f), (0.62f, 1.56f), (0.5f, 1.32f) })
        {
            piece.Ball(x, 0.68f, z, 0.028f, Gold);
        }
        return piece.Crown(0.5f, 0.82f, 2.28f, 0.2f);
    }

    private static Outline Back(float width, float height)
    {
        var (x, y) = (width / 2, height / 2);
        return Outline.Polygon((new(-x, -y), 0.04f), (new(x, -y), 0.04f), (new(x, y * 0.5f), 0.24f), (new(0, y), 0.08f), (new(-x, y * 0.5f), 0.24f));
    }

    /// <summary>Six soft points with pearls on them, and velvet inside.</summary>
    private static Model Crown(this Model piece, float x, float y, float z, float radius)
    {
        piece.Bowl(Outline.Ellipse(radius * 2, radius * 2), x, y, z, radius, radius * 0.14f, radius * 0.8f, Gold, Velvet, puff: radius * 0.5f)
            .Bend(p =>
            {
                var (up, point) = (Math.Clamp(p.Z / radius, 0, 1), 0.5f + 0.5f * MathF.Cos(6 * MathF.Atan2(p.Y, p.X)));
                return new(p.X * (1 + 0.2f * up * up), p.Y * (1 + 0.2f * up * up), p.Z + radius * up * up * (0.75f * point - 0.25f));
            });
        for (var i = 0; i < 6; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 6);
            piece.Ball(x + c * radius * 1.14f, y + s * radius * 1.14f, z + radius * 1.38f, radius * 0.16f, Feathers)
                .Ball(x + c * radius * 0.99f, y + s * radius * 0.99f, z + radius * 0.22f, radius * 0.14f, Enamel(i % 2 == 0 ? Dragonskin : Ruby));
        }
        return piece;
    }

    /// <summary>Two swans carry the seat between them.</summary>
    public static Model SwanSofa()
    {
        var piece = new Model("castle-sofa", 2, 1)
            .Legs(0.36f, 0.24f, 1.28f, 0.56f, 0.2f, 0.06f, Gold)
            .Box(0.24f, 0.08f, 0.16f, 1.52f, 0.82f, 0.32f, Gold, 0.06f, 0.1f)
            .Board(Outline.Crest(1.76f, 1.24f, 5, 0.1f), 1, 0.78f, 1.04f, 0.12f, Gold, 0.05f)
            .Board(Outline.Crest(1.6f, 1.12f, 5, 0.1f), 1, 0.68f, 1.02f, 0.14f, Velvet, 0.065f)
            .Board(Outline.Crest(1.6f, 1.12f, 5, 0.1f), 1, 0.89f, 1.02f, 0.04f, Velvet, 0.018f).Board(Outline.Heart(0.4f), 1, 0.92f, 1.06f, 0.04f, Gold, 0.018f)
            .Soft(0.3f, 0.04f, 0.44f, 0.7f, 0.7f, 0.28f, Velvet, 0.05f, 0.16f).Soft(1, 0.04f, 0.44f, 0.7f, 0.7f, 0.28f, Velvet, 0.05f, 0.16f)
            .Spot(0.65f, 0.38f, 0.74f).Spot(1.35f, 0.38f, 0.74f);
        return piece.Swan(0.16f, -1).Swan(1.84f, 1);
    }

    private static Model Swan(this Model piece, float x, int side) => piece
        .Ball(x, 0.5f, 0.08f, 0.32f, Feathers).Bend(p => new(p.X * 0.62f, p.Y * 1.5f, p.Z * (1.05f + 0.3f * p.Y) + 0.5f * MathF.Pow(MathF.Max(0, p.Y), 2)))
        .Strand(t => new(x, 0.2f - 0.26f * MathF.Sin(t * 4.4f) * (1 - 0.3f * t), 0.34f + 1.02f * t), 0.14f, Feathers, 0.07f)
        .Ball(x + side * 0.1f, 0.56f, 0.26f, 0.26f, Feathers).Bend(p => new(p.X * 0.34f, p.Y * 1.7f, p.Z * (0.9f + 0.7f * p.Y) + 0.16f * p.Y))
        .Ball(x, 0.3f, 1.27f, 0.12f, Feathers)
        .Rod(new(x, 0.22f, 1.39f), new(x, 0.03f, 1.34f), 0.06f, Paint(new(0xFF, 0xAE, 0x52)), 0.02f)
        .Ball(x - 0.09f, 0.24f, 1.39f, 0.024f, Paint(Plum)).Ball(x + 0.09f, 0.24f, 1.39f, 0.024f, Paint(Plum))
        .Crown(x, 0.32f, 1.48f, 0.075f);

    /// <summary>The knights' shield, laid on three golden paws.</summary>
    public static Model ShieldTable()
    {
        var piece = new Model("castle-table", 2, 2);
        for (var i = 0; i < 3; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 3 + 0.5f);
            piece.Bow(new(1 + c * 0.78f, 1 + s * 0.78f, 0.06f), new(1 + c * 0.2f, 1 + s * 0.2f, 0.3f), new(1 + c * 0.5f, 1 + s * 0.5f, 1.04f), 0.08f, Gold, 0.12f)
                .Ball(1 + c * 0.8f, 1 + s * 0.8f, 0, 0.11f, Gold);
        }
        piece.Slab(Outline.Ellipse(1.96f, 1.96f), 1, 1, 1.02f, 0.13f, Gold, 0.05f)
            .Slab(Outline.Ellipse(1.74f, 1.74f), 1, 1, 1.14f, 0.03f, new(Ruby, 0.3f, 10, Quarters), 0.012f);
        for (var i = 0; i < 16; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 16);
            piece.Ball(1 + c * 0.92f, 1 + s * 0.92f, 1.12f, 0.035f, Gold);
        }
        return piece
            .Goblet(0.46f, 0.94f, 1.17f).Goblet(1.02f, 0.46f, 1.17f)
            .Tube(1.04f, 1.04f, 1.17f, 0.12f, 0.04f, Gold, 0.28f).Grapes(1.04f, 1.04f, 1.2f)
            .Candle(1.5f, 1.44f, 1.15f).Glow(1.5f, 1.44f, 1.55f, 0.36f);
    }

    private static Model Goblet(this Model piece, float x, float y, float z) => piece
        .Tube(x, y, z, 0.09f, 0.03f, Gold).Tube(x, y, z + 0.02f, 0.025f, 0.12f, Gold)
        .Bowl(Outline.Ellipse(0.2f, 0.2f), x, y, z + 0.13f, 0.17f, 0.02f, 0.05f, Gold, Paint(new(0xC2, 0x4E, 0x74)), widen: 0.04f);

    private static Model Grapes(this Model piece, float x, float y, float z)
    {
        for (var i = 0; i < 11; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            var far = 0.15f * MathF.Sqrt(i / 11f);
            piece.Ball(x + c * far, y + s * far, z + 0.12f - far * 0.7f, 0.065f, Enamel(i % 3 == 0 ? Lilac : new(0xA0, 0x7C, 0xCE)));
        }
        return piece;
    }

    private static Model Flame(this Model piece, float x, float y, float z, float size) => piece
        .Ball(x, y, z, size, Fire, 1.5f).Bend(p => p.Z < size * 1.4f ? p : new(p.X * (1.9f - p.Z / size / 1.6f), p.Y * (1.9f - p.Z / size / 1.6f), p.Z * 1.1f));

    public static Model Tower()
    {
        var piece = new Model("castle-tower", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.47f, 0.14f, Smooth, 0.45f)
            .Tube(0.5f, 0.5f, 0.12f, 0.41f, 2.16f, Masonry, 0.39f)
            .Tube(0.5f, 0.5f, 2.26f, 0.4f, 0.16f, Smooth, 0.48f, 0.04f)
            .Tube(0.5f, 0.5f, 2.4f, 0.55f, 1.0f, Tiles, 0.02f, 0.02f).Bend(p => Flared(p, 1))
            .Tube(0.5f, 0.5f, 3.36f, 0.016f, 0.3f, Gold).Ball(0.5f, 0.5f, 3.64f, 0.045f, Gold)
            .Board(Outline.Polygon(0.01f, new(0, -0.1f), new(0.32f, 0), new(0, 0.1f)), 0.5f, 0.49f, 3.54f, 0.025f, Velvet, 0.01f)
            .Board(Outline.Arch(0.6f, 1.3f, 0.29f, 0.02f), 0.5f, 0.05f, 0.76f, 0.14f, Smooth, 0.04f)
            .Board(Outline.Arch(0.46f, 1.18f, 0.22f, 0.02f), 0.5f, 0.02f, 0.72f, 0.08f, Timber(DarkWood), 0.02f)
            .Box(0.29f, 0, 0.38f, 0.3f, 0.03f, 0.06f, Gold, 0.012f, 0.012f).Box(0.29f, 0, 0.94f, 0.3f, 0.03f, 0.06f, Gold, 0.012f, 0.012f).Ball(0.64f, 0, 0.66f, 0.04f, Gold);
        foreach (var (angle, height) in new[] { (270f, 1.78f), (180f, 1.2f), (90f, 1.5f), (0f, 0.9f) })
        {
            var (s, c) = MathF.SinCos(angle * MathF.PI / 180);
            piece.Board(Outline.Arch(0.28f, 0.44f, 0.13f, 0.01f), 0.5f + c * 0.38f, 0.5f + s * 0.38f - 0.05f, height, 0.05f, Smooth, 0.02f).Lean(0, angle + 90)
                .Board(Outline.Arch(0.18f, 0.34f, 0.085f, 0.01f), 0.5f + c * 0.4f, 0.5f + s * 0.4f - 0.05f, height, 0.05f, Lit(Butter), 0.01f).Lean(0, angle + 90);
        }
        return piece.Climb(0.5f, 0.5f, 0.42f, 0.1f, 1.9f, 212, 11).Climb(0.5f, 0.5f, 0.42f, 0.1f, 1.7f, 40, 10);
    }

    /// <summary>Ivy on a round wall, winding up near the given angle.</summary>
    private static Model Climb(this Model piece, float x, float y, float radius, float z, float height, float degrees, int leaves)
    {
        Vector3 Path(float t)
        {
            var (s, c) = MathF.SinCos((degrees + 20 * MathF.Sin(t * 6)) * MathF.PI / 180);
            return new(x + c * radius, y + s * radius, z + t * height);
        }

        piece.Strand(Path, 0.018f, Paint(Ivy.Deep(0.5f)), 0.008f);
        for (var i = 0; i < leaves; i++)
        {
            var t = (i + 0.5f) / leaves;
            var at = Path(t);
            var turn = degrees + 20 * MathF.Sin(t * 6) + (i % 2 == 0 ? 11 : -11);
            var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
            piece.Board(Outline.Heart(0.2f - 0.07f * t), x + c * radius, y + s * radius - 0.03f, at.Z, 0.03f, Paint(i % 3 == 0 ? Ivy.Pale(0.2f) : Ivy), 0.012f).Lean(0, turn + 90, i % 2 == 0 ? 24 : -24);
        }
        return piece;
    }

    public static Model Candelabra()
    {
        var piece = new Model("castle-lamp", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.32f, 0.08f, Gold, 0.28f).Tube(0.5f, 0.5f, 0.07f, 0.22f, 0.12f, Gold, 0.06f)
            .Tube(0.5f, 0.5f, 0.16f, 0.045f, 0.94f, Gold).Ball(0.5f, 0.5f, 0.5f, 0.1f, Gold)
            .Ball(0.5f, 0.5f, 1.06f, 0.13f, Enamel(Ruby)).Tube(0.5f, 0.5f, 1.3f, 0.045f, 0.56f, Gold)
            .Candle(0.5f, 0.5f, 1.84f);
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos((i * 72 + 9) * MathF.PI / 180);
            piece.Bow(new(0.5f + c * 0.04f, 0.5f + s * 0.04f, 1.4f), new(0.5f + c * 0.56f, 0.5f + s * 0.56f, 1.14f), new(0.5f + c * 0.44f, 0.5f + s * 0.44f, 1.58f), 0.032f, Gold)
                .Candle(0.5f + c * 0.44f, 0.5f + s * 0.44f, 1.56f);
        }
        return piece.Glow(0.5f, 0.5f, 2.0f, 0.8f);
    }

    private static Model Candle(this Model piece, float x, float y, float z) => piece
        .Tube(x, y, z, 0.05f, 0.05f, Gold, 0.1f, 0.015f).Tube(x, y, z + 0.05f, 0.05f, 0.28f, Wax).Flame(x, y, z + 0.33f, 0.055f);
}
