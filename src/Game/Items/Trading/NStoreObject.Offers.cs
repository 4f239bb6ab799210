namespace Marivel.Game.Items;

/// <summary>What the store offers, at which price, and its sales. The store's rules for one entry come before those for all, and these before the entry's own.</summary>
public sealed partial class NStoreObject
{
    /// <summary>The rule that governs a product or service, or null.</summary>
    public NEconomyModifier? GetModifier(int position, DateTime date, bool isItem) => StoreRule(position, date, isItem) ?? Entry(position, isItem)?.GetModifier(date);

    public bool IsAvailable(int position, DateTime date, bool isItem) =>
        Entry(position, isItem) is { Available: true } entry && (StoreRule(position, date, isItem)?.Available ?? entry.IsAvailable(date));

    /// <summary>The price before any rule where there is nothing to buy.</summary>
    public int GetPrice(int position, DateTime date, bool isItem)
    {
        if (Entry(position, isItem) is not { } entry)
            return 0;
        if (StoreRule(position, date, isItem) is { } rule)
            return rule.Available ? rule.GetPrice(entry.CostAmmount) : entry.CostAmmount;
        return entry.IsAvailable(date) ? entry.GetPurchasePrice(date) : entry.CostAmmount;
    }

    /// <summary>What a product costs now: the one price that is shown, asked for and charged.</summary>
    public int GetPrice(ProductObject product) => GetPrice(PositionOf(GetIndexOfProduct(product)), NTimeManager.CurrentTime, isItem: true);

    /// <summary>The products on offer that the player does not own yet.</summary>
    public List<ProductObject> GetAvailableProducts(DateTime date) =>
        [.. Enumerable.Range(0, ItemIds.Count)
            .Where(position => IsAvailable(position, date, isItem: true))
            .Select(position => ProductAt(position)!)
            .Where(product => !IsOwned(product))];

    public List<ServiceObject> GetAvailableServices(DateTime date) =>
        [.. Enumerable.Range(0, ServicesIds.Count).Where(position => IsAvailable(position, date, isItem: false)).Select(position => GetService(position)!)];

    /// <summary>False when the purse does not hold the price.</summary>
    /// <param name="id">Of a product that this store has.</param>
    public bool BuyProduct(int id, int quantity)
    {
        if (ProductAt(PositionOf(id)) is not { } product || product.GetInventoryItem() is not { } item)
            return false;
        var price = GetPrice(product);
        var money = product.CurrencyValue;
        var owned = GetUnlockedProducts().Count;
        if (!product.TryPay(price, quantity))
            return false;
        item.AddPersistent(quantity);
        Report("ItemBrought", product.Name, price, money);
        TLAnalyticsAdapter.SendEvent("Total_Items", new Dictionary<string, object> { ["IdStore"] = IdStore, ["StoreName"] = StoreName, ["Money"] = money });
        TLAnalyticsAdapter.SendEvent("ItemBrought", new Dictionary<string, object> { ["Name"] = product.Name, ["Price"] = price, ["TotalItems"] = owned });
        return true;
    }

    /// <inheritdoc cref="BuyProduct(int, int)"/>
    public bool BuyProduct(ProductObject product, int quantity) => BuyProduct(GetIndexOfProduct(product), quantity);

    /// <inheritdoc cref="BuyProduct(int, int)"/>
    public bool BuyService(int position, int quantity)
    {
        if (GetService(position) is not { } service)
            return false;
        var price = GetPrice(position, NTimeManager.CurrentTime, isItem: false);
        var money = service.CurrencyValue;
        if (!service.TryPay(price, quantity))
            return false;
        Report("ServiceBrought", service.Name, price, money);
        return true;
    }

    private static void Report(string sale, string name, int price, int money)
    {
        FirebaseManager.SendEvents(sale, (sale, name), ("Price", $"{price}"), ("Money", $"{money}"));
        Attribution.Track(AttributionKeys.ItemPurchase_Android, (sale, name), ("Price", $"{price}"));
    }

    private GenericObject? Entry(int position, bool isItem) => isItem ? ProductAt(position) : GetService(position);

    private NEconomyModifier? StoreRule(int position, DateTime date, bool isItem) =>
        (isItem ? Modifiers : ServicesModifiers).GetValueOrDefault(position, []).LastOrDefault(rule => rule.Evaluate(date))
        ?? StoreModifier.LastOrDefault(rule => rule.Evaluate(date));
}
