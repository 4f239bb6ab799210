using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Brings new quests every day.</summary>
public static class QuestRenewal
{
    private const int QuestsOfADay = 3;

    private static readonly PersistentVariable<DateTime> nextQuestsReload = PersistentVariable.Of("Dates", "NextQuestsReload", default(DateTime));
    private static readonly PerRun<Signal> renewed = new(static () => new Signal());

    /// <summary>Raised when the last day's quests are gone.</summary>
    public static Signal Renewed => renewed.Value;

    /// <summary>When the next ones come.</summary>
    public static DateTime Next => nextQuestsReload.Value;

    private static TimeSpan Period => TimeSpan.FromHours(MarivelGameManager.BalanceManager.GeneralTimers["Quests_DailyMissions"].WaitHours);

    /// <summary>Brings the day's new quests when their time has come.</summary>
    public static void CheckQuestTimer()
    {
        if (!NTimeManager.IsDue(nextQuestsReload.Value, Period))
        {
            QuestManager.CheckActiveQuestsStatus();
            return;
        }
        QuestBonus.IsRedeemed = false;
        var next = NTimeManager.CurrentTime.Date + Period - TimeSpan.FromSeconds(1);
        // In the day's last second it would be the same moment again.
        nextQuestsReload.Value = next > NTimeManager.CurrentTime ? next : next.AddDays(1);
        QuestManager.StartNewActiveQuests(QuestsOfADay, questsToExclude: OutOfReach());
        Renewed.Raise();
    }

    /// <summary>Brings other quests at once.</summary>
    public static void Reload()
    {
        nextQuestsReload.Value = default;
        CheckQuestTimer();
    }

    /// <summary>Nobody is asked to put up a wallpaper who has none but the one on the wall.</summary>
    private static IEnumerable<QuestData> OutOfReach()
    {
        var spare = WispItemsDatabase.GetAllItemsOfType<MaterialItemData>().Where(static each => UserInventoryController.GetItem(each.Guid) is { Left: > 0 }).Select(static each => each.Type).ToHashSet();
        return
            from quest in QuestDatabase.AllQuests
            where (quest.QuestId == Quest.ChangeWallpaper && !spare.Contains(MaterialType.Wallpaper)) || (quest.QuestId == Quest.ChangeFloor && !spare.Contains(MaterialType.Floor))
            select quest;
    }

    extension(MarivelGameManager)
    {
        /// <summary>Counts a day whose quests are all done.</summary>
        public static void CheckActiveQuestsStatus()
        {
            if (!QuestManager.AreActiveQuestsRedeemed() || !TutorialManager.Finished(TutorialKeys.TutorialEnded))
                return;
            MVAnalytics.Send("Missions_Cleared_Daily", new Dictionary<string, object>
            {
                ["Player_Level"] = LevelProgression.PlayerLevel,
                ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
            });
        }
    }
}
