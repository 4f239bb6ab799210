namespace Marivel.Game.Online;

/// <summary>Sends requests and hands each answer to its caller once, on the main thread, whatever came of it.</summary>
public static class HttpRequestCore
{
    private const int MostBytes = 2_000_000;

    public static void HTTPGET(string url, Action<HttpReply>? action) => Send(HttpMethod.Get, url, null, action);

    /// <summary>Sends the fields as a web form does.</summary>
    public static void HTTPPOST(string url, IReadOnlyDictionary<string, string> form, Action<HttpReply>? action) =>
        Send(HttpMethod.Post, url, new FormUrlEncodedContent(form), action);

    public static void HTTPPOST(string url, MultipartFormDataContent sections, Action<HttpReply>? action) =>
        Send(HttpMethod.Post, url, sections, action);

    /// <summary>The same for those who wait for the answer.</summary>
    public static Task<HttpReply> Post(string url, IReadOnlyDictionary<string, string> form) => Ask(HttpMethod.Post, url, new FormUrlEncodedContent(form));

    /// <summary>A picture or another small file; null if it doesn't come.</summary>
    public static async Task<byte[]?> Load(string url)
    {
        if (Safe(url) is not { } address)
            return null;
        try
        {
            using var answer = await WebService.Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead);
            using var patient = new CancellationTokenSource(WebService.Client.Timeout);
            await answer.Content.LoadIntoBufferAsync(MostBytes, patient.Token);
            return answer.IsSuccessStatusCode ? await answer.Content.ReadAsByteArrayAsync() : null;
        }
        catch (Exception failure)
        {
            Log.Warning($"'{url}' can't be loaded: {failure.Message}");
            return null;
        }
    }

    /// <summary>Null for an address that would carry what is sent over the open net.</summary>
    internal static Uri? Safe(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback))
            ? address
            : null;

    private static async void Send(HttpMethod method, string url, HttpContent? content, Action<HttpReply>? action)
    {
        if (action is null)
            return;
        var reply = await Ask(method, url, content);
        Guard.Call(action, reply);
    }

    private static async Task<HttpReply> Ask(HttpMethod method, string url, HttpContent? content)
    {
        if (Safe(url) is not { } address)
            return new HttpReply($"'{url}' is no safe address.", IsNetworkError: true);
        try
        {
            using var request = new HttpRequestMessage(method, address) { Content = content };
            request.Headers.AcceptLanguage.ParseAdd(Localization.Selected.Code);
            using var answer = await WebService.Client.SendAsync(request);
            var text = await answer.Content.ReadAsStringAsync();
            return answer.IsSuccessStatusCode
                ? new HttpReply(Text: text)
                : new HttpReply($"{(int)answer.StatusCode} {answer.ReasonPhrase}", IsHttpError: true, Text: text);
        }
        catch (Exception failure)
        {
            return new HttpReply(failure.Message, IsNetworkError: true);
        }
    }
}

/// <summary>What came of a request.</summary>
/// <param name="Error">Null if it went well.</param>
/// <param name="IsHttpError">The server refused.</param>
/// <param name="IsNetworkError">There was no answer.</param>
/// <param name="Text">What the server said.</param>
public sealed record HttpReply(string? Error = null, bool IsHttpError = false, bool IsNetworkError = false, string Text = "");
