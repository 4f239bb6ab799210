/*
 * Gathers the touch display and the clock on one canvas, whose order of 100 leaves the gallery
 * above them.
 */
namespace Marivel.Game.Debug;

/// <summary>Builds what testers see over everything else.</summary>
internal static class DebugOverlay
{
    public static SceneObject Make() => new Canvas("Testers")
    {
        Layer = SortingLayer.OverUI,
        Order = 100,
        RightToLeft = false,
        Children = { (Control)new PointerInput().Owner, (Control)new TimeDebug().Owner },
    };
}
