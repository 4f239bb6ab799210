namespace Marivel.Game.People;

/// <summary>Tells how far new players come.</summary>
public static class Funnel
{
    private const string Step = "FTUE";

    /// <summary>The step is kept as a negative number until it was reported; after that none is written any more.</summary>
    public static void Reach(string eventName, int step)
    {
        MVAnalytics.SendFunnelEvent(eventName);
        if (Device.Current.Preferences.GetInt(Step) <= 0)
            Device.Current.Preferences.Set(Step, -step);
    }
}
