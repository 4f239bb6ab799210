using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Progression;

/// <summary>Hands out what quests pay. All of it is in the save before anything flies or opens.</summary>
public static class QuestClaims
{
    private static readonly PerRun<Signal<Quest>> claimed = new(static () => new Signal<Quest>());

    public static Signal<Quest> Claimed => claimed.Value;

    /// <summary>Whether the quest could be claimed. It pays once, however often it is asked.</summary>
    /// <param name="from">Where money sets off, in the house's space.</param>
    public static bool Claim(QuestData quest, Vector2 from)
    {
        if (!QuestManager.IsActiveQuestComplete(quest.QuestId))
            return false;
        QuestManager.FinishActiveQuest(quest.QuestId);
        Pay(quest.Reward, quest.RewardAmount, from);
        LevelProgression.AddExperience(quest.QuestId == Quest.TutorialQuest_BuyClothes ? LevelProgression.TargetExperience - LevelProgression.PlayerExperience : quest.ExperienceGained);
        Claimed.Raise(quest.QuestId);
        MarivelGameManager.CheckActiveQuestsStatus();
        Report(quest);
        return true;
    }

    internal static void Pay(QuestReward reward, int amount, Vector2 from)
    {
        if (reward != QuestReward.Other)
        {
            UICurrencyController.Grant(reward == QuestReward.SoftCurrency ? WispCurrencies.RaraCoins : WispCurrencies.Vudevad, amount, from);
            return;
        }
        var item = MarivelGameManager.IdleLoopManager.GetLootboxItem();
        item.GetInventoryItem().AddPersistent(1);
        ItemBFD.Reveal(reveal => reveal.SetupItems([item]));
    }

    private static void Report(QuestData quest)
    {
        if (quest.Type == QuestType.Tutorial)
            ITutorialHand.Current?.Hide();
        else if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
        {
            MVAnalytics.Send("Mission_Cleared_Single", new Dictionary<string, object>
            {
                ["Player_Level"] = LevelProgression.PlayerLevel,
                ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
                ["Mission_Type"] = $"{quest.QuestId}",
                ["Currency_Earned"] = quest.RewardAmount,
                ["Currency_Type"] = $"{quest.Reward}",
                ["Total_Missions_Cleared"] = QuestManager.TotalQuestsFinished,
            });
        }
    }
}
