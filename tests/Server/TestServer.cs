using System.Diagnostics;
using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Text.Json.Nodes;

namespace Marivel.Tests.Server;

/// <summary>The real server on a free port, with a folder of its own.</summary>
public sealed class TestServer : IDisposable
{
    /// <summary>Built beside the tests, in the same configuration.</summary>
    private static readonly string program = Path.Combine(
        Play.Sources, "src", "Server", Path.GetRelativePath(Path.Combine(Play.Sources, "tests"), AppContext.BaseDirectory), "Marivel.Server");

    private readonly Process process;
    private readonly Task<string> log;

    /// <param name="settings">Names and values, as in the server's settings.</param>
    public TestServer(params (string Name, string Value)[] settings)
    {
        var start = new ProcessStartInfo(program) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (var (name, value) in (IEnumerable<(string, string)>)[("Folder", Folder), ("EndsWithInput", "true"), ("AttemptsPerMinute", "1000"), .. settings])
            start.Environment["MARIVEL_" + name] = value;
        process = Process.Start(start)!;
        log = process.StandardError.ReadToEndAsync();
        Address = new Uri(process.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"The server did not start: {log.Result}"));
        Client = new HttpClient { BaseAddress = Address };
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("marivel-server-").FullName;

    public Uri Address { get; }

    public HttpClient Client { get; }

    /// <summary>Posts something as JSON.</summary>
    public async Task<Answer> Post(string path, object body, string? token = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, path) { Content = JsonContent.Create(body) };
        request.Headers.Authorization = token is null ? null : new AuthenticationHeaderValue("Bearer", token);
        using var answer = await Client.SendAsync(request);
        var text = await answer.Content.ReadAsStringAsync();
        return new Answer((int)answer.StatusCode, text == "" ? null : JsonNode.Parse(text));
    }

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
    }
}

/// <summary>What the server said.</summary>
public sealed record Answer(int Status, JsonNode? Says)
{
    /// <summary>What proves from now on who asks.</summary>
    public string Token => Says?["accessToken"]?.GetValue<string>() ?? throw new InvalidOperationException($"There is no token in {this}.");

    /// <summary>The number of the error, or 0 if it went well.</summary>
    public int Error => Says?["error"]?["code"]?.GetValue<int>() ?? (Status == 200 ? 0 : throw new InvalidOperationException($"There is no error in {this}."));
}
