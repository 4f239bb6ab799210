/*
 * Lists by name the commands with which a talk opens a window. The plain ones close what is open
 * and show one window; the closet command hides the house as well and gives back a wait, which
 * BlockRun follows until the player has left.
 */
using Marivel.Game.House;
using Marivel.Game.Items;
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
        // Comes before the lookup, so the other windows close even if this one is not found and
        // nothing opens.
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        if (Zell.PopUp.GetPopup<ModalWithClosePopup>(name) is not { } popup)
            return;
        popup.SetOnAccept(Zell.PopUp.PopNavigationItem);
        popup.SetonClose(Zell.PopUp.PopNavigationItem);
        Zell.PopUp.PushNavigationItem(popup);
    }

    /// <summary>The talk goes on when the closet is left. On a date the bars stay away.</summary>
    private static IEnumerator<Wait>? GoToCloset()
    {
        // Without a closet there is nothing to wait for: null lets BlockRun go on at once.
        if (Zell.PopUp.GetPopup<CharacterCustomizationPopup>("CharacterCustomizationPopup") is not { } closet)
            return null;
        // Kept from before the closet opens, so that Leave acts on how things stood then.
        var isDating = EventRoomManager.State != EventStates.Idle;
        if (isDating)
            EventRoomManager.Instance!.EventState = EventStates.Closet;
        var isOpen = true;
        HideHouse();
        closet.CurrentClothType = ClothSelectionType.HairStyle;
        closet.ClothToWear = null;
        closet.SetOnAccept(Leave);
        closet.SetonClose(Leave);
        Zell.PopUp.PushNavigationItem(closet);
        // An iterator does nothing until it is stepped, so the closet is opened out here, and only
        // the waiting lives in UntilLeft.
        return UntilLeft();

        void Leave()
        {
            Zell.PopUp.PopNavigationItem();
            if (isDating)
                HideHouse();
            isOpen = false;
        }

        IEnumerator<Wait> UntilLeft()
        {
            // The back key closes windows, too.
            yield return Wait.Until(() => !isOpen || !closet.IsAlive || !Zell.PopUp.IsAnyPopupOpen());
        }
    }

    private static void HideHouse()
    {
        MarivelGameManager.TopController.ShowTopBar(false, false);
        MarivelGameManager.BottomController.ShowBottomBar(false);
        MarivelGameManager.ToggleHouse(false, 0);
    }
}
