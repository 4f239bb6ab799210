using Marivel.Game.Dates;
using Marivel.Game.House;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Lets testers go to any date and home again, with Shift and Space.</summary>
public sealed class EventRoomUIController : Component
{
    public static EventRoomUIController? Instance => One.Of<EventRoomUIController>();

    /// <summary>On a date the way home, at home the list of all places.</summary>
    public void OpenPopup() => Zell.PopUp.Open(EventRoomManager.Instance is { IsEventRoomLoaded: true } ? ExitEventRoomPopup.Name : LoadEventRoomPopup.Name);

    protected override void OnFrame()
    {
        if (Device.Current.Debug && Pointer.IsHeld(Key.Shift) && Pointer.WasHit(Key.Space))
            OpenPopup();
    }
}

/// <summary>All places, also those that nobody is invited to yet.</summary>
internal sealed class EventRoomsDropdown : DropDown
{
    private readonly IReadOnlyList<EventRoomData> rooms = EventRoomDataDatabase.Rooms;

    public EventRoomsDropdown()
        : base("Places") => (Skin, Width, Options) = (Workshop.DropDown, 480, [.. rooms.Select(static room => room.RoomName)]);

    public EventRoomData? SelectedRoom => rooms.ElementAtOrDefault(Index);
}

internal static class LoadEventRoomPopup
{
    public const string Name = "LoadEventRoomPopup";

    public static Control Make()
    {
        var rooms = new EventRoomsDropdown();
        var window = new ModalWithClosePopup { CloseButton = Tool.Key("Close", static () => { }) };
        return Tool.Window(window, rooms, Tool.Key("Invite", () => Go(static (dates, room) => dates.PreLoadAndCallSpecificRoom(room))), Tool.Key("Look", () => Go(static (dates, room) => dates.Visit(room))), window.CloseButton);

        void Go(Action<DateManager, EventRoomData> go)
        {
            if (rooms.SelectedRoom is not { } room)
                return;
            Zell.PopUp.CloseAll();
            go(One.Of<DateManager>()!, room);
        }
    }
}

internal static class ExitEventRoomPopup
{
    public const string Name = "ExitEventRoomPopup";

    public static Control Make()
    {
        var window = new ModalWithClosePopup { CloseButton = Tool.Key("Stay", static () => { }) };
        return Tool.Window(window, Tool.Key("Leave the date", static () => EventRoomManager.Instance!.GoHome()), window.CloseButton);
    }
}

internal sealed class LoadEventRoomWindow() : TestersPopup(LoadEventRoomPopup.Name, LoadEventRoomPopup.Make);

internal sealed class ExitEventRoomWindow() : TestersPopup(ExitEventRoomPopup.Name, ExitEventRoomPopup.Make);

internal sealed class EventRoomKeys() : ScenePart(static () => new SceneObject("EventRoomKeys").With(new EventRoomUIController()));
