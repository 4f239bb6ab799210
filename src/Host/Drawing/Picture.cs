namespace Marivel.Host;

/// <summary>An image that is loaded or painted when first drawn. Its size is known before.</summary>
/// <param name="name">For the log.</param>
/// <param name="size">In pixels.</param>
/// <param name="load">Makes the image, on any thread.</param>
/// <param name="pivot">The pixel that lies on the object's place, from the top left.</param>
/// <param name="pixelsPerUnit">Pixels for one unit of the space it is shown in.</param>
public sealed class Picture(string name, SKSizeI size, Func<SKImage> load, SKPoint pivot = default, float pixelsPerUnit = 216)
{
    public string Name { get; } = name;

    public SKSizeI Size { get; } = size;

    public SKPoint Pivot { get; } = pivot;

    public float PixelsPerUnit { get; } = pixelsPerUnit;

    /// <summary>Whether the frame that first shows it waits for it, instead of leaving its place empty.</summary>
    public bool IsNeededAtOnce { get; init; }

    internal Func<SKImage> Load { get; } = load;

    public override string ToString() => Name;
}
