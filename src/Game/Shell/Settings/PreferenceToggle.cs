namespace Marivel.Game.Shell;

/// <summary>Keeps a switch in the preferences, where it is on until the player switches it off.</summary>
public abstract class PreferenceToggle : Component
{
    protected abstract string Key { get; }

    protected Toggle ToggleBox => (Toggle)Owner;

    protected override void OnCreate() => ToggleBox.Changed.Add(OnToggleChange);

    protected override void OnEnable() => ToggleBox.SetSilently(Device.Current.Preferences.GetInt(Key, 1) == 1);

    protected virtual void OnToggleChange(bool value)
    {
        Log.Info($"Toggle value : {value}");
        Device.Current.Preferences.Set(Key, value ? 1 : 0);
    }
}
