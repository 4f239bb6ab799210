namespace Marivel.Game.Narrative;

/// <summary>Everything that may count for a quest is reported here, whether one asks for it today or not.</summary>
public static class Deeds
{
    private static readonly PerRun<Signal<Quest>> done = new(static () => new Signal<Quest>());

    public static Signal<Quest> Done => done.Value;
}
