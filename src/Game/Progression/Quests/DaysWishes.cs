using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>What the day's quests still ask for.</summary>
internal sealed class DaysWishes : Wishes
{
    protected override bool IsOpen(Quest quest) => QuestManager.GetActiveQuest(quest) is { IsRedeemed: false } && !QuestManager.IsActiveQuestComplete(quest);
}
