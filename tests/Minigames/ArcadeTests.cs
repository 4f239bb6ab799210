using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.People;
using Marivel.Tests.House;

namespace Marivel.Tests.Minigames;

public sealed class ArcadeTests : IDisposable
{
    private readonly Play game = new(MarivelProgram.Start, "2024-03-05 09:00", debug: true);

    public ArcadeTests()
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
    }

    private int Held => game.Ask(static () => ArcadeTokens.Held);

    /// <summary>The first token comes back when it is due, each further one half an hour later.</summary>
    [Theory]
    [InlineData(1, -1, 1)]
    [InlineData(1, 10, 2)]
    [InlineData(1, 45, 3)]
    [InlineData(2, 10, 3)]
    [InlineData(0, 60 * 24 * 365, 3)]
    [InlineData(0, -60 * 24, 1)] // It was stored while the clock was wrong.
    public void Tokens_come_back(int left, int minutesSince, int now)
    {
        game.Do(() =>
        {
            SaveManager.SetPersistentVariable("Minigames", "Tokens", left);
            SaveManager.SetPersistentVariable("Dates", "NextArcadeToken", NTimeManager.CurrentTime.AddMinutes(-minutesSince));
        });
        Assert.Equal(now, Held);
    }

    [Fact]
    public void The_half_hour_begins_with_the_first_token_that_is_spent()
    {
        Assert.Equal(ArcadeTokens.Most, Held);
        game.Do(ArcadeTokens.Spend);
        game.Clock.Pass(20 * 60);
        game.Do(static () =>
        {
            ArcadeTokens.Spend();
            ArcadeTokens.Spend();
        });
        Assert.Equal(0, Held);
        game.Clock.Pass(11 * 60);
        Assert.Equal(1, Held);
        game.Clock.Pass(29.5 * 60);
        Assert.Equal(2, Held);
    }

    [Fact]
    public void The_arcade_shows_its_games_and_lets_go_of_the_house()
    {
        var house = game.Ask(static () => Zell.PopUp.Home.Music!);
        Assert.True(IsHeard(house));
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.WaitUntilQuiet();
        game.Picture("arcade");
        game.Pass(2);
        Assert.Equal((true, false), (IsHeard("Minigame_Launcher"), IsHeard(house)));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Pass(2);
        Assert.Equal((false, true), (IsHeard("Minigame_Launcher"), IsHeard(house)));
        Assert.Equal((true, Bars.All), game.Ask(static () => (Zell.PopUp.Around.House, Zell.PopUp.Around.Bars)));
        Assert.Equal(ArcadeTokens.Most, Held);

        bool IsHeard(string music) => game.Ask(() => Zell.AudioManager.GetAudioSourceOfAudioPlayingByName(music)) is { IsPlaying: true };
    }

    [Theory]
    [InlineData("hat_312")]
    [InlineData("hat_311")]
    public void A_singer_in_a_tall_hat_stays_within_the_cover(string hat)
    {
        game.Do(() =>
        {
            var singer = Couple.MainCharacter();
            singer.TryOn(hat);
            singer.SaveVisualData();
            Zell.PopUp.Open(MinigamesLauncherPopup.Name);
        });
        game.WaitUntilQuiet();
        var (top, cover) = game.Ask(static () =>
        {
            var figure = Scenes.FindAll<Figure>().Find(static each => each.Pose == Poses.Sing)!;
            return (Camera.Main.ScreenPoint(Vector2.Transform(new Vector2(0, figure.Height), figure.World)), figure.FindAbove<Diorama>()!.OnScreen);
        });
        Assert.InRange(top.Y, cover.Top, cover.Bottom);
    }

    [Fact]
    public void The_last_cover_is_a_promise_that_nobody_can_press()
    {
        using var players = new Play(MarivelProgram.Start);
        players.WaitFor("TopBar");
        players.WaitUntilQuiet();
        players.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        players.WaitUntilQuiet();
        Assert.Equal(
            [("Pancakes", true), ("Parcel rush", true), ("Hit parade", true), ("Coming soon", false)],
            players.Ask(static () => Scenes.FindAll<MinigameCoverItem>().Select(static cover => (cover.Find<Label>()!.Text, cover.Interactable)).ToArray()));
    }

    [Fact]
    public void Without_a_token_nothing_begins_until_they_are_refilled_and_a_small_purse_leads_to_the_shop_and_back()
    {
        game.Do(static () =>
        {
            while (ArcadeTokens.Held > 0)
                ArcadeTokens.Spend();
            UICurrencyController.Dollars = 9;
            Zell.PopUp.Open(MinigamesLauncherPopup.Name);
        });
        game.WaitUntilQuiet();
        game.Picture("arcade-empty");
        game.Click("PlayTest");
        game.Pass(1);
        Assert.False(game.Ask(() => MinigamesManager.IsPlaying));
        game.Click("Pay");
        game.WaitUntilQuiet();
        Assert.False(IsArcadeOpen());
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(IsArcadeOpen());
        game.Do(static () => UICurrencyController.Dollars = 10);
        game.Click("Pay");
        game.Pass(1);
        Assert.Equal((ArcadeTokens.Most, 0), (Held, game.Ask(static () => UICurrencyController.Dollars)));
        game.Click("PlayTest");
        game.Pass(0.3);
        game.Picture("arcade-token");
        game.Strike(Key.Escape);
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        Assert.Equal(ArcadeTokens.Most - 1, Held);

        bool IsArcadeOpen() => game.Ask(static () => Zell.PopUp.Top is MinigamesLauncherPopup);
    }

    [Fact]
    public void A_leisurely_click_right_above_the_button_begins_the_game()
    {
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.WaitUntilQuiet();
        var place = game.Ask(() => Scenes.Find<MinigameCoverItem>()!.OnScreen.Location) + new SKPoint(190, 504);
        game.Do(() => Pointer.Press(new(place.X, place.Y)));
        game.Pass(0.2);
        game.Do(() => Pointer.Release(new(place.X, place.Y)));
        game.WaitFor(() => MinigamesManager.IsPlaying, 3);
    }

    /// <summary>Also if the window is closed while the curtain does.</summary>
    [Theory]
    [InlineData(0.1, ArcadeTokens.Most)]
    [InlineData(0.9, ArcadeTokens.Most)]
    [InlineData(3, ArcadeTokens.Most - 1)]
    public void A_token_is_spent_when_its_match_begins(double after, int left)
    {
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.WaitUntilQuiet();
        game.Click("PlayTest");
        game.Pass(after);
        using var next = Play.From(game.Save(), "2024-03-05 09:10");
        Assert.Equal(left, next.Ask(static () => ArcadeTokens.Held));
    }

    [Fact]
    public void The_machine_stands_beside_the_house_once_it_was_heard_and_opens_the_arcade()
    {
        using var home = Home.Of(4);
        home.WaitFor("TopBar");
        home.WaitUntilQuiet();
        Assert.Null(home.Ask(static () => Scenes.Find<ArcadeMachineInteractionController>()));
        home.Do(static () => TutorialManager.ForceFinish(TutorialKeys.ExtendedTutorial_Minigames));
        home.Pass(1);
        home.Picture("machine");
        home.Do(static () =>
        {
            while (ArcadeTokens.Held > 0)
                ArcadeTokens.Spend();
        });
        home.Pass(1);
        home.Picture("machine-empty");
        home.Click("Arcade");
        home.WaitFor(static () => Zell.PopUp.IsPopupEnabled(MinigamesLauncherPopup.Name + "(Clone)"), 5);
    }

    /// <summary>While the machine nods.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void A_leisurely_click_on_the_top_of_the_balloon_or_of_the_machine_beside_it_opens_the_arcade(float beside)
    {
        using var home = Home.Of(4);
        home.Do(static () => TutorialManager.ForceFinish(TutorialKeys.ExtendedTutorial_Minigames));
        home.Pass(3);
        var top = home.Ask(() =>
        {
            var arcade = Scenes.Find<ArcadeMachineInteractionController>()!.Owner;
            var x = Camera.Main.ScreenPoint(arcade.Find<Balloon>()!.WorldPosition).X + beside;
            return Enumerable.Range(0, 1080).Select(y => new Vector2(x, y)).First(place => Pointer.Under(place) is [var hit, ..] && hit.IsBelow(arcade));
        });
        home.Do(() => Pointer.Press(top + Vector2.UnitY));
        home.Pass(0.12);
        home.Do(() => Pointer.Release(top + Vector2.UnitY));
        home.WaitFor(static () => Zell.PopUp.Top is MinigamesLauncherPopup, 1);
    }

    [Fact]
    public void A_new_player_is_led_to_the_machine_from_upstairs()
    {
        using var home = Home.Of(5);
        home.WaitFor("TopBar");
        home.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1);
            MarivelGameManager.House!.ShowFloor(1);
        });
        home.WaitUntilQuiet();
        home.Picture("pointer-upstairs");
        home.Click("ArcadePointer");
        home.WaitFor(static () => MarivelGameManager.House!.CurrentFloor == 0);
        home.WaitUntilQuiet();
        home.Picture("pointer-led");
        home.Click("Arcade");
        home.WaitFor(static () => Zell.PopUp.IsPopupEnabled(MinigamesLauncherPopup.Name + "(Clone)"), 5);
    }

    public void Dispose() => game.Dispose();
}
