using Marivel.Look.Interface;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Studio.Screens;

public static class PancakeView
{
    private static readonly SKColor Golden = SKColor.Parse("#F3B45C");
    private static readonly SKColor Iron = SKColor.Parse("#6B5680");

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Kitchen(canvas);
        Stack(canvas, 1560, 700, 4);
        Pan(canvas, 900, 680);

        Orders(board, 960, 96);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "pause", Style.Plain);
        board.Thermometer(SKRect.Create(40, 168, 168, 872), 0.62f);
        board.Write("Perfect!", 900, 288, new TypeStyle(Face.Title, 88, Palette.Sunny, Palette.Plum, 16));
        board.Button(SKRect.Create(1480, 904, 400, 136), "Flip!", Style.Main, size: 64);
    }

    /// <summary>The five pancakes of a round: well done, burnt, in the pan or still to come.</summary>
    private static void Orders(Board board, float x, float y)
    {
        var marks = new[] { "accept", "accept", "fire", null, null };
        board.Sheet(SKRect.Create(x - 312, y - 56, 624, 120));
        for (var i = 0; i < marks.Length; i++)
        {
            var at = x + (i - 2) * 112;
            if (i == 3)
            {
                board.Canvas.Fill(Shapes.Disc(at, y, 46), Palette.Sunny);
            }
            board.Canvas.Fill(Shapes.Disc(at, y, 40), SKColor.Parse("#F3DFD3"));
            board.Canvas.Save();
            board.Canvas.Translate(at, y + 2);
            board.Canvas.Scale(0.13f);
            if (i < 4)
            {
                Pancake(board.Canvas, 0, 0, 1, marks[i] == "fire" ? 0.9f : 0);
            }
            board.Canvas.Restore();
            if (marks[i] is { } mark)
            {
                board.Canvas.Paint(Icons.Get(mark), SKRect.Create(at + 8, y + 4, 44, 44), shadow: true);
            }
        }
    }

    private static void Kitchen(SKCanvas canvas)
    {
        canvas.Blend(Board.Screen, 0, SKColor.Parse("#C9EDE8"), SKColor.Parse("#A9DFD9"));
        for (var i = 0; i < 20 * 6; i++)
        {
            var tile = SKRect.Create(i % 20 * 96 + 3, i / 20 * 96 - 24, 90, 90);
            canvas.Blend(tile, 12, SKColor.Parse("#E9F9F5"), SKColor.Parse("#D3F0EB"));
        }
        canvas.Blend(new SKRect(0, 520, 1920, 1080), 0, SKColor.Parse("#EBC08F"), SKColor.Parse("#D9A066"));
        canvas.Fill(new SKRect(0, 512, 1920, 540), 0, SKColor.Parse("#F6D6AE"));
        canvas.Puff(Box(336, 600, 1000, 448, 72), Iron.Pale(0.25f), 3);
        canvas.Puff(Box(360, 620, 952, 360, 60), Iron.Rich(0.25f), 2);
        foreach (var knob in new[] { 720f, 836f, 952f })
        {
            canvas.Puff(Disc(knob, 1000, 26), Palette.Silver, 2);
            canvas.Line(Svg(FormattableString.Invariant($"M{knob} 998 V984")), Iron, 7);
        }
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(new SKRect(360, 620, 1312, 980), 60), antialias: true);
        canvas.Glow(880, 800, 460, Palette.Coral.Fade(0.85f));
        canvas.Restore();
    }

    private static void Pan(SKCanvas canvas, float x, float y)
    {
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16))
        using (var shadow = new SKPaint { Color = Palette.Plum.Rich(0.5f).Fade(0.5f), MaskFilter = soft })
        {
            canvas.DrawOval(x, y + 110, 380, 150, shadow);
        }
        canvas.Puff(Stroke(58, FormattableString.Invariant($"M{x + 330} {y + 70} L{x + 560} {y + 190}")), Palette.DarkWood, 3);
        canvas.Puff(Stroke(44, FormattableString.Invariant($"M{x + 310} {y + 60} L{x + 380} {y + 96}")), Palette.Silver, 3);
        canvas.Puff(Join(Oval(x, y, 404, 184), Oval(x, y + 64, 350, 164)), Iron, 4);
        canvas.Puff(Oval(x, y, 404, 184), Iron.Pale(0.28f), 3);
        canvas.Puff(Oval(x, y + 8, 374, 164), Iron.Rich(0.3f), 3);
        Pancake(canvas, x - 10, y + 2, 1.12f);
        foreach (var (dx, lift) in new[] { (-150f, 0f), (0f, -40f), (150f, 0f) })
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
            using var steam = new SKPaint { Color = Palette.Ivory.Fade(0.65f), MaskFilter = soft };
            canvas.DrawPath(Stroke(20, FormattableString.Invariant($"M{x + dx} {y - 120 + lift} C{x + dx - 44} {y - 170 + lift} {x + dx + 44} {y - 200 + lift} {x + dx} {y - 260 + lift}")), steam);
        }
    }

    private static void Pancake(SKCanvas canvas, float x, float y, float scale, float burnt = 0)
    {
        var golden = Golden.Rich(burnt);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.Puff(Join(Oval(0, 0, 250, 104), Oval(0, 26, 246, 100)), golden.Pale(0.35f), 3);
        canvas.Puff(Oval(0, 0, 250, 104), golden.Rich(0.3f), 3);
        canvas.Puff(Oval(0, -2, 216, 84), golden, 2);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        using var crust = new SKPaint { Color = golden.Rich(0.5f).Fade(0.35f), IsAntialias = true, MaskFilter = soft };
        canvas.DrawPath(Join(Stroke(18, "M-150 -16 C-110 -52 -40 -58 10 -46"), Stroke(16, "M-90 34 C-30 58 60 54 118 28"), Stroke(14, "M70 -44 C118 -38 150 -20 158 4"), Oval(-20, -2, 46, 16)), crust);
        canvas.Restore();
    }

    public static void Stack(SKCanvas canvas, float x, float y, int count)
    {
        canvas.Puff(Oval(x, y + 66, 250, 84), Palette.Azure, 3);
        canvas.Puff(Oval(x, y + 56, 250, 84), Palette.Ivory, 3);
        for (var i = 0; i < count; i++)
        {
            Pancake(canvas, x + i % 2 * 8 - 4, y + 34 - i * 34, 0.72f);
        }
        var top = y + 34 - (count - 1) * 34;
        canvas.Puff(Poly(8, new SKPoint(x, top - 40), new SKPoint(x + 46, top - 18), new SKPoint(x + 46, top + 2), new SKPoint(x, top + 24), new SKPoint(x - 46, top + 2), new SKPoint(x - 46, top - 18)), Palette.Sunny.Pale(0.3f), 2);
    }
}
