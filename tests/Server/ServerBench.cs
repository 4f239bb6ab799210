using System.Diagnostics;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Marivel.Tests.Server;

/// <summary>What players wait for at the server, and what it takes on the machine it shares with their game.</summary>
public static class ServerBench
{
    private const int Players = 16;
    private const int SecondsOfUploads = 8;

    private static readonly (string, string)[] unlimited = [("RequestsPerMinute", "1000000")];

    /// <summary>As long as the save of a large house, and written once: what a game does with it is no matter of the server's.</summary>
    private static readonly byte[] save = JsonSerializer.SerializeToUtf8Bytes(
        string.Concat(Enumerable.Range(0, 13_000).Select(static number => $"{{\"guid\":\"{new Guid(number * 7919, 1, 2, new byte[8])}\",\"value\":\"{number * 31 % 977}\"}},")),
        new JsonSerializerOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });

    /// <param name="program">The published server.</param>
    public static IEnumerable<(string Name, double Value, string Unit)> Measure(string program)
    {
        var since = Stopwatch.GetTimestamp();
        using (var own = new TestServer(program, unlimited))
        {
            yield return ("server-ready", Stopwatch.GetElapsedTime(since).TotalSeconds, "s");
            yield return ("server-memory", own.Megabytes, "MB");
            yield return ("sign-in", SignIn(own).Result, "ms");
            foreach (var figure in Uploads("sqlite", own).Result)
                yield return figure;
        }
        using var shared = new TestServer(program, [.. unlimited, ("Database", Postgres.NewDatabase())]);
        foreach (var figure in Uploads("postgres", shared).Result)
            yield return figure;
    }

    private static async Task<double> SignIn(TestServer server)
    {
        var ada = await server.SignUp();
        var best = double.PositiveInfinity;
        for (var time = 0; time < 5; time++)
        {
            var since = Stopwatch.GetTimestamp();
            await server.Post("/auth/sign-in", new { ada.Email, ada.Password });
            best = Math.Min(best, Stopwatch.GetElapsedTime(since).TotalMilliseconds);
        }
        return best;
    }

    private static async Task<(string Name, double Value, string Unit)[]> Uploads(string database, TestServer server)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(_ => server.SignUp()));
        await Task.WhenAll(players.Select(server.CreateHome));
        await Upload(server, players, seconds: 2);
        var waits = await Upload(server, players, SecondsOfUploads);
        return
        [
            ($"uploads-{database}", waits.Length / (double)SecondsOfUploads, "a second"),
            ($"upload-{database}", waits[waits.Length * 99 / 100], "ms for 99 %"),
        ];
    }

    /// <summary>Each player sends one save after the other; how long each took, in order.</summary>
    private static async Task<double[]> Upload(TestServer server, Player[] players, int seconds)
    {
        var end = Stopwatch.GetTimestamp() + (seconds * Stopwatch.Frequency);
        var waits = await Task.WhenAll(players.Select(async player =>
        {
            var own = new List<double>();
            var home = (await server.Ask(player, UserService.Look))["me"]!;
            for (var revision = (int)home["revision"]!; Stopwatch.GetTimestamp() < end;)
            {
                var since = Stopwatch.GetTimestamp();
                revision = (await server.Post("/graphql", Body(revision), player.Token)).Says!["data"]!["updateUser"]!.GetValue<int>();
                own.Add(Stopwatch.GetElapsedTime(since).TotalMilliseconds);
            }
            return own;
        }));
        return [.. waits.SelectMany(static own => own).Order()];
    }

    private static ByteArrayContent Body(int revision) => new(
        [.. Encoding.UTF8.GetBytes($$$"""{"operationName":"{{{UserService.Update}}}","variables":{"revision":{{{revision}}},"payload":{"raw":"""), .. save, .. "}}}"u8]);
}
