using Marivel.Game.Items;

namespace Marivel.Game.Dates;

/// <summary>Something that can be won at the end of a date.</summary>
public abstract class EventRoomPrize
{
    /// <summary>Whether it exists and the player doesn't have it yet.</summary>
    public abstract bool IsAvailableForUnlock();
}

/// <summary>A piece of furniture, of which one can have many.</summary>
public sealed class EventRoomItemPrize(WispItemData? itemData) : EventRoomPrize
{
    public WispItemData? ItemData => itemData;

    public override bool IsAvailableForUnlock() => itemData?.GetInventoryItem().IsUnlocked() == false;
}

/// <summary>Something to wear.</summary>
/// <param name="inventoryItemID">−1 for nothing.</param>
public sealed class EventRoomClothPrize(int inventoryItemID) : EventRoomPrize
{
    public int InventoryItemID => inventoryItemID;

    public InventoryItemBase? GetInventoryItem() =>
        inventoryItemID < 0 ? null : InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.CharacterCloth, inventoryItemID);

    /// <summary>As stores know it.</summary>
    public ProductObject? Product =>
        GetInventoryItem() is null ? null : TradingManager.TradingObject.GetProductByInventoryID(eInventoryType.CharacterCloth, inventoryItemID, out _);

    public override bool IsAvailableForUnlock() => GetInventoryItem()?.IsUnlocked() == false;
}

/// <summary>A prize as it is authored: the name of a piece or of a garment.</summary>
public sealed record PrizeRow(string? Piece = null, string? Cloth = null)
{
    internal EventRoomPrize Prize => Piece is not null
        ? new EventRoomItemPrize(WispItemsDatabase.GetAllItems().Find(item => item.DataName == Piece))
        : new EventRoomClothPrize(InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)?.GetItemByName(Cloth ?? "")?.Id ?? -1);
}
