using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>One opened set: what is missing stays a pale shape, but can be ordered.</summary>
public static class AlbumSetView
{
    private static readonly (string Thing, bool Owned)[] Things =
    [
        ("sorbet-bed", true), ("sorbet-sofa", true), ("sorbet-armchair", true), ("sorbet-table", false),
        ("sorbet-chair", true), ("sorbet-bookcase", false), ("sorbet-wardrobe", false), ("sorbet-vanity", true),
        ("sorbet-lamp", false), ("sorbet-plant", true), ("sorbet-cat-tower", false), ("sorbet-rug", true),
    ];

    public static void Draw(Board board)
    {
        board.Canvas.Print(SKColor.Parse("#9FD3A0"), "album", "sofa", "lamp", "plant");
        board.Panel(SKRect.Create(120, 56, 1680, 984), "Sorbet", Palette.Leaf);
        board.IconButton(SKRect.Create(104, 40, 96, 96), "back", Style.Plain);
        for (var i = 0; i < Things.Length; i++)
        {
            var rect = SKRect.Create(160 + i % 4 * 256, 192 + i / 4 * 240, 240, 224);
            var face = board.Card(rect, i == 7);
            board.Display(face.Grown(-10), Things[i].Thing, Things[i].Owned ? Palette.Sky : Palette.Silver, 18, Things[i].Owned ? null : Board.Unknown);
            board.Touch(Things[i].Thing, rect);
        }
        board.Progress(SKRect.Create(160, 936, 1008, 48), 7 / 12f, Palette.Azure, "7 / 12");
        Detail(board, SKRect.Create(1208, 192, 552, 800));
    }

    private static void Detail(Board board, SKRect rect)
    {
        var face = board.Card(rect, round: 36);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 336);
        board.Display(well, "sorbet-vanity", Palette.Blush, 32, round: 24);
        board.Write("Ice cream vanity", face.MidX, well.Bottom + 52, TypeStyle.Heading(52));
        board.WriteLines("Whoever looks into it long enough gets a second scoop.", SKRect.Create(face.Left + 40, well.Bottom + 92, face.Width - 80, 120), TypeStyle.Note(30), SKTextAlign.Center);
        board.Tag(face.MidX, well.Bottom + 264, "gift", "Comes in the next gift box");
        board.PriceButton(SKRect.Create(rect.Left + 24, rect.Bottom - 136, rect.Width - 48, 112), "Order one", Style.Main, "coin", "720", 44);
    }
}
