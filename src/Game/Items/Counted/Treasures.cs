namespace Marivel.Game.Items;

/// <summary>Counted things that are found and swapped rather than bought.</summary>
public static class Treasures
{
    /// <summary>The name of its icon is its own.</summary>
    public static string IconOf(InventoryItemBase item) => item.ObjectName.ToLowerInvariant();

    /// <summary>The one with this icon.</summary>
    public static InventoryItemBase? Named(string icon) =>
        InventoriesRecord.GetInventoryDictionary(eInventoryType.Items)?.InventoryObjects.FirstOrDefault(item => IconOf(item) == icon);

    /// <summary>Whose amount the variable is; null for money.</summary>
    public static InventoryItemBase? PaidWith(Guid currency) =>
        InventoriesRecord.GetItemFromGUID(currency) is { Type: eInventoryType.Items } item ? item : null;
}
