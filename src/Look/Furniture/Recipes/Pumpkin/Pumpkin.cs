using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>The cosiest night of autumn: pumpkins, candles and friendly ghosts in plum and orange.</summary>
public static partial class Pumpkin
{
    private static readonly SKColor Orange = new(0xFF, 0xA0, 0x56);
    private static readonly SKColor Dusk = new(0x9C, 0x7C, 0xC8);
    private static readonly SKColor Night = new(0x6E, 0x56, 0x98);
    private static readonly SKColor Moss = new(0x8E, 0xB8, 0x6C);
    private static readonly SKColor Candlelight = new(0xFF, 0xE0, 0x8A);
    private static readonly SKColor Bark = new(0xB0, 0x7E, 0x6E);
    private static readonly Stuff Velvet = Cloth(Night) with { Gloss = 0.2f };
    private static readonly Stuff Mauve = Cloth(Dusk);
    private static readonly Stuff Ginger = Cloth(Orange);
    private static readonly Stuff Linen = Cloth(new(0xFF, 0xF8, 0xEC));
    private static readonly Stuff Wood = Timber(Bark);
    private static readonly Stuff Stalk = Paint(Moss);
    private static readonly Stuff Gold = Enamel(new(0xF6, 0xC4, 0x5C));
    private static readonly Stuff Iron = Enamel(new(0x62, 0x52, 0x80));
    private static readonly Stuff Wax = new(new(0xFF, 0xF4, 0xDE), 0.2f, 8, Glow: 0.35f);
    private static readonly Stuff Fire = Lit(new(0xFF, 0xD0, 0x62)) with { Glow = 0.95f, Rim = 0.4f };
    private static readonly Stuff Sheet = new(new(0xFF, 0xFD, 0xFA), 0.1f, 5, Glow: 0.5f, Rim: 0.45f);
    private static readonly Stuff Leaves = Cloth(Dusk, FallingLeaves(new(0x86, 0x6A, 0xB4), 0.9f));

    public static IReadOnlyList<Model> All =>
    [
        Bed(), BatSofa(), CatChair(), Cauldron(), Cupboard(), Ghost(), Lanterns(), Candles(), Laundry(), MoonBat(), Hedgehog(), Barrow(),
        Rug(), Window(), Garland(), Broom(), LanternAsleep(), LanternAwake(), LanternOpen(),
    ];

    public static readonly Wallpaper Wallpaper = new("pumpkin-wallpaper", Patch(), new(0xFF, 0xF6, 0xF0));
    public static readonly Floor Floor = new("pumpkin-floor", Boards(new(0xE6, 0xBC, 0x9C)));

    /// <summary>Ribs round a ball and a dimple on top of it.</summary>
    private static Vector3 Ribbed(Vector3 p, float radius, float squash, int ribs)
    {
        var groove = 1 - MathF.Abs(MathF.Sin(MathF.Atan2(p.Y, p.X) * ribs / 2));
        var (rib, up) = (1 - 0.09f * groove * groove, MathF.Max(0, p.Z / (radius * squash) - 1));
        return new(p.X * rib, p.Y * rib, p.Z - 0.26f * radius * up * MathF.Exp(-9 * (p.X * p.X + p.Y * p.Y) / (radius * radius)));
    }

    /// <summary>A gourd with its stalk, and a face if there is a candle in it.</summary>
    private static Model Lantern(this Model piece, float x, float y, float z, float radius, SKColor colour, int face, float squash = 0.8f, float heading = 0.66f) => piece
        .Ball(x, y, z, radius, new(colour, 0.4f, 14, Rind(radius, colour, face, heading: heading), face < 0 ? 0 : 0.25f, Rim: 0.6f), squash).Bend(p => Ribbed(p, radius, squash, 10))
        .Bow(new(x, y, z + radius * (squash * 2 - 0.3f)), new(x, y, z + radius * (squash * 2 + 0.2f)), new(x + radius * 0.26f, y + radius * 0.1f, z + radius * (squash * 2 + 0.28f)), radius * 0.13f, Stalk, radius * 0.1f);

    /// <summary>Somebody small has signed the table top.</summary>
    private static readonly Pattern Web = Pictures.Once(2.1f, 2.1f, canvas =>
    {
        canvas.Clear(new SKColor(0xE6, 0xB0, 0x88));
        using var thread = Patterns.Stroke(new(0xFF, 0xEA, 0xD2), 0.02f);
        for (var i = 0; i < 12; i++)
        {
            canvas.DrawLine(0, 0, 0, -1, thread);
            foreach (var radius in new[] { 0.6f, 0.74f, 0.88f })
            {
                using var sag = Shapes.Build(p =>
                {
                    p.MoveTo(0, -radius);
                    p.QuadTo(radius * 0.23f, -radius * 0.86f, radius * 0.5f, -radius * 0.866f);
                    p.QuadTo(radius * 0.23f, -radius * 0.86f, 0, -radius);
                });
                canvas.DrawPath(sag, thread);
            }
            canvas.RotateDegrees(30);
        }
    });

    private static readonly Pattern Moon = Pictures.Once(0.4f, 0.4f, canvas =>
    {
        using var disc = Shapes.Build(p => p.AddCircle(0, 0, 0.15f));
        using var bite = Shapes.Build(p => p.AddCircle(0.08f, -0.04f, 0.13f));
        canvas.Save();
        canvas.ClipPath(bite, SKClipOperation.Difference, antialias: true);
        using var paint = Patterns.Fill(new(0xFF, 0xF0, 0xB4));
        canvas.DrawPath(disc, paint);
        canvas.Restore();
    });

    private static readonly Pattern Spines = new(0.09f, 0.14f, canvas =>
    {
        canvas.Clear(Bark.Deep(0.3f));
        using var spine = Patterns.Stroke(new(0xE6, 0xC4, 0xA4), 0.018f);
        canvas.DrawLine(0, -0.04f, 0, 0.045f, spine);
    });

    private static readonly Pattern Wrapper = Pictures.Once(1.5f, 1.6f, canvas =>
    {
        canvas.Clear(Dusk);
        using var stripe = Patterns.Stroke(Cream, 0.05f);
        foreach (var side in new[] { -1, 1 })
        {
            for (var i = -2; i <= 2; i++)
            {
                canvas.DrawLine(side * 0.06f, i * 0.11f, side * 0.6f, i * 0.28f, stripe);
            }
        }
    });

    private static readonly Pattern Swirl = Pictures.Once(2, 2, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xF6, 0xE6));
        for (var i = 0; i < 8; i++)
        {
            var from = i * MathF.Tau / 8;
            Pictures.Draw(canvas, i % 2 == 0 ? Orange : Dusk, Shapes.Build(p =>
            {
                p.MoveTo(0, 0);
                for (var k = 1; k <= 16; k++)
                {
                    var (s, c) = MathF.SinCos(from + k * 0.1f);
                    p.LineTo(c * k / 16f, s * k / 16f);
                }
                for (var k = 16; k > 0; k--)
                {
                    var (s, c) = MathF.SinCos(from + k * 0.1f + 0.46f);
                    p.LineTo(c * k / 16f, s * k / 16f);
                }
            }));
        }
        using var rim = Patterns.Stroke(new(0xFF, 0xF6, 0xE6), 0.07f);
        canvas.DrawCircle(0, 0, 0.87f, rim);
    });

    /// <summary>Everyone is already on the way to the party.</summary>
    /// <summary>Before the panes, so that it shines however dark they are.</summary>
    private static readonly Pattern Moonlight = Pictures.Once(1.36f, 1.78f, canvas =>
    {
        Pictures.Draw(canvas, new(0xFF, 0xF2, 0xC4, 70), Shapes.Build(p => p.AddCircle(0.18f, -0.3f, 0.46f)));
        Pictures.Draw(canvas, new(0xFF, 0xF2, 0xC4), Shapes.Build(p => p.AddCircle(0.18f, -0.3f, 0.34f)));
        Pictures.Draw(canvas, new(0x5A, 0x46, 0x90), BatPath(0.14f, -0.3f, 0.4f));
    });

    private static readonly Pattern Moonrise = Pictures.Once(1.36f, 1.78f, canvas =>
    {
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -0.9f), new(0, 0.8f), [new(0x6A, 0x5C, 0xB4), new(0xB4, 0x86, 0xC6), new(0xFF, 0xB8, 0x8A)], SKShaderTileMode.Clamp) };
        canvas.DrawPaint(sky);
        foreach (var (x, y, size) in new[] { (-0.5f, -0.6f, 0.07f), (-0.3f, -0.2f, 0.05f), (0.56f, 0.16f, 0.05f), (-0.56f, 0.1f, 0.05f), (-0.16f, -0.74f, 0.05f) })
        {
            Pictures.Draw(canvas, Cream, Shapes.Star(x, y, size, 4, 0.4f));
        }
        Pictures.Draw(canvas, new(0x5A, 0x46, 0x90), BatPath(-0.36f, -0.02f, 0.24f));
        Pictures.Draw(canvas, new(0x9A, 0x76, 0xB8), Shapes.Build(p => p.AddOval(new(-1.1f, 0.42f, 0.5f, 1.6f))));
        Pictures.Draw(canvas, new(0x7A, 0x5C, 0xA4), Shapes.Build(p => p.AddOval(new(-0.3f, 0.52f, 1.3f, 1.7f))));
        foreach (var (x, y) in new[] { (-0.42f, 0.62f), (-0.1f, 0.72f), (0.4f, 0.7f) })
        {
            Pictures.Draw(canvas, Orange, Shapes.Build(p => p.AddOval(new(x - 0.07f, y - 0.05f, x + 0.07f, y + 0.05f))));
        }
    });

    /// <summary>Half a cell of maple leaf, its stalk down.</summary>
    private static readonly Vector2[] Maple =
    [
        new(-0.03f, -0.5f), new(0.03f, -0.5f), new(0.04f, -0.26f), new(0.28f, -0.3f), new(0.22f, -0.14f), new(0.46f, 0.06f), new(0.28f, 0.1f), new(0.3f, 0.28f), new(0.12f, 0.16f),
        new(0, 0.5f), new(-0.12f, 0.16f), new(-0.3f, 0.28f), new(-0.28f, 0.1f), new(-0.46f, 0.06f), new(-0.22f, -0.14f), new(-0.28f, -0.3f), new(-0.04f, -0.26f),
    ];
}
