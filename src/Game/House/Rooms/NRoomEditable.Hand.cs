using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>How pieces are tapped and carried.</summary>
public abstract partial class NRoomEditable
{
    private const float TapSeconds = 0.25f;
    private const float TapDistance = 22.4f;
    private const float LiftSeconds = 0.12f;
    private const float ReturnSeconds = 0.2f;

    private Group? hand;
    private PlaceableItemController? pressed;
    private bool isSecondPress;
    private bool isDoomed;
    private float sincePress;
    private Vector2 pressedAt;
    private Vector2 grip;
    private Footprint lastValid;
    private Glide glide;

    /// <summary>How far from the pointer a carried piece hangs, for fingers that would cover it.</summary>
    public Vector2 FingerOffset { get; set; }

    /// <summary>How high it floats.</summary>
    public Vector2 ObjectFloatOffset { get; set; } = new(0, 0.3f);

    /// <summary>It jumps from cell to cell instead of following the pointer.</summary>
    public bool ObjectSnap { get; set; }

    /// <summary>Whether the selected piece hangs under the pointer.</summary>
    public bool PlaceableGrabbed { get; private set; }

    /// <summary>The shelf covers a part of the room when one has come nearer.</summary>
    private static bool IsOverShelf => Pointer.Under(Pointer.Position).Any(static each => each is IShelf);

    /// <summary>Whether the pointer is too far from where it went down for a tap.</summary>
    private bool HasMoved => Vector2.Distance(pressedAt, Pointer.Position) >= TapDistance;

    /// <summary>Lets only pieces of one layer be taken, or all.</summary>
    public void EnableSelectedLayer(PlaceableType layer, bool showAll)
    {
        foreach (var piece in Pieces)
            piece.AllowEditing(showAll || piece.ItemData.Type == layer);
    }

    protected override void OnFrame()
    {
        if (!EditingMode)
            return;
        sinceDropped += Time.Delta;
        sincePress += Time.Delta;
        if (Pointer.Touches.Count > 1)
        {
            DeselectPlaceable();
            return;
        }
        if (Pointer.WentDown && !Pointer.BeganOnControl)
            Press();
        if (Pointer.IsDown)
            Drag();
        else if (Pointer.WentUp)
            Release();
        else
            PutDown();
    }

    private void Press()
    {
        if ((Pointer.Hit?.FindAbove<PlaceableItemController>() ?? Around(Camera.Main.HousePoint(Pointer.Start))) is not { } piece || piece.CurrentRoom != this)
            return;
        PutDown();
        isSecondPress = piece == CurrentPlaceable;
        pressed = piece;
        pressedAt = Pointer.Start;
        sincePress = 0;
        Choose(piece);
        ShowSelection();
    }

    /// <summary>Between the legs of a piece, and in a hole of it, one still means the piece.</summary>
    private PlaceableItemController? Around(Vector2 place)
    {
        var at = RoomOrder.CellAt(place - Owner.WorldPosition);
        var cell = new Cell((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        return Surrounding(place) ?? FloorPlaceables.FirstOrDefault(piece => piece.CanBeEdited && piece.Footprint.Cells.Contains(cell));
    }

    private void Drag()
    {
        if (sincePress >= TapSeconds || HasMoved)
            TakePressed();
        if (PlaceableGrabbed)
            Carry(CurrentPlaceable!);
    }

    private void Release()
    {
        // On a slow machine the whole way may lie between two frames.
        if (HasMoved)
            TakePressed();
        if (pressed is { } piece)
        {
            pressed = null;
            if (isSecondPress && piece.ItemData.Type != PlaceableType.Wall)
                RotateSelected();
        }
        if (!PlaceableGrabbed)
            return;
        Carry(CurrentPlaceable!);
        if (isDoomed)
        {
            PlaceableGrabbed = false;
            ForceRemoveSelected();
        }
        else
        {
            PutDown();
        }
    }

    private void TakePressed()
    {
        if (pressed is not { } piece)
            return;
        pressed = null;
        Take(piece, piece.Owner.WorldPosition + piece.Middle - Camera.Main.HousePoint(pressedAt));
    }

    /// <param name="grip">From the pointer to the middle of the piece.</param>
    private void Take(PlaceableItemController piece, Vector2 grip)
    {
        this.grip = grip;
        lastValid = piece.Footprint;
        sincePress = 0;
        glide = default;
        PlaceableGrabbed = true;
        if (hand is not { IsAlive: true })
            Scenes.Add(hand = new Group("Hand") { Layer = SortingLayer.OverUI });
        piece.Free();
        piece.Lift(hand);
        Carry(piece);
    }

    /// <summary>A piece follows the pointer, and on walls the cells under it.</summary>
    private void Carry(PlaceableItemController piece)
    {
        var middle = Pointer.World + grip + FingerOffset;
        var corner = Owner.WorldPosition + RoomOrder.Place(Grid.Max.X + 1, Grid.Max.Y + 1);
        if (middle.X != corner.X)
            piece.WallFlip(toLeftWall: middle.X < corner.X);
        var place = middle - piece.Middle;
        var over = Grid.Follow(piece.Footprint, CellAt(place, piece.Footprint));
        var fits = Grid.Fits(over);
        if (fits)
            lastValid = over;
        var isOutside = IsOutside(place) || IsOverShelf;
        isDoomed = CanDragOut && isOutside;
        piece.SetForDestruction(isDoomed);
        if (isOutside)
            marks.Hide();
        else
            Mark(over, fits ? Palette.Teal : Palette.Coral, piece.ItemData.Type == PlaceableType.Floor ? RoomOrder.AboveAll : RoomOrder.Walls + 1);
        if (piece.ItemData.Type == PlaceableType.Wall && !isOutside)
            place = glide.Step(piece.Owner.WorldPosition, PlaceOf(over), 0.05f, Time.Delta);
        else if (piece.ItemData.Type != PlaceableType.Wall)
            place = (ObjectSnap && !isOutside ? PlaceOf(over) : place) + ObjectFloatOffset * Math.Min(1, sincePress / LiftSeconds);
        // New ones grow around their middle.
        piece.Owner.WorldPosition = place + piece.Middle * (Vector2.One - piece.Owner.Scale);
    }

    /// <summary>Ends carrying: the piece goes to the last place where it fitted.</summary>
    private void PutDown()
    {
        pressed = null;
        if (!PlaceableGrabbed || CurrentPlaceable is not { } piece)
            return;
        PlaceableGrabbed = false;
        var from = piece.Owner.WorldPosition;
        piece.SetForDestruction(false);
        piece.PlaceWithPolish(this, lastValid);
        piece.ComeFrom(from, ReturnSeconds);
        Changed();
        ItemPlaced(piece);
    }

    private Vector2 PlaceOf(Footprint place) => Owner.WorldPosition + RoomOrder.Place(place.At.X, place.At.Y);

    /// <summary>The cell whose front corner is nearest to a place in the house.</summary>
    private Cell CellAt(Vector2 place, Footprint piece)
    {
        var at = place - Owner.WorldPosition;
        var cell = RoomOrder.CellAt(at);
        return piece switch
        {
            { IsOnLeftWall: true } => new Cell(Round(2 * at.X + Grid.Max.Y), Grid.Max.Y),
            { Layer: PlaceableType.Wall } => new Cell(Grid.Max.X, Round(Grid.Max.X - 2 * at.X)),
            _ => new Cell(Round(cell.X), Round(cell.Y)),
        };

        static int Round(float value) => (int)MathF.Round(value);
    }

    private bool IsOutside(Vector2 place)
    {
        var at = place - Owner.WorldPosition;
        return at.X > RoomOrder.Place(Grid.Max.X + 2, 0).X || at.X < RoomOrder.Place(0, Grid.Max.Y + 2).X
            || at.Y < -3 || at.Y > RoomOrder.Place(Grid.Max.X + 5, Grid.Max.Y + 6).Y;
    }
}
