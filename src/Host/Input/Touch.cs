namespace Marivel.Host;

public enum TouchPhase
{
    Began,
    Moved,
    Still,
    Ended,
    Cancelled,
}

/// <summary>A finger on the screen in this frame.</summary>
/// <param name="Position">In pixels of the window from its bottom left.</param>
/// <param name="Change">The way since the frame before, in the same pixels.</param>
/// <param name="HasDragged">Whether anything was dragged with it since it went down.</param>
/// <param name="BeganOnControl">Whether it went down on one.</param>
/// <param name="OnlyStops">Whether it stopped what was moving, and is no tap.</param>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Change, TouchPhase Phase, bool HasDragged = false, bool BeganOnControl = false, bool OnlyStops = false)
{
    public bool IsDown => Phase is not (TouchPhase.Ended or TouchPhase.Cancelled);
}
