using Marivel.Game.House;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>Commands that open a window.</summary>
internal sealed class ScreenCommands() : GameCommands(new()
{
    ["GoToClosetCommand"] = new("", static call => GoToCloset(call.Flowchart)),
    ["ShowFurnitureTruckCommand"] = AtOnce("", static _ => Open("FurnitureTruckPopup")),
    ["PopNavigationItemCommand"] = AtOnce("", static _ => Zell.PopUp.PopNavigationItem()),
    ["ShowBuyRoomPopupCommand"] = AtOnce("", static _ =>
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        MarivelGameManager.House?.BuyRoom();
    }),
    ["NewspaperBoyCommand"] = AtOnce("", static _ => Open("WhatsNewPopup")),
})
{
    /// <summary>The talk goes on when the closet is left, unless that led to something else. On a date the bars stay away.</summary>
    private static IEnumerator<Wait>? GoToCloset(ZellFlowchart talk)
    {
        var below = Zell.PopUp.Top;
        var isDating = EventRoomManager.State != EventStates.Idle;
        var isOpen = true;
        if (CharacterCustomizationPopup.OpenAt(isDating ? ClothSelectionType.Shirt : ClothSelectionType.HairStyle, null, Leave) is not { } closet)
            return null;
        if (isDating)
        {
            EventRoomManager.Instance!.EventState = EventStates.Closet;
            MVAnalytics.Send("Event_Status", new() { ["Event_Name"] = EventRoomManager.Instance.LoadedRoomName ?? "", ["Interaction"] = "Closet Pre-Event" });
        }
        return UntilLeft();

        void Leave()
        {
            // A window that still opens doesn't close yet.
            isOpen = Zell.PopUp.Top is { Animating: true };
            Zell.PopUp.PopNavigationItem();
        }

        IEnumerator<Wait> UntilLeft()
        {
            // The back key closes windows, too.
            yield return Wait.Until(() => !isOpen || !closet.IsAlive || !Zell.PopUp.IsAnyPopupOpen());
            if (Zell.PopUp.Top == below)
                yield break;
            // Whoever bought something and furnishes by now has no ear for it.
            NarrativeAssets.StopDialogue(talk);
            yield return Wait.NextFrame;
        }
    }
}
