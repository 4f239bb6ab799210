namespace Marivel.Host;

/// <summary>A line with round ends and smooth edges, made of quads.</summary>
internal static class Stroke
{
    /// <summary>Quads for one line at most: its edge and what lies within.</summary>
    public const int MostQuads = 3 * MostCorners - 1;

    /// <summary>Round each end.</summary>
    private const int LeastCorners = 2, MostCorners = 10;

    /// <summary>In pixels, within which an edge turns from solid to nothing.</summary>
    private const float Edge = 1;

    private static readonly SKColor solid = SKColors.White, nothing = SKColors.White.WithAlpha(0);

    /// <summary>The ends are in the target's pixels.</summary>
    public static void Add(Quads quads, SKShader brush, SKBlendMode blend, Vector2 from, Vector2 to, float radius)
    {
        var along = to - from;
        along = along.LengthSquared() < 1e-6f ? Vector2.UnitX : Vector2.Normalize(along);
        var across = new Vector2(-along.Y, along.X);
        // More corners where they would be seen. They lie just outside the circle, so that the sides touch it.
        var half = Math.Clamp((int)MathF.Ceiling(radius), LeastCorners, MostCorners);
        var wide = 1 / MathF.Cos(MathF.PI / (2 * half));
        var (within, around) = (Math.Max(0, radius - Edge / 2) * wide, (radius + Edge / 2) * wide);
        Span<SKPoint> inner = stackalloc SKPoint[2 * half], outer = stackalloc SKPoint[2 * half];
        for (var i = 0; i < 2 * half; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) / half * MathF.PI);
            var direction = sin * along - cos * across;
            var end = i < half ? to : from;
            inner[i] = Point(end + within * direction);
            outer[i] = Point(end + around * direction);
        }
        // A line thinner than a pixel lets the ground through.
        var full = solid.WithAlpha((byte)(255 * Math.Min(1, 2 * radius / Edge)));
        for (var i = 0; i < 2 * half; i++)
        {
            var next = (i + 1) % (2 * half);
            quads.Add(brush, blend, [inner[i], inner[next], outer[next], outer[i]], [full, full, nothing, nothing]);
        }
        for (var i = 0; i < half - 1; i++)
            quads.Add(brush, blend, [inner[i], inner[i + 1], inner[2 * half - 2 - i], inner[2 * half - 1 - i]], [full, full, full, full]);
    }

    private static SKPoint Point(Vector2 at) => new(at.X, at.Y);
}
