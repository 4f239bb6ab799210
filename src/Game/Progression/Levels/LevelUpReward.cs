namespace Marivel.Game.Progression;

/// <summary>One of the presents that come with a level.</summary>
/// <param name="ItemId">The number of the piece.</param>
public sealed record LevelUpReward(int ItemId, bool Claimed = false);

public sealed record LevelUpRewardsData(IReadOnlyList<LevelUpReward> Rewards);
