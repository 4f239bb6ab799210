namespace Marivel.Core;

/// <summary>Notes the milestones of a player, as far as the player agrees.</summary>
public static class Attribution
{
    /// <param name="token">One of <see cref="AttributionKeys"/>; nothing is noted for an empty one.</param>
    /// <param name="parameters">What else is to be known.</param>
    public static void Track(string token, params (string Name, object Value)[] parameters)
    {
        if (token != "" && TLAnalyticsAdapter.IsEnabled && !CCPA.IsGDPRorCCPAOut)
            AnalyticsLog.Write("attribution", token, parameters);
    }

    /// <summary>Wipes what was noted about a player who is too young for it or wants none of it.</summary>
    public static void Forget() => AnalyticsLog.Wipe();
}
