namespace Marivel.Look;

/// <summary>Places and orders in a room, which sorts as a group of its own.</summary>
public static class RoomOrder
{
    public const int Side = 7;

    public const int Floor = -100, Rugs = -90, Shadows = -80, Sun = -70, Walls = -60, WallShadows = -50, OnSurfaces = -49, AboveAll = 1000;

    /// <summary>The front corner of a cell, from the front corner of the room.</summary>
    public static Vector2 Place(float x, float y) => new((x - y) / 2, (x + y) / 4);

    /// <summary>The way back from <see cref="Place"/>.</summary>
    public static Vector2 CellAt(Vector2 place) => new(2 * place.Y + place.X, 2 * place.Y - place.X);

    /// <summary>What hangs on a wall lies above its shadow and behind all that stands on the floor.</summary>
    public static int OnWall(int x, int y) => -(x + 1) * (y + 1);
}
