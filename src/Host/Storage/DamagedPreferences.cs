using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marivel.Host;

/// <summary>Finds all that is still whole in a damaged file of preferences, wherever its lines begin and end by now.</summary>
internal static partial class DamagedPreferences
{
    /// <summary>Before each key and its value.</summary>
    private const string Indent = "    ";

    public static IEnumerable<(string Key, object Value)> Values(string content)
    {
        // Whichever of the two is damaged, the other one still tells where the last table begins.
        var floats = Math.Max(content.LastIndexOf("Floats", StringComparison.Ordinal), content.LastIndexOf(": {", StringComparison.Ordinal));
        foreach (Match entry in Entry.Matches(content))
        {
            if (Read(entry.Value, entry.Index > floats) is { } found)
                yield return found;
        }
    }

    /// <summary>The text of a key as far as it can be told, even if it is damaged itself, or one letter of the key is. Null if it isn't there.</summary>
    public static string? Text(string content, string key)
    {
        var start = $"{Indent}\"{key}\": \"";
        for (var place = 0; place + start.Length <= content.Length; place++)
        {
            if (!IsNearly(content.AsSpan(place, start.Length), start))
                continue;
            var rest = content[(place + start.Length)..];
            var text = End.Match(rest) is { Success: true } end ? rest[..end.Index] : rest;
            return Escape.Replace(text, static each => Unescape(each.Value));
        }
        return null;
    }

    [GeneratedRegex("""(?<=    )"(?>(?:[^"\\\r\n]|\\.)*)": (?:"(?>(?:[^"\\\r\n]|\\.)*)"|[-+.\w]+)(?=,?(?:\r?\n|.    "|.  \}|\s*$))""")]
    private static partial Regex Entry { get; }

    /// <summary>The closing quote or, should that be damaged, the next line that begins another key or ends the table.</summary>
    [GeneratedRegex("""(?<!\\)"(?=,?(?:\r?\n|.    "|.  \}))|\n    "|\n  \}""")]
    private static partial Regex End { get; }

    [GeneratedRegex("""\\(?:u[0-9a-fA-F]{4}|.)""")]
    private static partial Regex Escape { get; }

    private static (string Key, object Value)? Read(string entry, bool isFloat)
    {
        try
        {
            using var json = JsonDocument.Parse($"{{{entry}}}");
            return json.RootElement.EnumerateObject().FirstOrDefault() switch
            {
                { Value.ValueKind: JsonValueKind.String } text => (text.Name, text.Value.GetString()!),
                { Value.ValueKind: JsonValueKind.Number } number when !isFloat && number.Value.TryGetInt32(out var whole) => (number.Name, whole),
                { Value.ValueKind: JsonValueKind.Number } number => (number.Name, number.Value.GetSingle()),
                _ => null,
            };
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    private static bool IsNearly(ReadOnlySpan<char> text, string wanted)
    {
        var others = 0;
        for (var i = 0; i < wanted.Length && others < 2; i++)
            others += text[i] == wanted[i] ? 0 : 1;
        return others < 2;
    }

    private static string Unescape(string escape) => escape[1] switch
    {
        'u' when escape.Length == 6 => $"{(char)Convert.ToInt32(escape[2..], 16)}",
        'n' => "\n",
        'r' => "\r",
        't' => "\t",
        'b' => "\b",
        'f' => "\f",
        var letter => $"{letter}",
    };
}
