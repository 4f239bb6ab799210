using Marivel.Game;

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
