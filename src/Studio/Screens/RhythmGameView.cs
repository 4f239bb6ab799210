using Marivel.Look.Interface;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Studio.Screens;

/// <summary>Notes run to the ring at the left: hearts are for the left button, stars for the right one.</summary>
public static class RhythmGameView
{
    private static readonly (float X, bool Heart)[] Notes = [(232, true), (476, false), (620, false), (844, true), (1092, true), (1236, false), (1500, true), (1720, false)];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Scene(canvas);
        board.Show("theo-dance", SKRect.Create(448, 176, 400, 456), standing: true);
        board.Show("mila-sing", SKRect.Create(776, 152, 400, 488), standing: true);
        board.Show("finn-wave", SKRect.Create(1144, 184, 320, 448), standing: true);
        board.Write("Great! x 12", 960, 92, TypeStyle.Bright(72));
        Lane(canvas, 752);

        board.Score(SKRect.Create(40, 40, 288, 120), "Points", "1,840");
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "pause", Style.Plain);
        Pad(board, SKRect.Create(40, 880, 400, 160), "heart", Style.Main, "left");
        Pad(board, SKRect.Create(1480, 880, 400, 160), "rating", Style.Royal, "right");
        board.Write("Song of the kettle", 960, 920, TypeStyle.Bright(40));
        board.Progress(SKRect.Create(560, 960, 800, 40), 0.58f, Palette.Sunny);
    }

    private static void Lane(SKCanvas canvas, float y)
    {
        var lane = SKRect.Create(-40, y - 72, 2000, 144);
        canvas.Shadow(lane, 0, 16, 10, 0.5f);
        canvas.Blend(lane, 0, SKColor.Parse("#FFF8EE"), SKColor.Parse("#FBE3D3"));
        for (var line = -2; line <= 2; line++)
        {
            canvas.Fill(SKRect.Create(0, y + line * 26 - 2, 1920, 4), 0, Palette.Mauve.Pale(0.6f));
        }
        canvas.Glow(232, y, 150, Palette.Sunny);
        canvas.Line(Disc(232, y, 72), Palette.Plum, 14);
        canvas.Line(Disc(232, y, 72), Palette.Sunny, 6);
        foreach (var (x, heart) in Notes)
        {
            canvas.Puff(Disc(x, y, 50), heart ? Palette.Coral : Palette.Violet, 3);
            canvas.Paint(Icons.Get(heart ? "heart" : "rating"), SKRect.Create(x - 33, y - 33, 66, 66), sticker: true);
        }
    }

    private static void Pad(Board board, SKRect rect, string icon, Style look, string name)
    {
        var face = board.Cushion(rect, 56, look.Body, lip: 12);
        board.Canvas.Paint(Icons.Get(icon), SKRect.Create(face.MidX - 52, face.MidY - 52, 104, 104), sticker: true);
        board.Touch(name, rect);
    }

    private static void Scene(SKCanvas canvas)
    {
        canvas.Blend(Board.Screen, 0, SKColor.Parse("#5A4A9C"), SKColor.Parse("#8A62B4"), SKColor.Parse("#C8789E"), SKColor.Parse("#7A5A9E"));
        foreach (var (x, lean, colour) in new[] { (360f, 300f, Palette.Sunny), (960f, 0f, Palette.Pink), (1560f, -300f, Palette.Sky) })
        {
            canvas.Fill(Poly(0, new SKPoint(x - 30, -20), new SKPoint(x + 30, -20), new SKPoint(x + lean + 260, 660), new SKPoint(x + lean - 260, 660)), colour.Fade(0.22f));
            canvas.Puff(Disc(x, 4, 44), colour, 3);
        }
        canvas.Puff(Oval(960, 640, 760, 84), Palette.DarkWood, 4);
        canvas.Puff(Oval(960, 616, 760, 84), Palette.Wood.Pale(0.2f), 4);
        foreach (var side in new[] { -1, 1 })
        {
            for (var fold = 0; fold < 4; fold++)
            {
                var x = side < 0 ? fold * 64 : 1920 - (fold + 1) * 64;
                canvas.Puff(Box(x, -60, 76, 760 - fold * 44, 38), fold % 2 == 0 ? Palette.Coral.Rich(0.2f) : Palette.Coral.Rich(0.05f), 3);
            }
        }
    }
}
