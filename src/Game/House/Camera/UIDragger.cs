/*
 * Drags a strip of pages sideways and lets it settle on a multiple of DeltaLimit. A drag sets X
 * directly; its end, or a fake swipe, sets from, to and startTime, and OnFrame glides between
 * them. OnFrame goes on writing X after the strip has settled, so whatever moves the strip must
 * set from and to as well.
 */
namespace Marivel.Game.House;

/// <summary>A strip of pages that is dragged sideways and comes to rest on one of them.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class UIDragger : Component, IDragHandler
{
    private const float SettlesASecond = 4;
    private const float Lean = 400;
    private const float Swipe = 25;
    private float start;
    private float from;
    private float to;
    private double startTime;
    private bool isDragging;

    public required SceneObject DragTarget { get; init; }

    public float MinX { get; init; } = -1;

    public float MaxX { get; init; } = -1;

    /// <summary>The width of a page.</summary>
    public float DeltaLimit { get; init; } = 1000;

    /// <summary>How far the strip moves with the pointer.</summary>
    public float DragResistance { get; init; } = 1;

    /// <summary>There is no first and no last page.</summary>
    public bool Looped { get; init; } = true;

    private float X
    {
        get => DragTarget.Position.X;
        set => DragTarget.Position = DragTarget.Position with { X = value };
    }

    public void FakeSwipeLeft() => FakeSwipe(-Swipe);

    public void FakeSwipeRight() => FakeSwipe(Swipe);

    public void ResetContent() => X = from = to = 0;

    public void OnBeginDrag(PointerEvent touch)
    {
        start = X;
        isDragging = true;
    }

    public void OnDrag(PointerEvent touch) => X = start + (touch.Position.X - touch.Start.X) * DragResistance;

    public void OnEndDrag(PointerEvent touch)
    {
        isDragging = false;
        from = X;
        to = PageNear(X, X > start, touch.Delta.X);
        // Math.Clamp throws if the upper limit is below the lower, hence the inner Max.
        if (!Looped)
            to = Math.Clamp(to, MinX, Math.Max(MinX, MaxX));
        startTime = Time.Game;
    }

    protected override void OnCreate() => from = to = X;

    protected override void OnFrame()
    {
        // The glide takes a quarter of a second.
        var part = (float)(Time.Game - startTime) * SettlesASecond;
        if (!isDragging && part > 0)
            X = float.Lerp(from, to, Math.Min(1, part));
    }

    private void FakeSwipe(float way)
    {
        // Starts the glide 0.1 s in, so that 40% of the way is already covered.
        startTime = Time.Game - 0.1;
        from = X;
        to = PageNear(X + way * DragResistance, way > 0, way);
    }

    /// <summary>
    /// Leaning towards the drag turns the page early: with pages of 1000 and no push, -150 dragged
    /// left gives -0.55 and rests at -1000, while -90 gives -0.49 and returns to 0.
    /// </summary>
    private float PageNear(float x, bool toRight, float push) => MathF.Round((x + (toRight ? Lean : -Lean) + push) / DeltaLimit) * DeltaLimit;
}
