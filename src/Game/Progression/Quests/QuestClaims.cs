using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Hands out what quests pay. All of it is in the save before anything flies or opens.</summary>
public static class QuestClaims
{
    private static readonly PerRun<Signal<Quest>> claimed = new(static () => new Signal<Quest>());

    public static Signal<Quest> Claimed => claimed.Value;

    /// <summary>Whether the quest could be claimed. It pays once, however often it is asked.</summary>
    /// <param name="from">Where money sets off, in the house's space. Without it nothing flies, and nothing opens.</param>
    public static bool Claim(QuestData quest, Vector2? from)
    {
        if (!QuestManager.IsActiveQuestComplete(quest.QuestId))
            return false;
        QuestManager.FinishActiveQuest(quest.QuestId);
        quest.Prize.Give(from);
        LevelProgression.AddExperience(quest.QuestId == Quest.TutorialQuest_BuyClothes
            ? LevelProgression.TargetExperience - LevelProgression.PlayerExperience
            : quest.ExperienceGained);
        Claimed.Raise(quest.QuestId);
        MarivelGameManager.CheckActiveQuestsStatus();
        Report(quest);
        return true;
    }

    /// <summary>Pays whatever was earned and never claimed, before other quests take its place.</summary>
    internal static void ClaimRest()
    {
        var daily = QuestManager.GetActiveQuests()
            .Select(static active => QuestDatabase.GetQuestById(active.QuestId)!)
            .Where(static quest => quest.Type != QuestType.Tutorial)
            .ToList();
        foreach (var quest in daily)
            Claim(quest, from: null);
        if (daily.Count > 0)
            QuestBonus.Claim(from: null);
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
