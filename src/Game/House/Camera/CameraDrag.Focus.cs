/*
 * Turns the story's camera to a place and back, either at once through Move or over time through
 * MoveSmoothly. Every focus first goes through Begin, which stores its settings and the present
 * position; the resets read both through Before. FOV and Position are always written in that
 * order, because the angle decides the bounds to which the position is clamped. While a tween
 * runs, Moving is true and the drag handlers and the rolling on in the other half of the class do
 * nothing.
 */
using Marivel.Core.Tweening;
using Tween = Marivel.Core.Tweening.Tween;

namespace Marivel.Game.House;

/// <summary>Looks at somebody, at once or over time, and back again.</summary>
public sealed partial class CameraDrag
{
    private Tween? smoothMovement;
    private FocusSettings? lastFocus;
    private Vector2 positionBeforeFocus;
    private bool processingFocus;

    /// <summary>The camera is on its way; it can't be dragged meanwhile.</summary>
    public bool Moving => smoothMovement is { CurrentState: not Tween.State.Stopped };

    public bool Focusing => Moving && !ResettingFocus;

    public bool ResettingFocus { get; private set; }

    /// <summary>Somebody holds the camera until it is reset.</summary>
    public bool ProcessingFocus
    {
        get => processingFocus;
        set
        {
            if (processingFocus == value)
                return;
            Log.Error($"Processing Focus Changed to {value}");
            processingFocus = value;
        }
    }

    /// <summary>The angle of the view, in degrees.</summary>
    public float FOV
    {
        get;
        set
        {
            // Without a scene only the number is kept; size and bounds follow once the angle is
            // set with Settings present.
            field = value;
            if (Settings is null)
                return;
            Camera.Size = Settings.SizeAt(value);
            movementBounds = Settings.GetBoundsForCamera(Camera);
        }
    }

    /// <summary>
    /// Takes the target only on the chosen axes: with X alone, (1, 2) and target (5, 6) give (5,
    /// 2). Z has no effect here.
    /// </summary>
    public static Vector2 ValidateTargetPosition(FocusAxis axes, Vector2 current, Vector2 target) =>
        new(axes.HasFlag(FocusAxis.X) ? target.X : current.X, axes.HasFlag(FocusAxis.Y) ? target.Y : current.Y);

    /// <summary>Remembers where to return to.</summary>
    public void UpdateStateToCurrentState() => positionBeforeFocus = Position;

    public void Focus(FocusSettings settings, Vector2 place, bool modifyProcessing)
    {
        // Must come before the move, or the place to return to would be the focused one. Two
        // focuses in a row leave the start of the second as that place.
        Begin(settings, modifyProcessing);
        Move(settings.FOV, Target(settings, place));
    }

    public void FocusSmoothly(FocusSettings settings, Vector2 place, bool modifyProcessing = false, Action? onFinish = null)
    {
        Begin(settings, modifyProcessing);
        ResettingFocus = false;
        MoveSmoothly(settings.FOV, Target(settings, place), settings.TimeIn(Settings), settings.EaseIn(Settings), onFinish);
    }

    /// <summary>Lets go of the camera where it is.</summary>
    public void ResetStateWithoutMove() => ProcessingFocus = false;

    public void ResetToStateBeforeFocus(FocusAxis? axes = null)
    {
        ProcessingFocus = false;
        Move(Settings?.FOV ?? 0, Before(axes));
    }

    public void ResetToStateBeforeFocusSmoothly(FocusAxis? axes = null, Action? onFinish = null)
    {
        ResettingFocus = true;
        // An angle of 0 and the defaults take time and easing from the scene; without a scene the
        // time is 0.
        var usual = new FocusSettings(0);
        MoveSmoothly(Settings?.FOV ?? 0, Before(axes), usual.TimeIn(Settings), usual.EaseIn(Settings), () =>
        {
            // Released before the callback, so that a focus started there can hold the camera
            // again.
            ProcessingFocus = false;
            onFinish?.Invoke();
        });
    }

    public void Move(float fov, Vector2 place)
    {
        // A tween still running would write over the angle and position set here.
        StopMoving();
        FOV = Angle(fov);
        Position = place;
    }

    /// <summary>The next scene is seen by another camera.</summary>
    protected override void OnDisable() => StopMoving();

    private void Begin(FocusSettings settings, bool modifyProcessing)
    {
        lastFocus = settings;
        UpdateStateToCurrentState();
        if (modifyProcessing)
            ProcessingFocus = true;
    }

    private void MoveSmoothly(float fov, Vector2 place, float seconds, Easing ease, Action? onFinish)
    {
        // The starting values are taken once, since each step changes FOV and Position themselves.
        var (fromAngle, toAngle, from) = (FOV, Angle(fov), Position);
        smoothMovement = TweenManager.Create(
            new Tween.Config(Owner, nameof(CameraDrag), 0, 1, seconds),
            ease,
            way =>
            {
                FOV = float.Lerp(fromAngle, toAngle, way.Value);
                Position = Vector2.Lerp(from, place, way.Value);
            },
            _ =>
            {
                ResettingFocus = false;
                onFinish?.Invoke();
            });
    }

    private void StopMoving()
    {
        smoothMovement?.Stop(Tween.StopAction.DoNothing);
        ResettingFocus = false;
    }

    /// <summary>
    /// Anything under 0.1 degrees means no change: at 40, an angle of 0 gives 40 and 30 gives 30.
    /// </summary>
    private float Angle(float fov) => MathF.Abs(fov) < 0.1f ? FOV : fov;

    private Vector2 Target(FocusSettings settings, Vector2 place) => ValidateTargetPosition(settings.PositionAxis, Position, place + settings.Offset);

    /// <summary>
    /// The caller's axes come first, then those of the last focus, then all of them.
    /// </summary>
    private Vector2 Before(FocusAxis? axes) => ValidateTargetPosition(axes ?? lastFocus?.PositionResetAxis ?? FocusAxis.Everything, Position, positionBeforeFocus);
}
