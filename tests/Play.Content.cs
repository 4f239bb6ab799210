using System.Text.RegularExpressions;

namespace Marivel.Tests;

/// <summary>Notices what the game asked the authored data for in vain.</summary>
public sealed partial class Play
{
    /// <summary>Each with the file and line that names it. What only a test names was meant to be missing.</summary>
    private IEnumerable<string> MissedContent() =>
        from line in Log
        let missed = Missed.Match(line.Text)
        where missed.Success
        let place = PlaceOf(missed.Groups[1].Value)
        where place is not null
        select $"{place}: {line.Text}";

    /// <summary>Where the code names it, or else its neighbours among the texts: "Exit_Text" is put together from "Exit".</summary>
    private static string? PlaceOf(string name) =>
        Find("src", "*.cs", $"\"{name}\"") ?? (name.LastIndexOf('_') is > 0 and var end ? Find("data/texts", "*.json", $"\"{name[..end]}_") : null);

    private static string? Find(string folder, string files, string words) =>
        Directory.EnumerateFiles(Path.Combine(Sources, folder), files, SearchOption.AllDirectories)
            .SelectMany(file => File.ReadLines(file).Select((text, i) => (text, Place: $"{Path.GetRelativePath(Sources, file)}:{i + 1}")))
            .FirstOrDefault(line => line.text.Contains(words, StringComparison.Ordinal)).Place;

    [GeneratedRegex("^(?:There is no (?:text|picture) '|Audio )(.+?)(?:'\\.| doesn't exist)$")]
    private static partial Regex Missed { get; }
}
