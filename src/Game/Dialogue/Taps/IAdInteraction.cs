namespace Marivel.Game.Dialogue;

/// <summary>Somebody who has something to give for a short break.</summary>
public interface IAdInteraction
{
    void TriggerAd();

    void GiveReward();

    /// <summary>Leaves.</summary>
    void ExitAnimation();
}
