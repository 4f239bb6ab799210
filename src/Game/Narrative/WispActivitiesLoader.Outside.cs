using Marivel.Game.Items;
using Marivel.Look.People;

namespace Marivel.Game.Narrative;

/// <summary>What can be seen around the house: people in the street, strays, litter. It is drawn anew whenever a floor is shown.</summary>
public sealed partial class WispActivitiesLoader
{
    private const int OnTheGround = -10000;

    private readonly List<NActivityController> loadedActivities = [];

    public static WispActivitiesLoader? Instance => One.Of<WispActivitiesLoader>();

    /// <summary>On the first day there is no litter. One that lies days ahead was noted while the clock was wrong.</summary>
    public static bool IsStreetSpotless => MarivelGameManager.DaysSinceGameStart == 0;

    /// <summary>Everything around the house is below this object.</summary>
    public static SceneObject? ActivitiesRoot => Instance?.Owner;

    /// <summary>Whose light falls on those in the street.</summary>
    public Outside? Outside { get; init; }

    /// <summary>So many kinds of litter at a time leave the street a nice one.</summary>
    private static int MostLitter => IsStreetSpotless ? 0 : 2;

    /// <summary>Makes what gets along with those in the rooms, in place of what was there.</summary>
    /// <param name="rooms">Who is in each of the rooms.</param>
    /// <param name="forced">What must be seen, by its numbers.</param>
    public void LoadNonCharacterActivities(IReadOnlyList<IReadOnlyList<NActivityData>> rooms, IEnumerable<int> forced)
    {
        UnloadAllActivities();
        FilteredActivity[] first = [.. Candidates(forced.Select(NActivityDatabase.GetActivityById).OfType<NActivityData>())];
        var seen = ActivitiesFilter.FilterComposedList([.. first, .. HouseCast.FilterNonCharacterActivities()]);
        foreach (var room in rooms)
        {
            var together = ActivitiesFilter.FilterComposedList([.. first, .. Candidates(room), .. seen]);
            seen.RemoveAll(each => !together.Exists(other => other.Activity == each.Activity));
        }
        seen = [.. seen.Except(seen.Where(IsSpareLitter).Skip(MostLitter))];
        loadedActivities.AddRange(seen.Select(static each => each.Activity).OfType<StreetCharacterActivity>().Where(TapAnswer.IsReady).Select(Spawn));
    }

    public void UnloadAllActivities()
    {
        foreach (var controller in loadedActivities)
            controller.Owner.Destroy();
        loadedActivities.Clear();
    }

    protected override void OnCreate() => Owner.Add(new Follow<int>(static () => LevelProgression.PlayerLevel, _ => AddNew()));

    protected override void OnFrame()
    {
        if (Outside is not null)
            Get<Group>()!.Light = Outside.Lamplight;
    }

    /// <summary>What comes with a new level is there at once. While the house is furnished, nobody is outside.</summary>
    private void AddNew()
    {
        if (loadedActivities.Count == 0)
            return;
        foreach (var activity in NActivityDatabase.OfHouse.OfType<StreetCharacterActivity>().Where(static each => each.ExclusionDependencies.WaitsForLevel))
        {
            if (activity.ExclusionDependencies.IsUnlocked() && TapAnswer.IsReady(activity) && !loadedActivities.Exists(other => other.Data == activity))
                loadedActivities.Add(Spawn(activity));
        }
    }

    private static IEnumerable<FilteredActivity> Candidates(IEnumerable<NActivityData> activities) => activities.Select(static activity => new FilteredActivity(activity));

    private static bool IsSpareLitter(FilteredActivity each) => each.Activity is { Tap.IsLitter: true, ExclusionDependencies: var rules } && !rules.IsUnlockedByForce();

    private NActivityController Spawn(StreetCharacterActivity activity)
    {
        var controller = ActivityTemplates.Make(activity);
        var body = (Group)controller.Owner;
        // Those who are nearer lie in front, and what lies on the ground behind all of them.
        body.Position = activity.Place;
        body.Order = body is Puppet ? (int)(-100 * activity.Place.Y) : OnTheGround;
        if (body is Figure figure && WeatherManager.GetTodayWeather() is { Type: Weather.Rainy or Weather.Thunderstorm })
            figure.Pose = Poses.Umbrella;
        Owner.Add(body);
        return controller;
    }
}
