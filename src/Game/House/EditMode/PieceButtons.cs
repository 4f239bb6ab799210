using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>What can be done with the selected piece, right beside it.</summary>
public sealed class PieceButtons : Stack
{
    private const float Gap = 64, Edge = 88, BesideShelf = InventoryShelf.Breadth + 64;

    /// <summary>Half a button and a little air.</summary>
    private const float Reach = 56;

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

    /// <summary>It covers no other button of the window, and makes way towards the middle.</summary>
    private void Put(Control button, Vector2 place)
    {
        var (left, right) = Screen.RightToLeft ? (Edge, BesideShelf) : (BesideShelf, Edge);
        place = Vector2.Clamp(place, new Vector2(left, Edge), Screen.Size - new Vector2(right, Edge));
        foreach (var other in Parent!.Children.OfType<Control>().Prepend(Rotate).Where(other => other != this && other != button && other.Active))
        {
            var around = other.OnScreen;
            around.Inflate(Reach, Reach);
            if (around.Contains(place.X, place.Y))
                place.Y = around.MidY > Screen.Size.Y / 2 ? around.Top : around.Bottom;
        }
        button.WorldPosition = Camera.Main.HousePoint(place);
    }
}
