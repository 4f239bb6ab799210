using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>Finds new places for those who lost theirs while their room was furnished.</summary>
internal sealed class Reseating(NRoomBase room)
{
    private readonly List<(PlaceableItemData Item, PlaceableActivity Activity)> homeless = [];

    /// <summary>Forgets who lost their place in an earlier visit.</summary>
    public void Begin() => homeless.Clear();

    /// <summary>A piece is put away with everybody on it.</summary>
    public void Leave(PlaceableItemController piece)
    {
        homeless.AddRange(piece.AttachedActivities.Select(activity => (piece.ItemData, activity)));
        piece.AttachedActivities.Clear();
    }

    /// <summary>Those on the floor whose cell is taken move on. Those whose piece is gone take another one like it, or stand about.</summary>
    public void ReassignRoomActivities()
    {
        var free = new Queue<Cell>(FreeCells(out var displaced));
        foreach (var standing in displaced)
        {
            if (free.TryDequeue(out var cell))
                standing.Coordinates = cell;
            else
                Log.Error($"<color=lime>No available space for activity {standing.ActivityId}</color>");
        }
        foreach (var (item, activity) in homeless)
        {
            if (room.FloorPlaceables.FirstOrDefault(piece => piece.ItemData == item && piece.AttachedActivities.TrueForAll(other => other.PivotId != activity.PivotId)) is { } piece)
                piece.AttachedActivities.Add(activity);
            else if (FallbackActivities.Of(NActivityDatabase.GetActivityById(activity.ActivityId)) is { } fallback && free.TryDequeue(out var cell))
                room.FloorActivities.Add(new SavedFloorActivity { ActivityId = fallback, Coordinates = cell, PetID = activity.PetConfig.PetId });
            else
                Log.Info($"Nobody can do {activity.ActivityId} any more.");
        }
        homeless.Clear();
    }

    /// <summary>The cells where nobody stands.</summary>
    /// <param name="displaced">Those whose cell is taken.</param>
    private List<Cell> FreeCells(out List<SavedFloorActivity> displaced)
    {
        var free = room.Grid.GetRandomEmptyTiles(Device.Current.Random);
        displaced = room.FloorActivities.FindAll(standing => !free.Remove(standing.Coordinates));
        return free;
    }
}
