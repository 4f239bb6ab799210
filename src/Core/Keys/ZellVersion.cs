using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>A version of four numbers, read from any text that holds them.</summary>
public sealed partial class ZellVersion(int major, int minor, int build, int revision) : IComparable<ZellVersion>
{
    private readonly int[] parts = [major, minor, build, revision];

    public ZellVersion(string text)
        : this(0, 0, 0, 0) => SetVersion(text);

    public int Major => parts[0];

    public int Minor => parts[1];

    public int Build => parts[2];

    public int Revision => parts[3];

    public static bool operator ==(ZellVersion? one, ZellVersion? other) => one?.Equals(other) ?? other is null;

    public static bool operator !=(ZellVersion? one, ZellVersion? other) => !(one == other);

    public static bool operator <(ZellVersion one, ZellVersion other) => one.CompareTo(other) < 0;

    public static bool operator >(ZellVersion one, ZellVersion other) => one.CompareTo(other) > 0;

    public static bool operator <=(ZellVersion one, ZellVersion other) => one.CompareTo(other) <= 0;

    public static bool operator >=(ZellVersion one, ZellVersion other) => one.CompareTo(other) >= 0;

    /// <summary>Raises the revision.</summary>
    public void operator ++() => parts[3]++;

    public void SetVersion(int major, int minor, int build, int revision) =>
        (parts[0], parts[1], parts[2], parts[3]) = (major, minor, build, revision);

    /// <summary>Takes the first four numbers of a text; those that it lacks are 0.</summary>
    public void SetVersion(string text)
    {
        var found = Numbers().Matches(text);
        for (var index = 0; index < parts.Length; index++)
            parts[index] = index < found.Count && int.TryParse(found[index].Value, out var number) ? number : 0;
    }

    public int[] GetArray() => parts;

    public int CompareTo(ZellVersion? other) => other is null ? 1 : parts.AsSpan().SequenceCompareTo(other.parts);

    public override bool Equals(object? other) => other is ZellVersion version && CompareTo(version) == 0;

    public override int GetHashCode() => HashCode.Combine(Major, Minor, Build, Revision);

    public override string ToString() => string.Join('.', parts);

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}
