namespace Marivel.Core;

/// <summary>A window of the calendar, such as a season or weekends. Without groups it is always open.</summary>
public sealed class NDateModifier
{
    /// <summary>The window is open while any of them is.</summary>
    public IReadOnlyList<NDateModifierGroup> Groups { get; init; } = [];

    public bool HasGroups => Groups.Count > 0;

    public bool TimeInRange(DateTime date) => !HasGroups || Groups.Any(group => group.TimeInRange(date));

    /// <summary>This year's begin, past or not; the earliest date for a window that is always open.</summary>
    public DateTime GetStartDate() => Groups.Select(static group => group.FindStartDate()).DefaultIfEmpty(DateTime.MinValue).Min();

    public DateTime FindNearestEndDate() => Groups.Select(static group => group.FindLastUpcomingDate()).DefaultIfEmpty(NTimeManager.CurrentTime).Min();

    public DateTime FindLatestEndDate() => Groups.Select(static group => group.FindLastUpcomingDate()).DefaultIfEmpty(NTimeManager.CurrentTime).Max();

    /// <summary>The weekdays that the window names; null when it is always open.</summary>
    public IReadOnlyList<WeekDay>? GetWeekdays() => HasGroups ? [.. Groups.SelectMany(static group => group.GetWeekdays()).Distinct()] : null;

    /// <summary>When the window is open next, or <paramref name="date"/> itself if that can't be told.</summary>
    public DateTime TimeRemaining(DateTime date) => Groups.Select(group => group.FindMostNearestDateTo(date)).Min() ?? date;
}
