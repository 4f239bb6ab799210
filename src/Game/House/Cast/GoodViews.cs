using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>Seats those who watch television before it.</summary>
internal static class GoodViews
{
    /// <summary>Whoever can't see what they watch takes a seat that faces it. If somebody is there, the two change places.</summary>
    public static void Give(NRoomLayout room)
    {
        foreach (var seat in room.Placeables)
        {
            if (seat.Activities is not [var watching] || IsSeenFrom(seat, watching))
                continue;
            if (room.Placeables.Find(other => Suits(other, watching) && other.Activities.Count < 2 && other.Activities.TrueForAll(each => Suits(seat, each))) is not { } better)
                continue;
            (seat.Activities, better.Activities) = (better.Activities, seat.Activities);
            foreach (var piece in new[] { seat, better })
                piece.Activities.ForEach(each => each.PivotId = SpotFor(each, piece)!.ControllerName);
        }

        bool Suits(SavedPlaceableData seat, PlaceableActivity activity) => SpotFor(activity, seat) is not null && IsSeenFrom(seat, activity);

        bool IsSeenFrom(SavedPlaceableData seat, PlaceableActivity activity) =>
            activity.GetActivityData() is not CharacterActorActivityData { RequiredSpawnedItems: var watched }
            || watched.All(item => room.Placeables.Exists(piece => piece.Item() == item && AreFaceToFace(seat, piece)));
    }

    private static PlaceableItemPivotData? SpotFor(PlaceableActivity activity, SavedPlaceableData piece) =>
        piece.Item()?.ActivityPivots.FirstOrDefault(spot => spot.Type == activity.PivotType && spot.SpawnableActivities.Contains(activity.GetActivityData()));

    private static bool AreFaceToFace(SavedPlaceableData one, SavedPlaceableData other)
    {
        var (first, second) = (Place(one), Place(other));
        return first.Faces(second) && second.Faces(first);

        static Footprint Place(SavedPlaceableData piece) => Footprint.Of(piece.Item()!, piece.GridPosition, piece.View);
    }
}
