using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class GameResultView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Rays(960, 520, SKColor.Parse("#FFF3CF"), SKColor.Parse("#FFD98E"), SKColor.Parse("#FFAE7E"), SKColor.Parse("#F58478"));
        canvas.Confetti(5, 480);
        board.Show("mila-wave", SKRect.Create(96, 280, 360, 720), standing: true);
        board.Show("theo-dance", SKRect.Create(1440, 280, 440, 720), standing: true);

        board.Sheet(SKRect.Create(536, 176, 848, 552));
        board.Ribbon(960, 152, "Perfect!", Palette.Coral, 88);
        for (var i = 0; i < 5; i++)
        {
            canvas.Paint(Icons.Get("rating"), SKRect.Create(676 + i * 116, 280 - (2 - Math.Abs(i - 2)) * 12, 104, 104), shadow: true);
        }
        board.Write("All five golden brown", 960, 440, TypeStyle.Note(36));
        board.Well(SKRect.Create(600, 488, 720, 184), Palette.Sunny, 36);
        board.Label(SKRect.Create(624, 488, 360, 184), "250", TypeStyle.Heading(88), "coin", 112);
        board.Label(SKRect.Create(984, 488, 312, 184), "40", TypeStyle.Heading(88), "star", 112);
        board.Button(SKRect.Create(600, 760, 720, 128), "Double it", Style.Main, "video", size: 56);
        board.PriceButton(SKRect.Create(600, 912, 352, 96), "Again", Style.Plain, "token", "1");
        board.Button(SKRect.Create(968, 912, 352, 96), "Home", Style.Plain, "house");
    }
}
