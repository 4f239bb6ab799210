using Marivel.Look.Drawing;

namespace Marivel.Look.Scenery;

/// <summary>A piece on the floor with the front corner of its footprint at x, y.</summary>
public sealed record Standing(Model Model, float X, float Y, View View = View.Front)
{
    public Box Box
    {
        get
        {
            var (width, depth) = View is View.FrontMirrored or View.BackMirrored ? (Model.Depth, Model.Width) : (Model.Width, Model.Depth);
            return new(new(X, Y, 0), new(X + width, Y + depth, 3));
        }
    }
}

/// <summary>A painted piece with its shadow.</summary>
public sealed record Placed(Standing At, Painting Shadow, Painting Picture)
{
    public static IReadOnlyList<Placed> All(IEnumerable<Standing> items) =>
        items.AsParallel().AsOrdered().Select(item => new Placed(item, Drawing.Shadow.Of(item.Model, item.View), Painting.Of(item.Model, item.View))).ToList();
}

/// <summary>A floor on the picture, measured in cells from its front corner; Scale is the width of a cell in pixels.</summary>
public readonly record struct Ground(SKPoint Corner, float Scale)
{
    public SKPoint At(float x, float y, float z = 0) => At(new Vector3(x, y, z));

    public SKPoint At(Vector3 spot)
    {
        var at = Iso.Project(spot);
        return new(Corner.X + at.X * Scale, Corner.Y + at.Y * Scale);
    }

    /// <summary>Puts furniture on the floor, first all shadows, then the pieces from far to near.</summary>
    public void Furnish(SKCanvas canvas, params IEnumerable<Standing> items)
    {
        var placed = Placed.All(items);
        Shade(canvas, placed);
        Stand(canvas, placed);
    }

    public void Shade(SKCanvas canvas, IReadOnlyList<Placed> items)
    {
        foreach (var item in items)
        {
            item.Shadow.DrawAt(canvas, At(item.At.X, item.At.Y), Scale);
        }
    }

    public void Stand(SKCanvas canvas, IReadOnlyList<Placed> items)
    {
        foreach (var item in Order.FarToNear(items.Select(item => item.At.Box).ToList()).Select(i => items[i]))
        {
            item.Picture.DrawAt(canvas, At(item.At.X, item.At.Y), Scale);
        }
    }

    /// <summary>Puts people and pets on the floor, the far ones first.</summary>
    public void Put(SKCanvas canvas, params IEnumerable<(float X, float Y, Action<SKCanvas> Paint)> actors)
    {
        foreach (var (x, y, paint) in actors.OrderByDescending(actor => actor.X + actor.Y))
        {
            Act(canvas, At(x, y), paint);
        }
    }

    /// <summary>Puts people into a piece: the piece itself, the people from far to near, and what covers them.</summary>
    public void Seat(SKCanvas canvas, Standing item, params IReadOnlyList<Guest> guests)
    {
        var (piece, view, corner) = (item.Model, item.View, At(item.X, item.Y));
        var turn = Iso.Turn(view, piece.Width, piece.Depth) * Matrix4x4.CreateTranslation(item.X, item.Y, 0);
        var seated = guests.Zip(piece.Spots, (guest, spot) => (Guest: guest, Spot: Vector3.Transform(spot, turn))).OrderByDescending(seat => seat.Spot.X + seat.Spot.Y).ToList();
        Painting.Of(piece, view).DrawAt(canvas, corner, Scale);
        foreach (var (guest, spot) in seated)
        {
            Act(canvas, At(spot), guest.In(view, over: false));
        }
        Painting.Of(piece, view, Portion.Over).DrawAt(canvas, corner, Scale);
        foreach (var (guest, spot) in seated)
        {
            Act(canvas, At(spot), guest.In(view, over: true));
        }
    }

    private void Act(SKCanvas canvas, SKPoint at, Action<SKCanvas> paint)
    {
        using var place = canvas.At(at.X, at.Y, 0, Scale / Iso.PixelsPerUnit, Scale / Iso.PixelsPerUnit);
        paint(canvas);
    }
}
