namespace Marivel.Core;

/// <summary>Two halves that meet in the middle of the screen.</summary>
public abstract class SlidingCover : Control
{
    /// <summary>0 leaves the screen free, 1 covers it.</summary>
    public float Closed { get; set; }

    /// <summary>A whole curtain for the screen, at first out of sight.</summary>
    public static Canvas Curtain(SlidingCover cover)
    {
        var canvas = new Canvas { Layer = SortingLayer.OverUI, Order = 900, Active = false };
        canvas.Add(cover);
        return canvas.With(
            new CurtainAnimated(),
            new Animator
            {
                Unscaled = true,
                Clips =
                {
                    new("away", 0, _ => cover.Closed = 0),
                    new("close", 0.5f, t => cover.Closed = 1 - Ease.InCubic(t)),
                    // One that is still leaving comes back from where it is.
                    new("open", 0.7f, t => cover.Closed = Math.Max(cover.Closed, Ease.OutCubic(t))),
                },
            });
    }

    /// <summary>Paints the left half; the right one is its mirror image.</summary>
    protected abstract void PaintHalf(Sheet canvas, Vector2 size);

    /// <summary>Nothing behind it can be touched any more as soon as it begins to close.</summary>
    protected override bool Covers(Vector2 point) => true;

    protected override void Draw(Pen pen)
    {
        if (Closed <= 0)
            return;
        var half = Size with { X = Size.X / 2 };
        PaintHalf(pen.Canvas, half);
        pen.Canvas.Save();
        pen.Canvas.Translate(Size.X, 0);
        pen.Canvas.Scale(-1, 1);
        PaintHalf(pen.Canvas, half);
        pen.Canvas.Restore();
    }
}
