using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>What the purse can't pay is seen before anybody clicks.</summary>
internal static class Cost
{
    extension(Price price)
    {
        /// <summary>What something costs.</summary>
        public static Price Of(WispCurrencies currency, int sum, float size = 34)
        {
            var cost = new Price(currency.Icon, sum, size);
            cost.MindPurse();
            return cost;
        }

        /// <summary>Makes the sum red for as long as the player has less than that.</summary>
        public void MindPurse()
        {
            var usual = price.Label.Style;
            price.Add(new Follow<bool>(
                () => Held(price.Icon.Shown) >= price.Amount,
                canPay => price.Label.Style = canPay ? usual : usual with { Color = Palette.Coral.Rich(0.2f) }));
        }
    }

    /// <summary>What the player has of that. Tokens don't count: they come back by themselves, and the arcade tells when.</summary>
    private static int Held(string icon) => icon switch
    {
        "coin" => UICurrencyController.RaraCoins,
        "gem" => UICurrencyController.Dollars,
        _ => Treasures.Named(icon)?.GetUnitsFromSaveManager() ?? int.MaxValue,
    };
}
