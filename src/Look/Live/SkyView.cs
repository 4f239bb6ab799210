using Marivel.Host;

namespace Marivel.Look;

/// <summary>The sky with sun or moon, stars and drifting clouds.</summary>
internal sealed class SkyView : Visual
{
    private const float Left = -40, Right = 40, Horizon = 4.2f, Top = 12.5f, Highest = 30;
    private const float DriftSeconds = 900;

    private static readonly (float X, float Y, float Size)[] clouds =
        [(-7.1f, 8f, 2.6f), (-4f, 9.2f, 1.7f), (4.6f, 9f, 2.3f), (7.8f, 7.6f, 2.9f), (-8.9f, 6.6f, 1.5f), (-13.5f, 8.6f, 2.4f), (12.4f, 8.8f, 2f), (0.6f, 10.6f, 2.1f), (16f, 7.4f, 2.6f), (-17f, 7.2f, 2.8f)];

    private static readonly SKPoint[] stars = [.. Scatter()];

    private readonly SKPaint ground = new() { IsDither = true };
    private readonly SKPaint glow = new() { IsDither = true };
    private readonly SKPaint star = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeWidth = 0.03f };
    private readonly Picture cloud = new("cloud", new SKSizeI(340, 240), Cloud, new SKPoint(170, 120), 100);

    public SkyView()
        : base("Sky") => Touchable = false;

    public float Clouds { get; set; }

    public Daylight Light
    {
        get;
        set
        {
            field = value;
            ground.Shader?.Dispose();
            ground.Shader = SKShader.CreateLinearGradient(new(0, Top), new(0, Horizon), [value.High, value.Middle, value.Low], SKShaderTileMode.Clamp);
            glow.Shader?.Dispose();
            var sun = value.Stars > 0.5f ? new SKColor(0xF4, 0xF0, 0xFF, 110) : new SKColor(0xFF, 0xF5, 0xD0, 220);
            glow.Shader = SKShader.CreateRadialGradient(SunPlace, 4.2f, [sun, sun.Fade(0.45f), sun.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        }
    }

    private static SKPoint SunPlace => new(-8.1f, 8.65f);

    protected override void Draw(Pen pen)
    {
        pen.Canvas.DrawRect(new SKRect(Left, Horizon - 1, Right, Highest), ground);
        if (Light.Stars > 0.05f)
        {
            star.Color = new SKColor(0xFF, 0xF8, 0xE0, (byte)(230 * Light.Stars * (1 - Clouds)));
            pen.Canvas.DrawPoints(SKPointMode.Points, stars, star);
        }
        if (Clouds < 0.7f)
            pen.Canvas.DrawCircle(SunPlace, 4.2f, glow);
        var drift = (float)(Time.Game % DriftSeconds / DriftSeconds) * (Right - Left);
        var shown = 5 + (int)(Clouds * (clouds.Length - 5));
        for (var i = 0; i < clouds.Length; i++)
        {
            // On clear days half of them stay, so that the sky is never empty.
            if (i >= shown && i % 2 == 0)
                continue;
            var (x, y, size) = clouds[i];
            x = Left + (x - Left + drift) % (Right - Left);
            pen.Canvas.Save();
            pen.Canvas.Translate(x, y);
            pen.Canvas.Scale(size / 300, -size / 300);
            pen.Draw(cloud, SKRect.Create(-170, -120, 340, 240), Light.Light);
            pen.Canvas.Restore();
        }
    }

    private static SKImage Cloud(float scale) => Paper.Draw((int)MathF.Ceiling(340 * scale), (int)MathF.Ceiling(240 * scale), canvas =>
    {
        canvas.Scale(scale);
        canvas.Fill(Shapes.Cloud(170, 120, 300), SKColors.White, new(0xE6, 0xF2, 0xFB));
    });

    private static IEnumerable<SKPoint> Scatter()
    {
        var random = new Random(5);
        for (var i = 0; i < 420; i++)
            yield return new SKPoint(-22 + 44 * random.NextSingle(), 6.4f + 9 * random.NextSingle());
    }
}
