namespace Marivel.Host;

/// <summary>What visuals draw on, in a space that can be moved, turned and scaled.</summary>
public abstract class Sheet
{
    private readonly Stack<Matrix3x2> places = [];
    private int depth;

    /// <summary>From the space drawn in to the target's pixels.</summary>
    internal Matrix3x2 Place { get; set; }

    /// <summary>Keeps the space and its clips until they are restored.</summary>
    public virtual void Save() => places.Push(Place);

    public virtual void Restore() => Place = places.Pop();

    /// <summary>How often it was saved and not yet restored.</summary>
    internal int Saved => places.Count;

    /// <summary>Restores all that was saved since there were so many.</summary>
    internal void RestoreTo(int saved)
    {
        while (Saved > saved)
            Restore();
    }

    public void Translate(float x, float y) => Place = Matrix3x2.CreateTranslation(x, y) * Place;

    public void Scale(float x, float y) => Place = Matrix3x2.CreateScale(x, y) * Place;

    /// <summary>The point given stays where it is.</summary>
    public void Scale(float x, float y, float pivotX, float pivotY) => Place = Matrix3x2.CreateScale(x, y, new Vector2(pivotX, pivotY)) * Place;

    public void RotateDegrees(float degrees) => Place = Matrix3x2.CreateRotation(degrees * MathF.PI / 180) * Place;

    public void Concat(in Matrix3x2 matrix) => Place = matrix * Place;

    /// <summary>The same rectangle with its corner on the next whole pixel, unless the space is turned.</summary>
    internal SKRect OnPixels(SKRect area)
    {
        var corner = Vector2.Transform(new Vector2(area.Left, area.Top), Place);
        var (x, y) = (MathF.Round(corner.X) - corner.X, MathF.Round(corner.Y) - corner.Y);
        if (Place is { M12: 0, M21: 0 })
            area.Offset(x / Place.M11, y / Place.M22);
        return area;
    }

    public abstract void ClipRect(SKRect area, bool antialias = false);

    public abstract void ClipRoundRect(SKRoundRect area, bool antialias = false);

    public abstract void ClipPath(SKPath area, bool antialias = false);

    public abstract void DrawRect(SKRect area, SKPaint paint);

    public void DrawRect(float x, float y, float width, float height, SKPaint paint) => DrawRect(SKRect.Create(x, y, width, height), paint);

    public abstract void DrawRoundRect(SKRect area, float radiusX, float radiusY, SKPaint paint);

    public void DrawRoundRect(float x, float y, float width, float height, float radiusX, float radiusY, SKPaint paint) =>
        DrawRoundRect(SKRect.Create(x, y, width, height), radiusX, radiusY, paint);

    public void DrawCircle(SKPoint middle, float radius, SKPaint paint) => DrawCircle(middle.X, middle.Y, radius, paint);

    public void DrawCircle(float x, float y, float radius, SKPaint paint) =>
        DrawRoundRect(SKRect.Create(x - radius, y - radius, 2 * radius, 2 * radius), radius, radius, paint);

    public abstract void DrawArc(SKRect oval, float startAngle, float sweepAngle, bool useCenter, SKPaint paint);

    public abstract void DrawLine(float fromX, float fromY, float toX, float toY, SKPaint paint);

    public abstract void DrawPath(SKPath path, SKPaint paint);

    public abstract void DrawPoints(SKPointMode mode, SKPoint[] points, SKPaint paint);

    public abstract void DrawText(SKTextBlob text, float x, float y, SKPaint paint);

    public abstract void DrawImage(SKImage image, SKRect from, SKRect into, SKSamplingOptions sampling, SKPaint paint);

    public abstract void DrawPicture(SKPicture picture);

    /// <summary>Tells that nothing can be seen through a part of what is drawn, so that nobody paints what changes behind it.</summary>
    internal virtual void Hide(SKRect area)
    {
    }

    /// <summary>What is drawn from here on belongs to this visual, until it ends. False if it need not be drawn.</summary>
    internal bool Begin(Visual visual)
    {
        if (depth == 0 && !Enter(visual))
            return false;
        depth++;
        return true;
    }

    internal void End(Visual visual)
    {
        if (--depth == 0)
            Leave(visual);
    }

    /// <summary>Draws a part of a picture.</summary>
    internal abstract void Draw(Shot shot, SKRect from, SKRect into, SKPaint paint);

    /// <summary>Draws a whole picture of an atlas page, together with its neighbours. The empty pixels around it smooth its edges.</summary>
    internal abstract void DrawQuad(Shot shot, SKRect from, SKRect into, SKColor colour, SKBlendMode blend);

    /// <summary>Until restored, all is drawn beside the picture and then put into it as the paint says.</summary>
    /// <param name="bounds">In pixels of the target; all of it unless given.</param>
    public abstract void SaveLayer(SKPaint? paint = null, SKRect? bounds = null);

    /// <summary>Until restored with <see cref="RestoreSoft"/>, all that is drawn will fade away towards the sides of an area.</summary>
    internal abstract void SaveSoft(SKRect area, Edges soft);

    internal abstract void RestoreSoft(SKRect area, Edges soft);

    private protected abstract bool Enter(Visual visual);

    private protected abstract void Leave(Visual visual);

    private protected void Reset()
    {
        places.Clear();
        depth = 0;
        Place = Matrix3x2.Identity;
    }
}
