using Marivel.Game.House;

namespace Marivel.Tests.House;

public sealed class HouseCameraTests : IDisposable
{
    private readonly WispCameraController controller = new();
    private readonly Play game;

    public HouseCameraTests() => game = Start(controller, new Desktop());

    public void Dispose() => game.Dispose();

    [Fact]
    public void Dragging_keeps_the_house_under_the_pointer_and_the_wheel_the_point_below_it()
    {
        var grabbed = game.Ask(() => Camera.Main.HousePoint(new(600, 600)));
        game.Do(() => Pointer.Press(new(600, 600)));
        game.Frame();
        game.Do(() => Pointer.Move(new(800, 500)));
        game.Pass(0.5);
        AssertNear(grabbed, game.Ask(() => Camera.Main.HousePoint(new(800, 500))));
        // A quick hand is elsewhere before the next frame.
        game.Do(() => Pointer.Release(new(800, 500)));
        game.Do(() => Pointer.Move(new(1000, 700)));
        game.Frame();
        game.Frame();
        AssertNear(grabbed, game.Ask(() => Camera.Main.HousePoint(new(800, 500))));

        game.Do(() => Pointer.Wheel(new(800, 500), new(0, 1)));
        game.Pass(0.5);
        AssertNear(grabbed, game.Ask(() => Camera.Main.HousePoint(new(800, 500))));
        Assert.InRange(game.Ask(() => Camera.Main.Size), 4, 4.9f);

        game.Do(() => Pointer.Press(new(800, 500)));
        game.Frame();
        game.Do(() => Pointer.Move(new(700, 600)));
        game.Do(() => Pointer.Wheel(new(700, 600), new(0, -1)));
        game.Pass(0.5);
        AssertNear(grabbed, game.Ask(() => Camera.Main.HousePoint(new(700, 600))));
    }

    [Fact]
    public void What_two_fingers_lie_on_stays_under_both()
    {
        var (left, right) = game.Ask(() => (Camera.Main.HousePoint(new(860, 500)), Camera.Main.HousePoint(new(1060, 500))));
        game.Do(() => Pointer.Press(new(860, 500)));
        game.Do(() => Pointer.Press(new(1060, 500), finger: 1));
        for (var way = 5; way <= 10; way += 5)
        {
            game.Do(() => Pointer.Move(new(860 - way, 500)));
            game.Do(() => Pointer.Move(new(1060 + 2 * way, 500), finger: 1));
            game.Frame();
        }
        AssertNear(left, game.Ask(() => Camera.Main.HousePoint(new(850, 500))));
        AssertNear(right, game.Ask(() => Camera.Main.HousePoint(new(1080, 500))));
    }

    [Theory]
    [InlineData(40, 0.4, 1)]
    [InlineData(41, 0.4, 0)]
    [InlineData(40, 0.5, 0)]
    public void Short_presses_that_hardly_move_are_taps(float way, double seconds, int taps)
    {
        var heard = 0;
        controller.OnTap.Add(_ => heard++);
        game.Do(() => Pointer.Press(new(600, 600)));
        game.Frame(0);
        game.Do(() => Pointer.Move(new(600 + way, 600)));
        game.Frame(seconds);
        game.Do(() => Pointer.Release(new(600 + way, 600)));
        game.Frame(0);
        Assert.Equal(taps, heard);
    }

    [Fact]
    public void The_view_follows_nobody_whose_press_was_taken_away()
    {
        var taps = 0;
        controller.OnTap.Add(_ => taps++);
        game.Do(() => Pointer.Press(new(600, 600)));
        game.Frame(0);
        game.Do(Pointer.LetGo);
        game.Frame(0);
        var place = game.Ask(() => Camera.Main.Position);
        game.Do(() => Pointer.Move(new(900, 500)));
        game.Pass(0.1);
        AssertNear(place, game.Ask(() => Camera.Main.Position));
        Assert.Equal((0, false), (taps, controller.IsTouching));
    }

    [Fact]
    public void A_window_that_was_flat_for_a_while_shows_the_house_as_before()
    {
        using var home = Start(new WispCameraController { Bounds = new SKRect(-14, -5, 14, 13) }, new Desktop());
        home.Do(() => Pointer.Wheel(new(960, 540), new(0, -1)));
        home.Pass(0.5);
        home.Drag(new(900, 600), new(400, 700));
        var view = home.Ask(() => (Camera.Main.Size, Camera.Main.Position));
        home.Device.Desktop.Pixels = new(1920, 100);
        home.Pass(1);
        Assert.InRange(home.Ask(() => Camera.Main.Size), 0.1f, 1);
        home.Device.Desktop.Pixels = new(1920, 1080);
        home.Pass(1);
        Assert.Equal(view, home.Ask(() => (Camera.Main.Size, Camera.Main.Position)));
    }

    [Fact]
    public void A_locked_camera_only_zooms_within_its_own_limits()
    {
        game.Do(() => controller.FocusTarget(new(3, 3), zoomOut: false, locksCamera: true, useFocusedLimits: true, overrideZoom: false));
        game.Pass(1.1);
        AssertNear(new(3, 3), game.Ask(() => Camera.Main.Position));
        Assert.Equal(2.5f, game.Ask(() => Camera.Main.Size));

        game.Drag(new(600, 600), new(900, 600));
        game.Do(() => Pointer.Wheel(new(100, 100), new(0, -50)));
        game.Frame();
        AssertNear(new(3, 3), game.Ask(() => Camera.Main.Position));
        Assert.Equal(5, game.Ask(() => Camera.Main.Size));
    }

    [Theory]
    [InlineData(1920, 1080, 5, false)]
    [InlineData(2560, 1080, 5, false)]
    [InlineData(1440, 1080, 5.5f, true)]
    public void Narrow_windows_see_more_height(int width, int height, float size, bool narrow)
    {
        using var other = Start(new WispCameraController(), new Desktop { Pixels = new(width, height) });
        Assert.Equal((size, narrow), other.Ask(() => (Camera.Main.Size, CameraAspectRatioAdjust.SmallerThan16_9)));
    }

    private static void AssertNear(Vector2 wanted, Vector2 found) => Assert.InRange(Vector2.Distance(wanted, found), 0, 0.001f);

    private static Play Start(WispCameraController controller, Desktop desktop)
    {
        var game = new Play(() =>
        {
            Scenes.Add(new SceneObject().With(new PopupNavigationController()));
            Scenes.Add(Camera.Main = new Camera()).With(new CameraAspectRatioAdjust(), controller);
        }, desktop: desktop);
        game.Frame();
        return game;
    }
}
