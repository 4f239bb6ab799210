using Marivel.Game.Shell;

namespace Marivel.Game.Narrative;

/// <summary>What can be seen around the house: people in the street, strays, litter. It is drawn anew whenever a floor is shown.</summary>
public sealed partial class WispActivitiesLoader
{
    private static readonly PerRun<List<NActivityController>> loadedActivities = new(static () => []);

    /// <summary>Everything around the house is below this object.</summary>
    public static SceneObject? ActivitiesRoot => One.Of<WispActivitiesLoader>()?.Owner;

    /// <summary>Makes what gets along with those in the rooms, in place of what was there.</summary>
    /// <param name="rooms">Who is in each of the rooms.</param>
    public static void LoadNonCharacterActivities(IReadOnlyList<IReadOnlyList<NActivityData>> rooms)
    {
        UnloadAllActivities();
        var overwritten = ActivitiesFilter.FilterList(null, Candidates(
            (MarivelGameManager.RoomSavedData?.NonCharacterOverwrittenActivities ?? []).Select(NActivityDatabase.GetActivityById).OfType<NActivityData>()));
        var random = HouseCast.FilterNonCharacterActivities();
        foreach (var room in rooms)
        {
            var together = ActivitiesFilter.FilterComposedList([.. overwritten, .. Candidates(room), .. random]);
            random.RemoveAll(each => !together.Exists(other => other.Activity == each.Activity));
        }
    }

    public static void UnloadAllActivities()
    {
        foreach (var controller in loadedActivities.Value)
            controller.Owner.Destroy();
        loadedActivities.Value.Clear();
    }

    private static IEnumerable<FilteredActivity> Candidates(IEnumerable<NActivityData> activities) => activities.Select(static activity => new FilteredActivity(activity));
}
