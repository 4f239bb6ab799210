using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>What comes by post.</summary>
public static class PostPlates
{
    private const float Lid = 48, Edge = 20, Stripe = 34, Plank = 240, Tooth = 14;

    /// <summary>A box, taped shut.</summary>
    public static Skin Parcel { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var (canvas, card) = (board.Canvas, Palette.Wood.Pale(0.3f));
        canvas.Shadow(rect, 24, 20, 12, 0.35f);
        canvas.Puff(
            Shapes.Poly(6, new(rect.Left + 56, rect.Top), new(rect.Right - 56, rect.Top), new(rect.Right - 4, rect.Top + Lid + 4), new(rect.Left + 4, rect.Top + Lid + 4)),
            card.Pale(0.2f), 1.5f);
        canvas.Puff(Shapes.Box(new SKRect(rect.Left, rect.Top + Lid, rect.Right, rect.Bottom), 16), card, 2);
        canvas.Fill(SKRect.Create(rect.MidX - 56, rect.Top + 2, 112, Lid + 92), 4, Palette.Ivory.Fade(0.6f));
    })
    { Around = 48, Padding = (56, Lid + 56, 56, 48) };

    /// <summary>What parcels stand on, from side to side.</summary>
    public static Skin Counter { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var (canvas, wood) = (board.Canvas, Palette.Wood.Pale(0.35f));
        canvas.Fill(rect, 0, wood.Pale(0.1f));
        for (var x = rect.Left + Plank; x < rect.Right; x += Plank)
            canvas.Fill(SKRect.Create(x, rect.Top, 3, rect.Height), 0, Palette.Wood.Fade(0.35f));
        canvas.Soft(Shapes.Box(rect.Left, rect.Top + 30, rect.Width, 24, 4), Palette.DarkWood.Fade(0.3f), 8);
        canvas.Fill(SKRect.Create(rect.Left, rect.Top, rect.Width, 46), 0, Palette.Wood.Pale(0.12f));
        canvas.Fill(SKRect.Create(rect.Left, rect.Top, rect.Width, 8), 0, Palette.Ivory.Fade(0.4f));
    })
    { Around = 8 };

    /// <summary>A label with the striped edge of airmail.</summary>
    public static Skin Label { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var canvas = board.Canvas;
        canvas.Shadow(rect, 20, 8, 4, 0.3f);
        canvas.Fill(rect, 20, Palette.Ivory);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(rect, 20), antialias: true);
        for (var (x, i) = (rect.Left - rect.Height, 0); x < rect.Right; x += 1.5f * Stripe, i++)
            canvas.Fill(
                Shapes.Poly(0, new(x, rect.Bottom), new(x + Stripe, rect.Bottom), new(x + Stripe + rect.Height, rect.Top), new(x + rect.Height, rect.Top)),
                i % 2 == 0 ? Palette.Coral : Palette.Azure);
        canvas.Restore();
        canvas.Fill(rect.Grown(-Edge), 10, Palette.Ivory);
    })
    { Around = 24, Padding = (Edge + 36, Edge + 24, Edge + 36, Edge + 32) };

    /// <summary>A postage stamp, torn off along its holes.</summary>
    public static Skin Postage { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var canvas = board.Canvas;
        var (across, down) = (MathF.Round(rect.Width / Tooth), MathF.Round(rect.Height / Tooth));
        var holes = Shapes.Build(path =>
        {
            for (var i = 0; i <= across; i++)
            {
                path.AddCircle(rect.Left + rect.Width * i / across, rect.Top, Tooth / 4);
                path.AddCircle(rect.Left + rect.Width * i / across, rect.Bottom, Tooth / 4);
            }
            for (var i = 1; i < down; i++)
            {
                path.AddCircle(rect.Left, rect.Top + rect.Height * i / down, Tooth / 4);
                path.AddCircle(rect.Right, rect.Top + rect.Height * i / down, Tooth / 4);
            }
        });
        var paper = Shapes.Box(rect, 0).Cut(holes);
        canvas.Soft(Shapes.Box(rect.Left, rect.Top + 4, rect.Width, rect.Height, 2), Palette.Plum.Fade(0.35f), 5);
        canvas.Fill(paper, Palette.Ivory);
        canvas.Fill(rect.Grown(-10), 4, Palette.Teal.Pale(0.45f));
    })
    { Around = 16, Padding = 10 };

    /// <summary>A box of ink, open.</summary>
    public static Skin InkPad { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var canvas = board.Canvas;
        canvas.Shadow(new SKRect(rect.Left, rect.MidY, rect.Right, rect.Bottom), 12, 12, 8, 0.35f);
        canvas.Puff(Shapes.Box(new SKRect(rect.Left + 18, rect.Top, rect.Right - 18, rect.Bottom - 12), 8), Palette.Violet, 1.5f);
        canvas.Puff(Shapes.Box(new SKRect(rect.Left, rect.Top + 18, rect.Right, rect.Bottom), 10), Palette.Lilac.Pale(0.4f), 2);
    })
    { Around = 32 };

    /// <summary>The tool, as it stands on its base.</summary>
    public static Skin Stamp { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var (canvas, middle, wood) = (board.Canvas, rect.MidX, Palette.Wood.Pale(0.12f));
        canvas.Shadow(new SKRect(rect.Left + 8, rect.Bottom - 60, rect.Right - 8, rect.Bottom), 20, 12, 8, 0.35f);
        canvas.Puff(Curve.Closed(string.Create(CultureInfo.InvariantCulture, $"{middle - 20},{rect.Top + 84} {middle + 20},{rect.Top + 84} {middle + 26},{rect.Top + 140} {middle + 66},{rect.Bottom - 56}! {middle - 66},{rect.Bottom - 56}! {middle - 26},{rect.Top + 140}")), wood, 2);
        canvas.Puff(Shapes.Oval(middle, rect.Top + 52, 52, 50), wood, 2);
        canvas.Fill(Emblems.At(Emblem.Paw, middle, rect.Top + 52, 44), wood.Rich(0.3f));
        canvas.Puff(Shapes.Box(new SKRect(rect.Left + 8, rect.Bottom - 64, rect.Right - 8, rect.Bottom - 22), 12), Palette.Teal, 2);
        canvas.Puff(Shapes.Box(new SKRect(rect.Left + 18, rect.Bottom - 24, rect.Right - 18, rect.Bottom - 4), 8), Palette.Violet, 1.5f);
    })
    { Around = 32 };

    /// <summary>What the stamp leaves: a ring, a paw and three waves.</summary>
    public static Skin Postmark { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var (canvas, ink, round) = (board.Canvas, Palette.Violet.Fade(0.75f), rect.Height / 2 - 6);
        canvas.Line(Shapes.Oval(rect.Left + rect.Height / 2, rect.MidY, round, round), ink, 6);
        canvas.Line(Shapes.Oval(rect.Left + rect.Height / 2, rect.MidY, round - 14, round - 14), ink, 3);
        canvas.Fill(Emblems.At(Emblem.Paw, rect.Left + rect.Height / 2, rect.MidY, rect.Height * 0.42f), ink);
    })
    { Around = 8 };
}
