using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>What lies around a date: the way home, and the wheel of keepsakes once the date is over. Clicks beside that reach the couple.</summary>
public sealed class EventRoomPopup : ModalWithClosePopup
{
    private static DateManager Dates => One.Of<DateManager>()!;

    /// <summary>Hangs above whoever speaks, so it is not part of this window.</summary>
    public required Canvas WayHome { get; init; }

    /// <summary>The way home has its own ear for Escape.</summary>
    public override void OnBackKey()
    {
    }

    public override void Close()
    {
        base.Close();
        WayHome.Destroy();
        Dates.ExitRoom();
    }

    private static void GoHome(GoingHome way)
    {
        if (EventRoomManager.State == EventStates.Finished)
            Dates.GoHome();
        else
            way.Ask();
    }

    internal static Control Make()
    {
        var screen = new Stack { Place = Place.Fill, BlocksTouches = false };
        var home = GoingHome.Make("LeaveDate", static () => Dates.GoHome(), GoHome);
        home.Active = false;
        Scenes.Add(home);
        var popup = new EventRoomPopup { WayHome = home };
        return screen.With(popup, PopupMotion.Fading(screen), new Follow<bool>(() => Zell.PopUp.Top == popup, isOnTop => home.Active = isOnTop));
    }
}

internal sealed class EventRoomWindow() : NamedPopup("EventRoomPopup", EventRoomPopup.Make);
