using Marivel.Game;
using Marivel.Game.House;
using Marivel.Tests.Dates;

namespace Marivel.Tests.Debug;

public sealed class DateWindowTests
{
    [Fact]
    public void Testers_go_to_any_date_and_home_again_whoever_speaks()
    {
        using var game = new Play(MarivelProgram.Start, debug: true);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        Open(game);
        game.Picture("date-window");
        game.Click("Look");
        game.Pass(2);
        Assert.Equal("CornerCafe", game.Ask(static () => EventRoomManager.Instance!.LoadedRoomName));
        Open(game);
        game.Click("Leave the date");
        game.Pass(1);
        Assert.Equal((null, false), game.Ask(static () => (Evening.Dates.LoadedRoomName, Zell.PopUp.IsAnyPopupOpen())));
    }

    private static void Open(Play game)
    {
        foreach (var down in new[] { true, false })
        {
            game.Do(() =>
            {
                Pointer.Key(Key.Shift, down);
                Pointer.Key(Key.Space, down);
            });
            game.Frame();
        }
    }
}
