using System.Runtime.InteropServices;

namespace Marivel.Look.Art;

/// <summary>Gives another colour to all that is coral in a picture, and keeps its light and shade.</summary>
public static class Pigment
{
    // How near a hue must be to coral, as cosines: from the first on a little, from the second on wholly.
    private const float Near = 0.72f, Same = 0.9f;

    private static readonly float[] light = [.. Enumerable.Range(0, 256).Select(static value => MathF.Pow(value / 255f, 2.2f))];
    private static readonly Vector3 coral = Perceived(Palette.Coral);

    public static SKImage Replace(SKImage image, SKColor colour)
    {
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        image.ReadPixels(info, bitmap.GetPixels());
        var dye = Perceived(colour);
        Vector2 from = new(coral.Y, coral.Z), to = new(dye.Y, dye.Z);
        // Turns and stretches a hue as coral must be for the new colour.
        var turn = new Vector2(Vector2.Dot(to, from), to.Y * from.X - to.X * from.Y) / from.LengthSquared();
        foreach (ref var pixel in MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()))
        {
            if (pixel >> 24 == 0)
                continue;
            var seen = Perceived(new SKColor((byte)pixel, (byte)(pixel >> 8), (byte)(pixel >> 16)));
            var hue = new Vector2(seen.Y, seen.Z);
            var strength = hue.Length();
            var share = Math.Clamp((Vector2.Dot(hue, from) / (strength * from.Length() + 1e-6f) - Near) / (Same - Near), 0, 1);
            if (share == 0)
                continue;
            var turned = new Vector2(hue.X * turn.X - hue.Y * turn.Y, hue.X * turn.Y + hue.Y * turn.X);
            var depth = share * Math.Min(1, strength / from.Length());
            hue = Vector2.Lerp(hue, turned, share);
            var result = Shown(new(seen.X * float.Lerp(1, dye.X / coral.X, depth), hue.X, hue.Y));
            pixel = pixel & 0xFF000000 | (uint)result.Blue << 16 | (uint)result.Green << 8 | result.Red;
        }
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>Lightness and two axes of hue, evenly spaced for the eye (Oklab).</summary>
    private static Vector3 Perceived(SKColor colour)
    {
        var (r, g, b) = (light[colour.Red], light[colour.Green], light[colour.Blue]);
        var l = MathF.Cbrt(0.4122215f * r + 0.5363325f * g + 0.0514460f * b);
        var m = MathF.Cbrt(0.2119035f * r + 0.6806995f * g + 0.1073970f * b);
        var s = MathF.Cbrt(0.0883025f * r + 0.2817188f * g + 0.6299787f * b);
        return new(0.2104543f * l + 0.7936178f * m - 0.0040720f * s, 1.9779985f * l - 2.4285922f * m + 0.4505937f * s, 0.0259040f * l + 0.7827718f * m - 0.8086758f * s);
    }

    private static SKColor Shown(Vector3 seen)
    {
        var l = Cube(seen.X + 0.3963378f * seen.Y + 0.2158038f * seen.Z);
        var m = Cube(seen.X - 0.1055613f * seen.Y - 0.0638542f * seen.Z);
        var s = Cube(seen.X - 0.0894842f * seen.Y - 1.2914855f * seen.Z);
        return new(
            Byte(4.0767417f * l - 3.3077116f * m + 0.2309699f * s),
            Byte(-1.2684380f * l + 2.6097574f * m - 0.3413194f * s),
            Byte(-0.0041961f * l - 0.7034186f * m + 1.7076147f * s));

        static float Cube(float value) => value * value * value;

        static byte Byte(float value) => (byte)(MathF.Pow(Math.Clamp(value, 0, 1), 1 / 2.2f) * 255 + 0.5f);
    }
}
