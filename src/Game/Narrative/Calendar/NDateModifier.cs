namespace Marivel.Game.Narrative;

/// <summary>A window of the calendar, such as a season or weekends. Without groups it is always open.</summary>
public sealed class NDateModifier
{
    public IReadOnlyList<NDateModifierGroup> Groups { get; init; } = [];

    public bool HasGroups => Groups.Count > 0;

    public bool TimeInRange(DateTime date) => !HasGroups || Groups.Any(group => group.TimeInRange(date));
}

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

    public bool TimeInRange(DateTime date) => Lapses.All(lapse => !LapseFlags.HasFlag(lapse.Type) || lapse.TimeInRange(date));
}
