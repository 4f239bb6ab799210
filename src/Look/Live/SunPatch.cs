using Marivel.Host;
using Marivel.Look.Drawing;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>How bright it is outside, which rooms show by their windows.</summary>
/// <param name="Sun">How much of the sun comes through, 0 to 1.</param>
/// <param name="Night">How dark it is, 0 to 1.</param>
internal sealed record Brightness(float Sun, float Night)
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

    public SunPatch()
        : base(Pictures.Painted("sunlight", static _ => new Picture("sunlight", new SKSizeI(Wide, High), Paint, corner)), "Sunlight") =>
        (Order, Touchable) = (RoomOrder.Sun, false);

    protected override void Draw(Pen pen)
    {
        Opacity = Brightness.Now.Sun;
        base.Draw(pen);
    }

    private static SKImage Paint(float scale) => Paper.Draw((int)MathF.Ceiling(Wide * scale), (int)MathF.Ceiling(High * scale), canvas =>
    {
        canvas.Scale(scale);
        using var place = canvas.At(corner.X, corner.Y, 0, Iso.PixelsPerUnit, Iso.PixelsPerUnit);
        Sunlight.Draw(canvas);
    });
}

/// <summary>The dark that lies on the panes of a window at night.</summary>
internal sealed class DarkPanes : Sprite
{
    public DarkPanes()
        : base(name: "DarkPanes") => Touchable = false;

    protected override void Draw(Pen pen)
    {
        Opacity = Brightness.Now.Night;
        base.Draw(pen);
    }
}
