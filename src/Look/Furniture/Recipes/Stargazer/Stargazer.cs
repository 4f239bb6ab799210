using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A dreamer's room: night blue and moon yellow, rockets, planets and a kind robot.</summary>
public static partial class Stargazer
{
    private static readonly SKColor Night = new(0x5C, 0x6A, 0xBC);
    private static readonly SKColor Dusk = new(0x9A, 0xA2, 0xE6);
    private static readonly SKColor Moon = new(0xFF, 0xDF, 0x8E);
    private static readonly SKColor Chalk = new(0xFF, 0xFA, 0xF4);
    private static readonly Stuff Blue = Paint(Night);
    private static readonly Stuff White = Paint(Chalk);
    private static readonly Stuff Yellow = Cloth(Moon);
    private static readonly Stuff Cloud = new(new(0xFB, 0xFB, 0xFF), 0.1f, 5, Glow: 0.25f, Rim: 0.6f);
    private static readonly Stuff Velvet = Cloth(Night);
    private static readonly Stuff Linen = Cloth(Dusk);
    private static readonly Stuff Heaven = Cloth(Night, Constellations(Night, 1.5f));
    private static readonly Stuff Ember = Enamel(Coral);
    private static readonly Stuff Shine = Lit(new(0xFF, 0xE4, 0x96));

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Sofa(), Stool(), Table(), Wardrobe(), Chest(), Desk(), Lamp(), Telescope(), Robot(), BlackHole(), Plant(), Rug(), Window(), Lights(), Shelf(),
    ];

    public static readonly Wallpaper Wallpaper = new("stargazer-wallpaper", Nightfall(), new(0xFF, 0xFA, 0xF4));
    public static readonly Floor Floor = new("stargazer-floor", Constellations(new(0xB0, 0xB4, 0xEE), 2.4f));

    private static readonly Stuff Sleeper = Cloth(Moon, Pictures.Once(1.4f, 1.4f, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xDE, 0x8C));
        canvas.Translate(0, -0.32f);
        DrawFace(canvas, Plum, awake: false);
    })) with
    { Glow = 0.6f };

    private static readonly Stuff Beam = new(new(0xFF, 0xED, 0xB4), 0, Glow: 0.9f, Rim: 0.4f);

    private static readonly Pattern Orbits = Pictures.Once(2.1f, 2.1f, canvas =>
    {
        canvas.Clear(Night);
        using var path = Patterns.Stroke(Moon.WithAlpha(210), 0.018f);
        foreach (var r in new[] { 0.42f, 0.61f, 0.78f })
        {
            canvas.DrawCircle(0, 0, r, path);
        }
        Sparkle(canvas, 40, 1.9f, 1.9f, 0.009f);
    });

    /// <summary>As high as the rocket, painted from its foot upwards.</summary>
    private static readonly Pattern Hull = new(0.5f, 3.2f, canvas => Patterns.Repeat(canvas, 0.5f, 3.2f, () =>
    {
        foreach (var (from, to, colour) in new[] { (0, 0.62f, Night), (0.62f, 0.71f, Moon), (0.71f, 2.36f, SKColors.White), (2.36f, 2.45f, Moon), (2.45f, 3.2f, Coral) })
        {
            using var paint = Patterns.Fill(colour);
            canvas.DrawRect(-0.5f, -to, 1, to - from, paint);
        }
    }));

    private static readonly Pattern Radar = Pictures.Once(0.56f, 0.56f, canvas =>
    {
        canvas.Clear(new SKColor(0x3E, 0x8E, 0x92));
        using var line = Patterns.Stroke(Mint.WithAlpha(190), 0.01f);
        canvas.DrawCircle(0, 0, 0.1f, line);
        canvas.DrawCircle(0, 0, 0.19f, line);
        canvas.DrawLine(-0.3f, 0, 0.3f, 0, line);
        canvas.DrawLine(0, -0.3f, 0, 0.3f, line);
        Pictures.Draw(canvas, Mint.WithAlpha(110), Shapes.Build(p => p.AddPoly([default, new(0.3f, -0.3f), new(0.08f, -0.34f)])));
        Pictures.Draw(canvas, Butter, Shapes.Star(0.12f, -0.1f, 0.09f));
        Pictures.Draw(canvas, Coral, Shapes.Heart(-0.13f, 0.08f, 0.08f));
    });

    private static readonly Pattern Whirl = Pictures.Once(0.96f, 0.96f, canvas =>
    {
        using var deep = new SKPaint { Shader = SKShader.CreateRadialGradient(default, 0.46f, [new(0x3A, 0x2E, 0x66), new(0x58, 0x48, 0x98), new(0x9A, 0x7C, 0xD8)], [0.1f, 0.5f, 1], SKShaderTileMode.Clamp) };
        canvas.DrawRect(-0.5f, -0.5f, 1, 1, deep);
        for (var arm = 0; arm < 4; arm++)
        {
            using var glow = Patterns.Stroke((arm % 2 == 0 ? new SKColor(0xFF, 0xB7, 0xC6) : Moon).WithAlpha(170), 0.022f);
            using var line = new SKPathBuilder();
            for (var i = 0; i <= 30; i++)
            {
                var (s, c) = MathF.SinCos(arm * MathF.PI / 2 + i * 0.11f);
                var r = 0.07f + i * 0.0125f;
                if (i == 0)
                {
                    line.MoveTo(c * r, s * r);
                }
                else
                {
                    line.LineTo(c * r, s * r);
                }
            }
            using var path = line.Detach();
            canvas.DrawPath(path, glow);
        }
        Sparkle(canvas, 30, 0.9f, 0.9f);
    });
}
