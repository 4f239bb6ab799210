using Marivel.Game.Dates;
using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Tests.Dates;

public class PrizeTests
{
    /// <summary>Quick fingers get what they want, so nothing may be there that the shop or a visitor lives from.</summary>
    [Fact]
    public void Each_place_gives_a_keepsake_of_its_own_four_pieces_of_furniture_and_three_garments()
    {
        using var game = new Play(() => { });
        var keepsakes = new HashSet<string>();
        foreach (var place in game.Ask(static () => EventRoomDataDatabase.Rooms))
        {
            var pieces = game.Ask(() => place.AvailablePrizes.OfType<EventRoomItemPrize>().Select(static prize => (PlaceableItemData)prize.ItemData!).ToList());
            Assert.True(keepsakes.Add(pieces[0].DataName) && pieces[0].ID is > 99120 and <= 99130, place.RoomName);
            Assert.Equal([WispItemRarity.Common, WispItemRarity.Common, WispItemRarity.Rare, WispItemRarity.Epic], pieces.Skip(1).Select(static piece => piece.Rarity));
            Assert.True(pieces[4].Row.Gems is > 0 and <= 5, place.RoomName);

            var garments = place.Prizes.Select(static row => row.Cloth).OfType<string>().ToList();
            Assert.Equal(3, garments.Count);
            Assert.Empty(game.Ask(() => garments
                .Intersect(EventClothesData.All.SelectMany(static collection => collection.Clothes)
                    .Concat(Wardrobe.Rows.Where(static row => row.Break).Select(static row => row.Name)))
                .ToList()));
        }
    }
}
