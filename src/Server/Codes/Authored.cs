using System.Text.Json;
using Marivel.Server.Letters;

namespace Marivel.Server.Codes;

/// <summary>What a file of words holds for each of them.</summary>
internal interface IAuthored
{
    static abstract string File { get; }
}

/// <summary>The words that come with the server, and those in a file of the same name in its folder, which is read anew when it changes.</summary>
internal sealed class Authored<T>(ServerSettings settings, ILogger<Authored<T>> log)
    where T : IAuthored
{
    private static readonly JsonSerializerOptions options = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly string own = Path.Combine(settings.Folder, T.File);
    private readonly Dictionary<string, T> shipped = Read(Wording.Embedded(T.File));
    private Known? known;

    /// <summary>Capitals don't matter.</summary>
    public T? Find(string word)
    {
        var changed = File.GetLastWriteTimeUtc(own);
        var current = known;
        if (current?.Changed != changed)
            known = current = new Known(changed, File.Exists(own) ? ReadOwn() ?? current?.Words ?? shipped : shipped);
        return current.Words.GetValueOrDefault(word);
    }

    private Dictionary<string, T>? ReadOwn()
    {
        try
        {
            var all = new Dictionary<string, T>(shipped, shipped.Comparer);
            foreach (var (word, content) in Read(File.ReadAllText(own)))
                all[word] = content;
            return all;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            log.LogError("What is new in {File} can't be used: {Reason}", own, failure.Message);
            return null;
        }
    }

    private static Dictionary<string, T> Read(string json) => new(JsonSerializer.Deserialize<Dictionary<string, T>>(json, options)!, StringComparer.OrdinalIgnoreCase);

    private sealed record Known(DateTime Changed, Dictionary<string, T> Words);
}
