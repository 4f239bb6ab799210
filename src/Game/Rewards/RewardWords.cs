using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Tells what a planned reward is.</summary>
internal static class RewardWords
{
    public static string Tell(WispReward reward) => reward.RewardType switch
    {
        WispRewardType.RaraCoins => L("ItemBFD_Coins_Reward", $"{reward.Amount}"),
        WispRewardType.Zirivova => L("ItemBFD_Vudevad_Reward", $"{reward.Amount}"),
        WispRewardType.Gacha when WispItemsDatabase.GetItemByID(reward.RewardId) is { } item => L(item.NameKey),
        _ => L("Reward_Box"),
    };
}
