using System.Text.RegularExpressions;

namespace Marivel.Tests;

/// <summary>Ends every test with a look at the log.</summary>
public sealed partial class Play
{
    private readonly List<string> errors = [];
    private int expected;

    /// <summary>What the game reported as an error so far. Whoever asks has judged it: only what comes later fails the test by itself.</summary>
    public IReadOnlyList<string> Errors
    {
        get
        {
            lock (errors)
            {
                expected = errors.Count;
                return [.. errors];
            }
        }
    }

    private void Note(LogLine line)
    {
        if (line.Level != LogLevel.Error || Usual.IsMatch(line.Text))
            return;
        lock (errors)
            errors.Add(line.Text);
    }

    private void LookAtLog()
    {
        IEnumerable<string> missed = Device.AssetFolder == AuthoredData ? MissedContent() : [];
        var seen = expected;
        if (string.Join('\n', Errors.Skip(seen).Concat(missed)) is { Length: > 0 } faults)
            Assert.Fail(faults);
    }

    /// <summary>Lines that go by the name of errors and tell of nothing wrong.</summary>
    [GeneratedRegex("^(?:Not playing a new track since it's the same as the one running|Processing Focus Changed to .*|Restore)$")]
    private static partial Regex Usual { get; }
}
