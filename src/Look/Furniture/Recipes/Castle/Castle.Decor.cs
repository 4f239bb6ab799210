using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Castle
{
    /// <summary>It keeps the toys safe, and would love to play.</summary>
    public static Model Dragon()
    {
        var skin = Paint(Dragonskin) with { Glow = 0.12f };
        var piece = new Model("castle-dragon", 2, 2)
            .Wing(0.66f, 1.76f, -1).Wing(1.34f, 1.76f, 1)
            .Bow(new(1.2f, 1.5f, 0.24f), new(2.3f, 1.76f, 0), new(1.86f, 0.7f, 0.1f), 0.2f, skin, 0.07f)
            .Board(Outline.Heart(0.36f), 1.82f, 0.5f, 0.2f, 0.1f, Rose, 0.04f).Lean(0, -30)
            .Ball(1, 1.36f, 0, 0.56f, skin with { Pattern = Belly(0.56f) }, 1.16f)
            .Foot(0.3f, skin).Foot(1.7f, skin)
            .Bowl(Outline.Rectangle(1.24f, 0.74f, 0.06f), 1, 0.46f, 0, 0.6f, 0.08f, 0.12f, Timber(new(0xF3, 0xC8, 0x92)), Velvet, puff: 0.06f)
            .Box(0.54f, 0.06f, 0.02f, 0.1f, 0.05f, 0.58f, Gold, 0.02f, 0.02f).Box(1.36f, 0.06f, 0.02f, 0.1f, 0.05f, 0.58f, Gold, 0.02f, 0.02f)
            .Board(Outline.Heart(0.28f), 1, 0.04f, 0.32f, 0.05f, Velvet, 0.02f)
            .Ball(0.68f, 0.32f, 0.46f, 0.17f, Cloth(Sunny, Patterns.Stripes(Chalk, Rose.Colour, 0.2f, lengthwise: true)))
            .Ball(1.06f, 0.38f, 0.44f, 0.14f, Teddy).Ball(1.06f, 0.36f, 0.66f, 0.15f, Teddy).Ball(0.95f, 0.38f, 0.87f, 0.055f, Teddy).Ball(1.17f, 0.38f, 0.87f, 0.055f, Teddy)
            .Ball(1.02f, 0.22f, 0.72f, 0.055f, Ermine).Ball(0.96f, 0.24f, 0.82f, 0.02f, Paint(Plum)).Ball(1.09f, 0.22f, 0.82f, 0.02f, Paint(Plum))
            .Box(1.3f, 0.26f, 0.5f, 0.22f, 0.22f, 0.22f, Paint(Lilac), 0.035f).Lean(0, 10, 18);
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos(0.8f - i * 0.34f);
            var root = new Vector3(1, 1.36f + c * 0.53f, 0.62f + s * 0.6f);
            piece.Rod(root, root + new Vector3(0, c, s) * 0.2f, 0.09f, Rose, 0.015f);
        }
        return piece
            .Rod(new(0.54f, 1.08f, 0.88f), new(0.5f, 0.78f, 0.66f), 0.12f, skin, 0.11f).Ball(0.5f, 0.72f, 0.54f, 0.13f, skin)
            .Rod(new(1.46f, 1.08f, 0.88f), new(1.5f, 0.78f, 0.66f), 0.12f, skin, 0.11f).Ball(1.5f, 0.72f, 0.54f, 0.13f, skin)
            .DragonHead(new(0.95f, 1.14f, 1.52f), 0.54f, skin);
    }

    private static Model Foot(this Model piece, float x, Stuff skin) => piece
        .Ball(x, 0.94f, 0, 0.21f, skin, 0.8f)
        .Ball(x - 0.13f, 0.78f, 0.02f, 0.06f, Gold).Ball(x, 0.73f, 0.02f, 0.06f, Gold).Ball(x + 0.13f, 0.78f, 0.02f, 0.06f, Gold);

    private static Model DragonHead(this Model piece, Vector3 middle, float size, Stuff skin)
    {
        // it looks a little to the left, at whoever comes in
        Vector3 Face(float side, float ahead, float up) => middle + size * new Vector3(side * 0.88f - ahead * 0.47f, -side * 0.47f - ahead * 0.88f, up);
        foreach (var side in new[] { 1, -1 })
        {
            piece.Rod(Face(side * 0.4f, -0.16f, 0.74f), Face(side * 0.6f, -0.5f, 1.3f), size * 0.17f, Gold, 0.02f)
                .Rod(Face(side * 0.84f, -0.1f, 0.16f), Face(side * 1.4f, -0.3f, 0.5f), size * 0.2f, Rose, 0.03f);
        }
        piece.Ball(middle.X, middle.Y, middle.Z - size * 0.9f, size, skin, 0.9f);
        var snout = Face(0, 0.96f, -0.3f);
        piece.Puff(snout.X, snout.Y, snout.Z - size * 0.4f, size * 0.5f, skin).Bend(p => new(p.X * 1.1f, p.Y > 0 ? p.Y * 0.3f : p.Y, p.Z * 0.8f)).Lean(0, 0, -28);
        foreach (var side in new[] { 1, -1 })
        {
            var (eye, gleam, nose, cheek) = (Face(side * 0.42f, 0.66f, 0.2f), Face(side * 0.42f - 0.1f, 0.89f, 0.32f), Face(side * 0.2f, 1.4f, -0.14f), Face(side * 0.64f, 0.7f, -0.2f));
            piece.Puff(eye.X, eye.Y, eye.Z - size * 0.26f, size * 0.23f, Enamel(Plum)).Bend(p => p with { Z = p.Z * 1.2f })
                .Puff(gleam.X, gleam.Y, gleam.Z - size * 0.06f, size * 0.08f, Lit(SKColors.White))
                .Puff(nose.X, nose.Y, nose.Z, size * 0.05f, Paint(Dragonskin.Deep(0.9f)))
                .Puff(cheek.X, cheek.Y, cheek.Z - size * 0.1f, size * 0.12f, Rose);
        }
        return piece;
    }

    /// <summary>A spread wing with three fingers; -1 is the left one, 1 the right one.</summary>
    private static Model Wing(this Model piece, float x, float y, int side)
    {
        (Vector2 At, float Radius)[] edge =
        [
            (new(-0.04f, -0.2f), 0.05f), (new(0.22f, -0.12f), 0.2f), (new(0.5f, -0.3f), 0.03f), (new(0.5f, 0.02f), 0.2f), (new(0.88f, 0.08f), 0.03f), (new(0.66f, 0.32f), 0.2f),
            (new(0.86f, 0.62f), 0.03f), (new(0.3f, 0.72f), 0.14f), (new(-0.06f, 0.14f), 0.1f),
        ];
        var outline = Outline.Polygon(side > 0 ? edge : edge.Reverse().Select(e => (new Vector2(-e.At.X, e.At.Y), e.Radius)).ToArray());
        var skin = Pictures.Once(2, 2, canvas =>
        {
            canvas.Clear(Rose.Colour.Pale(0.15f));
            using var bone = Patterns.Stroke(Ruby, 0.045f);
            foreach (var (tipX, tipY) in new[] { (0.5f, 0.3f), (0.88f, -0.08f), (0.86f, -0.62f), (0f, 0f) })
            {
                canvas.DrawLine(side * 0.28f, -0.66f, side * tipX, tipY, bone);
            }
        });
        return piece.Board(outline, x, y, 1.12f, 0.07f, Rose with { Pattern = skin }, 0.03f).Lean(0, side * 16);
    }

    /// <summary>Too shy to ring the bell with his rose.</summary>
    public static Model Knight() => new Model("castle-knight", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.42f, 0.1f, Smooth, 0.4f)
        .Ball(0.36f, 0.42f, 0.08f, 0.15f, Armour, 0.7f).Ball(0.64f, 0.42f, 0.08f, 0.15f, Armour, 0.7f)
        .Tube(0.37f, 0.5f, 0.16f, 0.09f, 0.36f, Armour).Tube(0.63f, 0.5f, 0.16f, 0.09f, 0.36f, Armour)
        .Tube(0.5f, 0.5f, 0.44f, 0.28f, 0.56f, Velvet, 0.22f, 0.06f).Tube(0.5f, 0.5f, 0.64f, 0.265f, 0.06f, Gold, 0.255f, 0.02f)
        .Board(Outline.Heart(0.2f), 0.44f, 0.22f, 0.84f, 0.05f, Gold, 0.02f).Lean(0, -14)
        .Ball(0.22f, 0.5f, 0.78f, 0.13f, Armour).Ball(0.78f, 0.5f, 0.78f, 0.13f, Armour)
        .Rod(new(0.2f, 0.48f, 0.84f), new(0.14f, 0.36f, 0.56f), 0.07f, Armour).Ball(0.14f, 0.34f, 0.46f, 0.085f, Armour)
        .Board(ShieldShape(0.44f, 0.54f), 0.16f, 0.14f, 0.42f, 0.07f, Gold, 0.03f).Lean(0, -16)
        .Board(ShieldShape(0.34f, 0.44f), 0.15f, 0.11f, 0.42f, 0.06f, Paint(Dragonskin), 0.02f).Lean(0, -16).Board(Outline.Heart(0.16f), 0.145f, 0.09f, 0.45f, 0.04f, Gold, 0.015f).Lean(0, -16)
        .Rod(new(0.8f, 0.48f, 0.84f), new(0.84f, 0.22f, 0.74f), 0.07f, Armour).Ball(0.82f, 0.16f, 0.68f, 0.085f, Armour)
        .Rod(new(0.82f, 0.14f, 0.62f), new(0.8f, 0.12f, 1.12f), 0.016f, Paint(Ivy))
        .RoseBloom(0.8f, 0.12f, 1.12f, 0.1f)
        .Ball(0.5f, 0.5f, 0.94f, 0.32f, Armour with { Pattern = Visor(0.32f) })
        .Strand(t => new(0.5f + 0.08f * t, 0.5f + 0.44f * t, 1.56f + 0.36f * MathF.Sin(t * 2.5f)), 0.06f, Rose, 0.13f).Ball(0.58f, 0.95f, 1.64f, 0.13f, Rose);

    private static Outline ShieldShape(float width, float height)
    {
        var (x, y) = (width / 2, height / 2);
        return Outline.Polygon((new(0, -y), 0.03f), (new(x, -y * 0.1f), 0.2f), (new(x, y), 0.04f), (new(-x, y), 0.04f), (new(-x, -y * 0.1f), 0.2f));
    }

    private static Model RoseBloom(this Model piece, float x, float y, float z, float size) => piece
        .Slab(Outline.Scallop(size * 2, size * 2, 5, 0.2f), x, y, z, size * 0.7f, Rose, size * 0.3f)
        .Slab(Outline.Scallop(size * 1.4f, size * 1.4f, 4, 0.2f), x, y, z + size * 0.5f, size * 0.6f, Velvet, size * 0.25f)
        .Ball(x, y, z + size * 0.8f, size * 0.32f, Rose);

    public static Model Fireplace() => new Model("castle-fireplace", 2, 1)
        .Box(0, 0.02f, 0, 2, 0.96f, 0.1f, Smooth, 0.04f)
        .Box(0.42f, 0.36f, 0.08f, 1.16f, 0.56f, 1.66f, Stone, 0.03f, 0.03f)
        .Board(Outline.Arch(1.08f, 1.06f, 0.5f, 0.02f), 1, 0.3f, 0.63f, 0.07f, Smooth, 0.03f)
        .Print(1, 0.3f, 0.56f, Pictures.Fire, 0.8f, Outline.Arch(0.88f, 0.92f, 0.42f, 0.01f))
        .Print(1, 0.285f, 0.56f, Portcullis, 0.3f, Outline.Arch(0.88f, 0.92f, 0.42f, 0.01f))
        .Board(ShieldShape(0.3f, 0.34f), 1, 0.31f, 1.42f, 0.06f, Gold, 0.025f).Board(Outline.Heart(0.16f), 1, 0.29f, 1.44f, 0.04f, Velvet, 0.015f)
        .Turret(0.24f, 0.44f, 0.08f, 0.22f, 1.56f, 0.7f).Turret(1.76f, 0.44f, 0.08f, 0.22f, 1.56f, 0.7f)
        .Merlons(0.56f, 0.36f, 1.7f, 0.88f, 3, 0.2f)
        .Climb(0.24f, 0.44f, 0.23f, 0.1f, 1.3f, 205, 8).Climb(1.76f, 0.44f, 0.23f, 0.1f, 1.4f, 50, 8)
        .Glow(1, 0.2f, 0.5f, 0.6f);

    public static Model Harp()
    {
        static Vector3 Neck(float t) => new(0.1f + 0.78f * t, 0.5f, 2.04f - 0.36f * MathF.Sin(t * 2.7f) + 0.06f * t);
        static Vector3 Belly(float t) => new(0.34f + 0.54f * t + 0.09f * MathF.Sin(t * MathF.PI), 0.5f, 0.2f + 1.66f * t);
        var piece = new Model("castle-harp", 1, 1)
            .Slab(Outline.Ellipse(0.9f, 0.6f), 0.42f, 0.5f, 0, 0.12f, Gold, 0.05f).Slab(Outline.Ellipse(0.74f, 0.46f), 0.42f, 0.5f, 0.11f, 0.06f, Velvet, 0.025f);
        for (var i = 1; i < 9; i++)
        {
            piece.Rod(Belly(0.04f + i * 0.1f) - new Vector3(0.08f, 0, 0), Neck(0.1f + i * 0.09f), 0.008f, Feathers);
        }
        return piece
            .Strand(Belly, 0.13f, Enamel(Ruby), 0.08f)
            .Tube(0.1f, 0.5f, 0.12f, 0.06f, 1.9f, Gold).Strand(Neck, 0.08f, Gold, 0.1f)
            .Tube(0.1f, 0.5f, 0.12f, 0.1f, 0.12f, Gold, 0.07f).Tube(0.1f, 0.5f, 1.82f, 0.07f, 0.12f, Gold, 0.1f)
            .Ball(0.88f, 0.5f, 1.8f, 0.12f, Gold)
            .Ball(0.1f, 0.5f, 1.94f, 0.11f, Gold).Crown(0.1f, 0.5f, 2.1f, 0.1f);
    }

    /// <summary>Ivy and roses trained round a golden heart that always turns to the room.</summary>
    public static Model Topiary()
    {
        static Vector3 Hoop(float t)
        {
            var (s, c) = MathF.SinCos(t * MathF.Tau);
            var side = 0.42f * s * s * s;
            return new(0.5f + side, 0.5f - side, 1.2f + 0.034f * (13 * c - 5 * MathF.Cos(2 * t * MathF.Tau) - 2 * MathF.Cos(3 * t * MathF.Tau) - MathF.Cos(4 * t * MathF.Tau)));
        }

        var leaves = new Mesh();
        for (var i = 0; i < 110; i++)
        {
            leaves.Leaf(Hoop(i / 110f) - new Vector3(0.5f, 0.5f, 0.6f), i * 2.4f, 0.21f, 0.18f, 0.1f + 0.5f * (i % 3), 0.9f);
        }
        var piece = new Model("castle-ivy", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.3f, 0.08f, Smooth).Tube(0.5f, 0.5f, 0.06f, 0.12f, 0.16f, Smooth, 0.14f)
            .Bowl(Outline.Ellipse(0.8f, 0.8f), 0.5f, 0.5f, 0.2f, 0.44f, 0.07f, 0.08f, Smooth, Honey.Soil, widen: 0.18f)
            .Tube(0.5f, 0.5f, 0.2f, 0.235f, 0.06f, Gold, 0.26f, 0.02f)
            .Leaves(leaves, 0.5f, 0.5f, 0.6f, 0.3f, 0.9f, Honey.Foliage(Ivy));
        foreach (var t in new[] { 0, 0.13f, 0.28f, 0.42f, 0.58f, 0.72f, 0.87f })
        {
            var at = Hoop(t);
            foreach (var near in new[] { -0.05f, 0.05f })
            {
                piece.Ball(at.X + near, at.Y + near, at.Z - 0.08f, 0.1f, Rose, 0.9f).Ball(at.X + near * 2.1f, at.Y + near * 2.1f, at.Z - 0.05f, 0.055f, Velvet);
            }
        }
        return piece;
    }

    public static Model CrownCushion()
    {
        var piece = new Model("castle-crown", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.38f, 0.1f, Smooth, 0.36f).Tube(0.5f, 0.5f, 0.08f, 0.25f, 0.66f, Smooth, 0.22f).Bend(p =>
            {
                var flute = 1 + 0.05f * MathF.Cos(12 * MathF.Atan2(p.Y, p.X));
                return new(p.X * flute, p.Y * flute, p.Z);
            })
            .Tube(0.5f, 0.5f, 0.72f, 0.24f, 0.12f, Gold, 0.36f)
            .Pillow(0.5f, 0.5f, 0.86f, 0.86f, 0.86f, 0.34f, Velvet);
        foreach (var (x, y) in new[] { (0.15f, 0.15f), (0.85f, 0.15f), (0.15f, 0.85f), (0.85f, 0.85f) })
        {
            piece.Ball(x, y, 0.88f, 0.05f, Gold).Tube(x, y, 0.7f, 0.07f, 0.2f, Gold, 0.03f);
        }
        return piece.Crown(0.5f, 0.5f, 1.14f, 0.24f);
    }

    public static Model Rug()
    {
        var piece = new Model("castle-rug", 3, 2, Stand.Rug);
        for (var i = 0; i < 9; i++)
        {
            piece.Tube(0.06f, 0.2f + i * 0.2f, 0, 0.045f, 0.03f, Gold).Tube(2.94f, 0.2f + i * 0.2f, 0, 0.045f, 0.03f, Gold);
        }
        return piece.Box(0.1f, 0.08f, 0, 2.8f, 1.84f, 0.035f, Cloth(Ruby, Procession), 0.015f, 0.05f);
    }
}
