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

    /// <summary>The picture without what is everywhere, and for each of those what lies before it.</summary>
    private readonly List<SKSurface> kept = [];

    private (SKSizeI Size, SKColor Ground) keptFor;
    private int rush;
    private int left;

    public void Draw(SKCanvas canvas, SKSizeI size, SKColor ground)
    {
        // A recording has to hold everything.
        if (canvas.Surface is null || left-- > 0)
        {
            PaintAll(canvas, ground);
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
            PaintAll(canvas, ground);
            return;
        }
        (left, rush) = (0, 0);
        if (keptFor != (size, ground) || kept.Count != traces.Everywhere.Count + 1)
            Dispose();
        keptFor = (size, ground);
        Renew(canvas, 0, ground, behind: 0);
        kept[0].Draw(canvas, 0, 0, copy);
        for (var i = 0; i < traces.Everywhere.Count; i++)
        {
            var (visual, behind) = traces.Everywhere[i];
            Renew(canvas, i + 1, SKColors.Transparent, behind);
            // Gone before anything is painted on it again, or all of it would be copied.
            using var before = kept[i + 1].Snapshot();
            sheet.Paint(canvas, draw, each => each == visual, before);
        }
    }

    public void Dispose()
    {
        kept.ForEach(static each => each.Dispose());
        kept.Clear();
    }

    private void PaintAll(SKCanvas canvas, SKColor ground)
    {
        canvas.Clear(ground);
        sheet.Paint(canvas, draw);
    }

    /// <summary>Brings a kept picture up to date, or makes it.</summary>
    /// <param name="behind">So many things lie too far behind to be on it.</param>
    private void Renew(SKCanvas like, int index, SKColor ground, int behind)
    {
        if (index < kept.Count)
        {
            foreach (var part in changes.Parts)
                Paint(kept[index].Canvas, ground, part, behind);
            return;
        }
        var info = new SKImageInfo(keptFor.Size.Width, keptFor.Size.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        kept.Add(like.Context is { } gpu ? SKSurface.Create(gpu, false, info) : SKSurface.Create(info));
        Paint(kept[index].Canvas, ground, SKRectI.Create(info.Size), behind);
    }

    private void Paint(SKCanvas on, SKColor ground, SKRectI part, int behind)
    {
        on.Save();
        on.ClipRect(part);
        on.Clear(ground);
        sheet.Paint(on, draw, each => traces.Holds(each, part, behind));
        on.Restore();
    }
}
