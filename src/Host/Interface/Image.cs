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
    public Picture? Picture { get; set => Change(ref field, value); } = picture;

    /// <summary>What the picture's colours are multiplied with.</summary>
    public SKColor Color { get; set; } = SKColors.White;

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

    protected override Vector2 Measure(Vector2 room) =>
        Vector2.Max(base.Measure(room), Picture is { } shown ? new Vector2(shown.Size.Width, shown.Size.Height) : default);

    protected internal override bool Covers(Vector2 point) => IsInside(point);
}
