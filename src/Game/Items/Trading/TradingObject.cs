/*
 * Builds the catalogue in the constructor, from authored rows first and then from furniture,
 * clothes and surprise boxes, and afterwards answers lookups by number, counted item, name or
 * GUID. The first product of a counted item claims it in idsByItem, so authored products must go
 * in before generated ones. Stores hold only numbers and come here for the objects.
 */
using Marivel.Game.People;

namespace Marivel.Game.Items;

/// <summary>Everything that can be bought, by numbers of its own. Furniture, clothes and surprise boxes come in by themselves.</summary>
public sealed class TradingObject
{
    /// <summary>
    /// Keeps clothes apart from furniture, which uses its item ids, and from boxes, which start
    /// above 200,000: cloth 7 becomes 100,007. A number used twice makes Products.Add throw.
    /// </summary>
    private const int FirstOfClothes = 100_000;

    private readonly Dictionary<(eInventoryType, int), int> idsByItem = [];

    internal TradingObject(TradingRows authored)
    {
        Services = new(authored.Services);
        foreach (var (id, product) in authored.Products)
        {
            Products.Add(id, product);
            // Authored products may share a counted item; all stay in Products, but a lookup by
            // item finds the first.
            idsByItem.TryAdd((product.Inventory, product.InventoryId), id);
        }
        foreach (var item in WispItemsDatabase.GetAllItems().Where(item => item.Row.IsForSale))
            Add(item.ID, Product(item));
        foreach (var cloth in Wardrobe.Rows)
            Add(FirstOfClothes + cloth.Id, Product(cloth));
        foreach (var (id, boxes) in GachaBoxes.Products())
            Add(id, boxes);
    }

    public Dictionary<int, ProductObject> Products { get; } = [];

    public Dictionary<int, ServiceObject> Services { get; }

    public ProductObject? GetProduct(int id) => Products.GetValueOrDefault(id);

    /// <summary>The product's number, or -1.</summary>
    public int GetProductIndex(ProductObject product) => Find(Products, each => each == product);

    public ProductObject? GetProductByInventoryID(eInventoryType type, int itemId, out int id)
    {
        id = idsByItem.GetValueOrDefault((type, itemId), -1);
        return GetProduct(id);
    }

    /// <summary>The first product whose counted item has this name.</summary>
    public ProductObject? GetProductByName(string name, out int id)
    {
        id = Find(Products, product => product.GetInventoryItem()?.ObjectName == name);
        return GetProduct(id);
    }

    /// <param name="itemGuid">The counted item's.</param>
    public ProductObject? GetProductByGUID(Guid itemGuid, out int id)
    {
        id = -1;
        return InventoriesRecord.GetItemFromGUID(itemGuid) is { } item ? GetProductByInventoryID(item.Type, item.Id, out id) : null;
    }

    public ServiceObject? GetService(int id) => Services.GetValueOrDefault(id);

    /// <summary>The service's number, or -1.</summary>
    public int GetServiceIndex(ServiceObject service) => Find(Services, each => each == service);

    /// <summary>
    /// Applies the products' own rules only; a store's rules and what the player owns are weighed
    /// in NStoreObject.
    /// </summary>
    public List<ProductObject> GetAvailableProducts(DateTime date) => [.. Products.Values.Where(product => product.IsAvailable(date))];

    public List<ServiceObject> GetAvailableServices(DateTime date) => [.. Services.Values.Where(service => service.IsAvailable(date))];

    /// <summary>
    /// Scans entry by entry; the explicit -1 keeps a miss apart from number 0.
    /// </summary>
    private static int Find<T>(Dictionary<int, T> all, Func<T, bool> holds) =>
        all.Where(each => holds(each.Value)).Select(each => each.Key).FirstOrDefault(-1);

    /// <summary>
    /// The sale value is capped at the set's lowest coin price per box: tiers of 100, 270 and 400
    /// give 100, 90 and 80, so a piece worth 95 sells for 80. Sets whose boxes are not sold for
    /// coins set no cap.
    /// </summary>
    private static ProductObject Product(WispItemData item) => new()
    {
        Inventory = item.ParentSet.Inventory.InventoryType,
        InventoryId = item.ID,
        NameKey = item.NameKey,
        CostAmmount = item.Row.Price,
        DefaultCurrency = item.Row.Gems == 0,
        Currency = Zirivova(item.Row.Gems),
        SellAmmount = Math.Min(item.Row.SaleValue, GachaBoxes.LeastCoins(item.ParentSet)),
        IsRenewable = true,
    };

    /// <summary>
    /// A short break takes precedence over gems. DefaultCurrency must be false for either, because
    /// CurrencyId ignores Currency otherwise.
    /// </summary>
    private static ProductObject Product(ClothRow cloth) => new()
    {
        Inventory = eInventoryType.CharacterCloth,
        InventoryId = cloth.Id,
        CostAmmount = cloth.Price,
        DefaultCurrency = cloth.Gems == 0 && !cloth.Break,
        Currency = cloth.Break ? GenericObject.ShortBreak : Zirivova(cloth.Gems),
    };

    /// <summary>Stores tell by the currency what costs Zirivova.</summary>
    private static string Zirivova(int gems) => gems > 0 ? UICurrencyController.TicketsCurrency.StringIdVariable : "";

    /// <summary>An item that has an authored product needs no other.</summary>
    private void Add(int id, ProductObject product)
    {
        if (idsByItem.TryAdd((product.Inventory, product.InventoryId), id))
            Products.Add(id, product);
    }
}

/// <summary>What is authored of the trading catalogue, by number.</summary>
internal sealed class TradingRows
{
    /// <summary>
    /// Empty by default, so that without an authored file the catalogue still gets furniture,
    /// clothes and boxes.
    /// </summary>
    public Dictionary<int, ProductObject> Products { get; init; } = [];

    public Dictionary<int, ServiceObject> Services { get; init; } = [];
}
