using System.Globalization;

namespace Marivel.Game.Progression;

/// <summary>Shows the time of the day and today's weather in the top bar.</summary>
public sealed class WeatherInfoPin : Component
{
    public required Label ClockDisplay { get; init; }

    public required Label TemperatureDisplay { get; init; }

    public required Image WeatherIcon { get; init; }

    /// <summary>Looks again, such as after the player chose the other unit.</summary>
    public void SetWeather()
    {
        if (WeatherManager.GetTodayWeather() is not { } weather)
            return;
        WeatherIcon.Picture = TextIcons.Find(weather.Icon);
        TemperatureDisplay.Text = weather.DegreesText;
    }

    protected override void OnFirstFrame()
    {
        SetWeather();
        Every(60, SetWeather); // The game may stay open past midnight.
    }

    protected override void OnFixedStep() => ClockDisplay.Text = NTimeManager.CurrentTime.ToString("hh:mm tt", CultureInfo.InvariantCulture);
}
