namespace Marivel.Game.Stores;

public enum WispCurrencies
{
    RaraCoins = 0,

    /// <summary>Zirivova.</summary>
    Vudevad = 1,
}
