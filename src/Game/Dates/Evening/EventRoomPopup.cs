using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dates;

/// <summary>What lies around a date: the way home, and the keepsakes once the date is over. Clicks beside that reach the couple.</summary>
public sealed class EventRoomPopup : ModalWithClosePopup
{
    private readonly ItemRouletteController rouletteController;
    private readonly KeepsakePanel roulettePopup;

    /// <summary>Leads to the keepsakes.</summary>
    private readonly PushButton rouletteButton;

    /// <summary>Hangs above whoever speaks, so it is not part of this window.</summary>
    private readonly Canvas wayHome;

    private EventRoomPopup(EventRoomData place)
    {
        rouletteController = new ItemRouletteController(place);
        roulettePopup = new KeepsakePanel(rouletteController, Dates.GoHome);
        rouletteButton = new PushButton("Keepsake_Title", Style.Main, "gift", 52)
        {
            Name = "OpenKeepsakes",
            Height = 128,
            Place = Place.Bottom(56),
            Active = false,
            OnClick = OpenRoulette,
        };
        wayHome = GoingHome.Make("LeaveDate", Dates.GoHome, GoHome);
        wayHome.Active = false;
    }

    private static DateManager Dates => One.Of<DateManager>()!;

    /// <summary>Once the photo of the date was looked at.</summary>
    private static bool IsOver => EventRoomManager.State == EventStates.Finished && !MomentsManager.ShowingMoment;

    /// <summary>While prizes run or are revealed, and until the photo has come, nobody leaves or begins a talk that would cover them.</summary>
    private bool IsFree => !rouletteController.IsCycling && !rouletteController.IsRevealing && !Dates.IsPhotoAwaited;

    private bool IsTryForSale => roulettePopup.Active && IsFree && rouletteController is { WasFreeSpinClaimed: true, HasMoreTries: true };

    /// <summary>The way home has its own ear for Escape.</summary>
    public override void OnBackKey()
    {
    }

    public override void Close()
    {
        base.Close();
        wayHome.Destroy();
        Dates.ExitRoom();
    }

    public void OpenRoulette()
    {
        // Whoever is still speaking would do so before the prizes, and the key that goes on would stop them.
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NarrativeAssets.ResetAllActiveSayDialogs();
        rouletteButton.Active = false;
        roulettePopup.Open();
        Dates.Stage.IsAside = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Scenes.Add(wayHome);
        Owner.Add(new Follow<bool>(() => Zell.PopUp.Top == this && IsFree, isFree => wayHome.Active = Dates.Stage.Touchable = isFree));
        Owner.Add(new Follow<bool>(static () => IsOver, ShowRouletteButton));
        Owner.Add(new Follow<bool>(() => IsTryForSale, static isForSale => Dates.ShowsPurse = isForSale));
    }

    /// <summary>Covered windows are gone after one long frame, and look at nothing any more.</summary>
    protected override void OnDisable() => wayHome.Active = false;

    protected override void OnFrame()
    {
        if (rouletteController.CanStop && roulettePopup.IsStruck)
            rouletteController.Stop();
    }

    /// <summary>Before the end the player is asked. After it nobody forgets the free try: the first time the way leads past the keepsakes.</summary>
    private void GoHome(GoingHome way)
    {
        // The button is still there in the frame in which prizes begin to run.
        if (!IsFree)
            return;
        if (EventRoomManager.State is not (EventStates.Idle or EventStates.Finished))
            way.Ask();
        else if (rouletteButton.Active)
            OpenRoulette();
        else
            Dates.GoHome();
    }

    private void ShowRouletteButton(bool isOver)
    {
        rouletteButton.Active = isOver && !roulettePopup.Active && rouletteController.HasMoreTries;
        if (rouletteButton.Active)
            rouletteButton.Punch(1, 1);
    }

    internal static Control Make()
    {
        var popup = new EventRoomPopup(Dates.CurrentLoadedRoom ?? EventRoomDataDatabase.Rooms[0]);
        var screen = new Stack { Place = Place.Fill, BlocksTouches = false, Children = { popup.rouletteButton, popup.roulettePopup } };
        return screen.With(popup, popup.rouletteController, PopupMotion.Fading(screen));
    }
}

internal sealed class EventRoomWindow() : NamedPopup("EventRoomPopup", EventRoomPopup.Make);
