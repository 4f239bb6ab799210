using Marivel.Game.Narrative;
using static Marivel.Game.Narrative.TutorialKeys;

namespace Marivel.Tests.Narrative;

public sealed class TutorialTests
{
    [Fact]
    public void Who_left_an_earlier_version_before_there_was_a_couple_has_the_whole_first_day_ahead()
    {
        using var play = new Play();
        play.Do(TutorialManager.ForceFinishFirstLaunch);
        Assert.True(play.Ask(() => SaveManager.GetPersistentVariable("Tutorial", "TutorialEnd", false)));
        play.Do(Run.SaveReplaced);
        Assert.Equal(TutorialManager.FirstLaunch, play.Ask(() => TutorialManager.FirstLaunch.Where(key => !TutorialManager.Finished(key)).ToArray()));
        Assert.False(play.Ask(() => SaveManager.GetPersistentVariable("Tutorial", "TutorialEnd", true)));
    }

    [Fact]
    public void Steps_run_one_after_the_other_in_their_chain()
    {
        using var play = Fresh();
        play.Do(() =>
        {
            Assert.False(TutorialManager.Trigger(BoxOpening));
            TutorialManager.StartFirstLaunch();
            Assert.Equal("<color=yellow>Tutorial => CharacterSelection</color>", Assert.Single(play.Log, line => line.Text.Contains("Tutorial =>")).Text);
            Assert.Equal([CharacterSelection], TutorialManager.Blocks.Values.Where(block => block.Triggered).Select(block => block.Key));
            Assert.True(SaveManager.GetPersistentVariable("Tutorial", "Triggered_7359", false));

            Assert.False(TutorialManager.Finish(BoxOpening));
            Assert.True(TutorialManager.Finish(CharacterSelection));
            Assert.True(TutorialManager.Triggered(BoxOpening));
            Assert.False(TutorialManager.Trigger(BoxOpening));
            Assert.False(TutorialManager.Triggered(ItemsPlacement));
            Assert.Equal(CharacterSelection, TutorialManager.LastFinishedBlock?.Key);
        });
    }

    [Fact]
    public void A_step_that_ran_when_the_game_was_left_begins_anew()
    {
        using var play = Fresh();
        play.Do(() => TutorialManager.Trigger(CharacterSelection));
        play.Do(() => TutorialManager.Finish(CharacterSelection));
        play.Do(() => TutorialManager.Trigger(BoxOpening));
        play.Leave("restart");
        Assert.Equal(
            (true, false, false),
            play.Ask(() => (TutorialManager.Finished(CharacterSelection), TutorialManager.Triggered(BoxOpening), TutorialManager.Finished(BoxOpening))));
    }

    [Fact]
    public void Forcing_a_step_that_is_done_tells_its_listeners_again()
    {
        using var play = Fresh();
        play.Do(() =>
        {
            var told = 0;
            TutorialManager.Blocks[BedOrder].OnFinish.Add(() => told++);
            TutorialManager.ForceFinish(BedOrder);
            TutorialManager.ForceFinish(BedOrder);
            Assert.Equal(2, told);
            TutorialManager.Reset(BedOrder);
            Assert.False(TutorialManager.Finished(BedOrder));
        });
    }

    [Fact]
    public void Those_who_listen_to_a_step_still_hear_of_it_when_another_save_took_over()
    {
        using var play = Fresh();
        play.Do(() =>
        {
            var told = 0;
            TutorialManager.Blocks[BedOrder].OnFinish.Add(() => told++);
            SaveManager.RestoreBackup(SaveManager.MakeBackup());
            TutorialManager.ForceFinish(BedOrder);
            Assert.Equal(1, told);
        });
    }

    /// <summary>A game whose tutorial can be played from its beginning.</summary>
    private static Play Fresh()
    {
        var play = new Play();
        play.Do(static () => TutorialManager.ResetFirstLaunch());
        return play;
    }
}
