using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Shell;

/// <summary>Slow double clicks, between whose halves something else has come under the pointer.</summary>
public sealed class DoubleClickTests
{
    [Theory]
    [InlineData("", "Level", "Close")]
    [InlineData("IAP_Container_Popup", "More gem")]
    [InlineData("ConfirmPurchasePopup", "Hud_Store", "a piece")]
    [InlineData("ItemGachaBFD", "GiftBox", "More")]
    public void The_second_half_does_nothing(string window, params string[] way)
    {
        using var game = AtHome();
        game.Do(static () => UICurrencyController.RaraCoins = 5000);
        foreach (var name in way)
        {
            game.Pass(1);
            game.Click(name == "a piece" ? game.Ask(static () => Scenes.Find<FurnitureCard>()!.Name) : name);
        }
        game.Pass(0.35);
        var (place, coins) = game.Ask(static () => (Pointer.Position, UICurrencyController.RaraCoins));
        game.Click(place.X, place.Y);
        game.Pass(1);
        Assert.Equal((window, coins), game.Ask(static () => (Zell.PopUp.Top?.ScreenName ?? "", UICurrencyController.RaraCoins)));
        Assert.Equal(way[^1] == "More", game.Ask(static () => Zell.Ads.AdsManager is { AdPlaying: true }));
    }

    /// <summary>The button that pays appears where the piece was, or just beside the pointer.</summary>
    [Theory]
    [InlineData(1920, 1080, 185)]
    [InlineData(1024, 600, 241)]
    public void Whoever_clicks_twice_with_a_trembling_hand_is_asked_before_they_pay(int width, int height, float below)
    {
        using var game = Home.Of(2, desktop: new Desktop { Pixels = new(width, height) });
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (5000, 50));
        game.Click("Hud_Store");
        game.Pass(1);
        var (place, reach) = game.Ask(() => (Screen.Size / 2 + new Vector2(112, below), 10 / Screen.PixelsPerUnit));
        game.Click(place.X, place.Y - reach);
        game.Pass(0.55);
        game.Click(place.X, place.Y + reach);
        game.Pass(1);
        Assert.Equal(("ConfirmPurchasePopup", 5000, 50), game.Ask(static () => (Zell.PopUp.Top?.ScreenName, UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        game.Click("Buy");
        Assert.NotEqual((5000, 50), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
    }

    /// <summary>They are no double clicks, but the offer has only just come up where the last one led on.</summary>
    [Theory]
    [InlineData("a gift")]
    [InlineData("a won match")]
    public void Whoever_clicks_on_sees_what_a_break_would_bring_before_one_begins(string through)
    {
        using var game = AtHome();
        if (through == "a gift")
        {
            game.Do(static () => MarivelGameManager.LootboxManager.OpenRandomLootbox(2, 0, 0, offerAd: true));
            game.Click("Next");
        }
        else
        {
            game.Do(static () => MinigamesManager.LaunchMinigame("FlipPancakes"));
            game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
            game.Do(static () =>
            {
                One.Of<Match>()!.Decide(new MatchResult(true, "Pancakes_Win", 1));
                One.Of<Match>()!.ShowResult();
            });
            game.Pass(1);
            var offer = game.Ask(static () => Scenes.Find<ResultStage>()!.Double.OnScreen);
            game.Click(offer.MidX, offer.MidY);
        }
        var place = game.Ask(static () => Pointer.Position);
        game.Pass(0.55);
        game.Click(place.X, place.Y);
        Assert.False(game.Ask(static () => Zell.Ads.AdsManager!.AdPlaying));
        game.Pass(1);
        game.Click(place.X, place.Y);
        Assert.True(game.Ask(static () => Zell.Ads.AdsManager!.AdPlaying));
    }

    /// <summary>One click hurries what is shown, the next one goes on below.</summary>
    [Theory]
    [InlineData("a gift")]
    [InlineData("a won match")]
    [InlineData("a lost match")]
    public void Whoever_hurries_through_with_clicks_here_and_there_neither_pays_nor_begins_a_break(string through)
    {
        using var game = AtHome();
        var (middle, below) = (new Vector2(960, 480), new Vector2(960, 970));
        if (through == "a gift")
        {
            game.Do(static () => MarivelGameManager.LootboxManager.OpenRandomLootbox(3, 0, 0, offerAd: true));
            game.Pass(5);
        }
        else
        {
            var isWon = through == "a won match";
            game.Do(static () => MinigamesManager.LaunchMinigame("FlipPancakes"));
            game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
            game.Do(() =>
            {
                One.Of<Match>()!.Decide(new MatchResult(isWon, "Pancakes_Win", 1));
                One.Of<Match>()!.ShowResult();
            });
            game.Pass(1);
            // "Double it", or "Again", once they have grown.
            var offer = game.Ask(static () => Scenes.Find<ResultStage>()!.Again.OnScreen);
            below = new(offer.MidX - 180, offer.MidY);
        }
        var tokens = game.Ask(static () => ArcadeTokens.Held);
        for (var clicks = 0; clicks < (through == "a gift" ? 2 : 1); clicks++)
        {
            Click(middle);
            Click(below);
        }
        game.Pass(1);
        Assert.Equal((false, tokens), game.Ask(static () => (Zell.Ads.AdsManager!.AdPlaying, ArcadeTokens.Held)));
        Click(below);
        game.WaitFor(() => Zell.Ads.AdsManager!.AdPlaying || ArcadeTokens.Held < tokens);

        void Click(Vector2 place)
        {
            game.Click(place.X, place.Y);
            game.Pass(0.25);
        }
    }

    /// <summary>Calm hands let go late, and the price comes up only then.</summary>
    [Theory]
    [InlineData(0.05, 0.35)]
    [InlineData(0.3, 0.35)]
    public void Nobody_pays_with_a_key_that_comes_right_after_the_click_on_a_piece(double held, double after)
    {
        using var game = AtHome();
        game.Do(static () => UICurrencyController.RaraCoins = 5000);
        game.Click("Hud_Store");
        game.Pass(1);
        var place = game.Ask(static () => Scenes.Find<FurnitureCard>()!.OnScreen);
        game.Do(() => Pointer.Press(new(place.MidX, place.MidY)));
        game.Pass(held);
        game.Do(() => Pointer.Release(new(place.MidX, place.MidY)));
        game.Pass(after);
        game.Strike(Key.Enter);
        Assert.Equal(("ConfirmPurchasePopup", 5000), game.Ask(static () => (Zell.PopUp.Top!.ScreenName, UICurrencyController.RaraCoins)));
        game.Pass(0.6);
        game.Strike(Key.Enter);
        Assert.InRange(game.Ask(static () => UICurrencyController.RaraCoins), 0, 4999);
    }

    [Fact]
    public void Whoever_hurries_along_the_shelf_with_the_keys_is_asked_before_they_pay()
    {
        using var game = AtHome();
        game.Do(static () => UICurrencyController.RaraCoins = 5000);
        game.Click("Hud_Store");
        game.Pass(1);
        game.Do(static () => Screen.Focus = Scenes.Find<FurnitureCard>());
        for (var pieces = 0; pieces < 4; pieces++)
        {
            game.Strike(Key.Enter);
            game.Pass(0.15);
            game.Strike(Key.Right);
            game.Pass(0.15);
        }
        Assert.Equal(("ConfirmPurchasePopup", 5000), game.Ask(static () => (Zell.PopUp.Top!.ScreenName, UICurrencyController.RaraCoins)));
        game.Pass(0.6);
        game.Strike(Key.Enter);
        Assert.InRange(game.Ask(static () => UICurrencyController.RaraCoins), 0, 4999);
    }

    [Fact]
    public void A_tick_isnt_taken_back()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.Do(static () => Zell.PopUp.Open("SettingsPopup"));
        game.WaitUntilQuiet();
        game.Click("Breaks");
        var place = game.Ask(static () => Pointer.Position);
        game.Click(place.X, place.Y);
        Assert.False(game.Ask(static () => ShortBreaks.AreWanted.Value));
        game.Pass(0.6);
        game.Click(place.X, place.Y);
        Assert.True(game.Ask(static () => ShortBreaks.AreWanted.Value));
    }

    /// <summary>What follows can be hurried, but only by who has seen it begin.</summary>
    [Fact]
    public void Whoever_sells_with_a_double_click_still_sees_the_lorry_leave()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => Zell.PopUp.Open(FurnitureTruckPopup.Name));
        game.WaitUntilQuiet();
        game.Click("Load");
        game.Click("Sell");
        game.Pass(0.25);
        var place = game.Ask(static () => Pointer.Position);
        game.Click(place.X, place.Y);
        game.Pass(0.2);
        Assert.True(game.Ask(static () => Zell.PopUp.IsOpen(FurnitureTruckPopup.Name)));
        game.Pass(0.5);
        game.Click(place.X, place.Y);
        game.Pass(0.5);
        Assert.False(game.Ask(static () => Zell.PopUp.IsOpen(FurnitureTruckPopup.Name)));
    }

    /// <summary>All of a level's presents cost Zirivova, and nobody is asked before.</summary>
    [Theory]
    [InlineData("clicks twice")]
    [InlineData("strikes Escape as well")]
    [InlineData("clicks on and on, with a hand that drifts")]
    public void Whoever_leaves_a_break_buys_nothing_behind_it(string how)
    {
        using var game = AtHome();
        game.Do(static () => UICurrencyController.Dollars = 50);
        game.Do(static () => LevelProgression.AddExperience(LevelProgression.TargetExperience));
        game.Pass(2);
        game.Click("Watch");
        game.WaitFor("Leave");
        game.Pass(1);
        var leave = game.Ask(static () => ((Control)Scenes.FindByName("Leave")!).OnScreen);
        if (how.StartsWith("clicks"))
            game.Click(leave.MidX, leave.MidY);
        else
            game.Strike(Key.Escape);
        game.Click(leave.MidX, leave.MidY);
        if (how.EndsWith("drifts"))
            GoOn(game);
        game.Pass(1);
        Assert.Equal(50, game.Ask(static () => UICurrencyController.Dollars));
    }

    [Fact]
    public void Whoever_hurries_into_the_arcade_spends_no_token()
    {
        using var game = Home.Of(4);
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.ExtendedTutorial_Minigames));
        game.Pass(3);
        game.Click("Arcade");
        GoOn(game);
        game.Pass(4);
        Assert.Equal((MinigamesLauncherPopup.Name, ArcadeTokens.Most), game.Ask(static () => (Zell.PopUp.Top?.ScreenName, ArcadeTokens.Held)));
    }

    /// <summary>Where the presents' price has just appeared.</summary>
    [Fact]
    public void Whoever_hurries_the_celebration_of_a_level_buys_nothing()
    {
        using var game = AtHome();
        game.Do(static () => UICurrencyController.Dollars = 50);
        game.Do(static () => LevelProgression.AddExperience(LevelProgression.TargetExperience));
        game.WaitFor("TakeAll");
        var place = game.Ask(static () => Camera.Main.ScreenPoint(Scenes.FindByName("TakeAll")!.WorldPosition));
        for (var i = 0; i < 3; i++)
        {
            game.Pass(0.6);
            game.Click(place.X, place.Y);
        }
        Assert.Equal(50, game.Ask(static () => UICurrencyController.Dollars));
        game.Pass(1);
        game.Click(place.X, place.Y);
        Assert.Equal(41, game.Ask(static () => UICurrencyController.Dollars));
    }

    private static Play AtHome()
    {
        var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        return game;
    }

    /// <summary>Clicks on and on, with a hand that drifts.</summary>
    private static void GoOn(Play game)
    {
        var place = game.Ask(static () => Pointer.Position);
        for (var i = 0; i < 6; i++)
        {
            game.Pass(0.1);
            game.Click(place.X + 30 * (1 - i % 2), place.Y);
        }
    }
}
