namespace Marivel.Game.Items;

internal enum FurnitureLayer
{
    Floor,
    Carpet,
    Wall,
    Wallpaper,
    FloorTile,
}

/// <summary>One authored piece of furniture. All else that the game knows of it, such as its size, follows from its recipe and the texts.</summary>
/// <param name="Number">Unique in the whole catalogue and fixed for good, like the id of the piece and its GUID: saves hold them.</param>
/// <param name="Id">The name of its recipe and of its pictures.</param>
/// <param name="Guid">32 digits.</param>
/// <param name="Height">How high a wall piece hangs, in cells.</param>
/// <param name="Coins">Its price, unless it is paid in gems. Without either it is not for sale.</param>
internal sealed record FurnitureRow(
    int Number,
    string Id,
    string Guid,
    FurnitureLayer Layer,
    float Height,
    WispItemRarity Rarity,
    ItemTag Tag,
    int Coins,
    int Gems,
    PivotRow[]? Pivots)
{
    /// <summary>The least that a gem brings when it is exchanged.</summary>
    public const int CoinsForGem = 100;

    private const int SalePercent = 40;

    public bool IsForSale => Coins + Gems > 0;

    public int Price => Gems > 0 ? Gems : Coins;

    /// <summary>Always in coins.</summary>
    public int SaleValue => (Gems * CoinsForGem + Coins) * SalePercent / 100;

    public int Experience => Rarity switch
    {
        WispItemRarity.Common => 5,
        WispItemRarity.Rare => 10,
        WispItemRarity.Epic => 20,
        _ => 40,
    };
}

/// <param name="Name">Fixed for good: saves hold it.</param>
internal sealed record PivotRow(string Name, PlaceableItemPivotType Type, ActivityTag[] Tags);
