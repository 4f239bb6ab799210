using Marivel.Game.House;

namespace Marivel.Game.Progression;

/// <summary>A piece as it would look in its place. It lights up when the real one is held over it, and a click sends that here.</summary>
internal sealed class GhostPiece(PlaceableItemController piece, NRoomController room, Cell at) : Component, IClickHandler
{
    private const byte Pale = 110, Lit = 200;
    private const float Near = 0.4f;

    private static readonly Vector2 hop = new(-0.08f, 0.14f);

    private readonly Burst sparkles = new(Pictures.Icon("sparkle", Palette.Sunny), "Sparkles")
    {
        Order = RoomOrder.AboveAll,
        Count = 20,
        Speed = 4,
        Width = 0.7f,
        Size = (0.4f, 0.1f),
    };

    /// <summary>Whether the piece, or the hand that carries it, was over this place when it was last seen in the air.</summary>
    public bool IsMet { get; private set; }

    private Furnishing Shape => (Furnishing)Owner;

    public static GhostPiece Put(PlaceableItemController piece, NRoomController room, Cell at)
    {
        var shape = new Furnishing(piece.ItemData.DataName, piece.View) { IsLifted = true };
        shape.Put(at.X, at.Y);
        shape.Body.Look = SpriteLook.Outlined;
        shape.Body.Color = SKColors.White.WithAlpha(Pale);
        room.ParentOf(default).Add(shape);
        return shape.Add(new GhostPiece(piece, room, at));
    }

    /// <summary>The piece is here.</summary>
    public void Celebrate()
    {
        Owner.Parent!.Add(sparkles);
        sparkles.Position = Owner.Position + new Vector2(Shape.Bounds.MidX, Shape.Bounds.MidY);
        sparkles.Play();
        piece.Owner.Punch(hop, 0.45f);
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        Owner.Destroy();
    }

    protected override void OnFrame()
    {
        if (!piece.IsPlaced)
            IsMet = Vector2.Distance(piece.Owner.WorldPosition, Owner.WorldPosition) < Near || IsUnder(Camera.Main.HousePoint(Pointer.Position));
        Shape.Body.Color = SKColors.White.WithAlpha(IsMet ? Lit : Pale);
    }

    private bool IsUnder(Vector2 hand) => Shape.Bounds.Contains(hand.X - Owner.WorldPosition.X, hand.Y - Owner.WorldPosition.Y);

    void IClickHandler.OnClick(PointerEvent touch)
    {
        if (piece.IsPlaced)
            room.Send(piece, at);
    }
}
