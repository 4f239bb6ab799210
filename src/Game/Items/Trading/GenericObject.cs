namespace Marivel.Game.Items;

/// <summary>Something that has a price: what products and services have in common.</summary>
public abstract class GenericObject
{
    /// <summary>The currency of what a short break pays for.</summary>
    public const string ShortBreak = "210968b5-6a6f-43ce-b1cb-627e6fdc4a7c";

    /// <summary>False takes it off sale whatever its rules say.</summary>
    public bool Available { get; init; } = true;

    /// <summary>The price before any rule.</summary>
    public int CostAmmount { get; init; }

    /// <summary>Whether it is paid in coins.</summary>
    public bool DefaultCurrency { get; init; } = true;

    /// <summary>The id of the variable that pays where coins do not.</summary>
    [VariableBaseProperty]
    public string Currency { get; init; } = "";

    /// <summary>Whether a short break pays for it, and nothing else does.</summary>
    public bool IsForBreak => Currency == ShortBreak;

    public IReadOnlyList<NEconomyModifier> Modifiers { get; init; } = [];

    /// <summary>The key of its name in the texts; empty where the counted item's name will do.</summary>
    public string NameKey { get; init; } = "";

    public string DescriptionKey { get; init; } = "";

    public Guid CurrencyId =>
        !DefaultCurrency && Guid.TryParse(Currency, out var id) ? id : UICurrencyController.MainCurrency.IdVariable;

    public WispCurrencies PaidWith => DefaultCurrency ? WispCurrencies.RaraCoins : WispCurrencies.Vudevad;

    /// <summary>What the player has of the currency that pays.</summary>
    public int CurrencyValue
    {
        get => SaveManager.GetPersistentVariable(CurrencyId, 0);
        set => SaveManager.SetPersistentVariable(CurrencyId, value);
    }

    /// <summary>The first rule that holds decides.</summary>
    public bool IsAvailable(DateTime date) => Available && (Modifiers.FirstOrDefault(rule => rule.Evaluate(date))?.Available ?? true);

    /// <summary>The last rule that holds, which sets the price.</summary>
    public NEconomyModifier? GetModifier(DateTime date) => Modifiers.LastOrDefault(rule => rule.Evaluate(date));

    public int GetPurchasePrice(DateTime date) => GetModifier(date)?.GetPrice(CostAmmount) ?? CostAmmount;

    /// <summary>Whether the purse held the sum, which is then gone.</summary>
    internal bool TryPay(int price, int quantity) => quantity >= 1 && UICurrencyController.TryPay(CurrencyId, (long)price * quantity);
}
