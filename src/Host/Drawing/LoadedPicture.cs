namespace Marivel.Host;

/// <summary>A picture's pixels, decoded and ready for the main thread.</summary>
internal sealed class LoadedPicture
{
    public LoadedPicture(SKImage image)
    {
        Image = image.ToMemory();
        Alpha = new AlphaMap(Image);
    }

    public SKImage Image { get; }

    public AlphaMap Alpha { get; }

    /// <summary>The picture on no page.</summary>
    public Shot Alone => new(Image, SKRect.Create(Image.Width, Image.Height), Alpha, null);
}

internal static class Images
{
    /// <summary>The same image decoded and off the GPU. The one given is given up.</summary>
    public static SKImage ToMemory(this SKImage image)
    {
        var pixels = image.ToRasterImage(ensurePixelData: true);
        if (pixels != image)
            image.Dispose();
        return pixels;
    }
}

/// <summary>How solid a picture is at each point, to find what the pointer hits. Every second pixel is enough for that.</summary>
internal sealed class AlphaMap
{
    private readonly byte[] values;
    private readonly int width;

    public AlphaMap(SKImage image)
    {
        width = (image.Width + 1) / 2;
        values = new byte[width * ((image.Height + 1) / 2)];
        var row = new byte[image.Width];
        for (var y = 0; y < image.Height; y += 2)
        {
            unsafe
            {
                fixed (byte* pixels = row)
                    image.ReadPixels(new SKImageInfo(image.Width, 1, SKColorType.Alpha8), (nint)pixels, image.Width, 0, y);
            }
            for (var x = 0; x < image.Width; x += 2)
                values[y / 2 * width + x / 2] = row[x];
        }
    }

    public byte At(int x, int y) => values[y / 2 * width + x / 2];
}
