using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>Introduces the arcade: the couple hears the machine, an arrow leads there, and a hand shows the first game.</summary>
public sealed class MinigamesTutorialBlock() : TutorialBlockBase(TutorialKeys.ExtendedTutorial_Minigames)
{
    private const int FirstLevel = 4;
    private const float InLauncher = 0.5f, AtHome = 1.2f;

    private bool gamePlayed, isInLauncher;

    private static int TutorialStep => MinigamesManager.TutorialStep;

    private bool IsUnderWay => TutorialStep > 0 && !Block.Finished;

    public void BeginIfDue()
    {
        if (Block.Finished || TutorialStep != 0 || LevelProgression.PlayerLevel < FirstLevel)
            return;
        Talk();
        MVAnalytics.Send("1_MinigamesTutorial_Start");
    }

    protected override void OnEnable()
    {
        PopupNavigationController.OnAnyPopupOpened.Add(OnOpened);
        PopupNavigationController.OnAllPopupsClosed.Add(OnClosed);
    }

    protected override void OnDisable()
    {
        PopupNavigationController.OnAnyPopupOpened.Remove(OnOpened);
        PopupNavigationController.OnAllPopupsClosed.Remove(OnClosed);
    }

    /// <summary>The player leaves for a game, or is home again.</summary>
    internal void OnAway(bool isAway)
    {
        if (!IsUnderWay)
            return;
        if (isAway)
        {
            // Tokens are explained in the arcade, and whoever plays with a visitor needs none.
            if (!isInLauncher)
                SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 2);
            gamePlayed = true;
            isInLauncher = false;
            ITutorialHand.Current?.Hide();
        }
        else if (gamePlayed)
        {
            Zell.PopUp.WhenFree(AtHome, Talk);
            FinishTutorial();
        }
    }

    /// <summary>Who only plays at night hears the machine, too.</summary>
    private static void Talk()
    {
        if (NarrativeAssets.GetActiveFlowchart("Tutorial_Minigames") is { } flowchart)
            NarrativeAssets.StartDialogue(flowchart, Couple.IsPartnerAsleep ? "Night" : "Init");
    }

    private void OnOpened()
    {
        if (!IsUnderWay || isInLauncher || Zell.PopUp.Top is not MinigamesLauncherPopup launcher)
            return;
        isInLauncher = true;
        if (TutorialStep > 1)
            return;
        MVAnalytics.Send("2_MinigamesTutorial_LaunchPopup");
        After(InLauncher, () =>
        {
            // Whoever has chosen a game by then needs no hand.
            if (!isInLauncher || launcher is { Animating: false, CloseButton.IsInteractable: false })
                return;
            Talk();
            // Without a token no game begins, and the hand would keep the player from a refill.
            if (ArcadeTokens.Held > 0)
                ITutorialHand.Current?.ShowHand(launcher.Owner.Find<MinigameCoverItem>()!, launcher.CloseButton!);
        });
    }

    /// <summary>Whoever only had a look knows the way now.</summary>
    private void OnClosed()
    {
        if (isInLauncher)
            FinishTutorial();
    }

    private void FinishTutorial()
    {
        TutorialManager.ForceFinish(Key);
        ITutorialHand.Current?.Hide();
        MVAnalytics.Send("4_MinigamesTutorial_Finished", new() { ["Game_Played"] = gamePlayed });
        gamePlayed = isInLauncher = false;
    }
}

internal sealed class MinigamesTutorialPart() : ScenePart(static () =>
{
    var step = new MinigamesTutorialBlock();
    return new SceneObject("MinigamesTutorial").With(step, new Follow<bool>(static () => One.Of<Match>() is { IsFree: false }, step.OnAway));
});
