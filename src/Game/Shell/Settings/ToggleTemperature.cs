namespace Marivel.Game.Shell;

/// <summary>Degrees as the player knows them.</summary>
public sealed class ToggleTemperature : Component
{
    private const string Key = "TemperatureSetting";

    /// <summary>Both belong to one group, so a tap on the chosen one does nothing.</summary>
    public required Toggle CelciusButton { get; init; }

    public required Toggle FarenheitButton { get; init; }

    public void OnToggleChange(bool value) => Device.Current.Preferences.Set(Key, value ? 1 : 0);

    protected override void OnCreate()
    {
        CelciusButton.Clicked.Add(() => OnToggleChange(true));
        FarenheitButton.Clicked.Add(() => OnToggleChange(false));
    }

    protected override void OnEnable() => (Device.Current.Preferences.GetInt(Key, 1) == 1 ? CelciusButton : FarenheitButton).IsOn = true;
}
