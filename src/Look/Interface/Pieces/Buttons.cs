namespace Marivel.Look.Interface;

public sealed partial class Board
{
    private const float Lip = 8;

    /// <summary>The soft raised body of everything that can be pressed.</summary>
    public void Cushion(SKRect rect, float round, SKColor colour, Press press = Press.Idle, float lip = Lip)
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
    }

    /// <summary>An icon that takes the letter colour of a look, with the same outline below it.</summary>
    public void Sign(string icon, SKRect area, Style look)
    {
        if (look.Outline is { } outline && Icons.IsSign(icon))
        {
            canvas.Paint(Icons.Get(icon), area.Moved(0, area.Height * 0.055f), outline.Fade(0.75f));
        }
        canvas.Paint(Icons.Get(icon), area, look.Text, sticker: look.Outline is not null && !Icons.IsSign(icon));
    }

    /// <summary>Shows what a keyboard or controller would press.</summary>
    public void Focus(SKRect rect, float round)
    {
        canvas.Line(Shapes.Box(rect.Grown(11), round + 11), Palette.Ivory, 14);
        canvas.Line(Shapes.Box(rect.Grown(11), round + 11), Palette.Orange, 7);
    }

    /// <summary>A pointing hand; the tip of its finger is at x, y.</summary>
    public void Hand(float x, float y, float size) =>
        canvas.Paint(Icons.Get("hand"), SKRect.Create(x - size * 0.1f, y - size * 0.06f, size, size), shadow: true, sticker: true);
}
