using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;

namespace Marivel.Game.Minigames;

/// <summary>A visitor who thinks of a minigame. The game is on them, and afterwards they have gone home.</summary>
public sealed class MinigameCharacterInteractionController : WispCharacterInteractionController
{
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
        // Whoever has no game to bring doesn't come.
        if (MinigamesManager.Find(Minigame) is not { } game)
            Owner.Active = false;
        else if (Owner.Find<CharacterThoughtBalloon>(inactiveToo: true) is { } thought)
            thought.SetupThoughtBalloon(EThoughtBalloon.MiniGame, game.Name);
    }
}

internal sealed class TapOnPlayer() : TapAnswer<MinigameCharacterInteractionController>;
