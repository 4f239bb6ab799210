namespace Marivel.Host;

/// <content>What lies behind others and stays as it is.</content>
internal sealed partial class Traces
{
    /// <summary>Where the first visual was noted that is new in a part of the target or looks different from before.</summary>
    /// <remarks>If it fades together with others, they begin with the first of those.</remarks>
    public int FirstChange(SKRect part)
    {
        var first = 0;
        while (first < count && (IsAsBefore(now[first]) || !now[first].Area.IntersectsWith(part)))
            first++;
        while (first > 0 && first < count && !now[first].IsAlone)
            first--;
        return first;
    }

    /// <summary>The visual that was noted at a place; null beyond the last.</summary>
    public Visual? At(int place) => place < count ? now[place].Owner : null;

    /// <summary>The place at which a visual was noted; beyond the last if it wasn't.</summary>
    public int Find(Visual? visual) => visual is not null && visual.Trace < count && now[visual.Trace].Owner == visual ? visual.Trace : count;

    /// <summary>Whether any of a visual lies in a part of the target, behind the one noted at a place.</summary>
    public bool HoldsBehind(int place, Visual visual, SKRect part) => Find(visual) < place && now[visual.Trace].Area.IntersectsWith(part);

    /// <summary>What can be seen in a part of the target of all that lies behind a place, and how many pixels are painted for that.</summary>
    public (ulong Look, float Pixels) Behind(int place, SKRect part)
    {
        var (all, pixels) = (0UL, 0f);
        for (var i = 0; i < place; i++)
        {
            var seen = SKRect.Intersect(now[i].Area, part);
            if (seen.IsEmpty)
                continue;
            all = Mix(all, now[i].Look);
            pixels += seen.Width * seen.Height;
        }
        return (all, pixels);
    }

    private bool IsAsBefore(in Trace trace) => trace.Before >= 0 && before[trace.Before].Look == trace.Look;
}
