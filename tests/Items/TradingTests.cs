using System.Text.Json;
using Marivel.Game.Items;

namespace Marivel.Tests.Items;

public sealed class TradingTests
{
    private static readonly NEconomyModifier soldOut = new() { Available = false, CostAdditiveAmount = 0.5f };
    private static readonly NEconomyModifier tenOff = new() { CostAdditive = true, CostAdditiveAmount = -10 };

    [Theory]
    [InlineData("", true, 100)]
    [InlineData("AB", false, 90)]
    [InlineData("BA", true, 50)]
    public void The_first_rule_decides_on_sale_and_the_last_on_the_price(string rules, bool available, int price)
    {
        var product = new ProductObject { CostAmmount = 100, Modifiers = [.. rules.Select(rule => rule == 'A' ? soldOut : tenOff)] };
        Assert.Equal((available, price), (product.IsAvailable(default), product.GetPurchasePrice(default)));
    }

    [Theory]
    [InlineData(false, false, true, 180)]
    [InlineData(true, false, true, 170)]
    [InlineData(true, true, false, 180)]
    public void Rules_of_a_store_come_before_the_products_own(bool storewide, bool single, bool available, int price)
    {
        using var play = new Play();
        var store = new NStoreObject { ItemIds = [1001], StoreModifier = storewide ? [tenOff] : [], Modifiers = single ? new() { [0] = [soldOut] } : [] };
        Assert.Equal((available, price), play.Ask(() => (store.IsAvailable(0, default, true), store.GetPrice(0, default, true))));
        Assert.Equal(available ? 1 : 0, play.Ask(() => store.GetAvailableProducts(default).Count));
    }

    [Theory]
    [InlineData("23:30", 90, 210)]
    [InlineData("12:30", 180, 210)]
    public void Sales_are_authored_with_their_hours_and_conditions(string time, int all, int single)
    {
        using var play = new Play();
        var store = JsonSerializer.Deserialize<NStoreObject>("""
            {
              "itemIds": [1001, 1002],
              "storeModifier": [{ "costAdditiveAmount": 0.5, "timeLapse": { "lapses": [{ "lapseType": "Hour", "fromLapse": 22, "toLapse": 2 }] } }],
              "modifiers": { "1": [{ "costAdditive": true, "costAdditiveAmount": -10, "variables": [{ "variable": "Currency:Currency_2_RaraCoins", "operation": "GreaterEqual", "value": "10" }] }] },
            }
            """, Assets.Options)!;
        var now = DateTime.Parse("2024-03-05 " + time);
        Assert.Equal((all, single), play.Ask(() => (store.GetPrice(0, now, true), store.GetPrice(1, now, true))));
    }

    [Theory]
    [InlineData(360, 2, true, 0)]
    [InlineData(359, 2, false, 359)]
    [InlineData(5000, -1, false, 5000)]
    [InlineData(5000, 20_000_000, false, 5000)]
    public void A_purchase_takes_the_price_from_a_purse_that_holds_it(int coins, int quantity, bool bought, int left)
    {
        using var play = new Play();
        play.Do(() => UICurrencyController.RaraCoins = coins);
        Assert.Equal(bought, play.Ask(() => TradingManager.GetStore("AllItemsStore")!.BuyProduct(1001, quantity)));
        var got = bought ? quantity : 0;
        var bed = play.Ask(() => WispItemsDatabase.GetItemByID(1001)!);
        Assert.Equal((left, got), play.Ask(() => (UICurrencyController.RaraCoins, bed.GetInventoryItem().GetUnitsFromSaveManager())));
        Assert.Equal((got, got), play.Ask(() => (bed.GetUserInventoryTotal(), UserInventoryController.GetItem(bed.Guid)?.Left ?? 0)));
    }

    [Fact]
    public void Sales_are_counted_with_what_the_purse_held()
    {
        using var play = new Play();
        play.Do(() =>
        {
            Assert.True(TradingManager.GetStore("AllItemsStore")!.BuyProduct(1001, 1));
            Assert.True(TradingManager.GetStore("StreetKiosk")!.BuyService(0, 1));
        });
        play.Pass(0.1);

        var log = File.ReadAllText(Path.Combine(play.Device.DataFolder, "analytics.log"));
        Assert.Contains("""ItemBrought":"honey-bed","Price":"180","Money":"245""", log);
        Assert.Contains("""ServiceBrought":"StreetSong","Price":"10","Money":"65""", log);
    }

    [Fact]
    public void What_was_paid_in_Zirivova_is_sold_for_coins_up_to_a_full_purse()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var piano = WispItemsDatabase.GetItemByName("honey-piano")!.GetProduct()!;
            UICurrencyController.Dollars = 10;
            Assert.True(TradingManager.GetStore("Honey")!.BuyProduct(piano, 1));
            UICurrencyController.RaraCoins = 1_999_999_999;
            Assert.False(piano.SellItem(2));
            Assert.True(piano.SellItem(1));
            Assert.Equal((3, 2_000_000_000), (UICurrencyController.Dollars, UICurrencyController.RaraCoins));
        });
    }

    [Fact]
    public void Only_furniture_that_stands_in_no_room_is_sold()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var chair = WispItemsDatabase.GetItemByName("honey-chair")!;
            chair.GetInventoryItem().AddPersistent(2);
            UserInventoryController.SetItemOnRoom(chair.Guid);
            Assert.Equal((false, 245), (chair.GetProduct()!.SellItem(2), UICurrencyController.RaraCoins));
            Assert.True(chair.GetProduct()!.SellItem(1));
            Assert.False(chair.GetProduct()!.SellItem(1));
            Assert.Equal((1, 0), (UserInventoryController.GetItem(chair.Guid)!.Total, UserInventoryController.GetItem(chair.Guid)!.Left));
        });
    }

    [Fact]
    public void What_a_sale_shows_is_what_it_charges()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var store = new NStoreObject { ItemIds = [1001], StoreModifier = [new() { CostAdditiveAmount = 0.5f }] };
            Assert.Equal(90, store.GetPrice(store.GetProduct(1001)!));
            Assert.True(store.BuyProduct(1001, 2));
            Assert.Equal(65, UICurrencyController.RaraCoins);
        });
    }

    [Theory]
    [InlineData("honey-bed", true, 0.41f, false, 0)]
    [InlineData("honey-bed", true, 0.4f, false, 1)]
    [InlineData("honey-bed", true, -150, true, 1)]
    [InlineData("honey-bed", false, 0, false, 0)]
    [InlineData("honey-piano", true, 0.5f, false, 0)]
    [InlineData("honey-piano", true, 0.35f, false, 1)]
    public void A_sale_at_which_buying_to_sell_would_pay_is_refused(string piece, bool available, float amount, bool isAdded, int faults)
    {
        using var play = new Play();
        var rule = new NEconomyModifier { Available = available, CostAdditive = isAdded, CostAdditiveAmount = amount };
        Assert.Equal(faults, play.Ask(() => PriceCheck.Faults([new() { ItemIds = [WispItemsDatabase.GetItemByName(piece)!.ID], StoreModifier = [rule] }]).Count()));
    }

    [Fact]
    public void Clothes_are_counted_and_sold_under_the_names_that_saves_know()
    {
        using var play = new Play();
        play.Do(() =>
        {
            SaveManager.SetPersistentVariable("CharacterCloth", "CharacterCloth_25_Shirt_003", 1);
            var shirt = TradingManager.TradingObject.GetProductByName("Shirt_003", out var id)!;
            Assert.Equal((123, true, 1), (id, shirt.GetInventoryItem()!.IsUnlocked(), shirt.GetInventoryItem()!.TopAmmountLimit));
            Assert.All(TradingManager.TradingObject.Products.Values, product => Assert.NotNull(product.GetInventoryItem()));
        });
    }

    [Theory]
    [InlineData("Hour 22-2", "2024-03-05 23:30", true)]
    [InlineData("Hour 22-2", "2024-03-05 02:59", true)]
    [InlineData("Hour 22-2", "2024-03-05 03:00", false)]
    [InlineData("Day 5-1", "2024-03-10 12:00", true)]
    [InlineData("Day 5-1", "2024-03-05 12:00", false)]
    [InlineData("Date 60-61", "2023-03-01 12:00", true)]
    [InlineData("Date 60-61", "2023-02-28 12:00", false)]
    [InlineData("Date 355-5", "2023-12-31 12:00", true)]
    [InlineData("Date 355-5", "2024-01-06 12:00", false)]
    [InlineData("Year 2023-2024", "2025-01-01 00:00", false)]
    [InlineData("Hour 8-9 Hour 20-21 Day 1-5", "2024-03-06 20:15", true)]
    [InlineData("Hour 8-9 Hour 20-21 Day 1-5", "2024-03-09 20:15", false)]
    [InlineData("", "2024-03-09 20:15", true)]
    public void Windows_of_one_type_add_up_and_types_restrict_each_other(string windows, string date, bool holds)
    {
        var lapses = windows.Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2)
            .Select(each => new NewGenericTimeInfo(Enum.Parse<Modifier>(each[0]), int.Parse(each[1].Split('-')[0]), int.Parse(each[1].Split('-')[1])));
        Assert.Equal(holds, new NTimeModifier { Lapses = [.. lapses] }.Evaluate(DateTime.Parse(date)));
    }

    [Theory]
    [InlineData("23:30", 3.5)]
    [InlineData("03:00", 0)]
    public void A_rule_knows_how_long_it_goes_on(string time, double hours) =>
        Assert.Equal(hours, TimeSpan.FromTicks(new NTimeModifier { Lapses = [new(Modifier.Hour, 22, 2)] }.TicksToConclude(DateTime.Parse("2024-03-05 " + time))).TotalHours);

    [Theory]
    [InlineData(Operation.GreaterEqual, "245", true)]
    [InlineData(Operation.Greater, "245", false)]
    [InlineData(Operation.Less, "1000", true)]
    [InlineData(Operation.Equal, "0245", false)]
    [InlineData(Operation.Different, "1", true)]
    [InlineData(Operation.LessEqual, "many", false)]
    public void Rules_compare_save_variables(Operation operation, string value, bool holds)
    {
        using var play = new Play();
        Assert.Equal(holds, play.Ask(() => new NewGenericVarInfo("Currency:Currency_2_RaraCoins", operation, value).Evaluate()));
    }

    [Theory]
    [InlineData(1, null)]
    [InlineData(2, 10)]
    [InlineData(5, 80)]
    [InlineData(32, 2_000_000_000)]
    [InlineData(33, null)]
    public void Each_room_costs_twice_as_much(int room, int? price) => Assert.Equal(price, new RoomPrices()[room]);
}
