using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Look.People;

namespace Marivel.Tests.Minigames;

public sealed class DeliveryTests : IDisposable
{
    private readonly Play game = new(MarivelProgram.Start, "2024-03-05 13:10");

    public DeliveryTests()
    {
        game.WaitFor("TopBar");
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.TutorialEnded));
        game.WaitUntilQuiet();
    }

    private DeliveryGuy Guy => game.Ask(static () => Scenes.Find<DeliveryGuy>()!);

    private static PetFigure? Cat => Scenes.Find<ResultStage>()?.Find<PetFigure>();

    [Fact]
    public void Whoever_runs_too_fast_for_too_long_drops_the_parcels_and_loses()
    {
        Begin();
        game.Do(static () => Pointer.Key(Key.Right));
        game.WaitFor(() => Guy.Pace.ShowDanger, 5);
        game.Pass(0.9);
        Assert.IsType<DeliveryGuyMovingState>(Guy.StateMachine.CurrentState);
        game.Picture("parcels-danger");
        game.WaitFor(() => Guy.StateMachine.CurrentState is DeliveryGuyFallingState, 0.3);
        game.Pass(1.9);
        game.Picture("parcels-fallen");
        Assert.False(IsOpen(MinigameBFDPopup.Loss));
        game.Pass(0.2);
        Assert.True(IsOpen(MinigameBFDPopup.Loss));
        // Where each lands is left to chance.
        Assert.All(Guy.Tower.Boxes, static box => Assert.True(box.IsBroken));
        game.Pass(2.2);
        game.Picture("parcels-cat");
    }

    [Fact]
    public void The_cat_comes_out_of_the_parcel_at_its_top()
    {
        game.Do(static () => MinigameBFDPopup.Show(MinigamesManager.Find("BoxDelivery")!, new MatchResult(false, "Parcels_Fail", 0, DeliveryScenes.Cat, DeliveryScenes.Seconds)));
        game.WaitFor(static () => Cat is { Opacity: 1 }, 5);
        var parcel = game.Ask(static () => Scenes.FindAll<DeliveryBox>().MaxBy(static box => box.Scale.X)!);
        var bottom = parcel.Position.Y - parcel.Scale.Y * parcel.Height / 2;
        var (paws, height) = (new List<float>(), new List<float>());
        for (var frame = 0; frame < 20; frame++)
        {
            paws.Add(game.Ask(static () => Cat!.Position.Y));
            height.Add(game.Ask(static () => Cat!.Scale.Y));
            game.Frame();
        }
        Assert.All(paws, each => Assert.InRange(each, bottom + 0.1f, parcel.Position.Y));
        Assert.True(height[0] < height[^1] / 2);
    }

    [Fact]
    public void At_the_mailbox_the_clock_has_nothing_more_to_say()
    {
        var before = game.Ask(static () => UICurrencyController.RaraCoins);
        Begin(Short(way: 4, seconds: 3));
        game.Do(static () => Pointer.Key(Key.D));
        game.WaitFor(() => Guy.StateMachine.CurrentState is DeliveryGuyDeliverState, 3);
        // Whoever closes the window from here on has been paid.
        Assert.Equal(before + 30, game.Ask(static () => UICurrencyController.RaraCoins));
        game.Strike(Key.Escape);
        game.Leave("focus");
        game.Return();
        Assert.Equal((1, false), game.Ask(static () => (Time.Scale, Scenes.FindByName("Pause") is { IsActive: true })));
        game.Picture("parcels-mailbox");
        game.Pass(1.1);
        Assert.Equal(Expression.Excited, Guy.Figure.Expression);
        game.WaitFor(() => IsOpen(MinigameBFDPopup.Win), 1);
        game.Pass(2.2);
        game.Picture("parcels-signed");
    }

    [Fact]
    public void A_machine_that_stutters_makes_nobody_late()
    {
        Begin(Short(way: 4, seconds: 3));
        game.FrameSeconds = 0.5;
        game.Do(static () => Pointer.Key(Key.D));
        game.WaitFor(() => Guy.StateMachine.CurrentState is DeliveryGuyDeliverState, 30);
    }

    [Fact]
    public void A_short_stroke_of_a_key_makes_him_faster_on_a_slow_machine_too()
    {
        Begin();
        game.FrameSeconds = 0.1;
        game.Strike(Key.Right);
        game.Pass(0.5);
        Assert.InRange(Guy.Pace.Speed, 0.1f, 2);
    }

    [Fact]
    public void Whoever_arrives_in_the_frame_in_which_the_time_is_up_is_not_late()
    {
        Begin(Short(way: 3.7f, seconds: 1.66f));
        game.FrameSeconds = 0.1;
        game.Do(static () => Pointer.Key(Key.D));
        game.WaitFor(() => Guy.StateMachine.CurrentState is not DeliveryGuyMovingState, 3);
        Assert.IsType<DeliveryGuyDeliverState>(Guy.StateMachine.CurrentState);
    }

    [Fact]
    public void Whoever_is_late_loses_with_the_tower_whole()
    {
        Begin(Short(way: 20, seconds: 1.5f));
        game.WaitFor(() => Guy.StateMachine.CurrentState is DeliveryGuyIdleState, 2);
        Assert.All(Guy.Tower.Boxes, static box => Assert.False(box.IsBroken));
        Assert.True(game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "Count_Go" })));
        game.WaitFor(() => IsOpen(MinigameBFDPopup.Loss), 1.2);
    }

    [Fact]
    public void He_takes_whole_steps_on_his_way()
    {
        Begin();
        game.Do(static () => Pointer.Key(Key.Right));
        game.Pass(0.5);
        var thigh = Guy.Figure.FindAll<Sprite>().Find(static part => part.Name == "Cloth_l_thigh")!;
        var angles = new List<float>();
        for (var frame = 0; frame < 30; frame++)
        {
            game.Frame();
            angles.Add(thigh.Angle);
        }
        Assert.InRange(angles.Max() - angles.Min(), 25, 45);
    }

    [Theory]
    [InlineData("key")]
    [InlineData("button")]
    [InlineData("drag")]
    public void There_are_three_ways_to_lean(string way)
    {
        Begin();
        Lean(way, toTheRight: true);
        game.Pass(0.8);
        var fast = Guy.Pace.Speed;
        Assert.InRange(fast, 1.5f, 2.6f);
        Lean(way, toTheRight: false);
        game.Pass(0.8);
        Assert.InRange(Guy.Pace.Speed, 0, fast - 0.5f);
    }

    [Fact]
    public void In_an_upright_window_he_carries_them_in_sight()
    {
        game.Device.Desktop.Pixels = new SKSizeI(900, 1600);
        Begin();
        game.Picture("parcels-upright");
        Assert.InRange(game.Ask(static () => Camera.Main.ScreenPoint(Scenes.Find<DeliveryGuy>()!.Owner.WorldPosition).X / Screen.Size.X), 0.2f, 0.5f);
    }

    [Fact]
    public void A_button_that_is_held_at_its_edge_is_held_all_the_time()
    {
        Begin();
        var button = game.Ask(static () => ((Control)Scenes.FindByName("Faster")!).OnScreen);
        game.Do(() => Pointer.Press(new(button.Left + 5, button.MidY)));
        for (var frame = 0; frame < 6; frame++)
        {
            game.Frame();
            Assert.Equal(VirtualTilt.Most, game.Ask(static () => Scenes.Find<AmazingBoxUIController>()!.Hands));
        }
    }

    [Fact]
    public void Two_thumbs_take_turns_though_the_next_is_down_before_the_last_is_lifted()
    {
        Begin();
        Assert.Equal(VirtualTilt.Most, Hold("Faster", 0));
        Assert.Equal(0, Hold("Slower", 1));
        Assert.Equal(-VirtualTilt.Most, Lift(0));
        Assert.Equal(0, Hold("Faster", 0));
        Assert.Equal(VirtualTilt.Most, Lift(1));

        float Hold(string button, int thumb)
        {
            var area = game.Ask(() => ((Control)Scenes.FindByName(button)!).OnScreen);
            return Hands(() => Pointer.Press(new(area.MidX, area.MidY), thumb));
        }

        float Lift(int thumb) => Hands(() => Pointer.Release(Screen.FromTouch(Pointer.Touches.First(touch => touch.Finger == thumb).Position), thumb));

        float Hands(Action what)
        {
            game.Do(what);
            game.Frame();
            return game.Ask(static () => Scenes.Find<AmazingBoxUIController>()!.Hands);
        }
    }

    public void Dispose() => game.Dispose();

    private void Lean(string way, bool toTheRight)
    {
        game.Do(() => Pointer.Key(toTheRight ? Key.Left : Key.Right, down: false));
        game.Do(static () => Pointer.Release(Pointer.Position));
        if (way == "key")
            game.Do(() => Pointer.Key(toTheRight ? Key.Right : Key.Left));
        else
            Press(way == "drag" ? new Vector2(960, 400) : game.Ask(() => Middle((Control)Scenes.FindByName(toTheRight ? "Faster" : "Slower")!)));
        if (way == "drag")
            game.Do(() => Pointer.Move(new Vector2(toTheRight ? 1300 : 620, 400)));
        game.Frame();

        void Press(Vector2 place)
        {
            game.Do(() => Pointer.Move(place));
            game.Frame();
            game.Do(() => Pointer.Press(place));
            game.Frame();
        }

        static Vector2 Middle(Control control) => new(control.OnScreen.MidX, control.OnScreen.MidY);
    }

    private bool IsOpen(string popup) => game.Ask(() => Zell.PopUp.IsPopupEnabled(popup + "(Clone)"));

    private static AmazingBoxData Short(float way, float seconds) => new()
    {
        Way = way,
        GameTime = seconds,
        Coins = 30,
        MaxSpeed = 6.5f,
        Acceleration = 6,
        WarningSpeedThreshold = 3.8f,
        DangerSpeedThreshold = 5,
        FallingGraceTime = 1,
        CameraSpeed = 4,
    };

    /// <summary>Plays until the man sets out.</summary>
    private void Begin(AmazingBoxData? rules = null)
    {
        game.Do(() => One.Of<Match>()!.Launch(rules ?? MinigamesManager.Find("BoxDelivery")!));
        game.Click("Go");
        game.WaitFor(() => Guy.StateMachine.CurrentState is DeliveryGuyMovingState);
    }
}
