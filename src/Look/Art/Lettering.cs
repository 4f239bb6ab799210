using SkiaSharp.HarfBuzz;

namespace Marivel.Look.Art;

/// <summary>Writes text in the game's faces.</summary>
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
        using var fill = new SKPaint { Color = style.Colour, IsAntialias = true };
        canvas.DrawText(line, left, baseline, fill);
    }

    /// <summary>Draws text in lines that fit the width, from the area's top.</summary>
    public void WriteLines(SKCanvas canvas, string text, SKRect area, TypeStyle style)
    {
        foreach (var (i, line) in Break(text, area.Width, style).Index())
            Write(canvas, line, area.Left, area.Top + style.Size * Leading * (i + 0.5f), style, SKTextAlign.Left, area.Width);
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
