using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>
/// A room that can be furnished. It changes neither stock nor save: those who derive from it learn what happened and see to that.
/// </summary>
public abstract partial class NRoomEditable(Cell max) : NRoomBase(max)
{
    private const float CalmSeconds = 1, GrowSeconds = 0.5f;

    private readonly CellLines lines = new(max.X + 1, max.Y + 1) { Active = false };
    private readonly CellMarks marks = new();
    private readonly HiddenEdge edge = new();
    private float sinceDropped;

    /// <summary>Whether anything changed since furnishing began.</summary>
    public bool IsDirty { get; private set; }

    public bool EditingMode { get; private set; }

    /// <summary>The selected piece.</summary>
    public PlaceableItemController? CurrentPlaceable { get; private set; }

    public bool IsRoomEmpty => Pieces.Count == 0;

    /// <summary>Whether the selected piece can be put away. Not at once after it was dropped or turned: the click may have been meant for the piece.</summary>
    public bool CanRemoveSelected => CurrentPlaceable is not null && sinceDropped >= CalmSeconds && !PlaceableGrabbed;

    private Reseating Reseating => field ??= new Reseating(this);

    /// <summary>Whether pieces that are dropped outside the room are put away.</summary>
    protected virtual bool CanDragOut => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    /// <summary>Who has only just moved in puts everything up as it is: a turned piece could block the place of the next.</summary>
    public static bool CanTurn => TutorialManager.Finished(TutorialKeys.BedPlacement) || TutorialManager.Finished(TutorialKeys.TutorialEnded);

    public void EnableEditMode(bool on)
    {
        PutDown();
        Forsake();
        EditingMode = lines.Active = on;
        IsDirty = false;
        Reseating.Begin();
        foreach (var piece in Pieces)
            piece.AllowEditing(on);
    }

    /// <summary>Finds new places for those who lost theirs.</summary>
    public void ReassignRoomActivities() => Reseating.ReassignRoomActivities();

    /// <summary>Puts a new piece where there is room for it. Null when there is none, or none of the piece left.</summary>
    public PlaceableItemController? SpawnPlaceableOnGrid(WispItemData item)
    {
        if (!EditingMode || Spawn(item) is not var (piece, place))
            return null;
        piece.PlaceWithPolish(this, place);
        ShowSelection();
        return piece;
    }

    /// <summary>Puts a new piece into the player's hand.</summary>
    public void SpawnPlaceableOnDrag(WispItemData item)
    {
        if (Spawn(item) is not var (piece, place))
            return;
        piece.Place(this, place);
        Take(piece, grip: default);
        piece.Owner.Scale = Vector2.Zero;
        piece.Owner.ScaleTo(1, GrowSeconds);
    }

    /// <summary>Puts a piece where there is room for it, also while nobody furnishes. The stock already counts it as placed.</summary>
    public PlaceableItemController? ForcePlaceableOnGrid(PlaceableItemData item)
    {
        if (Grid.FindPlace(item) is not { } place)
        {
            Log.Info("<color=red>Placeable doesn't fit on grid</color>");
            return null;
        }
        var piece = CreatePlaceable(item);
        piece.AllowEditing(EditingMode);
        piece.PlaceWithPolish(this, place);
        return piece;
    }

    /// <summary>Moves a piece as if it had been carried there.</summary>
    public void Send(PlaceableItemController piece, Cell to)
    {
        PutDown();
        var from = piece.Owner.WorldPosition;
        piece.PlaceWithPolish(this, piece.Footprint with { At = to });
        piece.ComeFrom(from, ReturnSeconds);
        Changed();
        ItemPlaced(piece);
    }

    public void RotateSelected()
    {
        if (CurrentPlaceable is not { } piece || !CanTurn)
            return;
        PutDown();
        var standing = piece.Footprint;
        piece.Free();
        piece.PlaceWithPolish(this, Grid.Turn(piece.ItemData, standing));
        Changed();
        ItemRotated(piece);
    }

    /// <inheritdoc cref="CanRemoveSelected"/>
    public void RemoveSelected()
    {
        if (CanRemoveSelected)
            ForceRemoveSelected();
    }

    public void DeselectPlaceable()
    {
        if (CurrentPlaceable is null)
            return;
        PutDown();
        Forsake();
        UpdateSelection(null);
    }

    /// <summary>Puts everything away, and the usual wallpaper and floor back where they are to be had.</summary>
    public void RemoveAllPlaceables()
    {
        DeselectPlaceable();
        foreach (var piece in Pieces.ToArray())
            TakeOut(piece);
        foreach (var id in new[] { NRoomLayout.DefaultFloor, NRoomLayout.DefaultWallpaper })
        {
            if (WispItemsDatabase.GetItemByUniqueID(id) is MaterialItemData material && IsLeft(material))
                ChangeMaterial(material);
        }
        UpdateSelection(null);
    }

    /// <summary>Puts a wallpaper or floor on in place of the one before.</summary>
    public void ChangeMaterial(MaterialItemData material)
    {
        var before = material.Type == MaterialType.Wallpaper ? Wallpaper : Floor;
        if (before == material)
            return;
        OnMaterialChange(material);
        IsDirty = true;
        if (material.Type == MaterialType.Wallpaper)
            SetWallMaterial(material);
        else
            SetFloorMaterial(material);
        if (before is not null)
            OnMaterialRestored(before);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Owner.Add(lines);
        Owner.Add(marks);
        Owner.Add(edge);
    }

    /// <summary>Another piece was selected, or none.</summary>
    protected virtual void UpdateSelection(PlaceableItemController? piece)
    {
    }

    /// <summary>A piece was moved to another place, or back to its own.</summary>
    protected virtual void ItemPlaced(PlaceableItemController piece)
    {
    }

    protected virtual void ItemRotated(PlaceableItemController piece)
    {
    }

    /// <summary>Something was put away.</summary>
    protected virtual void ItemRemoved(WispItemData item)
    {
    }

    /// <summary>Something new is about to appear.</summary>
    protected virtual void OnPlaceableSpawn(WispItemData item)
    {
    }

    /// <summary>What stands in the room for an item.</summary>
    protected virtual PlaceableItemData BodyOf(WispItemData item) => (PlaceableItemData)item;

    /// <summary>Where a new piece goes; null if there is no room for it.</summary>
    protected virtual Footprint? FindPlace(PlaceableItemData item) => Grid.FindPlace(item);

    /// <summary>There is no room for another piece.</summary>
    protected virtual void RoomFullAlert()
    {
    }

    /// <summary>A wallpaper or floor is about to be put on.</summary>
    protected virtual void OnMaterialChange(MaterialItemData material)
    {
    }

    /// <summary>A wallpaper or floor was taken off.</summary>
    protected virtual void OnMaterialRestored(MaterialItemData material)
    {
    }

    private static bool IsLeft(WispItemData item) => UserInventoryController.GetEditItem(item.Guid) is { Left: > 0 };

    private (PlaceableItemController Piece, Footprint Place)? Spawn(WispItemData item)
    {
        PutDown();
        var body = BodyOf(item);
        if (FindPlace(body) is not { } place)
        {
            Log.Info("<color=red>Placeable doesn't fit on grid</color>");
            RoomFullAlert();
            return null;
        }
        if (!IsLeft(item))
        {
            Log.Info("<color=red>Placeable surpasses total.</color>");
            return null;
        }
        OnPlaceableSpawn(item);
        var piece = CreatePlaceable(body, item);
        piece.AllowEditing(true);
        Choose(piece);
        Changed();
        return (piece, place);
    }

    private void Choose(PlaceableItemController piece)
    {
        if (CurrentPlaceable != piece)
            Forsake();
        CurrentPlaceable = piece;
        edge.Piece = (Furnishing)piece.Owner;
        piece.Select();
        UpdateSelection(piece);
    }

    private void Forsake()
    {
        CurrentPlaceable?.Deselect();
        CurrentPlaceable = null;
        edge.Piece = null;
        marks.Hide();
    }

    private void ForceRemoveSelected()
    {
        if (CurrentPlaceable is not { } piece)
            return;
        Forsake();
        TakeOut(piece);
        UpdateSelection(null);
    }

    protected void TakeOut(PlaceableItemController piece)
    {
        Forget(piece);
        Reseating.Leave(piece);
        piece.RemoveWithPolish();
        IsDirty = true;
        ItemRemoved(piece.StandsFor);
    }

    private void Changed()
    {
        IsDirty = true;
        sinceDropped = 0;
        ShowSelection();
    }

    private void ShowSelection()
    {
        if (CurrentPlaceable is not { IsPlaced: true } piece)
            return;
        // A selected carpet keeps its colours.
        Mark(piece.Footprint, Palette.Teal, piece.ItemData.Type == PlaceableType.Carpet ? RoomOrder.Floor + 2 : RoomOrder.Walls + 1);
    }

    private void Mark(Footprint place, SKColor colour, int order)
    {
        var side = place switch
        {
            { IsOnLeftWall: true } => RoomSide.LeftWall,
            { Layer: PlaceableType.Wall } => RoomSide.RightWall,
            _ => RoomSide.Floor,
        };
        marks.Order = order;
        marks.Show(side, place.At.X, place.At.Y, place.Size.X, place.Size.Y, colour);
    }
}
