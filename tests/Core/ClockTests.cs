namespace Marivel.Tests.Core;

public sealed class ClockTests
{
    [Theory]
    [InlineData(0, null, "2024-03-05 10:00", "2024-03-05")]
    [InlineData(23, null, "2024-03-06 09:00", "2024-03-05")]
    [InlineData(47, null, "2024-03-07 09:00", "2024-03-06")]
    [InlineData(-36, null, "2024-03-03 22:00", "2024-03-04")]
    [InlineData(0, "2021-05-01 08:00", "2021-05-01 08:10", "2021-05-01")]
    [InlineData(2, "2021-05-01 08:00", "2021-05-01 10:10", "2021-05-01")]
    public void The_clock_follows_the_testers(int offset, string? snapshot, string time, string today)
    {
        using var play = new Play(at: "2024-03-05 10:00");
        if (snapshot is not null)
        {
            play.Device.Preferences.Set("SnapShotDateTime", DateText.Of(DateTime.Parse(snapshot)));
            play.Device.Preferences.Set("SnapShotRealTime", DateText.Of(new DateTime(2024, 3, 5, 9, 50, 0)));
        }
        play.Do(() => NTimeManager.OverwrittenTime = TimeSpan.FromHours(offset));
        Assert.Equal((DateTime.Parse(time), DateTime.Parse(today)), play.Ask(() => (NTimeManager.CurrentTime, NTimeManager.Today)));
    }

    [Theory]
    [InlineData("2024-03-05 09:59", 24, true)]
    [InlineData("2024-03-05 10:00", 24, true)]
    [InlineData("2024-03-05 10:01", 24, false)]
    [InlineData("2024-03-07 10:00", 24, false)]
    [InlineData("2024-03-07 10:01", 24, true)]
    [InlineData("2034-01-01 00:00", 24, true)]
    [InlineData("2024-03-05 11:00", 0.5, false)]
    [InlineData("2024-03-05 11:01", 0.5, true)]
    [InlineData("2024-03-13 10:00", 168, false)]
    [InlineData("2024-03-13 10:01", 168, true)]
    public void A_moment_that_can_not_lie_so_far_ahead_has_come(string moment, double hours, bool isDue)
    {
        using var play = new Play(at: "2024-03-05 10:00");
        Assert.Equal(isDue, play.Ask(() => NTimeManager.IsDue(DateTime.Parse(moment), TimeSpan.FromHours(hours))));
    }

    [Fact]
    public void Tasks_run_when_due_and_one_that_fails_does_not_hold_up_the_rest()
    {
        using var play = new Play();
        var clock = new NTimeManager();
        var lines = new List<string>();
        var late = () => lines.Add("late");
        play.Do(() => Scenes.Add(new SceneObject().With(clock)));
        play.Do(() =>
        {
            var now = NTimeManager.CurrentTime;
            clock.ScheduleNewTask(late, now.AddSeconds(90));
            clock.ScheduleNewTask(late, now.AddSeconds(91));
            clock.ScheduleNewTask(() => lines.Add("at once"), now.AddSeconds(0.9));
            clock.RemoveActiveTask(late);
            clock.ExecuteInUpdate(() => throw new InvalidOperationException("a failing task"));
            clock.ExecuteInUpdate(() => lines.Add("next frame"));
        });
        Assert.Equal(["at once"], lines);
        play.Pass(90.5);
        Assert.Equal(["at once", "next frame"], lines);
        play.Pass(1);
        Assert.Equal("late", lines[^1]);
        Assert.Contains("a failing task", Assert.Single(play.Errors));
    }

    [Fact]
    public void A_countdown_acts_once_for_each_moment_and_only_renews_to_a_later_one()
    {
        using var play = new Play();
        var (shown, ups) = (new List<string>(), 0);
        Countdown countdown = null!;
        countdown = new Countdown(left => shown.Add(MarivelGameManager.GetRemainingTimeForSpan(left)), () =>
        {
            ups++;
            countdown.Until(countdown.Target);
        });
        var start = play.Ask(() => NTimeManager.CurrentTime);
        play.Do(() => Scenes.Add(new SceneObject().With(countdown)));
        countdown.Until(start.AddSeconds(2.5));
        play.Pass(4);
        Assert.Equal(["00m 02s", "00m 01s", "00m 01s", ""], shown);
        Assert.Equal(1, ups);

        countdown.Owner.Active = false;
        countdown.Until(start.AddSeconds(5));
        play.Pass(2);
        Assert.Equal(1, ups);
        countdown.Owner.Active = true;
        play.Frame();
        Assert.Equal(2, ups);
    }

    [Fact]
    public void The_authored_day_has_a_period_for_every_hour()
    {
        using var play = new Play();
        var day = play.Ask(() => NTimeManager.Config);
        Assert.Equal(
            [eDayPeriods.none, eDayPeriods.Night, eDayPeriods.Night, eDayPeriods.Sunrrise, eDayPeriods.Day, eDayPeriods.none],
            new[] { -1, 0, 5, 6, 23, 24 }.Select(day.GetPeriobByBlockIndex));
        Assert.Equal(24, day.GetArrangedTimeDay().Count);
        Assert.Equal(17, day.GetCurrentTimePeriod(new DateTime(2024, 3, 5, 17, 59, 0)));
    }

    [Theory]
    [InlineData(1.5, TimeObjectType.Minutes, 90_000)]
    [InlineData(0.0004, TimeObjectType.Seconds, 0)]
    [InlineData(0.0005, TimeObjectType.Seconds, 1)]
    [InlineData(2, (TimeObjectType)9, 0)]
    public void Authored_durations_count_whole_milliseconds(double value, TimeObjectType type, int milliseconds) =>
        Assert.Equal(TimeSpan.FromMilliseconds(milliseconds), new TimeObject(value, type).TimeSpan);

    [Fact]
    public void Named_dates_survive_a_restart_but_not_a_wiped_save()
    {
        using var play = new Play();
        var date = new DateTime(2024, 3, 5).AddTicks(7);
        play.Do(() => DatesManager.UpdateDate("SceneShuffle", date));
        Assert.Equal("SceneShuffle", play.Device.Preferences.GetText("SavedDateKey_0"));
        play.Leave("restart");
        Assert.Equal(date, play.Ask(() => DatesManager.GetDate("SceneShuffle")));

        play.Device.Preferences.DeleteAll();
        play.Do(SaveManager.RestartCollection);
        play.Do(() => DatesManager.UpdateDate("Other", date));
        Assert.Equal(default, play.Ask(() => DatesManager.GetDate("SceneShuffle")));
    }
}
