using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class ShowroomStoreTests
{
    [Fact]
    public void A_tap_on_a_piece_in_the_showroom_chooses_its_card_and_offers_it()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (5000, 50);
            GachaStorePopup.OpenAt(WispItemsDatabase.GetSetByName("Castle"));
        });
        game.WaitUntilQuiet();
        var (item, place) = game.Ask(static () =>
        {
            var piece = MarivelGameManager.ShowroomDisplay!.Pieces.First(static piece => piece.ItemData.DataName == "castle-dragon");
            return (piece.ItemData, Camera.Main.ScreenPoint(piece.Owner.WorldPosition + piece.Middle));
        });
        game.Click(place.X, place.Y);
        game.Pass(0.5);
        game.Picture("showroom-store");
        Assert.Equal([item], game.Ask(static () => Scenes.FindAll<GachaStoreItemOnSell>().Where(static card => card.IsOn).Select(static card => card.Item).ToArray()));

        var owned = game.Ask(item.GetUserInventoryTotal);
        game.Click("BuyChosen");
        game.Click("Buy");
        game.WaitFor("Later");
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.Equal(owned + 1, game.Ask(item.GetUserInventoryTotal));
        Assert.True(game.Ask(static () => MarivelGameManager.ShowroomDisplay!.Owner.IsActive));
    }

    /// <summary>It costs nothing yet to be asked.</summary>
    [Fact]
    public void Whoever_goes_from_a_card_straight_to_the_price_below_is_asked_each_time()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            UICurrencyController.RaraCoins = 5000;
            GachaStorePopup.OpenAt(WispItemsDatabase.GetSetByName("Castle"));
        });
        game.WaitUntilQuiet();
        foreach (var card in game.Ask(static () => Scenes.FindAll<GachaStoreItemOnSell>().TakeLast(3).Select(static card => card.OnScreen).ToArray()))
        {
            game.Click(card.MidX, card.MidY);
            game.Pass(0.2);
            var buy = game.Ask(static () => ((Control)Scenes.FindByName("BuyChosen")!).OnScreen);
            game.Click(buy.MidX, buy.MidY);
            game.WaitFor("ConfirmPurchasePopup", seconds: 1);
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
        }
    }

    [Theory]
    [InlineData("Hud_Surprise")]
    [InlineData("Hud_Decorate")]
    public void Whoever_goes_on_before_the_store_has_faded_sees_the_next_place_as_always(string next)
    {
        using var game = Home.Of(1);
        game.Device.Desktop.Pixels = new SKSizeI(1920, 1200);
        game.Pass(2);
        var button = game.Ask(() => ((Control)Scenes.FindByName(next)!).OnScreen);
        Assert.Equal(Seen(1.5), Seen(0.1));

        string Seen(double wait)
        {
            game.Do(static () => GachaStorePopup.OpenAt(null));
            game.Pass(1);
            game.Strike(Key.Escape);
            game.Pass(wait);
            game.Click(button.MidX, button.MidY);
            game.Pass(2);
            var seen = game.Ask(static () => $"{Camera.Main.Position:0.0} {Camera.Main.Size:0.0}, showroom {MarivelGameManager.ShowroomDisplay!.Owner.IsActive}");
            game.Strike(Key.Escape);
            game.Pass(1.5);
            return seen;
        }
    }

    /// <summary>It is in view from the moment in which the store begins to fade.</summary>
    [Fact]
    public void Whoever_leaves_the_store_sees_the_house_go_back_to_its_place_without_a_jump()
    {
        using var game = Home.Of(4);
        game.Pass(2);
        var before = Size();
        game.Do(static () => GachaStorePopup.OpenAt(null));
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        var sizes = new List<float> { Size() };
        for (var frame = 0; frame < 60; frame++)
        {
            game.Frame();
            sizes.Add(Size());
        }
        Assert.All(sizes.Zip(sizes.Skip(1)), static each => Assert.InRange(each.Second / each.First, 1, 1.15f));
        Assert.Equal(before, sizes[^1], 0.01f);

        float Size() => game.Ask(static () => Camera.Main.Size);
    }

    [Fact]
    public void A_list_of_pieces_knows_what_they_come_to()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            var all = WispItemsDatabase.GetAllItems();
            var prices = new Dictionary<WispItemData, int> { [all[0]] = 12_000, [all[1]] = 100, [all[2]] = 50 };
            var list = new WispItemsListDisplay(item => (item == all[2] ? WispCurrencies.Vudevad : WispCurrencies.RaraCoins, prices[item]), static (_, _) => { });
            foreach (var item in all.Take(3).Append(all[1]))
                list.AddItemToList(item);
            Assert.Equal((12_200, 50, 4), (list.RaraCoins, list.Zirivova, list.Items.Count));
            list.RemoveItemFromList(all[1]);
            list.RemoveItemFromList(all[2]);
            list.RemoveItemFromList(all[2]);
            Assert.Equal((12_100, 0), (list.RaraCoins, list.Zirivova));
            Assert.Equal([all[0], all[1]], list.Items);
        });
    }
}
