using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Library
{
    public static Model Cabinet()
    {
        var piece = new Model("library-cabinet", 1, 1)
            .Legs(0.14f, 0.18f, 0.72f, 0.66f, 0.16f, 0.06f, Walnut)
            .Box(0.04f, 0.12f, 0.12f, 0.92f, 0.8f, 1.14f, Walnut)
            .Ends(0.04f, 0.96f, 0.52f, 0.7f, 0.56f, 0.86f, Panel)
            .Board(Outline.Arch(0.66f, 0.86f, 0.12f), 0.5f, 0.9f, 0.7f, 0.04f, Panel, 0.015f);
        for (var i = 0; i < 12; i++)
        {
            var (x, z) = (0.1f + i % 3 * 0.275f, 0.2f + i / 3 * 0.26f);
            piece.Box(x, 0.08f, z, 0.25f, 0.05f, 0.23f, Panel, 0.018f, 0.02f).Ball(x + 0.125f, 0.065f, z + 0.085f, 0.028f, Brass);
        }
        return piece
            .Box(0, 0.08f, 1.25f, 1, 0.88f, 0.09f, Walnut, 0.04f)
            .Box(0.22f, 0.2f, 1.34f, 0.6f, 0.56f, 0.2f, Leather, 0.04f, 0.05f)
            .Tube(0.52f, 0.46f, 1.54f, 0.25f, 0.035f, Enamel(Plum), round: 0.012f).Tube(0.52f, 0.46f, 1.57f, 0.08f, 0.012f, Paint(Wine), round: 0.004f)
            .Tube(0.72f, 0.68f, 1.5f, 0.035f, 0.36f, Brass)
            .Bowl(Outline.Ellipse(0.84f, 0.84f), 0.68f, 0.7f, 1.8f, 0.56f, 0.03f, 0.52f, Horn, new(new(0xB8, 0x7C, 0x38), 0), widen: 0.26f).Lean(-52, 0, -30);
    }

    public static Model Lamp() => new Model("library-lamp", 1, 1)
        .Book(0.5f, 0.5f, 0, 0.84f, 0.66f, 0.2f, Bottle, 4)
        .Book(0.52f, 0.52f, 0.2f, 0.74f, 0.6f, 0.16f, Wine, -10)
        .Book(0.5f, 0.5f, 0.36f, 0.72f, 0.56f, 0.2f, Ochre, 8)
        .Book(0.48f, 0.5f, 0.56f, 0.62f, 0.5f, 0.14f, Navy, -4)
        .Book(0.5f, 0.5f, 0.7f, 0.56f, 0.44f, 0.16f, new(0xD9, 0x84, 0x58), 12)
        .Tube(0.5f, 0.52f, 0.86f, 0.15f, 0.05f, Brass, 0.1f, 0.02f)
        .Tube(0.5f, 0.52f, 0.9f, 0.03f, 0.7f, Brass)
        .Ball(0.5f, 0.52f, 1.1f, 0.06f, Brass)
        .Tube(0.5f, 0.52f, 1.56f, 0.42f, 0.34f, Shade, 0.16f, 0.05f)
        .Tube(0.5f, 0.52f, 1.53f, 0.43f, 0.05f, Brass, 0.42f, 0.02f)
        .Ball(0.5f, 0.52f, 1.88f, 0.06f, Brass)
        .Glow(0.5f, 0.5f, 1.45f, 0.62f);

    public static Model Globe() => new Model("library-globe", 1, 1)
        .Legs(0.16f, 0.16f, 0.68f, 0.68f, 1.02f, 0.055f, Walnut, 0.6f)
        .Slab(Outline.Ellipse(0.72f, 0.72f), 0.5f, 0.5f, 0.26f, 0.05f, Panel, 0.02f)
        .Tube(0.5f, 0.5f, 0.3f, 0.12f, 0.3f, Brass, 0.07f)
        .Puff(0.5f, 0.5f, 0.62f, 0.42f, Enamel(Sea))
        .Slab(Outline.Ellipse(1.04f, 1.04f), 0.5f, 0.5f, 0.98f, 0.09f, Walnut)
        .Slab(Outline.Ellipse(0.94f, 0.94f), 0.5f, 0.5f, 1.065f, 0.012f, Brass, 0.004f)
        .Dome(0.5f, 0.5f, 1.07f, 0.42f, 0.38f, new(Sea, 0.6f, 16, Earth))
        .Ball(0.5f, 0.5f, 1.47f, 0.06f, Brass);

    public static Model Telescope()
    {
        var piece = new Model("library-telescope", 1, 1);
        foreach (var turn in new[] { 30f, 150f, 270f })
        {
            var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
            piece.Tube(0.5f + c * 0.44f, 0.5f + s * 0.44f, 0, 0.035f, 1.36f, Walnut, 0.045f).Lean(0, -19, turn);
        }
        piece.Tube(0.5f, 0.5f, 0.62f, 0.2f, 0.05f, Brass, round: 0.02f)
            .Ball(0.5f, 0.5f, 1.18f, 0.13f, Brass);
        var (along, at) = (new Vector3(0, 0.829f, 0.559f), new Vector3(0.5f, -0.02f, 1.12f));
        foreach (var (radius, length, stuff) in new[] { (0.07f, 0.1f, Brass), (0.05f, 0.14f, Walnut), (0.1f, 0.06f, Brass), (0.09f, 0.34f, Leather), (0.12f, 0.06f, Brass), (0.11f, 0.4f, Leather), (0.15f, 0.1f, Brass), (0.12f, 0.02f, Enamel(Sky)) })
        {
            piece.Tube(at.X, at.Y, at.Z, radius, length, stuff).Lean(56);
            at += along * length;
        }
        return piece;
    }

    public static Model Clock() => new Model("library-clock", 1, 1)
        .Box(0.08f, 0.16f, 0, 0.84f, 0.74f, 0.16f, Walnut)
        .Box(0.13f, 0.2f, 0.12f, 0.74f, 0.66f, 0.56f, Panel)
        .Box(0.22f, 0.17f, 0.22f, 0.56f, 0.05f, 0.34f, Walnut, 0.02f)
        .Box(0.1f, 0.18f, 0.64f, 0.8f, 0.7f, 0.08f, Walnut, 0.035f)
        .Box(0.18f, 0.24f, 0.7f, 0.64f, 0.6f, 1.32f, Panel, 0.03f)
        .Ends(0.18f, 0.82f, 0.54f, 1.36f, 0.38f, 1.06f, Walnut).Ends(0.13f, 0.87f, 0.53f, 0.4f, 0.42f, 0.32f, Walnut)
        .Board(Outline.Arch(0.42f, 1.06f, 0.09f), 0.5f, 0.82f, 1.36f, 0.04f, Walnut, 0.015f)
        .Board(Outline.Arch(0.5f, 1.22f, 0.24f), 0.5f, 0.21f, 1.36f, 0.05f, Brass, 0.02f)
        .Print(0.5f, 0.21f, 1.36f, Evening, 0.5f, Outline.Arch(0.42f, 1.14f, 0.2f))
        .Box(0.488f, 0.17f, 1.16f, 0.024f, 0.024f, 0.7f, Brass, 0.01f, 0.01f)
        .Board(Outline.Ellipse(0.27f, 0.27f), 0.5f, 0.14f, 1.06f, 0.05f, Brass, 0.02f)
        .Box(0.1f, 0.18f, 2.0f, 0.8f, 0.7f, 0.09f, Walnut, 0.04f)
        .Board(Outline.Arch(0.78f, 0.98f, 0.38f), 0.5f, 0.22f, 2.56f, 0.62f, Walnut, 0.06f)
        .Board(Outline.Ellipse(0.64f, 0.64f), 0.5f, 0.17f, 2.55f, 0.07f, Brass, 0.03f)
        .Print(0.5f, 0.17f, 2.55f, Dial, outline: Outline.Ellipse(0.52f, 0.52f))
        .Ball(0.5f, 0.5f, 3.02f, 0.09f, Brass);

    public static Model Bookworm()
    {
        var skin = new Stuff(new(0xB2, 0xDC, 0x70), 0.3f, 10);
        var belly = new Stuff(new(0xD2, 0xEC, 0x98), 0.3f, 10);
        var piece = new Model("library-bookworm", 1, 1)
            .Book(0.5f, 0.6f, 0, 0.94f, 0.72f, 0.26f, Wine, 3)
            .Book(0.52f, 0.62f, 0.26f, 0.86f, 0.66f, 0.28f, Bottle, -5)
            .Book(0.5f, 0.62f, 0.54f, 0.8f, 0.62f, 0.24f, Ochre, 5)
            .Book(0.5f, 0.62f, 0.78f, 0.74f, 0.58f, 0.2f, Navy, -3);
        var path = new (float X, float Y, float Z)[] { (0.5f, 0.3f, 0.36f), (0.49f, 0.19f, 0.42f), (0.48f, 0.13f, 0.53f), (0.48f, 0.12f, 0.66f), (0.48f, 0.14f, 0.79f), (0.49f, 0.2f, 0.91f), (0.5f, 0.3f, 1.02f), (0.5f, 0.42f, 1.1f), (0.5f, 0.5f, 1.22f) };
        for (var i = 0; i < path.Length; i++)
        {
            piece.Puff(path[i].X, path[i].Y, path[i].Z - 0.13f, 0.13f, i % 2 == 0 ? skin : belly);
        }
        return piece
            .Ball(0.68f, 0.9f, 0.3f, 0.11f, skin).Ball(0.7f, 0.96f, 0.4f, 0.09f, belly).Ball(0.72f, 0.97f, 0.52f, 0.07f, skin)
            .Ball(0.5f, 0.5f, 1.2f, 0.29f, skin)
            .Spectacle(0.255f, 0.36f).Spectacle(0.435f, 0.235f)
            .Print(0.315f, 0.235f, 1.34f, Smile).Lean(0, -35)
            .Tube(0.5f, 0.5f, 1.7f, 0.2f, 0.1f, Cloth(Wine), 0.19f, 0.03f)
            .Box(0.24f, 0.24f, 1.78f, 0.52f, 0.52f, 0.045f, Cloth(Wine), 0.018f, 0.03f).Lean(0, 0, 12)
            .Ball(0.5f, 0.5f, 1.81f, 0.035f, Brass)
            .Tube(0.74f, 0.26f, 1.56f, 0.024f, 0.24f, Brass, 0.012f);
    }

    private static Model Spectacle(this Model piece, float x, float y) => piece
        .Board(Outline.Ellipse(0.22f, 0.22f), x, y, 1.49f, 0.04f, Brass, 0.018f).Lean(0, -35)
        .Board(Outline.Ellipse(0.17f, 0.17f), x - 0.012f, y - 0.016f, 1.49f, 0.03f, Paint(SKColors.White), 0.012f).Lean(0, -35)
        .Board(Outline.Ellipse(0.08f, 0.1f), x - 0.02f, y - 0.03f, 1.48f, 0.02f, Paint(Plum), 0.008f).Lean(0, -35);

    public static Model Rug() => new Model("library-rug", 3, 2, Stand.Rug)
        .Box(0.02f, 0.1f, 0, 2.96f, 1.8f, 0.015f, Cloth(Parchment, Patterns.Stripes(Parchment, Gold.Deep(0.2f), 0.09f)), 0.005f, 0.02f)
        .Box(0.12f, 0.05f, 0, 2.76f, 1.9f, 0.035f, Cloth(Bottle, Compass), 0.015f, 0.05f);

    public static Model Window() => new Model("library-window", 2, 0, Stand.Wall)
        .Board(RoundTop(1.7f, 2.2f), 1, -0.12f, 1.12f, 0.12f, Walnut, 0.05f)
        .Print(1, -0.12f, 1.14f, Sunrise, 0.85f, Outline.Arch(1.42f, 1.92f, 0.7f))
        .Box(0.06f, -0.28f, 0, 1.88f, 0.28f, 0.11f, Walnut);

    /// <summary>An arch whose shadow is as round as its top.</summary>
    private static Outline RoundTop(float width, float height) => Outline.Curve(turn =>
    {
        var r = width / 2;
        if (turn < MathF.PI)
        {
            return new(MathF.Cos(turn) * r, height / 2 - r + MathF.Sin(turn) * r);
        }
        var side = height - r;
        var way = (turn / MathF.PI - 1) * (2 * side + width);
        return way < side ? new(-r, height / 2 - r - way) : way < side + width ? new(way - side - r, -height / 2) : new(r, way - 2 * side - width + height / 2 - r);
    }, 120, width / 2);

    public static Model Door()
    {
        var mouse = Cloth(new(0xC9, 0xB2, 0xBE));
        var piece = new Model("library-door", 2, 0, Stand.Wall)
            .Print(0.47f, 0, 1.5f, Passage, 0.75f)
            .Box(0.02f, -0.16f, 0, 0.12f, 0.16f, 3.0f, Walnut, 0.04f).Box(1.86f, -0.16f, 0, 0.12f, 0.16f, 3.0f, Walnut, 0.04f)
            .Box(-0.04f, -0.36f, 3.0f, 2.08f, 0.36f, 0.13f, Walnut)
            .Box(0.82f, -0.06f, 0.06f, 1.04f, 0.05f, 2.92f, Panel, 0.02f)
            .Box(0.8f, -0.3f, 0.04f, 0.07f, 0.28f, 2.94f, Walnut, 0.03f, 0.03f).Box(1.8f, -0.3f, 0.04f, 0.07f, 0.28f, 2.94f, Walnut, 0.03f, 0.03f);
        for (var level = 0; level < 4; level++)
        {
            var z = 0.06f + level * 0.73f;
            piece.Box(0.86f, -0.29f, z, 0.96f, 0.26f, 0.07f, Walnut, 0.02f, 0.03f).Tomes(0.88f, -0.26f, z + 0.07f, 0.9f, 0.56f, 50 + level, 0.2f);
        }
        return piece
            .Ball(0.42f, -0.14f, 0, 0.12f, mouse, 1.1f).Ball(0.42f, -0.2f, 0.18f, 0.1f, mouse)
            .Ball(0.34f, -0.17f, 0.32f, 0.055f, mouse).Ball(0.5f, -0.17f, 0.32f, 0.055f, mouse)
            .Ball(0.38f, -0.29f, 0.28f, 0.016f, Paint(Plum)).Ball(0.46f, -0.29f, 0.28f, 0.016f, Paint(Plum)).Ball(0.42f, -0.31f, 0.23f, 0.018f, Paint(Rose));
    }

    public static Model Portrait() => new Model("library-portrait", 1.2f, 0, Stand.Wall)
        .Board(Outline.Scallop(1.26f, 1.5f, 14, 0.05f), 0.6f, -0.1f, 0.76f, 0.1f, Brass, 0.045f)
        .Board(Outline.Ellipse(1.06f, 1.28f), 0.6f, -0.13f, 0.76f, 0.05f, Walnut, 0.02f)
        .Print(0.6f, -0.13f, 0.76f, Owl, outline: Outline.Ellipse(0.94f, 1.16f));
}
