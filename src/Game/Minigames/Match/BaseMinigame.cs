namespace Marivel.Game.Minigames;

/// <summary>The play of a minigame, on the root of its play field.</summary>
/// <remarks>
/// <para>A match: field and controls are made, <see cref="Config"/> is called, the curtain opens, <see cref="StartGameLoop"/>
/// begins the play, <see cref="Decide"/> pays, and <see cref="End"/> shows how it went. From there the player goes home or plays again, each time with
/// new objects, so nothing has to be put back.</para>
/// <para>The field has a space of its own around (0, 0), x to the right and y up, as <see cref="MinigameCamera"/> sees it; the
/// house is not there. Time is <see cref="Time.Delta"/>, <see cref="Component.OnFixedStep"/>, <see cref="Wait.Seconds"/> and the
/// like, which stand still while the match is held. The interface's space is <see cref="Screen"/>'s, as everywhere.</para>
/// <para>Input: <see cref="WasStruck"/> for games that need no more than one key, else <see cref="Pointer"/>, asking
/// <see cref="IsHeld"/> first. Buttons are <see cref="Button.IsForPointers"/>, so that Space never presses one by itself.</para>
/// </remarks>
public abstract class BaseMinigame : Component
{
    /// <summary>Looks at the play field; lies somewhere in it.</summary>
    public required Camera MinigameCamera { get; init; }

    /// <summary>Whether the player paused the match or is away from the window.</summary>
    protected static bool IsHeld => Time.Scale == 0;

    /// <summary>Comes before the curtain opens, when everything is in the scene.</summary>
    public abstract void Config(BaseMinigameData data, BaseMinigameUIController controls);

    /// <summary>The curtain is open: begins the play.</summary>
    /// <param name="showTutorial">False when the player plays again.</param>
    public abstract void StartGameLoop(bool showTutorial);

    /// <summary>The match is held. Only for what doesn't go by the game's time, such as a song.</summary>
    public virtual void OnHold()
    {
    }

    /// <summary>The match goes on.</summary>
    public virtual void OnGoOn()
    {
    }

    /// <summary>Whether the player strikes in this frame: hits one of these keys, or presses anywhere but on a control. Holding a key down strikes once.</summary>
    protected static bool WasStruck(params ReadOnlySpan<Key> keys)
    {
        if (IsHeld)
            return false;
        foreach (var key in keys)
        {
            if (Pointer.WasHit(key))
                return true;
        }
        return Pointer.WentDown && !Pointer.BeganOnControl;
    }

    /// <summary>Whatever isn't play can be cut short: lets the banner speak until it is done or the player strikes.</summary>
    protected IEnumerator<Wait> UntilStruck(MinigamesGetReadyUIController banner, IEnumerator<Wait> words)
    {
        var spoken = Start(words);
        yield return Wait.Until(() => spoken.IsOver || WasStruck(Key.Space, Key.Enter));
        spoken.Stop();
        banner.HideText();
    }

    /// <summary>What was won is paid in this frame, and from here on nothing holds the match any more. The play may still come to its end.</summary>
    protected static void Decide(MatchResult result) => One.Of<Match>()?.Decide(result);

    /// <summary>Shows how it went.</summary>
    protected static void End() => One.Of<Match>()?.ShowResult();
}

/// <summary>A minigame that knows its data and its controls by their types.</summary>
public abstract class MVMiniGame<TData, TControls> : BaseMinigame
    where TData : BaseMinigameData
    where TControls : BaseMinigameUIController
{
    protected TData Data { get; private set; } = null!;

    protected TControls Controls { get; private set; } = null!;

    public override void Config(BaseMinigameData data, BaseMinigameUIController controls)
    {
        Data = (TData)data;
        Controls = (TControls)controls;
    }
}

/// <summary>How a match went.</summary>
/// <param name="MessageKey">What is said about it, in a few words.</param>
/// <param name="Score">0 to 1; each fifth is a star.</param>
/// <param name="Scene">What is played before the result is told: people who eat the pancakes, or a cat in a parcel.</param>
/// <param name="SceneSeconds">How long that takes. A press cuts it short.</param>
public sealed record MatchResult(bool IsWon, string MessageKey, float Score, Func<Control>? Scene = null, float SceneSeconds = 0)
{
    /// <summary>Nothing was left to do better.</summary>
    public bool IsPerfect { get; init; }
}
