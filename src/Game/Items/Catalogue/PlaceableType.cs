namespace Marivel.Game.Items;

/// <summary>The layer of a room that a piece takes up.</summary>
public enum PlaceableType
{
    Floor = 0,
    Carpet = 1,
    Wall = 2,
}
