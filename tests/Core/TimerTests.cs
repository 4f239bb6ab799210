using Timer = Marivel.Core.Timer;

namespace Marivel.Tests.Core;

public sealed class TimerTests
{
    private readonly List<string> calls = [];

    [Fact]
    public void A_callback_has_one_timer_that_ends_with_its_owner()
    {
        using var play = new Play();
        var owner = play.Ask(() => Scenes.Add(new SceneObject()));
        play.Do(() =>
        {
            TimersManager.SetLoopableTimer(owner, 1, Tick);
            TimersManager.SetLoopableTimer(owner, 0.5f, Tick);
            TimersManager.SetTimer(owner, 0, Other);
            TimersManager.SetTimer(null, 1, Other);
            Assert.Equal((0.5f, 4294967296f, -1f), (TimersManager.Interval(Tick), TimersManager.RemainingTime(Tick), TimersManager.RemainingTime(Other)));
        });
        play.Pass(2.1);
        Assert.Equal(4, calls.Count);

        play.Do(owner.Destroy);
        play.Pass(1);
        Assert.Equal(4, calls.Count);
        Assert.False(play.Ask(() => TimersManager.IsTimerActive(Tick)));
    }

    /// <summary>Exactly at its end a timer still owes its last call; a long frame makes a single one.</summary>
    [Theory]
    [InlineData(1f, 1u, 0.5, 3, 1)]
    [InlineData(1f, 2u, 0.5, 5, 2)]
    [InlineData(0.1f, 3u, 1.0, 3, 1)]
    [InlineData(1f, uint.MaxValue, 1.5, 4, 4)]
    public void Calls_come_once_a_frame_until_the_time_is_over(float interval, uint loops, double frame, int frames, int expected)
    {
        using var play = new Play();
        play.Do(() => TimersManager.SetTimer(this, interval, loops, Tick));
        for (var i = 0; i < frames; i++)
            play.Frame(frame);
        Assert.Equal(expected, calls.Count);
        Assert.Equal(loops == uint.MaxValue, play.Ask(() => TimersManager.IsTimerActive(Tick)));
    }

    [Fact]
    public void Timers_rest_while_the_app_or_they_themselves_are_paused()
    {
        using var play = new Play();
        play.Do(() => TimersManager.SetTimer(this, 1, Tick));
        play.Do(() => TimersManager.SetPaused(Tick, true));
        play.Pass(3);
        play.Do(() => TimersManager.SetPaused(Tick, false));
        play.Leave("pause");
        play.Pass(3);
        Assert.Equal((1f, 0), (play.Ask(() => TimersManager.RemainingTime(Tick)), calls.Count));
    }

    /// <summary>A game that stays open for weeks must not lose or stop its countdowns.</summary>
    [Fact]
    public void A_second_is_still_a_second_after_weeks()
    {
        var timer = new Timer(1, Timer.Infinite, Tick);
        for (var week = 0; week < 3; week++)
            timer.UpdateTimer(7 * 86400);
        var before = timer.ElapsedTime;
        for (var frame = 0; frame < 300; frame++)
            timer.UpdateTimer(1 / 30f);
        Assert.Equal(10, timer.ElapsedTime - before, 4);
    }

    private void Tick() => calls.Add("tick");

    private void Other() => calls.Add("other");
}
