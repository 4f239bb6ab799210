using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Windows, doors and pictures.</summary>
public static partial class Harbour
{
    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window()
    {
        var piece = Hang("harbour-window", 2)
            .Board(Outline.Ellipse(1.84f, 1.84f), 1, -0.16f, 0.94f, 0.16f, Brass, 0.07f)
            .Board(Outline.Ellipse(1.56f, 1.56f), 1, -0.18f, 0.94f, 0.04f, White, 0.018f)
            .Print(1, -0.18f, 0.94f, Waterline, 0.85f, Outline.Ellipse(1.36f, 1.36f));
        for (var i = 0; i < 8; i++)
        {
            var (s, c) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            piece.Ball(1 + c * 0.85f, -0.16f, 0.9f + s * 0.85f, 0.04f, Brass);
        }
        return piece;
    }

    public static Model LifeRing()
    {
        var bands = Cloth(Coral, Patterns.Stripes(Chalk, new(0xFF, 0x86, 0x76), 0.66f)) with { Rim = 0.5f };
        static Vector3 Ring(float t, float r, float y = -0.13f) => new(0.55f + r * MathF.Cos(t * MathF.Tau), y, 0.55f + r * MathF.Sin(t * MathF.Tau));
        var piece = Hang("harbour-life-ring", 1.1f).Strand(t => Ring(t + 0.125f, 0.42f), 0.13f, bands);
        for (var i = 0; i < 4; i++)
        {
            var from = i / 4f + 0.125f;
            piece.Strand(t => Ring(from + t / 4, 0.56f + 0.07f * MathF.Sin(t * MathF.PI), -0.14f), 0.022f, Rope);
        }
        return piece;
    }

    public static Model Shelf()
    {
        var piece = Hang("harbour-shelf", 1.8f);
        foreach (var x in new[] { 0.14f, 1.66f })
        {
            piece.Strand(t => new(x, -0.04f - 0.32f * t, 1.0f - 0.9f * t), 0.028f, Rope).Ball(x, -0.05f, 0.96f, 0.06f, Brass);
        }
        return piece
            .Box(0, -0.42f, 0.1f, 1.8f, 0.42f, 0.09f, Drift)
            .SailingBoat(0.5f, -0.2f, 0.19f, 0.5f)
            .Shell(0.98f, -0.26f, 0.19f, 0.32f, Blush)
            .Tube(1.36f, -0.2f, 0.19f, 0.1f, 0.24f, Enamel(Teal)).Tube(1.36f, -0.2f, 0.42f, 0.045f, 0.12f, Enamel(Teal)).Tube(1.36f, -0.2f, 0.53f, 0.04f, 0.05f, Drift);
    }
}
