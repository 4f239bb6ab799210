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

        Assert.Equal(price, popup.CostLabel.Text);
        Assert.True(game.Ask(() => popup.AcceptButton!.OnScreen.Contains(popup.CostLabel.OnScreen)));
        Assert.Equal((currency == WispCurrencies.RaraCoins, currency == WispCurrencies.Vudevad), (popup.CoinsContainer.Active, popup.DolarsContainer.Active));
        Assert.DoesNotContain(name, popup.Message!.Text);
        Assert.DoesNotContain("$", popup.Message.Text);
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
        Assert.Equal(("100", 0), (game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>()!.CostLabel.Text), paid.Count));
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
