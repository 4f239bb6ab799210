using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>What something costs. Whatever the purse can't pay is seen before anybody clicks.</summary>
internal sealed class Cost : Stack
{
    private const float Letter = 34;

    public Cost(string currency, int price)
    {
        BlocksTouches = false;
        var shown = new Price(currency, price, Letter) { Place = Host.Place.Fill };
        Add(shown);
        Add(new Follow<bool>(() => (currency == "coin" ? UICurrencyController.RaraCoins : UICurrencyController.Dollars) >= price, canPay =>
            shown.Label.Style = Letters.Heading(Letter, canPay ? null : Palette.Coral.Rich(0.2f))));
    }
}
