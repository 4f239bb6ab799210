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
        canvas.Blend(SKRect.Create(-Wide, -134, Wide * 2, 200), 0, Palette.Cream.Rich(0.12f), Palette.Cream.Rich(0.24f));
        canvas.Fill(SKRect.Create(-Wide, -138, Wide * 2, 10), 0, Palette.Cream.Rich(0.34f));
    }

    private static void Door(SKCanvas canvas)
    {
        canvas.Puff(Box(-178, -560, 356, 430, 18), Palette.Ivory, 3);
        canvas.Puff(Box(-148, -540, 296, 408, 12), Palette.Teal, 3);
        foreach (var x in new[] { -118f, 14f })
            canvas.Puff(Box(x, -320, 104, 172, 12), Palette.Teal.Pale(0.14f), 2);
        canvas.Puff(Disc(118, -268, 15), Palette.Sunny, 2);
    }

    private static void Mat(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, -52, 316, 30), Palette.Plum.Fade(0.16f));
        using (canvas.At(150, -62, 212, 1, 1))
            canvas.Paint(Icons.Get("key"), SKRect.Create(-58, -58, 116, 116), shadow: true);
        canvas.Puff(Poly(16, "-226,-118 226,-118 292,-52 -292,-52"), Palette.Coral, 3);
        canvas.Line(Poly(10, "-202,-108 202,-108 248,-64 -248,-64"), Palette.Cream, 6);
        canvas.Fill(Heart(0, -86, 42), Palette.Cream);
    }
}
