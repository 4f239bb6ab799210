using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Marivel.Tests.Server;

public sealed class MailTests
{
    [Fact]
    public async Task Letters_are_mailed_where_a_mail_server_takes_them()
    {
        using var post = new TcpListener(IPAddress.Loopback, 0);
        post.Start();
        var port = ((IPEndPoint)post.LocalEndpoint).Port;
        using var server = new TestServer(("Mail__Host", "127.0.0.1"), ("Mail__Port", $"{port}"), ("Mail__From", "Marivel <home@marivel.example>"));
        var ada = await server.SignUp();

        var taken = TakeLetter(post);
        Assert.True((bool)(await server.Post("/auth/reset", new { ada.Email })).Says!["mailed"]!);
        var letter = await taken;
        Assert.Contains($"To: {ada.Email}", letter);
        Assert.Contains("Subject: A new key for your home", letter);

        post.Stop();
        Assert.False((bool)(await server.Post("/auth/reset", new { ada.Email })).Says!["mailed"]!);
        Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "outbox")));
    }

    /// <summary>As little of a mail server as will do.</summary>
    private static async Task<string> TakeLetter(TcpListener post)
    {
        using var visitor = await post.AcceptTcpClientAsync();
        using var lines = new StreamReader(visitor.GetStream());
        using var answers = new StreamWriter(visitor.GetStream()) { AutoFlush = true, NewLine = "\r\n" };
        var letter = new StringBuilder();
        await answers.WriteLineAsync("220 here");
        while (await lines.ReadLineAsync() is { } line && line != "QUIT")
        {
            await answers.WriteLineAsync(line == "DATA" ? "354 go on" : "250 fine");
            while (line == "DATA" && await lines.ReadLineAsync() is { } written && written != ".")
                letter.AppendLine(written);
            if (line == "DATA")
                await answers.WriteLineAsync("250 taken");
        }
        await answers.WriteLineAsync("221 bye");
        return letter.ToString();
    }
}
