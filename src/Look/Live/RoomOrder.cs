using Marivel.Host;

namespace Marivel.Look;

/// <summary>Places and orders in a room, which sorts as a group of its own.</summary>
public static class RoomOrder
{
    public const int Side = 7, Cells = Side * Side;

    public const int Floor = -100, Rugs = -90, Shadows = -80, Sun = -70, Walls = -60, WallShadows = -50;

    /// <summary>The front corner of a cell, from the front corner of the room.</summary>
    public static Vector2 Place(float x, float y) => new((x - y) / 2, (x + y) / 4);

    /// <summary>Nearer cells have higher orders; there is room for two things between neighbours.</summary>
    public static int Of(int x, int y, int cells = Cells) => (cells - (x + 1) * (y + 1)) * 3;
}
