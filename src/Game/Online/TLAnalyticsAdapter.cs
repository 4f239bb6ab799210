using System.Text.Json;

namespace Marivel.Game.Online;

/// <summary>Writes down what is counted about the game, if the player agrees. It never leaves this machine.</summary>
public static class TLAnalyticsAdapter
{
    private const int OfAge = 16;

    /// <summary>Asked anew for each event, so that a change of mind counts at once.</summary>
    public static bool IsEnabled =>
        Preferences.GetInt("GDPR_NonConsent") + Preferences.GetInt("CCPA_NonConsent") <= 0 && Preferences.GetInt("PlayerAge", 99) >= OfAge;

    private static Preferences Preferences => Device.Current.Preferences;

    public static void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (!IsEnabled)
            return;
        var line = new Dictionary<string, string> { ["event"] = eventName };
        foreach (var (name, value) in parameters ?? new Dictionary<string, object>())
            line[name] = value.ToString() ?? "";
        File.AppendAllText(Path.Combine(Device.Current.DataFolder, "analytics.log"), JsonSerializer.Serialize(line) + "\n");
    }
}
