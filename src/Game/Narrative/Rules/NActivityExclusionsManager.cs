namespace Marivel.Game.Narrative;

/// <summary>Activities that may be seen whatever their rules say. The list is kept until somebody clears it.</summary>
public static class NActivityExclusionsManager
{
    private const string StoredData = "NActivityExclusionsStoredData";
    private static readonly PerRun<List<NActivityData>> forced = new(Read);

    /// <summary>In the order in which they were added, the same one perhaps several times.</summary>
    public static IReadOnlyList<NActivityData> ForcedToUnlockActivities => forced.Value;

    public static void AddForcedActivity(NActivityData activity) => Write([.. forced.Value, activity]);

    public static void RemoveForcedActivity(NActivityData activity)
    {
        var left = forced.Value.ToList();
        left.Remove(activity);
        Write(left);
    }

    public static void ClearForcedActivities() => Write([]);

    private static List<NActivityData> Read() =>
        [.. (Json.Read<Stored>(Device.Current.Preferences.GetText(StoredData))?.Exclusions ?? [])
            .Select(static each => NActivityDatabase.GetActivityById(each.ActivityID))
            .OfType<NActivityData>()];

    private static void Write(List<NActivityData> activities)
    {
        forced.Value = activities;
        Device.Current.Preferences.Set(StoredData, Json.Write(new Stored([.. activities.Select(static each => new StoredActivity(each.Id))])));
    }

    private sealed record Stored(List<StoredActivity>? Exclusions);

    private sealed record StoredActivity([property: System.Text.Json.Serialization.JsonPropertyName("activityID")] int ActivityID);
}
