using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    private const float HeaderHeight = 104;
    internal static readonly SKColor Rim = SKColor.Parse("#E3C3AE");

    /// <summary>A large sheet under a scalloped awning that carries the title.</summary>
    public void Panel(SKRect rect, SKColor accent)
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

    public void Card(SKRect rect, bool chosen)
    {
        const float round = 28;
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
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 6), round, Palette.Ivory, SKColor.Parse("#FFFAF2"));
    }

    /// <summary>A softly lit well that shows a thing.</summary>
    public void Well(SKRect rect, SKColor tint, float round)
    {
        canvas.Hollow(rect, round, tint.Pale(0.62f));
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(rect, round), antialias: true);
        canvas.Glow(rect.MidX, rect.MidY, Math.Max(rect.Width, rect.Height) * 0.6f, Palette.Ivory.Fade(0.95f));
        canvas.Restore();
    }

    /// <summary>A plain floating plate.</summary>
    public void Pill(SKRect rect)
    {
        var round = Math.Min(rect.Width, rect.Height) / 2;
        canvas.Shadow(rect, round, 8, 6, 0.3f);
        canvas.Fill(rect, round, Rim);
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 5), round, Palette.Ivory, Palette.Cream);
    }

    public void ToastPlate(SKRect plate)
    {
        canvas.Shadow(plate, 44, 14, 10, 0.4f);
        canvas.Blend(plate, 44, Palette.Plum.Pale(0.08f), Palette.Plum);
    }

    /// <summary>What somebody says stands on this.</summary>
    public void Speech(SKRect rect, SKColor seam)
    {
        canvas.Shadow(rect, 44, 18, 14, 0.4f);
        canvas.Fill(rect, 44, Rim);
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 8), 44, Palette.Ivory, Palette.Cream);
        canvas.Line(Box(new SKRect(rect.Left + 14, rect.Top + 14, rect.Right - 14, rect.Bottom - 22), 32), seam, 3, 12, 10);
    }

    /// <summary>What a photograph is printed on.</summary>
    public void PhotoPaper(SKRect rect)
    {
        canvas.Shadow(rect, 10, 12, 10, 0.35f);
        canvas.Fill(rect, 10, Rim);
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 3), 10, Palette.Ivory, Palette.Cream);
    }

    /// <summary>A striped card with a stitched edge, on which a photograph is sent to friends.</summary>
    public void ShareCard(SKRect rect)
    {
        const float stripe = 43;
        canvas.Shadow(rect, 16, 20, 12, 0.35f);
        canvas.Fill(rect, 16, Palette.Coral.Pale(0.5f));
        using (canvas.Inside(Box(rect, 16)))
        {
            for (var x = rect.Left; x < rect.Right; x += 2 * stripe)
                canvas.Fill(SKRect.Create(x, rect.Top, stripe, rect.Height), 0, Palette.Coral.Pale(0.6f));
        }
        using var dashes = SKPathEffect.CreateDash([18, 12], 0);
        using var thread = new SKPaint { Color = Palette.Ivory, IsStroke = true, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, IsAntialias = true, PathEffect = dashes };
        canvas.DrawRoundRect(rect.Grown(-20), 12, 12, thread);
    }

    /// <summary>A strip of paper tape that holds a photograph.</summary>
    public void Tape(SKRect rect, SKColor colour)
    {
        var strip = Box(rect, 3);
        canvas.Fill(strip, colour.Pale(0.35f).Fade(0.86f));
        canvas.Line(strip, colour.Fade(0.4f), 1.5f);
    }
}
