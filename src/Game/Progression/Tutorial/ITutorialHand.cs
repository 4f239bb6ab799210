namespace Marivel.Game.Progression;

/// <summary>The hand that shows a player where to tap.</summary>
public interface ITutorialHand
{
    /// <summary>What it points at; moves with it.</summary>
    SceneObject TapArea { get; }

    /// <summary>Shows it until the next tap.</summary>
    /// <param name="backHand">The hand that comes from above.</param>
    void ShowTemporaryHand(bool backHand);

    void Hide();
}
