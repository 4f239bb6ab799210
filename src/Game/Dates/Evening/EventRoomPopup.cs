using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dates;

/// <summary>What lies around a date: the way home, and the keepsakes once the date is over. Clicks beside that reach the couple.</summary>
public sealed class EventRoomPopup : ModalWithClosePopup
{
    private static DateManager Dates => One.Of<DateManager>()!;

    /// <summary>Hangs above whoever speaks, so it is not part of this window.</summary>
    public required Canvas WayHome { get; init; }

    public required ItemRouletteController RouletteController { get; init; }

    internal KeepsakePanel RoulettePopup { get; init; } = null!;

    /// <summary>Leads to the keepsakes.</summary>
    public required Control RouletteButton { get; init; }

    /// <summary>Once the photo of the date was looked at.</summary>
    private static bool IsOver => EventRoomManager.State == EventStates.Finished && !MomentsManager.ShowingMoment;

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

    public void OpenRoulette()
    {
        RouletteButton.Active = false;
        RoulettePopup.Open();
        Dates.Stage.IsAside = true;
    }

    protected override void OnFrame()
    {
        if (RouletteController.CanStop && RoulettePopup.IsStruck)
            RouletteController.Stop();
    }

    /// <summary>Before the end the player is asked. After it nobody forgets the free try: the first time the way leads past the keepsakes.</summary>
    private void GoHome(GoingHome way)
    {
        if (EventRoomManager.State is not (EventStates.Idle or EventStates.Finished))
            way.Ask();
        else if (RouletteButton.Active)
            OpenRoulette();
        else
            Dates.GoHome();
    }

    private void ShowRouletteButton(bool isOver)
    {
        RouletteButton.Active = isOver && !RoulettePopup.Active && RouletteController.HasMoreTries;
        if (RouletteButton.Active)
            RouletteButton.Punch(1, 1);
    }

    internal static Control Make()
    {
        EventRoomPopup? popup = null;
        var roulette = new ItemRouletteController(Dates.CurrentLoadedRoom ?? EventRoomDataDatabase.Rooms[0]);
        var panel = new KeepsakePanel(roulette, static () => Dates.GoHome());
        var open = new PushButton("Keepsake_Title", Style.Main, "gift", 52) { Name = "OpenKeepsakes", Height = 128, Place = Place.Bottom(56), Active = false, OnClick = () => popup!.OpenRoulette() };
        var home = GoingHome.Make("LeaveDate", static () => Dates.GoHome(), way => popup!.GoHome(way));
        home.Active = false;
        Scenes.Add(home);
        popup = new EventRoomPopup { WayHome = home, RouletteController = roulette, RoulettePopup = panel, RouletteButton = open };
        var screen = new Stack { Place = Place.Fill, BlocksTouches = false, Children = { open, panel } };
        return screen.With(
            popup, roulette, PopupMotion.Fading(screen),
            new Follow<bool>(() => Zell.PopUp.Top == popup, isOnTop => home.Active = isOnTop),
            new Follow<bool>(() => !roulette.IsCycling && !roulette.IsRevealing && !MomentsManager.ShowingMoment, isFree => home.Interactable = isFree),
            new Follow<bool>(static () => IsOver, popup.ShowRouletteButton),
            new Follow<bool>(() => panel.Active && roulette is { HasMoreTries: true, WasFreeSpinClaimed: true, IsRevealing: false, IsCycling: false }, isForSale => Dates.ShowsPurse = isForSale));
    }
}

internal sealed class EventRoomWindow() : NamedPopup("EventRoomPopup", EventRoomPopup.Make);
