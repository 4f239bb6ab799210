using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;

namespace Marivel.Tests.Dialogue;

public class EveryPlayTests
{
    [Theory]
    [InlineData(2, "Snail")]
    [InlineData(3, "Lamp")]
    [InlineData(4, "Sock")]
    public void Whoever_is_called_for_an_encore_comes_by_any_clock_until_all_are_drawn_anew(int scene, string part)
    {
        using var game = Talk.InHouse("2034-03-05 09:00");
        game.Do(() => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart($"Play_{part}")!, $"{part}Encore"));
        game.Pass(0.5);
        var actor = Assert.Single(game.Ask(static () => NActivitiesAppearDates.AppearDates));
        Assert.True(actor.Value.DateRange.StartDate < new DateTime(2024, 3, 5));
        Assert.Equal([actor.Key], Called());
        game.Do(NSceneController.RuntimeData.RegenerateSeed);
        Assert.Empty(Called());

        int[] Called() => game.Ask(() => NActivityDatabase.GetSceneById(scene)!.RuntimeData.PriorityActivities.ToArray());
    }

    /// <summary>All casts, with both endings in turn, and a pet that comes by in every other performance.</summary>
    [Theory]
    [InlineData(2, "2024-03-05")]
    [InlineData(3, "2024-03-05")]
    [InlineData(4, "2024-03-05")]
    [InlineData(4, "2024-12-05")]
    public void A_play_runs_to_its_bow_whoever_plays_and_however_it_ends(int scene, string day)
    {
        using var game = PlayOnStage.Of(scene, day + " 19:00");
        var parts = game.Ask(() => NActivityDatabase.GetSceneById(scene)!.Activities
            .Where(static each => each.Costume is not null && each.ExclusionDependencies.IsUnlocked())
            .GroupBy(static each => each.Role)
            .Select(static part => (part.Any(IsOfTheSeason) ? part.Where(IsOfTheSeason) : part).Select(static each => each.Id).ToArray())
            .ToArray());
        var performance = 0;
        foreach (var one in parts[0])
        {
            foreach (var other in parts[1])
            {
                int[] wanted = performance % 2 == 0 ? [one, other] : [one, other, scene * 1000 + 30];
                var before = game.Ask(static () => PlayOnStage.Theatre);
                game.Do(() => NSceneManager.ChangeToScene(scene, wanted));
                game.WaitFor(() => NSceneManager.IsReady && PlayOnStage.Theatre != before && !wanted.Except(game.Cast()).Any());
                game.WaitFor(static () => PlayOnStage.Theatre is { IsOver: false } && NarrativeAssets.LastFlowchart is { IsTalking: true });
                var frames = 0;
                for (; game.Ask(static () => NarrativeAssets.LastFlowchart is { IsTalking: true }); frames++)
                {
                    Assert.True(frames < 5000, "The play does not end.");
                    game.Do(() => LeadOn(performance / 2 % 2));
                    game.Frame();
                    if (performance == 1 && frames % 45 == 0)
                        game.Picture($"play{scene}-{frames / 45:00}");
                }
                Assert.True(game.Ask(static () => PlayOnStage.Theatre!.IsOver));
                performance++;
            }
        }
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    private static bool IsOfTheSeason(NActivityData each) => each.ExclusionDependencies.PrioritizeWhenDateModifierIsInRange;

    private static void LeadOn(int ending)
    {
        if (Scenes.Find<ZellMenuDialog>() is { IsOpen: true } menu)
            menu.Options.Children.OfType<Button>().ElementAt(ending).Clicked.Raise();
        else
            Scenes.Find<ZellSayDialog>()?.OnNext();
    }
}
