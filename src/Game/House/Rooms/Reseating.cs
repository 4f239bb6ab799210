using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>Finds places for those in a room whose furniture or floor was taken from them.</summary>
internal static class Reseating
{
    /// <summary>What somebody does whose furniture has gone: they stand about.</summary>
    private static readonly Dictionary<string, int> fallbacks = new()
    {
        ["MainCharacter"] = 1050,
        ["MainPartner"] = 1051,
        [nameof(PetType.Cat)] = 1052,
        [nameof(PetType.Dog)] = 1068,
    };

    /// <summary>Those on the floor keep their cell if it is still free, those on furniture stay on it if the room still has such a piece.</summary>
    public static void ReassignRoomActivities(this NRoomBase room)
    {
        var tiles = room.Grid.GetRandomEmptyTiles(Device.Current.Random);
        foreach (var activity in room.FloorActivities)
        {
            if (tiles.Remove(activity.Coordinates))
                continue;
            if (tiles.Count == 0)
                Log.Error($"<color=lime>No available space for activity {activity.ActivityId}</color>");
            else
                activity.Coordinates = Take(tiles);
        }
        foreach (var piece in room.Pieces)
            piece.AttachedActivities.Clear();
        foreach (var (item, activity) in room.PlaceableActivities)
        {
            if (room.FloorPlaceables.FirstOrDefault(piece => piece.ItemData == item) is { } piece)
                piece.AttachCharacterToSave(activity);
            else if (tiles.Count > 0 && Fallback(activity) is { } standing)
                room.FloorActivities.Add(new SavedFloorActivity { ActivityId = standing, Coordinates = Take(tiles), PetID = activity.PetConfig.PetId });
        }
    }

    private static Cell Take(List<Cell> tiles)
    {
        var cell = tiles[0];
        tiles.RemoveAt(0);
        return cell;
    }

    private static int? Fallback(PlaceableActivity activity)
    {
        Log.Info($"<color=yellow>Placeable was not found for activity {activity.ActivityId}</color>");
        var who = activity.PetConfig.PetId != ""
            ? activity.PetConfig.PetType.ToString()
            : (NActivityDatabase.GetActivityById(activity.ActivityId) as NCharacterActivityData)?.Characters.FirstOrDefault()?.NameText;
        if (fallbacks.TryGetValue(who ?? "", out var standing))
            return standing;
        Log.Warning($"Nobody knows where '{who}' goes from activity {activity.ActivityId}.");
        return null;
    }
}
