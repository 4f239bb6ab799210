using Marivel.Game.Items;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>The kinds of prizes, as the table of the wheel names them.</summary>
public enum WispRewards
{
    Coins = 0,

    /// <summary>Zirivova.</summary>
    Dollars = 1,
    BaseLootbox = 2,
    ClothesLootbox = 3,
}

internal static class WheelPrizes
{
    public static WispRewards KindOf(SpinningWheelRewardsDefinition prize) => Enum.Parse<WispRewards>(prize.RewardType);

    /// <summary>Pays what the wheel owes, for all to see.</summary>
    /// <param name="from">Where money sets off, in the house's space.</param>
    public static void Celebrate(Vector2 from)
    {
        if (WheelSpins.Take() is not { } prize)
            return;
        var boxes = MarivelGameManager.LootboxManager;
        switch (KindOf(prize))
        {
            case WispRewards.Coins:
                UICurrencyController.Grant(WispCurrencies.RaraCoins, prize.RewardAmount, from);
                break;
            case WispRewards.Dollars:
                UICurrencyController.Grant(WispCurrencies.Vudevad, prize.RewardAmount, from);
                break;
            case WispRewards.BaseLootbox:
                boxes.OpenRandomLootbox(1, 0, 0, offerAd: false);
                break;
            default:
                boxes.OpenRandomClothing(1);
                break;
        }
        Log.Info($"<color=magenta>{prize.RewardType}: {prize.RewardAmount}</color>");
    }

    /// <summary>Pays what the wheel still owes, without a show.</summary>
    public static void Settle()
    {
        if (WheelSpins.Owed == "" || WheelSpins.Take() is not { } prize)
            return;
        var boxes = MarivelGameManager.LootboxManager;
        switch (KindOf(prize))
        {
            case WispRewards.Coins:
                UICurrencyController.RaraCoins += prize.RewardAmount;
                break;
            case WispRewards.Dollars:
                UICurrencyController.Dollars += prize.RewardAmount;
                break;
            case WispRewards.BaseLootbox:
                boxes.GiveRandomPiece();
                break;
            default:
                boxes.GiveRandomCloth();
                break;
        }
    }

    private sealed class Check() : DataCheck(static () =>
        from slice in MarivelGameManager.BalanceManager.SpinningWheelRewards
        where !Enum.TryParse<WispRewards>(slice.Value.RewardType, out _) || !WheelSlice.All.Any(each => each.SliceId == slice.Key)
        select $"{DataCheck.Place("Balance/SpinningWheelRewards", slice.Key)}: the wheel has no such slice or prize.");
}
