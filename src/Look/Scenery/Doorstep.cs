using Marivel.Look.Interface;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>A front door, and a mat that doesn't quite hide the key.</summary>
internal static class Doorstep
{
    private const float Wide = 960, High = 470;

    public static void Draw(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(area, 32), antialias: true);
        canvas.Translate(area.MidX, area.Bottom);
        canvas.Scale(Math.Max(area.Width / Wide, area.Height / High));
        Wall(canvas);
        Door(canvas);
        Mat(canvas);
        canvas.Restore();
    }

    private static void Wall(SKCanvas canvas)
    {
        canvas.Fill(SKRect.Create(-Wide, -High * 2, Wide * 2, High * 2), 0, Palette.Blush.Pale(0.25f));
        for (var row = 0; row < 8; row++)
            canvas.Line(Curve.Open(new Knot(-Wide, -150 - row * 52), new Knot(Wide, -150 - row * 52)), Palette.Blush.Rich(0.07f), 4);
        canvas.Blend(SKRect.Create(-Wide, -118, Wide * 2, 200), 0, Palette.Cream.Rich(0.12f), Palette.Cream.Rich(0.24f));
        canvas.Fill(SKRect.Create(-Wide, -122, Wide * 2, 10), 0, Palette.Cream.Rich(0.34f));
    }

    private static void Door(SKCanvas canvas)
    {
        canvas.Puff(Box(-178, -560, 356, 446, 18), Palette.Ivory, 3);
        canvas.Puff(Box(-148, -540, 296, 424, 12), Palette.Teal, 3);
        foreach (var x in new[] { -118f, 14f })
            canvas.Puff(Box(x, -320, 104, 172, 12), Palette.Teal.Pale(0.14f), 2);
        canvas.Puff(Disc(118, -268, 15), Palette.Sunny, 2);
    }

    private static void Mat(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, -40, 286, 40), Palette.Plum.Fade(0.16f));
        canvas.Puff(Poly(16, "-216,-98 216,-98 282,-26 -282,-26"), Palette.Coral, 3);
        canvas.Line(Poly(10, "-192,-88 192,-88 242,-38 -242,-38"), Palette.Cream, 6);
        canvas.Fill(Heart(0, -62, 46), Palette.Cream);
        using (canvas.At(226, -26, 34, 1.5f, 1.5f))
            canvas.Paint(Icons.Get("key"), SKRect.Create(-38, -38, 76, 76), shadow: true);
        // The corner that lies over it.
        canvas.Puff(Poly(14, "128,-74 232,-74 196,-28 128,-28"), Palette.Coral, 0);
        canvas.Puff(Poly(10, "196,-28 236,-72 214,-34"), Palette.Coral.Pale(0.45f), 2);
    }
}
