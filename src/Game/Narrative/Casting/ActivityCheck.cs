using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Narrative;

/// <summary>Finds activities that nobody can ever be seen doing, however the house is furnished.</summary>
internal sealed class ActivityCheck() : DataCheck(static () =>
    from activity in NActivityDatabase.GetAllActivities()
    let fault = FaultOf(activity, fullRoom.Value)
    where fault is not null
    select $"{Place(NActivityDatabase.Asset, activity.DataName)}: {activity.DataName} {fault}")
{
    private const string Visitor = "Activities/Visitor";

    /// <summary>One of each piece, as those see it who fill the house with life.</summary>
    private static readonly PerRun<LoadedRoom> fullRoom = new(static () =>
    {
        var pieces = WispItemsDatabase.GetAllItems().OfType<PlaceableItemData>().Select(static item => new SavedPlaceableData { PlaceableGUID = item.UniqueID });
        var rooms = new NRoomsData { Layouts = [new NRoomLayout { Placeables = [.. pieces] }] };
        return SavedActivities.FloorsOf(rooms)[0].LoadedRooms[0];
    });

    private static readonly PerRun<int[]> bedtime = new(static () =>
    [
        .. NActivityDatabase.OfHouse.OfType<CharacterActorActivityData>()
            .Where(static activity => activity.ExclusionDependencies.ComesFirst && activity.Tags.Contains(ActivityTag.Bed))
            .SelectMany(static activity => activity.ExclusionDependencies.Hours),
    ]);

    private static string? FaultOf(NActivityData activity, LoadedRoom room)
    {
        if (!activity.ExclusionDependencies.HasHours)
            return "has no hours.";
        if (activity is StreetCharacterActivity { Tap: null or { Bits: null }, Place: var place } && FrontDoor.HiddenFrom(place) is { } hidden)
            return $"stands before {hidden}.";
        // Dates bring their own rooms.
        if (activity is not CharacterActorActivityData actor || actor.Tags.Contains(ActivityTag.Dates))
            return null;
        if (actor.Template == Visitor && actor.ExclusionDependencies.Hours.Intersect(bedtime.Value).Any())
            return "stays when the couple goes to bed.";
        if (actor.UnknownFurniture is { } name)
            return $"needs '{name}', which does not exist.";
        if (!ActivitiesFilter.HasFurniture(actor, room))
            return "needs furniture that is never looked at.";
        if (actor.SpawnMode == CharacterActorSpawnMode.Placeable && !room.LoadedItems.Any(item => item.Data.HasActivityInAnyPivot(actor)))
            return "takes place on furniture that does not exist.";
        return null;
    }
}
