using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A summer house by the sea: white and blue boards, rope, shells and sailcloth, with a dash of coral.</summary>
public static partial class Harbour
{
    private static readonly SKColor Marine = new(0x66, 0xAD, 0xDF);
    private static readonly SKColor Mist = new(0xCB, 0xE7, 0xF5);
    private static readonly SKColor Chalk = new(0xFF, 0xFC, 0xF6);
    private static readonly SKColor Hemp = new(0xEC, 0xCF, 0x9C);
    private static readonly Stuff White = Paint(Chalk);
    private static readonly Stuff Blue = Paint(Marine);
    private static readonly Stuff Red = Paint(Coral);
    private static readonly Stuff Oak = Timber(DarkWood);
    private static readonly Stuff Drift = Timber(new(0xEE, 0xCB, 0x98));
    private static readonly Stuff Linen = Cloth(Chalk);
    private static readonly Stuff Rope = Cloth(Hemp, Twist(Hemp));
    private static readonly Stuff Striped = Cloth(Marine, Patterns.Stripes(Chalk, new(0x7E, 0xBD, 0xE8), 0.26f, lengthwise: true));
    private static readonly Stuff Awning = Striped with { Lay = Lay.Along };
    private static readonly Stuff Wicker = Cloth(Hemp, Patterns.Knit(new(0xF2, 0xD8, 0xAC), 0.09f));
    private static readonly Stuff Sea = Cloth(Marine, Waves(new(0x74, 0xB8, 0xE5), new(0xD9, 0xF0, 0xFB), 0.4f));
    private static readonly Stuff Glass = new(new(0x9C, 0xD2, 0xE6), 0.9f, 22, new Pattern(0.2f, 0.2f, canvas => canvas.Clear(new SKColor(0xDD, 0xF4, 0xFB, 74))));
    private static readonly Stuff Lemonade = Enamel(new(0xFF, 0xDE, 0x7A)) with { Glow = 0.4f };
    private static readonly Stuff Bubble = new(SKColors.White, 0, Glow: 0.5f, Rim: 0.25f);

    public static IReadOnlyList<Model> All =>
    [
        Bed(), BeachSeat(), Deckchair(), WheelTable(), RopeStool(), Dinghy(), Lighthouse(), WhaleTub(), Gull(), Bottle(), Chest(), Hydrangea(),
        Rug(), Window(), LifeRing(), Shelf(),
    ];

    public static readonly Wallpaper Wallpaper = new("harbour-wallpaper", Regatta(new(0xFF, 0xF4, 0xE2)), Chalk, Planks(Chalk, Mist, 0.36f), 1.6f);
    public static readonly Floor Floor = new("harbour-floor", Deck(new(0xF3, 0xDE, 0xBE), 0.35f));

    /// <summary>The back of the headboard: a blue field with a starfish in a wooden frame.</summary>
    private static readonly Pattern Transom = Pictures.Once(2.7f, 1.6f, canvas =>
    {
        canvas.Clear(Hemp.Mix(Wood, 0.5f));
        Pictures.Draw(canvas, Marine, Shapes.Build(p => p.AddRoundRect(new(-1.08f, -0.52f, 1.08f, 0.9f), 0.36f, 0.36f)));
        Pictures.Draw(canvas, Coral, Shapes.Build(p => p.AddPoly(Starfish(0.62f).Points.Select(q => new SKPoint(q.At.X, -q.At.Y)).ToArray())));
    });

    private static readonly Pattern Compass = Pictures.Once(3, 3, canvas =>
    {
        canvas.Clear(Marine);
        using var cream = Patterns.Fill(Chalk);
        using var mist = Patterns.Fill(Mist);
        using var sea = Patterns.Fill(Marine);
        canvas.DrawCircle(0, 0, 1.24f, cream);
        canvas.DrawCircle(0, 0, 1.14f, mist);
        canvas.DrawCircle(0, 0, 0.62f, sea);
        canvas.DrawCircle(0, 0, 0.55f, mist);
        Star(1.7f, 45, new(0x7C, 0xBB, 0xE6), Chalk);
        Star(2.3f, 0, Coral, new(0xFF, 0xE9, 0xD6));
        canvas.DrawCircle(0, 0, 0.13f, cream);

        void Star(float size, float turn, SKColor dark, SKColor light)
        {
            canvas.Save();
            canvas.RotateDegrees(turn);
            for (var i = 0; i < 4; i++)
            {
                Pictures.Draw(canvas, dark, Shapes.Build(p => p.AddPoly([new(0, 0), new(0, -size / 2), new(size * 0.12f, -size * 0.12f)])));
                Pictures.Draw(canvas, light, Shapes.Build(p => p.AddPoly([new(0, 0), new(0, -size / 2), new(-size * 0.12f, -size * 0.12f)])));
                canvas.RotateDegrees(90);
            }
            canvas.Restore();
        }
    });

    /// <summary>Half above, half below the water: a sail on one side, a curious fish on the other.</summary>
    private static readonly Pattern Waterline = Pictures.Once(1.36f, 1.36f, canvas =>
    {
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -0.7f), new(0, 0.1f), [new(0x9B, 0xDB, 0xF8), new(0xFF, 0xF3, 0xDC)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(-0.7f, -0.7f, 1.4f, 1.4f, sky);
        Pictures.Draw(canvas, SKColors.White, Shapes.Cloud(0.3f, -0.36f, 0.42f));
        Pictures.Draw(canvas, Chalk, Shapes.Build(p => p.AddPoly([new(-0.24f, -0.4f), new(-0.24f, -0.06f), new(-0.46f, -0.06f)])));
        Pictures.Draw(canvas, Coral, Shapes.Build(p => p.AddPoly([new(-0.21f, -0.34f), new(-0.21f, -0.06f), new(-0.06f, -0.06f)])));
        Pictures.Draw(canvas, DarkWood, Shapes.Build(p => p.AddPoly([new(-0.5f, -0.04f), new(-0.02f, -0.04f), new(-0.12f, 0.08f), new(-0.4f, 0.08f)])));
        using var sea = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 0.7f), [new(0x7F, 0xD2, 0xE8), new(0x4B, 0x9C, 0xCF)], SKShaderTileMode.Clamp) };
        using var water = Shapes.Build(p =>
        {
            p.MoveTo(-0.8f, 1);
            p.LineTo(-0.8f, 0.04f);
            for (var x = -0.8f; x < 0.8f; x += 0.2f)
            {
                p.QuadTo(x + 0.1f, 0.1f, x + 0.2f, 0.04f);
            }
            p.LineTo(0.8f, 1);
        });
        canvas.DrawPath(water, sea);
        Pictures.Draw(canvas, Sunny, Shapes.Build(p => { p.AddOval(new(0, 0.2f, 0.4f, 0.46f)); p.AddPoly([new(0.36f, 0.33f), new(0.52f, 0.22f), new(0.52f, 0.44f)]); }));
        Pictures.Draw(canvas, Chalk, Shapes.Build(p => p.AddCircle(0.1f, 0.29f, 0.05f)));
        Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddCircle(0.09f, 0.29f, 0.028f)));
    });
}
