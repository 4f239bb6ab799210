namespace Marivel.Host;

/// <summary>The empty places of a page. Pictures go where they fit best, so that little is left over between them.</summary>
internal sealed class Gaps(SKRectI page)
{
    /// <summary>Each as large as it can be, so they overlap.</summary>
    private readonly List<SKRectI> empty = [page];

    private readonly List<SKRectI> pieces = [];

    /// <summary>Begins anew, with nothing on the page but these.</summary>
    public void Reset(IEnumerable<SKRectI> taken)
    {
        empty.Clear();
        empty.Add(page);
        foreach (var each in taken)
            Take(each);
    }

    /// <summary>The place that leaves the least beside it. Null when there is none.</summary>
    public SKRectI? Take(int width, int height)
    {
        var (best, least) = (SKPointI.Empty, int.MaxValue);
        foreach (var each in empty)
        {
            var (beside, below) = (each.Width - width, each.Height - height);
            if (Math.Min(beside, below) is var rest and >= 0 && rest < least)
                (best, least) = (each.Location, rest);
        }
        if (least == int.MaxValue)
            return null;
        var place = SKRectI.Create(best.X, best.Y, width, height);
        Take(place);
        return place;
    }

    private void Take(SKRectI place)
    {
        pieces.Clear();
        for (var i = empty.Count - 1; i >= 0; i--)
        {
            if (!empty[i].IntersectsWith(place))
                continue;
            Cut(empty[i], place);
            empty[i] = empty[^1];
            empty.RemoveAt(empty.Count - 1);
        }
        for (var i = pieces.Count - 1; i >= 0; i--)
        {
            var piece = pieces[i];
            pieces.RemoveAt(i);
            if (!pieces.Exists(each => each.Contains(piece)) && !empty.Exists(each => each.Contains(piece)))
                empty.Add(piece);
        }
    }

    private void Cut(SKRectI whole, SKRectI place)
    {
        if (place.Left > whole.Left)
            pieces.Add(whole with { Right = place.Left });
        if (place.Right < whole.Right)
            pieces.Add(whole with { Left = place.Right });
        if (place.Top > whole.Top)
            pieces.Add(whole with { Bottom = place.Top });
        if (place.Bottom < whole.Bottom)
            pieces.Add(whole with { Top = place.Bottom });
    }
}
