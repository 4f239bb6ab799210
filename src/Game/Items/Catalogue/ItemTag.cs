namespace Marivel.Game.Items;

/// <summary>What furniture is filtered by. Beds carry Entertainment, things of the bathroom Furniture.</summary>
public enum ItemTag
{
    None = 0,
    Rest = 3959,
    Tables = 5706,
    Entertainment = 2472,
    Windows = 5267,
    Doors = 7517,
    Shelves = 8982,
    Decor = 5238,
    Misc = 2877,
    Furniture = 5718,
}
