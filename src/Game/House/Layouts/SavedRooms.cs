using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Reads and writes single rooms of the house.</summary>
public static class SavedRooms
{
    private const string FirstPiece = "d1e5c9abd3ba941d2ad3a499f89a7c0c";

    /// <summary>
    /// A room as it can be shown: all its pieces exist and have their cells. Pieces that no longer fit go back into the stock
    /// and out of the save, both at once. A room that was never saved holds one piece.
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

    /// <summary>A room beyond the last is added behind it.</summary>
    public static void Save(int room, NRoomLayout layout) => Save([(room, layout)]);

    /// <summary>Saves rooms as they are shown, all at once. Nobody is saved in two places.</summary>
    public static void Save(IEnumerable<NRoomController> rooms) => Save(rooms.Select(static room =>
    {
        room.ValidateActivities();
        return (room.RoomId, room.ToLayout());
    }));

    private static void Save(IEnumerable<(int Room, NRoomLayout Layout)> changed)
    {
        var rooms = MarivelGameManager.RoomSavedData ?? new NRoomsData();
        foreach (var (room, layout) in changed)
        {
            if (room >= rooms.Layouts.Count)
            {
                rooms.Layouts.Add(layout);
                continue;
            }
            layout.WallpaperId = rooms.Layouts[room].WallpaperId;
            layout.FloorId = rooms.Layouts[room].FloorId;
            rooms.Layouts[room] = layout;
        }
        MarivelGameManager.RoomSavedData = rooms;
    }

    private static List<SavedPlaceableData> TakeOutMisfits(NRoomLayout layout)
    {
        var grid = new RoomGrid(RoomGrid.House);
        var misfits = new List<SavedPlaceableData>();
        foreach (var piece in layout.Placeables)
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
