/*
 * Fits the main camera's size to the window's shape, so that a narrower window shows more height.
 * UpdateSize stores the result of SizeFor both in the camera and in the shared Fitted.
 * SmallerThan16_9 reads only that stored size.
 */
namespace Marivel.Game.House;

/// <summary>Lets the camera see more where the window is narrower than the scene was laid out for.</summary>
public sealed class CameraAspectRatioAdjust : Component
{
    private const float TargetAspectRatio = 16 / 9f;
    private const float TargetSize = 5;
    private const float MaxSize = 5.5f;
    private const float DegreesToRadians = MathF.PI / 180;

    private static readonly PerRun<Fitted> fitted = new(static () => new Fitted());

    /// <summary>Whether the last fit chose another size than the usual one.</summary>
    public static bool SmallerThan16_9 => Math.Abs(fitted.Value.Size - TargetSize) > 0.1f;

    protected override int Order => -10;

    public static void UpdateSize() => Camera.Main.Size = fitted.Value.Size = SizeFor(Screen.Size.X / Screen.Size.Y);

    /// <summary>
    /// Below 16:9 the usual width is kept as far as MaxSize allows: at 1.7, size 5 becomes about
    /// 8.88 across and 5.23 back, while at 1.6 about 5.55 is cut to 5.5.
    /// </summary>
    public static float SizeFor(float aspect) => aspect < TargetAspectRatio
        ? Math.Clamp(HorizontalSizeToVerticalSize(VerticalSizeToHorizontalSize(TargetSize, TargetAspectRatio), aspect), TargetSize, MaxSize)
        : TargetSize;

    public static float VerticalSizeToHorizontalSize(float verticalFOV, float aspectRatio) =>
        2 * MathF.Atan(MathF.Tan(verticalFOV * DegreesToRadians / 2) * aspectRatio) / DegreesToRadians;

    public static float HorizontalSizeToVerticalSize(float horizontalFOV, float aspectRatio) =>
        2 * MathF.Atan(MathF.Tan(horizontalFOV * DegreesToRadians / 2) / aspectRatio) / DegreesToRadians;

    protected override void OnCreate() => UpdateSize();

    private sealed class Fitted
    {
        /// <summary>
        /// Stays 0 until UpdateSize has run, which makes SmallerThan16_9 true until then.
        /// </summary>
        public float Size { get; set; }
    }
}
