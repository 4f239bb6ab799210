namespace Marivel.Game.Rewards;

/// <summary>The game's own thing to watch: a few seconds with the player's pet.</summary>
public sealed class ShortBreaks : IAdProvider
{
    /// <summary>The preference in which players can do without.</summary>
    public const string Preference = "ShortBreaks";

    private int last = -1;

    public bool IsReady => Device.Current.Preferences.GetInt(Preference, 1) == 1;

    public void Show(string placement, Action<bool> ended)
    {
        // Never the same scene twice in a row.
        last = (last + 1 + Device.Current.Random.Next(BreakScene.All.Count - 1)) % BreakScene.All.Count;
        Scenes.Add(BreakCard.Make(BreakScene.All[last], ended));
    }
}
