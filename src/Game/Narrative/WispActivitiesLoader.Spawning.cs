using Marivel.Game.Shell;

namespace Marivel.Game.Narrative;

/// <summary>Makes the objects of all that is to be seen on a floor.</summary>
public sealed partial class WispActivitiesLoader
{
    private static readonly PerRun<Dictionary<NActivityData, List<NActivityController>>> loadedActivities = new(static () => []);
    private static readonly PerRun<List<NActivityController>> parallelLoadedActivities = new(static () => []);

    /// <summary>Everybody comes into being below this object, before the rooms take them in.</summary>
    public static SceneObject? ActivitiesRoot => One.Of<WispActivitiesLoader>()?.Owner;

    /// <summary>All who are on the floor that is shown.</summary>
    public static IReadOnlyDictionary<NActivityData, List<NActivityController>> LoadedActivities => loadedActivities.Value;

    /// <summary>Makes those who are saved in the rooms, in place of all who were there.</summary>
    public static void LoadSavedCharacterActivities(IReadOnlyList<PreviouslyLoadedRoom> rooms)
    {
        UnloadAllActivities();
        foreach (var room in rooms)
            room.LoadedActivityControllers = GenerateActivities(Activities(ActivitiesFilter.FilterComposedList(Candidates(room.PreviouslyLoadedActivties))));
    }

    /// <summary>Makes what can be seen around the house, as far as it gets along with those in the rooms.</summary>
    public static List<NActivityController> LoadNonCharacterActivities(IReadOnlyList<PreviouslyLoadedRoom> rooms)
    {
        var overwritten = ActivitiesFilter.FilterList(null, Candidates(
            (MarivelGameManager.RoomSavedData?.NonCharacterOverwrittenActivities ?? []).Select(NActivityDatabase.GetActivityById).OfType<NActivityData>()));
        var random = HouseCast.FilterNonCharacterActivities();
        foreach (var room in rooms)
        {
            var together = Activities(ActivitiesFilter.FilterComposedList([.. overwritten, .. Candidates(room.PreviouslyLoadedActivties), .. random])).ToHashSet();
            random.RemoveAll(each => !together.Contains(each.Activity));
        }
        return [.. GenerateActivities(Activities(random)).Values];
    }

    /// <summary>Makes those who are on a date, in place of the last ones. Nobody is left out.</summary>
    public static Dictionary<NActivityData, NActivityController> GenerateActivitiesParallel(IEnumerable<NActivityData> activities)
    {
        UnloadAllParallelActivities();
        var generated = activities.Distinct().ToDictionary(static activity => activity, Spawn);
        parallelLoadedActivities.Value.AddRange(generated.Values);
        return generated;
    }

    /// <summary>Takes away everybody who does the same.</summary>
    public static void UnloadActivity(NActivityController controller)
    {
        parallelLoadedActivities.Value.Remove(controller);
        if (controller.Data is { } activity && loadedActivities.Value.Remove(activity, out var same))
            Destroy(same);
    }

    public static void UnloadAllActivities()
    {
        Destroy(loadedActivities.Value.Values.SelectMany(static same => same));
        loadedActivities.Value.Clear();
    }

    public static void UnloadAllParallelActivities()
    {
        Destroy(parallelLoadedActivities.Value);
        parallelLoadedActivities.Value.Clear();
    }

    private static Dictionary<NActivityData, NActivityController> GenerateActivities(IEnumerable<NActivityData> activities)
    {
        var generated = activities.Distinct().ToDictionary(static activity => activity, Spawn);
        foreach (var (activity, controller) in generated)
        {
            if (!loadedActivities.Value.TryGetValue(activity, out var same))
                loadedActivities.Value[activity] = same = [];
            same.Add(controller);
        }
        return generated;
    }

    private static NActivityController Spawn(NActivityData activity)
    {
        var controller = ActivityTemplates.Make(activity);
        ActivitiesRoot?.Add(controller.Owner);
        return controller;
    }

    private static void Destroy(IEnumerable<NActivityController> controllers)
    {
        foreach (var controller in controllers)
            controller.Owner.Destroy();
    }

    private static IEnumerable<FilteredActivity> Candidates(IEnumerable<NActivityData> activities) => activities.Select(static activity => new FilteredActivity(activity));

    private static IEnumerable<NActivityData> Activities(IEnumerable<FilteredActivity> filtered) => filtered.Select(static each => each.Activity);
}
