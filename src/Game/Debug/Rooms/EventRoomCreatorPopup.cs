using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>The shelf with plenty of every piece of one set.</summary>
internal sealed class EventRoomCreatorPopup() : BaseInventoryPopup(static () => new EventRoomCreatorItemButton())
{
    private const int FirstPaper = 3;

    /// <summary>Reference units of the screen for one of the house, from afar and close by.</summary>
    private const float FarZoom = 150, CloseZoom = 284;

    private Vector2 fittedScreen;

    public EventRoomCreatorSetsDropdown SetsDropdown { get; } = new();

    /// <summary>Looks at the whole room, or closer.</summary>
    public required CameraZoom CameraZoom { get; init; }

    public required NShowRoomCreator RoomController { get; init; }

    /// <summary>Whether there are walls and a floor to cover.</summary>
    public bool HasPapers
    {
        set
        {
            foreach (var tab in Shelf.TabOptions.Skip(FirstPaper))
                tab.Interactable = value;
        }
    }

    public static CameraZoom MakeZoom()
    {
        return new CameraZoom { DefaultPos = Look(2.95f, FarZoom), ZoomFloorPos = Look(1.6f, CloseZoom), ZoomWallsPos = Look(4.1f, CloseZoom) };

        // A height above the room's front corner, in the middle of what the shelf leaves free.
        static Vector2 Look(float height, float zoom) => new(-InventoryShelf.Breadth / 2 / zoom, height);
    }

    public override void Open()
    {
        RoomEditable = RoomController;
        SetButtonsRoom(RoomController);
        base.Open();
    }

    /// <summary>Shows another set, or counts anew what stands in the room.</summary>
    public void ShowSet()
    {
        Init();
        SwitchLayerMode(0);
    }

    public override void DeletePlaceable() => RoomController.PutAwaySelected();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        RoomController.OnSelectionUpdated.Add(UpdateCurrentSelection);
        SetsDropdown.Changed.Add(_ => ShowSet());
    }

    protected override List<WispItemData> GetUserItems()
    {
        if (SetsDropdown.GetSelectedSet() is not { } set)
            return [];
        UserInventoryController.UnlockAllInSet(set.ID);
        foreach (var item in RoomController.ToLayout().Items())
            UserInventoryController.SetEditItemOnRoom(item.Guid);
        return [.. set.Items.Where(static item => item.ID != PlaceableItemData.AnywhereOnTheFloor)];
    }

    /// <summary>The room fits windows of any shape.</summary>
    protected override void OnLateFrame()
    {
        if (fittedScreen != Screen.Size)
            MoveCameraToEdit();
        base.OnLateFrame();
    }

    protected override void MoveCameraToEdit()
    {
        fittedScreen = Screen.Size;
        CameraZoom.MaxSize = fittedScreen.Y / 2 / FarZoom;
        CameraZoom.MinSize = fittedScreen.Y / 2 / CloseZoom;
        CameraZoom.ResetZoom();
    }
}

/// <summary>Furniture, wallpaper or floor that can be taken as fast as one clicks.</summary>
internal sealed class EventRoomCreatorItemButton : ItemButton
{
    public EventRoomCreatorItemButton() => ItemAmount.Active = false;

    protected override void Click()
    {
        if (CurrentRoom is { PlaceableGrabbed: false } room)
            Use(piece => room.SpawnPlaceableOnGrid(piece));
    }
}

/// <summary>All sets of furniture.</summary>
internal sealed class EventRoomCreatorSetsDropdown : DropDown
{
    public EventRoomCreatorSetsDropdown()
        : base("Sets")
    {
        Skin = Workshop.DropDown;
        Width = 200;
        Options = [.. WispItemsDatabase.Sets.Select(static set => set.DataName)];
    }

    public WispSetData? GetSelectedSet() => WispItemsDatabase.Sets.ElementAtOrDefault(Index);

    public void SetWispSet(WispSetData set) => SetSilently(WispItemsDatabase.Sets.Index().First(each => each.Item == set).Index);
}
