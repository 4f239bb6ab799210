using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Core;

/// <summary>Clocks go back when summer time ends, when somebody flies west, and when a battery is empty.</summary>
public sealed class WrongClockTests
{
    private const string Noon = "2024-03-05 12:00";

    private static DailyRewardsManager Gifts => MarivelGameManager.DailyRewardsManager;

    [Fact]
    public void A_start_in_another_decade_holds_nothing_up_once_the_clock_is_right_again()
    {
        using var once = Home.Of(1, "2034-03-05 09:00");
        once.Pass(5);
        using var game = Play.From(once.Save(), at: "2024-03-05 23:59:50");
        game.WaitFor(static () => Announcements.AreOver, 5);
        Assert.InRange(game.Ask(static () => WispActivitiesLoader.LeftTimeForGeneration), TimeSpan.FromSeconds(1), TimeSpan.FromHours(1));
        var quests = Due();
        Assert.Equal(new DateTime(2024, 3, 5, 23, 59, 59), quests);

        game.Pass(15);
        Assert.Equal(quests.AddDays(1), Due());
        Assert.False(game.Ask(static () => WispActivitiesLoader.IsStreetSpotless));

        DateTime Due() => game.Ask(static () => SaveManager.GetPersistentVariable("Dates", "NextQuestsReload", default(DateTime)));
    }

    /// <summary>Each start takes whatever is there.</summary>
    /// <param name="starts">When it is, in hours from noon.</param>
    /// <param name="days">How often something comes that comes once a day.</param>
    /// <param name="years">How often the pack comes that rests for a year.</param>
    [Theory]
    [InlineData("an hour back each time", "0 -1 -2 -3 -4 -5 -6 -7 -8 -9", 1, 1)]
    [InlineData("an hour back past midnight", "12.5 11.5 12.5 11.5", 1, 1)]
    [InlineData("a day back each time", "0 -24 -48 -72 -96 -120 -144 -168 -192 -216", 1, 1)]
    [InlineData("a day back and forth", "0 -24 0 -24 0 -24 0 -24", 1, 1)]
    [InlineData("Kiritimati and Honolulu in turn", "0 24 0 24 0 24 0 24 0 24", 2, 1)]
    [InlineData("Kiritimati and Niue in turn", "12.5 -12.5 12.5 -12.5 12.5 -12.5", 1, 1)]
    [InlineData("a year ahead and back, and on", "0 8760 0 24 48", 4, 2)]
    [InlineData("a year back, and on", "0 -8760 -8736 -8712", 3, 1)]
    public void No_day_brings_anything_twice(string what, string starts, int days, int years)
    {
        using var game = Home.Of(1, Noon);
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(static () =>
        {
            MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddYears(-2);
            SaveManager.SetPersistentVariable("Dates", "NextDayReward", default(DateTime));
            SaveManager.SetPersistentVariable("User", "NextMomentReloadTime", default(DateTime));
            SaveManager.SetPersistentVariable("Dates", "NextQuestsReload", default(DateTime));
        });
        var (noon, taken) = (game.Clock.Start, new Dictionary<string, int>());
        foreach (var hours in starts.Split(' ').Select(double.Parse))
        {
            game.Clock.Start = noon.AddHours(hours);
            game.Do(Take);
        }
        var expected = new[] { "gift", "spin", "quests", "ladder", "memory" }.ToDictionary(static each => each, _ => days);
        expected["pack"] = years;
        Assert.Equivalent(expected, taken);
        Assert.NotEmpty(what);

        void Take()
        {
            Count("gift", Gifts.IsRewardAvailable(), static () => Gifts.Claim(default, NTimeManager.CurrentTime.Date));
            Count("spin", WheelSpins.IsFree, WheelSpins.Begin);
            Count("memory", MarivelGameManager.Moments.CanReleseMoment(), static () => MarivelGameManager.Moments.SetTimeBeforeTutorial(20 * 3600));
            Count("pack", PackRest.Until(IAP_Product.pack4) is null, static () => PackRest.Begin(IAP_Product.pack4, NTimeManager.CurrentTime.Date));
            AdsRewardsPopup.CheckStatus();
            Count("ladder", AdsRewardsPopup.RewardIndex == 0, static () => SaveManager.SetPersistentVariable("AdRewards", "CurrentIndex", 1));
            var renewed = false;
            QuestRenewal.Renewed.Add(Note);
            QuestRenewal.CheckQuestTimer();
            QuestRenewal.Renewed.Remove(Note);
            Count("quests", renewed, static () => { });

            void Note() => renewed = true;
        }

        void Count(string thing, bool isThere, Action take)
        {
            if (!isThere)
                return;
            taken[thing] = taken.GetValueOrDefault(thing) + 1;
            take();
        }
    }

    /// <summary>An offer may have been paid for.</summary>
    [Theory]
    [InlineData("2024-03-05 12:00", -1)]
    [InlineData("2024-10-27 02:30", -1)]
    [InlineData("2024-03-05 00:20", -1)]
    [InlineData("2024-03-05 12:00", -5)]
    public void A_few_hours_back_leave_offers_rests_and_presents_as_they_were(string at, double hours)
    {
        using var game = Home.Of(1, at);
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(static () =>
        {
            MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddYears(-2);
            PackRest.Begin(IAP_Product.pack2, NTimeManager.CurrentTime.Date);
            SaveManager.SetPersistentVariable("User", "PlayerLevel", 4);
            LevelUpRewardsManager.GetRewards();
        });
        var before = game.Ask(Offers);
        game.Clock.Start = game.Clock.Start.AddHours(hours);
        Assert.Equal(before, game.Ask(Offers));

        static string Offers() => string.Join('\n',
            string.Join(' ', new FurnitureOffer().Current().Select(static piece => piece.ID)),
            string.Join(' ', ClothesOffer.Current().Select(static cloth => cloth.Name)),
            new FurnitureOffer().Next,
            PackRest.Until(IAP_Product.pack2) is not null,
            LevelUpRewardsManager.AreRewardsStillAvailable(),
            LevelUpRewardsManager.End);
    }

    [Fact]
    public void Whatever_was_put_off_while_the_clock_was_wrong_is_put_off_from_today()
    {
        const int Kai = 1736;
        using var game = Home.Of(1, "2034-03-05 12:00");
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(static () =>
        {
            LevelUpRewardsManager.GetRewards();
            var rules = NActivityDatabase.GetActivityById(Kai)!.ExclusionDependencies;
            rules.AppearDateRange = rules.AppearDateRange with { StartDate = NTimeManager.CurrentTime.AddDays(1) };
            MarivelGameManager.IdleLoopManager.SetNextPartnerReward(NTimeManager.CurrentTime.AddMinutes(5));
            MarivelGameManager.IdleLoopManager.SetupPartnerLootbox();
            Zell.RateMe.CanAskForReview();
        });
        Assert.False(game.Ask(static () => WispIdleLoopManager.Box!.IsReady));

        game.Clock.Start = game.Clock.Start.AddYears(-10);
        game.Pass(0.1);
        Assert.True(game.Ask(static () => WispIdleLoopManager.Box!.IsReady));
        Assert.Equal(TimeSpan.FromHours(48), game.Ask(static () => LevelUpRewardsManager.End - NTimeManager.CurrentTime));
        Assert.True(game.Ask(static () => NActivityDatabase.GetActivityById(Kai)!.ExclusionDependencies.AppearDateRange.StartDate < NTimeManager.CurrentTime));
        Assert.False(game.Ask(static () => Zell.RateMe.CanAskForReview()));
        game.Clock.Start = game.Clock.Start.AddHours(2.1);
        Assert.True(game.Ask(static () => Zell.RateMe.CanAskForReview()));
    }
}
