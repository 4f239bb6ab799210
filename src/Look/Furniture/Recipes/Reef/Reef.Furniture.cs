using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Reef
{
    /// <summary>One sleeps in a shell, like every pearl.</summary>
    public static Model Bed() => new Model("reef-bed", 3, 3)
        .Valve(1.5f, 2.42f, 0.16f, 2.96f, 2.5f, 9, Shellpink, 8)
        .Bowl(Outline.Scallop(2.98f, 2.6f, 16, 0.06f), 1.5f, 1.32f, 0, 0.68f, 0.16f, 0.2f, Paint(Mauve) with { Glow = 0.1f, Rim = 0.4f }, Foam, puff: 0.04f, widen: 0.26f)
        .Slab(Outline.Ellipse(2.56f, 2.2f), 1.5f, 1.32f, 0.46f, 0.35f, Foam, 0.13f)
        .Spot(1.02f, 1.36f, 0.82f).Spot(1.98f, 1.36f, 0.82f)
        .Pillow(0.98f, 1.92f, 0.84f, 0.96f, 0.6f, 0.34f, Cloth(Shellpink)).Lean(-20).Pillow(2.02f, 1.92f, 0.84f, 0.96f, 0.6f, 0.34f, Cloth(Shellpink)).Lean(-20)
        .Slab(Outline.Curve(t => new(MathF.Cos(t) * 1.32f, MathF.Min(0.3f, MathF.Sin(t) * 1.14f)), 80, corner: 0.4f, soften: 2), 1.5f, 1.3f, 0.64f, 0.27f, Water, 0.12f).Over()
        .Ball(1.5f, 0.74f, 0.86f, 0.2f, Pearl).Over().Ball(1.22f, 0.62f, 0.88f, 0.11f, Pearl).Over().Ball(1.78f, 0.66f, 0.88f, 0.13f, Pearl).Over();

    /// <summary>It tickles a little.</summary>
    public static Model Anemone()
    {
        var piece = new Model("reef-sofa", 2, 1)
            .Slab(Outline.Scallop(1.98f, 0.96f, 12, 0.06f), 1, 0.5f, 0, 0.14f, Sand, 0.06f)
            .Box(0.12f, 0.06f, 0.08f, 1.76f, 0.7f, 0.38f, Coral, 0.14f, 0.2f);
        for (var i = 0; i < 9; i++)
        {
            piece.Tentacle(new(0.14f + i * 0.215f, 0.9f, 0.1f), 1.42f - 0.022f * (i - 4) * (i - 4) + 0.07f * (i % 2), 0.06f * (i - 4) / 4, 0.05f);
        }
        for (var i = 0; i < 8; i++)
        {
            piece.Tentacle(new(0.25f + i * 0.215f, 0.8f, 0.1f), 1.06f - 0.02f * (i - 3.5f) * (i - 3.5f) + 0.08f * (i % 2), 0.05f * (i - 3.5f) / 4, 0);
        }
        piece.Soft(0.18f, 0.02f, 0.44f, 0.82f, 0.66f, 0.28f, Water, 0.05f, 0.2f).Soft(1, 0.02f, 0.44f, 0.82f, 0.66f, 0.28f, Water, 0.05f, 0.2f)
            .Spot(0.59f, 0.34f, 0.74f).Spot(1.41f, 0.34f, 0.74f);
        for (var i = 0; i < 3; i++)
        {
            piece.Tentacle(new(0.08f, 0.64f - i * 0.24f, 0.06f), 0.92f - 0.1f * i, -0.05f, -0.02f).Tentacle(new(1.92f, 0.64f - i * 0.24f, 0.06f), 0.92f - 0.1f * i, 0.05f, -0.02f);
        }
        return piece.Fish(1.3f, 0.6f, 1.22f, 0.17f, Lemon, 214);
    }

    /// <summary>A soft finger, palest at its tip.</summary>
    private static Model Tentacle(this Model piece, Vector3 foot, float length, float swayX, float swayY)
    {
        Vector3 Path(float t) => foot + new Vector3(swayX * (t * t + 0.5f * MathF.Sin(t * 5)), swayY * t, length * t);
        var skin = new Pattern(0.4f, length * 2, canvas =>
        {
            using var blush = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, -length), [Coralline.Deep(0.1f), Coralline, new(0xFF, 0xC6, 0xBC)], [0, 0.55f, 1], SKShaderTileMode.Clamp) };
            canvas.DrawPaint(blush);
        });
        var tip = Path(1);
        return piece.Strand(Path, 0.12f, Coral with { Pattern = skin, Rim = 0.8f }, 0.095f).Ball(tip.X, tip.Y, tip.Z - 0.12f, 0.115f, Paint(new(0xFF, 0xD2, 0xCA)) with { Glow = 0.15f });
    }

    /// <summary>A round fish that swims in the given direction, 180 being to the left.</summary>
    private static Model Fish(this Model piece, float x, float y, float z, float size, SKColor colour, float degrees)
    {
        var (s, c) = MathF.SinCos(degrees * MathF.PI / 180);
        Vector3 At(float ahead, float side, float up) => new(x + size * (ahead * c - side * s), y + size * (ahead * s + side * c), z + size * up);
        var (tail, fin) = (At(-1.5f, 0, 0), At(-0.1f, 0, 1));
        piece.Board(Outline.Heart(size * 1.3f), tail.X, tail.Y, tail.Z, size * 0.2f, Paint(colour.Deep(0.2f)), size * 0.08f).Lean(0, degrees, -90)
            .Board(Outline.Ellipse(size * 1.1f, size * 0.8f), fin.X, fin.Y, fin.Z, size * 0.16f, Paint(colour.Deep(0.2f)), size * 0.07f).Lean(0, degrees)
            .Ball(x, y, z - size, size, new(colour, 0.5f, 18, Banded(size, colour), 0.1f)).Bend(p => new(p.X * 1.25f, p.Y * 0.72f, p.Z)).Lean(0, 0, degrees);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = At(0.72f, side * 0.46f, 0.22f);
            piece.Ball(eye.X, eye.Y, eye.Z - size * 0.22f, size * 0.22f, Enamel(Plum));
        }
        return piece;
    }

    /// <summary>Eight arms, and two of them are for you.</summary>
    public static Model Octopus()
    {
        var skin = Paint(Mauve) with { Glow = 0.08f };
        var piece = new Model("reef-octopus-chair", 1, 1);
        (float X, float Y, float ToX, float ToY, float Bend)[] feet =
        [
            (0.7f, 0.9f, 1.0f, 0.94f, 0.1f), (0.3f, 0.9f, 0.0f, 0.94f, -0.1f), (0.86f, 0.5f, 1.04f, 0.3f, 0.1f),
            (0.3f, 0.2f, 0.2f, -0.06f, -0.06f), (0.7f, 0.2f, 0.8f, -0.06f, 0.06f), (0.14f, 0.5f, -0.04f, 0.3f, -0.1f),
        ];
        foreach (var (x, y, toX, toY, bend) in feet)
        {
            piece.Strand(t => new(x + (toX - x) * t + bend * MathF.Sin(t * 3), y + (toY - y) * t, 0.12f + 0.16f * t * t), 0.12f, skin, 0.045f);
        }
        return piece
            .Tube(0.5f, 0.5f, 0.02f, 0.42f, 0.5f, skin, 0.42f, 0.16f)
            .Ball(0.5f, 0.76f, 0.5f, 0.48f, skin with { Pattern = Face(0.48f, Mauve, 1.4f) }, 1.14f).Bend(p => p with { Y = p.Y * 0.6f })
            .Slab(Outline.Ellipse(0.82f, 0.7f), 0.5f, 0.36f, 0.48f, 0.26f, Cloth(Coralline), 0.12f).Spot(0.5f, 0.36f, 0.74f)
            .Hug(0.08f, -1, skin).Hug(0.92f, 1, skin);
    }

    /// <summary>An arm to lean on that rolls up at its end.</summary>
    private static Model Hug(this Model piece, float x, int side, Stuff skin) => piece.Strand(t =>
    {
        var (along, round) = (Math.Min(1, t / 0.46f), Math.Max(0, t - 0.46f) / 0.54f);
        var (s, c) = MathF.SinCos(round * 4.9f);
        var curl = 0.18f * (1 - 0.4f * round);
        return new(x + side * (0.07f * MathF.Sin(along * MathF.PI) + 0.05f * round), 0.78f - 0.62f * along - curl * s, 0.6f + 0.06f * along + 0.18f - curl * c);
    }, 0.12f, skin, 0.045f);

    /// <summary>It has nowhere to be.</summary>
    public static Model Turtle()
    {
        var green = new SKColor(0xAE, 0xDC, 0x9C);
        var skin = Paint(green) with { Glow = 0.12f };
        var piece = new Model("reef-stool", 1, 1);
        foreach (var (x, y, turn) in new[] { (0.9f, 0.9f, 45f), (0.98f, 0.3f, -20f), (0.3f, 0.98f, 110f) })
        {
            piece.Slab(Outline.Ellipse(0.5f, 0.26f), x, y, 0.04f, 0.1f, skin, 0.045f).Lean(0, 0, turn);
        }
        return piece
            .Tube(0.58f, 0.58f, 0.06f, 0.36f, 0.24f, Sand, 0.4f, 0.08f)
            .Slab(Outline.Ellipse(0.92f, 0.92f), 0.58f, 0.58f, 0.26f, 0.1f, Paint(Kelp.Deep(0.2f)), 0.045f)
            .Dome(0.58f, 0.58f, 0.32f, 0.43f, 0.4f, new(Kelp, 0.4f, 12, Scutes(Kelp), 0.1f)).Spot(0.58f, 0.58f, 0.72f)
            .Puff(0.16f, 0.16f, 0.14f, 0.24f, skin with { Pattern = Face(0.24f, green, 1f, 0.75f) });
    }

    /// <summary>Grown in one piece, branch by branch.</summary>
    public static Model Table()
    {
        var piece = new Model("reef-table", 2, 2)
            .Slab(Outline.Scallop(1.16f, 1.16f, 9, 0.08f), 1, 1, 0, 0.12f, Sand, 0.05f).Tube(1, 1, 0.06f, 0.24f, 0.3f, Coral, 0.15f, 0.08f);
        for (var i = 0; i < 5; i++)
        {
            Vector3 Out(float turn, float reach, float up) => new(1 + reach * MathF.Cos((i + turn) * MathF.Tau / 5 + 0.16f), 1 + reach * MathF.Sin((i + turn) * MathF.Tau / 5 + 0.16f), up);
            piece.Bow(Out(0, 0.06f, 0.24f), Out(0, 0.5f, 0.3f), Out(0, 0.72f, 1.05f), 0.12f, Coral, 0.08f)
                .Bow(Out(0, 0.4f, 0.5f), Out(0.2f, 0.46f, 0.6f), Out(0.36f, 0.5f, 1.05f), 0.08f, Coral, 0.06f)
                .Rod(Out(0, 0.52f, 0.56f), Out(-0.16f, 0.74f, 0.66f), 0.06f, Coral, 0.055f).Ball(Out(-0.16f, 0.74f, 0).X, Out(-0.16f, 0.74f, 0).Y, 0.6f, 0.065f, Paint(Nacre));
        }
        return piece
            .Slab(Outline.Ellipse(1.96f, 1.96f), 1, 1, 1.03f, 0.14f, Pearl with { Pattern = SandDollar }, 0.06f)
            .ShellCup(0.42f, 0.94f, 1.17f).ShellCup(0.98f, 0.4f, 1.17f)
            .Tube(1.16f, 1.16f, 1.17f, 0.3f, 0.03f, Pearl, 0.34f, 0.01f)
            .Tube(1.16f, 1.16f, 1.2f, 0.14f, 0.13f, Paint(Beach), 0.18f).Puff(1.16f, 1.16f, 1.27f, 0.18f, Coral).Bend(p => p with { Z = p.Z * 0.66f }).Puff(1.16f, 1.16f, 1.48f, 0.07f, Pearl)
            .Puff(1.16f, 1.16f, 1.2f, 0.3f, Bubble);
    }

    private static Model ShellCup(this Model piece, float x, float y, float z) => piece
        .Bowl(Outline.Scallop(0.34f, 0.34f, 9, 0.1f), x, y, z, 0.18f, 0.035f, 0.06f, Paint(Shellpink), Enamel(Lagoon.Pale(0.3f)), widen: 0.07f);

    /// <summary>It carries your summer clothes, and never asks where to.</summary>
    public static Model HermitCrab()
    {
        const float height = 2.3f;
        var shell = new Stuff(Nacre, 0.6f, 18, Winding(0.82f, height), 0.15f, Rim: 0.3f);
        var piece = new Model("reef-wardrobe", 2, 2)
            .Leg(1.7f, 0.62f, 2.02f, 0.3f).Leg(1.76f, 0.9f, 2.1f, 0.72f).Leg(0.62f, 1.7f, 0.3f, 2.02f).Leg(0.9f, 1.76f, 0.72f, 2.1f)
            .Tube(1.1f, 1.1f, 0.06f, 0.82f, height, shell, 0.06f, 0.1f).Bend(p =>
            {
                var up = Math.Clamp(p.Z / height, 0, 1);
                var turn = up * 4.2f - MathF.Atan2(p.Y, p.X) / MathF.Tau;
                var whorl = 0.98f - 0.07f * MathF.Cos(turn * MathF.Tau) - 0.02f * MathF.Cos(turn * MathF.Tau * 2) + 0.5f * up * (1 - up);
                return new(p.X * whorl + 0.24f * up * up, p.Y * whorl + 0.24f * up * up, p.Z);
            })
            .Board(Outline.Ellipse(0.86f, 1.1f), 1.1f, 0.14f, 0.78f, 0.2f, Paint(Shellpink), 0.06f).Board(Outline.Ellipse(0.68f, 0.92f), 1.1f, 0.1f, 0.78f, 0.08f, new(Lagoon, 0.4f, 14, Planks(Lagoon.Pale(0.1f))), 0.03f)
            .Ball(1.34f, 0.08f, 0.74f, 0.06f, Pearl)
            .Ball(0.34f, 0.34f, 0.06f, 0.36f, Coral with { Pattern = Face(0.36f, Coralline, 0.84f, 0.75f, Eyes.None) }, 0.76f)
            .Claw(0.02f, 0.7f, -1).Claw(0.7f, 0.02f, 1);
        foreach (var (x, y) in new[] { (0.18f, 0.34f), (0.34f, 0.18f) })
        {
            piece.Rod(new(x + 0.04f, y + 0.04f, 0.5f), new(x, y, 0.78f), 0.035f, Coral).Puff(x, y, 0.74f, 0.1f, Paint(Nacre)).Puff(x - 0.06f, y - 0.06f, 0.79f, 0.05f, Enamel(Plum));
        }
        return piece;
    }

    private static Model Leg(this Model piece, float x, float y, float toX, float toY) => piece
        .Bow(new(x, y, 0.24f), new((x + toX) / 2, (y + toY) / 2, 0.56f), new(toX, toY, 0.02f), 0.075f, Coral, 0.03f);

    private static Model Claw(this Model piece, float x, float y, int side) => piece
        .Bow(new(0.36f, 0.36f, 0.3f), new((x + 0.36f) / 2, (y + 0.36f) / 2, 0.1f), new(x, y, 0.3f), 0.08f, Coral, 0.07f)
        .Ball(x, y, 0.2f, 0.18f, Coral, 0.9f)
        .Rod(new(x - 0.04f * side, y + 0.04f * side, 0.44f), new(x - 0.1f * side, y + 0.1f * side, 0.68f), 0.09f, Coral, 0.03f)
        .Rod(new(x + 0.08f * side, y - 0.08f * side, 0.42f), new(x + 0.1f * side, y - 0.1f * side, 0.62f), 0.07f, Coral, 0.025f);
}
