using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Tub, basin and towels.</summary>
public static partial class Honey
{
    public static Model Bathtub() => new Model("honey-bathtub", 3, 2)
        .Legs(0.5f, 0.55f, 2.0f, 0.9f, 0.2f, 0.11f, Brass)
        .Bowl(Outline.Rectangle(2.86f, 1.6f, 0.7f), 1.5f, 1, 0.12f, 0.95f, 0.13f, 0.24f, China, Enamel(new(0xA6, 0xE2, 0xF6)), widen: 0.18f)
        .Foam(1.5f, 1, 0.86f, 1.12f, 0.5f).Spot(0.72f, 1, 0.85f)
        .Duck(1.3f, 0.72f, 1.1f)
        .Box(1.86f, 0.1f, 1.08f, 0.46f, 1.8f, 0.05f, Oak, 0.02f, 0.08f)
        .Tube(2.1f, 0.46f, 1.13f, 0.09f, 0.14f, Linen, round: 0.02f).Ball(2.1f, 0.46f, 1.28f, 0.028f, Lit(Sunny), 1.4f).Glow(2.1f, 0.46f, 1.32f, 0.2f)
        .Box(1.94f, 0.82f, 1.13f, 0.3f, 0.4f, 0.06f, Velvet, 0.02f, 0.03f).HoneyJar(2.1f, 1.5f, 1.13f, 0.1f)
        .Tap(2.62f, 1.78f, 1.04f, 1.2f);

    private static Model Duck(this Model piece, float x, float y, float z) => piece
        .Ball(x, y, z, 0.15f, Enamel(Sunny), 0.8f)
        .Ball(x - 0.02f, y - 0.06f, z + 0.18f, 0.1f, Enamel(Sunny))
        .Ball(x - 0.03f, y - 0.16f, z + 0.24f, 0.035f, Enamel(new(0xFF, 0x8A, 0x4A)), 0.6f)
        .Ball(x - 0.09f, y - 0.11f, z + 0.28f, 0.016f, Paint(Plum)).Ball(x + 0.04f, y - 0.13f, z + 0.28f, 0.016f, Paint(Plum));

    private static Model Foam(this Model piece, float x, float y, float z, float reachX, float reachY)
    {
        var random = new Random(3);
        for (var i = 0; i < 34; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            var far = MathF.Sqrt((i + 0.5f) / 34);
            var size = 0.24f - 0.12f * far + random.NextSingle() * 0.06f;
            piece.Ball(x + c * far * reachX, y + s * far * reachY, z, size, Bubble, 0.8f).Over();
        }
        return piece;
    }

    public static Model Toilet() => new Model("honey-toilet", 1, 1)
        .Slab(Outline.Scallop(0.94f, 0.6f, 14, 0.07f), 0.5f, 0.28f, 0, 0.05f, Terry, 0.024f)
        .Tube(0.5f, 0.5f, 0.02f, 0.25f, 0.46f, China, 0.26f, 0.06f)
        .Box(0.13f, 0.66f, 0.46f, 0.74f, 0.29f, 0.8f, China, 0.08f, 0.1f)
        .Box(0.16f, 0.62f, 1.0f, 0.13f, 0.05f, 0.05f, Brass, 0.02f, 0.02f)
        .Box(0.3f, 0.62f, 0, 0.4f, 0.32f, 0.5f, China, 0.06f, 0.1f)
        .Board(Outline.Rectangle(0.5f, 0.4f, 0.08f), 0.5f, 0.94f, 0.88f, 0.03f, Enamel(Mint), 0.012f)
        .Slab(Outline.Ellipse(0.76f, 0.84f), 0.5f, 0.41f, 0.42f, 0.3f, China, 0.14f)
        .Slab(Outline.Ellipse(0.8f, 0.86f), 0.5f, 0.41f, 0.71f, 0.07f, Oak, 0.03f)
        .Slab(Outline.Ellipse(0.66f, 0.7f), 0.5f, 0.4f, 0.77f, 0.05f, Terry, 0.024f).Spot(0.5f, 0.42f, 0.82f)
        .Box(0.09f, 0.62f, 1.24f, 0.82f, 0.37f, 0.09f, Oak, 0.035f, 0.1f)
        .Roll(0.26f, 0.8f, 1.33f).Roll(0.48f, 0.82f, 1.33f).Roll(0.36f, 0.8f, 1.5f)
        .Tube(0.74f, 0.8f, 1.33f, 0.09f, 0.12f, Velvet, 0.11f).Leaves(Sprout(), 0.74f, 0.8f, 1.43f, 0.1f, 0.2f, Foliage(Palette.Leaf));

    private static Model Roll(this Model piece, float x, float y, float z) => piece
        .Tube(x, y, z, 0.1f, 0.17f, Linen, round: 0.02f).Tube(x, y, z + 0.165f, 0.035f, 0.01f, Paint(Wood), round: 0.004f);

    /// <summary>A bowl on a washstand, the pipes hidden behind gingham.</summary>
    public static Model Washbasin() => new Model("honey-basin", 1, 1)
        .Legs(0.12f, 0.18f, 0.76f, 0.68f, 1.0f, 0.055f, Oak)
        .Box(0.14f, 0.2f, 0.2f, 0.72f, 0.64f, 0.05f, Oak, 0.02f)
        .Drape(0.3f, 0.16f, 0.24f, 0.4f, 0.72f, 3, Checked).Drape(0.7f, 0.16f, 0.24f, 0.4f, 0.72f, 3, Checked)
        .Box(0.12f, 0.84f, 0.24f, 0.76f, 0.05f, 0.74f, Wheat, 0.02f).Board(Hexagon(0.4f), 0.5f, 0.88f, 0.62f, 0.03f, Cloth(Gold), 0.01f)
        .Box(0.02f, 0.06f, 0.96f, 0.96f, 0.9f, 0.1f, Oak, 0.04f, 0.12f)
        .Bowl(Outline.Ellipse(0.66f, 0.6f), 0.5f, 0.42f, 1.05f, 0.24f, 0.05f, 0.13f, China, Enamel(new(0xBF, 0xE8, 0xF4)), widen: 0.16f)
        .Tap(0.5f, 0.86f, 1.06f, 0.95f)
        .Tube(0.14f, 0.84f, 1.06f, 0.075f, 0.15f, Enamel(Teal), 0.08f).Tube(0.12f, 0.84f, 1.18f, 0.014f, 0.2f, Velvet).Lean(0, -10).Tube(0.17f, 0.85f, 1.18f, 0.014f, 0.2f, Paint(Sunny)).Lean(0, 12)
        .Tube(0.86f, 0.82f, 1.06f, 0.07f, 0.16f, Nectar, 0.06f).Tube(0.86f, 0.82f, 1.22f, 0.02f, 0.08f, Brass).Box(0.8f, 0.74f, 1.28f, 0.05f, 0.1f, 0.03f, Brass, 0.012f, 0.015f)
        .Box(0.01f, 0.3f, 0.52f, 0.05f, 0.34f, 0.46f, Terry, 0.02f, 0.02f);

    public static Model Towels()
    {
        var piece = new Model("honey-towels", 1, 1)
            .Tube(0.1f, 0.72f, 0, 0.05f, 2.3f, Oak).Tube(0.9f, 0.72f, 0, 0.05f, 2.3f, Oak);
        foreach (var z in new[] { 0.62f, 1.34f, 2.06f })
        {
            piece.Rod(new(0.1f, 0.72f, z), new(0.9f, 0.72f, z), 0.035f, Oak);
        }
        return piece
            .Ball(0.1f, 0.72f, 2.28f, 0.07f, Velvet).Ball(0.9f, 0.72f, 2.28f, 0.07f, Velvet)
            .Box(0.18f, 0.63f, 1.42f, 0.42f, 0.18f, 0.7f, Sunbath, 0.03f, 0.04f)
            .Box(0.4f, 0.63f, 0.72f, 0.42f, 0.18f, 0.68f, Cloth(Teal, Daisies(Teal.Pale(0.35f), 0.34f)), 0.03f, 0.04f)
            .Bowl(Outline.Ellipse(0.72f, 0.56f), 0.5f, 0.3f, 0, 0.36f, 0.07f, 0.16f, Wicker, Linen, widen: 0.06f)
            .Rolled(0.34f, 0.3f, 0.24f, Velvet).Rolled(0.52f, 0.26f, 0.27f, Linen).Rolled(0.68f, 0.32f, 0.24f, Terry);
    }

    /// <summary>A towel rolled up, standing on its end.</summary>
    private static Model Rolled(this Model piece, float x, float y, float z, Stuff cloth) => piece
        .Tube(x, y, z, 0.1f, 0.32f, cloth, round: 0.03f).Tube(x, y, z + 0.315f, 0.06f, 0.012f, cloth with { Colour = cloth.Colour.Deep(0.2f), Pattern = null }, round: 0.005f).Tube(x, y, z + 0.322f, 0.035f, 0.012f, cloth with { Pattern = null }, round: 0.005f);
}
