namespace Marivel.Core;

/// <summary>Days as one says them. The year is named only if it is another one.</summary>
public static class DayText
{
    public static string Of(DateTime date)
    {
        var day = L($"Day_{date.Month}", $"{date.Day}");
        return date.Year == NTimeManager.CurrentTime.Year ? day : L("DayOfYear", day, $"{date.Year}");
    }

    /// <summary>The time as all clocks of the game show it, such as "06:20 PM".</summary>
    public static string Time(DateTime moment) => L(moment.Hour < 12 ? "Clock_Morning" : "Clock_Afternoon", moment.ToString("hh:mm", DateText.Culture));

    /// <summary>With the time, where it stands alone: "Today, 06:20 PM".</summary>
    public static string Alone(DateTime moment) => WithTime(moment) is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : "";

    /// <summary>With the time, within a sentence: "today, 06:20 PM".</summary>
    public static string WithTime(DateTime moment)
    {
        var time = Time(moment);
        return (NTimeManager.CurrentTime.Date - moment.Date).Days switch
        {
            0 => L("Day_Today", time),
            1 => L("Day_Yesterday", time),
            _ => L("Day_Other", Of(moment), time),
        };
    }
}
