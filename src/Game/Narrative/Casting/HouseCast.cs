using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>Decides at each full hour who is where on one floor, and what they do there, by the rules of the authored activities.</summary>
/// <remarks>Rooms keep that in the save and only show it, so a restart finds everybody in their place.</remarks>
internal sealed class HouseCast
{
    private const string MainCharacter = "MainCharacter", MainPartner = "MainPartner";

    /// <summary>How often the couple shares a piece of furniture, if there is one for them.</summary>
    private const float CoupleTogether = 0.8f;

    /// <summary>How often those who could be on furniture as well as on the floor are there.</summary>
    private const float OnFurniture = 0.9f, OnTheFloor = 0.1f;

    private static readonly string[] couple = [MainCharacter, MainPartner];
    private static readonly PerRun<Signal<string>> complained = new(static () => new Signal<string>());

    /// <summary>The player's pets that are still to be given a place on the floor.</summary>
    private readonly List<PetStoredData> availableUserPets = PetStoreHelper.GetPets();

    /// <summary>Where there are more of them than places, the newest is always seen, and the others take turns.</summary>
    private readonly List<PetStoredData> turns;

    /// <summary>Visitors who are somewhere in the house. The couple is on every floor, since the player only sees one of them.</summary>
    private readonly HashSet<ZellCharacter> visitors;

    /// <summary>What can already be seen on the floor, by its pose.</summary>
    private readonly HashSet<string> done = [];

    private bool hasSeveralRooms;

    private HouseCast(HashSet<ZellCharacter> visitors)
    {
        this.visitors = visitors;
        var others = availableUserPets.SkipLast(1).ToArray();
        others.Shuffle();
        turns = [.. availableUserPets.TakeLast(1), .. others];
    }

    /// <summary>Raised with what is wrong with an activity that could not be given a place.</summary>
    public static Signal<string> Complained => complained.Value;

    private static Random Random => Device.Current.Random;

    public static void Fill(IReadOnlyList<LoadedFloor> floors)
    {
        var visitors = new HashSet<ZellCharacter>();
        foreach (var floor in floors.OrderByDescending(static floor => floor.LoadedRooms.Any(static room => room.HasActivitiesToOverwrite)))
            new HouseCast(visitors).Fill(floor);
    }

    /// <summary>What can be seen around the house: litter, strays, people in the street.</summary>
    public static List<FilteredActivity> FilterNonCharacterActivities() => Draw(FindAllNonCharacterActivities());

    public static IEnumerable<NActivityData> FindAllNonCharacterActivities() => NActivityDatabase.OfHouse.Where(IsWithoutCharacter);

    /// <summary>Whether it has a place of its own outside the rooms, and doesn't come and go by itself.</summary>
    public static bool IsWithoutCharacter(NActivityData activity) =>
        !AutomaticActivitiesManager.IsActivityAutomatic(activity) && activity is StreetCharacterActivity or not NCharacterActivityData;

    /// <summary>In an order of chance, so that everybody has their turn.</summary>
    public static List<FilteredActivity> Draw(IEnumerable<NActivityData> activities, LoadedRoom? room = null, ActivityPlace? place = null)
    {
        var drawn = activities.Select(activity => new FilteredActivity(activity, place)).ToList();
        drawn.Shuffle();
        return ActivitiesFilter.FilterList(room, drawn);
    }

    /// <summary>The partner goes where something asks for them, else where there is a bed at night, at best for both, else to furniture for two, else anywhere.</summary>
    private static void SelectPartnerRoom(IReadOnlyList<LoadedRoom> rooms, bool canCoupleBeTogether)
    {
        foreach (var room in rooms)
            room.CanPartnerBe = room.CanCoupleBeTogether = false;
        var chosen = rooms.FirstOrDefault(static room => room.ActivitiesToOverwrite.Any(static activity => Has(activity, MainPartner)))
            ?? FirstActivities.BestFor(MainPartner, rooms);
        if (chosen is null && canCoupleBeTogether)
        {
            chosen = rooms.FirstOrDefault(static room => room.LoadedItems.Any(IsItemForCouple));
            chosen?.CanCoupleBeTogether = true;
        }
        (chosen ?? rooms[0]).CanPartnerBe = true;
    }

    /// <summary>Spreads the pets evenly; the first rooms get those that remain.</summary>
    private static void DistributePetQuantityBetweenRooms(IReadOnlyList<LoadedRoom> rooms, int pets)
    {
        for (var i = 0; i < rooms.Count; i++)
            rooms[i].PetAvailabilityCount = (pets + rooms.Count - 1 - i) / rooms.Count;
    }

    private void Fill(LoadedFloor floor)
    {
        var rooms = floor.LoadedRooms.ToArray();
        hasSeveralRooms = rooms.Length > 1;
        rooms.Shuffle();
        SelectPartnerRoom(rooms, Random.NextSingle() < CoupleTogether);
        // What must be seen in a room comes before what others may have.
        rooms = [.. rooms.OrderByDescending(static room => room.HasActivitiesToOverwrite)];
        DistributePetQuantityBetweenRooms(rooms, availableUserPets.Count);
        foreach (var room in rooms)
            FilterRoomActivities(room);
        SpreadGuests(rooms);
    }

    /// <summary>Guests don't crowd one room while another has none, unless somebody of the couple is in bed there.</summary>
    private static void SpreadGuests(IReadOnlyList<LoadedRoom> rooms)
    {
        foreach (var quiet in rooms.Where(static room => !GuestsIn(room).Any() && !room.FilteredItemActivities.Any(static each => IsInBed(each.Activity))))
        {
            var crowded = rooms.MaxBy(static room => GuestsIn(room).Count())!;
            if (GuestsIn(crowded).Skip(1).FirstOrDefault() is not { } guest)
                return;
            crowded.FilteredFloorActivities = [.. crowded.FilteredFloorActivities.Except([guest])];
            quiet.FilteredFloorActivities = [.. quiet.FilteredFloorActivities, guest];
        }

        static IEnumerable<NActivityData> GuestsIn(LoadedRoom room) =>
            room.FilteredFloorActivities.Except(room.ActivitiesToOverwrite).Where(static activity => VisitorsIn(activity).Any());
    }

    private void FilterRoomActivities(LoadedRoom room)
    {
        var first = FirstActivities.In(room, CoupleIn(room));
        var placeable = FilterPlaceableActivities(room);
        var floor = FilterFloorActivities(room);
        if (TutorialManager.IsFirstVisit || placeable.Concat(floor).SelectMany(static each => VisitorsIn(each.Activity)).Except(visitors).Any())
            placeable.RemoveAll(static each => IsInBed(each.Activity));
        placeable.RemoveAll(each => first.Exists(other => other.OnItem is { } taken && (taken.Item == each.OnItem!.Item || taken.Pivot == each.OnItem.Pivot)));
        // Where something must be seen, those who lose their seat to it go to the floor.
        if (!room.HasActivitiesToOverwrite)
            FilterListsByCharacterProbability(placeable, floor);
        var filtered = ActivitiesFilter.FilterComposedList(
            FilterActivitiesByOverwriten(room, [.. first, .. placeable, .. floor, .. FilterNonCharacterActivities()]));
        FilterPetActivities(room, filtered);
        if (!room.CanPartnerBe)
            filtered.RemoveAll(static each => Has(each.Activity, MainPartner));
        filtered.RemoveAll(each => each.Place is not null && VisitorsIn(each.Activity).Any(visitor => !visitors.Add(visitor)));
        done.UnionWith(filtered.Where(static each => each.Place is not null).Select(static each => each.Activity.Pose));
        room.FilteredItemActivities = [.. filtered.Select(static each => each.OnItem).OfType<FilteredItemActivity>()];
        // In a crammed room the first ones take the last cells.
        room.FilteredFloorActivities =
        [
            .. filtered.Where(static each => each.Place is FilteredFloorActivity).Select(static each => each.Activity)
                .OrderByDescending(activity => room.ActivitiesToOverwrite.Contains(activity)).ThenByDescending(IsOfCouple),
        ];
    }

    /// <summary>Those who come first have the better bed. Of several rooms the main character is only seen in the selected one, so the partner goes first there.</summary>
    private string[] CoupleIn(LoadedRoom room)
    {
        if (!room.CanPartnerBe)
            return [MainCharacter];
        string[] people = [MainPartner, MainCharacter];
        if (!hasSeveralRooms)
            people.Shuffle();
        return people;
    }

    private List<FilteredActivity> FilterPlaceableActivities(LoadedRoom room)
    {
        var items = room.LoadedItems.ToArray();
        items.Shuffle();
        var shared = room.CanCoupleBeTogether ? items.FirstOrDefault(IsItemForCouple) : null;
        var doing = done.ToHashSet();
        var candidates = shared is null ? [] : SeatCouple(room, shared, doing);
        foreach (var item in items)
        {
            // Copies of a piece share their spots: only one of them is used.
            if (item == shared || item.Data.GetRandomPivot() is not { } pivot || candidates.Exists(each => each.OnItem!.Pivot == pivot))
                continue;
            var choices = pivot.SpawnableActivities.Where(activity => IsWelcome(activity, room, doing)).ToList();
            if (choices.Count == 0)
                continue;
            var activity = choices[Random.Next(choices.Count)];
            doing.Add(activity.Pose);
            candidates.Add(On(item, pivot, activity, isShared: false));
        }
        return ActivitiesFilter.FilterList(room, candidates);
    }

    /// <summary>Each of the two takes the next spot.</summary>
    private static List<FilteredActivity> SeatCouple(LoadedRoom room, LoadedItem item, HashSet<string> doing)
    {
        var seated = new List<FilteredActivity>();
        foreach (var (pivot, name) in item.Data.ActivityPivots.Zip(couple))
        {
            if (pivot.SpawnableActivities.FirstOrDefault(activity => Has(activity, name) && IsWelcome(activity, room, doing)) is not { } activity)
                continue;
            doing.Add(activity.Pose);
            seated.Insert(0, On(item, pivot, activity, isShared: true));
        }
        return seated;
    }

    /// <summary>Whether it can be done now, and the couple isn't doing the same already.</summary>
    private static bool IsWelcome(NActivityData activity, LoadedRoom room, HashSet<string> doing) =>
        ActivitiesFilter.IsPossible(activity, room)
        && (room.CanPartnerBe || !Has(activity, MainPartner))
        && (activity.ExclusionDependencies.IsRest || !IsOfCouple(activity) || !doing.Contains(activity.Pose));

    private static FilteredActivity On(LoadedItem item, PlaceableItemPivotData pivot, NActivityData activity, bool isShared) =>
        new(activity, new FilteredItemActivity(item, pivot, activity, isShared));

    private List<FilteredActivity> FilterFloorActivities(LoadedRoom room)
    {
        var activities = NActivityDatabase.OfHouse.OfType<CharacterActorActivityData>()
            .Where(static activity => activity.SpawnMode == CharacterActorSpawnMode.Floor && !AutomaticActivitiesManager.IsActivityAutomatic(activity)).ToLookup(IsOfCouple);
        var others = Draw(activities[false], room, new FilteredFloorActivity());
        var doing = done.Concat(others.Select(static each => each.Activity.Pose)).ToHashSet();
        var own = activities[true].Where(activity => IsWelcome(activity, room, doing)).ToArray();
        own.Shuffle();
        return
        [
            .. others,
            .. Draw(own.DistinctBy(static activity => activity.ExclusionDependencies.IsRest ? activity.DataName : activity.Pose), room, new FilteredFloorActivity()),
        ];
    }

    /// <summary>Those who are in both lists mostly stay in the first only.</summary>
    private static void FilterListsByCharacterProbability(List<FilteredActivity> placeable, List<FilteredActivity> floor)
    {
        foreach (var people in placeable.Select(PeopleIn).Intersect(floor.Select(PeopleIn)).Where(static people => people != "").ToList())
        {
            if (Random.NextSingle() < 1 - OnFurniture)
                placeable.RemoveAll(each => PeopleIn(each) == people);
            else if (Random.NextSingle() < 1 - OnTheFloor)
                floor.RemoveAll(each => PeopleIn(each) == people);
        }

        static string PeopleIn(FilteredActivity each) => each.Activity is CharacterActorActivityData actor ? ActivitiesFilter.GetCharactersComposedID(actor) : "";
    }

    /// <summary>Puts what must be seen in the room before everything else, and on furniture in place of others.</summary>
    private static List<FilteredActivity> FilterActivitiesByOverwriten(LoadedRoom room, List<FilteredActivity> composed)
    {
        foreach (var activity in room.ActivitiesToOverwrite)
        {
            var place = activity is CharacterActorActivityData actor ? PlaceOf(actor, room) : null;
            if (place is FilteredItemActivity { Item.Data: var piece })
                composed.RemoveAll(each => each.OnItem?.Item.Data == piece);
            composed.Insert(0, new FilteredActivity(activity, place));
        }
        return composed;
    }

    private static ActivityPlace? PlaceOf(CharacterActorActivityData activity, LoadedRoom room)
    {
        if (activity.SpawnMode == CharacterActorSpawnMode.Floor)
            return new FilteredFloorActivity();
        if (room.LoadedItems.LastOrDefault(item => item.Data.HasActivityInAnyPivot(activity)) is { } item)
            return new FilteredItemActivity(item, item.Data.GetRandomPivot()!, activity, BelongsToCoupleItem: false);
        var advice = activity.Tags.Count == 0 ? ". Activity not fully set, check with team." : $", add: {Either(activity.Tags)} furniture.";
        Log.Error(Tell($"{activity.FullDataName} cannot be filtered{advice}"));
        return null;
    }

    private static string Either(IReadOnlyList<ActivityTag> tags) =>
        tags.Count == 1 ? $"{tags[0]}" : $"{string.Join(", ", tags.SkipLast(1))}, or {tags[^1]}";

    private static string Tell(string complaint)
    {
        Complained.Raise(complaint);
        return complaint;
    }

    private static bool IsItemForCouple(LoadedItem item) => item.Data.ActivityPivots
        .SkipWhile(static pivot => !Offers(pivot, MainPartner)).Skip(1).Any(static pivot => Offers(pivot, MainCharacter));

    private static bool Offers(PlaceableItemPivotData pivot, string name) => pivot.SpawnableActivities.Any(activity => Has(activity, name));

    private static IEnumerable<ZellCharacter> VisitorsIn(NActivityData activity) =>
        activity is NCharacterActivityData acted ? acted.Characters.Where(static character => !couple.Contains(character.NameText)) : [];

    /// <summary>Nobody of the couple stays there when there are guests, or when they have only just moved in.</summary>
    private static bool IsInBed(NActivityData activity) => IsOfCouple(activity) && activity is CharacterActorActivityData { Tags: var tags } && tags.Contains(ActivityTag.Bed);

    private static bool IsOfCouple(NActivityData activity) => couple.Any(name => Has(activity, name));

    private static bool Has(NActivityData activity, string name) => activity is NCharacterActivityData acted && acted.HasZellCharacter(name);

    /// <summary>Keeps as many pets as the room has place for, each of them one of the player's; those that must be seen come first.</summary>
    private void FilterPetActivities(LoadedRoom room, List<FilteredActivity> composed)
    {
        var pets = composed.Where(static each => each.Activity is PetActivityData).ToArray();
        composed.RemoveAll(static each => each.Activity is PetActivityData);
        pets.Shuffle();
        var matched = new Dictionary<PetActivityData, PetStoredData>();
        foreach (var each in pets.OrderByDescending(MustBeSeen))
        {
            var activity = (PetActivityData)each.Activity;
            if (!MustBeSeen(each) && room.PetAvailabilityCount <= 0)
                break;
            if ((MustBeSeen(each) ? availableUserPets : turns).Find(pet => pet.PetType == activity.PetType) is { } pet)
            {
                composed.Add(each);
                availableUserPets.Remove(pet);
                turns.Remove(pet);
                room.PetAvailabilityCount--;
                matched[activity] = pet;
            }
            else if (MustBeSeen(each))
            {
                Log.Warning(Tell($"Pet {activity.FullDataName} cannot be filtered cause there's no PetStoredData for this pet."));
            }
        }
        room.MatchedPetActivities = matched;

        bool MustBeSeen(FilteredActivity each) => room.ActivitiesToOverwrite.Contains(each.Activity);
    }
}
