using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class WheelView
{
    private static readonly (string Icon, string Text, SKColor Colour)[] Prizes =
    [
        ("coin", "100", Palette.Coral), ("gem", "2", Palette.Cream), ("store", "", Palette.Teal), ("coin", "250", Palette.Cream),
        ("gem", "5", Palette.Violet), ("coin", "150", Palette.Cream), ("gift", "", Palette.Sunny), ("coin", "500", Palette.Cream),
    ];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Rays(680, 560, SKColor.Parse("#FFF0C8"), SKColor.Parse("#FFD79A"), SKColor.Parse("#FFB48E"), SKColor.Parse("#F98F84"));
        board.Wheel(680, 564, 432, Prizes, 12);
        board.Show("cat-marmalade-sit", SKRect.Create(1064, 776, 216, 256), standing: true, mirrored: true);

        board.Write("Lucky wheel", 1544, 232, TypeStyle.Bright(88, Palette.Coral.Rich(0.85f)));
        board.Sheet(SKRect.Create(1288, 328, 512, 424));
        board.Write("Spins today", 1544, 392, TypeStyle.Heading(40));
        for (var i = 0; i < 5; i++)
        {
            Spin(board, 1544 + (i - 2) * 88, 480, i);
        }
        board.WriteLines("One spin is free. Four more cost a short film each.", SKRect.Create(1336, 544, 416, 96), TypeStyle.Note(30), SKTextAlign.Center);
        board.Countdown(1544, 696, "New spins in 05:42:10");
        board.Button(SKRect.Create(1320, 800, 448, 136), "Spin!", Style.Main, size: 64);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
    }

    private static void Spin(Board board, float x, float y, int number)
    {
        board.Canvas.Fill(Shapes.Disc(x, y, 38), number == 0 ? Palette.Coral : SKColor.Parse("#F0DCCF"));
        board.Canvas.Paint(Icons.Get(number == 0 ? "wheel" : "video"), SKRect.Create(x - 26, y - 26, 52, 52), sticker: number == 0);
    }
}
