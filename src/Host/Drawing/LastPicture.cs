namespace Marivel.Host;

/// <summary>Keeps the window's last picture, so that only what has changed since is painted anew.</summary>
/// <param name="draw">Draws all that the window shows.</param>
internal sealed class LastPicture(Action<Sheet> draw) : IDisposable
{
    /// <summary>If more than this part of the window has changed, all of it is painted anew, without a copy.</summary>
    private const float MostChanged = 0.6f;

    /// <summary>While everything moves, so many frames go by before it is compared again.</summary>
    private const int LongestRush = 7;

    private static readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private readonly CanvasSheet sheet = new();
    private readonly Traces traces = new();
    private readonly Changes changes = new();
    private SKSurface? kept;
    private (SKSizeI Size, SKColor Ground) keptFor;
    private int rush;
    private int left;

    public void Draw(SKCanvas canvas, SKSizeI size, SKColor ground)
    {
        // A recording has to hold everything.
        if (canvas.Surface is null || left-- > 0)
        {
            sheet.Paint(canvas, ground, draw);
            return;
        }
        traces.Begin(SKRect.Create(size.Width, size.Height));
        draw(traces);
        changes.Begin(size);
        traces.Compare(changes);
        if (changes.Share > MostChanged)
        {
            left = rush = Math.Min(rush * 2 + 1, LongestRush);
            Dispose();
            sheet.Paint(canvas, ground, draw);
            return;
        }
        (left, rush) = (0, 0);
        Renew(canvas, size, ground);
        kept!.Draw(canvas, 0, 0, copy);
    }

    public void Dispose()
    {
        kept?.Dispose();
        kept = null;
    }

    private void Renew(SKCanvas like, SKSizeI size, SKColor ground)
    {
        if (kept is not null && keptFor == (size, ground))
        {
            foreach (var part in changes.Parts)
                sheet.Paint(kept.Canvas, ground, draw, part, traces);
            return;
        }
        Dispose();
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        kept = like.Context is { } gpu ? SKSurface.Create(gpu, false, info) : SKSurface.Create(info);
        keptFor = (size, ground);
        sheet.Paint(kept.Canvas, ground, draw);
    }
}
