using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.Rewards;
using Marivel.Tests.House;

namespace Marivel.Tests.Dates;

/// <summary>Evenings to play in.</summary>
internal static class Evening
{
    public static DateManager Dates => One.Of<DateManager>()!;

    /// <summary>The couple has just come to a place.</summary>
    public static Play At(string place, string at = "2024-03-05 19:00")
    {
        var game = Home.Of(1, at);
        game.Pass(2);
        game.GoToDate(place);
        return game;
    }

    extension(Play game)
    {
        /// <summary>Goes to a place without being asked, and waits until somebody speaks there.</summary>
        public void GoToDate(string place)
        {
            game.Do(() => Dates.Visit(EventRoomDataDatabase.FindRoomByName(place)!));
            game.WaitUntilQuiet();
        }

        /// <summary>Clicks through a talk to its end, taking the first answer each time.</summary>
        /// <param name="until">Stops where this answer can be chosen.</param>
        public void HearOut(string? until = null)
        {
            for (var frames = 0; game.Ask(static () => NarrativeAssets.LastFlowchart is { IsTalking: true }); frames++)
            {
                Assert.True(frames < 20000, "The talk does not end.");
                if (until is not null && game.Ask(() => Scenes.FindByName(until) is { IsActive: true }))
                    return;
                game.Do(static () =>
                {
                    if (Zell.PopUp.Top is ItemBFD present)
                        present.BackgroundTap();
                    else if (Scenes.Find<ZellMenuDialog>() is { IsOpen: true } menu)
                        menu.Options.Children.OfType<Button>().First().Clicked.Raise();
                    else
                        Scenes.Find<ZellSayDialog>()?.OnNext();
                });
                game.Frame();
            }
        }

        /// <summary>What was counted so far.</summary>
        public IReadOnlyList<string> Reports() => File.ReadAllLines(Path.Combine(game.Device.DataFolder, "analytics.log"));

        /// <summary>Plays the evening to its end and looks at the photo; what is left are the keepsakes.</summary>
        public void FinishDate()
        {
            game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
            game.HearOut();
            Assert.Equal(EventStates.Finished, game.Ask(static () => EventRoomManager.State));
            game.WaitFor(DiaryBFDModalWithClosePopup.Picture);
            // The longest fireworks last a little more than a minute.
            game.Pass(5);
            game.WaitUntilQuiet();
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
        }
    }
}
