using Marivel.Game.Dates;
using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Debug;

/// <summary>A room that designers furnish. There is plenty of everything, and nobody owns any of it.</summary>
internal class NShowRoomCreator() : NRoomEditable(RoomGrid.House)
{
    private readonly Sprite view = new(name: "View") { Order = -1, Touchable = false };
    private OtherHour? hour;

    /// <summary>Another piece is selected, or none.</summary>
    public Signal<PlaceableItemController?> OnSelectionUpdated { get; } = new();

    /// <summary>There is no cell left for another piece.</summary>
    public Signal OnRoomFull { get; } = new();

    protected override bool CanDragOut => true;

    /// <summary>Shows a room as its file has it; outdoors on its painted picture.</summary>
    /// <exception cref="KeyNotFoundException">It has furniture that doesn't exist.</exception>
    public virtual void LoadRoom(EventRoomData room)
    {
        var layout = new NShowroomData(room.Wallpaper, room.Floor, room.Pieces).Layout;
        EnableEditMode(false);
        ShowShell(room.Outdoors is null);
        LoadLayout(layout);
        view.Picture = room.Outdoors is null ? null : Pictures.Find(room.Outdoors);
        ((Group)Owner).Light = room.Light;
        hour?.Dispose();
        hour = room.Hour is { } own ? new OtherHour(own) : null;
        EnableEditMode(true);
    }

    /// <summary>The room as it is written: pieces in the order in which they came.</summary>
    public virtual EventRoomData Write(EventRoomData room) => room with
    {
        Wallpaper = room.Outdoors is null ? Wallpaper!.DataName : room.Wallpaper,
        Floor = room.Outdoors is null ? Floor!.DataName : room.Floor,
        Pieces = [.. Pieces.Where(static piece => piece.ItemData.ID != PlaceableItemData.AnywhereOnTheFloor).Select(static piece =>
            new ShownPiece(piece.ItemData.DataName, [piece.GridCoordinates.X, piece.GridCoordinates.Y], piece.View))],
    };

    /// <summary>Leaves only the wallpaper and floor of a set.</summary>
    public virtual void ClearRoom(WispSetData set)
    {
        DeselectPlaceable();
        ClearAllPlaceables();
        CreateLayoutFromSet(set);
    }

    /// <summary>Puts the selected piece away, however short ago it was put down.</summary>
    public void PutAwaySelected()
    {
        if (CurrentPlaceable is not { } piece)
            return;
        DeselectPlaceable();
        TakeOut(piece);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Owner.Parent!.Add(view);
    }

    protected override void UpdateSelection(PlaceableItemController? piece) => OnSelectionUpdated.Raise(piece);

    protected override void RoomFullAlert() => OnRoomFull.Raise();

    protected override void OnPlaceableSpawn(WispItemData item)
    {
        Zell.AudioManager.PlaySoundOneShotByName("AddFurniture");
        Count(item, -1);
    }

    protected override void ItemRemoved(WispItemData item) => Count(item, 1);

    protected override void OnMaterialChange(MaterialItemData material) => Count(material, -1);

    protected override void OnMaterialRestored(MaterialItemData material) => Count(material, 1);

    /// <summary>The shelf shows how many stand here.</summary>
    private static void Count(WispItemData item, int more)
    {
        if (UserInventoryController.GetEditItem(item.Guid) is { } plenty)
            UserInventoryController.ModifyEditItem(item.Guid, plenty.Total, plenty.Left + more);
        NRoomController.OnItemRemoved.Raise(item);
    }
}
