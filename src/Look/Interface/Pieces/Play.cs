using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    public void Score(SKRect rect, string caption, string points)
    {
        Sheet(rect);
        Write(caption, rect.MidX, rect.Top + 28, new TypeStyle(Face.Strong, 26, Palette.Mauve));
        Write(points, rect.MidX, rect.Top + 76, new TypeStyle(Face.Title, 60, Palette.Coral.Rich(0.3f)));
    }

    /// <summary>A glass tube with a cold, a good and a hot part.</summary>
    public void Thermometer(SKRect rect, float goodFrom, float goodTo)
    {
        Sheet(rect);
        var x = rect.Left + 60;
        var tube = new SKRect(x - 26, rect.Top + 32, x + 26, rect.Bottom - 120);
        var bulb = new SKPoint(x, rect.Bottom - 84);
        canvas.Fill(Join(Box(tube.Grown(6), 32), Disc(bulb.X, bulb.Y, 50)), Groove.Rich(0.15f));
        canvas.Fill(Join(Box(tube, 26), Disc(bulb.X, bulb.Y, 44)), Palette.Ivory);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(tube.Grown(-5), 21), antialias: true);
        var zones = new[] { (0f, goodFrom, Palette.Azure, "snow"), (goodFrom, goodTo, Palette.Leaf, "accept"), (goodTo, 1f, Palette.Coral, "fire") };
        foreach (var (from, to, colour, _) in zones)
        {
            canvas.Fill(new SKRect(tube.Left, At(to), tube.Right, At(from)), 0, colour.Pale(0.35f));
        }
        canvas.Restore();
        canvas.Puff(Disc(bulb.X, bulb.Y, 36), Palette.Coral.Rich(0.15f), 2);
        foreach (var (from, to, _, icon) in zones)
        {
            var side = Math.Min(56, At(from) - At(to));
            canvas.Paint(Icons.Get(icon), SKRect.Create(tube.Right + 48 - side / 2, At((from + to) / 2) - side / 2, side, side));
        }

        float At(float part) => tube.Bottom - (tube.Height - 8) * part;
    }
}
