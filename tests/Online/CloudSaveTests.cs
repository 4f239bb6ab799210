using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.Dates;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

/// <summary>Two machines and one account, with the real server between them.</summary>
public sealed class CloudSaveTests(FileServer shared)
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);
    private readonly TestServer server = shared.Server;

    [Fact]
    public void Who_signs_up_and_leaves_at_once_has_a_home_in_the_cloud()
    {
        using var here = new Machine(server.Address, coins: 1234);
        here.SignUp();
        here.Restart();
        Assert.Null(here.Question);
        Assert.Equal(1234, here.Stored().Number(LocalData.Coins));
    }

    /// <param name="looksAway">To another window first, and all that was saved by then is sent.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_name_that_was_being_typed_when_the_game_was_closed_is_in_the_cloud(bool looksAway)
    {
        using var here = Machine.SignedUp(server.Address);
        here.Game.Click("Hud_Closet");
        here.Game.WaitUntilQuiet();
        here.Game.Click("PersonName");
        here.Game.Type("Ana");
        if (looksAway)
        {
            here.Game.Leave("focus");
            here.Settle();
        }
        here.Restart();
        Assert.Contains("Ana", here.Stored().SaveManagerData, StringComparison.Ordinal);
    }

    [Fact]
    public void The_photo_of_an_evening_is_in_the_cloud_though_the_game_was_closed_before_it_had_come()
    {
        using var here = Machine.SignedUp(server.Address);
        here.Game.GoToDate("CornerCafe");
        here.Game.HearOut();
        here.Game.Do(static () => CloudLink.IsPlayed = true);
        here.Game.Device.Atlas.LoadsAtOnce = false;
        here.Restart();
        Assert.Contains("CUSTOMMOMENT", here.Stored().SaveManagerData, StringComparison.Ordinal);
    }

    [Fact]
    public void A_reward_that_was_only_taken_from_its_notice_is_in_the_cloud()
    {
        using var here = Machine.SignedUp(server.Address);
        here.Game.Do(static () =>
        {
            QuestManager.StartCustomActiveQuests([Quest.TakePicture]);
            QuestManager.UpdateQuestProgress(Quest.TakePicture, 9);
            CloudLink.IsPlayed = false;
        });
        here.Game.Click("ClaimNotice");
        here.Restart();
        Assert.Equal((420, 420), (here.Coins, here.Stored().Number(LocalData.Coins)));
    }

    /// <param name="withKey">Its window was closed with a key; otherwise the click that took it has brought the game's window back.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gift_is_in_the_cloud_however_it_was_taken(bool withKey)
    {
        using var here = Machine.SignedUp(server.Address);
        here.Game.Clock.Pass(86400);
        here.Game.Do(static () => Zell.PopUp.Open(DailyRewardPopup.Name));
        here.Game.WaitUntilQuiet();
        here.Game.Click("DailyReward_Title");
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        if (withKey)
            here.Game.Strike(Key.Escape);
        else
        {
            here.Game.Leave("focus");
            here.Game.Return();
            here.Game.Click("Take");
            here.Settle();
        }
        here.Restart();
        Assert.Equal((450, 450), (here.Coins, here.Stored().Number(LocalData.Coins)));
    }

    [Fact]
    public void A_home_that_nobody_played_in_gives_way_to_the_newer_one()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Quit();
        desk.Earn(500);
        desk.Quit();
        laptop.Start();
        Assert.Equal((800, null), (laptop.Coins, laptop.Question));

        laptop.Earn(50);
        laptop.Quit();
        desk.Start();
        Assert.Equal((850, null), (desk.Coins, desk.Question));
    }

    [Fact]
    public void Who_left_a_match_for_their_other_machine_comes_back_to_the_home_they_made_there()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Quit();
        var game = laptop.Game;
        game.Do(static () => MinigamesManager.LaunchMinigame("FlipPancakes"));
        game.WaitFor(static () => Zell.PopUp.Top is { Animating: false });
        game.Strike(Key.Escape);
        game.Pass(1);
        game.Leave("pause");
        laptop.Settle();
        desk.Start();
        desk.Earn(500);
        desk.Quit();
        game.Return();
        laptop.Wait(() => laptop.Coins == 800);
        game.WaitFor("TopBar");
    }

    [Fact]
    public void Who_left_a_date_open_for_their_other_machine_and_closes_it_later_is_asked_nothing()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Quit();
        laptop.Game.GoToDate("CornerCafe");
        laptop.Game.Leave("pause");
        laptop.Settle();
        desk.Start();
        desk.Earn(500);
        desk.Quit();
        laptop.Restart();
        Assert.Equal((800, null), (laptop.Coins, laptop.Question));
    }

    [Fact]
    public void Who_played_elsewhere_while_a_window_stood_open_here_finds_that_home_and_is_asked_nothing()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Earn(500);
        desk.Quit();
        laptop.Game.Pass(150);
        Assert.Equal(300, laptop.Coins);
        laptop.Game.Click(960, 560);
        laptop.Wait(() => laptop.Coins == 800);
        Assert.Null(laptop.Question);
    }

    [Fact]
    public void What_is_touched_first_after_a_rest_is_in_the_cloud()
    {
        using var here = Machine.SignedUp(server.Address);
        here.Game.Pass(150);
        here.Game.Click(960, 560);
        here.Coins += 5;
        here.Game.Leave("focus");
        here.Settle();
        Assert.Equal(305, here.Stored().Number(LocalData.Coins));
    }

    [Fact]
    public void Who_shuts_the_lid_before_the_cloud_has_answered_is_asked_nothing_when_they_come_back_from_elsewhere()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        desk.Quit();
        laptop.Earn(30);
        gate.LosesAnswers = true;
        laptop.Game.Leave("focus");
        laptop.Settle();
        gate.LosesAnswers = false;
        desk.Start();
        desk.Earn(500);
        desk.Quit();
        laptop.Game.Leave("focus");
        laptop.Game.Return();
        laptop.Wait(() => laptop.Coins == 830);
        Assert.Null(laptop.Question);
    }

    /// <param name="begins">They don't wait for the network, but that comes within some seconds.</param>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void Whoever_wakes_their_laptop_finds_the_home_they_made_elsewhere_though_its_network_comes_later(bool wasOpen, bool begins)
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        if (wasOpen)
            laptop.Game.Leave("focus");
        else
            laptop.Quit();
        desk.Earn(500);
        desk.Quit();
        gate.Instead = ("CurrentRevision", "<html>Welcome to our hotel!</html>");
        if (wasOpen)
            laptop.Game.Return();
        else
            laptop.Start();
        laptop.Settle();
        laptop.Game.Pass(1);
        if (begins)
            laptop.Game.Click(960, 560);
        laptop.Game.Pass(begins ? 3 : 40);
        Assert.Equal(300, laptop.Coins);
        gate.Instead = null;
        laptop.Game.Pass(6);
        laptop.Wait(() => laptop.Coins == 800);
    }

    [Fact]
    public void What_was_done_in_a_short_visit_without_a_network_gives_way_to_no_other_home_unasked()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Game.Leave("focus");
        desk.Earn(500);
        desk.Quit();
        gate.Instead = ("CurrentRevision", "<html>Welcome to our hotel!</html>");
        laptop.Game.Return();
        laptop.Earn(30);
        laptop.Game.Leave("focus");
        gate.Instead = null;
        laptop.Game.Return();
        laptop.Settle();
        Assert.Equal((330, 800), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));
    }

    [Fact]
    public void Whoever_wakes_their_laptop_need_not_wait_for_a_connection_that_was_forgotten_meanwhile()
    {
        using var router = new Router(server.Address);
        var (desk, laptop) = Machine.Two(router.Address);
        using var first = desk;
        using var second = laptop;
        Assert.True(laptop.Await(static () => CloudManager.Instance.Look()));
        laptop.Game.Leave("focus");
        desk.Earn(500);
        desk.Quit();
        router.Forget();
        laptop.Game.Return();
        laptop.Game.Pass(1);
        laptop.Game.Click(960, 560);
        laptop.Wait(() => laptop.Coins == 800);
    }

    [Fact]
    public void What_was_played_last_is_in_the_cloud_though_the_desktop_ended_before_the_game()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(500);
        gate.Late = Task.Delay(TimeSpan.FromSeconds(1));
        here.Game.Leave("log out");
        Assert.True(here.Game.Ask(static () => CloudManager.Instance.IsSent));
    }

    /// <param name="turnsAway">To another window; otherwise the lid is shut a minute later.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_leaves_the_game_open_goes_on_from_there_on_their_other_machine(bool turnsAway)
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Quit();
        laptop.Earn(500);
        if (turnsAway)
            laptop.Game.Leave("focus");
        else
            laptop.Game.Pass(61);
        laptop.Settle();
        desk.Start();
        Assert.Equal((800, null), (desk.Coins, desk.Question));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Where_both_were_played_in_the_player_chooses(bool keepsCloud)
    {
        var (desk, laptop) = Machine.TwoApart(server.Address);
        using var first = desk;
        using var second = laptop;

        laptop.Game.Leave("pause");
        laptop.Settle();
        Assert.NotNull(laptop.Question);
        laptop.Game.Leave("pause");
        laptop.Settle();
        Assert.Equal(900, laptop.Stored().Number(LocalData.Coins));

        if (keepsCloud)
            laptop.KeepCloud();
        else
            Assert.True(laptop.Await(static () => CloudManager.Instance.KeepLocalData(CloudManager.Instance.Question!)));
        var kept = keepsCloud ? 900 : 1500;
        Assert.Equal((kept, kept, null), (laptop.Coins, laptop.Stored().Number(LocalData.Coins), laptop.Question));
    }

    /// <summary>As long as it is once unpacked, the home of a year would take longer than anybody waits for it.</summary>
    [Fact]
    public void A_home_comes_packed_since_lines_may_be_slow()
    {
        using var router = new Router(server.Address);
        using var here = Machine.SignedUp(router.Address);
        for (var room = 0; room < 12; room++)
            here.Game.Do(static () => MarivelGameManager.CreateNewRoom(resetActivities: false));
        here.Earn(1);
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        var before = router.Received;
        var home = here.Await(GraphqlServices.CurrentUserQuery).Data!.Raw!;
        Assert.InRange(router.Received - before, 1, home.Length / 2);
    }

    [Fact]
    public void Several_servers_that_take_turns_are_one_to_players()
    {
        var database = ("Database", Postgres.NewDatabase());
        using var one = new TestServer(database);
        using var other = new TestServer(database, ("KeysCertificate", Path.Combine(one.Folder, "keys.pfx")));
        using var gate = new Gate(one.Address, other.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        desk.Earn(500);
        desk.Quit();
        laptop.Earn(1200);
        Assert.False(laptop.Await(static () => CloudManager.Instance.UploadLocalSave()));
        laptop.Settle();
        Assert.True(laptop.Await(static () => CloudManager.Instance.KeepLocalData(CloudManager.Instance.Question!)));
        desk.Start();
        Assert.Equal((1500, null), (desk.Coins, desk.Question));
    }

    [Fact]
    public void What_is_played_in_a_snapshot_stays_on_this_machine()
    {
        using var here = new Machine(server.Address, coins: 500);
        here.SignUp();
        here.Settle();
        here.Game.Do(static () => CheatsManager.AddCheatUses(CheatsManager.SnapshotCode));
        var before = here.Game.Ask(static () => CheatsManager.MakeSnapshot(TypeSH.Demand));
        here.Earn(300);
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));

        here.Game.Do(() => CheatsManager.RestoreSnapshot(before));
        here.Game.Frame();
        here.Game.WaitFor("TopBar");
        here.Settle();
        Assert.Equal((500, null), (here.Coins, here.Question));
        here.Earn(7);
        here.Game.Leave("pause");
        here.Settle();
        Assert.Equal(800, here.Stored().Number(LocalData.Coins));
    }

    [Fact]
    public void An_upload_that_fails_is_tried_again()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        var before = here.Game.Ask(static () => CloudData.SaveDate);
        gate.Instead = ("UpdateUser(", """{"data":{"updateUser":5},"errors":[{"message":"The disk is full."}]}""");
        Assert.False(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        Assert.Equal(before, here.Game.Ask(static () => CloudData.SaveDate));

        gate.Instead = null;
        here.Game.Leave("pause");
        here.Settle();
        Assert.Equal(310, here.Stored().Number(LocalData.Coins));
    }

    [Fact]
    public void What_was_played_goes_up_while_the_window_is_minimised()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        var (late, asked) = (new TaskCompletionSource(), gate.Asked.Count);
        gate.Late = late.Task;
        here.Game.Return();
        Assert.True(SpinWait.SpinUntil(() => gate.Asked.Count > asked, patience));
        here.Game.Leave("pause");
        late.SetResult();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            here.Game.Rest(0);
            return gate.Asked.Count(static each => each.Body.Contains("""operationName":"UpdateUser""", StringComparison.Ordinal)) == 2;
        }, patience));
    }

    [Fact]
    public void An_upload_whose_answer_was_lost_asks_nothing_later()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        gate.Late = Task.Delay(TimeSpan.FromSeconds(6));
        here.Quit();
        gate.Late = Task.CompletedTask;
        here.Start();
        here.Earn(10);
        here.Restart();
        Assert.Equal((320, 320, null), (here.Coins, here.Stored().Number(LocalData.Coins), here.Question));
    }

    [Fact]
    public void Whoever_closes_the_minimised_game_after_a_lost_answer_finds_what_they_did_elsewhere_since()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        desk.Quit();
        laptop.Earn(500);
        gate.LosesAnswers = true;
        laptop.Game.Leave("pause");
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                laptop.Game.Rest(1);
                return !laptop.Game.Ask(static () => Run.Current.Stage.MainThread.IsBusy);
            },
            patience));
        laptop.Quit();
        gate.LosesAnswers = false;
        desk.Start();
        desk.Earn(7);
        desk.Quit();
        laptop.Start();
        Assert.Equal((807, null), (laptop.Coins, laptop.Question));
    }

    /// <param name="how">They leave.</param>
    [Theory]
    [InlineData("by the window's cross")]
    [InlineData("with Alt and F4")]
    [InlineData("by the back key")]
    [InlineData("by the menu")]
    public void Whoever_only_looks_in_on_their_other_machine_is_not_asked_about_it(string how)
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Earn(500);
        var game = laptop.Game;
        if (how == "with Alt and F4")
            game.Strike(Key.Alt);
        else if (how == "by the back key")
            game.Strike(Key.Escape);
        else if (how == "by the menu")
        {
            game.Click("Menu");
            game.Click("Menu_More");
            game.Click("Exit_Leave");
        }
        game.WaitUntilQuiet();
        if (game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()))
            laptop.Confirm("Exit_Leave");
        // Something changes by itself just as the window is closed.
        game.Do(static () => MainThread.Post(static () => SaveManager.SetPersistentVariable("User", "LastPlayedMinigame", "Rhythm")));
        game.Frame();
        laptop.Quit();
        desk.Restart();
        Assert.Equal((800, null), (desk.Coins, desk.Question));
    }

    [Fact]
    public void What_never_arrived_is_not_forgotten()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        desk.Earn(500);
        (gate.Instead, gate.Late) = (("""operationName":"UpdateUser""", "{}"), Task.Delay(TimeSpan.FromSeconds(6)));
        desk.Quit();
        (gate.Instead, gate.Late) = (null, Task.CompletedTask);
        laptop.Earn(1);
        laptop.Quit();
        desk.Start();
        Assert.Equal((800, 301), (desk.Coins, desk.Question?.Data.Number(LocalData.Coins)));
    }

    /// <param name="hasOneArrived">One that was sent before did arrive, without an answer.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_on_its_way_when_the_game_was_killed_goes_up_at_the_next_start(bool hasOneArrived)
    {
        const string Upload = """operationName":"UpdateUser""";
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        if (hasOneArrived)
        {
            gate.LosesAnswers = true;
            Assert.False(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
            gate.LosesAnswers = false;
            here.Earn(10);
        }
        var (sent, coins) = (Sent(), here.Coins);
        (gate.Instead, gate.Late) = ((Upload, "{}"), Task.Delay(TimeSpan.FromSeconds(6)));
        here.Game.Ask(static () => CloudManager.Instance.UploadLocalSave());
        here.Wait(() => Sent() > sent);
        (gate.Instead, gate.Late) = (null, Task.CompletedTask);
        here.Kill();
        here.Settle();
        Assert.Equal((coins, null), (here.Stored().Number(LocalData.Coins), here.Question));

        int Sent() => gate.Asked.Count(static each => each.Body.Contains(Upload, StringComparison.Ordinal));
    }

    [Fact]
    public void Nothing_of_one_account_reaches_the_next()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        var (uid, stored) = (here.Game.Ask(static () => FirebaseManager.User!.Uid), here.Stored().Date);

        // The token has run out, and the new one is late.
        here.Earn(10);
        here.Game.Clock.Pass(4000);
        var late = new TaskCompletionSource();
        gate.Late = late.Task;
        var sent = here.Game.Ask(static () => CloudManager.Instance.UploadLocalSave());
        here.Wait(() => gate.Count("/auth/refresh") == 1);
        var before = gate.Asked.Count;
        here.HandOver();
        gate.Late = Task.CompletedTask;
        here.SignUp(Machine.AddressOf("otto"));
        late.SetResult();
        Assert.False(here.Await(() => sent));
        here.Settle();
        Assert.NotEqual(uid, here.Game.Ask(static () => FirebaseManager.User!.Uid));
        Assert.Single(gate.Asked.Skip(before).Select(static each => each.Token).OfType<string>().Distinct());

        here.Game.Do(FirebaseManager.SignOut);
        here.SignIn();
        here.Wait(() => here.Coins == 300);
        Assert.Equal(stored, here.Stored().Date);
    }

    [Fact]
    public void A_late_answer_for_one_account_holds_up_nothing_of_the_next()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        var (late, asked) = (new TaskCompletionSource(), gate.Asked.Count);
        gate.Late = late.Task;
        here.Game.Return();
        here.Wait(() => gate.Asked.Count > asked);
        gate.Late = Task.CompletedTask;
        here.HandOver();
        here.SignUp(Machine.AddressOf("otto"));
        here.Game.Leave("pause");
        late.SetResult();
        here.Settle();
        Assert.Equal(310, here.Stored().Number(LocalData.Coins));
    }

    [Theory]
    [InlineData("a talk")]
    [InlineData("a match")]
    public void What_a_break_has_interrupted_goes_up_when_it_is_over(string what)
    {
        using var here = Machine.SignedUp(server.Address);
        var game = here.Game;
        game.Do(() =>
        {
            if (what == "a talk")
                NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Partner")!, "Clothes");
            else
                MinigamesManager.LaunchMinigame("Rhythm");
        });
        game.Pass(3);
        game.Leave("pause");
        here.Settle();
        game.Return();
        game.Pass(1);
        game.Click(960, 540);
        here.Coins += 25;
        here.Restart();
        Assert.Equal(325, here.Stored().Number(LocalData.Coins));
    }

    [Fact]
    public void What_a_short_break_has_paid_is_in_the_cloud_though_the_window_was_minimised_meanwhile()
    {
        using var here = Machine.SignedUp(server.Address);
        var game = here.Game;
        game.Do(static () => Zell.PopUp.Open(IAPStorePopup.Name));
        game.WaitUntilQuiet();
        game.Click("CurrencyTab");
        game.WaitUntilQuiet();
        game.Click("IAPStore_AdForCoins");
        game.Pass(1);
        game.Leave("pause");
        here.Settle();
        game.Return();
        game.Pass(6);
        here.Restart();
        Assert.Equal((400, 400), (here.Coins, here.Stored().Number(LocalData.Coins)));
    }

    [Fact]
    public void What_a_code_brings_is_in_the_cloud_though_its_answer_came_when_all_had_been_sent()
    {
        using var here = Machine.SignedUp(server.Address);
        here.Game.Do(static () => PasswordController.Accept(new RewardResponse("", "Marivel", [new("COINS", 200)]), "late"));
        here.Restart();
        Assert.Equal((500, 500), (here.Coins, here.Stored().Number(LocalData.Coins)));
    }

    [Fact]
    public void Renewed_tokens_are_on_disk_before_anything_is_asked_with_them()
    {
        using var here = Machine.SignedUp(server.Address);
        var file = Path.Combine(here.Game.Device.DataFolder, "account.json");
        var before = File.ReadAllText(file);
        here.Game.Clock.Pass(4000);
        here.Game.Ask(static () => CloudManager.Instance.Look());
        // No frame has to come for it.
        Assert.True(SpinWait.SpinUntil(() => File.ReadAllText(file) != before, patience));
        here.Settle();
    }

    [Fact]
    public void Who_opts_out_sends_nothing_any_more()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        var asked = gate.Asked.Count;
        here.Game.Do(static () => CCPA.GDPROptOut(1));
        here.Earn(10);
        here.Game.Leave("pause");
        here.Settle();
        Assert.Equal(AuthError.NoAnswer, here.SignIn());
        Assert.Equal(asked, gate.Asked.Count);
        Assert.False(File.Exists(Path.Combine(here.Game.Device.DataFolder, "account.json")));
    }
}
