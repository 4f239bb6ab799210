using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>A backdrop: a pattern over two colours.</summary>
/// <param name="TilingTexture">The pattern's picture; none if empty.</param>
/// <param name="TilingValues">How often it repeats across and down in a window of 16:9. Without, it is a view that fills the window.</param>
public sealed record UIBackgroundData(
    string ID, string TilingTexture, Vector2 TilingValues, SKColor BackgroundColor, SKColor GradientColor, SKColor TilingTextureColor)
{
    /// <summary>Three signs that make the pattern where it has no picture.</summary>
    public IReadOnlyList<Emblem> Signs { get; init; } = [];

    /// <summary>What falls on a view, which may change with the hour.</summary>
    public Func<SKColor> Light { get; init; } = static () => SKColors.White;

    /// <summary>What lies over a view at this hour.</summary>
    public Func<Picture?> Overlay { get; init; } = static () => null;

    internal Picture? Pattern => Signs.Count > 0 ? Gifts.Print(Signs) : TilingTexture == "" ? null : Pictures.Find(TilingTexture);

    public bool IsView => TilingValues == default;

    /// <summary>One of the authored patterns for screens that bring their own backdrop; it hangs still.</summary>
    public static Stack Cloth(string id)
    {
        var look = Assets.Load<List<UIBackgroundData>>("Data/UIBackgrounds")!.Find(each => each.ID == id)!;
        return new Stack
        {
            Place = Place.Fill,
            Children =
            {
                new ColorPlane(look.GradientColor, look.BackgroundColor) { Place = Place.Fill },
                new Image(look.Pattern) { Place = Place.Fill, Fit = Fit.Tile, Tiles = look.TilingValues, Color = look.TilingTextureColor },
                new Image(HousePlates.Daylight) { Place = Place.Fill, Fit = Fit.Stretch },
            },
        };
    }
}

/// <summary>Backdrops that follow from other data than their own. Deriving one is all it takes.</summary>
public abstract class FurtherBackdrops(Func<IEnumerable<UIBackgroundData>> backdrops)
{
    private readonly Func<IEnumerable<UIBackgroundData>> backdrops = backdrops;

    internal static IEnumerable<UIBackgroundData> All() => Found.Each<FurtherBackdrops>().SelectMany(static each => each.backdrops());
}
