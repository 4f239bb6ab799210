using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Counts everything that quests ask for, and keeps the quests of the day.</summary>
public static class QuestManager
{
    private static readonly PersistentVariable<TrackedQuestsData> tracked = new("55b5d14c-a040-4688-b69f-983cd55e35a8", "Quests", "TrackedQuests");
    private static readonly PersistentVariable<int> totalFinished = new("a3ab1c68-1a0a-4dc3-bf80-6b4d3bc77013", "Quests", "TotalQuestsFinished");
    private static readonly PerRun<Signal<Quest>> onQuestComplete = new(() => new Signal<Quest>());
    private static readonly PerRun<Signal<Quest>> onQuestProgressed = new(() => new Signal<Quest>());

    /// <summary>One of the day's quests waits to be claimed.</summary>
    public static Signal<Quest> OnQuestComplete => onQuestComplete.Value;

    /// <summary>One of the day's quests that was not claimed yet came on.</summary>
    public static Signal<Quest> OnQuestProgressed => onQuestProgressed.Value;

    public static int TotalQuestsFinished
    {
        get => totalFinished.Value;
        set => totalFinished.Value = value;
    }

    /// <summary>A copy: what is changed in it counts once it is written back.</summary>
    public static TrackedQuestsData TrackedQuests
    {
        get
        {
            var saved = SavedRecord.Read<TrackedQuestsData>(tracked.Collection, tracked.Name);
            var state = new TrackedQuestsData(saved?.ActiveQuests ?? [], saved?.AllQuests ?? []);
            state.ActiveQuests.RemoveAll(static quest => QuestDatabase.GetQuestById(quest.QuestId) is null);
            return state;
        }
        private set => tracked.Value = value;
    }

    /// <summary>Whether one of the day's quests waits to be claimed.</summary>
    public static bool IsAnyWaiting => FindWaiting() is not null;

    /// <summary>Everything that may count for a quest is reported here, whether one asks for it today or not.</summary>
    public static void UpdateQuestProgress(Quest questToUpdate, int progressToAdd = 1)
    {
        var state = TrackedQuests;
        state.IncreaseProgress(questToUpdate, progressToAdd);
        TrackedQuests = state;
        if (state.IsQuestComplete(questToUpdate))
            Complete(questToUpdate);
        if (state.GetActiveQuest(questToUpdate) is { IsRedeemed: false })
            OnQuestProgressed.Raise(questToUpdate);
    }

    /// <summary>Sets how often something was done in all.</summary>
    public static void OverrideQuestProgress(Quest questToUpdate, int progressToSet)
    {
        var state = TrackedQuests;
        state.SetProgress(questToUpdate, progressToSet);
        TrackedQuests = state;
        if (state.IsQuestComplete(questToUpdate))
            Complete(questToUpdate);
        else
            OnQuestProgressed.Raise(questToUpdate);
    }

    public static List<ActiveQuest> GetActiveQuests() => TrackedQuests.ActiveQuests;

    public static ActiveQuest? GetActiveQuest(Quest questId) => TrackedQuests.GetActiveQuest(questId);

    public static TrackedQuest GetTrackedQuest(Quest questToCheck) => TrackedQuests.GetQuest(questToCheck);

    public static bool IsActiveQuestComplete(Quest questId) => TrackedQuests.IsQuestComplete(questId);

    public static bool AreActiveQuestsRedeemed() => GetActiveQuests().TrueForAll(static quest => quest.IsRedeemed);

    /// <summary>Announces again what waits to be claimed, the first quest only.</summary>
    public static void CheckActiveQuestsStatus()
    {
        if (FindWaiting() is { } waiting)
            OnQuestComplete.Raise(waiting.QuestId);
    }

    /// <summary>The reward was claimed. The quest stays listed until the next ones come, unless it is removed.</summary>
    public static void FinishActiveQuest(Quest questToFinish, bool removeFromActiveQuests = false)
    {
        var state = TrackedQuests;
        var index = state.ActiveQuests.FindIndex(quest => quest.QuestId == questToFinish);
        if (index < 0)
            return;
        state.ActiveQuests[index] = state.ActiveQuests[index] with { IsRedeemed = true };
        if (removeFromActiveQuests)
            state.ActiveQuests.RemoveAt(index);
        TrackedQuests = state;
    }

    /// <summary>Replaces the quests by others, all in all <paramref name="amount"/>.</summary>
    /// <param name="questsToPreserve">Go on as they stand.</param>
    public static void StartNewActiveQuests(int amount, IReadOnlyCollection<Quest>? questsToPreserve = null, IEnumerable<QuestData>? questsToExclude = null)
    {
        var state = TrackedQuests;
        var kept = (questsToPreserve ?? []).Select(quest => state.GetActiveQuest(quest) ?? Fresh(state, quest));
        var drawn = QuestDatabase.GetRandomQuests(amount - (questsToPreserve?.Count ?? 0), questsToExclude).Select(quest => Fresh(state, quest.QuestId));
        TrackedQuests = state with { ActiveQuests = [.. kept, .. drawn] };
    }

    public static void StartCustomActiveQuests(IEnumerable<Quest> questsToStart)
    {
        var state = TrackedQuests;
        TrackedQuests = state with { ActiveQuests = [.. questsToStart.Select(quest => Fresh(state, quest))] };
    }

    private static ActiveQuest? FindWaiting()
    {
        var state = TrackedQuests;
        return state.ActiveQuests.Find(quest => !quest.IsRedeemed && state.IsQuestComplete(quest));
    }

    private static ActiveQuest Fresh(TrackedQuestsData state, Quest quest) => new(quest, state.GetQuest(quest).AllTimeProgress);

    private static void Complete(Quest quest)
    {
        TotalQuestsFinished++;
        OnQuestComplete.Raise(quest);
    }
}
