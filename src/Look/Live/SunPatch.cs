using Marivel.Host;
using Marivel.Look.Drawing;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The sunlight that a window lets on to the floor, as strong as it shines outside.</summary>
internal sealed class SunPatch : Sprite
{
    private const int Wide = 780, High = 170;
    private static readonly PerRun<float> shine = new(() => 1);
    private static readonly SKPoint corner = new(0, 60);

    public SunPatch()
        : base(Pictures.Painted("sunlight", static _ => new Picture("sunlight", new SKSizeI(Wide, High), Paint, corner)), "Sunlight") =>
        (Order, Touchable) = (RoomOrder.Sun, false);

    /// <summary>How much of the sun comes through, 0 to 1.</summary>
    public static void Set(float strength) => shine.Value = strength;

    protected override void Draw(Pen pen)
    {
        Opacity = shine.Value;
        base.Draw(pen);
    }

    private static SKImage Paint(float scale) => Paper.Draw((int)MathF.Ceiling(Wide * scale), (int)MathF.Ceiling(High * scale), canvas =>
    {
        canvas.Scale(scale);
        using var place = canvas.At(corner.X, corner.Y, 0, Iso.PixelsPerUnit, Iso.PixelsPerUnit);
        Sunlight.Draw(canvas);
    });
}
