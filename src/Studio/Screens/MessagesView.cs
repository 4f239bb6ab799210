using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

/// <summary>Two small ones in one picture: the rating and a plain notice.</summary>
public static class MessagesView
{
    public static void Draw(Board board)
    {
        Backdrop.HouseBehind(board);
        Rating(board, SKRect.Create(168, 232, 832, 760));
        board.Notice(SKRect.Create(1096, 408, 656, 408), "Leave Marivel?", "Everything is saved. Your pets will keep the sofa warm.", "Stay", "Leave");
    }

    private static void Rating(Board board, SKRect rect)
    {
        var canvas = board.Canvas;
        board.Panel(rect, "Happy at home?", Palette.Sunny.Rich(0.12f));
        board.Show("dog-honey-sit", SKRect.Create(rect.MidX - 128, rect.Top + 144, 256, 232), standing: true);
        board.WriteLines(
            "Your stars help other people find their way to us.",
            SKRect.Create(rect.Left + 96, rect.Top + 392, rect.Width - 192, 88),
            TypeStyle.Note(32),
            SKTextAlign.Center);
        for (var i = 0; i < 5; i++)
        {
            var star = SKRect.Create(rect.MidX - 272 + i * 112, rect.Top + 488, 96, 96);
            canvas.Paint(Icons.Get("rating"), star, shadow: true);
            board.Touch($"star {i + 1}", star);
        }
        board.Button(SKRect.Create(rect.Left + 40, rect.Bottom - 144, 248, 104), "Later", Style.Plain);
        board.Button(SKRect.Create(rect.Left + 312, rect.Bottom - 144, 480, 104), "Rate now", Style.Main, "heart", size: 44);
    }
}
