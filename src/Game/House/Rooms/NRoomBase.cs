using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Scenery;

namespace Marivel.Game.House;

/// <summary>A room of cells with its walls, floor and furniture. It belongs to a group, whose place is the room's front corner.</summary>
public abstract class NRoomBase(Cell max) : Component
{
    private readonly RoomShell shell = new();
    private readonly RoomFloor floor = new();
    private readonly SceneObject leftWall = new("LeftWall"), rightWall = new("RightWall");
    private readonly List<PlaceableItemController> pieces = [];

    public RoomGrid Grid { get; private set; } = new(max);

    public IReadOnlyList<PlaceableItemController> Pieces => pieces;

    /// <summary>Whether it has walls and a floor of its own.</summary>
    protected virtual bool HasShell => true;

    public IEnumerable<PlaceableItemController> FloorPlaceables => Layer(PlaceableType.Floor);

    public MaterialItemData? Wallpaper { get; private set; }

    public MaterialItemData? Floor { get; private set; }

    /// <summary>Everybody who is here.</summary>
    public RoomActivities Activities => field ??= new RoomActivities(this);

    /// <summary>Who stands on the floor.</summary>
    public List<SavedFloorActivity> FloorActivities { get; protected set; } = [];

    /// <summary>How many cells behind it a piece on this cell hides; 0 for an empty one. Cells before the room count, too: what is there hides who is here.</summary>
    internal virtual float HeightAt(Cell cell)
    {
        if (!Grid.IsInside(cell) || Grid.IsFree(PlaceableType.Floor, cell))
            return 0;
        return FloorPlaceables.FirstOrDefault(piece => piece.Footprint.Cells.Contains(cell))?.Height ?? 0;
    }

    /// <summary>Who is in the rooms next door, by the cells of this one.</summary>
    internal virtual IEnumerable<Cell> PeopleAround => [];

    /// <summary>The piece through which one sees a place of the bare room: whoever points at the middle of a ring means the ring.</summary>
    public PlaceableItemController? Surrounding(Vector2 place) => pieces.Find(piece => piece.CanBeEdited && piece.Surrounds(place));

    public IEnumerable<PlaceableItemController> Layer(PlaceableType type) => pieces.Where(piece => piece.ItemData.Type == type);

    public void SetWallMaterial(MaterialItemData material)
    {
        Wallpaper = material;
        shell.Wallpaper = material.DataName;
    }

    public void SetFloorMaterial(MaterialItemData material)
    {
        Floor = material;
        shell.Floor = material.DataName;
    }

    /// <summary>Shows walls at full height, with what hangs on them, or low.</summary>
    public void ShowWalls(RoomWalls walls)
    {
        leftWall.Active = walls is RoomWalls.Both or RoomWalls.LeftOnly;
        rightWall.Active = walls is RoomWalls.Both or RoomWalls.RightOnly;
        shell.LeftWall = leftWall.Active ? WallKind.Full : WallKind.Low;
        shell.RightWall = rightWall.Active ? WallKind.Full : WallKind.Low;
        pieces.ForEach(LightUp);
    }

    /// <summary>At night there is light where somebody is up.</summary>
    public void ShowLight(SKColor light, bool isOn)
    {
        ((Group)Owner).Light = light;
        shell.IsLit = isOn;
    }

    /// <summary>Who of those that were saved here can be seen now.</summary>
    internal virtual ICollection<NActivityData> Choose(IEnumerable<NActivityData> saved) => WispActivitiesLoader.FilterSavedActivities(saved);

    /// <summary>Takes out all furniture, and sends away all who are here.</summary>
    public void ClearAllPlaceables()
    {
        Activities.Clear();
        foreach (var piece in pieces)
            piece.Remove();
        pieces.Clear();
        Grid = new RoomGrid(Grid.Max);
    }

    /// <summary>Shows a room as it was saved or furnished by hand.</summary>
    public void LoadLayout(NRoomLayout layout)
    {
        ClearAllPlaceables();
        foreach (var saved in layout.Placeables)
        {
            if (saved.Item() is { } item)
                SpawnPlaceable(item, saved);
        }
        FloorActivities = layout.FloorActivities;
        if (layout.Wallpaper() is { } wallpaper)
            SetWallMaterial(wallpaper);
        if (layout.Floor() is { } floorMaterial)
            SetFloorMaterial(floorMaterial);
    }

    /// <summary>Puts on the first wallpaper and floor of a set, or the usual ones. The furniture stays.</summary>
    public void CreateLayoutFromSet(WispSetData set)
    {
        SetWallMaterial(First(MaterialType.Wallpaper, NRoomLayout.DefaultWallpaper));
        SetFloorMaterial(First(MaterialType.Floor, NRoomLayout.DefaultFloor));

        MaterialItemData First(MaterialType type, string usual) =>
            set.Items.OfType<MaterialItemData>().FirstOrDefault(item => item.Type == type) ?? (MaterialItemData)WispItemsDatabase.GetItemByUniqueID(usual)!;
    }

    /// <summary>The room as it is saved.</summary>
    public NRoomLayout ToLayout() => new()
    {
        Placeables =
        [
            .. pieces.OrderBy(static piece => piece.ItemData.Type).Select(static piece => new SavedPlaceableData
            {
                PlaceableGUID = piece.ItemData.UniqueID,
                GridPosition = piece.GridCoordinates,
                View = piece.View,
                Activities = piece.ItemData.Type == PlaceableType.Floor ? piece.AttachedActivities : [],
            }),
        ],
        WallpaperGUID = Wallpaper?.UniqueID ?? NRoomLayout.DefaultWallpaper,
        FloorGUID = Floor?.UniqueID ?? NRoomLayout.DefaultFloor,
        GridSize = Grid.Max,
        FloorActivities = FloorActivities,
    };

    /// <summary>Where a piece hangs in the tree.</summary>
    internal SceneObject ParentOf(Footprint place) => place switch
    {
        { IsOnLeftWall: true } => leftWall,
        { Layer: PlaceableType.Wall } => rightWall,
        _ => floor,
    };

    protected override void OnCreate()
    {
        if (HasShell)
            Owner.Add(shell);
        Owner.Add(floor);
        Owner.Add(leftWall);
        Owner.Add(rightWall);
    }

    /// <summary>Some places have neither walls nor a floor of their own. Asked before they are furnished.</summary>
    protected void ShowShell(bool on) => shell.Active = on;

    protected PlaceableItemController CreatePlaceable(PlaceableItemData item, WispItemData? standsFor = null)
    {
        var piece = PlaceableItemController.Make(item, standsFor);
        piece.AllowEditing(false);
        pieces.Add(piece);
        LightUp(piece);
        return piece;
    }

    protected void Forget(PlaceableItemController piece) => pieces.Remove(piece);

    /// <summary>What hangs on a wall always has one that catches its light.</summary>
    private void LightUp(PlaceableItemController piece) =>
        ((Furnishing)piece.Owner).IsInTheOpen = !HasShell || !shell.Active || (piece.ItemData.Type != PlaceableType.Wall && !shell.HasHighWalls);

    private void SpawnPlaceable(PlaceableItemData item, SavedPlaceableData saved)
    {
        var piece = CreatePlaceable(item);
        piece.AttachedActivities.AddRange(saved.Activities);
        piece.Place(this, Footprint.Of(item, saved.GridPosition, saved.View));
    }
}
