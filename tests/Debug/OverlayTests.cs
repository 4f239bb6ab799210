using Marivel.Game;
using Marivel.Game.Debug;

namespace Marivel.Tests.Debug;

public sealed class OverlayTests : IDisposable
{
    private readonly Play game = new(MarivelProgram.Start, debug: true);

    public OverlayTests()
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_clock_takes_whole_hours()
    {
        game.Click("Show clock");
        foreach (var (typed, shown) in new[] { ("30", "2024/03/06 15:00:1x (+1.06:00:00)"), ("-5", "(-05:00:00)"), ("x", "(-05:00:00)") })
        {
            game.Click("Offset");
            game.Strike(Key.Control, Key.A);
            game.Type(typed);
            game.Strike(Key.Enter);
            game.Pass(0.1);
            Assert.EndsWith(shown.Split(' ')[^1], game.Ask(static () => ((Label)Scenes.FindByName("Clock")!).Text));
        }
        game.Picture("overlay-clock");
    }

    [Fact]
    public void Touches_show_their_cross_only_when_asked()
    {
        foreach (var withCross in new[] { true, false })
        {
            game.Do(() => VaruvederadazCheats.ShowPointers(withCross));
            game.Do(static () => Pointer.Press(new Vector2(972.34f, 535)));
            game.Frame();
            game.Frame();
            Assert.Equal(withCross, game.Ask(static () => Scenes.FindAll<Label>().Exists(static label => label.Text == "12.3 X 5")));
            game.Do(static () => Pointer.Release(new Vector2(972.34f, 535)));
            game.Pass(0.5);
            Assert.Equal(0, game.Ask(static () => ((Control)Scenes.FindByName("Touch")!).Opacity));
            Assert.EndsWith("1920 x 1080 @ 60Hz 30.0 FPS", game.Ask(static () => PointerInput.Instance!.TxtFps.Text));
            game.Do(() => VaruvederadazCheats.ShowPointers(withCross));
            Assert.Null(game.Ask(static () => Scenes.FindByName("Pointers")));
        }
    }
}
