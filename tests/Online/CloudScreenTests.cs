using System.Net;
using System.Text.RegularExpressions;
using System.Web;
using Marivel.Game.Debug;
using Marivel.Game.Items;
using Marivel.Game.Online;
using Marivel.Look.Kit;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

/// <summary>What a player sees of accounts and the cloud.</summary>
public sealed partial class CloudScreenTests(FileServer shared, PostgresServer later)
{
    private readonly TestServer server = shared.Server;

    [Fact]
    public void From_the_settings_to_an_account_and_out_again()
    {
        using var here = new Machine(server.Address);
        var game = here.Game;
        here.Earn(300);
        here.OpenTab();
        game.Picture("cloud-welcome");
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        game.Strike(Key.Enter);
        game.Strike(Key.Enter);
        game.Pass(0.2);
        game.Picture("cloud-sign-up");
        Assert.Equal("on_create_account_mail_empty", Fault(game));
        here.FillIn(Machine.Address, "short");
        Assert.Equal("on_weak_password", Fault(game));
        here.FillIn(Machine.Address, Machine.Password);
        game.WaitUntilQuiet();
        game.Picture("cloud-created");
        Assert.True(here.Says("CloudOk_Created_Text"));
        game.Click("Cloud_Ok");
        here.Settle();
        game.WaitUntilQuiet();
        game.Picture("cloud-logged");
        game.Click("SaveNow");
        here.Settle();
        game.Pass(0.5);
        game.Picture("cloud-saved");

        game.Click("Cloud_WhatIsIt");
        game.WaitUntilQuiet();
        foreach (var page in new[] { 1, 2, 3 })
        {
            game.Picture($"cloud-tutorial-{page}");
            if (page < 3)
                game.Click("Cloud_Next");
            game.Pass(0.2);
        }
        game.Click("back");
        Assert.Equal("cloud_what_is_description_2_Own", game.Ask(static () => Scenes.Find<CloudTutorialPopup>()!.Description.Key));
        game.Click("next");
        game.Click("Cloud_Ok");
        game.WaitUntilQuiet();

        game.Click("Cloud_Delete");
        game.WaitUntilQuiet();
        game.Picture("cloud-delete");
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Click("Cloud_LogOut");
        game.WaitUntilQuiet();
        game.Picture("cloud-log-out");
        here.Confirm("Cloud_LogOut");
        here.Settle();
        game.WaitUntilQuiet();
        Assert.NotNull(game.Ask(static () => Scenes.FindByName("CloudWelcome")));
    }

    [Fact]
    public void The_couple_beside_a_form_comes_and_goes_with_it()
    {
        using var game = House.Home.Of(1);
        game.Pass(2);
        game.Do(static () => CloudPopups.Present(CloudSaveLogInController.Name));
        game.Pass(0.05);
        Assert.InRange(Seen(), 0, 0.7f);
        game.Pass(1);
        Assert.Equal(1, Seen());
        game.Do(static () => Zell.PopUp.PopPresentedNavigationItem());
        game.Pass(0.2);
        Assert.InRange(Seen(), 0, 0.5f);

        float Seen() => game.Ask(static () =>
        {
            var opacity = 1f;
            for (Control? up = Scenes.Find<ShowAvatarInCloudPopup>(); up is not null; up = up.Parent as Control)
                opacity *= up.Opacity;
            return opacity;
        });
    }

    [Fact]
    public void Whoever_looks_at_their_password_goes_on_typing_and_mends_what_they_see()
    {
        using var game = BeginForm(CloudSaveSignUpController.Name);
        game.Click("Eye");
        game.Type("tthree duck");
        game.Pass(0.5);
        game.Click("Eye");
        game.Type("s");
        var field = game.Ask(static () => (TextField)Scenes.FindByName("Cloud_Password_Input")!);
        Assert.Equal("tthree ducks", field.Text);
        var area = game.Ask(() => field.OnScreen);
        game.Click(area.Left + 20, area.MidY);
        game.Strike(Key.Delete);
        Assert.Equal("three ducks", field.Text);
    }

    [Fact]
    public void Whoever_looks_at_a_password_that_was_refused_mends_one_letter_of_it()
    {
        using var game = BeginForm(CloudSaveLogInController.Name);
        game.Strike(Key.Enter);
        game.Type("three duckss");
        game.Strike(Key.Enter);
        var field = game.Ask(static () => (TextField)Scenes.FindByName("Cloud_Password_Input")!);
        game.WaitForOthers(() => field.HasFocus && field.IsInteractable);
        Assert.Equal("three duckss", field.SelectedText);
        game.Click("Eye");
        game.Pass(0.6);
        var area = game.Ask(() => field.OnScreen);
        game.Click(area.MidX, area.MidY);
        game.Strike(Key.Backspace);
        Assert.Equal("three ducks", field.Text);
    }

    [Fact]
    public void Who_saves_where_another_machine_was_faster_gets_its_home_and_hears_of_no_fault()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using var first = desk;
        using var second = laptop;
        laptop.OpenTab();
        laptop.Settle();
        desk.Earn(500);
        desk.Quit();
        laptop.Game.Click("SaveNow");
        laptop.Wait(() => laptop.Game.Ask(static () => CloudManager.Instance.IsMoving));
        laptop.Settle();
        Assert.False(laptop.Game.Ask(static () => Scenes.FindByName("Toast") is { IsActive: true }));
        laptop.Wait(() => laptop.Coins == 800);
    }

    [Fact]
    public void Who_deletes_their_account_keeps_the_home_and_can_come_back_with_it()
    {
        using var here = new Machine(server.Address, coins: 640);
        here.SignUp();
        here.Settle();
        var game = here.Game;
        here.OpenTab();
        game.Click("Cloud_Delete");
        game.WaitUntilQuiet();
        Assert.False(LooksFree());
        game.Click("Agree");
        game.WaitUntilQuiet();
        Assert.True(LooksFree());
        game.Click("CloudDelete_Yes");
        here.Settle();
        game.WaitUntilQuiet();
        Assert.Equal(AuthError.UnknownAddress, here.SignIn());
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        here.FillIn(Machine.Address, Machine.Password);
        Assert.Equal((640, 640), (here.Coins, here.Stored().Number(LocalData.Coins)));

        bool LooksFree() => game.Ask(static () => ((Control)Scenes.FindByName("CloudDelete_Yes")!).Find<PushButton>()!.Interactable);
    }

    [Fact]
    public void What_says_something_else_is_no_answer_and_no_form_waits_for_one()
    {
        string[] odd =
        [
            "5", "[]", "{}", "<html>", """{"accessToken":5}""", """{"accessToken":"a","refreshToken":null}""", """{"errors":[5]}""", """{"errors":5}""",
            """{"errors":[{"extensions":{"code":5}}]}""", """{"data":{"me":5}}""", """{"data":{"me":{}}}""", """{"data":{},"data":{}}""",
        ];
        using var gate = new Gate(server.Address);
        using var here = new Machine(gate.Address);
        var game = here.Game;
        here.OpenTab();
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        foreach (var answer in odd)
        {
            gate.Instead = ("email", answer);
            here.FillIn(Machine.Address, Machine.Password);
            Assert.Equal("server_unavailable", Fault(game));
            Assert.Equal(AuthError.NoAnswer, here.Await(static () => FirebaseManager.ChangePass(Machine.Address)).Error);
        }
        // What is right but endless would take all memory.
        gate.Instead = ("email", """{"mailed":true}""" + new string(' ', 64_000_000));
        Assert.Equal(AuthError.NoAnswer, here.Await(static () => FirebaseManager.ChangePass(Machine.Address)).Error);
        gate.Instead = null;
        here.FillIn(Machine.Address, Machine.Password);
        here.Settle();
        foreach (var answer in odd)
        {
            gate.Instead = ("operationName", answer);
            Assert.False(here.Await(GraphqlServices.CurrentRevision).IsFine);
        }
    }

    [Fact]
    public void Another_address_is_warned_of_once_and_a_wrong_password_can_be_mended()
    {
        using var gate = new Gate(server.Address);
        using var here = new Machine(gate.Address);
        here.SignUp(Machine.AddressOf("otto"));
        here.Settle();
        here.HandOver();
        here.SignUp();
        here.Settle();
        here.Earn(50);
        here.Game.Do(FirebaseManager.SignOut);
        var game = here.Game;
        here.OpenTab();
        game.Click("LogIn");
        game.WaitUntilQuiet();
        here.FillIn(Machine.AddressOf("otto"), "wrong wrong");
        game.WaitUntilQuiet();
        game.Picture("cloud-warning");
        game.Click("Cloud_GoOn");
        here.Settle();
        game.WaitUntilQuiet();
        game.Picture("cloud-wrong-password");
        Assert.Equal("on_wrong_password", Fault(game));
        here.FillIn(Machine.AddressOf("otto"), Machine.Password);
        game.WaitUntilQuiet();
        Assert.Equal(2, gate.Count("/auth/sign-in"));
        game.Picture("cloud-back");
        game.Click("Cloud_Ok");
        game.WaitUntilQuiet();
        here.Settle();
        game.WaitUntilQuiet();
        game.Picture("cloud-which-home");
        game.Click("Cloud_There");
        game.Click("Keep");
        game.WaitUntilQuiet();
        game.Picture("cloud-select");
        // Three windows lie over each other, and the question may come once more as soon as the house is free.
        for (var left = 4; left > 0 && game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()); left--)
        {
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
        }
        Assert.Equal(0, game.Ask(static () => Zell.PopUp.NavigationStackCount));
    }

    [Fact]
    public void A_second_account_begins_with_a_new_home_once_the_server_answers()
    {
        using var gate = new Gate(server.Address);
        using var here = Machine.SignedUp(gate.Address);
        var game = here.Game;
        game.Do(FirebaseManager.SignOut);
        here.OpenTab();
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        here.FillIn("otto@example.com", Machine.Password);
        game.WaitUntilQuiet();
        game.Picture("cloud-sign-up-warning");
        game.Click("Cloud_GoOn");
        game.WaitUntilQuiet();
        game.Click("Agree");
        game.WaitUntilQuiet();
        game.Picture("cloud-new-home");
        gate.LosesAnswers = true;
        game.Click("CloudNewHome_Yes");
        here.Settle();
        game.Picture("cloud-no-new-home");
        Assert.Equal((300, true), (here.Coins, here.Says("server_unavailable")));
        gate.LosesAnswers = false;
        game.Click("CloudNewHome_Yes");
        here.Settle();
        game.WaitFor("CloudSignUpPopup");
        Assert.Equal("otto@example.com", game.Ask(static () => Scenes.Find<CloudSaveSignUpController>()!.Address));
        Assert.NotEqual(300, here.Coins);
        Assert.Contains("300", Assert.Single(game.FormerHomes));
    }

    [Fact]
    public void Who_has_an_account_already_hears_it_before_they_leave_a_home_for_a_new_one()
    {
        using var here = Machine.SignedUp(server.Address);
        using var friend = new Machine(server.Address);
        friend.SignUp(Machine.AddressOf("otto"));
        friend.Settle();
        var game = here.Game;
        game.Do(FirebaseManager.SignOut);
        here.OpenTab();
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        here.FillIn(Machine.AddressOf("otto"), Machine.Password);
        game.WaitUntilQuiet();
        game.Click("Cloud_GoOn");
        game.WaitUntilQuiet();
        game.Click("Agree");
        game.Click("CloudNewHome_Yes");
        here.Settle();
        game.Pass(0.5);
        game.Picture("cloud-has-account");
        Assert.Equal((300, true, false), (here.Coins, here.Says("on_email_in_use"), game.Ask(static () => FirebaseManager.IsLoggedIn)));
    }

    [Fact]
    public void On_a_new_machine_the_home_comes_before_anybody_is_chosen()
    {
        using var desk = new Machine(server.Address, coins: 777);
        desk.SignUp();
        desk.Settle();
        using var laptop = new Machine(server.Address, isNew: true);
        var game = laptop.Game;
        game.WaitFor("Heart");
        game.WaitUntilQuiet();
        game.Click("Settings");
        game.WaitUntilQuiet();
        game.Click("CloudTab");
        game.WaitUntilQuiet();
        game.Picture("cloud-new-player");
        game.Click("LogIn");
        game.WaitUntilQuiet();
        laptop.FillIn(Machine.Address, Machine.Password);
        game.WaitUntilQuiet();
        game.Click("Cloud_Ok");
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Picture("cloud-moved-in");
        Assert.Equal((777, null), (laptop.Coins, game.Ask(static () => Scenes.FindByName("Heart"))));
    }

    [Fact]
    public void Where_a_server_is_set_up_the_player_hears_of_it_and_the_home_moves_there()
    {
        using var here = new Machine(server.Address, coins: 888);
        here.SignUp();
        here.Settle();
        here.Game.Do(static () => LevelProgression.PlayerLevel = 3);
        // One window more is enough for a start.
        here.Restart();
        here.Game.WaitFor("LevelUpBFD");
        here.Game.Do(static () => Zell.PopUp.CloseAll());
        here.SetUp(later.Server.Address);
        here.Restart();
        var game = here.Game;
        game.WaitFor("CloudAvailablePopup");
        // While it opens it can't be closed yet, so nobody has put it off.
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(default, game.Ask(static () => SaveManager.GetPersistentVariable("User", "CloudSaveAnnounceDate", DateTime.MaxValue)));
        game.Picture("cloud-available");
        game.Click("CloudAvailable_Show");
        game.WaitUntilQuiet();
        game.Click("Cloud_Next");
        game.Click("Cloud_Next");
        game.Click("Cloud_Ok");
        game.WaitUntilQuiet();
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        here.FillIn(Machine.Address, Machine.Password);
        Assert.Equal(888, here.Stored().Number(LocalData.Coins));
    }

    [Fact]
    public void Whoever_was_shown_how_homes_travel_is_not_told_so_again_at_the_next_start()
    {
        using var here = new Machine(server.Address);
        here.Game.Do(static () => LevelProgression.PlayerLevel = 3);
        here.Restart();
        here.Game.WaitFor("LevelUpBFD");
        here.SetUp(server.Address);
        here.Restart();
        here.Game.WaitFor("CloudAvailablePopup");
        here.Game.WaitUntilQuiet();
        here.Game.Click("CloudAvailable_Show");
        here.Game.WaitUntilQuiet();
        here.Game.Strike(Key.Escape);
        here.Game.WaitUntilQuiet();
        here.Restart();
        here.Game.Pass(20);
        Assert.False(here.Game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void Whoever_has_signed_in_before_they_could_hear_of_the_cloud_hears_no_more_of_it()
    {
        using var here = new Machine(server.Address);
        here.SignUp();
        here.Settle();
        here.Game.Do(static () => LevelProgression.PlayerLevel = 3);
        here.Restart();
        here.Game.WaitFor("LevelUpBFD");
        here.SetUp(server.Address);
        here.Restart();
        here.OpenTab();
        here.SignIn();
        here.Settle();
        here.Game.Do(static () => Zell.PopUp.CloseAll());
        here.Game.Pass(4);
        Assert.False(here.Game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void Whoever_has_played_on_before_they_log_in_at_their_familys_new_server_finds_that_chosen()
    {
        using var here = Machine.SignedUp(server.Address);
        // All accounts have come along.
        here.SetUp(server.Address);
        here.Restart();
        here.Earn(100);
        here.SignIn();
        here.Settle();
        Assert.Equal((400, 300), (here.Coins, here.Question?.Data.Number(LocalData.Coins)));
        here.Game.Do(static () => Zell.PopUp.Open(CloudPopups.Folder + CloudSaveChoseDataController.Name));
        Assert.True(here.Game.Ask(static () => Scenes.FindAll<Toggle>().Find(static card => card.Name == "Cloud_Here")!.IsOn));
    }

    [Fact]
    public void Whoever_logs_in_at_their_familys_new_server_later_on_their_other_machine_finds_chosen_what_they_have_played_since()
    {
        var (desk, laptop) = Machine.Two(server.Address);
        using (desk)
        using (laptop)
        {
            foreach (var machine in (Machine[])[desk, laptop])
            {
                machine.SetUp(server.Address);
                machine.Restart();
                machine.SignIn();
                machine.Settle();
                if (machine == desk)
                {
                    desk.Earn(600);
                    Assert.True(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
                }
            }
            Assert.Equal((300, 900), (laptop.Coins, laptop.Question?.Data.Number(LocalData.Coins)));
            laptop.Game.Do(static () => Zell.PopUp.Open(CloudPopups.Folder + CloudSaveChoseDataController.Name));
            Assert.True(laptop.Game.Ask(static () => Scenes.FindAll<Toggle>().Find(static card => card.Name == "Cloud_There")!.IsOn));
        }
    }

    [Fact]
    public void Whoever_sets_up_the_same_server_at_its_new_address_stays_signed_in()
    {
        using var here = new Machine(server.Address);
        here.SetUp(server.Address, "AB12");
        here.Restart();
        here.SignUp();
        here.Settle();
        here.SetUp(new Uri("http://127.0.0.2:9"), "ab12");
        here.Restart();
        Assert.True(here.Game.Ask(static () => FirebaseManager.IsLoggedIn && CloudData.HomeOf == FirebaseManager.User!.Uid));
        // Nobody has answered there, so it was another server's address before its certificate was set up, too.
        here.SetUp(new Uri("http://127.0.0.2:9"), "CD34");
        here.Restart();
        Assert.False(here.Game.Ask(static () => FirebaseManager.IsLoggedIn));
    }

    [Fact]
    public async Task A_new_password_signs_other_machines_out_and_they_say_so()
    {
        using var desk = Machine.SignedUp(server.Address);
        desk.Earn(10);
        desk.OpenTab();
        Assert.Equal(AuthError.None, desk.Await(static () => FirebaseManager.ChangePass(Machine.Address)).Error);
        await FollowTheLetter(desk.Game.Ask(static () => FirebaseManager.User!.Uid), "another sofa entirely");
        Assert.False(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
        desk.Game.Pass(0.5);
        desk.Game.Picture("cloud-signed-out");
        Assert.NotNull(desk.Game.Ask(static () => Scenes.FindAll<Label>().Find(static label => label is { IsActive: true, Key: "Cloud_SignedOut" })));
        Assert.NotNull(desk.Game.Ask(static () => Scenes.FindByName("CloudWelcome")));
    }

    [Fact]
    public void Whoever_asks_for_their_letter_again_is_shown_no_later_one_of_somebody_else()
    {
        using var here = new Machine(server.Address);
        Directory.CreateSymbolicLink(Path.Combine(here.Game.Device.DataFolder, "Server"), server.Folder);
        here.SignUp(Machine.AddressOf("otto"));
        here.SignUp();
        foreach (var name in (string[])["mila", "otto", "mila"])
            Assert.Equal((AuthError.None, false), here.Await(() => FirebaseManager.ChangePass(Machine.AddressOf(name))));
        var shown = here.Await(static () => WebService.FindLetter(Machine.Address))!.Segments[^1];
        Assert.Equal(Path.GetFileNameWithoutExtension(server.LetterTo(here.Game.Ask(static () => FirebaseManager.User!.Uid))), shown);
    }

    [Fact]
    public void Accounts_that_others_keep_open_the_door_where_the_platform_signs_in_to_them()
    {
        using var issuer = new FakeIssuer();
        using var friends = new TestServer(("Providers__google.com__Issuer", issuer.Address), ("Providers__google.com__ClientId", "marivel"));
        var data = WithClientId("marivel");
        using (var here = new Machine(friends.Address, data: data))
        {
            var game = here.Game;
            string? token = null;
            game.Do(() => GoogleAuthenticationManager.Platform = new Scripted(() => token));
            here.OpenTab();
            game.Click("LogIn");
            game.Click("Cloud_Google");
            here.Settle();
            game.WaitUntilQuiet();
            Assert.Equal("on_login_canceled", Fault(game));
            token = issuer.Token("mila", Machine.Address);
            game.Click("Cloud_Google");
            here.Settle();
            game.WaitUntilQuiet();
            game.Click("Cloud_Ok");
            game.WaitUntilQuiet();
            Assert.Null(game.Ask(static () => Scenes.FindByName("Cloud_UnlinkGoogle")));

            game.Click("Cloud_LinkEmail");
            game.WaitUntilQuiet();
            game.Picture("cloud-link");
            here.FillIn(Machine.AddressOf("otto"), "short");
            Assert.Equal("on_weak_password", Fault(game));
            here.FillIn(Machine.AddressOf("otto"), Machine.Password);
            game.WaitUntilQuiet();
            game.Picture("cloud-linked");
            game.Click("Cloud_UnlinkGoogle");
            here.Settle();
            Assert.Equal(["password"], game.Ask(static () => FirebaseManager.User!.Providers));
            token = issuer.Token("somebody", "", minutes: -10);
            game.Click("Cloud_LinkGoogle");
            here.Settle();
            game.Picture("cloud-link-failed");
            Assert.NotNull(game.Ask(static () => Scenes.FindAll<Label>().Find(static label => label is { IsActive: true, Key: "on_login_failed" })));
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Testers_do_all_of_it_on_one_page()
    {
        using var here = new Machine(server.Address, debug: true);
        var game = here.Game;
        game.Do(static () => Zell.PopUp.Open("CheatsPopup"));
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            var pages = Scenes.Find<CheatsController>()!.SectionsDropdown;
            pages.Index = pages.Options.ToList().IndexOf("Cloud");
        });
        game.WaitUntilQuiet();
        game.Click("E-mail");
        game.Type(Machine.Address);
        game.Click("Password");
        game.Type(Machine.Password);
        game.Click("Create account");
        here.Settle();
        game.WaitUntilQuiet();
        game.Picture("cloud-testers");
        Assert.Equal(300, here.Stored().Number(LocalData.Coins));
        game.Click("Log out");
        game.Click("Create account");
        here.Settle();
        Assert.NotNull(game.Ask(static () => Scenes.FindAll<Label>().Find(static label => label.Text == Localization.Get("on_email_in_use"))));
    }

    /// <summary>At home, with an account's window open and the address typed.</summary>
    private static Play BeginForm(string window)
    {
        var game = House.Home.Of(1);
        game.Pass(2);
        game.Do(() => CloudPopups.Present(window));
        game.WaitUntilQuiet();
        game.Type("me@home.example");
        return game;
    }

    /// <summary>The game's data, with one key more.</summary>
    private static string WithClientId(string id)
    {
        var data = Directory.CreateTempSubdirectory("marivel-data-").FullName;
        foreach (var each in Directory.GetFileSystemEntries(Play.AuthoredData).Where(static each => Path.GetFileName(each) != "Settings"))
            File.CreateSymbolicLink(Path.Combine(data, Path.GetFileName(each)), each);
        var settings = Directory.CreateDirectory(Path.Combine(data, "Settings")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(Play.AuthoredData, "Settings")))
            File.WriteAllText(Path.Combine(settings, Path.GetFileName(file)), File.ReadAllText(file).Replace("\"GoogleWebClientId\": \"\"", $"\"GoogleWebClientId\": \"{id}\""));
        return data;
    }

    private async Task FollowTheLetter(string account, string password)
    {
        var letter = await File.ReadAllTextAsync(server.LetterTo(account));
        var link = new Uri(WebUtility.HtmlDecode(Link().Match(letter).Groups[1].Value));
        var fields = HttpUtility.ParseQueryString(link.Query);
        using var form = new FormUrlEncodedContent([.. fields.AllKeys.Select(name => KeyValuePair.Create(name!, fields[name]!)), new("password", password)]);
        (await server.Client.PostAsync("/reset", form)).EnsureSuccessStatusCode().Dispose();
    }

    [GeneratedRegex("href=\"([^\"]+)")]
    private static partial Regex Link();

    private static string? Fault(Play game) =>
        game.Ask(static () => Scenes.FindAll<Icon>().Find(static icon => icon is { IsActive: true, Shown: "warning" })?.Parent!.FindAll<Label>()[0].Key);

    private sealed class Scripted(Func<string?> token) : IPlatformSignIn
    {
        public Task<string?> SignIn(string clientId, CancellationToken stop) => Task.FromResult(token());
    }
}
