using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Degrees as the player knows them.</summary>
public sealed class ToggleTemperature : Component
{
    internal ToggleTemperature()
    {
        // In one group a tap on the chosen one does nothing.
        var degrees = new RadioGroup();
        CelciusButton = new Chip("Settings_Celsius") { Group = degrees, OnClick = () => OnToggleChange(true) };
        FarenheitButton = new Chip("Settings_Fahrenheit") { Group = degrees, OnClick = () => OnToggleChange(false) };
        new Row { Spacing = 16, Children = { CelciusButton, FarenheitButton } }.Add(this);
    }

    public Toggle CelciusButton { get; }

    public Toggle FarenheitButton { get; }

    public void OnToggleChange(bool value) => WeatherData.IsCelcius.Value = value;

    protected override void OnCreate() =>
        Owner.Add(new Follow<bool>(static () => WeatherData.IsCelcius.Value, isCelcius => (isCelcius ? CelciusButton : FarenheitButton).IsOn = true));
}
