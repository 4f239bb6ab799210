using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>A room that was furnished by hand, with pieces by their names.</summary>
public sealed record NShowroomData(string Wallpaper, string Floor, IReadOnlyList<ShownPiece> Pieces)
{
    public NRoomLayout Layout => new()
    {
        WallpaperGUID = Guid(Wallpaper),
        FloorGUID = Guid(Floor),
        Placeables = [.. Pieces.Select(piece => new SavedPlaceableData { PlaceableGUID = Guid(piece.Id), GridPosition = new Cell(piece.At[0], piece.At[1]), View = piece.View })],
    };

    private static string Guid(string name) =>
        WispItemsDatabase.GetAllItems().Find(item => item.DataName == name)?.UniqueID ?? throw new KeyNotFoundException($"There is no furniture '{name}'.");
}

/// <param name="At">The cell of the footprint's front corner.</param>
/// <param name="View">0 faces the lower left, and a piece on the right wall; 3 the lower right, and the left wall.</param>
public sealed record ShownPiece(string Id, int[] At, int View);

public static class Showrooms
{
    extension(WispSetData set)
    {
        /// <summary>Rooms that are furnished with the set.</summary>
        public IReadOnlyList<NShowroomData> ShowRoomList => set.ReadyForBuild && Assets.Load<NShowroomData>($"Showrooms/{set.DataName}") is { } room ? [room] : [];
    }
}
