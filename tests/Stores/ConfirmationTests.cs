using Marivel.Game.Core;
using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class ConfirmationTests
{
    [Theory]
    [InlineData("honey-sofa", WispCurrencies.RaraCoins, "coin")]
    [InlineData("HairStyle_007", WispCurrencies.Vudevad, "gem")]
    public void The_question_names_what_is_bought_and_shows_the_price(string name, WispCurrencies currency, string icon)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var popup = game.Ask(() =>
        {
            var popup = Zell.PopUp.GetPopup<ConfirmPurchasePopup>(nameof(ConfirmPurchasePopup))!;
            if (WispItemsDatabase.GetItemByName(name) is { } furniture)
                popup.SetProduct(furniture, 1250, currency);
            else
                popup.SetProduct(TradingManager.TradingObject.Products.Values.First(product => product.Name == name), 1250, currency);
            Zell.PopUp.PushNavigationItem(popup);
            return popup;
        });
        game.Pass(1);
        game.Picture("confirm-" + icon);

        Assert.Equal("1,250", popup.CostLabel.Text);
        Assert.Equal((icon == "coin", icon == "gem"), (popup.CoinsContainer.Active, popup.DolarsContainer.Active));
        Assert.DoesNotContain(name, popup.Message!.Text);
        Assert.DoesNotContain("$", popup.Message.Text);
    }
}
