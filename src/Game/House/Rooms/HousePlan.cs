namespace Marivel.Game.House;

/// <summary>The walls of a room that are shown at full height; the others are low.</summary>
public enum RoomWalls
{
    None,
    Both,
    LeftOnly,
    RightOnly,
}

/// <summary>How the rooms of a floor lie: the first in front, then right, left and at the back.</summary>
public static class HousePlan
{
    public const int RoomsOfFloor = 4;
    public const int MaxHouseRooms = 32;
    public const int Floors = MaxHouseRooms / RoomsOfFloor;

    /// <summary>A room with its walls, without the sky: the middle of the view and half its height.</summary>
    public static readonly (Vector2 Middle, float Size) OneRoom = (new(0, 2.75f), 4);

    private static readonly Cell[] corners = [new(0, 0), new(7, 0), new(0, 7), new(7, 7)];

    /// <summary>The front corner of a room.</summary>
    public static Vector2 PlaceOf(int slot) => RoomOrder.Place(corners[slot].X, corners[slot].Y);

    /// <summary>Finds a cell before a room in the room that lies there, if there is one.</summary>
    public static (int Slot, Cell Cell) CellBefore(int slot, Cell cell)
    {
        var place = corners[slot] + cell;
        var found = Array.FindLastIndex(corners, corner => corner.X <= place.X && corner.Y <= place.Y);
        return found < 0 ? (slot, cell) : (found, new Cell(place.X - corners[found].X, place.Y - corners[found].Y));
    }

    /// <summary>A cell of another room, counted from this one.</summary>
    public static Cell CellFrom(int slot, int other, Cell cell) => corners[other] + cell + new Cell(-corners[slot].X, -corners[slot].Y);

    /// <summary>Nearer rooms are drawn over those behind them.</summary>
    public static int OrderOf(int slot) => slot switch { 0 => 2, 3 => 0, _ => 1 };

    /// <summary>The walls of a room that is not selected: those towards the outside.</summary>
    public static RoomWalls WallsOf(int slot, int roomsOnFloor) => (roomsOnFloor, slot) switch
    {
        (1, _) => RoomWalls.Both,
        (2, 0) => RoomWalls.LeftOnly,
        (2, 1) => RoomWalls.Both,
        (2, _) => RoomWalls.LeftOnly,
        (3, 1 or 2) => RoomWalls.Both,
        (4, 1) => RoomWalls.RightOnly,
        (4, 2) => RoomWalls.LeftOnly,
        (4, 3) => RoomWalls.Both,
        _ => RoomWalls.None,
    };

    /// <summary>The room next door to the upper right (0), upper left, lower right or lower left (3), if there is one.</summary>
    public static int? Next(int slot, int direction, int roomsOnFloor)
    {
        var along = direction is 0 or 3 ? 1 : 2;
        var leads = direction < 2 == ((slot & along) == 0);
        return leads && (slot ^ along) < roomsOnFloor ? slot ^ along : null;
    }

    /// <summary>From where all rooms of a floor are seen well between the bars: the middle of the view and half its height.</summary>
    public static (Vector2 Middle, float Size) ViewOf(int roomsOnFloor) => roomsOnFloor switch
    {
        1 => (new(0, 3.4f), 4.75f),
        2 => (new(1.75f, 3.85f), 4.7f),
        3 => (new(0, 3.85f), 4.9f),
        _ => (new(0, 4.45f), 5.4f),
    };

    /// <summary>How high the moon stands, so that it is seen beside the roof.</summary>
    public static float MoonOver(int roomsOnFloor) => roomsOnFloor < RoomsOfFloor ? 7.45f : 8.8f;

    /// <summary>How many rooms a floor has; the first always counts as one.</summary>
    public static int RoomsOn(int floor, int totalRooms) => Math.Clamp(totalRooms - RoomsOfFloor * floor, 1, RoomsOfFloor);

    /// <summary>Floors with at least one room.</summary>
    public static int FloorsWith(int totalRooms) => (totalRooms + RoomsOfFloor - 1) / RoomsOfFloor;
}
