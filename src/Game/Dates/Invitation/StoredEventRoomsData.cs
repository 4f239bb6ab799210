namespace Marivel.Game.Dates;

/// <summary>How a place is remembered in saves.</summary>
public sealed record EventRoomIdentity(string UniqueID, string Name);

/// <param name="Taken">How many keepsakes of that evening were won before.</param>
public sealed record OwedKeepsake(EventRoomIdentity Place, int Taken);

/// <summary>Where the couple has been, and where the partner wants to go next. One save variable.</summary>
public sealed class StoredEventRoomsData
{
    /// <summary>Where nobody need go again so soon, the earliest first.</summary>
    public List<EventRoomIdentity> LastVisitedEventRoomIdentities { get; set; } = [];

    /// <summary>Every place where a date came to its end.</summary>
    public List<EventRoomIdentity> AllFinishedEventRoomIdentities { get; set; } = [];

    public string LastRandomPullDate { get; set; } = DateText.Of(DateTime.MinValue);

    public string LastFinishedRoomDate { get; set; } = DateText.Of(DateTime.MinValue);

    /// <summary>Written for those who read saves; always empty.</summary>
    public string LastEventRoomPulled { get; set; } = "";

    /// <summary>The invitation that still holds; null once that date was finished.</summary>
    public EventRoomIdentity? LastEventIdentityPulled { get; set; }

    /// <summary>Whether the player has heard it and wants to go another time.</summary>
    public bool IsPutOff { get; set; }

    /// <summary>Short breaks watched for further tries on this date.</summary>
    public int AdViewCount { get; set; }

    /// <summary>The place that still owes a try for a keepsake, which was free or is paid; null if none does.</summary>
    public EventRoomIdentity? KeepsakeOwedBy { get; set; }

    /// <summary>How many keepsakes of that evening were won before.</summary>
    public int KeepsakesTaken { get; set; }

    /// <summary>Evenings before that which still owe one, too: the player went out again first.</summary>
    public List<OwedKeepsake> EarlierKeepsakes { get; set; } = [];

    public void Owe(EventRoomData room, int taken)
    {
        if (KeepsakeOwedBy is { } earlier)
            EarlierKeepsakes.Add(new OwedKeepsake(earlier, KeepsakesTaken));
        KeepsakeOwedBy = IdentityOf(room);
        KeepsakesTaken = taken;
    }

    /// <summary>It was won. The next one that is still owed waits for the next start.</summary>
    public void SettleKeepsake()
    {
        KeepsakeOwedBy = null;
        if (EarlierKeepsakes is not [.., var earlier])
            return;
        (KeepsakeOwedBy, KeepsakesTaken) = (earlier.Place, earlier.Taken);
        EarlierKeepsakes.Remove(earlier);
    }

    /// <summary>After an evening elsewhere, places that were only ever put off are offered again: some are there for two weeks a year.</summary>
    public void AddFinishedEventRoom(EventRoomData room)
    {
        if (!AllFinishedEventRoomIdentities.Exists(each => each.UniqueID == room.UniqueID))
            AllFinishedEventRoomIdentities.Add(IdentityOf(room));
        LastVisitedEventRoomIdentities.RemoveAll(visited => !AllFinishedEventRoomIdentities.Exists(each => each.UniqueID == visited.UniqueID));
    }

    /// <param name="limit">How many places may be remembered.</param>
    public void AddVisitedEventRoom(EventRoomData room, int limit)
    {
        LastVisitedEventRoomIdentities.RemoveAll(each => each.UniqueID == room.UniqueID);
        LastVisitedEventRoomIdentities.Add(IdentityOf(room));
        if (LastVisitedEventRoomIdentities.Count > limit)
            LastVisitedEventRoomIdentities.RemoveAt(0);
    }

    internal static EventRoomIdentity IdentityOf(EventRoomData room) => new(room.UniqueID, room.RoomName);
}
