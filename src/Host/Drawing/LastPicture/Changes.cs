namespace Marivel.Host;

/// <summary>The parts of the window that have to be painted anew, a few rectangles of whole pixels.</summary>
internal sealed class Changes(SKSizeI size)
{
    private const int MostParts = 12;

    /// <summary>Painting one more part costs about as much as painting so many pixels.</summary>
    private const long PartCost = 20_000;

    private readonly List<SKRectI> parts = [];
    private readonly SKRectI target = SKRectI.Create(size);

    public IReadOnlyList<SKRectI> Parts => parts;

    /// <summary>How much of the window they cover, 0 to 1.</summary>
    public float Share => parts.Sum(Size) / (float)Size(target);

    public void Clear() => parts.Clear();

    public void Add(SKRect area)
    {
        var part = SKRectI.Ceiling(area, outwards: true);
        part.Intersect(target);
        if (part.IsEmpty)
            return;
        // What lies close together becomes one part, which may then reach the next one.
        for (var i = 0; i < parts.Count; i++)
        {
            if (Waste(parts[i], part) > PartCost)
                continue;
            part = SKRectI.Union(parts[i], part);
            parts.RemoveAt(i);
            i = -1;
        }
        parts.Add(part);
        if (parts.Count > MostParts)
            JoinClosest();
    }

    private static long Size(SKRectI part) => (long)part.Width * part.Height;

    /// <summary>The pixels that are painted in vain if two parts become one.</summary>
    private static long Waste(SKRectI one, SKRectI other) => Size(SKRectI.Union(one, other)) - Size(one) - Size(other);

    private void JoinClosest()
    {
        var (first, second) = (0, 1);
        for (var i = 0; i < parts.Count; i++)
        {
            for (var j = i + 1; j < parts.Count; j++)
            {
                if (Waste(parts[i], parts[j]) < Waste(parts[first], parts[second]))
                    (first, second) = (i, j);
            }
        }
        parts[first] = SKRectI.Union(parts[first], parts[second]);
        parts.RemoveAt(second);
    }
}
