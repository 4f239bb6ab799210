namespace Marivel.Game.Stores;

/// <summary>The player's coins and Zirivova.</summary>
public sealed class UICurrencyController : Component
{
    public const string CurrencyCollectionName = "Currency";
    public const string MainCurrencyName = "Currency_2_RaraCoins";
    public const string TickesCurrencyName = "Currency_3_Tickets";

    private static readonly Balance coins = new(MainCurrencyName, 5000);
    private static readonly Balance zirivova = new(TickesCurrencyName, 50);

    /// <summary>Coins, earned everywhere.</summary>
    public static int RaraCoins
    {
        get => coins.Value;
        set => coins.Value = value;
    }

    /// <summary>Zirivova, the premium currency.</summary>
    public static int Dollars
    {
        get => zirivova.Value;
        set => zirivova.Value = value;
    }

    public static VariableBase MainCurrency => coins.Variable;

    public static VariableBase TicketsCurrency => zirivova.Variable;
}
