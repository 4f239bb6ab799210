namespace Marivel.Host;

/// <summary>A picture that is ready to be drawn: an image and the part of it that shows the picture.</summary>
internal sealed record Shot(SKImage Image, SKRect Area, AlphaMap Alpha, AtlasPage? Page) : IDisposable
{
    private SKShader? pattern;

    /// <summary>The image that holds the picture now; a page is taken anew whenever it grows.</summary>
    public SKImage Image { get; set; } = Image;

    /// <summary>Pixels of the image for one of the picture.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Whether one of its pixels is one of the target's.</summary>
    public bool IsExact { get; init; }

    /// <summary>When it was last drawn, on the atlas's clock.</summary>
    public double LastUse { get; set; }

    public byte AlphaAt(int x, int y) => Alpha.At(x, y);

    /// <summary>Covers everything with copies of the picture.</summary>
    public SKShader Pattern(Atlas atlas)
    {
        if (pattern is not null)
            return pattern;
        if (Page is null)
            return pattern = Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Pen.Smooth);
        using var surface = atlas.NewSurface(new SKImageInfo((int)Area.Width, (int)Area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(Image, Area, SKRect.Create(Area.Width, Area.Height), SKSamplingOptions.Default);
        using var alone = surface.Snapshot();
        return pattern = alone.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Pen.Smooth);
    }

    /// <summary>Frees what was made of the picture. The garbage collector can't: on its thread, the GPU's memory would stay taken for ever.</summary>
    public void Dispose()
    {
        pattern?.Dispose();
        pattern = null;
    }
}
