using Marivel.Look.Art;
using Marivel.Look.Scenery;

namespace Marivel.Game.Narrative;

/// <summary>The pavement in front of the garden, where lorries stop and stalls are put up, as it looks in today's season.</summary>
public static class TodaysRoadside
{
    public static Picture? Picture => Pictures.Find(PictureOf(OutsideWeather.TodaysLook));

    /// <summary>What falls on it at this hour and in this weather.</summary>
    public static SKColor Light => Scenes.Find<Outside>()?.Shade ?? SKColors.White;

    /// <summary>What lies over the picture at this hour; null by day.</summary>
    public static Picture? Night => Scenes.Find<Outside>() is { IsDark: true } ? RoadsideNight.Picture : null;

    /// <summary>The name of the backdrop that shows it.</summary>
    public static string Backdrop => BackdropOf(OutsideWeather.TodaysLook);

    private static string PictureOf(SeasonLook season) => $"roadside-{season.Name}";

    private static string BackdropOf(SeasonLook season) => $"BG_Roadside_{season.Name}";

    private sealed class Backdrops() : FurtherBackdrops(static () =>
        SeasonLook.All.Select(static season => new UIBackgroundData(BackdropOf(season), PictureOf(season), default, season.Grass, SKColor.Parse("#86CFF3"), SKColors.White)
        {
            Light = static () => Light,
            Overlay = static () => Night,
        }));
}

/// <summary>Lets the light of the hour fall on a view of the roadside, or on whoever stands there.</summary>
public sealed class RoadsideLight : Component
{
    protected override void OnEnable()
    {
        if (Owner is Image view)
        {
            view.Color = TodaysRoadside.Light;
            view.Overlay = TodaysRoadside.Night;
        }
        else if (Owner is Group near && Scenes.Find<Outside>() is { } outside)
        {
            near.Light = outside.Lamplight;
        }
    }
}
