using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Rattan, bamboo and very large leaves. Look closely: there are frogs.</summary>
public static partial class Jungle
{
    private static readonly SKColor Fern = new(0x63, 0xBE, 0x78);
    private static readonly SKColor Deep = new(0x3E, 0x9F, 0x7C);
    private static readonly SKColor Lime = new(0xA6, 0xDB, 0x5E);
    private static readonly SKColor Cane = new(0xE6, 0xCB, 0x83);
    private static readonly SKColor Reed = new(0xE8, 0xB8, 0x78);
    private static readonly SKColor Bloom = new(0xFF, 0x8F, 0xA6);
    private static readonly SKColor Mango = new(0xFF, 0xB4, 0x55);
    private static readonly SKColor Milk = new(0xFF, 0xFC, 0xF4);
    private static readonly Stuff Bamboo = Paint(Cane) with { Pattern = Nodes(Cane) };
    private static readonly Stuff Rattan = Cloth(Reed, Weave(Reed.Pale(0.12f), 0.24f));
    private static readonly Stuff Teak = Timber(DarkWood);
    private static readonly Stuff Nut = Paint(new(0xA8, 0x72, 0x50));
    private static readonly Stuff White = Cloth(Milk);
    private static readonly Stuff Pink = Cloth(Bloom);
    private static readonly Stuff Ink = Paint(Plum);
    private static readonly Stuff Foam = new(SKColors.White, 0, Glow: 0.5f, Rim: 0.25f);
    private static readonly Stuff Water = Enamel(new(0x9C, 0xE0, 0xE4));
    private static readonly Vector3 Ahead = Vector3.Normalize(new(-1, -1, 0));
    private static readonly Vector3 Aside = Vector3.Normalize(new(1, -1, 0));
    public static readonly Wallpaper Wallpaper = new("jungle-wallpaper", Thicket(new(0xE9, 0xF4, 0xDA)), new(0xFF, 0xF8, 0xE8), Canes(Cane.Pale(0.25f)), 1.05f);
    public static readonly Floor Floor = new("jungle-floor", Hexagons(new(0xEE, 0xB4, 0x92), 0.42f));

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Hammock(), PeacockChair(), LilyTable(), DrumStool(), Cabinet(), FlowerLamp(), CoconutTub(), Parrot(), Monstera(), Sloth(), Choir(),
        Rug(), Window(), SunMirror(), Liana(),
    ];

    /// <summary>Woven rays that open from the seat like a tail of feathers.</summary>
    private static readonly Pattern Fan = Pictures.Once(1.3f, 1.6f, canvas =>
    {
        canvas.Clear(Reed.Pale(0.45f));
        using var ray = Patterns.Stroke(Reed.Deep(0.25f), 0.024f);
        using var ring = Patterns.Stroke(Reed.Deep(0.4f), 0.03f);
        for (var i = 0; i <= 20; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 20);
            canvas.DrawLine(c * 0.16f, 0.5f - s * 0.16f, c * 0.98f, 0.5f - s * 1.2f, ray);
        }
        foreach (var r in new[] { 0.3f, 0.56f, 0.84f, 1.1f })
        {
            canvas.DrawOval(0, 0.5f, r * 0.72f, r, ring);
        }
    });

    private static readonly Pattern Scales = new(0.12f, 0.12f, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xC8, 0x58));
        using var line = Patterns.Stroke(new(0xE0, 0x92, 0x3E), 0.014f);
        canvas.DrawLine(-0.06f, -0.06f, 0.06f, 0.06f, line);
        canvas.DrawLine(-0.06f, 0.06f, 0.06f, -0.06f, line);
    });

    private static readonly Pattern PadVeins = Pictures.Once(2, 2, canvas =>
    {
        canvas.Clear(Fern.Pale(0.12f));
        using var vein = Patterns.Stroke(Fern.Pale(0.45f), 0.022f);
        for (var i = 0; i < 14; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 14 + 0.2f);
            canvas.DrawLine(0, 0, c, s, vein);
        }
    });

    private static readonly Pattern Zigzag = new(0.2f, 0.34f, canvas =>
    {
        canvas.Clear(Coral);
        using var line = Patterns.Stroke(Sunny, 0.05f);
        using var other = Patterns.Stroke(Teal, 0.035f);
        Patterns.Repeat(canvas, 0.2f, 0.34f, () =>
        {
            canvas.DrawLine(-0.1f, 0.06f, 0, -0.06f, line);
            canvas.DrawLine(0, -0.06f, 0.1f, 0.06f, line);
            canvas.DrawLine(-0.1f, 0.14f, 0, 0.02f, other);
            canvas.DrawLine(0, 0.02f, 0.1f, 0.14f, other);
        });
    });

    private static readonly Pattern Husk = new(0.5f, 0.5f, canvas =>
    {
        var shell = new SKColor(0xA9, 0x76, 0x54);
        canvas.Clear(shell);
        var random = new Random(8);
        for (var i = 0; i < 40; i++)
        {
            using var hair = Patterns.Stroke((i % 2 == 0 ? shell.Pale(0.3f) : shell.Deep(0.4f)).WithAlpha(120), 0.01f);
            var (x, y, lean) = (random.NextSingle() * 0.5f - 0.25f, random.NextSingle() * 0.5f - 0.25f, random.NextSingle() * 0.06f - 0.03f);
            Patterns.Repeat(canvas, 0.5f, 0.5f, () => canvas.DrawLine(x, y, x + lean, y + 0.14f, hair));
        }
    });

    /// <summary>A waterfall between green hills, and somebody with a large beak.</summary>
    private static readonly Pattern Rainforest = Pictures.Once(1.6f, 1.8f, canvas =>
    {
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -0.9f), new(0, 0.5f), [new(0xAE, 0xE6, 0xEA), new(0xFF, 0xF6, 0xD6)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(-0.8f, -0.9f, 1.6f, 1.8f, sky);
        Pictures.Draw(canvas, Sunny.Pale(0.45f), Shapes.Build(p => p.AddCircle(-0.4f, -0.4f, 0.16f)));
        Pictures.Draw(canvas, Mint.Mix(Fern, 0.3f), Shapes.Build(p => { p.AddCircle(-0.5f, 0.55f, 0.62f); p.AddCircle(0.62f, 0.5f, 0.72f); }));
        Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddRoundRect(new(-0.02f, -0.06f, 0.2f, 0.9f), 0.08f, 0.08f)));
        using var fall = Patterns.Stroke(new(0x9C, 0xDD, 0xE6), 0.02f);
        canvas.DrawLine(0.05f, 0.04f, 0.05f, 0.8f, fall);
        canvas.DrawLine(0.12f, 0.1f, 0.12f, 0.8f, fall);
        Pictures.Draw(canvas, Fern, Shapes.Build(p => { p.AddCircle(-0.62f, 0.86f, 0.42f); p.AddCircle(-0.1f, 1.02f, 0.36f); p.AddCircle(0.5f, 0.98f, 0.42f); }));
        using var branch = Patterns.Stroke(DarkWood, 0.045f);
        canvas.DrawLine(0.16f, 0.24f, 0.8f, 0.14f, branch);
        Pictures.Draw(canvas, Plum, Shapes.Build(p => { p.AddOval(new(0.38f, -0.14f, 0.62f, 0.2f)); p.AddCircle(0.44f, -0.16f, 0.12f); p.AddPoly([new(0.54f, 0.08f), new(0.7f, 0.38f), new(0.6f, 0.4f)]); }));
        Pictures.Draw(canvas, Milk, Shapes.Build(p => p.AddCircle(0.41f, -0.14f, 0.08f)));
        Pictures.Draw(canvas, Mango, Shapes.Blade(0.38f, -0.16f, 0.34f, 0.16f, -98));
        Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddCircle(0.42f, -0.18f, 0.022f)));
        foreach (var (x, y, length, turn) in new[] { (-0.8f, -0.9f, 0.7f, 150f), (-0.8f, -0.7f, 0.55f, 110f), (0.8f, -0.9f, 0.6f, 215f), (-0.8f, 0.9f, 0.6f, 30f) })
        {
            Pictures.Draw(canvas, Deep, Shapes.Blade(x, y, length, 0.2f, turn));
        }
    });
}
