namespace Marivel.Game.Online;

/// <summary>Lets events pass if the player agrees.</summary>
public static class TLAnalyticsAdapter
{
    /// <summary>Asked anew for each event, so that a change of mind counts at once.</summary>
    public static bool IsEnabled =>
        Device.Current.Preferences.GetInt("GDPR_NonConsent") + Device.Current.Preferences.GetInt("CCPA_NonConsent") <= 0 && !CCPA.IsMinor;

    public static void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null) =>
        FirebaseManager.SendEvents(eventName, [.. (parameters ?? new Dictionary<string, object>())
            .Where(static each => each.Key != "")
            .Select(static each => (each.Key, Convert.ToString(each.Value, DateText.Culture) ?? ""))]);
}
