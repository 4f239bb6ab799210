using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>Lies over the picture of the roadside once the street lamps are on.</summary>
public static class RoadsideNight
{
    /// <summary>Light is soft, and needs fewer pixels than what it falls on.</summary>
    private const int Coarse = 2;

    private static readonly SKSizeI size = new(1920 / Coarse, 1080 / Coarse);

    public static Picture? Picture => Pictures.Painted("roadside-night", static _ => new Picture(
        "roadside-night", size, Paint, new SKPoint(Roadside.Floor.Corner.X / Coarse, Roadside.Floor.Corner.Y / Coarse), Roadside.Floor.Scale / Coarse));

    private static SKImage Paint() => Paper.Draw(size.Width, size.Height, static canvas =>
    {
        canvas.Scale(1f / Coarse);
        Roadside.DrawNight(canvas, size.Width * Coarse);
    });
}
