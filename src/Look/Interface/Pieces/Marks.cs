using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

/// <summary>States that lie over other pieces, and hints that point at them.</summary>
public sealed partial class Board
{
    /// <summary>Shows what a keyboard or controller would press.</summary>
    public void Focus(SKRect rect, float round = 36)
    {
        canvas.Line(Box(rect.Grown(11), round + 11), Palette.Ivory, 14);
        canvas.Line(Box(rect.Grown(11), round + 11), Palette.Orange, 7);
    }

    /// <summary>A card that can be had later; the note says when.</summary>
    public void Locked(SKRect rect, string note, float round = 28)
    {
        canvas.Fill(rect, round, SKColor.Parse("#E9DDE6").Fade(0.84f));
        var size = Math.Min(88, rect.Height * 0.36f);
        canvas.Paint(Icons.Get("lock"), SKRect.Create(rect.MidX - size / 2, rect.MidY - size * 0.78f, size, size), shadow: true);
        Write(note, rect.MidX, rect.MidY + size * 0.56f, TypeStyle.Heading(28), room: rect.Width - 24);
    }

    /// <summary>A card whose thing is already at home.</summary>
    public void SoldOut(SKRect rect, string note, float round = 28)
    {
        canvas.Fill(rect, round, Palette.Cream.Fade(0.62f));
        var style = new TypeStyle(Face.Heading, 28, Palette.Ivory, Palette.Leaf.Rich(0.85f), 5);
        var plate = SKRect.Create(rect.MidX - 84, rect.Bottom - 72, 168, 52);
        canvas.Blend(plate, 26, Palette.Leaf.Pale(0.1f), Palette.Leaf.Rich(0.1f));
        Label(plate, note, style, "check", 30);
    }

    /// <summary>Something held by the pointer: lifted, tilted and with its shadow far below.</summary>
    public void Dragged(string thing, float x, float y, float size)
    {
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.08f))
        using (var shade = new SKPaint { Color = Palette.Plum.Fade(0.3f), MaskFilter = soft })
        {
            canvas.DrawOval(x + size * 0.08f, y + size * 0.56f, size * 0.42f, size * 0.14f, shade);
        }
        canvas.Save();
        canvas.RotateDegrees(-7, x, y);
        Show(thing, SKRect.Create(x - size / 2, y - size / 2, size, size));
        canvas.Restore();
        Hand(x + size * 0.1f, y + size * 0.12f, size * 0.5f);
    }

    /// <summary>A pointing hand; the tip of its finger is at x, y. Turn it where it would hide what it points at.</summary>
    public void Hand(float x, float y, float size = 160, float degrees = 0)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees, x, y);
        canvas.Paint(Icons.Get("hand"), SKRect.Create(x - size * 0.1f, y - size * 0.06f, size, size), shadow: true, sticker: true);
        canvas.Restore();
    }

    /// <summary>Darkens the window except for one place.</summary>
    public void Spotlight(SKRect place, float round)
    {
        canvas.Fill(Cut(Box(Screen, 0), Box(place, round)), Palette.Plum.Rich(0.3f).Fade(0.66f));
        canvas.Line(Box(place.Grown(4), round + 4), Palette.Sunny, 8);
        canvas.Line(Box(place.Grown(18), round + 18), Palette.Sunny.Fade(0.5f), 4);
    }

    /// <summary>What somebody or something would like, floating over its head; x, y is the head.</summary>
    public void Balloon(float x, float y, string icon)
    {
        var middle = y - 74;
        canvas.Shadow(SKRect.Create(x - 44, middle - 40, 88, 84), 44, 7, 6, 0.35f);
        canvas.Fill(Join(Disc(x, middle, 46), Disc(x - 4, y - 22, 10), Disc(x - 10, y - 4, 5)), Palette.Ivory);
        canvas.Paint(Icons.Get(icon), SKRect.Create(x - 30, middle - 30, 60, 60));
        Touch($"balloon {icon}", SKRect.Create(x - 44, middle - 44, 88, 88));
    }
}
