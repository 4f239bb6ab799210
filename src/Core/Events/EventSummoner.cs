namespace Marivel.Core;

/// <summary>Lets other parts of a scene raise one of several events by its index.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class EventSummoner(params Action?[] events) : Component
{
    public void RaiseEventWithIndex(int idx) => events[idx]?.Invoke();
}
