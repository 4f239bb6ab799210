using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class StreetCatView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        board.Cover("street", Board.Screen);
        board.Show("honey-pet-bowls", SKRect.Create(928, 632, 176, 104));
        board.Show("cat-stray-stand", SKRect.Create(584, 496, 336, 336), standing: true);
        board.Balloon(804, 470, "fish");

        board.Sheet(SKRect.Create(1160, 520, 720, 520));
        board.Write("A hungry visitor", 1520, 592, TypeStyle.Heading(52));
        board.WriteLines("Feed it on two different days, and it will trust you enough to move in.", SKRect.Create(1208, 632, 624, 96), TypeStyle.Note(32), SKTextAlign.Center);
        for (var i = 0; i < 2; i++)
        {
            var x = 1520 + (i - 0.5f) * 152;
            canvas.Fill(Shapes.Disc(x, 804, 56), i == 0 ? Palette.Leaf : SKColor.Parse("#F0DCCF"));
            canvas.Paint(Icons.Get("heart"), SKRect.Create(x - 36, 770, 72, 72), sticker: i == 0);
        }
        board.Button(SKRect.Create(1200, 888, 448, 120), "Feed it", Style.Main, "fish", size: 52);
        board.Button(SKRect.Create(1672, 888, 168, 120), "Later", Style.Plain);
    }
}
