using Marivel.Look.Drawing;
using Marivel.Look.Interface;

namespace Marivel.Studio.Samples;

/// <summary>What is seen while the game loads.</summary>
public static class Splash
{
    private const float Blur = 5;

    /// <summary>The furnished house, out of focus and with light behind the title.</summary>
    public static SKImage House(float scale) => Paper.Draw((int)(Board.Width * scale), (int)(Board.Height * scale), canvas =>
    {
        canvas.Scale(scale);
        using var filter = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp);
        using (var soft = new SKPaint { ImageFilter = filter })
        {
            canvas.SaveLayer(soft);
            On(canvas).Cover("house", Board.Screen.Grown(Blur * 3));
            canvas.Restore();
        }
        canvas.Glow(960, 340, 900, Palette.Cream.Fade(0.8f));
    });

    public static Painting Logo() => Picture(1480, 760, static board => Look.Interface.Logo.Draw(board, 740, 400, 1.16f));

    public static Painting Dog() => Picture(176, 168, board => board.Show("dog-patch-stand", SKRect.Create(176, 168), standing: true));

    private static Painting Picture(int width, int height, Action<Board> draw) =>
        new(Paper.Draw(width, height, canvas => draw(On(canvas))), default, SKRect.Create(width, height));

    private static Board On(SKCanvas canvas) => new(canvas, Data.Lettering, Gallery.Get);
}
