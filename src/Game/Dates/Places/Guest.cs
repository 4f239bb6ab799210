using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dates;

/// <summary>Somebody at a place for dates.</summary>
/// <param name="Who">"Main", "Partner", or a neighbour's name.</param>
/// <param name="At">Their cell. They sit if there is a seat.</param>
/// <param name="View">Where they look if they stand, as with furniture.</param>
/// <param name="Pose">That of their activity if null.</param>
public sealed record Guest(string Who, int[] At, int View = PieceView.OnLeftWall, string? Pose = null)
{
    private Cell Cell => new(At[0], At[1]);

    /// <summary>What they do there; null for those who never go out.</summary>
    internal NActivityData? Activity(bool sits) => NActivityDatabase.GetAllActivities().Find(each => each.DataName.EndsWith($"_Date{Who}_{(sits ? "Sit" : "Stand")}", StringComparison.Ordinal));

    internal void Enter(NRoomLayout layout)
    {
        var seat = layout.Placeables.Select(FreeSeat).FirstOrDefault(static found => found.Pivot is not null);
        if (Activity(sits: seat.Pivot is not null) is not { } activity)
            return;
        if (seat.Pivot is { } pivot)
            seat.Piece.Activities.Add(new PlaceableActivity { ActivityId = activity.Id, PivotId = pivot.ControllerName, PivotType = pivot.Type });
        else
            layout.FloorActivities.Add(new SavedFloorActivity { ActivityId = activity.Id, Coordinates = Cell, View = View });
    }

    private (SavedPlaceableData Piece, PlaceableItemPivotData? Pivot) FreeSeat(SavedPlaceableData piece)
    {
        if (piece.Item() is not { Type: PlaceableType.Floor } item || !Footprint.Of(item, piece.GridPosition, piece.View).Cells.Contains(Cell))
            return (piece, null);
        return (piece, item.ActivityPivots.FirstOrDefault(pivot => pivot.Type == PlaceableItemPivotType.Placeable && piece.Activities.TrueForAll(taken => taken.PivotId != pivot.ControllerName)));
    }
}
