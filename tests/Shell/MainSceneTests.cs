using Marivel.Game;
using Marivel.Look.Recipes;

namespace Marivel.Tests.Shell;

public sealed class MainSceneTests
{
    [Fact]
    public void A_new_game_shows_the_house_and_its_bars()
    {
        using var game = new Play(MarivelProgram.Start);
        game.Pass(3);
        game.Picture("house");
        Assert.DoesNotContain(game.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_fade_covers_the_whole_game_and_keeps_touches_away()
    {
        using var game = new Play(MarivelProgram.Start);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.Transitions.FadeIn(3, null));
        game.Pass(0.1);
        game.Do(static () => Pointer.Key(Key.Escape));
        game.Pass(0.4);
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        Assert.Equal([Palette.Plum, Palette.Plum], new[] { game.PixelAt(960, 540), game.PixelAt(120, 90) });
        game.Do(static () => Zell.Transitions.FadeOut(0.5f, null));
        game.Pass(1);
        Assert.NotEqual(Palette.Plum, game.PixelAt(960, 540));
    }

    [Fact]
    public void A_launch_is_counted_and_noted()
    {
        using var game = new Play(MarivelProgram.Start);
        game.Pass(12);
        Assert.Equal((2, "1.0.0"), (game.Device.Preferences.GetInt("TotalSessions"), game.Device.Preferences.GetText("InitialVersion")));
        var noted = File.ReadAllText(Path.Combine(game.Device.DataFolder, "analytics.log"));
        Assert.Contains("OnOpenApp", noted);
        Assert.Contains("TG_GameStart", noted);
    }
}
