using System.Buffers;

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
        var (wide, high) = (image.Width, image.Height);
        width = (wide + 1) / 2;
        values = new byte[width * ((high + 1) / 2)];
        var all = ArrayPool<byte>.Shared.Rent(wide * high);
        unsafe
        {
            fixed (byte* pixels = all)
                image.ReadPixels(new SKImageInfo(wide, high, SKColorType.Alpha8), (nint)pixels, wide, 0, 0);
        }
        IsSolid = Enumerable.Range(0, high - 1).All(row => !all.AsSpan(row * wide, wide - 1).ContainsAnyExcept((byte)255));
        for (var (i, row) = (0, 0); row < wide * high; row += 2 * wide)
        {
            for (var x = 0; x < wide; x += 2)
                values[i++] = all[row + x];
        }
        ArrayPool<byte>.Shared.Return(all);
    }

    /// <summary>Whether nothing can be seen through it. The last pixels across and down may belong to it only in part.</summary>
    public bool IsSolid { get; }

    public byte At(int x, int y) => values[y / 2 * width + x / 2];
}
