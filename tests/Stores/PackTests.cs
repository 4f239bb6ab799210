using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;
using static Marivel.Game.Stores.IAP_Product;

namespace Marivel.Tests.Stores;

public sealed class PackTests
{
    /// <summary>Whether the way to the deals asks for attention.</summary>
    private static bool HasDot =>
        (MarivelGameManager.BottomController.AmazingButtonAlert.Active, Scenes.Find<IAPStorePopup>()!.Tabs[EIAPCategory.SpecialDeals].Tab.FindAll<Badge>().Count > 0) switch
        {
            (true, true) => true,
            (false, false) => false,
            var odd => throw new InvalidOperationException($"{odd}"),
        };

    [Fact]
    public void A_deal_is_unwrapped_and_owned_at_once_and_then_all_packs_rest_until_midnight()
    {
        using var game = Open(EIAPCategory.SpecialDeals);
        game.Picture("deals");
        Assert.True(game.Ask(static () => HasDot));
        var before = Purse(game);
        var plants = game.Ask(static () => Piece("honey-plant").GetUserInventoryTotal());
        game.Click("Get_specialdeal1");
        game.Pass(0.5);
        game.Picture("deals-parcel");
        game.Click("Leave");
        game.Pass(0.5);
        Assert.Equal(before, Purse(game));

        game.Click("Get_specialdeal1");
        game.Pass(0.5);
        game.Click("Unwrap");
        Assert.Equal((before.Coins + 300, before.Zirivova + 5), Purse(game));
        Assert.Equal(plants + 2, game.Ask(static () => Piece("honey-plant").GetUserInventoryTotal()));
        game.Pass(1);
        Assert.NotNull(game.Ask(static () => Scenes.Find<ItemBFD>()));
        for (var things = 0; things < 8 && game.Ask(static () => Scenes.Find<ItemBFD>()?.Owner.IsActive ?? false); things++)
        {
            game.Do(static () => Scenes.Find<ItemBFD>()!.BackgroundTap());
            game.Pass(1);
        }
        Assert.Null(game.Ask(static () => StarterPackData.All.Single(static pack => pack.IsWelcome).IsAvailable() ? "still there" : null));
        Assert.All(Enum.GetValues<IAP_Product>().Skip(1), product => Assert.Equal("--", game.Ask(() => Zell.IAP.GetProductPrice(product))));
        game.Picture("deals-resting");
        Assert.False(game.Ask(static () => HasDot));
        game.Clock.Pass(TimeSpan.FromHours(15).TotalSeconds);
        game.Pass(0.1);
        Assert.Equal("Free", game.Ask(static () => Zell.IAP.GetProductPrice(specialdeal2)));
    }

    [Fact]
    public void Zirivova_that_wait_for_the_player_are_seen_from_the_house_and_from_every_tab()
    {
        using var game = Open(EIAPCategory.Furniture);
        game.Do(static () =>
        {
            foreach (var pack in Offered())
                pack.Hide();
        });
        Assert.Equal((false, false), Dots());
        game.Clock.Pass(TimeSpan.FromDays(1).TotalSeconds);
        Assert.Equal((true, true), Dots());
        game.Do(static () => PackRest.Begin(pack1promo, NTimeManager.CurrentTime.Date));
        Assert.Equal((false, false), Dots());

        (bool House, bool Tab) Dots()
        {
            game.Pass(2);
            return game.Ask(static () => (MarivelGameManager.BottomController.AmazingButtonAlert.Active,
                Scenes.Find<IAPStorePopup>()!.Tabs[EIAPCategory.Currency].Tab.FindAll<Badge>().Count > 0));
        }
    }

    /// <summary>Days on which a pack is there for those who take it whenever they can.</summary>
    [Theory]
    [InlineData(pack1, pack1promo, "2 9 16 23")]
    [InlineData(pack2, pack2promo, "31 61 91")]
    [InlineData(pack3, pack3promo, "91 181 271")]
    [InlineData(pack4, pack4promo, "366 731")]
    public void Packs_of_Zirivova_rest_for_long_and_their_twins_with_them(IAP_Product pack, IAP_Product twin, string days)
    {
        using var game = Open(EIAPCategory.Currency);
        var expected = days.Split(' ').Select(int.Parse).ToArray();
        var taken = new List<int>();
        for (var day = 1; day <= expected[^1]; day++)
        {
            if (game.Ask(() => PackRest.Until(pack) is null))
            {
                taken.Add(day);
                game.Do(() => PackRest.Begin(day % 2 == 0 ? pack : twin, NTimeManager.CurrentTime.Date));
                Assert.NotNull(game.Ask(() => PackRest.Until(twin)));
            }
            game.Clock.Pass(TimeSpan.FromDays(1).TotalSeconds);
        }
        Assert.Equal(expected, taken);
    }

    [Fact]
    public void Whoever_is_gone_right_after_a_pack_has_both_goods_and_rest_or_neither()
    {
        using var game = Open(EIAPCategory.SpecialDeals);
        var before = Purse(game);
        game.Click("Get_specialdeal1");
        game.Pass(0.5);
        game.Click("Unwrap");
        var seen = new HashSet<bool>();
        for (var moment = 0; moment < 6; moment++)
        {
            var killed = new Preferences();
            killed.CopyFrom(game.Device.Preferences);
            using var later = Play.From(new Save(killed, new Dictionary<string, byte[]>()), "2024-03-05 10:00");
            var (hasGoods, rests) = (Purse(later).Coins >= before.Coins + 300, later.Ask(static () => PackRest.Until(specialdeal2) is not null));
            Assert.Equal(hasGoods, rests);
            Assert.Equal(hasGoods, later.Ask(static () => SaveManager.GetPersistentVariable("IAPData", "StarterPackPurchased", false)));
            seen.Add(hasGoods);
            game.Pass(1);
        }
        Assert.Contains(true, seen);
    }

    [Fact]
    public void Each_pack_tells_whoever_asked_for_it_however_long_it_takes()
    {
        using var game = Open(EIAPCategory.Currency);
        var service = new Slow();
        var told = new List<string>();
        game.Do(() =>
        {
            Scenes.Find<ZellStoreManager>()!.Service = service;
            Zell.IAP.PurchaseProduct(pack1, () => told.Add("first"));
            Zell.IAP.PurchaseProduct(pack1, () => told.Add("first again"));
            Zell.IAP.PurchaseProduct(pack2, () => told.Add("second"), () => told.Add("second left"));
            service.End(pack2, taken: false);
            service.End(pack1, taken: true);
            service.IsReady = false;
            Zell.IAP.PurchaseProduct(pack3, () => told.Add("third"), () => told.Add("third left"));
        });
        Assert.Equal(["second left", "first", "third left"], told);
        Assert.Equal("--", game.Ask(static () => Zell.IAP.GetProductPrice(pack1)));
    }

    [Theory]
    [InlineData("2024-01-20", "WinterMix")]
    [InlineData("2024-02-10", "ValentinesWearables WinterMix")]
    [InlineData("2024-02-29", "SpringMix")]
    [InlineData("2023-03-01", "SpringMix")]
    [InlineData("2024-06-01", "SummerMix")]
    [InlineData("2024-11-29", "AutumnFurniture")]
    [InlineData("2024-12-01", "WinterMix")]
    public void Every_season_has_its_deal_and_what_was_taken_comes_back_the_year_after(string day, string expected)
    {
        using var game = new Play(at: day);
        game.Do(static () => MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddDays(-8));
        Assert.Equal(expected, Names());
        game.Do(static () =>
        {
            foreach (var pack in Offered())
                pack.Hide();
        });
        Assert.Equal("", Names());
        game.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromDays(366));
        Assert.Equal(expected, Names());

        string Names() => game.Ask(static () => string.Join(' ', Offered().Select(static pack => pack.PackName)));
    }

    [Fact]
    public void Enter_unwraps_a_parcel_once_it_has_been_seen()
    {
        using var game = Open(EIAPCategory.SpecialDeals);
        var before = Purse(game);
        game.Do(static () => Screen.Focus = Scenes.FindAll<Button>().Find(static each => each.Name == "Get_specialdeal1"));
        game.Strike(Key.Enter);
        game.Pass(0.1);
        game.Strike(Key.Enter);
        game.Pass(1);
        Assert.Equal(before, Purse(game));

        game.Strike(Key.Enter);
        Assert.Equal((before.Coins + 300, before.Zirivova + 5), Purse(game));
    }

    /// <summary>It is neither taken from the new day nor from the next year.</summary>
    [Fact]
    public void A_deal_that_is_unwrapped_after_its_last_midnight_belongs_to_the_day_before()
    {
        using var game = Open(EIAPCategory.SpecialDeals, "2025-02-28 23:59:30");
        game.Click("Get_specialdeal5");
        game.Pass(40);
        game.Click("Unwrap");
        game.Pass(1);
        Assert.Null(game.Ask(static () => PackRest.Until(specialdeal2)));
        game.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromDays(330));
        Assert.Equal("WinterMix", game.Ask(static () => string.Join(' ', Offered().Select(static pack => pack.PackName))));
    }

    [Theory]
    [InlineData("2024-03-05", 0, true)]
    [InlineData("2024-03-05", 47, true)]
    [InlineData("2024-03-05", 49, false)]
    [InlineData("2024-11-23", 49, true)]
    [InlineData("2024-11-29", 49, false)]
    public void Packs_hold_twice_as_much_in_the_first_two_days_and_for_a_week_in_November(string start, int hours, bool isDouble)
    {
        using var game = Open(EIAPCategory.Currency, start + " 09:00");
        game.Clock.Pass(TimeSpan.FromHours(hours).TotalSeconds);
        game.Pass(0.5);
        Assert.Equal(isDouble, game.Ask(static () => Scenes.Find<ZirivovaPacks>()!.Double.Active));
        game.Picture($"packs-{isDouble}");
    }

    [Fact]
    public void A_pack_of_clothes_is_gone_once_the_player_has_all_of_them()
    {
        using var game = new Play(at: "2024-02-10");
        var clothes = game.Ask(static () => Offered().Single(static pack => pack.PackName == "ValentinesWearables").PackRewards.Select(static reward => reward.Garment!).ToArray());
        Assert.All(clothes, cloth =>
        {
            Assert.True(IsOffered());
            game.Do(() => cloth.GetInventoryItem()!.AddPersistent(1));
        });
        Assert.False(IsOffered());

        bool IsOffered() => game.Ask(static () => Offered().Any(static pack => pack.PackName == "ValentinesWearables"));
    }

    [Fact]
    public void Three_Zirivova_become_three_hundred_coins_once()
    {
        using var game = Open(EIAPCategory.Currency);
        game.Do(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (0, 2));
        game.Click("Exchange3");
        game.Pass(0.5);
        Assert.Null(game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>()));
        Assert.NotEqual(Colour(1), Colour(3));
        game.Do(static () => UICurrencyController.Dollars = 3);
        game.Click("Exchange3");
        game.Click("Buy");
        game.Do(static () => Scenes.Find<ConfirmPurchasePopup>()?.OnAcceptButton());
        game.Pass(2);
        Assert.Equal((300, 0), Purse(game));

        SKColor Colour(int price) => game.Ask(() => ((PriceButton)Scenes.FindByName($"Exchange{price}")!).Price.Label.Style.Color);
    }

    private static IEnumerable<StarterPackData> Offered() => StarterPackData.All.Where(static pack => pack.IsAvailable());

    private static WispItemData Piece(string name) => WispItemsDatabase.GetAllItems().Single(item => item.DataName == name);

    private static (int Coins, int Zirivova) Purse(Play game) => game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars));

    private static Play Open(EIAPCategory tab, string at = "2024-03-05 09:00")
    {
        var game = Home.Of(1, at);
        game.Pass(2);
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Pass(0.5);
        game.Click($"{tab}Tab");
        game.Pass(0.5);
        return game;
    }

    private sealed class Slow : IPackService
    {
        private readonly Dictionary<IAP_Product, Action<bool>> asked = [];

        public bool IsReady { get; set; } = true;

        public string PriceOf(IAP_Product product) => "Soon";

        public void Buy(IAP_Product product, Action<bool> ended) => asked.Add(product, ended);

        public void End(IAP_Product product, bool taken) => asked[product](taken);
    }
}
