using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Lets what is behind a screen fade out of focus. It shows the moment at which it was switched on.</summary>
public sealed class SoftFocus : Control
{
    /// <summary>So few pixels, made larger, are most of the blur.</summary>
    private const int High = 216;

    private const float Blur = 2;

    /// <summary>How long it looks again for what was still being loaded, as after a screen that hid the house.</summary>
    private const float MostSeconds = 3;

    private static readonly SKSamplingOptions smooth = new(SKCubicResampler.Mitchell);
    private SKImage? image;
    private Vector2 window;
    private bool isWhole;
    private float waited;

    public SoftFocus()
        : base("SoftFocus")
    {
        Place = Place.Fill;
        BlocksTouches = false;
        this.With(new Looking(this));
    }

    /// <summary>Falls on all that is seen, as dusk would; less of it where it is dark already.</summary>
    public SKColor Dusk { get; set; } = new(0xEE, 0xE6, 0xF8);

    /// <summary>The screen that stands before it. Then all is seen that the window shows behind that; else the house alone.</summary>
    public Control? Front { get; set; }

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

    /// <summary>Shows this moment instead.</summary>
    public void Look()
    {
        image?.Dispose();
        image = IsActive ? Take() : null;
    }

    private SKImage Take()
    {
        window = Screen.Size;
        using var sharp = Glimpse(new SKSizeI((int)(High * window.X / window.Y), High));
        return Paper.Draw(sharp.Width, sharp.Height, canvas =>
        {
            using var filter = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { ImageFilter = filter };
            canvas.Clear(Camera.Main.Background);
            canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
            canvas.DrawColor(Dusk.Mix(SKColors.White, Brightness.Now.Night * 0.7f), SKBlendMode.Multiply);
        });
    }

    private SKImage Glimpse(SKSizeI pixels)
    {
        if (Front is not { Canvas: { } canvas } front)
            return Camera.Main.Glimpse(pixels, out isWhole);
        var opacity = front.Opacity;
        front.Opacity = 0;
        var seen = canvas.Glimpse(pixels, out isWhole);
        front.Opacity = opacity;
        return seen;
    }

    private sealed class Looking(SoftFocus focus) : Component
    {
        protected override void OnFrame()
        {
            var isLoading = !focus.isWhole && focus.waited < MostSeconds;
            if (isLoading)
                focus.waited += Time.UnscaledDelta;
            if (isLoading || focus.window != Screen.Size)
                focus.Look();
        }
    }
}
