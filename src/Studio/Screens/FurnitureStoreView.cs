using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class FurnitureStoreView
{
    private sealed record Offer(string Thing, string Title, string Money, string Price, SKColor Tint, int Owned = 0);

    private static readonly Offer[] Offers =
    [
        new("sorbet-sofa", "Banana split sofa", "coin", "850", Palette.Sky),
        new("sorbet-armchair", "Grapefruit chair", "coin", "420", Palette.Blush, 2),
        new("sorbet-bookcase", "Sorbet kiosk shelf", "coin", "640", Palette.Leaf),
        new("sorbet-wardrobe", "Twin lolly wardrobe", "gem", "12", Palette.Sunny),
        new("sorbet-lamp", "Triple scoop lamp", "coin", "180", Palette.Violet),
        new("sorbet-plant", "Strawberry cup", "coin", "95", Palette.Sky, 1),
        new("sorbet-cat-tower", "Cat sundae", "gem", "6", Palette.Blush),
        new("sorbet-table", "Sundae table", "coin", "380", Palette.Leaf),
    ];

    public static void Draw(Board board)
    {
        StoreFrame.Draw(board, "Furniture");
        Featured(board, SKRect.Create(152, 296, 432, 608));
        for (var i = 0; i < Offers.Length; i++)
        {
            Card(board, SKRect.Create(600 + i % 4 * 296, 296 + i / 4 * 312, 280, 296), Offers[i]);
        }
        board.Countdown(160, 964, "New offers in 05:42:10", SKTextAlign.Left);
        board.PriceButton(SKRect.Create(1448, 920, 320, 88), "Reload", Style.Plain, "gem", "5");
    }

    private static void Featured(Board board, SKRect rect)
    {
        var face = board.Card(rect);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 344);
        board.Display(well, "sorbet-bed", Palette.Sunny, 28);
        board.Burst(well.Right - 36, well.Top + 36, 60, "Free", Palette.Violet);
        board.Write("Triple scoop bed", face.MidX, face.Top + 396, TypeStyle.Heading(40));
        board.Write("Yours for watching a short film", face.MidX, face.Top + 440, TypeStyle.Note(26), room: face.Width - 32);
        board.Button(SKRect.Create(rect.Left + 24, rect.Bottom - 128, rect.Width - 48, 104), "Take it", Style.Main, "video", size: 44);
    }

    private static void Card(Board board, SKRect rect, Offer offer)
    {
        var face = board.Card(rect);
        var well = SKRect.Create(face.Left + 12, face.Top + 12, face.Width - 24, 172);
        board.Display(well, offer.Thing, offer.Tint, 12);
        board.Write(offer.Title, face.MidX, well.Bottom + 24, TypeStyle.Body(26), room: well.Width);
        board.Price(SKRect.Create(face.Left, well.Bottom + 44, face.Width, 48), offer.Money, offer.Price);
        board.Touch(offer.Title, rect);
        if (offer.Owned > 0)
        {
            board.AtHome(well.Right - 4, well.Top + 28, offer.Owned);
        }
    }
}
