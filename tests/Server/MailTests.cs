using System.Diagnostics;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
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
        Assert.Contains("Auto-Submitted: auto-generated", letter);

        post.Stop();
        var bob = await server.SignUp();
        Assert.False((bool)(await server.Post("/auth/reset", new { bob.Email })).Says!["mailed"]!);
        Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "outbox")));
    }

    /// <summary>Its address is on the command line of the browser that shows it, which everybody on the machine can read.</summary>
    [Fact]
    public async Task Nobody_else_on_the_machine_can_read_a_letter_that_opens_there()
    {
        // Only root can ask in somebody else's name.
        if (Environment.UserName != "root")
            return;
        using var server = new TestServer();
        var ada = await server.SignUp();
        await server.Post("/auth/reset", new { ada.Email });
        var letter = "/letters/" + Path.GetFileNameWithoutExtension(Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "outbox"))));
        Assert.Equal("HTTP/1.1 200 OK", AskAs(0));
        Assert.Equal("HTTP/1.1 404 Not Found", AskAs(65534));

        string AskAs(int user)
        {
            var ask = $"exec 3<>/dev/tcp/127.0.0.1/{server.Address.Port}; printf 'GET {letter} HTTP/1.1\\r\\nHost: 127.0.0.1\\r\\n\\r\\n' >&3; head -1 <&3";
            using var asking = Process.Start(new ProcessStartInfo("setpriv", [$"--reuid={user}", "bash", "-c", ask]) { RedirectStandardOutput = true })!;
            return asking.StandardOutput.ReadToEnd().Trim();
        }
    }

    [Fact]
    public async Task Nobody_gets_two_letters_in_a_minute_from_any_server()
    {
        var database = Postgres.NewDatabase();
        using var first = new TestServer(("Database", database));
        using var second = new TestServer(("Database", database), ("KeysCertificate", Path.Combine(first.Folder, "keys.pfx")));
        var ada = await first.SignUp();
        for (var time = 0; time < 3; time++)
        {
            foreach (var server in (TestServer[])[first, second])
                Assert.False((bool)(await server.Post("/auth/reset", new { ada.Email })).Says!["mailed"]!);
        }
        Assert.Single(Directory.GetFiles(Path.Combine(first.Folder, "outbox")));
        Assert.False(Directory.Exists(Path.Combine(second.Folder, "outbox")));

        Postgres.Run(database, """UPDATE "AspNetUsers" SET "LetterAt" = now() - interval '61 seconds'""");
        await second.Post("/auth/reset", new { ada.Email });
        Assert.Single(Directory.GetFiles(Path.Combine(second.Folder, "outbox")));
    }

    /// <summary>No authority here keeps a list of what it has revoked. Letters that stay on the machine need none at all.</summary>
    [Theory]
    [InlineData("127.0.0.2", true, true)]
    [InlineData("127.0.0.2", false, false)]
    [InlineData("127.0.0.1", false, true)]
    public async Task Letters_go_to_mail_servers_that_prove_who_they_are(string host, bool isKnown, bool isMailed)
    {
        using var keys = new Authority(host);
        using var post = new TcpListener(IPAddress.Parse(host), 0);
        post.Start();
        using var server = new TestServer(
            ("SSL_CERT_FILE", isKnown ? keys.File : "/dev/null"),
            ("Mail__Host", host),
            ("Mail__Port", $"{((IPEndPoint)post.LocalEndpoint).Port}"),
            ("Mail__From", "home@marivel.example"));
        var ada = await server.SignUp();
        var taken = TakeLetter(post, keys.Certificate);
        Assert.Equal(isMailed, (bool)(await server.Post("/auth/reset", new { ada.Email })).Says!["mailed"]!);
        var letter = "";
        await Record.ExceptionAsync(async () => letter = await taken);
        Assert.Equal(isMailed, letter.Contains($"To: {ada.Email}", StringComparison.Ordinal));
    }

    /// <summary>A mail server that says it can encrypt, with a certificate that nobody knows, and one that leaves in the middle.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whatever_the_mail_server_does_there_is_a_letter(bool isEncrypted)
    {
        using var post = new TcpListener(IPAddress.Loopback, 0);
        post.Start();
        using var server = new TestServer(("Mail__Host", "127.0.0.1"), ("Mail__Port", $"{((IPEndPoint)post.LocalEndpoint).Port}"), ("Mail__From", "home@marivel.example"));
        var ada = await server.SignUp();
        var visit = Visit();
        Assert.False((bool)(await server.Post("/auth/reset", new { ada.Email })).Says!["mailed"]!);
        await visit;
        Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "outbox")));

        async Task Visit()
        {
            using var visitor = await post.AcceptTcpClientAsync();
            if (!isEncrypted)
            {
                await visitor.GetStream().WriteAsync("220 here\r\n"u8.ToArray());
                return;
            }
            using var key = RSA.Create(2048);
            using var unknown = new CertificateRequest("CN=own", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1).CreateSelfSigned(
                DateTimeOffset.UtcNow.AddDays(-1),
                DateTimeOffset.UtcNow.AddDays(1));
            await Record.ExceptionAsync(() => Encrypt(visitor.GetStream(), unknown));
        }
    }

    [Fact]
    public async Task What_is_out_of_date_goes()
    {
        var database = Postgres.NewDatabase();
        using var first = new TestServer(("Database", database));
        var (ada, guest, other) = (await first.SignUp(), (await first.Post("/auth/guest", new { })).Token, (await first.Post("/auth/guest", new { })).Token);
        var id = (await first.Post("/auth/me", new { }, guest)).Text("uid");
        var outbox = Directory.CreateDirectory(Path.Combine(first.Folder, "outbox")).FullName;
        var (old, still, ahead) = (Letter(-61), Letter(-50), Letter(61));
        var home = Path.Combine(first.Folder, "waiting", "left by a killed server");
        File.WriteAllText(home, "");
        File.SetLastWriteTimeUtc(home, DateTime.UtcNow.AddMinutes(-61));
        Postgres.Run(database, $"""UPDATE "AspNetUsers" SET "SeenAt" = now() - interval '31 days' WHERE "Id" = '{id}' OR "Email" IS NOT NULL""");

        using var next = new TestServer(("Folder", first.Folder), ("Database", database));
        var end = DateTime.UtcNow.AddMinutes(1);
        while (DateTime.UtcNow < end && (File.Exists(old) || File.Exists(ahead) || File.Exists(home) || (await next.Post("/auth/me", new { }, guest)).Status == 200))
            await Task.Delay(50);
        Assert.Equal((false, true, false, false), (File.Exists(old), File.Exists(still), File.Exists(ahead), File.Exists(home)));
        Assert.Equal([401, 200, 200], new[] { guest, other, ada.Token }.Select(token => next.Post("/auth/me", new { }, token).Result.Status));

        string Letter(int minutes)
        {
            var file = Path.Combine(outbox, $"{minutes}.html");
            File.WriteAllText(file, "");
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddMinutes(minutes));
            return file;
        }
    }

    /// <summary>As little of a mail server as will do.</summary>
    private static async Task<string> TakeLetter(TcpListener post, X509Certificate2? certificate = null)
    {
        using var visitor = await post.AcceptTcpClientAsync();
        await using var line = certificate is null ? visitor.GetStream() : await Encrypt(visitor.GetStream(), certificate);
        using var lines = new StreamReader(line);
        await using var answers = new StreamWriter(line) { AutoFlush = true, NewLine = "\r\n" };
        var letter = new StringBuilder();
        if (certificate is null)
            await answers.WriteLineAsync("220 here");
        while (await lines.ReadLineAsync() is { } said && said != "QUIT")
        {
            await answers.WriteLineAsync(said == "DATA" ? "354 go on" : "250 fine");
            while (said == "DATA" && await lines.ReadLineAsync() is { } written && written != ".")
                letter.AppendLine(written);
            if (said == "DATA")
                await answers.WriteLineAsync("250 taken");
        }
        await answers.WriteLineAsync("221 bye");
        return letter.ToString();
    }

    private static async Task<Stream> Encrypt(NetworkStream line, X509Certificate2 certificate)
    {
        using var lines = new StreamReader(line, leaveOpen: true);
        await line.WriteAsync("220 here\r\n"u8.ToArray());
        await lines.ReadLineAsync();
        await line.WriteAsync("250-here\r\n250 STARTTLS\r\n"u8.ToArray());
        await lines.ReadLineAsync();
        await line.WriteAsync("220 go on\r\n"u8.ToArray());
        var secret = new SslStream(line);
        await secret.AuthenticateAsServerAsync(certificate);
        return secret;
    }

    /// <summary>One that whoever runs the mail server has made.</summary>
    private sealed class Authority : IDisposable
    {
        private readonly RSA key = RSA.Create(2048);
        private readonly RSA own = RSA.Create(2048);

        public Authority(string host)
        {
            var (since, until) = (DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
            var root = new CertificateRequest("CN=authority", own, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
            root.CertificateExtensions.Add(new X509BasicConstraintsExtension(certificateAuthority: true, false, 0, critical: true));
            using var issuer = root.CreateSelfSigned(since, until);
            var names = new SubjectAlternativeNameBuilder();
            names.AddIpAddress(IPAddress.Parse(host));
            var mail = new CertificateRequest("CN=mail", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
            mail.CertificateExtensions.Add(names.Build());
            using var signed = mail.Create(issuer, since, until, [1, 2, 3]);
            Certificate = signed.CopyWithPrivateKey(key);
            System.IO.File.WriteAllText(File, issuer.ExportCertificatePem());
        }

        public string File { get; } = Path.GetTempFileName();

        public X509Certificate2 Certificate { get; }

        public void Dispose()
        {
            Certificate.Dispose();
            key.Dispose();
            own.Dispose();
            System.IO.File.Delete(File);
        }
    }
}
