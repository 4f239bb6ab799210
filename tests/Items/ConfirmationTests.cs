using Marivel.Game.Items;
using Marivel.Tests.House;

namespace Marivel.Tests.Items;

public sealed class ConfirmationTests
{
    [Theory]
    [InlineData("honey-sofa", 1250, WispCurrencies.RaraCoins, "1,250")]
    [InlineData("HairStyle_007", 2_000_000_000, WispCurrencies.Vudevad, "2,000,000,000")]
    public void The_question_names_what_is_bought_and_shows_the_price(string name, int cost, WispCurrencies currency, string price)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var popup = game.Ask(() =>
        {
            var popup = Zell.PopUp.GetPopup<ConfirmPurchasePopup>(nameof(ConfirmPurchasePopup))!;
            if (WispItemsDatabase.GetItemByName(name) is { } furniture)
                popup.SetProduct(furniture, cost, currency);
            else
                popup.SetProduct(TradingManager.TradingObject.Products.Values.First(product => product.Name == name), cost, currency);
            Zell.PopUp.PushNavigationItem(popup);
            return popup;
        });
        game.Pass(1);
        game.Picture($"confirm-{currency}");

        Assert.Equal(price, popup.Price.Label.Text);
        Assert.True(game.Ask(() => popup.AcceptButton!.OnScreen.Contains(popup.Price.Label.OnScreen)));
        Assert.Equal(currency.Icon, popup.Price.Icon.Shown);
        Assert.DoesNotContain(name, popup.Message!.Text);
        Assert.DoesNotContain("$", popup.Message.Text);
    }

    [Theory]
    [InlineData(100, 0, 99, 50)]
    [InlineData(0, 8, 5000, 7)]
    [InlineData(100, 8, 5000, 7)]
    public void A_price_is_red_for_as_long_as_the_purse_is_too_small(int coins, int zirivova, int coinsHeld, int zirivovaHeld)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(() =>
        {
            (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (coinsHeld, zirivovaHeld);
            Purchase.Ask(question => question.SetList(null, coins, zirivova, "All of it?"), static () => false);
        });
        game.WaitUntilQuiet();
        game.Picture($"confirm-too-dear-{coins}-{zirivova}");
        var before = Colours();
        game.Do(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (100, 8));
        game.Frame();
        Assert.Single(before.Zip(Colours()), static label => label.First != label.Second);

        List<SKColor> Colours() => game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>()!.Price.FindAll<Label>().ConvertAll(static label => label.Style.Color));
    }

    [Fact]
    public void Nobody_pays_a_price_that_came_after_the_question()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var (price, paid) = (80, new List<int>());
        game.Do(() => Purchase.Ask(
            question => question.SetProduct(WispItemsDatabase.GetItemByName("honey-sofa")!, price, WispCurrencies.RaraCoins),
            () =>
            {
                paid.Add(price);
                return true;
            }));
        game.WaitUntilQuiet();
        price = 100;
        game.Click("Buy");
        game.Pass(1);
        Assert.Equal(("100", 0), (game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>()!.Price.Label.Text), paid.Count));
        game.Click("Buy");
        game.Pass(1);
        Assert.Equal([100], paid);
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    /// <summary>With Escape before the question has quite come, or with an arrow from the price to the no.</summary>
    [Theory]
    [InlineData(Key.Escape, 0.1)]
    [InlineData(Key.Left, 1)]
    public void Whoever_refuses_with_a_key_pays_nothing_with_the_next(Key refuses, double after)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var hasPaid = false;
        game.Do(() => Purchase.Ask(
            static question => question.SetProduct(WispItemsDatabase.GetItemByName("honey-sofa")!, 80, WispCurrencies.RaraCoins),
            () => hasPaid = true));
        game.Pass(after);
        game.Strike(refuses);
        game.Pass(0.4);
        game.Strike(Key.Enter);
        game.Pass(1);
        Assert.Equal((false, false), (hasPaid, game.Ask(static () => Zell.PopUp.IsAnyPopupOpen())));
    }
}
