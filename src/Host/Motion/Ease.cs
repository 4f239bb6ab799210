namespace Marivel.Host;

/// <summary>Maps progress from 0 to 1 to how far a value has gone; both ends are met exactly.</summary>
public delegate float Easing(float t);

/// <summary>The usual easings.</summary>
public static class Ease
{
    private const float Overshoot = 1.70158f;

    public static float Linear(float t) => t;

    public static float InSine(float t) => 1 - OutSine(1 - t);

    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InQuad(float t) => t * t;

    public static float OutQuad(float t) => 1 - InQuad(1 - t);

    public static float InOutQuad(float t) => InOut(InQuad, t);

    public static float InCubic(float t) => t * t * t;

    public static float OutCubic(float t) => 1 - InCubic(1 - t);

    public static float InOutCubic(float t) => InOut(InCubic, t);

    public static float InQuint(float t) => t * t * t * t * t;

    public static float OutQuint(float t) => 1 - InQuint(1 - t);

    public static float InOutQuint(float t) => InOut(InQuint, t);

    public static float InExpo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));

    public static float OutExpo(float t) => 1 - InExpo(1 - t);

    public static float InOutExpo(float t) => InOut(InExpo, t);

    public static float InBack(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    public static float OutBack(float t) => 1 - InBack(1 - t);

    public static float InOutBack(float t) => InOut(InBack, t);

    public static float InElastic(float t) => 1 - OutElastic(1 - t);

    public static float OutElastic(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f);

    public static float InOutElastic(float t) => InOut(InElastic, t);

    public static float InBounce(float t) => 1 - OutBounce(1 - t);

    public static float OutBounce(float t)
    {
        const float steepness = 7.5625f;
        const float fall = 1 / 2.75f;
        return t switch
        {
            < fall => steepness * t * t,
            < 2 * fall => steepness * Square(t - 1.5f * fall) + 0.75f,
            < 2.5f * fall => steepness * Square(t - 2.25f * fall) + 0.9375f,
            _ => steepness * Square(t - 2.625f * fall) + 0.984375f,
        };
    }

    public static float InOutBounce(float t) => InOut(InBounce, t);

    private static float InOut(Easing half, float t) => t < 0.5f ? half(2 * t) / 2 : 1 - half(2 - 2 * t) / 2;

    private static float Square(float x) => x * x;
}
