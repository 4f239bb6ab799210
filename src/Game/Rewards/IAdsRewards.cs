namespace Marivel.Game.Rewards;

/// <summary>Whoever hands out the day's rewards for watching videos.</summary>
public interface IAdsRewards
{
    bool CanShowPopupButton();

    /// <summary>Renews the rewards if their day is over.</summary>
    void CheckStatus();
}
