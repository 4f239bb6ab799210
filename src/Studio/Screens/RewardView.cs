using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class RewardView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Rays(960, 560, SKColor.Parse("#FFC9B8"), SKColor.Parse("#C79BEF"), SKColor.Parse("#8168D6"), SKColor.Parse("#6A50B4"));
        canvas.Confetti();
        canvas.Sparkles((420, 300, 90), (1500, 260, 110), (520, 640, 60), (1420, 620, 70), (300, 780, 80), (1640, 800, 60));
        canvas.Puff(Shapes.Oval(960, 624, 384, 176), Palette.Violet, 4);
        canvas.Puff(Shapes.Oval(960, 596, 384, 176), Palette.Ivory, 4);
        canvas.Line(Shapes.Oval(960, 596, 340, 152), Palette.Blush, 4, 16, 14);
        board.Show("sorbet-bed", SKRect.Create(688, 312, 544, 400));
        board.Ribbon(960, 128, "New for your home!", Palette.Coral, 72);
        for (var i = 0; i < 3; i++)
        {
            var size = i == 1 ? 104 : 80;
            canvas.Paint(Icons.Get("rating"), SKRect.Create(960 + (i - 1) * 104 - size / 2, 256 - size / 2, size, size), shadow: true);
        }
        board.Write("Triple scoop bed", 960, 840, TypeStyle.Bright(64));
        board.Button(SKRect.Create(592, 920, 480, 120), "Put it in a room", Style.Main, size: 48);
        board.Button(SKRect.Create(1096, 920, 232, 120), "Later", Style.Plain);
    }
}
