namespace Marivel.Game.Narrative;

/// <summary>Shows the time of the day and today's weather in the top bar.</summary>
public sealed class WeatherInfoPin : Component
{
    public required Label ClockDisplay { get; init; }

    public required Label TemperatureDisplay { get; init; }

    public required Image WeatherIcon { get; init; }

    protected override void OnCreate()
    {
        Owner.Add(new Follow<(int, int)>(static () => (NTimeManager.CurrentTime.Hour, NTimeManager.CurrentTime.Minute), _ => ShowTime()));
        Owner.Add(new Follow<(string Icon, string Degrees)?>(Outside, ShowWeather));
    }

    private static (string Icon, string Degrees)? Outside()
    {
        if (WeatherManager.GetTodayWeather() is not { } weather)
            return null;
        var now = NTimeManager.CurrentTime;
        return (SunTimes.On(now).IsNight(now.TimeOfDay) && weather.Icon is "sun" or "cloud" ? "moon" : weather.Icon, weather.DegreesText);
    }

    private void ShowWeather((string Icon, string Degrees)? outside)
    {
        if (outside is { } now)
        {
            WeatherIcon.Picture = TextIcons.Find(now.Icon);
            TemperatureDisplay.Text = now.Degrees;
        }
    }

    private void ShowTime()
    {
        var now = NTimeManager.CurrentTime;
        ClockDisplay.Source = () => DayText.Time(now);
    }
}
