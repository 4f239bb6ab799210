using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>From a moment to another, kept in saves as one text.</summary>
public sealed partial record NDateRange(DateTime StartDate, DateTime EndDate)
{
    public static NDateRange Default { get; } = new(DateTime.MinValue, DateTime.MaxValue);

    /// <summary>All time for a text that is no range.</summary>
    public static NDateRange FromString(string? text) =>
        Form().Match(text ?? "") is { Success: true } match
        && DateText.TryRead(match.Groups[1].Value, out var start)
        && DateText.TryRead(match.Groups[2].Value, out var end)
            ? new NDateRange(start, end)
            : Default;

    public override string ToString() => $"start: {DateText.Of(StartDate)}, end: {DateText.Of(EndDate)}";

    [GeneratedRegex("start: (.*), end: (.*)")]
    private static partial Regex Form();
}
