using Marivel.Game.Items;

namespace Marivel.Game.People;

/// <summary>Clothes as rows of numbers, by their number. They follow from the wardrobe.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ClothingData
{
    private ClothingData(ClothSelectionType type)
    {
        foreach (var row in Wardrobe.Rows.Where(row => OutfitSlot.Of(type).Holds(row.Name)))
            Data.Add(row.Id, new ClothingDataDefinition(row));
    }

    public static ClothingData HairColorData => new(ClothSelectionType.HairColor);

    public static ClothingData HairStyleData => new(ClothSelectionType.HairStyle);

    public static ClothingData HatData => new(ClothSelectionType.Hat);

    public static ClothingData AccessoriesData => new(ClothSelectionType.Item);

    public static ClothingData FaceDecoData => new(ClothSelectionType.FaceDeco);

    public static ClothingData PantsData => new(ClothSelectionType.Pants);

    public static ClothingData ShirtsData => new(ClothSelectionType.Shirt);

    public static ClothingData SkinColorData => new(ClothSelectionType.SkinColor);

    public ZellSerializableDictionary<int, ClothingDataDefinition> Data { get; } = [];

    public ClothingDataDefinition this[int id] => Data[id];
}

/// <summary>What a piece of clothing is worth.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ClothingDataDefinition
{
    private readonly ClothRow row;

    internal ClothingDataDefinition(ClothRow row) => this.row = row;

    public string Item_Name => row.Name;

    public WispCurrencies Currency => row.Gems > 0 ? WispCurrencies.Vudevad : WispCurrencies.RaraCoins;

    public int Cost => row.Price;

    /// <summary>Follows from the price.</summary>
    public string Rarity => $"{(row.Gems > 0 ? WispItemRarity.Legendary : row.Coins > 300 ? WispItemRarity.Epic : row.Coins > 150 ? WispItemRarity.Rare : WispItemRarity.Common)}";

    /// <summary>Where it is sold.</summary>
    public string TradingStores => TradingManager.AllClothesStore;

    public int MaxInventoryAmount => InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.CharacterCloth, row.Id)?.TopAmmountLimit ?? 0;
}
