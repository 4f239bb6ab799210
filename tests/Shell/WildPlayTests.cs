using Marivel.Game;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Shell;

namespace Marivel.Tests.Shell;

/// <summary>Plays like somebody who presses everything, across the full hour.</summary>
public sealed class WildPlayTests
{
    private const int Rounds = 40;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_the_house_comes_back(int seed)
    {
        var random = new Random(seed);
        var way = new List<string>();
        using var game = new Play(MarivelProgram.Start, at: "2024-03-05 23:56");
        game.WaitFor("TopBar");
        for (var round = 0; round < Rounds; round++)
        {
            for (var deed = 0; deed < 8; deed++)
                way.Add(Act());
            for (var tries = 0; tries < 20 && !game.Ask(IsHome); tries++)
            {
                if (game.Ask(static () => Scenes.FindByName("Drop") ?? Scenes.FindByName("LeaveNow")) is { } leave)
                    game.Click(leave.Name);
                else
                    game.Strike(Key.Escape);
                game.Pass(2);
            }
            Assert.True(game.Ask(IsHome), $"There is no way home after {string.Join(", ", way.TakeLast(8))}.");
        }
        Assert.DoesNotContain(game.Log, static line => line.Text.Contains("Exception"));

        string Act()
        {
            var targets = game.Ask(static () => Scenes.FindAll<Button>().FindAll(IsOpenToTouches).ConvertAll(static button => (button.Name, Middle(button))));
            var (name, place) = targets.Count > 0 && random.Next(4) > 0 ? targets[random.Next(targets.Count)] : ("somewhere", Somewhere());
            if (random.Next(8) == 0)
                game.Drag(place, Somewhere());
            else
                game.Click(place.X, place.Y);
            game.Pass(random.NextDouble());
            return name;
        }

        Vector2 Somewhere() => new(random.Next(1920), random.Next(1080));
    }

    /// <summary>Everything is in its place and ready to be used, or somebody talks or waits for an answer.</summary>
    private static bool IsHome() => Scenes.Find<ZellSayDialog>() is not null
        || Scenes.Find<ZellMenuDialog>() is not null
        || ((!Zell.PopUp.IsAnyPopupOpen() || Zell.PopUp.IsPopupEnabled("AppExitPopup(Clone)"))
        && MarivelGameManager.House!.Rooms[0].Owner.IsActive
        && MarivelGameManager.TopController is { BarStatus: true, Owner: Control { Interactable: true } }
        && MarivelGameManager.BottomController.Owner is Control { Interactable: true, Scale.X: 1 });

    private static bool IsOpenToTouches(Button button) =>
        button.Interactable && button.Name != "Exit_Leave" && Pointer.Under(Middle(button)) is [var top, ..] && (top == button || top.IsBelow(button));

    private static Vector2 Middle(Button button) => new(button.OnScreen.MidX, button.OnScreen.MidY);
}
