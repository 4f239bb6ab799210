namespace Marivel.Game.Minigames;

/// <summary>The tokens that matches cost. Those that were spent come back one by one.</summary>
public static class ArcadeTokens
{
    public const int Most = 3;

    private static readonly TimeSpan recovery = TimeSpan.FromMinutes(30);
    private static readonly PersistentVariable<int> held = PersistentVariable.Of("Minigames", "Tokens", 0);
    private static readonly PersistentVariable<DateTime> next = PersistentVariable.Of("Dates", "NextArcadeToken", default(DateTime));

    /// <summary>How many the player has by now.</summary>
    public static int Held
    {
        get
        {
            CatchUp();
            return held.Value;
        }
    }

    /// <summary>When the next one comes back, if any is missing.</summary>
    public static DateTime Next => next.Value;

    /// <summary>When none is missing any more, unless others are spent before.</summary>
    public static DateTime AllBack => Held == Most ? NTimeManager.CurrentTime : next.Value + (Most - 1 - held.Value) * recovery;

    /// <summary>Pays for a match that has begun. Whoever is gone before that has kept the token.</summary>
    public static void Spend()
    {
        if (Held == 0)
            return;
        if (held.Value == Most)
            next.Value = NTimeManager.CurrentTime + recovery;
        held.Value--;
    }

    public static void Refill() => held.Value = Most;

    private static void CatchUp()
    {
        if (held.Value >= Most || !NTimeManager.IsDue(next.Value, recovery))
            return;
        var now = NTimeManager.CurrentTime;
        var more = Math.Floor((now - next.Value) / recovery) + 1;
        held.Value = (int)Math.Clamp(held.Value + more, held.Value + 1, Most);
        // What has already passed of the next wait counts.
        next.Value = more > 0 && held.Value < Most ? next.Value + more * recovery : now + recovery;
    }
}
