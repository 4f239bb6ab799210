using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class AgeView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Backdrop.HouseBehind(board, 0, 8);
        canvas.Glow(960, 320, 840, Palette.Cream.Fade(0.75f));
        Logo.Draw(board, 960, 328);

        board.Sheet(SKRect.Create(520, 600, 880, 440));
        board.Write("How old are you?", 960, 656, TypeStyle.Heading(44));
        board.IconButton(SKRect.Create(560, 760, 96, 96), "minus", Style.Plain);
        board.Slider(SKRect.Create(680, 760, 560, 96), 0.34f, Palette.Teal, "age", "24");
        board.IconButton(SKRect.Create(1264, 760, 96, 96), "plus", Style.Plain);
        board.Button(SKRect.Create(720, 896, 480, 112), "Let's go!", Style.Main, size: 48);
    }
}
