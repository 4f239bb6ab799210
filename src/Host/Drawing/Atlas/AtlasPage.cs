namespace Marivel.Host;

/// <summary>One large image that holds many pictures. On the GPU if there is one, so that a new picture costs only itself.</summary>
internal sealed class AtlasPage : IDisposable
{
    private const int Gap = 4;

    /// <summary>Pixels of a picture that shares its page. Larger ones leave too much empty beside them.</summary>
    private const int LargestShared = 1 << 19;

    /// <summary>The smaller copies from which a page is drawn when seen from afar may be a frame behind: what is new would be half transparent.</summary>
    private const int FramesToSettle = 2;

    /// <summary>Smaller ones would take longer to draw from, larger ones hold more room that is free.</summary>
    private static readonly SKSizeI shared = new(2048, 1024);

    private static readonly SKPaint nothing = new() { Color = SKColors.Transparent, BlendMode = SKBlendMode.Src };
    private readonly SKSurface surface;
    private readonly SKSizeI size;
    private readonly Gaps gaps;
    private readonly bool isOnGpu;
    private SKImage? image;
    private int unsettled;
    private SKShader? nearby;
    private SKShader? shrunk;
    private SKShader? exact;

    public AtlasPage(SKSizeI size, GRRecordingContext? gpu)
    {
        this.size = size;
        isOnGpu = gpu is not null;
        gaps = new Gaps(new SKRectI(Gap, Gap, size.Width, size.Height));
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info, 0, GRSurfaceOrigin.TopLeft, null, true);
        surface.Canvas.Clear(SKColors.Transparent);
    }

    /// <summary>Grows until all that was added is seen as it is.</summary>
    public int Version { get; private set; }

    public long Pixels => (long)size.Width * size.Height;

    /// <summary>Whether it is for many pictures, rather than one large one.</summary>
    public bool IsShared => size == shared;

    public List<(Picture Picture, Shot Shot)> Content { get; } = [];

    /// <summary>The whole page as something to draw with, for pictures that are seen at about their own size.</summary>
    public SKShader Nearby => nearby ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));

    /// <summary>The same for pictures that are seen smaller. That takes twice as long.</summary>
    public SKShader Shrunk => shrunk ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Pen.Smooth);

    /// <summary>The same for pictures that are seen pixel by pixel. That takes half as long.</summary>
    public SKShader Exact => exact ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Nearest));

    /// <summary>An empty page that takes the picture: one for many, or for itself alone if it is large.</summary>
    public static AtlasPage For(SKSizeI picture, GRRecordingContext? gpu) => new(IsLarge(picture) ? picture + new SKSizeI(2 * Gap, 2 * Gap) : shared, gpu);

    public static bool IsLarge(SKSizeI picture) =>
        (long)picture.Width * picture.Height > LargestShared || picture.Width > shared.Width - 2 * Gap || picture.Height > shared.Height - 2 * Gap;

    /// <summary>Copies a picture from a part of an image. Null when there is no room left for it.</summary>
    public Shot? Add(Picture picture, SKImage from, SKRect part, AlphaMap alpha, float scale = 1)
    {
        var (width, height) = (part.Width * scale, part.Height * scale);
        if (gaps.Take((int)MathF.Ceiling(width) + Gap, (int)MathF.Ceiling(height) + Gap) is not { } place)
            return null;
        BeginDrawing();
        var area = SKRect.Create(place.Left, place.Top, width, height);
        surface.Canvas.DrawImage(from, part, area, scale == 1 ? SKSamplingOptions.Default : Pen.Smooth);
        var shot = new Shot(from, area, alpha, this) { Scale = scale, IsExact = picture.IsExact && scale == 1 };
        Content.Add((picture, shot));
        return shot;
    }

    /// <summary>Paints on a free part of the page, given its corner. Null when there is none.</summary>
    public SKRect? Paint(SKSizeI part, Action<SKCanvas, SKPointI> paint)
    {
        if (gaps.Take(part.Width + Gap, part.Height + Gap) is not { } place)
            return null;
        Forget();
        var area = SKRectI.Create(place.Location, part);
        surface.Canvas.Save();
        surface.Canvas.ClipRect(area);
        paint(surface.Canvas, place.Location);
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

    /// <summary>How many pixels hold pictures that were drawn since a moment.</summary>
    public long UsedSince(double moment) => Taken(each => each.LastUse >= moment);

    /// <summary>How many pixels hold pictures that were not.</summary>
    public long IdleSince(double moment) => Taken(each => each.LastUse < moment);

    /// <summary>Makes room where pictures lie that were not drawn since a moment.</summary>
    public void Clear(double moment)
    {
        BeginDrawing();
        foreach (var (_, shot) in Content)
        {
            if (shot.LastUse >= moment)
                continue;
            surface.Canvas.DrawRect(shot.Area, nothing);
            shot.Dispose();
        }
        Content.RemoveAll(each => each.Shot.LastUse < moment);
        gaps.Reset(Content.Select(static each => SKRectI.Ceiling(each.Shot.Area with { Size = each.Shot.Area.Size + new SKSize(Gap, Gap) })));
    }

    public void Dispose()
    {
        Forget();
        Content.ForEach(static each => each.Shot.Dispose());
        surface.Dispose();
    }

    private long Taken(Predicate<Shot> by)
    {
        var pixels = 0L;
        foreach (var (_, shot) in Content)
            pixels += by(shot) ? (long)shot.Area.Width * (long)shot.Area.Height : 0;
        return pixels;
    }

    private void BeginDrawing()
    {
        // While an image of the page is about, drawing on would copy the whole page.
        Forget();
        unsettled = isOnGpu ? FramesToSettle : 0;
    }

    private void Forget()
    {
        nearby?.Dispose();
        shrunk?.Dispose();
        exact?.Dispose();
        image?.Dispose();
        nearby = null;
        shrunk = null;
        exact = null;
        image = null;
    }
}
