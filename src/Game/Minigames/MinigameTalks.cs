using Marivel.Game.Dialogue;

namespace Marivel.Game.Minigames;

/// <summary>Somebody thinks of a minigame, and a tap lets them ask the player to join.</summary>
internal sealed class MinigameInvitation() : Invitation(EThoughtBalloon.MiniGame)
{
    public override string Icon(string? what) => MinigamesManager.Find(what)?.BalloonIcon ?? "minigames";

    public override void Accept(string? what)
    {
        if (what is null)
            MinigamesManager.CallRandomMiniGame();
        else
            MinigamesManager.CallMiniGameFlowChart(what);
    }
}

internal sealed class MinigameCommands() : GameCommands(new()
{
    ["LoadMiniGameCommand"] = AtOnce(@"\w+", static call => MinigameCharacterInteractionController.Accept(call.Settings[0])) with { IsForGood = true },
    // Whoever invited has time for a talk.
    ["PostponeMiniGameCommand"] = AtOnce(
        @"\w+",
        static call => MarivelGameManager.UpdateThoughBalloons(EThoughtBalloon.MiniGame, EThoughtBalloon.Dialog, call.Settings[0], hide: true, activateInteraction: true)),
});

/// <summary>There must be somebody who invites to each minigame.</summary>
internal sealed class MinigameCheck() : DataCheck(static () =>
    from game in MinigamesManager.Minigames
    where FlowchartAssetRecord.GetAssetByKey(MinigamesManager.TriggerFlowchart)?.Blocks.ContainsKey(game.Name) != true
    select $"{MinigamesManager.TriggerFlowchart}.talk: nobody invites to {game.Name}.");
