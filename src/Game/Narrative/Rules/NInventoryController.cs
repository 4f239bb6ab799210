using Marivel.Game.Items;

namespace Marivel.Game.Narrative;

/// <summary>An item of the older store, which keeps its amounts in preferences.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record NInventoryItem(
    int ItemId, eInventoryType InventoryType, bool Consumable = true, bool Sellable = true, float TopLimit = 1, bool ReStockable = true, int BaseCost = 1)
{
    public bool IsUnique => (int)TopLimit == 1;
}

/// <summary>Tells what is owned of the older store's items of one kind. An item's number is also its position.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class NInventoryController(eInventoryType type)
{
    private readonly IReadOnlyList<NInventoryItem> items = Assets.LoadAll<NInventoryItem>($"ScriptableObjects/Inventory/{type}");

    private static Preferences Preferences => Device.Current.Preferences;

    public bool IsItemUnlocked(int itemId) => Preferences.Has(Key(itemId));

    public int GetItemAmmount(int itemId) => GetItem(itemId) is { } item ? (int)Math.Clamp(Preferences.GetInt(Key(itemId)), 0, item.TopLimit) : 0;

    public NInventoryItem? GetItem(int index) => items.ElementAtOrDefault(index);

    private static string Key(int itemId) => $"INVENTORY_ITEM_{itemId}";
}
