using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>The lorry that buys what nobody needs any more.</summary>
public static class LorryView
{
    private static readonly (string Thing, string Title, string Price, int Count, int Of)[] Rows =
    [
        ("honey-armchair", "Armchair", "120", 1, 2), ("honey-toys", "Toy chest", "90", 1, 1), ("honey-plant", "Potted plant", "45", 1, 3),
        ("honey-nightstand", "Nightstand", "60", 1, 1), ("honey-rug", "Woven rug", "80", 2, 2), ("honey-chair", "Chair", "40", 0, 4),
    ];

    public static void Draw(Board board)
    {
        board.Cover("street", Board.Screen);
        board.Show("lorry", SKRect.Create(872, 264, 992, 704));

        board.Sheet(SKRect.Create(40, 40, 744, 1000));
        for (var i = 0; i < Rows.Length; i++)
        {
            Row(board, SKRect.Create(64, 64 + i * 128, 656, 120), i);
        }
        board.Thumb(SKRect.Create(736, 72, 24, 744), 0, 0.5f);
        board.Write("Together", 80, 868, TypeStyle.Heading(36), SKTextAlign.Left);
        board.Write("+80", 424, 868, new TypeStyle(Face.Heading, 36, Palette.Leaf.Rich(0.6f)), SKTextAlign.Right);
        board.Label(SKRect.Create(440, 832, 280, 72), "475", TypeStyle.Heading(56), "coin", 64);
        board.Button(SKRect.Create(64, 920, 208, 96), "Cancel", Style.Plain);
        board.Button(SKRect.Create(296, 920, 464, 96), "Sell", Style.Main, "truck", size: 48);
    }

    private static void Row(Board board, SKRect rect, int index)
    {
        var (thing, title, price, count, of) = Rows[index];
        var face = board.Card(rect, round: 24);
        board.Display(SKRect.Create(face.Left + 8, face.Top + 8, 98, 98), thing, Palette.Sunny, 8);
        board.Write(title, face.Left + 128, face.Top + 38, TypeStyle.Heading(32), SKTextAlign.Left);
        board.Label(SKRect.Create(face.Left + 124, face.Top + 60, 160, 44), price, TypeStyle.Heading(30), "coin", 40, align: SKTextAlign.Left);
        board.IconButton(SKRect.Create(rect.Right - 304, rect.Top + 16, 88, 88), "minus", Style.Plain, count == 0 ? Press.Off : Press.Idle, 0.5f);
        board.Write($"{count}", rect.Right - 156, face.MidY, TypeStyle.Heading(44));
        board.IconButton(SKRect.Create(rect.Right - 96, rect.Top + 16, 88, 88), "plus", Style.Plain, count == of ? Press.Off : Press.Idle, 0.5f);
    }
}
