using Marivel.Look.Interface;
using Marivel.Look.Scenery;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Studio.Screens;

/// <summary>Bring the parcels to the mailbox in time, but not so fast that they fall.</summary>
public static class ParcelGameView
{
    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Street.Draw(canvas);
        for (var i = 0; i < 3; i++)
        {
            canvas.Fill(SKRect.Create(392 - i * 36, 620 + i * 90, 150 - i * 20, 12), 6, Palette.Ivory.Fade(0.8f));
        }
        board.Show("otis-parcels", SKRect.Create(560, 328, 480, 608), standing: true);
        canvas.Line(Svg("M1016 372 C1052 420 1052 480 1026 520 M1052 352 C1100 412 1100 500 1062 548"), Palette.Coral, 10);

        board.Sheet(SKRect.Create(752, 40, 416, 112));
        canvas.Paint(Icons.Get("clock"), SKRect.Create(792, 52, 80, 80));
        board.Write("0:27", 1016, 94, new TypeStyle(Face.Title, 64, Palette.Coral.Rich(0.3f)));
        Pace(board, SKRect.Create(40, 48, 560, 96), 0.78f);
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "pause", Style.Plain);

        canvas.Shadow(SKRect.Create(1644, 388, 184, 184), 92, 14, 10, 0.3f);
        canvas.Fill(Join(Disc(1736, 480, 92), Poly(8, new SKPoint(1764, 390), new SKPoint(1764, 570), new SKPoint(1880, 480))), Palette.Ivory);
        board.Show("garden-mailbox", SKRect.Create(1672, 412, 128, 136));
        board.Write("40 m", 1736, 604, TypeStyle.Bright(44));

        board.Button(SKRect.Create(40, 896, 320, 144), "Slower", Style.Plain, "back", size: 48);
        board.Button(SKRect.Create(1512, 896, 368, 144), "Faster", Style.Main, "next", size: 56);
    }

    /// <summary>Green is safe; in the red the parcels begin to slip.</summary>
    private static void Pace(Board board, SKRect rect, float pace)
    {
        var canvas = board.Canvas;
        board.Pill(rect);
        canvas.Paint(Icons.Get("shoes"), SKRect.Create(rect.Left + 16, rect.Top + 10, 72, 72));
        var bar = SKRect.Create(rect.Left + 112, rect.MidY - 24, rect.Width - 152, 40);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(bar, 20), antialias: true);
        foreach (var (from, to, colour) in new[] { (0f, 0.55f, Palette.Leaf), (0.55f, 0.75f, Palette.Sunny), (0.75f, 1f, Palette.Coral) })
        {
            canvas.Blend(SKRect.Create(bar.Left + bar.Width * from, bar.Top, bar.Width * (to - from), bar.Height), 0, colour.Pale(0.2f), colour);
        }
        canvas.Restore();
        board.Cushion(SKRect.Create(bar.Left + bar.Width * pace - 20, bar.Top - 12, 40, 64), 20, Palette.Ivory, lip: 5);
    }
}
