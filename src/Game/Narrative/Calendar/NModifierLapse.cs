namespace Marivel.Game.Narrative;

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
public abstract class NNumberLapse(int total) : NModifierLapse
{
    /// <summary>The values, or the first and the last of a range.</summary>
    public IReadOnlyList<int> Lapse { get; init; } = [];

    public override bool TimeInRange(DateTime date) => Mode == NModifierLapseMode.Range
        ? CheckIfIsInRange(Lapse[0], Lapse[1], total, InRange(date))
        : Lapse.Contains(Single(date));

    protected abstract int InRange(DateTime date);

    protected virtual int Single(DateTime date) => InRange(date);
}

/// <summary>Months: from 0 one by one, from 1 in a range.</summary>
public sealed class NMonthLapse() : NNumberLapse(12)
{
    public override NDateLapseFlags Type => NDateLapseFlags.Month;

    protected override int InRange(DateTime date) => date.Month;

    protected override int Single(DateTime date) => date.Month - 1;
}

public sealed class NMonthDayLapse() : NNumberLapse(31)
{
    public override NDateLapseFlags Type => NDateLapseFlags.MonthDay;

    protected override int InRange(DateTime date) => date.Day;
}

/// <summary>Weekdays: from Monday 0 one by one, from Sunday 0 in a range.</summary>
public sealed class NWeekDayLapse() : NNumberLapse(7)
{
    public override NDateLapseFlags Type => NDateLapseFlags.WeekDay;

    protected override int InRange(DateTime date) => (int)date.DayOfWeek;

    protected override int Single(DateTime date) => ((int)date.DayOfWeek + 6) % 7;
}

public sealed class NHourLapse() : NNumberLapse(24)
{
    public override NDateLapseFlags Type => NDateLapseFlags.Hour;

    protected override int InRange(DateTime date) => date.Hour;
}

/// <summary>From one day of the year to another, whatever the year.</summary>
public sealed class NDateLapse : NModifierLapse
{
    public string FromDate { get; init; } = "";

    public string ToDate { get; init; } = "";

    public override NDateLapseFlags Type => NDateLapseFlags.Date;

    public override bool TimeInRange(DateTime date) =>
        CheckIfIsInRange(DateText.Read(FromDate).DayOfYear, DateText.Read(ToDate).DayOfYear, 365, date.DayOfYear);
}
