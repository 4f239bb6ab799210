namespace Marivel.Host;

/// <summary>One large image that holds many pictures, in shelves from top to bottom. On the GPU if there is one, so that a new picture costs only itself.</summary>
internal sealed class AtlasPage : IDisposable
{
    public const int LargestPicture = 1024;
    private const int Side = 2048;
    private const int Gap = 4;
    private readonly SKSurface surface;
    private readonly List<Shelf> shelves = [];
    private readonly List<Shot> shots = [];
    private SKImage? image;
    private SKShader? nearby;
    private SKShader? shrunk;

    public AtlasPage(GRRecordingContext? gpu)
    {
        var info = new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info, 0, GRSurfaceOrigin.TopLeft, null, true);
        surface.Canvas.Clear(SKColors.Transparent);
    }

    /// <summary>When one of its pictures was last drawn, in frames.</summary>
    public int LastUse { get; set; }

    public List<Picture> Pictures { get; } = [];

    /// <summary>The whole page as something to draw with, for pictures that are seen at about their own size.</summary>
    public SKShader Nearby => nearby ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));

    /// <summary>The same for pictures that are seen smaller. That takes twice as long.</summary>
    public SKShader Shrunk => shrunk ??= image!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Pen.Smooth);

    /// <summary>Null when there is no room left for it.</summary>
    public Shot? Add(Picture picture, LoadedPicture added)
    {
        var (width, height) = (added.Image.Width, added.Image.Height);
        if (FindRoom(width + Gap, height + Gap) is not { } corner)
            return null;
        // Drawing on while an image of the page is about would copy the whole page.
        Forget();
        surface.Canvas.DrawImage(added.Image, corner.X, corner.Y, SKSamplingOptions.Default);
        var shot = new Shot(added.Image, SKRect.Create(corner.X, corner.Y, width, height), added.Alpha, this);
        shots.Add(shot);
        Pictures.Add(picture);
        return shot;
    }

    /// <summary>Takes the image anew if pictures were added. The pixels are shared, not copied.</summary>
    public void Refresh()
    {
        if (image is not null)
            return;
        image = surface.Snapshot();
        foreach (var shot in shots)
            shot.Image = image;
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
        image?.Dispose();
        (nearby, shrunk, image) = (null, null, null);
    }

    /// <summary>The lowest shelf that is high enough and wastes little, or a new one.</summary>
    private SKPointI? FindRoom(int width, int height)
    {
        Shelf? best = null;
        foreach (var shelf in shelves)
        {
            if (shelf.Height >= height && shelf.Height <= height * 1.3f + 8 && shelf.End + width <= Side && (best is null || shelf.Height < best.Height))
                best = shelf;
        }
        if (best is null)
        {
            var top = shelves.Count > 0 ? shelves[^1].Top + shelves[^1].Height : Gap;
            if (top + height > Side)
                return null;
            shelves.Add(best = new Shelf(top, height));
        }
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
