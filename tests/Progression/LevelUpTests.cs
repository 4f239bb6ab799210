using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class LevelUpTests
{
    [Fact]
    public void In_a_tall_window_the_level_of_the_quests_is_shown_once_and_what_is_gained_elsewhere_for_a_moment()
    {
        using var game = Home.Of(1, desktop: new Desktop { Pixels = new SKSizeI(960, 1080) });
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        game.Picture("quests-tall");
        Assert.Equal(0, game.Ask(Gain));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Do(static () => LevelProgression.AddExperience(5));
        game.Pass(1);
        Assert.Equal(1, game.Ask(Gain));
        game.Pass(3);
        Assert.Equal(0, game.Ask(Gain));

        static float Gain() => ((Control)Scenes.FindByName("Gain")!).Opacity;
    }

    [Fact]
    public void A_level_waits_for_a_quiet_moment_and_its_presents_can_be_watched_for_or_bought()
    {
        using var game = Begin(level: 5);
        game.Click("Hud_Quests");
        game.Pass(1);
        Rise(game);
        game.Pass(3);
        Assert.False(game.Ask(IsCelebrated));
        game.Click("Close");
        game.Pass(0.8);
        Assert.False(game.Ask(IsCelebrated));
        game.WaitFor(() => IsCelebrated(), 1);
        game.WaitUntilQuiet();
        game.Picture("level-up");
        Assert.Equal((5, 15), game.Ask(Offered));

        var owned = game.Ask(AllPieces);
        game.Click("Watch");
        game.Pass(8);
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Picture("level-up-one-taken");
        Assert.Equal((4, 12, owned + 1), (game.Ask(Offered).Left, game.Ask(Offered).Price, game.Ask(AllPieces)));
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.Equal("4", game.Ask(static () => Scenes.FindByName("LevelRewards")!.Find<Label>()!.Text));

        game.Do(static () => UICurrencyController.Dollars = 12);
        game.Click("LevelRewards");
        game.WaitUntilQuiet();
        game.Click("TakeAll");
        game.Pass(2);
        Assert.Equal((0, owned + 5, 0), game.Ask(static () => (UICurrencyController.Dollars, AllPieces(), LevelUpRewardsManager.Unclaimed.Count)));
        for (var piece = 0; piece < 3; piece++)
        {
            game.Click("Next");
            game.Pass(1);
        }
        game.Click("Later");
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen(), 5);
        Assert.Null(game.Ask(static () => Scenes.FindByName("LevelRewards") is { IsActive: true } button ? button : null));
    }

    [Fact]
    public void Whoever_rises_with_one_quest_and_is_led_to_the_next_gets_there_first()
    {
        using var game = Begin(level: 5);
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.TakePicture, Quest.PlaceFurniture]));
        game.Do(static () => QuestManager.UpdateQuestProgress(Quest.TakePicture, 10));
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        game.Click("Quest_Claim");
        Assert.Equal(6, game.Ask(static () => LevelProgression.PlayerLevel));
        game.Click("Quest_Go");
        game.Pass(4);
        Assert.True(game.Ask(static () => One.Of<MarivelTutorialController>()!.IsSeen));
        game.Click("Hud_Decorate");
        game.WaitFor(static () => Zell.PopUp.Top is EditModePopup { Animating: false }, 5);
        game.Strike(Key.Escape);
        game.WaitFor(() => IsCelebrated(), 5);
    }

    [Fact]
    public void Whoever_clicks_on_while_it_is_celebrated_sees_the_presents_before_they_pay()
    {
        using var game = Begin(level: 5);
        game.Do(static () => UICurrencyController.Dollars = 50);
        Rise(game);
        game.WaitFor(() => IsCelebrated(), 5);
        game.Pass(1.3);
        game.Click(960, 300);
        game.Pass(0.15);
        var offer = game.Ask(static () => Scenes.Find<LevelUpBFD>()!.BuyButton.OnScreen);
        game.Click(offer.MidX, offer.MidY);
        game.Pass(1);
        Assert.Equal(50, game.Ask(static () => UICurrencyController.Dollars));
        game.Click(offer.MidX, offer.MidY);
        Assert.Equal(35, game.Ask(static () => UICurrencyController.Dollars));
    }

    [Fact]
    public void Whoever_comes_back_for_a_present_can_take_it_as_soon_as_it_is_there()
    {
        using var game = Begin(level: 5);
        Rise(game);
        game.WaitFor(() => IsCelebrated(), 5);
        game.WaitUntilQuiet();
        var watch = game.Ask(static () => ((Control)Scenes.FindByName("Watch")!).OnScreen);
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Click("LevelRewards");
        game.Pass(0.85);
        game.Click(watch.MidX, watch.MidY);
        Assert.True(game.Ask(static () => Zell.Ads.AdsManager!.AdPlaying));
    }

    [Fact]
    public void Gains_leave_the_bars_alone_and_a_level_waits_for_the_camera()
    {
        using var game = Begin(level: 5);
        for (var gain = 0; gain < 2; gain++)
        {
            game.Do(static () => LevelProgression.AddExperience(1));
            game.Pass(0.4);
            Assert.True(game.Ask(static () => new[] { "Level", "Hud_Quests" }.All(
                static bar => Scenes.FindByName(bar) is Control { IsActive: true, OnScreen: { Top: >= 0, Bottom: <= 1080 } })));
        }
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        Rise(game);
        game.Pass(3);
        Assert.False(game.Ask(IsCelebrated));
        game.Strike(Key.Escape);
        game.WaitFor(() => IsCelebrated(), 4);
    }

    /// <summary>What was done and never claimed is paid at midnight, and may bring a level.</summary>
    [Fact]
    public void A_level_that_comes_in_the_night_waits_for_the_player()
    {
        using var game = Begin(level: 5);
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.ExtendedTutorial_Minigames));
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.CleanTrash]));
        game.Do(static () => QuestManager.UpdateQuestProgress(Quest.CleanTrash, 5));
        game.FrameSeconds = 0.1;
        game.Pass(120);
        game.Clock.Start += TimeSpan.FromHours(15);
        game.Pass(15);
        Assert.Equal((6, null), game.Ask(static () => (LevelProgression.PlayerLevel, Zell.PopUp.Top)));
        game.Do(static () => Pointer.Move(new(500, 500)));
        game.WaitFor(() => IsCelebrated(), 2);
    }

    [Fact]
    public void After_two_days_the_presents_are_gone_but_a_break_that_had_begun_still_pays()
    {
        using var game = Begin(level: 5);
        Rise(game);
        game.WaitFor(() => IsCelebrated(), 5);
        game.WaitUntilQuiet();
        game.Click("Close");
        game.WaitUntilQuiet();
        var owned = game.Ask(AllPieces);
        game.Do(static () => NTimeManager.OverwrittenTime = LevelUpRewardsManager.End - NTimeManager.CurrentTime - TimeSpan.FromSeconds(4));
        game.Click("LevelRewards");
        game.Click("Watch");
        game.Pass(8);
        game.Click("Later");
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen(), 5);
        Assert.Equal(owned + 1, game.Ask(AllPieces));
        Assert.False(game.Ask(static () => Scenes.FindByName("LevelRewards") is { IsActive: true }));
    }

    [Fact]
    public void A_level_whose_window_never_came_is_celebrated_at_the_next_start_once()
    {
        using var game = Begin(level: 2);
        game.Do(static () => LevelProgression.AddExperience(5));
        game.Pass(0.5);
        Rise(game);
        Assert.True(game.Ask(static () => Scenes.FindByName("TopBar") is { IsActive: true } && Scenes.FindByName("BottomBar") is { IsActive: true, Scale.X: 1 }));
        using var later = Play.From(game.Save(), at: "2024-03-05 10:00");
        later.WaitFor(() => IsCelebrated(), 20);
        Assert.Equal(3, later.Ask(Offered).Left);
        later.WaitUntilQuiet();
        later.Click("Close");
        using var last = Play.From(later.Save(), at: "2024-03-05 11:00");
        last.Pass(10);
        Assert.False(last.Ask(IsCelebrated));
    }

    [Fact]
    public void Every_level_brings_as_many_presents_as_it_should()
    {
        using var game = new Play();
        Assert.All(Enumerable.Range(2, game.Ask(static () => MarivelGameManager.PlayerLevelCap) - 1), level =>
            Assert.Equal(level < 6 ? 3 : 5, game.Ask(() => LevelUpRewardsManager.RewardsOf(level).Count())));
    }

    private static Play Begin(int level)
    {
        var game = Home.Of(4);
        game.WaitFor("TopBar");
        game.Pass(3);
        game.Do(() =>
        {
            LevelProgression.PlayerLevel = level;
            LevelProgression.PlayerExperience = LevelProgression.TargetExperience - 10;
        });
        // They have been explained already.
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.ExtendedTutorial_LevelUp));
        return game;
    }

    private static void Rise(Play game) => game.Do(static () => LevelProgression.AddExperience(10));

    private static bool IsCelebrated() => Zell.PopUp.Top is LevelUpBFD;

    private static (int Left, int Price) Offered() => (LevelUpRewardsManager.Unclaimed.Count, Scenes.Find<LevelUpBFD>()!.BuyButton.Price.Amount);

    private static int AllPieces() => WispItemsDatabase.GetAllItems().Sum(static item => item.GetUserInventoryTotal());
}
