using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

/// <summary>The settings' third page while nobody is signed in.</summary>
public static class CloudView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        SettingsFrame.Draw(board, "Cloud save");
        var face = board.Card(SKRect.Create(240, 296, 640, 696));
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 344);
        board.Well(well, Palette.Sky);
        canvas.Fill(Shapes.Cloud(well.MidX, well.MidY + 28, 550), Palette.Ivory);
        board.Show("room-living", SKRect.Create(well.MidX - 208, well.Top + 24, 416, 296));
        canvas.Paint(Icons.Get("cloud save"), SKRect.Create(well.Right - 136, well.Bottom - 120, 112, 112), shadow: true);
        board.Write("Never lose your home", face.MidX, well.Bottom + 60, TypeStyle.Heading(44));
        board.WriteLines("With an account your house is kept safe, and you can go on playing on another device.", SKRect.Create(face.Left + 40, well.Bottom + 96, face.Width - 80, 136), TypeStyle.Note(30), SKTextAlign.Center);
        board.Button(SKRect.Create(440, 888, 240, 88), "Privacy", Style.Plain, "lock");

        board.Card(SKRect.Create(904, 296, 776, 696));
        board.Write("Create an account", 1292, 356, TypeStyle.Heading(44));
        Field(board, SKRect.Create(944, 400, 696, 136), "E-mail", "mila@example.com", true);
        Field(board, SKRect.Create(944, 552, 696, 136), "Password", "••••••••••", false);
        canvas.Paint(Icons.Get("eye"), SKRect.Create(1560, 616, 56, 56));
        board.Button(SKRect.Create(944, 720, 696, 112), "Create account", Style.Main, size: 48);
        board.Button(SKRect.Create(944, 872, 696, 88), "I already have one", Style.Plain);
    }

    public static void Field(Board board, SKRect rect, string name, string text, bool typing)
    {
        board.Write(name, rect.Left + 8, rect.Top + 20, TypeStyle.Note(28), SKTextAlign.Left);
        board.TextField(SKRect.Create(rect.Left, rect.Top + 48, rect.Width, 88), text, typing);
    }
}
