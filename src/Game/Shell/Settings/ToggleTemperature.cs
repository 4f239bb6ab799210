using Marivel.Game.Narrative;

namespace Marivel.Game.Shell;

/// <summary>Degrees as the player knows them.</summary>
public sealed class ToggleTemperature : Component
{
    /// <summary>Both belong to one group, so a tap on the chosen one does nothing.</summary>
    public required Toggle CelciusButton { get; init; }

    public required Toggle FarenheitButton { get; init; }

    public void OnToggleChange(bool value) => WeatherData.IsCelcius.Value = value;

    protected override void OnCreate()
    {
        CelciusButton.Clicked.Add(() => OnToggleChange(true));
        FarenheitButton.Clicked.Add(() => OnToggleChange(false));
        Owner.Add(new Follow<bool>(static () => WeatherData.IsCelcius.Value, isCelcius => (isCelcius ? CelciusButton : FarenheitButton).IsOn = true));
    }
}
