using Marivel.Game;
using Marivel.Game.Core;
using Marivel.Game.Shell;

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
}
