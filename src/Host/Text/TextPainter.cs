namespace Marivel.Host;

/// <summary>Draws laid-out text, lively letters one by one.</summary>
internal static class TextPainter
{
    private const float Lean = 0.3f;

    public static void Draw(Pen pen, TextLayout layout, TextStyle style, SKRect area, Align along, Align upright, Typing? typed = null)
    {
        var typing = typed ?? Typing.Done;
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
                y += line.Height;
                if (typing == Typing.Done && line.Stretches is { } stretches)
                {
                    foreach (var (inColour, letters) in stretches)
                        pen.Canvas.DrawText(letters, x + moved.X, baseline + moved.Y, pen.Brush(colour ?? inColour ?? style.Color, stroke));
                    continue;
                }
                foreach (var part in line.Parts)
                {
                    var paint = pen.Brush(colour ?? part.Format.Color ?? style.Color, stroke);
                    DrawPart(pen, part, new SKPoint(x + part.X + moved.X, baseline + moved.Y), paint, typing, colour is null);
                }
            }
        }
    }

    private static void DrawPart(Pen pen, TextPart part, SKPoint place, SKPaint paint, in Typing typing, bool isFace)
    {
        if (typing.Growth(part.From) == 0)
            return;
        if (part.Icon is not null || part.Format.Icon is not null)
        {
            var side = part.Shaped.Width;
            if (isFace && part.Icon is { } icon)
                pen.Draw(icon, SKRect.Create(place.X + side * 0.04f, place.Y - side * 0.78f, side * 0.92f, side * 0.92f));
            return;
        }
        var isThere = typing.Growth(part.To - 1) == 1;
        if (part.Format.Effect == TextEffect.None && isThere)
        {
            DrawBlob(pen, part.Blob, place, paint);
        }
        else if (part.IsRightToLeft)
        {
            // Arabic letters hang together, so the whole word moves.
            pen.Canvas.Save();
            Move(pen, part, part.From, new SKPoint(place.X + part.Shaped.Width / 2, place.Y), typing);
            if ((isThere || typing.Springs) && !IsColourful(part))
                DrawBlob(pen, part.Blob, place, paint);
            else
                DrawLetters(pen, part, place, paint, typing, isFace);
            pen.Canvas.Restore();
        }
        else
        {
            for (var i = 0; i < part.Shaped.Glyphs.Length; i++)
            {
                var (character, at) = (part.Shaped.Characters[i], place + part.Shaped.Places[i]);
                pen.Canvas.Save();
                Move(pen, part, character, new SKPoint(at.X + part.Font.Size * 0.25f, at.Y), typing);
                Tint(part, character, paint, isFace);
                if (typing.Growth(character) > 0)
                    DrawBlob(pen, part.Letter(i), at, paint);
                pen.Canvas.Restore();
            }
        }
    }

    private static void DrawLetters(Pen pen, TextPart part, SKPoint place, SKPaint paint, in Typing typing, bool isFace)
    {
        for (var i = 0; i < part.Shaped.Glyphs.Length; i++)
        {
            if (typing.Growth(part.Shaped.Characters[i]) == 0)
                continue;
            Tint(part, part.Shaped.Characters[i], paint, isFace);
            DrawBlob(pen, part.Letter(i), place + part.Shaped.Places[i], paint);
        }
    }

    private static void DrawBlob(Pen pen, SKTextBlob? blob, SKPoint place, SKPaint paint)
    {
        if (blob is not null)
            pen.Canvas.DrawText(blob, place.X, place.Y, paint);
    }

    /// <summary>Moves what is drawn next as the effect wants it, and as far as it has come into its place.</summary>
    /// <param name="foot">The middle of its lower side.</param>
    private static void Move(Pen pen, TextPart part, int character, SKPoint foot, in Typing typing)
    {
        var beat = Beat(character);
        var size = part.Font.Size;
        var (aside, lift, scale) = (0f, 0f, 1f);
        switch (part.Format.Effect)
        {
            case TextEffect.Wave:
                lift = Swing(beat) * size * 0.08f;
                break;
            case TextEffect.Swell:
                scale = 1 + 0.12f * Swing(beat);
                break;
            case TextEffect.Shake:
                (aside, lift) = (Swing(beat * 7) * size * 0.03f, Swing(beat * 9 + character) * size * 0.04f);
                break;
        }
        pen.Canvas.Translate(aside, -lift);
        scale *= Ease.OutBack(typing.Growth(character));
        pen.Canvas.Scale(scale, scale, foot.X, foot.Y);
    }

    private static bool IsColourful(TextPart part) => part.Format.Effect is TextEffect.Rainbow or TextEffect.SoftRainbow;

    /// <summary>Each letter has its own colour: a whole word of the outline's colour could not be read.</summary>
    private static void Tint(TextPart part, int character, SKPaint paint, bool isFace)
    {
        if (!isFace || !IsColourful(part))
            return;
        var (beat, soft) = (Beat(character), part.Format.Effect == TextEffect.SoftRainbow);
        paint.Color = SKColor.FromHsl((float)(beat * 30 % 360) + (beat < 0 ? 360 : 0), soft ? 70 : 90, soft ? 68 : 55).WithAlpha(paint.Color.Alpha);
    }

    private static double Beat(int character) => Time.Seconds * 5 - character * 0.5;

    /// <summary>Of a time that may be weeks: as a float it would go on by leaps.</summary>
    private static float Swing(double beat) => (float)Math.Sin(beat);
}
