using SkiaSharp.HarfBuzz;

namespace Marivel.Look.Art;

/// <summary>Writes text in the game's four faces.</summary>
public sealed class Lettering(IReadOnlyDictionary<Face, SKTypeface> faces)
{
    private const float Leading = 1.32f;

    private readonly Dictionary<Face, SKShaper> shapers = faces.ToDictionary(pair => pair.Key, pair => new SKShaper(pair.Value));

    public SKFont Font(Face face, float size) =>
        new(faces[face], size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    public float Measure(string text, TypeStyle style)
    {
        using var font = Font(style.Face, style.Size);
        return shapers[style.Face].Shape(text, font).Width;
    }

    /// <summary>Draws one line, vertically centred on its capitals; shrinks it when it is wider than <paramref name="room"/>.</summary>
    public void Write(SKCanvas canvas, string text, float x, float middle, TypeStyle style, SKTextAlign align = SKTextAlign.Center, float room = float.MaxValue)
    {
        if (text.Length == 0)
        {
            return;
        }
        var size = style.Size * Math.Min(1, room / Measure(text, style));
        using var font = Font(style.Face, size);
        var set = shapers[style.Face].Shape(text, font);
        using var line = Line(set, font);
        var left = x - set.Width * align switch { SKTextAlign.Left => 0, SKTextAlign.Right => 1, _ => 0.5f };
        var baseline = middle + font.Metrics.CapHeight / 2;
        if (style.Outline is { } outline)
        {
            using var pen = new SKPaint
            {
                Color = outline,
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = style.OutlineWidth,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawText(line, left, baseline + style.OutlineWidth * 0.3f, pen);
            canvas.DrawText(line, left, baseline, pen);
        }
        using var fill = new SKPaint { Color = style.Colour, IsAntialias = true };
        canvas.DrawText(line, left, baseline, fill);
    }

    /// <summary>Draws text in lines of similar length that fit the area, from its top or centred in it.</summary>
    public void WriteLines(SKCanvas canvas, string text, SKRect area, TypeStyle style, SKTextAlign align = SKTextAlign.Left, bool centred = false)
    {
        var lines = Break(text, area.Width, style);
        if (align == SKTextAlign.Center)
        {
            for (var width = area.Width * 0.95f; Break(text, width, style) is var even && even.Count == lines.Count; width *= 0.95f)
            {
                lines = even;
            }
        }
        var leading = style.Size * Leading;
        var x = align switch { SKTextAlign.Left => area.Left, SKTextAlign.Right => area.Right, _ => area.MidX };
        var top = centred ? area.MidY - leading * lines.Count / 2 : area.Top;
        for (var i = 0; i < lines.Count; i++)
        {
            Write(canvas, lines[i], x, top + leading * (i + 0.5f), style, align, area.Width);
        }
    }

    private List<string> Break(string text, float width, TypeStyle style)
    {
        var lines = new List<string> { "" };
        foreach (var word in text.Split(' '))
        {
            var longer = lines[^1].Length == 0 ? word : $"{lines[^1]} {word}";
            if (lines[^1].Length > 0 && Measure(longer, style) > width)
            {
                lines.Add(word);
            }
            else
            {
                lines[^1] = longer;
            }
        }
        return lines;
    }

    private static SKTextBlob Line(SKShaper.Result set, SKFont font)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(Array.ConvertAll(set.Codepoints, glyph => (ushort)glyph), font, set.Points);
        return builder.Build()!;
    }
}
