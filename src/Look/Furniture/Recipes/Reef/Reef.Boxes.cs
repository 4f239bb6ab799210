using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A clam that keeps something better than a pearl.</summary>
public static partial class Reef
{
    public static Model ClamAsleep() => Keeper("reef-gift-closed", Mood.Asleep);

    public static Model ClamAwake() => Keeper("reef-gift-ready", Mood.Awake);

    public static Model ClamOpen() => Keeper("reef-gift-open", Mood.Open);

    private const float High = 0.4f;

    private static Model Keeper(string name, Mood mood)
    {
        var piece = new Model(name, 1, 1);
        if (mood == Mood.Open)
            piece.Valve(0.5f, 0.84f, 0.2f, 1.04f, 0.9f, 7, Coralline, 12);
        piece.Bowl(Outline.Scallop(1.02f, 0.92f, 12, 0.06f), 0.5f, 0.46f, 0, High, 0.07f, 0.1f, Paint(Coralline) with { Glow = 0.2f, Pattern = Face(0.47f, Coralline, 0.56f, 0.66f, mood == Mood.Asleep ? Eyes.Shut : Eyes.Open) }, Cloth(Shellpink) with { Glow = mood == Mood.Asleep ? 0 : 0.5f }, puff: 0.06f)
            .Bend(Round);
        switch (mood)
        {
            case Mood.Asleep:
                return piece.Shell(High - 0.03f, 0);
            case Mood.Awake:
                piece.Slab(Outline.Ellipse(0.8f, 0.7f), 0.5f, 0.5f, High - 0.05f, 0.14f, Lit(Nacre) with { Rim = 0 }, 0.04f).Glow(0.4f, 0.3f, 0.5f, 0.5f).Shell(High + 0.05f, -14);
                return piece.Float(static (x, y, size) => Shapes.Build(p => p.AddCircle(x, y, size * 0.4f)), Lagoon, (-0.16f, 0.74f, 1.0f), (1.06f, 0.06f, 0.96f), (0.3f, 0.98f, 1.4f));
            default:
                piece.Glow(0.5f, 0.5f, 0.6f, 0.56f);
                return piece.Float(static (x, y, size) => Shapes.Build(p => p.AddCircle(x, y, size * 0.4f)), Lagoon, (0.5f, 0.3f, 0.76f), (0.24f, 0.3f, 1.04f), (0.74f, 0.3f, 1.18f), (0.48f, 0.3f, 1.5f));
        }
    }

    /// <summary>The lower half rests on a small foot.</summary>
    private static Vector3 Round(Vector3 p)
    {
        var girth = 0.56f + 0.44f * MathF.Sqrt(Math.Clamp(p.Z / High, 0, 1));
        return new(p.X * girth, p.Y * girth, p.Z);
    }

    /// <summary>The upper half, ribbed from its hinge.</summary>
    private static Model Shell(this Model piece, float z, float back) => piece
        .Slab(Outline.Scallop(1.04f, 0.94f, 12, 0.06f), 0.5f, 0.47f, z, 0.27f, new(Coralline.Pale(0.1f), 0.5f, 16, Fan(Coralline, 1.04f, 0.94f, 7), 0.4f), 0.13f)
        .Lean(back);
}
