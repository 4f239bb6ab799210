namespace Marivel.Game.Items;

/// <summary>Whether somebody is on a piece or on a free cell beside it.</summary>
public enum PlaceableItemPivotType
{
    Placeable = 0,
    Multidirectional = 1,
}
