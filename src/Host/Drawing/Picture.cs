namespace Marivel.Host;

/// <summary>An image that is loaded or painted when first drawn. Its size is known before.</summary>
public sealed class Picture
{
    /// <param name="size">In pixels.</param>
    /// <param name="pivot">The pixel that lies on the object's place, from the top left.</param>
    public Picture(string name, SKSizeI size, Func<SKImage> load, SKPoint pivot = default, float pixelsPerUnit = 216)
    {
        Name = name;
        Size = size;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        Load = load;
    }

    public string Name { get; }

    public SKSizeI Size { get; }

    public SKPoint Pivot { get; }

    /// <summary>Pixels for one unit of the house.</summary>
    public float PixelsPerUnit { get; }

    internal Func<SKImage> Load { get; }
}
