namespace Marivel.Game.Items;

/// <summary>The copy of the stock that changes while a room is being furnished. Nothing of it is kept unless the room is saved.</summary>
public static partial class UserInventoryController
{
    private const int Plenty = 99;

    private static readonly PerSave<Dictionary<Guid, UserInventoryItem>> editInventory = new(() => []);

    public static void BeginEditInventory() => editInventory.Value = Copy(stock.Value);

    public static List<Guid> GetEditInventoryItemsIds() => [.. editInventory.Value.Keys];

    public static UserInventoryItem? GetEditItem(Guid id) => editInventory.Value.GetValueOrDefault(id);

    public static void ModifyEditItem(Guid id, int total, int left)
    {
        if (GetEditItem(id) is { } item)
        {
            item.Total = total;
            item.Left = left;
        }
        else
            editInventory.Value.Add(id, new UserInventoryItem(id, total, left));
    }

    /// <inheritdoc cref="ModifyItemSkippingSafetyMeasures"/>
    public static void ModifyEditItemSkippingSafetyMeasures(Guid id, int total, int left)
    {
        if (IsMainScene)
        {
            Log.Error("<color=orange>[MV] UserInventoryController -> ModifyEditItemSkippingSafetyMeasures()</color>");
            Log.Error("<color=orange>[MV] Ignoring safety measures. If you are getting unexpected behavior with items, like cloning, check here.</color>");
        }
        ModifyEditItem(id, total, left);
    }

    public static void SetEditItemOnRoom(Guid id) => GetEditItem(id)?.TryPlace();

    /// <summary>No more come back than the stock says the player owns.</summary>
    public static void ReturnEditItemToInventory(Guid id) => GetEditItem(id)?.TryReturn(GetItem(id)?.Total ?? 0);

    public static void RemoveFromEditItemTotal(Guid id, int amount)
    {
        if (GetEditItem(id) is not { } item)
            return;
        item.Total = Math.Max(0, item.Total - amount);
        item.Left = Math.Min(item.Total, item.Left);
    }

    /// <summary>The copy becomes the stock. Where none was begun, the stock stays as it is.</summary>
    public static void SaveFromEdit()
    {
        if (editInventory.Value.Count == 0)
            return;
        stock.Value = Copy(editInventory.Value);
        Save();
    }

    /// <summary>A copy with plenty of every piece of a set, for those who furnish rooms by hand.</summary>
    public static void UnlockAllInSet(int setId) =>
        editInventory.Value = (WispItemsDatabase.GetSetByID(setId)?.Items ?? []).DistinctBy(item => item.Guid)
            .ToDictionary(item => item.Guid, item => new UserInventoryItem(item.Guid, Plenty, Plenty));
}
