using System.Globalization;

namespace Marivel.Game.Narrative;

/// <summary>Shows the time of the day and today's weather in the top bar.</summary>
public sealed class WeatherInfoPin : Component
{
    private const int Dawn = 6, Dusk = 20;

    private (int Hour, int Minute) shown = (-1, -1);

    public required Label ClockDisplay { get; init; }

    public required Label TemperatureDisplay { get; init; }

    public required Image WeatherIcon { get; init; }

    /// <summary>Looks again, such as after the player chose the other unit.</summary>
    public void SetWeather()
    {
        if (WeatherManager.GetTodayWeather() is not { } weather)
            return;
        var isNight = NTimeManager.CurrentTime.Hour is < Dawn or >= Dusk;
        WeatherIcon.Picture = TextIcons.Find(isNight && weather.Icon == "sun" ? "moon" : weather.Icon);
        TemperatureDisplay.Text = weather.DegreesText;
    }

    protected override void OnFirstFrame()
    {
        SetWeather();
        Every(60, SetWeather); // The game may stay open past midnight.
    }

    protected override void OnFixedStep()
    {
        var now = NTimeManager.CurrentTime;
        if (shown == (now.Hour, now.Minute))
            return;
        shown = (now.Hour, now.Minute);
        ClockDisplay.Source = () => L(now.Hour < 12 ? "Clock_Morning" : "Clock_Afternoon", now.ToString("hh:mm", CultureInfo.InvariantCulture));
    }
}
