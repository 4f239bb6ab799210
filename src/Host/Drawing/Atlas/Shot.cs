namespace Marivel.Host;

/// <summary>A picture that is ready to be drawn: an image and the part of it that shows the picture.</summary>
internal sealed record Shot(SKImage Image, SKRect Area, AlphaMap Alpha, AtlasPage? Page) : IDisposable
{
    private SKShader? pattern;
    private SKSizeI patternSize;

    /// <summary>The image that holds the picture now; a page is taken anew whenever it grows.</summary>
    public SKImage Image { get; set; } = Image;

    /// <summary>Pixels of the image for one of the picture.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Whether one of its pixels is one of the target's.</summary>
    public bool IsExact { get; init; }

    /// <summary>When it was last drawn, on the atlas's clock.</summary>
    public double LastUse { get; set; }

    public byte AlphaAt(int x, int y) => Alpha.At(x, y);

    /// <summary>Covers everything with copies of the picture. Each has about as many pixels as are seen of it: that is drawn fastest.</summary>
    public (SKShader Shader, SKSizeI Size) Pattern(Atlas atlas, SKSize seen)
    {
        var size = new SKSizeI(Math.Clamp((int)MathF.Ceiling(seen.Width), 1, (int)Area.Width), Math.Clamp((int)MathF.Ceiling(seen.Height), 1, (int)Area.Height));
        if (pattern is not null && IsFine(patternSize.Width, size.Width) && IsFine(patternSize.Height, size.Height))
            return (pattern, patternSize);
        Dispose();
        using var surface = atlas.NewSurface(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(Image, Area, SKRect.Create(size.Width, size.Height), Pen.Smooth);
        using var alone = surface.Snapshot();
        patternSize = size;
        pattern = alone.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear));
        return (pattern, size);
    }

    /// <summary>Frees what was made of the picture. The garbage collector can't: on its thread, the GPU's memory would stay taken for ever.</summary>
    public void Dispose()
    {
        pattern?.Dispose();
        pattern = null;
    }

    /// <summary>Whether pixels can be drawn as so many others without losing any.</summary>
    private static bool IsFine(int has, int seen) => has >= seen && has <= 2 * seen;
}
