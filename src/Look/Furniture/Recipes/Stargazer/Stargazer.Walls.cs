using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Windows, doors and pictures.</summary>
public static partial class Stargazer
{
    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window() => Hang("stargazer-window", 2)
        .Board(Outline.Ellipse(1.9f, 1.9f), 1, -0.12f, 0.95f, 0.12f, Enamel(Dusk), 0.05f)
        .Board(Outline.Ellipse(1.62f, 1.62f), 1, -0.15f, 0.95f, 0.05f, Brass, 0.02f)
        .Print(1, -0.15f, 0.95f, Space(1.5f, 1.5f), 0.85f, Outline.Ellipse(1.44f, 1.44f))
        .Rivets(1, 0.95f, 0.87f, 12);

    private static Model Rivets(this Model piece, float x, float z, float reach, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (s, c) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
            piece.Ball(x + c * reach, -0.13f, z + s * reach - 0.035f, 0.035f, Brass);
        }
        return piece;
    }

    public static Model Lights()
    {
        (float X, float Z, float Size)[] stars = [(0.16f, 0.3f, 0.24f), (0.66f, 0.62f, 0.2f), (1.16f, 0.5f, 0.26f), (1.6f, 0.86f, 0.2f), (2.1f, 1.0f, 0.3f), (2.3f, 0.5f, 0.22f), (1.86f, 0.26f, 0.24f)];
        var piece = Hang("stargazer-lights", 2.5f).Print(1.25f, -0.03f, 0.65f, Pictures.Once(2.5f, 1.3f, canvas =>
        {
            using var wire = Patterns.Stroke(Plum, 0.02f);
            foreach (var (a, b) in new[] { (0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 2) })
            {
                canvas.DrawLine(stars[a].X - 1.25f, 0.65f - stars[a].Z, stars[b].X - 1.25f, 0.65f - stars[b].Z, wire);
            }
        }));
        foreach (var (x, z, size) in stars)
        {
            piece.Board(Star(size), x, -0.12f, z, 0.08f, Shine, 0.035f).Glow(x, -0.1f, z, size * 0.9f);
        }
        return piece;
    }

    public static Model Shelf() => Hang("stargazer-shelf", 2)
        .Board(Crescent(1.96f, 1.12f, 0.5f), 1, -0.34f, 0.12f, 0.34f, Yellow, 0.05f).Print(1, -0.34f, 0.32f, Face(0.76f, Plum, awake: false), 0.2f)
        .Box(0.2f, -0.38f, 0.7f, 1.6f, 0.38f, 0.07f, White, 0.03f)
        .Books(0.4f, -0.36f, 0.77f, 0.5f, 0.46f, 15)
        .Ringed(1.3f, -0.18f, 0.84f, 0.13f, Enamel(Mint), Enamel(Chalk), 14).Tube(1.3f, -0.18f, 0.77f, 0.08f, 0.08f, Brass, 0.03f);

    /// <summary>A crescent lying on its back, with the middle of its belly at the origin.</summary>
    private static Outline Crescent(float length, float depth, float hollow) => Outline.Curve(t =>
    {
        const float blunt = 0.2f;
        var (s, c) = MathF.SinCos(t % MathF.PI * (1 - 2 * blunt / MathF.PI) + blunt);
        return t < MathF.PI ? new(-c * length / 2, hollow * 2 - depth * s) : new(c * length / 2, hollow * 2 - hollow * s * s);
    }, 110, soften: 9);

    private static Outline Star(float size, float waist = 0.56f) => Outline.Polygon(size * 0.07f, Enumerable.Range(0, 10).Select(i =>
    {
        var (s, c) = MathF.SinCos(i * MathF.PI / 5);
        return new Vector2(-s, c) * (size / 2 * (i % 2 == 0 ? 1 : waist));
    }).ToArray());
}
