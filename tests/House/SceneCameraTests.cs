using Marivel.Game.House;

namespace Marivel.Tests.House;

public sealed class SceneCameraTests : IDisposable
{
    private static readonly CameraSettings scene = new(new(0, 0), 10, 60, new(-20, -6, 20, 6)) { FocusTime = 1 };
    private readonly CameraDrag camera = new();
    private readonly Play game;

    public SceneCameraTests()
    {
        game = new Play(() => Scenes.Add(new Canvas { Children = { new ColorPlane(SKColors.Transparent, name: "Surface").With(camera) } }));
        game.Do(() => camera.Initialize(scene));
        game.Frame();
    }

    private Vector2 Seen => game.Ask(() => camera.Position);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_scene_is_dragged_within_its_bounds_and_rolls_on()
    {
        game.Drag(new(1000, 500), new(900, 500));
        var dropped = Seen.X;
        game.Pass(0.2);
        Assert.InRange(dropped, 0.5f, 2);
        Assert.True(Seen.X > dropped);
        Assert.InRange(Seen.Y, -0.001f, 0.001f);

        for (var i = 0; i < 40; i++)
            game.Drag(new(1800, 500), new(100, 500));
        Assert.Equal(20 - game.Ask(() => Camera.Main.Size) * 16 / 9, Seen.X, 2);
    }

    [Fact]
    public void Looking_at_somebody_holds_the_camera_until_it_returns()
    {
        var ended = 0;
        game.Do(() => camera.FocusSmoothly(new FocusSettings(40), new(5, 2), modifyProcessing: true, () => ended++));
        game.Pass(0.5);
        Assert.True(camera.Moving);
        game.Drag(new(1000, 500), new(900, 500));
        game.Pass(1);
        Assert.Equal((5, 0, 40, 1), (Seen.X, Seen.Y, camera.FOV, ended));

        game.Do(() => camera.ResetToStateBeforeFocusSmoothly());
        game.Pass(1.2);
        Assert.Equal((0, 60, false), (Seen.X, camera.FOV, camera.ProcessingFocus));
    }

    [Theory]
    [InlineData(101, 1000)]
    [InlineData(100, 0)]
    [InlineData(-101, -1000)]
    public void Pages_settle_on_the_nearest(float way, float page)
    {
        var strip = new Stack();
        var dragger = new UIDragger { DragTarget = strip };
        using var other = new Play(() => Scenes.Add(new Canvas { Children = { strip.With(dragger) } }));
        other.Do(() => dragger.OnBeginDrag(new PointerEvent()));
        other.Do(() => dragger.OnDrag(new PointerEvent { Position = new(way, 0) }));
        other.Do(() => dragger.OnEndDrag(new PointerEvent()));
        other.Pass(0.5);
        Assert.Equal(page, strip.Position.X);
    }
}
