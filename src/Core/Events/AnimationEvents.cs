namespace Marivel.Core;

/// <summary>Lets an animation call one of several actions by its index.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class AnimationEvents(params Action[] events) : Component
{
    public void InvokeEvent(int index)
    {
        if (index >= 0 && index < events.Length)
            events[index]();
    }
}
