using System.Text.Json;
using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;

namespace Marivel.Game.Minigames;

/// <summary>Knows the arcade's games, invites to them and starts them.</summary>
public static class MinigamesManager
{
    /// <summary>Has a block for each minigame, in which somebody invites to it.</summary>
    public const string TriggerFlowchart = "MinigameTrigger_Flowchart";

    private const string Rows = "Data/Minigames";

    private static readonly PerRun<IReadOnlyList<BaseMinigameData>> all = new(static () => [.. Read()]);
    private static readonly PersistentVariable<bool> seenMenuButton = PersistentVariable.Of("Minigames", "SeenMenuButton", false);
    private static readonly PersistentVariable<string> lastPlayed = PersistentVariable.Of("User", "LastPlayedMinigame", "");

    /// <summary>Those that can be played, in the order of their covers.</summary>
    public static IReadOnlyList<BaseMinigameData> Minigames => all.Value;

    /// <summary>While a minigame is played, the house, its bars and its music leave it alone.</summary>
    public static bool IsPlaying => One.Of<Match>() is { IsPlaying: true };

    /// <summary>Whether the machine stands beside the house: from when the couple has heard it.</summary>
    public static bool HasMachine => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_Minigames) || TutorialStep > 0;

    /// <summary>How far the talks about the machine have come; 0 before the couple has heard it.</summary>
    public static int TutorialStep => SaveManager.GetPersistentVariable("Minigames", "TutorialStep", 0);

    /// <summary>Whether the player has found the way in through the menu.</summary>
    public static bool HasSeenMenuButton
    {
        get => seenMenuButton.Value;
        set => seenMenuButton.Value = value;
    }

    public static string LastPlayedMiniGame
    {
        get => lastPlayed.Value;
        internal set => lastPlayed.Value = value;
    }

    public static BaseMinigameData? Find(string? name) => Minigames.FirstOrDefault(game => game.Name == name);

    /// <summary>Lets somebody invite to a minigame.</summary>
    public static void CallMiniGameFlowChart(string game)
    {
        if (NarrativeAssets.GetActiveFlowchart(TriggerFlowchart) is not { } flowchart)
            return;
        if (Find(game) is { } data)
            Count(data, "Start of Interaction");
        NarrativeAssets.StartDialogue(flowchart, game);
    }

    /// <summary>Lets somebody invite to any minigame but the last one, unless there is no other.</summary>
    public static void CallRandomMiniGame()
    {
        var allowed = Minigames.Where(static game => game.IsAvailable()).ToArray();
        var others = Array.FindAll(allowed, static game => game.Name != LastPlayedMiniGame);
        var drawn = others.Length > 0 ? others : allowed;
        if (drawn.Length == 0)
            Log.Error("No MiniGame Available.");
        else
            CallMiniGameFlowChart(drawn[Device.Current.Random.Next(drawn.Length)].Name);
    }

    /// <param name="covered">Called once the house can't be seen any more.</param>
    public static void LaunchMinigame(string name, Action? covered = null)
    {
        if (Find(name) is { } game)
            One.Of<Match>()?.Launch(game, covered);
        else
            Log.Warning($"There is no minigame '{name}'.");
    }

    internal static void Count(BaseMinigameData game, string interaction) =>
        MVAnalytics.Send("MiniGame_Status", new() { ["MiniGame_Name"] = game.Name, ["Interaction"] = interaction });

    private static IEnumerable<BaseMinigameData> Read()
    {
        var kinds = Found.Each<BaseMinigameData>().ToDictionary(static game => game.Name, static game => game.GetType());
        foreach (var row in Assets.Load<List<JsonElement>>(Rows) ?? [])
        {
            if (kinds.TryGetValue(row.GetProperty("name").GetString()!, out var kind)
                && row.Deserialize(kind, Assets.Options) is BaseMinigameData { IsForTesters: var isForTesters } game
                && (!isForTesters || Device.Current.Debug))
                yield return game;
        }
    }
}
