namespace Marivel.Game.Debug;

/// <summary>Draws lines over everything for one frame, between places of the interface.</summary>
public static class Drawing
{
    /// <summary>From the corner where it begins to the one across.</summary>
    public static void DrawLine(SKRect rect, SKColor? color = null, float width = 1) => DrawLine(new(rect.Left, rect.Top), new(rect.Right, rect.Bottom), color, width);

    /// <param name="color">White, if none is given.</param>
    public static void DrawLine(Vector2 pointA, Vector2 pointB, SKColor? color = null, float width = 1) =>
        DebugLines.Add(Camera.Main.HousePoint(pointA), Camera.Main.HousePoint(pointB), color ?? SKColors.White, width: width);
}
