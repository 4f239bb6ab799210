/*
 * Answers questions about one kind's items by scanning their list and reading amounts from the
 * save at each call. Ownership checks look the item up by id first, while additions go straight to
 * the item passed in.
 */
namespace Marivel.Game.Items;

/// <summary>All counted items of one kind. Where two items share an id, the first one's amount counts for both.</summary>
public sealed class InventoryRecordBase
{
    public eInventoryType InventoryType { get; init; }

    public IReadOnlyList<InventoryItemBase> InventoryObjects { get; init; } = [];

    public bool IsItemUnlocked(int itemId) => GetItemById(itemId)?.IsUnlocked() ?? false;

    /// <summary>
    /// An unknown id gives 0, just like an item that isn't owned.
    /// </summary>
    public int ItemAmmount(int itemId) => GetItemById(itemId)?.GetUnitsFromSaveManager() ?? 0;

    public int GetTotalItems() => InventoryObjects.Count;

    /// <summary>
    /// A negative amount counts as unlocked too, as only 0 means not owned.
    /// </summary>
    public List<InventoryItemBase> GetUnlockedItems() => Where(item => IsItemUnlocked(item.Id));

    /// <summary>
    /// Reading an id that isn't authored fixes it from the item's current type, so the type must be
    /// set before this is called.
    /// </summary>
    public bool ItemGuidExists(Guid id) => InventoryObjects.Any(item => item.SaveManagerId == id);

    public void AddAmmountToItem(int ammount, InventoryItemBase item) => item.AddPersistent(ammount);

    /// <summary>In the record's order, each item once.</summary>
    public List<InventoryItemBase> GetItemsByIds(IReadOnlyCollection<int> ids) => Where(item => ids.Contains(item.Id));

    /// <summary>How many items there are still to get.</summary>
    public int ItemsToShowAmmount() => InventoryObjects.Count(item => item.TopAmmountLimit > 0 && !IsItemUnlocked(item.Id));

    public List<InventoryItemBase> GetConsumableItems() => Where(item => item.TopAmmountLimit > 1);

    public InventoryItemBase? GetItemById(int id) => InventoryObjects.FirstOrDefault(item => item.Id == id);

    public InventoryItemBase? GetItemByName(string name) => InventoryObjects.FirstOrDefault(item => item.ObjectName == name);

    public List<InventoryItemBase> GetUniqueUnpurchasedItems() => Where(item => item.TopAmmountLimit == 1 && !IsItemUnlocked(item.Id));

    /// <summary>
    /// Ids 4, 9 and 7 give 9; an empty record gives 0.
    /// </summary>
    public int GetTopId() => InventoryObjects.Select(item => item.Id).DefaultIfEmpty(0).Max();

    private List<InventoryItemBase> Where(Func<InventoryItemBase, bool> holds) => [.. InventoryObjects.Where(holds)];
}
