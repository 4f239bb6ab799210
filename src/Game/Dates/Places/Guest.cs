using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dates;

/// <summary>Somebody at a place for dates.</summary>
/// <param name="Who">"Main", "Partner", or a neighbour's name.</param>
/// <param name="At">Their cell. They sit if there is a seat.</param>
/// <param name="View">Where they look if they stand, as with furniture.</param>
/// <param name="Pose">That of their activity if null.</param>
/// <param name="Seat">The name of their seat; the first free one if null.</param>
public sealed record Guest(string Who, int[] At, int View = PieceView.OnLeftWall, string? Pose = null, string? Seat = null)
{
    internal Cell Cell => new(At[0], At[1]);

    /// <summary>What somebody can do at places for dates.</summary>
    internal static IEnumerable<NActivityData> Activities(bool sits) =>
        NActivityDatabase.GetAllActivities()
            .Where(each => each.DataName.Contains("_Date", StringComparison.Ordinal) && each.DataName.EndsWith(sits ? "_Sit" : "_Stand", StringComparison.Ordinal));

    /// <summary>By what name places know who does this there.</summary>
    internal static string WhoDoes(NActivityData activity) => activity.DataName.Split("_Date")[1].Split('_')[0];

    /// <summary>What they do there; null for those who never go out.</summary>
    internal NActivityData? Activity(bool sits) => Activities(sits).FirstOrDefault(each => WhoDoes(each) == Who);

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

    /// <summary>Their seat on a piece, if it covers their cell and is free.</summary>
    internal PlaceableItemPivotData? SeatOn(PlaceableItemData item, Cell at, int view, IReadOnlyList<PlaceableActivity> taken)
    {
        if (item.Type != PlaceableType.Floor || !Footprint.Of(item, at, view).Cells.Contains(Cell))
            return null;
        return item.ActivityPivots.FirstOrDefault(pivot =>
            pivot.Type == PlaceableItemPivotType.Placeable && (Seat ?? pivot.ControllerName) == pivot.ControllerName && taken.All(other => other.PivotId != pivot.ControllerName));
    }

    private (SavedPlaceableData Piece, PlaceableItemPivotData? Pivot) FreeSeat(SavedPlaceableData piece) =>
        (piece, piece.Item() is { } item ? SeatOn(item, piece.GridPosition, piece.View, piece.Activities) : null);
}
