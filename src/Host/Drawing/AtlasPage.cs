namespace Marivel.Host;

/// <summary>One large image that holds many pictures, in shelves from top to bottom. On the GPU if there is one, so that a new picture costs only itself.</summary>
internal sealed class AtlasPage : IDisposable
{
    private const int Side = 2048, LargestShared = 1024;
    private const int Gap = 4;

    /// <summary>The smaller copies from which a page is drawn when seen from afar may be a frame behind: what is new would be half transparent.</summary>
    private const int FramesToSettle = 2;

    private static readonly SKPaint nothing = new() { Color = SKColors.Transparent, BlendMode = SKBlendMode.Src };
    private readonly SKSurface surface;
    private readonly SKSizeI size;
    private readonly List<Shelf> shelves = [];
    private readonly bool isOnGpu;
    private SKImage? image;
    private int unsettled;
    private SKShader? nearby;
    private SKShader? shrunk;
    private SKShader? exact;

    public AtlasPage(SKSizeI size, GRRecordingContext? gpu)
    {
        (this.size, isOnGpu) = (size, gpu is not null);
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info, 0, GRSurfaceOrigin.TopLeft, null, true);
        surface.Canvas.Clear(SKColors.Transparent);
    }

    /// <summary>Grows until all that was added is seen as it is.</summary>
    public int Version { get; private set; }

    public long Pixels => (long)size.Width * size.Height;

    public List<(Picture Picture, Shot Shot)> Content { get; } = [];

    /// <summary>The whole page as something to draw with, for pictures that are seen at about their own size.</summary>
    public SKShader Nearby => nearby ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));

    /// <summary>The same for pictures that are seen smaller. That takes twice as long.</summary>
    public SKShader Shrunk => shrunk ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Pen.Smooth);

    /// <summary>The same for pictures that are seen pixel by pixel. That takes half as long.</summary>
    public SKShader Exact => exact ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Nearest));

    /// <summary>An empty page that takes the picture: one for many, or for itself alone if it is large.</summary>
    public static AtlasPage For(SKSizeI picture, GRRecordingContext? gpu) =>
        new(Math.Max(picture.Width, picture.Height) > LargestShared ? picture + new SKSizeI(2 * Gap, 2 * Gap) : new SKSizeI(Side, Side), gpu);

    /// <summary>Copies a picture from a part of an image. Null when there is no room left for it.</summary>
    public Shot? Add(Picture picture, SKImage from, SKRect part, AlphaMap alpha, float scale = 1)
    {
        var (width, height) = (part.Width * scale, part.Height * scale);
        if (FindRoom((int)MathF.Ceiling(width) + Gap, (int)MathF.Ceiling(height) + Gap) is not { } corner)
            return null;
        // Drawing on while an image of the page is about would copy the whole page.
        Forget();
        unsettled = isOnGpu ? FramesToSettle : 0;
        var area = SKRect.Create(corner.X, corner.Y, width, height);
        surface.Canvas.DrawImage(from, part, area, scale == 1 ? SKSamplingOptions.Default : Pen.Smooth);
        var shot = new Shot(from, area, alpha, this) { Scale = scale, IsExact = picture.IsExact && scale == 1 };
        Content.Add((picture, shot));
        return shot;
    }

    /// <summary>Paints on a free part of the page, given its corner. Null when there is none.</summary>
    public SKRect? Paint(SKSizeI part, Action<SKCanvas, SKPointI> paint)
    {
        if (FindRoom(part.Width + Gap, part.Height + Gap) is not { } corner)
            return null;
        Forget();
        var area = SKRectI.Create(corner, part);
        surface.Canvas.Save();
        surface.Canvas.ClipRect(area);
        paint(surface.Canvas, corner);
        surface.Canvas.Restore();
        return area;
    }

    /// <summary>Takes the image anew if pictures were added. The pixels are shared, not copied.</summary>
    public void Refresh()
    {
        if (unsettled > 0 && image is not null)
            Renew();
        if (image is not null)
            return;
        image = surface.Snapshot();
        foreach (var (_, shot) in Content)
            shot.Image = image;
    }

    /// <summary>Lets the smaller copies of the page be made again, now that what was added has arrived.</summary>
    private void Renew()
    {
        unsettled--;
        Version++;
        Forget();
        surface.Canvas.DrawRect(0, 0, 1, 1, nothing);
    }

    /// <summary>How much of what lies on it was not drawn since a moment, 0 to 1.</summary>
    public float IdleSince(double moment)
    {
        var (idle, all) = (0f, 1f);
        foreach (var (_, shot) in Content)
        {
            var taken = shot.Area.Width * shot.Area.Height;
            all += taken;
            idle += shot.LastUse < moment ? taken : 0;
        }
        return idle / all;
    }

    public void Dispose()
    {
        Forget();
        surface.Dispose();
    }

    private void Forget()
    {
        nearby?.Dispose();
        shrunk?.Dispose();
        exact?.Dispose();
        image?.Dispose();
        (nearby, shrunk, exact, image) = (null, null, null, null);
    }

    /// <summary>The lowest shelf that is high enough. If it would waste much, a new one, as long as there is room for it.</summary>
    private SKPointI? FindRoom(int width, int height)
    {
        Shelf? best = null;
        foreach (var shelf in shelves)
        {
            if (shelf.Height >= height && shelf.End + width <= size.Width && (best is null || shelf.Height < best.Height))
                best = shelf;
        }
        if (best is null || best.Height > height * 1.3f + 8)
        {
            var top = shelves.Count > 0 ? shelves[^1].Top + shelves[^1].Height : Gap;
            if (top + height <= size.Height && Gap + width <= size.Width)
                shelves.Add(best = new Shelf(top, height));
        }
        if (best is null)
            return null;
        var corner = new SKPointI(best.End, best.Top);
        best.End += width;
        return corner;
    }

    private sealed class Shelf(int top, int height)
    {
        public int Top { get; } = top;

        public int Height { get; } = height;

        public int End { get; set; } = Gap;
    }
}
