using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>
/// Fills in what a text leaves open: <c>{%key}</c> another text, <c>{$id}</c> or <c>{$collection:name}</c> a save variable,
/// <c>{$name}</c> a global value, <c>{$1}</c> the first of the values given with it.
/// </summary>
/// <param name="textOf">The text of a key in the same language.</param>
/// <param name="valueOf">Asked first for what stands behind a <c>$</c>; null leaves it to the usual meaning.</param>
/// <param name="isRightToLeft">How the text runs.</param>
internal sealed partial class Placeholders(
    Func<string, string?> textOf,
    IReadOnlyList<string> values,
    Func<string, string?>? valueOf = null,
    bool isRightToLeft = false)
{
    private readonly Stack<string> underWay = new();
    private bool anyFilled;

    /// <summary>A text in which nothing could be filled in stays as it is.</summary>
    public string Fill(string text)
    {
        if (!text.Contains('{'))
            return text;
        var filled = FillAll(text);
        return anyFilled ? filled : text;
    }

    [GeneratedRegex(
        """\{%(?<key>[^{}%\s]+)%?\}|\{\$(?<id>[a-f0-9]{8}(?:-[a-f0-9]{4}){3}-[a-f0-9]{12}|[^{:}$\s]+:[^{:}$\s]+)\}|"""
        + """\{\$(?<name>(?!\d)[^{:}$\s]+)\}|\{\$(?<number>\d+)\}""")]
    private static partial Regex Pattern { get; }

    private string FillAll(string text) => Pattern.Replace(text, match =>
    {
        var found = Find(match.Groups);
        anyFilled |= found is not null;
        return found ?? $"[{match.Value[1..^1]}]";
    });

    /// <summary>Only texts of the game are searched for more placeholders and may have tags: what players typed is shown as it is.</summary>
    private string? Find(GroupCollection groups) =>
        groups["key"] is { Success: true, Value: var key } ? Text(key)
            : Value(groups) is { } value ? Markup.Within(Markup.Literal(value), isRightToLeft) : null;

    private string? Value(GroupCollection groups)
    {
        if (valueOf?.Invoke(groups[0].Value[2..^1]) is { } own)
            return own;
        if (groups["id"] is { Success: true, Value: var id })
            return SaveManager.GetPersistentVariableBase(id)?.Value;
        if (groups["name"] is { Success: true, Value: var name })
            return SaveManager.ExistVar(name) ? SaveManager.GetStringGlobalVar(name) : null;
        return int.TryParse(groups["number"].Value, out var number) && number >= 1 && number <= values.Count ? values[number - 1] : null;
    }

    private string? Text(string key)
    {
        if (underWay.Contains(key) || textOf(key) is not { } text)
            return null;
        underWay.Push(key);
        text = FillAll(text);
        underWay.Pop();
        return text;
    }
}
