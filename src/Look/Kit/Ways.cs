using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>Shows how far one has come on a way of few steps.</summary>
public sealed class Steps : Control
{
    private readonly string[] icons;

    public Steps(params string[] icons)
    {
        this.icons = icons;
        Width = 136 * (icons.Length - 1) + 96;
        Height = 96;
        BlocksTouches = false;
    }

    /// <summary>Counted from 0.</summary>
    public int Current { get; set; }

    protected override void Draw(Pen pen) => Plates.Steps(Current, icons).Paint(pen, Size, new PieceState(IsMirrored: IsMirrored));
}

/// <summary>Which of several pages is open.</summary>
public sealed class PageDots : Control
{
    public PageDots()
    {
        Height = 16;
        BlocksTouches = false;
    }

    public int Count { get; set => Change(ref field, value); } = 1;

    public int Current { get; set; }

    protected override Vector2 Measure(Vector2 room) => new(32 * Count, 16);

    protected override void Draw(Pen pen)
    {
        for (var i = 0; i < Count; i++)
        {
            var at = 32 * ((IsMirrored ? Count - 1 - i : i) + 0.5f);
            if (i == Current)
                pen.Canvas.DrawRoundRect(SKRect.Create(at - 14, 0, 28, 16), 8, 8, pen.Brush(Palette.Coral));
            else
                pen.Canvas.DrawCircle(at, 8, 7, pen.Brush(Board.Groove.Rich(0.25f)));
        }
    }
}
