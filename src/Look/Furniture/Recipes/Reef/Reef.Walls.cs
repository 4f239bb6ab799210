using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Windows, doors and pictures.</summary>
public static partial class Reef
{
    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    public static Model Window()
    {
        var piece = Hang("reef-window", 2)
            .Board(Scallop(2, 1.96f, 9), 1, -0.14f, 1.02f, 0.14f, new(Shellpink, 0.5f, 16, Fan(Shellpink, 2, 1.96f, 9), 0.3f), 0.06f)
            .Print(1, -0.14f, 1.06f, Outlook, 0.85f, Scallop(1.56f, 1.5f, 9));
        foreach (var x in new[] { 0.74f, 1, 1.26f })
        {
            piece.Ball(x, -0.14f, x == 1 ? 0 : 0.04f, x == 1 ? 0.13f : 0.09f, Pearl);
        }
        return piece;
    }

    /// <summary>One of them has forgotten something at home.</summary>
    public static Model Shoal()
    {
        var piece = Hang("reef-shoal", 2.4f);
        foreach (var (x, z, size) in new[] { (0.2f, 0.7f, 0.14f), (0.56f, 0.42f, 0.15f), (0.66f, 0.9f, 0.13f), (1.0f, 0.66f, 0.16f), (1.4f, 0.98f, 0.14f), (1.42f, 0.46f, 0.13f), (1.84f, 0.74f, 0.15f) })
        {
            piece.Fish(x, -0.16f, z, size, Lemon, 180);
        }
        return piece.Fish(2.28f, -0.16f, 1.1f, 0.15f, Coralline, 0)
            .Puff(0.04f, -0.14f, 0.98f, 0.05f, Bubble).Puff(0.1f, -0.14f, 1.14f, 0.07f, Bubble).Puff(2.5f, -0.14f, 1.34f, 0.06f, Bubble);
    }

    public static Model Mirror()
    {
        var piece = Hang("reef-mirror", 1.2f);
        for (var i = 0; i < 14; i++)
        {
            var (s, c) = MathF.SinCos((i + 0.5f) * MathF.Tau / 14);
            Vector3 Out(float reach, float turn) => new(0.6f + (0.42f + reach) * (c - turn * s), -0.04f, 0.72f + (0.54f + reach) * (s + turn * c));
            var (fork, tip) = (Out(0.12f, 0), Out(0.25f, 0.1f * (i % 2 == 0 ? 1 : -1)));
            piece.Rod(Out(-0.02f, 0), fork, 0.06f, Coral, 0.045f).Rod(fork, tip, 0.045f, Coral, 0.035f).Rod(fork, Out(0.2f, i % 2 == 0 ? -0.16f : 0.16f), 0.04f, Coral, 0.03f).Ball(tip.X, tip.Y, tip.Z - 0.045f, 0.045f, Paint(Nacre));
        }
        piece.Board(Outline.Ellipse(0.98f, 1.22f), 0.6f, -0.14f, 0.72f, 0.1f, Coral, 0.045f)
            .Print(0.6f, -0.14f, 0.72f, Pictures.Mirror(0.8f, 1.04f), 0.6f, Outline.Ellipse(0.8f, 1.04f));
        foreach (var (x, z, size) in new[] { (0.3f, 0.22f, 0.09f), (0.44f, 0.12f, 0.07f), (0.2f, 0.36f, 0.06f), (0.92f, 1.2f, 0.07f) })
        {
            piece.Ball(x, -0.22f, z, size, Pearl);
        }
        return piece;
    }
}
