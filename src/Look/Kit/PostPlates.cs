using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>What comes by post.</summary>
public static class PostPlates
{
    private const float Lid = 48, Edge = 20, Stripe = 34;

    /// <summary>A box, taped shut.</summary>
    public static Skin Parcel { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var (canvas, card) = (board.Canvas, Palette.Wood.Pale(0.3f));
        canvas.Shadow(rect, 24, 20, 12, 0.35f);
        canvas.Puff(Shapes.Poly(6, new(rect.Left + 56, rect.Top), new(rect.Right - 56, rect.Top), new(rect.Right - 4, rect.Top + Lid + 4), new(rect.Left + 4, rect.Top + Lid + 4)), card.Pale(0.2f), 1.5f);
        canvas.Puff(Shapes.Box(new SKRect(rect.Left, rect.Top + Lid, rect.Right, rect.Bottom), 16), card, 2);
        canvas.Fill(SKRect.Create(rect.MidX - 56, rect.Top + 2, 112, Lid + 92), 4, Palette.Ivory.Fade(0.6f));
    })
    { Around = 48, Padding = (56, Lid + 56, 56, 48) };

    /// <summary>A label with the striped edge of airmail.</summary>
    public static Skin Label { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var canvas = board.Canvas;
        canvas.Shadow(rect, 20, 8, 4, 0.3f);
        canvas.Fill(rect, 20, Palette.Ivory);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(rect, 20), antialias: true);
        for (var (x, i) = (rect.Left - rect.Height, 0); x < rect.Right; x += 1.5f * Stripe, i++)
            canvas.Fill(Shapes.Poly(0, new(x, rect.Bottom), new(x + Stripe, rect.Bottom), new(x + Stripe + rect.Height, rect.Top), new(x + rect.Height, rect.Top)), i % 2 == 0 ? Palette.Coral : Palette.Azure);
        canvas.Restore();
        canvas.Fill(rect.Grown(-Edge), 10, Palette.Ivory);
    })
    { Around = 24, Padding = (Edge + 36, Edge + 24, Edge + 36, Edge + 32) };
}
