namespace Marivel.Host;

/// <summary>An invisible shape that can be hit: around or instead of what is drawn.</summary>
public sealed class HitArea : Visual
{
    private readonly Func<Vector2, bool> covers;

    private HitArea(string? name, Func<Vector2, bool> covers)
        : base(name) => this.covers = covers;

    public static HitArea Box(Vector2 size, Vector2 middle = default, string? name = null) =>
        new(name, point => Math.Abs(point.X - middle.X) * 2 <= size.X && Math.Abs(point.Y - middle.Y) * 2 <= size.Y);

    public static HitArea Circle(float radius, Vector2 middle = default, string? name = null) =>
        new(name, point => Vector2.DistanceSquared(point, middle) <= radius * radius);

    /// <summary>Corners in order; the outline may bend inwards.</summary>
    public static HitArea Polygon(IReadOnlyList<Vector2> corners, string? name = null) => new(name, point => IsInside(corners, point));

    /// <summary>A shape that changes.</summary>
    public static HitArea Where(Func<Vector2, bool> covers, string? name = null) => new(name, covers);

    /// <summary>The shape of something else, in another place.</summary>
    /// <param name="way">From here to there.</param>
    public static HitArea Like(Visual other, Func<Vector2> way) => new(null, point => other.Covers(point + way()));

    protected internal override void Draw(Pen pen)
    {
    }

    protected internal override bool Covers(Vector2 point) => covers(point);

    private static bool IsInside(IReadOnlyList<Vector2> corners, Vector2 point)
    {
        var inside = false;
        for (var i = 0; i < corners.Count; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Count]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X))
                inside = !inside;
        }
        return inside;
    }
}
