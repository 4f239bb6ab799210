using Marivel.Game.Items;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.Dates;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class ShopTests
{
    private static IAPStorePopup Shop => Scenes.Find<IAPStorePopup>()!;

    [Fact]
    public void A_second_tab_right_after_the_first_is_not_opened()
    {
        using var game = Open();
        game.Do(static () => Shop.ShowMenu((int)EIAPCategory.Currency));
        game.Pass(0.2);
        game.Do(static () => Shop.ShowMenu((int)EIAPCategory.Furniture));
        Assert.Equal(0, game.Device.Preferences.GetInt("IAP_Tab"));
        game.Pass(0.4);
        game.Do(static () => Shop.ShowMenu((int)EIAPCategory.Furniture));
        Assert.Equal(3, game.Device.Preferences.GetInt("IAP_Tab"));
        game.Picture("shop-furniture");
    }

    [Fact]
    public void What_is_bought_is_paid_once_owned_at_once_and_brought_to_the_player()
    {
        using var game = Open(coins: 5000);
        var piece = game.Ask(static () => new FurnitureOffer().Current().First(static item => item.GetProduct()!.DefaultCurrency));
        var (owned, price) = game.Ask(() => (piece.GetUserInventoryTotal(), piece.GetProduct()!.CostAmmount));
        game.Click(piece.DataName);
        game.Click("Buy");
        game.Pass(0.5);
        Assert.Equal((owned + 1, 5000 - price), game.Ask(() => (piece.GetUserInventoryTotal(), UICurrencyController.RaraCoins)));
        game.Pass(5);
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Shop.Owner.IsActive));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Theory]
    [InlineData("a piece", "Buy")]
    [InlineData("Reload", "Pay")]
    public void Whoever_clicks_one_thing_after_another_while_the_machine_hangs_pays_nothing(string first, string pays)
    {
        using var game = Open(coins: 5000, zirivova: 50);
        var piece = first != "a piece" ? first
            : game.Ask(static () => new FurnitureOffer().Current().First(static item => item.GetProduct()!.DefaultCurrency)).DataName;
        game.Click(piece);
        game.WaitUntilQuiet();
        var buy = game.Ask(() => ((Control)Scenes.FindByName(pays)!).OnScreen);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.FrameSeconds = 0.35;
        game.Click(piece);
        game.Click(buy.MidX, buy.MidY);
        game.Pass(1);
        Assert.Equal((5000, 50), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
    }

    [Theory]
    [InlineData(0.25)]
    [InlineData(0.35)]
    [InlineData(0.4)]
    public void Whoever_clicks_on_one_piece_after_another_in_a_hurry_pays_nothing(double seconds)
    {
        using var game = Open(coins: 5000);
        var piece = game.Ask(static () => new FurnitureOffer().Current().First(static item => item.GetProduct()!.DefaultCurrency)).DataName;
        game.Click(piece);
        game.WaitUntilQuiet();
        var buy = game.Ask(static () => ((Control)Scenes.FindByName("Buy")!).OnScreen);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.FrameSeconds = 1 / 60.0;
        game.Click(piece);
        game.Pass(seconds);
        game.Click(buy.MidX, buy.MidY);
        game.Pass(1);
        Assert.Equal(5000, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void A_purse_too_small_leads_to_the_money_in_the_same_window()
    {
        using var game = Open(coins: 1);
        game.Click(game.Ask(static () => new FurnitureOffer().Current().First(static item => item.GetProduct()!.DefaultCurrency).DataName));
        game.Click("Buy");
        game.Pass(1);
        Assert.Equal(
            (0, 1, 1),
            (game.Device.Preferences.GetInt("IAP_Tab"), game.Ask(static () => UICurrencyController.RaraCoins), game.Ask(static () => Zell.PopUp.NavigationStackCount)));
    }

    [Fact]
    public void The_offer_outlasts_a_restart_and_is_replaced_once_for_one_payment()
    {
        using var game = Open(zirivova: 5);
        var offer = Offer(game);
        using (var later = Play.From(game.Save(), at: "2024-03-05 10:00"))
        {
            later.Pass(1);
            Assert.Equal(offer, Offer(later));
        }

        using var again = Open(zirivova: 5);
        var before = Offer(again);
        again.Click("Reload");
        again.Click("Pay");
        again.Do(static () => Scenes.Find<ReloadPanel>()?.Buttons.PayButton.Clicked.Raise());
        again.Pass(1);
        Assert.NotEqual(before, Offer(again));
        Assert.Equal(0, again.Ask(static () => UICurrencyController.Dollars));
    }

    /// <summary>Sorbet has sixteen pieces, of which half are on offer.</summary>
    [Fact]
    public void Whoever_pays_for_the_next_offer_finds_nothing_of_the_last()
    {
        using var game = Open();
        game.Do(static () =>
        {
            var (furniture, rooms, set) = (new FurnitureOffer(), new RoomOffer(), WispItemsDatabase.GetSetByName("Sorbet")!);
            furniture.RenewFrom(set);
            var (pieces, papers) = (furniture.Current()[..^1], rooms.Renew());
            furniture.RenewFrom(set);
            Assert.Empty(pieces.Intersect(furniture.Current()[..^1]));
            Assert.Empty(papers.Intersect(rooms.Renew()));
        });
    }

    [Fact]
    public void Whoever_has_updated_only_their_other_machine_finds_furniture_on_this_one_too()
    {
        using var game = Open();
        game.Do(static () =>
        {
            var offer = new FurnitureOffer();
            List<string> pieces = [.. Enumerable.Range(0, 8).Select(static _ => $"{Guid.NewGuid():N}"), offer.Current()[^1].UniqueID];
            SaveManager.SetPersistentVariable("User", "FurnitureStoreOffer", Json.Write(new WispShowroomStoreData(99, -1, [], pieces)));
            Assert.Equal(9, offer.Current().Count);
            // There they have reached a level that this one doesn't know.
            LevelProgression.PlayerLevel = MarivelGameManager.PlayerLevelCap + 1;
            Assert.Equal(9, offer.Renew().Count);
        });
    }

    [Fact]
    public void The_set_of_a_new_level_is_in_the_next_offer_also_after_it_gave_way_to_the_first_reload()
    {
        using var game = Open();
        for (var level = 2; level <= 9; level++)
        {
            game.Do(() => LevelProgression.Reach(level));
            Assert.Equal(level, LevelOfNext());
            // The partner asks for other offers, whatever lies there.
            game.Do(static () => new FurnitureOffer().RenewFrom(WispItemsDatabase.GetSetByName("Sorbet")!));
            Assert.Equal(level, LevelOfNext());
        }

        int LevelOfNext()
        {
            game.Clock.Pass(6 * 3600);
            return game.Ask(static () => new FurnitureOffer().Current()[0].ParentSet.PlayerLevelRequired);
        }
    }

    [Fact]
    public void Coins_for_Zirivova_are_changed_only_by_those_who_have_some()
    {
        using var game = Open(coins: 0, zirivova: 2);
        game.Do(static () => Shop.ShowMenu(0));
        game.Pass(0.5);
        game.Click("Exchange3");
        game.Pass(0.5);
        Assert.Null(game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>()));
        game.Click("Exchange1");
        game.WaitUntilQuiet();
        var buy = game.Ask(static () => ((Control)Scenes.FindByName("Buy")!).OnScreen);
        game.Click(buy.MidX, buy.MidY);
        game.Click(buy.MidX, buy.MidY);
        game.Pass(2);
        Assert.Equal((100, 1), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        game.Picture("shop-currency");
    }

    [Fact]
    public void What_a_break_paid_stays_ticked_over_a_restart_until_the_next_offer()
    {
        using var game = Open(zirivova: 5);
        game.Do(static () => Shop.ShowMenu((int)EIAPCategory.Furniture));
        var piece = game.Ask(static () => new FurnitureOffer().Current()[^1]);
        var owned = game.Ask(piece.GetUserInventoryTotal);
        game.Click("TakeFeatured");
        game.WaitFor("Later");
        Assert.Equal(owned + 1, game.Ask(piece.GetUserInventoryTotal));

        using var later = Play.From(game.Save(), at: "2024-03-05 10:00");
        OpenShop(later);
        Assert.NotNull(later.Ask(static () => Scenes.FindByName("Featured")));
        Assert.Null(later.Ask(static () => Scenes.FindAll<Button>().Find(static button => button is { Name: "TakeFeatured", IsActive: true })));
        later.Click("Reload");
        later.Click("Pay");
        later.Pass(2);
        Assert.NotNull(later.Ask(static () => Scenes.FindAll<Button>().Find(static button => button is { Name: "TakeFeatured", IsActive: true })));
    }

    /// <summary>What is clicked in a tab, and how to tell that it was used up.</summary>
    public static TheoryData<EIAPCategory, string, Func<DateTime>, Func<bool>> SoldForBreaks => new()
    {
        { EIAPCategory.Furniture, "TakeFeatured", static () => new FurnitureOffer().Next, static () => FurnitureOffer.FeaturedClaimed },
        { EIAPCategory.Clothes, "Reload", static () => ClothesOffer.Next, static () => ClothesOffer.IsFreeReloadUsed },
        {
            EIAPCategory.Currency,
            "IAPStore_AdForDollars",
            static () => NTimeManager.CurrentTime.Date.AddDays(1),
            static () => SaveManager.GetPersistentVariable("IAPData", "AdsRemainingTickets", 0) > 0
        },
    };

    [Theory]
    [MemberData(nameof(SoldForBreaks), DisableDiscoveryEnumeration = true)]
    public void A_break_that_runs_into_the_next_offer_uses_nothing_of_it_up(EIAPCategory tab, string button, Func<DateTime> next, Func<bool> isUsedUp)
    {
        using var game = Open();
        game.Do(() => Shop.ShowMenu((int)tab));
        game.Pass(0.5);
        game.Do(() => NTimeManager.OverwrittenTime += next() - NTimeManager.CurrentTime - TimeSpan.FromSeconds(3));
        game.Click(button);
        game.Pass(8);
        Assert.False(game.Ask(isUsedUp));
        if (game.Ask(static () => Scenes.FindByName("Later") is not null))
            game.Click("Later");
        game.WaitUntilQuiet();
        game.Click(button);
        game.Pass(8);
        Assert.True(game.Ask(isUsedUp));
    }

    [Fact]
    public void Only_a_new_offer_comes_in_a_wave()
    {
        using var game = Open();
        Assert.False(ComesInAWave(game, hours: 1));
        Assert.True(ComesInAWave(game, hours: 6));

        static bool ComesInAWave(Play game, double hours)
        {
            game.WaitUntilQuiet();
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
            game.Do(() => NTimeManager.OverwrittenTime += TimeSpan.FromHours(hours));
            game.Pass(1);
            game.Click("Hud_Store");
            game.Frame();
            return game.Ask(static () => Scenes.FindAll<FurnitureCard>(inactiveToo: true)[^1].Scale.X < 1);
        }
    }

    [Fact]
    public void Four_Zirivova_buy_no_other_offers_in_the_shop_and_lead_there_from_the_quests()
    {
        using var game = Open(zirivova: 4);
        var before = Offer(game);
        game.Click("Reload");
        game.Click("Pay");
        game.Pass(2);
        Assert.Equal((before, 4), (Offer(game), game.Ask(static () => UICurrencyController.Dollars)));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        game.Click("Reload");
        game.Click("Pay");
        game.WaitUntilQuiet();
        Assert.Equal((0, 4), (game.Device.Preferences.GetInt("IAP_Tab"), game.Ask(static () => UICurrencyController.Dollars)));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal("QuestsPopup", game.Ask(static () => Zell.PopUp.Top?.ScreenName));
    }

    [Fact]
    public void While_a_question_is_open_no_key_reaches_the_tabs_and_each_way_out_frees_them()
    {
        using var game = Open(coins: 5000);
        var piece = game.Ask(static () => new FurnitureOffer().Current()[0].DataName);
        foreach (var wayOut in new Action[]
        {
            () => game.Do(static () => Scenes.Find<ConfirmPurchasePopup>()!.OnCloseButton()),
            () => game.Strike(Key.Escape),
            () => game.Click("Buy"),
        })
        {
            game.Click(piece);
            game.Do(static () => Screen.Focus = (Control)Scenes.FindByName("CurrencyTab")!);
            game.Strike(Key.Enter);
            game.Pass(0.5);
            Assert.Equal((3, false), (game.Device.Preferences.GetInt("IAP_Tab"), AreTabsFree(game)));
            wayOut();
            game.WaitUntilQuiet();
            if (game.Ask(static () => Scenes.FindByName("Later") is not null))
                game.Click("Later");
            game.WaitUntilQuiet();
            Assert.True(AreTabsFree(game));
        }

        static bool AreTabsFree(Play game) => game.Ask(static () => Scenes.FindAll<Tab>().TrueForAll(static tab => tab.IsInteractable));
    }

    [Fact]
    public void House_bars_music_and_a_date_are_back_when_the_shop_closes()
    {
        using var game = Evening.At("CornerCafe");
        game.FinishDate();
        var (before, place) = game.Ask(static () => (Zell.PopUp.Around, Scenes.FindByName("DateStage")!));
        game.Do(static () => Scenes.Find<TopLayoutController>(inactiveToo: true)!.OpenIAPPopupFromEventRoom());
        game.WaitUntilQuiet();
        Assert.Equal(("Shop", false, false), game.Ask(() => (Zell.PopUp.Around.Music, Zell.PopUp.Around.House, place.IsActive)));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal((before, true), game.Ask(() => (Zell.PopUp.Around, place.IsActive)));
    }

    /// <summary>A store rule holds on the card, in the question and when it is paid.</summary>
    [Theory]
    [InlineData(EIAPCategory.Furniture, TradingManager.AllItemsStore)]
    [InlineData(EIAPCategory.Clothes, TradingManager.AllClothesStore)]
    [InlineData(EIAPCategory.Materials, TradingManager.AllItemsStore)]
    public void Half_the_price_is_half_everywhere(EIAPCategory tab, string storeName)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var (name, full) = game.Ask(() =>
        {
            UICurrencyController.RaraCoins = 5000;
            var store = TradingManager.GetStore(storeName)!;
            foreach (var position in Enumerable.Range(0, store.ItemIds.Count))
                store.Modifiers[position] = [new NEconomyModifier { CostAdditiveAmount = 0.5f }];
            if (tab == EIAPCategory.Clothes)
                return ClothesOffer.Current().Skip(1).Where(static cloth => cloth.DefaultCurrency).Select(static cloth => (cloth.Name, cloth.CostAmmount)).First();
            var offer = tab == EIAPCategory.Furniture ? new FurnitureOffer().Current()[..^1] : new RoomOffer().Current();
            return offer.Where(static piece => piece.GetProduct()!.DefaultCurrency).Select(static piece => (piece.DataName, piece.GetProduct()!.CostAmmount)).First();
        });
        OpenShop(game);
        game.Do(() => Shop.ShowMenu((int)tab));
        game.Pass(0.5);
        Assert.Contains($"{full / 2}", game.Ask(() => ((Control)Scenes.FindByName(name)!).FindAll<Label>().Select(static label => label.Text)));
        game.Click(name);
        if (tab == EIAPCategory.Materials)
            game.Click("BuyChosen");
        game.Pass(0.5);
        Assert.Equal($"{full / 2}", game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>()!.Price.Label.Text));
        game.Click("Buy");
        Assert.Equal(5000 - full / 2, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    private static string Offer(Play game) => game.Ask(static () => string.Join(',', new FurnitureOffer().Current().Select(static item => item.DataName)));

    private static Play Open(int coins = 1000, int zirivova = 10)
    {
        var game = Home.Of(1);
        game.Pass(2);
        game.Do(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (coins, zirivova));
        OpenShop(game);
        return game;
    }

    private static void OpenShop(Play game)
    {
        game.Pass(1);
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Pass(0.5);
    }
}
