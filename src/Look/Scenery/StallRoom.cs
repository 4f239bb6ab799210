namespace Marivel.Look.Scenery;

/// <summary>The bright wall before which visitors put up their stalls.</summary>
public static class StallRoom
{
    /// <summary>Wider than the window, so that wide ones are filled too.</summary>
    public static readonly SKSizeI Size = new(2560, 1080);

    private const float Panelling = 672, Floor = 872;
    private static readonly SKColor paper = new(0xFF, 0xE3, 0xC2), print = new(0xFB, 0xBE, 0xA0);

    public static void Draw(SKCanvas canvas)
    {
        canvas.Blend(SKRect.Create(Size.Width, Panelling), 0, paper.Pale(0.3f), paper);
        DrawFlowers(canvas);
        DrawPanelling(canvas);
        canvas.Blend(new SKRect(0, Floor, Size.Width, Size.Height), 0, Palette.Wood.Pale(0.1f), Palette.Wood.Rich(0.06f));
        foreach (var seam in new[] { 28f, 84, 158 })
            canvas.Fill(SKRect.Create(0, Floor + seam, Size.Width, 3), 0, Palette.DarkWood.Fade(0.35f));
    }

    private static void DrawFlowers(SKCanvas canvas)
    {
        const float across = 140, down = 88;
        for (var row = 0; row * down < Panelling; row++)
        {
            for (var x = row % 2 * across / 2; x < Size.Width; x += across)
            {
                canvas.Fill(Shapes.Flower(x + 20, 30 + row * down, 30), print.Fade(0.8f));
                canvas.Fill(Shapes.Disc(x + 20, 30 + row * down, 4.5f), paper.Pale(0.4f));
            }
        }
    }

    private static void DrawPanelling(SKCanvas canvas)
    {
        canvas.Blend(new SKRect(0, Panelling, Size.Width, Floor), 0, Palette.Ivory, Palette.Ivory.Mix(Palette.Lilac, 0.12f));
        for (var x = 28f; x < Size.Width; x += 320)
            canvas.Line(Shapes.Box(x, Panelling + 42, 264, 124, 10), Palette.Lilac.Mix(Palette.Ivory, 0.5f), 4);
        canvas.Fill(SKRect.Create(0, Panelling, Size.Width, 14), 0, SKColors.White);
        canvas.Fill(SKRect.Create(0, Panelling + 14, Size.Width, 4), 0, Palette.Plum.Fade(0.1f));
        canvas.Fill(SKRect.Create(0, Floor - 16, Size.Width, 16), 0, SKColors.White);
    }
}
