using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Items;

/// <summary>Surprise sets come in boxes, of which one, three or five are sold at once. The first box of each set is free.</summary>
public static class GachaBoxes
{
    private const string Collection = nameof(eInventoryType.GachaSets), StoreName = "GachaTiers";
    private const int FirstProduct = 200_000, MostBoxes = 1_000_000;

    private static readonly PerRun<ZellSerializableDictionary<int, GachaTiersDataDefinition>> prices = new(static () =>
        Assets.Load<ZellSerializableDictionary<int, GachaTiersDataDefinition>>("Balance/GachaTiersData") ?? []);

    /// <summary>By set, whether its free box was taken. A set without a price has no box.</summary>
    private static readonly PerRun<Dictionary<WispSetData, PersistentVariable<bool>>> claims = new(static () =>
        WispItemsDatabase.GetAllGachaSets()
            .Where(static set => Prices.ContainsKey(set.ID))
            .ToDictionary(static set => set, static set => PersistentVariable.Of(Collection, ClaimOf(set.DataName), false)));

    /// <summary>How many boxes are sold at once, from the cheapest on.</summary>
    public static IReadOnlyList<int> Tiers { get; } = [1, 3, 5];

    /// <summary>The store that sells the boxes of all sets.</summary>
    public static NStoreObject Store => TradingManager.GetStore(StoreName)!;

    /// <summary>Whether a free box waits in any set whose time it is.</summary>
    public static bool IsAnyFree
    {
        get
        {
            foreach (var (set, claim) in claims.Value)
            {
                if (!claim.Value && set.DateModifier.TimeInRange(NTimeManager.CurrentTime))
                    return true;
            }
            return false;
        }
    }

    /// <summary>By the number of the set.</summary>
    private static ZellSerializableDictionary<int, GachaTiersDataDefinition> Prices => prices.Value;

    /// <summary>The sets whose time it is.</summary>
    public static List<WispSetData> SetsNow() => [.. WispItemsDatabase.GetDateReadyGachaSets().Where(claims.Value.ContainsKey)];

    /// <summary>Whether the set's free box was taken.</summary>
    public static PersistentVariable<bool> FirstClaim(WispSetData set) => claims.Value[set];

    /// <param name="tier">A place in <see cref="Tiers"/>.</param>
    public static ProductObject ProductOf(WispSetData set, int tier) => TradingManager.TradingObject.GetProduct(FirstProduct + NumberOf(set.ID, tier))!;

    /// <summary>What a box of the set costs at least, if coins pay for it. Its pieces must not sell for more.</summary>
    internal static int LeastCoins(WispSetData set) => Prices.GetValueOrDefault(set.ID) is { Currency: WispCurrencies.RaraCoins } price
        ? new[] { price.Tier1, price.Tier2, price.Tier3 }.Zip(Tiers, static (sum, boxes) => sum / boxes).Min()
        : int.MaxValue;

    /// <summary>How many of them were bought.</summary>
    internal static InventoryRecordBase Record() => new()
    {
        InventoryType = eInventoryType.GachaSets,
        InventoryObjects =
        [
            .. from row in Prices
               from tier in Tiers.Index()
               select new InventoryItemBase { Id = NumberOf(row.Key, tier.Index), ObjectName = $"{row.Value.WispSet}_{tier.Item}", TopAmmountLimit = MostBoxes },
        ],
    };

    internal static IEnumerable<(int Id, ProductObject Product)> Products() =>
        from row in Prices
        let isCoins = row.Value.Currency == WispCurrencies.RaraCoins
        from price in new[] { row.Value.Tier1, row.Value.Tier2, row.Value.Tier3 }.Index()
        select (FirstProduct + NumberOf(row.Key, price.Index), new ProductObject
        {
            Inventory = eInventoryType.GachaSets,
            InventoryId = NumberOf(row.Key, price.Index),
            NameKey = $"Gacha_Buy_{Tiers[price.Index]}",
            CostAmmount = price.Item,
            DefaultCurrency = isCoins,
            Currency = isCoins ? "" : UICurrencyController.TicketsCurrency.StringIdVariable,
            IsRenewable = true,
        });

    internal static NStoreObject MakeStore() => new() { IdStore = FirstProduct, StoreName = StoreName, ItemIds = [.. Products().Select(static each => each.Id)] };

    private static int NumberOf(int set, int tier) => 10 * set + Tiers[tier];

    private static string ClaimOf(string set) => "firstClaim" + set;

    private sealed class Claims() : SaveFamily(static () => Prices.Values.Select(static row => new VariableBase(Collection, ClaimOf(row.WispSet), TypeData.Bool)));

    private sealed class Check() : DataCheck(static () =>
        from set in WispItemsDatabase.GetAllGachaSets()
        where Prices.GetValueOrDefault(set.ID)?.WispSet != set.DataName
        select $"{DataCheck.Place("Balance/GachaTiersData", set.DataName)}: the boxes of {set.DataName} need their prices under {set.ID}.");
}
