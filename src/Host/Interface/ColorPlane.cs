namespace Marivel.Host;

/// <summary>A plain ground of one colour, or of two that blend from top to bottom.</summary>
public sealed class ColorPlane(SKColor top, SKColor? bottom = null, string? name = null) : Control(name)
{
    private readonly SKPaint paint = new();
    private (SKColor Top, SKColor Bottom, float Height) painted;

    public SKColor Top { get; set; } = top;

    public SKColor Bottom { get; set; } = bottom ?? top;

    protected internal override bool Covers(Vector2 point) => IsInside(point);

    protected internal override void Draw(Pen pen)
    {
        if (painted != (Top, Bottom, Size.Y))
        {
            painted = (Top, Bottom, Size.Y);
            paint.Shader?.Dispose();
            paint.Shader = Top == Bottom ? null : SKShader.CreateLinearGradient(default, new SKPoint(0, Size.Y), [Top, Bottom], SKShaderTileMode.Clamp);
        }
        var opacity = (byte)(255 * pen.Opacity + 0.5f);
        paint.Color = Top == Bottom ? Top.WithAlpha((byte)(Top.Alpha * pen.Opacity)) : SKColors.White.WithAlpha(opacity);
        pen.Canvas.DrawRect(0, 0, Size.X, Size.Y, paint);
        if (Top.Alpha == 255 && Bottom.Alpha == 255)
            pen.Hide(SKRect.Create(Size.X, Size.Y));
    }
}
