using System.Globalization;

namespace Marivel.Core;

/// <summary>Tells how much time is left.</summary>
public static class TimerUtils
{
    /// <param name="format">The key of the text that says how numbers are written; plain if empty.</param>
    public static string GetRaminingTimeForSpan(TimeSpan spanLeft, string format)
    {
        var numbers = format == "" ? "0" : L(format);
        return Tell(spanLeft, numbers, numbers);
    }

    /// <summary>The two largest units; empty when no second is left.</summary>
    internal static string Tell(TimeSpan span, string days, string numbers)
    {
        return span switch
        {
            { TotalSeconds: < 1 } => "",
            { Days: > 0 } => $"{L("General_TimerPrefix")}{Write(span.Days, days)}{L("General_ShortDays")}{L("General_SeparatorJapan")}"
                + $"{Write(span.Hours, days)}{L("General_ShortHours")}{L("General_SeparatorBlank")}",
            { Hours: > 0 } => Pair(span.Hours, "General_ShortHours", span.Minutes, "General_ShortMinutes"),
            _ => Pair(span.Minutes, "General_ShortMinutes", span.Seconds, "General_ShortSeconds"),
        };

        string Pair(int larger, string largerUnit, int smaller, string smallerUnit) =>
            $"{L("General_TimerPrefix")}{Write(larger, numbers)}{L(largerUnit)}{L("General_Separator")}{Write(smaller, numbers)}{L(smallerUnit)}";

        static string Write(int number, string format) => number.ToString(format, CultureInfo.InvariantCulture);
    }
}
