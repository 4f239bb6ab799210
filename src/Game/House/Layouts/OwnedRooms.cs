using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>The rooms that the player owns.</summary>
public static class OwnedRooms
{
    private const string RoomGift = "42f12d524e5cd4073a1fc9f0070ad0fe";

    private static readonly PersistentVariable<NRoomsData> layoutsData = new("dae3e630-2fcb-462e-a379-1ccd68c8260b", "Rooms", "LayoutsData");
    private static readonly PersistentVariable<int> totalRooms = PersistentVariable.Of("Rooms", "TotalRooms", 0);

    /// <summary>The text that was last counted: asking for the number of rooms must not read them all each time.</summary>
    private static readonly PerSave<CountedRooms> counted = new(() => new CountedRooms("", 0));

    extension(MarivelGameManager)
    {
        /// <summary>Whether the player ever had a room, even if the save lost it.</summary>
        public static bool HasMovedIn => totalRooms.Value > 0 || MarivelGameManager.RoomSavedData is not null;

        /// <summary>Read afresh each time: a change takes effect when the whole is written back. Null before the first room.</summary>
        public static NRoomsData? RoomSavedData
        {
            get => SavedRecord.Read<NRoomsData>(layoutsData.Collection, layoutsData.Name) is { Layouts.Count: > 0 } rooms ? rooms : null;
            set => layoutsData.Value = value!;
        }

        /// <summary>At least one: asking for it gives a new player the first room, still empty.</summary>
        public static int TotalRooms
        {
            get
            {
                if (counted.Value is { Number: > 0 } known && ReferenceEquals(known.Text, layoutsData.ToString()))
                    return known.Number;
                var rooms = MarivelGameManager.RoomSavedData;
                if (rooms is null)
                {
                    Log.Info("<color=lime>no room data!</color>");
                    MarivelGameManager.RoomSavedData = rooms = LayFoundations(totalRooms.Value);
                }
                counted.Value = new CountedRooms(layoutsData.ToString(), rooms.Layouts.Count);
                return totalRooms.Value = rooms.Layouts.Count;
            }
        }

        /// <summary>Adds an empty room with its wallpaper and floor, and a gift to begin with.</summary>
        /// <param name="resetActivities">Lets everybody be given something else to do at once.</param>
        public static void CreateNewRoom(bool resetActivities)
        {
            WispActivitiesLoader.HaveActivitiesReloaded = true;
            var rooms = MarivelGameManager.RoomSavedData ?? new NRoomsData();
            var room = new NRoomLayout();
            rooms.Layouts.Add(room);
            foreach (var id in new[] { room.WallpaperGUID, room.FloorGUID, RoomGift })
                WispItemsDatabase.GetItemByUniqueID(id)?.GetInventoryItem().AddPersistent(1);
            WispItemsDatabase.GetItemByUniqueID(RoomGift)?.IsNew = true;
            UserInventoryController.SetItemOnRoom(Guid.Parse(room.WallpaperGUID));
            UserInventoryController.SetItemOnRoom(Guid.Parse(room.FloorGUID));
            MarivelGameManager.RoomSavedData = rooms;
            LevelProgression.AddExperience(MarivelGameManager.BalanceManager.XPData["NewRoom"].Experience);
            if (resetActivities)
                WispActivitiesLoader.ResetLeftTimeForGeneration();
        }

        /// <summary>Takes all floors but the first away again, with what stands there back in the stock.</summary>
        public static void ResetHouseToFourRooms()
        {
            MarivelGameManager.RemoveRoomsAbove(HousePlan.RoomsOfFloor);
            WispActivitiesLoader.ResetLeftTimeForGeneration();
        }

        /// <summary>Keeps this many rooms; what stands in the others goes back to the stock.</summary>
        public static void RemoveRoomsAbove(int number)
        {
            if (MarivelGameManager.RoomSavedData is not { } rooms || rooms.Layouts.Count <= number)
                return;
            foreach (var item in rooms.Layouts.Skip(number).SelectMany(static room => room.Items()))
                UserInventoryController.ReturnItemToInventory(item.Guid);
            rooms.Layouts.RemoveRange(number, rooms.Layouts.Count - number);
            MarivelGameManager.RoomSavedData = rooms;
        }
    }

    /// <summary>Puts everything that stands in the rooms back into the stock. Whoever was there is given something else to do.</summary>
    internal static void Empty()
    {
        MarivelGameManager.RoomSavedData = LayFoundations(MarivelGameManager.TotalRooms);
        WispActivitiesLoader.ResetLeftTimeForGeneration();
    }

    /// <summary>One room to begin with. Where the save lost its rooms there are as many again, and what stood in them is back in the stock.</summary>
    private static NRoomsData LayFoundations(int lost)
    {
        var rooms = new NRoomsData { Layouts = [.. Enumerable.Range(0, Math.Clamp(lost, 1, HousePlan.MaxHouseRooms)).Select(static _ => new NRoomLayout())] };
        if (lost == 0)
            return rooms;
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        UserInventoryController.Restore();
        foreach (var room in rooms.Layouts)
        {
            UserInventoryController.SetItemOnRoom(Guid.Parse(room.WallpaperGUID));
            UserInventoryController.SetItemOnRoom(Guid.Parse(room.FloorGUID));
        }
        return rooms;
    }

    private sealed record CountedRooms(string Text, int Number);
}

internal sealed class PiecesInRooms() : PiecesInUse(static () => (MarivelGameManager.RoomSavedData?.Layouts ?? []).SelectMany(static room => room.Items()));
