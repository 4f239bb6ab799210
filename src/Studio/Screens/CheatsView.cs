using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>For testers only: plain, dense, and never mistaken for a part of the game.</summary>
public static class CheatsView
{
    private static readonly SKColor Paper = SKColor.Parse("#F6F4F8");
    private static readonly SKColor Line = SKColor.Parse("#D5CEDD");

    private static readonly (string Name, string Value, string Standard, bool Changed)[] Variables =
    [
        ("PlayerLevel", "12", "1", false), ("PlayerExperience", "340", "0", false), ("Coins", "99,999", "0", true), ("Zirivova", "86", "0", false),
        ("RoomCount", "6", "1", false), ("TutorialFinished", "true", "false", false), ("LastGiftBox", "12 May, 18:20", "never", false), ("StreetCatMeals", "1", "0", true),
    ];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        board.Cover("house", Board.Screen);
        canvas.Fill(Board.Screen, 0, Palette.Plum.Rich(0.4f).Fade(0.5f));
        var window = SKRect.Create(200, 56, 1520, 968);
        canvas.Shadow(window, 16, 20, 12, 0.5f);
        canvas.Fill(window, 16, Paper);
        canvas.Fill(SKRect.Create(200, 56, 1520, 88), 16, Palette.Plum);
        canvas.Fill(SKRect.Create(200, 112, 1520, 32), 0, Palette.Plum);
        board.Write("Cheats", 240, 100, new TypeStyle(Face.Heading, 40, Palette.Cream), SKTextAlign.Left);
        board.Write("Testers only", 1600, 100, new TypeStyle(Face.Body, 26, Palette.Cream.Fade(0.7f)), SKTextAlign.Right);
        canvas.Paint(Icons.Get("close"), SKRect.Create(1652, 76, 48, 48), Palette.Cream);
        board.Touch("close", SKRect.Create(1632, 56, 88, 88));

        Key(board, SKRect.Create(232, 168, 480, 88), "Save variables: Player", Palette.Ivory, Palette.Plum);
        canvas.Paint(Icons.Get("down"), SKRect.Create(660, 196, 32, 32), Palette.Plum);
        Key(board, SKRect.Create(728, 168, 584, 88), "Filter...", Palette.Ivory, Palette.Mauve);
        board.Write("Keep button in menu", 1592, 212, TypeStyle.Body(26), SKTextAlign.Right);
        Tick(board, 1644, 212, true);
        Table(board, SKRect.Create(232, 280, 1456, 592));
        board.Write("Cheat result: 2 changes wait", 240, 960, TypeStyle.Body(30), SKTextAlign.Left);
        Key(board, SKRect.Create(1240, 912, 208, 88), "Cancel", Palette.Ivory, Palette.Plum);
        Key(board, SKRect.Create(1464, 912, 224, 88), "Save", Palette.Coral.Rich(0.35f), Palette.Ivory);
    }

    private static void Table(Board board, SKRect rect)
    {
        var canvas = board.Canvas;
        canvas.Fill(rect, 8, Palette.Ivory);
        canvas.Line(Shapes.Box(rect, 8), Line, 2);
        foreach (var (text, x) in new[] { ("Name", 256f), ("Value", 824f), ("Default", 1320f) })
        {
            board.Write(text, x, rect.Top + 28, new TypeStyle(Face.Strong, 26, Palette.Mauve), SKTextAlign.Left);
        }
        for (var i = 0; i < Variables.Length; i++)
        {
            var (name, value, standard, changed) = Variables[i];
            var y = rect.Top + 56 + i * 67;
            canvas.Fill(SKRect.Create(rect.Left, y, rect.Width, 2), 0, Line);
            if (changed)
            {
                canvas.Fill(SKRect.Create(rect.Left + 2, y + 2, rect.Width - 4, 64), 0, Palette.Sunny.Pale(0.65f));
            }
            board.Write(name, 256, y + 34, TypeStyle.Body(28), SKTextAlign.Left);
            canvas.Fill(SKRect.Create(808, y + 8, 440, 52), 6, Palette.Ivory);
            canvas.Line(Shapes.Box(SKRect.Create(808, y + 8, 440, 52), 6), changed ? Palette.Orange : Line, 2);
            board.Write(value, 824, y + 34, TypeStyle.Body(28), SKTextAlign.Left);
            board.Write(standard, 1320, y + 34, TypeStyle.Note(28), SKTextAlign.Left);
        }
    }

    private static void Key(Board board, SKRect rect, string text, SKColor ground, SKColor letters)
    {
        board.Canvas.Fill(rect, 8, ground);
        if (ground == Palette.Ivory)
        {
            board.Canvas.Line(Shapes.Box(rect, 8), Line, 2);
        }
        board.Write(text, rect.MidX, rect.MidY, new TypeStyle(Face.Body, 30, letters), room: rect.Width - 24);
        board.Touch(text, rect);
    }

    private static void Tick(Board board, float x, float y, bool on)
    {
        var box = SKRect.Create(x - 24, y - 24, 48, 48);
        board.Canvas.Fill(box, 8, on ? Palette.Teal : Palette.Ivory);
        board.Canvas.Line(Shapes.Box(box, 8), Line, 2);
        if (on)
        {
            board.Canvas.Paint(Icons.Get("check"), box.Grown(-4), Palette.Ivory);
        }
        board.Touch("keep", box);
    }
}
