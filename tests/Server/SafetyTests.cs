using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Marivel.Tests.Server;

public sealed class SafetyTests(FileServer shared)
{
    [Theory]
    [InlineData("Origin", "http://elsewhere.example", 403)]
    [InlineData("Origin", "null", 403)]
    [InlineData("Host", "elsewhere.example", 403)]
    [InlineData("Origin", "own", 200)]
    public async Task No_other_web_page_reaches_the_server(string header, string value, int status)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "/auth/guest");
        request.Headers.Add(header, value == "own" ? shared.Server.Address.GetLeftPart(UriPartial.Authority) : value);
        using var answer = await shared.Server.Client.SendAsync(request);
        Assert.Equal(status, (int)answer.StatusCode);
    }

    /// <summary>The first may have been all it had when the server began, as after a power cut.</summary>
    [Fact]
    public async Task A_server_answers_at_all_addresses_of_its_machine()
    {
        using var server = new TestServer(("Listen", "https://0.0.0.0:0"));
        using var client = new HttpClient(new HttpClientHandler { ServerCertificateCustomValidationCallback = static (_, _, _, _) => true });
        foreach (var (host, status) in (IEnumerable<(string, int)>)[(server.Address.Host, 200), ("127.0.0.1", 200), ("localhost", 403)])
        {
            var address = new UriBuilder(server.Address) { Host = host }.Uri;
            using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(address, "/auth/guest"));
            request.Headers.Add("Origin", address.GetLeftPart(UriPartial.Authority));
            using var answer = await client.SendAsync(request);
            Assert.Equal((host, status), (host, (int)answer.StatusCode));
        }
    }

    [Fact]
    public async Task Whoever_runs_the_server_is_told_once_why_balancers_are_refused()
    {
        using var server = new TestServer();
        foreach (var name in (string[])["10.0.0.5:7443", "home.example"])
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, "/auth/guest") { Headers = { Host = name } };
            using var answer = await server.Client.SendAsync(request);
            Assert.Equal(403, (int)answer.StatusCode);
        }
        Assert.Single(server.End().Split('\n'), static line => line.Contains("set Address", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Nobody_tries_addresses_in_bulk()
    {
        using var server = new TestServer(("AttemptsPerMinute", "5"));
        var guest = (await server.Post("/auth/guest", new { })).Token;
        foreach (var code in new[] { 14, 14, 14, 14, 13 })
            Assert.Equal(code, (await server.Post("/auth/sign-in", new { email = "ada@marivel.example", password = "a guess" })).Error);
        Assert.Equal(13, (await server.Post("/auth/link", new { email = "ada@marivel.example", password = "long enough" }, guest)).Error);
        Assert.Equal(200, (await server.Post("/auth/me", new { }, guest)).Status);
    }

    /// <summary>Also when somebody asks for what isn't there, or sends what can't be read.</summary>
    [Fact]
    public async Task Logs_and_files_keep_secrets()
    {
        using var server = new TestServer();
        var ada = await server.SignUp();
        await server.CreateHome(ada);
        await server.SendHome(ada, "what is in the house", onto: 0);
        await server.Post("/auth/sign-in", new { ada.Email, password = "a wrong guess" });
        await server.Post("/auth/reset", new { ada.Email });
        await server.Post("/auth/sign-in", "not what was expected from " + ada.Email);
        await server.Post("/graphql", new { query = $"{{ {ada.Password} }}" }, ada.Token);
        await server.Client.GetAsync($"/reset?account=me&code={ada.Token}");
        await server.Client.GetAsync($"/{ada.Email}");
        var letter = await File.ReadAllTextAsync(Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "outbox"))));
        var code = letter[(letter.IndexOf("code=", StringComparison.Ordinal) + 5)..][..40];

        const UnixFileMode others = (UnixFileMode)0b000_111_111;
        foreach (var file in Directory.EnumerateFileSystemEntries(server.Folder, "*", SearchOption.AllDirectories))
            Assert.True(OperatingSystem.IsWindows() || (File.GetUnixFileMode(file) & others) == 0, $"Others can use '{file}'.");
        var log = server.End();
        Assert.Contains("POST /auth/sign-up 200", log);
        Assert.Contains("GET /reset 200", log);
        Assert.All([ada.Email, ada.Password, ada.Token, code, "a wrong guess", "what is in the house"], secret => Assert.DoesNotContain(secret, log));
    }

    [Theory]
    [InlineData("Listen", "http://0.0.0.0:7443", "in the open")]
    [InlineData("Certificate", "/nowhere.pem", "certificate can't be used")]
    [InlineData("Database", "Host=/nowhere;Username=nobody", "database can't be used")]
    [InlineData("Databse", "Host=/nowhere", "'Databse'")]
    [InlineData("AttemptsPerMinute", "many", "'AttemptsPerMinute'")]
    [InlineData("Listen", "0.0.0.0:7443", "no address to listen at")]
    [InlineData("Address", "http://home.example", "no address that players can reach")]
    [InlineData("Address", "home.example:443", "no address that players can reach")]
    [InlineData("Mail__Host", "mail.example", "an address as From")]
    [InlineData("Mail__From", "Marivel home.example", "an address as From")]
    [InlineData("Providers__friends__ClientId", "marivel", "an Issuer")]
    [InlineData("KeysCertificate", "/etc/hostname", "can't wrap the keys")]
    public void Settings_that_make_no_sense_are_refused(string name, string value, string reason)
    {
        var refusal = Assert.Throws<InvalidOperationException>(() => new TestServer(("Listen", "https://127.0.0.1:0"), (name, value)));
        Assert.Contains(reason, refusal.Message);
    }

    [Fact]
    public void A_forgotten_comma_in_the_settings_is_shown()
    {
        var folder = Directory.CreateTempSubdirectory("marivel-comma-").FullName;
        File.WriteAllText(Path.Combine(folder, "settings.json"), "{\n\"Listen\": \"https://127.0.0.1:0\"\n\"AttemptsPerMinute\": 5\n}");
        // Also where the folder is named from here.
        Assert.All([folder, Path.GetRelativePath(Environment.CurrentDirectory, folder)], static named =>
        {
            var refusal = Assert.Throws<InvalidOperationException>(() => new TestServer(("Folder", named)));
            Assert.Contains("LineNumber: 2", refusal.Message);
        });
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("""{ "Mail": { "Host": "localhost", "From": "home@home.example", "Password": "a secret" } }""", 0b110_100_100, true)]
    [InlineData("""{ "Mail": { "Host": "localhost", "From": "home@home.example", "Password": "a secret" } }""", 0b110_100_000, false)]
    [InlineData("""{ "Mail": { "Host": "localhost", "From": "home@home.example" } }""", 0b110_100_100, false)]
    public void Passwords_that_others_can_read_are_noticed(string settings, int mode, bool isNoticed)
    {
        if (OperatingSystem.IsWindows())
            return;
        var folder = Directory.CreateTempSubdirectory("marivel-settings-").FullName;
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, settings);
        File.SetUnixFileMode(file, (UnixFileMode)mode);
        using (var server = new TestServer(("Folder", folder)))
            Assert.Equal(isNoticed, server.End().Contains("chmod 600", StringComparison.Ordinal));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_renewed_certificate_counts_for_the_next_visitor()
    {
        using var folder = new Keys();
        folder.Write("first");
        using var server = new TestServer(("Listen", "https://127.0.0.1:0"), ("Certificate", folder.Certificate), ("CertificateKey", folder.Key));
        Assert.Equal("CN=first", Shown());
        File.WriteAllText(folder.Key, "half written");
        Assert.Equal("CN=first", Shown());
        folder.Write("second");
        Assert.Equal("CN=second", Shown());

        string Shown()
        {
            using var line = new TcpClient(server.Address.Host, server.Address.Port);
            using var secret = new SslStream(line.GetStream(), leaveInnerStreamOpen: false, static (_, _, _, _) => true);
            secret.AuthenticateAsClient("localhost");
            return secret.RemoteCertificate!.Subject;
        }
    }

    private sealed class Keys : IDisposable
    {
        private readonly string folder = Directory.CreateTempSubdirectory("marivel-keys-").FullName;

        public string Certificate => Path.Combine(folder, "home.pem");

        public string Key => Path.Combine(folder, "home.key");

        public void Write(string name)
        {
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            using var made = new CertificateRequest($"CN={name}", key, HashAlgorithmName.SHA256).CreateSelfSigned(
                DateTimeOffset.UtcNow.AddDays(-1),
                DateTimeOffset.UtcNow.AddDays(1));
            File.WriteAllText(Certificate, made.ExportCertificatePem());
            File.WriteAllText(Key, key.ExportPkcs8PrivateKeyPem());
        }

        public void Dispose() => Directory.Delete(folder, recursive: true);
    }
}
