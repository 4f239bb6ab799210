namespace Marivel.Game.Progression;

/// <summary>A feast of the year and when it is kept.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record WispSeasonalEvent(string SeasonalEventName, NDateModifierReference DateModifier)
{
    public bool IsAvailable(DateTime time) => DateModifier.TimeInRange(time);
}

/// <summary>The feasts of the year. Where two overlap, the first one is kept.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record WispSeasonalEventData(IReadOnlyList<WispSeasonalEvent> WispSeasonalEvents)
{
    public static WispSeasonalEventData Instance => Assets.Load<WispSeasonalEventData>("Data/Events/WispSeasonalEvents") ?? new WispSeasonalEventData([]);

    /// <summary>"None" between the feasts.</summary>
    public string GetCurrentEvent(DateTime time) => WispSeasonalEvents.FirstOrDefault(each => each.IsAvailable(time))?.SeasonalEventName ?? "None";
}
