using System.Collections.Concurrent;
using System.IO.Compression;
using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Marivel.Tests.Online;

/// <summary>Stands before a server, or several in turn, notes who asks for what, and can answer in their place or keep an answer back.</summary>
internal sealed class Gate : IDisposable
{
    private readonly HttpListener listener;
    private readonly HttpClient client = new();
    private int turn;

    public Gate(params Uri[] servers)
    {
        Servers = servers;
        (listener, Address) = FreePort.Listen();
        _ = Listen();
    }

    public Uri Address { get; }

    public Uri[] Servers { get; set; }

    public ConcurrentQueue<(string Path, string? Token, string Body)> Asked { get; } = new();

    /// <summary>Answers requests whose body holds a word; null lets them through.</summary>
    public (string Word, string Answer)? Instead { get; set; }

    /// <summary>Answers from the real server wait for this.</summary>
    public Task Late { get; set; } = Task.CompletedTask;

    /// <summary>All arrives, but no answer comes back.</summary>
    public bool LosesAnswers { get; set; }

    public int Count(string path) => Asked.Count(each => each.Path == path);

    public void Dispose()
    {
        listener.Close();
        client.Dispose();
    }

    private async Task Listen()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            _ = Task.Run(() => Answer(call));
        }
    }

    private async Task Answer(HttpListenerContext call)
    {
        var isPacked = call.Request.Headers["Content-Encoding"] == "gzip";
        using var body = new StreamReader(isPacked ? new GZipStream(call.Request.InputStream, CompressionMode.Decompress) : call.Request.InputStream);
        var text = await body.ReadToEndAsync();
        var token = call.Request.Headers["Authorization"];
        Asked.Enqueue((call.Request.Url!.AbsolutePath, token, text));
        var late = Late;
        var (status, answer) = Instead is { } instead && text.Contains(instead.Word, StringComparison.Ordinal)
            ? (200, instead.Answer)
            : await Forward(call.Request.Url.AbsolutePath, token, text);
        await late;
        if (LosesAnswers)
            (status, answer) = (504, "");
        call.Response.StatusCode = status;
        await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(answer));
        call.Response.Close();
    }

    private async Task<(int Status, string Text)> Forward(string path, string? token, string body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(Servers[Interlocked.Increment(ref turn) % Servers.Length], path))
        {
            Content = new StringContent(body, Encoding.UTF8, "application/json"),
        };
        if (token is not null)
            request.Headers.Authorization = AuthenticationHeaderValue.Parse(token);
        using var answer = await client.SendAsync(request);
        return ((int)answer.StatusCode, await answer.Content.ReadAsStringAsync());
    }
}
