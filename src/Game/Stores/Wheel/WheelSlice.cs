using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>One of the slices, which follow each other clockwise.</summary>
/// <param name="SliceId">Its key in the table of prizes.</param>
internal sealed record WheelSlice(string SliceId, SKColor Colour)
{
    public static IReadOnlyList<WheelSlice> All { get; } =
    [
        new("Coins_Small", Palette.Coral), new("Zirivova_Small", Palette.Cream), new("Clothes", Palette.Teal), new("Coins_Medium", Palette.Cream),
        new("Zirivova_Large", Palette.Violet), new("Coins_Large", Palette.Cream), new("Furniture", Palette.Sunny), new("Zirivova_Medium", Palette.Cream),
    ];

    /// <summary>What is seen of its prize.</summary>
    public PrizeSlice Shown
    {
        get
        {
            var prize = WheelPrizes.Of(MarivelGameManager.BalanceManager.SpinningWheelRewards[SliceId]);
            return new PrizeSlice(prize.Icon, prize is MoneyPrize money ? Wording.Amount(money.Amount) : "", Colour);
        }
    }
}
