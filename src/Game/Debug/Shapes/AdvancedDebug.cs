namespace Marivel.Game.Debug;

/// <summary>Draws outlines over the house, for whoever wants to see where something is. They are white and stay for one frame unless told otherwise.</summary>
public static class AdvancedDebug
{
    private const int Sides = 90;
    private const float HeadOfArrow = 0.25f;
    private const float AngleOfHead = 15;

    public static void Point(Vector2 position, SKColor color = default, float scale = 1, float duration = 0)
    {
        foreach (var axis in new[] { Vector2.UnitX, Vector2.UnitY })
            Draw([position - axis * scale / 2, position + axis * scale / 2], color, duration);
    }

    public static void Bounds(SKRect bounds, SKColor color = default, float duration = 0) =>
        LocalCube(Matrix3x2.Identity, new(bounds.Width, bounds.Height), color, new(bounds.MidX, bounds.MidY), duration);

    /// <summary>A box as it lies in the space of an object, such as its <see cref="SceneObject.World"/>.</summary>
    public static void LocalCube(Matrix3x2 space, Vector2 size, SKColor color = default, Vector2 center = default, float duration = 0)
    {
        var (corner, other) = (size / 2, new Vector2(size.X, -size.Y) / 2);
        Draw([.. new[] { corner, other, -corner, -other, corner }.Select(each => Vector2.Transform(center + each, space))], color, duration);
    }

    public static void Circle(Vector2 position, SKColor color = default, float radius = 1, float duration = 0) =>
        Draw(Arc(position, Vector2.UnitX * radius, MathF.Tau, Sides), color, duration);

    /// <summary>Seen from its side, with a line across its middle.</summary>
    public static void Cylinder(Vector2 start, Vector2 end, SKColor color = default, float radius = 1, float duration = 0)
    {
        var (middle, aside) = ((start + end) / 2, Aside(Along(start, end)) * radius);
        Draw([start + aside, end + aside, end - aside, start - aside, start + aside], color, duration);
        Draw([middle + aside, middle - aside], color, duration);
    }

    /// <summary>Opens from a place into a direction, which is also how far it goes.</summary>
    /// <param name="angle">Between its middle and either side, in degrees; less than 90.</param>
    public static void Cone(Vector2 position, Vector2 direction, SKColor color = default, float angle = 45, float duration = 0)
    {
        var aside = Aside(direction) * MathF.Tan(angle * MathF.PI / 180);
        Draw([position, position + direction + aside, position + direction - aside, position], color, duration);
    }

    public static void Arrow(Vector2 position, Vector2 direction, SKColor color = default, float duration = 0)
    {
        Draw([position, position + direction], color, duration);
        Cone(position + direction, -direction * HeadOfArrow, color, AngleOfHead, duration);
    }

    /// <summary>Round at both ends, which it reaches with its curves; a circle where they are closer than it is wide.</summary>
    public static void Capsule(Vector2 start, Vector2 end, SKColor color = default, float radius = 1, float duration = 0)
    {
        var along = Along(start, end);
        var (middle, side, aside) = ((start + end) / 2, along * Math.Max(0, Vector2.Distance(start, end) / 2 - radius), Aside(along) * radius);
        Vector2[] outline = [.. Arc(middle + side, aside, MathF.PI, Sides / 2), .. Arc(middle - side, -aside, MathF.PI, Sides / 2), middle + side + aside];
        Draw(outline, color, duration);
    }

    private static Vector2 Along(Vector2 start, Vector2 end) => start == end ? Vector2.UnitY : Vector2.Normalize(end - start);

    private static Vector2 Aside(Vector2 along) => new(along.Y, -along.X);

    private static Vector2[] Arc(Vector2 middle, Vector2 from, float angle, int sides) =>
        [.. Enumerable.Range(0, sides + 1).Select(side => middle + Vector2.Transform(from, Matrix3x2.CreateRotation(angle * side / sides)))];

    private static void Draw(ReadOnlySpan<Vector2> outline, SKColor color, float duration)
    {
        for (var i = 1; i < outline.Length; i++)
            DebugLines.Add(outline[i - 1], outline[i], color == default ? SKColors.White : color, duration);
    }
}
