using System.Text.RegularExpressions;
using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Tests.Online;
using Marivel.Tests.Server;

namespace Marivel.Tests.Debug;

public sealed partial class TestersServiceTests
{
    [Fact]
    public void Only_testers_ask_for_more_than_gifts()
    {
        var asked = new List<string>();
        using var service = new WebSite(request =>
        {
            asked.Add(request);
            return """{ "success": 0, "game": "Marivel" }""";
        });
        foreach (var debug in new[] { false, true })
        {
            asked.Clear();
            using var game = Start(service.Address, debug);
            Send(game, "Abc 1, 2");
            game.WaitForOthers(() => asked.Count == (debug ? 3 : 2));
        }
        Assert.Equal("POST /api/survey/public/Redeem key=abc&localRedeemCounter=0&parameters=1%2C2&idGame=1", asked[^1]);
    }

    [Fact]
    public void A_verified_tester_uses_words_and_exchanges_snapshots_and_macros()
    {
        using var server = new TestServer();
        using var ada = Start(server.Address.AbsoluteUri);
        Send(ada, "ñEnrollPhone ada@marivel.example");
        ada.WaitForOthers(() => Directory.Exists(Path.Combine(server.Folder, "outbox")) && ada.Device.Preferences.GetInt("dUIToServer") == 1);
        Send(ada, "ñaddcoins 5");
        Send(ada, $"ñVerifyPhone {SixDigits().Match(File.ReadAllText(Directory.GetFiles(Path.Combine(server.Folder, "outbox")).Single())).Groups[1].Value}");
        ada.WaitForOthers(() => ada.Device.Preferences.GetText("dUIToServerToken") != "");
        Assert.Equal(245, ada.Ask(static () => UICurrencyController.RaraCoins));
        Send(ada, "ñaddcoins 7");
        ada.WaitForOthers(static () => UICurrencyController.RaraCoins == 252);

        Send(ada, "ñShowQaTool");
        ada.WaitForOthers(static () => CheatsManager.GetCheatUses("ñshowqatool") == 1);
        Assert.True(Directory.Exists(Path.Combine(ada.Device.DataFolder, "SnapShots")));
        var snapshot = ada.Ask(static () => CheatsManager.MakeSnapshot(TypeSH.Demand));
        var sent = ada.Ask(() => CheatsManager.UploadSnapshot(snapshot));
        ada.WaitForOthers(() => sent.IsCompleted);
        Assert.Equal((100_000, true), (snapshot.IdServer, snapshot.Important));
        ada.Do(() => CheatsManager.RemoveSnapshot(snapshot));
        Send(ada, "ñgetsnapshot 100000");
        ada.WaitForOthers(static () => CheatsManager.SHDB!.All.Count == 1);
        Assert.Equal(
            (TypeSH.Online, snapshot.Timestamp, snapshot.Name),
            ada.Ask(static () => CheatsManager.SHDB!.All[0] is var got ? (got.Type, got.Timestamp, got.Name) : default));

        var (number, played) = (0, "");
        ada.Do(() => CheatsManager.UploadMacro("tap", "", "Wait 1\n", default, id => number = id));
        ada.WaitForOthers(() => number > 0);
        ada.Do(() => CheatsManager.DownloadMacro(number, macro => played = macro.Text));
        ada.WaitForOthers(() => played == "Wait 1\n");
    }

    private static Play Start(string service, bool debug = true)
    {
        var game = new Play(MarivelProgram.Start, webService: service, debug: debug);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        return game;
    }

    private static void Send(Play game, string code)
    {
        var answer = game.Ask(() => ZellNetActions.Answer(code));
        game.WaitForOthers(() => answer.IsCompleted);
    }

    [GeneratedRegex(@">(\d{6})<")]
    private static partial Regex SixDigits();
}
