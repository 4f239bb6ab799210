/*
 * Offers the curves of EasingCurves under values that join a family bit with a mode bit. All lists
 * the pairs that exist, Functions maps each of them to its curve, and both GetValue methods read
 * that map, as does TweenManager when it is given a member of All.
 */
namespace Marivel.Core.Tweening;

/// <summary>The same curves by family and mode.</summary>
public static class Easings
{
    /// <summary>
    /// Families start at bit 10 and modes end at bit 4, so joining them with | loses nothing: Quad
    /// | In is 16384 + 4 = 16388.
    /// </summary>
    [Flags]
    public enum Type
    {
        Nothing = 0,
        Linear = 1 << 10,
        Quadratic = 1 << 11,
        Spring = 1 << 13,
        Quad = 1 << 14,
        Cubic = 1 << 15,
        Quart = 1 << 16,
        Quint = 1 << 17,
        Sine = 1 << 18,
        Expo = 1 << 19,
        Circ = 1 << 20,
        Bounce = 1 << 21,
        Back = 1 << 22,
        Elastic = 1 << 23,
        /// <summary>
        /// The sum of the family bits above, which leave out bit 12; a new family has to be added
        /// here by hand.
        /// </summary>
        Everything = 16772096,
    }

    [Flags]
    public enum Mode
    {
        Nothing = 0,
        Basic = 2,
        In = 4,
        Out = 8,
        InOut = 16,
        Everything = 30,
    }

    /// <summary>Family and mode in one.</summary>
    public enum All
    {
        Linear = Type.Linear | Mode.Basic,
        Quadratic = Type.Quadratic | Mode.Basic,
        Spring = Type.Spring | Mode.Basic,
        EaseInQuad = Type.Quad | Mode.In,
        EaseOutQuad = Type.Quad | Mode.Out,
        EaseInOutQuad = Type.Quad | Mode.InOut,
        EaseInCubic = Type.Cubic | Mode.In,
        EaseOutCubic = Type.Cubic | Mode.Out,
        EaseInOutCubic = Type.Cubic | Mode.InOut,
        EaseInQuart = Type.Quart | Mode.In,
        EaseOutQuart = Type.Quart | Mode.Out,
        EaseInOutQuart = Type.Quart | Mode.InOut,
        EaseInQuint = Type.Quint | Mode.In,
        EaseOutQuint = Type.Quint | Mode.Out,
        EaseInOutQuint = Type.Quint | Mode.InOut,
        EaseInSine = Type.Sine | Mode.In,
        EaseOutSine = Type.Sine | Mode.Out,
        EaseInOutSine = Type.Sine | Mode.InOut,
        EaseInExpo = Type.Expo | Mode.In,
        EaseOutExpo = Type.Expo | Mode.Out,
        EaseInOutExpo = Type.Expo | Mode.InOut,
        EaseInCirc = Type.Circ | Mode.In,
        EaseOutCirc = Type.Circ | Mode.Out,
        EaseInOutCirc = Type.Circ | Mode.InOut,
        EaseInBounce = Type.Bounce | Mode.In,
        EaseOutBounce = Type.Bounce | Mode.Out,
        EaseInOutBounce = Type.Bounce | Mode.InOut,
        EaseInBack = Type.Back | Mode.In,
        EaseOutBack = Type.Back | Mode.Out,
        EaseInOutBack = Type.Back | Mode.InOut,
        EaseInElastic = Type.Elastic | Mode.In,
        EaseOutElastic = Type.Elastic | Mode.Out,
        EaseInOutElastic = Type.Elastic | Mode.InOut,
    }

    /// <summary>
    /// Matches by name, since the numbers differ: EaseInQuad is 16388 here and 4 in
    /// EasingCurves.List. A name missing there makes Enum.Parse throw while the map is built, so
    /// rename in both.
    /// </summary>
    public static IReadOnlyDictionary<All, Easing> Functions { get; } =
        Enum.GetValues<All>().ToDictionary(ease => ease, ease => EasingCurves.GetEaseFunc(Enum.Parse<EasingCurves.List>(ease.ToString()))!);

    /// <summary>
    /// Throws KeyNotFoundException for a value outside All, where the overload below returns -1, as
    /// for Spring | In.
    /// </summary>
    public static float GetValue(All ease, float time) => Functions[ease](time);

    /// <summary>-1 where a family lacks the mode.</summary>
    public static float GetValue(Mode mode, Type type, float time) =>
        Functions.TryGetValue((All)((int)mode | (int)type), out var function) ? function(time) : -1;
}
