using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Windows, doors and pictures.</summary>
public static partial class Jungle
{
    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window()
    {
        var piece = Hang("jungle-window", 2)
            .Print(1, 0, 0.98f, Rainforest, 0.85f);
        foreach (var x in new[] { 0.2f, 1.8f })
        {
            piece.Tube(x, -0.08f, 0.06f, 0.065f, 1.84f, Bamboo);
        }
        return piece
            .Flank(Outline.Ellipse(0.13f, 0.13f), 0.08f, -0.08f, 0.1f, 1.84f, Bamboo with { Lay = Lay.Along }).Flank(Outline.Ellipse(0.13f, 0.13f), 0.08f, -0.08f, 1.88f, 1.84f, Bamboo with { Lay = Lay.Along })
            .Flank(Outline.Ellipse(0.24f, 0.24f), 0.14f, -0.16f, 1.78f, 1.72f, Cloth(Cane, Patterns.Stripes(Cane.Pale(0.4f), Cane, 0.06f)) with { Lay = Lay.Along })
            .Frog(0.56f, -0.12f, 0.14f, 0.8f);
    }

    public static Model SunMirror()
    {
        var piece = Hang("jungle-mirror", 1.5f);
        for (var i = 0; i < 24; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 24);
            var far = i % 2 == 0 ? 0.74f : 0.6f;
            piece.Rod(new(0.75f + c * 0.36f, -0.06f, 0.75f + s * 0.36f), new(0.75f + c * far, -0.06f, 0.75f + s * far), 0.026f, Paint(Cane));
        }
        return piece
            .Board(Outline.Ellipse(0.9f, 0.9f), 0.75f, -0.1f, 0.75f, 0.09f, Rattan)
            .Print(0.75f, -0.1f, 0.75f, Pictures.Mirror(0.68f, 0.68f), 0.6f, Outline.Ellipse(0.68f, 0.68f));
    }

    public static Model Liana()
    {
        static Vector3 Vine(float t) => new(0.05f + 2.9f * t, -0.08f, 0.95f - 2f * t * (1 - t));
        var leaves = new Mesh();
        for (var i = 0; i < 26; i++)
        {
            leaves.Leaf(Vine(i / 25f), (i % 2 == 0 ? -0.5f : -2.6f) - 0.3f * MathF.Sin(i * 1.7f), 0.28f + 0.06f * (i % 3), 0.2f, 0.2f - 0.3f * (i % 3), 1.1f);
        }
        var piece = Hang("jungle-liana", 3).Strand(Vine, 0.03f, Paint(Deep)).Leaves(leaves, 0, 0, 0, 0, 0, Honey.Foliage(Fern));
        foreach (var (t, size, colour) in new[] { (0.1f, 0.34f, Bloom), (0.3f, 0.26f, Mango), (0.7f, 0.3f, Bloom), (0.9f, 0.26f, Mango) })
        {
            var at = Vine(t);
            piece.Board(Outline.Scallop(size, size, 5, 0.26f), at.X, -0.24f, at.Z, 0.05f, Paint(colour), 0.02f).Ball(at.X, -0.26f, at.Z - 0.04f, 0.04f, Paint(Sunny));
        }
        return piece.Frog(1.5f, -0.14f, 0.46f, 0.9f);
    }
}
