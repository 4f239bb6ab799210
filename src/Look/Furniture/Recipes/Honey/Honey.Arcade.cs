using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A cabinet with a game for two.</summary>
public static partial class Honey
{
    /// <summary>Collect the nectar, mind the clouds; for two players.</summary>
    public static Model Arcade()
    {
        var piece = new Model("honey-arcade", 2, 1)
            .Box(0.14f, 0.14f, 0, 1.72f, 0.76f, 0.9f, Paint(Cocoa), 0.03f)
            .Box(0.14f, 0.84f, 0.04f, 1.72f, 0.1f, 2.56f, Paint(Teal), 0.04f)
            .Cheek(1.86f)
            .Board(Outline.Rectangle(1.2f, 0.9f, 0.06f), 1, 0.94f, 1.5f, 0.025f, Ivory with { Pattern = Painted(1.2f, 0.9f, Milk) }, 0.01f)
            .Board(Outline.Rectangle(1.72f, 0.92f, 0.04f), 1, 0.52f, 1.62f, 0.08f, Paint(Plum), 0.02f).Lean(5)
            .Print(1, 0.515f, 1.62f, Game, 0.95f, Outline.Rectangle(1.5f, 0.78f, 0.1f)).Lean(5)
            .Box(0.14f, 0.22f, 2.12f, 1.72f, 0.62f, 0.5f, Lit(Gold), 0.05f, 0.06f)
            .Print(1, 0.22f, 2.37f, Sign, 0.9f, Outline.Rectangle(1.62f, 0.4f, 0.06f))
            .Box(0.14f, 0.02f, 0.96f, 1.72f, 0.46f, 0.1f, Ivory, 0.03f, 0.04f).Lean(-16);
        foreach (var (x, colour) in new[] { (0.42f, Coral), (1.18f, Teal) })
        {
            piece.Tube(x, 0.24f, 1.12f, 0.075f, 0.025f, Paint(Plum), round: 0.01f).Tube(x, 0.24f, 1.13f, 0.02f, 0.16f, Steel).Ball(x, 0.24f, 1.26f, 0.065f, Enamel(colour))
                .Tube(x + 0.2f, 0.2f, 1.11f, 0.045f, 0.035f, Enamel(Sunny), round: 0.015f).Tube(x + 0.34f, 0.26f, 1.13f, 0.045f, 0.035f, Enamel(Palette.Leaf), round: 0.015f).Tube(x + 0.2f, 0.34f, 1.15f, 0.045f, 0.035f, Enamel(Violet), round: 0.015f);
        }
        return piece
            .Board(Outline.Rectangle(0.7f, 0.5f, 0.06f), 1, 0.11f, 0.46f, 0.04f, Paint(Teal), 0.015f)
            .Box(0.78f, 0.09f, 0.5f, 0.12f, 0.03f, 0.13f, Lit(Coral), 0.01f, 0.02f).Box(1.1f, 0.09f, 0.5f, 0.12f, 0.03f, 0.13f, Lit(Coral), 0.01f, 0.02f)
            .Box(0.8f, 0.09f, 0.27f, 0.4f, 0.03f, 0.12f, Steel, 0.01f, 0.03f)
            .Cheek(0.03f)
            .Glow(1, 0.3f, 1.6f, 0.6f);
    }

    /// <summary>A side of the cabinet, in two boards: one holds the buttons, one the screen.</summary>
    private static Model Cheek(this Model piece, float x) => piece
        .Flank(Outline.Polygon(0.05f, new(-0.4f, -0.7f), new(0.46f, -0.7f), new(0.46f, 0.58f), new(-0.08f, 0.58f), new(-0.48f, 0.44f), new(-0.5f, 0.24f), new(-0.4f, 0.14f)), x, 0.5f, 0.7f, 0.11f, new(Coral, 0.4f, Pattern: Cabinet(-0.65f)))
        .Flank(Outline.Polygon((new(-0.28f, -1.0f), 0.03f), (new(0.26f, -1.0f), 0.03f), (new(0.26f, 0.38f), 0.12f), (new(-0.42f, 0.4f), 0.12f), (new(-0.46f, -0.04f), 0.06f), (new(-0.2f, -0.18f), 0.06f)), x, 0.7f, 2.25f, 0.11f, new(Coral, 0.4f, Pattern: Cabinet(0.9f, 0.2f)));

    private static Pattern Cabinet(float up, float back = 0) => Pictures.Once(1.5f, 2.4f, canvas =>
    {
        canvas.Clear(Coral);
        canvas.Translate(-back, up);
        foreach (var (x, y, size, colour) in new[] { (0.08f, 0.9f, 0.44f, Sunny), (0.3f, 0.52f, 0.44f, Amber), (-0.14f, 0.52f, 0.44f, Milk), (0.08f, 0.14f, 0.44f, Gold), (0.3f, -0.24f, 0.44f, Milk), (0.08f, -0.62f, 0.44f, Amber), (0.3f, -1.0f, 0.44f, Gold) })
        {
            Pictures.Draw(canvas, colour, Cell(x, y, size * 0.92f));
        }
        canvas.Save();
        canvas.Scale(-1, 1);
        DrawBee(canvas, -0.08f, -0.6f, 0.3f);
        canvas.Restore();
        Daisy(canvas, -0.14f, 0.52f, 0.3f);
        Daisy(canvas, 0.3f, -0.24f, 0.3f);
    });

    private static readonly Pattern Game = Pictures.Once(1.5f, 0.8f, canvas =>
    {
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -0.4f), new(0, 0.4f), [new(0x6A, 0x5A, 0xD8), new(0xF4, 0x9A, 0xC0), new(0xFF, 0xDE, 0xA0)], SKShaderTileMode.Clamp) };
        canvas.DrawPaint(sky);
        for (var i = 0; i < 9; i++)
        {
            Pictures.Draw(canvas, i % 2 == 0 ? new(0x4E, 0xC9, 0xA8) : new(0x3C, 0xB2, 0x98), Shapes.Build(p => p.AddRect(new(-0.76f + i * 0.17f, 0.3f - 0.04f * (i * 7 % 3), -0.58f + i * 0.17f, 0.42f))));
        }
        foreach (var (x, y) in new[] { (0.06f, -0.04f), (0.22f, -0.12f), (0.38f, -0.14f), (0.54f, -0.06f) })
        {
            Pictures.Draw(canvas, Sunny, Cell(x, y, 0.11f));
            Pictures.Draw(canvas, new(0xFF, 0xF4, 0xC0), Cell(x - 0.01f, y - 0.01f, 0.05f));
        }
        Daisy(canvas, 0.42f, 0.2f, 0.2f);
        Daisy(canvas, -0.5f, 0.24f, 0.16f);
        Pictures.Draw(canvas, SKColors.White.WithAlpha(220), Shapes.Cloud(-0.1f, -0.24f, 0.26f));
        for (var i = 0; i < 3; i++)
        {
            Pictures.Draw(canvas, new(0xFF, 0x6E, 0x7A), Shapes.Heart(-0.64f + i * 0.13f, -0.3f, 0.1f));
        }
        DrawBee(canvas, -0.28f, 0.06f, 0.34f, -10);
        using var gleam = Patterns.Fill(SKColors.White.WithAlpha(40));
        using var path = Shapes.Build(p => p.AddPoly([new(0.3f, -0.4f), new(0.56f, -0.4f), new(0.2f, 0.4f), new(-0.06f, 0.4f)]));
        canvas.DrawPath(path, gleam);
    });

    private static readonly Pattern Sign = Pictures.Once(1.66f, 0.44f, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xE6, 0xA0));
        foreach (var x in new[] { -0.62f, 0.62f })
        {
            Pictures.Draw(canvas, Coral, Shapes.Star(x, 0, 0.3f));
        }
        Pictures.Draw(canvas, Coral, Shapes.Heart(-0.28f, 0.01f, 0.22f));
        Daisy(canvas, 0.3f, 0, 0.32f);
        DrawBee(canvas, 0, 0.04f, 0.38f, -8);
    });
}
