namespace Marivel.Host;

/// <summary>What a handler learns about a touch. Valid until the handler returns.</summary>
public sealed class PointerEvent
{
    private const float MostMovementOfTap = 40;

    private bool passedOn;

    /// <summary>0 for the mouse and the first finger.</summary>
    public int Finger { get; internal set; }

    /// <summary>On the screen, in reference units.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where the press began.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>Whether it is still about where it began. Who went further may have moved the view.</summary>
    public bool IsTap => Vector2.Distance(Start, Position) <= MostMovementOfTap;

    /// <summary>The way since the event before.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Turns of the wheel, away from the player being positive.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The topmost object under the pointer, with its name and tag.</summary>
    public Visual? Hit { get; internal set; }

    /// <summary>Whom the event is for; others may be handed it.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>Set while something is being dragged.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>The press ends because it was taken away: what the player had in mind with it doesn't happen.</summary>
    public bool IsCancelled { get; internal set; }

    /// <summary>The press only stops what was moving, and is no click.</summary>
    internal bool OnlyStops { get; set; }

    /// <summary>Where the pointer lies in the house.</summary>
    public Vector2 World => Pointer.ToWorld(Position);

    /// <summary>Hands the event on to what lies behind as well.</summary>
    public void PassOn() => passedOn = true;

    internal bool TakePassedOn()
    {
        var was = passedOn;
        passedOn = false;
        return was;
    }
}

public enum PointerButton
{
    Primary,
    Secondary,
    Middle,
}
