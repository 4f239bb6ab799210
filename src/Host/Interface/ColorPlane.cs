namespace Marivel.Host;

/// <summary>A plain ground of one colour, or of two that blend from top to bottom.</summary>
public sealed class ColorPlane(SKColor top, SKColor? bottom = null, string? name = null) : Control(name)
{
    /// <summary>As many as two colours can have between them.</summary>
    private const int Shades = 256;

    private readonly SKPaint paint = new();
    private (SKColor Top, SKColor Bottom, float Height) painted;

    public SKColor Top { get; set; } = top;

    public SKColor Bottom { get; set; } = bottom ?? top;

    private bool IsOpaque => Top.Alpha == 255 && Bottom.Alpha == 255;

    protected internal override bool Covers(Vector2 point) => IsInside(point);

    protected internal override void Draw(Pen pen)
    {
        if (painted != (Top, Bottom, Size.Y))
        {
            painted = (Top, Bottom, Size.Y);
            paint.Shader?.Dispose();
            paint.Shader = Top == Bottom ? null : Blend();
        }
        var opacity = (byte)(255 * pen.Opacity + 0.5f);
        paint.Color = Top == Bottom ? Top.WithAlpha((byte)(Top.Alpha * pen.Opacity)) : SKColors.White.WithAlpha(opacity);
        pen.Canvas.DrawRect(0, 0, Size.X, Size.Y, paint);
        if (IsOpaque)
            pen.Hide(SKRect.Create(Size.X, Size.Y));
    }

    /// <summary>A column of all shades, drawn as wide and high as it takes. Reckoning the gradient for each pixel would take OpenGL in software three times as long.</summary>
    private SKShader Blend()
    {
        using var column = SKSurface.Create(new SKImageInfo(1, Shades, SKColorType.Rgba8888, IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        using var gradient = SKShader.CreateLinearGradient(default, new SKPoint(0, Shades), [Top, Bottom], SKShaderTileMode.Clamp);
        using var brush = new SKPaint { Shader = gradient };
        column.Canvas.DrawPaint(brush);
        using var image = column.Snapshot();
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKSamplingOptions.Default, SKMatrix.CreateScale(1, Size.Y / Shades));
    }
}
