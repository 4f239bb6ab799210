using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>A pack of money, furniture and clothes that is on offer for a while.</summary>
public sealed class StarterPackData
{
    public const string Folder = "Data/IAPSpecialPacks";

    /// <summary>On offer for the first days, whatever the season.</summary>
    private const string Welcome = "StarterPack";

    private static readonly TimeSpan welcomeTime = TimeSpan.FromDays(7), longestRest = TimeSpan.FromDays(367);
    private static readonly PersistentVariable<bool> welcomePurchased = PersistentVariable.Of("IAPData", "StarterPackPurchased", false);
    private static readonly PerRun<Switches> switches = new(static () => new Switches());

    public static IReadOnlyList<StarterPackData> All => Assets.LoadAll<StarterPackData>(Folder);

    /// <summary>Whether the shop has a pack that can be taken now.</summary>
    public static bool IsAnyWaiting => All.Any(static pack => pack.IsAvailable() && PackRest.Until(pack.Product) is null);

    /// <summary>Shows every pack, for testers' codes.</summary>
    public static bool ForceEnablePacks
    {
        get => switches.Value.AllPacks;
        set => switches.Value.AllPacks = value;
    }

    /// <summary>Opens every pack's window, for testers' codes; a pack that was taken stays away until its date.</summary>
    public static bool ValidateOnlyDates
    {
        get => switches.Value.OnlyDates;
        set => switches.Value.OnlyDates = value;
    }

    public IAP_Product Product { get; init; }

    public string PackName { get; init; } = "";

    public string PackTitleKey => $"SpecialDeal_{PackName}";

    public string DescriptionKey => $"SpecialDeal_Description_{PackName}";

    public SKColor Colour { get; init; }

    /// <summary>The save variable that hides the pack until its date.</summary>
    public string DateVariableName { get; init; } = "";

    /// <summary>In the order in which they are revealed.</summary>
    public IReadOnlyList<StarterPackReward> PackRewards { get; init; } = [];

    public IEnumerable<Prize> Prizes => PackRewards.SelectMany(static reward => reward.Prizes);

    public NDateModifierReference DateModifier { get; init; } = new();

    /// <summary>The names of others that go with this one.</summary>
    public IReadOnlyList<string> PackForBlockOnPurchase { get; init; } = [];

    /// <summary>The pack stays hidden before it. If it was taken while the clock was wrong, it is until the offer has ended once.</summary>
    public DateTime DateVariable
    {
        get
        {
            if (!NTimeManager.CanBeTrue(Date.Value, longestRest))
                Date.Value = EndOfOffer;
            return Date.Value;
        }
        set => Date.Value = value;
    }

    public bool IsWelcome => PackName == Welcome;

    /// <summary>For statistics.</summary>
    internal string Kind => PackName.Contains("Wearables", StringComparison.Ordinal) ? "Wearables" : PackName.Contains("Mix", StringComparison.Ordinal) ? "Mix" : "Furniture";

    private DateTime EndOfOffer => DateModifier.FindLatestEndDate().AddDays(1);

    private PersistentVariable<DateTime> Date => PersistentVariable.Of("IAPData", DateVariableName, default(DateTime));

    /// <summary>When the offer ends.</summary>
    public DateTime GetTimeRemaining() => IsWelcome ? MarivelGameManager.GameStartDate + welcomeTime : DateModifier.FindLatestEndDate().AddSeconds(1);

    public bool IsAvailable()
    {
        if (DateModifier.GetConditions()?.All(condition => IsMet(condition.ConditionName)) == false)
            return false;
        if (IsWelcome)
            return !NTimeManager.IsDue(GetTimeRemaining(), welcomeTime);
        var now = NTimeManager.CurrentTime;
        return (ValidateOnlyDates || DateModifier.TimeInRange(now)) && now >= DateVariable && HasNews();
    }

    /// <summary>Hides what the player has taken, and what goes with it, until it is on offer again.</summary>
    internal void Hide()
    {
        if (IsWelcome)
            welcomePurchased.Value = true;
        foreach (var pack in All.Where(pack => !pack.IsWelcome && (pack == this || PackForBlockOnPurchase.Contains(pack.PackName)) && pack.DateVariable != default))
            pack.DateVariable = pack.DateModifier.TimeInRange(NTimeManager.CurrentTime) ? pack.EndOfOffer : NTimeManager.CurrentTime.AddDays(1);
    }

    /// <summary>Of clothes one needs no second.</summary>
    private bool HasNews() => PackRewards.Any(static reward => reward.RewardType != StarterRewardType.Cloth || (reward.Garment is { } cloth && !ClothesTrade.Owns(cloth)));

    private bool IsMet(string condition) => DateModifier.CompareCondition(condition, SaveManager.GetPersistentVariable("IAPData", condition, false));

    /// <summary>What lies in a pack that is on offer can be had for nothing.</summary>
    private sealed class InPacks : ClothesKept
    {
        public override bool Hold(ProductObject cloth)
        {
            var name = cloth.Name;
            return StarterPackData.All.Any(pack => pack.PackRewards.Any(reward => reward.ClothID.Equals(name, StringComparison.OrdinalIgnoreCase)) && pack.IsAvailable());
        }
    }

    private sealed class Switches
    {
        public bool AllPacks { get; set; }

        public bool OnlyDates { get; set; }
    }

    private sealed class Check() : DataCheck(static () =>
        from pack in StarterPackData.All
        from reward in pack.PackRewards
        where reward.Amount < 1 || !reward.Prizes.Any()
        select $"{Folder}: {pack.PackName} promises something that doesn't exist.");
}

public enum StarterRewardType
{
    Coins = 0,

    /// <summary>Zirivova.</summary>
    Tickets = 1,
    Placeables = 2,
    Cloth = 3,
}

/// <summary>One of the things in a pack.</summary>
public sealed class StarterPackReward
{
    public StarterRewardType RewardType { get; init; }

    /// <summary>The name of a piece of furniture.</summary>
    public string Placeable { get; init; } = "";

    /// <summary>The name of a garment.</summary>
    public string ClothID { get; init; } = "";

    public int Amount { get; init; } = 1;

    /// <summary>Where it is seen in the pack's picture, once for each: left, top, right and bottom, from 0 to 1.</summary>
    public IReadOnlyList<IReadOnlyList<float>> Seen { get; init; } = [];

    /// <summary>Of furniture one for each piece.</summary>
    public IEnumerable<Prize> Prizes => RewardType switch
    {
        StarterRewardType.Coins => [new MoneyPrize(WispCurrencies.RaraCoins, Amount)],
        StarterRewardType.Tickets => [new MoneyPrize(WispCurrencies.Vudevad, Amount)],
        StarterRewardType.Placeables when Piece is { } piece => Enumerable.Repeat(new PiecePrize(piece), Amount),
        StarterRewardType.Cloth when Garment is { } garment => [new ClothPrize(garment)],
        _ => [],
    };

    public WispItemData? Piece => WispItemsDatabase.GetAllItems().FirstOrDefault(item => item.DataName == Placeable);

    public ProductObject? Garment => TradingManager.GetStore(TradingManager.AllClothesStore)!.GetAllProducts()
        .FirstOrDefault(product => product.Name.Equals(ClothID, StringComparison.OrdinalIgnoreCase));
}
