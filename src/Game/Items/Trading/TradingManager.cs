using Marivel.Game.People;

namespace Marivel.Game.Items;

/// <summary>The trading catalogue and all stores.</summary>
public static class TradingManager
{
    /// <summary>The store that lists every piece of furniture that is for sale.</summary>
    public const string AllItemsStore = "AllItemsStore";

    /// <summary>The store that lists all that people can wear. Some look for it by the second half of its name.</summary>
    public const string AllClothesStore = "All_CharacterClothStore";

    private const string Catalogue = "Stores/Trading";

    private static readonly PerRun<TradingObject> tradingObject = new(Load);
    private static readonly PerRun<IReadOnlyList<NStoreObject>> stores = new(
        () => [.. Assets.LoadAll<NStoreObject>("Stores"), .. FurnitureStores(), ClothesStore(), GachaBoxes.MakeStore()]);

    public static TradingObject TradingObject => tradingObject.Value;

    /// <summary>The authored stores by the names of their files, then those that follow from the furniture sets.</summary>
    public static IReadOnlyList<NStoreObject> Stores => stores.Value;

    public static IEnumerable<string> StoreNames => Stores.Select(store => store.StoreName);

    public static NStoreObject? GetStore(string name) => Stores.FirstOrDefault(store => store.StoreName == name);

    public static NStoreObject? GetStore(int position) => Stores.ElementAtOrDefault(position);

    /// <summary>The store's position, or -1.</summary>
    public static int GetStoreIndex(string name) => StoreNames.ToList().IndexOf(name);

    private static TradingObject Load()
    {
        var authored = Assets.Load<TradingRows>(Catalogue);
        if (authored is null)
            Log.Error("The trading file don't exist!");
        return new TradingObject(authored ?? new TradingRows());
    }

    private static IEnumerable<NStoreObject> FurnitureStores() =>
        WispItemsDatabase.Sets.Where(set => set.ReadyForBuild).Select(set => Store(set.ID, set.DataName, set.Items))
            .Prepend(Store(0, AllItemsStore, WispItemsDatabase.GetAllItems()));

    private static NStoreObject ClothesStore() => new()
    {
        IdStore = NStoreObject.FirstFurnitureStore - 1,
        StoreName = AllClothesStore,
        ItemIds = [.. Wardrobe.Rows.Select(static row =>
        {
            TradingObject.GetProductByInventoryID(eInventoryType.CharacterCloth, row.Id, out var id);
            return id;
        })],
    };

    private static NStoreObject Store(int number, string name, IEnumerable<WispItemData> items) => new()
    {
        IdStore = NStoreObject.FirstFurnitureStore + number,
        StoreName = name,
        ItemIds = [.. items.Where(item => item.Row.IsForSale).Select(item => item.ID)],
    };
}
