using Marivel.Look.Scenery;

namespace Marivel.Game.Narrative;

/// <summary>Shows the season, today's weather and the time of day around the house.</summary>
public sealed class OutsideWeather : Component
{
    private const float LookSeconds = 10;
    private const int StepMinutes = 5;

    /// <summary>What today's season does to the land.</summary>
    public static SeasonLook TodaysLook => WeatherManager.GetTodaySeason()?.Type switch
    {
        Season.Summer => SeasonLook.Summer,
        Season.Fall or Season.Halloween => SeasonLook.Autumn,
        Season.Winter => SeasonLook.Winter,
        _ => SeasonLook.Spring,
    };

    protected override void OnFirstFrame()
    {
        Show();
        Every(LookSeconds, Show);
    }

    private void Show()
    {
        var outside = Get<Outside>()!;
        var now = NTimeManager.CurrentTime;
        outside.Hour = now.Hour + now.Minute / StepMinutes * StepMinutes / 60f;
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
