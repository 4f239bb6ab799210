using System.Globalization;

namespace Marivel.Host;

/// <summary>A text broken into lines, each letter in its place.</summary>
internal sealed class TextLayout
{
    private readonly MarkedText text;
    private readonly TextStyle style;
    private readonly float size;
    private readonly byte[] levels;
    private readonly List<TextLine> lines = [];

    /// <param name="width">Lines that are longer are broken between words, and long words between letters.</param>
    /// <param name="scale">Shrinks the letters.</param>
    public TextLayout(MarkedText text, TextStyle style, float width, bool isRightToLeft, float scale = 1)
    {
        this.text = text;
        this.style = style;
        size = style.Size * scale;
        levels = Bidi.Levels(text.Text, isRightToLeft);
        Break(width);
        foreach (var line in lines)
            Size = new Vector2(Math.Max(Size.X, line.Width), Size.Y + line.Height);
    }

    public Vector2 Size { get; }

    public List<TextLine> Lines => lines;

    /// <summary>Whether a word was longer than a line.</summary>
    public bool BreaksWords { get; private set; }

    /// <summary>How many characters there are to show.</summary>
    public int Length => text.Text.Length;

    /// <summary>Where the caret stands before a character of a text in one line.</summary>
    public float CaretAt(int index)
    {
        foreach (var part in lines[0].Parts)
        {
            if (index >= part.From && index <= part.To)
                return CaretIn(part, index);
        }
        return index == 0 ? 0 : lines[0].Width;
    }

    /// <summary>The character before which a tap in a text in one line puts the caret.</summary>
    public int IndexAt(float x)
    {
        var (best, distance) = (0, float.PositiveInfinity);
        foreach (var index in StringInfo.ParseCombiningCharacters(text.Text).Append(Length))
        {
            var off = Math.Abs(CaretAt(index) - x);
            if (off < distance)
                (best, distance) = (index, off);
        }
        return best;
    }

    /// <summary>Where the letters of a stretch of a text in one line lie; apart from each other where it runs both ways.</summary>
    public IEnumerable<(float Left, float Right)> Letters(int from, int to)
    {
        foreach (var part in lines[0].Parts)
        {
            if (from >= part.To || to <= part.From)
                continue;
            var (start, end) = (CaretIn(part, Math.Max(from, part.From)), CaretIn(part, Math.Min(to, part.To)));
            yield return (Math.Min(start, end), Math.Max(start, end));
        }
    }

    /// <summary>Several characters may share a glyph, such as "fi" or an emoji with joiners: each has its share of it.</summary>
    private static float CaretIn(TextPart part, int index)
    {
        var characters = part.Shaped.Characters;
        if (characters.Length == 0)
            return part.X;
        var start = characters.Where(each => each <= index).DefaultIfEmpty(characters.Min()).Max();
        var end = characters.Where(each => each > start).DefaultIfEmpty(part.To).Min();
        var (first, last) = (Array.IndexOf(characters, start), Array.LastIndexOf(characters, start));
        var (left, right) = (part.Shaped.Places[first..(last + 1)].Min(static place => place.X), EndOf(part, last));
        var share = Math.Clamp((float)(index - start) / (end - start), 0, 1) * (right - left);
        return part.X + (part.IsRightToLeft ? right - share : left + share);
    }

    private static float EndOf(TextPart part, int glyph) =>
        glyph + 1 < part.Shaped.Places.Length ? part.Shaped.Places[glyph + 1].X : part.Shaped.Width;

    private void Break(float width)
    {
        var line = new List<TextPart>();
        var (at, used) = (0, 0f);
        while (at < text.Text.Length)
        {
            if (text.Text[at] == '\n')
            {
                End(line);
                (line, used) = ([], 0);
                at++;
                continue;
            }
            var end = EndOfWord(at);
            var word = Shape(at, end);
            var length = WidthOf(word, at, end);
            if (used + length > width + 0.5f && line.Count > 0)
            {
                End(line);
                (line, used) = ([], 0);
            }
            while (length > width + 0.5f && end - at > (char.IsHighSurrogate(text.Text[at]) ? 2 : 1))
            {
                BreaksWords = true; // As much of it as fits.
                end = at + Math.Clamp((int)((end - at) * width / length), 1, end - at - 1);
                if (char.IsLowSurrogate(text.Text[end]))
                    end = end - 1 > at ? end - 1 : end + 1;
                word = Shape(at, end);
                length = WidthOf(word, at, end);
            }
            line.AddRange(word);
            used += word.Sum(static part => part.Shaped.Width);
            at = end;
        }
        End(line);
    }

    /// <summary>With the blanks that follow it.</summary>
    private int EndOfWord(int from)
    {
        var end = from;
        while (end < text.Text.Length && !EndsWord(text.Text[end]))
        {
            end++;
            if (end < text.Text.Length && (IsIdeograph(text.Text[end]) || IsIdeograph(text.Text[end - 1])) && !char.IsPunctuation(text.Text[end]))
                return end;
        }
        while (end < text.Text.Length && text.Text[end] != '\n' && EndsWord(text.Text[end]))
            end++;
        return end;
    }

    private static bool EndsWord(char character) => char.IsWhiteSpace(character) && character is not ('\u00A0' or '\u202F');

    private static bool IsIdeograph(char character) => character is >= '\u3040' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF';

    /// <summary>Blanks at the end of a line take no room.</summary>
    private float WidthOf(List<TextPart> word, int from, int end)
    {
        var width = word.Sum(static part => part.Shaped.Width);
        if (end == from || !char.IsWhiteSpace(text.Text[end - 1]))
            return width;
        var blanks = end;
        while (blanks > from && char.IsWhiteSpace(text.Text[blanks - 1]))
            blanks--;
        return width - Shape(blanks, end).Sum(static part => part.Shaped.Width);
    }

    /// <summary>Cuts a word where its format, direction or font changes.</summary>
    private List<TextPart> Shape(int from, int end)
    {
        var parts = new List<TextPart>();
        while (from < end)
        {
            var (format, level, font) = (text.Formats[from], levels[from], FontAt(from));
            var to = from + 1;
            while (to < end && text.Formats[to] == format && levels[to] == level && format.Icon is null && FontAt(to) == font)
                to++;
            parts.Add(format.Icon is { } icon ? Icon(icon, from, format) : Letters(font, from, to, format, level));
            from = to;
        }
        return parts;
    }

    private ShapedFont FontAt(int index)
    {
        var character = text.Text[index];
        // Blanks between emojis would be as wide as those.
        if (char.IsWhiteSpace(character))
            return index > 0 && FontAt(index - 1) is { IsLent: false } before ? before : style.Font.Main;
        // What joins emojis, colours them or tells which way a name runs belongs to the one before, and a digit to the key that it stands on.
        if (char.IsLowSurrogate(character) || character is (>= '\u200D' and <= '\u200F') or (>= '\uFE00' and <= '\uFE0F'))
            return index > 0 ? FontAt(index - 1) : style.Font.Main;
        if (text.Text.AsSpan(index + 1) is ['\uFE0F', var key and '\u20E3', ..])
            return style.Font.For(key);
        return style.Font.For(char.IsHighSurrogate(character) && index + 1 < text.Text.Length ? char.ConvertToUtf32(character, text.Text[index + 1]) : character);
    }

    private TextPart Letters(ShapedFont font, int from, int to, TextFormat format, byte level)
    {
        var height = size * format.Scale * (font == style.Font.Main ? 1 : style.Font.CompanionScale);
        return new TextPart(from, to, format, level, font.Shape(text.Text, from, to - from, height, level % 2 == 1))
        {
            Font = font.At(height, format.Bold, format.Slanted),
        };
    }

    private TextPart Icon(string name, int at, TextFormat format)
    {
        var side = size * 1.2f * format.Scale;
        return new TextPart(at, at + 1, format, levels[at], new ShapedText([0], [at], [default], side))
        {
            Icon = TextIcons.Find(name),
            Font = style.Font.Main.At(side, false, false),
        };
    }

    private void End(List<TextPart> parts)
    {
        Bidi.Order(parts, static part => part.Level);
        var (x, highest) = (0f, 1f);
        foreach (var part in parts)
        {
            part.X = x;
            x += part.Shaped.Width;
            highest = Math.Max(highest, part.Format.Scale);
        }
        var width = x - Blanks(parts);
        using var font = style.Font.Main.At(size, false, false);
        lines.Add(new TextLine(parts, width, size * style.Leading * highest, font.Metrics.CapHeight));
    }

    /// <summary>The blanks at the line's end, which are not seen and must not move the rest.</summary>
    private float Blanks(List<TextPart> parts)
    {
        if (parts.Count == 0)
            return 0;
        var end = parts.Max(static part => part.To);
        var from = end;
        while (from > 0 && text.Text[from - 1] != '\n' && char.IsWhiteSpace(text.Text[from - 1]))
            from--;
        if (from == end || from < parts.Min(static part => part.From))
            return 0;
        var blanks = Shape(from, end).Sum(static part => part.Shaped.Width);
        if (parts[0].To == end && parts[0].IsRightToLeft)
        {
            foreach (var part in parts)
                part.X -= blanks;
        }
        return blanks;
    }
}

/// <param name="Height">From this line to the next.</param>
/// <param name="CapHeight">Of its capitals, which are what looks centred.</param>
internal sealed record TextLine(List<TextPart> Parts, float Width, float Height, float CapHeight)
{
    private List<(SKColor? Colour, SKTextBlob Letters)>? stretches;

    /// <summary>All words of one colour at once, which is drawn much faster than one by one. Null if anything in the line moves or is no letter.</summary>
    public List<(SKColor? Colour, SKTextBlob Letters)>? Stretches =>
        stretches ??= Parts.TrueForAll(static part => part.Format is { Effect: TextEffect.None, Icon: null }) ? Join() : null;

    private List<(SKColor? Colour, SKTextBlob Letters)> Join()
    {
        var joined = new List<(SKColor?, SKTextBlob)>();
        using var builder = new SKTextBlobBuilder();
        for (var i = 0; i < Parts.Count; i++)
        {
            var part = Parts[i];
            if (part.Shaped.Glyphs.Length > 0)
                builder.AddPositionedRun(part.Shaped.Glyphs, part.Font, [.. part.Shaped.Places.Select(place => new SKPoint(place.X + part.X, place.Y))]);
            if ((i + 1 == Parts.Count || Parts[i + 1].Format.Color != part.Format.Color) && builder.Build() is { } letters)
                joined.Add((part.Format.Color, letters));
        }
        return joined;
    }
}

/// <summary>Letters of one format, direction and font.</summary>
internal sealed record TextPart(int From, int To, TextFormat Format, byte Level, ShapedText Shaped)
{
    private SKTextBlob? blob;
    private SKTextBlob?[]? letters;

    public float X { get; set; }

    public required SKFont Font { get; init; }

    public Picture? Icon { get; init; }

    public bool IsRightToLeft => Level % 2 == 1;

    /// <summary>All its letters, ready to be drawn at once.</summary>
    public SKTextBlob? Blob => blob ??= Shaped.Glyphs.Length == 0 ? null : Build(Shaped.Glyphs, Shaped.Places);

    /// <summary>One of its letters, to be drawn at its own place.</summary>
    public SKTextBlob? Letter(int index) => (letters ??= new SKTextBlob?[Shaped.Glyphs.Length])[index] ??= Build([Shaped.Glyphs[index]], [SKPoint.Empty]);

    private SKTextBlob? Build(ushort[] glyphs, SKPoint[] places)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(glyphs, Font, places);
        return builder.Build();
    }
}
