using System.Text.Json.Nodes;
using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Online;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

/// <summary>A home is never replaced or given up unasked, whatever happens to its account.</summary>
public sealed class SafeHomeTests(FileServer shared, PostgresServer later)
{
    private readonly TestServer server = shared.Server;

    [Theory]
    [InlineData("deleted")]
    [InlineData("deleted, then killed")]
    [InlineData("moved")]
    [InlineData("moved, then killed")]
    public void A_home_without_an_account_gives_way_to_no_other(string how)
    {
        var other = later.Server;
        var isMoved = how.StartsWith("moved", StringComparison.Ordinal);
        using var friend = new Machine(isMoved ? other.Address : server.Address, coins: 111);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        using var here = new Machine(server.Address, coins: 5000);
        here.SignUp();
        here.Settle();
        if (isMoved)
        {
            here.SetUp(other.Address);
            here.Restart();
        }
        else
            Assert.Equal(AuthError.None, here.Await(static () => CloudManager.Instance.DeleteUser()));
        if (how.EndsWith("killed", StringComparison.Ordinal))
            here.Kill();

        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        Assert.Equal((5000, 111), (here.Coins, here.Question?.Data.Number(LocalData.Coins)));
    }

    [Fact]
    public void Where_the_account_was_deleted_elsewhere_nothing_is_called_safe_and_its_address_takes_the_home_along()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Await(static () => CloudManager.Instance.DeleteUser());
        laptop.Game.Return();
        laptop.Settle();
        laptop.Game.Pass(0.5);
        Assert.True(laptop.Says("Cloud_SignedOut"));
        laptop.Restart();
        laptop.Game.Pass(0.5);
        Assert.Equal((true, false), (laptop.Game.Ask(static () => FirebaseManager.WasSignedOut), laptop.Says("Cloud_SignedOut")));

        var game = laptop.Game;
        laptop.OpenTab();
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        laptop.FillIn(Machine.AddressOf("otto"), Machine.Password);
        game.WaitUntilQuiet();
        game.Picture("cloud-in-doubt");
        Assert.True(laptop.Says("CloudWarning_Doubt"));
        laptop.Confirm("Cloud_Cancel");
        game.WaitUntilQuiet();
        laptop.FillIn(Machine.Address, Machine.Password);
        game.WaitUntilQuiet();
        Assert.Equal((300, 300), (laptop.Coins, laptop.Stored().Number(LocalData.Coins)));
    }

    [Fact]
    public void A_home_that_comes_after_its_player_was_logged_out_is_known_as_theirs()
    {
        using var friend = new Machine(server.Address, coins: 111);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        using var here = Machine.SignedUp(server.Address);
        here.Game.Do(FirebaseManager.SignOut);
        here.Game.Do(static () => CloudSaveOkPop.Present(CloudSaveOkPop.OkTypeMessage.Login));
        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        here.Game.Do(FirebaseManager.SignOut);
        here.Game.Click("Cloud_Ok");
        here.Wait(() => here.Coins == 111);
        Assert.Equal(Machine.AddressOf("otto"), here.Game.Ask(static () => CloudLink.Address));
    }

    /// <param name="keepsCloud">Which of the two was chosen.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_regrets_which_home_they_chose_goes_back_to_the_other_and_is_asked_anew(bool keepsCloud)
    {
        var (desk, laptop) = Machine.TwoApart(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Game.Return();
        laptop.Settle();
        var (chosen, other) = keepsCloud ? (900, 1500) : (1500, 900);
        if (keepsCloud)
            laptop.KeepCloud();
        else
            Assert.True(laptop.Await(() => CloudManager.Instance.KeepLocalData(laptop.Question!)));
        Assert.Equal((chosen, null), (laptop.Coins, laptop.Question));

        var former = laptop.Game.FormerHomes[^1];
        laptop.Quit();
        laptop.Start(() => MarivelProgram.StartInHome(former));
        Assert.Equal((other, chosen), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));
        Assert.Contains($"\"{chosen}\"", laptop.Game.FormerHomes[^1]);
        laptop.Game.Do(static () => Zell.PopUp.Open(CloudPopups.Folder + CloudSaveChoseDataController.Name));
        Assert.True(laptop.Game.Ask(static () => Scenes.FindAll<Toggle>().Find(static card => card.Name == "Cloud_Here")!.IsOn));

        laptop.Earn(7);
        laptop.Quit();
        laptop.Start(() => MarivelProgram.StartInHome(former));
        Assert.Equal(other + 7, laptop.Coins);
    }

    [Fact]
    public void A_home_that_comes_back_brings_its_account_what_that_had_never_got()
    {
        using var friend = new Machine(server.Address, coins: 111);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        using var here = Machine.SignedUp(server.Address);
        here.Game.Do(FirebaseManager.SignOut);
        here.Earn(0);
        here.Game.Do(static () => SaveManager.SetPersistentVariable("User", "LastPlayedMinigame", "FlipPancakes"));
        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        here.KeepCloud();

        var former = here.Game.FormerHomes[^1];
        here.Quit();
        here.Start(() => MarivelProgram.StartInHome(former));
        here.SignIn();
        here.Settle();
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        Assert.Contains("FlipPancakes", here.Stored().SaveManagerData);
    }

    [Fact]
    public void A_home_that_was_given_up_makes_no_room_for_those_that_only_went_on_elsewhere()
    {
        var (desk, laptop) = Machine.TwoApart(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Game.Return();
        laptop.Settle();
        laptop.KeepCloud();
        var former = laptop.Game.FormerHomes;
        desk.Earn(50);
        Assert.True(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
        laptop.Game.Return();
        laptop.Wait(() => laptop.Coins == 950);
        Assert.Equal(former, laptop.Game.FormerHomes);
    }

    [Fact]
    public void A_home_whose_account_was_deleted_elsewhere_gives_way_to_no_other()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Await(static () => CloudManager.Instance.DeleteUser());
        desk.SignUp(Machine.AddressOf("otto"));
        desk.Settle();
        desk.Earn(-200);
        Assert.True(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
        laptop.Game.Return();
        laptop.Settle();
        laptop.Kill();
        laptop.SignIn(Machine.AddressOf("otto"));
        laptop.Settle();
        Assert.Equal((300, 100), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));
    }

    [Theory]
    [InlineData("is kept", false)]
    [InlineData("could not be deleted", false)]
    [InlineData("was deleted elsewhere", true)]
    [InlineData("gave way to another one elsewhere", true)]
    [InlineData("was a guest's", true)]
    [InlineData("nobody can tell", true)]
    public void Who_has_logged_out_gives_way_only_while_their_account_keeps_the_home(string known, bool isAsked)
    {
        using var friend = new Machine(server.Address, coins: 111);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        using var gate = new Gate(server.Address);
        using var here = new Machine(gate.Address, coins: 5000);
        if (known == "was a guest's")
            here.Await(FirebaseManager.SignInAnonymously);
        else
            here.SignUp();
        here.Settle();
        if (known == "could not be deleted")
        {
            gate.Instead = ("operationName", "{}");
            Assert.Equal(AuthError.NoAnswer, here.Await(static () => CloudManager.Instance.DeleteUser()));
            gate.Instead = null;
        }
        here.Game.Do(FirebaseManager.SignOut);
        if (known.EndsWith("elsewhere", StringComparison.Ordinal))
        {
            using var other = new Machine(server.Address);
            other.SignIn();
            other.Settle();
            if (known == "was deleted elsewhere")
                other.Await(static () => CloudManager.Instance.DeleteUser());
            else
            {
                other.Await(GraphqlServices.ScheduleUserDelete);
                other.Game.Return();
                other.Settle();
            }
        }
        if (known == "nobody can tell")
            gate.Instead = ("\"uid\":", "{}");

        here.SignIn(Machine.AddressOf("otto"));
        here.Wait(() => here.Coins == 111 || here.Question is not null);
        Assert.Equal((isAsked ? 5000 : 111, isAsked), (here.Coins, here.Question is not null));
        here.Settle();
    }

    [Fact]
    public void Who_logs_in_hears_whose_latest_is_lost_with_the_home_that_stands_here()
    {
        using var here = LogInAtAnothersHome();
        var game = here.Game;
        game.WaitFor("CloudChoseDataPopup");
        game.WaitUntilQuiet();
        game.Picture("cloud-two-people");
        Assert.True(Names(Machine.Address));
        game.Click("Keep");
        game.WaitUntilQuiet();
        game.Picture("cloud-somebody-elses-goes");
        var lost = game.Ask(static () => Texts.L("CloudWarning_Unsafe_Own", DayText.WithTime(CloudData.SavedAt!.Value)));
        Assert.Equal((true, true), (Names(Machine.Address), Names(lost)));
        here.Confirm("Cloud_Cancel");
        game.WaitUntilQuiet();
        game.Click("Cloud_Here");
        game.Click("Keep");
        game.WaitUntilQuiet();
        game.Picture("cloud-somebody-elses-is-taken");
        Assert.True(Names(Machine.Address));

        // Who lets that home be hears nothing false of it either.
        PutOffAtAccount(here);
        game.Picture("cloud-at-somebody-elses");
        Assert.True(Names(Machine.Address));
        game.Click("Cloud_Delete");
        game.WaitUntilQuiet();
        game.Picture("cloud-deletes-another-home");
        Assert.True(Names("111"));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Click("Cloud_LogOut");
        game.WaitUntilQuiet();
        game.Picture("cloud-logs-out-at-somebody-elses");
        Assert.True(Names(Machine.Address));
        here.Confirm("Cloud_LogOut");
        here.Settle();
        game.Pass(0.5);
        Assert.False(here.Says("CloudLogOut_Unsaved_Own"));

        bool Names(string text) => game.Ask(() => Zell.PopUp.Top!.Owner.FindAll<Label>().Exists(label => label.Text.Contains(text, StringComparison.Ordinal)));
    }

    [Fact]
    public void An_account_that_ends_at_somebody_elses_home_casts_no_doubt_on_theirs()
    {
        using var here = LogInAtAnothersHome();
        using (var elsewhere = new Machine(server.Address))
        {
            elsewhere.SignIn(Machine.AddressOf("otto"));
            elsewhere.Await(static () => CloudManager.Instance.DeleteUser());
        }
        here.Game.Return();
        here.Settle();
        Assert.Equal((false, false), here.Game.Ask(static () => (FirebaseManager.IsLoggedIn, CloudLink.IsInDoubt)));
    }

    [Fact]
    public void Who_deletes_their_account_at_somebody_elses_home_leaves_it_to_its_owner()
    {
        using var here = LogInAtAnothersHome();
        Assert.Equal(AuthError.None, here.Await(static () => CloudManager.Instance.DeleteUser()));
        here.SignUp(Machine.AddressOf("otto"));
        here.Settle();
        here.Game.Do(FirebaseManager.SignOut);
        here.SignIn();
        here.Settle();
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        Assert.Equal((400, 400, null), (here.Coins, here.Stored().Number(LocalData.Coins), here.Question));
    }

    [Fact]
    public void Who_deletes_their_account_before_the_server_tells_what_it_keeps_hears_first_that_their_home_goes()
    {
        using var friend = new Machine(server.Address, coins: 111);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        using var gate = new Gate(server.Address);
        using var here = new Machine(gate.Address);
        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        gate.Instead = ("""operationName":"CurrentRevision""", "{}");
        here.Restart();
        var game = here.Game;
        here.OpenTab();
        game.Click("Cloud_Delete");
        game.WaitUntilQuiet();
        game.Click("Agree");
        game.Click("CloudDelete_Yes");
        here.Settle();
        Assert.True(game.Ask(static () => FirebaseManager.IsLoggedIn));
        gate.Instead = null;
        here.Wait(() => here.Question is not null);
        Assert.True(game.Ask(static () => Zell.PopUp.Top!.Owner.FindAll<Label>().Exists(static label => label.Text.Contains("111", StringComparison.Ordinal))));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_played_elsewhere_since_is_not_deleted_with_an_account_untold(bool isPlayedHereToo)
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        var game = laptop.Game;
        if (isPlayedHereToo)
            laptop.Earn(1200);
        laptop.OpenTab();
        game.Click("Cloud_Delete");
        game.WaitUntilQuiet();
        desk.Earn(600);
        Assert.True(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
        game.Click("Agree");
        game.Click("CloudDelete_Yes");
        if (!isPlayedHereToo)
        {
            laptop.Wait(() => laptop.Coins == 900);
            return;
        }
        laptop.Settle();
        Assert.True(game.Ask(static () => FirebaseManager.IsLoggedIn));
        Assert.True(game.Ask(static () => Zell.PopUp.Top!.Owner.FindAll<Label>().Exists(static label => label.Text.Contains("900", StringComparison.Ordinal))));
        game.Click("CloudDelete_Yes");
        laptop.Wait(() => !game.Ask(static () => FirebaseManager.IsLoggedIn));
        Assert.Equal(1500, laptop.Coins);
        Assert.Contains("\"900\"", game.FormerHomes[^1]);
    }

    [Fact]
    public void Who_logs_in_where_somebody_plays_without_an_account_hears_how_both_homes_can_be_kept()
    {
        using var friend = new Machine(server.Address, coins: 111);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        using var here = new Machine(server.Address, coins: 5000);
        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        var game = here.Game;
        game.WaitFor("CloudChoseDataPopup");
        game.WaitUntilQuiet();
        game.Click("Keep");
        game.WaitUntilQuiet();
        game.Picture("cloud-only-here");
        Assert.True(here.Says("CloudSelect_OnlyHere"));

        PutOffAtAccount(here);
        game.Click("Cloud_LogOut");
        game.WaitUntilQuiet();
        here.Confirm("Cloud_LogOut");
        here.Settle();
        game.WaitUntilQuiet();
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        here.FillIn(Machine.Address, Machine.Password);
        game.WaitUntilQuiet();
        Assert.Equal(5000, here.Stored().Number(LocalData.Coins));
        game.Do(FirebaseManager.SignOut);
        here.SignIn(Machine.AddressOf("otto"));
        game.Click("Cloud_Ok");
        here.Wait(() => here.Coins == 111);
    }

    [Fact]
    public void Who_has_logged_out_is_told_nothing_false_of_an_account_that_was_deleted_elsewhere()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Game.Do(FirebaseManager.SignOut);
        desk.Await(static () => CloudManager.Instance.DeleteUser());
        laptop.OpenTab();
        var late = new TaskCompletionSource();
        gate.Late = late.Task;
        laptop.Game.Click("CreateAccount");
        laptop.Game.WaitUntilQuiet();
        laptop.FillIn(Machine.AddressOf("otto"), Machine.Password);
        laptop.Game.WaitUntilQuiet();
        late.SetResult();
        laptop.Wait(() => laptop.Says("CloudWarning_Doubt"));
    }

    /// <summary>The machine finds its network only while the player reads.</summary>
    [Fact]
    public void Nobody_leaves_a_home_as_safe_that_turns_out_to_be_gone()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        var game = laptop.Game;
        game.Do(FirebaseManager.SignOut);
        desk.Await(static () => CloudManager.Instance.DeleteUser());
        laptop.OpenTab();
        gate.LosesAnswers = true;
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        laptop.FillIn(Machine.AddressOf("otto"), Machine.Password);
        game.WaitUntilQuiet();
        Assert.False(laptop.Says("CloudWarning_Doubt"));
        gate.LosesAnswers = false;
        game.Click("Cloud_GoOn");
        game.WaitUntilQuiet();
        game.Click("Agree");
        game.Click("CloudNewHome_Yes");
        laptop.Settle();
        game.Pass(0.5);
        Assert.Equal((300, true), (laptop.Coins, laptop.Says("CloudWarning_Doubt")));
    }

    /// <param name="hasHome">Whether the account of whoever comes has one, so that it takes the place of the one here.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_comes_to_anothers_home_hears_first_if_its_account_goes_while_they_read(bool hasHome)
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        var (game, otto) = (laptop.Game, Machine.AddressOf("otto"));
        if (hasHome)
        {
            using var friend = new Machine(server.Address, coins: 111);
            friend.SignUp(otto);
            friend.Settle();
        }
        else
            await server.Post("/auth/sign-up", new { email = otto, password = Machine.Password });
        game.Do(FirebaseManager.SignOut);
        laptop.Earn(100);
        laptop.SignIn(otto);
        laptop.Settle();
        game.WaitFor("CloudChoseDataPopup");
        game.WaitUntilQuiet();
        if (hasHome)
            game.Click("Keep");
        else
            game.Click("Agree");
        game.WaitUntilQuiet();
        Assert.False(laptop.Says("CloudWarning_Doubt"));
        desk.Await(static () => CloudManager.Instance.DeleteUser());

        var yes = hasHome ? "CloudSelect_Yes" : "CloudNewHome_Yes";
        game.Click(yes);
        laptop.Settle();
        game.Pass(0.5);
        Assert.Equal((400, true), (laptop.Coins, laptop.Says("CloudWarning_Doubt")));
        game.Click(yes);
        laptop.Wait(() => laptop.Coins != 400);
    }

    [Fact]
    public void Who_leaves_a_home_that_never_reached_its_account_hears_that_it_is_not_there()
    {
        using var friend = Machine.SignedUp(server.Address);
        using var gate = new Gate(server.Address);
        using var here = new Machine(gate.Address);
        here.SignUp(Machine.AddressOf("otto"));
        here.Settle();
        here.Earn(10);
        here.SignIn();
        here.Settle();
        gate.Instead = ("""operationName":"UpdateUser""", "{}");
        Assert.False(here.Await(static () => CloudManager.Instance.KeepLocalData(CloudManager.Instance.Question!)));
        here.Game.Do(FirebaseManager.SignOut);
        here.OpenTab();
        here.Game.Click("CreateAccount");
        here.Game.WaitUntilQuiet();
        here.FillIn(Machine.AddressOf("nina"), Machine.Password);
        here.Game.WaitUntilQuiet();
        here.Game.Picture("cloud-never-saved");
        Assert.True(here.Says("CloudWarning_Unsaved"));
    }

    [Fact]
    public void Who_chooses_to_stay_while_the_cloud_turns_stays()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        here.OpenTab();
        here.Game.Click("Cloud_LogOut");
        here.Game.WaitUntilQuiet();
        var late = new TaskCompletionSource();
        gate.Late = late.Task;
        here.Confirm("Cloud_LogOut");
        here.Game.Click("Cloud_Stay");
        late.SetResult();
        here.Settle();
        here.Game.WaitUntilQuiet();
        Assert.Equal((true, "SettingsPopup"), (here.Game.Ask(static () => FirebaseManager.IsLoggedIn), Top(here)));
    }

    [Fact]
    public void Whoever_logs_out_is_out_even_if_the_data_folder_was_closed_for_writing()
    {
        using var here = Machine.SignedUp(server.Address);
        here.OpenTab();
        here.Game.Click("Cloud_LogOut");
        here.Game.WaitUntilQuiet();
        // A folder is no file that could be deleted, whoever runs the tests.
        var file = Path.Combine(here.Game.Device.DataFolder, "account.json");
        File.Delete(file);
        Directory.CreateDirectory(file);
        here.Confirm("Cloud_LogOut");
        here.Settle();
        here.Game.WaitUntilQuiet();
        Assert.Equal((false, "SettingsPopup"), (here.Game.Ask(static () => FirebaseManager.IsLoggedIn), Top(here)));
        Assert.Contains("can't be forgotten", Assert.Single(here.Game.Errors));
    }

    /// <summary>A folder that is closed for writing keeps the file itself, as one does to which there is a link.</summary>
    [Fact]
    public void Whoever_logs_out_leaves_nothing_in_a_file_that_stays()
    {
        using var here = Machine.SignedUp(server.Address);
        var file = Path.Combine(here.Game.Device.DataFolder, "account.json");
        var kept = file + ".kept";
        File.Move(file, kept);
        File.CreateSymbolicLink(file, kept);
        here.Game.Do(FirebaseManager.SignOut);
        Assert.Equal("", File.ReadAllText(kept));
        File.Move(kept, file);
        here.Restart();
        Assert.False(here.Game.Ask(static () => FirebaseManager.IsLoggedIn));
        Assert.Empty(here.Game.Errors);
    }

    /// <summary>The player goes on after some seconds, and the server answers later, or when the game has been closed and started again.</summary>
    [Theory]
    [InlineData("goes on")]
    [InlineData("closed")]
    [InlineData("killed")]
    public void Who_keeps_this_home_waits_no_longer_than_a_moment_for_a_server_that_says_nothing(string game)
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.TwoApart(gate.Address);
        using var first = desk;
        using var second = laptop;
        Assert.True(laptop.Await(static () => CloudManager.Instance.Look()));
        laptop.Game.Click("Menu");
        laptop.Game.Click("Menu_Settings");
        laptop.Game.WaitUntilQuiet();
        var answer = new TaskCompletionSource();
        gate.Late = answer.Task;
        laptop.Game.Click("CloudTab");
        laptop.Game.Pass(2);
        laptop.Game.Click("Keep");
        laptop.Game.Pass(2);
        laptop.Game.Click("CloudSelect_Yes");
        laptop.Game.WaitForOthers(() => laptop.Says("Cloud_SavedLater_Own"), 10);
        Assert.Equal("SettingsPopup", Top(laptop));
        gate.Late = Task.CompletedTask;
        if (game == "closed")
            laptop.Restart();
        else if (game == "killed")
            laptop.Kill();
        answer.SetResult();
        laptop.Settle();
        Assert.True(laptop.Await(static () => CloudManager.Instance.UploadLocalSave()));
        Assert.Equal((1500, null), (laptop.Stored().Number(LocalData.Coins), laptop.Question));
    }

    [Fact]
    public void Nothing_looks_as_if_a_deletion_could_be_stopped()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.OpenTab();
        here.Game.Click("Cloud_Delete");
        here.Game.WaitUntilQuiet();
        here.Game.Click("Agree");
        var late = new TaskCompletionSource();
        gate.Late = late.Task;
        here.Game.Click("CloudDelete_Yes");
        here.Game.Strike(Key.Escape);
        here.Confirm("Cloud_Cancel");
        here.Game.Pass(1);
        Assert.Equal("CloudDeleteAccountPopup", Top(here));
        late.SetResult();
        here.Settle();
        here.Game.WaitUntilQuiet();
        Assert.Equal((false, "SettingsPopup"), (here.Game.Ask(static () => FirebaseManager.IsLoggedIn), Top(here)));
    }

    [Theory]
    [InlineData("Cloud_Delete")]
    [InlineData("Cloud_LogOut")]
    public void Windows_about_an_account_go_with_it(string window)
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.OpenTab();
        laptop.Game.Click(window);
        laptop.Game.WaitUntilQuiet();
        desk.Await(static () => CloudManager.Instance.DeleteUser());
        laptop.Game.Return();
        laptop.Settle();
        laptop.Game.WaitUntilQuiet();
        Assert.Equal((false, "SettingsPopup"), (laptop.Game.Ask(static () => FirebaseManager.IsLoggedIn), Top(laptop)));
    }

    [Fact]
    public void A_home_in_the_cloud_that_cannot_be_read_can_be_replaced()
    {
        var (desk, here) = Machine.Two(server.Address);
        using var first = desk;
        using var second = here;
        Assert.True(desk.Await(static () => GraphqlServices.ChangeUser(FirebaseManager.User!, "", "{", CloudLink.Revision)).IsFine);
        here.Earn(10);
        here.Game.Leave("pause");
        here.Settle();
        here.OpenTab();
        here.Settle();
        here.Game.WaitUntilQuiet();
        here.Game.Picture("cloud-unreadable");
        Assert.True(here.Says("CloudUnreadable_Title"));
        Assert.All(here.Game.Errors, static text => Assert.StartsWith("The home in the cloud can't be read", text));
        here.Game.Click("Agree");
        here.Game.Click("CloudUnreadable_Yes");
        here.Settle();
        Assert.Equal((310, null), (here.Stored().Number(LocalData.Coins), here.Question));
    }

    [Fact]
    public void Who_would_replace_an_unreadable_home_by_somebody_elses_hears_whose_it_is()
    {
        using var friend = new Machine(server.Address);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        Assert.True(friend.Await(static () => GraphqlServices.ChangeUser(FirebaseManager.User!, "", "{", CloudLink.Revision)).IsFine);
        using var here = Machine.SignedUp(server.Address);
        here.Game.Do(FirebaseManager.SignOut);
        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        here.OpenTab();
        here.Settle();
        here.Game.WaitUntilQuiet();
        here.Game.Picture("cloud-unreadable-at-somebody-elses");
        Assert.True(here.Says("CloudUnreadable_Title"));
        Assert.True(here.Game.Ask(static () => Zell.PopUp.Top!.Owner.FindAll<Label>().Exists(static label => label.Text.Contains(Machine.Address, StringComparison.Ordinal))));
        Assert.All(here.Game.Errors, static text => Assert.StartsWith("The home in the cloud can't be read", text));
    }

    [Fact]
    public void A_home_that_was_made_anew_is_not_taken_for_the_old_one()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Earn(500);
        // The home is deleted, and the connection breaks before the account is.
        Assert.True(desk.Await(GraphqlServices.ScheduleUserDelete).Data);
        desk.Game.Return();
        desk.Settle();
        Assert.Equal(800, desk.Stored().Number(LocalData.Coins));

        laptop.Earn(1);
        laptop.Game.Leave("pause");
        laptop.Settle();
        Assert.Equal((800, 800), (laptop.Stored().Number(LocalData.Coins), laptop.Question?.Data.Number(LocalData.Coins)));
    }

    [Fact]
    public void A_home_gives_way_to_no_other_that_has_moved_into_its_account()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Await(GraphqlServices.ScheduleUserDelete);
        desk.Quit();
        using var third = new Machine(server.Address, coins: 111);
        third.SignIn();
        third.Settle();
        Assert.Equal(111, third.Stored().Number(LocalData.Coins));

        laptop.Game.Return();
        laptop.Settle();
        Assert.Equal((300, 111), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));
    }

    /// <summary>All else that was done here had reached the cloud before another machine went on from there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_home_gives_way_to_no_other_while_a_room_is_being_furnished_or_the_couple_dress(bool furnishes)
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Game.Click(furnishes ? "Hud_Decorate" : "Hud_Closet");
        laptop.Game.WaitUntilQuiet();
        if (furnishes)
            laptop.Game.Do(static () => MarivelGameManager.House!.SelectedRoom.RemoveAllPlaceables());
        else
        {
            laptop.Game.Click("Tab_Hat");
            laptop.Game.Click("Card1");
        }
        laptop.Game.Leave("pause");
        laptop.Settle();
        desk.Restart();
        desk.Earn(7);
        desk.Game.Leave("pause");
        desk.Settle();

        laptop.Game.Return();
        laptop.Settle();
        Assert.Equal(307, laptop.Question?.Data.Number(LocalData.Coins));
        Assert.True(laptop.Game.Ask(static () => Zell.PopUp.Top is { HoldsUnsaved: true }));
    }

    [Fact]
    public void A_home_gives_way_to_no_older_copy_that_has_moved_into_its_account()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Earn(500);
        Assert.True(laptop.Await(static () => CloudManager.Instance.UploadLocalSave()));
        laptop.Await(GraphqlServices.ScheduleUserDelete);
        desk.Game.Return();
        desk.Settle();
        laptop.Game.Return();
        laptop.Settle();
        Assert.Equal((800, 300), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));
    }

    [Fact]
    public void A_home_gives_way_to_no_other_that_has_gone_on_from_an_older_copy_of_the_server()
    {
        using var lost = new TestServer();
        using var gate = new Gate(lost.Address);
        var (desk, laptop) = Machine.Two(gate.Address);
        using var first = desk;
        using var second = laptop;
        var copy = Directory.CreateDirectory(Path.Combine(lost.Folder, "copy")).FullName;
        foreach (var file in Directory.GetFiles(lost.Folder))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        laptop.Earn(500);
        laptop.Game.Leave("focus");
        laptop.Settle();
        // Nobody puts a copy back more quickly.
        Thread.Sleep(1000);
        using var server = new TestServer(("Folder", copy));
        gate.Servers = [server.Address];
        desk.Earn(7);
        desk.Game.Leave("focus");
        desk.Settle();
        laptop.Game.Return();
        laptop.Settle();
        Assert.Equal((800, 307), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));

        Assert.True(laptop.Await(() => CloudManager.Instance.KeepLocalData(laptop.Question!)));
        desk.Game.Return();
        desk.Wait(() => desk.Coins == 800);
        Assert.Null(desk.Question);
    }

    /// <summary>As when a family takes its home along to a new machine, and the old one is played on, too.</summary>
    [Fact]
    public void What_was_played_on_a_copy_of_the_data_folder_gives_way_to_no_other_home_unasked()
    {
        using var gate = new Gate(server.Address);
        using var old = Machine.SignedUp(gate.Address);
        old.Quit();
        using var bought = new Machine(gate.Address);
        bought.Quit();
        bought.Saved = old.Saved;
        old.Start();
        bought.Start();
        gate.Instead = ("operationName", "{}");
        bought.Earn(30);
        bought.Game.Leave("focus");
        bought.Settle();
        gate.Instead = null;
        old.Game.Pass(300);
        old.Earn(500);
        old.Quit();
        bought.Game.Return();
        bought.Settle();
        Assert.Equal((330, 800), (bought.Coins, bought.Question?.Data.Number(LocalData.Coins)));
    }

    [Fact]
    public void An_older_save_that_is_put_back_is_not_taken_for_the_newest()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.Earn(10);
        gate.Instead = ("""operationName":"UpdateUser""", "{}");
        here.Quit();
        var older = here.Saved;
        gate.Instead = ("operationName", "{}");
        here.Start();
        here.Earn(500);
        gate.Instead = null;
        here.Quit();

        here.Saved = older;
        here.Start();
        here.Wait(() => here.Coins == 810);
        Assert.Equal((810, null), (here.Stored().Number(LocalData.Coins), here.Question));
    }

    [Fact]
    public void Nothing_is_called_saved_now_whose_account_has_gone()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        Assert.True(laptop.Await(static () => CloudManager.Instance.UploadLocalSave()));
        desk.Await(static () => CloudManager.Instance.DeleteUser());
        Assert.False(laptop.Await(static () => CloudManager.Instance.UploadLocalSave()));
    }

    [Fact]
    public void Nothing_is_called_saved_now_without_an_answer()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        here.OpenTab();
        here.Settle();
        gate.Instead = ("operationName", "{}");
        here.Game.Click("SaveNow");
        here.Settle();
        here.Game.Pass(0.5);
        Assert.Equal((false, true), (here.Says("Cloud_SavedNow_Own"), here.Says("server_unavailable")));
    }

    [Fact]
    public void Which_home_stays_is_asked_once_however_often_the_window_is_left_meanwhile()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        desk.Earn(500);
        Assert.True(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
        laptop.Earn(1);
        laptop.OpenTab();
        laptop.Settle();
        laptop.Game.WaitUntilQuiet();
        Assert.Equal("CloudChoseDataPopup", Top(laptop));
        for (var times = 0; times < 3; times++)
            ComeBack();
        laptop.Game.Strike(Key.Escape);
        laptop.Game.Pass(4);
        Assert.Equal("SettingsPopup", Top(laptop));
        laptop.Game.Strike(Key.Escape);
        laptop.Game.Pass(4);
        Assert.Null(Top(laptop));

        ComeBack();
        laptop.Game.Pass(4);
        Assert.Equal("CloudChoseDataPopup", Top(laptop));

        void ComeBack()
        {
            laptop.Game.Return();
            laptop.Settle();
        }
    }

    /// <summary>The window was left and found again just before.</summary>
    [Fact]
    public void Who_keeps_this_home_is_not_asked_again_by_an_answer_that_was_on_its_way()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.TwoApart(gate.Address);
        using var first = desk;
        using var second = laptop;
        laptop.Game.Return();
        laptop.Settle();
        Assert.NotNull(laptop.Question);

        var (revision, home) = (new TaskCompletionSource(), new TaskCompletionSource());
        Hold(revision, laptop.Game.Return);
        Hold(home, revision.SetResult);
        gate.Late = Task.CompletedTask;
        laptop.Game.Do(static () => CloudManager.Instance.KeepLocalData(CloudManager.Instance.Question!));
        laptop.Game.Pass(0.1);
        Thread.Sleep(200);
        home.SetResult();
        laptop.Settle();
        Assert.Equal((1500, null), (laptop.Stored().Number(LocalData.Coins), laptop.Question));

        void Hold(TaskCompletionSource answer, Action ask)
        {
            var asked = gate.Asked.Count;
            gate.Late = answer.Task;
            ask();
            laptop.Wait(() => gate.Asked.Count > asked);
        }
    }

    [Fact]
    public void Who_keeps_this_home_without_a_connection_hears_that_it_goes_up_later()
    {
        using var gate = new Gate(server.Address);
        var (desk, laptop) = Machine.TwoApart(gate.Address);
        using var first = desk;
        using var second = laptop;
        laptop.OpenTab();
        laptop.Settle();
        laptop.Game.WaitUntilQuiet();
        laptop.Game.Click("Keep");
        laptop.Game.WaitUntilQuiet();
        gate.Instead = ("operationName", "{}");
        laptop.Game.Click("CloudSelect_Yes");
        laptop.Settle();
        laptop.Game.Pass(0.5);
        laptop.Game.Picture("cloud-later");
        Assert.True(laptop.Says("Cloud_SavedLater_Own"));
        gate.Instead = null;
        laptop.Game.Leave("pause");
        laptop.Settle();
        Assert.Equal((1500, null), (laptop.Stored().Number(LocalData.Coins), laptop.Question));
    }

    [Fact]
    public void Nothing_is_called_safe_that_has_not_arrived()
    {
        var broken = ("""operationName":"UpdateUser""", "{}");
        using var gate = new Gate(server.Address) { Instead = broken };
        using var here = new Machine(gate.Address);
        here.OpenTab();
        here.Game.Click("CreateAccount");
        here.Game.WaitUntilQuiet();
        here.FillIn(Machine.Address, Machine.Password);
        here.Game.WaitUntilQuiet();
        Assert.True(here.Says("CloudOk_Later_Title"));
        here.Game.Click("Cloud_Ok");
        here.Game.WaitUntilQuiet();
        gate.Instead = null;
        here.Game.Click("SaveNow");
        here.Settle();
        here.Game.Pass(0.5);
        Assert.True(here.Says("Cloud_SavedNow_Own"));

        gate.Instead = broken;
        here.Game.Do(static () => CloudLink.IsPlayed = true);
        here.Game.Click("Cloud_LogOut");
        here.Game.WaitUntilQuiet();
        here.Confirm("Cloud_LogOut");
        here.Settle();
        here.Game.Pass(0.5);
        Assert.True(here.Says("CloudLogOut_Unsaved_Own"));
        // So many words take their time to read.
        here.Game.Pass(4);
        Assert.True(here.Says("CloudLogOut_Unsaved_Own"));
    }

    [Fact]
    public void Nothing_is_called_online_where_no_server_is_set_up()
    {
        using var here = new Machine(server.Address);
        here.OpenTab();
        AssertHonest(here);
        here.Game.Click("CreateAccount");
        here.Game.WaitUntilQuiet();
        here.FillIn(Machine.Address, Machine.Password);
        here.Game.WaitUntilQuiet();
        AssertHonest(here);
        here.Game.Click("Cloud_Ok");
        here.Game.WaitUntilQuiet();
        AssertHonest(here);
        here.Game.Click("SaveNow");
        here.Settle();
        AssertHonest(here);
        foreach (var window in new[] { "Cloud_WhatIsIt", "Cloud_LogOut", "Cloud_Delete" })
        {
            here.Game.Click(window);
            here.Game.WaitUntilQuiet();
            AssertHonest(here);
            here.Game.Strike(Key.Escape);
            here.Game.WaitUntilQuiet();
        }
    }

    [Fact]
    public void Beside_the_home_the_service_keeps_how_the_main_character_looks()
    {
        using var here = Machine.SignedUp(server.Address);
        var avatar = here.Await(GraphqlServices.CurrentUserQuery).Data!.Avatar;
        var outfit = here.Game.Ask(static () => SaveManager.GetPersistentVariableBase("User", "MainCharacterVisualConfigs")!);
        var known = JsonNode.Parse(avatar!)!["avatarDatas"]![0]!;
        Assert.Equal((outfit.StringIdVariable, here.Game.Ask(() => outfit.Value)), ((string?)known["itemGUID"], (string?)known["value"]));
    }

    [Theory]
    [InlineData(true, "Today, 12:00 PM")]
    [InlineData(false, "Today, 08:00 PM")]
    public void A_home_that_was_saved_far_away_tells_its_time_by_the_clock_here(bool isKnown, string told)
    {
        using var desk = new Machine(server.Address);
        desk.Game.Clock.Offset = TimeSpan.FromHours(9);
        desk.Game.Clock.Start = desk.Game.Clock.Start.Date.AddHours(20).AddSeconds(-desk.Game.Clock.Seconds);
        desk.SignUp();
        desk.Settle();
        if (!isKnown)
        {
            // As an earlier version writes it.
            var stored = desk.Stored();
            stored.Date = $"{long.Parse(stored.Date) + 7}";
            desk.Await(() => GraphqlServices.ChangeUser(FirebaseManager.User!, "", Json.Write(stored), CloudLink.Revision));
        }

        using var laptop = new Machine(server.Address);
        laptop.Game.Clock.Start = laptop.Game.Clock.Start.Date.AddHours(15).AddSeconds(-laptop.Game.Clock.Seconds);
        laptop.SignIn();
        laptop.Settle();
        laptop.OpenTab();
        laptop.Settle();
        laptop.Game.WaitUntilQuiet();
        laptop.Game.Picture($"cloud-abroad-{isKnown}");
        var times = laptop.Game.Ask(static () => Zell.PopUp.Top!.Owner.FindAll<Label>()
            .Select(static label => label.Text)
            .Where(static text => text.StartsWith("Today", StringComparison.Ordinal))
            .ToArray());
        Assert.Equal(["Today, 03:00 PM", told], times);
    }

    private static string? Top(Machine machine) => machine.Game.Ask(static () => Zell.PopUp.Top?.ScreenName.Replace("CloudPopups/", "", StringComparison.Ordinal));

    private static void AssertHonest(Machine machine) => Assert.DoesNotContain(
        machine.Game.Ask(static () => Scenes.FindAll<Label>().Where(static label => label.IsActive).Select(static label => label.Text).ToArray()),
        static text => text.Contains("online", StringComparison.OrdinalIgnoreCase)
            || text.Contains("another device", StringComparison.Ordinal)
            || text.Contains("safe", StringComparison.Ordinal));

    /// <summary>Looks at the account, where the question about two homes comes once more and is put off.</summary>
    private static void PutOffAtAccount(Machine here)
    {
        here.Game.Do(static () => Zell.PopUp.CloseAll());
        here.Game.WaitUntilQuiet();
        here.OpenTab();
        here.Settle();
        here.Game.WaitUntilQuiet();
        here.Game.Strike(Key.Escape);
        here.Game.WaitUntilQuiet();
    }

    /// <summary>Somebody with a home of their own elsewhere logs in where another's stands, of which the latest isn't saved.</summary>
    private Machine LogInAtAnothersHome()
    {
        using (var elsewhere = new Machine(server.Address, coins: 111))
        {
            elsewhere.SignUp(Machine.AddressOf("otto"));
            elsewhere.Settle();
        }
        var here = Machine.SignedUp(server.Address);
        here.Game.Do(FirebaseManager.SignOut);
        here.Earn(100);
        here.SignIn(Machine.AddressOf("otto"));
        here.Settle();
        return here;
    }
}
