using Marivel.Game.Dialogue;

namespace Marivel.Game.Minigames;

/// <summary>Invites to minigames and starts them. Until there are some, it says so.</summary>
public static class MinigamesManager
{
    /// <summary>Has a block for each minigame, in which somebody invites to it.</summary>
    public const string TriggerFlowchart = "MinigameTrigger_Flowchart";

    private static readonly Surroundings atPlay = new() { House = false, Bars = Bars.None };
    private static readonly PerRun<bool> isPlaying = new(static () => false);

    public static IReadOnlyList<string> Games { get; } = ["FlipPancakes", "BoxDelivery", "Rhythm"];

    /// <summary>While a minigame is played, the house, its bars and its music leave it alone.</summary>
    public static bool IsPlaying
    {
        get => isPlaying.Value;
        set
        {
            isPlaying.Value = value;
            Zell.PopUp.Away = value ? atPlay : null;
        }
    }

    public static void CallMiniGameFlowChart(string game)
    {
        if (NarrativeAssets.GetActiveFlowchart(TriggerFlowchart) is { } flowchart)
            NarrativeAssets.StartDialogue(flowchart, game);
    }

    public static void CallRandomMiniGame() => CallMiniGameFlowChart(Games[Device.Current.Random.Next(Games.Count)]);

    public static void LaunchMinigame(string game)
    {
        Log.Info($"The minigame {game} is still to come.");
        Zell.PopUp.Open("MinigamesPopup");
    }
}
