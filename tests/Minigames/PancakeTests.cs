using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Look;

namespace Marivel.Tests.Minigames;

public sealed class PancakeTests : IDisposable
{
    private const float Done = 0.7f;

    private readonly Play game = new(MarivelProgram.Start, debug: true);

    private FlipPancakesData Data => game.Ask(static () => (FlipPancakesData)MinigamesManager.Find("FlipPancakes")!);

    private float Heat => game.Ask(static () => Scenes.Find<FlipPancakesUIController>()!.Heat);

    /// <summary>A side that went wrong is the pancake's last.</summary>
    [Theory]
    [InlineData("0.62 0.85", PancakeStatus.Cooked)]
    [InlineData("0.7 0.6", PancakeStatus.Undercooked)]
    [InlineData("0.7 0.87", PancakeStatus.Burnt)]
    [InlineData("0.5", PancakeStatus.Undercooked)]
    [InlineData("1", PancakeStatus.Burnt)]
    public void A_pancake_is_as_good_as_its_worst_side(string heats, PancakeStatus expected)
    {
        var round = new PancakeRound(Data);
        foreach (var heat in heats.Split(' ').Select(float.Parse))
        {
            Assert.NotEqual(2, round.FlipCount);
            round.Cook(heat * round.CookingDuration);
            round.Flip();
        }
        Assert.Equal(2, round.FlipCount);
        round.Finish();
        Assert.Equal([expected], round.Done);
    }

    /// <summary>Hands aim at the middle of what is good and miss it by less than a fifth of a second most times.</summary>
    [Fact]
    public void Clumsy_and_good_hands_win_about_three_of_four_rounds()
    {
        var chance = new Random(7);
        var won = 0;
        for (var player = 0; player < 60; player++)
        {
            var round = new PancakeRound(Data);
            var slip = 0.06 + 0.14 * player / 60;
            while (!round.IsOver)
            {
                while (round.FlipCount < 2)
                {
                    var off = slip * Math.Sqrt(-2 * Math.Log(1 - chance.NextDouble())) * Math.Cos(Math.Tau * chance.NextDouble());
                    round.Cook((Data.MinCookedValue + Data.MaxCookedValue) / 2 * round.CookingDuration + (float)off);
                    round.Flip();
                }
                round.Finish();
            }
            won += round.IsLost ? 0 : 1;
        }
        Assert.InRange(won, 39, 54);
    }

    [Fact]
    public void Who_turns_each_side_in_time_wins_all_there_is()
    {
        var before = game.Ask(static () => UICurrencyController.RaraCoins);
        Launch();
        for (var side = 0; side < 2 * Data.TotalPancakes; side++)
        {
            WaitForHeat(0.3f);
            if (side == 6)
                game.Picture("pancakes-cooking");
            WaitForHeat(Done);
            game.Strike(Key.Space);
            game.Pass(0.2);
            if (side == 6)
                game.Picture("pancakes-flip");
        }
        // The last flip has decided, though the pancake is still in the air.
        Assert.Equal(before + Data.PerfectCoins, game.Ask(static () => UICurrencyController.RaraCoins));
        game.Pass(3);
        game.Picture("pancakes-butter");
        game.WaitFor(static () => Zell.PopUp.IsPopupEnabled("MinigamesBFDPopup(Clone)"));
        game.Pass(2);
        game.Picture("pancakes-won");
        Assert.Equal(before + Data.PerfectCoins, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void A_pancake_that_was_turned_comes_down_on_its_other_side_the_second_time_too()
    {
        Launch();
        for (var side = 0; side < 2; side++)
        {
            WaitForHeat(0.3f);
            WaitForHeat(Done);
            game.Strike(Key.Space);
            Assert.True(HasBrownEdge());
            game.Pass(0.55);
            Assert.False(HasBrownEdge());
            game.Pass(0.5);
        }

        bool HasBrownEdge() => game.Ask(static () => Scenes.Find<Pancake>()!.FindAll<Sprite>().Exists(static part => part.Picture == Breakfast.BrownRim && part.Opacity > 0));
    }

    [Fact]
    public void On_a_slow_machine_a_side_is_as_good_as_the_thermometer_showed_it_to_be()
    {
        var before = game.Ask(static () => UICurrencyController.RaraCoins);
        Launch();
        game.FrameSeconds = 0.2;
        for (var side = 0; side < 2 * Data.TotalPancakes; side++)
        {
            WaitForHeat(0.1f);
            game.WaitFor(() => Scenes.Find<FlipPancakesUIController>()!.Thermometer.Heat >= Data.MinCookedValue);
            game.Strike(Key.Space);
            game.Frame();
        }
        Assert.Equal(before + Data.PerfectCoins, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void Who_never_turns_them_loses_after_three_and_may_try_again_at_once()
    {
        Launch();
        game.WaitFor(static () => Zell.PopUp.IsPopupEnabled("MinigamesFailBFDPopup(Clone)"));
        game.Pass(1);
        game.Picture("pancakes-lost");
        game.Pass(6);
        game.Click("Again");
        var seconds = 0f;
        for (; !game.Ask(static () => Scenes.Find<Pancake>() is not null && One.Of<Match>()!.IsUnderWay); seconds += 1 / 30f)
            game.Frame();
        Assert.InRange(seconds, 0, 8);
    }

    [Fact]
    public void A_held_key_turns_one_side_and_a_break_none()
    {
        Launch();
        WaitForHeat(Done);
        for (var held = 0; held < 30 || Heat < 0.95f; held++)
        {
            game.Do(static () => Pointer.Key(Key.Space));
            game.Frame();
            Assert.InRange(held, 0, 200);
        }
        game.Do(static () => Pointer.Key(Key.Space, down: false));
        game.WaitFor(() => Scenes.Find<FlipPancakesUIController>()!.Heat is > 0.2f and < 0.4f);
        game.Click("Pause");
        var heat = Heat;
        Assert.InRange(heat, 0.2f, Done);
        game.Pass(3);
        Assert.Equal(heat, Heat);
    }

    public void Dispose() => game.Dispose();

    private void WaitForHeat(float heat) => game.WaitFor(() => Scenes.Find<FlipPancakesUIController>()!.Heat >= heat);

    private void Launch()
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => MinigamesManager.LaunchMinigame("FlipPancakes"));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        game.Pass(0.5);
        game.Picture("pancakes-tutorial");
        game.Strike(Key.Enter);
    }
}
