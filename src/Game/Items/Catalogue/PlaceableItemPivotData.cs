namespace Marivel.Game.Items;

/// <summary>A spot on or beside a piece of furniture where somebody can be.</summary>
public sealed class PlaceableItemPivotData
{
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

    public override string ToString() => $"Parent item: {ParentItem.DataName}, Name: {ControllerName}";
}
