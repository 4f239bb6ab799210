using Marivel.Game.Items;
using Marivel.Game.Stores;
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

    [Fact]
    public void A_purse_too_small_leads_to_the_money_in_the_same_window()
    {
        using var game = Open(coins: 1);
        game.Click(game.Ask(static () => new FurnitureOffer().Current().First(static item => item.GetProduct()!.DefaultCurrency).DataName));
        game.Click("Buy");
        game.Pass(1);
        Assert.Equal((0, 1, 1), (game.Device.Preferences.GetInt("IAP_Tab"), game.Ask(static () => UICurrencyController.RaraCoins), game.Ask(static () => Zell.PopUp.NavigationStackCount)));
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
        game.Click("Buy");
        game.Pass(2);
        Assert.Equal((100, 1), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        game.Picture("shop-currency");
    }

    private static string Offer(Play game) => game.Ask(static () => string.Join(',', new FurnitureOffer().Current().Select(static item => item.DataName)));

    private static Play Open(int coins = 1000, int zirivova = 10)
    {
        var game = Home.Of(1);
        game.Pass(2);
        game.Do(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (coins, zirivova));
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Pass(0.5);
        return game;
    }
}
