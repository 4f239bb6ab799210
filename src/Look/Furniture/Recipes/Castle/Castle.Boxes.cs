using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.GiftArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A little gatehouse whose roof is a lid.</summary>
public static partial class Castle
{
    public static Model GateAsleep() => Gatehouse("castle-gift-closed", Mood.Asleep);

    public static Model GateAwake() => Gatehouse("castle-gift-ready", Mood.Awake);

    public static Model GateOpen() => Gatehouse("castle-gift-open", Mood.Open);

    private static Model Gatehouse(string name, Mood mood)
    {
        var piece = new Model(name, 1, 1);
        if (mood == Mood.Open)
        {
            piece.GateRoof(0.5f, 1.02f, 0.1f, -62)
                .Bowl(Outline.Rectangle(0.72f, 0.72f, 0.04f), 0.5f, 0.5f, 0, 0.58f, 0.06f, 0.13f, Stone, Cloth(Butter) with { Glow = 0.8f });
        }
        else
        {
            piece.Box(0.14f, 0.14f, 0, 0.72f, 0.72f, 0.58f, Stone, 0.03f, 0.04f);
        }
        piece.Print(0.5f, 0.13f, 0.32f, Expression(mood, 0.15f), 0.4f);
        foreach (var (x, y) in new[] { (0.86f, 0.86f), (0.14f, 0.86f), (0.86f, 0.14f), (0.14f, 0.14f) })
        {
            piece.Tube(x, y, 0, 0.135f, 0.7f, Masonry, 0.125f).Tube(x, y, 0.66f, 0.15f, 0.07f, Gold, 0.16f)
                .Tube(x, y, 0.72f, 0.17f, 0.3f, Tiles, 0.012f, 0.01f).Ball(x, y, 1.0f, 0.03f, Gold);
        }
        switch (mood)
        {
            case Mood.Asleep:
                return piece.GateRoof(0.5f, 0.5f, 0.56f, 0);
            case Mood.Awake:
                piece.Box(0.2f, 0.2f, 0.56f, 0.6f, 0.6f, 0.16f, Lit(Butter) with { Rim = 0 }, 0.03f, 0.04f).Glow(0.36f, 0.36f, 0.7f, 0.5f).GateRoof(0.5f, 0.5f, 0.72f, -7);
                return piece.Float(static (x, y, size) => CrownPath(x, y, size), Gilt, (-0.16f, 0.74f, 1.2f), (1.08f, 0.06f, 1.16f), (0.3f, 0.98f, 1.6f));
            default:
                piece.Glow(0.5f, 0.5f, 0.8f, 0.56f);
                return piece.Float(static (x, y, size) => CrownPath(x, y, size), Gilt, (0.5f, 0.44f, 0.92f), (0.24f, 0.5f, 1.2f), (0.74f, 0.5f, 1.34f), (0.48f, 0.5f, 1.62f));
        }
    }

    private static Model GateRoof(this Model piece, float x, float y, float z, float back) => piece
        .Slab(Outline.Rectangle(0.78f, 0.78f, 0.05f), x, y, z, 0.09f, Gold, 0.03f).Lean(back)
        .Slab(Outline.Rectangle(0.7f, 0.7f, 0.05f), x, y, z, 0.6f, Tiles, 0.02f).Bend(static p => new(p.X * (1 - 1.5f * p.Z), p.Y * (1 - 1.5f * p.Z), p.Z + 0.06f)).Lean(back);
}
