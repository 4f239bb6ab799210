using Marivel.Game.Core;
using Marivel.Game.Stores;

namespace Marivel.Tests.Stores;

public sealed class CurrencyTests
{
    [Theory]
    [InlineData(-1, 5000, 50)]
    [InlineData(0, 0, 0)]
    [InlineData(int.MaxValue, 2_000_000_000, 2_000_000_000)]
    public void Balances_stay_within_bounds(int written, int coins, int zirivova)
    {
        using var play = new Play();
        play.Do(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (written, written));
        Assert.Equal((coins, zirivova), play.Ask(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
    }

    [Fact]
    public void A_negative_balance_in_the_save_is_mended_when_read()
    {
        using var play = new Play();
        play.Do(() => UICurrencyController.MainCurrency.SetValue(-10));
        Assert.Equal((5000, "5000"), play.Ask(() => (UICurrencyController.RaraCoins, UICurrencyController.MainCurrency.Value)));
    }
}
