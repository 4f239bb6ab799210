using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>All quests that are authored, one for each thing that can be asked for.</summary>
public static class QuestDatabase
{
    public static IReadOnlyList<QuestData> AllQuests => Assets.Load<List<QuestData>>("Data/Quests") ?? [];

    public static QuestData? GetQuestById(Quest questId) => AllQuests.FirstOrDefault(quest => quest.QuestId == questId);

    /// <summary>Draws different quests for a day; fewer where there are not as many.</summary>
    public static List<QuestData> GetRandomQuests(int amount, IEnumerable<QuestData>? questsToExclude = null)
    {
        var candidates = AllQuests.Where(static quest => quest.Type == QuestType.Repeatable).Except(questsToExclude ?? []).ToArray();
        if (amount > 0)
            Device.Current.Random.Shuffle(candidates);
        return [.. candidates.Take(amount)];
    }
}
