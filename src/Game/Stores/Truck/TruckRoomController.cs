using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>The bed of the lorry that buys furniture. Until it is sold, what stands there is only missing in the edit copy of the stock.</summary>
public sealed class TruckRoomController(Cell max) : NRoomEditable(max)
{
    private const int SmallOnWall = 2;

    /// <summary>Something was put on the lorry.</summary>
    public Signal<WispItemData> OnItemSpawned { get; } = new();

    /// <summary>Something was taken off it.</summary>
    public Signal<WispItemData> OnItemRemoved { get; } = new();

    /// <summary>The player touched something on the lorry.</summary>
    public Signal<WispItemData> OnSelectionUpdated { get; } = new();

    /// <summary>Nothing else fits.</summary>
    public Signal OnFull { get; } = new();

    protected override bool HasShell => false;

    protected override bool CanDragOut => true;

    /// <summary>What one is worth in coins; 0 if nobody wants it.</summary>
    public static int ValueOf(WispItemData item) => item.GetProduct()?.SellAmmount ?? 0;

    public int GetTotalPayout() => Pieces.Sum(static piece => ValueOf(piece.StandsFor));

    public int GetItemCount(WispItemData item) => Pieces.Count(piece => piece.StandsFor == item);

    /// <summary>Takes one of these off the lorry.</summary>
    public void FindAndRemove(WispItemData item)
    {
        if (Pieces.LastOrDefault(piece => piece.StandsFor == item) is not { } piece)
            return;
        DeselectPlaceable();
        TakeOut(piece);
    }

    /// <summary>Turns all into coins, and answers how many there are to fly. The pieces stay to be seen.</summary>
    public int Sell() => Pieces.Where(static piece => piece.StandsFor.GetProduct()?.SellItem(1) == true).Sum(static piece => ValueOf(piece.StandsFor));

    /// <summary>What can't stand on a floor comes in a box.</summary>
    protected override PlaceableItemData BodyOf(WispItemData item) => item switch
    {
        MaterialItemData { Type: MaterialType.Wallpaper } => Box("tall"),
        MaterialItemData => Box("flat"),
        PlaceableItemData { Type: PlaceableType.Carpet } => Box("long"),
        PlaceableItemData { Type: PlaceableType.Wall, Size: var size } => Box(size.X + size.Y <= SmallOnWall ? "tiny" : "small"),
        _ => base.BodyOf(item),
    };

    /// <summary>From the far corner on, where least is hidden. Nobody needs room to walk.</summary>
    protected override Footprint? FindPlace(PlaceableItemData item)
    {
        var places =
            from along in Enumerable.Range(0, Math.Max(Grid.Max.X, Grid.Max.Y) + 1).Reverse()
            from across in Enumerable.Range(0, Math.Min(Grid.Max.X, Grid.Max.Y) + 1).Reverse()
            from view in (int[])[0, 3]
            select Footprint.Of(item, Grid.Max.X > Grid.Max.Y ? new Cell(along, across) : new Cell(across, along), view);
        return places.Where(Grid.Fits).Cast<Footprint?>().FirstOrDefault();
    }

    protected override void OnPlaceableSpawn(WispItemData item)
    {
        Zell.AudioManager.PlaySoundOneShotByName("AddFurniture");
        UserInventoryController.SetEditItemOnRoom(item.Guid);
        OnItemSpawned.Raise(item);
    }

    protected override void UpdateSelection(PlaceableItemController? piece)
    {
        if (piece is not null)
            OnSelectionUpdated.Raise(piece.StandsFor);
    }

    protected override void ItemRemoved(WispItemData item)
    {
        UserInventoryController.ReturnEditItemToInventory(item.Guid);
        OnItemRemoved.Raise(item);
    }

    protected override void RoomFullAlert() => OnFull.Raise();

    private static PlaceableItemData Box(string size) => (PlaceableItemData)WispItemsDatabase.GetItemByName($"honey-box-{size}")!;
}
