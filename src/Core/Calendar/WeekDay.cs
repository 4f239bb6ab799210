namespace Marivel.Core;

/// <summary>Numbered like the columns of a calendar.</summary>
public enum WeekDay
{
    Monday = 1,
    Tuesday = 2,
    Wednesday = 3,
    Thursday = 4,
    Friday = 5,
    Saturday = 6,
    Sunday = 7,
}
