using System.Text.Json;
using System.Text.RegularExpressions;
using Marivel.Game.Dates;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Where a room that is furnished by hand is kept.</summary>
/// <param name="Part">Its name in a file that holds several.</param>
internal sealed partial record RoomFile(string Folder, string Name, string? Part = null)
{
    public const string Showrooms = "Showrooms";

    private static readonly string[] folders = [Showrooms, "Rooms", EventRoomData.SavePathInResources];

    /// <summary>Only there are people.</summary>
    public bool IsDate => Folder == EventRoomData.SavePathInResources;

    public bool Exists => File.Exists(Place);

    private string Place => Assets.File($"{Folder}/{Name}.json");

    public static IReadOnlyList<RoomFile> All() =>
    [
        .. from folder in folders
           from file in Directory.EnumerateFiles(Assets.File(folder), "*.json").Order(StringComparer.Ordinal)
           from room in RoomsIn(folder, file)
           select room,
    ];

    /// <summary>A name is never a path.</summary>
    public static bool IsName(string name) => Fine.IsMatch(name);

    /// <exception cref="JsonException">Something in it is not as it should be.</exception>
    public RoomText Read() => new(File.ReadAllBytes(Place), Part);

    public void Write(string text) => SafeFile.Write(Place, text);

    public override string ToString() => $"{Folder}/{(Name == "" ? "New" : Name)} {Part}".TrimEnd();

    private static IReadOnlyList<RoomFile> RoomsIn(string folder, string file)
    {
        var whole = new RoomFile(folder, Path.GetFileNameWithoutExtension(file));
        try
        {
            var parts = RoomText.PartsOf(File.ReadAllBytes(file));
            return parts.Count == 0 ? [whole] : [.. parts.Select(part => whole with { Part = part })];
        }
        catch (JsonException)
        {
            // Whoever opens it learns what is wrong.
            return [whole];
        }
    }

    [GeneratedRegex(@"\A[A-Za-z0-9_-]+\z")]
    private static partial Regex Fine { get; }
}

/// <summary>All rooms that are furnished by hand.</summary>
internal sealed class EventRoomCreatorRoomsDropdown : DropDown
{
    private IReadOnlyList<RoomFile> rooms = [];

    public EventRoomCreatorRoomsDropdown()
        : base("Rooms")
    {
        Skin = Workshop.DropDown;
        Width = 380;
        SetSelectedRoom(RoomFile.All()[0]);
    }

    public RoomFile SelectedRoom => rooms[Index];

    /// <summary>Lists what there is by now. A new room has no file yet.</summary>
    public void SetSelectedRoom(RoomFile room)
    {
        var all = RoomFile.All();
        rooms = all.Contains(room) ? all : [.. all, room];
        Options = [.. rooms.Select(static each => $"{each}")];
        SetSilently(rooms.Index().First(each => each.Item == room).Index);
    }
}
