using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>One of the day's quests.</summary>
/// <param name="ProgressOnStart">How often it had been done before.</param>
/// <param name="IsRedeemed">Whether its reward was claimed.</param>
public sealed record ActiveQuest(Quest QuestId, int ProgressOnStart, bool IsRedeemed = false);

/// <summary>How often something was done in the player's whole life.</summary>
public sealed record TrackedQuest(Quest QuestId, int AllTimeProgress);

/// <summary>Everything that is saved about quests.</summary>
public sealed record TrackedQuestsData(List<ActiveQuest> ActiveQuests, List<TrackedQuest> AllQuests)
{
    public void IncreaseProgress(Quest quest, int progressToAdd) => SetProgress(quest, GetQuest(quest).AllTimeProgress + progressToAdd);

    public void SetProgress(Quest quest, int progressToSet)
    {
        var index = AllQuests.FindIndex(each => each.QuestId == quest);
        if (index < 0)
            AllQuests.Add(new TrackedQuest(quest, progressToSet));
        else
            AllQuests[index] = new TrackedQuest(quest, progressToSet);
    }

    public TrackedQuest GetQuest(Quest quest) => AllQuests.Find(each => each.QuestId == quest) ?? new TrackedQuest(quest, 0);

    public ActiveQuest? GetActiveQuest(Quest quest) => ActiveQuests.Find(each => each.QuestId == quest);

    /// <summary>Whether its goal was reached since it became active, claimed or not.</summary>
    public bool IsQuestComplete(ActiveQuest active) =>
        QuestDatabase.GetQuestById(active.QuestId) is { } quest && GetQuest(active.QuestId).AllTimeProgress - active.ProgressOnStart >= quest.Goal;

    /// <summary>Whether it waits to be claimed.</summary>
    public bool IsQuestComplete(Quest quest) => GetActiveQuest(quest) is { IsRedeemed: false } active && IsQuestComplete(active);
}
