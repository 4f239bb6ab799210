using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Look.Kit;

namespace Marivel.Tests.Minigames;

public sealed class MatchTests : IDisposable
{
    private const int Prize = 25;

    private readonly Play game = new(MarivelProgram.Start, "2024-03-05 13:58", debug: true);

    public MatchTests()
    {
        game.WaitFor("TopBar");
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.TutorialEnded));
        game.WaitUntilQuiet();
    }

    private int Coins => game.Ask(static () => UICurrencyController.RaraCoins);

    [Theory]
    [InlineData(0, "Next time!")]
    [InlineData(0.5f, "So close!")]
    public void Only_what_was_close_is_called_so(float score, string expected) => Assert.Equal(expected, game.Ask(() => Lose(score).Find<Banner>()!.Label.Text));

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void Both_look_at_the_card_between_them(string language)
    {
        game.Do(() => Localization.SelectLanguage(language));
        var stage = game.Ask(static () => Lose(0));
        game.Pass(0.1);
        Assert.Equal([(false, Facing.FrontLeft), (true, Facing.FrontRight)], game.Ask(() =>
            stage.FindAll<Diorama>().Select(static place => (place.OnScreen.MidX < Screen.Size.X / 2, place.Find<Figure>()!.Facing)).Order().ToArray()));
    }

    [Theory]
    [InlineData("Escape", Prize)]
    [InlineData("Double", 2 * Prize)]
    public void A_won_match_pays_once_and_leads_home(string way, int paid)
    {
        var before = Coins;
        Launch();
        Win();
        game.Strike(Key.Escape); // Too early.
        game.Pass(4);
        game.Picture("match-result");
        if (way == "Double")
            game.Click(way);
        else
            game.Strike(Key.Escape, Key.Escape);
        game.WaitFor(() => Scenes.Find<ResultStage>()?.Find<Price>()?.Amount == paid, 8);
        game.WaitFor(() => !MinigamesManager.IsPlaying, 15);
        game.WaitUntilQuiet();
        Assert.Equal(before + paid, Coins);
        Assert.True(game.Ask(static () => PopupNavigationController.AllowBackButton && !Zell.PopUp.IsAnyPopupOpen() && MarivelGameManager.Camera!.Owner.IsActive));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_closes_the_window_on_a_won_match_has_been_paid_once(bool areCoinsFlying)
    {
        var before = Coins;
        Launch();
        Win();
        if (areCoinsFlying)
        {
            game.Pass(4);
            game.Strike(Key.Escape);
            game.WaitFor(static () => UICurrencyController.IsMoneyFlying, 2);
        }
        using var next = Play.From(game.Save(), "2024-03-05 14:30");
        Assert.Equal(before + Prize, next.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void Who_plays_again_is_paid_first_and_needs_a_token()
    {
        var before = Coins;
        WinWithoutTokens(zirivova: 10);
        game.Click("Again");
        game.Pass(0.5);
        game.Picture("match-refill");
        game.Click("Fold");
        game.Pass(0.5);
        game.Click("Again");
        game.Click("Pay");
        game.WaitFor(static () => Scenes.Find<MinigamesTimerUIController>() is { IsRunning: true });
        Assert.Equal((before + Prize, ArcadeTokens.Most - 1), (Coins, game.Ask(static () => ArcadeTokens.Held)));
        Assert.False(game.Ask(static () => PopupNavigationController.AllowBackButton));
        game.Pass(10);
        game.Picture("match-lost");
        game.Click("coin");
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.PopUp.Top is MinigameBFDPopup));
    }

    [Theory]
    [InlineData(0.6, 1)]
    [InlineData(3, ArcadeTokens.Most)]
    public void Whoever_dozes_off_over_the_offer_of_tokens_finds_those_that_are_back_and_pays_for_none(double hours, int back)
    {
        WinWithoutTokens(zirivova: 10);
        game.Click("Again");
        game.WaitFor("Pay");
        game.Clock.Pass(hours * 3600);
        game.Pass(0.5);
        Assert.Null(game.Ask(static () => Scenes.FindByName("Pay")));
        game.Click("Again");
        game.WaitFor(static () => Scenes.Find<MinigamesTimerUIController>() is { IsRunning: true });
        Assert.Equal((back - 1, 10), game.Ask(static () => (ArcadeTokens.Held, UICurrencyController.Dollars)));
    }

    [Fact]
    public void A_token_that_plays_again_has_left_its_slot_also_right_after_a_refill()
    {
        game.Do(static () =>
        {
            while (ArcadeTokens.Held > 0)
                ArcadeTokens.Spend();
            UICurrencyController.Dollars = 10;
        });
        Launch();
        game.WaitFor(static () => Zell.PopUp.Top is MinigameBFDPopup);
        game.Pass(6);
        game.Click("Again");
        game.Click("Pay");
        game.Pass(0.5);
        Assert.Equal(ArcadeTokens.Most - 1, game.Ask(static () => Scenes.Find<UIArcadeTokenController>()!.FindAll<Icon>().Count(static icon => icon.Shown == "token")));
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void Whoever_strikes_a_key_to_hurry_a_lost_match_is_led_home_and_spends_no_token_on_the_next(Key key)
    {
        Launch();
        game.WaitFor(static () => Zell.PopUp.Top is MinigameBFDPopup);
        var before = game.Ask(static () => ArcadeTokens.Held);
        for (var stroke = 0; stroke < 40; stroke++)
        {
            game.Strike(key);
            game.Pass(0.25);
        }
        Assert.Equal((before, false), game.Ask(static () => (ArcadeTokens.Held, MinigamesManager.IsPlaying)));
    }

    [Fact]
    public void Enter_leads_home_from_a_won_match_also_after_a_break_that_was_left()
    {
        Launch();
        Win();
        game.Pass(4);
        game.Click("Double");
        game.Click("Leave");
        game.Pass(1);
        game.Strike(Key.Enter);
        game.WaitFor(static () => !MinigamesManager.IsPlaying, 10);
    }

    [Theory]
    [InlineData("Escape")]
    [InlineData("Pause")]
    [InlineData("focus")]
    [InlineData("pause")]
    public void A_match_is_held_until_the_player_was_counted_in_again(string way)
    {
        Launch();
        game.Pass(2);
        if (way == "Escape")
            game.Strike(Key.Escape);
        else if (way == "Pause")
            game.Click(way);
        else
        {
            game.Leave(way);
            game.Return();
        }
        var left = Left;
        game.Pass(9);
        game.Picture("match-paused");
        game.Strike(Key.Space);
        game.Pass(1);
        Assert.Equal(left, Left);
        game.Pass(2);
        Assert.InRange(left - Left, 0.5f, 2);
    }

    [Theory]
    [InlineData("BoxDelivery")]
    [InlineData("FlipPancakes")]
    public void Escape_does_what_the_button_of_the_rules_does(string name)
    {
        game.Do(() => MinigamesManager.LaunchMinigame(name));
        game.WaitFor(static () => Zell.PopUp.Top is { Animating: false });
        game.Strike(Key.Escape);
        game.Pass(0.5);
        Assert.Equal((false, 1), game.Ask(static () => (Zell.PopUp.IsAnyPopupOpen(), Time.Scale)));
        game.Strike(Key.Escape);
        game.Pass(0.2);
        Assert.Equal(0, game.Ask(static () => Time.Scale));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void After_a_match_only_a_refill_that_can_be_paid_is_offered(int zirivova, bool isOffered)
    {
        WinWithoutTokens(zirivova);
        game.Click("Again");
        game.Pass(0.5);
        game.Picture($"match-refill-{zirivova}");
        Assert.Equal(isOffered, game.Ask(static () => Scenes.FindByName("Pay") is { IsActive: true }));
    }

    [Theory]
    [InlineData("es")]
    [InlineData("ar")]
    public void What_a_refill_costs_is_said_in_words_also_while_the_next_break_is_awaited(string language)
    {
        game.Do(() =>
        {
            Localization.SelectLanguage(language);
            SaveManager.SetPersistentVariable("Dates", "ArcadeRefillBreak", NTimeManager.CurrentTime.AddMinutes(40));
        });
        WinWithoutTokens(zirivova: 10);
        game.Click("Again");
        game.WaitUntilQuiet();
        game.Picture($"match-refill-later-{language}");
        var pay = game.Ask(static () => (Control)Scenes.FindByName("Pay")!);
        Assert.True(pay.Size.X >= game.Ask(() => pay.SizeIn(new Vector2(float.PositiveInfinity)).X), $"Only {pay.Size.X} units are left for it");
    }

    [Fact]
    public void A_match_that_began_without_the_player_waits_for_them()
    {
        game.Do(static () => MinigamesManager.LaunchMinigame("Test"));
        game.Leave("focus");
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        game.Pass(1);
        game.Return();
        game.Pass(1);
        Assert.Equal(0, game.Ask(static () => Time.Scale));
    }

    [Fact]
    public void Whoever_clicks_on_in_a_match_that_is_held_by_itself_still_has_it()
    {
        game.Do(static () => One.Of<Match>()!.Launch(MinigamesManager.Find("Rhythm")!, begun: ArcadeTokens.Spend));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        for (var click = 0; click < 10; click++)
        {
            if (click == 5)
                game.Leave("focus");
            game.Click(960, 600);
            game.Pass(0.3);
        }
        game.Return();
        Assert.True(game.Ask(static () => One.Of<Match>()!.IsUnderWay));
        game.Pass(0.5);
        game.Click("Home");
        game.WaitFor(static () => !MinigamesManager.IsPlaying);
    }

    [Fact]
    public void Whoever_is_away_when_a_match_begins_can_go_on_also_if_an_hour_struck_on_the_way_there()
    {
        game.Do(static () => MinigamesManager.LaunchMinigame("Test"));
        game.Pass(0.6);
        game.Clock.Pass(180);
        game.Leave("focus");
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        game.Pass(1);
        game.Return();
        game.Click("GoOn");
        game.WaitFor(static () => Time.Scale == 1, 3);
    }

    [Fact]
    public void Whoever_goes_home_from_a_break_gets_nothing_and_finds_the_house_as_the_hour_wants_it()
    {
        var before = Coins;
        Launch();
        Assert.Equal(60, game.Ask(static () => Time.TargetFrameRate));
        game.Pass(2);
        game.Click("Pause");
        game.Clock.Pass(180);
        game.Pass(1);
        Assert.DoesNotContain(game.Log, IsRenewal);
        var left = Left;
        game.Click("Home");
        // Who is on the way home isn't counted in any more.
        game.Strike(Key.Escape);
        Assert.Null(game.Ask(static () => Scenes.FindByName("Count")));
        game.Pass(0.5);
        Assert.Equal(left, Left);
        game.WaitFor(() => !MinigamesManager.IsPlaying);
        game.WaitUntilQuiet();
        Assert.Contains(game.Log, IsRenewal);
        Assert.Equal((before, 30), (Coins, game.Ask(static () => Time.TargetFrameRate)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_whoever_has_paid_is_told_that_the_token_is_gone(bool isPaid)
    {
        game.Do(() => One.Of<Match>()!.Launch(MinigamesManager.Find("Test")!, begun: isPaid ? ArcadeTokens.Spend : null));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        game.Click("Pause");
        game.Picture($"match-paused-{isPaid}");
        Assert.Equal(isPaid, game.Ask(static () => Scenes.FindAll<Label>().Exists(static label => label.Key == "Match_HomeNote")));
    }

    [Fact]
    public void An_hour_that_strikes_before_the_covers_sends_nobody_anywhere_until_the_player_is_home()
    {
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.WaitUntilQuiet();
        game.Clock.Pass(180);
        game.Pass(1);
        game.Click("PlayFlipPancakes");
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        game.Pass(0.5);
        game.Strike(Key.Enter);
        game.Pass(2);
        Assert.DoesNotContain(game.Log, IsRenewal);
        game.Click("Pause");
        game.Click("Home");
        game.WaitFor(static () => One.Of<Match>()!.IsFree);
        Assert.Single(game.Log, IsRenewal);
        Assert.False(game.Ask(static () => MarivelGameManager.Curtain!.Owner.IsActive));
    }

    [Fact]
    public void Each_minigame_can_be_played_by_itself()
    {
        foreach (var name in game.Ask(static () => MinigamesManager.Minigames.Select(static minigame => minigame.Name).ToArray()))
        {
            using var alone = new Play(() => MarivelProgram.StartWithMinigame(name), debug: true);
            alone.Pass(1);
            alone.Strike(Key.Enter);
            alone.Pass(6);
            alone.Picture("alone-" + name);
            Assert.NotNull(alone.Ask(static () => Scenes.Find<BaseMinigame>()));
            Assert.DoesNotContain(alone.Log, static line => line.Level >= LogLevel.Warning);
            var before = alone.Ask(static () => Scenes.Find<BaseMinigame>());
            alone.Strike(Key.Escape);
            alone.Pass(1);
            Assert.NotSame(before, alone.Ask(static () => Scenes.Find<BaseMinigame>()));
        }
    }

    public void Dispose() => game.Dispose();

    private static bool IsRenewal(LogLine line) => line.Text.Contains("Regenerating Activities");

    private static ResultStage Lose(float score)
    {
        var stage = new ResultStage();
        Scenes.Add(new Canvas { stage });
        stage.Dress(new MatchResult(false, "Match_Fail", score), 0, canDouble: false);
        return stage;
    }

    private float Left => game.Ask(static () => Scenes.Find<MinigamesTimerUIController>()!.Left);

    private void Launch()
    {
        game.Do(static () => MinigamesManager.LaunchMinigame("Test"));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
    }

    private void Win()
    {
        game.WaitFor(static () => Scenes.Find<MinigamesTimerUIController>()!.IsRunning);
        for (var tap = 0; tap < 10; tap++)
            game.Strike(Key.Space);
    }

    /// <summary>Whoever plays again needs a token, and has none left.</summary>
    private void WinWithoutTokens(int zirivova)
    {
        game.Do(() =>
        {
            while (ArcadeTokens.Held > 0)
                ArcadeTokens.Spend();
            UICurrencyController.Dollars = zirivova;
        });
        Launch();
        Win();
        game.Pass(4);
    }
}
