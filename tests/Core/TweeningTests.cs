using Marivel.Core.Tweening;
using static Marivel.Core.Tweening.EasingCurves;
using Tween = Marivel.Core.Tweening.Tween;

namespace Marivel.Tests.Core;

public sealed class TweeningTests
{
    private readonly List<string> seen = [];

    [Fact]
    public void A_tween_reports_each_frame_and_its_end_in_the_last_one()
    {
        using var play = new Play();
        Start(play, new Tween.Config("zoom", 0, 10, 1));
        for (var frame = 0; frame < 6; frame++)
            play.Frame(0.25);
        Assert.Equal(["2.5", "5", "7.5", "10", "end"], seen);
    }

    [Fact]
    public void A_new_tween_of_the_same_object_and_id_replaces_the_old_one_silently()
    {
        using var play = new Play();
        var camera = play.Ask(() => Scenes.Add(new SceneObject()));
        var old = Start(play, new Tween.Config(camera, "MoveSmoothly", 0, 1, 1));
        Start(play, new Tween.Config(camera, "MoveSmoothly", 5, 7, 0));
        Assert.Equal(Tween.State.Stopped, old.CurrentState);
        play.Frame();
        Assert.Equal(["7", "end"], seen);
    }

    [Fact]
    public void Held_game_time_holds_scaled_tweens_only_and_they_can_be_stopped_by_id()
    {
        using var play = new Play();
        var scaled = Start(play, new Tween.Config("a", 1, 2, 1));
        var unscaled = Start(play, new Tween.Config("b", 1, 2, 1, UseUnscaledTime: true));
        play.Do(() => Time.Scale = 0);
        play.Frame(0.5);
        Assert.Equal((1, 1.5f), (scaled.Value, unscaled.Value));
        Assert.Equal(["1", "1.5"], seen);

        play.Do(() => TweenManager.StopTween("b", Tween.StopAction.CallFinish));
        Assert.Equal((1.5f, "end"), (unscaled.Value, seen[^1]));
    }

    /// <summary>Each curve at a quarter, half and three quarters of its way.</summary>
    [Theory]
    [InlineData(List.Linear, 0.25, 0.5, 0.75)]
    [InlineData(List.Quadratic, 0.75, 1, 0.75)]
    [InlineData(List.EaseOutQuad, 0.4375, 0.75, 0.9375)]
    [InlineData(List.EaseInOutCubic, 0.0625, 0.5, 0.9375)]
    [InlineData(List.EaseInQuart, 0.00390625, 0.0625, 0.31640625)]
    [InlineData(List.EaseInOutQuint, 0.015625, 0.5, 0.984375)]
    [InlineData(List.EaseInSine, 0.0761205, 0.2928932, 0.6173166)]
    [InlineData(List.EaseOutExpo, 0.8232233, 0.96875, 0.9944757)]
    [InlineData(List.EaseInOutCirc, 0.0669873, 0.5, 0.9330127)]
    [InlineData(List.EaseOutBounce, 0.4726562, 0.765625, 0.9726562)]
    [InlineData(List.EaseInBack, -0.0641366, -0.0876975, 0.1825903)]
    [InlineData(List.EaseInOutBack, -0.0996818, 0.5, 1.0996818)]
    [InlineData(List.EaseOutElastic, 0.9116117, 1.015625, 1.0055243)]
    [InlineData(List.EaseInOutElastic, -0.0078125, 0.5, 1.0078125)]
    [InlineData(List.Spring, 0.6633367, 1.0510158, 0.9863451)]
    public void Curves_keep_their_shape(List curve, float quarter, float half, float most) =>
        Assert.Equal([quarter, half, most], new[] { 0.25f, 0.5f, 0.75f }.Select(t => GetEaseValue(curve, t)), Near);

    [Fact]
    public void Every_curve_is_found_by_number_and_by_family()
    {
        Assert.Equal((0.0009765625f, 0.9990234375f), (GetEaseValue(List.EaseInExpo, 0), GetEaseValue(List.EaseOutExpo, 1)));
        Assert.Equal((0, 0), (GetEaseValue((List)34, 0.5f), GetEaseValue((List)(-1), 0.5f)));
        Assert.Equal(1.5f, GetEaseValue(List.Clerp, 1.5f));
        Assert.Equal(33, Easings.Functions.Count);
        Assert.Equal((8388624, 16388), ((int)Easings.All.EaseInOutElastic, (int)Easings.All.EaseInQuad));
        Assert.Equal(0.75f, Easings.GetValue(Easings.Mode.Out, Easings.Type.Quad, 0.5f));
        Assert.Equal(-1, Easings.GetValue(Easings.Mode.In, Easings.Type.Linear, 0.5f));
        Assert.Equal(0, ComputePunch(3, 1));
    }

    private static bool Near(float one, float other) => MathF.Abs(one - other) < 1e-5f;

    private Tween Start(Play play, Tween.Config config) => play.Ask(() =>
        TweenManager.Create(config, Easings.All.Linear, tween => seen.Add($"{tween.Value}"), _ => seen.Add("end")));
}
