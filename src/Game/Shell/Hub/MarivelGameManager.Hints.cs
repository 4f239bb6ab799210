using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>Shows where a quest can be done.</summary>
public sealed partial class MarivelGameManager
{
    private const float PointingSeconds = 1;

    private static readonly PerRun<Hint> lastHint = new(static () => new Hint());
    private static readonly Vector2 handStart = new(0, 2.25f);

    /// <summary>The tutorial's hand, if there is one.</summary>
    internal static ITutorialHand? Hand => Host.Scenes.Find<ITutorialHand>(inactiveToo: true);

    /// <summary>Leads the tutorial's hand to a button of the bars.</summary>
    public static void ShowQuestHint(QuestHint hint)
    {
        lastHint.Value.Shown = hint;
        SceneObject? target = hint switch
        {
            QuestHint.ShowEditMode => BottomController.EditButton,
            QuestHint.ShowCharacterCustomization => BottomController.CharacterButton,
            QuestHint.ShowAmazingStore => BottomController.OpenStoreButton,
            QuestHint.ShowMemories => TopController.SettingsButton,
            _ => null,
        };
        if (target is null)
            return;
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        TopController.EnableInteraction(true);
        if (Hand is not { } hand)
            return;
        hand.TapArea.WorldPosition = handStart;
        hand.ShowTemporaryHand(backHand: hint == QuestHint.ShowMemories);
        Point(target);
        if (hint == QuestHint.ShowMemories)
            TopLayoutController.OnMenuOpened.Add(OnTopMenuOpened);
    }

    /// <summary>The memories are behind the menu button, so the hand goes on once the menu is open.</summary>
    public static void OnTopMenuOpened()
    {
        TopLayoutController.OnMenuOpened.Remove(OnTopMenuOpened);
        Instance?.After(0.25f, static () =>
        {
            if (lastHint.Value.Shown == QuestHint.ShowMemories)
                Point(TopController.MemoriesButton);
        });
    }

    private static void Point(SceneObject target) => Hand?.TapArea.FlyTo(target.WorldPosition, PointingSeconds);

    private sealed class Hint
    {
        public QuestHint Shown { get; set; }
    }
}
