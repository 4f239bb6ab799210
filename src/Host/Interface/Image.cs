namespace Marivel.Host;

/// <summary>How a picture takes the room of its control.</summary>
public enum Fit
{
    /// <summary>All of it is seen, undistorted.</summary>
    Inside,

    /// <summary>Fills the room undistorted; what sticks out is cut off.</summary>
    Cover,
    Stretch,

    /// <summary>Repeated in its own size.</summary>
    Tile,
}

/// <summary>From where an image appears as its amount grows.</summary>
public enum FillFrom
{
    /// <summary>Where a line begins.</summary>
    Start,
    End,
    Bottom,
    Top,

    /// <summary>Clockwise from the top.</summary>
    Clockwise,
    CounterClockwise,
}

/// <summary>A picture in a screen.</summary>
public class Image(Picture? picture = null, string? name = null) : Control(name), ITinted
{
    /// <summary>In square units. A smaller picture hides too little to be asked whether it does.</summary>
    private const float Large = 100_000;

    private Picture? before;

    public Picture? Picture { get; set => Change(ref field, value); } = picture;

    /// <summary>What the picture's colours are multiplied with.</summary>
    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>Lies over the picture in the same way, whatever its colour.</summary>
    public Picture? Overlay { get; set; }

    /// <summary>Shows only the picture's shape, in this colour.</summary>
    public SKColor? Silhouette { get; set; }

    public Fit Fit { get; set; }

    /// <summary>Keeps these borders of the picture, in its pixels, unstretched.</summary>
    public Edges? Slices { get; set; }

    /// <summary>The part that is seen, 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    /// <summary>For tiled pictures: how far they are moved, in pictures.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>For tiled pictures: how many lie across and down; as many as their size gives if not set.</summary>
    public Vector2? Tiles { get; set; }

    /// <summary>Turns the picture round in right-to-left screens, as arrows need.</summary>
    public bool Mirrors { get; set; }

    /// <summary>Whether the picture before is seen until the new one is loaded.</summary>
    public bool Lingers { get; set; }

    protected override Vector2 Measure(Vector2 room) =>
        Vector2.Max(base.Measure(room), Picture is { } shown ? new Vector2(shown.Size.Width, shown.Size.Height) : default);

    protected internal override bool Covers(Vector2 point) => IsInside(point);

    protected internal override void Draw(Pen pen)
    {
        if (Picture is not { } whole || Amount <= 0 || Size.X <= 0 || Size.Y <= 0)
            return;
        var shown = Fit == Fit.Inside && Slices is null ? whole.For(Screen.PixelsPerUnit * Math.Min(Size.X / whole.Size.Width, Size.Y / whole.Size.Height)) : whole;
        if (Lingers && !pen.IsReady(shown))
            shown = before ?? shown;
        before = shown;
        PaintWithin(pen, shown);
        var fills = Fit is Fit.Cover or Fit.Stretch && Slices is null && Amount >= 1;
        if (fills && Size.X * Size.Y > Large && Color.Alpha == 255 && Silhouette is null && pen.IsSolid(shown))
            pen.Hide(SKRect.Create(Size.X, Size.Y));
    }

    private void PaintWithin(Pen pen, Picture shown)
    {
        var turned = Mirrors && IsMirrored;
        if (Amount >= 1 && Fit != Fit.Cover && !turned)
        {
            Paint(pen, shown);
            return;
        }
        pen.Canvas.Save();
        if (Amount < 1)
            pen.Canvas.ClipPath(Filled(), antialias: true);
        else
            pen.Canvas.ClipRect(SKRect.Create(Size.X, Size.Y), antialias: true);
        if (turned)
            pen.Canvas.Scale(-1, 1, Size.X / 2, 0);
        Paint(pen, shown);
        pen.Canvas.Restore();
    }

    private void Paint(Pen pen, Picture shown)
    {
        var size = new Vector2(shown.Size.Width, shown.Size.Height);
        if (Fit == Fit.Tile)
        {
            var tile = Tiles is { } tiles ? Size / tiles : size;
            pen.Tile(shown, SKRect.Create(Size.X, Size.Y), SKRect.Create(-Scroll.X * tile.X, -Scroll.Y * tile.Y, tile.X, tile.Y), Color);
            return;
        }
        if (Slices is { } borders)
        {
            PaintSliced(pen, shown, borders);
            return;
        }
        var scale = Size / size;
        var drawn = Fit switch
        {
            Fit.Inside => size * Math.Min(scale.X, scale.Y),
            Fit.Cover => size * Math.Max(scale.X, scale.Y),
            _ => Size,
        };
        var corner = (Size - drawn) / 2;
        var into = SKRect.Create(corner.X, corner.Y, drawn.X, drawn.Y);
        pen.Draw(shown, into, Color, filter: Silhouette is { } colour ? Tints.Silhouette(colour) : null);
        if (Overlay is { } over)
            pen.Draw(over, into);
    }

    /// <summary>Corners keep their size, sides are stretched along, the middle both ways.</summary>
    private void PaintSliced(Pen pen, Picture shown, Edges borders)
    {
        ReadOnlySpan<float> fromX = [0, borders.Left, shown.Size.Width - borders.Right, shown.Size.Width];
        ReadOnlySpan<float> fromY = [0, borders.Top, shown.Size.Height - borders.Bottom, shown.Size.Height];
        var shrink = Math.Min(1, Math.Min(Size.X / Math.Max(1, borders.Width), Size.Y / Math.Max(1, borders.Height)));
        ReadOnlySpan<float> toX = [0, borders.Left * shrink, Size.X - borders.Right * shrink, Size.X];
        ReadOnlySpan<float> toY = [0, borders.Top * shrink, Size.Y - borders.Bottom * shrink, Size.Y];
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (i % 3, i / 3);
            pen.Draw(shown, new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]), Color, new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]));
        }
    }

    /// <summary>The part that shows at this amount.</summary>
    private SKPath Filled()
    {
        using var path = new SKPathBuilder();
        var from = FillFrom;
        if (IsMirrored && from is FillFrom.Start or FillFrom.End)
            from = from == FillFrom.Start ? FillFrom.End : FillFrom.Start;
        var (x, y) = (Size.X * Amount, Size.Y * Amount);
        switch (from)
        {
            case FillFrom.Start:
                path.AddRect(SKRect.Create(x, Size.Y));
                break;
            case FillFrom.End:
                path.AddRect(SKRect.Create(Size.X - x, 0, x, Size.Y));
                break;
            case FillFrom.Top:
                path.AddRect(SKRect.Create(Size.X, y));
                break;
            case FillFrom.Bottom:
                path.AddRect(SKRect.Create(0, Size.Y - y, Size.X, y));
                break;
            default:
                var reach = Size.Length();
                path.MoveTo(Size.X / 2, Size.Y / 2);
                path.ArcTo(
                    SKRect.Create(Size.X / 2 - reach, Size.Y / 2 - reach, reach * 2, reach * 2),
                    -90, from == FillFrom.Clockwise ? Amount * 360 : -Amount * 360, forceMoveTo: false);
                path.Close();
                break;
        }
        return path.Detach();
    }
}
