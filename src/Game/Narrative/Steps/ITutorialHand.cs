namespace Marivel.Game.Narrative;

/// <summary>The hand that shows a player where to tap.</summary>
public interface ITutorialHand
{
    /// <summary>Null where there is none.</summary>
    static ITutorialHand? Current => Scenes.Find<ITutorialHand>(inactiveToo: true);

    /// <summary>What it points at; moves with it.</summary>
    SceneObject TapArea { get; }

    /// <summary>Shows it until the next tap.</summary>
    /// <param name="backHand">The hand that comes from above.</param>
    void ShowTemporaryHand(bool backHand);

    void Hide();
}
