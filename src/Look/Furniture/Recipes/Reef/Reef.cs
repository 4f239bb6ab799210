using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A home under the sea: lagoon green, coral pink and mother-of-pearl, and neighbours who drop in through the window.</summary>
public static partial class Reef
{
    private static readonly SKColor Lagoon = new(0x5C, 0xC4, 0xC4);
    private static readonly SKColor Coralline = new(0xFF, 0x96, 0x8A);
    private static readonly SKColor Nacre = new(0xFF, 0xF2, 0xEA);
    private static readonly SKColor Shellpink = new(0xFF, 0xBE, 0xC0);
    private static readonly SKColor Mauve = new(0xC6, 0xB0, 0xEC);
    private static readonly SKColor Kelp = new(0x72, 0xC0, 0x8C);
    private static readonly SKColor Beach = new(0xFB, 0xE4, 0xC2);
    private static readonly SKColor Whale = new(0x92, 0xA8, 0xEC);
    private static readonly SKColor Lemon = new(0xFF, 0xD7, 0x6A);
    private static readonly Stuff Pearl = new(Nacre, 0.9f, 22, Glow: 0.2f);
    private static readonly Stuff Coral = Paint(Coralline) with { Glow = 0.1f };
    private static readonly Stuff Water = Cloth(Lagoon, Ripples(new(0x74, 0xD0, 0xCE), new(0xB8, 0xEA, 0xE4), 0.44f));
    private static readonly Stuff Foam = Cloth(new(0xFF, 0xFC, 0xF8));
    private static readonly Stuff Sand = Paint(Beach);
    private static readonly Stuff Gold = Enamel(new(0xFA, 0xCB, 0x5C));
    private static readonly Stuff Bubble = new(new(0x9C, 0xD8, 0xE6), 0.9f, 26, new Pattern(0.2f, 0.2f, canvas => canvas.Clear(new SKColor(0xE6, 0xFA, 0xFF, 60))));

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Anemone(), Octopus(), Turtle(), Table(), HermitCrab(), Jellyfish(), TreasureWhale(), Seahorse(), Garden(), Helmet(), Clam(),
        Rug(), Window(), Shoal(), Mirror(), ClamAsleep(), ClamAwake(), ClamOpen(),
    ];

    public static readonly Wallpaper Wallpaper = new("reef-wallpaper", Deep(), new(0xFF, 0xFA, 0xF2));
    public static readonly Floor Floor = new("reef-floor", Sandbank());

    /// <summary>How wide a scallop shell is at a part of its height.</summary>
    private static float Girth(float up) => 0.24f + 0.76f * MathF.Sin(MathF.Min(1, up * 1.3f) * MathF.PI / 2);

    /// <summary>A ribbed shell standing on its hinge.</summary>
    private static Outline Scallop(float width, float height, int ribs) => Outline.Curve(t =>
    {
        if (t > 5.4f)
        {
            return new((-0.12f + 0.24f * (t - 5.4f) / 0.883f) * width, -height / 2);
        }
        var (s, c) = MathF.SinCos(t / 5.4f * MathF.PI);
        var r = 0.94f + 0.06f * MathF.Sqrt(MathF.Abs(MathF.Sin(t / 5.4f * MathF.PI * ribs)));
        return new(c * r * width / 2 * Girth(s), height * (s * r - 0.5f));
    }, ribs * 16, soften: 1);

    /// <summary>The upper half of a shell, hollow towards the front, with a rib to every wave of its rim.</summary>
    private static Model Valve(this Model piece, float x, float y, float z, float width, float height, int ribs, SKColor colour, float lean) => piece
        .Board(Scallop(width, height, ribs), x, y, z + height / 2, 0.05f * height, new(colour, 0.5f, 16, Fan(colour, width, height, ribs), 0.42f), 0.02f * height).Bend(p =>
        {
            var (across, up) = (p.X * 2 / width, p.Y / height + 0.5f);
            var rib = MathF.Abs(MathF.Sin(MathF.Atan2(up, across) * ribs));
            return p with { Z = p.Z - height * (0.2f * (1 - across * across) * (1 - 0.4f * up * up) - 0.025f * rib * up) };
        }).Lean(lean);

    private enum Eyes { Open, Shut, None }

    /// <summary>Eyes, rosy cheeks and a smile on a round body; it looks a little to the left.</summary>
    private static Pattern Face(float radius, SKColor skin, float up, float heading = 0.64f, Eyes eyes = Eyes.Open, SKColor? belly = null) => new(radius * MathF.Tau, radius * 6, canvas =>
    {
        canvas.Clear(skin);
        canvas.Translate(-heading * MathF.PI * radius, -radius * up);
        canvas.Scale(radius);
        if (belly is { } pale)
        {
            Pictures.Draw(canvas, pale, Shapes.Build(p => p.AddOval(new(-1.1f, 0.2f, 1.1f, 2.2f))));
        }
        using var line = Patterns.Stroke(Plum, 0.05f);
        foreach (var side in new[] { -1, 1 })
        {
            Pictures.Draw(canvas, skin.Mix(new(0xFF, 0x6E, 0x78), 0.5f), Shapes.Build(p => p.AddOval(new(side * 0.6f - 0.13f, 0.08f, side * 0.6f + 0.13f, 0.24f))));
            if (eyes == Eyes.Shut)
            {
                canvas.DrawArc(new(side * 0.36f - 0.14f, -0.2f, side * 0.36f + 0.14f, 0.04f), 20, 140, false, line);
            }
            else if (eyes == Eyes.Open)
            {
                Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddOval(new(side * 0.36f - 0.11f, -0.22f, side * 0.36f + 0.11f, 0.08f))));
                Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddCircle(side * 0.36f - 0.03f, -0.12f, 0.042f)));
            }
        }
        canvas.DrawArc(new(-0.15f, 0, 0.15f, 0.22f), 20, 140, false, line);
    });

    private static readonly Pattern SandDollar = Pictures.Once(2.2f, 2.2f, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xF6, 0xEC));
        using var line = Patterns.Stroke(new(0xEC, 0xC8, 0xB4), 0.022f);
        using var dot = Patterns.Fill(new(0xEC, 0xC8, 0xB4));
        for (var i = 0; i < 5; i++)
        {
            canvas.DrawOval(0, -0.36f, 0.13f, 0.3f, line);
            canvas.DrawOval(0, -0.36f, 0.06f, 0.22f, line);
            canvas.DrawCircle(0, -0.78f, 0.03f, dot);
            canvas.RotateDegrees(36);
            canvas.DrawCircle(0, -0.72f, 0.024f, dot);
            canvas.RotateDegrees(36);
        }
        canvas.DrawCircle(0, 0, 0.04f, dot);
    });

    private static readonly Pattern SeaFan = Pictures.Once(1.2f, 1.2f, canvas =>
    {
        canvas.Clear(Mauve.Pale(0.25f));
        using var vein = Patterns.Stroke(Mauve.Deep(0.35f), 0.03f);
        using var twig = Patterns.Stroke(Mauve.Deep(0.2f), 0.018f);
        for (var i = 0; i < 9; i++)
        {
            var (s, c) = MathF.SinCos((i + 1) * MathF.PI / 10);
            canvas.DrawLine(0, 0.5f, c * 0.6f, 0.5f - s * 1.2f, vein);
            for (var t = 0.3f; t < 1; t += 0.2f)
            {
                var (x, y) = (c * 0.6f * t, 0.5f - s * 1.2f * t);
                canvas.DrawLine(x, y, x + 0.09f, y - 0.09f, twig);
                canvas.DrawLine(x, y, x - 0.09f, y - 0.09f, twig);
            }
        }
    });

    private static readonly Pattern Maze = new(0.28f, 0.28f, canvas =>
    {
        var green = new SKColor(0x9C, 0xDC, 0xB4);
        canvas.Clear(green);
        using var groove = Patterns.Stroke(green.Deep(0.4f), 0.022f);
        canvas.DrawArc(new(-0.14f, -0.14f, 0, 0), 0, 180, false, groove);
        canvas.DrawArc(new(0, -0.14f, 0.14f, 0), 180, 180, false, groove);
        canvas.DrawArc(new(-0.14f, 0, 0, 0.14f), 180, 180, false, groove);
        canvas.DrawArc(new(0, 0, 0.14f, 0.14f), 0, 180, false, groove);
    });

    private static readonly Pattern Porthole = Pictures.Once(0.4f, 0.4f, canvas => canvas.Clear(Lagoon.Pale(0.35f)));

    /// <summary>A fish, nose to the glass.</summary>
    private static readonly Pattern Visitor = Pictures.Once(0.5f, 0.5f, canvas =>
    {
        canvas.Clear(Lagoon.Pale(0.35f));
        Pictures.Draw(canvas, Coralline, Shapes.Build(p => p.AddOval(new(-0.16f, -0.14f, 0.16f, 0.18f))));
        Pictures.Draw(canvas, Coralline, Shapes.Build(p => { p.AddPoly([new(-0.13f, 0), new(-0.24f, -0.08f), new(-0.24f, 0.1f)]); p.AddPoly([new(0.13f, 0), new(0.24f, 0.1f), new(0.24f, -0.08f)]); }));
        Pictures.Draw(canvas, Coralline.Deep(0.2f), Shapes.Build(p => p.AddPoly([new(-0.05f, -0.12f), new(0, -0.22f), new(0.07f, -0.12f)])));
        foreach (var x in new[] { -0.075f, 0.075f })
        {
            Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddCircle(x, -0.02f, 0.058f)));
            Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddCircle(x * 0.9f, -0.015f, 0.034f)));
        }
        using var lips = Patterns.Stroke(new(0xFF, 0xE0, 0xD6), 0.022f);
        canvas.DrawOval(0, 0.095f, 0.035f, 0.028f, lips);
    });

    private static readonly Pattern Ray = Pictures.Once(3.2f, 3.2f, canvas =>
    {
        canvas.Clear(new SKColor(0x8A, 0xA4, 0xEC));
        canvas.RotateDegrees(45);
        Pictures.Draw(canvas, new(0xA6, 0xBA, 0xF4), Shapes.Build(p => p.AddOval(new(-0.62f, -0.7f, 0.62f, 0.62f))));
        using var line = Patterns.Stroke(Plum, 0.036f);
        foreach (var side in new[] { -1, 1 })
        {
            Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddOval(new(side * 0.28f - 0.07f, 0.18f, side * 0.28f + 0.07f, 0.42f))));
            Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddOval(new(side * 0.28f - 0.035f, 0.22f, side * 0.28f + 0.01f, 0.3f))));
            Pictures.Draw(canvas, Coralline.WithAlpha(190), Shapes.Build(p => p.AddOval(new(side * 0.47f - 0.09f, 0.38f, side * 0.47f + 0.09f, 0.5f))));
            foreach (var (x, y, size) in new[] { (0.72f, -0.16f, 0.09f), (0.94f, 0.06f, 0.07f), (1.16f, 0.14f, 0.06f), (0.9f, -0.28f, 0.05f), (0.2f, -0.44f, 0.07f), (0.36f, -0.24f, 0.05f) })
            {
                Pictures.Draw(canvas, new(0xD6, 0xE2, 0xFF), Shapes.Build(p => p.AddCircle(side * x, y, size)));
            }
        }
        canvas.DrawArc(new(-0.14f, 0.26f, 0.14f, 0.5f), 20, 140, false, line);
    });

    /// <summary>The neighbour opposite is very large and waves every morning.</summary>
    private static readonly Pattern Outlook = Pictures.Once(1.6f, 1.54f, canvas =>
    {
        using var sea = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -0.77f), new(0, 0.77f), [new(0xC2, 0xF2, 0xEC), new(0x6E, 0xC8, 0xD4), new(0x4E, 0x9E, 0xC4)], SKShaderTileMode.Clamp) };
        canvas.DrawPaint(sea);
        using var ray = Patterns.Fill(SKColors.White.WithAlpha(60));
        foreach (var (x, w) in new[] { (-0.5f, 0.16f), (-0.14f, 0.1f), (0.3f, 0.2f) })
        {
            using var path = Shapes.Build(p => p.AddPoly([new(x, -1), new(x + w, -1), new(x + w * 2.4f - 0.4f, 1), new(x - 0.5f, 1)]));
            canvas.DrawPath(path, ray);
        }
        Pictures.Draw(canvas, new(0x7C, 0xA4, 0xDC), Shapes.Build(p => { p.AddOval(new(-0.4f, -0.3f, 0.3f, 0.06f)); p.AddPoly([new(0.24f, -0.14f), new(0.56f, -0.36f), new(0.5f, -0.14f), new(0.6f, 0.02f)]); }));
        Pictures.Draw(canvas, new(0xE6, 0xF2, 0xFA), Shapes.Build(p => p.AddOval(new(-0.36f, -0.1f, 0.1f, 0.06f))));
        Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddCircle(-0.24f, -0.13f, 0.022f)));
        foreach (var (x, y, colour) in new[] { (0.3f, 0.24f, Lemon), (0.46f, 0.34f, Coralline), (0.14f, 0.36f, Lemon) })
        {
            Pictures.Draw(canvas, colour, Shapes.Build(p => { p.AddOval(new(x - 0.07f, y - 0.04f, x + 0.06f, y + 0.04f)); p.AddPoly([new(x + 0.04f, y), new(x + 0.11f, y - 0.04f), new(x + 0.11f, y + 0.04f)]); }));
        }
        foreach (var (x, height, colour) in new[] { (-0.5f, 0.5f, Kelp), (-0.4f, 0.36f, Kelp.Pale(0.2f)), (-0.2f, 0.26f, Coralline), (0.5f, 0.3f, Mauve) })
        {
            Pictures.Draw(canvas, colour, Shapes.Blade(x, 0.8f, height, 0.08f, 4));
        }
        Pictures.Draw(canvas, Beach, Shapes.Build(p => p.AddOval(new(-1.2f, 0.58f, 1.2f, 1.6f))));
    });
}
