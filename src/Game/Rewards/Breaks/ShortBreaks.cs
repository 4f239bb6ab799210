namespace Marivel.Game.Rewards;

/// <summary>The game's own thing to watch: a few seconds with the player's pet.</summary>
public sealed class ShortBreaks : IAdProvider
{
    private int last = -1;

    /// <summary>Players can do without.</summary>
    public static Preference<bool> AreWanted { get; } = new("ShortBreaks", true);

    public bool IsReady => AreWanted.Value;

    public void Show(string placement, Action<bool> ended)
    {
        // Never the same scene twice in a row.
        last = (last + 1 + Device.Current.Random.Next(BreakScene.All.Count - 1)) % BreakScene.All.Count;
        Scenes.Add(BreakCard.Make(BreakScene.All[last], ended));
    }
}
