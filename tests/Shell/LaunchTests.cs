using Marivel.Game;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;

namespace Marivel.Tests.Shell;

public sealed class LaunchTests
{
    [Fact]
    public void News_come_one_after_the_other_and_missing_windows_hold_nobody_up()
    {
        WispStartFlowManager flow = null!;
        using var game = new Play(() =>
        {
            Play.FinishFirstDay();
            foreach (var name in new[] { "Gift", "News" })
                Templates.Add("Popups/" + name, static () => new Stack().With(new ModalWithClosePopup()));
            flow = new WispStartFlowManager
            {
                StartSteps =
                [
                    new(StartState.DailyReward, static flow => flow.SetBasicPopupLaunch("Gift")),
                    new(StartState.EventReward, static flow => flow.SetBasicPopupLaunch("Missing")),
                    new(StartState.Moment, static flow => flow.SetMoment()),
                    new(StartState.WhatsNew, static flow => flow.SetBasicPopupLaunch("News")),
                    new(StartState.Finished, static flow => flow.TriggerAfterStartFlow()),
                ],
            };
            Scenes.Add(new Canvas("Popups").With(new PopupNavigationController(), flow));
        });
        game.Do(() => flow.Start(flow.SetStartFlow()));
        game.WaitFor("Gift", 3);
        game.Pass(10);
        Assert.Equal(["Gift(Clone)"], Seen());
        game.Do(() => flow.Start(flow.SetStartFlow()));
        game.Do(() => Zell.PopUp.PopNavigationItem());
        game.WaitFor("News", 8);
        Assert.Equal(["News(Clone)"], Seen());
        Assert.All(game.Errors, static text => Assert.Contains("Missing", text));
        Assert.False(flow.StartFlowDone);
        game.Do(() => Zell.PopUp.PopNavigationItem());
        game.WaitFor(() => flow.StartFlowDone, 3);

        string[] Seen() => game.Ask(() => Scenes.FindAll<ModalWithClosePopup>().ConvertAll(popup => popup.Owner.Name).ToArray());
    }

    /// <summary>Present, paper and the question how they like it may all be due.</summary>
    [Theory]
    [InlineData("2024-10-20 10:00", "PictureBFDPopup_Open", "DailyRewardPopup", "EventRewardPopup")]
    [InlineData("2024-06-10 10:00", "PictureBFDPopup_Open", "DailyRewardPopup", "WhatsNewPopup")]
    [InlineData("2024-11-10 10:00", "PictureBFDPopup_Open", "DailyRewardPopup", "RateUsPopup")]
    public void A_start_shows_a_memory_the_gift_and_one_window_more(string at, params string[] windows)
    {
        using var first = new Play(
            static () =>
            {
                FirstDay.WriteEnd();
                MarivelProgram.Start();
            },
            "2024-01-20 09:00");
        first.Device.Preferences.Set("TotalSessions", 2);
        first.WaitFor("TopBar");
        first.Do(static () => Zell.RateMe.CanAskForReview());
        using var game = Play.From(first.Save(), at, MarivelProgram.Start);
        var (seen, free) = (new List<string>(), 0.0);
        for (var passed = 0.0; passed < 60; passed += 0.1, free += 0.1)
        {
            game.Pass(0.1);
            if (game.Ask(static () => Zell.PopUp.Top) is not { Animating: false } window)
                continue;
            if (window is not ItemBFD)
            {
                Assert.True(seen.Count == 0 || free > 2, $"{window.ScreenName} comes at once.");
                seen.Add(window.Owner.Name.Replace("(Clone)", ""));
            }
            game.Do(static () => Zell.PopUp.CloseAll());
            game.Pass(1);
            free = 1;
        }
        Assert.Equal(windows, seen);
    }

    [Fact]
    public void A_second_hub_changes_nothing()
    {
        using var game = Begin();
        var hub = game.Ask(() => One.Of<MainSceneController>());
        var second = new MainSceneController();
        game.Do(() => Scenes.Add(new SceneObject("Second").With(second)));
        Assert.False(second.IsAlive);
        Assert.Same(hub, game.Ask(() => One.Of<MainSceneController>()));
    }

    [Fact]
    public void Midnight_brings_new_quests_though_the_player_never_left()
    {
        using var game = Begin("2024-03-05 23:59:50");
        Assert.Equal("2024-03-05 23:59:59", Reload());
        game.Pass(15);
        Assert.Equal("2024-03-06 23:59:59", Reload());

        string Reload() => game.Ask(() => SaveManager.GetPersistentVariable("Dates", "NextQuestsReload", default(DateTime))).ToString("yyyy-MM-dd HH:mm:ss");
    }

    [Fact]
    public void With_the_full_hour_everybody_goes_somewhere_else_once_no_window_is_open()
    {
        using var game = Begin("2024-03-05 09:59:50");
        game.WaitUntilQuiet();
        game.Do(() => MarivelGameManager.TopController.OpenPopupWithName("SettingsPopup"));
        game.Pass(15);
        game.Leave("focus");
        game.Return();
        game.Return();
        Assert.Equal(0, Renewals());
        game.Click("Close");
        Assert.Equal(1, Renewals());
        game.Pass(0.7);
        game.Picture("curtain");
        Assert.True(game.Ask(() => MarivelGameManager.Curtain!.Owner.Active));
        game.Pass(0.8);
        Assert.False(game.Ask(() => MarivelGameManager.Curtain!.Owner.Active));
        game.Return();
        Assert.Equal(1, Renewals());

        int Renewals() => game.Log.Count(line => line.Text.Contains("Regenerating Activities"));
    }

    /// <summary>On a second screen a question that nobody answers would hide the house for the rest of the day.</summary>
    [Fact]
    public void Nothing_opens_before_those_who_only_look_on_and_all_of_it_once_they_are_back()
    {
        using var game = Begin("2024-03-05 20:50");
        game.WaitFor(static () => Announcements.AreOver);
        game.FrameSeconds = 0.1;
        game.Pass(120);
        for (var look = 1; look <= 12; look++)
        {
            game.Clock.Start += TimeSpan.FromHours(4);
            game.Pass(15);
            Assert.Equal((null, false), game.Ask(static () => (Zell.PopUp.Top, ZellSayDialog.IsTalkOpen)));
            Assert.Equal(look, game.Log.Count(static line => line.Text.Contains("Regenerating Activities")));
        }
        game.Do(static () => Pointer.Move(new(500, 500)));
        game.WaitFor(DiaryBFDModalWithClosePopup.Moment, 5);
        game.Click("Close");
        game.WaitFor(DailyRewardPopup.Name, 5);
        game.Strike(Key.Escape);
        game.Clock.Start += TimeSpan.FromHours(1);
        game.Pass(15);
        Assert.False(game.Ask(static () => MomentsManager.ShowingMoment), "There was one today");
    }

    [Fact]
    public void Who_returns_in_the_middle_of_a_talk_can_finish_it()
    {
        using var game = Begin("2024-03-05 09:59:50");
        game.WaitUntilQuiet();
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Partner")!, "Clothes"));
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is not null);
        game.Leave("focus");
        game.Pass(15);
        game.Return();
        game.Pass(1);
        Assert.DoesNotContain(game.Log, IsRenewal);
        game.Do(static () =>
        {
            NarrativeAssets.StopAllBlocksInLastFlowcharts();
            Scenes.Find<ZellSayDialog>()!.Owner.Active = false;
        });
        game.Frame();
        Assert.Contains(game.Log, IsRenewal);

        static bool IsRenewal(LogLine line) => line.Text.Contains("Regenerating Activities");
    }

    [Fact]
    public void Nothing_is_renewed_during_a_minigame()
    {
        using var game = Begin("2024-03-05 23:59:50");
        game.Do(() => Zell.PopUp.Away = new());
        game.Pass(15);
        Assert.DoesNotContain(game.Log, line => line.Text.Contains("Regenerating Activities"));
        Assert.Equal(5, game.Ask(() => SaveManager.GetPersistentVariable("Dates", "NextQuestsReload", default(DateTime))).Day);
    }

    [Fact]
    public void The_step_that_a_new_player_reached_is_counted_once()
    {
        using var game = Begin();
        game.Device.Preferences.Set("FTUE", -9);
        game.Leave("focus");
        game.Leave("focus");
        Assert.Equal(9, game.Device.Preferences.GetInt("FTUE"));
        Assert.Equal(2, File.ReadLines(Path.Combine(game.Device.DataFolder, "analytics.log")).Count(line => line.Contains("\"tutorialPart\":")));
    }

    [Fact]
    public void Coins_on_their_way_are_there_after_a_restart()
    {
        using var game = Begin();
        game.Do(() => Zell.ParticleController.SpawnBunch(
            10, default, null, ParticleController.EParticleTarget.Coins, 0.05f, static () => UICurrencyController.RaraCoins += 100));
        game.Pass(0.3);
        Assert.Equal(245, game.Ask(() => UICurrencyController.RaraCoins));
        using var next = Play.From(game.Save(), "2024-03-05 10:00");
        Assert.Equal(345, next.Ask(() => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void Clothes_of_certain_days_belong_to_those_who_were_there()
    {
        using var game = new Play(static () =>
        {
            Play.FinishFirstDay();
            SaveManager.SetPersistentVariable("IAPData", "ValentinesPackNextDate", new DateTime(2024, 2, 14));
            MarivelProgram.Start();
        });
        game.WaitFor("TopBar");
        game.Frame();
        Assert.Equal([1, 1, 0], new[] { "22_Shirt_000", "199_Pants_042", "420_Pants_091" }
            .Select(cloth => game.Ask(() => SaveManager.GetPersistentVariable("CharacterCloth", "CharacterCloth_" + cloth, -1))));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Sibling_games_bring_clothes_once(bool isTester, int gifts)
    {
        using var game = new Play(MarivelProgram.Start, debug: isTester);
        game.Device.Preferences.Set("InstalledApps", nameof(InstalledAppEnum.PocketBakery));
        game.WaitFor("TopBar");
        game.Frame();
        Assert.Equal(gifts, game.Ask(() => MarivelGameManager.ValidCrossPromoDatas.Count));
        Assert.Equal(gifts, game.Ask(() => SaveManager.GetPersistentVariable("CharacterCloth", "CharacterCloth_255_Shirt_255", 0)));

        using var again = Play.From(game.Save(), "2024-03-05 10:00");
        again.WaitFor("TopBar");
        again.Frame();
        Assert.Empty(again.Ask(() => MarivelGameManager.ValidCrossPromoDatas));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_testers_have_their_keys(bool isTester)
    {
        using var game = new Play(MarivelProgram.Start, debug: isTester);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() => Templates.Add("Popups/SafeCodePopup", static () => PopupScreen.Message("Disk", "Soon_Button")));
        game.Do(() => Pointer.Key(Key.C));
        game.Strike(Key.P);
        Assert.Equal(isTester, game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
    }

    private static Play Begin(string at = "2024-03-05 09:00")
    {
        var game = new Play(MarivelProgram.Start, at);
        game.WaitFor("TopBar");
        game.Frame();
        return game;
    }
}
