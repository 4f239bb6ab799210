using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>All furniture sets of which at least one piece is at home.</summary>
public static class AlbumView
{
    private static readonly (string Title, int Have, int Of, SKColor Tint, string[] Things)[] Sets =
    [
        ("Honey home", 21, 30, Palette.Sunny, ["honey-sofa", "honey-bookcase", "honey-lamp"]),
        ("Sorbet", 7, 12, Palette.Blush, ["sorbet-bed", "sorbet-wardrobe", "sorbet-plant"]),
        ("Garden party", 12, 12, Palette.Leaf, ["garden-parasol", "garden-tree", "garden-bench"]),
        ("Morning kitchen", 3, 9, Palette.Sky, ["honey-fridge", "honey-stove", "honey-table"]),
        ("Foam and tiles", 2, 8, Palette.Violet, ["honey-bathtub", "honey-basin", "honey-towels"]),
        ("Happy paws", 5, 10, Palette.Sunny, ["sorbet-cat-tower", "garden-kennel", "honey-cat-basket"]),
    ];

    public static void Draw(Board board)
    {
        board.Canvas.Print(SKColor.Parse("#9FD3A0"), "album", "sofa", "lamp", "plant");
        board.Panel(SKRect.Create(120, 56, 1680, 984), "Furniture album", Palette.Leaf);
        board.Tab(SKRect.Create(160, 184, 376, 88), "store", "Store sets", true, Palette.Teal);
        board.Tab(SKRect.Create(552, 184, 376, 88), "gacha", "Surprise sets", false, Palette.Teal);
        for (var i = 0; i < Sets.Length; i++)
        {
            Card(board, SKRect.Create(160 + i % 3 * 520, 296 + i / 3 * 352, 496, 336), i);
        }
        board.Thumb(SKRect.Create(1728, 296, 24, 688), 0, 0.62f);
    }

    private static void Card(Board board, SKRect rect, int index)
    {
        var (title, have, of, tint, things) = Sets[index];
        var face = board.Card(rect);
        var well = SKRect.Create(face.Left + 12, face.Top + 12, face.Width - 24, 200);
        board.Well(well, tint);
        for (var i = 0; i < things.Length; i++)
        {
            board.Show(things[i], SKRect.Create(well.Left + 12 + i * 152, well.Top + 16, 144, 168));
        }
        board.Write(title, face.Left + 24, well.Bottom + 34, TypeStyle.Heading(36), SKTextAlign.Left);
        board.Progress(SKRect.Create(face.Left + 24, well.Bottom + 64, face.Width - 48, 36), (float)have / of, have == of ? Palette.Leaf : Palette.Azure, $"{have} / {of}");
        if (have == of)
        {
            board.Seal(well.Right - 12, well.Top + 12, 72);
        }
        board.Touch(title, rect);
    }
}
