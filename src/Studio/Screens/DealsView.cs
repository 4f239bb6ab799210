using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class DealsView
{
    private sealed record Pack(string Title, SKColor Colour, string Price, string Left, string Seal, (string Thing, float X, float Y, float Size)[] Things, (string Icon, string Amount)[] Money);

    private static readonly Pack[] Packs =
    [
        new("Welcome pack", Palette.Coral, "€ 1.99", "6d 04h", "3x",
            [("honey-double-bed", 0.46f, 0.4f, 0.74f), ("honey-plant", 0.16f, 0.7f, 0.3f), ("cat-vanilla-sit", 0.8f, 0.74f, 0.26f)], [("coin", "2,000"), ("gem", "60")]),
        new("Fireside evening", Palette.Teal, "€ 4.99", "2d 11h", "-40%",
            [("honey-lamp", 0.13f, 0.4f, 0.6f), ("honey-fireplace", 0.45f, 0.42f, 0.68f), ("honey-armchair", 0.8f, 0.66f, 0.46f)], [("coin", "5,000"), ("gem", "80")]),
        new("Sweet wardrobe", Palette.Violet, "€ 6.99", "05:42:10", "New",
            [("sorbet-wardrobe", 0.3f, 0.44f, 0.74f), ("shirt-evening-dress", 0.76f, 0.34f, 0.46f), ("hat-straw-hat", 0.74f, 0.78f, 0.36f)], [("coin", "3,000"), ("gem", "150")]),
    ];

    public static void Draw(Board board)
    {
        StoreFrame.Draw(board, "Deals");
        for (var i = 0; i < Packs.Length; i++)
        {
            Card(board, SKRect.Create(152 + i * 544, 296, 528, 712), Packs[i], i == 0);
        }
    }

    private static void Card(Board board, SKRect rect, Pack pack, bool first)
    {
        var canvas = board.Canvas;
        var face = board.Card(rect, round: 36);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(face, 36), antialias: true);
        canvas.Blend(SKRect.Create(face.Left, face.Top, face.Width, 88), 0, pack.Colour.Pale(0.12f), pack.Colour);
        canvas.Restore();
        board.Write(pack.Title, face.MidX, face.Top + 44, TypeStyle.Bright(42, pack.Colour.Rich(0.85f)), room: face.Width - 48);

        var well = SKRect.Create(face.Left + 16, face.Top + 104, face.Width - 32, 352);
        board.Well(well, pack.Colour);
        foreach (var (thing, x, y, size) in pack.Things)
        {
            var side = well.Height * size * 1.1f;
            board.Show(thing, SKRect.Create(well.Left + well.Width * x - side / 2, well.Top + well.Height * y - side / 2, side, side));
        }
        board.Burst(well.Right - 44, well.Top + 44, 60, pack.Seal, pack.Colour == Palette.Violet ? Palette.Coral : Palette.Violet);
        board.Countdown(well.MidX, well.Bottom - 4, pack.Left);

        for (var i = 0; i < pack.Money.Length; i++)
        {
            board.Price(SKRect.Create(face.Left + 24 + i * 240, well.Bottom + 36, 240, 64), pack.Money[i].Icon, pack.Money[i].Amount, 44);
        }
        board.Button(SKRect.Create(rect.Left + 24, rect.Bottom - 128, rect.Width - 48, 104), pack.Price, first ? Style.Main : Style.Plain, size: 48);
    }
}
