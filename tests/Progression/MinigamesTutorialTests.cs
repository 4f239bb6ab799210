using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Shell;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class MinigamesTutorialTests : IDisposable
{
    private readonly Play game = Home.Of(5);

    public MinigamesTutorialTests() => game.WaitFor("TopBar");

    private bool IsFinished => game.Ask(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_Minigames));

    private bool HasButton => game.Ask(static () => MarivelGameManager.TopController.MinigamesButton.Active);

    /// <summary>A new level is reached upstairs; the next full hour tells of the machine.</summary>
    [Theory]
    [InlineData("PlayFlipPancakes")]
    [InlineData("Close")]
    [InlineData("Escape")]
    public void A_player_of_level_four_is_led_to_the_first_game_and_may_turn_away(string way)
    {
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            LevelProgression.PlayerLevel = 4;
            LevelUpRewardsManager.GetRewards();
            MarivelGameManager.House!.ShowFloor(1);
        });
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => MinigamesManager.HasMachine) || HasButton);
        game.Clock.Pass(3600);
        Listen();
        game.WaitFor(static () => MinigamesManager.HasMachine);
        game.WaitUntilQuiet();
        game.Click("ArcadePointer");
        game.WaitFor(static () => MarivelGameManager.House!.CurrentFloor == 0);
        game.WaitUntilQuiet();
        game.Click("Arcade");
        Listen();
        game.WaitFor(static () => Scenes.Find<MarivelTutorialController>()!.IsSeen);
        game.Pass(1.5);
        game.Picture("arcade-hand");
        if (way == "Escape")
            game.Strike(Key.Escape);
        else
            game.Click(way);
        if (way == "PlayFlipPancakes")
        {
            game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
            Assert.False(IsFinished);
            game.Pass(0.5);
            game.Strike(Key.Enter);
            game.Pass(0.5);
            game.Click("Pause");
            game.Click("Home");
            Listen();
        }
        game.WaitUntilQuiet();
        Assert.True(IsFinished && HasButton);
        Assert.False(game.Ask(static () => Scenes.Find<MarivelTutorialController>()!.IsSeen));
    }

    [Fact]
    public void Whoever_reads_with_the_keys_pays_no_token_with_a_stroke_too_many()
    {
        game.WaitUntilQuiet();
        game.Do(static () => SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1));
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.WaitFor(static () => ZellSayDialog.IsTalkOpen);
        for (var strokes = 0; strokes < 3; strokes++)
        {
            game.Pass(0.7);
            game.Strike(Key.Space);
        }
        game.Pass(3);
        Assert.Equal((true, 3), game.Ask(static () => (Scenes.Find<MarivelTutorialController>()!.IsSeen, ArcadeTokens.Held)));
        game.Strike(Key.Tab);
        game.Strike(Key.Space);
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void What_is_said_of_the_tokens_covers_none_of_them(string language)
    {
        game.Do(() => Localization.SelectLanguage(language));
        game.WaitUntilQuiet();
        game.Do(static () => SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1));
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.WaitFor(static () => ZellSayDialog.IsTalkOpen);
        game.Pass(0.5);
        game.Picture($"arcade-tokens-{language}");
        var (words, tokens) = game.Ask(static () => (((Control)Scenes.FindByName("Speech")!).OnScreen, Scenes.Find<UIArcadeTokenController>()!.OnScreen));
        Assert.False(words.IntersectsWith(tokens), $"{words} lies over {tokens}.");
    }

    [Fact]
    public void Whoever_has_played_all_their_tokens_away_with_a_visitor_may_refill_them_when_they_first_see_the_arcade()
    {
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1);
            while (ArcadeTokens.Held > 0)
                ArcadeTokens.Spend();
            UICurrencyController.Dollars = 10;
            Zell.PopUp.Open(MinigamesLauncherPopup.Name);
        });
        Listen();
        game.Pass(2);
        game.Picture("arcade-first-empty");
        game.Click("Pay");
        game.WaitFor(static () => ArcadeTokens.Held == ArcadeTokens.Most, 2);
    }

    /// <summary>Nobody speaks into a game, or to somebody who furnishes.</summary>
    [Fact]
    public void Whoever_is_quicker_than_the_couple_is_left_in_peace()
    {
        game.WaitUntilQuiet();
        game.Do(static () => SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1));
        game.Do(static () => Zell.PopUp.Open(MinigamesLauncherPopup.Name));
        game.Pass(0.4);
        var play = game.Ask(static () => Scenes.FindAll<Control>().Find(static each => each.Name == "PlayFlipPancakes")!.OnScreen);
        game.Click(play.MidX, play.MidY);
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        Assert.False(game.Ask(static () => IStory.IsAnyUnderWay));

        GoHome();
        game.Do(static () => EditModePopup.OpenWith(null));
        game.Pass(3);
        Assert.False(game.Ask(static () => IStory.IsAnyUnderWay));
    }

    [Fact]
    public void Who_only_plays_at_night_hears_the_machine_while_the_partner_sleeps()
    {
        using var night = Home.Of(5, "2024-03-05 00:30");
        night.WaitFor("TopBar");
        night.WaitUntilQuiet();
        Assert.True(night.Ask(static () => Couple.IsPartnerAsleep));
        night.Do(static () =>
        {
            LevelProgression.PlayerLevel = 4;
            LevelUpRewardsManager.GetRewards();
        });
        night.WaitUntilQuiet();
        night.Clock.Pass(3600);
        night.WaitFor(static () => Scenes.Find<ZellSayDialog>() is not null);
        night.Pass(1);
        night.Picture("arcade-night");
        while (night.Ask(static () => IStory.IsAnyUnderWay))
        {
            night.Strike(Key.Space);
            night.Pass(0.2);
        }
        Assert.True(night.Ask(static () => MinigamesManager.HasMachine));
    }

    [Fact]
    public void The_arrow_also_points_at_a_machine_in_view_and_a_talk_that_was_cut_short_leaves_it_there()
    {
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Tutorial_Minigames")!, "Init");
            MarivelGameManager.Camera!.FocusTarget(ArcadeMachine.Place + Vector2.UnitY, zoomOut: true, locksCamera: false, useFocusedLimits: true, overrideZoom: true);
        });
        game.Pass(0.5);
        game.Do(static () =>
        {
            NarrativeAssets.StopAllBlocksInLastFlowcharts();
            NarrativeAssets.ResetAllActiveSayDialogs();
        });
        game.WaitUntilQuiet();
        game.Picture("arcade-arrow");
        Assert.True(game.Ask(static () => MinigamesManager.HasMachine));
        game.Click("ArcadePointer");
        game.WaitFor(static () => Zell.PopUp.Top is MinigamesLauncherPopup, 3);
    }

    [Fact]
    public void A_visitors_game_before_its_time_leaves_the_machine_for_later()
    {
        game.WaitUntilQuiet();
        game.Do(static () => MinigamesManager.LaunchMinigame("FlipPancakes"));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        GoHome();
        game.Pass(3);
        Assert.False(IsFinished || game.Ask(static () => MinigamesManager.HasMachine || Scenes.Find<ZellSayDialog>() is not null));
    }

    [Fact]
    public void After_a_visitors_game_nobody_talks_of_tokens()
    {
        game.WaitUntilQuiet();
        game.Do(static () => SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1));
        game.Do(static () => MinigamesManager.LaunchMinigame("FlipPancakes"));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        GoHome();
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is not null);
        Assert.DoesNotContain("token", game.Ask(static () => ZellSayDialog.LastLine!.Text()), StringComparison.OrdinalIgnoreCase);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Leaves a match that has just begun.</summary>
    private void GoHome()
    {
        game.Pass(0.5);
        game.Strike(Key.Enter);
        game.Pass(0.5);
        game.Click("Pause");
        game.Click("Home");
        game.WaitFor(static () => One.Of<Match>()!.IsFree);
    }

    /// <summary>Reads a talk to its end.</summary>
    private void Listen()
    {
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is not null);
        while (game.Ask(static () => IStory.IsAnyUnderWay))
        {
            game.Strike(Key.Space);
            game.Pass(0.2);
        }
    }
}
