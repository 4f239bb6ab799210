using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>The end of a date: five prizes flick by in one frame until the player stops them.</summary>
public static class DateView
{
    private static readonly string[] Prizes = ["coin", "gem", "gift", "store", "heart"];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        board.Cover("terrace", Board.Screen, x: 0.66f);
        board.Sheet(SKRect.Create(1304, 296, 536, 744));
        board.Write("A keepsake", 1572, 360, TypeStyle.Heading(52));
        var frame = SKRect.Create(1444, 416, 256, 256);
        canvas.Puff(Shapes.Box(frame, 56), Palette.Sunny, 4);
        board.Well(frame.Grown(-24), Palette.Violet, 36);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(frame.Grown(-24), 36), antialias: true);
        canvas.Paint(Icons.Get("gem"), SKRect.Create(frame.MidX - 76, frame.MidY - 76, 152, 152), shadow: true);
        canvas.Restore();
        for (var i = 0; i < Prizes.Length; i++)
        {
            var x = 1572 + (i - 2) * 88;
            canvas.Fill(Shapes.Disc(x, 744, 38), i == 1 ? Palette.Sunny : SKColor.Parse("#F0DCCF"));
            canvas.Paint(Icons.Get(Prizes[i]), SKRect.Create(x - 27, 717, 54, 54));
        }
        board.Write("The first try is free", 1572, 824, TypeStyle.Note(30));
        board.Button(SKRect.Create(1336, 872, 472, 128), "Stop!", Style.Main, size: 64);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "house", Style.Plain);
    }
}
