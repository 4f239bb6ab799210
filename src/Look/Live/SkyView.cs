using Marivel.Host;

namespace Marivel.Look;

/// <summary>The air from the horizon up, with the sun's glow and faint stars.</summary>
internal sealed class SkyView : Visual
{
    private const float Left = -40, Right = 40, Horizon = 4.2f, Top = 12.5f, Highest = 30, SunRadius = 4.2f;

    private static readonly SKPoint sunPlace = new(-8.1f, 8.65f);
    private static readonly SKPoint[] stars = [.. Scatter()];

    private readonly SKPaint ground = new() { IsDither = true };
    private readonly SKPaint glow = new() { IsDither = true };
    private readonly SKPaint star = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeWidth = 0.03f };

    public SkyView()
        : base("Sky") => Touchable = false;

    /// <param name="clouds">How covered it is, 0 to 1.</param>
    public void Show(Daylight light, float clouds)
    {
        ground.Shader?.Dispose();
        ground.Shader = SKShader.CreateLinearGradient(new(0, Top), new(0, Horizon), [light.High, light.Middle, light.Low], SKShaderTileMode.Clamp);
        glow.Shader?.Dispose();
        var sun = new SKColor(0xFF, 0xF5, 0xD0, (byte)(clouds < 0.7f ? 220 * (1 - light.Stars) : 0));
        glow.Shader = SKShader.CreateRadialGradient(sunPlace, SunRadius, [sun, sun.Fade(0.45f), sun.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        star.Color = new SKColor(0xFF, 0xF8, 0xE0, (byte)(230 * light.Stars * (1 - clouds)));
    }

    protected override void Draw(Pen pen)
    {
        pen.Canvas.DrawRect(new SKRect(Left, Horizon - 1, Right, Highest), ground);
        if (star.Color.Alpha > 0)
            pen.Canvas.DrawPoints(SKPointMode.Points, stars, star);
        pen.Canvas.DrawCircle(sunPlace, SunRadius, glow);
    }

    private static IEnumerable<SKPoint> Scatter()
    {
        var random = new Random(5);
        for (var i = 0; i < 420; i++)
            yield return new SKPoint(-22 + 44 * random.NextSingle(), 6.4f + 9 * random.NextSingle());
    }
}
