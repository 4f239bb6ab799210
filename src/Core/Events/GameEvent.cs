namespace Marivel.Core;

/// <summary>A channel on which parts of a scene hear of something without knowing each other.</summary>
/// <remarks>New code takes a <see cref="Signal"/>.</remarks>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class GameEvent
{
    private readonly Channel<GameEventListener> channel = new();

    /// <summary>The last one registered hears of it first.</summary>
    public void Raise() => channel.Raise(static listener => listener.OnEventRaised());

    public void RegisterListener(GameEventListener listener) => channel.Add(listener);

    public void UnregisterListener(GameEventListener listener) => channel.Remove(listener);
}

/// <inheritdoc cref="GameEvent"/>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class GenericGameEvent<T>
{
    private readonly Channel<GenericGameEventListener<T>> channel = new();

    /// <inheritdoc cref="GameEvent.Raise"/>
    public void Raise(T value) => channel.Raise(listener => listener.OnEventRaised(value));

    public void RegisterListener(GenericGameEventListener<T> listener) => channel.Add(listener);

    public void UnregisterListener(GenericGameEventListener<T> listener) => channel.Remove(listener);
}

/// <summary>Listens to a channel while it is enabled.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public class GameEventListener : Component
{
    public required GameEvent Event { get; init; }

    public Action? Response { get; set; }

    public virtual void OnEventRaised() => Response?.Invoke();

    protected override void OnEnable() => Event.RegisterListener(this);

    protected override void OnDisable() => Event.UnregisterListener(this);
}

/// <inheritdoc cref="GameEventListener"/>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class GenericGameEventListener<T> : Component
{
    public abstract GenericGameEvent<T> GenericEvent { get; }

    public abstract Action<T>? GenericResponse { get; }

    public virtual void OnEventRaised(T value) => GenericResponse?.Invoke(value);

    protected override void OnEnable() => GenericEvent.RegisterListener(this);

    protected override void OnDisable() => GenericEvent.UnregisterListener(this);
}

/// <summary>Calls from the last to the first, and skips those that left meanwhile.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
internal sealed class Channel<T>
    where T : class
{
    private readonly List<T> listeners = [];

    public void Add(T listener) => listeners.Add(listener);

    public void Remove(T listener) => listeners.Remove(listener);

    public void Raise(Action<T> call)
    {
        foreach (var listener in listeners.AsEnumerable().Reverse().ToArray())
        {
            if (listeners.Contains(listener))
                Guard.Call(call, listener);
        }
    }
}
