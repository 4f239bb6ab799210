using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Tells in which room something stands of which nothing is left on the shelf.</summary>
internal static class Whereabouts
{
    /// <param name="here">The room that is being furnished. What stands there hops.</param>
    public static void Tell(WispItemData item, NRoomEditable here)
    {
        Zell.AudioManager.PlaySoundOneShotByName("Tap");
        foreach (var piece in here.Pieces.Where(piece => piece.ItemData == item))
            piece.Jump();
        if (Find(item, here) is { } words)
            Toasts.Say(words, sign: "house");
    }

    private static string? Find(WispItemData item, NRoomEditable here)
    {
        if (here.Pieces.Any(piece => piece.ItemData == item) || item == here.Wallpaper || item == here.Floor)
            return L("Where_Here");
        var rooms = MarivelGameManager.RoomSavedData?.Layouts ?? [];
        if (rooms.FindIndex(room => room.Items().Contains(item)) is not (>= 0 and var room))
            return null;
        var place = L($"Where_{room % HousePlan.RoomsOfFloor}");
        return rooms.Count > HousePlan.RoomsOfFloor ? L("Where_Floor", place, FloorLabel.Of(room / HousePlan.RoomsOfFloor)) : place;
    }
}
