using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Dates;

/// <summary>The keepsakes of an evening whose try is still owed: the game ended before the player could say stop.</summary>
public sealed class OwedKeepsakePopup : ModalWithClosePopup
{
    internal const string Name = "OwedKeepsakePopup";

    private readonly ItemRouletteController roulette;
    private readonly KeepsakePanel panel;

    /// <summary>They come by themselves, wherever one clicks just then.</summary>
    private readonly TapGuard guard = new(TapGuard.ToChoose);

    private OwedKeepsakePopup(EventRoomData place)
    {
        roulette = new ItemRouletteController(place, DateChoice.Data.KeepsakesTaken);
        panel = new KeepsakePanel(roulette, OnBackKey) { IsAtHome = true };
        roulette.Changed.Add(() => Controller?.Surround());
    }

    /// <summary>The place that owes one; null if none does.</summary>
    internal static EventRoomData? Debtor =>
        EventRoomDataDatabase.FindRoomByUniqueID(DateChoice.Data.KeepsakeOwedBy?.UniqueID) is { } place && ItemRouletteController.HasPrizes(place) ? place : null;

    /// <summary>While they run, all keys are meant for them, and none leads to the bars.</summary>
    public override Surroundings? Surroundings => new() { Bars = CanBeLeft ? Bars.Currencies : Bars.None };

    public override bool CanBeLeft => !roulette.IsCycling && !roulette.IsRevealing;

    public override void Open()
    {
        base.Open();
        panel.Open();
        guard.Begin();
    }

    public override void OnBackKey()
    {
        if (CanBeLeft)
            Controller?.PopNavigationItem();
    }

    internal static Control Make()
    {
        var popup = new OwedKeepsakePopup(Debtor ?? EventRoomDataDatabase.Rooms[0]);
        return PopupScreen.Of(popup.panel, popup).With(popup.roulette);
    }

    protected override void OnFrame()
    {
        if (roulette.CanStop && panel.IsStruck && guard.Accepts())
            roulette.Stop();
    }
}

/// <summary>Offers a try that is still owed once the house is free.</summary>
internal sealed class KeepsakeReminder : Component
{
    private const float Quiet = 1.2f;

    protected override void OnFirstFrame()
    {
        if (OwedKeepsakePopup.Debtor is null)
            return;
        Announcements.WhenFree(Quiet, static () =>
        {
            if (OwedKeepsakePopup.Debtor is not null)
                Zell.PopUp.Open(OwedKeepsakePopup.Name);
        }, static () => Announcements.AreOver);
    }
}

internal sealed class OwedKeepsakeWindow() : NamedPopup(OwedKeepsakePopup.Name, OwedKeepsakePopup.Make);
