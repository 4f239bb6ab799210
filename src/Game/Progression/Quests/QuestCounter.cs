using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Counts what the player does for the quests.</summary>
internal sealed class QuestCounter : Component
{
    protected override void OnEnable() => Deeds.Done.Add(Count);

    protected override void OnDisable() => Deeds.Done.Remove(Count);

    private static void Count(Quest deed) => QuestManager.UpdateQuestProgress(deed);
}

internal sealed class QuestPart() : ScenePart(static () => new SceneObject("Quests").With(new QuestCounter()));

public static class QuestAccess
{
    extension(WispBalanceManager balance)
    {
        /// <summary>The quests as rows of numbers, by name. They follow from the quests themselves.</summary>
        public IReadOnlyDictionary<string, QuestInfoDefinition> QuestInfo => QuestDatabase.AllQuests.ToDictionary(
            static quest => quest.QuestId.Name,
            static quest => new QuestInfoDefinition(
                quest.Type.Name, quest.Goal, quest.ExperienceGained, quest.RewardAmount, quest.Reward.ToString(), 1, quest.Hint.ToString()));
    }
}
