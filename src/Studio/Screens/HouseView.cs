using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class HouseView
{
    private static readonly (string Icon, string Name)[] Places =
    [
        ("gift", "Gifts"), ("calendar", "Calendar"), ("memories", "Memories"), ("camera", "Camera"),
        ("minigames", "Games"), ("map", "Map"), ("album", "Album"), ("settings", "Settings"),
    ];

    public static void Draw(Board board)
    {
        Backdrop.House(board);
        board.Balloon(1348, 494, "heart");
        board.Balloon(1004, 438, "fish");
        board.Countdown(984, 812, "12:07");
        TopBar(board);
        Task(board);
        FoldOut(board);
        BottomBar(board);
    }

    public static void TopBar(Board board)
    {
        var canvas = board.Canvas;
        board.Level(SKRect.Create(40, 48, 312, 80), 12, 0.68f, "340 / 500");
        board.Pill(SKRect.Create(384, 48, 168, 80));
        canvas.Paint(Icons.Get("sun"), SKRect.Create(392, 52, 68, 68));
        board.Write("22°", 500, 86, TypeStyle.Heading(36));
        board.Touch("weather", SKRect.Create(384, 48, 168, 80));

        board.Currency(SKRect.Create(1016, 48, 280, 80), "coin", "12,450");
        board.Currency(SKRect.Create(1328, 48, 208, 80), "gem", "86");
        board.IconButton(SKRect.Create(1560, 40, 96, 96), "star", Style.Plain, part: 0.72f);
        board.Badge(1648, 48, "3");
        board.IconButton(SKRect.Create(1672, 40, 96, 96), "ladder", Style.Plain, part: 0.72f);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "menu", Style.Calm);
    }

    /// <summary>Two groups in the corners leave the front of the house free.</summary>
    public static void BottomBar(Board board)
    {
        Docks(board, 40, ("store", "Store", null), ("edit", "Decorate", null), ("closet", "Closet", null));
        Docks(board, 1288, ("quests", "Quests", "3"), ("heart", "Event", null), ("gacha", "Surprise", "!"), ("elevator", "Floor 2", null));
        board.Canvas.Fill(Shapes.Disc(1812, 966, 25), Palette.Ivory);
        board.Write("2", 1812, 966, new TypeStyle(Face.Title, 42, Palette.Coral.Rich(0.3f)));
    }

    private static void Docks(Board board, float left, params (string Icon, string Caption, string? Alert)[] places)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var rect = SKRect.Create(left + i * 152, 904, 136, 136);
            board.Dock(rect, places[i].Icon, places[i].Caption, places[i].Icon == "store" ? Style.Main : Style.Plain);
            if (places[i].Alert is { } alert)
            {
                board.Badge(rect.Right - 12, rect.Top + 8, alert);
            }
        }
    }

    private static void Task(Board board)
    {
        var pin = SKRect.Create(40, 160, 400, 112);
        var area = board.Row(pin, "plant", Palette.Leaf, "Water the plants", " ");
        board.Progress(SKRect.Create(area.Left, pin.Top + 60, 248, 34), 0.66f, Palette.Leaf, "2 / 3");
        board.Touch("task", pin);
    }

    private static void FoldOut(Board board)
    {
        var sheet = SKRect.Create(1592, 160, 288, 560);
        board.Sheet(sheet);
        for (var i = 0; i < Places.Length; i++)
        {
            var (icon, name) = Places[i];
            var cell = SKRect.Create(sheet.Left + 8 + i % 2 * 136, sheet.Top + 16 + i / 2 * 128, 136, 128);
            board.Canvas.Paint(Icons.Get(icon), SKRect.Create(cell.MidX - 36, cell.Top + 12, 72, 72));
            board.Write(name, cell.MidX, cell.Bottom - 24, TypeStyle.Heading(26), room: 128);
            board.Touch(name, cell);
        }
        board.Badge(sheet.Left + 112, sheet.Top + 32);
    }
}
