using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

/// <summary>When the people one has met come by.</summary>
public static class VisitorsView
{
    private const int Today = 2;
    private const float Left = 504;
    private const float Day = 178;

    private static readonly (string Name, string Weather)[] Days =
        [("Mon", "sun"), ("Tue", "cloud"), ("Wed", "sun"), ("Thu", "rain"), ("Fri", "wind"), ("Sat", "sun"), ("Sun", "storm")];

    private static readonly (string Person, string Name, SKColor Tint, (int Day, string Hours)[] Visits)[] People =
    [
        ("lena", "Lena", Palette.Azure, [(0, "10 - 14"), (2, "16 - 20"), (5, "9 - 12")]),
        ("otis", "Otis", Palette.Teal, [(1, "8 - 11"), (2, "8 - 11"), (3, "8 - 11"), (4, "8 - 11")]),
        ("yuna", "Yuna", Palette.Violet, [(3, "17 - 21"), (6, "12 - 18")]),
        ("finn", "Finn", Palette.Coral, [(1, "18 - 23"), (5, "18 - 23")]),
    ];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Backdrop.HouseBehind(board);
        board.Panel(SKRect.Create(120, 56, 1680, 984), "Who comes when?", Palette.Azure);
        for (var i = 0; i <= People.Length; i++)
        {
            canvas.Fill(Row(i), 28, Palette.Ivory);
        }
        canvas.Fill(SKRect.Create(Left + Today * Day, 184, Day, 824), 28, Palette.Sunny.Fade(0.4f));
        for (var i = 0; i < Days.Length; i++)
        {
            var x = Left + (i + 0.5f) * Day;
            board.Write(i == Today ? "Today" : Days[i].Name, x, 220, i == Today ? new TypeStyle(Face.Heading, 34, Palette.Coral.Rich(0.35f)) : TypeStyle.Heading(34));
            canvas.Paint(Icons.Get(Days[i].Weather), SKRect.Create(x - 32, 244, 64, 64));
        }
        for (var i = 0; i < People.Length; i++)
        {
            var (person, name, tint, visits) = People[i];
            board.Week(Row(i), Left, person, name, tint, visits.Any(visit => visit.Day == Today), visits);
        }
        var last = Row(People.Length);
        canvas.Fill(Shapes.Disc(last.Left + 60, last.MidY, 44), SKColor.Parse("#E9DDE6"));
        board.Write("?", last.Left + 60, last.MidY, new TypeStyle(Face.Title, 56, Palette.Mauve));
        board.Write("Somebody you have not met yet", last.Left + 136, last.MidY, TypeStyle.Note(32), SKTextAlign.Left);
    }

    private static SKRect Row(int index) => SKRect.Create(160, 328 + index * 136, Left + 7 * Day - 160, 120);
}
