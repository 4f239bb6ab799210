using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

/// <summary>Wallpapers and floors, tried on in a small room.</summary>
public static class RoomStoreView
{
    private static readonly (string Paper, string Title, string Price)[] Papers =
        [("meadow", "Meadow", "240"), ("candy", "Candy stripes", "180"), ("clouds", "Little clouds", "210"), ("tiled", "Wash house", "260"), ("orchard", "Orchard", "240"), ("night", "Sleepy stars", "320")];

    public static void Draw(Board board)
    {
        StoreFrame.Draw(board, "Rooms");
        var card = board.Card(SKRect.Create(152, 296, 744, 712), round: 36);
        var well = SKRect.Create(card.Left + 16, card.Top + 16, card.Width - 32, 544);
        board.Display(well, "room-study", Palette.Sky, 24, round: 26);
        board.Write("Little clouds", card.Left + 40, card.Bottom - 68, TypeStyle.Heading(44), SKTextAlign.Left);
        board.PriceButton(SKRect.Create(512, 880, 360, 104), "Buy it", Style.Main, "coin", "210", 44);

        board.Tab(SKRect.Create(920, 296, 416, 88), "wall", "Wallpapers", true, Palette.Teal);
        board.Tab(SKRect.Create(1352, 296, 416, 88), "floor", "Floors", false, Palette.Teal);
        for (var i = 0; i < Papers.Length; i++)
        {
            var (paper, title, price) = Papers[i];
            var rect = SKRect.Create(920 + i % 3 * 288, 408 + i / 3 * 256, 272, 240);
            var face = board.Card(rect, i == 2);
            board.Display(SKRect.Create(face.Left + 10, face.Top + 10, face.Width - 20, 168), "paper-" + paper, Palette.Sunny, 10);
            board.Price(SKRect.Create(face.Left, face.Bottom - 56, face.Width, 56), "coin", price, 34);
            board.Touch(title, rect);
        }
        board.Countdown(928, 968, "New ones in 05:42:10", SKTextAlign.Left);
        board.Button(SKRect.Create(1440, 920, 328, 88), "Reload", Style.Plain, "video");
    }
}
