using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>A room of the house. While it is being furnished it keeps the edit copy of the stock in step.</summary>
/// <param name="slot">Its place on the floor.</param>
public sealed class NRoomController(int slot) : NRoomEditable(RoomGrid.House)
{
    private static readonly PerRun<Events> events = new(static () => new Events());

    /// <summary>A piece was moved.</summary>
    public static Signal<PlaceableItemController> OnItemPlaced => events.Value.Placed;

    /// <summary>How many are left of an item has changed.</summary>
    public static Signal<WispItemData> OnItemRemoved => events.Value.Removed;

    public static Signal<PlaceableItemController?> OnSelectionUpdated => events.Value.Selected;

    public static Signal OnRoomFullAlert => events.Value.Full;

    public int Slot => slot;

    /// <summary>Floor × 4 + slot; −1 until it shows one.</summary>
    public int RoomId { get; private set; } = -1;

    public bool IsSelected { get; private set; }

    internal override IEnumerable<Cell> PeopleAround =>
        from other in MarivelGameManager.House?.Rooms ?? []
        where other != this
        from cell in other.Activities.People
        select HousePlan.CellFrom(slot, other.Slot, cell);

    public void LoadLayout(int room)
    {
        RoomId = room;
        LoadLayout(SavedRooms.Load(room));
    }

    /// <summary>Saves it with its furniture, for whoever has just furnished it.</summary>
    public void SaveLayout()
    {
        ValidateActivities();
        var layout = ToLayout();
        GoodViews.Give(layout);
        SavedRooms.Save(RoomId, layout);
    }

    internal override float HeightAt(Cell cell)
    {
        var (owner, place) = HousePlan.CellBefore(slot, cell);
        return owner == slot || MarivelGameManager.House is not { } house ? base.HeightAt(cell) : house.Rooms[owner].HeightAt(place);
    }

    /// <summary>Leaves everybody in the first place where they are noted.</summary>
    internal void ValidateActivities()
    {
        var floor = new HashSet<int>();
        FloorActivities.RemoveAll(activity => IsDouble(floor, activity.ActivityId));
        var furniture = new HashSet<int>();
        foreach (var piece in Pieces)
            piece.AttachedActivities.RemoveAll(activity => IsDouble(furniture, activity.ActivityId));
    }

    /// <summary>Only the selected room shows both walls. A click on any other selects that.</summary>
    public void SelectRoom(bool isSelected, int roomsOnFloor)
    {
        IsSelected = isSelected;
        Activities.MainCharacterActivity?.Active = isSelected;
        ShowWalls(isSelected ? RoomWalls.Both : HousePlan.WallsOf(slot, roomsOnFloor));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var overlay = new CellMarks { Order = RoomOrder.Floor + 1 };
        Owner.Add(overlay);
        Owner.Add(new RoomSelector(this, overlay));
    }

    protected override void UpdateSelection(PlaceableItemController? piece) => OnSelectionUpdated.Raise(piece);

    protected override void ItemPlaced(PlaceableItemController piece) => OnItemPlaced.Raise(piece);

    protected override void RoomFullAlert() => OnRoomFullAlert.Raise();

    protected override void OnPlaceableSpawn(WispItemData item)
    {
        Deeds.Done.Raise(Quest.PlaceFurniture);
        if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
        {
            MVAnalytics.Send("Decoration_Placed", new Dictionary<string, object>
            {
                ["Player_Level"] = LevelProgression.PlayerLevel,
                ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
                ["Decoration_Name"] = item.DataName,
            });
        }
        Zell.AudioManager.PlaySoundOneShotByName("AddFurniture");
        UserInventoryController.SetEditItemOnRoom(item.Guid);
    }

    protected override void ItemRemoved(WispItemData item)
    {
        UserInventoryController.ReturnEditItemToInventory(item.Guid);
        OnItemRemoved.Raise(item);
        Deeds.Done.Raise(Quest.RemoveFurniture);
    }

    protected override void OnMaterialChange(MaterialItemData material)
    {
        UserInventoryController.SetEditItemOnRoom(material.Guid);
        OnItemRemoved.Raise(material);
        Deeds.Done.Raise(material.Type == MaterialType.Wallpaper ? Quest.ChangeWallpaper : Quest.ChangeFloor);
    }

    protected override void OnMaterialRestored(MaterialItemData material)
    {
        UserInventoryController.ReturnEditItemToInventory(material.Guid);
        OnItemRemoved.Raise(material);
    }

    private static bool IsDouble(HashSet<int> seen, int activity)
    {
        if (seen.Add(activity))
            return false;
        Log.Error($"Duplicate activity {activity} removed before save");
        return true;
    }

    private sealed class Events
    {
        public Signal<PlaceableItemController> Placed { get; } = new();

        public Signal<WispItemData> Removed { get; } = new();

        public Signal<PlaceableItemController?> Selected { get; } = new();

        public Signal Full { get; } = new();
    }
}
