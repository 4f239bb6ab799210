namespace Marivel.Game.Items;

public enum WispCurrencies
{
    RaraCoins = 0,

    /// <summary>Zirivova.</summary>
    Vudevad = 1,
}
