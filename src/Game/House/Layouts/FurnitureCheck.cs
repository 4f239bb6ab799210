using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Looks through the authored furniture for links that lead nowhere, which the game itself would pass over in silence.</summary>
public sealed class FurnitureCheck() : DataCheck(Faults)
{
    /// <summary>Pieces that the game knows by their GUIDs, and what they must be.</summary>
    private static readonly (string Guid, string What, Func<WispItemData, bool> Holds)[] known =
    [
        (NRoomLayout.DefaultWallpaper, "the default wallpaper", item => item is MaterialItemData { Type: MaterialType.Wallpaper }),
        (NRoomLayout.DefaultFloor, "the default floor", item => item is MaterialItemData { Type: MaterialType.Floor }),
        ("d1e5c9abd3ba941d2ad3a499f89a7c0c", "the first piece of a room", item => item is PlaceableItemData { Type: PlaceableType.Floor, Size: (1, <= 5) }),
        ("42f12d524e5cd4073a1fc9f0070ad0fe", "the gift in each new room", item => item is PlaceableItemData),
        ("7fb0aca10156a4ec3aca12caa9a8e8da", "the cat's basket", item => item is PlaceableItemData { Type: PlaceableType.Floor }),
        ("cb682ad3b0dbf496b8bf2b5398500d13", "the dog's basket", item => item is PlaceableItemData { Type: PlaceableType.Floor }),
        ("268a3fca2e5ca4743ab57ae8f6cb24cf", "the first bed, number 1001", item => item.ID == 1001 && item.DataName.Contains("bed")),
        ("2b49cab394a4c4987a0ec34c79ba23c4", "a piece to begin with", item => item is PlaceableItemData),
        ("a3a042704fd0e412da0a547abf6a3abf", "a piece to begin with", item => item is PlaceableItemData),
        ("0844246c50c274289a8c79c089e5ead9", "a piece to begin with", item => item is PlaceableItemData),
        ("93c437598474841b6aadf30292fe2349", "a piece to begin with", item => item is PlaceableItemData),
        ("db957e93103494c71b27e65bc2466074", "a piece to begin with", item => item is PlaceableItemData),
    ];

    /// <summary>All faults, each with its file and line.</summary>
    public static IReadOnlyList<string> Faults() => [.. SetFaults(), .. PieceFaults(), .. KnownFaults(), .. RoomFaults()];

    private static IEnumerable<string> SetFaults()
    {
        var sets = WispItemsDatabase.Sets;
        var files = Directory.EnumerateFiles(Assets.File("sets"), "*.json").Select(file => $"sets/{Path.GetFileNameWithoutExtension(file)}");
        foreach (var file in files.Where(file => !sets.Any(set => FileOf(set) == file)))
            yield return $"{file}.json:1: is not a set of {WispItemsDatabase.Asset}, or cannot be read.";
        foreach (var set in sets)
        {
            if (sets.FirstOrDefault(other => other != set && other.DataName.Contains(set.DataName)) is { } other)
                yield return Fault(set, set.DataName, $"the name is part of {other.DataName}.");
            if (sets.Any(each => each != set && (each.ID == set.ID || each.UniqueID == set.UniqueID || each.Inventory.InventoryType == set.Inventory.InventoryType)))
                yield return Fault(set, set.DataName, "another set has this id, GUID or inventory.");
            if (!HasText(set.DataName))
                yield return Fault(set, set.DataName, $"has no text '{set.DataName}'.");
            if (set.ReadyForBuild && set.ShowRoomList.Count == 0)
                yield return Fault(set, set.DataName, "has no showroom.");
        }
        for (var level = 1; level <= MarivelGameManager.PlayerLevelCap; level++)
        {
            if (WispItemsDatabase.GetLevelSets(level).Count == 0)
                yield return $"{WispItemsDatabase.Asset}.json:1: no normal set asks for level {level}.";
        }
    }

    private static IEnumerable<string> PieceFaults()
    {
        var items = WispItemsDatabase.GetAllItems();
        foreach (var item in items)
        {
            foreach (var fault in PieceFaults(item))
                yield return Fault(item.ParentSet, item.DataName, fault);
        }
    }

    private static IEnumerable<string> PieceFaults(WispItemData item)
    {
        var row = item.Row;
        if (WispItemsDatabase.GetItemByID(item.ID) != item || WispItemsDatabase.GetItemByUniqueID(item.UniqueID) != item || Find(item.DataName) != item)
            yield return "another piece has this number, name or GUID.";
        if (item.ID / 1000 != item.ParentSet.ID)
            yield return $"the number does not begin with the set's, {item.ParentSet.ID}.";
        if (item.UniqueID != item.Guid.ToString("N"))
            yield return "the GUID must have 32 digits in lower case.";
        if (!HasText(item.NameKey))
            yield return $"has no text '{item.NameKey}'.";
        if (row is { Coins: > 0, Gems: > 0 } or { Coins: < 0 } or { Gems: < 0 })
            yield return "has to cost either coins or gems.";
        if (item.ParentSet.ReadyForBuild && item.GetProduct() is not { SellAmmount: > 0 })
            yield return "cannot be bought and sold.";
        if (!SaveManager.ExistPersistentVariable(item.Guid))
            yield return "has no save variable.";
        if (item is not PlaceableItemData piece)
            yield break;
        if (new RoomGrid(RoomGrid.House).FindPlace(piece) is null)
            yield return "is too large for a room.";
        if (piece.Type == PlaceableType.Wall != row.Height > 0)
            yield return "a height belongs to pieces on walls, and to all of them.";
        if (piece.ActivityPivots.DistinctBy(pivot => pivot.ControllerName).Count() < piece.ActivityPivots.Count)
            yield return "two pivots have the same name.";
    }

    private static IEnumerable<string> KnownFaults() =>
        from piece in known
        where WispItemsDatabase.GetItemByUniqueID(piece.Guid) is not { } item || !piece.Holds(item)
        select $"sets/honey.json:1: {piece.Guid} must be {piece.What}.";

    private static IEnumerable<string> RoomFaults()
    {
        var showrooms = Directory.EnumerateFiles(Assets.File("Showrooms"), "*.json").Select(static file => "Showrooms/" + Path.GetFileNameWithoutExtension(file));
        return showrooms.Append("Rooms/Starter").SelectMany(static path => RoomFaults(path, Assets.Load<NShowroomData>(path) ?? new NShowroomData("", "", [])));
    }

    /// <summary>What is wrong with a room that was furnished by hand.</summary>
    /// <param name="path">The file that holds it.</param>
    internal static IEnumerable<string> RoomFaults(string path, NShowroomData room)
    {
        var grid = new RoomGrid(RoomGrid.House);
        var used = new List<(string Id, Footprint Place)>();
        foreach (var name in room.Pieces.Select(piece => piece.Id).Append(room.Wallpaper).Append(room.Floor).Where(name => Find(name) is null))
            yield return $"{Place(path, name)}: there is no furniture '{name}'.";
        foreach (var piece in room.Pieces)
        {
            if (Find(piece.Id) is not PlaceableItemData item)
                continue;
            var place = Footprint.Of(item, new Cell(piece.At[0], piece.At[1]), piece.View);
            if (!grid.Fits(place))
                yield return $"{Place(path, piece.Id)}: {piece.Id} does not fit there.";
            grid.Take(place);
            if (item.ActivityPivots.Any(static pivot => pivot.ControllerName == "front"))
                used.Add((piece.Id, place));
        }
        foreach (var (id, place) in used.Where(each => !each.Place.Along(each.Place.View).Any(cell => grid.IsFree(PlaceableType.Floor, cell))))
            yield return $"{Place(path, id)}: there is no floor before {id} for those who use it.";
    }

    private static WispItemData? Find(string name) => WispItemsDatabase.GetAllItems().Find(item => item.DataName == name);

    private static bool HasText(string key) => Localization.KeyExist(key);

    /// <summary>With its place in the set's file.</summary>
    internal static string Fault(WispSetData set, string name, string what) => $"{Place(FileOf(set), name)}: {name} {what}";

    private static string FileOf(WispSetData set) => $"sets/{set.DataName.ToLowerInvariant()}";
}
