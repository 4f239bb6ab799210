using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Shell;

/// <summary>The rooms that the player owns.</summary>
public sealed partial class MarivelGameManager
{
    private const string RoomGift = "42f12d524e5cd4073a1fc9f0070ad0fe";

    private static readonly PersistentVariable<NRoomsData> layoutsData = new("dae3e630-2fcb-462e-a379-1ccd68c8260b", "Rooms", "LayoutsData");
    private static readonly PersistentVariable<int> totalRooms = PersistentVariable.Of("Rooms", "TotalRooms", 0);

    /// <summary>Read afresh each time: a change takes effect when the whole is written back. Null before the first room.</summary>
    public static NRoomsData? RoomSavedData
    {
        get => SavedRecord.Read<NRoomsData>(layoutsData.Collection, layoutsData.Name);
        set => layoutsData.Value = value!;
    }

    /// <summary>At least one: asking for it gives a new player the first room, still empty.</summary>
    public static int TotalRooms
    {
        get
        {
            var rooms = RoomSavedData;
            if (rooms is null)
            {
                Log.Info("<color=lime>no room data!</color>");
                RoomSavedData = rooms = new NRoomsData { Layouts = [new NRoomLayout()] };
            }
            if (totalRooms.Value != rooms.Layouts.Count)
                totalRooms.Value = rooms.Layouts.Count;
            return rooms.Layouts.Count;
        }
    }

    /// <summary>Adds an empty room with its wallpaper and floor, and a gift to begin with.</summary>
    public static void CreateNewRoom()
    {
        var rooms = RoomSavedData ?? new NRoomsData();
        var room = new NRoomLayout();
        rooms.Layouts.Add(room);
        UserInventoryController.AddToItem(Guid.Parse(room.WallpaperGUID), 1, 0);
        UserInventoryController.AddToItem(Guid.Parse(room.FloorGUID), 1, 0);
        UserInventoryController.AddToItem(Guid.Parse(RoomGift), 1, 1);
        RoomSavedData = rooms;
    }
}
