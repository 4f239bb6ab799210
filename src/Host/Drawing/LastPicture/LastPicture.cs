namespace Marivel.Host;

/// <summary>Keeps the window's last picture, so that only what has changed since is painted anew. Whoever draws tells nobody; it is found out in each frame:</summary>
/// <remarks>
/// 1. All is drawn on <see cref="Traces"/>, which paint nothing but note what each visual would look like and where.
/// 2. Where these notes differ from those of the frame before are the <see cref="Changes"/>, a few rectangles.
/// 3. Only these are painted anew in the <see cref="KeptPicture"/>. What lies behind things that always move is copied from <see cref="StillGrounds"/>.
/// 4. What the window has not <see cref="Shown"/> yet is copied there, and what is everywhere, like rain, is drawn over it.
/// 5. While nearly everything moves, none of that pays: all is painted in the window itself, only texts come from <see cref="StillTexts"/>.
/// </remarks>
/// <param name="draw">Draws all that the window shows.</param>
internal sealed class LastPicture(Action<Sheet> draw) : IDisposable
{
    /// <summary>If more than this part of the window has changed, all of it is painted anew, without a copy.</summary>
    private const float MostChanged = 0.6f;

    /// <summary>While everything moves, so many frames go by before it is compared again.</summary>
    private const int LongestRush = 7;

    /// <summary>Nobody sees what hides a flake a moment too late.</summary>
    private const int FramesToHide = 4;

    /// <summary>Nor how sharp the edge is behind which it falls.</summary>
    private const int HidingGrain = 4;

    private readonly CanvasSheet sheet = new();
    private readonly Traces traces = new();
    private readonly StillTexts texts = new();
    private readonly StillGrounds grounds = new();

    /// <summary>The picture without what is everywhere, and for each of those what lies before it.</summary>
    private readonly List<KeptPicture> kept = [];

    private (SKSizeI Size, SKColor Ground) keptFor;
    private int rush;
    private int left;
    private int frame;

    /// <param name="shown">What the canvas holds already and what is drawn on it now.</param>
    public void Draw(SKCanvas canvas, SKSizeI size, SKColor ground, Shown shown)
    {
        // A recording has to hold everything.
        if (canvas.Surface is null)
        {
            shown.Forget();
            PaintAll(canvas, ground);
            return;
        }
        if (left-- > 0)
        {
            Rush(canvas, size, ground, shown);
            return;
        }
        traces.Begin(SKRect.Create(size.Width, size.Height));
        draw(traces);
        // Before something that hides all else there is so little to paint that keeping it always pays.
        if (!traces.IsCovered && IsRushing(size))
        {
            left = rush = Math.Min(rush * 2 + 1, LongestRush);
            Forget();
            Rush(canvas, size, ground, shown);
            return;
        }
        left = 0;
        rush = 0;
        texts.Dispose();
        if (keptFor != (size, ground) || kept.Count != traces.Everywhere.Count + 1)
            Begin(canvas, size, ground);
        for (var layer = 0; layer < kept.Count; layer++)
            traces.Compare(kept[layer].Changes, layer);
        var stale = shown.Change(kept[0].Changes.Parts, traces.Flakes, size);
        grounds.Check(traces);
        kept[0].Renew(ground, PaintBefore);
        kept[0].CopyTo(canvas, stale, sheet);
        PaintEverywhere(canvas);
    }

    public void Dispose()
    {
        Forget();
        texts.Dispose();
    }

    private void Forget()
    {
        grounds.Dispose();
        kept.ForEach(static each => each.Dispose());
        kept.Clear();
    }

    private bool IsRushing(SKSizeI size)
    {
        var changes = new Changes(size);
        traces.Compare(changes, layer: 0);
        return changes.Share > MostChanged;
    }

    private void Begin(SKCanvas like, SKSizeI size, SKColor ground)
    {
        Forget();
        keptFor = (size, ground);
        frame = 0;
        for (var layer = 0; layer <= traces.Everywhere.Count; layer++)
            kept.Add(new KeptPicture(like.Context, size, layer == 0 ? 1 : HidingGrain));
    }

    private void Rush(SKCanvas canvas, SKSizeI size, SKColor ground, Shown shown)
    {
        shown.Forget();
        shown.Change([], [], size);
        texts.Settle(canvas.Context);
        PaintAll(canvas, ground, texts);
    }

    private void PaintAll(SKCanvas canvas, SKColor ground, StillTexts? still = null)
    {
        canvas.Clear(ground);
        sheet.Paint(canvas, draw, texts: still);
    }

    private void PaintEverywhere(SKCanvas canvas)
    {
        var isDue = frame++ % FramesToHide == 0;
        for (var layer = 1; layer < kept.Count; layer++)
        {
            if (isDue)
                kept[layer].Renew(SKColors.Transparent, (on, part) => Paint(on, part, layer));
            var visual = traces.Everywhere[layer - 1];
            sheet.Paint(canvas, draw, each => each == visual, kept[layer].Shader);
        }
    }

    /// <summary>Paints a part of the window, but for what lies behind all that moves and was painted already.</summary>
    private void PaintBefore(SKCanvas on, SKRectI part)
    {
        var from = grounds.Copy(on, part, traces, PaintBehind);
        sheet.Paint(on, draw, each => each.Trace >= from && traces.Holds(each, part, layer: 0));
    }

    private void PaintBehind(SKCanvas on, SKRectI part, int place)
    {
        on.Clear(keptFor.Ground);
        sheet.Paint(on, draw, each => traces.HoldsBehind(place, each, part));
    }

    /// <summary>Paints what lies in a part of the window, on a layer or before it.</summary>
    private void Paint(SKCanvas on, SKRectI part, int layer) => sheet.Paint(on, draw, each => traces.Holds(each, part, layer));
}
