using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class StreetTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Look(int rooms)
    {
        using var game = Home.Of(rooms, "2024-10-20 12:10");
        game.WaitFor("TopBar");
        game.Do(static () =>
        {
            TutorialManager.ForceFinish(TutorialKeys.TutorialEnded);
            MarivelGameManager.House!.LoadStreetTrash();
        });
        game.Pass(2);
        game.Picture($"street-{rooms}");
        var seen = game.Ask(static () => string.Join(" ", new[] { (0f, 0f), (1, 0), (0, 1) }.Select(static at => $"{Marivel.Host.Camera.Main.ScreenPoint(Marivel.Look.Outside.OnLawn(at.Item1, at.Item2))}")));
        File.WriteAllText($"/tmp/marivel/lawn-{rooms}.txt", seen);
    }
}
