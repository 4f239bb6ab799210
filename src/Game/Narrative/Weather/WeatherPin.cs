/*
 * Lays out an icon beside two stacked labels on a pill and hands these controls to a
 * WeatherInfoPin, which writes the picture and texts.
 */
using Marivel.Look.Kit;

namespace Marivel.Game.Narrative;

/// <summary>The weather and the time of the day on a pill.</summary>
public sealed class WeatherPin : Panel
{
    public WeatherPin()
        : base("Weather")
    {
        var icon = new Image { Width = 72, Height = 72, BlocksTouches = false };
        var degrees = new Label(style: Letters.Heading(36)) { OneLine = true };
        var clock = new Label(style: Letters.Note(24)) { OneLine = true };
        Skin = Plates.Pill;
        Height = 80;
        Padding = (12, 0, 24, 4);
        Add(new Row { Spacing = 12, Items = Host.Align.Middle, Children = { icon, new Column { Children = { degrees, clock } } } });
        // The component gets the same instances that the row shows, so what it writes appears
        // here.
        Add(new WeatherInfoPin { WeatherIcon = icon, TemperatureDisplay = degrees, ClockDisplay = clock });
    }
}
