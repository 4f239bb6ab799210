namespace Marivel.Look.Interface;

public sealed partial class Board
{
    private const float Lip = 8;

    /// <summary>The soft raised body of everything that can be pressed. Returns the face to write on.</summary>
    public SKRect Cushion(SKRect rect, float round, SKColor colour, Press press = Press.Idle, float lip = Lip)
    {
        var sunk = press == Press.Down ? lip - 2 : 0;
        var bright = colour.Brightness() > 0.9f;
        var body = press switch
        {
            // White can't grow lighter.
            Press.Hover when bright => colour.Mix(Palette.Sunny, 0.22f),
            Press.Hover => colour.Pale(0.14f),
            Press.Down => colour.Rich(0.1f),
            _ => colour,
        };
        var face = new SKRect(rect.Left, rect.Top + sunk, rect.Right, rect.Bottom - lip + sunk);
        if (press != Press.Off)
        {
            canvas.Shadow(new SKRect(rect.Left + 3, face.Top, rect.Right - 3, rect.Bottom), round, press == Press.Down ? 4 : 8, press == Press.Down ? 2 : 7, 0.3f);
        }
        canvas.Fill(new SKRect(rect.Left, face.Top, rect.Right, rect.Bottom), round, bright ? SKColor.Parse("#E3C3AE") : body.Rich(0.55f));
        canvas.Blend(face, round, body.Pale(0.24f), body.Pale(0.04f), bright && press != Press.Hover ? SKColor.Parse("#FFF3E4") : body.Rich(0.08f));

        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(face, round), antialias: true);
        using (var shine = SKShader.CreateLinearGradient(
            new SKPoint(0, face.Top), new SKPoint(0, face.Top + Math.Min(face.Height, 56)),
            [Palette.Ivory.Fade(bright ? 1 : 0.75f), Palette.Ivory.WithAlpha(0)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shine, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7 })
        {
            canvas.DrawRoundRect(face, round, round, paint);
        }
        canvas.Restore();
        return face;
    }

    public void Button(SKRect rect, string text, Style look, string? icon = null, Press press = Press.Idle, float size = 36)
    {
        var shown = press == Press.Off ? Style.Resting : look;
        var face = Cushion(rect, Math.Min(36, rect.Height / 2), shown.Body, press);
        Label(face.Grown(-20, 0), text, Letters(shown, size), icon, size * 1.35f, press == Press.Off ? 0.5f : 1);
        if (press != Press.Off)
        {
            Touch(text, rect);
        }
    }

    public void IconButton(SKRect rect, string icon, Style look, Press press = Press.Idle, float part = 0.62f)
    {
        var shown = press == Press.Off ? Style.Resting : look;
        var face = Cushion(rect, rect.Height * 0.34f, shown.Body, press);
        var side = rect.Height * part;
        var area = SKRect.Create(face.MidX - side / 2, face.MidY - side / 2, side, side);
        Sign(icon, area, shown, press == Press.Off ? 0.45f : 1);
        if (press != Press.Off)
        {
            Touch(icon, rect);
        }
    }

    /// <summary>A button whose action costs something.</summary>
    public void PriceButton(SKRect rect, string text, Style look, string money, string amount, float size = 36)
    {
        var face = Cushion(rect, Math.Min(36, rect.Height / 2), look.Body);
        var price = new TypeStyle(Face.Heading, size * 0.95f, Palette.Plum);
        var width = Measure(amount, price) + size * 2.3f;
        var plate = new SKRect(face.Right - width - 16, face.Top + 14, face.Right - 16, face.Bottom - 14);
        canvas.Fill(plate, plate.Height / 2, look.Outline is null ? Groove.Pale(0.35f) : Palette.Ivory.Fade(0.92f));
        Label(plate, amount, price, money, size * 1.25f);
        Label(new SKRect(face.Left + 24, face.Top, plate.Left - 12, face.Bottom), text, Letters(look, size));
        Touch(text, rect);
    }

    /// <summary>An icon that takes the letter colour of a look, with the same outline below it.</summary>
    public void Sign(string icon, SKRect area, Style look, float opacity = 1)
    {
        if (look.Outline is { } outline && Icons.IsSign(icon))
        {
            canvas.Paint(Icons.Get(icon), area.Moved(0, area.Height * 0.055f), outline.Fade(0.75f));
        }
        using var faint = new SKPaint { Color = SKColors.White.Fade(opacity) };
        canvas.SaveLayer(area.Grown(area.Width / 8), faint);
        canvas.Paint(Icons.Get(icon), area, look.Text, sticker: look.Outline is not null && !Icons.IsSign(icon));
        canvas.Restore();
    }

    /// <summary>An icon and a text, centred together.</summary>
    public void Label(SKRect area, string text, TypeStyle style, string? icon = null, float iconSize = 48, float opacity = 1, SKTextAlign align = SKTextAlign.Center)
    {
        var gap = text.Length > 0 ? iconSize * 0.22f : 0;
        var head = icon is null ? 0 : iconSize + gap;
        var width = Math.Min(Measure(text, style), area.Width - head);
        var left = align == SKTextAlign.Center ? area.MidX - (head + width) / 2 : area.Left;
        if (icon is not null)
        {
            Sign(icon, SKRect.Create(left, area.MidY - iconSize / 2, iconSize, iconSize), new Style(default, style.Colour, style.Outline), opacity);
        }
        Write(text, left + head, area.MidY, style, SKTextAlign.Left, width + 1);
    }

    private static TypeStyle Letters(Style look, float size) =>
        new(Face.Heading, size, look.Text, look.Outline, size * 0.17f);
}
