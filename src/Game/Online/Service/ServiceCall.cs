using System.IO.Compression;
using System.Net.Http.Headers;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marivel.Game.Online;

/// <summary>Posts JSON to the web service. Runs off the main thread, so that it goes on while the window is minimised.</summary>
internal static class ServiceCall
{
    /// <summary>Shorter texts aren't worth the packing.</summary>
    private const int WorthPacking = 2000;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);
    private static readonly JsonDocumentOptions plain = new() { AllowDuplicateProperties = false };

    /// <summary>Who opted out, or is too young, asks for nothing.</summary>
    public static Task<ServiceReply> Post(string path, object body, string? token = null, CancellationToken stop = default) => Task.Run(async () =>
    {
        using var patient = CancellationTokenSource.CreateLinkedTokenSource(stop);
        patient.CancelAfter(patience);
        try
        {
            if (!FirebaseManager.IsEnabled || await WebService.Find() is not { } address)
                return ServiceReply.None;
            using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(address, path))
            {
                Content = Pack(JsonSerializer.SerializeToUtf8Bytes(body, JsonSerializerOptions.Web)),
            };
            request.Headers.AcceptLanguage.ParseAdd(Localization.Selected.Code);
            if (token is not null)
                request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
            using var answer = await WebService.Client.SendAsync(request, patient.Token);
            var text = await answer.Content.ReadAsByteArrayAsync(patient.Token);
            return new ServiceReply((int)answer.StatusCode, text.Length == 0 ? null : JsonNode.Parse(text, documentOptions: plain));
        }
        catch (Exception failure)
        {
            // Whatever stands in the service's place can answer anything, and whoever asked waits.
            Log.Warning($"The web service gave no answer to {path}: {failure.GetType().Name}");
            return stop.IsCancellationRequested ? ServiceReply.Cancelled : ServiceReply.None;
        }
    });

    private static ByteArrayContent Pack(byte[] json)
    {
        var isPacked = json.Length >= WorthPacking;
        if (isPacked)
        {
            using var packed = new MemoryStream();
            using (var packer = new GZipStream(packed, CompressionLevel.Fastest))
                packer.Write(json);
            json = packed.ToArray();
        }
        var content = new ByteArrayContent(json);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        if (isPacked)
            content.Headers.ContentEncoding.Add("gzip");
        return content;
    }
}

/// <param name="Status">As HTTP counts; 0 if there was no answer.</param>
/// <param name="Says">What was answered.</param>
internal sealed record ServiceReply(int Status, JsonNode? Says = null, AuthError Fault = AuthError.NoAnswer)
{
    /// <summary>What a record can't be without must be there.</summary>
    private static readonly JsonSerializerOptions strict = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };

    public static ServiceReply None { get; } = new(0);

    public static ServiceReply Cancelled { get; } = new(0, Fault: AuthError.Cancelled);

    /// <summary>Whether the token doesn't hold any more.</summary>
    public bool IsUnauthorized => Status == 401;

    public AuthError Error => Status switch
    {
        200 => AuthError.None,
        0 => Fault,
        429 => AuthError.TooManyAttempts,
        // What a balancer answers in the service's place may look otherwise.
        _ => Says is JsonObject said && said["error"] is JsonObject error && error["code"] is JsonValue code && code.TryGetValue(out int number)
            ? (AuthError)number
            : AuthError.Failure,
    };

    /// <summary>Why an answer is not the one that was asked for. One that says something else is none.</summary>
    public AuthError Refusal => Error == AuthError.None ? AuthError.NoAnswer : Error;

    /// <summary>The answer as a record; null if it is none.</summary>
    public T? Read<T>()
        where T : class => Status == 200 && Says is JsonObject && TryRead<T>(Says, out var record) ? record : null;

    /// <summary>Whether a part of an answer is what it should be.</summary>
    public static bool TryRead<T>(JsonNode? part, out T? value)
    {
        value = default;
        try
        {
            value = part.Deserialize<T>(strict);
            return true;
        }
        catch (JsonException failure)
        {
            Log.Warning($"The web service answered with no {typeof(T).Name}: {failure.Path}");
            return false;
        }
    }
}
