using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>One step up for each film; every step holds a reward.</summary>
public static class StairsView
{
    private const int Reached = 2;

    private static readonly (string Icon, string Amount)[] Steps =
        [("coin", "50"), ("coin", "80"), ("gem", "1"), ("coin", "150"), ("gem", "2"), ("coin", "300"), ("gift", "Surprise")];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Blend(Board.Screen, 0, SKColor.Parse("#8FD0F4"), SKColor.Parse("#C8ECFA"), SKColor.Parse("#FFF1DA"));
        foreach (var (x, y, width) in new[] { (1500f, 330f, 380f), (420f, 420f, 300f), (1010f, 230f, 220f), (120f, 200f, 240f) })
        {
            canvas.Fill(Shapes.Cloud(x, y, width * 1.15f), Palette.Ivory.Fade(0.75f));
        }
        for (var i = Steps.Length - 1; i >= 0; i--)
        {
            Step(board, 88 + i * 248, 800 - i * 80, i);
        }
        board.Show("cat-marmalade-stand", SKRect.Create(112 + (Reached - 1) * 248, 800 - (Reached - 1) * 80 - 224, 200, 216), standing: true);
        board.Write("Step by step", 96, 96, TypeStyle.Bright(80, Palette.Azure.Rich(0.85f)), SKTextAlign.Left);
        board.Countdown(104, 184, "New steps in 05:42:10", SKTextAlign.Left);
        board.Button(SKRect.Create(1328, 904, 552, 136), "Next step", Style.Main, "video", size: 56);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
    }

    private static void Step(Board board, float x, float y, int index)
    {
        var canvas = board.Canvas;
        var colour = index < Reached ? Palette.Leaf : index == Reached ? Palette.Sunny : Palette.Wood.Pale(0.2f);
        canvas.Puff(Shapes.Box(x, y, 248, 1140 - y, 20), colour, 4);
        canvas.Puff(Shapes.Box(x - 8, y - 16, 264, 60, 24), colour.Pale(0.3f), 3);
        var (icon, amount) = Steps[index];
        var light = index == Reached ? TypeStyle.Heading(56) : TypeStyle.Bright(56, colour.Rich(0.85f));
        if (index < Reached)
        {
            board.Seal(x + 124, y + 112, 88);
            return;
        }
        if (index == Reached)
        {
            canvas.Glow(x + 124, y - 96, 150, Palette.Ivory);
        }
        canvas.Paint(Icons.Get(icon), SKRect.Create(x + 60, y - 156, 128, 128), shadow: true);
        board.Write(amount, x + 124, y + 104, light, room: 208);
    }
}
