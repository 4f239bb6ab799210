/*
 * Shows a story's scene through the main camera and lets the player drag it. Initialize takes the
 * scene's settings and must come first, since the angle it sets yields the movement bounds. The
 * drag handlers move Position, whose setter clamps to those bounds, and OnLateFrame measures the
 * resulting speed and lets the camera roll on after release. Dragging and rolling both pause while
 * a tween from the focusing half of the class is moving the camera.
 */
namespace Marivel.Game.House;

/// <summary>The camera of a story's scene: dragged across it, rolling on a little, and turned to whoever speaks.</summary>
public sealed partial class CameraDrag : Component, IDragHandler, IPressHandler, IClickHandler
{
    private const float DecelerationRate = 0.135f;
    private const float Stillness = 1;
    private Vector2 velocity;
    private Vector2 previousPosition;
    /// <summary>
    /// Written only by the FOV setter. Until then it is all zero, and a restricted Position is
    /// pinned to (0, 0).
    /// </summary>
    private SKRect movementBounds;
    private bool dragging;
    private bool restrictPositionInsideBounds = true;

    public enum DragDirection
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
        All = 4,
        None = 5,
    }

    public CameraSettings? Settings { get; private set; }

    public DragDirection DraggableDirection { get; private set; } = DragDirection.All;

    public bool Inertia { get; init; } = true;

    /// <summary>Raised when a drag begins and with each of its steps.</summary>
    public Signal OnDragged { get; } = new();

    public bool Dragging
    {
        get => dragging && DraggableDirection != DragDirection.None;
        set => dragging = value;
    }

    /// <summary>Switched off, the camera can go anywhere, but no longer be dragged.</summary>
    public bool RestrictPositionInsideBounds
    {
        get => restrictPositionInsideBounds;
        set
        {
            restrictPositionInsideBounds = value;
            // Switching the restriction on again doesn't bring the direction back; that takes
            // SetDraggableDirection.
            if (!value)
                DraggableDirection = DragDirection.None;
        }
    }

    public Vector2 Position
    {
        get => Camera.Position;
        set => Camera.Position = restrictPositionInsideBounds ? CameraSettings.GetClampedPosition(value, movementBounds) : value;
    }

    /// <summary>How far it has come since the drag began, in each direction.</summary>
    public Vector2 MoveDistanceSinceBeginDrag => Vector2.Abs(PositionBeforeBeginDrag - Position);

    public Vector2 PositionBeforeBeginDrag { get; private set; }

    private static Camera Camera => Camera.Main;

    private bool CanBeDragged => !Moving && DraggableDirection != DragDirection.None;

    public void SetDraggableDirection(DragDirection direction) => DraggableDirection = direction;

    /// <summary>Sees a scene as its settings say.</summary>
    /// <param name="focusedX">Where somebody is who is to be in the middle.</param>
    public void Initialize(CameraSettings settings, float? focusedX = null)
    {
        Settings = settings;
        StopMoving();
        ProcessingFocus = false;
        // Needs Settings for size and bounds, and must precede Position, which is clamped to those
        // bounds.
        FOV = settings.FOV;
        Position = settings.Position with { X = focusedX ?? settings.Position.X };
    }

    void IDragHandler.OnBeginDrag(PointerEvent touch)
    {
        if (!CanBeDragged)
            return;
        PositionBeforeBeginDrag = Position;
        dragging = true;
        OnDragged.Raise();
    }

    void IDragHandler.OnDrag(PointerEvent touch)
    {
        if (!CanBeDragged)
            return;
        // Without settings both axes are followed.
        var way = Settings?.DraggableAxis switch
        {
            CameraSettings.DragAxis.Horizontal => touch.Delta with { Y = 0 },
            CameraSettings.DragAxis.Vertical => touch.Delta with { X = 0 },
            _ => touch.Delta,
        };
        var goesAgainst = DraggableDirection switch
        {
            DragDirection.Left => way.X < 0,
            DragDirection.Right => way.X > 0,
            DragDirection.Up => way.Y > 0,
            DragDirection.Down => way.Y < 0,
            _ => false,
        };
        // A step against the direction is dropped whole, though OnDragged is still raised.
        // Otherwise the camera moves opposite to the pointer with Y turned round: a delta of (10,
        // 4) at zoom 2 moves it by (-5, 2).
        if (!goesAgainst)
            Position += new Vector2(-way.X, way.Y) / Camera.Zoom;
        OnDragged.Raise();
    }

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
        if (CanBeDragged)
            dragging = false;
    }

    // What lies behind the surface can still be pressed.
    void IPressHandler.OnPress(PointerEvent touch) => touch.PassOn();

    void IPressHandler.OnRelease(PointerEvent touch) => touch.PassOn();

    void IClickHandler.OnClick(PointerEvent touch) => touch.PassOn();

    bool IClickHandler.Invites => false;

    protected override void OnLateFrame()
    {
        var seconds = Time.UnscaledDelta;
        // The speed below is divided by the seconds, so a frame without time has to be left out.
        if (Moving || seconds <= 0)
            return;
        if (!dragging && velocity != Vector2.Zero)
        {
            // Raising to the power of the seconds makes the slowing independent of the frame rate:
            // about 65% of the speed is left after 0.1 s and 1.35% after one second. Slow then
            // ends each axis below 1, which the power alone would not bring to zero.
            velocity *= MathF.Pow(DecelerationRate / 10, seconds);
            velocity = new Vector2(Slow(velocity.X), Slow(velocity.Y));
            Position += velocity * seconds;
        }
        // Moves the speed a part of the way to the one just measured, 20% in a frame of 0.02 s.
        // Holding still before letting go therefore wears it down, and one jerky frame counts
        // little.
        if (dragging && Inertia)
            velocity += ((Position - previousPosition) / seconds - velocity) * Math.Clamp(seconds * 10, 0, 1);
        previousPosition = Position;

        static float Slow(float speed) => MathF.Abs(speed) < Stillness ? 0 : speed;
    }
}
