namespace Marivel.Host;

/// <summary>What visuals draw with: the canvas, already in the object's own space, and what their parents add.</summary>
public sealed class Pen(SKCanvas canvas)
{
    public SKCanvas Canvas { get; } = canvas;

    /// <summary>The opacity of all groups around, 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Pixels of the target for one unit of the space drawn in.</summary>
    public float PixelsPerUnit { get; set; } = 1;
}
