using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Reef
{
    /// <summary>It dances when the door opens.</summary>
    public static Model Jellyfish()
    {
        var bell = new Stuff(new(0xF6, 0xBE, 0xDC), 0.6f, 20, Face(0.42f, new(0xFA, 0xC4, 0xDC), 0.66f, 0.7f, eyes: Eyes.Shut), 0.5f);
        var frill = new Stuff(new(0xFF, 0xE4, 0xEE), 0.2f, 8, Glow: 0.4f, Rim: 0.6f);
        var piece = new Model("reef-lamp", 1, 1);
        for (var i = 0; i < 9; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 9);
            piece.Strand(t => new(0.5f + c * (0.34f + 0.06f * MathF.Sin(t * 11 + i)), 0.5f + s * (0.34f + 0.06f * MathF.Sin(t * 11 + i)), 1.42f - 1.42f * t), 0.022f, Paint(new(0xF0, 0xA8, 0xCC)), 0.014f);
        }
        for (var i = 0; i < 4; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 4 + 0.5f);
            piece.Strand(t => new(0.5f + c * (0.13f + 0.05f * MathF.Sin(t * 13 + i * 2)), 0.5f + s * (0.13f + 0.05f * MathF.Sin(t * 13 + i * 2)), 1.42f - 1.2f * t), 0.09f, frill, 0.03f);
        }
        return piece
            .Slab(Outline.Scallop(0.98f, 0.98f, 12, 0.09f), 0.5f, 0.5f, 1.36f, 0.1f, frill, 0.045f)
            .Tube(0.5f, 0.5f, 1.4f, 0.45f, 0.56f, bell, 0.42f, 0.4f, 0.04f)
            .Glow(0.5f, 0.5f, 1.34f, 0.55f);
    }

    /// <summary>It swallowed a treasure chest and has had golden hiccups ever since.</summary>
    public static Model TreasureWhale()
    {
        const float size = 0.86f;
        var skin = Paint(Whale) with { Glow = 0.08f };
        Vector2[] half = [new(0.1f, -0.26f), new(0.26f, 0.02f), new(0.62f, 0.14f), new(0.46f, 0.34f), new(0.2f, 0.34f)];
        var fluke = Outline.Polygon(0.09f, [.. half, new(0, 0.2f), .. half.Reverse().Select(p => p with { X = -p.X })]);
        var piece = new Model("reef-whale", 2, 2)
            .Bow(new(1.5f, 1.1f, 0.4f), new(2.06f, 1.06f, 0.2f), new(1.98f, 0.98f, 0.86f), 0.3f, skin, 0.13f).Board(fluke, 1.98f, 0.9f, 1.1f, 0.15f, skin, 0.065f).Lean(0, -45)
            .Ball(0.96f, 0.98f, 0, size, skin with { Pattern = Face(size, Whale, 0.98f, 0.75f, belly: Nacre) }, 0.78f).Bend(p => new(p.X * (1 - 0.06f * p.Z), p.Y * (1 - 0.06f * p.Z), p.Z))
            .Slab(Outline.Ellipse(0.36f, 0.6f), 0.46f, 1.78f, 0.12f, 0.1f, skin, 0.045f).Lean(20, -10, 20).Slab(Outline.Ellipse(0.6f, 0.36f), 1.72f, 0.4f, 0.12f, 0.1f, skin, 0.045f).Lean(-10, 20, -20);
        SKColor[] gems = [Coralline, Lagoon, Mauve, new(0x8E, 0xD6, 0x9A)];
        for (var jet = 0; jet < 6; jet++)
        {
            var (s, c) = MathF.SinCos(jet * MathF.Tau / 6 + 0.26f);
            for (var i = 0; i < 6; i++)
            {
                var t = (i + 0.6f + 0.3f * (jet % 2)) / 6;
                piece.Treasure(new(0.96f + c * 0.7f * t, 0.98f + s * 0.7f * t, 1.3f + 2.3f * t - 2.1f * t * t), jet * 5 + i * 3, gems);
            }
        }
        foreach (var (x, y) in new[] { (0.1f, 0.74f), (0.02f, 0.6f), (0.2f, 0.42f), (0.14f, 0.22f), (0.4f, 0.18f), (0.3f, 0.04f), (0.62f, 0.1f), (0.86f, 0.02f), (0.8f, 0.14f) })
        {
            piece.Treasure(new(x, y, 0.02f), (int)(x * 100 + y * 10), gems);
        }
        return piece;
    }

    private static Model Treasure(this Model piece, Vector3 at, int i, SKColor[] gems) => i % 5 == 0
        ? piece.Ball(at.X, at.Y, at.Z, 0.07f, i % 2 == 0 ? Pearl : Enamel(gems[i / 5 % 4]))
        : piece.Tube(at.X, at.Y, at.Z, 0.095f, 0.03f, Gold, round: 0.012f).Lean(at.Z < 0.1f ? 8 : i * 47 % 70 - 35, at.Z < 0.1f ? 0 : i * 31 % 80 - 40);

    /// <summary>Makes the strand just added thicker or thinner on its way.</summary>
    private static Model Swell(this Model piece, Func<float, Vector3> path, Func<float, float> girth)
    {
        var line = Enumerable.Range(0, 161).Select(i => path(i / 160f)).ToArray();
        return piece.Bend(p =>
        {
            var near = Enumerable.Range(0, 161).MinBy(i => Vector3.DistanceSquared(p, line[i]));
            return line[near] + (p - line[near]) * girth(near / 160f);
        });
    }

    /// <summary>It holds on tight and lets the current do the rest.</summary>
    public static Model Seahorse()
    {
        // the seahorse shows its side to the room
        static Vector3 Side(float side, float up, float near = 0) => new(0.3f + side - near, 0.3f - side - near, up);
        static Vector3 Spine(float t)
        {
            if (t < 0.62f)
            {
                return Side(0.1f - 0.1f * MathF.Sin(t * 5.2f), 1.42f - 1.36f * t);
            }
            var (s, c) = MathF.SinCos((t - 0.62f) * 10.5f);
            return Side(-0.032f + 0.14f * c, 0.577f - 0.14f * s);
        }

        var skin = new Stuff(Lemon, 0.4f, 14, Patterns.Stripes(Lemon, Lemon.Deep(0.12f), 0.12f), 0.2f);
        var plain = Paint(Lemon) with { Glow = 0.2f };
        var piece = new Model("reef-seahorse", 1, 1)
            .Slab(Outline.Scallop(0.96f, 0.96f, 8, 0.07f), 0.5f, 0.5f, 0, 0.14f, Sand, 0.06f);
        foreach (var (x, y, height, phase) in new[] { (0.7f, 0.86f, 2.3f, 0f), (0.9f, 0.62f, 1.9f, 2f), (0.5f, 0.72f, 2.0f, 4f), (0.78f, 0.46f, 1.5f, 1f), (0.4f, 0.9f, 1.4f, 3f) })
        {
            piece.Frond(x, y, height, phase);
        }
        piece.Strand(Spine, 0.1f, skin).Swell(Spine, t => t < 0.3f ? 1.1f + 0.6f * MathF.Sin(t * 5.2f) : MathF.Max(0.4f, 2.48f - 2.6f * t));
        var (back, snout, eye) = (Side(0.18f, 1.0f), Side(-0.2f, 1.42f), Side(0.02f, 1.52f, 0.11f));
        piece.Board(Outline.Scallop(0.24f, 0.36f, 6, 0.14f), back.X, back.Y, back.Z, 0.05f, Coral, 0.02f).Lean(0, -45)
            .Ball(Side(0.06f, 0).X, Side(0.06f, 0).Y, 1.34f, 0.17f, plain).Rod(Side(0, 1.48f), snout, 0.075f, plain, 0.05f).Ball(snout.X, snout.Y, snout.Z - 0.065f, 0.065f, plain)
            .Ball(eye.X, eye.Y, eye.Z - 0.05f, 0.05f, Enamel(Plum));
        foreach (var lean in new[] { -0.09f, 0, 0.09f })
        {
            piece.Rod(Side(0.07f + lean * 0.5f, 1.6f), Side(0.09f + lean * 1.5f, 1.74f), 0.045f, Coral, 0.025f);
        }
        return piece;
    }

    /// <summary>A ribbon of kelp that sways across the room.</summary>
    private static Model Frond(this Model piece, float x, float y, float height, float phase) => piece
        .Board(Outline.Ellipse(0.24f, height), x, y, 0.06f + height / 2, 0.03f, new(Kelp, 0.3f, 10, Pictures.Once(0.4f, height + 0.1f, canvas =>
        {
            canvas.Clear(Kelp.Pale(0.06f));
            using var rib = Patterns.Stroke(Kelp.Pale(0.4f), 0.022f);
            canvas.DrawLine(0, -height / 2, 0, height / 2, rib);
        }), 0.1f, Rim: 0.4f), 0.012f).Bend(p => new(p.X * (1 + 0.16f * MathF.Sin(p.Y * 14)) + 0.1f * MathF.Sin(p.Y * 4 + phase), p.Y, p.Z + 0.05f * MathF.Cos(p.Y * 4 + phase))).Lean(0, -45);

    /// <summary>Planted by the current.</summary>
    public static Model Garden()
    {
        var rock = Paint(new(0xEE, 0xDC, 0xE0));
        var piece = new Model("reef-garden", 2, 1)
            .Slab(Outline.Scallop(1.98f, 0.98f, 11, 0.06f), 1, 0.5f, 0, 0.16f, Sand, 0.07f)
            .Ball(0.56f, 0.62f, -0.1f, 0.34f, rock, 0.7f).Ball(1.4f, 0.6f, -0.1f, 0.34f, rock, 0.6f)
            .Board(Outline.Scallop(1.06f, 1.1f, 11, 0.08f), 0.6f, 0.74f, 0.94f, 0.07f, new(Mauve, 0.3f, 10, SeaFan, 0.1f), 0.03f)
            .Ball(1.0f, 0.36f, 0.02f, 0.25f, new(new(0xA8, 0xE2, 0xBE), 0.3f, 10, Maze, 0.1f), 0.86f);
        foreach (var (x, y, tall, radius, lean) in new[] { (1.54f, 0.78f, 0.94f, 0.12f, 0.06f), (1.8f, 0.62f, 0.66f, 0.1f, 0.1f), (1.58f, 0.5f, 0.46f, 0.1f, -0.04f) })
        {
            piece.Bowl(Outline.Ellipse(radius * 2, radius * 2), x, y, 0.12f, tall, radius * 0.34f, radius * 1.2f, Paint(Lemon) with { Glow = 0.1f }, Paint(Lemon.Deep(0.6f)), widen: radius * 0.5f)
                .Bend(p => p with { X = p.X + lean * p.Z * p.Z });
        }
        return piece.Antlers(0.28f, 0.26f, 0.62f).Antlers(1.2f, 0.78f, 1.06f).Fish(0.94f, 0.14f, 0.84f, 0.13f, Lemon, 196).Fish(1.46f, 0.18f, 1.02f, 0.11f, Coralline, 200);
    }

    private static Model Antlers(this Model piece, float x, float y, float tall)
    {
        foreach (var (side, from, to) in new[] { (-0.16f, 0.2f, 0.8f), (0.14f, 0.34f, 0.92f), (0, 0.1f, 1), (-0.1f, 0.5f, 1.06f), (0.15f, 0.52f, 0.86f) })
        {
            var (root, tip) = (new Vector3(x, y, 0.1f + from * tall), new Vector3(x + side, y - side, 0.1f + to * tall));
            piece.Bow(root, new(x + side, y - side, root.Z + 0.04f), tip, 0.06f, Coral, 0.045f).Ball(tip.X, tip.Y, tip.Z - 0.05f, 0.055f, Paint(new(0xFF, 0xD2, 0xCA)));
        }
        return piece;
    }

    /// <summary>It wanted to see for itself how people breathe.</summary>
    public static Model Helmet()
    {
        var piece = new Model("reef-helmet", 1, 1)
            .Slab(Outline.Scallop(0.94f, 0.94f, 8, 0.07f), 0.5f, 0.5f, 0, 0.12f, Sand, 0.05f)
            .Tube(0.5f, 0.5f, 0.1f, 0.4f, 0.24f, Gold, 0.34f, 0.05f).Tube(0.5f, 0.5f, 0.32f, 0.37f, 0.1f, Enamel(Coralline), 0.35f, 0.04f)
            .Ball(0.5f, 0.5f, 0.38f, 0.43f, Gold, 1)
            .Tube(0.5f, 0.5f, 1.22f, 0.12f, 0.08f, Gold, 0.09f).Ball(0.5f, 0.5f, 1.27f, 0.06f, Gold);
        foreach (var (turn, size) in new[] { (225f, 0.5f), (135f, 0.34f), (315f, 0.34f), (45f, 0.34f) })
        {
            var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
            var reach = size > 0.4f ? 0.42f : 0.38f;
            piece.Board(Outline.Ellipse(size, size), 0.5f + c * reach, 0.5f + s * reach - 0.08f, 0.82f, 0.08f, Gold, 0.035f).Lean(0, turn + 90)
                .Board(Outline.Ellipse(size * 0.8f, size * 0.8f), 0.5f + c * (reach + 0.07f), 0.5f + s * (reach + 0.07f) - 0.03f, 0.82f, 0.03f, new(Lagoon, 0.3f, 20, size > 0.4f ? Visitor : Porthole, 0.5f), 0.012f).Lean(0, turn + 90);
        }
        for (var i = 0; i < 8; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 8);
            piece.Ball(0.5f + c * 0.38f, 0.5f + s * 0.38f, 0.19f, 0.035f, Gold);
        }
        return piece.Puff(0.3f, 0.62f, 1.34f, 0.08f, Bubble).Puff(0.36f, 0.56f, 1.56f, 0.12f, Bubble);
    }

    /// <summary>A pearl has to sleep a long time to grow.</summary>
    public static Model Clam() => new Model("reef-clam", 1, 1)
        .Valve(0.5f, 0.78f, 0.16f, 0.98f, 0.86f, 7, Coralline, 10)
        .Bowl(Outline.Scallop(0.98f, 0.8f, 10, 0.07f), 0.5f, 0.44f, 0, 0.34f, 0.07f, 0.1f, Paint(Coralline), Cloth(Shellpink), widen: 0.12f, puff: 0.06f)
        .Ball(0.46f, 0.4f, 0.3f, 0.22f, Pearl with { Pattern = Face(0.22f, new(0xFF, 0xF8, 0xF2), 1f, 0.7f, eyes: Eyes.Shut) })
        .Puff(0.3f, 0.24f, 0.86f, 0.09f, Bubble).Puff(0.36f, 0.2f, 1.12f, 0.13f, Bubble).Puff(0.26f, 0.3f, 1.46f, 0.17f, Bubble);

    /// <summary>It glides over the sand, straight towards you.</summary>
    public static Model Rug()
    {
        // across and ahead, from its middle; the corner of the room is ahead
        static Vector2 Glide(float across, float ahead) => new(0.707f * (across - ahead), -0.707f * (across + ahead));
        (float Across, float Ahead, float Radius)[] half = [(0.16f, 0.62f, 0.06f), (0.3f, 0.98f, 0.08f), (0.44f, 0.66f, 0.16f), (1.1f, 0.36f, 0.5f), (1.94f, -0.36f, 0.1f), (1.04f, -0.44f, 0.6f), (0.3f, -0.98f, 0.26f)];
        var right = half.Select(p => (Glide(p.Across, p.Ahead), p.Radius));
        var left = half.Reverse().Select(p => (Glide(-p.Across, p.Ahead), p.Radius));
        return new Model("reef-rug", 3, 3, Stand.Rug)
            .Strand(t => new(1.92f + 0.96f * t + 0.06f * MathF.Sin(t * 7), 1.92f + 0.96f * t - 0.06f * MathF.Sin(t * 7), 0), 0.08f, Cloth(Whale), 0.02f)
            .Slab(Outline.Polygon(right.Concat(left).ToArray()), 1.42f, 1.42f, 0, 0.05f, Cloth(Whale, Ray), 0.02f);
    }
}
