namespace Marivel.Game.Items;

/// <summary>A store: which products and services it has, and its own rules on top of theirs.</summary>
/// <remarks>A position counts within the store, an id within the whole trading catalogue.</remarks>
public sealed partial class NStoreObject
{
    internal const int FirstFurnitureStore = 1000;

    public int IdStore { get; init; }

    public string StoreName { get; init; } = "NewStore";

    /// <summary>Rules for the whole store.</summary>
    public IReadOnlyList<NEconomyModifier> StoreModifier { get; init; } = [];

    public int MinNumberOfCheapItems { get; init; } = 1;

    public int NumberOfShowedItems { get; init; } = 3;

    public int RestockTimeInSeconds { get; init; } = 5;

    /// <summary>The ids of its products.</summary>
    public IReadOnlyList<int> ItemIds { get; init; } = [];

    /// <summary>The ids of its services.</summary>
    public IReadOnlyList<int> ServicesIds { get; init; } = [];

    /// <summary>Rules for single products, by their position here.</summary>
    public Dictionary<int, IReadOnlyList<NEconomyModifier>> Modifiers { get; init; } = [];

    /// <summary>Rules for single services, by their position here.</summary>
    public Dictionary<int, IReadOnlyList<NEconomyModifier>> ServicesModifiers { get; init; } = [];

    public string StorePref => $"StoreReload_{IdStore}";

    private static TradingObject Catalogue => TradingManager.TradingObject;

    /// <summary>Any product of the catalogue, whether this store has it or not.</summary>
    public ProductObject? GetProduct(int id) => Catalogue.GetProduct(id);

    /// <summary>The product's id, or -1.</summary>
    public int GetIndexOfProduct(ProductObject product) => Catalogue.GetProductIndex(product);

    public eInventoryType? GetInventoryType(int position) => ProductAt(position)?.Inventory;

    public InventoryItemBase? GetInventoryItem(int position) => ProductAt(position)?.GetInventoryItem();

    public ServiceObject? GetService(int position) => position >= 0 && position < ServicesIds.Count ? Catalogue.GetService(ServicesIds[position]) : null;

    /// <param name="position">-1 when the catalogue has the product but this store does not.</param>
    public ProductObject? GetProductByInventoryID(eInventoryType type, int itemId, out int position)
    {
        var product = Catalogue.GetProductByInventoryID(type, itemId, out var id);
        position = PositionOf(id);
        return product;
    }

    /// <inheritdoc cref="GetProductByInventoryID"/>
    public ProductObject? GetProductByGUID(Guid itemGuid, out int position)
    {
        var product = Catalogue.GetProductByGUID(itemGuid, out var id);
        position = PositionOf(id);
        return product;
    }

    public ProductObject? GetProductByName(string name) => Catalogue.GetProductByName(name, out _);

    public List<ProductObject> GetAllProducts() => [.. ItemIds.Select(GetProduct).OfType<ProductObject>()];

    public List<ServiceObject> GetAllServices() => [.. ServicesIds.Select(Catalogue.GetService).OfType<ServiceObject>()];

    public List<InventoryItemBase> GetAllInventoryItems() => [.. GetAllProducts().Select(product => product.GetInventoryItem()).OfType<InventoryItemBase>()];

    /// <summary>Those that the player owns.</summary>
    public List<ProductObject> GetUnlockedProducts() => [.. GetAllProducts().Where(IsOwned)];

    private static bool IsOwned(ProductObject product) => product.GetInventoryItem()?.IsUnlocked() ?? false;

    private int PositionOf(int id) => ItemIds.ToList().IndexOf(id);

    private ProductObject? ProductAt(int position) => position >= 0 && position < ItemIds.Count ? GetProduct(ItemIds[position]) : null;
}
