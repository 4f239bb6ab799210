using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;

namespace Marivel.Game.Minigames;

/// <summary>A visitor who thinks of a minigame, but says hello first. The game is on them, and afterwards they have gone home.</summary>
public sealed class MinigameCharacterInteractionController : WispCharacterInteractionController
{
    private bool hasSaidHello;

    private string? Minigame => ActivityController?.Data?.Tap?.Minigame;

    /// <summary>The player said yes: whoever invited leaves behind the curtain.</summary>
    public static void Accept(string minigame) => MinigamesManager.LaunchMinigame(minigame, () =>
    {
        var visitor = Scenes.FindAll<MinigameCharacterInteractionController>().Find(each => each.Minigame == minigame);
        visitor?.StayAway();
        visitor?.Owner.Active = false;
    });

    public override void Init()
    {
        base.Init();
        Owner.Find<CharacterThoughtBalloon>(inactiveToo: true)?.SetupThoughtBalloon(EThoughtBalloon.MiniGame, Minigame);
    }

    public override void CallFlowChart()
    {
        hasSaidHello = true;
        base.CallFlowChart();
    }

    protected override bool HasNews() => !hasSaidHello;
}

internal sealed class TapOnPlayer() : TapAnswer<MinigameCharacterInteractionController>;
