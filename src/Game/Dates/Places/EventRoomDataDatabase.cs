namespace Marivel.Game.Dates;

/// <summary>All places for dates.</summary>
public static class EventRoomDataDatabase
{
    private static readonly PerRun<IReadOnlyList<EventRoomData>> rooms = new(static () =>
    [
        .. from file in Directory.EnumerateFiles(Assets.File(EventRoomData.SavePathInResources), "*.json").Order(StringComparer.Ordinal)
           let name = Path.GetFileNameWithoutExtension(file)
           select Assets.Load<EventRoomData>($"{EventRoomData.SavePathInResources}/{name}")! with { RoomName = name },
    ]);

    public static IReadOnlyList<EventRoomData> Rooms => rooms.Value;

    public static EventRoomData? FindRoomByName(string name) => Rooms.FirstOrDefault(room => room.RoomName == name);

    public static EventRoomData? FindRoomByUniqueID(string? id) => Rooms.FirstOrDefault(room => room.UniqueID == id);
}
