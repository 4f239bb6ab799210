namespace Marivel.Game.House;

/// <summary>Moves the camera over the house: by dragging, with the wheel, and to whatever is to be looked at.</summary>
public sealed partial class WispCameraController : Component
{
    private const float MaxDistanceForTap = 40;
    private const float MaxSecondsForTap = 0.4f;

    private static readonly PerRun<Shared> shared = new(static () => new Shared());

    private (float Min, float Max) focusedLimits;
    private (float Min, float Max) focusedLimitsInPopup;
    private Vector2 startPosition;
    private Vector2 targetPosition;
    private float farthest = float.MaxValue;
    private bool controlCamera = true;
    private bool focusedCamera;
    private bool isCancelled;
    private bool isPinched;
    private Vector2 wantedPosition;
    private Vector2 shownPosition;
    private Vector2 pressPosition;
    private Vector2 lastPosition;
    private double pressTime;

    /// <summary>Whether the wheel and two fingers zoom; tutorials switch it off.</summary>
    public static bool AllowZoom
    {
        get => shared.Value.AllowZoom;
        set => shared.Value.AllowZoom = value;
    }

    /// <summary>Whether dragging moves the camera; tutorials switch it off.</summary>
    public static bool AllowSwipe
    {
        get => shared.Value.AllowSwipe;
        set => shared.Value.AllowSwipe = value;
    }

    /// <summary>Lets an open popup zoom as freely as if there were none.</summary>
    public static bool OverrideZoomInPopup
    {
        get => shared.Value.OverrideZoomInPopup;
        set => shared.Value.OverrideZoomInPopup = value;
    }

    /// <summary>Where the zoom lies between its limits, 0 to 1.</summary>
    public static Signal<float> OnZoomProgress => shared.Value.ZoomProgress;

    public Signal<Vector2> OnStartTouch { get; } = new();

    public Signal<Vector2> OnEndTouch { get; } = new();

    public Signal<Vector2> OnTap { get; } = new();

    public Signal<Vector2> OnSwipe { get; } = new();

    /// <summary>The distance of the fingers before and now.</summary>
    public Signal<Pinch> OnPinch { get; } = new();

    public bool IsTouching { get; private set; }

    /// <summary>What the view stays within, in the house.</summary>
    public SKRect? Bounds { get; init; }

    /// <summary>Half the height of what the player can see from nearby and from afar.</summary>
    public (float Min, float Max) FreeLimits { get; set; } = (4, 7);

    private static Camera Eye => Camera.Main;

    private static bool IsViewLocked => Zell.PopUp.Around.LocksView;

    private static bool IsPopupOpen => Zell.PopUp.IsAnyPopupOpen();

    /// <summary>Looks at a place.</summary>
    /// <param name="zoomOut">As far as the limits allow, and not as near.</param>
    /// <param name="locksCamera">The player can zoom but not move until something else is looked at.</param>
    /// <param name="overrideZoom">Ignores that a popup is open.</param>
    /// <param name="size">Half the height of the view, if the limits don't decide. A locked camera goes no further away.</param>
    public void FocusTarget(Vector2 target, bool zoomOut, bool locksCamera, bool useFocusedLimits, bool overrideZoom, float? size = null)
    {
        controlCamera = !locksCamera;
        focusedCamera = locksCamera;
        var limits = IsPopupOpen && !overrideZoom ? focusedLimitsInPopup : focusedLimits;
        if (zoomOut && !useFocusedLimits)
            Eye.Size = FreeLimits.Max;
        else
            Eye.Size = zoomOut ? limits.Max : limits.Min;
        Eye.Size = size ?? Eye.Size;
        farthest = size ?? float.MaxValue;
        targetPosition = target;
        GoTo(target, 1);
    }

    /// <summary>Gives the camera back to the player.</summary>
    public void ResetFocus()
    {
        controlCamera = true;
        focusedCamera = false;
        Eye.Size = (FreeLimits.Min + FreeLimits.Max) / 2;
        GoTo(Eye.Position with { X = startPosition.X }, 0.1f);
    }

    /// <summary>Zooms to a part of the way between near and far.</summary>
    public void PercentageZoom(float percentage, bool overrideZoom)
    {
        var (min, max) = IsPopupOpen && !overrideZoom ? focusedLimitsInPopup : focusedLimits;
        Eye.Size = float.Lerp(min, max, Math.Clamp(percentage, 0, 1));
    }

    /// <summary>The camera stays where it is for the rest of this drag.</summary>
    public void CancelCamera() => isCancelled = true;

    protected override void OnCreate()
    {
        var narrow = CameraAspectRatioAdjust.SmallerThan16_9;
        focusedLimits = (narrow ? 3 : 2.5f, Eye.Size);
        focusedLimitsInPopup = (narrow ? 5 : 4, Eye.Size);
        startPosition = Eye.Position;
    }

    protected override void OnEnable()
    {
        Pointer.Pinched.Add(Zoom);
        Zell.PopUp.OnSurroundingsChanged.Add(Approach);
    }

    protected override void OnDisable()
    {
        Pointer.Pinched.Remove(Zoom);
        Zell.PopUp.OnSurroundingsChanged.Remove(Approach);
        Eye.LargestSize = float.MaxValue;
    }

    protected override void OnFrame()
    {
        if (Pointer.WentDown && IsTouching)
            End();
        if (Pointer.WentDown && !Pointer.BeganOnControl)
            Begin();
        if (IsTouching && Pointer.Position != lastPosition && (Pointer.IsDown || Pointer.WentUp))
            Swipe();
        if (IsTouching && !Pointer.IsDown)
            End();
        isPinched = false;
        Glide();
    }

    protected override void OnLateFrame()
    {
        if (Bounds is not { } bounds)
            return;
        Eye.LargestSize = controlCamera ? LargestWithin(bounds) : float.MaxValue;
        if (controlCamera)
            StayWithin(bounds);
    }

    private void GoTo(Vector2 place, float seconds)
    {
        gliding = default;
        left = null;
        Eye.StopTweens();
        goal = (place, Eye.Size);
        way = Eye.MoveTo(place, seconds);
    }

    /// <summary>A window that is too flat for a while only shows another part of the house: once it is larger, the view is what it was.</summary>
    private void StayWithin(SKRect bounds)
    {
        var half = new Vector2(Eye.Size * Screen.Size.X / Screen.Size.Y, Eye.Size);
        if (Eye.Position != shownPosition)
            wantedPosition = Eye.Position;
        Eye.Position = shownPosition = Vector2.Clamp(wantedPosition, new Vector2(bounds.Left, bounds.Top) + half, new Vector2(bounds.Right, bounds.Bottom) - half);
    }

    private static float LargestWithin(SKRect bounds)
    {
        const float inside = 0.001f;
        return Math.Min(bounds.Height, bounds.Width * Screen.Size.Y / Screen.Size.X) / 2 - inside;
    }

    private void Begin()
    {
        pressPosition = lastPosition = Pointer.Start;
        pressTime = Time.Game;
        IsTouching = true;
        gliding = default;
        OnStartTouch.Raise(lastPosition);
    }

    private void Swipe()
    {
        var delta = Pointer.Position - lastPosition;
        lastPosition = Pointer.Position;
        // Two fingers have moved it already.
        if (!AllowSwipe || IsViewLocked || isPinched)
            return;
        OnSwipe.Raise(delta);
        if (!controlCamera || isCancelled)
            return;
        Eye.StopTweens();
        // The house stays under the pointer.
        Eye.Position -= new Vector2(delta.X, -delta.Y) / Eye.Zoom;
    }

    private void End()
    {
        if (Pointer.WentUp && Time.Game - pressTime <= MaxSecondsForTap && Vector2.Distance(pressPosition, Pointer.Position) <= MaxDistanceForTap)
            OnTap.Raise(Pointer.Position);
        OnEndTouch.Raise(Pointer.Position);
        IsTouching = isCancelled = false;
    }
}
