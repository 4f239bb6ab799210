using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>A piece of furniture that stands in a room. It knows its cells and takes them up there.</summary>
public class PlaceableItemController(PlaceableItemData itemData) : Component
{
    public const string Tag = "Placeable";

    private const float JumpSeconds = 0.5f, ShrinkSeconds = 0.5f, HoverSeconds = 0.15f, EmptyCorner = 0.12f;

    private static readonly Vector2 jump = new(0, -0.25f), aloft = new(0, 0.2f);
    private static readonly SKColor doomed = new(0xFF, 0x90, 0x88);
    private Footprint footprint = Footprint.Of(itemData, default, 0);
    private HitArea? foot;

    public PlaceableItemData ItemData => itemData;

    /// <summary>What is owned and counted: the piece itself, or what is in a box.</summary>
    public virtual WispItemData StandsFor => itemData;

    /// <summary>Where it stands, or stood before it was picked up.</summary>
    public Footprint Footprint
    {
        get => footprint;
        private set
        {
            footprint = value;
            Piece.View = value.View;
        }
    }

    public Cell GridCoordinates => footprint.At;

    public int View => footprint.View;

    /// <summary>Whether its cells are taken up in the room.</summary>
    public bool IsPlaced { get; private set; }

    public bool IsSelected { get; private set; }

    public NRoomBase? CurrentRoom { get; private set; }

    /// <summary>Who is on it.</summary>
    public List<PlaceableActivity> AttachedActivities { get; } = [];

    /// <summary>The middle of what is seen of it, from its own place.</summary>
    public Vector2 Middle => new(Seen.MidX, Seen.MidY);

    /// <summary>How many cells behind it its top hides.</summary>
    public float Height => 2 * Seen.Bottom - (footprint.Size.X + footprint.Size.Y) / 2f;

    /// <summary>How far its middle is from the player, in the house's space.</summary>
    public float Depth => Owner.WorldPosition.Y + (footprint.Size.X + footprint.Size.Y) / 8f;

    /// <summary>Where its left and right sides are on the screen.</summary>
    public (Vector2 Left, Vector2 Right) SidesOnScreen =>
        (Camera.Main.ScreenPoint(Owner.WorldPosition + new Vector2(Seen.Left, Foot)), Camera.Main.ScreenPoint(Owner.WorldPosition + new Vector2(Seen.Right, Foot)));

    private SKRect Seen => Piece.Bounds;

    /// <summary>Lower than the faces of those who sit next to it.</summary>
    private float Foot => Seen.Top + Seen.Height / 5;

    private Furnishing Piece => (Furnishing)Owner;

    private Sprite Body => Piece.Body;

    private Vector2 Standing => RoomOrder.Place(GridCoordinates.X, GridCoordinates.Y);

    /// <summary>Whether a place in the house shows through a hole of it.</summary>
    public bool Surrounds(Vector2 place) => Body.Surrounds(place - Owner.WorldPosition - Body.Position);

    /// <summary>Makes the object of a piece.</summary>
    /// <param name="standsFor">What is in it, if it is a box.</param>
    public static PlaceableItemController Make(PlaceableItemData item, WispItemData? standsFor = null)
    {
        var piece = new Furnishing(item.DataName) { Tag = Tag, Height = item.HangingHeight };
        piece.Body.Tag = Tag;
        return piece.Add(standsFor is null || standsFor == item ? new PlaceableItemController(item) : new BoxItemController(item, standsFor));
    }

    /// <summary>Whether it covers a place in the house's space. The corners of its picture are empty.</summary>
    public bool IsSeenAt(Vector2 place)
    {
        var (at, seen) = (place - Owner.WorldPosition, Seen);
        seen.Inflate(-seen.Width * EmptyCorner, -seen.Height * EmptyCorner);
        return seen.Contains(at.X, at.Y);
    }

    /// <summary>Puts it on cells, which become taken.</summary>
    public void Place(NRoomBase room, Footprint place)
    {
        Free();
        CurrentRoom = room;
        Footprint = place;
        room.Grid.Take(place);
        IsPlaced = true;
        Settle();
    }

    /// <summary>The same with a sound and a little jump.</summary>
    public void PlaceWithPolish(NRoomBase room, Footprint place)
    {
        Place(room, place);
        Zell.AudioManager.PlaySoundOneShotByName("Puff");
        Owner.StopTweens();
        Owner.Scale = Vector2.One;
        Jump();
    }

    /// <summary>Rises a little above its place, or comes down again. Whoever points at its foot still means it then, or it would tremble.</summary>
    public void Hover(bool isAloft)
    {
        if (!IsAlive)
            return;
        if (foot is null)
            Owner.Add(foot = HitArea.Like(Body, () => Owner.Position - Standing - Body.Position));
        foot.Order = Body.Order;
        foot.Active = isAloft;
        Piece.IsLifted = isAloft;
        Owner.MoveTo(Standing + (isAloft ? aloft : default), HoverSeconds);
    }

    public void Jump() => Owner.Punch(jump, JumpSeconds);

    /// <summary>Glides to its place from elsewhere, above everything on the way.</summary>
    public void ComeFrom(Vector2 elsewhere, float seconds)
    {
        var place = Owner.Position;
        Owner.WorldPosition = elsewhere;
        Piece.Order = RoomOrder.AboveAll;
        Owner.MoveTo(place, seconds).Then(Settle);
    }

    /// <summary>Picks it up: others can take its cells.</summary>
    public void Free()
    {
        if (!IsPlaced)
            return;
        CurrentRoom!.Grid.Free(footprint);
        IsPlaced = false;
    }

    /// <summary>Takes it off the floor and above everything else.</summary>
    public void Lift(SceneObject hand)
    {
        Owner.StopTweens();
        Owner.Scale = Vector2.One;
        hand.Add(Owner, keepPlace: true);
        Piece.IsLifted = true;
    }

    /// <summary>Turns it to the wall that it is held before.</summary>
    public void WallFlip(bool toLeftWall)
    {
        if (itemData.Type == PlaceableType.Wall && footprint.IsOnLeftWall != toLeftWall)
            Footprint = Footprint.Of(itemData, footprint.At, toLeftWall ? PieceView.OnLeftWall : PieceView.OnRightWall);
    }

    public void Select()
    {
        Zell.AudioManager.PlaySoundOneShotByName("Tap");
        IsSelected = true;
    }

    public void Deselect() => IsSelected = false;

    /// <summary>Shows that letting it go here puts it away.</summary>
    public void SetForDestruction(bool isDoomed) => Body.Color = isDoomed ? doomed : SKColors.White;

    /// <summary>The seat that stands for a spot; null for spots beside the piece.</summary>
    public Seat? SeatOf(string pivotId)
    {
        var pivots = itemData.ActivityPivots.Where(static pivot => pivot.Type == PlaceableItemPivotType.Placeable).Select(static pivot => pivot.ControllerName).ToList();
        return Piece.Seats.ElementAtOrDefault(pivots.IndexOf(pivotId));
    }

    public bool CanBeEdited => Body.Touchable;

    public void AllowEditing(bool allow) => Body.Touchable = allow;

    public void ToggleMaterialOuline(bool on) => Body.Look = on ? SpriteLook.Outlined : SpriteLook.Plain;

    public void Remove()
    {
        Free();
        Owner.Destroy();
    }

    /// <summary>The same with a sound, shrinking away.</summary>
    public void RemoveWithPolish()
    {
        Free();
        AllowEditing(false);
        Zell.AudioManager.PlaySoundOneShotByName("ItemStore");
        Owner.StopTweens();
        Owner.ScaleTo(0, ShrinkSeconds).Then(Owner.Destroy);
    }

    /// <summary>Goes where its cells are.</summary>
    private void Settle()
    {
        Piece.IsLifted = false;
        Piece.Put(footprint.At.X, footprint.At.Y);
        CurrentRoom!.ParentOf(footprint).Add(Owner);
    }
}
