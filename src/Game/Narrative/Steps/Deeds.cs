namespace Marivel.Game.Narrative;

/// <summary>Everything that may count for a quest is reported here, whether one asks for it today or not.</summary>
public static class Deeds
{
    private static readonly PerRun<Signal<Quest>> done = new(static () => new Signal<Quest>());

    public static Signal<Quest> Done => done.Value;
}

/// <summary>Knows which deeds the player is asked for today. Deriving one is all it takes.</summary>
public abstract class Wishes
{
    private static readonly Wishes[] all = [.. Found.Each<Wishes>()];

    public static bool IsAnyOpen(Quest quest) => all.Any(each => each.IsOpen(quest));

    protected abstract bool IsOpen(Quest quest);
}
