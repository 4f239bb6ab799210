using static Marivel.Core.ParticleController;

namespace Marivel.Game.Items;

/// <summary>The player's coins and Zirivova, and the counters that show them.</summary>
public sealed class UICurrencyController : Component
{
    public const string CurrencyCollectionName = "Currency";
    public const string MainCurrencyName = "Currency_2_RaraCoins";
    public const string TickesCurrencyName = "Currency_3_Tickets";

    private const string Paid = "BUY_ITEM", Refused = "Fail";
    private const int CoinIcons = 10, ZirivovaIcons = 5;
    private const float IconInterval = 0.05f;

    private static readonly Balance coins = new(MainCurrencyName, 5000);
    private static readonly Balance zirivova = new(TickesCurrencyName, 50);

    private static readonly PerRun<Signal> purseTooSmall = new(static () =>
    {
        var signal = new Signal();
        signal.Add(static () => Zell.AudioManager.PlaySoundOneShotByName(Refused));
        return signal;
    });

    private static readonly PerRun<List<Action>> awaitingPurse = new(static () => []);

    /// <summary>Raised when the player can't pay for what they want. Whoever sells money answers.</summary>
    public static Signal OnPurseTooSmall => purseTooSmall.Value;

    public CountUp? MainCurrencyText { get; init; }

    public CountUp? TicketCurrencyText { get; init; }

    /// <summary>All counters, as wide as what they show.</summary>
    public Control? Purse { get; init; }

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

    /// <summary>Whether any money that was received is still on its way to its counter.</summary>
    public static bool IsMoneyFlying => coins.IsFlying || zirivova.IsFlying;

    /// <summary>Writes the purse into a save that holds it only by default.</summary>
    /// <inheritdoc cref="Balance.Keep"/>
    public static void KeepPurse(bool isEarly)
    {
        coins.Keep(isEarly);
        zirivova.Keep(isEarly);
    }

    /// <summary>Whether the purse held the sum, which is then gone.</summary>
    public static bool TryPay(WispCurrencies currency, long sum) =>
        TryPay(BalanceOf(currency).Variable.IdVariable, sum);

    /// <inheritdoc cref="TryPay(WispCurrencies, long)"/>
    /// <param name="currency">The id of the variable that pays.</param>
    public static bool TryPay(Guid currency, long sum)
    {
        var purse = SaveManager.GetPersistentVariable(currency, 0);
        if (purse < sum)
        {
            Zell.AudioManager.PlaySoundOneShotByName(Refused);
            return false;
        }
        SaveManager.SetPersistentVariable(currency, purse - (int)sum);
        SaveManager.WriteThisFrame();
        if (sum > 0)
            Zell.AudioManager.PlaySoundOneShotByName(Paid);
        return true;
    }

    /// <summary>Gives money. It is in the save at once, and the counter shows it as its icons land.</summary>
    /// <param name="from">Where the icons set off, in the house's space.</param>
    public static void Grant(WispCurrencies currency, int amount, Vector2 from)
    {
        Receive(currency, amount);
        Fly(currency, amount, from);
    }

    /// <summary>Gives money of which nothing is seen but the counter.</summary>
    public static void Grant(WispCurrencies currency, int amount)
    {
        Receive(currency, amount);
        BalanceOf(currency).Land(amount);
    }

    /// <summary>Gives money that the counter doesn't show before <see cref="Fly"/> was called for it, too.</summary>
    public static void Receive(WispCurrencies currency, int amount) => BalanceOf(currency).Receive(amount);

    /// <summary>Lets money that was received fly to its counter, as soon as that can be seen.</summary>
    /// <inheritdoc cref="Grant"/>
    public static void Fly(WispCurrencies currency, int amount, Vector2 from)
    {
        if (amount <= 0)
            return;
        if (One.Of<UICurrencyController>() is { Purse.IsActive: false })
        {
            awaitingPurse.Value.Add(() => Fly(currency, amount, from));
            return;
        }
        var (icons, sprite, counter) = currency == WispCurrencies.RaraCoins ? (CoinIcons, 0, EParticleTarget.Coins) : (ZirivovaIcons, 1, EParticleTarget.Gems);
        var landed = 0;
        Zell.AudioManager.PlaySoundOneShotByName("COIN_WISP");
        Zell.ParticleController.SpawnBunch(icons, from, Zell.ParticleController.ParticleSprites[sprite], counter, IconInterval, Land, Land);

        void Land()
        {
            landed++;
            BalanceOf(currency).Land(CarriedBy(landed) - CarriedBy(landed - 1));
            if (landed == icons)
                Zell.AudioManager.PlaySoundOneShotByName(Paid);
        }

        int CarriedBy(int first) => (int)((long)amount * first / icons);
    }

    protected override void OnCreate()
    {
        Count(MainCurrencyText, coins);
        Count(TicketCurrencyText, zirivova);
    }

    protected override void OnFrame()
    {
        if (awaitingPurse.Value is not { Count: > 0 } flights || Purse is { IsActive: false })
            return;
        awaitingPurse.Value = [];
        flights.ForEach(static fly => fly());
    }

    private static Balance BalanceOf(WispCurrencies currency) => currency == WispCurrencies.RaraCoins ? coins : zirivova;

    private static void Count(CountUp? counter, Balance balance) =>
        counter?.Owner.Add(new Follow<int>(() => balance.Shown, counter.RunTo) { Appear = counter.Jump });
}

public static class CurrencyAccess
{
    extension(MarivelGameManager)
    {
        public static UICurrencyController CurrencyController => One.Of<UICurrencyController>()!;
    }
}
