namespace Marivel.Host;

/// <summary>A screen of controls. It fills the window and is one item in the order of what is drawn.</summary>
public sealed class Canvas : Control
{
    private bool isLayingOut;

    public Canvas(string? name = null)
        : base(name) => Layer = SortingLayer.UI;

    /// <summary>The canvas hangs before the house's camera and travels with it.</summary>
    public override Matrix3x2 World => ScreenToWorld;

    /// <summary>Takes a quick picture of all that the window shows, up to this canvas, as <see cref="Camera.Glimpse"/> does of the house.</summary>
    public SKImage Glimpse(SKSizeI pixels, out bool isWhole)
    {
        // The window may have another size since the last frame.
        Run.Current.Stage.Systems.Interface.Layout();
        return Run.Current.Stage.Systems.Renderer.Glimpse(this, pixels, out isWhole);
    }

    internal static Matrix3x2 ScreenToWorld => Matrix3x2.Invert(Camera.Main.ToScreen, out var back) ? back : default;

    internal override void LayoutAll()
    {
        if (isLayingOut)
            return;
        isLayingOut = true;
        try
        {
            // Lists make rows while they are laid out, which asks for another round.
            for (var round = 0; NeedsLayout && round < 5; round++)
                Settle(default, Screen.Size, Screen.RightToLeft);
        }
        finally
        {
            isLayingOut = false;
        }
    }
}
