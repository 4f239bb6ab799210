using Marivel.Game.People;

namespace Marivel.Game.Items;

/// <summary>Finds counted items by kind and number or by id. Of equals the first holds.</summary>
public static class InventoriesRecord
{
    private static readonly PerRun<Registry> registry = new(() => new Registry());

    public static IReadOnlyList<InventoryRecordBase> GetInventoryList() => registry.Value.Records;

    public static InventoryRecordBase? GetInventoryDictionary(eInventoryType type) => registry.Value.ByType.GetValueOrDefault(type);

    public static InventoryItemBase? GetItemFromInventoryTypeAndId(eInventoryType type, int itemId) => GetInventoryDictionary(type)?.GetItemById(itemId);

    public static InventoryItemBase? GetItemFromGUID(Guid id) => registry.Value.ById.GetValueOrDefault(id);

    /// <summary>The id of the last item, which need not be the largest; 0 where there is none.</summary>
    public static int GetLastItemIdFromInventory(eInventoryType type) => GetInventoryDictionary(type)?.InventoryObjects.LastOrDefault()?.Id ?? 0;

    /// <summary>Records that are authored by themselves, then those that follow from clothes, furniture and surprise boxes.</summary>
    private sealed class Registry
    {
        public Registry()
        {
            Records = [.. Assets.LoadAll<InventoryRecordBase>("InventoryRecord"), Wardrobe.Record(), .. WispItemsDatabase.Sets.Select(set => set.Inventory), GachaBoxes.Record()];
            foreach (var record in Records)
            {
                ByType.TryAdd(record.InventoryType, record);
                foreach (var item in record.InventoryObjects)
                {
                    item.Type = record.InventoryType;
                    ById.TryAdd(item.SaveManagerId, item);
                }
            }
        }

        public IReadOnlyList<InventoryRecordBase> Records { get; }

        public Dictionary<eInventoryType, InventoryRecordBase> ByType { get; } = [];

        public Dictionary<Guid, InventoryItemBase> ById { get; } = [];
    }
}
