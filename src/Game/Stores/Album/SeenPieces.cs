using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Remembers which pieces the album has shown in their colours.</summary>
internal static class SeenPieces
{
    private static readonly PersistentVariable<string> seen = PersistentVariable.Of("User", "AlbumSeenPieces", "");

    /// <summary>Those of a set that arrived since its page was opened last. From now on they are known.</summary>
    public static HashSet<WispItemData> TakeNew(WispSetData set)
    {
        HashSet<string> known = [.. seen.Value.Split(',', StringSplitOptions.RemoveEmptyEntries)];
        HashSet<WispItemData> arrived = [.. set.Items.Where(item => item.GetUserInventoryTotal() > 0 && known.Add($"{item.ID}"))];
        if (arrived.Count > 0)
            seen.Value = string.Join(',', known);
        return arrived;
    }
}
