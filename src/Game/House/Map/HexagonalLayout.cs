namespace Marivel.Game.House;

/// <summary>Places its children like a honeycomb: the first in the middle, the others in rings around it.</summary>
public sealed class HexagonalLayout : Control
{
    private const float Unit = 37;
    private static readonly Vector2 step = new(7.5f * Unit, 4.4f * Unit);
    private readonly List<Control> sites = [];

    /// <summary>The room that each child takes.</summary>
    public static Vector2 Site { get; } = new(7 * Unit, 5.75f * Unit);

    /// <summary>1 with all in place, 0 with all in the middle.</summary>
    public float Radius
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < sites.Count; i++)
                sites[i].Position = PlaceOf(i) * value;
        }
    }

    /// <summary>How many cells there are up to a ring.</summary>
    public static int CellsUpTo(int ring) => 1 + 3 * ring * (ring + 1);

    public void Show(IEnumerable<Control> children)
    {
        foreach (var old in sites)
            old.Destroy();
        sites.Clear();
        foreach (var child in children)
        {
            child.Place = Place.Middle();
            child.Width = Site.X;
            child.Height = Site.Y;
            sites.Add(child);
            Add(child);
        }
        Radius = Radius;
    }

    /// <summary>The cells go round the middle ring by ring, each from its upper left.</summary>
    public static Vector2 PlaceOf(int index)
    {
        var ring = 0;
        while (index >= CellsUpTo(ring))
            ring++;
        if (ring == 0)
            return default;
        (int Q, int R)[] sides = [(1, 0), (0, 1), (-1, 1), (-1, 0), (0, -1), (1, -1)];
        var (q, r) = (0, -ring);
        for (var walked = index - CellsUpTo(ring - 1); walked > 0; walked--)
        {
            var side = sides[(index - CellsUpTo(ring - 1) - walked) / ring];
            (q, r) = (q + side.Q, r + side.R);
        }
        return new Vector2(q + r / 2f, r) * step;
    }
}
