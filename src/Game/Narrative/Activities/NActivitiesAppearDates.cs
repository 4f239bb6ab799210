using System.Text.Json.Serialization;

namespace Marivel.Game.Narrative;

/// <summary>Keeps from when and until when an activity may appear, where that was decided while playing.</summary>
public static class NActivitiesAppearDates
{
    private static readonly PersistentVariable<string> saved = new("1aa137ee-33c7-4e97-bba1-b6ea1454825f", "Activities", "ActivitiesAppearDates");
    private static readonly PerSave<Dictionary<int, AppearDate>> dates = new(Read);

    /// <summary>So far back a traveller's clock may go.</summary>
    private static readonly TimeSpan journey = TimeSpan.FromHours(12);

    public static IReadOnlyDictionary<int, AppearDate> AppearDates => dates.Value;

    public static bool IsDateSet(int activityId) => dates.Value.ContainsKey(activityId);

    /// <summary>All time unless something else was decided.</summary>
    public static NDateRange GetDate(int activityId) => dates.Value.GetValueOrDefault(activityId)?.DateRange ?? NDateRange.Default;

    public static void AddDate(int activityId, NDateRange date)
    {
        var activity = NActivityDatabase.GetActivityById(activityId);
        DateTime? sentAway = activity is null || IsUsual(activity, date) ? null : NTimeManager.CurrentTime;
        dates.Value[activityId] = new AppearDate(date, RecentlyChanged: true, sentAway);
        if (activity is { ExclusionDependencies.PrioritizeWhenAppearDateChange: true })
            SceneOf(activityId)?.RuntimeData.InsertPriorityActivities([activityId]);
        Write();
    }

    public static void RemoveSetDate(int activityId)
    {
        dates.Value.Remove(activityId);
        Write();
    }

    public static bool GetRecentlyChangedState(int activityId) => dates.Value.GetValueOrDefault(activityId)?.RecentlyChanged ?? false;

    public static void SetRecentlyChangedState(int activityId, bool newState)
    {
        if (!dates.Value.TryGetValue(activityId, out var date) || date.RecentlyChanged == newState)
            return;
        dates.Value[activityId] = date with { RecentlyChanged = newState };
        Write();
    }

    /// <summary>Whether somebody is away for as long as visitors are, or was sent away for longer. Else that was noted while the clock was wrong.</summary>
    internal static bool CanBeTrue(NActivityData activity) =>
        !dates.Value.TryGetValue(activity.Id, out var date) || IsUsual(activity, date.DateRange) || (date.SentAway is { } then && NTimeManager.CanBeTrue(then, journey));

    internal static NSceneData? SceneOf(int activityId) => NActivityDatabase.GetSceneById(activityId / NActivityDatabase.ActivitiesOfScene);

    /// <summary>Whether a visitor comes back after their own while, or never.</summary>
    private static bool IsUsual(NActivityData activity, NDateRange range) =>
        activity.Tap is not { } tap || range.StartDate == DateTime.MaxValue || NTimeManager.CanBeTrue(range.StartDate, TimeSpan.FromMinutes(tap.CooldownInMinutes));

    private static Dictionary<int, AppearDate> Read()
    {
        var members = SavedRecord.Read<Record>(saved.Collection, saved.Name)?.Members ?? [];
        return members.GroupBy(static member => member.ActivityId)
            .ToDictionary(static same => same.Key, static same => new AppearDate(NDateRange.FromString(same.Last().DateRange), same.Last().RecentlySet, same.Last().SentAway));
    }

    private static void Write() => saved.Value = Json.Write(new Record([.. dates.Value.Select(static date =>
        new Member(date.Key, date.Value.DateRange.ToString(), date.Value.RecentlyChanged, date.Value.SentAway))]));

    private sealed record Record(List<Member>? Members);

    private sealed record Member(
        int ActivityId, string? DateRange, bool RecentlySet, [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] DateTime? SentAway = null);
}

/// <summary>When an activity may appear.</summary>
/// <param name="RecentlyChanged">Nobody has met it since this was decided.</param>
/// <param name="SentAway">When it was decided, if a visitor stays away for longer than by their own choice.</param>
public sealed record AppearDate(NDateRange DateRange, bool RecentlyChanged, DateTime? SentAway = null);
