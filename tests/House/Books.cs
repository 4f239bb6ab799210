using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Tests.House;

/// <summary>What the player owns, against what stands in the rooms.</summary>
internal static class Books
{
    extension(Play game)
    {
        /// <summary>The things of which another number is counted as placed than stands in rooms.</summary>
        public string Faults() => game.Ask(static () =>
        {
            var placed = InRooms().CountBy(static item => item).ToDictionary();
            return string.Join(", ", from item in WispItemsDatabase.GetAllItems()
                                     let stock = UserInventoryController.GetItem(item.Guid)
                                     let number = (stock?.Total ?? 0) - (stock?.Left ?? 0)
                                     where number != placed.GetValueOrDefault(item.Guid)
                                     select $"{item}: {stock?.Left} of {stock?.Total} left, {placed.GetValueOrDefault(item.Guid)} in rooms");
        });

        /// <summary>What stands in each room, and where.</summary>
        public string[] Rooms() => game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts.ConvertAll(static room =>
            $"{string.Join(", ", room.Placeables.Select(static piece => $"{piece} {piece.GridPosition} {piece.View}").Order())}, {room.Wallpaper()}, {room.Floor()}").ToArray());
    }

    /// <summary>Everything that stands, hangs or lies somewhere, wallpapers and floors too.</summary>
    public static IEnumerable<Guid> InRooms() => MarivelGameManager.RoomSavedData!.Layouts.SelectMany(static room => room.Items()).Select(static item => item.Guid);
}
