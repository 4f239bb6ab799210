using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class LoadingView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Backdrop.HouseBehind(board, 0, 5);
        canvas.Glow(960, 340, 900, Palette.Cream.Fade(0.8f));
        Logo.Draw(board, 960, 392, 1.16f);
        board.Show("dog-patch-stand", SKRect.Create(1064, 736, 176, 168), standing: true);
        board.Progress(SKRect.Create(560, 896, 800, 64), 0.74f, Palette.Coral);
        board.Write("Letting the cat in...", 960, 1004, TypeStyle.Bright(40));
    }
}
