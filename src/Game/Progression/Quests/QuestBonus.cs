using Marivel.Game.Items;

namespace Marivel.Game.Progression;

/// <summary>What there is for clearing all quests of a day: once a day, one row of its table after the other.</summary>
public static class QuestBonus
{
    private static readonly PersistentVariable<bool> redeemed = PersistentVariable.Of("User", "SpecialQuestRewardRedeemed", false);
    private static readonly PersistentVariable<int> index = PersistentVariable.Of("User", "SpecialQuestRewardIndex", 1);

    /// <summary>Whether the day's bonus has been claimed.</summary>
    public static bool IsRedeemed
    {
        get => redeemed.Value;
        internal set => redeemed.Value = value;
    }

    public static bool IsReady => !IsRedeemed && QuestManager.AreActiveQuestsRedeemed();

    /// <summary>Whether there was a bonus to claim.</summary>
    /// <inheritdoc cref="QuestClaims.Claim"/>
    public static bool Claim(Vector2? from)
    {
        if (!IsReady)
            return false;
        var rows = MarivelGameManager.BalanceManager.SpecialQuestRewards;
        var row = Math.Clamp(index.Value, 1, rows.Count);
        var bonus = rows[row];
        IsRedeemed = true;
        index.Value = row < rows.Count ? row + 1 : 1;
        bonus.RewardType.PrizeOf(bonus.RewardAmount).Give(from);
        LevelProgression.AddExperience(bonus.Experience);
        return true;
    }
}
