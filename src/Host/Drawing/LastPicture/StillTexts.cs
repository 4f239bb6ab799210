namespace Marivel.Host;

/// <summary>Texts that stand still while all around them moves. Each is painted once, and from then on drawn like a picture, together with its neighbours.</summary>
internal sealed class StillTexts : IDisposable
{
    /// <summary>So often a text is drawn at the same place before it counts as one that stands still.</summary>
    private const int TimesToWait = 12;

    /// <summary>In pixels. Larger texts are a few letters with much room between them, which is drawn faster without.</summary>
    private const int Largest = 1 << 16;

    /// <summary>From so many on all begins anew, as most of them will be gone.</summary>
    private const int Most = 1000;

    private static readonly SKSizeI size = new(1024, 1024);
    private readonly Dictionary<Key, Still> known = [];
    private readonly List<(Key Key, Still Still, SKPaint Paint)> due = [];
    private AtlasPage? page;

    /// <summary>What the texts are drawn from; good until the next frame.</summary>
    public SKShader Page => page!.Exact;

    /// <summary>Where a text is to be taken from and put, or null if it has to be drawn itself.</summary>
    /// <param name="place">From the text's space to the target's pixels.</param>
    public Still? Find(SKTextBlob text, SKPoint at, SKPaint paint, in Matrix3x2 place)
    {
        var key = new Key(text, at, paint.Color, paint.IsStroke ? paint.StrokeWidth : 0);
        if (!known.TryGetValue(key, out var still))
            known[key] = still = new Still();
        if (still.Place != place)
        {
            still.Place = place;
            still.Times = 0;
            still.From = null;
        }
        if (still.From is not null)
            return still;
        if (++still.Times == TimesToWait)
            due.Add((key, still, paint.Clone()));
        return null;
    }

    /// <summary>Paints those that have stood still for long enough. Called before a frame is drawn, with the GPU that draws it.</summary>
    public void Settle(GRRecordingContext? gpu)
    {
        if (known.Count > Most)
            Dispose();
        foreach (var (key, still, paint) in due)
        {
            using (paint)
                Paint(key, still, paint, page ??= new AtlasPage(size, gpu));
        }
        due.Clear();
        page?.Refresh();
    }

    public void Dispose()
    {
        page?.Dispose();
        page = null;
        known.Clear();
        due.ForEach(static each => each.Paint.Dispose());
        due.Clear();
    }

    private static void Paint(Key key, Still still, SKPaint paint, AtlasPage page)
    {
        var bounds = key.Text.Bounds;
        bounds.Offset(key.At);
        bounds.Inflate(key.Stroke, key.Stroke);
        var into = SKRectI.Ceiling(SKRect.Inflate(Views.Around(bounds, still.Place), 1, 1), outwards: true);
        if ((long)into.Width * into.Height > Largest)
            return;
        still.Into = into;
        // Moved by whole pixels, so that each letter lies between them as it would in the window.
        still.From = page.Paint(into.Size, (canvas, corner) =>
        {
            canvas.SetMatrix(CanvasSheet.ToSkia(still.Place * Matrix3x2.CreateTranslation(corner.X - into.Left, corner.Y - into.Top)));
            canvas.DrawText(key.Text, key.At.X, key.At.Y, paint);
        });
    }

    /// <summary>A text on the page and in the window; not on the page yet if <see cref="From"/> is null.</summary>
    public sealed class Still
    {
        public SKRect? From { get; set; }

        public SKRect Into { get; set; }

        public Matrix3x2 Place { get; set; }

        public int Times { get; set; }
    }

    private readonly record struct Key(SKTextBlob Text, SKPoint At, SKColor Colour, float Stroke);
}
