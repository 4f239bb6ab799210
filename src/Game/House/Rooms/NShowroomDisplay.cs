using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>Shows a set furnished in a room, where the player taps what is for sale.</summary>
public sealed class NShowroomDisplay() : NRoomBase(RoomGrid.House)
{
    private const string DeselectPanel = "DeselectPanel";

    private static readonly PerRun<Signal<WispItemData?>> itemSelected = new(static () => new Signal<WispItemData?>());

    private PlaceableItemController? highlighted, lifted;

    /// <summary>The player tapped a piece, a wall or the floor; none to clear the choice.</summary>
    public static Signal<WispItemData?> OnItemSelected => itemSelected.Value;

    /// <summary>The piece under the pointer.</summary>
    public static PlaceableItemController? PointedPiece => Pointer.Hit is { Name: "Floor" or "LeftWall" or "RightWall" }
        ? MarivelGameManager.ShowroomDisplay?.Surrounding(Pointer.World)
        : Pointer.Hit?.FindAbove<PlaceableItemController>();

    /// <summary>What is under the pointer: a piece, or what covers the walls or the floor.</summary>
    public WispItemData? Pointed => PointedPiece?.ItemData ?? (WispItemData?)(Pointer.Hit?.Name switch
    {
        "Floor" => Floor,
        "LeftWall" or "RightWall" => Wallpaper,
        _ => null,
    });

    public void LoadLayout(NShowroomData showroom)
    {
        LoadLayout(showroom.Layout);
        foreach (var piece in Pieces)
            piece.AllowEditing(true);
    }

    /// <summary>Marks a piece that stands in the room; for a wallpaper or floor nothing is marked.</summary>
    public void HighlightPlaceable(WispItemData item)
    {
        var found = PieceOf(item);
        if (found is null && item is not MaterialItemData)
            return;
        Forsake();
        if (found is null)
            return;
        highlighted = found;
        found.Select();
        found.ToggleMaterialOuline(true);
        found.Owner.FinishTweens();
        found.Jump();
    }

    /// <summary>Holds a piece up until another one is named, or none.</summary>
    public void LiftPlaceable(WispItemData? item)
    {
        var found = item is null ? null : PieceOf(item);
        if (found == lifted)
            return;
        lifted?.Hover(false);
        lifted = found;
        found?.Hover(true);
    }

    public void DeselectItems()
    {
        OnItemSelected.Raise(null);
        Forsake();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var around = HitArea.Box(new Vector2(40), name: DeselectPanel);
        around.Order = -1000;
        Owner.Add(around);
    }

    protected override void OnFrame()
    {
        if (!Pointer.WentDown || Pointer.BeganOnControl || Pointer.Hit is not { } hit || !TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return;
        if (Pointed is { } item)
            OnItemSelected.Raise(item);
        else if (hit.Name == DeselectPanel)
            DeselectItems();
    }

    /// <summary>Of several equal ones, that under the pointer.</summary>
    private PlaceableItemController? PieceOf(WispItemData item) =>
        PointedPiece is { } pointed && pointed.ItemData == item ? pointed : Pieces.FirstOrDefault(piece => piece.ItemData == item);

    private void Forsake()
    {
        highlighted?.Deselect();
        highlighted?.ToggleMaterialOuline(false);
        highlighted = null;
    }
}
