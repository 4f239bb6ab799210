namespace Marivel.Game.Items;

/// <summary>What the player pays with.</summary>
public enum WispCurrencies
{
    RaraCoins = 0,

    /// <summary>Zirivova.</summary>
    Vudevad = 1,
}

public static class CurrencyIcons
{
    extension(WispCurrencies currency)
    {
        /// <summary>The name of its icon.</summary>
        public string Icon => currency == WispCurrencies.RaraCoins ? "coin" : "gem";
    }
}
