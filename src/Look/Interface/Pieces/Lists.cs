using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    /// <summary>Tabs or chips that scroll sideways: the strip fades out where more of them wait.</summary>
    public void Strip(SKRect rect, int count, float width, float scrolled, Action<int, SKRect> draw)
    {
        const float gap = 16;
        const float fade = 72;
        var frame = rect.Grown(0, 16);
        canvas.SaveLayer(frame, null);
        canvas.ClipRect(frame);
        for (var i = 0; i < count; i++)
        {
            var item = SKRect.Create(rect.Left + i * (width + gap) - scrolled, rect.Top, width, rect.Height);
            var known = touches.Count;
            draw(i, item);
            if (item.Left < rect.Left || item.Right > rect.Right)
            {
                touches.RemoveRange(known, touches.Count - known);
            }
        }
        var more = scrolled + rect.Width < count * (width + gap) - gap;
        SKColor[] ends = [SKColors.Black.Fade(scrolled > 0 ? 0 : 1), SKColors.Black, SKColors.Black, SKColors.Black.Fade(more ? 0 : 1)];
        float[] stops = [0, fade / rect.Width, 1 - fade / rect.Width, 1];
        using (var mask = SKShader.CreateLinearGradient(new SKPoint(rect.Left, 0), new SKPoint(rect.Right, 0), ends, stops, SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = mask, BlendMode = SKBlendMode.DstIn })
        {
            canvas.DrawRect(frame, paint);
        }
        canvas.Restore();
        foreach (var (icon, x, shown) in new[] { ("back", rect.Left + 16, scrolled > 0), ("next", rect.Right - 16, more) })
        {
            if (shown)
            {
                canvas.Paint(Icons.Get(icon), SKRect.Create(x - 20, rect.MidY - 20, 40, 40), Palette.Coral);
            }
        }
    }

    /// <summary>The way through several pages, each with its icon: done, open or still to come.</summary>
    public void Steps(float x, float y, int current, params string[] icons) => Steps(x, y, 136, current, icons);

    /// <param name="gap">From one step to the next; negative where one reads from right to left.</param>
    public void Steps(float x, float y, float gap, int current, params string[] icons)
    {
        var left = x - (icons.Length - 1) * gap / 2;
        var rail = new SKRect(left, y - 8, x + (icons.Length - 1) * gap / 2, y + 8).Standardized;
        canvas.Shadow(rail, 8, 6, 6, 0.3f);
        canvas.Fill(rail, 8, Palette.Ivory);
        canvas.Fill(new SKRect(left, y - 8, left + current * gap, y + 8).Standardized, 8, Palette.Leaf);
        for (var i = 0; i < icons.Length; i++)
        {
            var size = i == current ? 46f : 36;
            canvas.Shadow(SKRect.Create(left - size, y - size, size * 2, size * 2), size, 6, 6, 0.25f);
            canvas.Fill(Disc(left, y, size), i < current ? Palette.Leaf : Palette.Ivory);
            if (i == current)
            {
                canvas.Line(Disc(left, y, size - 3), Palette.Teal, 6);
            }
            canvas.Paint(Icons.Get(i < current ? "accept" : icons[i]), SKRect.Create(left - size * 0.62f, y - size * 0.62f, size * 1.24f, size * 1.24f));
            left += gap;
        }
    }

    /// <summary>How far a list is scrolled.</summary>
    public void Thumb(SKRect track, float from, float part)
    {
        canvas.Hollow(track, track.Width / 2, Groove.Pale(0.2f));
        var thumb = SKRect.Create(track.Left + 2, track.Top + 2 + (track.Height - 4) * from, track.Width - 4, (track.Height - 4) * part);
        canvas.Blend(thumb, thumb.Width / 2, Palette.Teal.Pale(0.25f), Palette.Teal);
    }

    /// <summary>A well with a thing in it.</summary>
    public void Display(SKRect rect, string thing, SKColor tint, float margin = 16, SKColorFilter? filter = null, float round = 20)
    {
        Well(rect, tint, round);
        Show(thing, rect.Grown(-margin), filter: filter);
    }

    /// <summary>A printed photograph with its caption on the white edge.</summary>
    public void Photo(SKRect rect, string place, string caption, float tilt = 0, float zoom = 1, float x = 0.5f, float y = 0.5f)
    {
        var edge = rect.Width * 0.045f;
        var foot = caption.Length > 0 ? rect.Width * 0.16f : edge;
        canvas.Save();
        canvas.RotateDegrees(tilt, rect.MidX, rect.MidY);
        PhotoPaper(rect);
        var picture = new SKRect(rect.Left + edge, rect.Top + edge, rect.Right - edge, rect.Bottom - foot);
        Cover(place, picture, 6, zoom, x, y);
        canvas.Line(Box(picture, 6), Palette.Plum.Fade(0.2f), 2);
        Write(caption, rect.MidX, rect.Bottom - foot / 2, TypeStyle.Heading(Math.Max(26, rect.Width * 0.065f)), room: picture.Width);
        canvas.Restore();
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
    public void Tape(float x, float y, SKColor colour, float degrees)
    {
        var strip = Turn(Box(x - 64, y - 18, 128, 36, 3), degrees, x, y);
        canvas.Fill(strip, colour.Pale(0.35f).Fade(0.86f));
        canvas.Line(strip, colour.Fade(0.4f), 1.5f);
    }
}
