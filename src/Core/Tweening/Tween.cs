namespace Marivel.Core.Tweening;

/// <summary>One number on its way, which its callbacks read.</summary>
public sealed class Tween(Tween.Config config, Easing easeFunction, Action<Tween>? updateCallback, Action<Tween>? finishCallback)
{
    public enum State
    {
        Running,
        Paused,
        Stopped,
    }

    public enum StopAction
    {
        CompleteInterpolationAndCallFinish,
        CallFinish,
        DoNothing,
    }

    public Config CurrentConfig { get; } = config;

    public State CurrentState { get; private set; }

    /// <summary>Seconds gone so far.</summary>
    public float Time { get; private set; }

    public float Progress { get; private set; }

    public float DeltaProgress { get; private set; }

    /// <summary>0 until the first step, whatever it starts from.</summary>
    public float Value { get; private set; }

    public float DeltaValue { get; private set; }

    public void Update(float elapsedTime)
    {
        if (CurrentState != State.Running)
            return;
        Time = Math.Clamp(Time + elapsedTime, 0, CurrentConfig.Duration);
        if (Time >= CurrentConfig.Duration)
            Stop(StopAction.CompleteInterpolationAndCallFinish);
        else
            UpdateInterpolation();
    }

    public void Pause()
    {
        if (CurrentState == State.Running)
            CurrentState = State.Paused;
    }

    public void Resume()
    {
        if (CurrentState == State.Paused)
            CurrentState = State.Running;
    }

    public void Stop(StopAction stopAction)
    {
        if (CurrentState == State.Stopped)
            return;
        CurrentState = State.Stopped;
        if (stopAction == StopAction.CompleteInterpolationAndCallFinish)
        {
            Time = CurrentConfig.Duration;
            UpdateInterpolation();
        }
        if (stopAction != StopAction.DoNothing)
            finishCallback?.Invoke(this);
    }

    private void UpdateInterpolation()
    {
        var progress = CurrentConfig.Duration > 0 ? Time / CurrentConfig.Duration : 1;
        var value = CurrentConfig.StartValue + (CurrentConfig.EndValue - CurrentConfig.StartValue) * easeFunction(progress);
        DeltaProgress = progress - Progress;
        Progress = progress;
        DeltaValue = value - Value;
        Value = value;
        updateCallback?.Invoke(this);
    }

    /// <param name="UniqueId">A new tween replaces the one that has the same.</param>
    /// <param name="Duration">In seconds.</param>
    /// <param name="UseUnscaledTime">Goes on while the game's time stands still.</param>
    public sealed record Config(string UniqueId, float StartValue, float EndValue, float Duration, bool UseUnscaledTime = false)
    {
        /// <summary>For a tween that belongs to an object; others may use the same id on theirs.</summary>
        public Config(SceneObject sceneObject, string id, float startValue, float endValue, float duration, bool useUnscaledTime = false)
            : this($"{sceneObject.Id}{id}", startValue, endValue, duration, useUnscaledTime) => (SceneObject, Id) = (sceneObject, id);

        public SceneObject? SceneObject { get; }

        public string Id { get; } = UniqueId;

        public float Length => Math.Abs(EndValue - StartValue);
    }
}
