using Marivel.Game.Core;
using Marivel.Game.Shell;
using Marivel.Game.Stores;

namespace Marivel.Game.House;

/// <summary>Buying a room on the street.</summary>
public sealed partial class HouseController
{
    private const string PurchaseBackground = "BG_Map";

    /// <summary>Asks whether the next room shall be bought.</summary>
    public void BuyRoom()
    {
        var popups = Zell.PopUp;
        if (NewRoom.Price is not { } price || Scenes.Find<ConfirmPurchasePopup>() is not null
            || popups.GetPopup<ConfirmPurchasePopup>(nameof(ConfirmPurchasePopup)) is not { } question)
            return;
        NewRoom.Offer(question, price);
        question.SetonClose(popups.PopNavigationItem);
        question.SetOnAccept(() => Purchase(price));
        popups.PushNavigationItem(question);
    }

    /// <summary>The new room was celebrated: shows the floor that it is on.</summary>
    public void OnRoomBFDOver()
    {
        MarivelGameManager.CancelReload();
        MarivelGameManager.BackgroundController.ShowBackground(false, PurchaseBackground);
        MarivelGameManager.ToggleHouse(true, 0);
        ShowFloor(HouseFloorsUnlocked - 1);
        DropIn();
        MarivelGameManager.TopController.ShowTopBar(true, false);
        MarivelGameManager.BottomController.ShowBottomBar(true);
        Zell.PopUp.CloseAll();
    }

    private void Purchase(int price)
    {
        MarivelGameManager.CancelReload();
        Zell.PopUp.PopNavigationItem();
        if (UICurrencyController.Dollars < price)
        {
            MarivelGameManager.TopController.OpenIAPPopup();
            return;
        }
        NewRoom.Buy(price);
        CelebrateRoom();
    }

    /// <summary>Puts the celebration of a new room in the place of the house, until it is over.</summary>
    internal void CelebrateRoom()
    {
        MarivelGameManager.BackgroundController.ShowBackground(true, PurchaseBackground);
        MarivelGameManager.ToggleHouse(false, 0);
        MarivelGameManager.TopController.ShowTopBar(false, false);
        MarivelGameManager.BottomController.ShowBottomBar(false);
        if (Zell.PopUp.GetPopup<ModalWithClosePopup>(NewRoom.Reveal) is not { } reveal)
        {
            OnRoomBFDOver();
            return;
        }
        reveal.SetOpenCloseCallbacks(Zell.PopUp.PopNavigationItem, OnRoomBFDOver);
        Zell.PopUp.PushNavigationItem(reveal);
    }
}
