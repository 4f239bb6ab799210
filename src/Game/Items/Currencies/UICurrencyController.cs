using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>The player's coins and Zirivova, and the counters that show them.</summary>
public sealed class UICurrencyController : Component
{
    public const string CurrencyCollectionName = "Currency";
    public const string MainCurrencyName = "Currency_2_RaraCoins";
    public const string TickesCurrencyName = "Currency_3_Tickets";

    private static readonly Balance coins = new(MainCurrencyName, 5000);
    private static readonly Balance zirivova = new(TickesCurrencyName, 50);

    private static readonly PerRun<Signal> purseTooSmall = new(static () => new Signal());

    /// <summary>Raised when the player can't pay for what they want. Whoever sells money answers.</summary>
    public static Signal OnPurseTooSmall => purseTooSmall.Value;

    public CountUp? MainCurrencyText { get; init; }

    public CountUp? TicketCurrencyText { get; init; }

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

    public static Picture CoinsIcon => Pictures.Icon("coin");

    public static Picture RudiduIcon => Pictures.Icon("gem");

    public static VariableBase MainCurrency => coins.Variable;

    public static VariableBase TicketsCurrency => zirivova.Variable;

    /// <summary>Whether the purse held the sum, which is then gone.</summary>
    public static bool TryPay(WispCurrencies currency, long sum) =>
        TryPay((currency == WispCurrencies.RaraCoins ? MainCurrency : TicketsCurrency).IdVariable, sum);

    /// <inheritdoc cref="TryPay(WispCurrencies, long)"/>
    /// <param name="currency">The id of the variable that pays.</param>
    public static bool TryPay(Guid currency, long sum)
    {
        var purse = SaveManager.GetPersistentVariable(currency, 0);
        if (purse < sum)
            return false;
        SaveManager.SetPersistentVariable(currency, purse - (int)sum);
        return true;
    }

    protected override void OnEnable()
    {
        MainCurrencyText?.Jump(RaraCoins);
        TicketCurrencyText?.Jump(Dollars);
        MainCurrency.ChangeVariableEvent.Add(OnMainCurrencyChange);
        TicketsCurrency.ChangeVariableEvent.Add(OnTicketCurrencyChange);
        SaveManager.OnSaveRestoreBackUp.Add(OnMainCurrencyChange);
        SaveManager.OnSaveRestoreBackUp.Add(OnTicketCurrencyChange);
    }

    protected override void OnDisable()
    {
        MainCurrency.ChangeVariableEvent.Remove(OnMainCurrencyChange);
        TicketsCurrency.ChangeVariableEvent.Remove(OnTicketCurrencyChange);
        SaveManager.OnSaveRestoreBackUp.Remove(OnMainCurrencyChange);
        SaveManager.OnSaveRestoreBackUp.Remove(OnTicketCurrencyChange);
    }

    private void OnMainCurrencyChange() => MainCurrencyText?.RunTo(RaraCoins);

    private void OnTicketCurrencyChange() => TicketCurrencyText?.RunTo(Dollars);
}

public static class CurrencyAccess
{
    extension(MarivelGameManager)
    {
        public static UICurrencyController CurrencyController => One.Of<UICurrencyController>()!;
    }
}
