namespace Marivel.Core;

/// <summary>How a day is divided into hour blocks, and those into periods.</summary>
public sealed class TimeConfiguration
{
    private static readonly DateTime firstBlock = new(2000, 1, 1);

    public int MinuteDuration { get; init; } = 60;

    public int HourDurationInMinutes { get; init; } = 60;

    /// <summary>Hour blocks in a day.</summary>
    public int DayDuration { get; init; } = 24;

    public IReadOnlyList<string> DayPeriodNames { get; init; } = ["Day", "Night"];

    /// <summary>The periods in their order from midnight.</summary>
    public Dictionary<eDayPeriods, TimeManagementUI> ColorByPeriod { get; init; } = [];

    /// <summary>Seconds in an hour block.</summary>
    public int BlockDuration => MinuteDuration * HourDurationInMinutes;

    public int GetBlocksPerPeriod(eDayPeriods period) => ColorByPeriod.GetValueOrDefault(period)?.BlocksOnDay ?? 0;

    public eDayPeriods GetPeriobByBlockIndex(int index)
    {
        if (index < 0 || index > DayDuration)
            return eDayPeriods.none;
        foreach (var (period, display) in ColorByPeriod)
        {
            index -= display.BlocksOnDay;
            if (index < 0)
                return period;
        }
        return eDayPeriods.none;
    }

    /// <summary>One entry for each hour block, those of no period in grey.</summary>
    public List<TimeManagementUI> GetArrangedTimeDay()
    {
        var day = new List<TimeManagementUI>();
        foreach (var (period, display) in ColorByPeriod)
            day.AddRange(Enumerable.Repeat(display with { OwnerPeriod = period }, display.BlocksOnDay));
        while (day.Count < DayDuration)
            day.Add(new TimeManagementUI { TextColor = "#808080" });
        return day;
    }

    /// <summary>The hour block that a time falls in, from 0 at midnight.</summary>
    public int GetCurrentTimePeriod(DateTime referenceTime) =>
        (int)((referenceTime - firstBlock).TotalMinutes / HourDurationInMinutes) % DayDuration;
}

/// <summary>How a period of the day is shown, and how many hour blocks it lasts.</summary>
public sealed record TimeManagementUI
{
    public string PeriodColor { get; init; } = "#ffffff";

    public string TextColor { get; init; } = "#000000";

    public int BlocksOnDay { get; init; } = 1;

    public eDayPeriods OwnerPeriod { get; init; }
}

/// <summary>The parts of a day.</summary>
public enum eDayPeriods
{
    none = 0,
    Sunrrise = 1,
    Day = 2,
    Night = 3,
}
