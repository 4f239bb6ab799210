using Marivel.Host;

namespace Marivel.Look;

/// <summary>Rain, snow, leaves or petals. Round the house they fall on one side of its front, so that none gets into the open rooms.</summary>
public sealed class FallingView : Visual
{
    private const int Count = 160;
    private const float Wide = 36, High = 20;

    /// <summary>How large they are and how fast, from far to near.</summary>
    private static readonly float[] depths = [0.62f, 0.9f, 1.3f];

    private static readonly Vector3[] flakes = Scatter();
    private static readonly SKPoint outOfSight = new(0, High * 2);

    private readonly SKPoint[] points = new SKPoint[Count * 2];
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    private readonly Predicate<SKPoint> side;

    private FallingView(Predicate<SKPoint> side)
        : base("Falling") => (Touchable, this.side) = (false, side);

    /// <summary>Falls behind the house.</summary>
    public static FallingView Behind() => new(static top => !IsBefore(top));

    /// <summary>Falls before the house.</summary>
    public static FallingView Before() => new(IsBefore);

    /// <summary>Falls where there is no house.</summary>
    public static FallingView Outdoors(Falling kind) => new(static _ => true) { Kind = kind };

    public Falling Kind { get; set; }

    protected override bool IsEverywhere => true;

    protected override void Draw(Pen pen)
    {
        if (Kind == Falling.Nothing)
            return;
        var (colour, width, speed, sway, length) = Kind switch
        {
            Falling.Rain => (new SKColor(0xDC, 0xEC, 0xFA, 150), 0.022f, 11f, 0f, 0.42f),
            Falling.Snow => (new SKColor(0xFF, 0xFF, 0xFF, 225), 0.085f, 0.9f, 0.5f, 0f),
            Falling.Leaves => (new SKColor(0xE2, 0x86, 0x44, 225), 0.075f, 1.1f, 1.1f, 0.09f),
            _ => (new SKColor(0xFB, 0xC6, 0xD2, 235), 0.07f, 0.8f, 1f, 0.05f),
        };
        paint.Color = colour;
        for (var layer = 0; layer < depths.Length; layer++)
        {
            Fall(flakes.AsSpan(layer * Count, Count), speed * depths[layer], sway, length);
            paint.StrokeWidth = width * depths[layer];
            pen.Canvas.DrawPoints(SKPointMode.Lines, points, paint);
        }
    }

    private void Fall(ReadOnlySpan<Vector3> layer, float speed, float sway, float length)
    {
        var time = Time.Game;
        for (var i = 0; i < layer.Length; i++)
        {
            var flake = layer[i];
            var pace = speed * (0.85f + 0.3f * flake.Z);
            var y = High - (float)((flake.Y * High + time * pace) % High) - 6;
            var x = (flake.X - 0.5f) * Wide + sway * MathF.Sin((float)(time * 0.9 % Math.Tau) + i);
            var top = new SKPoint(x + length * 0.22f, y + Math.Max(length, 0.001f));
            // Leaves and petals come singly. The rest of them waits out of sight, as do those on the other side.
            var isSeen = (sway < 1 || i % 4 == 0) && side(top);
            (points[2 * i], points[2 * i + 1]) = isSeen ? (new SKPoint(x, y), top) : (outOfSight, outOfSight);
        }
    }

    /// <summary>Where each is at first, and how fast among its like. By chance, since a regular pattern would be seen.</summary>
    private static Vector3[] Scatter()
    {
        var chance = new Random(7);
        return [.. Enumerable.Range(0, Count * depths.Length).Select(_ => new Vector3(chance.NextSingle(), chance.NextSingle(), chance.NextSingle()))];
    }

    /// <summary>Whether it is below the lines of both front sides, which meet at the front corner.</summary>
    private static bool IsBefore(SKPoint top) => top.Y < Math.Abs(top.X) / 2;
}
