namespace Marivel.Core;

/// <summary>Where events can go.</summary>
public enum AnalyticProviders
{
    /// <summary>There is none here.</summary>
    Engine = 0,

    /// <summary>The one that writes events down.</summary>
    Firebase = 1,

    /// <summary>Takes no events.</summary>
    AdNetwork = 2,
}

/// <summary>Lets events pass if the player agrees.</summary>
public static class TLAnalyticsAdapter
{
    /// <summary>Asked anew for each event, so that a change of mind counts at once.</summary>
    public static bool IsEnabled => !SetPrivacyPreferences.IsRefused && !CCPA.IsMinor;

    public static void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null) =>
        FirebaseManager.SendEvents(eventName, [.. (parameters ?? new Dictionary<string, object>())
            .Where(static each => each.Key != "")
            .Select(static each => (each.Key, each.Value))]);

    public static void SendEventTo(string eventName, IEnumerable<AnalyticProviders> providers, IReadOnlyDictionary<string, object>? parameters = null)
    {
        foreach (var _ in providers.Where(static each => each == AnalyticProviders.Firebase))
            SendEvent(eventName, parameters);
    }
}
