using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Marivel.Tests.Server;

public sealed partial class TesterTests
{
    private const string Game = "1";

    [Fact]
    public async Task Only_a_device_with_the_key_from_its_letter_gets_testers_things()
    {
        using var server = new TestServer(("Testers__0", "ada@marivel.example"), ("Testers__1", "studio.example"));
        Assert.Equal(0, (int)(await Enrol(server, "ada's", "eve@marivel.example"))["success"]!);
        Assert.Equal(0, (int)(await Enrol(server, "ada's", "eve@notstudio.example"))["success"]!);
        Assert.Equal(1, (int)(await Enrol(server, "grace's", "Grace@studio.example"))["success"]!);
        Assert.Equal(1, (int)(await Enrol(server, "ada's", "ada@marivel.example"))["success"]!);
        var token = (string)(await Verify(server, "ada's", Key(server)))["reply"]!;
        Assert.Equal(0, (int)(await Verify(server, "ada's", Key(server)))["success"]!);

        var cheat = (string)(await server.PostForm("/api/survey/public/Redeem", Proof("ada's", token, ("key", "ñaddcoins"), ("parameters", "5\""))))["message"]![0]!["json"]!;
        Assert.Contains("""
            "value": "5\""
            """, cheat);
        cheat = (string)(await server.PostForm("/api/survey/public/Redeem", Proof("ada's", token, ("key", "ñaddcoins"), ("parameters", "%%2%%,7"))))["message"]![0]!["json"]!;
        Assert.Contains("%%2%%", cheat);
        var home = new string('å', 500_000);
        var id = (int)(await server.PostForm("/api/survey/public/AddSnapshot", Proof("ada's", token, ("json", "home"), ("name", "Monday"))))["message"]!["idSnapshot"]!;
        Assert.Equal(100_000, id);
        Assert.Equal(
            "Update ok",
            (string?)(await server.PostForm("/api/survey/public/AddSnapshot", Proof("ada's", token, ("idSnapshot", $"{id}"), ("json", home), ("name", "Monday"))))["reply"]);
        Assert.Equal("Update failed", (string?)(await server.PostForm("/api/survey/public/AddSnapshot", Proof("ada's", token, ("idSnapshot", "100007"))))["reply"]);
        Assert.Equal(home, (string?)(await server.PostForm("/api/survey/public/GetSnapshot", Proof("ada's", token, ("idSnapshot", $"{id}"))))["message"]!["json"]);
        var macro = (int)(await server.PostForm("/api/survey/public/AddMacro", Proof("ada's", token, ("macro", "Wait 1"))))["message"]!["idMacro"]!;
        var taken = (await server.PostForm("/api/survey/public/GetMacro", Proof("ada's", token, ("idMacro", $"{macro}"))))["message"]!;
        Assert.Equal("Wait 1", (string?)taken["macro"]);
        Assert.DoesNotContain("ada", taken.ToJsonString());

        foreach (var path in (string[])["AddSnapshot", "GetSnapshot", "AddMacro", "GetMacro", "Redeem"])
        {
            foreach (var proof in (string[])["", "0", token])
            {
                var answer = await server.PostForm(
                    $"/api/survey/public/{path}",
                    Proof(proof == token ? "grace's" : "ada's", proof, ("idSnapshot", $"{id}"), ("idMacro", $"{macro}"), ("key", "ñaddcoins")));
                Assert.Equal((0, true), ((int)answer["success"]!, answer["message"] is null or JsonArray { Count: 0 }));
            }
        }
        Assert.Equal(1, (int)(await server.PostForm("/api/survey/public/Redeem", ("key", "ñenrollphone"), ("idGame", Game)))["success"]!);
    }

    [Fact]
    public async Task A_key_dies_with_the_fifth_wrong_guess()
    {
        using var server = new TestServer();
        await Enrol(server, "ada's", "ada@marivel.example");
        var key = Key(server);
        var wrong = key == "000000" ? "000001" : "000000";
        await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => Verify(server, "ada's", wrong)));
        Assert.Equal(0, (int)(await Verify(server, "ada's", key))["success"]!);
        await Enrol(server, "ada's", "ada@marivel.example");
        Assert.Equal(1, (int)(await Verify(server, "ada's", Key(server)))["success"]!);
    }

    /// <summary>A new letter gives five guesses more, but not for ever.</summary>
    [Fact]
    public async Task Nobody_guesses_keys_for_days_on_end()
    {
        var database = Postgres.NewDatabase();
        using var server = new TestServer(("Database", database));
        var letters = 0;
        for (; letters < 30 && (int)(await Enrol(server, $"eve's {letters}", letters % 2 == 0 ? "ada@marivel.example" : "Ada@marivel.example"))["success"]! == 1; letters++)
        {
            var wrong = Key(server) == "000000" ? "000001" : "000000";
            for (var guess = 0; guess < 4; guess++)
                await Verify(server, $"eve's {letters}", wrong);
        }
        Assert.InRange(letters, 2, 5);
        Assert.Equal(1, (int)(await Enrol(server, "bob's", "bob@marivel.example"))["success"]!);

        Postgres.Run(database, """UPDATE "TestersDays" SET "Since" = now() - interval '25 hours'""");
        await Enrol(server, "ada's", "ada@marivel.example");
        Assert.Equal(1, (int)(await Verify(server, "ada's", Key(server)))["success"]!);
    }

    /// <summary>Mail servers hand on what is for somebody elsewhere, and strangers can invent any number of a domain's addresses.</summary>
    [Fact]
    public async Task A_domain_on_the_list_lets_no_stranger_in()
    {
        using var server = new TestServer(("Testers__0", "studio.example"), ("Testers__1", "ada@studio.example"));
        foreach (var address in (string[])["eve%evil.example@studio.example", "evil.example!eve@studio.example", "\"eve@evil.example\"@studio.example"])
            Assert.Equal(0, (int)(await Enrol(server, "eve's", address))["success"]!);
        var letters = 0;
        while (letters < 30 && (int)(await Enrol(server, $"eve's {letters}", $"eve{letters}@studio.example"))["success"]! == 1)
            letters++;
        Assert.InRange(letters, 2, 20);
        await Enrol(server, "ada's", "ada@studio.example");
        Assert.Equal(1, (int)(await Verify(server, "ada's", Key(server)))["success"]!);
    }

    [Fact]
    public async Task Whoever_leaves_the_list_is_no_tester_any_more_whatever_address_they_name()
    {
        var database = ("Database", Postgres.NewDatabase());
        using var before = new TestServer(database, ("Testers__0", "eve@marivel.example"), ("Testers__1", "ada@marivel.example"));
        await Enrol(before, "eve's", "eve@marivel.example");
        var token = (string)(await Verify(before, "eve's", Key(before)))["reply"]!;
        Assert.Equal(1, await Redeem(before));

        using var after = new TestServer(database, ("KeysCertificate", Path.Combine(before.Folder, "keys.pfx")), ("Testers__0", "ada@marivel.example"));
        Assert.Equal(0, await Redeem(after));
        Assert.Equal(1, (int)(await Enrol(after, "eve's", "ada@marivel.example"))["success"]!);
        Assert.Equal(0, await Redeem(after));

        async Task<int> Redeem(TestServer server) => (int)(await server.PostForm("/api/survey/public/Redeem", Proof("eve's", token, ("key", "ñaddcoins"))))["success"]!;
    }

    private static Task<JsonNode> Enrol(TestServer server, string device, string email) =>
        server.PostForm("/api/survey/cheats/AddDevice", ("uniqueDeviceId", device), ("mailAddress", email), ("idGame", Game), ("OS", "Linux"), ("framerate", "60"));

    private static Task<JsonNode> Verify(TestServer server, string device, string key) =>
        server.PostForm("/api/survey/cheats/VerifyDevice", ("uniqueDeviceId", device), ("idGame", Game), ("key", key));

    private static IEnumerable<(string, string)> Proof(string device, string token, params IEnumerable<(string, string)> fields) =>
        [("deviceUniqueIdentifier", device), ("token", token), ("idGame", Game), .. fields];

    /// <summary>The one in the last letter.</summary>
    private static string Key(TestServer server) => SixDigits().Match(File.ReadAllText(Directory.GetFiles(Path.Combine(server.Folder, "outbox")).Max()!)).Groups[1].Value;

    [GeneratedRegex(@">(\d{6})<")]
    private static partial Regex SixDigits();
}
