using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>How quests are shown in the list and in the notice.</summary>
public static class QuestLook
{
    private static readonly PerRun<Signal<QuestHint>> hintAsked = new(static () => new Signal<QuestHint>());

    /// <summary>Raised when the player asks where a quest can be done. Whoever owns the buttons answers.</summary>
    public static Signal<QuestHint> HintAsked => hintAsked.Value;

    /// <summary>How often it was done since it became active, never more than is asked for.</summary>
    internal static int Progress(QuestData quest) =>
        QuestManager.GetActiveQuest(quest.QuestId) is { } active
            ? Math.Clamp(QuestManager.GetTrackedQuest(quest.QuestId).AllTimeProgress - active.ProgressOnStart, 0, quest.Goal)
            : 0;

    internal static Control Picture(QuestData quest, SKColor tint, float size) =>
        new Well(tint, new Icon(quest.Icon, size * 0.66f) { Place = Place.Middle() }) { Width = size, Height = size, Padding = 0 };

    internal static Control Reward(QuestData quest, float size) => quest.Prize is MoneyPrize money
        ? new Price(money.Icon, money.Amount, size)
        : new Stack { Height = size * 1.6f, Children = { new Icon(quest.Prize.Icon, size * 1.6f) { Place = Place.Middle() } } };
}
