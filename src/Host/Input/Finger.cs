namespace Marivel.Host;

/// <summary>A finger or the mouse, and whom its press concerns.</summary>
internal sealed class Finger(int id)
{
    public int Id { get; } = id;

    /// <summary>Handed to all handlers, one after the other.</summary>
    public PointerEvent Event { get; } = new() { Finger = id, Position = new(-10000) };

    public bool IsDown { get; set; }

    /// <summary>What became of it in this frame; null when it is not on the screen.</summary>
    public TouchPhase? Phase { get; set; }

    /// <summary>Where it was when the frame began.</summary>
    public Vector2 Before { get; set; }

    public bool BeganOnControl { get; set; }

    /// <summary>Those who know that they are pressed.</summary>
    public List<SceneObject> Pressed { get; } = [];

    /// <summary>Those for whom letting go is a click, the topmost first.</summary>
    public List<SceneObject> Clickable { get; } = [];

    /// <summary>Those who can take a drag, the topmost first.</summary>
    public List<SceneObject> Draggable { get; } = [];

    public SceneObject? Dragged { get; set; }

    /// <summary>Whether it dragged anything since it went down.</summary>
    public bool HasDragged { get; set; }

    /// <summary>Ready for the next frame.</summary>
    public void Turn()
    {
        Phase = IsDown ? TouchPhase.Still : null;
        Before = Event.Position;
    }

    /// <summary>It moves the view together with another: what lies under it is neither tapped nor dragged.</summary>
    public void LeaveAlone()
    {
        Clickable.Clear();
        Draggable.Clear();
    }

    public void Clear()
    {
        IsDown = false;
        Dragged = null;
        Event.IsDragging = false;
        Pressed.Clear();
        Clickable.Clear();
        Draggable.Clear();
    }
}
