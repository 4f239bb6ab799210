using Marivel.Game;
using Marivel.Game.Shell;

namespace Marivel.Tests.Shell;

public sealed class SplashTests
{
    [Fact]
    public void A_new_player_answers_two_questions_once()
    {
        var preferences = new Preferences();
        using var game = new Play(MarivelProgram.Start, preferences: preferences);
        game.WaitFor("Privacy", 2);
        game.Picture("splash-privacy");
        game.Click("Privacy_Accept");
        Assert.True(game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "Tap" })));
        game.WaitFor("Age", 2);
        game.Pass(0.5);
        Assert.Null(game.Ask(() => Scenes.FindByName("Age_Accept")));
        Assert.Null(game.Ask(() => Scenes.FindByName("TopBar")));
        game.Picture("splash-age-unknown");
        for (var year = 0; year < 16; year++)
            game.Click("plus");
        game.Picture("splash-age");
        game.Click("Age_Accept");
        game.Pass(0.35);
        game.Picture("splash-loading");
        game.WaitFor("TopBar", 3);
        game.WaitFor(() => Scenes.Get(SplashScene.Name) is null, 3);
        Assert.Equal((1, 16, "EU"), (preferences.GetInt("HasShowngGDPR"), preferences.GetInt("PlayerAge"), preferences.GetText("UserType")));

        using var again = new Play(MarivelProgram.Start, preferences: preferences);
        again.WaitFor("TopBar", 2);
    }

    [Fact]
    public void On_a_slow_machine_the_first_click_on_the_house_that_has_appeared_counts()
    {
        using var game = new Play(MarivelProgram.Start) { FrameSeconds = 0.25 };
        game.WaitFor(static () => Scenes.Find<MVSplashScreenController>()!.GameSplashImage.Opacity == 0);
        game.Do(static () =>
        {
            var menu = ((Control)Scenes.FindByName("Menu")!).OnScreen;
            Pointer.Press(new(menu.MidX, menu.MidY));
            Pointer.Release(new(menu.MidX, menu.MidY));
        });
        game.WaitFor("FoldOut", 1);
    }

    [Theory]
    [InlineData("en", 1)]
    [InlineData("ar", -1)]
    public void The_dog_walks_the_way_the_progress_goes(string language, int way)
    {
        using var game = new Play(MarivelProgram.Start);
        game.Do(() => Localization.SelectLanguage(language));
        game.Pass(0.1);
        var dog = game.Ask(static () => Scenes.Find<MVSplashScreenController>()!.Walker.OnScreen);
        using var seen = game.See();
        // Its collar, the only teal about it, is further on than its middle.
        var collar = from x in Enumerable.Range((int)dog.Left, (int)dog.Width)
                     from y in Enumerable.Range((int)dog.Top, (int)dog.Height)
                     where seen.GetPixel(x, y) is var colour && Math.Min(colour.Green, colour.Blue) > colour.Red + 90
                     select x;
        Assert.Equal(way, Math.Sign(collar.Average() - dog.MidX));
    }

    [Theory]
    [InlineData(-3, 0, "WW")]
    [InlineData(-2, -30, "EU")]
    [InlineData(3, 30, "EU")]
    [InlineData(4, 0, "WW")]
    public void The_clock_tells_whose_privacy_rules_hold(int hours, int minutes, string region) =>
        Assert.Equal(region, UserRegion.Of(new TimeSpan(hours, minutes, 0)));
}
