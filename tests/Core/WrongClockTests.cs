using Marivel.Game.Narrative;
using Marivel.Tests.House;

namespace Marivel.Tests.Core;

public sealed class WrongClockTests
{
    [Fact]
    public void A_start_in_another_decade_holds_nothing_up_once_the_clock_is_right_again()
    {
        using var once = Home.Of(1, "2034-03-05 09:00");
        once.Pass(5);
        using var game = Play.From(once.Save(), at: "2024-03-05 23:59:50");
        game.WaitFor(static () => Announcements.AreOver, 5);
        Assert.InRange(game.Ask(static () => WispActivitiesLoader.LeftTimeForGeneration), TimeSpan.FromSeconds(1), TimeSpan.FromHours(1));
        var quests = Due();
        Assert.Equal(new DateTime(2024, 3, 5, 23, 59, 59), quests);

        game.Pass(15);
        Assert.Equal(quests.AddDays(1), Due());

        DateTime Due() => game.Ask(static () => SaveManager.GetPersistentVariable("Dates", "NextQuestsReload", default(DateTime)));
    }
}
