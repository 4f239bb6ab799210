using System.Net;
using System.Text;

namespace Marivel.Tests.Online;

/// <summary>Answers on this machine as it is told.</summary>
/// <param name="answer">Is given "POST /path body"; null for a page that is missing.</param>
internal sealed class WebSite : IDisposable
{
    private readonly HttpListener listener;
    private readonly Func<string, string?> answer;

    public WebSite(Func<string, string?> answer)
    {
        this.answer = answer;
        (listener, var address) = FreePort.Listen();
        Address = address.AbsoluteUri;
        _ = Answer();
    }

    public string Address { get; }

    public void Dispose() => listener.Close();

    private async Task Answer()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            using var body = new StreamReader(call.Request.InputStream);
            var said = answer($"{call.Request.HttpMethod} {call.Request.Url!.AbsolutePath} {await body.ReadToEndAsync()}");
            call.Response.StatusCode = said is null ? 404 : 200;
            call.Response.OutputStream.Write(Encoding.UTF8.GetBytes(said ?? ""));
            call.Response.Close();
        }
    }
}
