namespace Marivel.Host;

/// <summary>A picture of the window's size that outlives the frame. At first all of it has to be painted.</summary>
internal sealed class KeptPicture : IDisposable
{
    private readonly SKSurface surface;
    private SKImage? image;

    public KeptPicture(GRRecordingContext? gpu, SKSizeI size)
    {
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info);
        Changes = new Changes(size);
        Changes.Add(SKRect.Create(size.Width, size.Height));
    }

    /// <summary>What has to be painted anew.</summary>
    public Changes Changes { get; }

    public SKImage Image => image ??= surface.Snapshot();

    /// <summary>Paints what has changed.</summary>
    public void Renew(SKColor ground, Action<SKCanvas, SKRectI> paint)
    {
        if (Changes.Parts.Count == 0)
            return;
        // Painting while an image of it is about would copy everything.
        image?.Dispose();
        image = null;
        foreach (var part in Changes.Parts)
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(part);
            surface.Canvas.Clear(ground);
            paint(surface.Canvas, part);
            surface.Canvas.Restore();
        }
        Changes.Clear();
    }

    public void CopyTo(SKCanvas canvas, SKPaint copy) => surface.Draw(canvas, 0, 0, copy);

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
    }
}
