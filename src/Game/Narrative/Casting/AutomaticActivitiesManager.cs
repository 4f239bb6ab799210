using System.Globalization;

namespace Marivel.Game.Narrative;

/// <summary>Activities that come by themselves and stay whatever the others do. They keep their rooms in the save.</summary>
public static class AutomaticActivitiesManager
{
    private const int MaximunActivityInstancesWithSameData = 2;

    private static readonly PersistentVariable<string> saved = new("a4d611f8-66f9-4adf-8ef0-3492465755f5", "User", "AutomaticActivitiesData");

    private static Random Random => Device.Current.Random;

    private static string Now => NTimeManager.CurrentTime.ToString(CultureInfo.InvariantCulture);

    public static bool IsActivityAutomatic(NActivityData activity) => activity.ExclusionDependencies.AutomaticActivityConfig is not null;

    /// <summary>Decides who is still there and who comes, and makes those who are on the floor that is shown.</summary>
    /// <param name="floors">All floors of the house.</param>
    /// <param name="shown">Which of them is shown.</param>
    public static List<LoadedAutomaticActivity> Appear(IReadOnlyList<LoadedFloor> floors, int shown)
    {
        var present = Read().Where(IsStillThere).ToList();
        var coming = NActivityDatabase.OfHouse.Where(Comes).Select(activity => Enter(activity, present, floors, shown)).OfType<AutomaticActivity>().ToList();
        coming.Shuffle();
        // Saves that know of nobody are left alone.
        if (present.Count + coming.Count > 0 || !string.IsNullOrEmpty(saved.Value))
            Write([.. present.Concat(coming).Select(static each => each with { LastAppearanceDate = Now })]);
        var byRoom = present.Concat(coming).ToLookup(static each => each.RoomID, static each => NActivityDatabase.GetActivityById(each.ActivityID)!);
        return
        [
            .. from room in floors[shown].LoadedRooms
               from activity in Choose(room, [.. byRoom[room.RoomID]])
               select new LoadedAutomaticActivity(ActivityTemplates.Make(activity), room.RoomID),
        ];
    }

    /// <summary>Lets somebody be there from the next showing of the house on, without waiting for chance.</summary>
    /// <param name="roomID">Floor × 4 + slot.</param>
    public static void AddActivity(NActivityData activity, int roomID)
    {
        if (IsActivityAutomatic(activity))
            Write([new AutomaticActivity(activity.Id, roomID, Now), .. Read()]);
    }

    private static List<AutomaticActivity> Read() => SavedRecord.Read<StoredData>(saved.Collection, saved.Name)?.ActivitiesStoredData ?? [];

    private static void Write(List<AutomaticActivity> present) => saved.Value = Json.Write(new StoredData(present));

    private static bool IsStillThere(AutomaticActivity stored) =>
        NActivityDatabase.GetActivityById(stored.ActivityID)?.ExclusionDependencies.AutomaticActivityConfig is { } config
        && (config.TimeBetweenAppearances is not { } pause || NTimeManager.IsDue(DateText.Read(stored.LastAppearanceDate) + pause, pause));

    private static bool Comes(NActivityData activity) =>
        activity.ExclusionDependencies is { AutomaticActivityConfig: { CanAppearAutomatically: true } config } rules
        && rules.IsUnlocked() && Random.NextSingle() <= config.AppearanceProbability / 100;

    /// <summary>The first ones come to the floor that is shown. Later only more of the same come, if there may be several, to any floor.</summary>
    private static AutomaticActivity? Enter(NActivityData activity, List<AutomaticActivity> present, IReadOnlyList<LoadedFloor> floors, int shown)
    {
        var same = present.Count(each => each.ActivityID == activity.Id);
        if (present.Count > 0 && (same is 0 or >= MaximunActivityInstancesWithSameData || !activity.ExclusionDependencies.AutomaticActivityConfig!.CanBeMultipleInstances))
            return null;
        var rooms = present.Count == 0 ? floors[shown].LoadedRooms : [.. floors.SelectMany(static floor => floor.LoadedRooms)];
        return new AutomaticActivity(activity.Id, rooms[Random.Next(rooms.Count)].RoomID, "");
    }

    /// <summary>One who uses the room's furniture and one who doesn't, at most.</summary>
    private static IEnumerable<NActivityData> Choose(LoadedRoom room, List<NActivityData> activities) =>
    [
        .. room.LoadedItems.SelectMany(item => activities.Where(item.Data.HasActivityInAnyPivot)).Take(1),
        .. activities.Where(static activity => activity is not CharacterActorActivityData { SpawnMode: CharacterActorSpawnMode.Placeable }).Take(1),
    ];

    private sealed record StoredData(List<AutomaticActivity> ActivitiesStoredData);

    private sealed record AutomaticActivity(int ActivityID, int RoomID, string LastAppearanceDate);
}

/// <summary>Somebody who came by themselves, and the room (floor × 4 + slot) they came to.</summary>
public sealed record LoadedAutomaticActivity(NActivityController Activity, int RoomID);

/// <summary>How an activity comes by itself.</summary>
/// <param name="CanAppearAutomatically">Whether more of it may come.</param>
/// <param name="AppearanceProbability">Percent, drawn whenever the house is shown.</param>
/// <param name="TimeBetweenAppearances">Until then it leaves when the house is shown again.</param>
public sealed record AutomaticActivityConfig(
    bool CanAppearAutomatically = false,
    bool CanBeMultipleInstances = false,
    float AppearanceProbability = 100,
    TimeObject? TimeBetweenAppearances = null);
