using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Tests.Items;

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

    /// <summary>Where chances are 37,5 %, nobody may take 1,300 for a little more than one.</summary>
    [Fact]
    public void Amounts_on_screen_are_written_as_in_the_language_that_is_chosen()
    {
        using var play = new Play(MarivelProgram.Start);
        play.WaitFor("TopBar");
        play.Do(static () => UICurrencyController.RaraCoins = 12500);
        play.Pass(0.5);
        play.Do(static () =>
        {
            var price = new Price("coin", 1300);
            Scenes.Add(new Canvas { price });
            foreach (var (language, balance, cost) in new[] { ("en", "12,500", "1,300"), ("es", "12.500", "1.300"), ("ar", "12,500", "1,300") })
            {
                Localization.SelectLanguage(language);
                Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == balance);
                Assert.Equal(cost, price.Label.Text);
            }
        });
    }

    [Fact]
    public void Counters_run_to_a_new_balance_and_follow_a_restored_save()
    {
        using var play = new Play();
        var label = play.Ask(static () => new Label());
        var coins = new CountUp(label);
        play.Do(() => Scenes.Add(new SceneObject().With(coins, new UICurrencyController { MainCurrencyText = coins })));
        var backup = play.Ask(SaveManager.MakeBackup);

        List<string> shown = [];
        play.Do(() => UICurrencyController.RaraCoins += 100);
        for (var frame = 0; frame < 5; frame++)
        {
            play.Frame(0.025);
            shown.Add(label.Text);
        }
        Assert.Equal(["245", "270", "295", "320", "345"], shown);

        play.Do(() => SaveManager.RestoreBackup(backup));
        play.Pass(0.2);
        Assert.Equal("245", label.Text);

        play.Do(() => coins.Owner.Active = false);
        play.Do(() => UICurrencyController.RaraCoins = 1);
        play.Do(() => coins.Owner.Active = true);
        Assert.Equal("1", label.Text);
    }

    [Theory]
    [InlineData(WispCurrencies.RaraCoins, 33, "245", "278")]
    [InlineData(WispCurrencies.Vudevad, 2, "5", "7")]
    public void Money_is_in_the_purse_before_it_flies_and_on_the_counter_when_it_lands(WispCurrencies currency, int amount, string before, string after)
    {
        using var game = House.Home.Of(1);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() => UICurrencyController.Grant(currency, amount, default));
        game.Pass(0.3);
        Assert.Equal((Balance(game), before), (after, Shown(game)));
        game.Pass(2);
        Assert.Equal(after, Shown(game));

        game.Do(() => UICurrencyController.Grant(currency, amount, default));
        game.Pass(0.55);
        using var later = Play.From(game.Save(), "2024-03-05 10:00");
        later.WaitFor("TopBar");
        Assert.Equal(Balance(later), Shown(later));
        Assert.Equal(2 * amount, later.Ask(() => currency == WispCurrencies.RaraCoins ? UICurrencyController.RaraCoins - 245 : UICurrencyController.Dollars - 5));

        string Balance(Play play) => play.Ask(() => $"{(currency == WispCurrencies.RaraCoins ? UICurrencyController.RaraCoins : UICurrencyController.Dollars):###,##0}");

        string Shown(Play play) => play.Ask(() => Scenes.FindByName(currency == WispCurrencies.RaraCoins ? "coin" : "gem")!.FindAll<Label>()[^1].Text);
    }
}
