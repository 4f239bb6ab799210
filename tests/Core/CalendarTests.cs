namespace Marivel.Tests.Core;

public sealed class CalendarTests
{
    /// <summary>A window, a moment, whether it is open then.</summary>
    [Theory]
    [InlineData("Hour 22-2", "2024-05-20 22:00", true)]
    [InlineData("Hour 22-2", "2024-05-20 02:59", true)]
    [InlineData("Hour 22-2", "2024-05-20 03:00", false)]
    [InlineData("Hour 22-2", "2024-05-20 21:59", false)]
    [InlineData("Month 11", "2024-12-01", true)]
    [InlineData("Month 12-2", "2024-01-15", true)]
    [InlineData("Month 12-2", "2024-03-01", false)]
    [InlineData("WeekDay 5,6", "2024-05-19", true)]
    [InlineData("WeekDay 6-0", "2024-05-18", true)]
    [InlineData("WeekDay 1-5", "2024-05-18", false)]
    [InlineData("MonthDay 28-3", "2024-05-02", true)]
    [InlineData("Date 12-20-01-05", "2024-01-03", true)]
    [InlineData("Date 12-20-01-05", "2024-01-06", false)]
    [InlineData("Date 12-20-12-31", "2025-01-01", false)]
    [InlineData("Date 12-20-12-31", "2024-12-31", true)]
    [InlineData("Date 03-01-03-31", "2024-02-29", false)]
    public void A_window_is_open_from_its_first_to_its_last_moment(string window, string moment, bool open) =>
        Assert.Equal(open, Window(window).TimeInRange(DateTime.Parse(moment)));

    /// <summary>A window, the moment it is asked at, its begin and its end.</summary>
    [Theory]
    [InlineData("MonthDay 1-7", "2024-05-20 10:00", "2024-05-01 00:00:00", "2025-05-07 23:59:59")]
    [InlineData("Month 11", "2024-03-10 10:00", "2024-12-10 00:00:00", "2024-12-10 23:59:59")]
    [InlineData("Month 12-2", "2024-12-05 10:00", "2024-12-05 00:00:00", "2025-02-05 23:59:59")]
    [InlineData("Month 1", "2023-01-31 10:00", "2023-02-28 00:00:00", "2023-02-28 23:59:59")]
    [InlineData("Date 02-01-02-29", "2023-01-10 10:00", "2023-02-01 00:00:00", "2023-02-28 23:59:59")]
    [InlineData("WeekDay 2", "2024-05-20 10:00", "2024-05-20 00:00:00", "2024-05-20 23:59:59")]
    public void A_window_knows_its_begin_and_its_end(string window, string at, string begin, string end)
    {
        using var play = new Play(at: at);
        Assert.Equal((begin, end), play.Ask(() => ($"{Window(window).GetStartDate():yyyy-MM-dd HH:mm:ss}", $"{Window(window).FindLatestEndDate():yyyy-MM-dd HH:mm:ss}")));
    }

    [Theory]
    [InlineData("Hour 20", "2024-03-10 10:00", "2024-03-11 20:00")]
    [InlineData("Hour 9", "2024-03-10 10:00", "2024-03-10 10:00")]
    [InlineData("Date 05-05-05-05", "2024-03-10 10:00", "2024-05-05 11:00")]
    [InlineData("Date 02-05-02-05", "2024-03-10 10:00", "2025-02-05 11:00")]
    public void The_next_opening_is_found(string window, string date, string next) =>
        Assert.Equal(DateTime.Parse(next), Window(window).TimeRemaining(DateTime.Parse(date)));

    [Fact]
    public void Groups_are_joined_and_no_group_means_always()
    {
        using var play = new Play(at: "2024-03-01 00:00");
        var both = new NDateModifier { Groups = [.. Window("Date 03-05-03-10").Groups, .. Window("Date 03-20-04-02").Groups] };
        Assert.Equal((10, 2), play.Ask(() => (both.FindNearestEndDate().Day, both.FindLatestEndDate().Day)));

        var days = new NDateModifier { Groups = [.. Window("WeekDay 0,1,2").Groups, .. Window("WeekDay 6-0").Groups] };
        Assert.Equal([WeekDay.Monday, WeekDay.Tuesday, WeekDay.Wednesday, WeekDay.Saturday, WeekDay.Sunday], days.GetWeekdays());

        var always = new NDateModifier();
        Assert.True(always.TimeInRange(default));
        Assert.Null(always.GetWeekdays());
        Assert.Equal((default, DateTime.Parse("2024-03-01")), play.Ask(() => (always.GetStartDate(), always.FindLatestEndDate())));
    }

    [Fact]
    public void Ranges_of_dates_survive_as_text()
    {
        var range = new NDateRange(DateTime.Parse("2024-03-05 09:00:01"), DateTime.MaxValue);
        Assert.Equal(range, NDateRange.FromString(range.ToString()));
        Assert.Equal(new NDateRange(new DateTime(2024, 3, 15), new DateTime(2024, 3, 16)), NDateRange.FromString("start: 03/15/2024 00:00:00, end: 03/16/2024 00:00:00"));
        Assert.Equal(NDateRange.Default, NDateRange.FromString("start: soon, end: later"));
    }

    [Fact]
    public void Hour_blocks_join_into_runs()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var times = new NTimeInterval { Intervals = [new(new IntRange(9, 12)), new(new IntRange(18, 20))] };
            Assert.Equal(
                [true, true, true, false, false],
                new[] { "09:00", "12:59", "20:30", "13:00", "08:59" }.Select(time => times.TimeInRange(DateTime.Parse("2024-03-05 " + time))));
            times.SetBlockState(19, false);
            times.SetBlockState(13, true);
            Assert.Equal([new(9, 13), new(18, 18), new(20, 20)], times.Intervals.Select(each => each.ExecutionRange));
        });
    }

    [Fact]
    public void Conditions_beside_a_window_answer_by_name()
    {
        NDateConditionsGroup Asks(string name, bool active) => new() { ConditionFlags = NDateConditionsFlags.Boolean, InternalBoolean = new(name, active) };
        var reference = new NDateModifierReference { Conditions = new() { Groups = [Asks("A", true), Asks("B", false)] } };
        Assert.True(reference.CompareCondition("A", true) && reference.CompareCondition("B", "False"));
        Assert.False(reference.CompareCondition("A", 0));
        Assert.Null(new NDateModifierReference().GetConditions());
    }

    /// <summary>Such as "Month 12-2" for a range, "Month 11,0" for single values or "Date 12-20-01-05".</summary>
    private static NDateModifier Window(string text)
    {
        var (kind, values) = (text.Split(' ')[0], text.Split(' ')[1]);
        var range = values.Contains('-');
        var mode = range ? NModifierLapseMode.Range : NModifierLapseMode.Multiple;
        int[] lapse = kind == "Date" ? [] : [.. values.Split('-', ',').Select(int.Parse)];
        return new NDateModifier
        {
            Groups =
            [
                new NDateModifierGroup
                {
                    LapseFlags = Enum.Parse<NDateLapseFlags>(kind),
                    InternalMonth = new() { Mode = mode, Lapse = lapse },
                    InternalMonthDay = new() { Mode = mode, Lapse = lapse },
                    InternalWeekDay = new() { Mode = mode, Lapse = lapse },
                    InternalHour = new() { Mode = mode, Lapse = lapse },
                    InternalDate = kind == "Date" ? new() { FromDate = "2024-" + values[..5], ToDate = "2024-" + values[6..] } : new(),
                },
            ],
        };
    }
}
