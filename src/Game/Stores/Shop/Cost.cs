using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>What something costs. Whatever the purse can't pay is seen before anybody clicks.</summary>
internal sealed class Cost : Stack
{
    private const float Letter = 34;

    public Cost(WispCurrencies currency, int price)
    {
        BlocksTouches = false;
        var shown = new Price(currency.Icon, price, Letter) { Place = Place.Fill };
        Add(shown);
        Add(Warning(shown, currency, Letter));
    }

    /// <summary>Keeps the colour of a price in step with the purse.</summary>
    public static Follow<bool> Warning(Price shown, WispCurrencies currency, float letter) =>
        new(() => (currency == WispCurrencies.RaraCoins ? UICurrencyController.RaraCoins : UICurrencyController.Dollars) >= shown.Amount, canPay =>
            shown.Label.Style = Letters.Heading(letter, canPay ? null : Palette.Coral.Rich(0.2f)));
}
