using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.House;

/// <summary>Buying rooms.</summary>
internal static class NewRoom
{
    /// <summary>In Zirivova; null when the house is full.</summary>
    public static int? Price => MarivelGameManager.BalanceManager.RoomPrices[MarivelGameManager.TotalRooms + 1];

    /// <summary>Asks whether the next room shall be bought.</summary>
    public static void Ask()
    {
        if (Price is { } price)
        {
            Purchase.Ask(
                question => question.SetProduct(new NRoomLayout().Wallpaper()?.Icon, SKColors.White, price, WispCurrencies.Vudevad, L("NewRoom_Title")),
                () => Buy(price),
                Celebrate);
        }
    }

    /// <summary>Shows the new room in all its glory, and then the floor that it is on.</summary>
    public static void Celebrate()
    {
        MarivelGameManager.CancelReload();
        if (Zell.PopUp.GetPopup<NewRoomReveal>(NewRoomReveal.Name) is not { } reveal)
            return;
        reveal.SetonClose(Zell.PopUp.PopNavigationItem);
        reveal.Leaving = static () => MarivelGameManager.House?.OnRoomBFDOver();
        Zell.PopUp.PushNavigationItem(reveal);
    }

    private static bool Buy(int price)
    {
        if (!UICurrencyController.TryPay(WispCurrencies.Vudevad, price))
            return false;
        if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
        {
            MVAnalytics.Send("Room_Purchased", new Dictionary<string, object>
            {
                ["Player_Level"] = LevelProgression.PlayerLevel,
                ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
                ["Room_Cost"] = price,
                ["Rooms_Owned"] = MarivelGameManager.TotalRooms + 1,
            });
        }
        MarivelGameManager.CreateNewRoom(resetActivities: true);
        PetStoreHelper.UpdatePetLimit();
        return true;
    }
}
