namespace Marivel.Game.Narrative;

/// <summary>Finds places for what comes before all else: at night everybody lies down, or dozes where they sit.</summary>
internal static class FirstActivities
{
    /// <summary>The room with most places for what somebody likes best, such as a bed for each of two; null if there is none, or nothing comes first now.</summary>
    public static LoadedRoom? BestFor(string person, IEnumerable<LoadedRoom> rooms)
    {
        if (Of(person).FirstOrDefault() is not { } best)
            return null;
        var places = rooms.ToLookup(room => PlacesFor(best, room).Take(2).Count());
        return rooms.FirstOrDefault(room => HasSettledIn(room, person)) ?? places[2].Concat(places[1]).FirstOrDefault();
    }

    /// <summary>Whoever lies down lies there until morning. Otherwise those who come first have the better places.</summary>
    public static List<FilteredActivity> In(LoadedRoom room, IReadOnlyList<string> people)
    {
        var found = new List<FilteredActivity>();
        foreach (var person in people.OrderByDescending(person => HasSettledIn(room, person)))
        {
            var places = Of(person).SelectMany(activity => activity.SpawnMode == CharacterActorSpawnMode.Floor
                ? [new FilteredActivity(activity, new FilteredFloorActivity())]
                : PlacesFor(activity, room).Select(place => new FilteredActivity(activity, place with { BelongsToCoupleItem = IsShared(place) })))
                .OrderByDescending(place => place.OnItem is { } spot && spot.Item.IsTakenBy(person, spot.Pivot));
            if (places.FirstOrDefault(place => place.OnItem is not { } spot || !found.Exists(other => IsSame(other.OnItem, spot))) is { } first)
                found.Add(first);
        }
        return found;

        bool IsShared(FilteredItemActivity place) => people.Count > 1 && place.Item.Data.ActivityPivots.Count > 1;

        static bool IsSame(FilteredItemActivity? one, FilteredItemActivity other) => one?.Item == other.Item && one.Pivot == other.Pivot;
    }

    private static bool HasSettledIn(LoadedRoom room, string person) =>
        room.LoadedItems.Any(item => item.Data.ActivityPivots.Any(pivot => item.IsTakenBy(person, pivot)));

    private static IEnumerable<CharacterActorActivityData> Of(string person) => NActivityDatabase.OfHouse.OfType<CharacterActorActivityData>()
        .Where(activity => activity.ExclusionDependencies.ComesFirst && activity.HasZellCharacter(person) && activity.ExclusionDependencies.IsUnlocked());

    /// <summary>Furniture for several comes first, so that two can be together.</summary>
    private static IEnumerable<FilteredItemActivity> PlacesFor(NActivityData activity, LoadedRoom room) =>
        from item in room.LoadedItems.OrderByDescending(static item => item.Data.ActivityPivots.Count)
        from pivot in item.Data.ActivityPivots
        where pivot.SpawnableActivities.Contains(activity)
        select new FilteredItemActivity(item, pivot, activity, BelongsToCoupleItem: false);
}
