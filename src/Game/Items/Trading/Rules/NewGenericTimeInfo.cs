namespace Marivel.Game.Items;

/// <summary>A window of time. Both ends belong to it, and it may run past the end of the day, week or year.</summary>
public sealed record NewGenericTimeInfo(Modifier LapseType, int FromLapse, int ToLapse)
{
    private const int EndOfFebruary = 59;

    public bool Evaluate(DateTime date) => LapseType switch
    {
        Modifier.Hour => IsWithin(date.Hour, 24),
        Modifier.Day => IsWithin((int)date.DayOfWeek, 7),
        Modifier.Date => IsWithin(DayOfLeapYear(date), 366),
        Modifier.Year => FromLapse <= date.Year && date.Year <= ToLapse,
        _ => false,
    };

    private static int DayOfLeapYear(DateTime date) =>
        date.DayOfYear > EndOfFebruary && !DateTime.IsLeapYear(date.Year) ? date.DayOfYear + 1 : date.DayOfYear;

    private bool IsWithin(int value, int cycle)
    {
        var last = ToLapse < FromLapse ? ToLapse + cycle : ToLapse;
        return FromLapse <= value ? value <= last : value + cycle <= last;
    }
}
