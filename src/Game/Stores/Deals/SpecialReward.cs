using Marivel.Game.Items;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>Hands over what is in a pack.</summary>
public static class SpecialReward
{
    public static void DoSpecialReward(StarterPackData pack)
    {
        PurchaseReports.Bought(pack.Product);
        MarivelGameManager.TotalSpecialDealsPurchases++;
        Report(pack);
        pack.Hide();
        var reveal = new PrizeReveal();
        reveal.Add(pack.Prizes);
        reveal.Show();
    }

    private static void Report(StarterPackData pack) => MVAnalytics.Send("SpecialDeal_Purchased", new Dictionary<string, object>
    {
        ["Pack_Name"] = pack.PackName,
        ["Player_Level"] = LevelProgression.PlayerLevel,
        ["Days_Since_Start"] = MarivelGameManager.DaysSinceGameStart,
        ["Pack_type"] = pack.Kind,
        ["Purchases_Made"] = MarivelGameManager.TotalSpecialDealsPurchases,
        ["Days_Played"] = MarivelGameManager.TotalDaysPlayed,
        ["Screen_Source_From"] = PopupNavigationController.LastScreen.Value,
    });
}
