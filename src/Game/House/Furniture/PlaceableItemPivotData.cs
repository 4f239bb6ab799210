using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>A spot on or beside a piece of furniture where somebody can be.</summary>
public sealed class PlaceableItemPivotData
{
    private IReadOnlyList<NActivityData>? spawnableActivities;

    internal PlaceableItemPivotData(PlaceableItemData parent, PivotRow row)
    {
        ParentItem = parent;
        ControllerName = row.Name;
        Type = row.Type;
        SpawnableTags = row.Tags;
    }

    public PlaceableItemData ParentItem { get; }

    public PlaceableItemPivotType Type { get; }

    /// <summary>Rooms know the spot by this name.</summary>
    public string ControllerName { get; }

    /// <summary>What the spot is good for.</summary>
    public IReadOnlyList<ActivityTag> SpawnableTags { get; }

    /// <summary>What people and pets can do here.</summary>
    public IReadOnlyList<NActivityData> SpawnableActivities => spawnableActivities ??=
        ParentItem.ID == PlaceableItemData.AnywhereOnTheFloor ? FindAllFloorActivities() : ActivityTagsUtility.FindActivitiesWithTags(SpawnableTags);

    private static List<NActivityData> FindAllFloorActivities() =>
        NActivityDatabase.GetAllActivities().FindAll(static activity =>
            activity.Type == NActivityType.CharacterActor && activity is CharacterActorActivityData { SpawnMode: CharacterActorSpawnMode.Floor });

    public override string ToString() => $"Parent item: {ParentItem.DataName}, Name: {ControllerName}";
}
