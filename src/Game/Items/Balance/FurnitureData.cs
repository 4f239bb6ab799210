namespace Marivel.Game.Items;

/// <summary>The furniture as rows of numbers, by the number of the piece. They follow from the catalogue.</summary>
public sealed class FurnitureData
{
    public FurnitureData()
    {
        foreach (var item in WispItemsDatabase.GetAllItems())
            Data.TryAdd(item.ID, new FurnitureDataDefinition(item));
    }

    public ZellSerializableDictionary<int, FurnitureDataDefinition> Data { get; } = [];

    public FurnitureDataDefinition this[int id] => Data[id];
}

/// <summary>What a piece of furniture is worth.</summary>
public sealed class FurnitureDataDefinition(WispItemData item)
{
    public string Item_Name => item.DataName;

    public string Rarity => item.Rarity.ToString();

    public WispCurrencies Currency => item.Row.Gems > 0 ? WispCurrencies.Vudevad : WispCurrencies.RaraCoins;

    public int Cost => item.Row.Price;

    public int MaxInventoryAmount => item.GetInventoryItem().TopAmmountLimit;

    /// <summary>What the player gains with the piece.</summary>
    public int ExperienceBuy => item.Row.Experience;

    /// <summary>In coins.</summary>
    public int SellAmount => item.Row.SaleValue;

    public IReadOnlyList<ItemTag> ItemTags => item.Tags;

    /// <summary>Whether the piece may be a reward for a new level.</summary>
    public bool LvlReward => item.Row.Coins > 0;
}
