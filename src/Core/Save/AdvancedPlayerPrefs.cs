namespace Marivel.Core;

/// <summary>Flags in the preferences, kept as 1 and 0.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class AdvancedPlayerPrefs
{
    public static void SetBool(string key, bool value) => Device.Current.Preferences.Set(key, value ? 1 : 0);

    public static bool GetBool(string key, bool defaultValue = false) => Device.Current.Preferences.GetInt(key, defaultValue ? 1 : 0) == 1;
}
