using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Reads and writes single rooms of the house.</summary>
public static class SavedRooms
{
    private const string FirstPiece = "d1e5c9abd3ba941d2ad3a499f89a7c0c";

    /// <summary>
    /// A room as it can be shown: all its pieces have their cells. Pieces that no longer fit go back into the stock and out of the save,
    /// both at once. Those of a later version stay where they are for a machine that has it. A room that was never saved holds one piece.
    /// </summary>
    /// <param name="room">Floor × 4 + slot.</param>
    public static NRoomLayout Load(int room)
    {
        if (MarivelGameManager.RoomSavedData is not { } rooms || room >= rooms.Layouts.Count)
        {
            Log.Info("<color=red>Creating default layout</color>");
            return new NRoomLayout { Placeables = [new SavedPlaceableData { PlaceableGUID = FirstPiece, GridPosition = new Cell(2, 6), View = 1 }] };
        }
        var layout = rooms.Layouts[Math.Max(0, room)];
        if (TakeOutMisfits(layout) is { Count: > 0 } misfits)
        {
            MarivelGameManager.RoomSavedData = rooms;
            misfits.ForEach(static piece => UserInventoryController.Refund(piece.Guid));
        }
        return layout;
    }

    /// <summary>A room beyond the last is added behind it. What was there and can't be shown here makes way, and goes back into the stock.</summary>
    public static void Save(int room, NRoomLayout layout)
    {
        var rooms = MarivelGameManager.RoomSavedData ?? new NRoomsData();
        if (room < rooms.Layouts.Count)
        {
            var before = rooms.Layouts[room];
            layout.WallpaperId = before.WallpaperId;
            layout.FloorId = before.FloorId;
            rooms.Layouts[room] = layout;
            foreach (var id in before.OfLaterVersions())
                UserInventoryController.Refund(id);
        }
        else
        {
            rooms.Layouts.Add(layout);
        }
        MarivelGameManager.RoomSavedData = rooms;
    }

    /// <summary>Saves who is where in rooms as they are shown, all at once and nobody in two places. What stands there changes only for whoever furnishes.</summary>
    public static void SavePeople(IEnumerable<NRoomController> shown)
    {
        if (MarivelGameManager.RoomSavedData is not { } rooms)
            return;
        foreach (var room in shown)
        {
            if (rooms.Layouts.ElementAtOrDefault(room.RoomId) is not { } saved)
                continue;
            room.ValidateActivities();
            saved.FloorActivities = room.FloorActivities;
            foreach (var piece in saved.Placeables)
            {
                var same = room.FloorPlaceables.FirstOrDefault(other => other.ItemData == piece.Item() && other.GridCoordinates == piece.GridPosition);
                piece.Activities = same?.AttachedActivities ?? [];
            }
        }
        MarivelGameManager.RoomSavedData = rooms;
    }

    private static List<SavedPlaceableData> TakeOutMisfits(NRoomLayout layout)
    {
        var grid = new RoomGrid(RoomGrid.House);
        var misfits = new List<SavedPlaceableData>();
        foreach (var piece in layout.Placeables.Where(static piece => !WispItemsDatabase.IsOfLaterVersion(piece.PlaceableGUID)))
        {
            if (piece.Item() is { } item && Footprint.Of(item, piece.GridPosition, piece.View) is var place && grid.Fits(place))
                grid.Take(place);
            else
                misfits.Add(piece);
        }
        foreach (var piece in misfits)
        {
            Log.Error($"placeable {piece} could not fit on grid, despawning and returning item to inventory");
            layout.Placeables.Remove(piece);
        }
        return misfits;
    }
}
