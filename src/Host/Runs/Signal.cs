namespace Marivel.Host;

/// <summary>
/// Something to listen to. Listeners may come and go while it is raised, one that throws does not silence the others,
/// and those of destroyed objects are dropped.
/// </summary>
/// <remarks>For events reached statically, keep it in a <see cref="PerRun{T}"/>: it then ends with its run.</remarks>
public sealed class Signal
{
    private readonly Listeners<Action> listeners = new();

    public void Add(Action listener) => listeners.Add(listener);

    public void Remove(Action listener) => listeners.Remove(listener);

    public void Clear() => listeners.Clear();

    public void Raise()
    {
        foreach (var listener in listeners.Living())
            Guard.Call(listener);
    }
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T>
{
    private readonly Listeners<Action<T>> listeners = new();

    public void Add(Action<T> listener) => listeners.Add(listener);

    public void Remove(Action<T> listener) => listeners.Remove(listener);

    public void Clear() => listeners.Clear();

    public void Raise(T value)
    {
        foreach (var listener in listeners.Living())
            Guard.Call(listener, value);
    }
}

internal sealed class Listeners<T>
    where T : Delegate
{
    private T[] all = [];

    public void Add(T listener) => all = [.. all, listener];

    public void Remove(T listener)
    {
        var index = Array.LastIndexOf(all, listener);
        if (index >= 0)
            all = [.. all[..index], .. all[(index + 1)..]];
    }

    public void Clear() => all = [];

    /// <summary>Walks those that listened when the walk began, except the ones removed or destroyed meanwhile.</summary>
    public IEnumerable<T> Living()
    {
        var walked = all;
        foreach (var listener in walked)
        {
            if (all != walked && Array.IndexOf(all, listener) < 0)
                continue;
            if (listener.Target is Component { IsAlive: false } or SceneObject { IsAlive: false })
                Remove(listener);
            else
                yield return listener;
        }
    }
}
