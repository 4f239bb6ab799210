namespace Marivel.Game.House;

/// <summary>How far a date away from home has come.</summary>
public enum EventStates
{
    Idle = 0,
    Closet = 1,
    Triggered = 2,
    Began = 3,
    Finished = 4,
}

/// <summary>What house, talks and closet need to know of dates.</summary>
public abstract class EventRoomManager : Component
{
    public static EventRoomManager? Instance => One.Of<EventRoomManager>();

    public static EventStates State => Instance?.EventState ?? EventStates.Idle;

    public EventStates EventState { get; set; }

    /// <summary>The name of the place where the couple is; null at home.</summary>
    public abstract string? LoadedRoomName { get; }

    public bool IsEventRoomLoaded => LoadedRoomName is not null;

    /// <summary>Garments that go with the chosen place.</summary>
    public abstract IReadOnlyList<string> ClosetClothesForAds { get; }

    /// <summary>Somebody at the place, as they look by now; null at home.</summary>
    public abstract Figure? Find(string who);

    /// <summary>Chooses where to go next, and answers whether there is such a place.</summary>
    public abstract bool HavePreLoadedEventRoom();

    /// <summary>Whether the partner still has to ask. Whoever has put a date off hears of other things until the next invitation.</summary>
    public abstract bool WantsToInvite();

    /// <summary>The partner invites to the chosen place.</summary>
    public abstract void CallPreLoadedRoom();

    public abstract void LoadPreloadedRoom();

    public abstract void BeginEvent();

    public abstract void UnlockRoomMoment();

    public abstract void FinishEvent();

    /// <summary>Leads home, however far the date has come.</summary>
    public abstract void GoHome();

    /// <summary>Shows the place, or hides it while something else lies over the date, which goes on.</summary>
    public abstract void ToggleRoom(bool on);
}
