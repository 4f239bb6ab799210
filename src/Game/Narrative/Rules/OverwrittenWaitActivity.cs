namespace Marivel.Game.Narrative;

/// <summary>An activity that scenes show alone, until its time is over and somebody has ended it.</summary>
public static class OverwrittenWaitActivity
{
    private static readonly PersistentVariable<string> saved = new("13c909a4-f0b4-4aae-a309-578f4bbc4972", "Activities", "OverwrittenWaitActivity");

    public static NActivityData? ActivityData =>
        Json.Read<Data>(saved.Value) is { } data && NActivityDatabase.GetActivityById(data.Id) is { } activity && (!data.End || Left(activity) > TimeSpan.Zero) ? activity : null;

    public static TimeSpan LeftWaitTime => ActivityData is { } activity && Left(activity) is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    /// <summary>False for an activity that does not want to be alone.</summary>
    public static bool Overwrite(NActivityData activity, DateTime startDate, DateTime endDate)
    {
        if (activity.ExclusionDependencies.AppearModeType != ActivityAppearMode.OnlyShowThis)
        {
            Log.Error($"Activity {activity.Id} doesn't has AppearMode set to OnlyShowThis, set first them for overwrite as wait activity.");
            return false;
        }
        activity.ExclusionDependencies.AppearDateRange = new NDateRange(startDate, endDate);
        saved.Value = Json.Write(new Data(activity.Id, End: false));
        return true;
    }

    /// <summary>Nobody waits for it any longer than its date says.</summary>
    public static void EndOverwrite()
    {
        if (ActivityData is { } activity)
            saved.Value = Json.Write(new Data(activity.Id, End: true));
    }

    public static void ResetData() => saved.Value = "";

    private static TimeSpan Left(NActivityData activity) => activity.ExclusionDependencies.AppearDateRange.EndDate - NTimeManager.CurrentTime;

    private sealed record Data(int Id, bool End);
}
