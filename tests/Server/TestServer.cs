using System.Diagnostics;
using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Text.Json.Nodes;

[assembly: AssemblyFixture(typeof(Marivel.Tests.Server.FileServer))]
[assembly: AssemblyFixture(typeof(Marivel.Tests.Server.PostgresServer))]

namespace Marivel.Tests.Server;

/// <summary>The real server on a free port, with a folder of its own.</summary>
public class TestServer : IDisposable
{
    /// <summary>Built beside the tests, in the same configuration.</summary>
    public static readonly string Built = Path.Combine(
        Play.Sources, "src", "Server", Path.GetRelativePath(Path.Combine(Play.Sources, "tests"), AppContext.BaseDirectory), "Marivel.Server");

    private readonly Process process;
    private readonly Task<string> log;

    /// <param name="settings">Names and values, as in the server's settings; what is in capitals is the system's.</param>
    public TestServer(params IEnumerable<(string Name, string Value)> settings)
        : this(Built, settings)
    {
    }

    public TestServer(string program, IEnumerable<(string Name, string Value)> settings)
    {
        var start = new ProcessStartInfo(program) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (var own in start.Environment.Keys.Where(static name => name.StartsWith("MARIVEL_", StringComparison.Ordinal)).ToList())
            start.Environment.Remove(own);
        foreach (var (name, value) in (IEnumerable<(string, string)>)
        [
            ("Folder", Folder),
            ("Listen", "http://127.0.0.1:0"),
            ("EndsWithInput", "true"),
            ("AttemptsPerMinute", "10000"),
            ("RequestsPerMinute", "10000"),
            .. settings,
        ])
            start.Environment[name == name.ToUpperInvariant() ? name : "MARIVEL_" + name] = value;
        process = Process.Start(start)!;
        log = process.StandardError.ReadToEndAsync();
        Address = new Uri(process.StandardOutput.ReadLine() ?? throw new InvalidOperationException(log.Result));
        Client = new HttpClient { BaseAddress = Address };
    }

    /// <summary>Its name breaks whatever takes it for more than a name.</summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("marivel; it's \"home\", ").FullName;

    public Uri Address { get; }

    public HttpClient Client { get; }

    public double Megabytes
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64 / 1048576.0;
        }
    }

    public double MostMegabytes
    {
        get
        {
            process.Refresh();
            return process.PeakWorkingSet64 / 1048576.0;
        }
    }

    /// <summary>Somebody new, with an address that nobody else has.</summary>
    public async Task<Player> SignUp()
    {
        var (email, password) = ($"{Guid.NewGuid():N}@marivel.example", $"secret {Guid.NewGuid():N}");
        return new Player(email, password, (await Post("/auth/sign-up", new { email, password })).Token);
    }

    /// <summary>Posts something as JSON, unless it is ready to be sent.</summary>
    public async Task<Answer> Post(string path, object body, string? token = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, path) { Content = body as HttpContent ?? JsonContent.Create(body) };
        request.Headers.Authorization = token is null ? null : new AuthenticationHeaderValue("Bearer", token);
        using var answer = await Client.SendAsync(request);
        var text = await answer.Content.ReadAsStringAsync();
        return new Answer((int)answer.StatusCode, text == "" ? null : JsonNode.Parse(text));
    }

    /// <summary>The page that lies in the outbox for an account, since nobody mails it.</summary>
    public string LetterTo(string account) =>
        Assert.Single(Directory.GetFiles(Path.Combine(Folder, "outbox")), file => File.ReadAllText(file).Contains("account=" + account, StringComparison.Ordinal));

    /// <summary>Ends the server as a closed or killed game does, and returns all it has logged.</summary>
    public string End()
    {
        process.StandardInput.Close();
        Assert.True(process.WaitForExit(TimeSpan.FromSeconds(30)), "The server goes on although its game is gone.");
        return log.Result;
    }

    public void Dispose()
    {
        End();
        process.Dispose();
        Client.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}

/// <summary>One server for all tests that don't mind each other's accounts, since its start takes longer than most of them. It starts for the first of them.</summary>
public abstract class SharedServer(Func<TestServer> start) : IDisposable
{
    private readonly Lazy<TestServer> server = new(start);

    public TestServer Server => server.Value;

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        if (!server.IsValueCreated)
            return;
        var log = Server.End();
        Server.Dispose();
        Assert.DoesNotContain(log.Split('\n'), Online.Machine.IsSecret);
    }
}

/// <summary>The server that a game starts for itself.</summary>
public sealed class FileServer() : SharedServer(static () => new TestServer());

/// <summary>One with a database that several servers can share.</summary>
public sealed class PostgresServer() : SharedServer(static () => new TestServer(("Database", Postgres.NewDatabase())));

public sealed record Player(string Email, string Password, string Token);

/// <summary>What the server said.</summary>
public sealed record Answer(int Status, JsonNode? Says)
{
    /// <summary>What proves from now on who asks.</summary>
    public string Token => Text("accessToken");

    /// <summary>The number of the error, or 0 if it went well.</summary>
    public int Error => Says?["error"]?["code"]?.GetValue<int>() ?? (Status == 200 ? 0 : throw new InvalidOperationException($"There is no error in {this}."));

    public override string ToString() => $"{Status} {Says?.ToJsonString()}";

    public string Text(string name) => Says?[name]?.GetValue<string>() ?? throw new InvalidOperationException($"There is no '{name}' in {this}.");
}
