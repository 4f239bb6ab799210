using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Progression;

/// <summary>Which button the hand points at for a player who asks how.</summary>
public enum QuestHint
{
    None = 0,
    ShowMap = 1,
    ShowEditMode = 2,
    ShowMemories = 3,
    ShowCharacterCustomization = 4,
    ShowGachaStore = 5,
    ShowAmazingStore = 6,
    ShowPremiumStore = 7,
}

/// <summary>One quest as it is authored.</summary>
/// <param name="Title">The key of the text that players read.</param>
/// <param name="Goal">How often it must be done.</param>
/// <param name="Icon">Shows what it is about.</param>
/// <param name="HintIcon">Shown in place of the reward when the quest is announced.</param>
public sealed record QuestData(
    Quest QuestId,
    QuestType Type,
    string Title,
    int Goal,
    QuestReward Reward,
    int RewardAmount,
    int ExperienceGained,
    string Icon,
    QuestHint Hint = QuestHint.None,
    string? HintIcon = null)
{
    public Prize Prize => Reward.PrizeOf(RewardAmount);
}

public static class QuestPrizes
{
    extension(QuestReward reward)
    {
        /// <param name="amount">How much money, if it is money.</param>
        public Prize PrizeOf(int amount) => reward switch
        {
            QuestReward.SoftCurrency => new MoneyPrize(WispCurrencies.RaraCoins, amount),
            QuestReward.HardCurrency => new MoneyPrize(WispCurrencies.Vudevad, amount),
            _ => new SurprisePrize(),
        };
    }
}
