using Marivel.Game.Items;

namespace Marivel.Game.Narrative;

/// <summary>Finds what can be done at a spot.</summary>
public static class ActivityTagsUtility
{
    private static readonly PerRun<Dictionary<PlaceableItemPivotData, IReadOnlyList<NActivityData>>> known = new(static () => []);

    extension(PlaceableItemPivotData pivot)
    {
        /// <summary>What people and pets can do here.</summary>
        public IReadOnlyList<NActivityData> SpawnableActivities => known.Value.TryGetValue(pivot, out var activities) ? activities
            : known.Value[pivot] = pivot.ParentItem.ID == PlaceableItemData.AnywhereOnTheFloor ? FindAllFloorActivities() : FindActivitiesWithTags(pivot.SpawnableTags);
    }

    extension(PlaceableItemData item)
    {
        /// <summary>Whether this can be done on or beside the piece.</summary>
        public bool HasActivityInAnyPivot(NActivityData activity) => item.ActivityPivots.Any(pivot => pivot.SpawnableActivities.Contains(activity));

        /// <summary>What can be done at all its spots, one after the other.</summary>
        public List<NActivityData> GetAllActivitiesInEveryPivot() => [.. item.ActivityPivots.SelectMany(static pivot => pivot.SpawnableActivities)];
    }

    /// <summary>Activities of people and pets that have at least one of the tags.</summary>
    public static List<NActivityData> FindActivitiesWithTags(IReadOnlyCollection<ActivityTag> tags) =>
        [.. NActivityDatabase.OfHouse.OfType<CharacterActorActivityData>().Where(activity => activity.Tags.Any(tags.Contains))];

    private static List<NActivityData> FindAllFloorActivities() =>
        [.. NActivityDatabase.OfHouse.Where(static activity =>
            activity.Type == NActivityType.CharacterActor && activity is CharacterActorActivityData { SpawnMode: CharacterActorSpawnMode.Floor })];
}
