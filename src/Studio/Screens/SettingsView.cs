using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class SettingsView
{
    public static void Draw(Board board)
    {
        SettingsFrame.Draw(board, "Settings");
        board.Card(SKRect.Create(240, 296, 704, 224));
        foreach (var (icon, name, value, y) in new[] { ("music", "Music", 0.7f, 356f), ("sound", "Sounds", 0.85f, 452f) })
        {
            Heading(board, icon, name, 264, y);
            board.Slider(SKRect.Create(536, y - 44, 376, 88), value, Palette.Teal, name);
        }
        board.Card(SKRect.Create(240, 544, 704, 320));
        foreach (var (icon, name, on, y) in new[] { ("bell", "Reminders", true, 604f), ("minigames", "Vibration", false, 700f) })
        {
            Heading(board, icon, name, 264, y);
            board.Toggle(912, y, on, name);
        }
        Heading(board, "sun", "Temperature", 264, 796);
        board.Chip(SKRect.Create(720, 764, 88, 64), "°C", true);
        board.Chip(SKRect.Create(824, 764, 88, 64), "°F", false);
        Languages(board, SKRect.Create(968, 296, 712, 568));
        board.Write("Version 1.0", 248, 944, TypeStyle.Note(28), SKTextAlign.Left);
        board.Button(SKRect.Create(960, 888, 336, 104), "Privacy", Style.Plain, "lock");
        board.Button(SKRect.Create(1320, 888, 360, 104), "Done", Style.Main, "check", size: 44);
    }

    private static void Heading(Board board, string icon, string name, float x, float y)
    {
        board.Canvas.Paint(Icons.Get(icon), SKRect.Create(x, y - 32, 64, 64));
        board.Write(name, x + 84, y, TypeStyle.Heading(32), SKTextAlign.Left);
    }

    private static void Languages(Board board, SKRect rect)
    {
        var face = board.Card(rect);
        for (var i = 0; i < Flags.All.Length; i++)
        {
            var (language, flag) = Flags.All[i];
            var cell = SKRect.Create(face.Left + 24 + i % 2 * 344, face.Top + 24 + i / 2 * 136, 320, 112);
            var chosen = i == 0;
            board.Canvas.Fill(cell, 28, chosen ? Palette.Teal : SKColor.Parse("#FBE9DC"));
            if (chosen)
            {
                board.Canvas.Fill(cell.Grown(-5), 23, SKColor.Parse("#E4F8F5"));
            }
            board.Canvas.Paint(flag, SKRect.Create(cell.Left + 16, cell.MidY - 44, 88, 88));
            board.Write(language, cell.Left + 120, cell.MidY, TypeStyle.Heading(32), SKTextAlign.Left);
            board.Touch(language, cell);
            if (chosen)
            {
                board.Seal(cell.Right - 16, cell.Top + 12, 56);
            }
        }
    }
}
