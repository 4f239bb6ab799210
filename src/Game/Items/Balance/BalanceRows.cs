namespace Marivel.Game.Items;

/// <param name="ExperienceLvlUp">All the experience since the first day at which the level ends.</param>
/// <param name="MinGachaCoins">The least coins in the partner's gift box.</param>
/// <param name="MaxGachaCoins">One more than the most coins in it.</param>
/// <param name="AveragePremiumCost">In Zirivova.</param>
public sealed record LevelInfoDefinition(
    int ExperienceLvlUp,
    int MinGachaCoins,
    int MaxGachaCoins,
    int AchievementCoins,
    float QuestsRewardModifier,
    int AverageItemCost,
    int AveragePremiumCost,
    float RewardMultiplier,
    int ZirivovaBase);

/// <param name="QuestType">The name of its kind.</param>
/// <param name="RewardType">The name of a <see cref="QuestReward"/>.</param>
/// <param name="Hint">The name of the button that the hand points at.</param>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record QuestInfoDefinition(string QuestType, int Goal, int Experience, int RewardAmount, string RewardType, float Modifier, string Hint);

/// <summary>What an action is worth.</summary>
public sealed record XPDataDefinition(int Experience);

/// <summary>How long something takes to come back.</summary>
public sealed record GeneralTimersDefinition(int WaitHours);

public sealed record SpecialQuestRewardsDefinition(int Experience, int RewardAmount, QuestReward RewardType, float Modifier);

/// <param name="RewardType">What the slice holds.</param>
public sealed record SpinningWheelRewardsDefinition(float Probability, int RewardAmount, WispRewards RewardType);

/// <param name="WispSet">The surprise set's name.</param>
/// <param name="Tier1">The price of one box.</param>
/// <param name="Tier2">Of three.</param>
/// <param name="Tier3">Of five.</param>
public sealed record GachaTiersDataDefinition(string WispSet, WispCurrencies Currency, int Tier1, int Tier2, int Tier3);
