using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Stargazer
{
    public static Model Desk() => new Model("stargazer-desk", 2, 1)
        .Flank(Strut(), 0.12f, 0.5f, 0.54f, 0.16f, Ember, 0.06f).Flank(Strut(), 1.72f, 0.5f, 0.54f, 0.16f, Ember, 0.06f)
        .Box(0.24f, 0.66f, 0.5f, 1.52f, 0.08f, 0.58f, Paint(Dusk), 0.03f)
        .Box(0, 0.02f, 1.06f, 2, 0.96f, 0.12f, White, 0.05f, 0.14f)
        .Board(Outline.Arch(1.84f, 0.84f, 0.36f), 1, 0.58f, 1.58f, 0.34f, Blue, 0.08f)
        .Board(Outline.Arch(1.56f, 0.56f, 0.24f), 1, 0.91f, 1.56f, 0.03f, Paint(Dusk), 0.012f).Board(Star(0.36f), 1, 0.93f, 1.56f, 0.03f, Yellow, 0.012f)
        .Board(Outline.Ellipse(0.68f, 0.68f), 1, 0.54f, 1.58f, 0.06f, Brass, 0.025f).Print(1, 0.54f, 1.58f, Radar, 0.8f, Outline.Ellipse(0.54f, 0.54f))
        .Buttons(0.32f, 1.38f).Buttons(1.52f, 1.38f)
        .Box(0.66f, 0.14f, 1.17f, 0.66f, 0.3f, 0.05f, Cloth(Dusk, Patterns.Dots(Dusk, Chalk, 0.12f)), 0.02f, 0.06f)
        .Tube(1.6f, 0.3f, 1.17f, 0.13f, 0.06f, Blue).Tube(1.6f, 0.3f, 1.22f, 0.025f, 0.24f, Steel).Lean(6, 10).Ball(1.64f, 0.32f, 1.42f, 0.075f, Ember)
        .Tube(0.3f, 0.3f, 1.18f, 0.12f, 0.05f, Ember, 0.07f).Tube(0.3f, 0.3f, 1.22f, 0.08f, 0.22f, White, 0.09f).Tube(0.3f, 0.3f, 1.44f, 0.09f, 0.15f, Ember, 0.012f, 0.01f)
        .Tube(1.5f, 0.75f, 1.96f, 0.018f, 0.26f, Steel).Ball(1.5f, 0.75f, 2.2f, 0.06f, Shine);

    private static Outline Strut() => Outline.Polygon(0.06f, new(-0.46f, -0.54f), new(-0.24f, -0.54f), new(0, -0.1f), new(0.24f, -0.54f), new(0.46f, -0.54f), new(0.3f, 0.54f), new(-0.3f, 0.54f));

    private static Model Buttons(this Model piece, float x, float z)
    {
        SKColor[] colours = [Sunny, Coral, Teal, Mint, Lilac, Butter];
        for (var i = 0; i < 6; i++)
        {
            piece.Board(Outline.Ellipse(0.1f, 0.1f), x + i % 2 * 0.16f, 0.52f, z + i / 2 * 0.16f, 0.06f, Lit(colours[i]), 0.02f);
        }
        return piece;
    }

    public static Model Lamp() => new Model("stargazer-lamp", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.3f, 0.08f, Blue, 0.26f, 0.035f)
        .Tube(0.5f, 0.5f, 0.06f, 0.035f, 1.5f, Brass)
        .Ringed(0.5f, 0.5f, 1.54f, 0.36f, new(Moon, 0.2f, 8, Patterns.Stripes(new(0xFF, 0xDC, 0x84), new(0xFF, 0xB4, 0x66), 0.22f), Glow: 0.6f), Enamel(new(0xF2, 0x5F, 0x5C)), 18)
        .Glow(0.5f, 0.5f, 1.9f, 0.95f);

    public static Model Telescope() => new Model("stargazer-telescope", 1, 1)
        .Tube(0.5f, 0.5f, 0.9f, 0.04f, 1.02f, Timber(Wood), 0.04f).Lean(158, 0, 30)
        .Tube(0.5f, 0.5f, 0.9f, 0.04f, 1.02f, Timber(Wood), 0.04f).Lean(158, 0, 150)
        .Tube(0.5f, 0.5f, 0.9f, 0.04f, 1.02f, Timber(Wood), 0.04f).Lean(158, 0, 270)
        .Tube(0.5f, 0.5f, 0.84f, 0.09f, 0.2f, Brass)
        .Barrel(-0.5f, 0.2f, 0.07f, Brass).Barrel(-0.34f, 0.42f, 0.11f, Blue).Barrel(0.06f, 0.08f, 0.14f, Brass).Barrel(0.12f, 0.56f, 0.145f, Blue).Barrel(0.66f, 0.12f, 0.175f, Brass);

    /// <summary>A length of the telescope's tube, measured from where it rests.</summary>
    private static Model Barrel(this Model piece, float from, float length, float radius, Stuff material)
    {
        const float tip = 56, turn = 24;
        var axis = Vector3.Transform(Vector3.UnitZ, Matrix4x4.CreateRotationX(-tip * MathF.PI / 180) * Matrix4x4.CreateRotationZ(turn * MathF.PI / 180));
        var foot = new Vector3(0.5f, 0.5f, 1.14f) + axis * from;
        return piece.Tube(foot.X, foot.Y, foot.Z, radius, length, material, round: 0.025f).Lean(tip, 0, turn);
    }

    public static Model Robot() => new Model("stargazer-robot", 1, 1)
        .Flank(Outline.Rectangle(0.7f, 0.3f, 0.14f), 0.12f, 0.5f, 0.15f, 0.2f, Paint(Plum.Pale(0.16f)), 0.06f).Flank(Outline.Rectangle(0.7f, 0.3f, 0.14f), 0.68f, 0.5f, 0.15f, 0.2f, Paint(Plum.Pale(0.16f)), 0.06f)
        .Box(0.2f, 0.26f, 0.26f, 0.6f, 0.48f, 0.62f, Enamel(Mint), 0.1f, 0.14f)
        .Board(Outline.Heart(0.24f), 0.5f, 0.23f, 0.62f, 0.05f, Lit(Coral), 0.02f).Ball(0.34f, 0.24f, 0.36f, 0.035f, Ember).Ball(0.5f, 0.24f, 0.36f, 0.035f, Enamel(Sunny)).Ball(0.66f, 0.24f, 0.36f, 0.035f, Enamel(Night))
        .Tube(0.5f, 0.5f, 0.86f, 0.12f, 0.1f, Steel)
        .Box(0.12f, 0.2f, 0.94f, 0.76f, 0.58f, 0.56f, Enamel(Chalk), 0.14f, 0.18f)
        .Board(Outline.Rectangle(0.6f, 0.36f, 0.14f), 0.5f, 0.17f, 1.22f, 0.05f, Enamel(Night), 0.02f).Print(0.5f, 0.17f, 1.23f, Face(0.6f, Butter, awake: true), 0.9f)
        .Flank(Outline.Ellipse(0.22f, 0.22f), 0.05f, 0.48f, 1.2f, 0.09f, Ember).Flank(Outline.Ellipse(0.22f, 0.22f), 0.86f, 0.48f, 1.2f, 0.09f, Ember)
        .Tube(0.5f, 0.5f, 1.48f, 0.022f, 0.24f, Steel).Ball(0.5f, 0.5f, 1.68f, 0.075f, Shine).Glow(0.5f, 0.5f, 1.75f, 0.2f)
        .Ball(0.14f, 0.48f, 0.66f, 0.09f, Steel).Tube(0.12f, 0.48f, 0.42f, 0.05f, 0.3f, Steel).Ball(0.12f, 0.46f, 0.32f, 0.085f, Ember)
        .Ball(0.86f, 0.48f, 0.66f, 0.09f, Steel).Tube(0.88f, 0.46f, 0.75f, 0.05f, 0.34f, Steel).Lean(-80).Ball(0.88f, 0.1f, 0.74f, 0.085f, Ember)
        .Tube(0.88f, 0.1f, 0.84f, 0.016f, 0.34f, Paint(new(0x6A, 0xB8, 0x62))).Board(Outline.Scallop(0.3f, 0.3f, 7, 0.3f), 0.88f, 0.06f, 1.24f, 0.06f, White, 0.025f).Ball(0.88f, 0.05f, 1.19f, 0.055f, Paint(Sunny));

    /// <summary>At last we know where the other sock goes.</summary>
    public static Model BlackHole() => new Model("stargazer-black-hole", 1, 1)
        .Bowl(Outline.Ellipse(0.98f, 0.98f), 0.5f, 0.5f, 0, 0.48f, 0.07f, 0.1f, Cloth(Dusk, Patterns.Motif(Dusk, Moon, 0.34f, (x, y, size) => Shapes.Star(x, y, size))), new(Night, 0, Pattern: Whirl, Glow: 0.5f), widen: 0.08f)
        .Sock(0.36f, 0.46f, 0.5f, 24, Coral).Sock(0.7f, 0.62f, 0.86f, -40, Mint).Sock(0.3f, 0.66f, 1.18f, 70, Sunny);

    private static Model Sock(this Model piece, float x, float y, float z, float turn, SKColor colour) => piece
        .Board(Outline.Polygon(0.06f, new(-0.1f, 0.24f), new(-0.1f, -0.12f), new(-0.06f, -0.24f), new(0.22f, -0.24f), new(0.22f, -0.08f), new(0.08f, -0.05f), new(0.08f, 0.24f)), x, y, z + 0.2f, 0.09f, Cloth(colour, Patterns.Stripes(colour, Chalk, 0.15f)), 0.04f).Lean(0, 0, turn);

    public static Model Plant() => new Model("stargazer-plant", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.2f, 0.24f, Ember, 0.36f, 0.06f)
        .Slab(Outline.Ellipse(1, 1), 0.5f, 0.5f, 0.23f, 0.05f, Enamel(Moon), 0.02f)
        .Bowl(Outline.Ellipse(0.7f, 0.7f), 0.5f, 0.5f, 0.27f, 0.24f, 0.06f, 0.08f, Ember, Honey.Soil, widen: -0.05f)
        .Leaves(Spray(), 0.5f, 0.5f, 0.48f, 0.34f, 0.6f, Honey.Foliage(new(0x74, 0xC8, 0xB4)))
        .Bloom(0.5f, 0.5f, 1.5f, 0.42f).Bloom(0.22f, 0.44f, 1.1f, 0.32f).Bloom(0.78f, 0.6f, 1.2f, 0.34f);

    private static Mesh Spray()
    {
        var leaves = new Mesh();
        for (var i = 0; i < 12; i++)
        {
            leaves.Leaf(default, i * 2.4f, 0.66f, 0.24f, 0.8f + 0.5f * (i % 3), 1.1f);
        }
        return leaves;
    }

    private static Model Bloom(this Model piece, float x, float y, float top, float size) => piece
        .Tube(x, y, 0.46f, 0.02f, top - 0.46f, Paint(new(0x6C, 0xB8, 0xA0)))
        .Board(Star(size), x, y - 0.05f, top, 0.1f, Shine, 0.045f).Glow(x, y, top, size * 0.6f);

    public static Model Rug() => new Model("stargazer-rug", 3, 3, Stand.Rug)
        .Slab(Outline.Ellipse(2.94f, 2.94f), 1.5f, 1.5f, 0, 0.06f, Cloth(Moon, Pictures.Once(3, 3, canvas =>
        {
            canvas.Clear(new SKColor(0xFF, 0xE8, 0xAE));
            foreach (var (x, y, r) in new[] { (-0.6f, -0.62f, 0.34f), (0.62f, -0.3f, 0.24f), (0.28f, 0.76f, 0.38f), (-0.86f, 0.34f, 0.2f), (-0.1f, -1.08f, 0.14f), (1.06f, 0.34f, 0.15f), (-0.3f, 1.14f, 0.12f), (0.5f, -0.86f, 0.12f) })
            {
                Pictures.Draw(canvas, new(0xFF, 0xF5, 0xD4), Shapes.Build(p => p.AddCircle(x + r * 0.1f, y + r * 0.1f, r * 1.06f)));
                Pictures.Draw(canvas, new(0xF8, 0xCE, 0x80), Shapes.Build(p => p.AddCircle(x, y, r)));
                Pictures.Draw(canvas, new(0xFD, 0xDC, 0x98), Shapes.Build(p => p.AddCircle(x + r * 0.12f, y + r * 0.12f, r * 0.86f)));
            }
            for (var i = 0; i < 9; i++)
            {
                canvas.Save();
                canvas.Translate(-0.9f + i * 0.17f, 0.9f - i * 0.2f + (i % 2) * 0.12f);
                canvas.RotateDegrees(42);
                Pictures.Draw(canvas, new(0xE8, 0xB0, 0x66), Shapes.Build(p => { p.AddOval(new(-0.04f, -0.08f, 0.04f, 0.03f)); p.AddOval(new(-0.032f, 0.04f, 0.032f, 0.09f)); }));
                canvas.Restore();
            }
        })), 0.025f);
}
