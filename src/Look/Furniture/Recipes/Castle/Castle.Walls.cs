using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Windows, doors and pictures.</summary>
public static partial class Castle
{
    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window() => Hang("castle-window", 2)
        .Board(Pointed(1.6f, 2.3f), 1, -0.12f, 1.2f, 0.12f, Smooth, 0.05f)
        .Print(1, -0.12f, 1.2f, StainedGlass, 0.8f, Pointed(1.3f, 1.96f))
        .Box(0.08f, -0.26f, 0, 1.84f, 0.26f, 0.13f, Smooth, 0.05f)
        .Creeper(0.12f, 0.16f, 0.34f, 2.2f, 9).Creeper(1.9f, 0.16f, 1.72f, 1.5f, 6);

    /// <summary>Ivy on a flat wall between two points.</summary>
    private static Model Creeper(this Model piece, float x, float z, float toX, float toZ, int leaves)
    {
        Vector3 Path(float t) => new(x + (toX - x) * t + 0.07f * MathF.Sin(t * 9), -0.15f, z + (toZ - z) * t);
        piece.Strand(Path, 0.018f, Paint(Ivy.Deep(0.5f)), 0.008f);
        for (var i = 0; i < leaves; i++)
        {
            var t = (i + 0.5f) / leaves;
            var (at, side) = (Path(t), i % 2 == 0 ? 1 : -1);
            piece.Board(Outline.Heart(0.24f - 0.08f * t), at.X + side * 0.08f, -0.2f, at.Z, 0.03f, Paint(i % 3 == 0 ? Ivy.Pale(0.2f) : Ivy), 0.012f).Lean(12, 0, side * 26);
        }
        return piece;
    }

    private static Outline Pointed(float width, float height)
    {
        var (x, y) = (width / 2, height / 2);
        return Outline.Polygon((new(-x, -y), 0.03f), (new(x, -y), 0.03f), (new(x, y * 0.3f), 0.7f), (new(0, y), 0.06f), (new(-x, y * 0.3f), 0.7f));
    }

    public static Model Banner() => Hang("castle-banner", 1)
        .Flank(Outline.Ellipse(0.07f, 0.07f), -0.02f, -0.09f, 1.88f, 1.04f, Gold).Ball(-0.03f, -0.09f, 1.81f, 0.075f, Gold).Ball(1.03f, -0.09f, 1.81f, 0.075f, Gold)
        .Board(Outline.Polygon(0.015f, new(-0.42f, -0.92f), new(0, -0.66f), new(0.42f, -0.92f), new(0.42f, 0.92f), new(-0.42f, 0.92f)), 0.5f, -0.08f, 0.94f, 0.03f, Cloth(Ruby, Crest), 0.01f)
        .Ball(0.09f, -0.07f, -0.05f, 0.05f, Gold).Ball(0.91f, -0.07f, -0.05f, 0.05f, Gold);

    public static Model Portrait() => Hang("castle-portrait", 1)
        .Board(Outline.Scallop(1.08f, 1.34f, 14, 0.05f), 0.5f, -0.1f, 0.64f, 0.1f, Gold, 0.045f)
        .Print(0.5f, -0.1f, 0.64f, Goose, outline: Outline.Ellipse(0.84f, 1.08f));
}
