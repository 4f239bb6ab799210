using Marivel.Game.Items;

namespace Marivel.Game.People;

/// <summary>Everything that people can wear, as counted items.</summary>
internal static class Wardrobe
{
    private static readonly ClothesKept[] elsewhere = [.. Found.Each<ClothesKept>()];
    private static readonly PerRun<IReadOnlyList<ClothRow>> rows = new(() => Assets.Load<List<ClothRow>>("wardrobe") ?? []);

    public static IReadOnlyList<ClothRow> Rows => rows.Value;

    /// <summary>
    /// What may be drawn for an offer or a present: nothing that the player owns, that only visitors have, that belongs to a collection of this year
    /// or that is kept for something else.
    /// </summary>
    public static List<ProductObject> ForDraws() => Missing(static row => !row.Break);

    /// <summary>The same, and what only visitors have.</summary>
    public static List<ProductObject> ForVisitors() => Missing(static _ => true);

    public static InventoryRecordBase Record() => new()
    {
        InventoryType = eInventoryType.CharacterCloth,
        InventoryObjects = [.. Rows.Select(row => new InventoryItemBase { Id = row.Id, ObjectName = row.Name })],
    };

    private static List<ProductObject> Missing(Func<ClothRow, bool> isMeant)
    {
        HashSet<string> kept = [.. EventClothesData.All.Where(static collection => collection.IsRunningOrComing).SelectMany(static collection => collection.Clothes)];
        return
        [
            .. from row in Rows
               where isMeant(row) && !kept.Contains(row.Name)
               let cloth = TradingManager.TradingObject.GetProductByInventoryID(eInventoryType.CharacterCloth, row.Id, out _)
               where cloth.GetInventoryItem()?.IsUnlocked() == false && !elsewhere.Any(each => each.Hold(cloth))
               select cloth,
        ];
    }
}
