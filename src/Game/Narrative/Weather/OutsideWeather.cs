using Marivel.Look.Scenery;

namespace Marivel.Game.Narrative;

/// <summary>Shows the season, today's weather and the time of day around the house.</summary>
public sealed class OutsideWeather : Component
{
    private const float LookSeconds = 10;

    /// <summary>The light changes no more often.</summary>
    private static readonly TimeSpan step = TimeSpan.FromMinutes(5);

    /// <summary>What today's season does to the land.</summary>
    public static SeasonLook TodaysLook => WeatherManager.GetTodaySeason()?.Type switch
    {
        Season.Summer => SeasonLook.Summer,
        Season.Fall or Season.Halloween => SeasonLook.Autumn,
        Season.Winter => SeasonLook.Winter,
        _ => SeasonLook.Spring,
    };

    private static DateTime Now => new(NTimeManager.CurrentTime.Ticks / step.Ticks * step.Ticks);

    /// <summary>Who comes back after hours finds the present outside, too.</summary>
    protected override void OnFirstFrame()
    {
        Owner.Add(new Follow<DateTime>(static () => Now, _ => Show()));
        // Testers change the weather at any time.
        Every(LookSeconds, Show);
    }

    private void Show()
    {
        var outside = Get<Outside>()!;
        var now = Now;
        outside.Hour = (float)now.TimeOfDay.TotalHours;
        outside.Sun = SunTimes.On(now);
        outside.Season = TodaysLook;
        (outside.Clouds, outside.Falling) = WeatherManager.GetTodayWeather()?.Type switch
        {
            Weather.PartlyCloudy => (0.3f, Falling.Nothing),
            Weather.Cloudy or Weather.Spooky => (0.8f, Falling.Nothing),
            Weather.Rainy => (0.9f, Falling.Rain),
            Weather.Thunderstorm => (1, Falling.Rain),
            Weather.Snowy => (0.6f, Falling.Snow),
            Weather.Autumn => (0.1f, Falling.Leaves),
            Weather.Sakura => (0, Falling.Petals),
            _ => (0, Falling.Nothing),
        };
    }
}
