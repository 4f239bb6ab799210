using System.Text.Json.Nodes;

namespace Marivel.Tests.Server;

public sealed class CodeTests(FileServer shared)
{
    [Fact]
    public async Task A_code_brings_the_same_gift_however_often_it_is_asked_for()
    {
        var server = shared.Server;
        for (var i = 0; i < 2; i++)
        {
            var gift = await server.Claim("homesweethome", "ada", "es");
            Assert.Equal("""[{"reply":"","quantity":200,"reward_type":"COINS","reward_name":""}]""", gift["bundles"]!.ToJsonString());
            Assert.Equal((1, "Marivel", "¡Doscientas monedas, y siéntete en casa!"), ((int)gift["success"]!, (string)gift["game"]!, (string)gift["reply"]!));
        }
        Assert.Null((await server.Claim("nonsense", "ada"))["bundles"]);
        Assert.Null((await server.Claim("homesweethome", ""))["bundles"]);
    }

    [Fact]
    public async Task The_last_of_a_limited_code_goes_to_one_player_also_through_two_servers()
    {
        var database = ("Database", Postgres.NewDatabase());
        using var first = new TestServer(database);
        using var second = new TestServer(database, ("KeysCertificate", Path.Combine(first.Folder, "keys.pfx")));
        TestServer[] servers = [first, second];
        foreach (var server in servers)
            server.Write("Codes.json", """{ "RARE": { "gives": [{ "type": "COINS", "quantity": 9 }], "limit": 3 } }""");

        var players = Enumerable.Range(0, 16).Select(static each => $"player {each}").ToList();
        var answers = await Task.WhenAll(players.Select((player, i) => servers[i % 2].Claim("rare", player)));
        var winners = players.Where((_, i) => answers[i]["bundles"] is not null).ToList();
        Assert.Equal(3, winners.Count);
        foreach (var winner in winners)
            Assert.NotNull((await second.Claim("rare", winner))["bundles"]);
    }

    [Fact]
    public async Task Own_codes_count_from_the_moment_they_are_written_and_know_their_days_and_games()
    {
        using var server = new TestServer();
        Assert.Null((await server.Claim("today", "ada"))["bundles"]);
        static string Day(int fromNow) => $"{DateTime.UtcNow.AddDays(fromNow):MM-dd}";
        server.Write("Codes.json", $$"""
            {
              "TODAY": { "from": "{{Day(-1)}}", "until": "{{Day(1)}}" },
              "LATER": { "from": "{{Day(2)}}", "until": "{{Day(4)}}" },
              "MOONMILK": { "game": "Moon Cats" }
            }
            """);
        Assert.NotNull((await server.Claim("today", "ada"))["bundles"]);
        Assert.Null((await server.Claim("later", "ada"))["bundles"]);
        Assert.Null((await server.Claim("moonmilk", "ada"))["bundles"]);
        Assert.Equal("Moon Cats", (string?)(await server.PostForm("/api/claim-reward", ("uuid", "ada"), ("reward", "MoonMilk"), ("gameName", "Marivel")))["game"]);
        server.Write("Codes.json", "{ broken");
        Assert.NotNull((await server.Claim("today", "ada"))["bundles"]);

        Assert.Equal("""{"games":[]}""", (await server.PostForm("/api/game/")).ToJsonString());
        server.Write("games.json", """{"games":[{"name":"Moon Cats"}]}""");
        Assert.Equal("Moon Cats", (string?)(await server.PostForm("/api/game/"))["games"]![0]!["name"]);
    }
}

internal static class CodeService
{
    /// <summary>Asks as the game does.</summary>
    public static Task<JsonNode> Claim(this TestServer server, string code, string player, string language = "en") =>
        server.Send("/api/claimV2/", language, ("uuid", player), ("reward", Uri.EscapeDataString(code)));

    public static Task<JsonNode> PostForm(this TestServer server, string path, params IEnumerable<(string Name, string Value)> fields) => server.Send(path, "en", fields);

    /// <summary>Puts a file into the server's folder.</summary>
    public static void Write(this TestServer server, string file, string text) => File.WriteAllText(Path.Combine(server.Folder, file), text);

    private static async Task<JsonNode> Send(this TestServer server, string path, string language, params IEnumerable<(string Name, string Value)> fields)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, path)
        {
            Content = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value))),
        };
        request.Headers.AcceptLanguage.ParseAdd(language);
        using var answer = await server.Client.SendAsync(request);
        return JsonNode.Parse(await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;
    }
}
