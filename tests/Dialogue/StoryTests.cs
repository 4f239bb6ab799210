using Marivel.Game.Dialogue;
using Marivel.Tests.Dates;

namespace Marivel.Tests.Dialogue;

public sealed class StoryTests
{
    /// <summary>However the clock is set in between, and whether they were heard out or not.</summary>
    [Fact]
    public void A_neighbour_goes_on_with_their_story_once_a_day()
    {
        using var game = Talk.InHouse();
        // When they are first met they only say who they are.
        game.Do(static () => SaveManager.SetPersistentVariable("Friendship", "Basil", 1));
        foreach (var (days, told) in new[] { (0, 1), (0, 1), (3, 2), (-5, 3), (1, 4), (0, 4), (1, 5), (1, 6) })
        {
            game.Clock.Start = game.Clock.Start.AddDays(days);
            game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Basil")!, "Hello"));
            if (told == 3)
                game.Do(static () => NarrativeAssets.StopDialogue(NarrativeAssets.LastFlowchart!));
            game.HearOut();
            Assert.Equal(told, game.Ask(static () => SaveManager.GetPersistentVariable("Story", "Basil", 0)));
        }
    }

    [Fact]
    public void What_the_cat_owned_up_to_is_the_next_thing_the_partner_talks_about()
    {
        using var game = Talk.InHouse();
        game.Do(static () => SaveManager.SetPersistentVariable("Story", "Misdeed", "Face"));
        // The plant may come in between.
        for (var talk = 0; talk < 2; talk++)
        {
            game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Partner")!, "Reading"));
            game.HearOut();
        }
        Assert.Equal("None", game.Ask(static () => SaveManager.GetPersistentVariable("Story", "Misdeed", "")));
    }
}
