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

    /// <summary>Pays what the wheel owes, if anything.</summary>
    /// <param name="from">Where money sets off, in the house's space; null pays without a show.</param>
    public static void Pay(Vector2? from = null)
    {
        if (WheelSpins.Take() is not { } prize)
            return;
        var (boxes, isSeen) = (MarivelGameManager.LootboxManager, from is not null);
        switch (KindOf(prize))
        {
            case WispRewards.Coins:
                Pay(WispCurrencies.RaraCoins, prize.RewardAmount, from);
                break;
            case WispRewards.Dollars:
                Pay(WispCurrencies.Vudevad, prize.RewardAmount, from);
                break;
            case WispRewards.BaseLootbox when isSeen:
                boxes.OpenRandomLootbox(1, 0, 0, offerAd: false);
                break;
            case WispRewards.BaseLootbox:
                boxes.GiveRandomPiece();
                break;
            case WispRewards.ClothesLootbox when isSeen:
                boxes.OpenRandomClothing(1);
                break;
            default:
                boxes.GiveRandomCloth();
                break;
        }
        Log.Info($"<color=magenta>{prize.RewardType}: {prize.RewardAmount}</color>");
    }

    private static void Pay(WispCurrencies currency, int amount, Vector2? from)
    {
        if (from is { } place)
            UICurrencyController.Grant(currency, amount, place);
        else if (currency == WispCurrencies.RaraCoins)
            UICurrencyController.RaraCoins += amount;
        else
            UICurrencyController.Dollars += amount;
    }

    private sealed class Check() : DataCheck(static () =>
        from slice in WheelSlice.All.Select(static slice => slice.SliceId).Union(MarivelGameManager.BalanceManager.SpinningWheelRewards.Keys)
        where !WheelSlice.All.Any(each => each.SliceId == slice)
            || !Enum.TryParse<WispRewards>(MarivelGameManager.BalanceManager.SpinningWheelRewards.GetValueOrDefault(slice)?.RewardType, out _)
        select $"{DataCheck.Place("Balance/SpinningWheelRewards", slice)}: the wheel and its table must have the slice '{slice}' with a known prize.");
}
