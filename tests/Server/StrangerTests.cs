using System.IO.Compression;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;

namespace Marivel.Tests.Server;

/// <summary>Anybody gets a guest's token, and may then send what they like.</summary>
public sealed class StrangerTests(FileServer shared)
{
    /// <summary>What kept a core busy for hours, took gigabytes or filled the log.</summary>
    private static readonly string[] queries =
    [
        "{ me { ...f0 } } " + string.Concat(Enumerable.Range(0, 22).Select(static i => $"fragment f{i} on User {{ ...f{i + 1} ...f{i + 1} }} ")) + "fragment f22 on User { uid }",
        "{ " + string.Concat(Enumerable.Range(0, 10).Select(static i => $"a{i}: me {{ raw }} ")) + "}",
        "{ me { " + string.Concat(Enumerable.Repeat("uid ", 50_000)) + "} }",
        string.Concat(Enumerable.Repeat("{a", 20_000)),
        "query CurrentUser { me { uid } }",
    ];

    [Fact]
    public async Task Nobody_asks_other_questions_than_the_game()
    {
        using var server = new TestServer();
        var guest = (await server.Post("/auth/guest", new { })).Token;
        await server.Post("/graphql", new { operationName = UserService.Look }, guest);
        foreach (var query in queries)
        {
            foreach (var name in (string?[])[null, "", "me", "currentuser", "__schema"])
                Assert.Equal(400, (await server.Post("/graphql", new { query, operationName = name }, guest)).Status);
            var known = await server.Post("/graphql", new { query, operationName = UserService.Look }, guest);
            Assert.Equal("""{"data":{"me":null}}""", known.Says!.ToJsonString());
        }
        var log = server.End();
        Assert.InRange(log.Length, 1, 2000 * queries.Length);
    }

    [Theory]
    [InlineData("/reset", "application/json", "{}")]
    [InlineData("/api/claimV2", "application/json", "{}")]
    [InlineData("/api/claimV2", "text/plain", "uuid=ada")]
    [InlineData("/api/claimV2", "application/x-www-form-urlencoded", "uuid=a%00da&reward=homesweethome")]
    [InlineData("/api/claimV2", "application/x-www-form-urlencoded", "many")]
    [InlineData("/api/survey/public/GetMacro", "multipart/form-data; boundary=x", "--x")]
    [InlineData("/auth/sign-in", "application/json", "[")]
    [InlineData("/auth/sign-in", "application/json; charset=nonsense", "{}")]
    [InlineData("/graphql", "application/json", "[1]")]
    [InlineData("/graphql", "application/json", """{"operationName":"UpdateUser","variables":{"payload":"home"}}""")]
    public async Task What_makes_no_sense_is_refused(string path, string type, string body)
    {
        var guest = (await shared.Server.Post("/auth/guest", new { })).Token;
        using var content = new StringContent(body == "many" ? string.Join('&', Enumerable.Range(0, 1100).Select(static i => $"f{i}=1")) : body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(type);
        Assert.Equal(400, (await shared.Server.Post(path, content, guest)).Status);
    }

    [Fact]
    public async Task Many_packed_homes_at_once_wait_for_each_other_and_for_no_slow_line()
    {
        using var server = new TestServer();
        var guests = await Task.WhenAll(Enumerable.Range(0, 80).Select(async _ => (await server.Post("/auth/guest", new { })).Token));
        await Task.WhenAll(guests.Select(guest => server.Post("/graphql", new { operationName = "CreateUser", variables = new { payload = new { } } }, guest)));
        var slow = guests.Take(12).Select(guest => SendHalf(server, guest)).ToList();

        var home = Packed($$$$"""{"operationName":"{{{{UserService.Update}}}}","variables":{"revision":0,"payload":{"raw":"{{{{new string('a', 7_500_000)}}}}"}}}""");
        var answers = await Task.WhenAll(guests.Select(guest => Send(server, home, guest)));
        Assert.All(answers, static answer => Assert.InRange((int)answer.Says!["data"]!["updateUser"]!, 1, int.MaxValue));
        var lengths = await Task.WhenAll(
            guests.Select(async guest => ((string?)(await server.Post("/graphql", new { operationName = UserService.Read }, guest)).Says!["data"]!["me"]!["raw"])!.Length));
        Assert.All(lengths, static length => Assert.Equal(7_500_000, length));
        Assert.InRange(server.MostMegabytes, 1, 800);
        slow.ForEach(static line => line.Dispose());
    }

    /// <summary>They would keep those waiting who play.</summary>
    [Theory]
    [InlineData("/graphql", 401)]
    [InlineData("/auth/me", 401)]
    [InlineData("/auth/link", 401)]
    [InlineData("/api/survey/public/AddSnapshot", 200)]
    [InlineData("/api/survey/public/GetMacro", 200)]
    public async Task Whoever_is_not_known_is_answered_before_they_have_sent_much(string path, int status)
    {
        using var line = SendHalf(shared.Server, "forged", path, "deviceUniqueIdentifier=ada&token=0&idGame=1&json=" + new string('a', 5000));
        using var answer = new StreamReader(line.GetStream());
        Assert.StartsWith($"HTTP/1.1 {status} ", await answer.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(30)));
    }

    /// <summary>Or it would never learn that its token has ended.</summary>
    [Fact]
    public async Task A_game_on_a_slow_line_hears_why_it_is_refused()
    {
        using var line = SendHalf(shared.Server, "ended");
        for (var second = 0; second < 10; second++)
        {
            await Task.Delay(1000);
            await line.GetStream().WriteAsync(new byte[5000]);
        }
        await line.GetStream().WriteAsync(new byte[9999]);
        using var answer = new StreamReader(line.GetStream());
        Assert.StartsWith("HTTP/1.1 401 ", await answer.ReadLineAsync());
    }

    [Fact]
    public async Task A_household_that_sends_much_keeps_no_other_waiting()
    {
        using var server = new TestServer(("TrustedProxies__0", "127.0.0.0/8"));
        var guests = await Task.WhenAll(Enumerable.Range(0, 64).Select(async _ => (await server.Post("/auth/guest", new { })).Token));
        var home = Packed($$$$"""{"operationName":"{{{{UserService.Update}}}}","variables":{"revision":0,"payload":{"raw":"{{{{new string('a', 7_500_000)}}}}"}}}""");
        var homes = guests.Select(guest => Send(server, home, guest)).ToList();
        await Task.WhenAny(homes);
        using var question = new HttpRequestMessage(HttpMethod.Post, "/graphql") { Content = new StringContent($$"""{"operationName":"{{UserService.Look}}"}""") };
        question.Headers.Authorization = new AuthenticationHeaderValue("Bearer", guests[0]);
        question.Headers.Add("X-Forwarded-For", "192.0.2.1");
        using var answer = await server.Client.SendAsync(question);
        Assert.Equal(200, (int)answer.StatusCode);
        Assert.InRange(homes.Count(static sent => sent.IsCompleted), 1, 16);
        await Task.WhenAll(homes);
    }

    [Fact]
    public async Task Homes_that_hardly_move_take_little_room_and_not_for_long()
    {
        using var server = new TestServer();
        var token = (await server.Post("/auth/guest", new { })).Token;
        await server.Post("/graphql", new { operationName = "CreateUser", variables = new { payload = new { } } }, token);
        var home = Packed($$$$"""{"operationName":"{{{{UserService.Update}}}}","variables":{"revision":0,"payload":{"raw":"{{{{new string('a', 7_500_000)}}}}"}}}""");
        await Send(server, home, token);
        var before = server.Megabytes;
        var begun = Enumerable.Range(0, 600).Select(_ => SendHalf(server, token)).ToList();
        await server.Post("/auth/me", new { }, token);
        var after = server.Megabytes;
        begun.ForEach(static line => line.Dispose());
        // Should each keep what it may, it would be 150.
        Assert.InRange(after - before, -1000, 120);

        using var sending = SendHalf(server, token);
        using var taking = new TcpClient { ReceiveBufferSize = 4096 };
        await taking.ConnectAsync(server.Address.Host, server.Address.Port);
        var question = $$"""{"operationName":"{{UserService.Read}}"}""";
        await taking.GetStream().WriteAsync(Encoding.UTF8.GetBytes(
            $"POST /graphql HTTP/1.1\r\nHost: {server.Address.Authority}\r\nAuthorization: Bearer {token}\r\nContent-Length: {question.Length}\r\n\r\n{question}"));
        var waiting = Path.Combine(server.Folder, "waiting");
        var since = System.Diagnostics.Stopwatch.StartNew();
        while (since.Elapsed < TimeSpan.FromSeconds(10) || (Directory.GetFiles(waiting) is not [] && since.Elapsed < TimeSpan.FromSeconds(100)))
        {
            if (sending.Available == 0)
                await sending.GetStream().WriteAsync(new byte[500]);
            _ = await taking.GetStream().ReadAsync(new byte[1000]);
            await Task.Delay(1000);
        }
        Assert.InRange(since.Elapsed.TotalSeconds, 30, 90);
        using var answer = new StreamReader(sending.GetStream());
        Assert.StartsWith("HTTP/1.1 408 ", await answer.ReadLineAsync());
    }

    private static TcpClient SendHalf(TestServer server, string token, string path = "/graphql", string start = "{")
    {
        var type = path.StartsWith("/api", StringComparison.Ordinal) ? "application/x-www-form-urlencoded" : "application/json";
        var line = new TcpClient(server.Address.Host, server.Address.Port);
        line.GetStream().Write(Encoding.UTF8.GetBytes(
            $"POST {path} HTTP/1.1\r\nHost: {server.Address.Authority}\r\nAuthorization: Bearer {token}\r\nContent-Type: {type}\r\nContent-Length: 60000\r\n\r\n{start}"));
        return line;
    }

    private static byte[] Packed(string text)
    {
        using var packed = new MemoryStream();
        using (var packing = new GZipStream(packed, CompressionLevel.Fastest))
            packing.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }

    private static async Task<Answer> Send(TestServer server, byte[] packed, string token)
    {
        using var content = new ByteArrayContent(packed);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        content.Headers.ContentEncoding.Add("gzip");
        return await server.Post("/graphql", content, token);
    }
}
