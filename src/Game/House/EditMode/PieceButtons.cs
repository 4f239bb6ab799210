using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>What can be done with the selected piece, right beside it.</summary>
public sealed class PieceButtons : Stack
{
    private const float Gap = 64, Edge = 88, BesideShelf = InventoryShelf.Breadth + 64;

    private PlaceableItemController? followed;

    public PieceButtons()
        : base("Selection")
    {
        Place = Place.Fill;
        Add(Rotate);
        Add(Delete);
    }

    public Button Rotate { get; } = new IconButton("rotate") { Place = Place.TopLeft() };

    public Button Delete { get; } = new IconButton("box") { Name = "PutAway", Place = Place.TopLeft() };

    /// <summary>Keeps them at the sides of the piece, wherever the view goes.</summary>
    public void Follow(NRoomEditable room)
    {
        if (room.CurrentPlaceable is not { IsAlive: true } piece)
            return;
        Opacity = room.PlaceableGrabbed ? 0 : 1;
        Delete.Interactable = room.CanRemoveSelected;
        var (left, right) = piece.SidesOnScreen;
        // Turned pieces have other sides, and whoever turns one again and again does so without looking for the button.
        if (piece != followed || !Rotate.OnScreen.Contains(Pointer.Position.X, Pointer.Position.Y))
            Put(Rotate, left - new Vector2(Gap, 0));
        Put(Delete, right + new Vector2(Gap, 0));
        followed = piece;
    }

    private static void Put(Control button, Vector2 place)
    {
        var (left, right) = Screen.RightToLeft ? (Edge, BesideShelf) : (BesideShelf, Edge);
        button.WorldPosition = Camera.Main.HousePoint(Vector2.Clamp(place, new Vector2(left, Edge), Screen.Size - new Vector2(right, Edge)));
    }
}
