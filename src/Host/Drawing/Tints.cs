using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>Filters that change how pictures are coloured.</summary>
public static class Tints
{
    private static readonly ConcurrentDictionary<uint, SKColorFilter> filters = new();

    /// <summary>Shades of grey, such as for what can't be used.</summary>
    public static SKColorFilter Grey { get; } = SKColorFilter.CreateColorMatrix(
    [
        0.3f, 0.59f, 0.11f, 0, 0,
        0.3f, 0.59f, 0.11f, 0, 0,
        0.3f, 0.59f, 0.11f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>What a light makes of a colour.</summary>
    public static SKColor Lit(SKColor colour, SKColor light) => light == SKColors.White ? colour :
        new((byte)(colour.Red * light.Red / 255), (byte)(colour.Green * light.Green / 255), (byte)(colour.Blue * light.Blue / 255), colour.Alpha);

    /// <summary>Multiplies every colour with this one; null for white, which changes nothing.</summary>
    internal static SKColorFilter? Of(SKColor colour)
    {
        var opaque = colour.WithAlpha(255);
        return opaque == SKColors.White ? null : filters.GetOrAdd((uint)opaque, static each => SKColorFilter.CreateBlendMode(each, SKBlendMode.Modulate));
    }

    /// <summary>The picture's shape in one colour.</summary>
    public static SKColorFilter Silhouette(SKColor colour) =>
        filters.GetOrAdd((uint)colour.WithAlpha(254), static each => SKColorFilter.CreateBlendMode(((SKColor)each).WithAlpha(255), SKBlendMode.SrcIn));
}
