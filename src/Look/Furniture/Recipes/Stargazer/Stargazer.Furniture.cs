using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Stargazer
{
    /// <summary>One sleeps between two crescents that drift on clouds.</summary>
    public static Model Bed() => new Model("stargazer-bed", 3, 3)
        .Fluff(0.2f, 0.4f).Fluff(0.2f, 2.6f).Fluff(2.8f, 0.4f).Fluff(2.8f, 2.6f)
        .Box(0.26f, 0.12f, 0.14f, 2.48f, 2.66f, 0.34f, Velvet, 0.1f, 0.12f)
        .Board(Outline.Crest(2.4f, 1.56f, 5), 1.5f, 2.62f, 1.23f, 0.24f, Cloud, 0.11f)
        .Board(Star(0.24f), 0.8f, 0.09f, 0.34f, 0.05f, Yellow, 0.02f).Board(Star(0.3f), 1.5f, 0.09f, 0.32f, 0.05f, Yellow, 0.02f).Board(Star(0.24f), 2.2f, 0.09f, 0.34f, 0.05f, Yellow, 0.02f)
        .Flank(Crescent(3.06f, 1.74f, 0.82f), 0.04f, 1.5f, 0.1f, 0.24f, Sleeper, 0.065f).Flank(Crescent(3.06f, 1.74f, 0.82f), 2.72f, 1.5f, 0.1f, 0.24f, Sleeper, 0.065f)
        .Soft(0.3f, 0.16f, 0.42f, 2.4f, 2.46f, 0.38f, Cloth(Chalk), 0.04f)
        .Spot(0.92f, 1.25f, 0.82f).Spot(2.08f, 1.25f, 0.82f)
        .Pillow(0.92f, 2.2f, 0.82f, 1.08f, 0.7f, 0.34f, Linen).Lean(-18).Pillow(2.08f, 2.2f, 0.82f, 1.08f, 0.7f, 0.34f, Linen).Lean(-18)
        .Box(0.3f, 0.1f, 0.4f, 2.4f, 1.8f, 0.46f, Heaven, 0.12f, 0.14f).Over()
        .Box(0.29f, 1.68f, 0.4f, 2.42f, 0.26f, 0.48f, Linen, 0.12f, 0.12f).Over()
        .Slab(Star(0.72f), 1.5f, 1.9f, 0.92f, 0.2f, Cloth(Coral), 0.09f).Lean(-34);

    private static Model Fluff(this Model piece, float x, float y) => piece
        .Puff(x, y - 0.2f, 0, 0.24f, Cloud).Puff(x, y + 0.22f, 0, 0.22f, Cloud).Puff(x, y, 0.04f, 0.28f, Cloud);

    /// <summary>A star has just landed, and its tail is the backrest.</summary>
    public static Model Sofa() => new Model("stargazer-sofa", 2, 1)
        .Legs(0.2f, 0.2f, 1.6f, 0.6f, 0.2f, 0.06f, Brass)
        .Box(0.04f, 0.05f, 0.16f, 1.92f, 0.88f, 0.32f, Velvet, 0.14f, 0.24f)
        .Streak(1.66f, 0.62f, Dusk).Streak(1.94f, 0.94f, Coral).Streak(1.76f, 1.26f, new(0xFF, 0xBE, 0x98))
        .Soft(0.12f, 0.04f, 0.44f, 0.88f, 0.68f, 0.26f, Heaven, 0.05f, 0.2f).Soft(1, 0.04f, 0.44f, 0.88f, 0.68f, 0.26f, Heaven, 0.05f, 0.2f)
        .Spot(0.56f, 0.38f, 0.72f).Spot(1.44f, 0.38f, 0.72f)
        .Board(Star(1.24f), 0.44f, 0.62f, 1.2f, 0.26f, Yellow, 0.12f).Print(0.44f, 0.62f, 1.18f, Face(0.56f, Plum, awake: true), 0.2f)
        .Ball(1.62f, 0.5f, 0.7f, 0.18f, Cloth(Mint, Patterns.Stripes(Mint, Chalk, 0.16f)));

    private static Model Streak(this Model piece, float end, float z, SKColor colour) => piece
        .Board(Outline.Polygon((new(-0.2f, -0.17f), 0.08f), (new(end - 0.24f, -0.17f), 0.16f), (new(end - 0.24f, 0.17f), 0.16f), (new(-0.2f, 0.17f), 0.08f)), 0.24f, 0.74f, z, 0.2f, Cloth(colour), 0.08f);

    public static Model Stool() => new Model("stargazer-stool", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.4f, 0.04f, Brass, round: 0.015f)
        .Tube(0.5f, 0.5f, 0.04f, 0.36f, 0.34f, Beam, 0.2f, 0.01f)
        .Tube(0.5f, 0.5f, 0.34f, 0.26f, 0.12f, Enamel(Dusk), 0.46f, 0.03f)
        .Slab(Outline.Ellipse(1, 1), 0.5f, 0.5f, 0.44f, 0.13f, Enamel(Dusk), 0.06f)
        .Lamps(0.5f, 0.5f, 0.47f, 0.47f, 9)
        .Slab(Outline.Ellipse(0.7f, 0.7f), 0.5f, 0.5f, 0.55f, 0.19f, Cloth(Mint), 0.09f).Spot(0.5f, 0.5f, 0.74f).Glow(0.5f, 0.5f, 0.16f, 0.42f);

    private static Model Lamps(this Model piece, float x, float y, float z, float reach, int count)
    {
        SKColor[] colours = [Sunny, Coral, Teal];
        for (var i = 0; i < count; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / count);
            piece.Ball(x + c * reach, y + s * reach, z, 0.045f, Lit(colours[i % 3]));
        }
        return piece;
    }

    public static Model Table() => new Model("stargazer-table", 2, 2)
        .Slab(Star(1.3f), 1, 1, 0, 0.1f, Brass, 0.04f)
        .Tube(1, 1, 0.08f, 0.12f, 1.0f, Brass, 0.09f)
        .Slab(Outline.Ellipse(1.94f, 1.94f), 1, 1, 1.04f, 0.14f, Enamel(Night) with { Pattern = Orbits }, 0.05f)
        .Tube(1, 1, 1.18f, 0.12f, 0.06f, Brass, 0.06f).Ball(1, 1, 1.2f, 0.2f, Shine).Glow(1, 1, 1.4f, 0.4f)
        .Ball(0.62f, 0.8f, 1.18f, 0.09f, Enamel(Coral)).Ball(1.4f, 0.54f, 1.18f, 0.12f, Enamel(Mint))
        .Ringed(0.46f, 1.4f, 1.18f, 0.13f, Enamel(Sunny), Enamel(Chalk)).Ball(1.7f, 1.2f, 1.18f, 0.08f, Enamel(Lilac));

    /// <summary>A ball in two halves with a flat ring between them.</summary>
    private static Model Ringed(this Model piece, float x, float y, float z, float radius, Stuff ball, Stuff ring, float tilt = 0)
    {
        var axis = Vector3.Transform(Vector3.UnitZ, Matrix4x4.CreateRotationY(tilt * MathF.PI / 180));
        var middle = new Vector3(x, y, z + radius);
        var disc = middle - axis * radius * 0.08f;
        return piece
            .Dome(middle.X, middle.Y, middle.Z, radius, radius * 0.88f, ball).Lean(180, -tilt)
            .Slab(Outline.Ellipse(radius * 3.3f, radius * 3.3f), disc.X, disc.Y, disc.Z, radius * 0.14f, ring, radius * 0.06f).Lean(0, tilt)
            .Dome(middle.X, middle.Y, middle.Z, radius, radius * 0.88f, ball).Lean(0, tilt);
    }

    public static Model Wardrobe() => new Model("stargazer-wardrobe", 2, 2)
        .Smoke()
        .Fin(0.28f, -1).Fin(1.72f, 1)
        .Flank(Wing(1), 0.92f, 1.72f, 0.62f, 0.16f, Ember, 0.06f)
        .Ball(1, 1, 0.26f, 0.8f, Enamel(Chalk) with { Pattern = Hull, Glow = 0.2f }, 2.0f)
        .Ball(1, 1, 3.4f, 0.07f, Brass)
        .Board(Outline.Arch(0.84f, 1.6f, 0.4f, 0.2f), 1, 0.12f, 1.56f, 0.2f, Brass, 0.05f)
        .Board(Outline.Arch(0.7f, 1.46f, 0.33f, 0.16f), 1, 0.09f, 1.56f, 0.08f, Enamel(Dusk), 0.03f)
        .Board(Outline.Ellipse(0.46f, 0.46f), 1, 0.06f, 1.92f, 0.05f, Brass, 0.02f).Print(1, 0.06f, 1.92f, Space(0.36f, 0.36f), 0.8f, Outline.Ellipse(0.36f, 0.36f))
        .Ball(1.24f, 0.06f, 1.4f, 0.05f, Brass)
        .Porthole(0.15f).Porthole(1.73f);

    private static Model Smoke(this Model piece)
    {
        for (var i = 0; i < 11; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 11);
            piece.Puff(1 + c * 0.56f, 1 + s * 0.56f, -0.04f, 0.2f + 0.05f * (i % 3), Cloud);
        }
        return piece;
    }

    private static Model Porthole(this Model piece, float x) => piece
        .Flank(Outline.Ellipse(0.56f, 0.56f), x, 1, 1.9f, 0.12f, Brass)
        .Flank(Outline.Ellipse(0.42f, 0.42f), x < 1 ? x - 0.012f : x + 0.12f, 1, 1.9f, 0.012f, new(Night, 0, Pattern: Space(0.44f, 0.44f), Glow: 0.7f), 0);

    private static Model Fin(this Model piece, float x, int side) => piece.Board(Wing(side), x, 0.92f, 0.62f, 0.16f, Ember, 0.06f);

    private static Outline Wing(int side)
    {
        Vector2[] fin = [new(-0.26f, -0.3f), new(0.1f, -0.62f), new(0.26f, -0.62f), new(0.26f, -0.1f), new(-0.26f, 0.56f)];
        return Outline.Polygon(0.06f, side > 0 ? fin : fin.Reverse().Select(p => new Vector2(-p.X, p.Y)).ToArray());
    }

    /// <summary>The knobs are stars, and the drawers spell a constellation.</summary>
    public static Model Chest() => new Model("stargazer-chest", 2, 1)
        .Legs(0.18f, 0.2f, 1.64f, 0.6f, 0.2f, 0.07f, Brass)
        .Box(0.05f, 0.1f, 0.16f, 1.9f, 0.84f, 1.36f, Blue, 0.06f, 0.1f)
        .Drawer(0.13f, 0.26f, 0.86f).Drawer(1.01f, 0.26f, 0.86f).Drawer(0.13f, 0.67f, 1.74f).Drawer(0.13f, 1.08f, 0.86f).Drawer(1.01f, 1.08f, 0.86f)
        .Knobs()
        .Board(Outline.Rectangle(1.64f, 1.1f, 0.1f), 1, 0.92f, 0.84f, 0.04f, Paint(Dusk), 0.015f).Board(Star(0.44f), 1, 0.95f, 0.84f, 0.04f, Yellow, 0.015f)
        .Box(0, 0.05f, 1.5f, 2, 0.92f, 0.09f, White, 0.04f, 0.1f)
        .Ringed(1.5f, 0.52f, 1.66f, 0.19f, Enamel(Coral), Enamel(Moon), 16).Tube(1.5f, 0.52f, 1.59f, 0.12f, 0.08f, Brass, 0.05f)
        .Books(0.2f, 0.36f, 1.59f, 0.5f, 0.46f, 8);

    private static Model Knobs(this Model piece)
    {
        (float X, float Z)[] stars = [(0.3f, 1.32f), (0.74f, 1.18f), (1.22f, 1.32f), (1.66f, 1.2f), (1.46f, 0.84f), (0.86f, 0.86f), (0.4f, 0.44f), (1.3f, 0.44f)];
        piece.Print(1, 0.05f, 0.84f, Pictures.Once(1.74f, 1.2f, canvas =>
        {
            using var line = Patterns.Stroke(Moon, 0.018f);
            foreach (var (a, b) in new[] { (0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 1), (5, 6), (4, 7) })
            {
                canvas.DrawLine(stars[a].X - 1, 0.84f - stars[a].Z, stars[b].X - 1, 0.84f - stars[b].Z, line);
            }
        }));
        foreach (var (x, z) in stars)
        {
            piece.Board(Star(0.17f), x, -0.02f, z, 0.06f, Enamel(Moon), 0.02f);
        }
        return piece;
    }

    private static Model Drawer(this Model piece, float x, float z, float width) => piece
        .Box(x, 0.05f, z, width, 0.07f, 0.37f, Paint(Dusk), 0.03f);
}
