using Marivel.Look.Drawing;

namespace Marivel.Look;

/// <summary>Paints furniture. A picture takes 0.1 to 0.5 seconds: paint on a worker thread and keep it.</summary>
public static class Furniture
{
    /// <summary>For someone in the furniture paint <see cref="Portion.Whole"/>, the person at a spot, then <see cref="Portion.Over"/>.</summary>
    public static Painting Paint(Model piece, View view = View.Front, Portion portion = Portion.Whole) => Painting.Of(piece, view, portion);

    /// <summary>The soft shadow on the floor or the wall, with the same anchor.</summary>
    public static Painting Shade(Model piece, View view = View.Front) => Shadow.Of(piece, view);

    /// <summary>Whether one looks out through it, as through windows and most doors.</summary>
    public static bool LooksOut(Model piece) => piece.Stand == Stand.Wall && piece.Parts.Any(IsPane);

    /// <summary>What makes it night behind a window: its panes in one dark colour, as far as they can be seen.</summary>
    public static Painting Darken(Model window, View view)
    {
        var panes = window.Parts.Where(IsPane).ToHashSet();
        var order = Order.FarToNear(window.Parts, Iso.Turn(view, window.Width, window.Depth)).ToList();
        var before = order.Skip(order.FindIndex(panes.Contains)).Except(panes).ToHashSet();
        var (glass, frame) = (Painting.Of(window, view, only: panes), Painting.Of(window, view, only: before));
        return glass with
        {
            Image = Paper.Draw(glass.Image.Width, glass.Image.Height, canvas =>
            {
                using var dark = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(0x2E, 0x36, 0x78, 212), SKBlendMode.SrcIn) };
                canvas.DrawImage(glass.Image, 0, 0, SKSamplingOptions.Default, dark);
                using var hidden = new SKPaint { BlendMode = SKBlendMode.DstOut };
                canvas.DrawImage(frame.Image, 0, 0, SKSamplingOptions.Default, hidden);
            }),
        };
    }

    /// <summary>A piece with its shadow by itself, as stores and albums show it.</summary>
    public static SKImage Show(Model piece, int border = 96)
    {
        var (shadow, picture) = (Shadow.Of(piece, View.Front), Painting.Of(piece, View.Front));
        var anchor = picture.Anchor - picture.Body.Location;
        return Paper.Framed(picture.Body.Size, border, canvas =>
        {
            shadow.DrawAt(canvas, anchor, Iso.PixelsPerUnit);
            picture.DrawAt(canvas, anchor, Iso.PixelsPerUnit);
        });
    }

    /// <summary>The daylight outside makes it brighter than a print.</summary>
    private static bool IsPane(Part part) => part.Stuff is { Pattern: not null, Glow: > 0.75f and < 0.9f };
}
