using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

/// <summary>A new home on a machine where another one was.</summary>
public sealed class NewHomeTests(FileServer shared)
{
    [Theory]
    [InlineData("at once")]
    [InlineData("after the game was closed")]
    public void Whoever_begins_anew_finds_the_couple_at_home_and_all_as_it_was_set(string chosen)
    {
        const string now = "2024-03-05 10:10";
        using var old = new Play(MarivelProgram.Start, now);
        old.WaitFor("TopBar");
        old.Do(static () => WeatherData.IsCelcius.Value = false);
        using var first = Play.From(old.Save(), now, MarivelProgram.Start);
        first.WaitFor("TopBar");
        first.Do(static () => NewHome.Begin("otto@example.com"));
        first.Frame();
        first.WaitFor("Heart");
        using var later = chosen == "at once" ? null : Play.From(first.Save(), now, MarivelProgram.Start);
        var game = later ?? first;
        game.Pass(1);
        ChooseCouple(game);
        game.WaitFor("CloudSignUpPopup");
        Assert.Equal(3, game.Ask(static () => MarivelGameManager.House!.Rooms.Sum(static room => room.Activities.Controllers.Count())));
        Assert.False(game.Ask(static () => WeatherData.IsCelcius.Value));
    }

    [Fact]
    public void Whoever_leaves_the_new_home_at_once_signs_up_when_they_come_back()
    {
        using var here = new Machine(shared.Server.Address);
        here.SignUp();
        here.Restart();
        here.Game.Do(FirebaseManager.SignOut);
        here.Game.Do(static () => NewHome.Begin("otto@example.com"));
        here.Game.Frame();
        ChooseCouple(here.Game);
        here.Game.WaitFor("Menu");
        here.Game.Pass(0.5);
        here.Restart();
        here.Game.WaitFor("CloudSignUpPopup");
    }

    [Fact]
    public void Whoever_goes_back_to_the_old_one_is_asked_for_no_other_account()
    {
        using var here = new Machine(shared.Server.Address, coins: 777);
        here.SignUp();
        here.Restart();
        var game = here.Game;
        game.Do(FirebaseManager.SignOut);
        game.Do(static () => NewHome.Begin("otto@example.com"));
        game.Frame();
        game.WaitFor("Heart");
        here.SignIn();
        here.Wait(() => here.Coins == 777);
        game.WaitFor("TopBar");
        game.Pass(4);
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    /// <param name="hasAccount">Whether whoever has begun anew here has signed in, or was yet to sign up.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_goes_back_to_it_by_its_file_gives_it_to_no_account_of_somebody_else(bool hasAccount)
    {
        using var here = Machine.SignedUp(shared.Server.Address);
        var otto = Machine.AddressOf("otto");
        here.Restart();
        here.Game.Do(FirebaseManager.SignOut);
        if (hasAccount)
        {
            await shared.Server.Post("/auth/sign-up", new { email = otto, password = Machine.Password });
            here.SignIn(otto);
            here.Settle();
        }
        here.Game.Do(() => NewHome.Begin(otto));
        here.Game.Frame();
        here.Game.WaitFor("Heart");
        var former = here.Game.FormerHomes[^1];
        here.Quit();
        here.Start(() => MarivelProgram.StartInHome(former));
        here.Game.WaitFor("TopBar");
        here.Game.Pass(0.5);
        Assert.Equal(hasAccount, here.Says("Cloud_SignedOut"));
        here.Game.Pass(4);
        here.Settle();
        Assert.Equal((300, "", false), (here.Coins, here.Game.Ask(static () => CloudData.HomeOf), here.Game.Ask(static () => Zell.PopUp.IsAnyPopupOpen())));
    }

    [Fact]
    public void A_home_that_comes_in_the_moment_when_the_new_couple_is_chosen_stays_as_it_is()
    {
        using var game = new Play(MarivelProgram.Start);
        game.WaitFor("TopBar");
        game.Do(static () => UICurrencyController.RaraCoins = 777);
        game.Do(static () =>
        {
            SaveManager.TakeOver(SaveManager.MakeBackup());
            Run.Restart(new SkipsFirstDay());
        });
        game.Frame();
        Assert.Equal(777, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void Whoever_creates_an_account_before_they_choose_their_couple_is_told_of_no_lack()
    {
        using var here = new Machine(shared.Server.Address, isNew: true);
        here.Game.WaitFor("Heart");
        here.SignUp();
        here.Settle();
        Assert.True(here.Game.Ask(static () => CloudManager.Instance.IsSent));
    }

    [Fact]
    public async Task Whoever_has_an_account_without_a_home_leaves_somebody_elses_to_them_and_begins_anew()
    {
        using var here = Machine.SignedUp(shared.Server.Address);
        var (game, otto) = (here.Game, Machine.AddressOf("otto"));
        game.Do(FirebaseManager.SignOut);
        here.Earn(100);
        await shared.Server.Post("/auth/sign-up", new { email = otto, password = Machine.Password });
        here.SignIn(otto);
        here.Settle();
        game.WaitFor("CloudChoseDataPopup");
        game.WaitUntilQuiet();
        game.Picture("cloud-no-home");
        Assert.True(game.Ask(static () => Zell.PopUp.Top!.Owner.FindAll<Label>().Exists(static label => label.Text.Contains(Machine.Address, StringComparison.Ordinal))));

        // Its owner finds all of it where it was.
        game.Do(FirebaseManager.SignOut);
        here.SignIn();
        here.Settle();
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        Assert.Equal((400, 400), (here.Coins, here.Stored().Number(LocalData.Coins)));
        game.Do(FirebaseManager.SignOut);

        here.Restart();
        game = here.Game;
        here.SignIn(otto);
        here.Settle();
        game.WaitFor("CloudChoseDataPopup");
        game.WaitUntilQuiet();
        game.Click("Agree");
        game.Click("CloudNewHome_Yes");
        here.Wait(() => game.Ask(static () => !TutorialManager.Finished(TutorialKeys.TutorialEnded)));
        ChooseCouple(game);
        game.WaitFor("Menu");
        game.Pass(4);
        here.Settle();
        Assert.True(here.Await(static () => CloudManager.Instance.UploadLocalSave()));
        Assert.Equal((otto, false), (game.Ask(static () => CloudLink.Address), game.Ask(static () => Zell.PopUp.IsAnyPopupOpen())));
        var stored = here.Stored();
        Assert.NotNull(game.Ask(stored.FirstRoom));
    }

    private static void ChooseCouple(Play game)
    {
        game.WaitFor("Heart");
        for (var tap = 0; tap < 3; tap++)
            game.Click("Heart");
        game.WaitFor("HairStyle_002");
        for (var step = 0; step < 3; step++)
        {
            game.WaitUntilQuiet();
            game.Pass(0.5);
            game.Click("Continue");
        }
    }
}
