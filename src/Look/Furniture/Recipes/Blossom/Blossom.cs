using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.BlossomArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>The quiet garden house: cherry wood, paper and moss under falling petals.</summary>
public static class Blossom
{
    private static readonly Stuff Cherry = Timber(CherryWood);
    private static readonly Stuff Cedar = Timber(new(0xF4, 0xCE, 0x9E));
    private static readonly Stuff Iron = Enamel(Plum.Pale(0.12f));
    private static readonly Stuff Linen = Cloth(Rice);
    private static readonly Stuff Pink = Cloth(Petal);
    private static readonly Stuff Green = Cloth(Moss);
    private static readonly Stuff Blossoms = Cloth(Petal, Scattered(1.1f, Petal, new(0xFF, 0xF4, 0xF2), new(0xFF, 0x9A, 0xAE)));
    private static readonly Stuff Stone = Paint(new(0xE8, 0xDD, 0xD3));
    private static readonly Stuff Turf = Cloth(Moss, Patterns.Foliage(Moss.Pale(0.35f)));
    private static readonly Stuff Bamboo = Paint(new(0xB9, 0xCF, 0x7E));
    private static readonly Stuff Celadon = Enamel(new(0xA9, 0xDB, 0xC4));
    private static readonly Stuff Crown = new(Petal, 0.14f, 4, Scattered(0.42f, Petal.Deep(0.06f), new(0xFF, 0xE6, 0xE8), new(0xFF, 0x9A, 0xAE)), Rim: 0.6f);
    private static readonly Stuff Bark = Paint(new(0xA8, 0x72, 0x5C));
    private static readonly Stuff Wicker = Cloth(Wood, Patterns.Knit(new(0xE9, 0xB8, 0x78), 0.12f));
    private static readonly Stuff Moonlight = new(Rice, 0, Pattern: Moon, Glow: 0.3f);
    private static readonly Stuff Paper = new(new(0xFF, 0xEF, 0xCC), 0, Glow: 0.75f);
    public static readonly Floor Floor = new("blossom-floor", Mats);
    public static readonly Wallpaper Wallpaper = new("blossom-wallpaper", Petals, new(0xF6, 0xDF, 0xC4), Waves, 0.95f);

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Sofa(), Cushions(), Table(), Chest(), Lamp(),
        Screen(), Bonsai(), Pond(), Lantern(), SandGarden(), Branches(),
        Rug(), Window(), Door(), Fans(),
    ];

    /// <summary>A low deck before a full moon, with room for a lamp at the side.</summary>
    public static Model Bed() => new Model("blossom-bed", 3, 3)
        .Box(0.24f, 0.24f, 0, 2.52f, 2.5f, 0.2f, Timber(CherryWood.Deep(0.4f)))
        .Box(0, 0.02f, 0.16f, 3, 2.96f, 0.16f, Cherry, 0.05f, 0.1f)
        .Board(Outline.Ellipse(2.5f, 2.5f), 1.5f, 2.74f, 1.52f, 0.16f, Cherry, 0.05f)
        .Board(Outline.Ellipse(2.2f, 2.2f), 1.5f, 2.72f, 1.52f, 0.03f, Moonlight, 0.01f).Board(Outline.Ellipse(2.2f, 2.2f), 1.5f, 2.89f, 1.52f, 0.03f, Moonlight, 0.01f)
        .Soft(0.4f, 0.12f, 0.3f, 2.2f, 2.56f, 0.5f, Linen, 0.04f, 0.2f)
        .Spot(0.95f, 1.2f, 0.82f).Spot(2.05f, 1.2f, 0.82f)
        .Pillow(0.96f, 2.34f, 0.8f, 1.0f, 0.62f, 0.34f, Green).Lean(-18)
        .Pillow(2.04f, 2.34f, 0.8f, 1.0f, 0.62f, 0.34f, Green).Lean(-18)
        .Box(0.34f, 0.08f, 0.4f, 2.32f, 1.8f, 0.46f, Blossoms, 0.14f, 0.22f).Over()
        .Box(0.33f, 1.6f, 0.4f, 2.34f, 0.34f, 0.49f, Linen, 0.13f, 0.14f).Over()
        .Box(0.08f, 2.3f, 0.32f, 0.26f, 0.26f, 0.05f, Cherry, 0.02f, 0.03f)
        .Box(0.1f, 2.32f, 0.36f, 0.22f, 0.22f, 0.38f, Paper, 0.02f, 0.03f)
        .Box(0.08f, 2.3f, 0.72f, 0.26f, 0.26f, 0.05f, Cherry, 0.02f, 0.03f)
        .Glow(0.21f, 2.43f, 0.55f, 0.34f);

    public static Model Sofa() => new Model("blossom-sofa", 2, 1)
        .Legs(0.2f, 0.2f, 1.6f, 0.58f, 0.3f, 0.07f, Cherry)
        .Box(0.02f, 0.06f, 0.26f, 1.96f, 0.88f, 0.16f, Cherry, 0.05f, 0.1f)
        .Board(Outline.Crest(2.16f, 1.3f, 9, 0.06f), 1, 0.76f, 1.06f, 0.14f, new(Petal, 0.1f, Pattern: Folded(2.16f, 1.3f, Petal)), 0.04f)
        .Soft(0.14f, 0.08f, 0.42f, 0.86f, 0.7f, 0.3f, Green, 0.05f, 0.14f).Soft(1.0f, 0.08f, 0.42f, 0.86f, 0.7f, 0.3f, Green, 0.05f, 0.14f)
        .Spot(0.57f, 0.4f, 0.73f).Spot(1.43f, 0.4f, 0.73f)
        .Board(Outline.Ellipse(0.26f, 0.26f), 0.1f, 0.1f, 0.72f, 0.68f, Pink, 0.08f).Board(Outline.Ellipse(0.26f, 0.26f), 1.9f, 0.1f, 0.72f, 0.68f, Pink, 0.08f);

    public static Model Cushions() => new Model("blossom-cushions", 1, 1)
        .Soft(0.02f, 0.02f, 0, 0.96f, 0.96f, 0.27f, Green, 0.05f, 0.2f).Lean(0, 0, 4)
        .Soft(0.05f, 0.05f, 0.22f, 0.9f, 0.9f, 0.27f, Linen, 0.05f, 0.2f).Lean(0, 0, -8)
        .Soft(0.05f, 0.05f, 0.44f, 0.9f, 0.9f, 0.27f, Blossoms, 0.05f, 0.2f).Lean(0, 0, 5)
        .Ball(0.5f, 0.5f, 0.71f, 0.05f, Cloth(Coral), 0.6f)
        .Spot(0.5f, 0.5f, 0.73f);

    /// <summary>A low table that keeps its own quilt on.</summary>
    public static Model Table() => new Model("blossom-table", 2, 2)
        .Bowl(Folds(1.5f), 1, 1, 0, 0.56f, 0.1f, 0.06f, Blossoms, widen: -0.24f)
        .Box(0.2f, 0.2f, 0.54f, 1.6f, 1.6f, 0.1f, Cherry, 0.04f, 0.12f)
        .Tube(0.72f, 1.2f, 0.64f, 0.19f, 0.2f, Celadon, 0.17f, 0.08f).Tube(0.72f, 1.2f, 0.83f, 0.11f, 0.05f, Celadon, puff: 0.03f).Ball(0.72f, 1.2f, 0.88f, 0.035f, Cherry)
        .Stick(new(0.6f, 1.08f, 0.72f), new(0.46f, 0.94f, 0.84f), 0.035f, Celadon)
        .Cup(1.28f, 1.36f).Cup(0.52f, 0.62f)
        .Box(1.0f, 0.44f, 0.64f, 0.6f, 0.34f, 0.035f, Cedar, 0.015f, 0.06f)
        .Dango(1.06f, 0.52f).Dango(1.06f, 0.68f);

    /// <summary>A square of hanging cloth seen from above.</summary>
    private static Outline Folds(float width) => Outline.Curve(t =>
    {
        var (s, c) = MathF.SinCos(t);
        var reach = (1 + 0.02f * MathF.Cos(24 * t)) * width / 2 / MathF.Pow(MathF.Pow(MathF.Abs(c), 6) + MathF.Pow(MathF.Abs(s), 6), 1 / 6f);
        return new(c * reach, s * reach);
    }, 144, corner: 9);

    private static Model Cup(this Model piece, float x, float y) => piece
        .Bowl(Outline.Ellipse(0.2f, 0.2f), x, y, 0.64f, 0.14f, 0.03f, 0.04f, Celadon, Paint(new(0xC9, 0xDB, 0x86)), widen: 0.02f);

    /// <summary>Three sweet dumplings on a stick.</summary>
    private static Model Dango(this Model piece, float x, float y) => piece
        .Box(x - 0.06f, y - 0.01f, 0.72f, 0.52f, 0.02f, 0.02f, Cherry, 0.008f, 0.008f)
        .Ball(x + 0.08f, y, 0.67f, 0.07f, Paint(Moss)).Ball(x + 0.21f, y, 0.67f, 0.07f, Paint(Rice)).Ball(x + 0.34f, y, 0.67f, 0.07f, Paint(Petal));

    /// <summary>Drawers that are stairs.</summary>
    public static Model Chest()
    {
        var piece = new Model("blossom-chest", 2, 1);
        for (var step = 0; step < 3; step++)
        {
            var (x, h) = (0.04f + step * 0.64f, 0.78f + step * 0.72f);
            piece.Box(x, 0.14f, 0, 0.64f, 0.8f, h, Cherry, 0.03f, 0.04f)
                .Box(x + 0.08f, 0.92f, 0.1f, 0.48f, 0.04f, h - 0.2f, Cedar, 0.015f)
                .Box(x - 0.03f, 0.08f, h, 0.7f, 0.9f, 0.08f, Cedar, 0.03f, 0.04f);
            for (var drawer = 0; drawer <= step; drawer++)
            {
                piece.Drawer(x + 0.05f, 0.08f + drawer * 0.72f, 0.54f, 0.62f, (step + drawer) % 2 == 1);
            }
        }
        return piece
            .Box(0.12f, 0.3f, 0.86f, 0.48f, 0.46f, 0.12f, Green, 0.05f, 0.06f).Box(0.15f, 0.32f, 0.97f, 0.42f, 0.42f, 0.11f, Pink, 0.05f, 0.06f).Box(0.14f, 0.31f, 1.07f, 0.44f, 0.44f, 0.1f, Linen, 0.045f, 0.06f)
            .Tube(0.92f, 0.62f, 1.58f, 0.12f, 0.22f, Celadon, 0.14f, 0.05f).Tube(0.92f, 0.62f, 1.79f, 0.13f, 0.06f, Cherry, puff: 0.02f)
            .Bowl(Outline.Ellipse(0.2f, 0.2f), 1.16f, 0.42f, 1.58f, 0.14f, 0.03f, 0.05f, Celadon, Iron, widen: 0.02f)
            .Box(1.46f, 0.34f, 2.3f, 0.46f, 0.44f, 0.26f, Wicker, 0.06f, 0.1f).Box(1.44f, 0.32f, 2.5f, 0.5f, 0.48f, 0.09f, Wicker, 0.04f, 0.1f);
    }

    private static Model Drawer(this Model piece, float x, float z, float w, float h, bool split)
    {
        var count = split ? 2 : 1;
        for (var i = 0; i < count; i++)
        {
            var (low, tall) = (z + i * h / count, h / count - 0.03f);
            piece.Box(x, 0.09f, low, w, 0.06f, tall, Cedar, 0.02f, 0.02f)
                .Board(Outline.Ellipse(0.13f, 0.13f), x + w / 2, 0.065f, low + tall / 2, 0.03f, Iron, 0.012f);
        }
        return piece;
    }

    public static Model Lamp() => new Model("blossom-lamp", 1, 1)
        .Tube(0.7f, 0.5f, 0, 0.28f, 0.08f, Cherry, 0.24f)
        .Rod(0.045f, Cherry, new(0.72f, 0.5f, 0.06f), new(0.82f, 0.5f, 0.6f), new(0.87f, 0.5f, 1.2f), new(0.86f, 0.5f, 1.8f), new(0.8f, 0.5f, 2.16f), new(0.68f, 0.5f, 2.38f), new(0.52f, 0.5f, 2.46f), new(0.38f, 0.5f, 2.42f))
        .Tube(0.4f, 0.5f, 2.14f, 0.01f, 0.28f, Iron)
        .Tube(0.4f, 0.5f, 2.1f, 0.14f, 0.07f, Iron)
        .Ball(0.4f, 0.5f, 1.34f, 0.39f, new(new(0xFF, 0xEF, 0xCC), 0, Pattern: Ribs, Glow: 0.75f), 1.02f)
        .Tube(0.4f, 0.5f, 1.28f, 0.14f, 0.07f, Iron)
        .Tube(0.4f, 0.5f, 1.0f, 0.045f, 0.28f, Cloth(Coral), 0.02f)
        .Glow(0.4f, 0.5f, 1.74f, 0.85f);

    /// <summary>One painting over four folded leaves.</summary>
    public static Model Screen()
    {
        var piece = new Model("blossom-screen", 2, 1);
        for (var leaf = 0; leaf < 4; leaf++)
        {
            piece.Board(Outline.Rectangle(0.54f, 2.2f, 0.03f), 0.28f + leaf * 0.48f, 0.46f, 1.14f, 0.08f, new(CherryWood, 0.2f, Pattern: Landscape(leaf), Glow: 0.35f), 0.015f).Lean(0, leaf % 2 == 0 ? 28 : -28);
        }
        return piece;
    }

    public static Model Bonsai() => new Model("blossom-bonsai", 1, 1)
        .Legs(0.2f, 0.26f, 0.6f, 0.48f, 0.16f, 0.06f, Cherry)
        .Bowl(Outline.Rectangle(0.84f, 0.66f, 0.14f), 0.5f, 0.5f, 0.1f, 0.36f, 0.07f, 0.08f, Enamel(new(0x6F, 0xB8, 0xB4)), Green, widen: 0.06f, puff: 0.06f)
        .Rod(0.1f, Bark, new(0.42f, 0.5f, 0.38f), new(0.38f, 0.5f, 0.68f), new(0.46f, 0.5f, 0.94f), new(0.57f, 0.5f, 1.16f), new(0.54f, 0.5f, 1.4f), new(0.48f, 0.5f, 1.6f))
        .Rod(0.05f, Bark, new(0.4f, 0.48f, 0.8f), new(0.22f, 0.44f, 0.9f), new(0.12f, 0.42f, 1.08f)).Rod(0.05f, Bark, new(0.56f, 0.5f, 1.14f), new(0.76f, 0.52f, 1.2f), new(0.9f, 0.54f, 1.36f))
        .Cloud(0.1f, 0.4f, 1.04f, 0.62f).Cloud(0.92f, 0.54f, 1.32f, 0.62f).Cloud(0.46f, 0.5f, 1.54f, 0.92f);

    /// <summary>A flat cushion of blossoms.</summary>
    private static Model Cloud(this Model piece, float x, float y, float z, float size) => piece
        .Slab(Outline.Scallop(size, size * 0.9f, 7, 0.16f), x, y, z, 0.26f, Crown, 0.12f)
        .Slab(Outline.Scallop(size * 0.66f, size * 0.6f, 6, 0.16f), x - 0.02f, y + 0.02f, z + 0.2f, 0.2f, Crown, 0.095f).Lean(0, 0, 25);

    /// <summary>A garden pond with a guest.</summary>
    public static Model Pond() => new Model("blossom-pond", 2, 2)
        .Slab(Outline.Ellipse(1.56f, 1.56f), 1, 1, 0, 0.14f, new(new(0x9F, 0xE0, 0xD6), 0.3f, Pattern: Water, Glow: 0.45f), 0.02f)
        .Pebbles()
        .Tube(1.06f, 1.88f, 0, 0.075f, 0.5f, Bamboo, round: 0.03f).Tube(1.06f, 1.88f, 0.48f, 0.075f, 0.44f, Bamboo, round: 0.03f)
        .Stick(new(1.06f, 1.82f, 0.7f), new(1.04f, 1.46f, 0.6f), 0.055f, Bamboo)
        .Tube(1.04f, 1.44f, 0.16f, 0.03f, 0.42f, new(new(0xE2, 0xF8, 0xF6), 0, Glow: 0.6f, Rim: 0.3f))
        .Slab(Outline.Ellipse(0.4f, 0.4f), 0.44f, 1.3f, 0.15f, 0.03f, Paint(Moss), 0.012f).Slab(Outline.Scallop(0.24f, 0.24f, 6, 0.3f), 0.44f, 1.3f, 0.18f, 0.07f, Pink, 0.03f)
        .Frog(0.9f, 0.9f, 0.14f);

    private static Model Pebbles(this Model piece)
    {
        var random = new Random(4);
        SKColor[] stones = [new(0xEC, 0xE3, 0xD8), new(0xDA, 0xD0, 0xCC), new(0xE6, 0xD6, 0xC6), new(0xCF, 0xD3, 0xC0)];
        for (var i = 0; i < 12; i++)
        {
            var turn = i * MathF.Tau / 12;
            var (s, c) = MathF.SinCos(turn);
            var (length, high) = (0.42f + 0.12f * random.NextSingle(), 0.22f + 0.14f * random.NextSingle());
            piece.Slab(Outline.Ellipse(0.34f, length), 1 + c * 0.82f, 1 + s * 0.82f, 0, high, Paint(stones[i % 4]), 0.13f).Lean(0, 0, turn * 180 / MathF.PI);
        }
        return piece;
    }

    /// <summary>It looks out over the front corner, hands on the stones, towel on its head.</summary>
    private static Model Frog(this Model piece, float x, float y, float z)
    {
        piece.Slab(Outline.Ellipse(0.9f, 0.74f), x, y, z, 0.42f, new(Frogskin, 0.3f, 10, Smile), 0.2f).Lean(0, 0, -45);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Ball(x + side * 0.15f - 0.12f, y - side * 0.15f - 0.12f, z + 0.27f, 0.135f, new(Frogskin, 0.3f, 10, Eyelid)).Lean(0, 0, -45)
                .Ball(x + side * 0.2f - 0.35f, y - side * 0.2f - 0.35f, z + 0.12f, 0.09f, Paint(Frogskin), 0.7f);
        }
        return piece
            .Box(x - 0.16f, y - 0.08f, z + 0.41f, 0.38f, 0.26f, 0.08f, Linen, 0.035f, 0.05f).Lean(0, 0, -45)
            .Box(x - 0.17f, y + 0.02f, z + 0.415f, 0.4f, 0.06f, 0.083f, Cloth(Coral), 0.03f, 0.03f).Lean(0, 0, -45);
    }

    public static Model Lantern() => new Model("blossom-lantern", 1, 1)
        .Slab(Hexagon(0.9f), 0.5f, 0.5f, 0, 0.16f, Stone)
        .Tube(0.5f, 0.5f, 0.14f, 0.2f, 0.6f, Stone, 0.15f)
        .Slab(Hexagon(0.8f), 0.5f, 0.5f, 0.72f, 0.14f, Stone)
        .Slab(Hexagon(0.58f), 0.5f, 0.5f, 0.86f, 0.5f, new(new(0xFF, 0xE6, 0xA8), 0, Pattern: Panes, Glow: 0.8f, Lay: Lay.Level), 0.01f)
        .Slab(Hexagon(1.12f), 0.5f, 0.5f, 1.34f, 0.1f, Stone)
        .Tube(0.5f, 0.5f, 1.42f, 0.46f, 0.26f, Turf, 0.16f, 0.06f)
        .Ball(0.5f, 0.5f, 1.64f, 0.12f, Stone)
        .Slab(Outline.Scallop(0.4f, 0.3f, 5), 0.24f, 0.22f, 0.14f, 0.08f, Turf, 0.035f).Slab(Outline.Scallop(0.3f, 0.36f, 5), 0.8f, 0.74f, 0.14f, 0.07f, Turf, 0.03f)
        .Glow(0.5f, 0.5f, 1.1f, 0.45f);

    private static Outline Hexagon(float width) => Outline.Polygon(0.04f, Enumerable.Range(0, 6).Select(i =>
    {
        var (s, c) = MathF.SinCos(i * MathF.Tau / 6);
        return new Vector2(c, s) * width / 2;
    }).ToArray());

    /// <summary>Raked sand round a few stones, and a tree no taller than a cup.</summary>
    public static Model SandGarden() => new Model("blossom-sand", 2, 1)
        .Bowl(Outline.Rectangle(1.94f, 0.96f, 0.06f), 1, 0.5f, 0, 0.28f, 0.09f, 0.09f, Cherry, new(Rice, 0, Pattern: Ripples, Glow: 0.2f))
        .Slab(Outline.Ellipse(0.4f, 0.32f), 0.5f, 0.56f, 0.17f, 0.26f, Stone, 0.12f).Lean(0, 0, 20).Slab(Outline.Ellipse(0.24f, 0.2f), 0.72f, 0.4f, 0.17f, 0.14f, Stone, 0.065f)
        .Slab(Outline.Scallop(0.6f, 0.5f, 7), 1.5f, 0.6f, 0.17f, 0.12f, Turf, 0.055f)
        .Rod(0.035f, Bark, new(1.5f, 0.62f, 0.26f), new(1.55f, 0.62f, 0.46f), new(1.48f, 0.62f, 0.64f))
        .Slab(Outline.Scallop(0.52f, 0.46f, 7, 0.16f), 1.5f, 0.62f, 0.56f, 0.2f, Crown, 0.095f).Slab(Outline.Scallop(0.32f, 0.3f, 6, 0.16f), 1.48f, 0.63f, 0.7f, 0.15f, Crown, 0.07f)
        .Stick(new(1.3f, 0.14f, 0.27f), new(0.84f, 0.1f, 0.29f), 0.018f, Cedar).Box(0.8f, 0.01f, 0.27f, 0.05f, 0.2f, 0.045f, Cedar, 0.015f, 0.015f);

    public static Model Branches() => new Model("blossom-branches", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.2f, 0.06f, Celadon, 0.22f)
        .Ball(0.5f, 0.5f, 0.03f, 0.36f, Celadon, 0.95f)
        .Bowl(Outline.Ellipse(0.32f, 0.32f), 0.5f, 0.5f, 0.66f, 0.18f, 0.04f, 0.1f, Celadon, Iron, widen: 0.04f)
        .Twig(new(0.48f, 0.52f, 0.74f), new(0.34f, 0.56f, 1.3f), new(0.08f, 0.5f, 1.76f), new(0.02f, 0.46f, 2.16f))
        .Twig(new(0.52f, 0.5f, 0.74f), new(0.62f, 0.5f, 1.46f), new(0.84f, 0.56f, 1.96f), new(0.84f, 0.56f, 2.5f))
        .Twig(new(0.5f, 0.46f, 0.74f), new(0.46f, 0.3f, 1.3f), new(0.56f, 0.1f, 1.66f), new(0.5f, 0.04f, 2.0f));

    /// <summary>A bent stick with blossoms at its joints and between them.</summary>
    private static Model Twig(this Model piece, params Vector3[] joints)
    {
        for (var i = 0; i + 1 < joints.Length; i++)
        {
            piece.Stick(joints[i], joints[i + 1], 0.034f - 0.007f * i, Bark, 0.027f - 0.007f * i);
            for (var bloom = 1; bloom <= 4 && i > 0; bloom++)
            {
                var at = Vector3.Lerp(joints[i], joints[i + 1], bloom / 4f);
                var turn = bloom * 137 + i * 60;
                var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
                piece.Flower(at.X + c * 0.06f, at.Y + s * 0.06f, at.Z - 0.03f, 0.2f + 0.04f * (bloom % 2), turn);
            }
        }
        return piece;
    }

    private static Model Flower(this Model piece, float x, float y, float z, float size, int turn) => piece
        .Slab(Outline.Scallop(size, size, 5, 0.34f), x, y, z, 0.05f, Paint(turn % 2 == 0 ? Petal.Pale(0.6f) : Petal), 0.02f).Lean(0, 34, turn)
        .Ball(x, y, z + 0.035f, size * 0.14f, Paint(Coral.Pale(0.2f)));

    public static Model Rug() => new Model("blossom-rug", 3, 3, Stand.Rug)
        .Slab(Outline.Ellipse(2.94f, 2.94f), 1.5f, 1.5f, 0, 0.04f, Cloth(Mint, KoiPond), 0.02f);

    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    /// <summary>A round view of the garden, half behind a paper panel.</summary>
    public static Model Window() => Hang("blossom-window", 2)
        .Board(Outline.Ellipse(2, 2), 1, -0.12f, 1, 0.12f, Cherry, 0.05f)
        .Print(1, -0.12f, 1, Garden, 0.85f, Outline.Ellipse(1.72f, 1.72f))
        .Box(0.965f, -0.17f, 0.14f, 0.07f, 0.05f, 1.72f, Cherry, 0.02f, 0.02f);

    /// <summary>Left open a little, for the garden.</summary>
    public static Model Door() => Hang("blossom-door", 2)
        .Print(1, 0, 1.55f, Hedge, 0.8f)
        .Slide(0.64f, -0.07f).Slide(0.13f, -0.13f)
        .Box(0, -0.17f, 0, 0.14f, 0.17f, 3.1f, Cherry, 0.04f, 0.04f).Box(1.86f, -0.17f, 0, 0.14f, 0.17f, 3.1f, Cherry, 0.04f, 0.04f)
        .Box(-0.06f, -0.2f, 3.04f, 2.12f, 0.2f, 0.14f, Cherry, 0.045f, 0.045f).Box(0.1f, -0.19f, 0, 1.8f, 0.19f, 0.06f, Cherry, 0.02f, 0.02f);

    /// <summary>One sliding leaf of the door.</summary>
    private static Model Slide(this Model piece, float x, float y)
    {
        piece.Box(x, y, 0.06f, 0.92f, 0.05f, 2.98f, Cherry, 0.015f, 0.015f)
            .Print(x + 0.46f, y, 1.8f, Shadows, 0.7f)
            .Print(x + 0.46f, y, 0.36f, Pictures.Once(0.78f, 0.44f, canvas => canvas.Clear(new SKColor(0xF4, 0xCE, 0x9E))), 0.1f);
        for (var bar = 1; bar < 5; bar++)
        {
            piece.Box(x + 0.06f, y - 0.03f, 0.66f + bar * 0.455f, 0.8f, 0.03f, 0.035f, Cherry, 0.01f, 0.01f);
        }
        return piece.Box(x + 0.44f, y - 0.03f, 0.66f, 0.035f, 0.03f, 2.3f, Cherry, 0.01f, 0.01f)
            .Board(Outline.Ellipse(0.12f, 0.16f), x + 0.84f, y - 0.02f, 1.3f, 0.03f, Iron, 0.01f);
    }

    public static Model Fans() => Hang("blossom-fans", 2)
        .Fan(0.46f, 0.28f, 0.56f, 6, Moss).Fan(1.54f, 0.28f, 0.56f, -6, new(0xFF, 0xD5, 0x86)).Fan(1, 0.82f, 0.74f, 0, Petal);

    private static Model Fan(this Model piece, float x, float z, float reach, float turn, SKColor edge)
    {
        var front = -0.03f - reach * 0.08f;
        return piece.Board(Sector(reach), x, front, z, 0.035f, new(edge, 0.1f, Pattern: Folded(reach * 2, reach, edge)), 0.012f).Lean(0, 0, turn);
    }

    /// <summary>An open fan: its pivot lies half its reach below the middle.</summary>
    private static Outline Sector(float reach) => Outline.Polygon(0.01f, Enumerable.Range(0, 20).Select(i =>
    {
        var (s, c) = MathF.SinCos((i * 8 + 14) * MathF.PI / 180);
        return i == 0 ? new Vector2(0, -reach / 2) : new Vector2(c, s) * reach * (i % 2 == 0 ? 1 : 0.97f) - new Vector2(0, reach / 2);
    }).ToArray());

    /// <summary>A bent rod through the given points.</summary>
    private static Model Rod(this Model piece, float radius, Stuff material, params Vector3[] joints)
    {
        for (var i = 0; i + 1 < joints.Length; i++)
        {
            piece.Stick(joints[i], joints[i + 1], radius, material);
        }
        return piece;
    }

    /// <summary>A round stick from one point to another.</summary>
    private static Model Stick(this Model piece, Vector3 from, Vector3 to, float radius, Stuff material, float? top = null)
    {
        const float degree = MathF.PI / 180;
        var way = to - from;
        return piece.Tube(from.X, from.Y, from.Z, radius, way.Length(), material, top, 0.002f)
            .Lean(0, MathF.Acos(way.Z / way.Length()) / degree, MathF.Atan2(way.Y, way.X) / degree);
    }
}
