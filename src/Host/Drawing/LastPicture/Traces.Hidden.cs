namespace Marivel.Host;

/// <content>What lies behind something that nothing can be seen through needn't be painted.</content>
internal sealed partial class Traces
{
    /// <summary>So much of a pixel may be missing at the edge of what hides others.</summary>
    private const float Rounding = 0.02f;

    /// <summary>In pixels. It isn't worth the trouble to leave out less.</summary>
    private const int LeastHidden = 1 << 16;

    /// <summary>What nothing can be seen through, and where it stands in the picture.</summary>
    private readonly List<(SKRectI Area, int Trace)> solid = [];

    private SKRectI hidden;

    /// <summary>Whether something hides all that lies behind it, which is left out.</summary>
    public bool IsCovered { get; private set; }

    internal override void Hide(SKRect area)
    {
        // What fades or is cut off together with others may let something through.
        if (around != 0 || Place is not { M12: 0, M21: 0 })
            return;
        var covered = Views.Around(area, Place);
        hidden = new SKRectI(
            (int)MathF.Ceiling(covered.Left - Rounding),
            (int)MathF.Ceiling(covered.Top - Rounding),
            (int)MathF.Floor(covered.Right + Rounding),
            (int)MathF.Floor(covered.Bottom + Rounding));
        hidden.Intersect(SKRectI.Ceiling(target));
        Add(Mix(16, (SKRect)hidden));
    }

    private void NoteHidden()
    {
        if (hidden.Width >= target.Width && hidden.Height >= target.Height)
        {
            // Nobody sees what was drawn so far.
            count = 0;
            Everywhere.Clear();
            Flakes.Clear();
            solid.Clear();
            IsCovered = true;
        }
        else if (hidden.Width * hidden.Height >= LeastHidden)
        {
            solid.Add((hidden, count));
        }
    }

    /// <summary>Whatever lies behind something that wasn't there before, or looked different, was seen then.</summary>
    private void ForgetNewlyHidden()
    {
        for (var i = solid.Count - 1; i >= 0; i--)
        {
            var trace = now[solid[i].Trace];
            if (trace.Before < 0 || before[trace.Before].Look != trace.Look)
                solid.RemoveAt(i);
        }
    }

    private bool IsHidden(int trace, SKRect part)
    {
        foreach (var (area, hiding) in solid)
        {
            if (hiding > trace && ((SKRect)area).Contains(part))
                return true;
        }
        return false;
    }

    /// <summary>Adds what can be seen of a visual's area.</summary>
    /// <param name="at">The visual's place in this picture or the one before.</param>
    /// <param name="from">Which of those that may hide it comes next.</param>
    private void AddSeen(Changes changes, SKRect seen, int at, bool isBefore, int from = 0)
    {
        while (from < solid.Count && !(seen.IntersectsWith(solid[from].Area) && (isBefore ? now[solid[from].Trace].Before : solid[from].Trace) > at))
            from++;
        if (from == solid.Count)
        {
            changes.Add(seen);
            return;
        }
        SKRect hiding = solid[from].Area;
        var (top, bottom) = (Math.Max(seen.Top, hiding.Top), Math.Min(seen.Bottom, hiding.Bottom));
        ReadOnlySpan<SKRect> sides = [seen with { Bottom = top }, seen with { Top = bottom }, new(seen.Left, top, hiding.Left, bottom), new(hiding.Right, top, seen.Right, bottom)];
        foreach (var side in sides)
        {
            if (side.Width > 0 && side.Height > 0)
                AddSeen(changes, side, at, isBefore, from + 1);
        }
    }
}
