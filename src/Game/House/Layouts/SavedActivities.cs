using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.House;

/// <summary>Keeps in the save who is where.</summary>
public static class SavedActivities
{
    /// <summary>Sends everybody somewhere else if it is time to; else the save stays as it is.</summary>
    /// <param name="forced">What must be seen in one of the rooms.</param>
    /// <param name="forcedRoom">That room.</param>
    public static void Generate(IReadOnlyList<NActivityData>? forced = null, int forcedRoom = -1)
    {
        if (!WispActivitiesLoader.HasTimePassedForNewSeed() || MarivelGameManager.RoomSavedData is not { } rooms)
            return;
        var floors = FloorsOf(rooms, forced, forcedRoom);
        WispActivitiesLoader.LoadActivities(floors);
        rooms.ClearActivities();
        rooms.NonCharacterOverwrittenActivities = [.. (forced ?? []).Where(HouseCast.IsWithoutCharacter).Select(static activity => activity.Id)];
        foreach (var room in floors.SelectMany(static floor => floor.LoadedRooms))
            Write(room, rooms.Layouts[room.RoomID]);
        MarivelGameManager.RoomSavedData = rooms;
    }

    /// <summary>The house as those see it who fill it with life.</summary>
    public static List<LoadedFloor> FloorsOf(NRoomsData rooms, IReadOnlyList<NActivityData>? forced = null, int forcedRoom = -1) =>
    [
        .. rooms.Layouts.Select((layout, room) => new LoadedRoom(room, ItemsIn(layout), room == forcedRoom ? forced : null))
            .Chunk(HousePlan.RoomsOfFloor).Select(static rooms => new LoadedFloor(rooms)),
    ];

    /// <summary>Everybody in a room, those on furniture first.</summary>
    public static List<NActivityData> Of(NRoomLayout room) =>
    [
        .. room.Placeables.SelectMany(static piece => piece.Activities).Select(static activity => activity.ActivityId)
            .Concat(room.FloorActivities.Select(static activity => activity.ActivityId))
            .Select(NActivityDatabase.GetActivityById).OfType<NActivityData>(),
    ];

    /// <summary>Each copy of a piece is for one of those who use it, unless the couple shares it.</summary>
    internal static void Write(LoadedRoom room, NRoomLayout layout)
    {
        var taken = new HashSet<SavedPlaceableData>();
        var furniture = room.LoadedItems.Zip(FurnitureIn(layout)).ToDictionary();
        foreach (var (item, pivot, activity, isShared) in room.FilteredItemActivities)
        {
            var own = furniture.GetValueOrDefault(item);
            if (layout.Placeables.Where(piece => piece.Item() == item.Data && !taken.Contains(piece)).MaxBy(piece => piece == own) is not { } piece)
                continue;
            if (!isShared)
                taken.Add(piece);
            piece.Activities.Add(new PlaceableActivity
            {
                ActivityId = activity.Id,
                PivotId = pivot.ControllerName,
                PivotType = pivot.Type,
                PetConfig = PetIn(activity) ?? new PetStoredData(),
            });
        }
        GoodViews.Give(layout);
        layout.FloorActivities.AddRange(room.FilteredFloorActivities.Select(activity => new SavedFloorActivity { ActivityId = activity.Id, PetID = PetIn(activity)?.PetId ?? "" }));

        PetStoredData? PetIn(NActivityData activity) => activity is PetActivityData pet ? room.MatchedPetActivities.GetValueOrDefault(pet) : null;
    }

    private static List<LoadedItem> ItemsIn(NRoomLayout layout) =>
    [
        .. from piece in FurnitureIn(layout)
           let present = piece.Activities.Where(static each => each.GetActivityData() is not null)
           select new LoadedItem((PlaceableItemData)piece.Item()!, present.ToLookup(static each => each.PivotId, static each => each.GetActivityData()!)),
    ];

    private static IEnumerable<SavedPlaceableData> FurnitureIn(NRoomLayout layout) => layout.Placeables.Where(static piece => piece.Item() is PlaceableItemData);
}
