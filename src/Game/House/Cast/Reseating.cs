using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>Finds new places for those who lost theirs while their room was furnished.</summary>
internal sealed class Reseating(NRoomBase room)
{
    private readonly List<(PlaceableItemData Item, PlaceableActivity Activity)> homeless = [];

    /// <summary>Forgets who lost their place in an earlier visit.</summary>
    public void Begin() => homeless.Clear();

    /// <summary>A piece is put away with everybody on it.</summary>
    public void Leave(PlaceableItemController piece) => Leave(piece, static _ => true);

    /// <summary>
    /// Those on the floor whose cell is taken move on. Those whose piece is gone take another one like it, or stand about, as do those who watched
    /// something that is gone.
    /// </summary>
    public void ReassignRoomActivities()
    {
        foreach (var piece in room.FloorPlaceables)
            Leave(piece, activity => !HasWhatItNeeds(activity));
        var standing = new StandingRoom(room);
        var displaced = room.FloorActivities.FindAll(saved => !standing.IsFree(saved.Coordinates));
        foreach (var saved in room.FloorActivities.Except(displaced))
            standing.Take(saved.Coordinates);
        foreach (var saved in displaced)
        {
            if (standing.TakeAny() is { } cell)
                saved.Coordinates = cell;
            else
                Log.Error($"<color=lime>No available space for activity {saved.ActivityId}</color>");
        }
        foreach (var (item, activity) in homeless)
        {
            var another = room.FloorPlaceables.FirstOrDefault(piece => piece.ItemData == item && piece.AttachedActivities.TrueForAll(other => other.PivotId != activity.PivotId));
            if (another is not null && HasWhatItNeeds(activity))
                another.AttachedActivities.Add(activity);
            else if (FallbackActivities.Of(activity.GetActivityData()).FirstOrDefault(IsFree) is var fallback and not 0
                && standing.TakeAny() is { } cell)
                room.FloorActivities.Add(new SavedFloorActivity { ActivityId = fallback, Coordinates = cell, PetID = activity.PetConfig.PetId });
            else
                Log.Info($"Nobody can do {activity.ActivityId} any more.");
        }
        homeless.Clear();

        bool IsFree(int id) => room.FloorActivities.TrueForAll(each => each.ActivityId != id);
    }

    private void Leave(PlaceableItemController piece, Predicate<PlaceableActivity> mustLeave)
    {
        homeless.AddRange(piece.AttachedActivities.FindAll(mustLeave).Select(activity => (piece.ItemData, activity)));
        piece.AttachedActivities.RemoveAll(mustLeave);
    }

    private bool HasWhatItNeeds(PlaceableActivity activity) => activity.GetActivityData() is not CharacterActorActivityData { RequiredSpawnedItems: var needed }
        || needed.All(item => room.Pieces.Any(piece => piece.ItemData == item));
}
