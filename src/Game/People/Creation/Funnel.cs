namespace Marivel.Game.People;

/// <summary>Tells how far new players come.</summary>
public static class Funnel
{
    /// <summary>Kept as a negative number until it was reported; after that none is written any more.</summary>
    public static Preference<int> Step { get; } = new("FTUE", 0);

    public static void Reach(string eventName, int step)
    {
        MVAnalytics.SendFunnelEvent(eventName);
        if (Step.Value <= 0)
            Step.Value = -step;
    }
}
