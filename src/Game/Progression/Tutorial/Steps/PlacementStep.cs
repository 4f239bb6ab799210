using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>A step that asks for pieces to be carried to their places, one after the other.</summary>
public abstract class PlacementStep(TutorialKeys key, string talk) : FirstDayStep(key, talk)
{
    /// <summary>The room shines for a moment before the next piece is asked for.</summary>
    private const float Joy = 0.3f;

    private GhostPiece? ghost;

    /// <summary>What is said beside the first piece.</summary>
    protected virtual SaidLine? Advice => null;

    protected static NRoomController Room => House.SelectedRoom;

    /// <summary>Waits for each piece of the step to be in its place.</summary>
    /// <param name="placed">Told of each, counted from 0.</param>
    protected IEnumerator<Wait> PlaceAll(Action<int> placed)
    {
        yield return UntilOpen<EditModePopup>();
        foreach (var (index, goal) in FirstDay.MovesIn(Key).Index())
        {
            foreach (var each in Room.Pieces)
                each.AllowEditing(false);
            var piece = Room.Pieces.First(piece => piece.ItemData == goal.Item());
            piece.AllowEditing(true);
            ghost = GhostPiece.Put(piece, Room, goal.GridPosition);
            Hand.Show(new Guidance([piece.Owner]) { Onto = ghost.Owner, Line = index == 0 ? Advice : null });
            yield return Wait.Until(() => piece.IsPlaced && (ghost.IsMet || IsBeside(piece.GridCoordinates, goal.GridPosition)));
            if (piece.GridCoordinates != goal.GridPosition)
                Room.Send(piece, goal.GridPosition);
            Room.DeselectPlaceable();
            piece.AllowEditing(false);
            ghost.Celebrate();
            placed(index);
            Hand.Hide();
            yield return Wait.Seconds(Joy);
        }
    }

    /// <summary>A carried piece floats above its cells, so whoever covers the ghost with it lets go of it a cell too early.</summary>
    private static bool IsBeside(Cell place, Cell goal) => Math.Abs(place.X - goal.X) <= 1 && Math.Abs(place.Y - goal.Y) <= 1;
}
