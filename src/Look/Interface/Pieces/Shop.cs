using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    /// <summary>A large button of the bottom bar: a picture with its name below.</summary>
    public void Dock(SKRect rect, string icon, string caption, Style look)
    {
        var face = Cushion(rect, 36, look.Body);
        var side = rect.Width * (look.Outline is null ? 0.62f : 0.56f);
        canvas.Paint(
            Icons.Get(icon), SKRect.Create(face.MidX - side / 2, face.Top + 10 + (rect.Width * 0.62f - side) / 2, side, side), shadow: true, sticker: look.Outline is not null);
        Write(caption, face.MidX, face.Bottom - 25, Letters(look, 26), room: rect.Width - 16);
        Touch(caption, rect);
    }

    /// <summary>A price without a button, for cards that are touched as a whole.</summary>
    public void Price(SKRect area, string icon, string amount, float size = 32) =>
        Label(area, amount, new TypeStyle(Face.Heading, size, Palette.Plum), icon, size * 1.35f);

    public void Chip(SKRect rect, string text, bool chosen)
    {
        if (chosen)
        {
            canvas.Fill(rect, rect.Height / 2, Palette.Plum);
        }
        else
        {
            canvas.Fill(rect, rect.Height / 2, Groove.Pale(0.25f));
        }
        Write(text, rect.MidX, rect.MidY, new TypeStyle(Face.Heading, 28, chosen ? Palette.Cream : Palette.Plum), room: rect.Width - 24);
        Touch(text, rect);
    }

    /// <summary>A spiky seal for bargains.</summary>
    public void Burst(float x, float y, float radius, string text, SKColor colour)
    {
        canvas.Save();
        canvas.RotateDegrees(-10, x, y);
        canvas.Shadow(SKRect.Create(x - radius * 0.8f, y - radius * 0.8f, radius * 1.6f, radius * 1.6f), radius * 0.8f, 6, 6, 0.3f);
        canvas.Puff(Star(x, y, radius * 2, 12, 0.86f, 5), colour, 1.2f);
        Write(text, x, y, new TypeStyle(Face.Title, radius * 0.62f, Palette.Ivory, colour.Rich(0.85f), 6), room: radius * 1.7f);
        canvas.Restore();
    }

    /// <summary>How many of a thing the player already has at home; x is its right end.</summary>
    public void AtHome(float x, float y, int count)
    {
        var plate = SKRect.Create(x - 88, y - 24, 88, 48);
        canvas.Fill(plate, 24, Palette.Ivory.Fade(0.94f));
        canvas.Paint(Icons.Get("house"), SKRect.Create(plate.Left + 8, y - 20, 38, 38));
        Write($"{count}", plate.Right - 24, y, TypeStyle.Heading(28));
    }

    /// <summary>Marks something as done or owned.</summary>
    public void Seal(float x, float y, float size) =>
        canvas.Paint(Icons.Get("accept"), SKRect.Create(x - size / 2, y - size / 2, size, size), shadow: true);
}
