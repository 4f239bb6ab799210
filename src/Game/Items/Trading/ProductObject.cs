namespace Marivel.Game.Items;

/// <summary>A counted item with a price.</summary>
public sealed class ProductObject : GenericObject
{
    public eInventoryType Inventory { get; init; }

    public int InventoryId { get; init; }

    /// <summary>What one is worth in coins when the player sells it.</summary>
    public int SellAmmount { get; init; }

    /// <summary>Whether it may be offered again once the player owns it.</summary>
    public bool IsRenewable { get; init; }

    /// <summary>A name that replaces the counted item's.</summary>
    public string? Currname { get; init; }

    public string Name => Currname ?? GetInventoryItem()?.ObjectName ?? "";

    public InventoryItemBase? GetInventoryItem() => InventoriesRecord.GetItemFromInventoryTypeAndId(Inventory, InventoryId);

    /// <summary>False when the player can part with fewer. The purse shows the coins once <see cref="UICurrencyController.Fly"/> was called for them.</summary>
    public bool SellItem(int amount)
    {
        if (amount < 1 || GetInventoryItem() is not { } item || item.Spare < amount)
            return false;
        item.AddPersistent(-amount);
        UICurrencyController.Receive(WispCurrencies.RaraCoins, amount * SellAmmount);
        return true;
    }
}
