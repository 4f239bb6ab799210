namespace Marivel.Game.Items;

/// <summary>An authored set of furniture.</summary>
/// <param name="Inventory">The kind under which its pieces are counted.</param>
internal sealed record FurnitureSetRow(
    int Id,
    string Guid,
    string DataName,
    eInventoryType Inventory,
    IReadOnlyList<FurnitureRow> Items,
    WispSetType SetType = WispSetType.Normal,
    bool ReadyForBuild = true,
    int PlayerLevelRequired = 1,
    NDateModifier? DateModifier = null);
