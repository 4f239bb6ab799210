using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Lets the house behind a screen fade out of focus. It shows the moment at which it was switched on.</summary>
public sealed class SoftFocus : Control
{
    /// <summary>So few pixels, made larger, are most of the blur.</summary>
    private const int High = 180;

    private const float Blur = 2.2f;

    /// <summary>How long it looks again for what was still being loaded, as after a screen that hid the house.</summary>
    private const float MostSeconds = 3;

    private static readonly SKSamplingOptions smooth = new(SKCubicResampler.Mitchell);
    private SKImage? image;
    private bool isWhole;
    private float waited;

    /// <summary>Falls on all that is seen, as dusk would.</summary>
    public SKColor Dusk { get; init; } = SKColors.White;

    public SoftFocus()
        : base("SoftFocus")
    {
        Place = Place.Fill;
        BlocksTouches = false;
        this.With(new Looking(this));
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        waited = 0;
        Look();
    }

    protected override void Draw(Pen pen)
    {
        if (image is null)
            return;
        pen.Canvas.DrawImage(image, SKRect.Create(image.Width, image.Height), SKRect.Create(Size.X, Size.Y), smooth, pen.Brush(SKColors.White));
        pen.Hide(SKRect.Create(Size.X, Size.Y));
    }

    private void Look()
    {
        image?.Dispose();
        image = IsActive ? Take(Dusk, out isWhole) : null;
    }

    private static SKImage Take(SKColor dusk, out bool isWhole)
    {
        var size = new SKSizeI((int)(High * Screen.Size.X / Screen.Size.Y), High);
        using var sharp = Camera.Main.Glimpse(size, out isWhole);
        return Paper.Draw(size.Width, size.Height, canvas =>
        {
            using var filter = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { ImageFilter = filter };
            canvas.Clear(Camera.Main.Background);
            canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
            canvas.DrawColor(Palette.Lilac.Fade(0.16f), SKBlendMode.SrcOver);
            canvas.DrawColor(dusk, SKBlendMode.Multiply);
        });
    }

    private sealed class Looking(SoftFocus focus) : Component
    {
        protected override void OnFrame()
        {
            if (focus.isWhole || focus.waited > MostSeconds)
                return;
            focus.waited += Time.UnscaledDelta;
            focus.Look();
        }
    }
}
