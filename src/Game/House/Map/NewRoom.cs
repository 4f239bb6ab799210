using Marivel.Game.Items;
using Marivel.Game.Online;
using Marivel.Game.Progression;
using Marivel.Game.Shell;
using Marivel.Game.Stores;

namespace Marivel.Game.House;

/// <summary>Buying rooms.</summary>
internal static class NewRoom
{
    /// <summary>The popup that celebrates a new room.</summary>
    public const string Reveal = "NewRoomBFD";

    /// <summary>In Zirivova; null when the house is full.</summary>
    public static int? Price => MarivelGameManager.BalanceManager.RoomPrices[MarivelGameManager.TotalRooms + 1];

    /// <summary>Makes a question one about the next room.</summary>
    public static void Offer(ConfirmPurchasePopup question, int price) =>
        question.SetProduct(new NRoomLayout().Wallpaper()?.Icon, SKColors.White, price, WispCurrencies.Vudevad, L("NewRoom_Title"));

    /// <summary>Pays for a room and builds it.</summary>
    public static void Buy(int price)
    {
        UICurrencyController.Dollars -= price;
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
    }
}
