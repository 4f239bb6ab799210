using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Lets the house behind a screen fade out of focus. It shows the moment at which it was switched on.</summary>
public sealed class SoftFocus : Control
{
    /// <summary>So few pixels, made larger, are most of the blur.</summary>
    private const int High = 180;

    private const float Blur = 2.2f;
    private static readonly SKSamplingOptions smooth = new(SKCubicResampler.Mitchell);
    private SKImage? image;

    public SoftFocus()
        : base("SoftFocus")
    {
        Place = Host.Place.Fill;
        BlocksTouches = false;
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        image?.Dispose();
        image = IsActive ? Take() : null;
    }

    protected override void Draw(Pen pen)
    {
        if (image is null)
            return;
        pen.Canvas.DrawImage(image, SKRect.Create(image.Width, image.Height), SKRect.Create(Size.X, Size.Y), smooth, pen.Brush(SKColors.White));
        pen.Hide(SKRect.Create(Size.X, Size.Y));
    }

    private static SKImage Take()
    {
        var size = new SKSizeI((int)(High * Screen.Size.X / Screen.Size.Y), High);
        using var sharp = Camera.Main.Glimpse(size);
        return Paper.Draw(size.Width, size.Height, canvas =>
        {
            using var filter = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { ImageFilter = filter };
            canvas.Clear(Camera.Main.Background);
            canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
            canvas.DrawColor(Palette.Lilac.Fade(0.16f), SKBlendMode.SrcOver);
        });
    }
}
