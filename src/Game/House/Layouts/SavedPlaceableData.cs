using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>A piece of furniture where it stands in a room.</summary>
public sealed class SavedPlaceableData
{
    /// <summary>The catalogue's number of the piece, in saves from before GUIDs.</summary>
    public int PlaceableId { get; set; }

    public string PlaceableGUID { get; set; } = "";

    public Cell GridPosition { get; set; }

    public int View { get; set; }

    /// <summary>Who is on it; only furniture on the floor has any.</summary>
    public List<PlaceableActivity> Activities { get; set; } = [];

    /// <summary>By which the stock knows the piece, even if the catalogue no longer does.</summary>
    internal Guid Guid => Item()?.Guid ?? (Guid.TryParse(PlaceableGUID, out var id) ? id : default);

    /// <summary>The piece in the catalogue, or null when there is no such piece any more.</summary>
    public PlaceableItemData? Item() =>
        (PlaceableGUID == "" ? WispItemsDatabase.GetItemByID(PlaceableId) : WispItemsDatabase.GetItemByUniqueID(PlaceableGUID)) as PlaceableItemData;

    public override string ToString() => Item()?.DataName ?? $"{PlaceableGUID}{PlaceableId}";
}
