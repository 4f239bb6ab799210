namespace Marivel.Host;

/// <summary>Draws laid-out text, lively letters one by one.</summary>
internal static class TextPainter
{
    private const float Lean = 0.3f;

    /// <param name="shown">How many characters are to be seen, the rest keeping their room.</param>
    public static void Draw(Pen pen, TextLayout layout, TextStyle style, SKRect area, Align along, Align upright, int shown = int.MaxValue)
    {
        var y = area.Top + upright switch { Align.Start => 0, Align.End => area.Height - layout.Size.Y, _ => (area.Height - layout.Size.Y) / 2 };
        var top = y;
        if (style.Shadow is { } shadow)
            Pass(shadow, 0, new Vector2(0, style.Size * 0.08f));
        if (style.Outline is { } outline)
        {
            Pass(outline, style.OutlineWidth, new Vector2(0, style.OutlineWidth * Lean));
            Pass(outline, style.OutlineWidth, Vector2.Zero);
        }
        Pass(null, 0, Vector2.Zero);

        void Pass(SKColor? colour, float stroke, Vector2 moved)
        {
            y = top;
            foreach (var line in layout.Lines)
            {
                var x = area.Left + along switch { Align.Start => 0, Align.End => area.Width - line.Width, _ => (area.Width - line.Width) / 2 };
                var baseline = y + (line.Height + line.CapHeight) / 2;
                foreach (var part in line.Parts)
                {
                    var paint = pen.Brush(colour ?? part.Format.Color ?? style.Color, stroke);
                    DrawPart(pen, part, x + part.X + moved.X, baseline + moved.Y, paint, shown, colour is null);
                }
                y += line.Height;
            }
        }
    }

    private static void DrawPart(Pen pen, TextPart part, float x, float y, SKPaint paint, int shown, bool isFace)
    {
        if (part.From >= shown)
            return;
        if (part.Icon is not null || part.Format.Icon is not null)
        {
            var side = part.Shaped.Width;
            if (isFace && part.Icon is { } icon)
                pen.Draw(icon, SKRect.Create(x + side * 0.04f, y - side * 0.78f, side * 0.92f, side * 0.92f));
            return;
        }
        if (part.Format.Effect == TextEffect.None && part.To <= shown)
        {
            if (part.Blob is { } blob)
                pen.Canvas.DrawText(blob, x, y, paint);
            return;
        }
        for (var i = 0; i < part.Shaped.Glyphs.Length; i++)
        {
            if (part.Shaped.Characters[i] < shown)
                DrawLetter(pen, part, i, x, y, paint, isFace);
        }
    }

    private static void DrawLetter(Pen pen, TextPart part, int index, float x, float y, SKPaint paint, bool isFace)
    {
        var place = part.Shaped.Places[index];
        var beat = (float)(Time.Seconds * 5 - part.Shaped.Characters[index] * 0.5);
        var size = part.Font.Size;
        var (lift, scale) = (0f, 1f);
        switch (part.Format.Effect)
        {
            case TextEffect.Wave:
                lift = MathF.Sin(beat) * size * 0.08f;
                break;
            case TextEffect.Swell:
                scale = 1 + 0.12f * MathF.Sin(beat);
                break;
            case TextEffect.Rainbow or TextEffect.SoftRainbow when isFace:
                var soft = part.Format.Effect == TextEffect.SoftRainbow;
                paint.Color = SKColor.FromHsl(beat * 30 % 360 + (beat < 0 ? 360 : 0), soft ? 70 : 90, soft ? 68 : 55).WithAlpha(paint.Color.Alpha);
                break;
        }
        if (part.Letter(index) is not { } letter)
            return;
        pen.Canvas.Save();
        pen.Canvas.Translate(x + place.X, y + place.Y - lift);
        pen.Canvas.Scale(scale);
        pen.Canvas.DrawText(letter, 0, 0, paint);
        pen.Canvas.Restore();
    }
}
