using Marivel.Core.Tweening;

namespace Marivel.Game.House;

[Flags]
public enum FocusAxis
{
    X = 1,
    Y = 2,
    Z = 4,
    Everything = 7,
}

/// <summary>How the story's camera looks at somebody.</summary>
/// <param name="FOV">The angle of the view; 0 keeps it.</param>
public sealed record FocusSettings(float FOV)
{
    /// <summary>Takes the seconds that the scene gives; otherwise <see cref="OwnTime"/>.</summary>
    public bool UseTimeFromCameraData { get; init; } = true;

    public float OwnTime { get; init; }

    /// <summary>Takes the easing that the scene gives; otherwise its own.</summary>
    public bool UseTimeCurveModifierFromCameraData { get; init; } = true;

    /// <summary>Overrules the easing.</summary>
    public Easing? TimeCurveModifier { get; init; }

    public EasingCurves.List OwnEase { get; init; }

    /// <summary>In which directions the camera follows.</summary>
    public FocusAxis PositionAxis { get; init; } = FocusAxis.X;

    public Vector2 Offset { get; init; }

    /// <summary>In which directions it returns afterwards.</summary>
    public FocusAxis PositionResetAxis { get; init; } = FocusAxis.Everything;

    public float TimeIn(CameraSettings? scene) => UseTimeFromCameraData ? scene?.FocusTime ?? 0 : OwnTime;

    public Easing EaseIn(CameraSettings? scene)
    {
        var ease = UseTimeCurveModifierFromCameraData ? scene?.FocusTimeEaseModifier ?? default : OwnEase;
        return (UseTimeCurveModifierFromCameraData ? null : TimeCurveModifier) ?? (t => EasingCurves.GetEaseValue(ease, t));
    }
}
