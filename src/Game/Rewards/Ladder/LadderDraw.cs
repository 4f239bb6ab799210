using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Draws what the steps of a new ladder hold.</summary>
internal static class LadderDraw
{
    private const int FirstCoins = 100, LaterCoins = 150;
    private const float ZirivovaFactor = 1.5f, PieceFactor = 1.25f;

    public static IReadOnlyList<WispRewardList> Ladders => Assets.Load<List<WispRewardList>>("Data/AdRewards") ?? [];

    /// <summary>One of the authored ladders, filled in for the player's level.</summary>
    public static WispRewardList GetRewards()
    {
        var level = MarivelGameManager.BalanceManager.LevelInfo[LevelProgression.PlayerLevel];
        var coins = FirstCoins;
        return new([.. Any(Ladders).Rewards.Select(Fill)]);

        WispReward Fill(WispReward step)
        {
            switch (step.RewardType)
            {
                case WispRewardType.RaraCoins:
                    var amount = coins * level.RewardMultiplier;
                    coins = LaterCoins;
                    return step with { Amount = (int)MathF.Round(amount) };
                case WispRewardType.Zirivova:
                    return step with { Amount = (int)MathF.Round(level.ZirivovaBase * ZirivovaFactor) };
                case WispRewardType.Gacha:
                    return step with
                    {
                        Amount = 1,
                        RewardId = GetRandomRewardProduct((int)MathF.Ceiling(Math.Clamp(level.AveragePremiumCost, 1, 999_999) * PieceFactor)).InventoryId,
                    };
                default:
                    return step with { Amount = 1 };
            }
        }
    }

    /// <summary>A piece of a surprise set, rather one that the player owns already.</summary>
    /// <param name="rewardValue">The price that it should not exceed.</param>
    public static ProductObject GetRandomRewardProduct(int rewardValue)
    {
        var stores = Stores();
        return Affordable(stores.SelectMany(static store => store).Where(IsInStock)) is { Count: > 0 } known
            ? Any(known)
            : Any(stores) is var store && Affordable(store) is { Count: > 0 } cheap ? Any(cheap) : Any(store);

        List<ProductObject> Affordable(IEnumerable<ProductObject> products) => [.. products.Where(product => product.CostAmmount <= rewardValue)];
    }

    /// <summary>What the surprise sets sell whose time of the year it is or has just been.</summary>
    private static List<IReadOnlyList<ProductObject>> Stores() =>
        [.. WispItemsDatabase.GetTimelyGachaSets().Select(static set => set.Store?.GetAllProducts() ?? []).Where(static products => products.Count > 0)];

    private static bool IsInStock(ProductObject product) =>
        WispItemsDatabase.GetItemByID(product.InventoryId) is { } item && UserInventoryController.GetItem(item.Guid) is not null;

    private static T Any<T>(IReadOnlyList<T> from) => from[Device.Current.Random.Next(from.Count)];
}
