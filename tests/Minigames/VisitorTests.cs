using Marivel.Game;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Tests.Dialogue;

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
        Assert.Equal(
            new DateTime(2024, 3, 6, 9, 59, 59),
            game.Ask(static () => NActivityDatabase.GetActivityById(Bruno)!.ExclusionDependencies.AppearDateRange.StartDate),
            TimeSpan.FromSeconds(30));

        bool IsSaved() => game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts[0].FloorActivities.Exists(static saved => saved.ActivityId == Bruno));
    }

    [Fact]
    public void Each_visitor_thinks_of_the_game_they_bring()
    {
        using var game = new Play(MarivelProgram.Start, "2024-03-05 10:00");
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        foreach (var (visitor, minigame) in new[] { (Bruno, "FlipPancakes"), (1508, "BoxDelivery"), (1511, "Rhythm") })
        {
            game.Do(() => MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(visitor)!], 0));
            game.Pass(1);
            Assert.Equal(
                minigame,
                game.Ask(static () => Scenes.Find<MinigameCharacterInteractionController>()!.Owner.Find<CharacterThoughtBalloon>(inactiveToo: true)!.SelectedMiniGame));
        }
    }

    [Fact]
    public void A_visitors_game_on_an_early_day_leaves_neither_them_nor_a_machine()
    {
        using var game = new Play(MarivelProgram.Start, "2024-03-05 10:00");
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(Bruno)!], 0));
        game.Pass(1);
        game.Tap("1507_Bruno_Visit");
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is not null);
        while (game.Ask(static () => Scenes.Find<MenuDialogButton>()) is null)
        {
            game.Strike(Key.Space);
            game.Pass(0.2);
        }
        game.Picture("visitor-asks");
        game.Click(game.Ask(static () => Scenes.Find<MenuDialogButton>()!.Owner.Name));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        game.Pass(0.5);
        game.Strike(Key.Enter);
        game.Pass(1);
        game.Strike(Key.Escape);
        game.Click("Home");
        game.WaitFor(static () => !MinigamesManager.IsPlaying);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Scenes.FindAll<MinigameCharacterInteractionController>().Exists(static each => each.ActivityController?.Data?.Id == Bruno)));
        Assert.False(game.Ask(static () => MinigamesManager.HasMachine));
    }
}
