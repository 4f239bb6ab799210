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

        /// <summary>Its number among what is counted.</summary>
        public int Number => currency == WispCurrencies.RaraCoins ? 2 : 3;
    }

    extension(WispCurrencies)
    {
        /// <summary>The one of this number; coins if there is none.</summary>
        public static WispCurrencies Numbered(int number) => Enum.GetValues<WispCurrencies>().FirstOrDefault(each => each.Number == number);
    }
}
