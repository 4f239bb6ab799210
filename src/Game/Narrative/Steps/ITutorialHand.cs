namespace Marivel.Game.Narrative;

/// <summary>The hand that shows a player what to use.</summary>
public interface ITutorialHand
{
    /// <summary>Null where there is none.</summary>
    static ITutorialHand? Current => Scenes.Find<ITutorialHand>(inactiveToo: true);

    /// <summary>Whether the player is being led through something, so that notices wait.</summary>
    bool IsTutorialStepRunning { get; set; }

    /// <summary>Whether the player sees it.</summary>
    bool IsSeen { get; }

    /// <summary>Points at the first of them until it is hidden. Nothing else can be used meanwhile; while something else covers the targets, it waits.</summary>
    void ShowHand(params IReadOnlyList<SceneObject> targets);

    /// <summary>Points at something until the next tap.</summary>
    void ShowTemporaryHand(SceneObject target);

    bool PointsAt(SceneObject target);

    void Hide();
}
