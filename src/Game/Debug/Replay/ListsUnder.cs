namespace Marivel.Game.Debug;

/// <summary>The lists under a point. A flick or the wheel lets one of them roll on; what counts is how far it comes.</summary>
internal sealed class ListsUnder(IReadOnlyList<Visual> hits)
{
    private readonly List<(ScrollList List, float Offset)> lists = [.. Find(hits).Select(static list => (list, list.Offset))];
    private float? seen;

    /// <summary>How a finger would have to go for the same, in pixels of the touch list; zero if that is not worth a drag.</summary>
    public Vector2 Way => lists.Select(static each => WayOf(each.List, each.Offset)).FirstOrDefault(static way => way.Length() >= Pointer.DragThreshold * Screen.PixelsPerUnit);

    /// <summary>Whether one of them went with a finger all along its way.</summary>
    public bool Follow(Vector2 finger) => lists.Exists(each =>
    {
        var way = WayOf(each.List, each.Offset);
        var along = each.List.Across ? finger.X - way.X : finger.Y - way.Y;
        return way != Vector2.Zero && MathF.Abs(along) <= Pointer.DragThreshold * Screen.PixelsPerUnit;
    });

    public bool Overlap(ListsUnder others) => lists.Exists(each => others.lists.Exists(other => other.List == each.List));

    /// <summary>Whether none has moved since this was last asked.</summary>
    public bool HaveStopped()
    {
        var now = lists.Sum(static each => each.List.Offset);
        var stopped = now == seen;
        seen = now;
        return stopped;
    }

    private static Vector2 WayOf(ScrollList list, float before)
    {
        var way = (list.Offset - before) * Screen.PixelsPerUnit;
        return !list.Across ? new(0, way) : new(list.IsMirrored ? way : -way, 0);
    }

    private static IEnumerable<ScrollList> Find(IReadOnlyList<Visual> hits)
    {
        for (SceneObject? up = hits.Count > 0 ? hits[0] : null; up is not null; up = up.Parent)
        {
            if (up is ScrollList list)
                yield return list;
        }
    }
}
