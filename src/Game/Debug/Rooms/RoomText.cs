using System.Text;
using System.Text.Json;
using Marivel.Game.Dates;
using Marivel.Game.House;

namespace Marivel.Game.Debug;

/// <summary>The text of a room that is furnished by hand. Only its pieces, papers and people are ever written anew; all else stays as somebody wrote it.</summary>
internal sealed class RoomText
{
    private static readonly JsonReaderOptions reading = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };
    private static readonly string[] changeable = ["isReadyToAppear", "wallpaper", "floor", "pieces", "people"];

    private readonly byte[] text;

    /// <summary>Where the values of the room lie, in their order.</summary>
    private readonly List<(string Name, Range Place)> values = [];

    /// <param name="part">The room's name, in a file that holds several.</param>
    public RoomText(byte[] text, string? part = null)
    {
        this.text = text;
        var reader = new Utf8JsonReader(text, reading);
        reader.Read();
        if (part is not null)
        {
            GoTo("rooms", ref reader);
            GoTo(part, ref reader);
        }
        var from = (int)reader.TokenStartIndex;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            reader.Read();
            var begin = (int)reader.TokenStartIndex;
            reader.Skip();
            values.Add((name, begin..(int)reader.BytesConsumed));
        }
        if (values.Count == 0)
            throw new JsonException("There is no room in it.");
        Room = JsonSerializer.Deserialize<EventRoomData>(text.AsSpan(from..(int)reader.BytesConsumed), Assets.Options)!;
        if (Room.Pieces.Select(static piece => (piece.Id, piece.At))
            .Concat(Room.People.Select(static guest => (guest.Who, guest.At)))
            .FirstOrDefault(static each => each.At is not [_, _]) is { Item1: { } lost })
            throw new JsonException($"'{lost}' has no place (\"at\").");
    }

    public EventRoomData Room { get; }

    /// <summary>A room with nothing in it. Nobody is invited to a new place before it is ready.</summary>
    public static RoomText New(bool isDate) => new(Encoding.UTF8.GetBytes(isDate
        ? """
        {
          "uniqueID": "",
          "dateType": "Cafe",
          "isReadyToAppear": false,
          "wallpaper": "honey-wallpaper",
          "floor": "honey-floor",
          "pieces": [
          ],
          "people": [
          ],
        }

        """
        : """
        {
          "wallpaper": "honey-wallpaper",
          "floor": "honey-floor",
          "pieces": [
          ],
        }

        """));

    /// <summary>The names of the rooms in a file; none if it is a single one.</summary>
    public static IReadOnlyList<string> PartsOf(byte[] text)
    {
        using var file = JsonDocument.Parse(text, new JsonDocumentOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        return file.RootElement is { ValueKind: JsonValueKind.Object } root && root.TryGetProperty("rooms", out var rooms) && rooms.ValueKind == JsonValueKind.Object
            ? [.. rooms.EnumerateObject().Select(static room => room.Name)]
            : [];
    }

    /// <summary>The whole file with the room as it is now.</summary>
    public string With(EventRoomData room)
    {
        var written = new StringBuilder();
        var at = 0;
        foreach (var (name, place) in values)
        {
            written.Append(Cut(at..place.Start)).Append(Value(name, Cut(place), room));
            at = place.End.Value;
        }
        foreach (var name in changeable.Except(values.Select(static value => value.Name)))
        {
            var usual = name is "pieces" or "people" ? "[]" : "";
            if (Value(name, usual, room) is var value && value != usual)
                written.Append($",\n{Indent}\"{name}\": {value}");
        }
        return written.Append(Cut(at..)).ToString();
    }

    public override string ToString() => Cut(..);

    private string Indent
    {
        get
        {
            var before = Cut(..values[0].Place.Start);
            return string.Concat(before[(before.LastIndexOf('\n') + 1)..].TakeWhile(char.IsWhiteSpace));
        }
    }

    private static void GoTo(string member, ref Utf8JsonReader reader)
    {
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var isFound = reader.ValueTextEquals(member);
            reader.Read();
            if (isFound)
                return;
            reader.Skip();
        }
        throw new JsonException($"There is no '{member}'.");
    }

    private static string Line(ShownPiece piece) => $"{{ \"id\": \"{piece.Id}\", \"at\": [{piece.At[0]}, {piece.At[1]}], \"view\": {piece.View} }}";

    private static string Line(Guest guest)
    {
        var pose = guest.Pose is null ? "" : $", \"pose\": \"{guest.Pose}\"";
        var seat = guest.Seat is null ? "" : $", \"seat\": \"{guest.Seat}\"";
        return $"{{ \"who\": \"{guest.Who}\", \"at\": [{guest.At[0]}, {guest.At[1]}], \"view\": {guest.View}{pose}{seat} }}";
    }

    private string Value(string name, string before, EventRoomData room) => name switch
    {
        "uniqueID" when room.UniqueID != Room.UniqueID => $"\"{room.UniqueID}\"",
        "isReadyToAppear" when room.IsReadyToAppear != Room.IsReadyToAppear => room.IsReadyToAppear ? "true" : "false",
        "wallpaper" when room.Wallpaper != Room.Wallpaper => $"\"{room.Wallpaper}\"",
        "floor" when room.Floor != Room.Floor => $"\"{room.Floor}\"",
        "pieces" => NotedList.Write(before, [.. room.Pieces.Select(Line)], Indent),
        "people" => NotedList.Write(before, [.. room.People.Select(Line)], Indent),
        _ => before,
    };

    private string Cut(Range part) => Encoding.UTF8.GetString(text.AsSpan(part));
}
