using System.Globalization;

namespace Marivel.Host;

/// <summary>How a stretch of a text differs from the rest.</summary>
internal readonly record struct TextFormat(SKColor? Color, float Scale, bool Bold, bool Slanted, TextEffect Effect, string? Icon)
{
    public static TextFormat Plain { get; } = new(null, 1, false, false, TextEffect.None, null);
}

/// <summary>A text without its tags, and the format of each character.</summary>
internal sealed record MarkedText(string Text, TextFormat[] Formats)
{
    /// <summary>Stands in the text where an icon is shown.</summary>
    public const char IconMark = '\uFFFC';

    /// <summary>Its beginning, with a sign that there is more.</summary>
    public MarkedText Cut(int length)
    {
        while (length > 0 && (char.IsWhiteSpace(Text[length - 1]) || char.IsHighSurrogate(Text[length - 1])))
            length--;
        return new MarkedText(Text[..length] + '…', [.. Formats[..length], length > 0 ? Formats[length - 1] with { Icon = null } : TextFormat.Plain]);
    }

    public bool IsLively => Array.Exists(Formats, static format => format.Effect != TextEffect.None);
}

/// <summary>Reads the tags in texts: colour, size, b, i, icon, wave, shake, incr, rainbow. Tags it does not know are left out.</summary>
public static class Markup
{
    /// <summary>Keeps a bracket from opening a tag. It has no width, so it does no harm where tags are not read.</summary>
    private const char Joiner = '\u2060';

    private static readonly Dictionary<string, SKColor> colours = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = SKColors.White,
        ["black"] = SKColors.Black,
        ["red"] = SKColors.Red,
        ["green"] = SKColors.Green,
        ["blue"] = SKColors.Blue,
        ["yellow"] = SKColors.Yellow,
        ["orange"] = SKColors.Orange,
        ["cyan"] = SKColors.Cyan,
        ["grey"] = SKColors.Gray,
    };

    /// <summary>A text that is shown as it stands, even with brackets in it, such as a name that a player typed.</summary>
    public static string Literal(string text) => text.Replace("<", $"<{Joiner}");

    /// <summary>A text for a line that may run the other way: signs at its ends stay with its words, such as those of "J. R." and "Lulu ♥".</summary>
    public static string Within(string text, bool isRightToLeft) => Bidi.Hold(text, isRightToLeft);

    /// <summary>The text without tags.</summary>
    public static string Strip(string text) => Read(text).Text;

    internal static MarkedText Read(string text)
    {
        if (!text.Contains('<'))
            return Plain(text);
        var plain = new System.Text.StringBuilder();
        var formats = new List<TextFormat>();
        var open = new Stack<(string Name, TextFormat Before)>();
        var format = TextFormat.Plain;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && EndOfTag(text, i) is { } end)
            {
                Apply(text[(i + 1)..end]);
                i = end;
                continue;
            }
            Append(text[i], format);
            if (text[i] == '<' && i + 1 < text.Length && text[i + 1] == Joiner)
                i++;
        }
        return new MarkedText(plain.ToString(), [.. formats]);

        void Append(char character, TextFormat as_)
        {
            plain.Append(character);
            formats.Add(as_);
        }

        void Apply(string tag)
        {
            if (tag[0] == '/')
            {
                var name = tag[1..].Trim().ToLowerInvariant();
                if (!open.Any(each => each.Name == name))
                    return;
                while (open.Pop() is var last)
                {
                    format = last.Before;
                    if (last.Name == name)
                        return;
                }
            }
            var parts = tag.TrimEnd('/', ' ').Split('=', 2);
            var value = parts.Length > 1 ? parts[1].Trim('"', ' ') : "";
            var kind = parts[0].Trim().ToLowerInvariant();
            if (kind == "br")
                Append('\n', format);
            else if (kind == "icon")
                Append(MarkedText.IconMark, format with { Icon = value });
            else if (Changed(format, kind, value) is { } changed)
            {
                open.Push((kind, format));
                format = changed;
            }
        }
    }

    internal static MarkedText Plain(string text)
    {
        var formats = new TextFormat[text.Length];
        Array.Fill(formats, TextFormat.Plain);
        return new MarkedText(text, formats);
    }

    private static TextFormat? Changed(TextFormat format, string kind, string value) => kind switch
    {
        "b" => format with { Bold = true },
        "i" => format with { Slanted = true },
        "color" when colours.TryGetValue(value, out var named) => format with { Color = named },
        "color" when SKColor.TryParse(value, out var colour) => format with { Color = colour },
        "size" when value.EndsWith('%') && float.TryParse(value[..^1], CultureInfo.InvariantCulture, out var percent) =>
            format with { Scale = Math.Clamp(percent / 100, 0.2f, 4) },
        "wave" => format with { Effect = TextEffect.Wave },
        "shake" => format with { Effect = TextEffect.Shake },
        "incr" => format with { Effect = TextEffect.Swell },
        "rainbow" => format with { Effect = TextEffect.Rainbow },
        "softrainb" => format with { Effect = TextEffect.SoftRainbow },
        _ => null,
    };

    /// <summary>Only what looks like a tag is one: "&lt;3" and "a &lt; b" are text.</summary>
    private static int? EndOfTag(string text, int start)
    {
        var first = start + 1 < text.Length && text[start + 1] == '/' ? start + 2 : start + 1;
        if (first >= text.Length || !char.IsAsciiLetter(text[first]))
            return null;
        var end = text.IndexOf('>', first);
        return end < 0 || text.IndexOf('<', first, end - first) >= 0 ? null : end;
    }
}
