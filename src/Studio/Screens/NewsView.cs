using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class NewsView
{
    private static readonly (string Thing, string Title, string Text, string Left, SKColor Tint)[] News =
    [
        ("shirt-evening-dress", "Stars on your sleeve", "Six pieces for the evening", "6d 04h", Palette.Violet),
        ("garden-parasol", "Garden party", "Everything for outdoors", "2d 11h", Palette.Leaf),
        ("honey-arcade", "Hit parade", "A new game in the arcade", "05:42:10", Palette.Sky),
    ];

    public static void Draw(Board board)
    {
        Backdrop.HouseBehind(board);
        board.Panel(SKRect.Create(200, 56, 1520, 984), "What's new", Palette.Coral);
        Headline(board, SKRect.Create(240, 192, 720, 800));
        for (var i = 0; i < News.Length; i++)
        {
            Row(board, SKRect.Create(984, 192 + i * 272, 696, 256), i);
        }
    }

    private static void Headline(Board board, SKRect rect)
    {
        var face = board.Card(rect, round: 36);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 472);
        board.Well(well, Palette.Violet, 26);
        board.Show("showroom", well.Grown(-24, -16));
        board.Badge(well.Left + 56, well.Top + 40, "New", Palette.Teal);
        board.Countdown(well.Right - 16, well.Bottom - 40, "4 days left", SKTextAlign.Right);
        board.Write("Sleepy stars", face.MidX, well.Bottom + 60, TypeStyle.Heading(56));
        board.Write("Twelve surprises for a playroom. The first one is free.", face.MidX, well.Bottom + 116, TypeStyle.Note(28), room: face.Width - 48);
        board.Button(SKRect.Create(rect.Left + 24, rect.Bottom - 136, rect.Width - 48, 112), "Take a look", Style.Main, size: 48);
    }

    private static void Row(Board board, SKRect rect, int index)
    {
        var (thing, title, text, left, tint) = News[index];
        var face = board.Card(rect, round: 32);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Height - 32, face.Height - 32);
        board.Display(well, thing, tint, 20);
        board.Write(title, well.Right + 28, face.Top + 52, TypeStyle.Heading(40), SKTextAlign.Left, 400);
        board.Write(text, well.Right + 28, face.Top + 102, TypeStyle.Note(28), SKTextAlign.Left, 400);
        board.Countdown(well.Right + 32, rect.Bottom - 68, left, SKTextAlign.Left);
        board.Button(SKRect.Create(rect.Right - 192, rect.Bottom - 112, 168, 88), "Go", Style.Plain);
    }
}
