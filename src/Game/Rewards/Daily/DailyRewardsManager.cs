namespace Marivel.Game.Rewards;

/// <summary>Knows whether the day's reward waits, and shows it as soon as nothing is in the way.</summary>
public sealed class DailyRewardsManager : Component
{
    /// <summary>Shows the day's reward if there is one, once nothing is in the way.</summary>
    public void CheckDayReward()
    {
    }

    /// <summary>Opens the week at once.</summary>
    public void ShowDailyReward()
    {
    }
}
