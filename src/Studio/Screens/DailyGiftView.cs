using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class DailyGiftView
{
    private const int Today = 3;

    private static readonly (string Icon, string Amount, SKColor Tint, string Weather, string Warmth)[] Gifts =
    [
        ("coin", "100 coins", Palette.Sunny, "sun", "22°"),
        ("coin", "150 coins", Palette.Sunny, "cloud", "19°"),
        ("gem", "2 Zirivova", Palette.Violet, "rain", "16°"),
        ("gem", "5 Zirivova", Palette.Violet, "sun", "21°"),
        ("coin", "250 coins", Palette.Sunny, "wind", "17°"),
        ("coin", "500 coins", Palette.Sunny, "storm", "15°"),
        ("gift", "Surprise box + 50 coins", Palette.Pink, "sun", "24°"),
    ];

    public static void Draw(Board board)
    {
        Backdrop.HouseBehind(board);
        board.Panel(SKRect.Create(200, 56, 1520, 984), "Daily gifts", Palette.Violet);
        for (var day = 0; day < Gifts.Length; day++)
        {
            var last = day == Gifts.Length - 1;
            Gift(board, SKRect.Create(240 + day % 4 * 368, 192 + day / 4 * 328, last ? 704 : 336, 304), day);
        }
        board.Countdown(248, 928, "Next gift in 05:42:10", SKTextAlign.Left);
        board.Button(SKRect.Create(1240, 872, 440, 112), "Take it", Style.Main, size: 48);
    }

    private static void Gift(Board board, SKRect rect, int day)
    {
        var canvas = board.Canvas;
        var (icon, amount, tint, weather, warmth) = Gifts[day];
        var now = day == Today;
        if (now)
        {
            canvas.Fill(rect.Grown(8), 36, Palette.Sunny);
        }
        var face = board.Card(rect);
        var well = SKRect.Create(face.Left + 16, face.Top + 64, face.Width - 32, 152);
        board.Write(now ? "Today" : $"Day {day + 1}", face.Left + 24, face.Top + 34, now ? new TypeStyle(Face.Heading, 32, Palette.Coral.Rich(0.35f)) : TypeStyle.Heading(32), SKTextAlign.Left);
        board.Write(warmth, face.Right - 24, face.Top + 34, TypeStyle.Note(28), SKTextAlign.Right);
        canvas.Paint(Icons.Get(weather), SKRect.Create(face.Right - 120, face.Top + 10, 48, 48));
        if (day == Gifts.Length - 1)
        {
            board.Well(well, tint);
            board.Show("sorbet-sofa", SKRect.Create(well.Left + 40, well.Top + 12, 176, 128));
            board.Show("honey-gift-closed", SKRect.Create(well.MidX - 80, well.Top + 4, 160, 144));
            board.Show("honey-fireplace", SKRect.Create(well.Right - 216, well.Top + 6, 176, 140));
        }
        else
        {
            board.Well(well, tint);
            canvas.Paint(Icons.Get(icon), SKRect.Create(well.MidX - 64, well.MidY - 64, 128, 128), shadow: true);
        }
        board.Write(amount, face.MidX, well.Bottom + 40, TypeStyle.Heading(36), room: well.Width);
        if (day < Today)
        {
            canvas.Fill(rect, 28, Palette.Cream.Fade(0.5f));
            board.Seal(well.Right - 20, well.Bottom - 12, 88);
        }
    }
}
