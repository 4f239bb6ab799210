using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    public void Score(SKRect rect, string caption, string points)
    {
        Sheet(rect);
        Write(caption, rect.MidX, rect.Top + 28, new TypeStyle(Face.Strong, 26, Palette.Mauve));
        Write(points, rect.MidX, rect.Top + 76, new TypeStyle(Face.Title, 60, Palette.Coral.Rich(0.3f)));
    }

    /// <summary>A wheel of prizes with lamps on its rim; <paramref name="turn"/> is how far it has turned.</summary>
    public void Wheel(float x, float y, float radius, IReadOnlyList<(string Icon, string Text, SKColor Colour)> prizes, float turn)
    {
        var slice = 360f / prizes.Count;
        canvas.Shadow(SKRect.Create(x - radius, y - radius, radius * 2, radius * 2), radius, 26, 24, 0.4f);
        canvas.Puff(Disc(x, y, radius), Palette.Coral, 4);
        var inner = radius * 0.9f;
        canvas.Save();
        canvas.RotateDegrees(turn, x, y);
        for (var i = 0; i < prizes.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(slice * MathF.PI / 360);
            var wedge = Svg(Invariant($"M{x} {y} L{x - sin * inner} {y - cos * inner} A{inner} {inner} 0 0 1 {x + sin * inner} {y - cos * inner} Z"));
            var (icon, text, colour) = prizes[i];
            var light = colour.Brightness() > 0.9f;
            canvas.Save();
            canvas.RotateDegrees(slice * i, x, y);
            using (var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), inner, [colour.Pale(0.5f), colour.Pale(0.12f), colour], SKShaderTileMode.Clamp))
            using (var paint = new SKPaint { Shader = shader, IsAntialias = true })
            {
                canvas.DrawPath(wedge, paint);
            }
            canvas.Line(wedge, Palette.Ivory, 5);
            var size = radius * 0.27f;
            canvas.Paint(Icons.Get(icon), SKRect.Create(x - size / 2, y - inner * 0.9f, size, size), shadow: true, sticker: !light);
            Write(text, x, y - inner * 0.5f, light ? TypeStyle.Heading(radius * 0.1f) : TypeStyle.Bright(radius * 0.1f, colour.Rich(0.85f)), room: inner * 0.36f);
            canvas.Restore();
        }
        canvas.Restore();
        for (var lamp = 0; lamp < prizes.Count * 2; lamp++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * lamp / prizes.Count);
            canvas.Fill(Disc(x + sin * radius * 0.95f, y - cos * radius * 0.95f, radius * 0.026f), lamp % 2 == 0 ? Palette.Ivory : Palette.Sunny);
        }
        canvas.Puff(Disc(x, y, radius * 0.16f), Palette.Ivory, 4);
        canvas.Paint(Icons.Get("heart"), SKRect.Create(x - radius * 0.1f, y - radius * 0.1f, radius * 0.2f, radius * 0.2f));
        var tip = y - radius * 0.8f;
        canvas.Shadow(SKRect.Create(x - 30, tip - 110, 60, 90), 20, 8, 8, 0.35f);
        canvas.Puff(Poly(14, new SKPoint(x - 48, tip - 124), new SKPoint(x + 48, tip - 124), new SKPoint(x, tip)), Palette.Violet, 3);
    }

    /// <summary>A glass tube with a cold, a good and a hot part.</summary>
    public void Thermometer(SKRect rect, float goodFrom, float goodTo)
    {
        Sheet(rect);
        var x = rect.Left + 60;
        var tube = new SKRect(x - 26, rect.Top + 32, x + 26, rect.Bottom - 120);
        var bulb = new SKPoint(x, rect.Bottom - 84);
        canvas.Fill(Join(Box(tube.Grown(6), 32), Disc(bulb.X, bulb.Y, 50)), Groove.Rich(0.15f));
        canvas.Fill(Join(Box(tube, 26), Disc(bulb.X, bulb.Y, 44)), Palette.Ivory);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(tube.Grown(-5), 21), antialias: true);
        var zones = new[] { (0f, goodFrom, Palette.Azure, "snow"), (goodFrom, goodTo, Palette.Leaf, "accept"), (goodTo, 1f, Palette.Coral, "fire") };
        foreach (var (from, to, colour, _) in zones)
        {
            canvas.Fill(new SKRect(tube.Left, At(to), tube.Right, At(from)), 0, colour.Pale(0.35f));
        }
        canvas.Restore();
        canvas.Puff(Disc(bulb.X, bulb.Y, 36), Palette.Coral.Rich(0.15f), 2);
        foreach (var (from, to, _, icon) in zones)
        {
            var side = Math.Min(56, At(from) - At(to));
            canvas.Paint(Icons.Get(icon), SKRect.Create(tube.Right + 48 - side / 2, At((from + to) / 2) - side / 2, side, side));
        }

        float At(float part) => tube.Bottom - (tube.Height - 8) * part;
    }
}
