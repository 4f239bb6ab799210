/*
 * Compares each row's text in every offered language with the English one, and reports it where
 * just one of the two is empty or their placeholders differ.
 */
using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>Finds texts that a language lacks, or that leave out a value there.</summary>
internal sealed partial class TextCheck() : DataCheck(static () =>
    from file in Directory.EnumerateFiles(Assets.File("texts"), "*.json")
    let path = $"texts/{Path.GetFileNameWithoutExtension(file)}"
    from row in Assets.Load<Dictionary<string, Dictionary<string, string>>>(path) ?? []
    from language in Language.All
    where language.IsOffered
    let original = row.Value.GetValueOrDefault("en", "")
    let text = row.Value.GetValueOrDefault(language.Code, "")
    where (text == "") != (original == "") || !Values(text).SetEquals(Values(original))
    select $"{Place(path, row.Key)}: {row.Key} {(text == "" ? "has no text" : "has other values")} in {language.Code}.")
{
    /// <summary>
    /// Order and repeats don't count: "{$1} {$2}" and "{$2} {$1} {$1}" have the same values.
    /// </summary>
    private static HashSet<string> Values(string text) => [.. Value.Matches(text).Select(static match => match.Value)];

    [GeneratedRegex(@"{\$?%?\w+}")]
    private static partial Regex Value { get; }
}
