using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class DailyRewardTests
{
    private const string Window = DailyRewardPopup.Name + "(Clone)";
    private const string BeforeMidnight = "2024-03-05 23:59:50";

    private static DailyRewardsManager Manager => MarivelGameManager.DailyRewardsManager;

    [Fact]
    public void Todays_gift_comes_by_itself_and_is_paid_once_however_it_is_taken()
    {
        using var game = Home.Of(1);
        game.Pass(1);
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("User", "UserDailyClaim", 0);
            Manager.CheckDayReward();
        });
        game.WaitFor(static () => Zell.PopUp.IsPopupEnabled(Window), 10);
        game.Pass(1);
        game.Picture("daily-gifts");
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        game.Click("Take");
        game.Strike(Key.Escape);
        game.Pass(3);
        Assert.Equal((coins + 100, 1, false), game.Ask(static () => (UICurrencyController.RaraCoins, Manager.UserDailyClaim, Zell.PopUp.IsAnyPopupOpen())));
        Assert.False(game.Ask(static () => Manager.IsRewardAvailable()));
    }

    [Fact]
    public void What_a_gift_pays_is_counted_in_sight_before_the_week_closes()
    {
        using var game = Home.Of(1);
        game.Pass(1);
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("User", "UserDailyClaim", 0);
            Manager.ShowDailyReward();
        });
        game.WaitUntilQuiet();
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        game.Click("Take");
        game.WaitFor(() => ((Label)MarivelGameManager.CurrencyController.MainCurrencyText!.Owner).Text == $"{coins + 100}", 3);
        game.Picture("daily-gift-counted");
        Assert.True(game.Ask(static () => Zell.PopUp.IsPopupEnabled(Window)));
        Assert.True(game.Ask(static () => MarivelGameManager.CurrencyController.Purse is { OnScreen: var purse } counters
            && Pointer.Under(new(purse.MidX, purse.MidY))[0].IsBelow(counters)));
    }

    [Theory]
    [InlineData(3, "200,3,300,1,250,5,1")]
    [InlineData(6, "200,3,300,1,500,5,1")]
    public void Today_stands_at_its_own_number_after_those_of_next_week(int claimed, string amounts)
    {
        using var game = Home.Of(1);
        game.Pass(1);
        game.Do(() => SaveManager.SetPersistentVariable("User", "UserDailyClaim", claimed));
        game.Do(static () => Manager.ShowDailyReward());
        Assert.Equal(
            amounts,
            game.Ask(static () => string.Join(
                ',',
                Scenes.Find<DailyRewardPopup>()!.Days.SelectMany(static half => half.Children).Select(static card => ((DayCard)card).Reward.Amount))));
        Assert.Equal(
            claimed,
            game.Ask(static () => Scenes.Find<DailyRewardPopup>()!.Days.SelectMany(static half => half.Children).ToList().FindIndex(static card => ((DayCard)card).IsToday)));
    }

    [Fact]
    public void The_stamp_on_a_gift_hides_no_word()
    {
        using var game = Home.Of(1);
        game.Pass(1);
        game.Do(static () => SaveManager.SetPersistentVariable("User", "UserDailyClaim", 3));
        game.Do(static () => Manager.ShowDailyReward());
        game.WaitUntilQuiet();
        game.Picture("daily-gift-taken");
        game.Do(static () =>
        {
            var stamp = (Control)Scenes.FindByName("accept")!;
            Assert.DoesNotContain(stamp.Parent!.FindAll<Label>(), label => label.OnScreen.IntersectsWith(stamp.OnScreen));
        });
    }

    [Theory]
    [InlineData("Take")]
    [InlineData("Escape")]
    public void A_surprise_box_is_revealed_however_it_is_taken_and_then_leads_home(string way)
    {
        using var game = Offered(claimed: 3);
        game.Pass(1);
        if (way == "Escape")
            game.Strike(Key.Escape);
        else
            game.Click(way);
        game.Pass(3);
        Assert.True(game.Ask(static () => Zell.PopUp.IsPopupEnabled(ItemBFD.Name)));
        game.Click("Later");
        game.Pass(3);
        Assert.Equal((4, false), game.Ask(static () => (Manager.UserDailyClaim, Zell.PopUp.IsAnyPopupOpen())));
    }

    [Fact]
    public void Whoever_goes_from_it_to_the_shop_and_puts_up_what_they_bought_is_offered_the_gift_afterwards()
    {
        using var game = Offered(claimed: 3);
        game.Pass(1);
        game.Click("More coin");
        game.WaitUntilQuiet();
        game.Do(static () => HomeSale.Deliver(WispItemsDatabase.GetItemByName("honey-sofa")!));
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 10);
        game.Pass(2);
        game.Click("Place");
        game.Pass(3);
        Assert.True(game.Ask(static () => Zell.PopUp.Top is EditModePopup && Manager.UserDailyClaim == 3));
        game.Click("Edit_Done");
        game.WaitFor(static () => Zell.PopUp.Top is DailyRewardPopup, 10);
        game.WaitUntilQuiet();
        game.Click("Take");
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 10);
        Assert.Equal(4, game.Ask(static () => Manager.UserDailyClaim));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_gift_that_is_taken_at_midnight_leaves_the_next_one_for_later(int claimed)
    {
        using var game = Offered(claimed, BeforeMidnight);
        game.Pass((game.Clock.Start.Date.AddDays(1) - game.Clock.Now).TotalSeconds - 0.6);
        game.Click("Take");
        game.Pass(3);
        if (claimed == 3)
            game.Click("Later");
        Assert.Equal(claimed + 1, game.Ask(static () => Manager.UserDailyClaim));
        game.WaitFor(static () => Zell.PopUp.Top is DailyRewardPopup { ClaimButton.Active: true }, 10);
        Assert.Equal(claimed + 1, game.Ask(static () => Manager.UserDailyClaim));
    }

    /// <summary>The menu leads there, too.</summary>
    [Fact]
    public void Whoever_fetches_their_gift_before_it_is_told_of_hears_no_more_of_it()
    {
        using var game = Home.Of(1);
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Dates", "NextDayReward", default(DateTime));
            MarivelGameManager.StartFlowManager!.SetDailyReward();
        });
        game.Pass(1.2);
        game.Do(static () => Manager.ShowDailyReward());
        game.WaitUntilQuiet();
        game.Click("Take");
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen());
        for (var second = 0; second < 8; second++)
        {
            game.Pass(1);
            Assert.Null(game.Ask(static () => Zell.PopUp.Top?.ScreenName));
        }
    }

    /// <summary>At midnight a feast's present still waits for its turn.</summary>
    [Fact]
    public void Whoever_comes_just_before_midnight_gets_the_gift_of_the_new_day_after_all_else()
    {
        using var game = new Play(
            static () =>
            {
                FirstDay.WriteEnd();
                SaveManager.SetPersistentVariable("User", "NextMomentReloadTime", NTimeManager.CurrentTime.AddHours(1));
                MarivelProgram.Start();
            },
            "2024-12-26 23:59:54");
        game.WaitFor(DailyRewardPopup.Name, 5);
        game.WaitUntilQuiet();
        game.Click("Take");
        game.WaitFor(EventRewardPopup.Name, 10);
        Assert.Equal((1, 27), game.Ask(static () => (Manager.UserDailyClaim, NTimeManager.Today.Day)));
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.CloseAll());
        game.WaitFor(static () => Zell.PopUp.Top is DailyRewardPopup { ClaimButton.Active: true }, 10);
    }

    /// <summary>However it is taken, and whatever it holds.</summary>
    [Theory]
    [InlineData("Take", 1)]
    [InlineData("Escape", 1)]
    [InlineData("Take", 3)]
    public void A_gift_that_was_offered_before_midnight_counts_for_its_own_day(string way, int claimed)
    {
        using var game = Offered(claimed, BeforeMidnight);
        Assert.True(IsSaid("Today"));
        game.Pass((game.Clock.Start.Date.AddDays(1) - game.Clock.Now).TotalSeconds + 3);
        game.Picture("daily-gift-of-yesterday");
        Assert.False(IsSaid("Today"));
        if (way == "Escape")
            game.Strike(Key.Escape);
        else
            game.Click(way);
        Assert.Equal((claimed + 1, true), game.Ask(static () => (Manager.UserDailyClaim, Manager.IsRewardAvailable())));
        game.Pass(3);
        if (claimed == 3)
            game.Click("Later");
        game.WaitFor(static () => Zell.PopUp.Top is DailyRewardPopup { ClaimButton.Active: true }, 10);
        game.WaitUntilQuiet();
        game.Click("Take");
        game.Pass(12);
        Assert.Equal((claimed + 2, false, false), game.Ask(static () => (Manager.UserDailyClaim, Manager.IsRewardAvailable(), Zell.PopUp.IsAnyPopupOpen())));

        bool IsSaid(string word) => game.Ask(() => Scenes.Find<DailyRewardPopup>()!.Owner.FindAll<Label>().Exists(label => label.Text == word));
    }

    [Fact]
    public void Whoever_leaves_the_week_as_midnight_strikes_gets_no_second_gift_for_the_day_before()
    {
        using var game = Home.Of(1, "2024-03-05 23:50");
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(static () => Manager.ShowDailyReward());
        game.WaitUntilQuiet();
        game.Clock.Pass(TimeSpan.FromMinutes(10).TotalSeconds);
        game.Strike(Key.Escape);
        Assert.Equal((1, true, false), game.Ask(static () => (Manager.UserDailyClaim, Manager.IsRewardAvailable(), Zell.PopUp.IsAnyPopupOpen())));
    }

    /// <summary>The memory, the gift and the feast's present come one after the other.</summary>
    [Fact]
    public void The_new_year_begins_with_fireworks_and_nothing_else()
    {
        using var game = Home.Of(1, "2024-12-31 23:59:30");
        game.WaitFor(static () => Announcements.AreOver, 10);
        game.Pass((new DateTime(2025, 1, 1) - game.Clock.Now).TotalSeconds - 1);
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("User", "NextMomentReloadTime", default(DateTime));
            SaveManager.SetPersistentVariable("EventRewards", "NewYear", false);
        });
        while (game.Clock.Now < new DateTime(2025, 1, 1, 0, 0, 9))
        {
            game.Pass(0.5);
            Assert.Equal((null, false), game.Ask(static () => (Zell.PopUp.Top?.ScreenName, MarivelGameManager.Curtain!.Owner.IsActive)));
        }
        var seen = new List<string>();
        for (var second = 0; second < 60; second++)
        {
            game.Pass(1);
            if (game.Ask(static () => Zell.PopUp.Top?.ScreenName) is not { } window)
                continue;
            if (!seen.Contains(window))
                seen.Add(window);
            game.Strike(Key.Escape);
        }
        Assert.Equal(["PictureBFDPopup_Open", "DailyRewardPopup", "EventRewardPopup"], seen.Take(3));
    }

    [Fact]
    public void The_week_that_was_only_looked_at_stays_open_below_what_covers_it()
    {
        using var game = Offered();
        game.Pass(1);
        game.Do(static () => ItemBFD.Reveal(static reveal => reveal.SetupCurrency(5, WispCurrencies.RaraCoins)));
        game.Pass(2);
        game.Click("Later");
        game.Pass(3);
        Assert.True(game.Ask(static () => Zell.PopUp.Top is DailyRewardPopup && Manager.IsRewardAvailable()));
    }

    [Fact]
    public void The_time_until_the_next_gift_goes_on_after_midnight()
    {
        using var game = Offered(now: BeforeMidnight);
        game.Pass(15);
        Assert.Equal("Next gift in 23h 59m", game.Ask(static () => Scenes.Find<DailyRewardPopup>()!.Clock.Label.Text));
    }

    [Fact]
    public void Midnight_brings_the_next_gift_to_those_who_stay()
    {
        using var game = Home.Of(1, "2024-03-05 23:59:30");
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Pass(30);
        game.WaitFor(static () => Zell.PopUp.IsPopupEnabled(Window), 10);
        Assert.Equal((1, true), game.Ask(static () => (Manager.UserDailyClaim, Manager.IsRewardAvailable())));
    }

    /// <summary>At home, before the window with a gift that can be taken.</summary>
    private static Play Offered(int claimed = 1, string now = "2024-03-05 09:00")
    {
        var game = Home.Of(1, now);
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(() =>
        {
            SaveManager.SetPersistentVariable("User", "UserDailyClaim", claimed);
            SaveManager.SetPersistentVariable("Dates", "NextDayReward", default(DateTime));
            Manager.ShowDailyReward();
        });
        return game;
    }
}
