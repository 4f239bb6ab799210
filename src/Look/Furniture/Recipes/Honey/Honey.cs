using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Everything a home needs, in honey-coloured wood; the bees moved in first.</summary>
public static partial class Honey
{
    public static IReadOnlyList<Model> All =>
    [
        SingleBed(), HouseBed(), BrassBed(), DoubleBed(), Nightstand(), Wardrobe(), Desk(), ToyChest(),
        Sofa(), Armchair(), CoffeeTable(), Television(), Bookcase(), Fireplace(), Piano(), FloorLamp(), Arcade(),
        FirstChair(), Chair(), Table(), Fridge(), Stove(), Counter(),
        Bathtub(), Toilet(), Washbasin(), Towels(),
        CatBed(), DogBed(), FoodBowl(), PetBowls(), ScratchingPost(),
        Plant(), Cactus(), Welcome(),
        TinyBox(), SmallBox(), TallBox(), FlatBox(), LongBox(), LargeBox(), UnpackedBox(),
        GiftAsleep(), GiftAwake(), GiftOpen(), OrderAsleep(), OrderAwake(), OrderOpen(), BagClosed(), BagOpen(),
        RoundRug(), Rug(), CombRug(),
        Walls.Window(), Walls.Door(), Walls.Shelf(), Walls.Hooks(), Walls.Clock(), Walls.Mirror(), Walls.Landscape(), Walls.CatPortrait(), Walls.Garland(), Walls.Rainbow(),
    ];

    public static readonly Wallpaper Wallpaper = new("honey-wallpaper", Busy, Milk, Wainscot, 1.1f);
    public static readonly Floor Floor = new("honey-floor", Parquet);
    private static readonly Stuff Oak = Timber(Wood);
    private static readonly Stuff Walnut = Timber(DarkWood);
    private static readonly Stuff Wheat = Timber(new(0xF3, 0xC8, 0x92));
    private static readonly Stuff Toast = Paint(new(0xE8, 0xB0, 0x70));
    private static readonly Stuff Ivory = Paint(Milk);
    private static readonly Stuff Card = new(Cardboard, 0.12f, 6);
    private static readonly Stuff Tape = Paint(new(0xFF, 0xF0, 0xD6));
    private static readonly Stuff Iron = Paint(Plum.Pale(0.15f));
    private static readonly Stuff Brick = new(new(0xE0, 0x9A, 0x80), 0.2f, Pattern: Patterns.Bricks(new(0xEE, 0xA8, 0x8C), new(0xFB, 0xE2, 0xD0), 0.5f), Lay: Lay.Level);
    private static readonly Stuff Velvet = Cloth(Coral);
    private static readonly Stuff Linen = Cloth(new(0xFF, 0xFA, 0xF2));
    private static readonly Stuff Check = Cloth(Teal, Patterns.Gingham(new(0xF3, 0xFB, 0xF6), new(0x4F, 0xC6, 0xB8)));
    private static readonly Stuff Checked = Cloth(Coral, Patterns.Gingham(Milk, Coral, 0.22f));
    private static readonly Stuff Mustard = Cloth(Sunny, Patterns.Knit(new(0xFF, 0xD2, 0x6E)));
    private static readonly Stuff Patches = Cloth(Coral, Patterns.Patchwork(0.46f, new(0xFF, 0x9A, 0x86), new(0xFF, 0xE2, 0xA6), new(0x7E, 0xD2, 0xC6), new(0xFF, 0xF1, 0xDF)));
    private static readonly Stuff Squares = Cloth(Milk, Crochet(0.3f, Palette.Sunny, Coral, Teal, Milk));
    private static readonly Stuff Meadow = Cloth(Teal, Daisies(new(0x8F, 0xD9, 0xCE), 0.62f));
    private static readonly Stuff Tent = Cloth(Coral, Patterns.Stripes(Milk, new(0xFF, 0x9A, 0x88), 0.36f));
    private static readonly Stuff Terry = Cloth(Teal.Pale(0.35f));
    private static readonly Stuff Sunbath = Cloth(Coral, Patterns.Stripes(new(0xFF, 0x9C, 0x8C), Milk, 0.2f));
    private static readonly Stuff Wicker = Cloth(Wood, Patterns.Knit(new(0xF0, 0xC4, 0x86), 0.11f));
    private static readonly Stuff Webbing = new(Wood, 0, Pattern: Cane, Rim: 0.6f);
    private static readonly Stuff Straw = Cloth(Gold, Patterns.Stripes(new(0xFF, 0xDC, 0x92), new(0xF3, 0xBE, 0x68), 0.07f, lengthwise: true));
    private static readonly Stuff Sisal = Cloth(Wood, Patterns.Stripes(new(0xF6, 0xDF, 0xB6), new(0xE2, 0xC0, 0x8E), 0.07f));

    private static readonly Stuff Kibble = Cloth(new(0xB0, 0x74, 0x4E), new Pattern(0.16f, 0.16f, canvas =>
    {
        canvas.Clear(new SKColor(0xA0, 0x68, 0x48));
        using var crumb = Patterns.Fill(new(0xC8, 0x8C, 0x60));
        canvas.DrawCircle(-0.04f, -0.04f, 0.034f, crumb);
        canvas.DrawCircle(0.04f, 0.04f, 0.034f, crumb);
    }));

    private static readonly Stuff Striped = new(Amber, 0.25f, 10, Coat, Glow: 0.25f);
    private static readonly Stuff Wing = new(new(0xEC, 0xF8, 0xFC), 0.4f, Glow: 0.5f, Rim: 0.6f);
    private static readonly Stuff Nectar = Enamel(Amber) with { Glow = 0.25f };
    private static readonly Stuff Biscuit = Paint(new(0xE0, 0xA3, 0x62));
    private static readonly Stuff Bubble = new(new(0xFF, 0xFF, 0xFF), 0, Glow: 0.5f, Rim: 0.25f);
    private static readonly Stuff Bear = Cloth(new(0xD9, 0x9C, 0x68));
    private static readonly Stuff Prickly = Cloth(Palette.Leaf, Patterns.Stripes(new(0x74, 0xC2, 0x7C), new(0x62, 0xB0, 0x6E), 0.12f, lengthwise: true));
    public static readonly Stuff Soil = Cloth(new(0x8A, 0x5A, 0x44));
    public static readonly Stuff Shade = new(new(0xFF, 0xE9, 0xB8), 0, Glow: 0.7f);

    /// <summary>The bee that lives here: look for it on everything.</summary>
    public static Model Bee(this Model piece, float x, float y, float z, float turn = 0)
    {
        const float size = 0.095f;
        var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
        piece.Ball(x - c * 1.2f * size, y - s * 1.2f * size, z, size, Striped, 1.2f).Lean(0, 90, turn);
        foreach (var side in new[] { 1, -1 })
        {
            var (u, v) = (x + c * 0.8f * size - side * s * 0.46f * size, y + s * 0.8f * size + side * c * 0.46f * size);
            piece.Ball(u, v, z + 0.22f * size, size * 0.22f, Paint(Plum))
                .Slab(Outline.Ellipse(size * 1.9f, size * 1.3f), x - c * 0.5f * size - side * s * 0.9f * size, y - s * 0.5f * size + side * c * 0.9f * size, z + size * 1.1f, 0.012f, Wing, 0.004f).Lean(side * 28, 0, turn);
        }
        return piece;
    }

    public static Model HoneyJar(this Model piece, float x, float y, float z, float size) => piece
        .Tube(x, y, z, size, size * 1.5f, Nectar, size, size * 0.3f)
        .Tube(x, y, z + size * 1.45f, size * 0.9f, size * 0.3f, Ivory, size * 0.9f, 0.01f)
        .Tube(x, y, z + size * 1.7f, size * 0.99f, size * 0.4f, Cloth(Coral, Patterns.Gingham(Milk, Coral, 0.1f)), size * 0.8f, size * 0.16f);

    /// <summary>A cloth laid across round shoulders, from side to side or, turned, from front to back; hang is how far it falls.</summary>
    private static Model Throw(this Model piece, float x, float y, float top, float across, float depth, float hang, Stuff cloth, float shoulder = 0.2f, bool turned = false)
    {
        var flat = across / 2 - shoulder;
        var turn = shoulder * MathF.PI / 2;
        var length = 2 * (flat + turn + hang - shoulder);
        var mesh = piece.Box(-length / 2, -depth / 2, 0, length, depth, 0.014f, cloth with { Rim = 0.2f }, 0.004f, 0.02f).Parts[^1].Mesh;
        mesh.Triangles.RemoveAll(t => mesh.Vertices[t.A].Normal.Z + mesh.Vertices[t.B].Normal.Z + mesh.Vertices[t.C].Normal.Z < 2); // only its upper side shows
        return piece.Bend(p =>
        {
            var (along, side) = (MathF.Abs(p.X), MathF.Sign(p.X));
            var (s, c) = MathF.SinCos(Math.Clamp((along - flat) / shoulder, 0, MathF.PI / 2));
            var away = side * (MathF.Min(along, flat) + (shoulder + p.Z) * s);
            var up = top - shoulder * (1 - c) - MathF.Max(0, along - flat - turn) + p.Z * c;
            return turned ? new(x - p.Y, y + away, up) : new(x + away, y + p.Y, up);
        });
    }

    private static Mesh Sprout(int count = 9, float size = 0.24f)
    {
        var leaves = new Mesh();
        for (var i = 0; i < count; i++)
        {
            leaves.Leaf(default, i * 2.4f, size, size * 0.4f, 0.9f + 0.5f * (i % 3), 1.2f);
        }
        return leaves;
    }

    public static Model Books(this Model piece, float x, float y, float z, float length, float height, int seed, float pale = 0)
    {
        SKColor[] covers = [Coral, Teal, Sunny, Violet, Palette.Leaf, Sky, Blush, new(0xF0, 0x8C, 0x4A), Cream];
        var random = new Random(seed);
        for (var end = x + length; x < end;)
        {
            var (thick, tall) = (0.08f + random.NextSingle() * 0.07f, height * (0.72f + random.NextSingle() * 0.28f));
            var cover = covers[random.Next(covers.Length)].Pale(pale);
            piece.Box(x, y, z, thick, 0.4f, tall, Paint(cover), 0.02f, 0.02f);
            piece.Box(x + 0.005f, y - 0.004f, z + tall * 0.72f, thick - 0.01f, 0.02f, 0.05f, Paint(cover.Pale(0.6f)), 0, 0.01f);
            x += thick + 0.006f;
        }
        return piece;
    }

    public static Stuff Foliage(SKColor green) => new(green, 0.25f, 8, new Pattern(1, 1, canvas =>
    {
        canvas.Clear(green);
        using var half = Patterns.Fill(green.Pale(0.18f));
        canvas.DrawRect(-0.5f, -0.5f, 0.5f, 1, half);
        using var rib = Patterns.Stroke(green.Pale(0.45f), 0.05f);
        canvas.DrawLine(0, -0.4f, 0, 0.5f, rib);
    }, once: true));
}
