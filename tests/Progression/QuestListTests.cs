using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Shell;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class QuestListTests
{
    [Fact]
    public void An_open_list_gets_new_quests_once_a_day()
    {
        using var game = Begin("2024-03-05 23:59:40");
        Assert.Equal((3, new TimeSpan(23, 59, 59)), game.Ask(static () => (QuestManager.GetActiveQuests().Distinct().Count(), QuestRenewal.Next.TimeOfDay)));
        var days = 0;
        game.Do(() => QuestRenewal.Renewed.Add(() => days++));
        game.Click("Hud_Quests");
        game.WaitFor(static () => NTimeManager.CurrentTime.Day == 6, 30);
        var drawn = game.Ask(Names);
        game.Pass(5);
        Assert.Equal((1, drawn, new DateTime(2024, 3, 6, 23, 59, 59)), (days, game.Ask(Names), game.Ask(static () => QuestRenewal.Next)));
        Assert.Equal(3, game.Ask(static () => Scenes.FindAll<QuestContainer>().Count));
    }

    [Fact]
    public void A_list_that_something_covered_at_midnight_shows_the_new_quests()
    {
        using var game = Begin("2024-03-05 23:59:40");
        game.Click("Hud_Quests");
        game.Click("QuestLevel");
        game.Pass(25);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(game.Ask(Names), game.Ask(static () => string.Join(' ', Scenes.FindAll<QuestContainer>().Select(static row => row.Name))));
        Assert.Contains("23h", game.Ask(static () => Scenes.Find<QuestsPopup>()!.DisplayTimer.Label.Text));
    }

    [Fact]
    public void Rewards_are_in_the_save_as_they_are_claimed_and_the_last_one_wakes_the_bonus()
    {
        using var game = Begin();
        game.Do(static () => Complete(Quest.TakePicture, Quest.PlaceFurniture, Quest.RemoveFurniture));
        var (coins, owned) = game.Ask(static () => (UICurrencyController.RaraCoins, AllPieces()));
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        game.Picture("quests");
        game.Click("Quest_Claim");
        game.Click("Quest_Claim");
        Assert.Equal(coins + 240, game.Ask(static () => UICurrencyController.RaraCoins));
        using var later = Play.From(game.Save(), at: "2024-03-05 10:00");
        later.WaitFor("TopBar");
        later.Pass(4);
        Assert.Equal((coins + 240, owned), later.Ask(static () => (UICurrencyController.RaraCoins, AllPieces())));

        later.Do(static () => Zell.PopUp.CloseAll());
        later.WaitUntilQuiet();
        later.Click("Hud_Quests");
        later.Click("Quest_Claim");
        later.Pass(2);
        later.Click("Later");
        later.WaitFor(static () => Zell.PopUp.Top is QuestsPopup, 3);
        Assert.Equal(owned + 1, later.Ask(AllPieces));
        later.Pass(1);
        later.Picture("quests-done");
        // It hops for as long as one needs to see that, and then rests.
        Assert.InRange(Enumerable.Range(0, 66).Count(_ => BonusHops()), 11, 14);
        later.Click("ClaimBonus");
        later.Pass(2);
        Assert.Equal((coins + 490, false), later.Ask(static () => (UICurrencyController.RaraCoins, QuestBonus.IsReady)));
        Assert.False(later.Ask(static () => QuestBonus.Claim(default)));

        bool BonusHops()
        {
            later.Frame();
            return later.Ask(static () => Scenes.Find<BonusBox>()!.Find<Thing>()!.Position.Y < -1);
        }
    }

    /// <summary>Two pay coins, one a piece, and all of them the bonus.</summary>
    [Theory]
    [InlineData("midnight")]
    [InlineData("restart")]
    [InlineData("others")]
    public void What_was_done_and_never_claimed_is_paid_when_other_quests_come(string way)
    {
        using var game = Begin();
        game.Do(static () => Complete(Quest.TakePicture, Quest.PlaceFurniture, Quest.RemoveFurniture));
        var before = game.Ask(Owned);
        if (way == "others")
            game.Do(QuestRenewal.Reload);
        else if (way == "midnight")
            game.Clock.Pass(15 * 3600);
        using var later = way == "restart" ? Play.From(game.Save(), at: "2024-03-07 10:00") : null;
        var now = later ?? game;
        now.WaitFor(() => !Names().Contains(nameof(Quest.TakePicture)) || QuestManager.GetActiveQuests().TrueForAll(static quest => !quest.IsRedeemed), 20);
        now.WaitFor(() => Owned().Pieces > before.Pieces, 5);
        Assert.Equal(
            (before.Coins + 490, before.Pieces + 1, before.New + 1, true),
            (now.Ask(Owned).Coins, now.Ask(Owned).Pieces, now.Ask(Owned).New, now.Ask(Owned).Experience > before.Experience));
        now.Do(QuestRenewal.Reload);
        Assert.Equal(before.Coins + 490, now.Ask(Owned).Coins);

        static (int Coins, int Pieces, int New, int Experience) Owned() =>
            (UICurrencyController.RaraCoins, AllPieces(), WispItemsDatabase.GetAllItems().Count(static item => item.IsNew), LevelProgression.PlayerExperience);
    }

    /// <summary>Whoever has done two of three begins anew with the bonus, and reads that before they pay.</summary>
    [Fact]
    public void Other_quests_can_be_had_for_Zirivova()
    {
        using var game = Begin();
        game.Do(static () => Complete(Quest.TakePicture));
        game.Do(static () => UICurrencyController.Dollars = 5);
        game.Click("Hud_Quests");
        game.Click("Reload");
        game.WaitFor("Quest_ReloadLoss");
        game.Picture("quests-others");
        game.Click("Pay");
        game.WaitUntilQuiet();
        Assert.Equal((0, 3, true), game.Ask(static () => (UICurrencyController.Dollars, Scenes.FindAll<QuestContainer>().Count, Zell.PopUp.Top is QuestsPopup)));
    }

    [Fact]
    public void Two_fingers_on_the_button_for_other_quests_are_asked_once()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 10);
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            var button = ((Control)Scenes.FindByName("Reload")!).OnScreen;
            foreach (var finger in new[] { 0, 1 })
                Pointer.Press(new(button.MidX + 20 * finger, button.MidY), finger);
            foreach (var finger in new[] { 0, 1 })
                Pointer.Release(new(button.MidX + 20 * finger, button.MidY), finger);
        });
        game.Pass(1);
        game.Click("Pay");
        game.WaitUntilQuiet();
        Assert.Equal((5, true), game.Ask(static () => (UICurrencyController.Dollars, Zell.PopUp.Top is QuestsPopup)));
    }

    [Fact]
    public void Nobody_pays_for_quests_that_midnight_has_just_brought()
    {
        using var game = Begin("2024-03-05 23:59:40");
        game.Do(static () => UICurrencyController.Dollars = 5);
        game.Click("Hud_Quests");
        game.Click("Reload");
        game.WaitUntilQuiet();
        game.WaitFor(static () => QuestRenewal.Next.Day == 6, 30);
        game.Pass(1);
        Assert.Equal((5, true), game.Ask(static () => (UICurrencyController.Dollars, Zell.PopUp.Top is QuestsPopup)));
    }

    [Fact]
    public void What_was_furnished_is_told_once_when_the_window_has_closed()
    {
        using var game = Begin();
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.PlaceFurniture, Quest.TakePicture]));
        game.Do(static () => WispItemsDatabase.GetAllItems().First(static item => item.DataName == "honey-first-chair").GetInventoryItem().AddPersistent(3));
        game.Click("Hud_Decorate");
        game.Pass(1);
        game.Click("EmptyRoom");
        game.Click("Yes");
        for (var piece = 0; piece < 3; piece++)
        {
            game.Pass(1);
            game.Click("Item");
        }
        game.Pass(3);
        Assert.Null(game.Ask(Notice));
        game.Click("Edit_Done");
        game.Pass(2.5);
        game.Picture("quest-notice");
        Assert.Equal("3 / 4", game.Ask(Notice));
        game.Pass(6);
        Assert.Null(game.Ask(Notice));

        // Completed ones wait to be claimed.
        game.Do(static () => Deeds.Done.Raise(Quest.PlaceFurniture));
        game.Pass(10);
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        game.Click("ClaimNotice");
        game.Pass(2);
        Assert.Equal((coins + 120, false), game.Ask(static () => (UICurrencyController.RaraCoins, QuestManager.IsActiveQuestComplete(Quest.PlaceFurniture))));
        Assert.Null(game.Ask(static () => QuestNotificationManager.ClaimQuestButton));
    }

    [Fact]
    public void Whoever_claims_a_quest_in_its_notice_can_still_read_what_it_was()
    {
        using var game = Begin();
        game.Do(static () => Complete(Quest.BuyFurniture));
        game.Pass(4);
        var before = game.Ask(Words);
        game.Click("ClaimNotice");
        game.Pass(0.3);
        Assert.Equal(before, game.Ask(Words));

        static SKRect Words() => ((Control)Scenes.FindByName("QuestNotice")!).FindAll<Label>().Find(static label => label.Key == "Quest_BuyFurniture")!.OnScreen;
    }

    [Fact]
    public void Several_finished_quests_are_told_one_after_the_other_and_their_dot_waits_for_the_last()
    {
        using var game = Begin();
        game.Do(static () => Complete(Quest.TakePicture, Quest.ChangeHair));
        game.Pass(10);
        game.Click("ClaimNotice");
        game.Pass(4);
        Assert.True(HasDot());
        game.Click("ClaimNotice");
        Assert.False(HasDot());
        Assert.All(game.Ask(QuestManager.GetActiveQuests), static quest => Assert.True(quest.IsRedeemed));

        bool HasDot() => game.Ask(static () => MarivelGameManager.BottomController.TaskListPin.NotificationIcon!.Active);
    }

    [Fact]
    public void A_finished_quest_waits_to_be_claimed_right_after_another()
    {
        using var game = Begin();
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.TakePicture, Quest.ChangeHair]));
        game.Do(static () => Deeds.Done.Raise(Quest.TakePicture));
        game.WaitFor(static () => Notice() is not null, 5);
        game.Do(static () => Deeds.Done.Raise(Quest.TakePicture));
        game.Click("QuestNotice");
        game.Do(static () => Deeds.Done.Raise(Quest.ChangeHair));
        game.Pass(10);
        game.Click("ClaimNotice");
        Assert.All(game.Ask(QuestManager.GetActiveQuests), static quest => Assert.True(quest.IsRedeemed));
    }

    [Fact]
    public void Go_leads_home_to_the_button_that_is_meant()
    {
        using var game = Begin();
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.ChangeHair]));
        game.Click("Hud_Quests");
        game.Click("Quest_Go");
        game.WaitFor(static () => Scenes.Find<MarivelTutorialController>()!.IsSeen, 3);
        Assert.Same(game.Ask(static () => Scenes.FindByName("Hud_Closet")), game.Ask(static () => Scenes.Find<MarivelTutorialController>()!.Shown!.Targets[0]));
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    private static Play Begin(string at = "2024-03-05 09:00")
    {
        var game = Home.Of(4, at);
        game.WaitFor("TopBar");
        game.Pass(3);
        return game;
    }

    private static void Complete(params Quest[] quests)
    {
        QuestManager.StartCustomActiveQuests(quests);
        foreach (var quest in quests)
            QuestManager.UpdateQuestProgress(quest, 9);
    }

    private static string Names() => string.Join(' ', QuestManager.GetActiveQuests().Select(static quest => quest.QuestId.Name));

    /// <summary>How far the quest is that the notice tells of; null while none is seen.</summary>
    private static string? Notice() => Scenes.FindByName("QuestNotice") is Control { OnScreen.Left: >= 0 } notice
        ? notice.FindAll<Label>().Find(static label => label.Text.Contains('/'))?.Text
        : null;

    private static int AllPieces() => WispItemsDatabase.GetAllItems().Sum(static item => item.GetUserInventoryTotal());
}
