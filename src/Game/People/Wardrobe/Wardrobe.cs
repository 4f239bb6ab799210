using Marivel.Game.Items;

namespace Marivel.Game.People;

/// <summary>Everything that people can wear, as counted items.</summary>
internal static class Wardrobe
{
    private static readonly PerRun<IReadOnlyList<ClothRow>> rows = new(() => Assets.Load<List<ClothRow>>("wardrobe") ?? []);

    public static IReadOnlyList<ClothRow> Rows => rows.Value;

    public static InventoryRecordBase Record() => new()
    {
        InventoryType = eInventoryType.CharacterCloth,
        InventoryObjects = [.. Rows.Select(row => new InventoryItemBase { Id = row.Id, ObjectName = row.Name })],
    };
}
