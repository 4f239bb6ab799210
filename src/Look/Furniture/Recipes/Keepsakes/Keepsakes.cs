using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>What couples bring home from their evenings, and what they sit round out there.</summary>
public static partial class Keepsakes
{
    private static readonly SKColor crust = new(0xEC, 0xAE, 0x62), juice = new(0xFF, 0xCF, 0x6A), milk = new(0xFF, 0xF8, 0xEA);

    private static readonly Stuff oak = Timber(Wood), white = Paint(new(0xFF, 0xFB, 0xF4)), snow = new(new(0xF6, 0xFA, 0xFF), 0.15f, 4, Glow: 0.35f, Rim: 0.4f);

    public static IReadOnlyList<Model> All =>
    [
        Cup(), Goose(), Projector(), Popcorn(), Duck(), Kite(), Pumpkin.ForTwo(), PieStand(), SnowLantern(), EggCups(),
        Blanket(), PieTable(), Duck("date-duck-brown", new(0xB8, 0x7C, 0x50), new(0xA6, 0x68, 0x40)), Duck("date-duck-green", new(0xC4, 0xBC, 0xCC), new(0x3C, 0x9C, 0x6E)),
    ];

    /// <summary>It has stood on the wobbly table for so long that it leans by itself.</summary>
    public static Model Cup() => new Model("date-cup", 1, 1)
        .Legs(0.28f, 0.28f, 0.44f, 0.44f, 0.5f, 0.05f, oak).Tube(0.5f, 0.5f, 0.48f, 0.44f, 0.1f, oak, round: 0.04f)
        .Box(0.3f, 0.24f, 0.58f, 0.2f, 0.16f, 0.05f, Paint(Sunny), 0.02f)
        .Tube(0.5f, 0.5f, 0.6f, 0.24f, 0.05f, Enamel(Mint), 0.4f, 0.02f).Lean(-5, 7)
        .Strand(t => new(0.33f - 0.16f * MathF.Sin(t * MathF.PI), 0.52f, 0.78f + 0.26f * t), 0.035f, Enamel(Coral))
        .Bowl(Outline.Ellipse(0.5f, 0.5f), 0.5f, 0.5f, 0.66f, 0.46f, 0.05f, 0.1f, Enamel(Coral), Enamel(new(0xB0, 0x74, 0x50)), widen: 0.08f).Lean(-5, 7)
        .Board(Outline.Heart(0.22f), 0.53f, 0.25f, 0.9f, 0.03f, Enamel(milk), 0.012f).Lean(0, 7)
        .Puff(0.56f, 0.5f, 1.06f, 0.045f, Enamel(milk)).Puff(0.45f, 0.56f, 1.05f, 0.035f, Enamel(milk));

    /// <summary>No rules, half of the pieces, and dice that have been in the soup.</summary>
    public static Model Goose()
    {
        var piece = new Model("date-goose-game", 2, 2)
            .Tube(1, 1, 0, 0.44f, 0.1f, oak, 0.36f).Tube(1, 1, 0.08f, 0.13f, 0.8f, oak, 0.1f)
            .Tube(1, 1, 0.84f, 0.94f, 0.12f, Timber(DarkWood), round: 0.05f)
            .Slab(Outline.Ellipse(1.74f, 1.74f), 1, 1, 0.95f, 0.03f, Cloth(milk, Race), 0.01f);
        return piece
            .Bird(1.02f, 1.04f, 0.98f, 0.62f, Paint(new(0xFF, 0xFC, 0xF4)), Paint(new(0xFF, 0xFC, 0xF4)), neck: 0.2f)
            .Box(0.52f, 0.5f, 0.98f, 0.13f, 0.13f, 0.13f, Enamel(Coral), 0.03f).Box(0.74f, 0.34f, 0.98f, 0.13f, 0.13f, 0.13f, Enamel(Teal), 0.03f)
            .Tube(1.5f, 0.62f, 0.98f, 0.09f, 0.04f, Enamel(Violet), round: 0.018f).Box(0.34f, 1.2f, 0.98f, 0.13f, 0.13f, 0.1f, white, 0.02f).Ball(1.4f, 1.5f, 0.98f, 0.055f, Paint(new(0x8A, 0x4A, 0x5C)), 0.8f);
    }

    private static readonly Pattern Race = Pictures.Once(1.9f, 1.9f, static canvas =>
    {
        canvas.Clear(new SKColor(0xA6, 0xDC, 0x9C));
        SKColor[] fields = [Coral, Cream, Sunny, Cream, Sky, Cream, Violet.Pale(0.2f), Cream];
        const int steps = 34;
        for (var i = 0; i < steps; i++)
        {
            var (turn, far) = (i * MathF.Tau / 17, 0.76f - i * 0.0155f);
            var (s, c) = MathF.SinCos(turn);
            Pictures.Draw(canvas, new(0x7A, 0xB4, 0x78), Shapes.Disc(c * far, s * far, 0.118f));
            Pictures.Draw(canvas, fields[i % fields.Length], Shapes.Disc(c * far, s * far, 0.102f));
        }
        Pictures.Draw(canvas, new(0x8F, 0xDA, 0xEE), Shapes.Disc(0, 0, 0.22f));
    });

    /// <summary>A hundred years old. It may rest whenever it likes.</summary>
    public static Model Projector() => new Model("date-projector", 1, 1)
        .Rod(new(0.5f, 0.5f, 0.84f), new(0.08f, 0.2f, 0), 0.045f, oak).Rod(new(0.5f, 0.5f, 0.84f), new(0.92f, 0.2f, 0), 0.045f, oak).Rod(new(0.5f, 0.5f, 0.84f), new(0.5f, 0.96f, 0), 0.045f, oak)
        .Tube(0.5f, 0.5f, 0.8f, 0.22f, 0.07f, Brass)
        .Box(0.28f, 0.24f, 0.87f, 0.44f, 0.62f, 0.5f, Enamel(Teal.Deep(0.15f)), 0.07f, 0.08f)
        .Board(Outline.Ellipse(0.26f, 0.26f), 0.5f, 0.02f, 1.12f, 0.22f, Brass, 0.03f).Board(Outline.Ellipse(0.18f, 0.18f), 0.5f, 0, 1.12f, 0.03f, Lit(new(0xFF, 0xF2, 0xC0)), 0.01f)
        .Reel(0.72f, 1.66f).Reel(0.22f, 1.62f)
        .Board(Outline.Heart(0.16f), 0.5f, 0.22f, 1.28f, 0.03f, Brass, 0.01f)
        .Glow(0.5f, 0, 1.12f, 0.5f);

    /// <summary>A reel of film, seen from the side where its handle is.</summary>
    private static Model Reel(this Model piece, float y, float z)
    {
        piece.Flank(Outline.Ellipse(0.44f, 0.44f), 0.44f, y, z, 0.14f, Paint(Plum), 0.03f).Flank(Outline.Ellipse(0.52f, 0.52f), 0.38f, y, z, 0.05f, Steel, 0.02f);
        for (var hole = 0; hole < 5; hole++)
        {
            var (s, c) = MathF.SinCos(hole * MathF.Tau / 5);
            piece.Flank(Outline.Ellipse(0.13f, 0.13f), 0.37f, y + c * 0.15f, z + s * 0.15f, 0.02f, Paint(Plum), 0.006f);
        }
        return piece.Flank(Outline.Ellipse(0.1f, 0.1f), 0.35f, y, z, 0.04f, Brass, 0.015f);
    }

    /// <summary>Pops all night. What falls beside it belongs to the sparrows.</summary>
    public static Model Popcorn()
    {
        var stripes = new Stuff(Coral, 0.3f, 10, Patterns.Stripes(new(0xFF, 0x7A, 0x6B), milk, 0.24f, lengthwise: true));
        var piece = new Model("date-popcorn", 1, 1)
            .Flank(Outline.Ellipse(0.52f, 0.52f), 0.02f, 0.64f, 0.27f, 0.06f, Paint(Sunny), 0.02f).Flank(Outline.Ellipse(0.3f, 0.3f), 0, 0.64f, 0.27f, 0.04f, white, 0.015f).Flank(Outline.Ellipse(0.1f, 0.1f), -0.02f, 0.64f, 0.27f, 0.04f, Brass, 0.015f)
            .Tube(0.2f, 0.2f, 0, 0.05f, 0.3f, Brass).Tube(0.84f, 0.2f, 0, 0.05f, 0.3f, Brass)
            .Box(0.1f, 0.1f, 0.26f, 0.82f, 0.82f, 0.62f, stripes, 0.04f, 0.05f)
            .Box(0.06f, 0.06f, 0.86f, 0.9f, 0.9f, 0.07f, Paint(Sunny), 0.03f);
        var dice = new Random(3);
        for (var i = 0; i < 46; i++)
        {
            var (x, y, high) = (0.2f + 0.6f * dice.NextSingle(), 0.2f + 0.6f * dice.NextSingle(), dice.NextSingle());
            piece.Puff(x, y, 0.9f + high * 0.34f, 0.085f, new(i % 3 == 0 ? new(0xFF, 0xE6, 0x9E) : new SKColor(0xFF, 0xF8, 0xE4), 0.15f, 5, Glow: 0.3f, Rim: 0.5f));
        }
        foreach (var (x, y) in new[] { (0.88f, 0.88f), (0.12f, 0.88f), (0.88f, 0.12f), (0.12f, 0.12f) })
            piece.Tube(x, y, 0.92f, 0.035f, 0.86f, Brass);
        return piece
            .Box(0.02f, 0.02f, 1.76f, 0.98f, 0.98f, 0.1f, Paint(Coral), 0.04f).Tube(0.5f, 0.5f, 1.85f, 0.46f, 0.3f, stripes, 0.08f, 0.03f).Ball(0.5f, 0.5f, 2.1f, 0.09f, Paint(Sunny))
            .Glow(0.5f, 0.4f, 1.5f, 0.55f);
    }

    /// <summary>The tenth. It came home in the basket.</summary>
    public static Model Duck() => Duck("date-duck", new(0xFF, 0xF6, 0xE6), new(0xFF, 0xF6, 0xE6));

    public static Model Duck(string name, SKColor coat, SKColor head) => new Model(name, 1, 1).Bird(0.5f, 0.54f, 0, 1, Paint(coat), Paint(head), neck: 0);

    /// <summary>Looks to the front; as long as its size says.</summary>
    private static Model Bird(this Model piece, float x, float y, float z, float size, Stuff coat, Stuff head, float neck)
    {
        var bill = Paint(Orange);
        Vector3 At(float aside, float along, float up) => new(x + aside * size, y + along * size, z + up * size);
        Model Ball(float aside, float along, float up, float radius, Stuff stuff, float squash = 1)
        {
            var at = At(aside, along, up);
            return piece.Ball(at.X, at.Y, at.Z, radius * size, stuff, squash);
        }

        piece.Rod(At(-0.09f, 0, 0.02f), At(-0.09f, 0, 0.2f), 0.025f * size, bill).Rod(At(0.09f, 0, 0.02f), At(0.09f, 0, 0.2f), 0.025f * size, bill);
        Ball(-0.09f, -0.06f, 0, 0.075f, bill, 0.3f);
        Ball(0.09f, -0.06f, 0, 0.075f, bill, 0.3f);
        Ball(0, 0.06f, 0.12f, 0.25f, coat, 0.76f).Bend(p => p with { Y = p.Y * 1.32f, Z = p.Z + 0.34f * MathF.Max(0, p.Y / size) * MathF.Max(0, p.Y) });
        Ball(-0.2f, 0.1f, 0.2f, 0.15f, coat, 0.8f).Bend(p => new(p.X * 0.5f, p.Y * 1.45f, p.Z));
        Ball(0.2f, 0.1f, 0.2f, 0.15f, coat, 0.8f).Bend(p => new(p.X * 0.5f, p.Y * 1.45f, p.Z));
        if (neck > 0)
            piece.Rod(At(0, -0.14f, 0.34f), At(0, -0.2f, 0.52f + neck), 0.085f * size, head);
        Ball(0, -0.2f, 0.44f + neck, 0.165f, head);
        Ball(0, -0.4f, 0.52f + neck, 0.075f, bill, 0.5f).Bend(p => p with { Y = p.Y * 1.5f });
        foreach (var side in new[] { -1, 1 })
            Ball(side * 0.115f, -0.3f, 0.62f + neck, 0.026f, Enamel(Plum));
        return piece;
    }

    /// <summary>Once a bedsheet. It still dreams of the wind.</summary>
    public static Model Kite()
    {
        var piece = new Model("date-kite", 1, 1)
            .Tube(0.5f, 0.62f, 0, 0.3f, 0.1f, oak, 0.26f).Rod(new(0.5f, 0.64f, 0.06f), new(0.5f, 0.56f, 0.9f), 0.03f, oak)
            .Board(Outline.Polygon(0.03f, new(0, -0.86f), new(0.56f, 0.2f), new(0, 0.66f), new(-0.56f, 0.2f)), 0.5f, 0.44f, 1.32f, 0.05f, Cloth(milk, KiteCloth), 0.02f).Lean(0, -8)
            .Strand(static t => new(0.4f + 0.2f * MathF.Sin(t * 8), 0.4f - 0.34f * t, 0.5f * (1 - t) * (1 - t) + 0.03f), 0.014f, Cloth(Plum));
        foreach (var (t, colour) in new[] { (0.2f, Coral), (0.45f, Sunny), (0.72f, Teal) })
        {
            var (x, y, z) = (0.4f + 0.2f * MathF.Sin(t * 8), 0.38f - 0.34f * t, 0.5f * (1 - t) * (1 - t) + 0.05f);
            piece.Ball(x - 0.06f, y, z, 0.06f, Cloth(colour), 0.7f).Ball(x + 0.06f, y, z, 0.06f, Cloth(colour), 0.7f);
        }
        return piece;
    }

    private static readonly Pattern KiteCloth = Pictures.Once(1.2f, 1.7f, DrawKite);

    /// <summary>Stripes of a bedsheet with a face on them, one unit being a cell.</summary>
    internal static void DrawKite(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF, 0xFA, 0xF0));
        for (var stripe = -4; stripe < 6; stripe++)
            canvas.Fill(SKRect.Create(-0.7f, stripe * 0.2f, 1.4f, 0.1f), 0, stripe % 2 == 0 ? Coral.Pale(0.1f) : Sky.Deep(0.1f));
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Fill(Shapes.Oval(side * 0.14f, -0.16f, 0.075f, 0.095f), SKColors.White);
            canvas.Fill(Shapes.Oval(side * 0.13f, -0.15f, 0.042f, 0.06f), Plum);
            canvas.Fill(Shapes.Oval(side * 0.25f, 0, 0.05f, 0.03f), Pink.Fade(0.7f));
        }
        canvas.Line(Shapes.Svg("M-0.1 0.02 Q0 0.12 0.1 0.02"), Plum, 0.034f);
    }
}
