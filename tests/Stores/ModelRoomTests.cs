using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class ModelRoomTests
{
    [Fact]
    public void What_is_picked_in_the_room_comes_with_one_question_one_van_and_one_reveal()
    {
        using var game = Open(coins: 50_000, zirivova: 500);
        var offer = game.Ask(static () => new FurnitureOffer().Current());
        Assert.True(game.Ask(() => Room.Pieces.All(piece => piece.ItemData.ParentSet == offer[0].ParentSet)));
        var wanted = Pick(game, 2);
        game.Do(static () => NShowroomDisplay.OnItemSelected.Raise(Room.Wallpaper));
        wanted.Add(game.Ask(static () => Room.Wallpaper!));
        game.WaitUntilQuiet();
        game.Picture("model-room");
        var (owned, coins, zirivova) = game.Ask(
            () => (wanted.ConvertAll(static item => item.GetUserInventoryTotal()), UICurrencyController.RaraCoins, UICurrencyController.Dollars));
        var prices = game.Ask(() => wanted.ConvertAll(HomeSale.PriceOf));

        game.Click("Order");
        game.WaitUntilQuiet();
        game.Picture("model-room-question");
        game.Click("Buy");
        Assert.Equal(owned.ConvertAll(static count => count + 1), game.Ask(() => wanted.ConvertAll(static item => item.GetUserInventoryTotal())));
        var left = (
            coins - prices.Where(static price => price.Currency == WispCurrencies.RaraCoins).Sum(static price => price.Price),
            zirivova - prices.Where(static price => price.Currency == WispCurrencies.Vudevad).Sum(static price => price.Price));
        Assert.Equal(left, game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD);
        game.WaitUntilQuiet();
        game.Click("Next");
        game.WaitUntilQuiet();
        game.Click("Next");
        game.WaitUntilQuiet();
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.Empty(game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked));
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.Equal(offer, game.Ask(static () => new FurnitureOffer().Current()));
        game.Picture("model-room-door");
    }

    [Fact]
    public void A_bar_tells_that_more_is_on_the_list_than_fits_and_rolls_to_it()
    {
        using var game = Open(coins: 0, zirivova: 0);
        Pick(game, 6);
        game.WaitUntilQuiet();
        game.Wheel("ScrollBar", -12);
        game.WaitUntilQuiet();
        game.Picture("model-room-long");
        Assert.True(game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Find<ScrollList>()!.Offset) > 0);

        // Whoever takes one off after the other finds the next cross below the pointer.
        game.Wheel("ScrollBar", 12);
        game.WaitUntilQuiet();
        var cross = Cross();
        for (var left = 5; left >= 3; left--)
        {
            game.Click("Delete");
            game.WaitUntilQuiet();
            Assert.Equal((left, cross), (game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked.Count), Cross()));
        }

        float Cross() => game.Ask(static () => ((Control)Scenes.FindByName("Delete")!).OnScreen.MidX);
    }

    [Fact]
    public void A_purse_that_is_one_coin_short_buys_nothing_of_the_list()
    {
        using var game = Open(coins: 50_000, zirivova: 500);
        var wanted = Pick(game, 3);
        var owned = game.Ask(() => wanted.ConvertAll(static item => item.GetUserInventoryTotal()));
        game.Do(() => UICurrencyController.RaraCoins = wanted.Select(HomeSale.PriceOf)
            .Where(static price => price.Currency == WispCurrencies.RaraCoins)
            .Sum(static price => price.Price) - 1);
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        game.Click("Order");
        game.WaitUntilQuiet();
        game.Click("Buy");
        game.WaitUntilQuiet();
        Assert.Equal(coins, game.Ask(static () => UICurrencyController.RaraCoins));
        Assert.Equal(owned, game.Ask(() => wanted.ConvertAll(static item => item.GetUserInventoryTotal())));
    }

    [Fact]
    public void Rounds_through_the_stores_pile_nothing_up_and_each_shows_what_its_heading_says()
    {
        using var game = Open(coins: 0, zirivova: 0);
        var wanted = Pick(game, 2);
        for (var round = 0; round < 10; round++)
        {
            Assert.Equal(wanted, game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked));
            AssertShows(game, wanted[0].ParentSet);
            game.Click("Order");
            game.WaitUntilQuiet();
            game.Click("Buy");
            game.WaitUntilQuiet();
            Assert.Equal((IAPStorePopup.Name, 1), game.Ask(static () => (Zell.PopUp.Top!.ScreenName, Zell.PopUp.NavigationStackCount)));

            game.Click("SurpriseStore");
            game.WaitUntilQuiet();
            AssertShows(game, game.Ask(static () => GachaBoxes.SetsNow().Single(static set => Zell.PopUp.Around.Backdrop == set.BackgroundStore?.ID)));
            game.Do(static () => GachaBoxes.FirstClaim(GachaBoxes.SetsNow().Single(static set => Zell.PopUp.Around.Backdrop == set.BackgroundStore?.ID)).Value = true);
            game.Click(round % 2 == 0 ? "Close" : "Boxes3");
            game.WaitUntilQuiet();
            Assert.Equal((IAPStorePopup.Name, 1), game.Ask(static () => (Zell.PopUp.Top!.ScreenName, Zell.PopUp.NavigationStackCount)));
            game.Click("FurnitureTab");
            game.Pass(0.5);
            game.Click("SeeRoom");
            game.WaitUntilQuiet();
        }
    }

    [Fact]
    public void A_room_that_another_store_has_covered_is_furnished_with_its_own_set_again()
    {
        using var game = Open(coins: 0, zirivova: 0);
        var set = game.Ask(static () => new FurnitureOffer().Current()[0].ParentSet);
        game.Do(static () => GachaStorePopup.OpenAt(null));
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        AssertShows(game, set);
    }

    [Fact]
    public void Two_equal_stools_are_two_pieces_on_the_list()
    {
        using var game = Open(coins: 0, zirivova: 0);
        game.Do(static () => AmazingDeliveryPopup.OpenAt(WispItemsDatabase.Sets.First(static set => set.DataName == "Diner")));
        game.WaitUntilQuiet();
        var stools = game.Ask(static () => Room.Pieces.Where(static piece => piece.ItemData.Row.IsForSale)
            .GroupBy(static piece => piece.ItemData)
            .First(static pieces => pieces.Count() > 1)
            .ToArray());
        foreach (var expected in new[] { 1, 2, 1 })
        {
            Click(stools[expected - 1]);
            game.Picture($"model-room-stools-{expected}");
            Assert.Equal(Enumerable.Repeat(stools[0].ItemData, expected), game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked));
        }
        // What was picked last lies on top, and takes its own tick along.
        Click(stools[0]);
        var top = game.Ask(static () => Scenes.FindAll<Button>().Where(static button => button.Name == "Delete").MinBy(static button => button.OnScreen.Top)!.OnScreen);
        game.Click(top.MidX, top.MidY);
        Assert.Equal([stools[1]], game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picks.Select(static pick => Room.Pieces[pick.Place]).ToArray()));

        void Click(PlaceableItemController stool)
        {
            var place = game.Ask(() => Camera.Main.ScreenPoint(stool.Owner.WorldPosition + stool.Middle));
            game.Click(place.X, place.Y);
            game.Pass(0.5);
        }
    }

    [Theory]
    [InlineData(0.15, 1)]
    [InlineData(0.35, 1)]
    [InlineData(0.7, 0)]
    public void A_double_click_picks_a_piece_and_a_later_one_puts_it_back(double after, int picked)
    {
        using var game = Open(coins: 0, zirivova: 0);
        Pick(game, 1);
        var place = game.Ask(static () => Pointer.Position);
        game.Pass(after);
        game.Click(place.X, place.Y);
        game.Pass(1);
        Assert.Equal(picked, game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked.Count));
    }

    [Theory]
    [InlineData("harbour-life-ring")]
    [InlineData("bakery-rug")]
    public void Whoever_clicks_into_the_middle_of_a_ring_means_the_ring(string name)
    {
        using var game = Open(coins: 0, zirivova: 0);
        var ring = game.Ask(() => WispItemsDatabase.GetItemByName(name)!);
        game.Do(() => AmazingDeliveryPopup.OpenAt(ring.ParentSet!));
        game.WaitUntilQuiet();
        var shown = game.Ask(() => Room.Pieces.Single(piece => piece.ItemData == ring));
        var place = game.Ask(() => Camera.Main.ScreenPoint(shown.Owner.WorldPosition + shown.Middle));
        Assert.Null(game.Ask(() => Pointer.Under(place)[0].FindAbove<PlaceableItemController>()));
        game.Click(place.X, place.Y);
        game.Pass(0.5);
        Assert.Equal([ring], game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked));
    }

    [Fact]
    public void What_is_pointed_at_comes_to_rest_wherever_the_pointer_is_on_it()
    {
        using var game = Open(coins: 0, zirivova: 0);
        foreach (var piece in game.Ask(static () => Room.Pieces.ToArray()))
        {
            game.Do(static () => Pointer.Move(Vector2.Zero));
            game.Pass(0.5);
            if (game.Ask(() => LowestOf(piece)) is not { } foot)
                continue;
            game.Do(() => Pointer.Move(foot));
            for (var frame = 0; frame < 30; frame++)
            {
                game.Frame();
                Assert.Equal(piece, game.Ask(static () => NShowroomDisplay.PointedPiece));
            }
        }

        static Vector2? LowestOf(PlaceableItemController piece)
        {
            for (var height = -2f; height < 2; height += 0.02f)
            {
                var point = Camera.Main.ScreenPoint(piece.Owner.WorldPosition + piece.Middle + new Vector2(0, height));
                if (Pointer.Under(point).FirstOrDefault()?.FindAbove<PlaceableItemController>() == piece)
                    return point;
            }
            return null;
        }
    }

    [Fact]
    public void Ticks_are_on_their_pieces_from_the_first_moment_on()
    {
        using var game = Open(coins: 0, zirivova: 0);
        Pick(game, 3);
        var (pieces, ticks) = game.Ask(static () => (
            Scenes.Find<AmazingShoppingList>()!.Picks.Select(static pick => Room.Pieces[pick.Place]).Select(static piece => piece.Owner.WorldPosition + piece.Middle).ToArray(),
            Scenes.FindAll<Icon>().Where(static icon => icon.Shown == "accept").Select(static icon => icon.WorldPosition).ToArray()));
        Assert.All(pieces, piece => Assert.Contains(ticks, tick => Vector2.Distance(tick, piece) < 0.01f));
    }

    /// <summary>The room, its backdrop and its heading belong to a set.</summary>
    private static void AssertShows(Play game, WispSetData set)
    {
        var (pieces, backdrop, headings) = game.Ask(static () => (
            Room.Pieces.Select(static piece => piece.ItemData.ParentSet).Distinct().ToArray(),
            Zell.PopUp.Around.Backdrop,
            ((Control)Zell.PopUp.Top!.Owner).FindAll<Label>().ConvertAll(static label => label.Text)));
        Assert.Equal([set], pieces);
        Assert.Equal(set.BackgroundStore?.ID, backdrop);
        Assert.Contains(game.Ask(() => Texts.L(set.DataName)), headings);
    }

    private static NShowroomDisplay Room => MarivelGameManager.ShowroomDisplay!;

    /// <summary>Clicks pieces that stand free.</summary>
    private static List<WispItemData> Pick(Play game, int count)
    {
        foreach (var piece in game.Ask(static () => Room.Pieces.Where(static piece => piece.ItemData.Row.IsForSale).DistinctBy(static piece => piece.ItemData).ToArray()))
        {
            var place = game.Ask(() => Camera.Main.ScreenPoint(piece.Owner.WorldPosition + piece.Middle));
            if (game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked.Count) < count
                && game.Ask(() => Pointer.Under(place).FirstOrDefault()?.FindAbove<PlaceableItemController>() == piece))
                game.Click(place.X, place.Y);
        }
        var picked = game.Ask(static () => Scenes.Find<AmazingShoppingList>()!.Picked.ToList());
        Assert.Equal(count, picked.Count);
        return picked;
    }

    private static Play Open(int coins, int zirivova)
    {
        var game = Home.Of(1);
        game.Pass(2);
        game.Do(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (coins, zirivova));
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Click("FurnitureTab");
        game.Pass(0.5);
        game.Click("SeeRoom");
        game.WaitUntilQuiet();
        return game;
    }
}
