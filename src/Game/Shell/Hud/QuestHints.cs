using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>Shows where a quest can be done.</summary>
public static class QuestHints
{
    private const float MenuUnfolds = 0.25f;

    private static readonly PerRun<Hint> lastHint = new(static () => new Hint());

    extension(MarivelGameManager)
    {
        /// <summary>Leads the tutorial's hand to a button of the bars.</summary>
        public static void ShowQuestHint(QuestHint hint)
        {
            lastHint.Value.Shown = hint;
            SceneObject? target = hint switch
            {
                QuestHint.ShowEditMode => MarivelGameManager.BottomController.EditButton,
                QuestHint.ShowCharacterCustomization => MarivelGameManager.BottomController.CharacterButton,
                QuestHint.ShowAmazingStore => MarivelGameManager.BottomController.OpenStoreButton,
                QuestHint.ShowMemories => MarivelGameManager.TopController.SettingsButton,
                _ => null,
            };
            if (target is null)
                return;
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            MarivelGameManager.TopController.EnableInteraction(true);
            ITutorialHand.Current?.ShowTemporaryHand(target);
            if (hint == QuestHint.ShowMemories)
                TopLayoutController.OnMenuOpened.Add(OnTopMenuOpened);
        }
    }

    /// <summary>The memories are behind the menu button, so the hand goes on if it has led there.</summary>
    private static void OnTopMenuOpened()
    {
        TopLayoutController.OnMenuOpened.Remove(OnTopMenuOpened);
        if (ITutorialHand.Current?.PointsAt(MarivelGameManager.TopController.SettingsButton) != true)
            return;
        MarivelGameManager.TopController.After(MenuUnfolds, static () =>
        {
            if (lastHint.Value.Shown == QuestHint.ShowMemories)
                ITutorialHand.Current?.ShowTemporaryHand(MarivelGameManager.TopController.MemoriesButton);
        });
    }

    private sealed class Hint
    {
        public QuestHint Shown { get; set; }
    }
}
