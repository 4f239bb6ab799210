using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>A room on the map, as it is furnished.</summary>
public sealed class RoomButton : Button
{
    private const float Zoom = 37;

    /// <param name="room">Floor × 4 + slot.</param>
    /// <param name="isHere">Whether the player is in it.</param>
    public RoomButton(int room, NRoomLayout layout, bool isHere)
        : base($"Room{room}")
    {
        Skin = isHere ? HousePlates.Here : HousePlates.Elsewhere;
        Padding = 0;
        Add(ModelRoom.Picture(layout, Zoom));
    }

    /// <summary>Lifts it over its neighbours.</summary>
    public void ShowOnTop() => SiblingIndex = int.MaxValue;

    protected override bool Covers(Vector2 point)
    {
        var (x, y) = (Math.Abs(point.X - Size.X / 2), Math.Abs(point.Y - Size.Y / 2));
        return x <= Size.X / 2 && y <= Size.Y / 2 - x / 2;
    }
}
