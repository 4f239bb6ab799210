using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>What stands round the house.</summary>
public static class Outdoors
{
    private static readonly Stuff White = Paint(new(0xFF, 0xFB, 0xF4));
    private static readonly Stuff Bark = Paint(new(0xB9, 0x84, 0x5C));

    /// <summary>Crowns of this colour are evergreens under snow.</summary>
    public static readonly SKColor Snow = new(0xF7, 0xFA, 0xFF);

    private static Stuff Crown(SKColor green, float height)
    {
        if (green == Snow)
        {
            return height > 0.3f ? new(Snow, 0.1f, 3, Glow: 0.62f, Rim: 0.2f) : Crown(new(0x8F, 0xC6, 0xB4), height);
        }
        var tone = height < 0.5f ? green.Deep(0.24f - 0.48f * height) : green.Pale(0.5f * (height - 0.5f));
        return new(tone, 0.14f, 3, Patterns.Foliage(tone), Rim: 0.3f);
    }

    public static Model Tree(SKColor green, SKColor fruit, float size = 1, int seed = 1)
    {
        var random = new Random(seed);
        var piece = new Model("garden-tree", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.2f * size, 1.18f * size, Bark, 0.15f * size)
            .Puff(0.5f, 0.5f, 1.15f * size, 0.7f * size, Crown(green, 0.1f))
            .Ball(0.5f, 0.5f, 1.75f * size, 0.42f * size, Crown(green, 0.1f));
        foreach (var (count, far, up, radius) in new[] { (7, 0.72f, 1.75f, 0.62f), (5, 0.56f, 2.35f, 0.62f), (3, 0.24f, 2.85f, 0.56f) })
        {
            for (var i = 0; i < count; i++)
            {
                var (s, c) = MathF.SinCos((i * 8 / (float)count + 5) * MathF.PI / 4);
                var (x, y) = (0.5f + c * far * size, 0.5f + s * far * size);
                var r = radius * (0.94f + 0.16f * random.NextSingle()) * size;
                piece.Puff(x, y, up * size - r, r, Crown(green, (up - 1.6f) / 1.3f));
                if (s + c < 0.2f && random.Next(4) > 0)
                {
                    var side = Vector3.Normalize(new(c - 1.3f, s - 1.3f, random.NextSingle() * 1.4f)) * (r - 0.02f);
                    piece.Puff(x + side.X, y + side.Y, up * size + side.Z - 0.09f, 0.09f, Paint(fruit));
                }
            }
        }
        return piece;
    }

    public static Model Bush(SKColor green, SKColor bloom, int seed = 1)
    {
        var random = new Random(seed);
        var piece = new Model("garden-bush", 1, 1).Ball(0.5f, 0.5f, -0.1f, 0.4f, Crown(green, 0));
        foreach (var (x, y, z, radius) in new[] { (0.2f, 0.72f, 0.1f, 0.34f), (0.78f, 0.72f, 0.1f, 0.36f), (0.14f, 0.3f, 0, 0.3f), (0.84f, 0.28f, 0, 0.3f), (0.5f, 0.5f, 0.2f, 0.38f), (0.46f, 0.16f, 0, 0.28f) })
        {
            piece.Puff(x, y, z - 0.08f, radius, Crown(green, z * 3 + 0.3f * random.NextSingle()));
            for (var i = 0; i < 2; i++)
            {
                var side = Vector3.Normalize(new(-random.NextSingle(), -random.NextSingle(), 0.2f + random.NextSingle())) * radius;
                piece.Puff(x + side.X, y + side.Y, z - 0.08f + radius + side.Z - 0.05f, 0.05f, Paint(bloom));
            }
        }
        return piece;
    }

    public static Model Flowers(SKColor bloom, int seed = 1)
    {
        var random = new Random(seed);
        var piece = new Model("garden-flowers", 1, 1);
        for (var i = 0; i < 9; i++)
        {
            var (x, y, h) = (0.1f + i % 3 * 0.38f + 0.1f * random.NextSingle(), 0.1f + i / 3 * 0.38f + 0.1f * random.NextSingle(), 0.24f + 0.16f * random.NextSingle());
            piece.Tube(x, y, 0, 0.018f, h, Paint(new(0x6A, 0xB8, 0x62)))
                .Slab(Outline.Scallop(0.24f, 0.24f, 5, 0.3f), x, y, h, 0.05f, Paint(i % 3 == 0 ? bloom.Pale(0.5f) : bloom), 0.02f)
                .Ball(x, y, h + 0.02f, 0.045f, Paint(Sunny));
        }
        return piece;
    }

    public static Model Fence(int length)
    {
        var piece = new Model("garden-fence", length, 1)
            .Box(0, 0.08f, 0.26f, length, 0.05f, 0.09f, White, 0.02f, 0.02f)
            .Box(0, 0.08f, 0.62f, length, 0.05f, 0.09f, White, 0.02f, 0.02f);
        for (var i = 0; i < length * 3; i++)
        {
            piece.Board(Outline.Arch(0.17f, 0.92f, 0.084f, 0.02f), 0.17f + i / 3f, 0.02f, 0.46f, 0.06f, White, 0.025f);
        }
        return piece;
    }

    public static Model LampPost() => new Model("street-lamp", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.2f, 0.22f, Paint(Teal.Deep(0.35f)), 0.13f)
        .Tube(0.5f, 0.5f, 0.2f, 0.06f, 3.1f, Paint(Teal.Deep(0.35f)))
        .Ball(0.5f, 0.5f, 3.28f, 0.26f, Honey.Shade)
        .Dome(0.5f, 0.5f, 3.7f, 0.3f, 0.16f, Paint(Teal.Deep(0.35f)))
        .Glow(0.5f, 0.5f, 3.5f, 0.7f);

    public static Model Mailbox() => new Model("garden-mailbox", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.06f, 1.1f, White)
        .Flank(Outline.Arch(0.4f, 0.44f, 0.2f, 0.03f), 0.2f, 0.5f, 1.3f, 0.62f, Enamel(Coral))
        .Box(0.6f, 0.26f, 1.3f, 0.04f, 0.04f, 0.34f, Paint(Sunny), 0.01f, 0.01f)
        .Box(0.44f, 0.26f, 1.52f, 0.18f, 0.04f, 0.12f, Paint(Sunny), 0.01f, 0.01f);

    public static Model Bench() => new Model("garden-bench", 2, 1)
        .Legs(0.25f, 0.28f, 1.5f, 0.4f, 0.6f, 0.06f, Paint(Teal.Deep(0.3f)))
        .Box(0.05f, 0.16f, 0.58f, 1.9f, 0.18f, 0.08f, Timber(Wood)).Box(0.05f, 0.38f, 0.58f, 1.9f, 0.18f, 0.08f, Timber(Wood)).Box(0.05f, 0.6f, 0.58f, 1.9f, 0.18f, 0.08f, Timber(Wood))
        .Box(0.25f, 0.86f, 0.6f, 0.08f, 0.06f, 0.66f, Paint(Teal.Deep(0.3f)), 0.02f, 0.02f).Box(1.67f, 0.86f, 0.6f, 0.08f, 0.06f, 0.66f, Paint(Teal.Deep(0.3f)), 0.02f, 0.02f)
        .Spot(0.55f, 0.5f, 0.68f).Spot(1.45f, 0.5f, 0.68f)
        .Box(0.05f, 0.8f, 0.82f, 1.9f, 0.06f, 0.17f, Timber(Wood)).Box(0.05f, 0.8f, 1.06f, 1.9f, 0.06f, 0.17f, Timber(Wood));

    public static Model Kennel() => new Model("garden-kennel", 2, 2)
        .Box(0.2f, 0.2f, 0, 1.6f, 1.6f, 1.1f, Timber(new(0xF3, 0xC8, 0x92)))
        .Board(Outline.Polygon(0.03f, new(-0.8f, -0.35f), new(0.8f, -0.35f), new(0, 0.4f)), 1, 0.2f, 1.42f, 1.6f, Timber(new(0xF3, 0xC8, 0x92)))
        .Board(Outline.Arch(0.8f, 0.95f, 0.4f), 1, 0.17f, 0.48f, 0.04f, Paint(Plum.Pale(0.15f)), 0.01f)
        .Board(Outline.Heart(0.3f), 1, 0.16f, 1.36f, 0.05f, Paint(Coral), 0.02f)
        .Spot(1, 0.08f, 0)
        .Box(0, 0.06f, 0, 1.34f, 1.88f, 0.12f, Paint(Coral)).Swing(0.02f, 0.92f, 43)
        .Box(-1.34f, 0.06f, 0, 1.34f, 1.88f, 0.12f, Paint(Coral)).Swing(1.98f, 0.92f, -43);

    public static Model Car(SKColor colour, string name = "street-car", string title = "Little car") => new Model(name, 4, 2)
        .Wheel(0.85f).Wheel(3.15f)
        .Box(0.1f, 0.22f, 0.26f, 3.8f, 1.56f, 0.72f, Enamel(colour), 0.26f, 0.5f)
        .Box(0.9f, 0.34f, 0.86f, 2.1f, 1.32f, 0.66f, Enamel(new(0xBF, 0xE6, 0xF4)), 0.2f, 0.4f)
        .Box(1.0f, 0.36f, 1.42f, 1.9f, 1.28f, 0.16f, Enamel(Cream), 0.08f, 0.4f)
        .Box(1.9f, 0.31f, 0.9f, 0.12f, 0.08f, 0.56f, Enamel(Cream), 0.03f, 0.03f)
        .Box(0.05f, 0.26f, 0.34f, 0.14f, 1.48f, 0.14f, Steel, 0.06f, 0.06f)
        .Ball(0.22f, 0.5f, 0.6f, 0.14f, Lit(Butter)).Ball(0.22f, 1.5f, 0.6f, 0.14f, Lit(Butter))
        .Ball(3.78f, 0.5f, 0.6f, 0.1f, Lit(new(0xF2, 0x5F, 0x5C))).Ball(3.78f, 1.5f, 0.6f, 0.1f, Lit(new(0xF2, 0x5F, 0x5C)))
        .Box(2.1f, 0.19f, 0.74f, 0.24f, 0.05f, 0.05f, Steel, 0.02f, 0.02f);

    public static Model Pond() => new Model("garden-pond", 3, 2)
        .Bowl(Outline.Scallop(2.9f, 1.9f, 11, 0.05f), 1.5f, 1, 0, 0.16f, 0.3f, 0.08f, Paint(new(0xEC, 0xDD, 0xD2)), Enamel(new(0x8F, 0xDA, 0xEE)))
        .Slab(Outline.Ellipse(0.5f, 0.5f), 1.0f, 1.2f, 0.1f, 0.03f, Paint(new(0x7F, 0xCB, 0x78)), 0.012f).Slab(Outline.Ellipse(0.36f, 0.36f), 1.42f, 0.96f, 0.1f, 0.03f, Paint(new(0x93, 0xD6, 0x85)), 0.012f)
        .Slab(Outline.Scallop(0.3f, 0.3f, 6, 0.3f), 1.0f, 1.2f, 0.13f, 0.08f, Paint(new(0xFF, 0xB7, 0xC6)), 0.03f).Ball(1.0f, 1.2f, 0.18f, 0.05f, Paint(Sunny))
        .Ball(2.1f, 1.1f, 0.06f, 0.17f, Paint(Sunny), 0.8f).Ball(2.02f, 1.02f, 0.28f, 0.12f, Paint(Sunny)).Ball(1.92f, 0.94f, 0.35f, 0.04f, Paint(new(0xFF, 0x96, 0x4A)));

    public static Model Parasol() => new Model("garden-parasol", 2, 2)
        .Tube(1, 1, 0, 0.36f, 0.1f, White, 0.3f).Tube(1, 1, 0.08f, 0.05f, 0.92f, White)
        .Slab(Outline.Ellipse(1.4f, 1.4f), 1, 1, 1.0f, 0.09f, White, 0.04f).Tube(1, 1, 1.09f, 0.05f, 1.5f, White)
        .Tube(1.34f, 0.72f, 1.09f, 0.07f, 0.2f, Enamel(new(0xFF, 0xC9, 0x7A)), 0.085f).Tube(0.6f, 0.9f, 1.09f, 0.07f, 0.2f, Enamel(Coral), 0.085f)
        .Tube(1, 1, 2.5f, 1.3f, 0.62f, new(Coral, 0.2f, 8, Patterns.Stripes(new(0xFF, 0x92, 0x82), new(0xFF, 0xF6, 0xE9), 0.82f, lengthwise: true)), 0.12f, 0.04f)
        .Ball(1, 1, 3.1f, 0.08f, White);

    private static Model Wheel(this Model piece, float x) => piece
        .Board(Outline.Ellipse(0.72f, 0.72f), x, 1.5f, 0.36f, 0.26f, Paint(Plum), 0.06f)
        .Board(Outline.Ellipse(0.72f, 0.72f), x, 0.16f, 0.36f, 0.26f, Paint(Plum), 0.06f)
        .Board(Outline.Ellipse(0.36f, 0.36f), x, 0.13f, 0.36f, 0.05f, Enamel(Cream), 0.02f);

    /// <summary>The stone foot of the house, with steps to the garden path.</summary>
    public static Model Plinth(float size, float h) => new Model("house-plinth", size, size)
        .Box(-0.3f, -0.3f, 0, size + 0.6f, size + 0.6f, h, new(new(0xF0, 0xD9, 0xC2), 0.3f, Pattern: Patterns.Bricks(new(0xF3, 0xDC, 0xC6), new(0xE2, 0xC2, 0xA8)), Lay: Lay.Level), 0.05f, 0.1f)
        .Box(-0.85f, 2.7f, 0, 0.6f, 1.9f, h * 0.55f, Paint(new(0xF8, 0xE8, 0xD6)), 0.05f, 0.08f);

    /// <summary>Carries a gift box before an upper floor; its place is that of the box.</summary>
    public static Model Balcony()
    {
        const float x = -0.28f, y = -0.3f, wide = 1.3f, deep = 1.6f, rail = 0.34f;
        var (stone, wood) = (Paint(new(0xF8, 0xE8, 0xD6)), White);
        var balcony = new Model("house-balcony", 1, 1)
            .Box(x + 0.5f, y + 0.2f, -0.5f, 0.8f, 0.16f, 0.34f, stone, 0.04f, 0.06f).Box(x + 0.5f, y + deep - 0.36f, -0.5f, 0.8f, 0.16f, 0.34f, stone, 0.04f, 0.06f)
            .Box(x, y, -0.2f, wide, deep, 0.2f, stone, 0.04f, 0.06f);
        for (var post = 0; post < 5; post++)
            balcony = balcony.Tube(x + 0.07f, y + 0.07f + post * (deep - 0.14f) / 4, 0, 0.035f, rail, wood);
        return balcony.Box(x + 0.02f, y, rail, 0.1f, deep, 0.06f, Paint(Coral), 0.02f, 0.03f);
    }
}
