using Marivel.Game.Online;
using Marivel.Look.Kit;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

/// <summary>What a player sees of accounts and the cloud.</summary>
public sealed class CloudScreenTests : IDisposable
{
    private readonly TestServer server = new();

    [Fact]
    public void From_the_settings_to_an_account_and_out_again()
    {
        using var here = new Machine(server.Address);
        var game = here.Game;
        OpenTab(game);
        game.Picture("cloud-welcome");
        game.Click("CreateAccount");
        game.WaitUntilQuiet();
        game.Strike(Key.Enter);
        game.Strike(Key.Enter);
        game.Pass(0.2);
        game.Picture("cloud-sign-up");
        Assert.Equal("on_create_account_mail_empty", Fault(game));
        FillIn(here, Machine.Address, "short");
        Assert.Equal("on_weak_password", Fault(game));
        FillIn(here, Machine.Address, Machine.Password);
        game.WaitUntilQuiet();
        game.Picture("cloud-created");
        game.Click("Cloud_Ok");
        here.Settle();
        game.WaitUntilQuiet();
        game.Picture("cloud-logged");
        game.Click("SaveNow");
        here.Settle();
        game.Pass(0.5);
        game.Picture("cloud-saved");

        game.Click("Cloud_LogOut");
        game.WaitUntilQuiet();
        game.Picture("cloud-log-out");
        game.Click(960, 700);
    }

    public void Dispose() => server.Dispose();

    private static string? Fault(Play game) => game.Ask(static () => Scenes.FindAll<Icon>().Find(static icon => icon is { IsActive: true, Shown: "warning" })?.Parent!.FindAll<Label>()[0].Key);

    private static void OpenTab(Play game)
    {
        game.Click("Menu");
        game.Click("Menu_Settings");
        game.WaitUntilQuiet();
        game.Click("CloudTab");
        game.WaitUntilQuiet();
    }

    /// <summary>Types into both fields, Enter after each.</summary>
    private static void FillIn(Machine here, string address, string password)
    {
        here.Game.Click("Cloud_Address_Input");
        here.Game.Strike(Key.Control, Key.A);
        here.Game.Type(address);
        here.Game.Strike(Key.Enter);
        here.Game.Strike(Key.Control, Key.A);
        here.Game.Type(password);
        here.Game.Strike(Key.Enter);
        here.Settle();
    }
}
