using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class ArcadeView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Print(SKColor.Parse("#9C8AF0"), "minigames", "token", "trophy");
        board.Panel(SKRect.Create(120, 56, 1680, 984), "Arcade", Palette.Violet);
        Cover(board, 0, "Pancakes", Palette.Sunny, picture =>
        {
            canvas.Save();
            canvas.Translate(picture.MidX, picture.MidY + 40);
            canvas.Scale(0.62f);
            PancakeView.Stack(canvas, 0, 0, 5);
            canvas.Restore();
        });
        Cover(board, 1, "Parcel rush", Palette.Teal, picture => board.Show("otis-parcels", picture.Grown(-40, -16), standing: true));
        Cover(board, 2, "Hit parade", Palette.Pink, picture =>
        {
            canvas.Paint(Icons.Get("music"), SKRect.Create(picture.Left + 16, picture.Top + 24, 104, 104), shadow: true);
            board.Show("mila-sing", SKRect.Create(picture.Left + 32, picture.Top + 24, picture.Width - 40, picture.Height - 32), standing: true);
        });
        Cover(board, 3, "Coming soon", Palette.Silver, picture => board.Show("honey-arcade", picture.Grown(-48, -24), filter: Board.Unknown));
        Tokens(board);
    }

    private static void Cover(Board board, int column, string title, SKColor colour, Action<SKRect> paint)
    {
        var ready = colour != Palette.Silver;
        var rect = SKRect.Create(160 + column * 408, 192, 376, 616);
        var face = board.Card(rect, round: 36);
        var picture = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 392);
        board.Canvas.Save();
        board.Canvas.ClipRoundRect(new SKRoundRect(picture, 26), antialias: true);
        board.Canvas.Blend(picture, 0, colour.Pale(0.55f), colour.Pale(0.1f));
        for (var ray = 0; ray < 12; ray += 2)
        {
            board.Canvas.Fill(Shapes.Turn(Shapes.Poly(0, new SKPoint(picture.MidX, picture.MidY), new SKPoint(picture.MidX - 80, picture.Top - 200), new SKPoint(picture.MidX + 80, picture.Top - 200)), ray * 30, picture.MidX, picture.MidY), Palette.Ivory.Fade(0.22f));
        }
        paint(picture);
        board.Canvas.Restore();
        board.Write(title, face.MidX, picture.Bottom + 44, ready ? TypeStyle.Heading(44) : TypeStyle.Note(40));
        if (ready)
        {
            board.PriceButton(SKRect.Create(rect.Left + 24, rect.Bottom - 120, rect.Width - 48, 96), "Play", column == 0 ? Style.Main : Style.Plain, "token", "1", 40);
        }
    }

    private static void Tokens(Board board)
    {
        var canvas = board.Canvas;
        board.Sheet(SKRect.Create(160, 832, 1600, 168));
        for (var i = 0; i < 3; i++)
        {
            var spot = SKRect.Create(200 + i * 120, 864, 96, 96);
            canvas.Fill(spot.Grown(4), 52, SKColor.Parse("#F0DCCF"));
            if (i < 2)
            {
                canvas.Paint(Icons.Get("token"), spot, shadow: true);
            }
        }
        board.Countdown(584, 912, "Next token in 12:07", SKTextAlign.Left);
        board.Button(SKRect.Create(1032, 864, 328, 96), "Refill", Style.Plain, "video", size: 40);
        board.PriceButton(SKRect.Create(1384, 864, 344, 96), "Refill", Style.Plain, "gem", "10", 40);
    }
}
