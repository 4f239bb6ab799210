using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Tests.Narrative;

public sealed class RulesTests : IDisposable
{
    private readonly Play play = new(at: "2024-06-05 12:00");

    /// <summary>Rules of an activity on a sunny Wednesday in June at noon, and whether it may be seen.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("hours: [[0, 23]]", true)]
    [InlineData("hours: [[8, 11], [12, 12]]", true)]
    [InlineData("hours: [[13, 23]]", false)]
    [InlineData("hours: [[0, 23]], weekdays: ['Wednesday']", true)]
    [InlineData("hours: [[0, 23]], weekdays: ['Friday']", false)]
    [InlineData("hours: [[0, 23]], months: [11, 6]", true)]
    [InlineData("hours: [[0, 23]], months: [7, 8]", false)]
    [InlineData("hours: [[0, 23]], weather: ['Rainy', 'Sunny']", true)]
    [InlineData("hours: [[0, 23]], weather: ['Rainy']", false)]
    [InlineData("hours: [[0, 23]], waitsForDate: true", false)]
    [InlineData("hours: [[0, 23]], datePreset: 'Gone'", false)]
    [InlineData("hours: [[0, 23]], variables: ['User:TotalSessions >= 0', 'User:TotalSessions < 0']", false)]
    [InlineData("hours: [[0, 23]], optionalVariables: ['User:TotalSessions >= 0', 'User:TotalSessions < 0']", true)]
    [InlineData("hours: [[0, 23]], variables: ['Gone:Gone = 0']", false)]
    [InlineData("hours: [[0, 23]], variables: ['nonsense']", false)]
    public void An_activity_may_be_seen_when_all_its_rules_hold(string rules, bool isUnlocked) => play.Do(() =>
    {
        WeatherManager.OverrideWeatherOnDate(NTimeManager.Today, Weather.Sunny);
        Assert.Equal(isUnlocked, Activity(1, rules).ExclusionDependencies.IsUnlocked());
        Assert.All(play.Errors, static text => Assert.Matches("'Gone'|nonsense", text));
    });

    [Fact]
    public void A_date_includes_its_last_moment_and_outlives_a_restart()
    {
        play.Do(() =>
        {
            var (visit, now) = (NActivityDatabase.GetActivityById(1050)!.ExclusionDependencies, NTimeManager.CurrentTime);
            visit.AppearDateRange = new NDateRange(now.AddDays(-1), now);
            Assert.True(visit.IsUnlocked());
            visit.AppearDateRange = new NDateRange(now.AddDays(-1), now.AddTicks(-1));
            Assert.False(visit.IsUnlocked());
        });
        using var again = Play.From(play.Save(), "2024-06-05 12:00", static () => { });
        Assert.False(again.Ask(static () => NActivityDatabase.GetActivityById(1050)!.ExclusionDependencies.IsUnlocked()));
    }

    [Theory]
    [InlineData("nonsense")]
    [InlineData("{}")]
    [InlineData("{\"members\":[{\"activityId\":1050},null]}")]
    [InlineData("{\"members\":[{\"activityId\":1050,\"dateRange\":\"start: soon, end: later\"}]}")]
    public void Damaged_dates_rule_nothing_out(string saved) => play.Do(() =>
    {
        SaveManager.SetPersistentVariable("Activities", "ActivitiesAppearDates", saved);
        Assert.Equal(NDateRange.Default, NActivitiesAppearDates.GetDate(1050));
        Assert.True(NActivityDatabase.GetActivityById(1050)!.ExclusionDependencies.IsUnlocked());
        Assert.Equal(saved == "nonsense" ? 1 : 0, play.Errors.Count);
    });

    [Fact]
    public void A_talk_sends_a_visitor_away_for_good_until_that_is_forgotten() => play.Do(() =>
    {
        var visitor = NActivityDatabase.GetActivityById(1050)!;
        Say("do SetActivityStartAppearDate 1050 NeverAgain");
        Assert.False(visitor.ExclusionDependencies.IsUnlocked());
        NActivityExclusionsManager.AddForcedActivity(visitor);
        Assert.True(visitor.ExclusionDependencies.IsUnlocked());
        NActivityExclusionsManager.ClearForcedActivities();
        Say("do ResetAppearDate 1050");
        Assert.True(visitor.ExclusionDependencies.IsUnlocked());
    });

    [Fact]
    public void A_talk_can_send_a_visitor_away_for_longer_than_they_stay_away_by_themselves()
    {
        const int Kai = 1736;
        play.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Dates", "LastHint", NTimeManager.CurrentTime.AddDays(5));
            Say($"do SetActivityStartAppearDate {Kai} Dates:LastHint");
        });
        Assert.True(IsAway());
        play.Clock.Start = play.Clock.Start.AddDays(4);
        Assert.True(IsAway());
        // The clock was wrong all the time.
        play.Clock.Start = play.Clock.Start.AddYears(-1);
        Assert.False(IsAway());

        bool IsAway() => play.Ask(static () => NActivityDatabase.GetActivityById(Kai)!.ExclusionDependencies.AppearDateRange.StartDate > NTimeManager.CurrentTime);
    }

    [Fact]
    public void A_scene_remembers_who_comes_first_until_they_were_met()
    {
        play.Do(() =>
        {
            var memory = NActivityDatabase.GetSceneById(1)!.RuntimeData;
            memory.PriorityActivities = [1051, 1050];
            memory.InsertPriorityActivities([1052, 1050]);
            Assert.Equal([1052, 1050, 1051, 1050], memory.PriorityActivities);
            memory.RemovePriorityActivities([1050]);
            Assert.Equal([1052, 1051, 1050], memory.PriorityActivities);
            NActivitiesAppearDates.AddDate(1051, NDateRange.Default);
            memory.AddUsedItem(7);
            memory.ResetData();
        });
        using var again = Play.From(play.Save(), "2024-06-05 12:00", static () => { });
        var left = again.Ask(static () => NActivityDatabase.GetSceneById(1)!.RuntimeData);
        Assert.Equal([1051], again.Ask(() => left.PriorityActivities));
        Assert.Empty(again.Ask(() => left.UsedItems));
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, true)]
    [InlineData(-1, false, true)]
    [InlineData(-1, true, false)]
    public void Scenes_wait_with_an_activity_until_its_time_is_over_and_it_was_ended(int hoursLeft, bool wasEnded, bool waits) => play.Do(() =>
    {
        var now = NTimeManager.CurrentTime;
        NActivitiesAppearDates.AddDate(1050, new NDateRange(now.AddDays(-1), now.AddHours(hoursLeft)));
        SaveManager.SetPersistentVariable("Activities", "OverwrittenWaitActivity", "{\"id\":1050,\"end\":false}");
        if (wasEnded)
            OverwrittenWaitActivity.EndOverwrite();
        Assert.Equal(waits, OverwrittenWaitActivity.ActivityData is not null);
        Assert.False(OverwrittenWaitActivity.Overwrite(NActivityDatabase.GetActivityById(1051)!, now, now));
        Assert.StartsWith("Activity 1051 doesn't has AppearMode", Assert.Single(play.Errors));
        Say("do ResetOverwrittenWaitActivity");
        Assert.Null(OverwrittenWaitActivity.ActivityData);
    });

    [Fact]
    public void An_activity_uses_up_one_of_each_item_once_and_never_what_is_not_there() => play.Do(() =>
    {
        var purse = InventoriesRecord.GetInventoryDictionary(eInventoryType.Currency)!;
        var (coins, tickets) = (purse.GetItemByName("RaraCoins")!, purse.GetItemByName("Tickets")!);
        coins.AddPersistent(3 - coins.GetUnitsFromSaveManager());
        tickets.AddPersistent(-tickets.GetUnitsFromSaveManager());
        var fair = Activity(1999, $"consumableItems: [{coins.Id}, {tickets.Id}]").ExclusionDependencies;
        fair.ConsumeItems(purse);
        fair.ConsumeItems(purse);
        Assert.Equal((2, 0), (coins.GetUnitsFromSaveManager(), tickets.GetUnitsFromSaveManager()));
    });

    public void Dispose() => play.Dispose();

    private static void Say(string line)
    {
        var flowchart = new ZellFlowchart(new FlowchartScript("Test", "== Talk\n" + line));
        Scenes.Add(new SceneObject("Test").With(flowchart));
        flowchart.ExecuteBlock("Talk");
    }

    private static NActivityData Activity(int id, string rules)
    {
        var asJson = System.Text.RegularExpressions.Regex.Replace(rules, @"(\w+):(?=[ ])", "\"$1\":").Replace('\'', '"');
        var text = $$"""{ "id": {{id}}, "dataName": "Test", "type": "Basic", {{asJson}} }""".Replace(",  }", " }");
        return NActivityData.Of(System.Text.Json.JsonSerializer.Deserialize<ActivityRow>(text, Assets.Options)!);
    }
}
