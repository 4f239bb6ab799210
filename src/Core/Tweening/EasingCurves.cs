/*
 * Turns a curve's number into a function from progress to eased value. GetEaseFunc uses the number
 * as an index into one table, and GetEaseValue calls what it finds there. Names that this class
 * doesn't declare, such as InQuad, come from the static import.
 */
using static Marivel.Host.Ease;

namespace Marivel.Core.Tweening;

/// <summary>The curves that authored camera moves choose by number.</summary>
public static class EasingCurves
{
    /// <summary>
    /// An entry's position is its number in List: EaseInQuad, the fifth name, is 4 and finds
    /// InQuad. Moving an entry in one of the two alone would give stored numbers another curve.
    /// </summary>
    private static readonly Easing[] functions =
    [
        t => Math.Clamp(t, 0, 1), t => 4 * t * (1 - t), t => t, Spring,
        InQuad, OutQuad, InOutQuad,
        InCubic, OutCubic, InOutCubic,
        InQuart, t => 1 - InQuart(1 - t), t => InOut(InQuart, t),
        InQuint, OutQuint, InOutQuint,
        InSine, OutSine, InOutSine,
        InLeap, t => 1 - InLeap(1 - t), t => InOut(InLeap, t),
        InCirc, t => 1 - InCirc(1 - t), t => InOut(InCirc, t),
        InBounce, OutBounce, InOutBounce,
        InBack, OutBack, t => InOut(InWideBack, t),
        InElastic, OutElastic, InOutElastic,
    ];

    /// <summary>Stored as numbers in authored data.</summary>
    public enum List
    {
        /// <summary>
        /// Quadratic reaches 1 halfway and is back at 0 at the end. Linear clamps its input, while
        /// Clerp passes it through.
        /// </summary>
        Linear, Quadratic, Clerp, Spring,
        EaseInQuad, EaseOutQuad, EaseInOutQuad,
        EaseInCubic, EaseOutCubic, EaseInOutCubic,
        EaseInQuart, EaseOutQuart, EaseInOutQuart,
        EaseInQuint, EaseOutQuint, EaseInOutQuint,
        EaseInSine, EaseOutSine, EaseInOutSine,
        EaseInExpo, EaseOutExpo, EaseInOutExpo,
        EaseInCirc, EaseOutCirc, EaseInOutCirc,
        EaseInBounce, EaseOutBounce, EaseInOutBounce,
        EaseInBack, EaseOutBack, EaseInOutBack,
        EaseInElastic, EaseOutElastic, EaseInOutElastic,
    }

    /// <summary>0 for a number that is no curve's.</summary>
    public static float GetEaseValue(List ease, float value) => GetEaseFunc(ease)?.Invoke(value) ?? 0;

    /// <summary>Null for a number that is no curve's.</summary>
    public static Easing? GetEaseFunc(List ease) => (int)ease >= 0 && (int)ease < functions.Length ? functions[(int)ease] : null;

    /// <summary>A shake that begins and ends at rest.</summary>
    public static float ComputePunch(float amplitude, float value) =>
        value is 0 or 1 ? 0 : amplitude * MathF.Pow(2, -10 * value) * MathF.Sin(value * MathF.Tau / 0.3f);

    private static float Spring(float t)
    {
        // Past 1, the power below would have a negative base and give NaN.
        t = Math.Clamp(t, 0, 1);
        return (t + MathF.Sin(MathF.PI * t * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f)) * (1 + 1.2f * (1 - t));
    }

    private static float InQuart(float t) => t * t * t * t;

    /// <summary>Starts a trace above 0, as camera moves were timed with.</summary>
    private static float InLeap(float t) => MathF.Pow(2, 10 * (t - 1));

    private static float InCirc(float t) => 1 - MathF.Sqrt(1 - t * t);

    private static float InWideBack(float t) => t * t * (3.5949094f * t - 2.5949094f);

    /// <summary>
    /// Plays the curve at double speed and half height, then the same mirrored. With InQuart, 0.25
    /// gives 0.0625 / 2 = 0.03125 and 0.75 gives 0.96875. The parts meet at 0.5 only if half(1) is
    /// 1.
    /// </summary>
    private static float InOut(Easing half, float t) => t < 0.5f ? half(2 * t) / 2 : 1 - half(2 - 2 * t) / 2;
}
