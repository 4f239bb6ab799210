using Marivel.Look.Art;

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
    NDateModifier? DateModifier = null,
    SetLook? Look = null);

/// <param name="Colors">Of the sections A to E, from the colours of its furniture.</param>
/// <param name="Signs">Three, for patterns.</param>
internal sealed record SetLook(IReadOnlyList<SKColor> Colors, IReadOnlyList<Emblem> Signs);
