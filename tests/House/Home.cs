using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Tests.House;

/// <summary>Houses to play in.</summary>
internal static class Home
{
    /// <summary>A house whose rooms are furnished like showrooms, set by set. One room is that of a new player, whose shelf is full for once.</summary>
    public static Play Of(int rooms, string at = "2024-03-05 09:00", Desktop? desktop = null) => new(() =>
    {
        if (rooms > 1)
            Furnish(rooms);
        Play.StartAtHome();
        if (rooms == 1)
            FillShelf();
    }, at, desktop: desktop);

    private static void FillShelf()
    {
        foreach (var item in WispItemsDatabase.Sets.Take(2).SelectMany(set => set.Items).Where(item => !UserInventoryController.InventoryContainsId(item.Guid)))
            item.GetInventoryItem().AddPersistent(1);
    }

    internal static void Furnish(int rooms)
    {
        Play.FinishFirstDay();
        var showrooms = WispItemsDatabase.Sets.SelectMany(set => set.ShowRoomList).ToArray();
        MarivelGameManager.RoomSavedData = new NRoomsData { Layouts = [.. Enumerable.Range(0, rooms).Select(room => showrooms[room % showrooms.Length].Layout)] };
    }
}
