using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A snowed-in mountain hut: logs, wool and plaid round a tiled stove.</summary>
public static partial class Cabin
{
    private static readonly SKColor Berry = new(0xE2, 0x5F, 0x60);
    private static readonly SKColor Fir = new(0x6C, 0xB4, 0x9C);
    private static readonly SKColor Bark = new(0xC6, 0x8B, 0x60);
    private static readonly SKColor Cut = new(0xF8, 0xD8, 0xA8);
    private static readonly SKColor Fleece = new(0xFF, 0xF5, 0xE6);
    private static readonly SKColor Cocoa = new(0x9A, 0x62, 0x44);
    private static readonly SKColor Coal = new(0x6B, 0x4F, 0x66);
    private static readonly Stuff Trunk = Timber(Bark);
    private static readonly Stuff Larch = Timber(new(0xEE, 0xBA, 0x80));
    private static readonly Stuff Rings = new(Cut, 0.15f, Pattern: GrowthRings(0.3f), Rim: 0.6f);
    private static readonly Stuff Slice = new(Bark, 0.2f, Pattern: GrowthRings(0.94f));
    private static readonly Stuff Snow = new(new(0xFA, 0xFC, 0xFF), 0.2f, 6, Glow: 0.25f, Rim: 0.45f);
    private static readonly Stuff Red = Enamel(Berry);
    private static readonly Stuff Iron = Paint(Coal);
    private static readonly Stuff Felt = Cloth(Fir);
    private static readonly Stuff Wool = new(Fleece, 0.1f, 5, Glow: 0.25f);
    private static readonly Stuff Rough = Cloth(Bark, Cracks(Bark));
    private static readonly Stuff Staves = Cloth(Cut, Barrel(new(0xEE, 0xBA, 0x80)));
    private static readonly Stuff Plaid = Cloth(Berry, Tartan(new(0xEE, 0x76, 0x72), new(0xC9, 0x48, 0x52), Fleece, 0.52f));
    private static readonly Stuff Chunky = Cloth(Fleece, Stitches(0.17f));
    private static readonly Stuff RedKnit = Cloth(Berry, Patterns.Knit(new(0xEC, 0x70, 0x6C), 0.1f));
    private static readonly Stuff Tiled = new(Fir, 0.5f, 18, StoveTiles(0.4f), Lay: Lay.Level);
    private static readonly Stuff Glazed = Enamel(Fir.Pale(0.12f));

    /// <summary>The star of the hut's jumpers.</summary>
    private static readonly string[] Star =
    [
        "...r.....r....",
        "...rr...rr....",
        "...rrr.rrr....",
        "rrr.rr.rr.rrr.",
        ".rrr.r.r.rrr..",
        "..rrr...rrr...",
        "......g......g",
        "..rrr...rrr...",
        ".rrr.r.r.rrr..",
        "rrr.rr.rr.rrr.",
        "...rrr.rrr....",
        "...rr...rr....",
        "...r.....r....",
        "..............",
    ];

    public static IReadOnlyList<Model> All =>
    [
        Bed(), RockingChair(), CableCar(), Table(), Stool(), Wardrobe(), Stove(), Lamp(), Skis(), Firewood(), Snowman(), SnowGlobe(), Rug(), Window(), Cuckoo(), Moose(),
    ];

    public static readonly Wallpaper Wallpaper = new("cabin-wallpaper", Knitted(0.06f, new(0xFF, 0xF4, 0xE3), new(0xF5, 0xA0, 0x96), new(0xF6, 0xC2, 0x7E), Jumper()), new(0xFF, 0xF8, 0xEC), LogWall(), 1.1f);
    public static readonly Floor Floor = new("cabin-floor", Slices());
    private static readonly Stuff Pane = new(new(0xBF, 0xE6, 0xF4), 0, Pattern: Pictures.Mirror(0.7f, 1), Glow: 0.4f, Rim: 0.8f);

    private static readonly Stuff Clear = new(new(0xBF, 0xE6, 0xF4), 0, Pattern: Pictures.Once(0.66f, 1.08f, canvas =>
    {
        canvas.Clear(new SKColor(0xD6, 0xF0, 0xFA, 70));
        using var gleam = Patterns.Fill(SKColors.White.WithAlpha(110));
        using var path = Shapes.Build(p => p.AddPoly([new(0.02f, -0.6f), new(0.2f, -0.6f), new(-0.16f, 0.6f), new(-0.34f, 0.6f)]));
        canvas.DrawPath(path, gleam);
    }), Glow: 0.6f, Rim: 0);

    private static readonly Stuff Birch = Paint(new(0xFA, 0xEF, 0xE0)) with
    {
        Pattern = new Pattern(0.4f, 0.5f, canvas =>
    {
        canvas.Clear(new SKColor(0xFB, 0xF1, 0xE2));
        using var mark = Patterns.Stroke(new(0xB2, 0x95, 0x8C), 0.02f);
        canvas.DrawLine(-0.16f, -0.16f, -0.06f, -0.16f, mark);
        canvas.DrawLine(0.02f, 0.02f, 0.1f, 0.02f, mark);
        canvas.DrawLine(-0.1f, 0.17f, -0.02f, 0.17f, mark);
    })
    };

    private static readonly Stuff Glass = new(new(0xD8, 0xF0, 0xFA), 0.9f, 30, Pictures.Once(0.1f, 0.1f, canvas => canvas.Clear(new SKColor(0xE8, 0xF8, 0xFF, 60))), Rim: 0.8f);
    private static readonly SKColor Toffee = new(0xE6, 0xB0, 0x7A);
    private static readonly Stuff Bear = Cloth(Toffee);
    private static readonly Stuff Nut = Cloth(new(0xC9, 0x92, 0x68));
}
