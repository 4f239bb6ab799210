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

/// <summary>Leads the couple to their dates and home again. Until there are places to go to, it says so.</summary>
public sealed class EventRoomManager : Component
{
    public static EventRoomManager? Instance => One.Of<EventRoomManager>();

    public static EventStates State => Instance?.EventState ?? EventStates.Idle;

    public EventStates EventState { get; set; }

    /// <summary>The name of the place where the couple is; null at home.</summary>
    public string? LoadedRoomName { get; private set; }

    /// <summary>What is seen of that place.</summary>
    public SceneObject? Room { get; set; }

    public bool IsEventRoomLoaded => LoadedRoomName is not null;

    /// <summary>Chooses where to go next, and answers whether there is such a place.</summary>
    public bool HavePreLoadedEventRoom() => false;

    /// <summary>The partner invites to the chosen place.</summary>
    public void CallPreLoadedRoom() => Log.Info("No Room Available.");

    public void LoadPreloadedRoom() => Soon();

    public void BeginEvent() => Soon();

    public void UnlockRoomMoment() => Soon();

    public void FinishEvent() => Soon();

    /// <summary>Shows the place, or hides it while something else lies over the date, which goes on.</summary>
    public void ToggleRoom(bool on) => Room?.Active = on;

    private static void Soon()
    {
        Log.Info("There are no dates yet.");
        if (!Zell.PopUp.IsAnyPopupOpen())
            Zell.PopUp.Open("EventRoomPopup");
    }
}
