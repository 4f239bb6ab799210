using Marivel.Game.Shell;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The player's coins and Zirivova, and the counters that show them.</summary>
public sealed class UICurrencyController : Component
{
    public const string CurrencyCollectionName = "Currency";
    public const string MainCurrencyName = "Currency_2_RaraCoins";
    public const string TickesCurrencyName = "Currency_3_Tickets";

    private static readonly Balance coins = new(MainCurrencyName, 5000);
    private static readonly Balance zirivova = new(TickesCurrencyName, 50);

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
