using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>The roadside kitchen: cherry seats, mint enamel, chrome ribs and a lot of whipped cream.</summary>
public static partial class Diner
{
    private static readonly SKColor Cherry = new(0xF0, 0x55, 0x5E);
    private static readonly SKColor Minty = new(0x9C, 0xDF, 0xCB);
    private static readonly SKColor Milk = new(0xFF, 0xF8, 0xEC);
    private static readonly SKColor Ink = new(0x6B, 0x4C, 0x78);
    private static readonly SKColor Toast = new(0xEE, 0xAE, 0x66);
    private static readonly SKColor Strawberry = new(0xFF, 0xB2, 0xBE);
    private static readonly SKColor Vanilla = new(0xFF, 0xE9, 0xB4);
    private static readonly SKColor Cocoa = new(0xA8, 0x6E, 0x56);
    private static readonly Stuff Red = Enamel(Cherry);
    private static readonly Stuff Green = Enamel(Minty);
    private static readonly Stuff White = Enamel(Milk);
    private static readonly Stuff Chrome = new(new(0xE2, 0xE7, 0xF2), 0.95f, 20);
    private static readonly Stuff Ribs = new(new(0xD0, 0xD5, 0xE4), 0.9f, 20, Patterns.Stripes(new(0xEC, 0xF0, 0xF6), new(0xB9, 0xBF, 0xD4), 0.09f, lengthwise: true));
    private static readonly Stuff Vinyl = new(Cherry, 0.5f, 14);
    private static readonly Stuff Piping = new(Milk, 0.4f, 14);
    private static readonly Stuff Cream = new(new(0xFF, 0xFD, 0xF8), 0.1f, 5, Rim: 0.4f);
    private static readonly Stuff Bubble = new(SKColors.White, 0, Glow: 0.8f, Rim: 0.3f);
    private static readonly Stuff Checker = Cloth(Cherry, Squares(Milk, Cherry, 0.3f));
    private static readonly Stuff Glass = new(new(0xB9, 0xDC, 0xE6), 0.9f, 24, new Pattern(1, 1, canvas => canvas.Clear(new SKColor(0xE6, 0xF7, 0xFC, 50))), Rim: 0.6f);

    /// <summary>Food has a little light of its own and looks fresh in any shade.</summary>
    private static Stuff Treat(SKColor colour) => new(colour, 0.4f, 14, Glow: 0.25f);

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Booth(), Stool(), Burger(), Table(), Bar(), Fridge(), Jukebox(), Lamp(), Waiter(), Pump(), Gumballs(),
        Rug(), Window(), Sign(), Clock(),
    ];

    private static readonly Pattern Windscreen = Pictures.Once(1.7f, 0.44f, canvas =>
    {
        using var pane = Patterns.Fill(new(0xD6, 0xF1, 0xF8, 110));
        using var frame = Patterns.Stroke(new(0xD4, 0xDA, 0xE8), 0.045f);
        canvas.DrawRoundRect(new SKRect(-0.82f, -0.19f, 0.82f, 0.4f), 0.16f, 0.16f, pane);
        canvas.DrawRoundRect(new SKRect(-0.82f, -0.19f, 0.82f, 0.4f), 0.16f, 0.16f, frame);
    });

    private static readonly Pattern Turntable = Pictures.Once(0.8f, 0.8f, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xF0, 0xC8));
        Record(canvas, 0, 0.06f, 0.3f);
        using var arm = Patterns.Stroke(new(0xA9, 0xAE, 0xC6), 0.03f);
        canvas.DrawLine(0.3f, -0.16f, 0.28f, 0.12f, arm);
        canvas.DrawLine(0.28f, 0.12f, 0.16f, 0.16f, arm);
    });

    private static readonly Pattern Hose = Pictures.Once(0.5f, 1, canvas =>
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-0.12f, -0.36f);
        builder.CubicTo(-0.24f, 0.3f, -0.12f, 0.42f, 0, 0.42f);
        builder.CubicTo(0.14f, 0.42f, 0.14f, 0.2f, 0.13f, 0);
        using var path = builder.Detach();
        foreach (var (width, colour) in new[] { (0.085f, Ink.Deep(0.5f)), (0.065f, Ink), (0.02f, Ink.Pale(0.3f)) })
        {
            using var line = Patterns.Stroke(colour, width);
            canvas.DrawPath(path, line);
        }
    });

    /// <summary>A round scale from empty to full.</summary>
    private static readonly Pattern Gauge = Pictures.Once(0.36f, 0.36f, canvas =>
    {
        canvas.Clear(Milk);
        SKColor[] scale = [Cherry, Sunny, Minty.Deep(0.2f)];
        for (var i = 0; i < scale.Length; i++)
        {
            using var band = Patterns.Stroke(scale[i], 0.035f);
            band.StrokeCap = SKStrokeCap.Butt;
            using var arc = new SKPathBuilder();
            arc.AddArc(new(-0.12f, -0.12f, 0.12f, 0.12f), 170 + i * 68, 60);
            using var path = arc.Detach();
            canvas.DrawPath(path, band);
        }
        using var needle = Patterns.Stroke(Ink, 0.022f);
        canvas.DrawLine(0, 0.02f, 0.07f, -0.07f, needle);
        Pictures.Draw(canvas, Ink, Shapes.Build(p => p.AddCircle(0, 0.02f, 0.026f)));
    });

    private static readonly Pattern Neon = Pictures.Once(1, 1, canvas =>
    {
        Tube(new(0xFF, 0x6E, 0x78), Shapes.Build(p => p.AddCircle(-0.19f, 0.17f, 0.15f)));
        Tube(new(0xFF, 0x6E, 0x78), Shapes.Build(p => p.AddCircle(0.17f, 0.21f, 0.15f)));
        Tube(new(0x8C, 0xF0, 0xC8), Line(p => { p.MoveTo(-0.17f, 0.02f); p.QuadTo(-0.12f, -0.2f, 0.1f, -0.3f); p.QuadTo(0.06f, -0.1f, 0.16f, 0.06f); }));
        Tube(new(0x8C, 0xF0, 0xC8), Line(p => { p.MoveTo(0.1f, -0.3f); p.QuadTo(0.22f, -0.42f, 0.36f, -0.26f); p.QuadTo(0.2f, -0.16f, 0.1f, -0.3f); }));

        void Tube(SKColor colour, SKPath path)
        {
            foreach (var (width, tone) in new[] { (0.14f, colour.WithAlpha(50)), (0.09f, colour.WithAlpha(90)), (0.045f, colour), (0.016f, colour.Pale(0.8f)) })
            {
                using var paint = Patterns.Stroke(tone, width);
                canvas.DrawPath(path, paint);
            }
            path.Dispose();
        }

        static SKPath Line(Action<SKPathBuilder> draw)
        {
            using var builder = new SKPathBuilder();
            draw(builder);
            return builder.Detach();
        }
    });

    /// <summary>Knife and fork tell the time.</summary>
    private static readonly Pattern Cutlery = Pictures.Once(0.8f, 0.8f, canvas =>
    {
        for (var hour = 0; hour < 12; hour++)
        {
            var (s, c) = MathF.SinCos(hour * MathF.Tau / 12);
            Pictures.Draw(canvas, Toast.Deep(0.2f), Shapes.Build(p => p.AddCircle(s * 0.29f, c * 0.29f, hour % 3 == 0 ? 0.024f : 0.013f)));
        }
        canvas.Save();
        canvas.RotateDegrees(-52);
        using var steel = Patterns.Fill(Ink);
        canvas.DrawRoundRect(SKRect.Create(-0.016f, -0.14f, 0.032f, 0.16f), 0.016f, 0.016f, steel);
        canvas.DrawRoundRect(SKRect.Create(-0.03f, -0.24f, 0.05f, 0.13f), 0.025f, 0.025f, steel);
        canvas.RotateDegrees(92);
        canvas.DrawRoundRect(SKRect.Create(-0.016f, -0.2f, 0.032f, 0.22f), 0.016f, 0.016f, steel);
        canvas.DrawRoundRect(SKRect.Create(-0.046f, -0.24f, 0.092f, 0.05f), 0.02f, 0.02f, steel);
        for (var tine = -1; tine <= 1; tine++)
        {
            canvas.DrawRoundRect(SKRect.Create(tine * 0.035f - 0.011f, -0.3f, 0.022f, 0.1f), 0.011f, 0.011f, steel);
        }
        canvas.Restore();
    });

    public static readonly Wallpaper Wallpaper = new("diner-wallpaper", Cherries(new(0xCB, 0xEF, 0xE2)), Milk, Tiles(1.3f), 1.3f);
    public static readonly Floor Floor = new("diner-floor", Chequers(new(0xFF, 0xF9, 0xEE), new(0xF6, 0xB0, 0xA8), 0.7f));
}
