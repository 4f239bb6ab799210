namespace Marivel.Host;

/// <summary>A picture of the window that outlives the frame. At first all of it has to be painted.</summary>
internal sealed class KeptPicture : IDisposable
{
    private const int Few = 16;

    private static readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private readonly SKSurface surface;
    private readonly int grain;
    private SKShader? shader;

    /// <param name="grain">So many pixels of the window, across and down, are one of the picture.</param>
    public KeptPicture(GRRecordingContext? gpu, SKSizeI size, int grain = 1)
    {
        this.grain = grain;
        var info = new SKImageInfo(Up(size.Width) / grain, Up(size.Height) / grain, SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info);
        Changes = new Changes(size);
        Changes.Add(SKRect.Create(size.Width, size.Height));
    }

    /// <summary>What has to be painted anew.</summary>
    public Changes Changes { get; }

    /// <summary>The picture in pixels of the window.</summary>
    public SKShader Shader => shader ??= Shade();

    /// <summary>Paints what has changed.</summary>
    public void Renew(SKColor ground, Action<SKCanvas, SKRectI> paint)
    {
        if (Changes.Parts.Count == 0)
            return;
        // Painting while an image of it is about would copy everything.
        shader?.Dispose();
        shader = null;
        foreach (var changed in Changes.Parts)
        {
            var part = new SKRectI(changed.Left / grain * grain, changed.Top / grain * grain, Up(changed.Right), Up(changed.Bottom));
            surface.Canvas.Save();
            surface.Canvas.Scale(1f / grain);
            surface.Canvas.ClipRect(part);
            surface.Canvas.Clear(ground);
            paint(surface.Canvas, part);
            surface.Canvas.Restore();
        }
        Changes.Clear();
    }

    /// <summary>Copies parts to the same place on a canvas.</summary>
    /// <param name="sheet">Draws many small ones at once.</param>
    public void CopyTo(SKCanvas canvas, IReadOnlyList<SKRectI> parts, CanvasSheet sheet)
    {
        if (parts.Count > Few)
        {
            sheet.Copy(Shader, canvas, parts);
            return;
        }
        foreach (var part in parts)
        {
            canvas.Save();
            canvas.ClipRect(part);
            surface.Draw(canvas, 0, 0, copy);
            canvas.Restore();
        }
    }

    public void Dispose()
    {
        shader?.Dispose();
        surface.Dispose();
    }

    private SKShader Shade()
    {
        using var image = surface.Snapshot();
        var sampling = new SKSamplingOptions(grain == 1 ? SKFilterMode.Nearest : SKFilterMode.Linear);
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling, SKMatrix.CreateScale(grain, grain));
    }

    /// <summary>The next whole pixel of the picture, in pixels of the window.</summary>
    private int Up(int pixels) => (pixels + grain - 1) / grain * grain;
}
