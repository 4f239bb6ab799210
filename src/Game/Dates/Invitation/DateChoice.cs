namespace Marivel.Game.Dates;

/// <summary>Decides where the partner wants to go, and remembers it.</summary>
public sealed class DateChoice
{
    /// <summary>Every other evening.</summary>
    private static readonly TimeSpan roomPullCoolDown = TimeSpan.FromHours(44);

    private const int ShortestHistory = 2;

    private static readonly PersistentVariable<string> stored = new("a116ac78-6555-4ea5-a791-d150d1255b23", "User", "storedEventRoomsData", "");
    private static readonly PerSave<StoredEventRoomsData> data = new(Read);

    private int limitOfLastVisitedRoomsToStore = ShortestHistory;
    private DateTime lookedOutside;

    public static StoredEventRoomsData Data => data.Value;

    /// <summary>Lets the next question draw another place, for testers.</summary>
    public bool IsForcedToShowNextDate { get; set; }

    /// <summary>What kind of evening was drawn last.</summary>
    public static DatesTypes LastSelectedDateCategory
    {
        get => (DatesTypes)Device.Current.Preferences.GetInt("LAST_DATE_CAT");
        private set => Device.Current.Preferences.Set("LAST_DATE_CAT", (int)value);
    }

    private static DateTime Now => NTimeManager.CurrentTime;

    /// <summary>The invitation that holds, or a new one if it is time for one; null if there is none.</summary>
    public EventRoomData? GetRandomEventRoomToPreLoad()
    {
        if (CanPullNewEventRoom())
            return GetRandomAvailableEventRoom() ?? GetLastPulledEventRoom();
        var now = Now.Date.AddMinutes((int)Now.TimeOfDay.TotalMinutes);
        if (lookedOutside != now && GetLastPulledEventRoom() is { } room)
        {
            lookedOutside = now;
            ChangeWithTheSky(room);
        }
        return GetLastPulledEventRoom();
    }

    /// <summary>Whoever was not invited in time for a season's place is asked to another.</summary>
    public bool CanPullNewEventRoom()
    {
        if (IsForcedToShowNextDate)
        {
            IsForcedToShowNextDate = false;
            return true;
        }
        if (Data.LastEventIdentityPulled is not null && GetLastPulledEventRoom() is null)
            return true;
        return NTimeManager.IsDue(DateText.Read(Data.LastRandomPullDate) + roomPullCoolDown, roomPullCoolDown);
    }

    public static EventRoomData? GetLastPulledEventRoom() =>
        EventRoomDataDatabase.FindRoomByUniqueID(Data.LastEventIdentityPulled?.UniqueID) is { } room && room.IsUnlocked(Now) ? room : null;

    public static void SetRoomAsFinished(EventRoomData room)
    {
        Data.LastEventIdentityPulled = null;
        Data.AddFinishedEventRoom(room);
        Data.LastFinishedRoomDate = DateText.Of(Now);
        Write();
    }

    /// <summary>Until the evening there is over, the couple may be asked to the place again, however they leave it.</summary>
    public static void SetOut(EventRoomData room)
    {
        Data.LastVisitedEventRoomIdentities.RemoveAll(visited => visited.UniqueID == room.UniqueID);
        Write();
    }

    /// <summary>Whoever leaves in the middle is promised another evening there: the invitation holds as if it were new.</summary>
    public static void Prolong()
    {
        Data.LastRandomPullDate = DateText.Of(Now);
        Write();
    }

    /// <summary>The couple was there, or didn't want to go, and needn't be asked again so soon.</summary>
    public void AddVisitedEventRoom(EventRoomData room)
    {
        var open = GetUnlockedRooms().Count;
        if (open > ShortestHistory)
            limitOfLastVisitedRoomsToStore = open - ShortestHistory;
        limitOfLastVisitedRoomsToStore = limitOfLastVisitedRoomsToStore < ShortestHistory ? ShortestHistory : Math.Min(limitOfLastVisitedRoomsToStore, open - 1);
        Data.AddVisitedEventRoom(room, limitOfLastVisitedRoomsToStore);
        Write();
    }

    /// <summary>Where one could go now: the season's places first, else those of the kinds that there are most of. Never the same kind twice if there is a choice.</summary>
    public static IReadOnlyList<EventRoomData> GetListOfAvailableRooms()
    {
        var fresh = Fresh();
        var seasonal = fresh.FindAll(static room => room.IsSeasonal && room.DateType != LastSelectedDateCategory);
        return seasonal.Count > 0 ? seasonal : FilterOutByCategoryRooms(fresh);
    }

    public static List<EventRoomData> GetUnlockedRooms() => [.. EventRoomDataDatabase.Rooms.Where(static room => room.IsUnlocked(Now))];

    /// <summary>Forgets everything about dates.</summary>
    public static void DeleteEventRoomsStoredData()
    {
        stored.Value = "";
        data.Drop();
    }

    public static void Write() => stored.Value = Json.Write(Data);

    private static StoredEventRoomsData Read() => SavedRecord.Read<StoredEventRoomsData>(stored.Collection, stored.Name) ?? new StoredEventRoomsData();

    private static EventRoomData? GetRandomAvailableEventRoom()
    {
        if (GetListOfAvailableRooms() is not { Count: > 0 } candidates)
            return null;
        Data.LastRandomPullDate = DateText.Of(Now);
        Data.IsPutOff = false;
        return Invite(candidates);
    }

    private static EventRoomData Invite(IReadOnlyList<EventRoomData> candidates)
    {
        var room = candidates[Device.Current.Random.Next(candidates.Count)];
        Data.LastEventIdentityPulled = StoredEventRoomsData.IdentityOf(room);
        // Whoever said "not now" is asked once more only to what the season has.
        Data.IsPutOff &= !room.IsSeasonal;
        Write();
        LastSelectedDateCategory = room.DateType;
        Log.Info($"<color=magenta>:::SELECTED::{room.RoomName} :::</color>");
        return room;
    }

    /// <summary>What can't be enjoyed now makes way for something else, and anything for what only this season has. The next invitation comes no later for that.</summary>
    private static void ChangeWithTheSky(EventRoomData invited)
    {
        if (invited.IsSeasonal && invited.IsLovely(Now))
            return;
        var better = GetListOfAvailableRooms().Where(room => room != invited && room.IsLovely(Now) && (room.IsSeasonal || !invited.IsLovely(Now))).ToList();
        if (better.Count > 0)
            Invite(better);
    }

    /// <summary>Where it is lovely today and one hasn't been lately. If that is nowhere, the places of longest ago count as new again.</summary>
    private static List<EventRoomData> Fresh()
    {
        var open = GetUnlockedRooms();
        if (open.Exists(static room => room.IsLovely(Now)))
            open.RemoveAll(static room => !room.IsLovely(Now));
        var lately = Data.LastVisitedEventRoomIdentities.ConvertAll(static room => room.UniqueID);
        while (open.Count > 0 && open.TrueForAll(room => lately.Contains(room.UniqueID)))
            lately.RemoveAt(0);
        return open.FindAll(room => !lately.Contains(room.UniqueID));
    }

    private static List<EventRoomData> FilterOutByCategoryRooms(List<EventRoomData> rooms)
    {
        var kinds = rooms.ToLookup(static room => room.DateType);
        var most = kinds.Select(static kind => kind.Count()).DefaultIfEmpty(0).Max();
        var kept = rooms.FindAll(room => kinds[room.DateType].Count() == most);
        var others = kept.FindAll(static room => room.DateType != LastSelectedDateCategory);
        return others.Count > 0 ? others : kept;
    }
}
