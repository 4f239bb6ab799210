namespace Marivel.Game.Items;

/// <summary>What a window of time is measured in.</summary>
public enum Modifier
{
    None = -1,
    Hour = 0,

    /// <summary>Weekdays, from Sunday 0.</summary>
    Day = 1,

    /// <summary>Days of the year, numbered as in a leap year.</summary>
    Date = 2,
    Year = 3,
}
