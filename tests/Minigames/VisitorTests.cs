using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Tests.Dialogue;
using Marivel.Tests.House;

namespace Marivel.Tests.Minigames;

public sealed class VisitorTests
{
    private const int Bruno = 1507;

    [Fact]
    public void Whoever_invited_goes_home_with_the_game_and_stays_there_for_a_day()
    {
        using var game = new Play(MarivelProgram.Start, "2024-03-05 10:00", debug: true);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(Bruno)!], 0));
        game.Pass(1);
        Assert.True(IsSaved());
        game.Do(static () => Scenes.Find<MinigameCharacterInteractionController>()!.StayAway());
        Assert.False(IsSaved());
        Assert.Equal(new DateTime(2024, 3, 6, 9, 59, 59), game.Ask(static () => NActivityDatabase.GetActivityById(Bruno)!.ExclusionDependencies.AppearDateRange.StartDate), TimeSpan.FromSeconds(30));

        bool IsSaved() => game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts[0].FloorActivities.Exists(static saved => saved.ActivityId == Bruno));
    }

    [Fact]
    public void Nobody_invites_to_a_game_that_there_is_not()
    {
        using var game = Talk.InHouse();
        foreach (var (visitor, minigame) in new[] { (Bruno, "FlipPancakes"), (1508, "BoxDelivery"), (1511, "Rhythm") })
        {
            game.Place(visitor);
            game.Pass(0.5);
            Assert.Equal(game.Ask(() => MinigamesManager.Find(minigame) is not null), game.Ask(() => Scenes.FindByName(NActivityDatabase.GetActivityById(visitor)!.DataName) is not null));
        }
    }
}
