using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Tells in which room something stands of which nothing is left on the shelf.</summary>
internal static class Whereabouts
{
    private const int MostNamed = 3;

    /// <param name="here">The room that is being furnished. What stands there hops.</param>
    public static void Tell(WispItemData item, NRoomEditable here)
    {
        Zell.AudioManager.PlaySoundOneShotByName("Tap");
        foreach (var piece in here.Pieces.Where(piece => piece.ItemData == item))
            piece.Jump();
        if (Find(item, here) is { } words)
            Toasts.Say(words, sign: "house");
    }

    /// <summary>Every room in which one of them stands, this one first.</summary>
    private static string? Find(WispItemData item, NRoomEditable here)
    {
        var isHere = here.Pieces.Any(piece => piece.ItemData == item) || item == here.Wallpaper || item == here.Floor;
        var rooms = MarivelGameManager.RoomSavedData?.Layouts ?? [];
        var elsewhere = rooms.Index().Where(room => room.Index != (here as NRoomController)?.RoomId && room.Item.Items().Contains(item));
        string[] places = [.. isHere ? [L("Where_Here")] : (IEnumerable<string>)[], .. elsewhere.Select(room => PlaceOf(room.Index, rooms.Count))];
        return places.Length == 0 ? null : string.Join(" · ", places.Take(MostNamed));
    }

    private static string PlaceOf(int room, int rooms)
    {
        var place = L($"Where_{room % HousePlan.RoomsOfFloor}");
        return rooms > HousePlan.RoomsOfFloor ? L("Where_Floor", place, FloorLabel.Of(room / HousePlan.RoomsOfFloor)) : place;
    }
}
