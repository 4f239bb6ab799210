namespace Marivel.Core;

/// <summary>Counts what happens in the game. New events take this way.</summary>
public static class MVAnalytics
{
    private static readonly PersistentVariable<FunnelData> funnel = new("51340103-658c-4301-8066-b4cc8935dd65", "User", "FunnelData");

    public static void Send(string eventName)
    {
        if (eventName != "")
            TLAnalyticsAdapter.SendEvent(eventName);
    }

    public static void Send(string eventName, Dictionary<string, object>? parameters)
    {
        if (eventName != "" && parameters is not null)
            TLAnalyticsAdapter.SendEvent(eventName, parameters);
    }

    /// <summary>
    /// Sends a step of the player's way when it is reached for the first time. One that is reached while events are not allowed
    /// is never sent.
    /// </summary>
    public static void SendFunnelEvent(string eventName, Dictionary<string, object>? parameters = null)
    {
        var sent = SavedRecord.Read<FunnelData>(funnel.Collection, funnel.Name)?.FunnelEventsSent ?? [];
        if (eventName == "" || sent.Contains(eventName))
            return;
        Log.Info($"<color=yellow>------- FUNNEL EVENT {eventName} --------</color>");
        funnel.Value = new FunnelData([.. sent, eventName]);
        TLAnalyticsAdapter.SendEvent(eventName, parameters);
    }
}

/// <summary>The steps that were sent.</summary>
public sealed record FunnelData(List<string>? FunnelEventsSent);
