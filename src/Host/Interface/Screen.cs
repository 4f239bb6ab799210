namespace Marivel.Host;

/// <summary>The window in reference units: 1920 × 1080 at 16:9, wider or higher otherwise; y down from the top left.</summary>
public static class Screen
{
    public static Vector2 Reference { get; } = new(1920, 1080);

    public static Vector2 Size => Pixels / PixelsPerUnit;

    public static float PixelsPerUnit => Math.Min(Pixels.X / Reference.X, Pixels.Y / Reference.Y);

    /// <summary>A point of the window, in pixels from its top left, on the screen.</summary>
    public static Vector2 FromPixels(Vector2 pixel) => pixel / PixelsPerUnit;

    public static SKRectI ToPixels(SKRect area) =>
        SKRectI.Round(new SKRect(area.Left * PixelsPerUnit, area.Top * PixelsPerUnit, area.Right * PixelsPerUnit, area.Bottom * PixelsPerUnit));

    /// <summary>Where a touch of the touch list lies on the screen.</summary>
    public static Vector2 FromTouch(Vector2 position) => FromPixels(new Vector2(position.X, Pixels.Y - position.Y));

    /// <summary>How the touch list tells a place on the screen.</summary>
    public static Vector2 ToTouch(Vector2 screen) => new Vector2(screen.X, Size.Y - screen.Y) * PixelsPerUnit;

    /// <summary>Whether screens read from right to left unless they say otherwise.</summary>
    public static bool RightToLeft
    {
        get => Turn.RightToLeft;
        set => Turn.RightToLeft = value;
    }

    /// <summary>The control that keys go to.</summary>
    public static Control? Focus
    {
        get => Turn.Focus;
        set => Turn.Focus = value;
    }

    /// <summary>A control was used with a tap; for its sound.</summary>
    public static Signal<Control> Tapped => Turn.Tapped;

    /// <summary>The drawable area of the window.</summary>
    public static Vector2 Pixels => new(Math.Max(1, Device.Current.Desktop.Pixels.Width), Math.Max(1, Device.Current.Desktop.Pixels.Height));

    /// <summary>Whether all pictures that were to be seen in the last frame were there; else some are still being loaded.</summary>
    public static bool IsComplete => Device.Current.Atlas is { LoadsAtOnce: true } or { Awaited: 0 };

    /// <summary>Takes a picture of what the window shows, interface and all.</summary>
    public static SKImage Photograph() => Run.Current.Stage.Systems.Renderer.Photograph();

    private static InterfaceTurn Turn => Run.Current.Stage.Systems.Interface;
}
