namespace Marivel.Core;

/// <summary>How a lapse names its part of the calendar.</summary>
public enum NModifierLapseMode
{
    Multiple = 0,
    Range = 1,
}

/// <summary>Part of the calendar: single values, or a range that may run past the end of its cycle.</summary>
public abstract class NModifierLapse
{
    public NModifierLapseMode Mode { get; init; }

    public abstract NDateLapseFlags Type { get; }

    public abstract bool TimeInRange(DateTime date);

    /// <summary>Both ends belong to the range.</summary>
    protected static bool CheckIfIsInRange(int from, int to, int total, int testedValue)
    {
        var value = testedValue < from ? testedValue + total : testedValue;
        return from <= value && value <= (to < from ? to + total : to);
    }
}

/// <summary>A lapse of numbers. Some count differently in a range than one by one.</summary>
/// <param name="first">Where a range's cycle begins.</param>
/// <param name="total">How many there are in a cycle.</param>
/// <param name="offset">From a single value to the number that it means.</param>
public abstract class NNumberLapse(int first, int total, int offset = 0) : NModifierLapse
{
    /// <summary>The values, or the first and the last of a range.</summary>
    public IReadOnlyList<int> Lapse { get; init; } = [];

    /// <summary>All numbers that the lapse means, from its begin to its end.</summary>
    public IReadOnlyList<int> FullLapse => Mode == NModifierLapseMode.Range && Lapse is [var from, var to, ..]
        ? [.. Enumerable.Range(0, (to - from + total) % total + 1).Select(step => (from - first + step) % total + first)]
        : [.. Lapse.Select(value => value + offset).Order()];

    public override bool TimeInRange(DateTime date) => Mode == NModifierLapseMode.Range
        ? CheckIfIsInRange(Lapse[0], Lapse[1], total, Number(date))
        : Lapse.Contains(Single(date));

    protected abstract int Number(DateTime date);

    protected virtual int Single(DateTime date) => Number(date) - offset;
}

/// <summary>Months: from 0 one by one, from 1 in a range.</summary>
public sealed class NMonthLapse() : NNumberLapse(1, 12, 1)
{
    public override NDateLapseFlags Type => NDateLapseFlags.Month;

    protected override int Number(DateTime date) => date.Month;
}

/// <summary>Days of the month, from 1.</summary>
public sealed class NMonthDayLapse() : NNumberLapse(1, 31)
{
    public override NDateLapseFlags Type => NDateLapseFlags.MonthDay;

    protected override int Number(DateTime date) => date.Day;
}

/// <summary>Weekdays: from Monday 0 one by one, from Sunday 0 in a range.</summary>
public sealed class NWeekDayLapse() : NNumberLapse(0, 7, 1)
{
    public override NDateLapseFlags Type => NDateLapseFlags.WeekDay;

    public IEnumerable<WeekDay> WeekDays => FullLapse.Select(static day => day == 0 ? WeekDay.Sunday : (WeekDay)day);

    protected override int Number(DateTime date) => (int)date.DayOfWeek;

    protected override int Single(DateTime date) => ((int)date.DayOfWeek + 6) % 7;
}

/// <summary>Hours, from 0 to 23.</summary>
public sealed class NHourLapse() : NNumberLapse(0, 24)
{
    public override NDateLapseFlags Type => NDateLapseFlags.Hour;

    protected override int Number(DateTime date) => date.Hour;
}

/// <summary>From one day of the year to another, whatever the year.</summary>
public sealed class NDateLapse : NModifierLapse
{
    public string FromDate { get; init; } = "";

    public string ToDate { get; init; } = "";

    public override NDateLapseFlags Type => NDateLapseFlags.Date;

    internal DateTime From => DateText.Read(FromDate);

    internal DateTime To => DateText.Read(ToDate);

    public override bool TimeInRange(DateTime date) => CheckIfIsInRange(Place(From), Place(To), 1300, Place(date));

    /// <summary>Unlike the number of the day, the same in leap years.</summary>
    private static int Place(DateTime date) => date.Month * 100 + date.Day;
}
