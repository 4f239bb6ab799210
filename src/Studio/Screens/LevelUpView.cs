using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class LevelUpView
{
    private static readonly (string Thing, string Title)[] Gifts =
        [("honey-piano", "Piano"), ("sorbet-lamp", "Triple scoop lamp"), ("honey-fireplace", "Fireplace"), ("sorbet-chair", "Lolly chair"), ("garden-pond", "Lily pond")];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Rays(960, 360, SKColor.Parse("#D8F3FF"), SKColor.Parse("#9AD9F5"), SKColor.Parse("#6FB4EC"), SKColor.Parse("#5C8FDB"));
        canvas.Confetti(11, 640);
        canvas.Paint(Icons.Get("star"), SKRect.Create(832, 24, 256, 256), shadow: true);
        board.Write("13", 960, 168, TypeStyle.Bright(96, Palette.Azure.Rich(0.9f)));
        board.Ribbon(960, 312, "A new level!", Palette.Coral, 64);
        for (var i = 0; i < Gifts.Length; i++)
        {
            Card(board, SKRect.Create(128 + i * 336, 424, 320, 424), Gifts[i].Thing, Gifts[i].Title, i == 0);
        }
        board.Countdown(144, 952, "Yours for 47h 59m", SKTextAlign.Left);
        board.PriceButton(SKRect.Create(672, 896, 576, 120), "Take all four", Style.Main, "gem", "12", 48);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
    }

    private static void Card(Board board, SKRect rect, string thing, string title, bool taken)
    {
        var face = board.Card(rect, round: 36);
        board.Display(SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 232), thing, Palette.Sky, 20, round: 24);
        board.Write(title, face.MidX, face.Top + 280, TypeStyle.Heading(34), room: face.Width - 32);
        if (taken)
        {
            board.SoldOut(face, "Yours", 36);
        }
        else
        {
            board.Button(SKRect.Create(rect.Left + 24, rect.Bottom - 112, rect.Width - 48, 88), "Watch", Style.Plain, "video", size: 40);
        }
    }
}
