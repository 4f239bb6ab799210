using Marivel.Host;
using Marivel.Look.Drawing;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>How bright it is outside, which rooms show by their windows.</summary>
/// <param name="Sun">How much of the sun comes through, 0 to 1.</param>
/// <param name="Night">How dark it is, 0 to 1.</param>
/// <param name="Haze">What snow, clouds or autumn leaves lay over the view.</param>
internal sealed record Brightness(float Sun, float Night, SKColor Haze = default)
{
    private static readonly PerRun<Brightness> now = new(() => new Brightness(1, 0));

    public static Brightness Now
    {
        get => now.Value;
        set => now.Value = value;
    }
}

/// <summary>Lets rooms look as they do at another hour of a clear day, until it is disposed of.</summary>
public sealed class OtherHour : IDisposable
{
    private readonly Brightness before = Brightness.Now;

    public OtherHour(float hour)
    {
        var light = Daylight.At(hour, 0);
        Brightness.Now = new Brightness(1 - light.Stars, light.Stars);
    }

    public void Dispose() => Brightness.Now = before;
}

/// <summary>The sunlight that a window lets on to the floor.</summary>
internal sealed class SunPatch : Sprite
{
    private const int Wide = 780, High = 170;
    private static readonly SKPoint corner = new(0, 60);

    private SKPath floor = FloorBeside(RoomOrder.Side);

    public SunPatch()
        : base(Pictures.Painted("sunlight", static _ => new Picture("sunlight", new SKSizeI(Wide, High), Paint, corner)), "Sunlight") =>
        (Order, Touchable) = (RoomOrder.Sun, false);

    /// <summary>Cells from the window's left edge to the corner. Beyond that it would lie over the furniture next door.</summary>
    public int Reach { set => floor = FloorBeside(value); }

    protected override void Draw(Pen pen)
    {
        Opacity = Brightness.Now.Sun;
        pen.Canvas.Save();
        pen.Canvas.ClipPath(floor, antialias: true);
        base.Draw(pen);
        pen.Canvas.Restore();
    }

    private static SKPath FloorBeside(int reach) =>
        Shapes.Poly(0, default, RoomOrder.Place(reach, 0), RoomOrder.Place(reach, -RoomOrder.Side), RoomOrder.Place(0, -RoomOrder.Side));

    private static SKImage Paint(float scale) => Paper.Draw((int)MathF.Ceiling(Wide * scale), (int)MathF.Ceiling(High * scale), canvas =>
    {
        canvas.Scale(scale);
        using var place = canvas.At(corner.X, corner.Y, 0, Iso.PixelsPerUnit, Iso.PixelsPerUnit);
        Sunlight.Draw(canvas);
    });
}

/// <summary>What season, weather and night make of the view through a window.</summary>
internal sealed class WindowPanes : Sprite
{
    public WindowPanes()
        : base(name: "Panes") => Touchable = false;

    protected override void Draw(Pen pen)
    {
        if (Picture is not { } shown)
            return;
        var (outside, opacity, unit) = (Brightness.Now, pen.Opacity, 1 / shown.PixelsPerUnit);
        var into = SKRect.Create(-shown.Pivot.X, -shown.Pivot.Y, shown.Size.Width, shown.Size.Height);
        pen.Canvas.Scale(unit, -unit);
        Lay(outside.Haze.Alpha / 255f * (1 - outside.Night), Tints.Silhouette(outside.Haze));
        Lay(outside.Night, null);
        pen.Opacity = opacity;

        void Lay(float amount, SKColorFilter? colour)
        {
            if (amount <= 0)
                return;
            pen.Opacity = opacity * amount;
            pen.Draw(shown, into, filter: colour);
        }
    }
}
