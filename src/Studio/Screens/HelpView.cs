using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class HelpView
{
    private static readonly (string Icon, string Title, string Text, SKColor Tint)[] Kinds =
    [
        ("warning", "Something is broken", "Tell us what you did before", Palette.Sunny), ("gem", "A purchase", "Missing things or a wrong price", Palette.Violet),
        ("heart", "An idea", "What would make home nicer?", Palette.Blush), ("mail", "Something else", "We read every letter", Palette.Sky),
    ];

    public static void Draw(Board board)
    {
        SettingsFrame.Draw(board, "Help");
        board.Write("What is it about?", 264, 336, TypeStyle.Heading(44), SKTextAlign.Left);
        board.Button(SKRect.Create(1248, 288, 432, 88), "Questions and answers", Style.Plain, "question", size: 30);
        for (var i = 0; i < Kinds.Length; i++)
        {
            Kind(board, SKRect.Create(240 + i % 2 * 728, 392 + i / 2 * 208, 712, 192), i);
        }
        board.Card(SKRect.Create(240, 824, 920, 168));
        board.Write("Your support number", 280, 872, TypeStyle.Note(28), SKTextAlign.Left);
        board.Write("MV-4821-7730", 280, 932, TypeStyle.Heading(48), SKTextAlign.Left);
        board.Write("Version 1.0", 840, 932, TypeStyle.Note(30), SKTextAlign.Left);
        board.IconButton(SKRect.Create(1040, 864, 88, 88), "copy", Style.Plain);
        board.Button(SKRect.Create(1184, 848, 496, 120), "Write to us", Style.Main, "pencil", size: 48);
    }

    private static void Kind(Board board, SKRect rect, int index)
    {
        var (icon, title, text, tint) = Kinds[index];
        var face = board.Card(rect, index == 0, 32);
        var well = SKRect.Create(face.Left + 20, face.Top + 20, face.Height - 40, face.Height - 40);
        board.Well(well, tint);
        board.Canvas.Paint(Icons.Get(icon), well.Grown(-24));
        board.Write(title, well.Right + 28, face.Top + 70, TypeStyle.Heading(40), SKTextAlign.Left);
        board.Write(text, well.Right + 28, face.Top + 122, TypeStyle.Note(30), SKTextAlign.Left);
        board.Touch(title, rect);
    }
}
