using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class DecorateView
{
    private static readonly (string Thing, int Left)[] Things =
    [
        ("honey-armchair", 2), ("honey-table", 1), ("honey-chair", 4), ("honey-tv", 1), ("honey-piano", 1), ("honey-desk", 0),
        ("honey-plant", 3), ("honey-cat-basket", 1), ("sorbet-lamp", 2), ("sorbet-armchair", 1), ("honey-toys", 1), ("sorbet-vanity", 0),
    ];

    /// <summary>A piece in the room is chosen and can be turned or put away.</summary>
    public static void Draw(Board board)
    {
        Room(board, "furnishing", held: false);
        board.IconButton(SKRect.Create(1216, 720, 96, 96), "rotate", Style.Plain);
        board.IconButton(SKRect.Create(1544, 720, 96, 96), "box", Style.Plain);
    }

    /// <summary>A piece from the shelf hangs under the pointer, over the cell it will stand on.</summary>
    public static void DrawDragging(Board board)
    {
        Room(board, "furnishing-drag", held: true);
        board.Dragged("honey-armchair", 1224, 744, 208);
    }

    private static void Room(Board board, string room, bool held)
    {
        var canvas = board.Canvas;
        canvas.Print(SKColor.Parse("#A5DCE0"), "edit", "house", "plant", "lamp");
        board.Show(room, SKRect.Create(648, 72, 1152, 968));
        Neighbours(board);
        Shelf(board, held);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
        board.IconButton(SKRect.Create(1488, 936, 96, 104), "broom", Style.Plain);
        board.Button(SKRect.Create(1608, 936, 272, 104), "Done", Style.Main, "check", size: 44);
    }

    /// <summary>Arrows to the rooms next door and to the other floors.</summary>
    private static void Neighbours(Board board)
    {
        board.IconButton(SKRect.Create(624, 72, 96, 96), "up", Style.Calm);
        board.IconButton(SKRect.Create(624, 184, 96, 96), "down", Style.Calm, Press.Off);
        board.IconButton(SKRect.Create(624, 824, 96, 96), "back", Style.Calm);
        board.IconButton(SKRect.Create(1784, 760, 96, 96), "next", Style.Calm);
    }

    private static void Shelf(Board board, bool held)
    {
        var canvas = board.Canvas;
        board.Sheet(SKRect.Create(40, 40, 536, 1000));
        var layers = new[] { "sofa", "carpet", "clock", "wall", "floor" };
        for (var i = 0; i < layers.Length; i++)
        {
            board.Tab(SKRect.Create(56 + i * 104, 56, 88, 88), layers[i], "", i == 0, Palette.Teal);
        }
        var filters = new[] { "All", "Seats", "Beds", "Tables", "Bath", "Decor" };
        board.Strip(SKRect.Create(56, 168, 504, 56), filters.Length, 120, 0, (i, rect) => board.Chip(rect, filters[i], i == 0));
        for (var i = 0; i < Things.Length; i++)
        {
            Thing(board, SKRect.Create(56 + i % 3 * 176, 248 + i / 3 * 168, 152, 152), Things[i].Thing, Things[i].Left, held && i == 0);
        }
        board.IconButton(SKRect.Create(56, 928, 96, 88), "back", Style.Calm);
        board.Write("1 / 4", 308, 968, TypeStyle.Heading(36));
        board.IconButton(SKRect.Create(464, 928, 96, 88), "next", Style.Calm);
    }

    private static void Thing(Board board, SKRect rect, string thing, int left, bool held)
    {
        var face = board.Card(rect, held);
        board.Display(face.Grown(-8), thing, Palette.Sky, 10, left == 0 ? Board.Unknown : null);
        board.Badge(face.Right - 24, face.Bottom - 20, $"{left}", left == 0 ? Palette.Mauve.Pale(0.4f) : Palette.Plum.Pale(0.2f));
        board.Touch(thing, rect);
    }
}
