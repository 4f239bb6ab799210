using System.IO.Compression;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Marivel.Tests.Server;

public abstract class HomeTests(TestServer server)
{
    public sealed class InAFile(FileServer shared) : HomeTests(shared.Server);

    public sealed class InPostgres(PostgresServer shared) : HomeTests(shared.Server);

    [Fact]
    public async Task A_home_comes_back_as_it_was_sent_until_it_is_deleted()
    {
        var (ada, bob) = (await server.SignUp(), await server.SignUp());
        Assert.Null((await server.Ask(ada, UserService.Read))["me"]);
        Assert.True((bool)(await server.CreateHome(ada))!);
        Assert.False((bool)(await server.CreateHome(ada))!);

        var raw = string.Concat(Enumerable.Repeat("""{"saveManagerData":"[{\"a\":\"ñ ش 🏠\"}]"}""", 20_000));
        var revision = await server.SendHome(ada, raw, onto: 0);
        var home = (await server.Ask(ada, UserService.Read))["me"]!;
        Assert.Equal((raw, "Ada", "a device", revision), ((string?)home["raw"], (string?)home["name"], (string?)home["deviceId"], (int)home["revision"]!));
        Assert.Null((await server.Ask(bob, UserService.Read))["me"]);

        Assert.True((bool)(await server.Ask(ada, UserService.Delete, new { days = 0 }))["scheduleUserDelete"]!);
        Assert.True((bool)(await server.Ask(ada, UserService.Delete, new { days = 0 }))["scheduleUserDelete"]!);
        Assert.Null((await server.Ask(ada, UserService.Read))["me"]);
    }

    [Fact]
    public async Task No_device_overwrites_a_home_that_it_has_not_seen()
    {
        var ada = await server.SignUp();
        Assert.Equal("NO_RECORD", await Refusal(ada, 0));
        await server.CreateHome(ada);
        var answers = await Task.WhenAll(Enumerable.Range(0, 8).Select(device => server.TrySendHome(ada, $"{device}", onto: 0)));
        var winner = Array.FindIndex(answers, answer => answer.Says!["errors"] is null);
        Assert.Equal(7, answers.Count(answer => (string?)answer.Says!["errors"]?[0]!["extensions"]!["code"] == "STALE"));
        Assert.Equal($"{winner}", (string?)(await server.Ask(ada, UserService.Read))["me"]!["raw"]);
        Assert.Equal("STALE", await Refusal(ada, 0));
        var first = (int)answers[winner].Says!["data"]!["updateUser"]!;
        Assert.InRange(await server.SendHome(ada, "next", onto: first), first + 1, int.MaxValue);
    }

    [Fact]
    public async Task A_game_that_dies_while_sending_leaves_the_home_as_it_was()
    {
        var ada = await server.SignUp();
        await server.CreateHome(ada);
        var revision = await server.SendHome(ada, "whole", onto: 0);
        using (var line = new TcpClient(server.Address.Host, server.Address.Port))
        {
            var begun = $$"""{"operationName":"{{UserService.Update}}","variables":{"revision":{{revision}},"payload":{"raw":"hal""";
            await line.GetStream().WriteAsync(Encoding.UTF8.GetBytes(
                $"POST /graphql HTTP/1.1\r\nHost: {server.Address.Authority}\r\nAuthorization: Bearer {ada.Token}\r\nContent-Type: application/json\r\nContent-Length: 1000000\r\n\r\n{begun}"));
        }
        Assert.Equal("whole", (string?)(await server.Ask(ada, UserService.Read))["me"]!["raw"]);
        Assert.InRange(await server.SendHome(ada, "next", onto: revision), revision + 1, int.MaxValue);
    }

    [Fact]
    public async Task Homes_may_be_sent_packed_but_not_without_limit()
    {
        var ada = await server.SignUp();
        await server.CreateHome(ada);
        Assert.Equal(200, await SendPacked(ada, length: 7_000_000));
        Assert.Equal(413, await SendPacked(ada, length: 9_000_000));
    }

    [Fact]
    public async Task Without_a_token_only_its_health_is_told()
    {
        Assert.Equal((200, "Healthy"), (await server.Post("/graphql", new { service = "graphql_health_check" }) is var health ? health.Status : 0, health.Text("status")));
        Assert.Equal(401, (await server.Post("/graphql", new { operationName = UserService.Read })).Status);
        Assert.Equal(401, (await server.Post("/graphql", new { operationName = UserService.Read }, "forged")).Status);
    }

    private async Task<string?> Refusal(Player player, int onto) => (string?)(await server.TrySendHome(player, "", onto)).Says!["errors"]![0]!["extensions"]!["code"];

    private async Task<int> SendPacked(Player player, int length)
    {
        var body = new JsonObject
        {
            ["operationName"] = UserService.Update,
            ["variables"] = new JsonObject { ["revision"] = 0, ["payload"] = new JsonObject { ["raw"] = new string('a', length) } },
        };
        using var packed = new MemoryStream();
        using (var packing = new GZipStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            packing.Write(Encoding.UTF8.GetBytes(body.ToJsonString()));
        using var request = new HttpRequestMessage(HttpMethod.Post, "/graphql") { Content = new ByteArrayContent(packed.ToArray()) };
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        request.Content.Headers.ContentEncoding.Add("gzip");
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", player.Token);
        using var answer = await server.Client.SendAsync(request);
        return (int)answer.StatusCode;
    }
}
