using Marivel.Game.House;
using Marivel.Game.Shell;

namespace Marivel.Game.Dialogue;

/// <summary>Commands that open a window.</summary>
internal sealed partial class GameCommand
{
    private static Dictionary<string, Entry> Screens() => new()
    {
        ["GoToClosetCommand"] = new("", static _ => GoToCloset()),
        ["ShowFurnitureTruckCommand"] = AtOnce("", static _ => Open("FurnitureTruckPopup")),
        ["ShowBuyRoomPopupCommand"] = AtOnce("", static _ =>
        {
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            MarivelGameManager.House?.BuyRoom();
        }),
        ["NewspaperBoyCommand"] = AtOnce("", static _ => Open("WhatsNewPopup")),
        ["ShowEventCharacterStoreCommand"] = AtOnce("HairStyle|HairColor|Clothing|Hat|Item|FaceDeco|Furniture", static _ => Open("EventCharacterStore")),
    };

    private static void Open(string name)
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        if (Zell.PopUp.GetPopup<ModalWithClosePopup>(name) is not { } popup)
            return;
        popup.SetOnAccept(Zell.PopUp.PopNavigationItem);
        popup.SetonClose(Zell.PopUp.PopNavigationItem);
        Zell.PopUp.PushNavigationItem(popup);
    }

    /// <summary>The talk goes on when the closet is left. On a date nothing but the date is seen afterwards; at home the bars return.</summary>
    private static IEnumerator<Wait>? GoToCloset()
    {
        if (Zell.PopUp.GetPopup<ModalWithClosePopup>("CharacterCustomizationPopup") is not { } closet)
            return null;
        var dates = EventRoomManager.Instance;
        var isDating = dates is { EventState: not EventStates.Idle };
        if (isDating)
            dates!.EventState = EventStates.Closet;
        var isOpen = true;
        Show(false);
        closet.SetOnAccept(Leave);
        closet.SetonClose(Leave);
        Zell.PopUp.PushNavigationItem(closet);
        return UntilLeft();

        void Leave()
        {
            Zell.PopUp.PopNavigationItem();
            Show(!isDating);
            isOpen = false;
        }

        IEnumerator<Wait> UntilLeft()
        {
            yield return Wait.Until(() => !isOpen || !closet.IsAlive || !Zell.PopUp.IsAnyPopupOpen());
        }
    }

    private static void Show(bool house)
    {
        MarivelGameManager.TopController.ShowTopBar(house, false);
        MarivelGameManager.BottomController.ShowBottomBar(house);
        MarivelGameManager.ToggleHouse(house, 0);
    }
}
