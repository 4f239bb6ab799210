namespace Marivel.Host;

/// <summary>The canvas that visuals draw on. Pictures wait until something else is drawn, so that neighbours go out together.</summary>
public sealed class Sheet
{
    private readonly Quads quads = new();
    private readonly Stack<(Matrix3x2 Place, bool IsOnCanvas)> saved = [];
    private SKCanvas canvas = null!;
    private Matrix3x2 place;
    private bool isPlaced;

    /// <summary>From the space drawn in to the target's pixels.</summary>
    internal Matrix3x2 Place
    {
        get => place;
        set => (place, isPlaced) = (value, false);
    }

    /// <summary>Draws on this one from now on.</summary>
    internal void Begin(SKCanvas on)
    {
        canvas = on;
        saved.Clear();
        Place = Matrix3x2.Identity;
        Save();
    }

    /// <summary>Draws what still waits.</summary>
    internal void End()
    {
        Restore();
        Flush();
        canvas.ResetMatrix();
    }

    public void Save() => saved.Push((place, false));

    public void Restore()
    {
        var (before, isOnCanvas) = saved.Pop();
        if (isOnCanvas)
        {
            Flush();
            canvas.Restore();
        }
        Place = before;
    }

    /// <summary>Until restored, all is drawn beside the picture and then put into it as the paint says.</summary>
    /// <param name="bounds">In the space drawn in; the whole target unless given.</param>
    public void SaveLayer(SKPaint? paint = null, SKRect? bounds = null)
    {
        var target = Ready();
        if (bounds is { } area)
            target.SaveLayer(area, paint);
        else
            target.SaveLayer(paint);
        saved.Push((place, true));
    }

    public void Translate(float x, float y) => Place = Matrix3x2.CreateTranslation(x, y) * place;

    public void Scale(float x, float y) => Place = Matrix3x2.CreateScale(x, y) * place;

    /// <summary>The point given stays where it is.</summary>
    public void Scale(float x, float y, float pivotX, float pivotY) => Place = Matrix3x2.CreateScale(x, y, new Vector2(pivotX, pivotY)) * place;

    public void RotateDegrees(float degrees) => Place = Matrix3x2.CreateRotation(degrees * MathF.PI / 180) * place;

    public void Concat(in Matrix3x2 matrix) => Place = matrix * place;

    public void ClipRect(SKRect area, bool antialias = false) => Clip().ClipRect(area, SKClipOperation.Intersect, antialias);

    public void ClipRoundRect(SKRoundRect area, bool antialias = false) => Clip().ClipRoundRect(area, SKClipOperation.Intersect, antialias);

    public void ClipPath(SKPath area, bool antialias = false) => Clip().ClipPath(area, SKClipOperation.Intersect, antialias);

    public void DrawRect(SKRect area, SKPaint paint) => Ready().DrawRect(area, paint);

    public void DrawRect(float x, float y, float width, float height, SKPaint paint) => DrawRect(SKRect.Create(x, y, width, height), paint);

    public void DrawRoundRect(SKRect area, float radiusX, float radiusY, SKPaint paint) => Ready().DrawRoundRect(area, radiusX, radiusY, paint);

    public void DrawRoundRect(float x, float y, float width, float height, float radiusX, float radiusY, SKPaint paint) =>
        DrawRoundRect(SKRect.Create(x, y, width, height), radiusX, radiusY, paint);

    public void DrawCircle(SKPoint middle, float radius, SKPaint paint) => Ready().DrawCircle(middle, radius, paint);

    public void DrawCircle(float x, float y, float radius, SKPaint paint) => DrawCircle(new SKPoint(x, y), radius, paint);

    public void DrawArc(SKRect oval, float startAngle, float sweepAngle, bool useCenter, SKPaint paint) =>
        Ready().DrawArc(oval, startAngle, sweepAngle, useCenter, paint);

    public void DrawLine(float fromX, float fromY, float toX, float toY, SKPaint paint) => Ready().DrawLine(fromX, fromY, toX, toY, paint);

    public void DrawPath(SKPath path, SKPaint paint) => Ready().DrawPath(path, paint);

    public void DrawPoints(SKPointMode mode, SKPoint[] points, SKPaint paint) => Ready().DrawPoints(mode, points, paint);

    public void DrawText(SKTextBlob text, float x, float y, SKPaint paint) => Ready().DrawText(text, x, y, paint);

    public void DrawImage(SKImage image, SKRect from, SKRect into, SKSamplingOptions sampling, SKPaint paint) =>
        Ready().DrawImage(image, from, into, sampling, paint);

    public void DrawPicture(SKPicture picture) => Ready().DrawPicture(picture);

    /// <summary>Draws a part of an atlas page together with its neighbours.</summary>
    internal void DrawQuad(AtlasPage page, SKRect texture, SKRect into, SKColor colour, SKBlendMode blend)
    {
        if (!quads.Takes(page, blend))
            Flush();
        quads.Add(page, blend, texture, into, place, colour);
    }

    private static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    private void Flush()
    {
        if (quads.IsEmpty)
            return;
        canvas.ResetMatrix();
        isPlaced = false;
        quads.Draw(canvas);
    }

    /// <summary>The canvas, with all that lies below on it.</summary>
    private SKCanvas Ready()
    {
        Flush();
        if (!isPlaced)
            canvas.SetMatrix(ToSkia(place));
        isPlaced = true;
        return canvas;
    }

    /// <summary>The canvas, where a clip lasts until what was saved last is restored.</summary>
    private SKCanvas Clip()
    {
        var target = Ready();
        if (saved.Peek() is { IsOnCanvas: false } last)
        {
            saved.Pop();
            saved.Push(last with { IsOnCanvas = true });
            target.Save();
        }
        return target;
    }
}
