namespace Marivel.Host;

/// <summary>How a sprite takes part in the <see cref="Mask"/>s beside it.</summary>
public enum Masking
{
    None,
    VisibleInside,
    VisibleOutside,
}

/// <summary>How the picture of a sprite is coloured.</summary>
public enum SpriteLook
{
    Plain,
    Grey,

    /// <summary>With a line around its shape.</summary>
    Outlined,

    /// <summary>Brightens what lies below it.</summary>
    Light,
}

/// <summary>A picture in the house, its pivot on the object's place.</summary>
public class Sprite(Picture? picture = null, string? name = null) : Visual(name), IFades, ITinted
{
    private const byte SolidAlpha = 40;
    private const int OutlinePixels = 5;

    private Picture? before;

    public Picture? Picture { get; set; } = picture;

    /// <summary>What the picture's colours are multiplied with.</summary>
    public SKColor Color { get; set; } = SKColors.White;

    public float Opacity { get; set; } = 1;

    /// <summary>Turns it round, left to right.</summary>
    public bool Flipped { get; set; }

    public SpriteLook Look { get; set; }

    public SKColor OutlineColor { get; set; } = SKColors.White;

    public Masking Masking { get; set; }

    /// <summary>Whether the picture before is seen until the new one is sharp, as for a blink.</summary>
    public bool Lingers { get; set; }

    /// <summary>The picture's rectangle in the object's own space, y up.</summary>
    public SKRect Bounds => Picture?.Bounds is not { } shape ? default : Flipped ? new SKRect(-shape.Right, shape.Top, -shape.Left, shape.Bottom) : shape;

    protected internal override void Draw(Pen pen)
    {
        if (Picture is not { } shown || Color.Alpha == 0 || Opacity <= 0)
            return;
        var opacity = pen.Opacity;
        pen.Opacity *= Opacity;
        var unit = 1 / shown.PixelsPerUnit;
        pen.Canvas.Scale(Flipped ? -unit : unit, -unit);
        if (Lingers && !pen.IsSharp(shown))
            shown = before ?? shown;
        before = shown;
        var into = SKRect.Create(-shown.Pivot.X, -shown.Pivot.Y, shown.Size.Width, shown.Size.Height);
        if (Look == SpriteLook.Outlined)
            DrawOutline(pen, shown, into);
        pen.Draw(shown, into, Color, filter: Look == SpriteLook.Grey ? Tints.Grey : null, blend: Look == SpriteLook.Light ? SKBlendMode.Screen : SKBlendMode.SrcOver);
        pen.Opacity = opacity;
    }

    protected internal override bool Covers(Vector2 point)
    {
        if (Picture is not { } shown || !Bounds.Contains(point.X, point.Y))
            return false;
        var x = (int)((Flipped ? -point.X : point.X) * shown.PixelsPerUnit + shown.Pivot.X);
        var y = (int)(shown.Pivot.Y - point.Y * shown.PixelsPerUnit);
        return shown.AlphaAt(x, y, Run.Current.Device.Atlas) >= SolidAlpha;
    }

    /// <summary>Whether a point lies in a hole of the picture or between its parts: something of it is seen on all four sides.</summary>
    public bool Surrounds(Vector2 point)
    {
        const float step = 0.05f;
        return Meets(new(step, 0)) && Meets(new(-step, 0)) && Meets(new(0, step)) && Meets(new(0, -step));

        bool Meets(Vector2 way)
        {
            var at = point;
            while (Bounds.Contains(at.X, at.Y) && !Covers(at))
                at += way;
            return Bounds.Contains(at.X, at.Y);
        }
    }

    private void DrawOutline(Pen pen, Picture shown, SKRect into)
    {
        var filter = Tints.Silhouette(OutlineColor);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            var moved = into;
            moved.Offset(cos * OutlinePixels, sin * OutlinePixels);
            pen.Draw(shown, moved, filter: filter);
        }
    }
}

/// <summary>Shows or hides the sprites of its group that ask for it, by its own shape. It is not seen itself.</summary>
public sealed class Mask(Picture? picture = null, string? name = null) : Sprite(picture, name);
