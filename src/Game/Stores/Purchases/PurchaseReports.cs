using Marivel.Game.Items;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>Counts packs.</summary>
internal static class PurchaseReports
{
    private const string FirstPurchase = "FirstPurchase";

    private static readonly PersistentVariable<int> questsFinished = PersistentVariable.Of("Quests", "TotalQuestsFinished", 0);

    /// <summary>Notes that the player has got a pack.</summary>
    public static void Bought(IAP_Product product)
    {
        if (!Device.Current.Preferences.Has(FirstPurchase))
        {
            Device.Current.Preferences.Set(FirstPurchase, 0);
            Send("First_IAP", product, new()
            {
                ["Amount_of_Boxes"] = MarivelGameManager.IdleLoopManager.TotalLootboxes,
                ["Days_Since_Start"] = (NTimeManager.CurrentTime - MarivelGameManager.GameStartDate).TotalDays,
            });
        }
        MarivelGameManager.TotalPremiumPurchases++;
        Send("IAP_Buy", product, new() { ["Days_Since_Start"] = MarivelGameManager.DaysSinceGameStart });
    }

    private static void Send(string name, IAP_Product product, Dictionary<string, object> facts) => MVAnalytics.Send(name, new Dictionary<string, object>(facts)
    {
        ["Player_Level"] = LevelProgression.PlayerLevel,
        ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
        ["IAP_SKU"] = $"{product}",
        ["Total_Days_Played"] = MarivelGameManager.TotalDaysPlayed,
        ["Total_Missions_Cleared"] = questsFinished.Value,
    });
}
