using Marivel.Look.Interface;

namespace Marivel.Studio.Stage;

/// <summary>The house's bars, as they stand around what is drawn over them.</summary>
public static class HouseBars
{
    public static void DrawTop(Board board)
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
    public static void DrawBottom(Board board)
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
}
