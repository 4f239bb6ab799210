using Marivel.Host;

namespace Marivel.Look;

/// <summary>The colours of the sky from top to bottom, and of the light that falls on everything outside.</summary>
internal readonly record struct Daylight(SKColor High, SKColor Middle, SKColor Low, SKColor Light, float Stars = 0)
{
    private static readonly Daylight night = new(new(0x1C, 0x21, 0x5A), new(0x33, 0x38, 0x7E), new(0x72, 0x70, 0xC0), new(0x84, 0x8E, 0xDC), 1);
    private static readonly Daylight day = new(new(0x86, 0xCF, 0xF3), new(0xC2, 0xE9, 0xF8), new(0xFF, 0xF3, 0xDC), SKColors.White);

    private static readonly Daylight dawn = new(new(0x8C, 0xAE, 0xE2), new(0xF2, 0xC4, 0xCC), new(0xFF, 0xE2, 0xBE), new(0xF6, 0xDE, 0xE2));
    private static readonly Daylight sunset = new(new(0x80, 0x92, 0xD8), new(0xF4, 0xAE, 0xAA), new(0xFF, 0xD4, 0xA0), new(0xFF, 0xE4, 0xD0));
    private static readonly Daylight dusk = new(new(0x56, 0x60, 0xAE), new(0xA4, 0x84, 0xBC), new(0xF2, 0xB4, 0xB4), new(0xCE, 0xC2, 0xE8), 0.3f);

    /// <summary>From the last hour of the night to the first of the next one.</summary>
    private static (float Hour, Daylight Light)[] Hours(SunTimes sun) =>
    [
        (sun.Rise - 1.5f, night),
        (sun.Rise, dawn),
        (sun.Rise + 1.5f, day),
        (sun.Set - 3, day),
        (sun.Set - 1.25f, sunset),
        (sun.Set - 0.4f, dusk),
        (sun.Set + 0.4f, night),
    ];

    public static Daylight At(float hour, float clouds, SunTimes? sun = null)
    {
        var hours = Hours(sun ?? SunTimes.Usual);
        hour = (hour % 24 + 24) % 24;
        var next = Array.FindIndex(hours, each => each.Hour > hour);
        var clear = next <= 0 ? night : Between(hours[next - 1].Light, hours[next].Light, (hour - hours[next - 1].Hour) / (hours[next].Hour - hours[next - 1].Hour));
        var grey = new SKColor(0xAC, 0xB8, 0xCC);
        var dull = new Daylight(
            Tints.Lit(grey, clear.Light), Tints.Lit(grey.Pale(0.35f), clear.Light), Tints.Lit(grey.Pale(0.6f), clear.Light), Tints.Lit(new(0xD6, 0xDC, 0xEA), clear.Light),
            clear.Stars);
        return Between(clear, dull, clouds * 0.8f);
    }

    /// <summary>On those around the house, where it is never as dark as farther away.</summary>
    public SKColor Lamplight => SKColors.White.Mix(new(0xC2, 0xB4, 0xE6), Stars);

    /// <summary>In a room, which is dark where nobody is up.</summary>
    public SKColor Indoors(bool isLit) => SKColors.White.Mix(isLit ? new(0xE8, 0xCE, 0xC4) : new(0xA6, 0x9C, 0xDC), Stars);

    public SKColor On(SKColor colour) => Tints.Lit(colour, Light);

    private static Daylight Between(Daylight a, Daylight b, float part) => new(
        a.High.Mix(b.High, part), a.Middle.Mix(b.Middle, part), a.Low.Mix(b.Low, part), a.Light.Mix(b.Light, part), float.Lerp(a.Stars, b.Stars, part));
}
