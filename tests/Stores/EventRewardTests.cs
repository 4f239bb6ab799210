using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Tests.Stores;

public sealed class EventRewardTests
{
    [Fact]
    public void Each_feast_brings_one_present_that_is_owned_before_it_is_left_and_no_garment_twice()
    {
        using var game = At("2024-12-28 09:00");
        var shirt = game.Ask(static () => TradingManager.TradingObject.GetProductByName("Shirt_240", out _)!.GetInventoryItem()!);
        game.Do(() => shirt.AddPersistent(1));
        Assert.Equal("Christmas", Unwrap(game));
        Assert.Equal(1, game.Ask(shirt.GetUnitsFromSaveManager));
        using var next = Play.From(game.Save(), "2024-12-31 09:00", Play.StartWithPresents);
        Assert.Equal("NewYear", Unwrap(next));
        using var last = Play.From(next.Save(), "2025-01-01 09:00", Play.StartWithPresents);
        last.Pass(10);
        Assert.False(last.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void A_feast_that_begins_at_midnight_comes_into_an_open_window_and_after_news_only_on_its_last_day()
    {
        using var game = At("2024-06-30 23:59");
        game.WaitFor(static () => Announcements.AreOver, 10);
        game.Pass(90);
        Close(game);
        Assert.Equal("SummerFestival", Unwrap(game));
        using var other = At("2024-07-02 09:00");
        other.Do(static () => Announcements.NoteWindow());
        other.Pass(10);
        Assert.False(other.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        other.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromHours(15.5));
        other.Pass(10);
        Close(other);
        Assert.Equal("SummerFestival", Unwrap(other));
        using var last = At("2024-12-30 09:00");
        last.Do(static () => Announcements.NoteWindow());
        Assert.Equal("Christmas", Unwrap(last));
    }

    /// <summary>On the last day of a feast its present waits for nothing else.</summary>
    [Fact]
    public void Behind_a_window_that_stays_open_for_days_waits_one_present()
    {
        using var game = At("2024-12-29 23:58", "Christmas");
        game.WaitFor(static () => Announcements.AreOver, 20);
        game.Do(static () => Zell.PopUp.Open("CalendarPopup"));
        for (var day = 0; day < 4; day++)
        {
            game.Pass(150);
            game.Clock.Start = game.Clock.Start.AddSeconds(86400 - 150);
        }
        game.Strike(Key.Escape);
        var presents = 0;
        for (var window = 0; window < 8; window++)
        {
            game.Pass(5);
            presents += game.Ask(static () => Zell.PopUp.Top is EventRewardPopup) ? 1 : 0;
            game.Do(static () => Zell.PopUp.CloseAll());
        }
        Assert.Equal(1, presents);
    }

    /// <summary>On Christmas Eve the partner still can't sleep for joy.</summary>
    [Theory]
    [InlineData("2024-12-24 23:59", false)]
    [InlineData("2024-12-25 00:00", true)]
    [InlineData("2025-01-07 00:00", false)]
    [InlineData("2024-12-31 00:00", true)]
    public void Christmas_and_new_years_presents_come_on_their_day(string at, bool isThere)
    {
        using var game = new Play(at: at);
        Assert.Equal(isThere, game.Ask(static () => EventReward.All.Any(static present => present.DateIsActive())));
    }

    [Fact]
    public void Nobody_is_wished_a_merry_Christmas_in_January()
    {
        using var game = At("2024-12-29 09:00");
        game.WaitFor("TopBar");
        game.Do(static () => Zell.PopUp.Open("CalendarPopup"));
        game.Pass(5);
        game.Clock.Start = game.Clock.Start.AddDays(5);
        game.Strike(Key.Escape);
        Assert.Equal("Christmas", Unwrap(game, "EventReward_Late"));
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 4)]
    public void Testers_see_the_gifts_of_the_accessibility_day_which_everybody_owns(bool all, int gifts)
    {
        using var game = new Play(MarivelProgram.Start, debug: true);
        game.WaitFor("TopBar");
        game.Do(() => VaruvederadazCheats.OpenAccessibilityGifts(all));
        game.WaitUntilQuiet();
        game.Picture("present-accessibility");
        Assert.Equal(gifts, game.Ask(static () => Scenes.Find<AccesibilityPopup>()!.Shown.Count));
        game.Click("Unwrap");
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD);
    }

    [Fact]
    public void However_long_a_frame_takes_a_present_is_unwrapped()
    {
        using var game = At("2024-12-28 09:00");
        game.WaitFor(EventRewardPopup.Name, 20);
        game.FrameSeconds = 0.5;
        game.Pass(1);
        game.Click("Unwrap");
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.PopUp.Top is ItemBFD));
    }

    /// <param name="given">The presents that the player has had.</param>
    private static Play At(string time, params IReadOnlyList<string> given) => new(
        () =>
        {
            FirstDay.WriteEnd();
            foreach (var present in given)
                SaveManager.SetPersistentVariable("EventRewards", present, true);
            Play.StartWithPresents();
        },
        time);

    /// <summary>The day's gift may come first.</summary>
    private static void Close(Play game)
    {
        if (!game.Ask(static () => Zell.PopUp.Top is DailyRewardPopup))
            return;
        game.Strike(Key.Escape);
        game.Pass(1);
    }

    private static string Unwrap(Play game, string? title = null)
    {
        game.WaitFor(EventRewardPopup.Name, 20);
        var present = game.Ask(static () => One.Of<EventRewardManager>()!.EventRewardToShow!);
        game.WaitFor(title ?? present.TitleKey);
        Assert.True(game.Ask(() => present.Products.TrueForAll(static piece => piece.GetInventoryItem()!.IsUnlocked())));
        game.Pass(1);
        game.Picture($"present-{present.Name}");
        game.Pass(1.5);
        game.Picture($"present-{present.Name}-2");
        game.Strike(Key.Escape);
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD);
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.CloseAll());
        return present.Name;
    }
}
