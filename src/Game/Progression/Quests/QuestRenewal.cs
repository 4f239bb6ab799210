using Marivel.Game.House;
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
    public static DateTime Next => Wait.Next;

    private static DayWait Wait => new(() => nextQuestsReload.Value, Keep, MarivelGameManager.BalanceManager.GeneralTimers["Quests_DailyMissions"].WaitHours / 24);

    /// <summary>Brings the day's new quests when their time has come.</summary>
    public static void CheckQuestTimer()
    {
        if (Wait.IsOver)
            Reload();
        else
            QuestManager.CheckActiveQuestsStatus();
    }

    /// <summary>Brings other quests at once. None of the last comes again, or whoever pays for others would only lose what they have done of it.</summary>
    public static void Reload()
    {
        QuestClaims.ClaimRest();
        var last = QuestManager.GetActiveQuests().Select(static quest => QuestDatabase.GetQuestById(quest.QuestId)!);
        QuestBonus.IsRedeemed = false;
        Wait.Begin();
        QuestManager.StartNewActiveQuests(QuestsOfADay, questsToExclude: OutOfReach().Concat(last));
        Renewed.Raise();
    }

    /// <summary>They come a second before midnight. In the day's last second that would be now again.</summary>
    private static void Keep(DateTime midnight)
    {
        var next = midnight.AddSeconds(-1);
        nextQuestsReload.Value = next > NTimeManager.CurrentTime ? next : next.AddDays(1);
    }

    /// <summary>Nobody is asked to put up a wallpaper who has none but those on the walls, or to find more in a spotless street than there is.</summary>
    private static IEnumerable<QuestData> OutOfReach()
    {
        var rooms = MarivelGameManager.RoomSavedData?.Layouts ?? [];
        var spare = WispItemsDatabase.GetAllItemsOfType<MaterialItemData>()
            .Where(each => UserInventoryController.GetItem(each.Guid) is { Left: > 0 } && !rooms.Exists(room => room.Items().Contains(each)))
            .Select(static each => each.Type)
            .ToHashSet();
        return
            from quest in QuestDatabase.AllQuests
            where (quest.QuestId == Quest.ChangeWallpaper && !spare.Contains(MaterialType.Wallpaper))
                || (quest.QuestId == Quest.ChangeFloor && !spare.Contains(MaterialType.Floor))
                || (quest.QuestId == Quest.CleanTrash && WispActivitiesLoader.IsStreetSpotless)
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
