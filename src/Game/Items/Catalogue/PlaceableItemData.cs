namespace Marivel.Game.Items;

/// <summary>Furniture, a carpet or something on a wall.</summary>
public sealed class PlaceableItemData : WispItemData
{
    /// <summary>Stands for any free cell of the floor.</summary>
    public const int AnywhereOnTheFloor = 99100;

    internal PlaceableItemData(WispSetData set, FurnitureRow row)
        : base(set, row)
    {
        Type = (PlaceableType)row.Layer;
        Size = Pictures.CellsOf(row.Id) is var (x, y) ? new Cell(x, y) : new Cell(1, 1);
        ActivityPivots = [.. (row.Pivots ?? []).Select(pivot => new PlaceableItemPivotData(this, pivot))];
    }

    public override WispItemType ItemType => WispItemType.Placeable;

    public override Picture? Icon => Pictures.Find(DataName);

    public override float IconBorder => Look.Interface.Board.Border;

    public PlaceableType Type { get; }

    /// <summary>Cells along x and y in view 0.</summary>
    public Cell Size { get; init; }

    /// <summary>How high it hangs on a wall, in cells.</summary>
    public float HangingHeight => Row.Height;

    public IReadOnlyList<PlaceableItemPivotData> ActivityPivots { get; }

    public PlaceableItemPivotData? GetRandomPivot() =>
        ActivityPivots.Count > 0 ? ActivityPivots[Device.Current.Random.Next(ActivityPivots.Count)] : null;
}
