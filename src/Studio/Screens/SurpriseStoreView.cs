using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class SurpriseStoreView
{
    private static readonly (string Thing, bool Owned)[] Set =
    [
        ("sorbet-sofa", true), ("sorbet-bookcase", false), ("sorbet-table", false), ("sorbet-chair", true),
        ("sorbet-cat-tower", false), ("sorbet-lamp", false), ("sorbet-plant", true), ("sorbet-armchair", false),
        ("sorbet-window", false), ("sorbet-bunting", false), ("sorbet-clock", false), ("sorbet-rug", false),
    ];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Print(SKColor.Parse("#B3A4F2"), "gacha", "rating", "gift");
        canvas.Glow(608, 600, 640, Palette.Ivory.Fade(0.45f));
        board.Show("showroom", SKRect.Create(72, 168, 1072, 864));
        board.Currency(SKRect.Create(40, 48, 208, 80), "gem", "86");
        board.Write("Sleepy stars", 608, 80, TypeStyle.Bright(64, Palette.Violet.Rich(0.85f)));
        board.Countdown(608, 148, "4 days left");
        board.IconButton(SKRect.Create(40, 520, 96, 96), "back", Style.Calm);
        board.IconButton(SKRect.Create(1072, 520, 96, 96), "next", Style.Calm);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
        Pieces(board, SKRect.Create(1192, 160, 688, 616));
        Boxes(board);
    }

    private static void Pieces(Board board, SKRect sheet)
    {
        board.Sheet(sheet);
        for (var i = 0; i < Set.Length; i++)
        {
            var rect = SKRect.Create(sheet.Left + 32 + i % 4 * 160, sheet.Top + 24 + i / 4 * 152, 144, 136);
            var face = board.Card(rect, i == 2);
            board.Display(face.Grown(-8), Set[i].Thing, Palette.Violet, 8);
            if (Set[i].Owned)
            {
                board.Seal(face.Right - 18, face.Top + 18, 44);
            }
            board.Touch(Set[i].Thing, rect);
        }
        board.Write("Sundae table", sheet.Left + 40, sheet.Bottom - 64, TypeStyle.Heading(40), SKTextAlign.Left);
        board.PriceButton(SKRect.Create(sheet.Right - 336, sheet.Bottom - 112, 312, 88), "Buy it", Style.Plain, "gem", "9");
    }

    private static void Boxes(Board board)
    {
        var boxes = new[] { ("One box", "Free", Style.Main), ("Three boxes", "12", Style.Plain), ("Five boxes", "18", Style.Plain) };
        for (var i = 0; i < boxes.Length; i++)
        {
            var (count, price, look) = boxes[i];
            var rect = SKRect.Create(1192 + i * 240, 800, 208, 240);
            var face = board.Cushion(rect, 40, look.Body);
            board.Show(i == 0 ? "honey-gift-closed" : "gift-pile", SKRect.Create(face.Left + 32, face.Top + 16, 144, 104));
            board.Write(count, face.MidX, face.Top + 146, look == Style.Main ? TypeStyle.Bright(32, Palette.Coral.Rich(0.85f)) : TypeStyle.Heading(32));
            var plate = SKRect.Create(face.MidX - 76, face.Bottom - 64, 152, 52);
            board.Canvas.Fill(plate, 26, look == Style.Main ? Palette.Ivory : SKColor.Parse("#F3E4DA"));
            if (i == 0)
            {
                board.Write(price, plate.MidX, plate.MidY, TypeStyle.Heading(34));
            }
            else
            {
                board.Price(plate, "gem", price, 34);
            }
            board.Touch(count, rect);
        }
    }
}
