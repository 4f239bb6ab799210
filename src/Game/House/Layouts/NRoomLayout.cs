using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>One room as it is saved. A new one is empty, with the default wallpaper and floor.</summary>
public sealed class NRoomLayout
{
    public const string DefaultWallpaper = "d6da4cc119c4d4a8c836c005f7de53ed";
    public const string DefaultFloor = "850f8514294c54e248a8ca94d227db50";

    public List<SavedPlaceableData> Placeables { get; set; } = [];

    /// <summary>The catalogue's number of the wallpaper, in saves from before GUIDs.</summary>
    public int WallpaperId { get; set; }

    /// <inheritdoc cref="WallpaperId"/>
    public int FloorId { get; set; }

    public string WallpaperGUID { get; set; } = DefaultWallpaper;

    public string FloorGUID { get; set; } = DefaultFloor;

    /// <summary>The room's last cell. Written for those who read saves; the game itself does not.</summary>
    public Cell GridSize { get; set; } = RoomGrid.House;

    public List<SavedFloorActivity> FloorActivities { get; set; } = [];

    /// <summary>What is on the walls; the default where the save names nothing that exists.</summary>
    public MaterialItemData? Wallpaper() => Material(WallpaperGUID, WallpaperId, DefaultWallpaper);

    public MaterialItemData? Floor() => Material(FloorGUID, FloorId, DefaultFloor);

    /// <summary>All that is in the room, its wallpaper and floor too.</summary>
    public IEnumerable<WispItemData> Items() =>
        Placeables.Select(static piece => (WispItemData?)piece.Item()).Append(Wallpaper()).Append(Floor()).OfType<WispItemData>();

    /// <summary>By which the stock knows what only a later version can show.</summary>
    public IEnumerable<Guid> OfLaterVersions() =>
        Placeables.Select(static piece => piece.PlaceableGUID).Append(WallpaperGUID).Append(FloorGUID).Where(WispItemsDatabase.IsOfLaterVersion).Select(Guid.Parse);

    public void ClearActivities()
    {
        Placeables.ForEach(piece => piece.Activities.Clear());
        FloorActivities.Clear();
    }

    private static MaterialItemData? Material(string guid, int id, string fallback) =>
        (guid == "" ? WispItemsDatabase.GetItemByID(id) : WispItemsDatabase.GetItemByUniqueID(guid)) as MaterialItemData
        ?? WispItemsDatabase.GetItemByUniqueID(fallback) as MaterialItemData;
}
