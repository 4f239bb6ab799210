using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>The partner's gift box opens by itself after a while, or now.</summary>
public static class GiftBoxView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        board.Cover("gift-corner", Board.Screen);
        board.Countdown(712, 760, "12:07");
        HouseView.TopBar(board);

        board.Sheet(SKRect.Create(1072, 360, 728, 600));
        canvas.Fill(Shapes.Poly(8, new SKPoint(1080, 824), new SKPoint(1080, 912), new SKPoint(1016, 880)), Palette.Ivory);
        board.Write("Something is rustling...", 1436, 440, TypeStyle.Heading(52));
        board.WriteLines("The box opens in 12 minutes. Can you wait?", SKRect.Create(1120, 480, 632, 96), TypeStyle.Note(34), SKTextAlign.Center);
        board.Button(SKRect.Create(1120, 600, 632, 120), "Watch and open", Style.Main, "video", size: 48);
        board.PriceButton(SKRect.Create(1120, 744, 632, 88), "Open at once", Style.Plain, "gem", "3");
        board.Button(SKRect.Create(1120, 848, 632, 88), "I can wait", Style.Plain);
    }
}
