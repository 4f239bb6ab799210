using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Host;

/// <summary>Authored data by path without ending, one shared instance each.</summary>
/// <remarks>
/// An asset is a JSON file with comments. Where a folder mixes kinds, a file's first member <c>"asset"</c> names its type;
/// asked for as another type it counts as absent.
/// </remarks>
public static class Assets
{
    private static readonly PerRun<ConcurrentDictionary<(Type, string), object?>> loaded = new(() => []);

    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter(), new ColorConverter(), new VectorConverter() },
    };

    /// <summary>The shared instance, or null and a line in the log.</summary>
    public static T? Load<T>(string path)
        where T : class
    {
        var isKnown = loaded.Value.ContainsKey((typeof(T), path));
        var found = Shared<T>(path);
        if (found is null && !isKnown)
            Log.Warning($"There is no {typeof(T).Name} at '{path}'.");
        return found;
    }

    /// <summary>A fresh instance that is shared with nobody, or null.</summary>
    public static T? Reload<T>(string path)
        where T : class
    {
        var file = File(path + ".json");
        return System.IO.File.Exists(file) ? Read<T>(file) : null;
    }

    /// <summary>All of one type below a folder, by name.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class
    {
        var root = File(folder);
        if (!Directory.Exists(root))
            return [];
        return
        [
            .. Directory.EnumerateFiles(root, "*.json", SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(Device.Current.AssetFolder, file), null).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)
                .Select(Shared<T>)
                .OfType<T>(),
        ];
    }

    /// <summary>A text file, or null and a line in the log.</summary>
    public static string? LoadText(string path)
    {
        var file = File(path);
        if (System.IO.File.Exists(file))
            return System.IO.File.ReadAllText(file);
        Log.Warning($"There is no text at '{path}'.");
        return null;
    }

    /// <summary>Where a file of the authored data lies, its path with ending.</summary>
    public static string File(string path) => Path.Combine(Device.Current.AssetFolder, path);

    private static T? Shared<T>(string path)
        where T : class => (T?)loaded.Value.GetOrAdd((typeof(T), path), static (_, path) => Reload<T>(path), path);

    private static T? Read<T>(string file)
        where T : class
    {
        try
        {
            using var text = Open(file);
            return Kind(text) is { } kind && kind != typeof(T).Name ? null : text.Deserialize<T>(Options);
        }
        catch (JsonException failure)
        {
            Log.Error($"{file}: {failure.Message}");
            return null;
        }
    }

    private static JsonDocument Open(string file) =>
        JsonDocument.Parse(System.IO.File.ReadAllBytes(file), new JsonDocumentOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });

    private static string? Kind(JsonDocument text) =>
        text.RootElement.ValueKind == JsonValueKind.Object && text.RootElement.TryGetProperty("asset", out var kind) ? kind.GetString() : null;
}
