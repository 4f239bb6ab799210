using Marivel.Game.Items;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

internal static class WheelPrizes
{
    /// <summary>Pays what the wheel owes, if anything.</summary>
    /// <param name="from">Where money sets off, in the house's space; null pays without a show.</param>
    public static void Pay(Vector2? from = null)
    {
        if (WheelSpins.Take() is not { } row)
            return;
        Of(row).Give(from);
        Log.Info($"<color=magenta>{row.RewardType}: {row.RewardAmount}</color>");
    }

    public static Prize Of(SpinningWheelRewardsDefinition row) => row.RewardType switch
    {
        WispRewards.Coins => new MoneyPrize(WispCurrencies.RaraCoins, row.RewardAmount),
        WispRewards.Dollars => new MoneyPrize(WispCurrencies.Vudevad, row.RewardAmount),
        WispRewards.BaseLootbox => new Box(),
        _ => new Bag(),
    };

    private sealed record Box : Prize
    {
        public override void Give(Vector2? from)
        {
            if (from is null)
                new SurprisePrize().Give(from);
            else
                MarivelGameManager.LootboxManager.OpenRandomLootbox(1, 0, 0, offerAd: false);
        }
    }

    /// <summary>Something to wear, as long as there is something new.</summary>
    private sealed record Bag : Prize
    {
        public override string Icon => MarivelGameManager.LootboxManager.SpecialClothingLeft > 0 ? "shirt" : base.Icon;

        public override void Give(Vector2? from)
        {
            if (from is null)
                MarivelGameManager.LootboxManager.GiveRandomCloth();
            else
                MarivelGameManager.LootboxManager.OpenRandomClothing(1);
        }
    }

    private sealed class Check() : DataCheck(static () =>
        from slice in WheelSlice.All.Select(static slice => slice.SliceId).Union(MarivelGameManager.BalanceManager.SpinningWheelRewards.Keys)
        where !WheelSlice.All.Any(each => each.SliceId == slice) || !MarivelGameManager.BalanceManager.SpinningWheelRewards.ContainsKey(slice)
        select $"{DataCheck.Place("Balance/SpinningWheelRewards", slice)}: the wheel and its table must have the slice '{slice}'.");
}
