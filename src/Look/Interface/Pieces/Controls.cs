using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    public static readonly SKColor Groove = SKColor.Parse("#EBD3C3");

    internal void TabBody(SKRect rect, bool open, SKColor accent)
    {
        const float round = 28;
        if (open)
        {
            canvas.Shadow(rect, round, 6, 4, 0.2f);
            canvas.Fill(rect, round, accent.Rich(0.4f));
            canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 6), round, accent.Pale(0.15f), accent);
        }
        else
        {
            canvas.Fill(rect, round, Groove.Pale(0.25f));
        }
    }

    public void Toggle(float right, float middle, bool on, bool mirrored)
    {
        var track = SKRect.Create(right - 112, middle - 30, 112, 60);
        canvas.Hollow(track, 30, on ? Palette.Leaf : Groove.Rich(0.2f));
        var knob = SKRect.Create(on != mirrored ? track.Right - 58 : track.Left + 2, track.Top + 1, 56, 58);
        Cushion(knob, 28, Palette.Ivory, lip: 4);
        canvas.Paint(Icons.Get(on ? "check" : "minus"), knob.Grown(-13).Moved(0, -2), on ? Palette.Leaf.Rich(0.35f) : Palette.Mauve.Pale(0.3f));
    }

    /// <summary>The filled part of bars and sliders.</summary>
    internal void Meter(SKRect rect, SKColor colour)
    {
        var round = rect.Height / 2;
        canvas.Blend(rect, round, colour.Pale(0.3f), colour, colour.Rich(0.18f));
        if (rect.Width > rect.Height * 1.5f)
        {
            canvas.Fill(
                new SKRect(rect.Left + round * 0.8f, rect.Top + rect.Height * 0.16f, rect.Right - round * 0.8f, rect.Top + rect.Height * 0.36f), rect.Height * 0.1f,
                Palette.Ivory.Fade(0.55f));
        }
    }

    /// <summary>The way through several pages, each with its icon: done, open or still to come.</summary>
    /// <param name="gap">From one step to the next; negative where one reads from right to left.</param>
    public void Steps(float x, float y, float gap, int current, IReadOnlyList<string> icons)
    {
        var left = x - (icons.Count - 1) * gap / 2;
        var rail = new SKRect(left, y - 8, x + (icons.Count - 1) * gap / 2, y + 8).Standardized;
        canvas.Shadow(rail, 8, 6, 6, 0.3f);
        canvas.Fill(rail, 8, Palette.Ivory);
        canvas.Fill(new SKRect(left, y - 8, left + current * gap, y + 8).Standardized, 8, Palette.Leaf);
        for (var i = 0; i < icons.Count; i++)
        {
            var size = i == current ? 46f : 36;
            canvas.Shadow(SKRect.Create(left - size, y - size, size * 2, size * 2), size, 6, 6, 0.25f);
            canvas.Fill(Disc(left, y, size), i < current ? Palette.Leaf : Palette.Ivory);
            if (i == current)
            {
                canvas.Line(Disc(left, y, size - 3), Palette.Teal, 6);
            }
            canvas.Paint(Icons.Get(i < current ? "accept" : icons[i]), SKRect.Create(left - size * 0.62f, y - size * 0.62f, size * 1.24f, size * 1.24f));
            left += gap;
        }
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
