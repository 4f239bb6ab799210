using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

/// <summary>Two popups that follow each other: logging in, and choosing between two saved homes.</summary>
public static class SignInView
{
    public static void Draw(Board board)
    {
        Backdrop.HouseBehind(board);
        LogIn(board, SKRect.Create(56, 136, 752, 808));
        Choice(board, SKRect.Create(880, 136, 984, 808));
    }

    private static void LogIn(Board board, SKRect rect)
    {
        board.Panel(rect, "Welcome back", Palette.Azure);
        CloudView.Field(board, SKRect.Create(rect.Left + 40, rect.Top + 136, 672, 136), "E-mail", "mila@example.com", false);
        CloudView.Field(board, SKRect.Create(rect.Left + 40, rect.Top + 288, 672, 136), "Password", "••••••••", true);
        board.Label(SKRect.Create(rect.Left + 48, rect.Top + 440, 656, 48), "That password does not fit. Try again?", new TypeStyle(Face.Body, 28, Palette.Coral.Rich(0.5f)), "warning", 40, align: SKTextAlign.Left);
        board.Button(SKRect.Create(rect.Left + 40, rect.Top + 520, 672, 112), "Log in", Style.Main, size: 48);
        board.Button(SKRect.Create(rect.Left + 40, rect.Top + 664, 672, 88), "I forgot my password", Style.Plain);
    }

    private static void Choice(Board board, SKRect rect)
    {
        board.Panel(rect, "Which home?", Palette.Violet, closes: false);
        board.Write("There are two. The other one will be gone for good.", rect.MidX, rect.Top + 152, TypeStyle.Note(30), room: rect.Width - 80);
        Home(board, SKRect.Create(rect.Left + 40, rect.Top + 192, 440, 456), "On this device", "room-study", "Today, 18:20", 4, "350", "10", false);
        Home(board, SKRect.Create(rect.Left + 504, rect.Top + 192, 440, 456), "Saved online", "room-living", "Yesterday, 21:05", 12, "12,450", "86", true);
        board.Button(SKRect.Create(rect.Left + 40, rect.Top + 672, 904, 104), "Keep this home", Style.Main, "check", size: 48);
    }

    private static void Home(Board board, SKRect rect, string title, string room, string date, int level, string coins, string gems, bool chosen)
    {
        var canvas = board.Canvas;
        var face = board.Card(rect, chosen, 36);
        board.Write(title, face.MidX, face.Top + 40, TypeStyle.Heading(38));
        board.Write(date, face.MidX, face.Top + 84, TypeStyle.Note(28));
        board.Show(room, SKRect.Create(face.Left + 56, face.Top + 108, face.Width - 112, 224));
        canvas.Paint(Icons.Get("star"), SKRect.Create(face.Left + 24, face.Top + 116, 96, 96), shadow: true);
        board.Write($"{level}", face.Left + 72, face.Top + 170, TypeStyle.Bright(36, Palette.Azure.Rich(0.9f)));
        board.Price(SKRect.Create(face.Left + 16, face.Bottom - 92, 216, 64), "coin", coins, 36);
        board.Price(SKRect.Create(face.Left + 248, face.Bottom - 92, 168, 64), "gem", gems, 36);
        board.Touch(title, rect);
    }
}
