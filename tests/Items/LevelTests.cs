using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Shell;

namespace Marivel.Tests.Items;

public sealed class LevelTests
{
    private readonly List<string> told = [];

    /// <summary>Levels 2 to 6 end at 100, 250, 400, 600 and 900.</summary>
    [Theory]
    [InlineData(3, 240, 1f, 5, 245, 3, "+5")]
    [InlineData(3, 240, 1f, 500, 740, 6, "level 6")]
    [InlineData(3, 200, 1.5f, 3, 205, 3, "+3")]
    [InlineData(3, 20, 1f, 5, 105, 3, "+5")]
    [InlineData(9, 2000, 1f, 50, 2000, 9, "")]
    public void Experience_raises_the_level_as_far_as_it_reaches(int level, int before, float multiplier, int amount, int after, int reached, string events)
    {
        using var play = At(level, before);
        play.Do(() => LevelProgression.XPMultiplier = multiplier);
        play.Do(() => LevelProgression.AddExperience(amount));
        Assert.Equal((after, reached, events), (play.Ask(() => LevelProgression.PlayerExperience), play.Ask(() => LevelProgression.PlayerLevel), string.Join(" ", told)));
    }

    [Theory]
    [InlineData(9, 99)]
    [InlineData(10, 90)]
    public void Before_the_tutorial_has_ended_a_grant_that_would_make_a_level_is_lost(int amount, int after)
    {
        using var play = At(2, 90);
        play.Do(() => TutorialManager.Reset(TutorialKeys.TutorialEnded));
        play.Do(() => LevelProgression.AddExperience(amount));
        Assert.Equal(after, play.Ask(() => LevelProgression.PlayerExperience));
        Assert.Equal(after == 99 ? ["+9"] : [], told);
    }

    [Theory]
    [InlineData(3, 4)]
    [InlineData(9, 9)]
    public void The_level_window_shows_what_the_next_one_brings(int level, int shown)
    {
        using var play = House.Home.Of(1);
        play.Pass(2);
        play.Do(() =>
        {
            LevelProgression.PlayerLevel = level;
            MarivelGameManager.TopController.OpenPopupWithName("LevelInfoPopup");
        });
        play.Pass(1);

        var (number, items, next) = play.Ask(() =>
        {
            var window = Scenes.Find<LevelInfoPopup>()!;
            return (window.NextLevel.Text, window.RewardsContainer.Children.OfType<SimpleItemDisplay>().Count(), window.NextLevelContainer.Active);
        });
        Assert.Equal(($"{shown}", shown > level, shown > level ? play.Ask(() => WispItemsDatabase.GetLevelItems(shown).Count()) : 0), (number, next, items));
    }

    [Theory]
    [InlineData(0, "1")]
    [InlineData(9999, "30")]
    public void A_level_that_no_table_knows_leaves_every_window_a_way_out(int level, string shown)
    {
        using var play = House.Home.Of(1);
        play.WaitFor("TopBar");
        play.WaitUntilQuiet();
        play.Do(() => LevelProgression.PlayerLevel = level);
        play.Click("Hud_Closet");
        play.WaitUntilQuiet();
        play.Click("Close");
        play.WaitUntilQuiet();
        Assert.Equal((false, shown), play.Ask(() => (Zell.PopUp.IsAnyPopupOpen(), MarivelGameManager.TopController.LevelPin.CurrentLevel!.Text)));
        Assert.InRange(play.Ask(() => MarivelGameManager.TopController.LevelPin.LevelMeter!.Value), 0, 1);
    }

    [Fact]
    public void The_balance_tables_hold_together()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var balance = MarivelGameManager.BalanceManager;
            Assert.Equal(1, LevelProgression.PlayerLevel);
            Assert.True(balance.LevelInfo.Count >= 25);
            for (var level = 1; level <= balance.LevelInfo.Count; level++)
                Assert.True(LevelProgression.ExperiencePerLevel(level) > LevelProgression.ExperiencePerLevel(level - 1), $"Level {level}");
            Assert.Equal(Enumerable.Range(1, balance.SpecialQuestRewards.Count), balance.SpecialQuestRewards.Keys.Order());
            Assert.All(balance.SpecialQuestRewards.Values, static row => Assert.True(Enum.IsDefined(row.RewardType)));
            Assert.Equal(1, balance.SpinningWheelRewards.Values.Sum(static slice => slice.Probability), 4);
            Assert.All(balance.TutorialItems.Concat(balance.FeaturedItems), id => Assert.True(balance.FurnitureData.Data.ContainsKey(id), $"{id}"));
            Assert.Equal((24, 100), (balance.GeneralTimers["Quests_DailyMissions"].WaitHours, balance.XPData["NewRoom"].Experience));
            Assert.NotEmpty(balance.IdleBoxTimersTutorial.Concat(balance.IdleBoxTimersDaily));
        });
    }

    private Play At(int level, int experience)
    {
        var play = new Play();
        play.Do(() =>
        {
            TutorialManager.ForceFinish(TutorialKeys.TutorialEnded);
            var table = MarivelGameManager.BalanceManager.LevelInfo;
            foreach (var (row, end) in new[] { (1, 40), (2, 100), (3, 250), (4, 400), (5, 600), (6, 900), (7, 1200), (8, 1500), (9, 3000) })
                table[row] = table[row] with { ExperienceLvlUp = end };
            (LevelProgression.PlayerLevel, LevelProgression.PlayerExperience) = (level, experience);
            LevelProgression.OnLevelUp.Add(reached => told.Add($"level {reached}"));
            LevelProgression.OnExperienceUp.Add(amount => told.Add($"+{amount}"));
        });
        return play;
    }
}
