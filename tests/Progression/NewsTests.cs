using Marivel.Game;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class NewsTests
{
    [Fact]
    public void News_are_told_once_and_lead_to_what_they_show()
    {
        using var game = Home.Of(2, "2024-09-03 09:00");
        game.WaitFor("TopBar");
        game.Do(static () => WhatsNewController.LastViewedWhatsNew = "");
        Assert.Equal((true, true), game.Ask(static () => (Due(), WhatsNewController.IsWhatsNewAvailable)));
        game.Do(static () => Zell.PopUp.Open(WhatsNewPopup.Name));
        game.WaitUntilQuiet();
        game.Picture("news");
        Assert.Equal((false, 1), game.Ask(static () => (Due(), Scenes.FindAll<Panel>().Count(static each => each.Name == "Soon"))));
        game.Strike(Key.Enter);
        game.WaitFor(static () => Zell.PopUp.Top is GachaStorePopup, 5);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen(), 5);

        game.Clock.Start = game.Clock.Start.AddDays(2);
        game.Do(static () => MarivelGameManager.WhatsNewController.Show());
        game.WaitUntilQuiet();
        game.Picture("news-later");
        Assert.Equal(0, game.Ask(static () => Scenes.FindAll<Panel>().Count(static each => each.Name == "Soon")));
    }

    [Fact]
    public void The_paper_of_a_new_month_comes_into_an_open_window_once_the_gift_was_taken()
    {
        using var game = new Play(MarivelProgram.Start, "2024-05-31 23:59");
        game.Device.Preferences.Set("TotalSessions", 2);
        game.WaitFor("DailyRewardPopup", 80);
        game.WaitUntilQuiet();
        game.Click("Take");
        game.WaitFor(WhatsNewPopup.Name, 10);
    }

    [Fact]
    public void Whoever_has_not_closed_the_game_since_their_first_day_gets_the_paper_of_a_new_month_too()
    {
        using var game = new Play(MarivelProgram.Start, "2024-05-30 12:00");
        game.WaitFor("TopBar");
        game.Do(static () => MarivelGameManager.GameStartDate = NTimeManager.CurrentTime);
        game.Clock.Pass(TimeSpan.FromDays(3).TotalSeconds);
        foreach (var window in (string[])["PictureBFDPopup_Open", "DailyRewardPopup", WhatsNewPopup.Name])
        {
            game.WaitFor(window, 20);
            game.WaitUntilQuiet();
            game.Strike(Key.Escape);
        }
    }

    [Fact]
    public void The_headline_has_the_page_for_itself_once_the_packs_were_taken()
    {
        using var game = Home.Of(2, "2024-12-10 09:00");
        game.WaitFor("TopBar");
        game.Do(static () => MarivelGameManager.WhatsNewController.Show());
        game.WaitUntilQuiet();
        Assert.False(game.Ask(IsPageFull));
        game.Do(static () => StarterPackData.All.ToList().ForEach(static pack => pack.Hide()));
        game.Do(static () => MarivelGameManager.WhatsNewController.Show());
        game.WaitUntilQuiet();
        game.Picture("news-left");
        Assert.True(game.Ask(IsPageFull));

        static bool IsPageFull() => ((Control)Scenes.FindByName("Headline")!).OnScreen.Right >= ((Control)Scenes.FindByName("Word")!).OnScreen.Right - 1;
    }

    [Theory]
    [InlineData("2024-02-03", "TwoHearts")]
    [InlineData("2024-06-30", "LongDays")]
    [InlineData("2024-10-31", "SpookyNights")]
    [InlineData("2024-12-25", null)]
    public void Each_season_has_its_own_paper(string day, string? name)
    {
        using var game = new Play(at: $"{day} 12:00");
        Assert.Equal(name, game.Ask(static () => WhatsNewController.GetAvailableData()?.Name));
    }

    private static bool Due() => MarivelGameManager.WhatsNewController.IsNewDataAvailable();
}
