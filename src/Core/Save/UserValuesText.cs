using System.Buffers;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>The whole save as one text: what preferences, backups and the cloud hold.</summary>
public static partial class UserValuesText
{
    private static readonly SearchValues<char> special = SearchValues.Create(SpecialCharacters());

    public static string Write(IReadOnlyList<UserVariableBase> values)
    {
        var text = new StringBuilder(values.Count * 90 + 2).Append('[');
        foreach (var each in values)
        {
            if (text.Length > 1)
                text.Append(',');
            text.Append("{\"value\":");
            if (each.Value is null)
                text.Append("null");
            else
                Quote(text, each.Value);
            text.Append($",\"IdVariable\":\"{each.IdVariable:D}\"}}");
        }
        return text.Append(']').ToString();
    }

    /// <summary>All values, or false if any part of the text cannot be read.</summary>
    public static bool TryRead(string text, out List<UserVariableBase> values)
    {
        values = [];
        try
        {
            using var json = JsonDocument.Parse(text);
            foreach (var element in json.RootElement.EnumerateArray())
            {
                if (Read(element) is not { } value)
                    return false;
                values.Add(value);
            }
            return true;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>Every value of a damaged text that is still whole.</summary>
    public static List<UserVariableBase> Salvage(string text)
    {
        var found = new List<UserVariableBase>();
        foreach (Match element in Element.Matches(text))
        {
            if (TryRead($"[{element.Value}]", out var values))
                found.AddRange(values);
        }
        return found;
    }

    /// <summary>How many values there are, or null if any part of the text cannot be read.</summary>
    public static int? Count(string text) => TryRead(text, out var values) ? values.Count : null;

    /// <summary>Every value that is still whole in either text; the newer one holds.</summary>
    public static string Join(string newer, string older) => Write([.. Salvage(newer).Concat(Salvage(older)).DistinctBy(static each => each.IdVariable)]);

    /// <summary>Both members by name, so that a damaged one never takes its neighbour along.</summary>
    [GeneratedRegex("""\{(?:[\s,]*"(?:value|IdVariable)"\s*:\s*(?:null|"(?>(?:[^"\\]|\\.)*)")){1,2}\s*\}""", RegexOptions.Singleline | RegexOptions.IgnoreCase)]
    private static partial Regex Element { get; }

    private static UserVariableBase? Read(JsonElement element)
    {
        Guid? id = null;
        string? value = null;
        foreach (var member in element.EnumerateObject())
        {
            if (member.Name.Equals("IdVariable", StringComparison.OrdinalIgnoreCase))
                id = Guid.TryParse(member.Value.GetString(), out var found) ? found : null;
            else if (member.Name.Equals("value", StringComparison.OrdinalIgnoreCase))
                value = member.Value.GetString();
        }
        return id is { } known ? new UserVariableBase(known, value) : null;
    }

    private static void Quote(StringBuilder into, string text)
    {
        into.Append('"');
        var rest = text.AsSpan();
        for (var next = rest.IndexOfAny(special); next >= 0; next = rest.IndexOfAny(special))
        {
            into.Append(rest[..next]);
            next += Escape(into, rest[next..]);
            rest = rest[next..];
        }
        into.Append(rest).Append('"');
    }

    /// <summary>Returns how many characters it has dealt with.</summary>
    private static int Escape(StringBuilder into, ReadOnlySpan<char> text)
    {
        var letter = text[0];
        if (char.IsHighSurrogate(letter) && text.Length > 1 && char.IsLowSurrogate(text[1]))
        {
            into.Append(text[..2]);
            return 2;
        }
        _ = letter switch
        {
            '"' or '\\' => into.Append('\\').Append(letter),
            '\b' => into.Append("\\b"),
            '\f' => into.Append("\\f"),
            '\n' => into.Append("\\n"),
            '\r' => into.Append("\\r"),
            '\t' => into.Append("\\t"),
            // Half an emoji, as cutting a name may leave it, would make the whole save unreadable.
            _ when char.IsSurrogate(letter) => into.Append('\uFFFD'),
            _ => into.Append($"\\u{(int)letter:x4}"),
        };
        return 1;
    }

    private static string SpecialCharacters()
    {
        var surrogates = Enumerable.Range(0xD800, 0x800);
        return string.Concat(Enumerable.Range(0, 32).Concat(['"', '\\', 0x85, 0x2028, 0x2029]).Concat(surrogates).Select(each => (char)each));
    }
}
