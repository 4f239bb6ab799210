using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A carved pumpkin that lifts its lid.</summary>
public static partial class Pumpkin
{
    public static Model LanternAsleep() => Carved("pumpkin-gift-closed", Mood.Asleep);

    public static Model LanternAwake() => Carved("pumpkin-gift-ready", Mood.Awake);

    public static Model LanternOpen() => Carved("pumpkin-gift-open", Mood.Open);

    private static Model Carved(string name, Mood mood)
    {
        const float radius = 0.5f, squash = 0.8f;
        var piece = new Model(name, 1, 1);
        if (mood == Mood.Open)
            piece.Lid(0.5f, 1.04f, 0.04f, -58);
        piece.Ball(0.5f, 0.5f, 0, radius, new(Orange, 0.4f, 14, Rind(radius, Orange, mood == Mood.Asleep ? 1 : 0, heading: 0.68f), 0.25f, Rim: 0.6f), squash).Bend(static p => Ribbed(p, radius, squash, 10));
        switch (mood)
        {
            case Mood.Asleep:
                return piece.Lid(0.5f, 0.5f, 0.63f, 0);
            case Mood.Awake:
                piece.Slab(Outline.Ellipse(0.5f, 0.5f), 0.5f, 0.5f, 0.62f, 0.18f, Lit(Candlelight) with { Rim = 0 }, 0.04f).Glow(0.4f, 0.4f, 0.8f, 0.5f).Lid(0.5f, 0.5f, 0.78f, -8);
                return piece.Float(static (x, y, size) => BatPath(x, y, size * 1.3f), Dusk, (-0.14f, 0.74f, 1.1f), (1.04f, 0.06f, 1.06f), (0.3f, 0.98f, 1.5f));
            default:
                piece.Slab(Outline.Ellipse(0.6f, 0.6f), 0.5f, 0.5f, 0.62f, 0.1f, Lit(Candlelight) with { Rim = 0 }, 0.04f).Glow(0.5f, 0.5f, 0.84f, 0.56f);
                return piece.Float(static (x, y, size) => BatPath(x, y, size * 1.3f), Dusk, (0.5f, 0.44f, 0.98f), (0.24f, 0.5f, 1.24f), (0.74f, 0.5f, 1.38f), (0.48f, 0.5f, 1.66f));
        }
    }

    private static Model Lid(this Model piece, float x, float y, float z, float back) => piece
        .Slab(Outline.Scallop(0.6f, 0.6f, 10, 0.08f), x, y, z, 0.16f, Paint(Orange.Pale(0.16f)) with { Glow = 0.3f }, 0.075f).Lean(back)
        .Tube(x, y, z + 0.12f, 0.08f, 0.24f, Stalk, 0.055f).Bend(static p => p with { X = p.X + 1.4f * p.Z * p.Z }).Lean(back);
}
