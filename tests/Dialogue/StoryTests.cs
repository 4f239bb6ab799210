using Marivel.Game.Dialogue;
using Marivel.Game.Items;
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

    /// <summary>Whoever greets them once a visit hears nothing but their story, and this in between would come too late.</summary>
    [Theory]
    [InlineData("Mei", 15, 31)]
    [InlineData("Paloma", 13, 29)]
    [InlineData("Caspar", 2, 28)]
    public void Neighbours_begin_something_before_they_tell_what_came_of_it(string neighbour, int begun, int done)
    {
        using var game = Talk.InHouse();
        var told = game.Ask(() => Enumerable.Range(0, 9).Select(visit =>
        {
            SaveManager.SetPersistentVariable("Story", neighbour, visit);
            var talk = NarrativeAssets.GetActiveFlowchart(neighbour)!;
            return ZellSay.NumberOf(talk.Draw(talk.FindBlock("Chat")!).OfType<ZellSay>().First().Wordings[0]);
        }).ToList());
        Assert.Contains(begun, told);
        Assert.Equal(told.IndexOf(done) - 1, told.IndexOf(begun));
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

    /// <summary>The house still has two rooms after weeks, and the last game was still one with pancakes.</summary>
    [Fact]
    public void A_new_room_and_the_smell_of_pancakes_are_news_only_once()
    {
        using var game = Talk.InHouse();
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Rooms", "TotalRooms", 2);
            SaveManager.SetPersistentVariable("User", "LastPlayedMinigame", "FlipPancakes");
            // The day's stories are told first.
            foreach (var story in new[] { "Plant", "Lodger", "Novel" })
                SaveManager.SetPersistentVariable("Story", $"{story}Day", DateOnly.FromDateTime(NTimeManager.Today).DayNumber);
            var partner = NarrativeAssets.GetActiveFlowchart("Partner")!;
            var said = Enumerable.Range(0, 200).SelectMany(_ => partner.Draw(partner.FindBlock("Sitting")!)).OfType<ZellSay>().Select(static line => line.Wordings[0]).ToList();
            Assert.Single(said, "Partner.433");
            Assert.Single(said, "Partner.425");
        });
    }

    [Theory]
    [InlineData(1050, true)]
    [InlineData(1112, false)]
    public void The_partner_expects_no_answer_from_whoever_is_asleep(int mainCharacter, bool isAnswered)
    {
        using var game = Talk.InHouse("2024-03-05 16:00");
        game.Place(mainCharacter);
        game.Do(() =>
        {
            var partner = NarrativeAssets.GetActiveFlowchart("Partner")!;
            var talks = Enumerable.Range(0, 30).SelectMany(_ => partner.Draw(partner.FindBlock("Sitting")!));
            Assert.Equal(isAnswered, talks.OfType<ZellSay>().Any(static line => line.Speaker == "You"));
        });
    }

    [Theory]
    [InlineData("Anselm")]
    [InlineData("Bruno")]
    [InlineData("Caspar")]
    [InlineData("Imani")]
    public void Whoever_has_lost_something_still_offers_what_they_came_for(string neighbour)
    {
        using var game = Talk.InHouse();
        game.Do(() => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart(neighbour)!, "Lost"));
        game.WaitFor(static () => Scenes.Find<ZellMenuDialog>() is { IsOpen: true }, 15);
        Assert.NotEmpty(game.Ask(static () => Scenes.Find<ZellMenuDialog>()!.Options.Children));
    }

    /// <summary>The line is on the screen until somebody clicks, and some go to bed over it.</summary>
    [Theory]
    [InlineData("Anselm", "Splinters", 244, 99103)]
    [InlineData("Bruno", "Yuzu", 237, 99108)]
    [InlineData("Caspar", "Cups", 243, 99111)]
    [InlineData("Imani", "Bolts", 230, 99109)]
    public void Whoever_closes_the_game_over_a_promised_present_still_has_what_it_is_given_for(string neighbour, string story, int treasure, int present)
    {
        using var game = Talk.InHouse();
        game.Do(() =>
        {
            SaveManager.SetPersistentVariable("Story", story, 1);
            Treasure().AddPersistent(5);
            NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart(neighbour)!, "Found");
        });
        game.Pass(8);
        using var next = Play.From(game.Save(), "2024-03-05 22:00");
        Assert.Equal((1, 5, 0), next.Ask(() => (
            SaveManager.GetPersistentVariable("Story", story, 0),
            Treasure().GetUnitsFromSaveManager(),
            WispItemsDatabase.GetItemByID(present)!.GetInventoryItem().GetUnitsFromSaveManager())));

        InventoryItemBase Treasure() => InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.Items, treasure)!;
    }
}
