namespace Marivel.Host;

/// <summary>One large image that holds many pictures, in shelves from top to bottom.</summary>
internal sealed class AtlasPage : IDisposable
{
    public const int LargestPicture = 1024;
    private const int Side = 2048;
    private const int Gap = 4;
    private readonly SKBitmap bitmap = new(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
    private readonly SKCanvas canvas;
    private readonly List<Shelf> shelves = [];
    private readonly List<Shot> shots = [];
    private SKImage? image;
    private bool hasGrown;

    public AtlasPage()
    {
        bitmap.Erase(SKColors.Transparent);
        canvas = new SKCanvas(bitmap);
    }

    /// <summary>When one of its pictures was last drawn, in frames.</summary>
    public int LastUse { get; set; }

    public List<Picture> Pictures { get; } = [];

    /// <summary>Null when there is no room left for it.</summary>
    public Shot? Add(Picture picture, SKImage added)
    {
        if (FindRoom(added.Width + Gap, added.Height + Gap) is not { } corner)
            return null;
        canvas.DrawImage(added, corner.X, corner.Y, SKSamplingOptions.Default);
        hasGrown = true;
        var shot = new Shot(image ?? added, SKRect.Create(corner.X, corner.Y, added.Width, added.Height), this);
        shots.Add(shot);
        Pictures.Add(picture);
        return shot;
    }

    /// <summary>Takes the image anew if pictures were added. The pixels are shared, not copied.</summary>
    public void Refresh()
    {
        if (!hasGrown)
            return;
        hasGrown = false;
        canvas.Flush();
        image?.Dispose();
        using var pixels = bitmap.PeekPixels();
        image = SKImage.FromPixels(pixels);
        foreach (var shot in shots)
            shot.Image = image;
    }

    public byte AlphaAt(int x, int y) => bitmap.GetPixel(x, y).Alpha;

    public void Dispose()
    {
        image?.Dispose();
        canvas.Dispose();
        bitmap.Dispose();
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
            var top = shelves.Count > 0 ? shelves[^1].Top + shelves[^1].Height : 0;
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

        public int End { get; set; }
    }
}
