namespace Marivel.Game.Narrative;

/// <summary>An activity that scenes show alone, for as long as its date lasts.</summary>
public static class OverwrittenWaitActivity
{
    private static readonly PersistentVariable<string> saved = new("13c909a4-f0b4-4aae-a309-578f4bbc4972", "Activities", "OverwrittenWaitActivity");

    /// <summary>Null when there is none, or its time is over.</summary>
    public static NActivityData? ActivityData =>
        Json.Read<Data>(saved.Value) is { End: false } data && NActivityDatabase.GetActivityById(data.Id) is { } activity
        && activity.ExclusionDependencies.AppearDateRange.EndDate > NTimeManager.CurrentTime ? activity : null;

    public static TimeSpan LeftWaitTime => ActivityData is { } activity ? activity.ExclusionDependencies.AppearDateRange.EndDate - NTimeManager.CurrentTime : TimeSpan.Zero;

    public static void Overwrite(NActivityData activity, DateTime startDate, DateTime endDate)
    {
        activity.ExclusionDependencies.AppearDateRange = new NDateRange(startDate, endDate);
        saved.Value = Json.Write(new Data(activity.Id, End: false));
    }

    public static void ResetData() => saved.Value = "";

    private sealed record Data(int Id, bool End);
}
