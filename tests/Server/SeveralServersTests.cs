using System.Net;
using System.Net.Sockets;

namespace Marivel.Tests.Server;

public sealed class SeveralServersTests
{
    [Fact]
    public async Task Two_servers_on_one_database_are_as_one()
    {
        var database = ("Database", Postgres.NewDatabase());
        using var first = new TestServer(database);
        using var second = new TestServer(database, ("KeysCertificate", Path.Combine(first.Folder, "keys.pfx")));

        var ada = await first.SignUp();
        Assert.Equal(ada.Email, (await second.Post("/auth/me", new { }, ada.Token)).Text("email"));
        Assert.Equal(8, (await second.Post("/auth/sign-up", new { ada.Email, ada.Password })).Error);
        Assert.True((bool)(await second.CreateHome(ada))!);
        var one = await first.SendHome(ada, "one", onto: 0);
        Assert.InRange(await second.SendHome(ada, "two", onto: one), one + 1, int.MaxValue);
        Assert.NotNull((await first.TrySendHome(ada, "late", onto: one)).Says!["errors"]);
        await second.Post("/auth/delete", new { }, ada.Token);
        Assert.Equal(401, (await first.Post("/auth/me", new { }, ada.Token)).Status);

        var stranger = Assert.Throws<InvalidOperationException>(() => new TestServer(database));
        Assert.Contains("Copy the first server's keys.pfx", stranger.Message);
    }

    [Fact]
    public async Task A_rush_at_one_server_leaves_others_room_in_the_database()
    {
        var database = Postgres.NewDatabase();
        Postgres.Run(database[..database.LastIndexOf(';')], "CREATE ROLE one_of_four LOGIN CREATEDB CONNECTION LIMIT 25");
        using var server = new TestServer(("Database", database.Replace("Username=postgres", "Username=one_of_four")));
        var ada = await server.SignUp();
        var answers = await Task.WhenAll(Enumerable.Range(0, 500).Select(_ => server.Post("/auth/me", new { }, ada.Token)));

        Assert.All(answers, static answer => Assert.Equal(200, answer.Status));
    }

    [Theory]
    [InlineData("home.example", "home.example")]
    [InlineData("höme.example", "xn--hme-sna.example")]
    public async Task Behind_a_balancer_each_player_is_counted_alone(string name, string asked)
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var listen = $"http://{free.LocalEndpoint}";
        free.Stop();
        using var server = new TestServer(("Listen", listen), ("Address", $"https://{name}"), ("TrustedProxies__0", "127.0.0.0/8"), ("AttemptsPerMinute", "1"));
        Assert.Equal(new Uri($"https://{asked}"), server.Address);
        foreach (var (player, status) in new[] { ("192.0.2.1", 200), ("192.0.2.2", 200), ("192.0.2.1", 400), ("2001:db8::1", 200), ("2001:db8::2", 400) })
            Assert.Equal(status, await Pass(player));

        async Task<int> Pass(string player)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, listen + "/auth/guest");
            request.Headers.Add("X-Forwarded-For", player);
            request.Headers.Add("X-Forwarded-Host", asked);
            request.Headers.Add("Origin", $"https://{asked}");
            using var answer = await server.Client.SendAsync(request);
            return (int)answer.StatusCode;
        }
    }
}
