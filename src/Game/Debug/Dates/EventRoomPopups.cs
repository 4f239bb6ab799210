using Marivel.Game.Dates;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>All places, also those that nobody is invited to yet.</summary>
internal sealed class EventRoomsDropdown : DropDown
{
    private readonly IReadOnlyList<EventRoomData> rooms = EventRoomDataDatabase.Rooms;

    public EventRoomsDropdown()
        : base("Places")
    {
        Skin = Workshop.DropDown;
        Width = 360;
        Options = [.. rooms.Select(static room => room.RoomName)];
    }

    public EventRoomData? SelectedRoom => rooms.ElementAtOrDefault(Index);
}

/// <summary>Leads to any place, with or without an invitation.</summary>
internal sealed class LoadEventRoomPopup : Sheet
{
    private readonly EventRoomsDropdown rooms = new();
    private readonly Action close;

    public LoadEventRoomPopup(Action close)
    {
        this.close = close;
        Add(new Row
        {
            Spacing = 16,
            Children =
            {
                rooms,
                Tool.Key("Invite", () => Go(static (dates, room) => dates.PreLoadAndCallSpecificRoom(room))),
                Tool.Key("Look", () => Go(static (dates, room) => dates.Visit(room))),
                Tool.Key("Stay", close),
            },
        });
    }

    private void Go(Action<DateManager, EventRoomData> go)
    {
        if (rooms.SelectedRoom is not { } room)
            return;
        close();
        Zell.PopUp.CloseAll();
        go(One.Of<DateManager>()!, room);
    }
}

/// <summary>Leads home from a date.</summary>
internal sealed class ExitEventRoomPopup : Sheet
{
    public ExitEventRoomPopup(Action close)
    {
        Add(new Row { Spacing = 16, Children = { Tool.Key("Leave the date", () => Leave(close)), Tool.Key("Stay", close) } });
    }

    private static void Leave(Action close)
    {
        close();
        One.Of<DateManager>()!.GoHome();
    }
}
