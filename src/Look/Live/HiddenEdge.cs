using Marivel.Host;

namespace Marivel.Look;

/// <summary>The edge of a piece of furniture, seen through whatever stands before it in the room.</summary>
public sealed class HiddenEdge : Visual
{
    private const float Thickness = 0.05f;
    private const int Copies = 12;

    /// <summary>A piece of which less is covered can be seen well enough.</summary>
    private const float WorthShowing = 0.4f;

    private static readonly SKPaint onlyWhereHidden = new() { BlendMode = SKBlendMode.DstIn };

    public HiddenEdge()
        : base("HiddenEdge")
    {
        Order = RoomOrder.AboveAll;
        Touchable = false;
    }

    public Furnishing? Piece { get; set; }

    protected override void Draw(Pen pen)
    {
        if (Piece is not { IsAlive: true, IsLifted: false } piece)
            return;
        var area = Seen(piece);
        area.Inflate(Thickness, Thickness);
        var before = Parent!.FindAll<Furnishing>().FindAll(other => other.Body.Order > piece.Body.Order && Seen(other).IntersectsWith(area));
        if (before.Sum(other => Area(SKRect.Intersect(Seen(other), area))) < WorthShowing * Area(area))
            return;
        var canvas = pen.Canvas;
        canvas.Save();
        canvas.ClipRect(area);
        canvas.SaveLayer();
        for (var i = 0; i < Copies; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Copies);
            Stamp(pen, piece, SKBlendMode.SrcOver, new Vector2(cos, sin) * Thickness);
        }
        Stamp(pen, piece, SKBlendMode.DstOut);
        canvas.SaveLayer(onlyWhereHidden);
        foreach (var other in before)
            Stamp(pen, other, SKBlendMode.SrcOver);
        canvas.Restore();
        canvas.Restore();
        canvas.Restore();
    }

    private static float Area(SKRect part) => part.Width * part.Height;

    private SKRect Seen(Furnishing piece)
    {
        var (seen, place) = (piece.Bounds, piece.WorldPosition - WorldPosition);
        seen.Offset(place.X, place.Y);
        return seen;
    }

    private void Stamp(Pen pen, Furnishing piece, SKBlendMode blend, Vector2 moved = default)
    {
        if (piece.Body.Picture is not { } shown)
            return;
        var (canvas, place) = (pen.Canvas, piece.WorldPosition - WorldPosition + moved);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.Scale(piece.Scale.X, piece.Scale.Y);
        canvas.Translate(piece.Body.Position.X, piece.Body.Position.Y);
        canvas.Scale(1 / shown.PixelsPerUnit, -1 / shown.PixelsPerUnit);
        pen.Draw(shown, SKRect.Create(-shown.Pivot.X, -shown.Pivot.Y, shown.Size.Width, shown.Size.Height), filter: Tints.Silhouette(SKColors.White), blend: blend);
        canvas.Restore();
    }
}
