using Marivel.Game.Narrative;
using Marivel.Look.Scenery;

namespace Marivel.Game.Rewards;

/// <summary>The meadow where the ladder stands, on a fine day of today's season.</summary>
internal static class TodaysOrchard
{
    /// <summary>The name of the backdrop that shows it.</summary>
    public static string Backdrop => BackdropOf(OutsideWeather.TodaysLook);

    private static string BackdropOf(SeasonLook season) => $"BG_Orchard_{season.Name}";

    private sealed class Backdrops() : FurtherBackdrops(static () =>
        SeasonLook.All.Select(static season =>
            new UIBackgroundData(BackdropOf(season), Orchard.PictureIn(season), default, season.Grass, SKColor.Parse("#86CFF3"), SKColors.White)));
}
