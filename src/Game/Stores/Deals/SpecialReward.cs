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
        Give(pack)();
    }

    /// <summary>Puts all of it into the save.</summary>
    /// <returns>Reveals it.</returns>
    public static Action Give(StarterPackData pack)
    {
        var (coins, zirivova) = (Sum(pack, StarterRewardType.Coins), Sum(pack, StarterRewardType.Tickets));
        UICurrencyController.Receive(WispCurrencies.RaraCoins, coins);
        UICurrencyController.Receive(WispCurrencies.Vudevad, zirivova);
        List<WispItemData> pieces = [.. pack.PackRewards.Where(static reward => reward.RewardType == StarterRewardType.Placeables)
            .SelectMany(static reward => Enumerable.Repeat(reward.Piece, reward.Amount)).OfType<WispItemData>()];
        List<ProductObject> clothes = [.. pack.PackRewards.Where(static reward => reward.RewardType == StarterRewardType.Cloth)
            .Select(static reward => reward.Garment).OfType<ProductObject>()];
        pieces.ForEach(static piece =>
        {
            piece.GetInventoryItem().AddPersistent(1);
            ItemBFD.Count(piece);
        });
        clothes.ForEach(static cloth => cloth.GetInventoryItem()!.AddPersistent(1));
        return () => ItemBFD.Reveal(Show, () =>
        {
            var middle = Camera.Main.HousePoint(Screen.Size / 2);
            UICurrencyController.Fly(WispCurrencies.RaraCoins, coins, middle);
            UICurrencyController.Fly(WispCurrencies.Vudevad, zirivova, middle);
        });

        void Show(ItemBFD reveal)
        {
            reveal.IsCounted = true;
            reveal.SetupSpecialDeal(pieces, clothes);
        }
    }

    private static int Sum(StarterPackData pack, StarterRewardType type) => pack.PackRewards.Where(reward => reward.RewardType == type).Sum(static reward => reward.Amount);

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
