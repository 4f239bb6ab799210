namespace Marivel.Core;

/// <summary>Counts an event without parameters, and says so in the log.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class AnalyticsHelper
{
    public static void CustomEvent(string customEventName)
    {
        if (!TLAnalyticsAdapter.IsEnabled)
            return;
        TLAnalyticsAdapter.SendEvent(customEventName);
        Log.Info($"{customEventName} - Ok");
    }
}
