namespace Marivel.Game.Items;

/// <summary>The furniture that the player owns, and the copy of it that changes while a room is being furnished.</summary>
public static partial class UserInventoryController
{
    private const string CollectionName = "User";
    private const string VariableName = "UserInventory";

    private static readonly PerSave<Dictionary<Guid, UserInventoryItem>> stock = new(Read);

    /// <summary>Reads the stock anew.</summary>
    public static void Init()
    {
        stock.Drop();
        Count();
    }

    public static void Save()
    {
        Write(stock.Value.Values);
        Count();
        // Those that stand in rooms are no news.
        foreach (var (id, _) in stock.Value.Where(static item => item.Value.Left == 0))
            WispItemsDatabase.GetItemByGuid(id)?.IsNew = false;
    }

    public static List<Guid> GetInventoryItemsIds() => [.. stock.Value.Keys];

    public static int GetInventoryCount() => stock.Value.Count;

    public static bool InventoryContainsId(Guid id) => stock.Value.ContainsKey(id);

    public static UserInventoryItem? GetItem(Guid id) => stock.Value.GetValueOrDefault(id);

    /// <summary>Neither number falls below zero.</summary>
    public static void RemoveFromItem(Guid id, int total, int left)
    {
        if (GetItem(id) is not { } item)
            return;
        item.Total = Math.Max(0, item.Total - total);
        item.Left = Math.Max(0, item.Left - left);
        Save();
    }

    public static void ModifyItem(Guid id, int total, int left)
    {
        if (GetItem(id) is { } item)
        {
            item.Total = total;
            item.Left = left;
        }
        Save();
    }

    /// <summary>For tutorials, which put the stock into a known state whatever stands in the rooms.</summary>
    public static void ModifyItemSkippingSafetyMeasures(Guid id, int total, int left)
    {
        if (IsMainScene)
            Log.Error("<color=orange>[MV] Ignoring safety measures. If you are getting unexpected behavior with items, like cloning, check here!</color>");
        ModifyItem(id, total, left);
    }

    public static void SetItemOnRoom(Guid id)
    {
        if (GetItem(id) is { } item && item.TryPlace())
            Save();
    }

    public static void ReturnItemToInventory(Guid id)
    {
        if (GetItem(id) is { } item && item.TryReturn(item.Total))
            Save();
    }

    /// <summary>Takes back a piece that a room lost by itself, also into the copy of a room that is being furnished meanwhile.</summary>
    public static void Refund(Guid id)
    {
        ReturnEditItemToInventory(id);
        ReturnItemToInventory(id);
    }

    public static void EraseItem(Guid id)
    {
        if (stock.Value.Remove(id))
            Save();
    }

    /// <summary>Counts every piece as standing in no room.</summary>
    public static void Restore()
    {
        foreach (var item in stock.Value.Values.Where(item => item.Total > 0))
            item.Left = item.Total;
        Save();
    }

    /// <summary>
    /// Only counted pieces call this, so that nothing can arrive twice or not at all.
    /// The copy that is being edited gets them too, since it may replace the stock.
    /// </summary>
    private static void AddToItem(Guid id, int total, int left)
    {
        Add(stock.Value);
        if (editInventory.Value.Count > 0)
            Add(editInventory.Value);
        Save();

        void Add(Dictionary<Guid, UserInventoryItem> items)
        {
            if (items.GetValueOrDefault(id) is { } item)
            {
                item.Total += total;
                item.Left += left;
            }
            else
                items.Add(id, new UserInventoryItem(id, total, left));
        }
    }

    /// <summary>The stock decides how many of a piece the player owns, whoever asks.</summary>
    private static void Count()
    {
        foreach (var piece in Pieces)
        {
            var total = GetItem(piece.SaveManagerId)?.Total ?? 0;
            if (piece.GetUnitsFromSaveManager() != total)
                SaveManager.SetPersistentVariable(piece.SaveManagerId, total);
        }
    }

    private static IEnumerable<InventoryItemBase> Pieces => WispItemsDatabase.Sets.SelectMany(static set => set.Inventory.InventoryObjects);

    private static bool IsMainScene => Scenes.Active.Name == "Main";

    private static Dictionary<Guid, UserInventoryItem> Read()
    {
        var saved = SavedRecord.Read<UserInventoryData>(CollectionName, VariableName);
        if (saved is null)
            return Recount();
        var items = new Dictionary<Guid, UserInventoryItem>();
        foreach (var item in saved.Items)
            items.TryAdd(item.GUID, item);
        return items;
    }

    /// <summary>Where the save lost the stock, the counted items and the rooms still know what was in it.</summary>
    private static Dictionary<Guid, UserInventoryItem> Recount()
    {
        var items = Pieces
            .Select(static piece => (Id: piece.SaveManagerId, Total: piece.GetUnitsFromSaveManager()))
            .Where(static owned => owned.Total > 0)
            .ToDictionary(static owned => owned.Id, static owned => new UserInventoryItem(owned.Id, owned.Total, owned.Total));
        foreach (var placed in PiecesInUse.All())
            items.GetValueOrDefault(placed.Guid)?.TryPlace();
        Write(items.Values);
        return items;
    }

    private static void Write(IEnumerable<UserInventoryItem> items) =>
        SaveManager.SetPersistentVariable(CollectionName, VariableName, Json.Write(new UserInventoryData { Items = [.. items] }));

    private static Dictionary<Guid, UserInventoryItem> Copy(Dictionary<Guid, UserInventoryItem> items) =>
        items.ToDictionary(item => item.Key, item => new UserInventoryItem(item.Key, item.Value.Total, item.Value.Left));
}
