namespace Marivel.Game.Items;

/// <summary>What part of a room a material covers.</summary>
public enum MaterialType
{
    Wallpaper = 0,
    Floor = 1,
    RoomBase = 2,
}
