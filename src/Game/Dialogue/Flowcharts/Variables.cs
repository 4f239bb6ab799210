using System.Globalization;

namespace Marivel.Game.Dialogue;

/// <summary>Reckons with values as dialogues and rules write them: numbers, dates, true and false, words.</summary>
internal static class Variables
{
    /// <summary>Whether the comparison holds; null where it makes no sense.</summary>
    /// <param name="comparison">One of = != &gt; &lt; &gt;= &lt;=.</param>
    public static bool? Compare(string left, string comparison, string right)
    {
        if (Difference(left, right) is not { } difference)
            return comparison switch { "=" => Same(left, right), "!=" => !Same(left, right), _ => null };
        return comparison switch
        {
            "=" => difference == 0,
            "!=" => difference != 0,
            ">" => difference > 0,
            "<" => difference < 0,
            ">=" => difference >= 0,
            "<=" => difference <= 0,
            _ => null,
        };
    }

    /// <summary>Dialogues only ask whether a moment lies before or after another: hardly any two are the same.</summary>
    public static bool CanCompare(string value, string comparison)
    {
        if (comparison is "<" or ">" || SaveText.TryReadNumber(value, out _) || !DateText.TryRead(value, out _))
            return true;
        Log.Error($"The {comparison} comparison operator is not valid.");
        return false;
    }

    /// <summary>The sum or difference; null where there is none. A date grows by days and stays within the calendar.</summary>
    public static string? Sum(string value, char change, string by)
    {
        if (!SaveText.TryReadNumber(by, out var amount))
            return null;
        amount = change == '-' ? -amount : amount;
        if (SaveText.TryReadNumber(value, out var number))
            return (number + amount).ToString("G15", CultureInfo.InvariantCulture);
        return DateText.TryRead(value, out var date) ? DateText.Of(Shift(date, amount)) : null;
    }

    private static DateTime Shift(DateTime date, double days)
    {
        var ticks = date.Ticks + days * TimeSpan.TicksPerDay;
        return ticks <= DateTime.MinValue.Ticks ? DateTime.MinValue : ticks >= DateTime.MaxValue.Ticks ? DateTime.MaxValue : date.AddDays(days);
    }

    private static bool Same(string left, string right) => left.Equals(right, StringComparison.OrdinalIgnoreCase);

    private static double? Difference(string left, string right)
    {
        if (SaveText.TryReadNumber(left, out var a) && SaveText.TryReadNumber(right, out var b))
            return a.CompareTo(b);
        return DateText.TryRead(left, out var early) && DateText.TryRead(right, out var late) ? early.CompareTo(late) : null;
    }
}
