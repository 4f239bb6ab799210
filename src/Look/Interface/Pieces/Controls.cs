using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    public static readonly SKColor Groove = SKColor.Parse("#EBD3C3");

    public void Tab(SKRect rect, string icon, string text, bool open, SKColor accent)
    {
        TabBody(rect, open, accent);
        var style = open
            ? new TypeStyle(Face.Heading, 30, Palette.Ivory, accent.Rich(0.85f), 5)
            : new TypeStyle(Face.Heading, 30, Palette.Plum);
        Label(new SKRect(rect.Left + 16, rect.Top, rect.Right - 16, rect.Bottom - (open ? 6 : 0)), text, style, icon, text.Length > 0 ? 52 : 64);
        Touch(text.Length > 0 ? text : icon, rect);
    }

    internal void TabBody(SKRect rect, bool open, SKColor accent)
    {
        const float round = 28;
        if (open)
        {
            canvas.Shadow(rect, round, 6, 4, 0.2f);
            canvas.Fill(rect, round, accent.Rich(0.4f));
            canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 6), round, accent.Pale(0.15f), accent);
        }
        else
        {
            canvas.Fill(rect, round, Groove.Pale(0.25f));
        }
    }

    /// <summary>A round key with a number, lit where one is, dull while it leads nowhere.</summary>
    public void Knob(SKRect rect, string text, bool lit, bool works)
    {
        var round = rect.Width / 2;
        canvas.Fill(Disc(rect.MidX, rect.MidY + 2, round), Groove.Pale(0.1f));
        var key = rect.Grown(-10);
        var look = lit ? Style.Calm : works ? Style.Plain : Style.Resting;
        if (lit)
        {
            canvas.Glow(rect.MidX, rect.MidY, round * 1.35f, Palette.Teal.Fade(0.8f));
        }
        var face = Cushion(key, key.Width / 2, look.Body, works ? Press.Idle : Press.Off);
        if (works)
        {
            Write(text, face.MidX, face.MidY, Letters(look, 60));
            Touch(text, rect);
        }
        else
        {
            Write(text, face.MidX, face.MidY - 14, Letters(look, 48));
            canvas.Paint(Icons.Get("lock"), SKRect.Create(face.MidX - 18, face.MidY + 14, 36, 36));
        }
    }

    public void Toggle(float right, float middle, bool on, string name, bool mirrored = false)
    {
        var track = SKRect.Create(right - 112, middle - 30, 112, 60);
        canvas.Hollow(track, 30, on ? Palette.Leaf : Groove.Rich(0.2f));
        var knob = SKRect.Create(on != mirrored ? track.Right - 58 : track.Left + 2, track.Top + 1, 56, 58);
        Cushion(knob, 28, Palette.Ivory, lip: 4);
        canvas.Paint(Icons.Get(on ? "check" : "minus"), knob.Grown(-13).Moved(0, -2), on ? Palette.Leaf.Rich(0.35f) : Palette.Mauve.Pale(0.3f));
        Touch(name, track);
    }

    /// <summary>A slider; with a <paramref name="bubble"/> its value floats above the knob.</summary>
    public void Slider(SKRect rect, float value, SKColor accent, string name, string? bubble = null)
    {
        var track = SKRect.Create(rect.Left, rect.MidY - 12, rect.Width, 24);
        canvas.Hollow(track, 12, Groove);
        var x = track.Left + 28 + (track.Width - 56) * value;
        Meter(new SKRect(track.Left, track.Top, x, track.Bottom), accent);
        var knob = SKRect.Create(x - 30, rect.MidY - 29, 60, 60);
        Cushion(knob, 30, Palette.Ivory, lip: 5);
        canvas.Fill(Disc(knob.MidX, knob.MidY - 2.5f, 12), accent);
        if (bubble is not null)
        {
            var plate = SKRect.Create(x - 48, knob.Top - 76, 96, 60);
            canvas.Fill(
                Join(Box(plate, 24), Poly(3, new SKPoint(x - 14, plate.Bottom - 3), new SKPoint(x + 14, plate.Bottom - 3), new SKPoint(x, plate.Bottom + 13))), Palette.Plum);
            Write(bubble, x, plate.MidY, new TypeStyle(Face.Title, 40, Palette.Cream));
        }
        Touch(name, rect);
    }

    public void Progress(SKRect rect, float value, SKColor accent, string? text = null)
    {
        canvas.Hollow(rect, rect.Height / 2, Groove);
        var inner = rect.Grown(-4);
        if (value > 0)
        {
            inner.Right = inner.Left + Math.Max(inner.Height, inner.Width * value);
            Meter(inner, text is null ? accent : accent.Pale(0.3f));
        }
        if (text is not null)
        {
            Write(text, rect.MidX, rect.MidY, new TypeStyle(Face.Title, rect.Height * 0.74f, Palette.Plum.Rich(0.2f)));
        }
    }

    /// <summary>The filled part of bars and sliders.</summary>
    internal void Meter(SKRect rect, SKColor colour)
    {
        var round = rect.Height / 2;
        canvas.Blend(rect, round, colour.Pale(0.3f), colour, colour.Rich(0.18f));
        if (rect.Width > rect.Height * 1.5f)
        {
            canvas.Fill(
                new SKRect(rect.Left + round * 0.8f, rect.Top + rect.Height * 0.16f, rect.Right - round * 0.8f, rect.Top + rect.Height * 0.36f), rect.Height * 0.1f,
                Palette.Ivory.Fade(0.55f));
        }
    }

    /// <summary>A dot that asks for attention; with a text it grows into a small flag.</summary>
    public void Badge(float x, float y, string text = "!", SKColor? colour = null)
    {
        var style = new TypeStyle(Face.Title, 26, Palette.Ivory);
        var width = Math.Max(40, Measure(text, style) + 24);
        var rect = SKRect.Create(x - width / 2, y - 20, width, 40);
        canvas.Shadow(rect, 20, 4, 3, 0.35f);
        canvas.Fill(rect.Grown(4), 24, Palette.Ivory);
        var body = colour ?? SKColor.Parse("#F2495C");
        canvas.Blend(rect, 20, body.Pale(0.15f), body, body.Rich(0.15f));
        Write(text, x, y, style);
    }

    public void Currency(SKRect rect, string icon, string amount, bool more = true)
    {
        Pill(rect);
        var side = rect.Height + 4;
        canvas.Paint(Icons.Get(icon), SKRect.Create(rect.Left - 10, rect.MidY - side / 2 - 2, side, side), shadow: true);
        var start = rect.Left + side - 4;
        var end = more ? rect.Right - rect.Height : rect.Right - 20;
        Write(amount, (start + end) / 2, rect.MidY - 2, new TypeStyle(Face.Heading, 36, Palette.Plum), room: end - start);
        if (more)
        {
            var plus = SKRect.Create(rect.Right - rect.Height + 4, rect.Top + 3, rect.Height - 10, rect.Height - 10);
            var face = Cushion(plus, plus.Height / 2, Palette.Leaf, lip: 5);
            Sign("plus", face.Grown(-13), Style.Fresh);
            Touch($"more {icon}", plus);
        }
    }

    public void TextField(SKRect rect, string text, bool typing)
    {
        canvas.Hollow(rect, 24, Palette.Ivory.Rich(0.04f));
        canvas.Line(Box(rect.Grown(-1.5f), 23), typing ? Palette.Teal : Groove.Rich(0.2f), 3);
        var style = new TypeStyle(Face.Body, 32, Palette.Plum);
        Write(text, rect.Left + 28, rect.MidY, style, SKTextAlign.Left);
        if (typing)
        {
            canvas.Fill(SKRect.Create(rect.Left + 34 + Measure(text, style), rect.MidY - 20, 4, 40), 2, Palette.Teal);
        }
        Touch("text", rect);
    }

    public void PageDots(float x, float y, int count, int current)
    {
        for (var i = 0; i < count; i++)
        {
            var at = x + (i - (count - 1) / 2f) * 32;
            if (i == current)
            {
                canvas.Fill(SKRect.Create(at - 14, y - 8, 28, 16), 8, Palette.Coral);
            }
            else
            {
                canvas.Fill(Disc(at, y, 7), Groove.Rich(0.25f));
            }
        }
    }

    public void Countdown(float x, float y, string time, SKTextAlign align = SKTextAlign.Center) =>
        Tag(x, y, "clock", time, align);

    /// <summary>A small note with an icon that overlaps its left end.</summary>
    public void Tag(float x, float y, string icon, string text, SKTextAlign align = SKTextAlign.Center)
    {
        var style = new TypeStyle(Face.Heading, 28, Palette.Plum);
        var width = Measure(text, style) + 84;
        var left = align switch { SKTextAlign.Left => x, SKTextAlign.Right => x - width, _ => x - width / 2 };
        var rect = SKRect.Create(left, y - 24, width, 48);
        canvas.Fill(rect, 24, Palette.Sunny.Pale(0.45f));
        canvas.Paint(Icons.Get(icon), SKRect.Create(rect.Left - 4, rect.Top - 6, 60, 60));
        Write(text, rect.Left + 62, y, style, SKTextAlign.Left);
    }
}
