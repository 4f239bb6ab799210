using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class RatingTests
{
    [Fact]
    public void The_question_comes_after_two_hours_and_then_only_after_six_more_starts()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        Later(game, 1.9);
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        Later(game, 0.2);
        Assert.True(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        Later(game, 100);
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        game.Do(static () => Device.Current.Preferences.Set("RateManager_AppUsageCount", 6));
        Assert.True(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        game.Do(static () =>
        {
            Device.Current.Preferences.Set("RateManager_AppUsageCount", 6);
            Device.Current.Preferences.Set("RateManager_PromptLastShown", "yesterday or so");
        });
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview()));
    }

    [Fact]
    public void Whoever_puts_it_off_is_asked_three_times_in_the_first_month()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        var asked = new List<int>();
        for (var day = 1; day <= 30; day++)
        {
            Later(game, 24);
            game.Do(static () => Device.Current.Preferences.Set("RateManager_AppUsageCount", 6));
            if (!game.Ask(static () => Zell.RateMe.CanAskForReview()))
                continue;
            asked.Add(day);
            game.Do(static () => Zell.RateMe.OnRemindMeLaterButtonPress());
        }
        Assert.Equal([2, 3, 9], asked);
    }

    [Fact]
    public void Every_fifth_box_asks_and_what_a_break_adds_to_one_does_not()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.Do(static () =>
        {
            Device.Current.Preferences.Set("RateManager_IsFirstTimeLaunch", 0);
            Device.Current.Preferences.Set("RateManager_ShowPrompAfter", 24);
            Device.Current.Preferences.Set("RateManager_PromptLastShown", "03/01/2024 09:00:00");
            SaveManager.SetPersistentVariable("User", "TotalPartnerLootboxes", 4);
            Deeds.Done.Raise(Quest.OpenLootbox);
        });
        game.Pass(5);
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        game.Do(static () => Deeds.Done.Raise(Quest.TutorialQuest_OpenPartnerLootbox));
        game.WaitFor("RateUsPopup", 8);
    }

    [Fact]
    public void Stars_bring_clothes_and_silence_until_much_is_new()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.Do(static () => Zell.RateMe.AskForReviewNow());
        game.WaitUntilQuiet();
        game.Picture("rating");
        game.Click("RateUs_Stars");
        game.WaitFor("ItemGachaBFD", 5);
        Later(game, 100);
        game.Do(static () => Device.Current.Preferences.Set("RateManager_AppUsageCount", 6));
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        game.Do(static () =>
        {
            Device.Current.Preferences.Set("RateManager_AppUsageCount", 6);
            Device.Current.Preferences.Set("RateManager_VersionLastRated", "0.1.7");
            Zell.RateMe.CanAskForReview();
        });
        Later(game, 3);
        Assert.True(game.Ask(static () => Zell.RateMe.CanAskForReview()));
    }

    [Fact]
    public void Who_wants_no_more_questions_gets_none()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.Do(static () => Zell.RateMe.AskForReviewNow());
        game.WaitUntilQuiet();
        game.Click("RateUs_Never");
        Later(game, 1000);
        game.Do(static () =>
        {
            Device.Current.Preferences.Set("RateManager_AppUsageCount", 50);
            Zell.RateMe.AskForNextReview();
        });
        game.Pass(5);
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview() || Zell.PopUp.IsPopupEnabled("RateUsPopup(Clone)")));
    }

    /// <summary>It opens by itself, and this answer holds for good.</summary>
    [Fact]
    public void Whoever_clicks_on_at_home_as_the_question_comes_can_still_answer_it()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.Do(static () => Zell.RateMe.AskForReviewNow());
        game.WaitUntilQuiet();
        var never = game.Ask(static () => ((Control)Scenes.FindByName("RateUs_Never")!).OnScreen);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Click(never.MidX, never.MidY);
        game.Do(static () => Zell.RateMe.AskForReviewNow());
        game.Pass(0.6);
        game.Click(never.MidX, never.MidY);
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.PopUp.Top is RateMeUI));
        game.Click("RateUs_Never");
        game.WaitFor(static () => Zell.PopUp.Top is null, 3);
    }

    private static void Later(Play game, double hours) => game.Clock.Start = game.Clock.Start.AddHours(hours);
}
