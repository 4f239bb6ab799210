using System.Text.Json.Nodes;
using Marivel.Game;
using Marivel.Game.Narrative;

namespace Marivel.Tests.Online;

public sealed class LaunchEventsTests
{
    [Fact]
    public void Launches_and_the_first_day_are_counted()
    {
        using var game = new Play(MarivelProgram.Start);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Leave("focus");
        Assert.Equal(["appStart"], Counted(game));

        game.Do(static () =>
        {
            TutorialManager.Blocks[TutorialKeys.TutorialEnded].Finished = false;
            TutorialManager.ForceFinish(TutorialKeys.BoxOpening);
        });
        game.Return();
        game.Leave("focus");
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.TutorialEnded));
        game.Return();
        game.Leave("focus");
        Assert.Equal(["appStart", "false 2", "true 10"], Counted(game));
    }

    private static IEnumerable<string> Counted(Play game) =>
        from line in game.Ask(static () => AnalyticsLog.Read().ToArray())
        let told = JsonNode.Parse(line)!
        where (string?)told["event"] is "appStart" or "FTUE"
        select told["complete"] is { } complete ? $"{complete} {told["stepTutorial"]}" : (string?)told["event"];
}
