namespace Marivel.Host;

/// <summary>Paints on a canvas. Pictures wait until something else is drawn, so that neighbours go out together.</summary>
internal sealed class CanvasSheet : Sheet
{
    /// <summary>Pictures that are seen smaller than this would lose fine lines if they weren't smoothed.</summary>
    private const float LeastNearby = 0.8f;

    private readonly Quads quads = new();
    private readonly Stack<bool> isOnCanvas = [];
    private SKCanvas canvas = null!;
    private SKMatrix start;
    private SKRect visible;
    private Matrix3x2? placed;
    private Predicate<Visual>? wanted;
    private SKShader? before;
    private StillTexts? texts;

    /// <param name="draw">Draws all that there is.</param>
    /// <param name="wanted">Which of it is painted; everything unless given.</param>
    /// <param name="before">In the target's pixels; hides points that are painted now.</param>
    /// <param name="texts">Those that need not be drawn letter by letter.</param>
    public void Paint(SKCanvas target, Action<Sheet> draw, Predicate<Visual>? wanted = null, SKShader? before = null, StillTexts? texts = null)
    {
        (canvas, placed, this.wanted, this.before, this.texts) = (target, null, wanted, before, texts);
        start = target.TotalMatrix;
        visible = target.LocalClipBounds;
        Reset();
        isOnCanvas.Clear();
        target.Save();
        draw(this);
        Flush();
        target.Restore();
    }

    /// <summary>Copies parts of a picture to the same place on a canvas whose space is its pixels.</summary>
    public void Copy(SKShader from, SKCanvas target, IReadOnlyList<SKRectI> parts)
    {
        foreach (var part in parts)
        {
            if (!quads.HasRoomFor(1))
                quads.Draw(target);
            quads.Add(from, SKBlendMode.Src, part, part, Matrix3x2.Identity, SKColors.White);
        }
        if (!quads.IsEmpty)
            quads.Draw(target);
    }

    public override void Save()
    {
        base.Save();
        isOnCanvas.Push(false);
    }

    public override void Restore()
    {
        base.Restore();
        if (!isOnCanvas.Pop())
            return;
        Flush();
        canvas.Restore();
        placed = null;
    }

    public override void ClipRect(SKRect area, bool antialias) => Clip().ClipRect(area, SKClipOperation.Intersect, antialias);

    public override void ClipRoundRect(SKRoundRect area, bool antialias) => Clip().ClipRoundRect(area, SKClipOperation.Intersect, antialias);

    public override void ClipPath(SKPath area, bool antialias) => Clip().ClipPath(area, SKClipOperation.Intersect, antialias);

    public override void DrawRect(SKRect area, SKPaint paint) => Ready().DrawRect(area, paint);

    public override void DrawRoundRect(SKRect area, float radiusX, float radiusY, SKPaint paint) => Ready().DrawRoundRect(area, radiusX, radiusY, paint);

    public override void DrawArc(SKRect oval, float startAngle, float sweepAngle, bool useCenter, SKPaint paint) =>
        Ready().DrawArc(oval, startAngle, sweepAngle, useCenter, paint);

    public override void DrawLine(float fromX, float fromY, float toX, float toY, SKPaint paint) => Ready().DrawLine(fromX, fromY, toX, toY, paint);

    public override void DrawPath(SKPath path, SKPaint paint) => Ready().DrawPath(path, paint);

    public override void DrawPoints(SKPointMode mode, SKPoint[] points, SKPaint paint)
    {
        var target = Ready();
        if (mode == SKPointMode.Polygon)
        {
            target.DrawPoints(mode, points, paint);
            return;
        }
        points = Seen(points, mode == SKPointMode.Lines ? 2 : 1, SKRect.Inflate(target.LocalClipBounds, paint.StrokeWidth, paint.StrokeWidth));
        if (points.Length > 0 && mode == SKPointMode.Lines)
            DrawLines(points, paint);
        else if (points.Length > 0)
            target.DrawPoints(mode, points, paint);
    }

    public override void DrawText(SKTextBlob text, float x, float y, SKPaint paint)
    {
        if (texts?.Find(text, new SKPoint(x, y), paint, Place) is { From: { } from } still)
            Add(texts.Page, SKBlendMode.SrcOver, from, still.Into, Matrix3x2.Identity, SKColors.White);
        else
            Ready().DrawText(text, x, y, paint);
    }

    public override void DrawImage(SKImage image, SKRect from, SKRect into, SKSamplingOptions sampling, SKPaint paint) =>
        Ready().DrawImage(image, from, into, sampling, paint);

    public override void DrawPicture(SKPicture picture) => Ready().DrawPicture(picture);

    internal override void Draw(Shot shot, SKRect from, SKRect into, SKPaint paint) => DrawImage(shot.Image, from, into, Pen.Smooth, paint);

    internal override void DrawQuad(Shot shot, SKRect from, SKRect into, SKColor colour, SKBlendMode blend)
    {
        var (x, y) = (into.Width / from.Width, into.Height / from.Height);
        var seen = Math.Min(x * x * (Place.M11 * Place.M11 + Place.M12 * Place.M12), y * y * (Place.M21 * Place.M21 + Place.M22 * Place.M22));
        var page = seen < LeastNearby * LeastNearby ? shot.Page!.Shrunk : shot.IsExact ? shot.Page!.Exact : shot.Page!.Nearby;
        var (part, area) = Cut(SKRect.Inflate(from, 1, 1), SKRect.Inflate(into, x, y));
        Add(page, blend, part, area, Place, colour);
    }

    public override void SaveLayer(SKPaint? paint, SKRect? bounds)
    {
        Flush();
        canvas.SetMatrix(start);
        placed = null;
        if (bounds is { } area)
            canvas.SaveLayer(area, paint);
        else
            canvas.SaveLayer(paint);
        base.Save();
        isOnCanvas.Push(true);
    }

    internal override void SaveSoft(SKRect area, Edges soft) => SaveLayer(null, null);

    internal override void RestoreSoft(SKRect area, Edges soft)
    {
        Soften(area with { Right = area.Left + soft.Left }, new(area.Left, 0), new(area.Left + soft.Left, 0));
        Soften(area with { Left = area.Right - soft.Right }, new(area.Right, 0), new(area.Right - soft.Right, 0));
        Soften(area with { Bottom = area.Top + soft.Top }, new(0, area.Top), new(0, area.Top + soft.Top));
        Soften(area with { Top = area.Bottom - soft.Bottom }, new(0, area.Bottom), new(0, area.Bottom - soft.Bottom));
        Restore();
    }

    private protected override bool Enter(Visual visual) => wanted is null || wanted(visual);

    private protected override void Leave(Visual visual)
    {
    }

    /// <summary>Leaves out what nobody sees: OpenGL in software distorts turned pictures that reach far beyond what they are drawn on.</summary>
    private (SKRect From, SKRect Into) Cut(SKRect from, SKRect into)
    {
        if (Place is { M12: 0, M21: 0 } || !Matrix3x2.Invert(Place, out var back))
            return (from, into);
        var kept = SKRect.Intersect(into, Views.Around(visible, back));
        var (x, y) = (from.Width / into.Width, from.Height / into.Height);
        var part = new SKRect(
            from.Left + (kept.Left - into.Left) * x,
            from.Top + (kept.Top - into.Top) * y,
            from.Right + (kept.Right - into.Right) * x,
            from.Bottom + (kept.Bottom - into.Bottom) * y);
        return (part, kept);
    }

    /// <summary>Lets what was drawn fade away from one line towards another.</summary>
    private void Soften(SKRect area, SKPoint gone, SKPoint whole)
    {
        if (area.Width <= 0 || area.Height <= 0)
            return;
        using var shader = SKShader.CreateLinearGradient(gone, whole, [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        DrawRect(area, paint);
    }

    /// <summary>The points or lines that lie in an area. Skia would make a shape of each, also of those that nobody sees.</summary>
    private static SKPoint[] Seen(SKPoint[] points, int each, SKRect area)
    {
        var seen = new List<SKPoint>(points.Length);
        for (var i = 0; i + each <= points.Length; i += each)
        {
            var (from, to) = (points[i], points[i + each - 1]);
            if (new SKRect(from.X, from.Y, to.X, to.Y).Standardized.IntersectsWithInclusive(area))
                seen.AddRange(points.AsSpan(i, each));
        }
        return [.. seen];
    }

    /// <summary>Draws many short lines at once, hidden by what lies before them. Skia would take its time with each.</summary>
    private void DrawLines(SKPoint[] ends, SKPaint paint)
    {
        using var colour = SKShader.CreateColor(paint.Color);
        using var free = before is null ? null : SKShader.CreateCompose(before, colour, SKBlendMode.SrcOut);
        var radius = paint.StrokeWidth / 2 * MathF.Sqrt(Math.Abs(Place.GetDeterminant()));
        canvas.SetMatrix(start);
        placed = null;
        for (var i = 0; i < ends.Length; i += 2)
        {
            if (!quads.HasRoomFor(Stroke.MostQuads))
                quads.Draw(canvas);
            Stroke.Add(quads, free ?? colour, paint.BlendMode, Vector2.Transform(ends[i], Place), Vector2.Transform(ends[i + 1], Place), radius);
        }
        quads.Draw(canvas);
    }

    private void Add(SKShader page, SKBlendMode blend, SKRect from, SKRect into, in Matrix3x2 place, SKColor colour)
    {
        if (!quads.Takes(page, blend))
            Flush();
        quads.Add(page, blend, from, into, place, colour);
    }

    internal static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    private void Flush()
    {
        if (quads.IsEmpty)
            return;
        canvas.SetMatrix(start);
        placed = null;
        quads.Draw(canvas);
    }

    /// <summary>The canvas, with all that lies below on it.</summary>
    private SKCanvas Ready()
    {
        Flush();
        if (placed != Place)
            canvas.SetMatrix(start.PreConcat(ToSkia(Place)));
        placed = Place;
        return canvas;
    }

    /// <summary>The canvas, where a clip lasts until what was saved last is restored.</summary>
    private SKCanvas Clip()
    {
        Ready();
        if (!isOnCanvas.Peek())
        {
            isOnCanvas.Pop();
            isOnCanvas.Push(true);
            canvas.Save();
        }
        return canvas;
    }
}
