namespace Marivel.Host;

/// <summary>Pictures that the player took, as PNG files.</summary>
public static class PictureFile
{
    /// <summary>Across or down, of pictures that others have made.</summary>
    private const int MostPixels = 4096;

    /// <summary>On disk when this returns.</summary>
    public static void Write(string file, SKImage image)
    {
        using var content = Encode(image);
        SafeFile.Write(file, content.AsSpan());
    }

    /// <summary>A picture of the game as PNG.</summary>
    public static SKData Encode(SKImage image)
    {
        using var bitmap = SKBitmap.FromImage(image);
        using var pixels = bitmap.PeekPixels();
        // What is painted is packed smaller so than with all filters and more effort, and in a quarter of the time.
        return pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 3)) ?? throw new IOException("The picture could not be packed.");
    }

    /// <summary>A picture that is read when first drawn, or null and a line in the log if the file is missing or damaged.</summary>
    public static Picture? Open(string file)
    {
        using var codec = File.Exists(file) ? SKCodec.Create(file) : null;
        if (codec is not null)
            return new Picture(Path.GetFileName(file), codec.Info.Size, () => Read(file) ?? throw new InvalidDataException("the file is damaged."));
        Log.Warning($"There is no picture in '{file}'.");
        return null;
    }

    /// <summary>A picture that is decoded when first drawn, or null if this is none or a huge one.</summary>
    public static Picture? Open(string name, byte[] content)
    {
        using var codec = SKCodec.Create(new MemoryStream(content));
        return codec is { Info: { Width: <= MostPixels, Height: <= MostPixels } info }
            ? new Picture(name, info.Size, () => SKImage.FromEncodedData(content) ?? throw new InvalidDataException("the picture is damaged."))
            : null;
    }

    /// <summary>The image at once, or null if the file is missing or damaged.</summary>
    public static SKImage? Read(string file)
    {
        using var bitmap = File.Exists(file) ? SKBitmap.Decode(file) : null;
        bitmap?.SetImmutable();
        return bitmap is null ? null : SKImage.FromBitmap(bitmap);
    }

    /// <summary>The same image no larger than needed, softly scaled.</summary>
    public static SKImage Shrink(this SKImage image, SKSizeI size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Math.Min(image.Width, size.Width), Math.Min(image.Height, size.Height), SKColorType.Rgba8888, SKAlphaType.Premul));
        var into = surface.Canvas.DeviceClipBounds;
        surface.Canvas.DrawImage(image, into, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.Snapshot();
    }

    /// <summary>The same image in another size, each pixel taken from the nearest one.</summary>
    public static SKImage Resample(this SKImage image, int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(image, SKRect.Create(image.Width, image.Height), SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Nearest));
        return surface.Snapshot();
    }
}
