using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class MarketTests
{
    private const string Wednesday = "2024-03-06 09:00";

    [Fact]
    public void A_used_piece_stays_sold_until_tomorrow_also_after_a_restart()
    {
        using var game = Open(Home.Of(1, Wednesday));
        game.Picture("market");
        var (piece, price) = game.Ask(static () => (WispItemsDatabase.GetItemByID(Slots()[1].ItemId)!, Market.GetPrice(Market.GetProduct(Slots()[1].ItemId)!)));
        Assert.Equal(game.Ask(() => HomeSale.PriceOf(piece).Price) * 4 / 5, price);
        var owned = game.Ask(piece.GetUserInventoryTotal);
        game.Click("Used1");
        game.WaitUntilQuiet();
        game.Click("Buy");
        Assert.Equal((owned + 1, 5000 - price), game.Ask(() => (piece.GetUserInventoryTotal(), UICurrencyController.RaraCoins)));
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD);
        game.WaitUntilQuiet();
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Picture("market-sold");
        var (name, sold) = game.Ask(static () => (Scenes.FindByName("Used1")!.Find<Label>()!.OnScreen, Scenes.FindByName("Used1")!.Find<Tag>()!.OnScreen));
        Assert.False(name.IntersectsWith(sold));

        using var later = Play.From(game.Save(), "2024-03-06 18:00");
        Assert.Equal([false, true, false], later.Ask(static () => Slots().Select(static slot => slot.TierUnlocked).ToArray()));
        later.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromHours(7));
        Assert.Equal([false, false, false], later.Ask(static () => Slots().Select(static slot => slot.TierUnlocked).ToArray()));
    }

    /// <summary>Both or neither: the sign in the shop, the money, the piece, and what belongs to it.</summary>
    [Theory]
    [InlineData("Used1", 1)]
    [InlineData("TakeDeal", 3)]
    public void A_purchase_is_whole_whenever_the_game_is_killed(string what, int pieces)
    {
        using var game = Open(Home.Of(1, Wednesday));
        game.Pass(5);
        var before = State(game);
        game.Click(what);
        game.WaitUntilQuiet();
        game.Do(static () => Scenes.Find<ConfirmPurchasePopup>()!.AcceptButton!.Clicked.Raise());
        game.Frame();
        var after = State(game);
        Assert.NotEqual(before.Coins, after.Coins);
        Assert.Equal(before.Pieces + pieces, after.Pieces);
        Assert.NotEqual(before.Experience, after.Experience);
        using var killed = Play.From(game.Written(), "2024-03-06 09:05");
        Assert.Equal(after, State(killed));
    }

    [Fact]
    public void The_deal_of_the_week_brings_all_its_pieces_and_changes_on_Sunday_at_ten()
    {
        using var game = Open(Home.Of(1, Wednesday));
        Assert.Equal((0, new DateTime(2024, 3, 10, 10, 0, 0)), game.Ask(static () => (WeeklyDeal.Current(Market), WeeklyDeal.NextDealTime)));
        var before = game.Ask(static () => Stock("honey-chair"));
        game.Click("TakeDeal");
        game.WaitUntilQuiet();
        game.Click("Buy");
        Assert.Equal((before + 2, 5000 - 420), game.Ask(static () => (Stock("honey-chair"), UICurrencyController.RaraCoins)));
        game.Do(static () => NTimeManager.OverwrittenTime = new DateTime(2024, 3, 10, 9, 59, 0) - NTimeManager.CurrentTime);
        Assert.Equal(0, game.Ask(static () => WeeklyDeal.Current(Market)));
        game.Do(static () => NTimeManager.OverwrittenTime += TimeSpan.FromMinutes(2));
        Assert.NotEqual(0, game.Ask(static () => WeeklyDeal.Current(Market)));
        Assert.Equal(new DateTime(2024, 3, 17, 10, 0, 0), game.Ask(static () => WeeklyDeal.NextDealTime));
    }

    [Fact]
    public void Who_lacks_one_piece_still_finds_three_and_what_an_update_took_away_is_replaced()
    {
        using var game = Home.Of(2, Wednesday);
        game.Do(static () =>
        {
            var missing = Market.GetAvailableProducts(NTimeManager.CurrentTime);
            foreach (var piece in missing.Skip(1))
                piece.GetInventoryItem()!.AddPersistent(1);
            var slots = Slots();
            Assert.Equal(3, slots.DistinctBy(static slot => slot.ItemId).Count());
            Assert.Contains(slots, slot => Market.GetProduct(slot.ItemId) == missing[0]);

            var preferences = Device.Current.Preferences;
            preferences.Set($"{Market.IdStore}_Item_1", Json.Write(new NStoreItemSerializable(-5, false, 1)));
            preferences.Set("VurIreSpecialDeal", 99);
            Assert.Equal((slots[0], slots[2], 3), (Slots()[0], Slots()[2], Slots().DistinctBy(static slot => slot.ItemId).Count()));
            Assert.NotNull(Market.GetService(WeeklyDeal.Current(Market)));
        });
    }

    private static NStoreObject Market => TradingManager.GetStore("FleaMarket")!;

    private static List<NStoreItemSerializable> Slots() => new NStoreController(Market).SetUp();

    private static (int Coins, int Pieces, int Experience, int New, int Sold) State(Play game) => game.Ask(static () => (
        UICurrencyController.RaraCoins,
        WispItemsDatabase.GetAllItems().Sum(static item => item.GetUserInventoryTotal()),
        LevelProgression.PlayerExperience,
        WispItemsDatabase.GetAllItems().Count(static item => item.IsNew),
        Slots().Count(static slot => slot.TierUnlocked)));

    private static int Stock(string name) => WispItemsDatabase.GetAllItems().Find(item => item.DataName == name)!.GetUserInventoryTotal();

    private static Play Open(Play game)
    {
        game.Pass(2);
        game.Do(static () =>
        {
            UICurrencyController.RaraCoins = 5000;
            Zell.PopUp.Open("MainMenuPopup");
        });
        game.WaitUntilQuiet();
        game.Click("Market_Title");
        game.WaitUntilQuiet();
        return game;
    }
}
