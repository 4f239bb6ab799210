namespace Marivel.Look.Interface;

/// <summary>Paints icons of any size.</summary>
public static class PicturePainter
{
    /// <summary>Draws a picture as large as fits into the box. A sticker has a white edge for bright ground.</summary>
    public static void Paint(this SKCanvas canvas, Glyph picture, SKRect box, SKColor? ink = null, bool shadow = false, bool sticker = false)
    {
        var scale = Math.Min(box.Width, box.Height) / picture.Size;
        using var place = canvas.At(box.MidX - picture.Size * scale / 2, box.MidY - picture.Size * scale / 2, 0, scale, scale);
        if (shadow)
        {
            using var filter = SKImageFilter.CreateDropShadow(0, 3, 2.5f, 2.5f, Palette.Plum.Fade(0.35f));
            using var paint = new SKPaint { ImageFilter = filter };
            canvas.SaveLayer(SKRect.Create(picture.Size, picture.Size).Grown(picture.Size / 8), paint);
        }
        foreach (var mark in sticker ? picture.Marks.Where(mark => !mark.Inside) : [])
        {
            canvas.Line(mark.Shape, Palette.Ivory, picture.Size * 0.11f);
        }
        SKPath? body = null;
        foreach (var mark in picture.Marks)
        {
            using (mark.Inside && body is not null ? canvas.Inside(body) : new Scope(canvas))
            {
                Paint(canvas, mark, mark.Colour == Glyph.Sign ? ink ?? Palette.Plum : mark.Colour, picture.Size);
            }
            body = mark is { Finish: Finish.Puffy, Inside: false } ? mark.Shape : body;
        }
    }

    /// <summary>Only the outline of a picture, filled with one colour.</summary>
    public static void Stamp(this SKCanvas canvas, Glyph picture, SKRect box, SKColor colour)
    {
        var scale = Math.Min(box.Width, box.Height) / picture.Size;
        var whole = Shapes.Join([.. picture.Marks.Where(mark => !mark.Inside && mark.Finish != Finish.Soft).Select(mark => mark.Shape)]);
        canvas.Fill(whole.Changed(SKMatrix.CreateScaleTranslation(scale, scale, box.Left, box.Top)), colour);
    }

    private static void Paint(SKCanvas canvas, Mark mark, SKColor colour, float size)
    {
        switch (mark.Finish)
        {
            case Finish.Puffy: canvas.Puff(mark.Shape, colour); break;
            case Finish.Soft: canvas.Soft(mark.Shape, colour, size * 0.012f); break;
            default: canvas.Fill(mark.Shape, colour); break;
        }
    }
}
