using static Marivel.Core.Tweening.Tween;

namespace Marivel.Core.Tweening;

/// <summary>Moves every number of the story camera's on, once a frame.</summary>
/// <remarks>New code sets things in motion with <see cref="Tweens"/>.</remarks>
public sealed class TweenManager : Component
{
    private static readonly PerRun<Dictionary<string, Tween>> tweens = new(() => []);

    /// <summary>Starts a tween, whose first step comes with the next frame. One with the same unique id ends without a word.</summary>
    public static Tween Create(Config config, Easing easeFunction, Action<Tween>? updateCallback = null, Action<Tween>? finishCallback = null)
    {
        if (One.Of<TweenManager>() is null)
            Scenes.Keep(new SceneObject(nameof(TweenManager)).With(new TweenManager()));
        if (tweens.Value.Remove(config.UniqueId, out var old))
            old.Stop(StopAction.DoNothing);
        return tweens.Value[config.UniqueId] = new Tween(config, easeFunction, updateCallback, finishCallback);
    }

    public static Tween Create(Config config, Easings.All easeType, Action<Tween>? updateCallback = null, Action<Tween>? finishCallback = null) =>
        Create(config, Easings.Functions[easeType], updateCallback, finishCallback);

    public static Tween Delay(SceneObject sceneObject, string id, float time, bool useUnscaledTime, Action<Tween> finishCallback) =>
        Create(new Config(sceneObject, id, 0, 1, time, useUnscaledTime), Easings.All.Linear, null, finishCallback);

    /// <summary>Stops the tweens of this id on every object.</summary>
    public static void StopTween(string id, StopAction stopAction) => On(id, tween => tween.Stop(stopAction));

    public static void StopTween(SceneObject? sceneObject, StopAction stopAction) => On(sceneObject, tween => tween.Stop(stopAction));

    public static void PauseTween(string id) => On(id, static tween => tween.Pause());

    public static void PauseTween(SceneObject? sceneObject) => On(sceneObject, static tween => tween.Pause());

    public static void ResumeTween(string id) => On(id, static tween => tween.Resume());

    public static void ResumeTween(SceneObject? sceneObject) => On(sceneObject, static tween => tween.Resume());

    protected override void OnFrame()
    {
        foreach (var (key, tween) in tweens.Value.ToArray())
        {
            if (tween.CurrentState == Tween.State.Stopped)
                tweens.Value.Remove(key);
        }
        foreach (var key in tweens.Value.Keys.ToArray())
        {
            if (tweens.Value.TryGetValue(key, out var tween))
                Guard.Call(tween.Update, tween.CurrentConfig.UseUnscaledTime ? Host.Time.UnscaledDelta : Host.Time.Delta);
        }
    }

    private static void On(string id, Action<Tween> change) => On(tween => tween.CurrentConfig.Id == id, change);

    /// <summary>No object means those that have none, or none any more.</summary>
    private static void On(SceneObject? sceneObject, Action<Tween> change) =>
        On(tween => Living(tween.CurrentConfig.SceneObject) == Living(sceneObject), change);

    private static void On(Func<Tween, bool> chosen, Action<Tween> change)
    {
        foreach (var tween in tweens.Value.Values.Where(chosen).ToArray())
            change(tween);
    }

    private static SceneObject? Living(SceneObject? each) => each is { IsAlive: true } ? each : null;
}
