using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class VisitsTests
{
    [Theory]
    [InlineData("8–10\n14–15", 8, 9, 10, 14, 15)]
    [InlineData("14–15\n8–9", 14, 15, 8, 9)]
    [InlineData("Odd hours", 9, 11, 13)]
    [InlineData("Even hours", 8, 12)]
    [InlineData("9", 9)]
    [InlineData("9\n12", 9, 12)]
    public void Hours_are_told_in_few_words(string told, params int[] hours)
    {
        using var game = new Play();
        Assert.Equal(told, game.Ask(() => VisitingHours.Tell(hours)));
        Assert.Equal("All day", game.Ask(static () => VisitingHours.Tell(Enumerable.Range(0, 24))));
    }

    [Fact]
    public void The_calendar_shows_whom_one_has_met_and_who_is_away()
    {
        // A Thursday.
        using var game = Home.Of(2, "2024-03-07 09:00");
        game.WaitFor("TopBar");
        game.Do(static () => Zell.PopUp.Open("CalendarPopup"));
        game.WaitUntilQuiet();
        Assert.Equal((0, 1), game.Ask(static () => (Scenes.FindAll<CalendarRowCellView>().Count, Scenes.FindAll<Panel>().Count(static each => each.Name == "Unknown"))));
        game.Strike(Key.Escape);
        game.Do(static () =>
        {
            foreach (var (i, each) in CharacterInfoData.All.Index())
                SaveManager.SetPersistentVariable("Friendship", each.Character.Speaker, i % 7 + 1);
            var rosa = CharacterInfoData.All[0].Visits!;
            rosa.AppearDateRange = rosa.AppearDateRange with { StartDate = NTimeManager.CurrentTime.AddDays(1) };
        });
        game.Do(static () => Zell.PopUp.Open("CalendarPopup"));
        game.WaitUntilQuiet();
        game.Picture("calendar");
        Assert.Equal(0, game.Ask(static () => Scenes.FindAll<Panel>().Count(static each => each.Name == "Unknown")));
        Assert.Equal(new DateTime(2024, 3, 11), game.Ask(static () => CalendarPopupController.Week.First()));
        var pale = game.Ask(static () => Scenes.FindAll<CalendarRowCellView>()[0].FindAll<Panel>()
            .Where(static each => each.Name == "Hours")
            .Count(static each => each.Opacity < 1));
        Assert.Equal(1, pale);
    }

    /// <param name="rooms">In the last of them she is; the fifth is on another floor than the player.</param>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 5)]
    [InlineData(false, 1)]
    [InlineData(false, 5)]
    public void Whoever_comes_only_for_breaks_is_neither_here_nor_expected_while_they_are_switched_off(bool withBreaks, int rooms)
    {
        const int imani = 1506;
        using var game = Home.Of(rooms, "2024-03-05 14:58");
        game.WaitFor("TopBar");
        game.Do(() =>
        {
            ShortBreaks.AreWanted.Value = withBreaks;
            SaveManager.SetPersistentVariable("Friendship", "Imani", 1);
            MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(imani)!], rooms - 1);
        });
        game.Pass(1);
        game.Do(static () => Zell.PopUp.Open("CalendarPopup"));
        game.WaitUntilQuiet();
        var (waves, days) = game.Ask(static () =>
        {
            var row = Scenes.Find<CalendarRowCellView>()!;
            return (row.Find<Bust>() is not null, row.FindAll<Panel>().Where(static each => each.Name == "Hours").Select(static each => each.Opacity == 1).ToArray());
        });
        Assert.Equal(withBreaks, waves);
        Assert.Equal([withBreaks, withBreaks], days);
    }
}
