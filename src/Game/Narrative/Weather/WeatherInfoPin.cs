/*
 * Builds a pill with an icon, a temperature and a clock, and keeps it current through two follows
 * set up in OnCreate. One watches the hour and minute, the other the icon and temperature text
 * that Outside takes from WeatherManager. The show methods run on a change and only write to the
 * controls.
 */
using Marivel.Look.Kit;

namespace Marivel.Game.Narrative;

/// <summary>Shows the time of the day and today's weather on a pill in the top bar.</summary>
public sealed class WeatherInfoPin : Component
{
    private WeatherInfoPin()
    {
        var texts = new Column { Children = { TemperatureDisplay, ClockDisplay } };
        new Panel("Weather")
        {
            Skin = Plates.Pill,
            Height = 80,
            Padding = (12, 0, 24, 4),
            Children = { new Row { Spacing = 12, Items = Align.Middle, Children = { WeatherIcon, texts } } },
        }.Add(this);
    }

    public Label ClockDisplay { get; } = new(style: Letters.Note(24)) { OneLine = true };

    public Label TemperatureDisplay { get; } = new(style: Letters.Heading(36)) { OneLine = true };

    public Image WeatherIcon { get; } = new() { Width = 72, Height = 72, BlocksTouches = false };

    /// <summary>
    /// The cast holds because the constructor adds the component to a Panel, which becomes its
    /// Owner.
    /// </summary>
    public static Control Make() => (Control)new WeatherInfoPin().Owner;

    protected override void OnCreate()
    {
        Owner.Add(new Follow<(int, int)>(static () => (NTimeManager.CurrentTime.Hour, NTimeManager.CurrentTime.Minute), _ => ShowTime()));
        // DegreesText carries the unit, so switching between Celsius and Fahrenheit refreshes the
        // label too.
        Owner.Add(new Follow<(string Icon, string Degrees)?>(Outside, ShowWeather));
    }

    private static (string Icon, string Degrees)? Outside()
    {
        if (WeatherManager.GetTodayWeather() is not { } weather)
            return null;
        var now = NTimeManager.CurrentTime;
        // At night "sun" and "cloud" become "moon"; other icons stay.
        return (SunTimes.On(now).IsNight(now.TimeOfDay) && weather.Icon is "sun" or "cloud" ? "moon" : weather.Icon, weather.DegreesText);
    }

    private void ShowWeather((string Icon, string Degrees)? outside)
    {
        // Without weather the last picture and temperature stay.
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
