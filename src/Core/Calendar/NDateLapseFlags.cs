namespace Marivel.Core;

/// <summary>Which lapses of a group take part.</summary>
[Flags]
public enum NDateLapseFlags
{
    None = 0,
    Date = 1,
    Month = 2,
    MonthDay = 4,
    WeekDay = 8,
    Hour = 16,
}
