using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Presents nap while one waits, beam when they may be opened, and rejoice when they are.</summary>
internal enum Mood { Asleep, Awake, Open }

/// <summary>What all presents have in common, whatever their shape.</summary>
internal static class GiftArt
{
    /// <summary>Little signs that rise from a present.</summary>
    public static Model Float(this Model piece, Func<float, float, float, SKPath> sign, SKColor colour, params (float X, float Y, float Z)[] places)
    {
        foreach (var (i, (x, y, z)) in places.Index())
        {
            var size = 0.24f - 0.03f * i;
            piece.Print(x, y, z, Pictures.Once(size * 1.3f, size * 1.3f, canvas =>
            {
                Pictures.Draw(canvas, colour.Deep(0.4f), sign(0, 0.008f, size * 1.1f));
                Pictures.Draw(canvas, colour, sign(0, 0, size));
            }), 0.7f);
        }
        return piece;
    }

    /// <summary>The face of something that holds a surprise.</summary>
    /// <param name="apart">From its middle to an eye.</param>
    public static Pattern Expression(Mood mood, float apart) => Pictures.Once(0.7f, 0.4f, canvas =>
    {
        using var line = Patterns.Stroke(Plum, 0.026f);
        foreach (var x in new[] { -apart, apart })
        {
            if (mood == Mood.Awake)
            {
                Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddOval(new(x - 0.055f, -0.1f, x + 0.055f, 0.05f))));
                Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => { p.AddCircle(x - 0.015f, -0.055f, 0.022f); p.AddCircle(x + 0.02f, 0, 0.01f); }));
            }
            else
            {
                var up = mood == Mood.Open;
                canvas.DrawArc(SKRect.Create(x - 0.065f, up ? -0.06f : -0.09f, 0.13f, 0.12f), up ? 190 : 10, 160, false, line);
            }
            Pictures.Draw(canvas, new(0xFF, 0xC0, 0xB4, 210), Shapes.Build(p => p.AddOval(new(x * 1.6f - 0.05f, 0.06f, x * 1.6f + 0.05f, 0.125f))));
        }
        if (mood == Mood.Asleep)
        {
            canvas.DrawArc(SKRect.Create(-0.045f, 0.03f, 0.09f, 0.07f), 20, 140, false, line);
        }
        else
        {
            Pictures.Draw(canvas, Plum, Shapes.Build(p => { p.MoveTo(-0.07f, 0.05f); p.QuadTo(0, 0.06f, 0.07f, 0.05f); p.CubicTo(0.06f, 0.16f, -0.06f, 0.16f, -0.07f, 0.05f); }));
            Pictures.Draw(canvas, new(0xFF, 0x8A, 0x80), Shapes.Build(p => p.AddOval(new(-0.035f, 0.085f, 0.035f, 0.125f))));
        }
    });
}
