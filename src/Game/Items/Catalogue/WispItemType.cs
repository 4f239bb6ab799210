namespace Marivel.Game.Items;

/// <summary>Whether a piece of the catalogue stands in a room or covers it.</summary>
public enum WispItemType
{
    Placeable = 0,
    Material = 1,
}
