using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivel.Host;

/// <summary>Draws nothing, but notes for each visual what it would look like and where. Whatever differs from the picture before has to be painted anew.</summary>
/// <remarks>All that reaches the target goes through here, so visuals need not tell when they change.</remarks>
internal sealed partial class Traces : Sheet
{
    /// <summary>Pixels that smoothed edges may take beyond their shape.</summary>
    private const float Smoothing = 1.5f;

    private const float Endless = 1e6f;
    private readonly Stack<(ulong Around, SKRect Clip)> saved = [];
    private Trace[] now = new Trace[1024];
    private Trace[] before = new Trace[1024];
    private SKPoint[] points = new SKPoint[64];

    // A paint hands out its shader as a new object once nobody holds the old one, which would look like another shader.
    private List<object> held = [];
    private List<object> heldBefore = [];
    private int count;
    private int countBefore;
    private ulong around;
    private ulong look;
    private SKRect target;
    private SKRect clip;
    private SKRect area;
    private bool isEverywhere;

    /// <summary>Where those that are everywhere draw something.</summary>
    public List<SKRectI> Flakes { get; } = [];

    /// <summary>Those that are everywhere, from back to front. They are no part of the comparison, but divide all others into layers.</summary>
    public List<Visual> Everywhere { get; } = [];

    public SKRectI Target => SKRectI.Ceiling(target);

    /// <summary>Begins a new picture; the one noted last is the one before from now on.</summary>
    public void Begin(SKRect target)
    {
        (now, before, countBefore, count) = (before, now, count, 0);
        (held, heldBefore) = (heldBefore, held);
        held.Clear();
        this.target = target;
        around = 0;
        clip = target;
        saved.Clear();
        solid.Clear();
        IsCovered = false;
        Everywhere.Clear();
        Flakes.Clear();
        Reset();
    }

    /// <summary>Whether any of a visual lies in this part of the target, on this layer or before it.</summary>
    public bool Holds(Visual visual, SKRect part, int layer) =>
        visual.Trace < count && now[visual.Trace] is var trace && trace.Owner == visual && trace.Layer >= layer && trace.Area.IntersectsWith(part)
        && !IsHidden(visual.Trace, part);

    /// <summary>Adds all places where the picture differs from the one before: where something looks different, came, went, or lies before others that it lay behind.</summary>
    /// <param name="layer">Whatever lies behind this one doesn't count.</param>
    public void Compare(Changes changes, int layer)
    {
        ForgetNewlyHidden();
        var next = 0;
        for (var i = 0; i < count; i++)
        {
            ref var trace = ref now[i];
            while (next < trace.Before && !HasMoved(trace, i, next))
                AddBefore(next++);
            if (next != trace.Before)
            {
                AddNow(i);
                continue;
            }
            if (trace.Look != before[next].Look)
            {
                AddBefore(next);
                AddNow(i);
            }
            next++;
        }
        while (next < countBefore)
            AddBefore(next++);

        void AddNow(int at)
        {
            if (now[at].Layer >= layer)
                AddSeen(changes, now[at].Area, at, isBefore: false);
        }

        void AddBefore(int at)
        {
            if (before[at].Layer >= layer)
                AddSeen(changes, before[at].Area, at, isBefore: true);
        }
    }

    public override void Save()
    {
        base.Save();
        saved.Push((around, clip));
    }

    public override void Restore()
    {
        base.Restore();
        (around, clip) = saved.Pop();
    }

    public override void ClipRect(SKRect area, bool antialias) => Clip(area, Mix(Mix(around, area), antialias ? 1UL : 2));

    public override void ClipRoundRect(SKRoundRect area, bool antialias) => Clip(area.Rect, Mix(Mix(around, area.Rect), Pair(area.GetRadii(SKRoundRectCorner.UpperLeft))));

    public override void ClipPath(SKPath area, bool antialias) => Clip(area.Bounds, Mix(around, area));

    public override void DrawRect(SKRect area, SKPaint paint) => Note(area, paint, Mix(1, area));

    public override void DrawRoundRect(SKRect area, float radiusX, float radiusY, SKPaint paint) => Note(area, paint, Mix(Mix(2, area), Pair(radiusX, radiusY)));

    public override void DrawArc(SKRect oval, float startAngle, float sweepAngle, bool useCenter, SKPaint paint) =>
        Note(oval, paint, Mix(Mix(useCenter ? 3UL : 4, oval), Pair(startAngle, sweepAngle)));

    public override void DrawLine(float fromX, float fromY, float toX, float toY, SKPaint paint)
    {
        var ends = new SKRect(fromX, fromY, toX, toY);
        Note(ends.Standardized, paint, Mix(5, ends));
    }

    public override void DrawPath(SKPath path, SKPaint paint) => Note(path.Bounds, paint, Mix(6, path));

    public override void DrawPoints(SKPointMode mode, SKPoint[] points, SKPaint paint)
    {
        if (points.Length == 0)
            return;
        if (!isEverywhere || mode != SKPointMode.Lines)
        {
            Note(Around(points), paint, Mix(7 + (ulong)mode, points.AsSpan()));
            return;
        }
        for (var i = 0; i + 1 < points.Length; i += 2)
            Cover(Around(points.AsSpan(i, 2)), paint.StrokeWidth);
    }

    public override void DrawText(SKTextBlob text, float x, float y, SKPaint paint)
    {
        var bounds = text.Bounds;
        bounds.Offset(x, y);
        Note(bounds, paint, Mix(Mix(10, text), Pair(x, y)));
    }

    public override void DrawImage(SKImage image, SKRect from, SKRect into, SKSamplingOptions sampling, SKPaint paint) =>
        Note(into, paint, Mix(Mix(Mix(11, image), from), into));

    public override void DrawPicture(SKPicture picture) => Note(picture.CullRect, null, Mix(12, picture));

    internal override void Draw(Shot shot, SKRect from, SKRect into, SKPaint paint) =>
        Note(into, paint, Mix(Mix(Mix(13 + ((ulong)(shot.Page?.Version ?? 0) << 8), shot), from), into));

    internal override void DrawQuad(Shot shot, SKRect from, SKRect into, SKColor colour, SKBlendMode blend)
    {
        Add(Mix(Mix(Mix((ulong)shot.Page!.Version, shot), into), (ulong)blend << 32 | (uint)colour));
        Cover(into, Math.Max(into.Width / from.Width, into.Height / from.Height));
    }

    public override void SaveLayer(SKPaint? paint, SKRect? bounds)
    {
        Save();
        around = Mix(around, paint is null ? 14 : Mix(15, paint));
    }

    internal override void SaveSoft(SKRect area, Edges soft)
    {
        Save();
        around = Mix(Mix(Mix(Mix(around, area), Pair(soft.Left, soft.Top)), Pair(soft.Right, soft.Bottom)), Place);
    }

    internal override void RestoreSoft(SKRect area, Edges soft) => Restore();

    private protected override bool Enter(Visual visual)
    {
        look = 0;
        area = SKRect.Empty;
        hidden = SKRectI.Empty;
        isEverywhere = visual.IsEverywhere && around == 0;
        return true;
    }

    private protected override void Leave(Visual visual)
    {
        if (area.IsEmpty)
            return;
        // What fades or is cut off together with others is painted together with them.
        if (isEverywhere)
        {
            Everywhere.Add(visual);
            return;
        }
        NoteHidden();
        if (count == now.Length)
            Array.Resize(ref now, count * 2);
        var was = visual.Trace < countBefore && before[visual.Trace].Owner == visual ? visual.Trace : -1;
        visual.Trace = count;
        now[count++] = new Trace(visual, Mix(look, (ulong)Everywhere.Count), area, Everywhere.Count, was, around == 0);
    }

    private static ulong Mix(ulong into, ulong value)
    {
        into = (into ^ value) * 0x9E3779B97F4A7C15;
        return into ^ into >> 32;
    }

    private static ulong Mix(ulong into, object thing) => Mix(into, (ulong)RuntimeHelpers.GetHashCode(thing));

    private static ulong Mix(ulong into, SKRect value) => Mix(Mix(into, Pair(value.Left, value.Top)), Pair(value.Right, value.Bottom));

    private static ulong Mix(ulong into, in Matrix3x2 value) =>
        Mix(Mix(Mix(into, Pair(value.M11, value.M12)), Pair(value.M21, value.M22)), Pair(value.M31, value.M32));

    private static ulong Mix(ulong into, ReadOnlySpan<SKPoint> values)
    {
        foreach (var each in MemoryMarshal.Cast<SKPoint, ulong>(values))
            into = Mix(into, each);
        return into;
    }

    private static ulong Pair(float a, float b) => (ulong)BitConverter.SingleToUInt32Bits(a) << 32 | BitConverter.SingleToUInt32Bits(b);

    private static ulong Pair(SKPoint point) => Pair(point.X, point.Y);

    private static SKRect Around(ReadOnlySpan<SKPoint> points)
    {
        var bounds = new SKRect(points[0].X, points[0].Y, points[0].X, points[0].Y);
        foreach (var point in points)
            bounds = new SKRect(Math.Min(bounds.Left, point.X), Math.Min(bounds.Top, point.Y), Math.Max(bounds.Right, point.X), Math.Max(bounds.Bottom, point.Y));
        return bounds;
    }

    private ulong Mix(ulong into, SKPaint paint)
    {
        into = Mix(Mix(into, (uint)paint.Color), Pair(paint.StrokeWidth, (int)paint.BlendMode * 4 + (paint.IsStroke ? 2 : 0) + (paint.IsAntialias ? 1 : 0)));
        if (paint.Shader is { } shader)
            into = MixHeld(into, shader);
        return paint.ColorFilter is { } filter ? MixHeld(into, filter) : into;
    }

    private ulong MixHeld(ulong into, object thing)
    {
        held.Add(thing);
        return Mix(into, thing);
    }

    private ulong Mix(ulong into, SKPath path)
    {
        var length = path.PointCount;
        if (length > points.Length)
            points = new SKPoint[length * 2];
        path.GetPoints(points, length);
        return Mix(Mix(into, (ulong)path.VerbCount << 8 | (ulong)path.FillType), points.AsSpan(0, length));
    }

    private void Note(SKRect bounds, SKPaint? paint, ulong value)
    {
        Add(paint is null ? value : Mix(value, paint));
        // Nobody knows how far filters reach.
        Cover(bounds, paint is not (null or { ImageFilter: null, MaskFilter: null }) ? Endless : paint is { IsStroke: true } ? paint.StrokeWidth : 0);
    }

    private void Add(ulong value) => look = Mix(Mix(Mix(look, around), value), Place);

    private void Clip(SKRect bounds, ulong value)
    {
        around = Mix(value, Place);
        clip.Intersect(OnTarget(bounds));
    }

    /// <param name="margin">How much farther than its bounds it may reach.</param>
    private void Cover(SKRect bounds, float margin)
    {
        var covered = OnTarget(SKRect.Inflate(bounds, margin, margin));
        if (!covered.IntersectsWith(clip))
            return;
        covered.Intersect(clip);
        if (isEverywhere)
            Flakes.Add(SKRectI.Ceiling(covered, outwards: true));
        area = area.IsEmpty ? covered : SKRect.Union(area, covered);
    }

    private SKRect OnTarget(SKRect bounds) => SKRect.Inflate(Views.Around(bounds, Place), Smoothing, Smoothing);

    /// <summary>Whether a visual was put before others, rather than that those between are gone or were put behind it.</summary>
    private bool HasMoved(in Trace trace, int at, int next)
    {
        var other = before[next].Owner.Trace;
        return other > at && other < count && now[other].Owner == before[next].Owner && other - at < trace.Before - next;
    }

    /// <param name="Before">Where it stood among those of the picture before; -1 if it is new.</param>
    /// <param name="IsAlone">Whether nothing fades it or cuts it off together with others.</param>
    private readonly record struct Trace(Visual Owner, ulong Look, SKRect Area, int Layer, int Before, bool IsAlone);
}
