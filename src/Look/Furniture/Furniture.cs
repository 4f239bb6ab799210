using Marivel.Look.Drawing;

namespace Marivel.Look;

/// <summary>Paints furniture. A picture takes 0.1 to 0.5 seconds: paint on a worker thread and keep it.</summary>
public static class Furniture
{
    /// <summary>For someone in the furniture paint <see cref="Portion.Under"/>, the person at a spot, then <see cref="Portion.Over"/>.</summary>
    public static Painting Paint(Model piece, View view = View.Front, Portion portion = Portion.Whole) => Painting.Of(piece, view, portion);

    /// <summary>The soft shadow on the floor or the wall, with the same anchor.</summary>
    public static Painting Shade(Model piece, View view = View.Front) => Shadow.Of(piece, view);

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
}
