using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Tests.Progression;

public sealed class QuestTests
{
    private readonly List<string> told = [];

    [Fact]
    public void A_quest_counts_from_the_day_it_was_drawn()
    {
        using var play = Listening();
        play.Do(() =>
        {
            QuestManager.UpdateQuestProgress(Quest.TalkToPet, 7);
            QuestManager.StartCustomActiveQuests([Quest.TalkToPet]);
            Assert.Empty(told);

            QuestManager.UpdateQuestProgress(Quest.TalkToPet, 2);
            Assert.False(QuestManager.IsActiveQuestComplete(Quest.TalkToPet));
            QuestManager.UpdateQuestProgress(Quest.TalkToPet);
            Assert.True(QuestManager.IsActiveQuestComplete(Quest.TalkToPet));
            Assert.Equal((10, 1), (QuestManager.GetTrackedQuest(Quest.TalkToPet).AllTimeProgress, QuestManager.TotalQuestsFinished));
            Assert.Equal(["TalkToPet on", "TalkToPet done", "TalkToPet on"], told);

            // What is done beyond the goal counts again until the reward is claimed.
            QuestManager.UpdateQuestProgress(Quest.TalkToPet);
            Assert.Equal((5, 2), (told.Count, QuestManager.TotalQuestsFinished));

            QuestManager.FinishActiveQuest(Quest.TalkToPet);
            QuestManager.UpdateQuestProgress(Quest.TalkToPet);
            Assert.Equal(5, told.Count);
            Assert.True(QuestManager.AreActiveQuestsRedeemed());
        });
    }

    [Fact]
    public void What_waits_to_be_claimed_is_announced_again_after_a_restart()
    {
        using var play = Listening();
        play.Do(() => QuestManager.StartCustomActiveQuests([Quest.TakePicture, Quest.ChangeFloor]));
        play.Do(() => QuestManager.UpdateQuestProgress(Quest.ChangeFloor));
        play.Leave("restart");
        Listen(play);
        told.Clear();
        play.Do(QuestManager.CheckActiveQuestsStatus);
        Assert.Equal(["ChangeFloor done"], told);
    }

    [Fact]
    public void Each_day_brings_quests_once_also_when_testers_skip_hours()
    {
        using var play = new Play(at: "2024-03-05 10:00");
        var days = 0;
        play.Do(() => QuestRenewal.Renewed.Add(() => days++));
        foreach (var (hours, expected) in new[] { (0, 1), (13, 1), (15, 2), (16, 2), (37, 2), (39, 3) })
        {
            play.Do(() => NTimeManager.OverwrittenTime = TimeSpan.FromHours(hours));
            play.Do(QuestRenewal.CheckQuestTimer);
            Assert.Equal(expected, days);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nobody_is_asked_to_put_up_a_wallpaper_they_do_not_have(int rooms)
    {
        using var play = new Play(MarivelProgram.Start);
        // Of the one on the wall a second roll is no other, whatever another room has.
        play.Do(() =>
        {
            var own = MarivelGameManager.RoomSavedData!.Layouts[0];
            foreach (var material in own.Items().OfType<MaterialItemData>())
                material.GetInventoryItem().AddPersistent(1);
            var others = WispItemsDatabase.Sets.SelectMany(static set => set.ShowRoomList).Skip(1).Take(rooms - 1);
            MarivelGameManager.RoomSavedData = new NRoomsData { Layouts = [own, .. others.Select(static room => room.Layout)] };
        });
        for (var reload = 0; reload < 20; reload++)
        {
            play.Do(QuestRenewal.Reload);
            Assert.DoesNotContain(play.Ask(QuestManager.GetActiveQuests), static quest => quest.QuestId == Quest.ChangeWallpaper || quest.QuestId == Quest.ChangeFloor);
        }
    }

    [Theory]
    [InlineData(23, false)]
    [InlineData(24, true)]
    public void Nobody_is_asked_to_find_more_outside_than_there_is_on_the_first_day(int hours, bool isAsked)
    {
        using var play = new Play();
        play.Do(() => MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddHours(-hours));
        var asked = false;
        for (var reload = 0; reload < 20; reload++)
        {
            play.Do(QuestRenewal.Reload);
            asked |= play.Ask(static () => QuestManager.GetActiveQuest(Quest.CleanTrash) is not null);
        }
        Assert.Equal(isAsked, asked);
    }

    [Fact]
    public void Whoever_pays_for_other_quests_begins_none_of_the_last_anew()
    {
        using var play = new Play();
        for (var reload = 0; reload < 20; reload++)
        {
            var last = Quests();
            play.Do(QuestRenewal.Reload);
            Assert.Equal((3, 0), (Quests().Count, Quests().Intersect(last).Count()));
        }

        List<Quest> Quests() => play.Ask(static () => QuestManager.GetActiveQuests().ConvertAll(static quest => quest.QuestId));
    }

    [Fact]
    public void New_quests_are_all_different_and_keep_those_that_are_preserved()
    {
        using var play = new Play();
        play.Do(() =>
        {
            QuestManager.StartNewActiveQuests(3);
            Assert.Equal(3, QuestManager.GetActiveQuests().Select(quest => quest.QuestId.ID).Distinct().Count());

            QuestManager.StartCustomActiveQuests([Quest.ChangeHair]);
            QuestManager.FinishActiveQuest(Quest.ChangeHair);
            QuestManager.StartNewActiveQuests(3, [Quest.ChangeHair], [QuestDatabase.GetQuestById(Quest.ChangeHair)!]);
            var active = QuestManager.GetActiveQuests();
            Assert.Equal((3, Quest.ChangeHair, true), (active.Count, active[0].QuestId, active[0].IsRedeemed));
            Assert.Equal(12, QuestDatabase.GetRandomQuests(100).Count);
        });
    }

    /// <summary>The form in which quests are saved is fixed; one that the game no longer has must not break the list.</summary>
    [Fact]
    public void Saved_quests_are_read_and_those_without_a_row_are_dropped()
    {
        using var play = new Play();
        const string saved =
            """{"activeQuests":[{"questId":{"id":5},"progressOnStart":2,"isRedeemed":true},{"questId":{"id":77},"progressOnStart":0,"isRedeemed":false}],"allQuests":[{"questId":{"id":5},"allTimeProgress":4},{"questId":{"id":77},"allTimeProgress":1}]}""";
        play.Do(() =>
        {
            SaveManager.GetPersistentVariableBase("Quests", "TrackedQuests")!.Value = saved;
            Assert.Equal([new ActiveQuest(Quest.TakePicture, 2, true)], QuestManager.GetActiveQuests());
            QuestManager.UpdateQuestProgress(Quest.TakePicture);
            Assert.Equal(
                """{"activeQuests":[{"questId":{"id":5},"progressOnStart":2,"isRedeemed":true}],"allQuests":[{"questId":{"id":5},"allTimeProgress":5},{"questId":{"id":77},"allTimeProgress":1}]}""",
                SaveManager.GetPersistentVariableBase("Quests", "TrackedQuests")!.Value);
        });
    }

    private Play Listening()
    {
        var play = new Play();
        Listen(play);
        return play;
    }

    private void Listen(Play play) => play.Do(() =>
    {
        QuestManager.OnQuestComplete.Add(quest => told.Add(quest.Name + " done"));
        QuestManager.OnQuestProgressed.Add(quest => told.Add(quest.Name + " on"));
    });
}
