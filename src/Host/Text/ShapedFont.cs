using HarfBuzzSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Marivel.Host;

/// <summary>The glyphs of a stretch of text, from left to right.</summary>
/// <param name="Characters">For each glyph the first character it stands for.</param>
/// <param name="Places">For each glyph where it stands.</param>
internal sealed record ShapedText(ushort[] Glyphs, int[] Characters, SKPoint[] Places, float Width);

/// <summary>A font that knows how letters join and change beside each other.</summary>
internal sealed class ShapedFont
{
    private const int Scale = 1000;

    /// <summary>Some fonts set two letters of a word as far apart as two words.</summary>
    private const int MostApart = 70;

    /// <summary>Makes one glyph of what stands on a letter.</summary>
    private static readonly Tag composition = Tag.Parse("ccmp");

    private static readonly Tag kerning = Tag.Parse("kern");

    private readonly SKTypeface typeface;
    private readonly SKFont glyphs;
    private readonly Font font;

    public ShapedFont(SKTypeface typeface)
    {
        this.typeface = typeface;
        glyphs = new SKFont(typeface);
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index) { Index = index, UnitsPerEm = typeface.UnitsPerEm };
        font = new Font(face);
        font.SetScale(Scale, Scale);
        font.SetFunctionsOpenType();
    }

    /// <summary>Whether it is the desktop's, for what no font of the game has.</summary>
    public bool IsLent { get; init; }

    public bool Has(int character) => glyphs.ContainsGlyph(character);

    public SKFont At(float size, bool isBold, bool isSlanted) => new(typeface, size)
    {
        Subpixel = true,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Embolden = isBold,
        SkewX = isSlanted ? -0.2f : 0,
    };

    public ShapedText Shape(string text, int from, int length, float size, bool isRightToLeft)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text.AsSpan(), from, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = isRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        lock (font)
            font.Shape(buffer, isRightToLeft ? [.. PairsOfMarks(text, from, length)] : [.. OpeningMarks(text, from, length)]);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var shaped = (Glyphs: new ushort[infos.Length], Characters: new int[infos.Length], Places: new SKPoint[infos.Length]);
        var unit = size / Scale;
        var x = 0f;
        for (var i = 0; i < infos.Length; i++)
        {
            shaped.Glyphs[i] = (ushort)infos[i].Codepoint;
            shaped.Characters[i] = (int)infos[i].Cluster;
            var apart = isRightToLeft && positions[i].XAdvance > 0 ? Math.Max(0, positions[i].XOffset - MostApart) : 0;
            shaped.Places[i] = new SKPoint(x + (positions[i].XOffset - apart) * unit, -positions[i].YOffset * unit);
            x += (positions[i].XAdvance - apart) * unit;
        }
        return new ShapedText(shaped.Glyphs, shaped.Characters, shaped.Places, x);
    }

    /// <summary>Some fonts push the letter after a Spanish opening mark into it.</summary>
    private static IEnumerable<Feature> OpeningMarks(string text, int from, int length)
    {
        for (var i = from; i < from + length; i++)
        {
            if (text[i] is '¡' or '¿')
                yield return new Feature(kerning, 0, (uint)i, (uint)i + 1);
        }
    }

    /// <summary>Some fonts have one glyph for two marks on a letter, but don't say where it belongs; for each of the two they do.</summary>
    private static IEnumerable<Feature> PairsOfMarks(string text, int from, int length)
    {
        // Marks count as part of their letter.
        for (var i = from; i < from + length - 2; i++)
        {
            if (IsMark(text[i + 1]) && IsMark(text[i + 2]))
                yield return new Feature(composition, 0, (uint)i, (uint)i + 1);
        }

        static bool IsMark(char letter) => letter is >= '\u064B' and <= '\u0652';
    }
}
