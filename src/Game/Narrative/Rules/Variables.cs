using System.Globalization;

namespace Marivel.Game.Narrative;

/// <summary>Reckons with values as dialogues and rules write them: numbers, dates, true and false, words.</summary>
internal static class Variables
{
    private const double DaysOfCalendar = 3652059;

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

    /// <summary>Whether it can be more or less than something else: a number or a date.</summary>
    public static bool IsSize(string value) => SaveText.TryReadNumber(value, out _) || DateText.TryRead(value, out _);

    /// <summary>
    /// What comes out; null where that makes no sense.
    /// A date changes by days, or by the time from the calendar's first day to another date, and stays within the calendar.
    /// </summary>
    /// <param name="change">One of + - * /.</param>
    public static string? Reckon(string value, char change, string by)
    {
        if (SaveText.TryReadNumber(value, out var number))
        {
            if (!SaveText.TryReadNumber(by, out var amount))
                return null;
            var result = change switch { '+' => number + amount, '-' => number - amount, '*' => number * amount, _ => number / amount };
            return double.IsFinite(result) ? result.ToString("G15", CultureInfo.InvariantCulture) : null;
        }
        if (change is not ('+' or '-') || !DateText.TryRead(value, out var date) || Ticks(by) is not { } ticks)
            return null;
        return DateText.Of(new DateTime(Math.Clamp(change == '+' ? date.Ticks + ticks : date.Ticks - ticks, 0, DateTime.MaxValue.Ticks)));
    }

    private static long? Ticks(string duration) =>
        SaveText.TryReadNumber(duration, out var days) ? (long)(Math.Clamp(days, -DaysOfCalendar, DaysOfCalendar) * TimeSpan.TicksPerDay)
        : DateText.TryRead(duration, out var date) ? date.Ticks
        : null;

    private static bool Same(string left, string right) => left.Equals(right, StringComparison.OrdinalIgnoreCase);

    private static double? Difference(string left, string right)
    {
        if (SaveText.TryReadNumber(left, out var a) && SaveText.TryReadNumber(right, out var b))
            return a.CompareTo(b);
        return DateText.TryRead(left, out var early) && DateText.TryRead(right, out var late) ? early.CompareTo(late) : null;
    }
}
