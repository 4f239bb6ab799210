using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>A stitched ribbon with folded tails and great news on it.</summary>
public sealed class Banner : Panel
{
    private const float Tail = 1.15f, Drop = 0.3f;

    public Banner(string key, SKColor colour, float size = 72)
        : base(key)
    {
        Skin = Ribbon(colour, size);
        Height = size * 1.7f;
        Padding = (size * 1.1f, 0, size * 1.1f, 0);
        Aligned = Align.Middle;
        BlocksTouches = false;
        Label = new Label(style: Letters.Title(size, colour.Rich(0.85f))) { Key = key, OneLine = true, TextAlign = Align.Middle };
        Add(Label);
    }

    public Label Label { get; }

    private static Skin Ribbon(SKColor colour, float size) => new BoardSkin((board, rect, _) =>
    {
        var (canvas, tail, drop, dark) = (board.Canvas, size * Tail, size * Drop, colour.Rich(0.28f));
        canvas.Shadow(rect, 16, 10, 12, 0.35f);
        foreach (var side in new[] { -1, 1 })
        {
            var edge = side < 0 ? rect.Left : rect.Right;
            var (inside, outside) = (edge - side * tail * 0.55f, edge + side * tail);
            var notch = new SKPoint(outside - side * tail * 0.5f, rect.MidY + drop);
            var (top, bottom) = (rect.Top + drop, rect.Bottom + drop);
            canvas.Puff(Shapes.Poly(6, new(inside, top), new(outside, top), notch, new(outside, bottom), new(inside, bottom)), dark);
            canvas.Fill(Shapes.Poly(1, new(inside, rect.Bottom - 2), new(edge, rect.Bottom - 2), new(inside, rect.Bottom + drop)), colour.Rich(0.75f));
        }
        canvas.Puff(Shapes.Box(rect, 12), colour, 1.3f);
        var seam = SKRect.Inflate(rect, -16, -9);
        foreach (var line in new[] { seam.Top, seam.Bottom })
            canvas.Line(Curve.Open(new Knot(seam.Left, line), new Knot(seam.Right, line)), colour.Pale(0.6f), 3, 11, 9);
    })
    { Around = size * (Tail + 0.2f) };
}
