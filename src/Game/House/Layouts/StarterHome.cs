using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>What a new player begins with.</summary>
public static class StarterHome
{
    /// <summary>Gives a player without a house one furnished room.</summary>
    public static void MoveIn()
    {
        if (MarivelGameManager.HasMovedIn || Assets.Load<NShowroomData>("Rooms/Starter")?.Layout is not { } room)
            return;
        if (UserInventoryController.GetInventoryCount() == 0)
        {
            foreach (var item in room.Items())
                item.GetInventoryItem().AddPersistent(1);
        }
        foreach (var item in room.Items())
            UserInventoryController.SetItemOnRoom(item.Guid);
        MarivelGameManager.RoomSavedData = new NRoomsData { Layouts = [room] };
    }
}
