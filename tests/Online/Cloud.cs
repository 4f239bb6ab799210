using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Online;

namespace Marivel.Tests.Online;

/// <summary>A machine with the game on it, whose accounts are kept by a real server.</summary>
internal sealed class Machine : IDisposable
{
    public const string Password = "a sofa by the window";
    private Uri server;
    private bool isSetUp;
    private string fingerprint = "";
    private Play game;
    private Save? saved;

    /// <param name="coins">What the player has earned before the cloud comes into it.</param>
    /// <param name="isNew">Somebody who hasn't chosen their couple yet.</param>
    public Machine(Uri server, int coins = 300, bool debug = false, bool isNew = false, string? data = null)
    {
        this.server = server;
        if (isNew)
        {
            var preferences = new Preferences();
            preferences.Set("PlayerAge", 30);
            preferences.Set("HasShowngGDPR", 1);
            game = new Play(MarivelProgram.Start, desktop: new WithServer(server), preferences: preferences);
            return;
        }
        game = new Play(MarivelProgram.Start, data: data, desktop: new WithServer(server), debug: debug);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        Coins = coins;
    }

    /// <summary>Of whom the running test is about; others use the same server.</summary>
    public static string Address => AddressOf("mila");

    public static string AddressOf(string name) => $"{name}.{TestContext.Current.Test!.UniqueID[..8]}@example.com";

    public Play Game => game;

    public int Coins
    {
        get => game.Ask(static () => UICurrencyController.RaraCoins);
        set => game.Do(() => UICurrencyController.RaraCoins = value);
    }

    /// <summary>What the closed game has left; a copy of an earlier one can be put back.</summary>
    public Save? Saved
    {
        get => saved;
        set => saved = value;
    }

    public CloudHome? Question => game.Ask(static () => CloudManager.Instance.Question);

    /// <summary>Somebody whose home is in the cloud, with 300 coins.</summary>
    public static Machine SignedUp(Uri address)
    {
        var machine = new Machine(address);
        machine.SignUp();
        machine.Settle();
        return machine;
    }

    /// <summary>One home on two machines, with 300 coins.</summary>
    public static (Machine Desk, Machine Laptop) Two(Uri address)
    {
        var (desk, laptop) = (SignedUp(address), new Machine(address));
        laptop.SignIn();
        laptop.Settle();
        laptop.KeepCloud();
        return (desk, laptop);
    }

    /// <summary>Both have been played on since; the cloud has the desk's home.</summary>
    public static (Machine Desk, Machine Laptop) TwoApart(Uri address)
    {
        var (desk, laptop) = Two(address);
        desk.Earn(600);
        Assert.True(desk.Await(static () => CloudManager.Instance.UploadLocalSave()));
        laptop.Earn(1200);
        return (desk, laptop);
    }

    public AuthError SignUp(string? address = null) =>
        Await(() => EmailAuthenticationManager.CreateUserWithEmailAndPasswordAsync(address ?? Address, Password, address ?? Address));

    public AuthError SignIn(string? address = null) =>
        Await(() => EmailAuthenticationManager.SignInWithEmailAndPasswordAsync(address ?? Address, Password));

    /// <summary>Logs out of a home that belongs to nobody from then on, so that the next account can have it.</summary>
    public void HandOver()
    {
        game.Do(FirebaseManager.SignOut);
        game.Do(static () => CloudData.HomeOf = "");
    }

    /// <summary>Lives in the house and earns something.</summary>
    public void Earn(int coins)
    {
        game.Pass(1);
        game.Click(960, 560);
        Coins += coins;
    }

    /// <summary>Chooses the home in the cloud, and waits for the curtain and the splash.</summary>
    public void KeepCloud()
    {
        var before = game.Ask(static () => Run.Current);
        game.Do(static () => CloudManager.Instance.KeepCloudData(CloudManager.Instance.Question!));
        Wait(() => game.Ask(static () => Run.Current) != before && IsAtHome);
    }

    /// <summary>What the server has.</summary>
    public CloudData Stored()
    {
        var raw = Await(GraphqlServices.CurrentUserQuery).Data!.Raw;
        return game.Ask(() => Json.Read<CloudData>(raw)!);
    }

    /// <summary>Waits for an answer of the server, which takes real time.</summary>
    public T Await<T>(Func<Task<T>> ask)
    {
        var asked = game.Ask(ask);
        Wait(() => asked.IsCompleted);
        return asked.Result;
    }

    /// <summary>Waits for all that follows from an answer.</summary>
    public void Settle() => Wait(() => !game.Ask(static () => Run.Current.Stage.MainThread.IsBusy));

    private bool IsAtHome => game.Ask(static () => CloudManager.Instance is { IsBehindSplash: false }
        && Zell.Instance is not null
        && MarivelGameManager.Curtain is not { Owner.IsActive: true }
        && !Run.Current.Stage.MainThread.IsBusy);

    public void Wait(Func<bool> until)
    {
        for (var (still, end) = (0, DateTime.UtcNow.AddMinutes(1)); still < 3; Thread.Sleep(2))
        {
            game.Frame(1 / 60.0);
            still = until() ? still + 1 : 0;
            Assert.True(DateTime.UtcNow < end, "The server's answer has led to nothing. " + string.Join("\n", game.Log.TakeLast(8).Select(static line => line.Text)));
        }
    }

    /// <summary>Closes the window and starts the game again.</summary>
    public void Restart()
    {
        Quit();
        Start();
    }

    /// <summary>From the next start on the game uses a server that was set up by hand.</summary>
    public void SetUp(Uri other, string certificate = "") => (server, isSetUp, fingerprint) = (other, true, certificate);

    public void Quit()
    {
        saved = game.Save();
        game.Dispose();
    }

    /// <summary>The game is killed, and started again.</summary>
    public void Kill()
    {
        var files = game.Files();
        saved = game.Written() with { Files = files };
        game.Dispose();
        Start();
    }

    /// <summary>Opens the settings' page about the cloud.</summary>
    public void OpenTab()
    {
        game.Click("Menu");
        game.Click("Menu_Settings");
        game.WaitUntilQuiet();
        game.Click("CloudTab");
        game.WaitUntilQuiet();
    }

    /// <summary>Types into both fields of a form, Enter after each.</summary>
    public void FillIn(string address, string password)
    {
        game.Click("Cloud_Address_Input");
        game.Strike(Key.Control, Key.A);
        game.Type(address);
        game.Strike(Key.Enter);
        game.Strike(Key.Control, Key.A);
        game.Type(password);
        game.Strike(Key.Enter);
        Settle();
    }

    /// <summary>Clicks the button of the uppermost window, where others below it have the same name.</summary>
    public void Confirm(string name)
    {
        var place = game.Ask(() => ((Control)Zell.PopUp.Top!.Owner.FindAll<SceneObject>().Find(each => each.Name == name)!).OnScreen);
        game.Click(place.MidX, place.MidY);
    }

    /// <summary>Whether a text can be read now.</summary>
    public bool Says(string key) =>
        game.Ask(() => Scenes.FindAll<Label>().Exists(label => label.IsActive && (label.Key == key || label.Text.Contains(Localization.Get(key), StringComparison.Ordinal))));

    public void Start(Action? start = null)
    {
        game = Play.From(saved!, "2024-03-05 10:00", start, new WithServer(server), isSetUp ? server.AbsoluteUri : "", fingerprint);
        saved = null;
        Wait(() => IsAtHome);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(game.Log, static line => IsSecret(line.Text));
        if (saved is null)
            game.Dispose();
    }

    /// <summary>Whether a log tells passwords, tokens or addresses.</summary>
    public static bool IsSecret(string log) => log.Contains(Password, StringComparison.Ordinal)
        || log.Contains("@example.com", StringComparison.Ordinal)
        || log.Contains("CfDJ8", StringComparison.Ordinal);

    internal sealed class WithServer(Uri address) : Desktop
    {
        public override Task<Uri?> StartServer() => Task.FromResult<Uri?>(address);
    }
}
