using static Marivel.Core.NDateLapseFlags;

namespace Marivel.Core;

/// <summary>Lapses that must all hold, as far as they are flagged.</summary>
public sealed class NDateModifierGroup
{
    public NDateLapseFlags LapseFlags { get; init; }

    public NMonthLapse InternalMonth { get; init; } = new();

    public NMonthDayLapse InternalMonthDay { get; init; } = new();

    public NDateLapse InternalDate { get; init; } = new();

    public NWeekDayLapse InternalWeekDay { get; init; } = new();

    public NHourLapse InternalHour { get; init; } = new();

    private IEnumerable<NModifierLapse> Lapses => [InternalMonth, InternalMonthDay, InternalDate, InternalWeekDay, InternalHour];

    public bool TimeInRange(DateTime date) => Holds(LapseFlags, date);

    public DateTime FindStartDate() =>
        Day(InternalMonth.FullLapse.FirstOrDefault(), InternalMonthDay.FullLapse.FirstOrDefault(), InternalDate.From)
            .AddHours(Has(Hour) ? InternalHour.FullLapse.FirstOrDefault() : 0);

    /// <summary>The last second of the window, this year's or else the next one's. Weekdays play no part.</summary>
    public DateTime FindLastUpcomingDate()
    {
        var end = Day(InternalMonth.FullLapse.LastOrDefault(), InternalMonthDay.FullLapse.LastOrDefault(), InternalDate.To)
            .AddHours(Has(Hour) ? InternalHour.FullLapse.LastOrDefault() : 23)
            .Add(new TimeSpan(0, 59, 59));
        return end.AddSeconds(1) <= NTimeManager.CurrentTime ? end.AddYears(1) : end;
    }

    public IEnumerable<WeekDay> GetWeekdays() => Has(NDateLapseFlags.WeekDay) ? InternalWeekDay.WeekDays : [];

    /// <summary>The next day of the window within a year, at its first hour after that of <paramref name="date"/>; null without one.</summary>
    public DateTime? FindMostNearestDateTo(DateTime date)
    {
        var hours = Has(Hour) ? InternalHour.FullLapse.Order() : Enumerable.Range(0, 24);
        if (hours.FirstOrDefault(hour => hour > date.Hour) is not (> 0 and var next))
            return null;
        for (var day = date.Date == date ? date : date.Date.AddDays(1); day < date.AddYears(1); day = day.AddDays(1))
        {
            if (Holds(LapseFlags & ~Hour, day))
                return day.AddHours(next);
        }
        return null;
    }

    private bool Has(NDateLapseFlags lapse) => LapseFlags.HasFlag(lapse);

    private bool Holds(NDateLapseFlags flags, DateTime date) => Lapses.All(lapse => !flags.HasFlag(lapse.Type) || lapse.TimeInRange(date));

    /// <summary>A day of this year; what no lapse names is as today. A day that the month lacks becomes its last.</summary>
    private DateTime Day(int month, int day, DateTime date)
    {
        var now = NTimeManager.CurrentTime;
        month = Has(Date) ? date.Month : Has(Month) ? Math.Clamp(month, 1, 12) : now.Month;
        day = Has(Date) ? date.Day : Has(MonthDay) ? day : now.Day;
        return new DateTime(now.Year, month, Math.Clamp(day, 1, DateTime.DaysInMonth(now.Year, month)));
    }
}
