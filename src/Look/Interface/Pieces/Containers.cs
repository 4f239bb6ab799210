using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    private const float HeaderHeight = 104;
    internal static readonly SKColor Rim = SKColor.Parse("#E3C3AE");

    /// <summary>A large sheet under a scalloped awning that carries the title. Returns the area for the content.</summary>
    public SKRect Panel(SKRect rect, string title, SKColor accent, bool closes = true)
    {
        const float round = 48;
        canvas.Shadow(rect.Grown(-8, 0), round, 26, 22, 0.45f);
        canvas.Fill(rect, round, Rim);
        var sheet = new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 10);
        canvas.Blend(sheet, round, Palette.Ivory, Palette.Cream);
        var inner = sheet.Grown(-10);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(inner, round - 10), antialias: true);
        canvas.Blend(inner, 0, Palette.Cream, SKColor.Parse("#FFEFDD"));
        Awning(SKRect.Create(inner.Left, inner.Top, inner.Width, HeaderHeight), accent);
        canvas.Restore();
        var style = new TypeStyle(Face.Title, 56, Palette.Ivory, accent.Rich(0.85f), 10);
        Write(title, rect.MidX, inner.Top + 46, style);
        if (closes)
        {
            IconButton(SKRect.Create(rect.Right - 80, rect.Top - 16, 96, 96), "close", Style.Plain);
        }
        return new SKRect(inner.Left + 22, inner.Top + HeaderHeight + 14, inner.Right - 22, inner.Bottom - 22);
    }

    /// <summary>A plain sheet without a title, for panels at the side of the window.</summary>
    public void Sheet(SKRect rect)
    {
        const float round = 44;
        canvas.Shadow(rect.Grown(-6, 0), round, 16, 12, 0.35f);
        canvas.Fill(rect, round, Rim);
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 8), round, Palette.Ivory, Palette.Cream, SKColor.Parse("#FFEFDD"));
    }

    private void Awning(SKRect area, SKColor colour)
    {
        var count = (int)MathF.Round(area.Width / 64);
        var step = area.Width / count;
        for (var pass = 0; pass < 2; pass++)
        {
            for (var i = 0; i < count; i++)
            {
                var stripe = i % 2 == 0 ? colour : colour.Pale(0.2f);
                var flap = SKRect.Create(area.Left + i * step, area.Top - 40, step + 0.5f, area.Height + 40);
                if (pass == 0)
                {
                    canvas.Shadow(flap, step / 2, 5, 6, 0.22f);
                }
                else
                {
                    canvas.Blend(flap, step / 2, stripe.Pale(0.1f), stripe, stripe.Rich(0.12f));
                }
            }
        }
    }

    public SKRect Card(SKRect rect, bool chosen = false, float round = 28)
    {
        if (chosen)
        {
            canvas.Shadow(rect, round, 12, 0, 0.25f);
            canvas.Fill(rect.Grown(6), round + 6, Palette.Teal);
        }
        else
        {
            canvas.Shadow(rect.Grown(-2, 0), round, 7, 6, 0.2f);
        }
        canvas.Fill(rect, round, Rim);
        var face = new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 6);
        canvas.Blend(face, round, Palette.Ivory, SKColor.Parse("#FFFAF2"));
        return face;
    }

    /// <summary>A softly lit well that shows a thing.</summary>
    public void Well(SKRect rect, SKColor tint, float round = 20)
    {
        canvas.Hollow(rect, round, tint.Pale(0.62f));
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(rect, round), antialias: true);
        canvas.Glow(rect.MidX, rect.MidY, Math.Max(rect.Width, rect.Height) * 0.6f, Palette.Ivory.Fade(0.95f));
        canvas.Restore();
    }

    /// <summary>A stitched ribbon with folded tails.</summary>
    public void Ribbon(float x, float y, string text, SKColor colour, float size = 56)
    {
        var style = new TypeStyle(Face.Title, size, Palette.Ivory, colour.Rich(0.85f), size * 0.18f);
        var half = Measure(text, style) / 2 + size * 1.1f;
        var height = size * 1.7f;
        var tail = size * 1.15f;
        var drop = size * 0.3f;
        var top = y - height / 2;
        var dark = colour.Rich(0.28f);
        canvas.Shadow(new SKRect(x - half, top, x + half, top + height), 16, 10, 12, 0.35f);
        foreach (var side in new[] { -1, 1 })
        {
            var inside = x + side * (half - tail * 0.55f);
            var outside = x + side * (half + tail);
            canvas.Puff(Poly(6,
                new SKPoint(inside, top + drop),
                new SKPoint(outside, top + drop),
                new SKPoint(outside - side * tail * 0.5f, top + drop + height / 2),
                new SKPoint(outside, top + drop + height),
                new SKPoint(inside, top + drop + height)), dark);
            canvas.Fill(Poly(1,
                new SKPoint(inside, top + height - 2),
                new SKPoint(x + side * half, top + height - 2),
                new SKPoint(inside, top + height + drop)), colour.Rich(0.75f));
        }
        var band = new SKRect(x - half, top, x + half, top + height);
        canvas.Puff(Box(band, 12), colour, 1.3f);
        var seam = band.Grown(-16, -9);
        foreach (var line in new[] { seam.Top, seam.Bottom })
        {
            canvas.Line(Svg(Invariant($"M{seam.Left} {line} H{seam.Right}")), colour.Pale(0.6f), 3, 11, 9);
        }
        Write(text, x, y, style);
    }

    public void Tooltip(SKRect rect, string text, float pointer)
    {
        canvas.Shadow(rect, 22, 8, 6, 0.3f);
        var bubble = Join(Box(rect, 22), Poly(3, new SKPoint(pointer - 18, rect.Bottom - 4), new SKPoint(pointer + 18, rect.Bottom - 4), new SKPoint(pointer, rect.Bottom + 18)));
        canvas.Fill(bubble, Palette.Plum);
        WriteLines(text, rect.Grown(-24, -12), new TypeStyle(Face.Body, 26, Palette.Cream), SKTextAlign.Center, centred: true);
    }
}
