using Marivel.Game.Narrative;

namespace Marivel.Game.Minigames;

/// <summary>
/// One of the arcade's games: its row in Minigames.json and how it is made.
/// To add a game, derive this in a folder of the game's own and give it a row; nothing else names it.
/// </summary>
/// <remarks>Properties that the row sets are <c>init</c>; a game adds those by which it is tuned. <see cref="TestMinigameData"/> is the smallest example.</remarks>
public abstract class BaseMinigameData
{
    /// <summary>By this its row, its invitation and the save know it.</summary>
    public abstract string Name { get; }

    public string TitleKey { get; init; } = "";

    /// <summary>What somebody thinks of who invites to it.</summary>
    public string BalloonIcon { get; init; } = "minigames";

    /// <summary>The ground of its cover in the arcade.</summary>
    public SKColor CoverColor { get; init; }

    /// <summary>Plays during the match; empty for silence, if the game makes its own music.</summary>
    public string MusicId { get; init; } = "";

    /// <summary>What a win is worth.</summary>
    public int Coins { get; init; }

    /// <summary>What a perfect one is worth.</summary>
    public int PerfectCoins { get; init; }

    /// <summary>Conditions in the language of the dialogues, all of which must hold before somebody invites to it.</summary>
    public IReadOnlyList<string> Variables { get; init; } = [];

    public virtual bool IsForTesters => false;

    public bool IsAvailable() => !IsForTesters && Variables.All(static condition => new Condition(condition).Holds());

    /// <summary>What its cover in the arcade shows, in 344 × 392 units.</summary>
    public abstract Control MakeCover();

    /// <summary>The play field with its <see cref="BaseMinigame"/>. Made anew for each match.</summary>
    public abstract SceneObject MakeGame();

    /// <summary>
    /// The controls over the play field with their <see cref="BaseMinigameUIController"/>.
    /// They fill the window; the top right corner belongs to the pause button.
    /// </summary>
    public abstract Control MakeInterface();

    public int PrizeFor(MatchResult result) => !result.IsWon ? 0 : result.IsPerfect ? PerfectCoins : Coins;

    /// <summary>Introduces play field and controls to each other once both are in a scene, and looks at the field.</summary>
    internal BaseMinigame Connect(SceneObject field, Control controls)
    {
        var (game, controller) = (field.Get<BaseMinigame>()!, controls.Get<BaseMinigameUIController>()!);
        game.Config(this, controller);
        controller.Init(game, this);
        Camera.Main = game.MinigameCamera;
        return game;
    }
}
